/*
 * Shows a dialog, anchored to the panel's more-options button, that lists further panel buttons as
 * tiles. The state object holds the panel and handles taps; the view reads the button list from
 * the panel and gives each button a tile, under an optional update tile and an optional row of
 * channel links. A tap on an ordinary tile goes to the state, which closes the dialog where the
 * button allows it and then runs the button's own action. The key size tile has no tap action of
 * its own and carries the live minus and plus buttons instead.
 */
import './DialogMaisOpcoesPC.css'
import { AppInfo } from '../foundation/AppInfo'
import { TipoQualRedeSocial } from '../foundation/TipoQualRedeSocial'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { FadingEdgeScrollView } from '../ui/FadingEdgeScrollView'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { BotaoPCWidget } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import { BotaoPCMetronomo2Widget } from './BotaoPCMetronomo2'
import { BtnAumentarDiminuirTamBotoesWidget } from './BtnAumentarDiminuirTamBotoes'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

/**
 * Opens, closes and identifies the dialog. The property declared in EstadosDialogs below must be
 * spelled the same.
 */
const KEY = 'KEY_DIALOG_MAIS_OPCOES_PC'
const CLARO = 0xffe6e6e6
const APAGADO = 0xffb4b4b4
/**
 * Taken off the screen height in total, not per side: a height of 360 leaves the list at most 340
 * before it scrolls.
 */
const MARGEM_VERTICAL = 20

/**
 * Adds this dialog's key and state type to the shared interface by declaration merging. It exists
 * for the type checker only and leaves nothing at run time.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_MAIS_OPCOES_PC: DialogMaisOpcoesPCState
  }
}

/** Lists the panel's buttons that have no place in its row. */
export class DialogMaisOpcoesPCState extends DialogComDialogAncorada {
  constructor(readonly painel: PainelCentral2State) {
    super()
  }

  /**
   * The state is built inside the factory handed to the dialog system, not here, and keeps the
   * panel it was given.
   */
  static exibir(painel: PainelCentral2State): void {
    void painel.ambiente.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogMaisOpcoesPCWidget, () => new DialogMaisOpcoesPCState(painel)),
    })
  }

  /** The tile is the button: it does the same, and its dialogs point at the button that led here. */
  onTapTile(botao: BotaoPCAttrs): void {
    // Fetched before the dialog is closed, since the action below needs it. Without a view the tap
    // does nothing and the dialog stays open.
    const view = botao.key.currentState
    if (!view) return
    // A disabled button leaves the dialog open, yet its action is still called. An option left
    // unset counts as true, so only an explicit false keeps the dialog open for an enabled button.
    if (botao.vnIsTouchEnabled.peek() && (botao.opcoes.isFecharDialogMaisOpcoesOnTap ?? true))
      void this.painel.ambiente.dialogs.exibirDialog(false, KEY)
    botao.executar(view)
  }
}

function DialogMaisOpcoesPCWidget({ state }: { state: DialogMaisOpcoesPCState }) {
  const { painel } = state
  const botoes = painel.lBtnsMaisOpcoes
  // The painter context is provided again around the content, because the button faces and the key
  // size control take their colours from it. The maximum height follows the screen size signal, so
  // the list adapts while it is open.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={painel.btnMaisOpcoesAttrs.rotulo}
      size={{ width: 310, height: -1 }}
      paddingDialog={{ ...DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT, left: 6, right: 6 }}
      alturaTit={0}
      kWidgetAncora={painel.btnMaisOpcoesAttrs.key}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      distanciaAncora={15}
      exibirArrow
      msAnim={200}
      isDialogEncobreBannerPC
      corGlowOutsideDialog={0x98000000}
    >
      <PintorPainelContext.Provider value={painel.ambiente.vnPintor}>
        <FadingEdgeScrollView style={{ maxHeight: vnTamanhoTela.value.altura - MARGEM_VERTICAL }}>
          <TileAtualizacao state={state} />
          <RedesSociais />
          {botoes.map((botao, i) => (
            <TileMaisOpcoesBotaoPC key={botao.nome} state={state} botao={botao} addDivider={i < botoes.length - 1} />
          ))}
        </FadingEdgeScrollView>
      </PintorPainelContext.Provider>
    </DialogAncoradaWidget>
  )
}

/**
 * One row for one button. The divider is left out on the last row: of four buttons, those at index
 * 0 to 2 get one.
 */
function TileMaisOpcoesBotaoPC({ state, botao, addDivider }: { state: DialogMaisOpcoesPCState; botao: BotaoPCAttrs; addDivider: boolean }) {
  const { painel } = state
  const { opcoes } = botao
  // Shared by both kinds of tile, so they line up. The title is a function called at each drawing,
  // and a button without one gets an empty title. Reading the enabled signal here lets an open
  // dialog dim or brighten the row.
  const comum = {
    tit: opcoes.txtMaisOpcoes?.() ?? '',
    fontSize: 16,
    titColor: botao.vnIsTouchEnabled.value ? CLARO : APAGADO,
    height: 55,
    paddingIcnToTit: 10,
    addDividerBottom: addDivider,
    dividerBottomPaddingLeft: 8,
    dividerBottomPaddingRight: 8,
  }
  // The size of the keys is set right here.
  if (botao === painel.btnAggAumentarDimniuirTamTeclasAtts)
    return (
      <ListTileVKWidget
        {...comum}
        paddingTile={{ left: 14, right: 10 }}
        icnsDir={[new IconHolder(null, { widget: <BtnAumentarDiminuirTamBotoesWidget painel={painel} /> })]}
      />
    )
  // The metronome brings its own widget for its face; other buttons use the general one. Both are
  // asked for the face only, as the tap is handled by the tile around them.
  const face =
    botao === painel.btnMetronomoAttrs ? (
      <BotaoPCMetronomo2Widget painel={painel} isSomenteFace />
    ) : (
      <BotaoPCWidget botaoPCAttrs={botao} isSomenteFace />
    )
  return (
    <ListTileVKWidget
      {...comum}
      icnsEsq={[new IconHolder(null, { widget: <span class="mais-opcoes__face">{face}</span> })]}
      icnsDir={opcoes.icnsDirDialogMaisOpcoes ?? []}
      onTapTile={() => state.onTapTile(botao)}
    />
  )
}

/** A newer version of the instrument waits. */
function TileAtualizacao({ state }: { state: DialogMaisOpcoesPCState }) {
  // The updates object may be absent, in which case the tile isn't drawn. When it exists, its
  // signal is read during drawing, so the tile can appear or vanish while the dialog is open.
  const { atualizacoes } = state.painel.ambiente.comandos.value
  if (!atualizacoes?.vnTemAtualizacao.value) return null
  return (
    <div class="mais-opcoes__atualizacao">
      <ListTileVKWidget
        tit={Strings.btnNovaVersaoDisponivel}
        setAparenciaRoundedBtn
        btnFillColor={0xff2196f3}
        height={40}
        fontSize={16}
        fontWeight={700}
        paddingTile={{ left: 10 }}
        icnsEsq={[new IconHolder('security-update', { icnColor: CLARO })]}
        onTapTile={() => atualizacoes.abrir()}
      />
    </div>
  )
}

/** Channels that really exist; without one the row isn't there. */
function RedesSociais() {
  const info = AppInfo.atual
  // Keeps the order written here and drops a channel whose link is missing or empty.
  const redes = [TipoQualRedeSocial.DISCORD, TipoQualRedeSocial.YOUTUBE].filter(rede => info.getLinkRedeSocial(rede))
  if (redes.length === 0) return null
  return (
    <div class="mais-opcoes__redes">
      {redes.map(rede => (
        <ListTileVKWidget
          key={rede.name}
          tit={rede.nomeUI}
          setAparenciaRoundedBtn
          widthWrapContent
          btnFillColor={0xff2196f3}
          height={34}
          fontSize={16}
          fontWeight={700}
          titColor={0xfff5f5f5}
          titMaxLines={1}
          titSoftWrap={false}
          paddingTile={{ left: 12, right: 12 }}
          msTimerEvitarDuploClique={2000}
          icnsEsq={[new IconHolder(rede.icone)]}
          onTapTile={() => info.abrirLinkRedeSocial(rede)}
        />
      ))}
    </div>
  )
}
