import './tinta.css'
import { useState } from 'preact/hooks'
import { Curvas } from './curvas'
import type { AcoesToque } from './toque'

/** A ring of light that grows from the finger under the surface of a button. */
export interface Ondulacao {
  /** The finger has let go: the light finishes and fades. */
  soltar(): void
}

const NENHUMA: Ondulacao = { soltar() {} }

/** Starts at a point of the screen, or in the middle. The element needs a position of its own in CSS. */
export function ondular(elemento: Element | null, ponto?: { clientX: number; clientY: number } | null): Ondulacao {
  if (!elemento?.isConnected) return NENHUMA
  const r = elemento.getBoundingClientRect()
  if (!r.width || !r.height) return NENHUMA
  const x = ponto ? Math.min(r.width, Math.max(0, ponto.clientX - r.left)) : r.width / 2
  const y = ponto ? Math.min(r.height, Math.max(0, ponto.clientY - r.top)) : r.height / 2
  const raio = Math.hypot(Math.max(x, r.width - x), Math.max(y, r.height - y)) * 1.2
  const camada = document.createElement('span')
  camada.className = 'tinta'
  const gota = camada.appendChild(document.createElement('i'))
  Object.assign(gota.style, { left: `${x - raio}px`, top: `${y - raio}px`, width: `${2 * raio}px`, height: `${2 * raio}px` })
  elemento.append(camada)
  const crescer = gota.animate(
    [
      { transform: 'scale(0.15)', opacity: 0 },
      { opacity: 1, offset: 0.3 },
      { transform: 'scale(1)', opacity: 1 },
    ],
    { duration: 380, easing: Curvas.easeOutCubic.css, fill: 'forwards' },
  )
  let solta = false
  return {
    soltar() {
      if (solta) return
      solta = true
      crescer.playbackRate = 1.6
      const apagar = camada.animate([{ opacity: 1 }, { opacity: 0 }], { duration: 320, delay: 60, easing: 'ease-out', fill: 'forwards' })
      apagar.finished.then(
        () => camada.remove(),
        () => camada.remove(),
      )
    },
  }
}

/** Light for one button, in step with its presses: spread these into the button's touch actions. */
export function useTinta(elemento: () => Element | null): Required<Pick<AcoesToque, 'onTapDown' | 'onTapUp' | 'onTapCancel'>> {
  const [acoes] = useState(() => {
    let onda: Ondulacao | null = null
    let espera: ReturnType<typeof setTimeout> | undefined
    let comecar: (() => void) | null = null
    const apagar = () => {
      clearTimeout(espera)
      comecar = null
      onda?.soltar()
      onda = null
    }
    return {
      onTapDown(e: Event) {
        apagar()
        const ponto = e instanceof PointerEvent && e.type === 'pointerdown' ? e : null
        comecar = () => {
          comecar = null
          onda = ondular(elemento(), ponto)
        }
        // A finger that begins to scroll leaves no light behind.
        if (ponto?.pointerType === 'touch') espera = setTimeout(comecar, 45)
        else comecar()
      },
      onTapUp() {
        comecar?.()
        apagar()
      },
      onTapCancel: apagar,
    }
  })
  return acoes
}
