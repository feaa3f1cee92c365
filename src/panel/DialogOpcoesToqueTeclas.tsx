/*
 * Builds the dialog that sets how a keyboard answers touches, with a page for the primary keyboard
 * and one for the secondary. Its controls read their values from the keyboard state and write each
 * change straight back on a tap, so there is no draft to confirm or discard. Restoring works at
 * two levels: the button beside the title resets all keyboards of the panel and reopens the
 * dialog, the one in the section resets just the keyboard of its page. Both go through
 * desativarOpcoes.
 */
import './DialogOpcoesToqueTeclas.css'
import { useLayoutEffect, useState } from 'preact/hooks'
import { onEndOfFrame } from '../foundation/agendamento'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Ponto } from '../foundation/geometria'
import { PageWrapperTecladoPrimarioESecundarioBuilder } from '../keyboard/PageWrapperTecladoPrimarioESecundarioBuilder'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { TIPOS_MODO_MONOFONICO } from '../keyboard/TipoModoMonofonico'
import { TipoRegiaoNotasJuntas as Regiao } from '../keyboard/TipoRegiaoNotasJuntas'
import { Strings } from '../texts/Strings'
import type { Ancora } from '../ui/Ancora'
import { BtnRestaurarTitulo } from '../ui/BtnRestaurarTitulo'
import { ChaveEstado } from '../ui/ChaveEstado'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { DialogTipPerfState } from '../ui/DialogTipPerf'
import { IconButtonVK } from '../ui/IconButtonVK'
import { IconHolder } from '../ui/IconHolder'
import { ListTileRadioGroupBlurredWidget } from '../ui/ListTileRadioGroupBlurred'
import { type ListTileVKState, ListTileVKWidget } from '../ui/ListTileVK'
import { ListTileVKHelpBtnWidget } from '../ui/ListTileVKHelpBtn'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { PainelCentral2State } from './PainelCentral2State'
import { SecaoDialog } from './SecaoDialog'

/**
 * Opening, closing and the widget all use this key. The interface member declared below repeats it
 * as a literal name, so the two must change together.
 */
const KEY = 'KEY_DIALOG_OPCOES_TOQUE_TECLAS'
const VERMELHO = 0xfff44336
/**
 * The order here is the order of the buttons: the selection map in grupo is keyed by position in
 * this list.
 */
const ACORDES = [
  Regiao.MAIOR,
  Regiao.MENOR,
  Regiao.SETIMA,
  Regiao.SETIMA_MENOR,
  Regiao.SUSPENDED_2,
  Regiao.SUSPENDED_4,
  Regiao.DIMINISHED,
  Regiao.AUGMENTED,
  Regiao.NOTA,
]
/**
 * Duets have a row of their own but share one selection with the chords: both rows read and toggle
 * vnRegioesAcordes. A region belongs in just one of the two lists, or it would light up in both
 * rows.
 */
const DUETOS = [Regiao.TERCA, Regiao.QUINTA, Regiao.SEXTA]

/**
 * Declaration merging ties the dialog's key to its state class. It exists for the type checker
 * alone and leaves nothing at run time.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_OPCOES_TOQUE_TECLAS: DialogOpcoesToqueTeclasState
  }
}

/** How the keys answer a touch: hold, one key only, chords from regions of a key. */
export class DialogOpcoesToqueTeclasState extends DialogComDialogAncorada {
  constructor(readonly painel: PainelCentral2State) {
    super()
  }

  static exibir(painel: PainelCentral2State): void {
    // The first argument is true to open and false to close, as in onTapRestaurar. The state comes
    // from a factory, so a reopened dialog doesn't depend on the instance that asked for it.
    void painel.ambiente.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogOpcoesToqueTeclasWidget, () => new DialogOpcoesToqueTeclasState(painel)),
    })
  }

  /** Switches every option of every keyboard off and shows the dialog anew. */
  onTapRestaurar(): void {
    const { ambiente, teclados } = this.painel
    // The options go off before the dialog closes, so that the one opened afterwards is drawn from
    // the values already reset.
    for (const teclado of teclados) desativarOpcoes(teclado)
    void ambiente.dialogs.exibirDialog(false, KEY, {
      // The same KEY serves the closing and the new dialog. Opening therefore waits until the
      // closing animation is over and the frame after it has ended.
      onAnimFinalizada: () => void onEndOfFrame().then(() => DialogOpcoesToqueTeclasState.exibir(this.painel)),
    })
  }
}

function desativarOpcoes(teclado: TecladoPianoState): void {
  // Both ways of restoring come through here. An option added to the page must be reset in this
  // function or in the method it calls, or it would survive "Restore".
  teclado.executarAcoesDesativarTodasOpcoesTeclado()
  teclado.addTonicaOitavaAcima = false
}

function DialogOpcoesToqueTeclasWidget({ state }: { state: DialogOpcoesToqueTeclasState }) {
  const { painel } = state
  // Without a keyboard the dialog still opens with its title and restore button; only the pages
  // are left out. Side by side, the secondary keyboard's page comes first, since that keyboard
  // stands on the left.
  const { teclado } = painel.ambiente
  const grande = isTela7Mais()
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogPlayModes2}
      titTextStyle={{ fontSize: 18, fontWeight: 700 }}
      alturaTit={grande ? 40 : 30}
      size={{ width: grande ? 480 : 430, height: -1 }}
      kWidgetAncora={painel.btnModosToquePianoKorvelAttrs.key}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      exibirArrow
      isDialogEncobreBannerPC
      // The keys stay within reach, so that every option can be heard at once.
      bloquearToquesFora={false}
      regiaoToqueFechar={{ height: painel.vnTopPC.value + Dimens.alturaPCC }}
      widgetExtra={
        <span class="opcoes-toque__restaurar" style={{ left: grande ? 0 : 4 }}>
          <BtnRestaurarTitulo onTap={() => state.onTapRestaurar()} />
        </span>
      }
    >
      {teclado && (
        <PageWrapperTecladoPrimarioESecundarioBuilder
          teclado={teclado}
          isPrimarioPrimeiro={!painel.isSideBySide}
          altura={null}
          construirPagina={t => <PageTabOpcoesToque teclado={t} />}
        />
      )}
    </DialogAncoradaWidget>
  )
}

/**
 * Makes the help button of a tile. The text is passed as a function and is read when the button is
 * tapped, not when the tile is drawn. The tip hangs below the button itself, which is why the
 * tile, the first argument, goes unused.
 */
const ajuda = (id: string, texto: () => string, largura: number, deltaAddPos: Ponto) =>
  ListTileVKHelpBtnWidget.toIconHolder((_tile: Ancora, botao: Ancora) =>
    DialogTipPerfState.exibir(id, texto(), { widgetAncora: botao, ladoAncoradoDialog: TipoLadoDialog.BAIXO, largura, deltaAddPos }),
  )

function PageTabOpcoesToque({ teclado: t }: { teclado: TecladoPianoState }) {
  // Shared by the hold and monophonic controls: notes started under the old mode are stopped when
  // the mode changes, instead of sounding on under rules that no longer apply.
  const parar = () => t.pararTodosBotoes({ forcarIterarTodosBotoesSonorizador: true })
  // The selection as of this drawing, used to light the buttons. The tap handlers don't rely on it
  // and read the current one themselves.
  const regioes = t.vnRegioesAcordes.value
  // Gives the properties that both rows of regions share. The map holds an entry for every
  // position, selected or not: with only QUINTA chosen, the duets give 0 → false, 1 → true, 2 →
  // false.
  const grupo = (tipos: readonly Regiao[]) => ({
    btns: tipos.map(tipo => ({
      tit: tipo.toUIString().toUpperCase(),
      // Passes the state wanted after the tap: false for a region now selected, true for one that
      // isn't. peek takes the selection at the moment of the tap rather than the one the button
      // was drawn with.
      onTap: () => t.onTapBtnRegionAcordes(tipo, !t.vnRegioesAcordes.peek().includes(tipo)),
    })),
    isPermitirSelecaoMultipla: true,
    mapIdxsBtnsSelecionadosAtual: new Map(tipos.map((tipo, i) => [i, regioes.includes(tipo)])),
    usarScroll: true,
    corBtnSelecionado: VERMELHO,
    alturaBtns: 32,
    larguraBtns: 66,
    tamFonteBtns: 11,
    marginTitToGroupBtns: 2,
  })
  return (
    <div class="opcoes-toque">
      <TileHold teclado={t} parar={parar} />
      <ListTileVKWidget
        tit={Strings.modoMonofonicoModeDialogPlayModes}
        fontSize={13}
        height={50}
        icnsEsq={[new IconHolder('touch')]}
        icnsDir={[
          new IconHolder(null, { widget: <ModoMonofonico teclado={t} parar={parar} /> }),
          ajuda('tip_avulsa_help_monophonic_mode', () => Strings.modoMonofonicoModeDialogPlayModesHelp, 300, { x: 56, y: -10 }),
        ]}
        addDividerBottom
      />
      <SecaoDialog titulo={Strings.modoRegioesNotasSessaoDialogPlayModes} onRestaurar={() => desativarOpcoes(t)}>
        <div class="opcoes-toque__acordes">
          <ListTileRadioGroupBlurredWidget {...grupo(ACORDES)} tit={`${Strings.labelAcordes}:`} tamFonteTit={13} height={-1} />
          <BotaoTonica teclado={t} />
        </div>
        <ListTileRadioGroupBlurredWidget
          {...grupo(DUETOS)}
          tit={`${Strings.labelDuetos}:`}
          tamFonteTit={13}
          height={-1}
          icnsDir={[ajuda('tip_avulsa_help_duetos', () => Strings.modoRegioesNotasSessaoDialogPlayModesDuetosHelp, 270, { x: 0, y: -10 })]}
        />
      </SecaoDialog>
    </div>
  )
}

function TileHold({ teclado, parar }: { teclado: TecladoPianoState; parar: () => void }) {
  // Made once through the initializer, so the key stays the same over all redraws and the effect
  // below can reach the tile's state through it.
  const [chave] = useState(() => new ChaveEstado<ListTileVKState>('tileHold'))
  const isAtivo = teclado.vnIsHoldModeAtivo.value
  // The switch keeps its own value; "Restore" changes the keyboard's.
  useLayoutEffect(() => {
    // After a tap by the user both values already agree and nothing happens; only a change from
    // elsewhere moves the switch. A layout effect runs before the browser paints, so the old
    // position doesn't flash. While no state is attached to the key, the call is skipped.
    if (chave.currentState?.switchValue !== isAtivo) chave.currentState?.setSwitchValue(isAtivo)
  }, [chave, isAtivo])
  return (
    <ListTileVKWidget
      chave={chave}
      tit={Strings.holdModeDialogPlayModes}
      height={44}
      icnsEsq={[new IconHolder('waves')]}
      icnsDir={[ajuda('tip_avulsa_help_hold_mode', () => Strings.holdModeDialogPlayModesHelp, 250, { x: 0, y: -10 })]}
      addSwitch
      initialSwitchValue={isAtivo}
      onSwitchChanged={novo => {
        // The mode is set first and the notes are stopped second, so that stopping already happens
        // under the new mode. This goes for switching on as well as off.
        teclado.vnIsHoldModeAtivo.value = novo
        parar()
      }}
      addDividerBottom
    />
  )
}

function ModoMonofonico({ teclado, parar }: { teclado: TecladoPianoState; parar: () => void }) {
  // Matched to TIPOS_MODO_MONOFONICO by position, so both must keep the same order. A type without
  // a text here would get a button with an empty title.
  const textos = [
    Strings.labelDesligadoCompact.toUpperCase(),
    Strings.modoMonofonicoModeDialogPlayModesStopFade,
    Strings.modoMonofonicoModeDialogPlayModesPermitirFade,
  ]
  return (
    <span class="opcoes-toque__monofonico">
      {TIPOS_MODO_MONOFONICO.map((tipo, i) => (
        <ListTileVKWidget
          key={tipo}
          tit={textos[i] ?? ''}
          setAparenciaRoundedBtn
          isPressed={teclado.vnIsMonofonicModeAtivo.value === tipo}
          btnFillColorPressed={VERMELHO}
          fontSize={10}
          titFontHeight={1}
          height={34}
          width={66}
          paddingTile={2}
          borderRaidusAparenciaRounded={10}
          onTapTile={() => {
            teclado.vnIsMonofonicModeAtivo.value = tipo
            // Only switching off stops what sounds. Choosing one of the monophonic modes leaves
            // the notes of the moment alone.
            if (tipo === 'DESLIGADO') parar()
          }}
        />
      ))}
    </span>
  )
}

/** Chords also sound their root an octave higher. */
function BotaoTonica({ teclado }: { teclado: TecladoPianoState }) {
  // The counter's value is never read. addTonicaOitavaAcima is used as a plain field, so changing
  // it redraws nothing by itself; raising the counter makes the button draw again with the new
  // state.
  const [, redesenhar] = useState(0)
  return (
    <span class="opcoes-toque__tonica">
      <ListTileVKWidget
        tit={Strings.btnAddTonicaOitavaAcimaModoAcordes}
        setAparenciaRoundedBtn
        isPressed={teclado.addTonicaOitavaAcima}
        btnFillColorPressed={VERMELHO}
        fontSize={10}
        titFontHeight={1}
        height={34}
        width={78}
        paddingTile={2}
        borderRaidusAparenciaRounded={12}
        onTapTile={() => {
          teclado.addTonicaOitavaAcima = !teclado.addTonicaOitavaAcima
          redesenhar(n => n + 1)
        }}
      />
      <IconButtonVK
        holder={ajuda('tip_avulsa_acordes_e_repetir_tonica_oitava', () => Strings.modoRegioesNotasSessaoDialogPlayModesAcordesHelp, 270, {
          x: 0,
          y: -10,
        })}
      />
    </span>
  )
}
