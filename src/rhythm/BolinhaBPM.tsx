import './BolinhaBPM.css'
import type { Milissegundos } from '../foundation/unidades'

export type TipoAparenciaBolinha = 'COMPLETADO' | 'NAO_COMPLETADO' | 'ATUAL'

interface Propriedades {
  /** Diameter of the current ball; the others are smaller. */
  tamanho: number
  numero: number
  aparencia: TipoAparenciaBolinha
  escalaNaoAtual?: number
  animar?: boolean
  delay?: Milissegundos
  glow?: boolean
}

/** A tempo that a lesson goes through: behind, ahead, or the one that is played now. */
export function BolinhaBPMWidget({ tamanho, numero, aparencia, escalaNaoAtual = 0.85, animar, delay = 0, glow }: Propriedades) {
  const isAtual = aparencia === 'ATUAL'
  const diametro = isAtual ? tamanho : tamanho * escalaNaoAtual
  const extras = isAtual ? `${glow ? ' bolinha-bpm--glow' : ''}${animar ? ' bolinha-bpm--anim' : ''}` : ''
  return (
    <span
      class={`bolinha-bpm bolinha-bpm--${aparencia}${extras}`}
      style={{ width: diametro, height: diametro, fontSize: tamanho * 0.54 * (isAtual ? 0.85 : 0.7), animationDelay: `${delay}ms` }}
    >
      {numero}
    </span>
  )
}
