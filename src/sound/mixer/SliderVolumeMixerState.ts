import { signal } from '@preact/signals'
import { limitar } from '../../foundation/limitar'
import { snapToNearest } from '../../foundation/medidas'
import { ArrastoControle, type ControleArrastavel } from './ArrastoControle'
import type { Fase } from './Fase'

/** Levels of the two bars in the slider's own units; null leaves a bar as it is. */
export interface NiveisBarras {
  readonly esq: number | null
  readonly dir: number | null
}

export interface OpcoesSliderVolumeMixer {
  sizeThumb: { readonly width: number; readonly height: number }
  /** Marks on each side. With snapping the way has one step more. */
  numMarcas: number
  /** Absent: the marks fill their column. */
  larguraMarcas?: number | null
  /** May answer with the levels to show. */
  onChanged: (fase: Fase, porc: number, valor: number) => NiveisBarras | null | undefined
  valorMin: number
  valorMax: number
  valorInicial: number
  /** One bar grows up or down from the middle. */
  isModoCentro?: boolean
  /** Width of the area that takes the finger. */
  largura: number
  usarSnapping?: boolean
  isBarrasCheiasAoIniciar?: boolean
  /** Above this value the cap warns. */
  limiarAlerta?: number | null
  rotulo: string
}

/** A fader's place, from 0 at the bottom to 1 at the top, and the levels in its track. */
export class SliderVolumeMixerState implements ControleArrastavel {
  elemento: HTMLElement | null = null
  readonly arrasto = new ArrastoControle(this)
  /** What the cap shows: a step, when the slider snaps. */
  readonly vnPorcThumb = signal(0)
  /** Where the finger is. */
  readonly vnPorcThumbContinuo = signal(0)
  readonly vnPorcBarraEsq = signal(1)
  readonly vnPorcBarraDir = signal(1)
  private altura = 0

  constructor(public widget: OpcoesSliderVolumeMixer) {
    this.setVolume(widget.valorInicial)
    if (!widget.isBarrasCheiasAoIniciar) this.vnPorcBarraEsq.value = this.vnPorcBarraDir.value = 0
  }

  converterParaEspacoDoUsuario(porc: number): number {
    const { valorMin, valorMax } = this.widget
    return valorMin + porc * (valorMax - valorMin)
  }

  converterParaEspaco0_1(valor: number): number {
    const { valorMin, valorMax } = this.widget
    return (valor - valorMin) / (valorMax - valorMin)
  }

  get isEmAlerta(): boolean {
    const { limiarAlerta } = this.widget
    return typeof limiarAlerta === 'number' && this.converterParaEspacoDoUsuario(this.vnPorcThumbContinuo.value) > limiarAlerta
  }

  setVolume(valor: number): void {
    this.vnPorcThumb.value = this.vnPorcThumbContinuo.value = limitar(this.converterParaEspaco0_1(valor))
  }

  setPorcSizeBars({ esq, dir }: NiveisBarras): void {
    if (esq !== null) this.vnPorcBarraEsq.value = limitar(this.converterParaEspaco0_1(esq))
    if (dir !== null) this.vnPorcBarraDir.value = limitar(this.converterParaEspaco0_1(dir))
  }

  iniciar(): void {
    this.altura = this.elemento?.clientHeight ?? 0
    this.calcListener(true, this.altura)
  }

  mover(_dx: number, dy: number): void {
    this.calcListener(null, this.altura, { deltaY: dy })
  }

  andar(fracao: number): void {
    const { usarSnapping, numMarcas } = this.widget
    const passo = usarSnapping ? Math.sign(fracao) * Math.max(Math.abs(fracao), 1 / (numMarcas + 1)) : fracao
    this.calcListener(null, this.altura, { deltaY: -passo * this.curso(this.altura) })
  }

  terminar(): void {
    this.calcListener(false, this.altura)
  }

  private curso(altura: number): number {
    return altura - this.widget.sizeThumb.height
  }

  /** One step of a drag in a slider of the given height. */
  calcListener(fase: Fase, altura: number, { deltaY = 0 }: { deltaY?: number } = {}): void {
    const curso = this.curso(altura)
    const antes = this.vnPorcThumbContinuo.peek()
    // Without movement the value stays as it is, to the last digit.
    const porc = deltaY === 0 || curso <= 0 ? antes : 1 - Math.min(curso, Math.max(0, (1 - antes) * curso + deltaY)) / curso
    this.vnPorcThumbContinuo.value = porc
    const { usarSnapping, numMarcas, onChanged } = this.widget
    const mostrada = usarSnapping ? limitar(snapToNearest(numMarcas + 1, porc)) : porc
    const isMesma = mostrada === this.vnPorcThumb.peek()
    this.vnPorcThumb.value = mostrada
    if (usarSnapping && isMesma && fase === null) return
    const niveis = onChanged(fase, mostrada, this.converterParaEspacoDoUsuario(mostrada))
    if (niveis) this.setPorcSizeBars(niveis)
  }
}
