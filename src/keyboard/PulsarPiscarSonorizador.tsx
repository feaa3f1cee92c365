import { signal } from '@preact/signals'
import type { Milissegundos } from '../foundation/unidades'
import type { AreaNaTela } from './PosicaoTecladoPiano'
import './PulsarPiscarSonorizador.css'

const DURACAO: Milissegundos = 600

/** A surface that can be flashed. */
export interface AlvoDoPulso {
  getAreaNaTela(): AreaNaTela
}

/** Draws the eye to the surface whose instrument has just changed: one short flash. */
export class PulsarPiscarSonorizadorState {
  /** The flash that runs, or null. Each has its own number, so that a new one starts anew. */
  readonly vnPulso = signal<{ readonly numero: number; readonly alvo: AlvoDoPulso } | null>(null)
  private numero = 0
  private fim: ReturnType<typeof setTimeout> | undefined

  animarPulsar(alvo: AlvoDoPulso): void {
    clearTimeout(this.fim)
    this.vnPulso.value = { numero: ++this.numero, alvo }
    this.fim = setTimeout(() => {
      this.vnPulso.value = null
    }, DURACAO)
  }
}

export function PulsarPiscarSonorizadorWidget({ state }: { state: PulsarPiscarSonorizadorState }) {
  const pulso = state.vnPulso.value
  if (!pulso) return null
  const { left, top, width, height } = pulso.alvo.getAreaNaTela()
  const lugar = { left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` }
  return <div key={pulso.numero} class="pulsar-piscar-sonorizador" style={lugar} />
}
