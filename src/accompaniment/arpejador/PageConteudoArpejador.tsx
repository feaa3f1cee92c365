/*
 * Draws the settings page of one keyboard's arpeggiator and passes each change to the page state.
 * Values are read from the state's signals while drawing, so a changed value draws the page or
 * tile again, and the callbacks call the state's setters. Order and speed open a list of choices
 * anchored to their tile; the other settings are switches and a number picker. Titles share one
 * colour rule that depends on whether the arpeggiator runs.
 */
import './PageConteudoArpejador.css'
import type { ReadonlySignal } from '@preact/signals'
import { useRef } from 'preact/hooks'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import type { Ancora } from '../../ui/Ancora'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { DialogAncoradaState } from '../../ui/DialogAncorada'
import { DialogGenericaListaOpcoesV2State } from '../../ui/DialogGenericaListaOpcoesV2'
import { DialogTipPerfState } from '../../ui/DialogTipPerf'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileNumberPickerWidget } from '../../ui/ListTileNumberPicker'
import { ListTileTitEDescWidget } from '../../ui/ListTileTitEDesc'
import { type ListTileVKState, ListTileVKWidget } from '../../ui/ListTileVK'
import { ListTileVKHelpBtnWidget } from '../../ui/ListTileVKHelpBtn'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { FIGURAS_DURACAO_NOTA, FiguraDuracaoNota } from './FiguraDuracaoNota'
import type { PageConteudoArpejadorState } from './PageConteudoArpejadorState'
import { TIPOS_DIRECAO_ARPEJADOR, TipoDirecaoArpejador } from './TipoDirecaoArpejador'

const COR_ATIVA = 0xffe6e6e6
const COR_INATIVA = 0xffb4b4b4
const ID_LISTA = 'ESCOLHER_OPCOES_LISTA_DIRECAO_ARPEJADOR'
const PIXELS_POR_OITAVA = 30

/**
 * Shared with the dialog's title bar, so general help and the help of a single setting look alike.
 * The tip is anchored to the button that was tapped.
 */
export function explicarArpejador(idTip: string, texto: string, botao: Ancora): void {
  DialogTipPerfState.exibir(idTip, texto, {
    widgetAncora: botao,
    ladoAncoradoDialog: TipoLadoDialog.ESQ,
    deltaAddPos: { x: 10, y: 0 },
    largura: 320,
  })
}

/**
 * The text comes as a function and is fetched when the button is tapped, not when the page is
 * drawn.
 */
const ajuda = (idTip: string, texto: () => string) =>
  ListTileVKHelpBtnWidget.toIconHolder((_, botao) => explicarArpejador(idTip, texto(), botao))

/** The settings of one keyboard's arpeggiator. Its titles are bright while it is on. */
export function PageConteudoArpejador({ state, vnBpm }: { state: PageConteudoArpejadorState; vnBpm: ReadonlySignal<number> }) {
  const isAtivo = state.teclado.isModoArpejadorAtivo
  // A title is bright when the arpeggiator runs and the title's own switch is on. With locking on
  // but the arpeggiator off it stays grey. Tiles without a switch of their own leave the argument
  // out and follow the arpeggiator alone.
  const cor = (isLigado = true) => (isAtivo && isLigado ? COR_ATIVA : COR_INATIVA)
  const tamFonte = isTela7Mais() ? 18 : 16
  const isRealcar = state.vnRealcarNotas.value
  const isTravar = state.vnTravarNotas.value
  // The highlight switch and the number of octaves can be set while the arpeggiator is off.
  // Locking can't: its tile sits in an inert element, which takes neither taps nor focus, and that
  // includes its help button.
  return (
    <div class="pagina-arpejador">
      <ListTileVKWidget
        tit={Strings.labelExecutarRun}
        titColor={cor()}
        fontSize={18}
        fontWeight={700}
        height={46}
        addSwitch
        initialSwitchValue={isAtivo}
        onSwitchChanged={isExecutar => state.setExecutando(isExecutar)}
        addDividerBottom
      />
      <TileOrdem state={state} cor={cor()} tamFonte={tamFonte} />
      <TileVelocidade state={state} cor={cor()} tamFonte={tamFonte} bpm={vnBpm.value} />
      <ListTileNumberPickerWidget
        txtPrincipal={Strings.intervaloDeOitava}
        titColor={cor()}
        titFontSize={tamFonte}
        fontWeightTit={700}
        alturaTile={60}
        value={state.vnIntervaloOitava.value}
        min={1}
        max={4}
        pixelsPorUnidade={PIXELS_POR_OITAVA}
        isDelayMode
        onChanged={valor => {
          // While the picker moves, just the shown value follows. The state is told to settle the
          // number once the movement ends, so the values passed on the way don't each count as a
          // choice.
          state.vnIntervaloOitava.value = valor
        }}
        onFimMovimento={() => state.fixarNumOitavas()}
        icnsDir={[ajuda('tip_help_arpejador_num_oitavas', () => Strings.tipIntervaloArpejador)]}
      />
      <ListTileVKWidget
        tit={Strings.realcarNotasPressArpejador}
        titColor={cor(isRealcar)}
        fontSize={tamFonte - 2}
        fontWeight={700}
        titMaxLines={2}
        titSoftWrap
        height={50}
        addSwitch
        initialSwitchValue={isRealcar}
        onSwitchChanged={isLigado => state.setRealcar(isLigado)}
        icnsDir={[ajuda('tip_help_arpejador_realcar_notas', () => Strings.tipRealcarNotasArpejador)]}
      />
      <div inert={!isAtivo}>
        <ListTileVKWidget
          tit={Strings.travarNotasArpejador}
          titColor={cor(isTravar)}
          fontSize={tamFonte}
          fontWeight={700}
          height={50}
          addSwitch
          initialSwitchValue={isTravar}
          onSwitchChanged={isLigado => state.setTravar(isLigado)}
          icnsDir={[ajuda('tip_help_arpejador_travar_notas', () => Strings.tipTravarNotasArpejador)]}
        />
      </div>
      <p class="pagina-arpejador__desc">{Strings.descricaoDialogArpejador}</p>
    </div>
  )
}

interface TileOpcoesProps {
  state: PageConteudoArpejadorState
  cor: number
  tamFonte: number
}

function TileOrdem({ state, cor, tamFonte }: TileOpcoesProps) {
  // The ref keeps the key made on the first drawing. The tile and the list opened from it must
  // share the same key, because the list finds its anchor through it; a new one on each drawing
  // would break that link.
  const chave = useRef(new ChaveEstado<ListTileVKState>('tileOrdem')).current
  const atual = state.vnTipoDirecaoAtual.value
  // Built from the list of directions in its own order, so the index that comes back from the
  // choice points to the right direction.
  const nomes = TIPOS_DIRECAO_ARPEJADOR.map(TipoDirecaoArpejador.getNomeUI)
  // The current direction is marked when the list opens. An index without a direction falls back
  // to the current one, so the setting never becomes undefined.
  const escolher = () =>
    DialogGenericaListaOpcoesV2State.exibir(
      nomes,
      ID_LISTA,
      TipoLadoDialog.DIR,
      i => state.setDirecao(TIPOS_DIRECAO_ARPEJADOR[i] ?? atual),
      { width: 280, height: -1 },
      chave,
      {
        titulo: Strings.titListaDirecaoArpejador,
        idxSelecionadoInicial: TIPOS_DIRECAO_ARPEJADOR.indexOf(atual),
        setSelecionarAoTocar: true,
        txtsInternosPadding: { left: 14 },
      },
    )
  // The button with the current choice travels as a widget inside an icon holder, because the tile
  // takes the things on its right as a list of icons.
  return (
    <ListTileVKWidget
      chave={chave}
      tit={Strings.ordemDasNotasArpejador}
      titColor={cor}
      fontSize={tamFonte}
      fontWeight={700}
      height={50}
      icnsDir={[
        new IconHolder(null, { widget: <BotaoOpcao texto={TipoDirecaoArpejador.getNomeUI(atual)} onTap={escolher} /> }),
        ajuda('tip_help_arpejador_ordem', () => Strings.tipOrdemArpejador),
      ]}
    />
  )
}

/**
 * The tempo arrives as a plain number that the page has read from the signal, so a tempo change
 * draws the page again and the description follows it.
 */
function TileVelocidade({ state, cor, tamFonte, bpm }: TileOpcoesProps & { bpm: number }) {
  const chave = useRef(new ChaveEstado<ListTileVKState>('tileVelocidade')).current
  const atual = state.vnFiguraVelocidade.value
  // Works like the choice of direction, with the index pointing into the list of figures. There
  // are eleven of them, so on a small screen the list gets a height that matches the screen less a
  // margin, where the list of directions leaves its height at -1.
  const escolher = () =>
    DialogGenericaListaOpcoesV2State.exibir(
      FIGURAS_DURACAO_NOTA.map(FiguraDuracaoNota.getNomeUI),
      ID_LISTA,
      TipoLadoDialog.DIR,
      i => state.setFigura(FIGURAS_DURACAO_NOTA[i] ?? atual),
      { width: 280, height: isTela7Mais() ? -1 : DialogAncoradaState.getAlturaMatchTelaComMarge() },
      chave,
      {
        titulo: Strings.titListaFiguraArpejador,
        idxSelecionadoInicial: FIGURAS_DURACAO_NOTA.indexOf(atual),
        setSelecionarAoTocar: true,
        txtsInternosPadding: { left: 14 },
      },
    )
  // The tempo is rounded for reading only: 92.6 shows as 93, while the steps keep the exact value.
  return (
    <ListTileTitEDescWidget
      chave={chave}
      tit={Strings.labelVelocidadeDasNotas}
      titTextStyle={{ color: cor, fontSize: tamFonte, fontWeight: 700 }}
      desc={Strings.bpmAtualArpejador.replace('%s', String(Math.round(bpm)))}
      descColor={COR_INATIVA}
      height={54}
      addDividerBottom={false}
      icnsDirAdicionais={[
        new IconHolder(null, { widget: <BotaoOpcao texto={FiguraDuracaoNota.getNomeUI(atual)} onTap={escolher} /> }),
        ajuda('tip_help_arpejador_vel', () => Strings.tipVelocidadeArpejador),
      ]}
    />
  )
}

/** Shows what is chosen and opens the choice. */
function BotaoOpcao({ texto, onTap }: { texto: string; onTap: () => void }) {
  // The width is fixed, so a long name is cut to one line with an ellipsis instead of pushing the
  // tile's title aside. A tap anywhere on the button opens the list; the arrow has no action of
  // its own.
  return (
    <span class="pagina-arpejador__opcao">
      <ListTileVKWidget
        tit={texto}
        setAparenciaRoundedBtn
        fontSize={16}
        titMaxLines={1}
        titTextOverflow="ellipsis"
        height={36}
        width={150}
        paddingTile={{ left: 12, right: 2 }}
        borderRaidusAparenciaRounded={18}
        icnsDir={[new IconHolder('arrow-drop-down', { icnColor: COR_INATIVA, icnSizeContainer: { width: 24, height: 24 } })]}
        onTapTile={onTap}
      />
    </span>
  )
}
