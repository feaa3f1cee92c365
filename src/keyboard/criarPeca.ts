/** Paints a part on a canvas of its own, ready to be copied. */
export function criarPeca(
  largura: number,
  altura: number,
  densidade: number,
  pintar: (ctx: CanvasRenderingContext2D) => void,
): HTMLCanvasElement {
  const canvas = document.createElement('canvas')
  canvas.width = Math.max(1, Math.ceil(largura * densidade - 0.001))
  canvas.height = Math.max(1, Math.ceil(altura * densidade - 0.001))
  const ctx = canvas.getContext('2d')
  if (!ctx) throw new Error('This browser has no canvas')
  ctx.scale(densidade, densidade)
  pintar(ctx)
  return canvas
}
