/*
 * Copies the canvases of all keyboards under a root into a new one, each at the place where it
 * stands on the page. The first keyboard's element gives the picture its size and its origin, and
 * null comes back if there is no keyboard or it has no area.
 */
import { densidadeTela } from '../foundation/densidadeTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

/** Puts what the keyboards' painters have drawn into one picture, as large as the keyboard area. */
export function fotografarTeclados(raiz: ParentNode | null, teclado: TecladoPianoState | null): HTMLCanvasElement | null {
  const superficies = raiz ? [...raiz.querySelectorAll<HTMLElement>('.teclado-piano')] : []
  const area = superficies[0]?.getBoundingClientRect()
  if (!teclado || !area || area.width === 0 || area.height === 0) return null
  const foto = document.createElement('canvas')
  const densidade = densidadeTela(2)
  foto.width = Math.round(area.width * densidade)
  foto.height = Math.round(area.height * densidade)
  const ctx = foto.getContext('2d', { alpha: false })
  if (!ctx) return null
  ctx.scale(densidade, densidade)
  // Moves the area's corner to the origin, so page coordinates can be used unchanged below.
  ctx.translate(-area.left, -area.top)
  for (const superficie of superficies) {
    const { left, top, width, height } = superficie.getBoundingClientRect()
    ctx.save()
    ctx.beginPath()
    ctx.rect(left, top, width, height)
    // Keeps a canvas that is larger than its keyboard from painting beyond it.
    ctx.clip()
    for (const canvas of superficie.querySelectorAll('canvas')) {
      // `drawImage` throws for a canvas without any pixels.
      if (canvas.width === 0 || canvas.height === 0) continue
      const r = canvas.getBoundingClientRect()
      if (r.right > left && r.left < left + width) ctx.drawImage(canvas, r.left, r.top, r.width, r.height)
    }
    ctx.restore()
  }
  return foto
}
