import type { Milissegundos, Parar } from '../foundation/unidades'
import { PincaTeclado } from '../keyboard/PincaTeclado'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

/** After this pause the wheel has come to rest. */
const REPOUSO: Milissegundos = 300

/** The wheel moves the keys; with Ctrl, as a touchpad's pinch sends it, it sizes them. */
export function ouvirRoda(elemento: HTMLElement, getTeclados: () => readonly TecladoPianoState[]): Parar {
  const pinca = new PincaTeclado(getTeclados)
  let escala = 1
  let repouso: ReturnType<typeof setTimeout> | undefined
  const terminar = () => {
    clearTimeout(repouso)
    if (repouso !== undefined) pinca.terminar()
    repouso = undefined
  }
  const rodar = (e: WheelEvent) => {
    e.preventDefault()
    if (repouso === undefined) {
      escala = 1
      pinca.iniciar()
    }
    clearTimeout(repouso)
    repouso = setTimeout(terminar, REPOUSO)
    const focoX = e.clientX - elemento.getBoundingClientRect().left
    if (e.ctrlKey) {
      escala *= Math.exp(-e.deltaY / 200)
      pinca.atualizar({ focoX, dx: 0, escala, numPonteiros: 2 })
    } else pinca.atualizar({ focoX, dx: -(e.deltaX || e.deltaY), escala: 1, numPonteiros: 1 })
  }
  elemento.addEventListener('wheel', rodar, { passive: false })
  return () => {
    elemento.removeEventListener('wheel', rodar)
    terminar()
  }
}
