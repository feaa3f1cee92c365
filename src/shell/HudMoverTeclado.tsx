/*
 * Shows a small map of a keyboard with a frame around the stretch that is on the screen. Callers
 * use `exibir` and `update` to choose the keyboard, and `vnJanela` derives its visible window as
 * two fractions. An effect writes these straight into the styles of the shades and the frame, so a
 * new window needs no render of the component. The keys beneath are painted on a canvas with the
 * real keyboard's geometry function.
 */
import './HudMoverTeclado.css'
import { computed, effect, signal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Contexto2D } from '../foundation/Pintura'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { calcularGeometria } from '../keyboard/geometriaTeclado'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { isPreta, NUM_BRANCAS, NUM_TECLAS } from '../keyboard/teclas'
import { CanvasPintado } from '../panel/CanvasPintado'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { useEstado } from '../ui/useEstado'

const ALTURA_TECLAS = 44
const MARGEM = 10
const BORDAS = 2
/** The map begins where the panel's buttons end, a little above the keys. */
const SOBRE_PAINEL = 12

export interface OpcoesExibirHud {
  customSonorizador?: TecladoPianoState
  /** The mover that is used: the map stands below it. */
  ancora?: Element | null
}

/** The part of a keyboard that its player sees, as fractions of the whole. */
export function calcularJanela(teclado: TecladoPianoState): { inicio: number; fim: number } {
  // `parteDaTela` and `x` are both in screen pixels, so their difference is a place on the
  // keyboard. A keyboard 2000 wide at x = -500, seen through a part from 0 to 1000, gives 0.25 and
  // 0.75. The limits matter when the keyboard ends inside its part: the window then stops at 0 or
  // 1.
  const { inicio, fim } = teclado.parteDaTela.value
  const largura = teclado.getLargura()
  const x = teclado.deltaXSonorizador
  return { inicio: Math.max(0, (inicio - x) / largura), fim: Math.min(1, (fim - x) / largura) }
}

/** A map of the whole keyboard; what is off the screen lies in the shade. */
export class HudMoverTecladoState {
  readonly vnExibindo = signal(false)
  /** Middle of the mover that is used. */
  readonly vnCentro = signal(0)
  private readonly vnTeclado = signal<TecladoPianoState | null>(null)
  /** Follows the keyboard by itself, whoever moves or sizes it. */
  readonly vnJanela = computed(() => {
    const teclado = this.vnTeclado.value ?? this.getPrimario()
    return teclado ? calcularJanela(teclado) : { inicio: 0, fim: 1 }
  })

  constructor(private readonly getPrimario: () => TecladoPianoState | null) {}

  /**
   * What is left out keeps its last value: without `customSonorizador` the map stays with the
   * keyboard chosen before, and without `ancora` it stays in its place. To go back to the main
   * keyboard, call `update` with nothing. Visibility is set last, so the map appears with its
   * keyboard and place already chosen.
   */
  exibir(isExibir: boolean, { customSonorizador, ancora }: OpcoesExibirHud = {}): void {
    if (customSonorizador) this.vnTeclado.value = customSonorizador
    if (ancora) {
      const { left, width } = ancora.getBoundingClientRect()
      this.vnCentro.value = left + width / 2
    }
    this.vnExibindo.value = isExibir
  }

  /** Shows another keyboard, or the main one when none is given. */
  update({ customSonorizador }: { customSonorizador?: TecladoPianoState } = {}): void {
    this.vnTeclado.value = customSonorizador ?? null
  }
}

interface Propriedades {
  chave: ChaveEstado<HudMoverTecladoState>
  getTeclado: () => TecladoPianoState | null
}

export function HudMoverTecladoWidget({ chave, getTeclado }: Propriedades) {
  const state = useEstado(() => new HudMoverTecladoState(getTeclado), chave)
  const largura = isTela7Mais() ? 440 : 380
  const esquerda = useRef<HTMLDivElement>(null)
  const direita = useRef<HTMLDivElement>(null)
  const moldura = useRef<HTMLDivElement>(null)
  // The inner function returns what `effect` returns, its disposer, so the subscription ends on
  // unmount and is made anew when the state or the width changes.
  useLayoutEffect(
    () =>
      effect(() => {
        // Hidden, it costs the moving keys nothing.
        if (!state.vnExibindo.value) return
        // Read before the refs are checked, so that the effect depends on the window even if it
        // returns on the next line.
        const { inicio, fim } = state.vnJanela.value
        if (!esquerda.current || !direita.current || !moldura.current) return
        esquerda.current.style.transform = `scaleX(${inicio})`
        direita.current.style.transform = `scaleX(${1 - fim})`
        // The frame is measured in map pixels: on a map 440 wide, a window from 0.25 to 0.75
        // starts at 110 and is 220 wide.
        moldura.current.style.transform = `translateX(${inicio * largura}px)`
        moldura.current.style.width = `${(fim - inicio) * largura}px`
      }),
    [state, largura],
  )
  const caixa = largura + 2 * MARGEM
  // Centres the map on the mover but keeps it on the screen. A map 380 wide makes a box of 400: on
  // a screen of 1000, a centre at 950 would give 750 and is held at 598, and a centre at 100 gives
  // 0. On a screen too narrow for the box, the left edge wins.
  const left = Math.max(0, Math.min(state.vnCentro.value - caixa / 2, vnTamanhoTela.value.largura - caixa - BORDAS))
  return (
    <div
      class={`hud-mover${state.vnExibindo.value ? ' hud-mover--visivel' : ''}`}
      aria-hidden="true"
      style={{
        left: `${left}px`,
        top: `${(getTeclado()?.topoNaTela ?? 0) - SOBRE_PAINEL}px`,
        width: `${largura}px`,
        height: `${ALTURA_TECLAS}px`,
        padding: `${MARGEM}px`,
      }}
    >
      <div class="hud-mover__mapa">
        <CanvasPintado largura={largura} altura={ALTURA_TECLAS} pintar={ctx => pintarMapa(ctx, largura)} />
        <div ref={esquerda} class="hud-mover__sombra hud-mover__sombra--esq" />
        <div ref={direita} class="hud-mover__sombra hud-mover__sombra--dir" />
        <div ref={moldura} class="hud-mover__moldura" />
      </div>
    </div>
  )
}

/** The same keys as the keyboard's, in the same places, only small. */
function pintarMapa(ctx: Contexto2D, largura: number): void {
  const larguraTeclaBranca = largura / NUM_BRANCAS
  // Shadows and the smallest black-key width are set to 0, so at this scale the black keys keep
  // their share of a white key's width.
  const g = calcularGeometria({
    larguraTeclaBranca,
    porcentagemLarguraTeclaPreta: 0.62,
    larguraMinimaTeclaPreta: 0,
    sombraDireita: 0,
    sombraInferior: 0,
    topo: 0,
    altura: ALTURA_TECLAS,
    porcentagemAlturaTeclaPreta: 0.6,
  })
  const branca = ctx.createLinearGradient(0, 0, 0, ALTURA_TECLAS)
  branca.addColorStop(0, '#c9c6bf')
  branca.addColorStop(0.25, '#efece5')
  branca.addColorStop(1, '#fbf9f4')
  ctx.fillStyle = branca
  ctx.fillRect(0, 0, largura, ALTURA_TECLAS)
  ctx.fillStyle = 'rgba(60,56,50,0.55)'
  // Starts at 1, as the left edge needs no line. Moving back by 0.35 centres each line of 0.7 on
  // the joint between two white keys.
  for (let i = 1; i < NUM_BRANCAS; i++) ctx.fillRect(i * larguraTeclaBranca - 0.35, 0, 0.7, ALTURA_TECLAS)
  const preta = ctx.createLinearGradient(0, 0, 0, g.fundoPretas)
  preta.addColorStop(0, '#121214')
  preta.addColorStop(0.85, '#2b2b2f')
  preta.addColorStop(1, '#0c0c0d')
  // Black keys are painted after the white ones because they lie over them. The index counts keys
  // of both colours, as `g.x` does.
  for (let i = 0; i < NUM_TECLAS; i++) {
    if (!isPreta(i)) continue
    ctx.fillStyle = preta
    ctx.fillRect(g.x[i] ?? 0, 0, g.corpoPreta, g.fundoPretas)
  }
}
