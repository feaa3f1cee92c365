/*
 * Lets the player move the border between two side-by-side keyboards with the pointer or the arrow
 * keys. The state keeps no position of its own: a move writes the second keyboard's width, and the
 * border is read back from that keyboard's `parteDaTela`. Letting go stores the border as a
 * fraction of the screen and starts the short fade of the labelled halves, which the widget draws
 * until the state says AUSENTES.
 */
import './HandleAjusteAreaTecladoSideBySide.css'
import { signal } from '@preact/signals'
import { corParaCss, darkenV2 } from '../foundation/cores'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { porcToStr } from '../foundation/textos'
import type { Cor, Milissegundos } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { Strings } from '../texts/Strings'
import { BorderedText } from '../ui/BorderedText'
import { seguirPonteiro } from '../ui/toque'
import { useEstado } from '../ui/useEstado'

const KEY_DIVISAO = 'KEY_PREF_PORC_HANDLE_SLICE_MODO_TECLADO_SIDE_BY_SIDE'
const MIN = 0.25
const MAX = 0.75
const MS_ROTULOS: Milissegundos = 100
/** One press of an arrow key. */
const PASSO_TECLA = 0.02

/** Divides the screen between the two keyboards that stand side by side. */
export class HandleAjusteAreaTecladoSideBySideState {
  /** The halves say what they are while the handle is held, and fade a moment longer. */
  readonly vnAreas = signal<'AUSENTES' | 'VISIVEIS' | 'SUMINDO'>('AUSENTES')
  private timer: ReturnType<typeof setTimeout> | undefined

  constructor(private readonly getSecundario: () => TecladoPianoState | null) {}

  /** Where the two keyboards meet. */
  get x(): number {
    // The second keyboard is the left one, so the end of its part is the border. While there is
    // none, the middle of the screen stands in.
    return this.getSecundario()?.parteDaTela.value.fim ?? vnTamanhoTela.value.largura / 2
  }

  get porcentagem(): number {
    return this.x / vnTamanhoTela.value.largura
  }

  segurar(): void {
    // A timer still running from the last release would otherwise remove the halves while the
    // handle is held again.
    clearTimeout(this.timer)
    this.vnAreas.value = 'VISIVEIS'
  }

  mover(x: number): void {
    const secundario = this.getSecundario()
    const { largura } = vnTamanhoTela.peek()
    // As the left part starts at the screen's edge, x is also its width. On a screen 1000 wide it
    // stays within 250 and 750, so a drag to 900 stops at 750. Nothing is stored until `soltar`.
    if (secundario) secundario.vnLarguraTecladoSideBySide.value = Math.min(MAX * largura, Math.max(MIN * largura, x))
  }

  soltar(): void {
    this.vnAreas.value = 'SUMINDO'
    void GerenciadorPreferences.prefs?.setDouble(KEY_DIVISAO, this.porcentagem)
    clearTimeout(this.timer)
    this.timer = setTimeout(() => {
      this.vnAreas.value = 'AUSENTES'
    }, MS_ROTULOS)
  }

  readonly onPointerDown = (e: PointerEvent): void => {
    if (e.pointerType === 'mouse' && e.button !== 0) return
    // Keeps the handle from jumping to the pointer: with the border at 500 and a press at 492 the
    // offset is 8, so a move to 600 puts the border at 608.
    const folga = this.x - e.clientX
    this.segurar()
    // A cancelled drag ends like a release: the border stays where it was last moved, and that
    // place is stored.
    const fim = () => this.soltar()
    seguirPonteiro(e.pointerId, { mover: m => this.mover(m.clientX + folga), soltar: fim, cancelar: fim })
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    const passo = { ArrowLeft: -PASSO_TECLA, ArrowRight: PASSO_TECLA }[e.key]
    if (!passo) return
    e.preventDefault()
    this.mover(this.x + passo * vnTamanhoTela.peek().largura)
    // No `segurar` comes before this, so after a key press the halves only fade out. Each press
    // stores the border and restarts the timer.
    this.soltar()
  }
}

export function HandleAjusteAreaTecladoSideBySideWidget({ teclado }: { teclado: TecladoPianoState }) {
  const state = useEstado(() => new HandleAjusteAreaTecladoSideBySideState(() => teclado.vnTecladoSecundario.value))
  const areas = state.vnAreas.value
  const { largura } = vnTamanhoTela.value
  const { x, porcentagem } = state
  return (
    <div class="divisor-teclados" style={{ top: `${teclado.topoNaTela}px`, height: `${teclado.alturaTeclado}px` }}>
      {areas !== 'AUSENTES' && (
        <>
          <AreaTecladoDraggingWidget isLadoEsquerdo x={x} largura={largura} visivel={areas === 'VISIVEIS'} />
          <AreaTecladoDraggingWidget x={x} largura={largura} visivel={areas === 'VISIVEIS'} />
        </>
      )}
      <div class="divisor-teclados__linha" style={{ transform: `translateX(${x}px)` }}>
        <button
          type="button"
          class="divisor-teclados__pega"
          role="slider"
          aria-label={Strings.rotuloDividirTela}
          aria-valuemin={100 * MIN}
          aria-valuemax={100 * MAX}
          aria-valuenow={Math.round(100 * porcentagem)}
          onPointerDown={state.onPointerDown}
          onKeyDown={state.onKeyDown}
        >
          <svg viewBox="0 0 27 25" fill="none" aria-hidden="true">
            <path d="M9 8.5 5 12.5l4 4M18 8.5l4 4-4 4M12 7.5v10M15 7.5v10" />
          </svg>
        </button>
      </div>
    </div>
  )
}

interface PropriedadesArea {
  isLadoEsquerdo?: boolean
  x: number
  largura: number
  visivel: boolean
}

function AreaTecladoDraggingWidget({ isLadoEsquerdo = false, x, largura, visivel }: PropriedadesArea) {
  const cor: Cor = isLadoEsquerdo ? 0xff5252 : 0x2196f3
  // Puts 0x50 in the byte above the colour as its opacity: 0xff5252 becomes 0x50ff5252.
  const fundo = (0x50000000 | cor) >>> 0
  const nome = isLadoEsquerdo ? Strings.labelAcordes : Strings.labelNotas
  // Both halves keep 10 pixels away from the border and 40 from the screen's edge. With x at 500
  // the left one runs from 40 to 490 and the right one starts at 510.
  const lugar = isLadoEsquerdo ? { left: '40px', width: `${x - 50}px` } : { left: `${x + 10}px`, right: '40px' }
  const parte = x / largura
  return (
    <div
      class={`divisor-teclados__area${visivel ? '' : ' divisor-teclados__area--sumindo'}`}
      style={{ ...lugar, background: corParaCss(fundo) }}
    >
      <svg aria-hidden="true">
        <rect width="100%" height="100%" rx="28" stroke={corParaCss(darkenV2(fundo, 0.1))} />
      </svg>
      <BorderedText
        texto={`${nome.toUpperCase()}\n${porcToStr(isLadoEsquerdo ? parte : 1 - parte)}`}
        style={{ color: 0xffe6e6e6, fontSize: 28, fontWeight: 700, height: 1.2 }}
        strokeWidth={6}
        strokeColor={0xff212121}
        textAlign="center"
      />
    </div>
  )
}
