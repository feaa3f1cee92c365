/*
 * Opens the dialog in which a keyboard region gets its instrument, with one tab for the main sound
 * and one for a second layer. The static exibir finds an anchor, records the region in the layout
 * manager and registers a builder for widget and state. The state holds the arguments of that call
 * and works out size and title from them, and the widget passes the region on to the two pages. A
 * button in the corner leads on to the saved presets.
 */
import { onEndOfFrame } from '../../foundation/agendamento'
import { isTela7Mais } from '../../foundation/dispositivo'
import { FirestoreUtils } from '../../foundation/FirestoreUtils'
import type { Ponto, Tamanho } from '../../foundation/geometria'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { Strings } from '../../texts/Strings'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget, rectDaAncora } from '../../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { IconHolder } from '../../ui/IconHolder'
import { Icone } from '../../ui/icones/Icone'
import { type ListTileVKState, ListTileVKWidget } from '../../ui/ListTileVK'
import type { AncoraDialog } from '../../ui/OpcoesDialogAncorada'
import { registroDialogs } from '../../ui/servicosDialogs'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import type { CategoriaSuperiorInstrumentos } from '../CategoriaSuperiorInstrumentos'
import { RegiaoRegistro } from '../RegiaoRegistro'
import { TipoLadoModoTecladoTeclas } from '../TipoLadoModoTecladoTeclas'
import { TipoModoPlay } from '../TipoModoPlay'
import { AbasInstrumentos } from './AbasInstrumentos'
import { DialogAbrirMeusPresetsInstrumentosState } from './DialogAbrirMeusPresetsInstrumentos'
import { getRegiaoCamada2, getTecladoDaRegiao, telaPrincipal } from './instrumentosDaTela'
import { KEY_DIALOG_INSTRUMENTOS as KEY } from './keyDialogInstrumentos'
import { PageTabInstrumentosWidget } from './PageTabInstrumentos'

declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_INSTRUMENTOS_GERAIS_PIANOKORVEL: DialogInstrumentosGeraisPianoKorvelState
  }
}

/**
 * Every field may be left out, and null counts the same as absent. The side then defaults to
 * TipoLadoDialog.DIR and the arrow is shown, so only an explicit false hides it. A
 * customSizeDialog replaces the computed size entirely, including its limits.
 */
export interface OpcoesDialogInstrumentos {
  customCategoriaFocadaInicial?: CategoriaSuperiorInstrumentos | null
  tipoLadoDialog?: TipoLadoDialog | null
  customSizeDialog?: Tamanho | null
  offSetAncoraDialog?: Ponto | null
  forcarOffsetSomenteNaDialog?: boolean
  focarBancoSomIdInicial?: string | null
  customExibirArrow?: boolean
}

/** Below this the two columns would cut their words. */
const LARGURA_MINIMA = 400

/** Chooses what a keyboard plays, and what sounds with it. */
export class DialogInstrumentosGeraisPianoKorvelState extends DialogComDialogAncorada {
  /**
   * Serves twice: it is the key of the presets button and the anchor of the dialog which that
   * button opens.
   */
  readonly kBtnPresets = new ChaveEstado<ListTileVKState>('kBtnPresets')

  constructor(
    readonly ancora: AncoraDialog,
    readonly manterTecladoTocavel: boolean,
    readonly regiao: RegiaoRegistro,
    readonly opcoes: OpcoesDialogInstrumentos,
  ) {
    super()
  }

  static get LARG_MAX_DIALOG(): number {
    return isTela7Mais() ? 500 : 470
  }

  static get alturaDialog(): number {
    // Never taller than the screen: where 380 would apply, a screen height of 360 gives 360.
    return Math.min(isTela7Mais() ? 440 : 380, vnTamanhoTela.value.altura)
  }

  /** Without an anchor the display is one; without a display there is nothing to show. */
  static exibir(
    ancora: AncoraDialog | null,
    manterTecladoTocavel: boolean,
    regiao: RegiaoRegistro,
    opcoes: OpcoesDialogInstrumentos = {},
  ): void {
    const tela = telaPrincipal()
    const onde = ancora ?? tela.pc?.kDisplayLCDPianoKorvel.currentState?.kItemLCDInstrumentos
    // Leaving here comes before the region is recorded, so a call that shows nothing also changes
    // nothing.
    if (!onde) return
    // Set before the dialog is requested, so code that runs while it opens already finds the right
    // region.
    tela.gerenciadorLayout.regiaoRegistroDialogInstrumentos = regiao
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogInstrumentosGeraisPianoKorvelWidget,
        () => new DialogInstrumentosGeraisPianoKorvelState(onde, manterTecladoTocavel, regiao, opcoes),
      ),
    })
  }

  override initState(): void {
    // Starts after the frame has ended, so the fetch does not hold up the first drawing. Nothing
    // waits for it, and the dialog can be on screen before new banks arrive.
    void onEndOfFrame().then(() => FirestoreUtils.fetchEAdicionarBancosRegistros())
  }

  get size(): Tamanho {
    const { customSizeDialog } = this.opcoes
    if (customSizeDialog) return customSizeDialog
    // The room to the left of the anchor, less a gap of 15.
    const livre = rectDaAncora(this.ancora).left - 15
    const { LARG_MAX_DIALOG, alturaDialog } = DialogInstrumentosGeraisPianoKorvelState
    // The minimum is applied first and the maximum last. With a maximum of 500, an anchor at 600
    // leaves 585 and gives 500, one at 450 gives 435, and one at 200 leaves 185 and is raised to
    // 400, wider than the free room.
    return { width: Math.min(LARG_MAX_DIALOG, Math.max(LARGURA_MINIMA, livre)), height: alturaDialog }
  }

  /** With two keyboards it says which one is meant. */
  get titulo(): string {
    const titulo = Strings.titDialogInstrumentosGeraisPianoKorvel
    const modo = telaPrincipal().gerenciadorLayout.vnModoPlay.value
    // Outside the two-row modes the plain title is enough.
    if (!TipoModoPlay.isModo2RowsQualquer(modo)) return titulo
    // The first argument says whether the region is on the main keyboard, hence the negation. The
    // side also depends on the mode, so both are needed.
    const lado = TipoLadoModoTecladoTeclas.inferirTipoLado(!RegiaoRegistro.isTecladoSecundario(this.regiao), modo)
    return `${titulo}  (${TipoLadoModoTecladoTeclas.getNomeUI(lado)})`
  }
}

function DialogInstrumentosGeraisPianoKorvelWidget({ state }: { state: DialogInstrumentosGeraisPianoKorvelState }) {
  // When manterTecladoTocavel is true, touches outside are let through and the layout manager
  // supplies the area where a touch closes the dialog. When it is false, outside touches are
  // blocked and no such area is passed.
  const { regiao, opcoes, manterTecladoTocavel, ancora } = state
  const { gerenciadorLayout } = telaPrincipal()
  const padrao = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  const regiaoCamada = getRegiaoCamada2(regiao)
  // Controls only the dot on the second tab; the tab itself is there either way. A region without
  // a keyboard counts as having no layer.
  const temCamada = getTecladoDaRegiao(regiao)?.temCamadaSom2Ou3Ativada() ?? false
  const { customCategoriaFocadaInicial, focarBancoSomIdInicial } = opcoes
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={state.titulo}
      alturaTit={34}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      tamFonteTit={18}
      titMainAxisAlignment="center"
      titCrossAxisAlignment="start"
      paddingTit={{ left: 10, right: 120 }}
      size={state.size}
      paddingDialog={isTela7Mais() ? padrao : { ...padrao, bottom: 0 }}
      kWidgetAncora={ancora}
      ladoAncoradoDialog={opcoes.tipoLadoDialog ?? TipoLadoDialog.DIR}
      exibirArrow={opcoes.customExibirArrow ?? true}
      offSetAncoraDialog={opcoes.offSetAncoraDialog ?? null}
      forcarOffsetSomenteNaDialog={opcoes.forcarOffsetSomenteNaDialog ?? false}
      customBorderRadius={30}
      bloquearToquesFora={!manterTecladoTocavel}
      regiaoToqueFechar={manterTecladoTocavel ? gerenciadorLayout.getRegiaoToqueOutsidePlateOuVessa() : null}
      widgetExtra={<BotaoPresets state={state} />}
    >
      <AbasInstrumentos
        abas={[
          {
            rotulo: Strings.labelTabPrincipal,
            aba: Strings.labelTabPrincipal,
            // The initial category and bank to focus go to this page alone. It is the first tab,
            // so it is built as soon as the dialog is drawn.
            pagina: () => (
              <PageTabInstrumentosWidget
                regiao={regiao}
                customCategoriaFocadaInicial={customCategoriaFocadaInicial}
                focarBancoSomIdInicial={focarBancoSomIdInicial}
              />
            ),
          },
          {
            rotulo: Strings.labelTab2oInstrumento,
            aba: (
              <span class="abas-instrumentos__mais">
                <Icone nome="add" tamanho={16} />
                {Strings.labelTab2oInstrumento}
                {temCamada && <i class="abas-instrumentos__ponto" />}
              </span>
            ),
            // Receives the layer's region besides the keyboard's own, which is what sets it apart
            // from the first page. It is a function so that nothing is built until this tab is
            // opened.
            pagina: () => <PageTabInstrumentosWidget regiao={regiao} regiaoCamada={regiaoCamada} />,
          },
        ]}
      />
    </DialogAncoradaWidget>
  )
}

function BotaoPresets({ state }: { state: DialogInstrumentosGeraisPianoKorvelState }) {
  // Lies over the title bar, whose right padding of 120 keeps the title clear of this button.
  return (
    <div style={{ position: 'absolute', top: 4, right: 4 }}>
      <ListTileVKWidget
        chave={state.kBtnPresets}
        tit={Strings.labelPresetsAbreviado.toUpperCase()}
        setAparenciaRoundedBtn
        borderRaidusAparenciaRounded={13}
        height={26}
        fontSize={12}
        fontWeight={600}
        widthWrapContent
        forcarIcnsJuntosAoTit
        paddingTile={{ left: 12, right: 2 }}
        icnsDir={[new IconHolder('chevron-right', { icnSize: 18, icnSizeContainer: { width: 22, height: 24 } })]}
        onTapTile={() => DialogAbrirMeusPresetsInstrumentosState.exibir(state.kBtnPresets)}
      />
    </div>
  )
}
