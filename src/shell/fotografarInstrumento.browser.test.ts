/*
 * Paints a small stage with one example of each kind of content and compares single pixels. The
 * stage is fixed at the corner of the window, so page coordinates and picture coordinates are the
 * same.
 */
import { afterEach, expect, it } from 'vitest'
import { pintarElemento } from './fotografarInstrumento'

const palco = document.createElement('div')
palco.style.cssText = 'position:fixed;left:0;top:0;width:100px;height:60px'
afterEach(() => palco.remove())

it('paints surfaces, drawings, pictures and texts where they stand, and nothing that is hidden', () => {
  document.body.append(palco)
  palco.innerHTML = `
    <div style="position:absolute;left:0;top:0;width:20px;height:20px;background:rgb(255,0,0)"></div>
    <div style="position:absolute;left:20px;top:0;width:20px;height:20px;background:rgb(0,0,255);opacity:0.5"></div>
    <svg style="position:absolute;left:40px;top:0;width:20px;height:20px;color:rgb(0,255,0)" viewBox="0 0 10 10"><path d="M0 0h10v10h-10z" fill="currentColor"/></svg>
    <canvas width="20" height="20" style="position:absolute;left:60px;top:0"></canvas>
    <div style="position:absolute;left:0;top:30px;width:40px;font:30px sans-serif;line-height:30px;color:#fff">███</div>
    <div style="position:absolute;left:80px;top:0;width:20px;height:20px;background:#fff;visibility:hidden"></div>`
  const canvas = palco.querySelector('canvas')?.getContext('2d')
  // No colour is set, so the canvas default applies: opaque black.
  canvas?.fillRect(0, 0, 20, 20)
  const ctx = new OffscreenCanvas(100, 60).getContext('2d') as OffscreenCanvasRenderingContext2D
  pintarElemento(ctx, palco)
  const em = (x: number, y: number) => [...ctx.getImageData(x, y, 1, 1).data]
  // The fourth point lies on the hidden box and has to stay fully transparent. The last one is
  // inside the solid block letters.
  expect([em(10, 10), em(50, 10), em(70, 10), em(90, 10), em(20, 45)]).toEqual([
    [255, 0, 0, 255],
    [0, 255, 0, 255],
    [0, 0, 0, 255],
    [0, 0, 0, 0],
    [255, 255, 255, 255],
  ])
  // Half opacity gives an alpha of about 128. A precision of -1 allows a difference of less than
  // 5.
  expect(em(30, 10)[3]).toBeCloseTo(128, -1)
})
