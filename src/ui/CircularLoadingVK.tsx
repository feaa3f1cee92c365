/*
 * Keeps the spinner in the page at all times and switches only a class and aria-hidden, so that it
 * can be shown and hidden without being built anew.
 */
import './CircularLoadingVK.css'
import { CircularProgressIndicatorVK } from './CircularProgressIndicatorVK'

export interface CircularLoadingVKProps {
  /** Asked at every drawing. */
  isExibir: () => boolean
  isTopo?: boolean
  isComDisco?: boolean
  tamanho?: number | null
}

/** A spinner that pops in while something loads, and out again. */
export function CircularLoadingVKWidget({ isExibir, isTopo, isComDisco, tamanho }: CircularLoadingVKProps) {
  const lado = tamanho ?? 50
  const exibir = isExibir()
  // With a disc the ring gives up two fifths of the side: 50 leaves 30. The indicator never draws
  // itself below 36, so the wrapper scales it by 30 / 36; from 36 upwards the scale is 1.
  const anel = lado - (isComDisco ? (2 * lado) / 5 : 0)
  return (
    <div class={`carregando-vk carregando-vk--${isTopo ? 'topo' : 'centro'}`}>
      <div
        class={`carregando-vk__disco${exibir ? ' carregando-vk__disco--visivel' : ''}${isComDisco ? ' carregando-vk__disco--fundo' : ''}`}
        style={{ width: lado, height: lado }}
        aria-hidden={!exibir}
      >
        <div style={{ transform: `scale(${anel / Math.max(36, anel)})` }}>
          <CircularProgressIndicatorVK tamanho={anel} strokeWidth={4} />
        </div>
      </div>
    </div>
  )
}
