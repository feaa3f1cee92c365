import type { Parar } from '../foundation/unidades'
import type { DetectorColisaoBotoes } from './DetectorColisaoBotoes'
import type { EventoPonteiro } from './EventoPonteiro'
import type { TecladoPianoState } from './TecladoPianoState'

/** Screens that don't measure pressure report nothing or one half. */
function pressaoDe({ pressure }: PointerEvent): number {
  return pressure === 0 || pressure === 0.5 ? 1 : pressure
}

/**
 * Hands the fingers on an element to the keyboard's tracker. A press sounds inside its own event:
 * nothing is measured then, because the element's place is remembered and kept up to date.
 */
export class DedosTeclado {
  private readonly dedos = new Map<number, DetectorColisaoBotoes>()
  private readonly evento: EventoPonteiro = { pointer: 0, x: 0, y: 0, pressure: 1, timeStamp: 0 }
  private esquerda = 0
  private topo = 0

  constructor(
    private readonly elemento: HTMLElement,
    private readonly teclado: TecladoPianoState,
  ) {}

  iniciar(): Parar {
    const { elemento } = this
    const controle = new AbortController()
    const { signal } = controle
    elemento.addEventListener('pointerdown', this.aoDescer, { signal })
    elemento.addEventListener('pointermove', this.aoMover, { signal })
    for (const tipo of ['pointerup', 'pointercancel', 'lostpointercapture'] as const)
      elemento.addEventListener(tipo, this.aoSubir, { signal })
    elemento.addEventListener('contextmenu', e => e.preventDefault(), { signal })
    window.addEventListener('resize', this.medir, { signal })
    window.addEventListener('blur', this.soltarTudo, { signal })
    document.addEventListener('visibilitychange', () => document.hidden && this.soltarTudo(), { signal })
    this.medir()
    // Fingers that were playing when the keys began to be arranged play no more.
    const pararEdicao = this.teclado.ambiente.gerenciadorLayout.vnIsEditandoLayout.subscribe(isEditando => isEditando && this.soltarTudo())
    return () => {
      pararEdicao()
      controle.abort()
      this.soltarTudo()
    }
  }

  /** Called whenever the element may have moved. */
  readonly medir = (): void => {
    const { left, top } = this.elemento.getBoundingClientRect()
    this.esquerda = left
    this.topo = top
  }

  private ler(e: PointerEvent): EventoPonteiro {
    const { evento } = this
    evento.pointer = e.pointerId
    evento.x = e.clientX - this.esquerda
    evento.y = e.clientY - this.topo
    evento.pressure = pressaoDe(e)
    evento.timeStamp = e.timeStamp * 1000
    return evento
  }

  private readonly aoDescer = (e: PointerEvent): void => {
    if (e.button !== 0 || this.teclado.ambiente.gerenciadorLayout.vnIsEditandoLayout.peek()) return
    const detector = this.teclado.detectorColisaoBotoes
    this.dedos.set(e.pointerId, detector)
    detector.onPointerDown(this.ler(e))
    // A finger that leaves the keyboard still belongs to it. Pointers made by a test have nothing to capture.
    if (e.isTrusted) this.elemento.setPointerCapture(e.pointerId)
    e.preventDefault()
  }

  private readonly aoMover = (e: PointerEvent): void => {
    const detector = this.dedos.get(e.pointerId)
    if (!detector) return
    // A fast slide crosses several keys between two frames; each of them sounds.
    const passos = 'getCoalescedEvents' in e ? e.getCoalescedEvents() : []
    if (passos.length > 1) for (const passo of passos) detector.onPointerMove(this.ler(passo))
    else detector.onPointerMove(this.ler(e))
  }

  private readonly aoSubir = (e: PointerEvent): void => {
    const detector = this.dedos.get(e.pointerId)
    if (!detector) return
    this.dedos.delete(e.pointerId)
    detector.onPointerUpOuCancel(this.ler(e))
  }

  /** The window is gone from under the fingers: no event will tell of their lifting. */
  private readonly soltarTudo = (): void => {
    for (const [pointer, detector] of this.dedos) {
      this.evento.pointer = pointer
      detector.onPointerUpOuCancel(this.evento)
    }
    this.dedos.clear()
    this.teclado.pararTodosBotoes()
  }
}
