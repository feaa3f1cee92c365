import type { Milissegundos, Parar } from '../foundation/unidades'
import type { Curva } from './curvas'

const proximo = (f: () => void): number =>
  typeof requestAnimationFrame === 'function' ? requestAnimationFrame(f) : Number(setTimeout(f, 16))
const cancelar = (id: number): void => (typeof cancelAnimationFrame === 'function' ? cancelAnimationFrame(id) : clearTimeout(id))

/** Calls `onQuadro` with the eased progress, frame by frame, the last time with 1; then `onFim`. Stopping it calls neither. */
export function animarQuadros(duracao: Milissegundos, curva: Curva, onQuadro: (progresso: number) => void, onFim?: () => void): Parar {
  const inicio = performance.now()
  const quadro = () => {
    const t = duracao > 0 ? Math.min(1, (performance.now() - inicio) / duracao) : 1
    id = proximo(quadro)
    onQuadro(curva.transform(t))
    if (t < 1) return
    cancelar(id)
    onFim?.()
  }
  let id = proximo(quadro)
  return () => cancelar(id)
}
