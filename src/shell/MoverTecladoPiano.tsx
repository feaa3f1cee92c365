/*
 * Draws the slider that scrolls a piano keyboard and holds the state behind it. A drag, whether
 * from the pointer here or from another caller, runs as start, updates and end: the start stops
 * running animations, an update shifts keyboard and thumb, and the end saves the position and lets
 * the thumb spring back to the middle. Octave buttons glide the keyboard and arrow keys step it,
 * both without touching the thumb. The widget writes thumb and position signals straight into the
 * DOM instead of rendering again.
 */
import { limitar } from '../foundation/limitar'
import { Strings } from '../texts/Strings'
import './MoverTecladoPiano.css'
import { computed, effect, signal } from '@preact/signals'
import { useContext, useLayoutEffect, useRef } from 'preact/hooks'
import { ContadorPrefs } from '../foundation/ContadorPrefs'
import { corParaCss } from '../foundation/cores'
import { isLowBudgetPerf } from '../foundation/dispositivo'
import type { Tamanho } from '../foundation/geometria'
import type { Milissegundos, Parar } from '../foundation/unidades'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { OpcoesMoverTeclado } from '../panel/AmbientePainel'
import { type BotaoPCState, BotaoPCWidget } from '../panel/BotaoPC'
import { BotaoPCAttrs } from '../panel/BotaoPCAttrs'
import { CanvasPintado } from '../panel/CanvasPintado'
import { SANGRIA } from '../panel/PintorPainel'
import { PintorPainelContext } from '../panel/PintorPainelContext'
import { animarQuadros } from '../ui/animarQuadros'
import { ChaveEstado } from '../ui/ChaveEstado'
import { Curvas } from '../ui/curvas'
import { reivindicarPressao, seguirPonteiro } from '../ui/toque'
import { useEstado } from '../ui/useEstado'
import { calcularJanela, type HudMoverTecladoState } from './HudMoverTeclado'
import type { MoverSonorizadorMixin, OpcoesMover } from './MoverSonorizadorMixin'

const LARGURA_THUMB = 36
const ALTURA_THUMB = 22
const ALTURA_TRILHO = 15
/** The thumb may stand this far over the ends of its track. */
const FOLGA_THUMB = 3
const MS_SOLTURA: Milissegundos = 300
const MS_OITAVA: Milissegundos = 400
const BRANCAS_NA_OITAVA = 7
/** The drag after which the gestures with more fingers are explained. */
const USO_QUE_EXPLICA = 4

export interface ServicosMover {
  /**
   * Asked again at each use, so the map may come and go; null simply means that none is shown.
   */
  getHud: () => HudMoverTecladoState | null
  /** Explains that two fingers on the plate move the keys too. */
  exibirTipGestos?: () => void
}

/** Scrolls a keyboard: it follows the finger one to one, while the thumb springs back and never runs out of track. */
export class MoverTecladoPianoState implements MoverSonorizadorMixin {
  /**
   * Set by the widget's ref and null once it is unmounted; it anchors the map during a drag.
   */
  elemento: HTMLElement | null = null
  readonly vnXThumb = signal(0)
  /**
   * True from onPanStart to onPanEnd. Both the pointer handler here and the two-finger gesture
   * refuse to start while it is set, so two drags never push the keyboard at once.
   */
  isMovendo = false
  isUpdateHudEnabled = true
  private xThumbRepouso = 0
  private larguraTrilho = 0
  private pararSoltura: Parar | null = null
  private pararOitava: Parar | null = null
  /**
   * Index of the leftmost white key at the last load made during a drag. With the keyboard at an
   * offset of 0 or less the index is 0 or more, so -1 makes the first update load.
   */
  private primeiraVisivel = -1
  private readonly usos = new ContadorPrefs('KEY_CONTADOR_NUM_VEZES_USOU_MOVER_TECLADO')

  readonly btnBaixarOitavaAttrs = this.criarBtnOitava(false)
  readonly btnSubirOitavaAttrs = this.criarBtnOitava(true)

  constructor(
    public teclado: TecladoPianoState,
    private readonly servicos: ServicosMover,
    public sizeBtnsOitava: Tamanho,
  ) {}

  /**
   * Size and label are functions because the button is built once, while the widget replaces
   * sizeBtnsOitava on every render.
   */
  private criarBtnOitava(isSubir: boolean): BotaoPCAttrs {
    const nome = isSubir ? 'btnSubirOitavaAttrs' : 'btnBaixarOitavaAttrs'
    return new BotaoPCAttrs(new ChaveEstado<BotaoPCState>(nome), isSubir ? 'btn_subir_oitava' : 'btn_baixar_oitava', null, {
      size: () => this.sizeBtnsOitava,
      rotulo: () => (isSubir ? Strings.rotuloSubirOitava : Strings.rotuloBaixarOitava),
      onTap: () => this.moverOitava(isSubir),
    })
  }

  /** Measures the track anew and puts the thumb in its middle. */
  recomputarTamanhos(largura: number): void {
    // An unchanged width must not recentre the thumb, which may be in the middle of a drag. For a
    // width of 236 the resting place is (236 - 36) / 2 = 100.
    if (largura === this.larguraTrilho) return
    this.larguraTrilho = largura
    this.xThumbRepouso = (largura - LARGURA_THUMB) / 2
    this.vnXThumb.value = this.xThumbRepouso
  }

  getSonorizador(): TecladoPianoState {
    return this.teclado
  }

  setIsUpdateHudEnabled(isEnabled: boolean): void {
    this.isUpdateHudEnabled = isEnabled
  }

  private get hud(): HudMoverTecladoState | null {
    return this.isUpdateHudEnabled ? this.servicos.getHud() : null
  }

  onPanStart(_opcoes: OpcoesMover = {}): void {
    this.isMovendo = true
    // Both animations write absolute positions computed when they began; left running, they would
    // pull thumb and keyboard away from the finger.
    this.pararSoltura?.()
    this.pararOitava?.()
    this.hud?.exibir(true, { customSonorizador: this.teclado, ancora: this.elemento })
  }

  onPanUpdate(dx: number, { isProgrammatically = false }: OpcoesMover = {}): void {
    const { teclado } = this
    teclado.translateX_OTIMIZACAO_V2(dx)
    // Only the thumb is limited here; the keyboard has already been given the whole dx. On a track
    // of 236 the thumb stays between -3 and 203, so from 190 a dx of 40 leaves it at 203.
    this.vnXThumb.value = limitar(this.vnXThumb.peek() + dx, -FOLGA_THUMB, this.larguraTrilho - LARGURA_THUMB + FOLGA_THUMB)
    // Programmatic drags leave loading to their caller, which does it when the fingers lift.
    // Low-budget devices wait for the end of the drag.
    if (isProgrammatically || isLowBudgetPerf()) return
    // Only a key that has just come into view can lack its sample.
    const primeira = Math.floor(-teclado.deltaXSonorizador / teclado.larguraTeclaBranca)
    // Many updates fall within one key's width. With keys 50 wide, offsets -130 and -145 both give
    // index 2, so only the first of them loads.
    if (primeira === this.primeiraVisivel) return
    this.primeiraVisivel = primeira
    teclado.carregarBotoesVisiveis()
  }

  onPanEnd({ isProgrammatically = false }: OpcoesMover = {}): void {
    const { teclado } = this
    void teclado.ph.prefPosXInicial.save(teclado.deltaXSonorizador)
    const inicio = this.vnXThumb.peek()
    // The curve overshoots its goal, so progress passes 1 for a while: from 160 to a rest of 100,
    // progress 1.1 puts the thumb at 94 before it settles.
    this.pararSoltura = animarQuadros(MS_SOLTURA, Curvas.easeOutBack, progresso => {
      this.vnXThumb.value = inicio + (this.xThumbRepouso - inicio) * progresso
    })
    this.hud?.exibir(false)
    this.isMovendo = false
    // The position is saved and the thumb released for every kind of drag, but only a finger on
    // the mover loads samples here and counts as use.
    if (isProgrammatically) return
    teclado.carregarBotoesVisiveis()
    this.contarUso()
  }

  private contarUso(): void {
    const usos = this.usos.getVal()
    // Counting stops once the stored number is above 4. The tip appears at the end of the drag
    // that finds exactly 4 stored, and the increment after it keeps the tip from returning.
    if (usos > USO_QUE_EXPLICA) return
    if (usos === USO_QUE_EXPLICA) this.servicos.exibirTipGestos?.()
    void this.usos.incrementar()
  }

  /** Higher notes come from the right. The keyboard stops at its own ends. */
  moverOitava(isSubir: boolean): void {
    const { teclado } = this
    this.pararOitava?.()
    // Read after the running glide is stopped, so a quick second tap aims one octave from wherever
    // the keyboard is by then. With keys 50 wide, going up from -700 ends at -1050.
    const inicio = teclado.deltaXSonorizador
    const fim = inicio + teclado.larguraTeclaBranca * BRANCAS_NA_OITAVA * (isSubir ? -1 : 1)
    this.pararOitava = animarQuadros(
      MS_OITAVA,
      Curvas.easeOutQuint,
      progresso => teclado.setX(inicio + (fim - inicio) * progresso),
      () => {
        this.pararOitava = null
        // Loading and saving wait for the end of the glide, when the visible keys are settled.
        teclado.carregarBotoesVisiveis({ ordenamentoEmPontoFocal: true })
        void teclado.ph.prefPosXInicial.save(teclado.deltaXSonorizador)
      },
    )
  }

  readonly onPointerDown = (e: PointerEvent): void => {
    // The claim comes last, so a press refused for another reason, such as a right click, is not
    // claimed.
    if (this.isMovendo || (e.pointerType === 'mouse' && e.button !== 0) || !reivindicarPressao(e)) return
    let x = e.clientX
    this.onPanStart()
    const fim = () => this.onPanEnd()
    // onPanUpdate takes steps, not totals, hence x moves along with the pointer. A cancelled
    // pointer ends the drag like a lifted one; otherwise isMovendo would stay true and block later
    // drags.
    seguirPonteiro(e.pointerId, {
      mover: m => {
        this.onPanUpdate(m.clientX - x)
        x = m.clientX
      },
      soltar: fim,
      cancelar: fim,
    })
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    // Left shifts the keyboard to the right by one white key, which reveals lower notes. Keys
    // pressed on a child element are ignored, and other keys keep their browser behaviour.
    const passo = { ArrowLeft: 1, ArrowRight: -1 }[e.key]
    if (passo === undefined || e.target !== e.currentTarget) return
    e.preventDefault()
    this.teclado.translateX_OTIMIZACAO_V2(passo * this.teclado.larguraTeclaBranca)
    void this.teclado.ph.prefPosXInicial.save(this.teclado.deltaXSonorizador)
  }

  /**
   * Stops the frames that would go on moving thumb and keyboard after the widget is gone.
   */
  dispose(): void {
    this.pararSoltura?.()
    this.pararOitava?.()
  }
}

/** Track and thumb, with an octave button on either side below them. */
export function MoverTecladoPianoWidget(props: OpcoesMoverTeclado & { servicos: ServicosMover }) {
  const { chave, teclado, size, exibirBtnsOitavas, alignmentYSlider, alignmentYBtnsOitava, servicos } = props
  const sizeBtnsOitava = props.sizeBtnsOitava ?? { width: 33, height: 23 }
  const state = useEstado<object>(() => new MoverTecladoPianoState(teclado, servicos, sizeBtnsOitava), chave) as MoverTecladoPianoState
  // The state can outlive a render, so keyboard and button size are refreshed each time; the
  // factory's values count only at creation.
  state.teclado = teclado
  state.sizeBtnsOitava = sizeBtnsOitava
  const vnPintor = useContext(PintorPainelContext)
  const area = useRef<HTMLSpanElement>(null)
  const thumb = useRef<HTMLSpanElement>(null)

  useLayoutEffect(() => state.recomputarTamanhos(size.width), [state, size.width])
  useLayoutEffect(
    () =>
      effect(() => {
        if (thumb.current) thumb.current.style.transform = `translateX(${state.vnXThumb.value}px)`
      }),
    [state],
  )
  // Told to the element itself: a drag must not draw the panel anew.
  useLayoutEffect(() => {
    // Share of the scrollable distance already covered: a window from 0.3 to 0.7 gives 30 / 0.6 =
    // 50. When the whole keyboard is visible nothing can scroll, and 0 avoids dividing by zero.
    // Rounding inside the computed means the attribute is written only when the whole percentage
    // changes.
    const vnPosicao = computed(() => {
      const { inicio, fim } = calcularJanela(teclado)
      return fim - inicio < 1 ? Math.round((100 * inicio) / (1 - (fim - inicio))) : 0
    })
    return effect(() => area.current?.setAttribute('aria-valuenow', String(vnPosicao.value)))
  }, [teclado])
  useLayoutEffect(() => () => state.dispose(), [state])

  // Alignment runs from -1 at the top through 0 in the centre to 1 at the bottom: a height of 15
  // in 60 gives 0, 22.5 and 45.
  const topo = (altura: number, alinhamento: number) => ((size.height - altura) / 2) * (1 + alinhamento)
  const topoTrilho = topo(ALTURA_TRILHO, alignmentYSlider) - 1
  const cor = corParaCss(vnPintor.value.corMarca)
  return (
    <span
      ref={e => {
        state.elemento = e
      }}
      class="mover-teclado"
      style={{ width: `${size.width}px`, height: `${size.height}px` }}
    >
      <span
        ref={area}
        class="mover-teclado__area"
        role="slider"
        tabIndex={0}
        aria-label={Strings.rotuloMoverTeclado}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={0}
        onPointerDown={state.onPointerDown}
        onKeyDown={state.onKeyDown}
      >
        <span class="mover-teclado__trilho" style={{ top: `${topoTrilho}px`, height: `${ALTURA_TRILHO}px` }} />
        <span ref={thumb} class="mover-teclado__thumb" style={{ top: `${topoTrilho - FOLGA_THUMB}px` }}>
          <CanvasPintado
            largura={LARGURA_THUMB}
            altura={ALTURA_THUMB}
            sangria={SANGRIA}
            pintar={ctx =>
              vnPintor.value.faceBotao(ctx, LARGURA_THUMB, ALTURA_THUMB, { tipo: 'NORMAL', isPressed: false, preenchimento: 'TEMA' })
            }
          />
          <svg class="mover-teclado__seta" viewBox="0 0 24 12" fill="none" aria-hidden="true">
            <path d="M6.5 1.5 2 6l4.5 4.5M17.5 1.5 22 6l-4.5 4.5M10 3v6M14 3v6" stroke={cor} />
          </svg>
        </span>
      </span>
      {exibirBtnsOitavas && (
        <span class="mover-teclado__oitavas" style={{ top: `${topo(sizeBtnsOitava.height, alignmentYBtnsOitava ?? 1)}px` }}>
          <BtnMoverOitava attrs={state.btnBaixarOitavaAttrs} cor={cor} />
          <BtnMoverOitava attrs={state.btnSubirOitavaAttrs} cor={cor} isSubir />
        </span>
      )}
    </span>
  )
}

/**
 * The triangle points right for up and left for down, the sides on which higher and lower notes
 * lie.
 */
function BtnMoverOitava({ attrs, cor, isSubir = false }: { attrs: BotaoPCAttrs; cor: string; isSubir?: boolean }) {
  return (
    <BotaoPCWidget botaoPCAttrs={attrs}>
      <svg class="mover-teclado__oitava" viewBox="0 0 24 24" aria-hidden="true">
        <path d={isSubir ? 'M8 5.2v13.6L18.5 12z' : 'M16 5.2v13.6L5.5 12z'} fill={cor} stroke={cor} />
      </svg>
    </BotaoPCWidget>
  )
}
