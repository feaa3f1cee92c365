/*
 * Shows the settings for the note names on the keys in a dialog anchored to a widget. The rows
 * read their values from the keyboard and the layout, and their callbacks write through the
 * dialog's state object or the layout, so the values have one home and the dialog keeps no copy.
 * Linhas builds the list and passes its colour and font size on to the two larger groups,
 * appearance and rotation, so that they match the plain rows.
 */
import './DialogExibirNotas.css'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { Tamanho } from '../../foundation/geometria'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { TIPOS_ESTILO_LABEL_EXIBIR_NOTAS } from '../../keyboard/TipoEstiloLabelExibirNotas'
import { TipoNotacao } from '../../keyboard/TipoNotacao'
import { TIPOS_ROTACAO_NOTAS, TipoRotacaoNotas } from '../../keyboard/TipoRotacaoNotas'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DialogTipPerfState } from '../../ui/DialogTipPerf'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileRadioGroupBlurredWidget } from '../../ui/ListTileRadioGroupBlurred'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { ListTileVKHelpBtnWidget } from '../../ui/ListTileVKHelpBtn'
import { ScrollbarStyleVK } from '../../ui/ScrollbarStyleVK'
import { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { AmostraRotulo } from './AmostraRotulo'
import { type DependenciasExibirNotas, DialogExibirNotasState, type OpcoesExibirNotas } from './DialogExibirNotasState'
import { KEY_DIALOG_EXIBIR_NOTAS as KEY } from './keyDialogExibirNotas'
import { temGiroscopio } from './permitirGiroscopio'

/**
 * Adds this dialog's key to the shared interface, so that the type checker knows which state
 * belongs to it. The name has to be the same as the key's text.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_EXIBIR_NOTAS: DialogExibirNotasState
  }
}

const COR_ATIVA = 0xffe6e6e6
/**
 * For titles while the names are hidden. The rows still react; only their colour changes.
 */
const COR_INATIVA = 0xffb4b4b4
const FONTES = ['FonteGeralPianoKorvel', 'VornakPianoKorvelLCD', 'PianoZefraSerif']
/**
 * Each font with each style, grouped by font: with n styles, style s of font f stands at f * n +
 * s. Buttons and marked index both use this order, so it must not differ between them.
 */
const APARENCIAS = FONTES.flatMap(fontFamily => TIPOS_ESTILO_LABEL_EXIBIR_NOTAS.map(estilo => ({ fontFamily, estilo })))

/** Called while it shows, it closes the dialog. */
export function exibirDialogExibirNotas(deps: DependenciasExibirNotas, opcoes: OpcoesExibirNotas = {}): void {
  void deps.dialogs.exibirDialog(true, KEY, {
    getWidgetBuilder: construirDialog(DialogExibirNotasWidget, () => new DialogExibirNotasState(deps, opcoes)),
  })
}

/** Height −1 fits the content. */
export const getSizeDefaultExibirNotas = (): Tamanho => ({ width: isTela7Mais() ? 400 : 350, height: -1 })

function DialogExibirNotasWidget({ state }: { state: DialogExibirNotasState }) {
  // All three are optional. Without them the dialog takes the default size, hangs on the anchor
  // from the dependencies and works out its side by itself.
  const { customSize, customStateAncora, customTipoLadoDialog } = state.opcoes
  // Used for the title and again in the list's maximum height, so a change here keeps both in
  // step.
  const alturaTit = isTela7Mais() ? 40 : 30
  // Taken off the screen's height together with the title. On a screen of 600, with paddings of 10
  // each and a title of 30, the list gets at most 550 and scrolls beyond that.
  const { top, bottom } = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.txtBtnNotasSobreTeclasDialogMaisOpcoes}
      titTextStyle={{ color: COR_ATIVA, fontSize: 18, fontWeight: 700, fontFamily: 'FonteGeralPianoKorvel' }}
      alturaTit={alturaTit}
      size={customSize ?? getSizeDefaultExibirNotas()}
      kWidgetAncora={customStateAncora ?? state.deps.getAncora()}
      ladoAncoradoDialog={customTipoLadoDialog ?? null}
      inferirLadoAncorado={!customTipoLadoDialog}
      exibirArrow
      isDialogEncobreBannerPC
      customBorderRadius={30}
    >
      <ScrollbarStyleVK style={{ maxHeight: `${vnTamanhoTela.value.altura - top - bottom - alturaTit}px` }}>
        <div class="exibir-notas">
          <Linhas state={state} />
        </div>
      </ScrollbarStyleVK>
    </DialogAncoradaWidget>
  )
}

/**
 * Switches hand their new value straight to the state. The size slider has four positions, 0 to 3,
 * and two callbacks: setTamanho follows the drag, and salvarTamanho is called when it ends, so
 * saving is not repeated for each position passed.
 */
function Linhas({ state }: { state: DialogExibirNotasState }) {
  const { teclado } = state
  // Reading the signal here renders the rows again when the names are switched on or off, which
  // changes the first icon and the titles' colour.
  const isExibindo = teclado.vnExibirNotas.value
  // Holds two settings in one value: the notation and whether only the start of an octave is
  // named. The radio group lists the plain notations, so the value is reduced to its plain form
  // before indexOf; a variant would give -1 and mark no button. The switch further down reads the
  // other half.
  const notacao = teclado.tipoNotacao
  const cor = isExibindo ? COR_ATIVA : COR_INATIVA
  // Spread first into each row, so that what follows wins: the first row keeps the active colour
  // even while names are hidden, and the slider's row sets a greater height.
  const linha = { titColor: cor, fontSize: isTela7Mais() ? 16 : 14, titMaxLines: 2, titSoftWrap: true, height: 46, addDividerBottom: true }
  return (
    <>
      <ListTileVKWidget
        {...linha}
        chave={state.kTileExibirNotas}
        tit={Strings.btnExibirNotasPainelAjustes}
        titColor={COR_ATIVA}
        fontWeight={700}
        icnsEsq={[new IconHolder(isExibindo ? 'visibility' : 'visibility-off')]}
        addSwitch
        initialSwitchValue={isExibindo}
        onSwitchChanged={exibir => state.setExibirNotas(exibir)}
      />
      <ListTileRadioGroupBlurredWidget
        tit={Strings.labelNotacaoDialogAjustes}
        titColor={cor}
        tamFonteTit={linha.fontSize}
        icnEsq="note"
        btns={TipoNotacao.valuesSemApenasIni.map(base => ({
          tit: TipoNotacao.getShortNomeUIRadio(base),
          // Passes the plain notation; joining it with the octave setting is left to the state.
          onTap: () => state.escolherNotacao(base),
        }))}
        idxAtual={TipoNotacao.valuesSemApenasIni.indexOf(TipoNotacao.getNotacao(notacao, false))}
        usarScroll
        larguraBtns={64}
        alturaBtns={35}
        addDividerBottom
      />
      <Aparencia state={state} cor={cor} tamFonte={linha.fontSize} />
      <ListTileVKWidget
        {...linha}
        tit={Strings.labelExibirOitavasNovo}
        icnsEsq={[algarismos('C4')]}
        addSwitch
        initialSwitchValue={teclado.exibirOitavaNotas}
        onSwitchChanged={exibir => state.setExibirOitavas(exibir)}
      />
      <ListTileVKWidget
        {...linha}
        tit={Strings.tileNotasApenasInicioOitava}
        icnsEsq={[algarismos('1')]}
        addSwitch
        initialSwitchValue={TipoNotacao.isApenasIni(notacao)}
        onSwitchChanged={isApenas => state.setApenasInicioOitava(isApenas)}
      />
      <ListTileVKWidget
        {...linha}
        tit={Strings.exibirBaloesConfig}
        icnsEsq={[new IconHolder('speech-bubble', { icnColor: cor })]}
        addSwitch
        initialSwitchValue={teclado.exibirBaloesBotoesPress}
        onSwitchChanged={exibir => state.setExibirBaloes(exibir)}
      />
      <ListTileVKWidget
        {...linha}
        tit={Strings.tileTamanhoDasNotas}
        height={isTela7Mais() ? 70 : 60}
        icnsEsq={[new IconHolder('text-size', { icnSize: 18 })]}
        icnsDir={[new IconHolder('text-size', { icnSize: 28 })]}
        addSlider
        sliderMin={0}
        sliderMax={3}
        sliderDivisions={3}
        sliderInitialValue={teclado.idxFontScaleExibirNotas}
        corTrackSliderInactive={0xff313131}
        onSliderChanged={valor => state.setTamanho(valor)}
        onSliderChangeEnd={() => state.salvarTamanho()}
      />
      <ListTileVKWidget
        {...linha}
        tit={Strings.tileExibirNotasTeclasPretas}
        icnsEsq={[algarismos('C♯')]}
        addSwitch
        initialSwitchValue={teclado.exibirNotasTeclasPretas}
        onSwitchChanged={exibir => state.setExibirNotasTeclasPretas(exibir)}
      />
      <Rotacao state={state} cor={cor} tamFonte={linha.fontSize} />
    </>
  )
}

/**
 * There is no icon name, because the widget with the text takes the icon's place.
 */
const algarismos = (txt: string) => new IconHolder(null, { widget: <span class="exibir-notas__sinal">{txt}</span> })

/**
 * What Linhas hands down, so that the groups' titles look like those of the rows.
 */
interface GrupoProps {
  state: DialogExibirNotasState
  cor: number
  tamFonte: number
}

function Aparencia({ state, cor, tamFonte }: GrupoProps) {
  const { layout, teclado } = state.deps
  // Style and font together make one appearance, so both have to match for a button to be marked.
  // If no pair matches, findIndex gives -1.
  const estiloAtual = layout.vnEstiloLabelExibirNotas.value
  const fonteAtual = layout.vnFontFamilyEstiloLabelExibirNotas.value
  // The samples show the note of the middle key: with 37 keys that is floor(18.5) = 18. One note
  // for all samples leaves style and font as the only differences.
  const nota = teclado.getNotaHolder(Math.floor(teclado.listaBotoes.length / 2))
  return (
    <ListTileRadioGroupBlurredWidget
      tit={Strings.labelAparencia}
      titColor={cor}
      tamFonteTit={tamFonte}
      icnsEsq={[new IconHolder('palette')]}
      btns={APARENCIAS.map(({ estilo, fontFamily }) => ({
        widgetAcimaTitulo: <AmostraRotulo estilo={estilo} fontFamily={fontFamily} nota={nota} />,
        // Goes straight to the layout with both values at once. Its signals, read above, then move
        // the mark.
        onTap: () => layout.setAparenciaExibirNotas(estilo, fontFamily),
      }))}
      idxAtual={APARENCIAS.findIndex(a => a.estilo === estiloAtual && a.fontFamily === fonteAtual)}
      usarScroll
      larguraBtns={56}
      alturaBtns={35}
      marginTitToGroupBtns={2}
      height={35 + (isTela7Mais() ? 34 : 30)}
      addDividerBottom
    />
  )
}

function Rotacao({ state, cor, tamFonte }: GrupoProps) {
  const atual = state.deps.layout.vnTipoRotacaoNotas.value
  // The automatic turn is offered only with a gyroscope. If it is the current choice it stays in
  // the list regardless, or indexOf would find nothing to mark.
  const tipos = TIPOS_ROTACAO_NOTAS.filter(t => t !== 'AUTOMATICO' || t === atual || temGiroscopio())
  return (
    <ListTileRadioGroupBlurredWidget
      tit={Strings.rotacionarNotasManualmente}
      titColor={cor}
      tamFonteTit={tamFonte}
      icnsEsq={[new IconHolder('screen-rotation')]}
      icnsDir={[ajudaRotacao()]}
      btns={tipos.map(tipo => ({
        tit: TipoRotacaoNotas.getShortNomeUIRadio(tipo)?.toUpperCase() ?? null,
        titEstilizado: TipoRotacaoNotas.getShortNomeUIRadioTxtEstilizado(tipo)?.map(
          ({ texto, tamanho }) => new TextoEstilizadoHolder(texto, tamanho ? { fontSize: tamanho } : {}),
        ),
        // For AUTOMATICO the previous button is handed back, so the mark does not run ahead of the
        // outcome. Once the choice is taken, the signal read above renders the group with the new
        // index.
        onTap: anterior => {
          void state.escolherRotacao(tipo)
          // The automatic turn may be refused.
          return tipo === 'AUTOMATICO' ? anterior : null
        },
      }))}
      idxAtual={tipos.indexOf(atual)}
      usarScroll
      tamFonteBtns={12}
      larguraBtns={48}
      alturaBtns={35}
    />
  )
}

/**
 * A function and not a constant, so the help button is made anew for each render. The tip is
 * anchored to the tile that was tapped and opens above it, moved down by 25.
 */
const ajudaRotacao = () =>
  ListTileVKHelpBtnWidget.toIconHolder(tile =>
    DialogTipPerfState.exibir('tip_help_rotacao_notas', Strings.rotacionarNotasManualmenteTip, {
      widgetAncora: tile,
      ladoAncoradoDialog: TipoLadoDialog.CIMA,
      deltaAddPos: { x: 0, y: 25 },
      largura: 320,
    }),
  )
