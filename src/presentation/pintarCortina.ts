/** Pixels of the cloth for one of the screen: velvet is soft, and so it may be coarse. */
const FINURA = 0.6
const PASSOS = 512
const LARGURA_PREGA = 58

/** How velvet in folds catches light from the front and a little from the left, by the place in a fold. */
const PREGA = Array.from({ length: PASSOS }, (_, i) => {
  const fase = (i / PASSOS) * 2 * Math.PI
  const relevo = 0.62 * Math.sin(fase) + 0.24 * Math.sin(2 * fase + 0.9) + 0.1 * Math.sin(3 * fase + 2.2)
  const luz = Math.max(0, 0.46 + 0.5 * relevo + 0.16 * Math.cos(fase))
  // Velvet is brightest where it turns away.
  const brilho = Math.max(0, Math.sin(fase + 0.5)) ** 7
  return [26 + 150 * luz + 62 * brilho, 2 + 14 * luz * luz + 26 * brilho, 8 + 20 * luz + 30 * brilho] as const
})

function criarTela(largura: number, altura: number): { canvas: HTMLCanvasElement; ctx: CanvasRenderingContext2D | null } {
  const canvas = document.createElement('canvas')
  canvas.width = Math.max(1, Math.round(largura * FINURA))
  canvas.height = Math.max(1, Math.round(altura * FINURA))
  return { canvas, ctx: canvas.getContext('2d') }
}

/** Fills a cloth that hangs in folds. `getBainha` says how far down the cloth reaches in a column. */
function tecer(ctx: CanvasRenderingContext2D, prega: number, getBainha: (x: number) => number, largFranja: number): void {
  const { width: largura, height: altura } = ctx.canvas
  const imagem = ctx.createImageData(largura, altura)
  const { data } = imagem
  const desvio = Float32Array.from({ length: largura }, (_, x) => 0.3 * Math.sin(x * 0.013) + 0.16 * Math.sin(x * 0.041 + 1.3))
  const bainha = Float32Array.from({ length: largura }, (_, x) => getBainha(x))
  for (let y = 0; y < altura; y++) {
    const v = y / altura
    // Dark under the rail, lit by the footlights below.
    const ambiente = 0.34 + 0.62 * v ** 0.8
    const abertura = 0.5 + 0.5 * v
    for (let x = 0; x < largura; x++) {
      const fundo = bainha[x] as number
      if (y >= fundo) continue
      const fase = x / prega + (desvio[x] as number) * abertura
      const cor = PREGA[Math.floor((fase - Math.floor(fase)) * PASSOS)] ?? PREGA[0]
      if (!cor) continue
      const i = 4 * (y * largura + x)
      if (y > fundo - largFranja) {
        // Gold thread, twisted, over a braided edge.
        const fio = 0.62 + 0.38 * Math.sin(x * 2.4 + y * 0.5)
        const luz = (0.45 + cor[0] / 260) * fio * (y < fundo - largFranja * 0.72 ? 1.2 : 0.9)
        data[i] = 214 * luz
        data[i + 1] = 160 * luz
        data[i + 2] = 62 * luz
      } else {
        data[i] = cor[0] * ambiente
        data[i + 1] = cor[1] * ambiente
        data[i + 2] = cor[2] * ambiente
      }
      data[i + 3] = 255
    }
  }
  ctx.putImageData(imagem, 0, 0)
}

/** One half of the curtain. */
export function pintarCortina(largura: number, altura: number): HTMLCanvasElement {
  const { canvas, ctx } = criarTela(largura, altura)
  if (ctx) tecer(ctx, LARGURA_PREGA * FINURA, () => canvas.height, Math.max(6, 16 * FINURA))
  return canvas
}

/** The short drape before the rail, cut in swags. */
export function pintarSanefa(largura: number, altura: number): HTMLCanvasElement {
  const { canvas, ctx } = criarTela(largura, altura)
  const gomos = Math.max(3, Math.round(largura / 210))
  const gomo = canvas.width / gomos
  if (ctx)
    tecer(ctx, LARGURA_PREGA * FINURA * 0.62, x => canvas.height * (0.66 + 0.34 * Math.abs(Math.sin((Math.PI * x) / gomo))), 9 * FINURA)
  canvas.style.filter = 'drop-shadow(0 6px 10px rgb(0 0 0 / 0.55))'
  return canvas
}
