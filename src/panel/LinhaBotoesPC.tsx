/*
 * Turns a list of panel items into groups of views, where the members of a group are drawn joined.
 * Each button is mapped to its own widget by vistaDoBotao, with a general one as fallback, and the
 * special item for moving the keyboard becomes one or two movers depending on the play mode.
 */
import type { ComponentChild } from 'preact'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { ChaveEstado } from '../ui/ChaveEstado'
import type { OpcoesMoverTeclado } from './AmbientePainel'
import { BotaoPCWidget } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import { BotaoPCMetronomo2Widget } from './BotaoPCMetronomo2'
import { BotaoPCModoAprendizagemWidget } from './BotaoPCModoAprendizagem'
import { BtnStartStopRitmosPianoKorvelWidget, BtnViradaRitmosPianoKorvelWidget } from './BotoesRitmo'
import { BtnAumentarDiminuirTamBotoesWidget } from './BtnAumentarDiminuirTamBotoes'
import { BtnOpcoesToqueTecladoPianoWidget } from './BtnOpcoesToqueTecladoPiano'
import { BtnPCPedalSustainWidget } from './BtnPCPedalSustain'
import { BtnPlayModesTecladoWidget } from './BtnPlayModesTeclado'
import type { PainelCentral2State } from './PainelCentral2State'
import { type ItemPC, LARGURA_MOVER, MOVER_TECLADO } from './posicoesAdaptativas'

interface Propriedades {
  painel: PainelCentral2State
  itens: readonly ItemPC[]
}

/** Part of a row of buttons, spread over the room that it has. Neighbours of one group are drawn joined. */
export function LinhaBotoesPC({ painel, itens }: Propriedades) {
  // Each group is keyed by its first button's name, so a group keeps its identity when others
  // before it come or go.
  const grupos: { chave: string; vistas: ComponentChild[] }[] = []
  // Items that are neither the mover nor an object draw nothing. Buttons A, B (AGG_MEIO), C
  // (AGG_DIR) and D, where D has neither type, give two groups: A, B, C and D alone.
  for (const item of itens) {
    if (item === MOVER_TECLADO) {
      grupos.push({ chave: 'mover', vistas: [<MoverTecladoPC key="mover" painel={painel} />] })
    } else if (typeof item === 'object') {
      const vista = vistaDoBotao(painel, item)
      const anterior = grupos.at(-1)
      // A middle or right part joins whatever group came last. As the first item of this list it
      // has nothing to join and opens a group of its own.
      if (anterior && (item.tipo === 'AGG_MEIO' || item.tipo === 'AGG_DIR')) anterior.vistas.push(vista)
      else grupos.push({ chave: item.nome, vistas: [vista] })
    }
  }
  return (
    <>
      {grupos.map(g => (
        <div key={g.chave} class="linha-pc__grupo">
          {g.vistas}
        </div>
      ))}
    </>
  )
}

/** The button's own view: several show more than a mark. */
function vistaDoBotao(painel: PainelCentral2State, attrs: BotaoPCAttrs): ComponentChild {
  const key = attrs.nome
  // Compares by identity, so the attributes must be the very objects that the panel holds. An
  // equal copy would fall through to the general button and lose its special view.
  switch (attrs) {
    case painel.btnMetronomoAttrs:
      return <BotaoPCMetronomo2Widget key={key} painel={painel} />
    case painel.btnModoAprendizagemAttrs:
      return <BotaoPCModoAprendizagemWidget key={key} botaoPCAttrs={attrs} />
    case painel.btnStartStopRitmoPianoKorvelAttrs:
      return <BtnStartStopRitmosPianoKorvelWidget key={key} painel={painel} />
    case painel.btnViradaRitmoPianoKorvelAttrs:
      return <BtnViradaRitmosPianoKorvelWidget key={key} painel={painel} />
    case painel.btnPedalSustainPianoKorvelAttrs:
      return <BtnPCPedalSustainWidget key={key} botaoPCAttrs={attrs} audio={painel.ambiente.audio} />
    case painel.btnAggAumentarDimniuirTamTeclasAtts:
      return <ControlesTamTeclas key={key} painel={painel} />
    case painel.btnModosToquePianoKorvelAttrs:
      return <BtnOpcoesToqueTecladoPianoWidget key={key} painel={painel} />
    case painel.btnModosPlayTecladoAttrs:
      return <BtnPlayModesTecladoWidget key={key} painel={painel} />
    default:
      return <BotaoPCWidget key={key} botaoPCAttrs={attrs} />
  }
}

/** Side by side, each keyboard has a control of its own: the left one's above. */
function ControlesTamTeclas({ painel }: { painel: PainelCentral2State }) {
  return (
    <span class="linha-pc__pilha">
      {painel.isSideBySide && <BtnAumentarDiminuirTamBotoesWidget painel={painel} isTecladoSecundario />}
      <BtnAumentarDiminuirTamBotoesWidget painel={painel} />
    </span>
  )
}

/** What scrolls the keys: one mover, or two half as high while two keyboards show keys. */
function MoverTecladoPC({ painel }: { painel: PainelCentral2State }) {
  const { layout, teclado, vistas } = painel.ambiente
  const modo = layout.vnModoPlay.value
  // Can be missing even in a mode with two rows, so every use below allows for it.
  const secundario = teclado?.vnTecladoSecundario.value
  // The empty placeholder has the mover's width, so the neighbouring buttons don't shift when
  // there is nothing to move.
  if (modo === 'MODO_1_ROW_ACODES' || !teclado || !vistas.moverTeclado)
    return <span class="linha-pc__pilha" style={{ width: LARGURA_MOVER }} />
  const height = Dimens.alturaBtnsPCC
  // The options are spread last and so replace the full-size defaults; the half-height movers rely
  // on this for their size and octave buttons.
  const mover = (chave: ChaveEstado<object>, t: TecladoPianoState, opcoes: Partial<OpcoesMoverTeclado>) =>
    vistas.moverTeclado?.({
      chave,
      teclado: t,
      size: { width: LARGURA_MOVER, height },
      exibirBtnsOitavas: true,
      sizeBtnsOitava: null,
      alignmentYSlider: -1,
      alignmentYBtnsOitava: null,
      ...opcoes,
    })
  // In these modes one mover is enough. With chords below and keys above it moves the secondary
  // keyboard, or the main one if there is no secondary; in the others it moves the main one.
  if (modo !== 'MODO_2_ROWS_TECLA_TECLA' && modo !== 'MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE')
    return <>{mover(painel.kMoverTeclado, (modo === 'MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA' && secundario) || teclado, {})}</>
  // Two of these fill the height of one normal mover: from a height of 80 each gets 40. The usual
  // octave buttons give way to small ones of a fixed size.
  const metade = {
    size: { width: LARGURA_MOVER, height: height / 2 },
    exibirBtnsOitavas: false,
    sizeBtnsOitava: { width: 23, height: 18 },
    alignmentYBtnsOitava: -5,
  }
  const folga = isTela7Mais()
  // The upper place belongs to the secondary keyboard and the lower to the main one, with their
  // sliders aligned to opposite sides. The upper span is drawn even when it has nothing to hold.
  return (
    <span class="linha-pc__pilha" style={{ width: LARGURA_MOVER, height }}>
      <span style={{ paddingTop: folga ? 4 : 0 }}>
        {secundario && mover(painel.kMoverTecladoSecundario, secundario, { ...metade, alignmentYSlider: -1 })}
      </span>
      <span style={{ paddingBottom: folga ? 2 : 0 }}>{mover(painel.kMoverTeclado, teclado, { ...metade, alignmentYSlider: 1 })}</span>
    </span>
  )
}
