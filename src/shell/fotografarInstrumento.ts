/** Puts everything that the instrument's painters have drawn into one picture of the screen. What is written over it by the page is not in it. */
export function fotografarInstrumento(raiz: ParentNode = document): HTMLCanvasElement | null {
  const instrumento = raiz.querySelector('.instrumento')
  if (!instrumento) return null
  const { innerWidth: largura, innerHeight: altura } = window
  const densidade = Math.min(2, window.devicePixelRatio || 1)
  const foto = document.createElement('canvas')
  foto.width = Math.round(largura * densidade)
  foto.height = Math.round(altura * densidade)
  const ctx = foto.getContext('2d')
  if (!ctx) return null
  ctx.scale(densidade, densidade)
  for (const canvas of instrumento.querySelectorAll('canvas')) {
    const r = canvas.getBoundingClientRect()
    const isFora = r.right <= 0 || r.left >= largura || r.width === 0
    if (isFora || canvas.width === 0 || !canvas.checkVisibility({ opacityProperty: true, visibilityProperty: true })) continue
    const janela = canvas.closest('.teclado-piano')?.getBoundingClientRect()
    ctx.save()
    if (janela) {
      ctx.beginPath()
      ctx.rect(janela.left, janela.top, janela.width, janela.height)
      ctx.clip()
    }
    ctx.drawImage(canvas, r.left, r.top, r.width, r.height)
    ctx.restore()
  }
  return foto
}
