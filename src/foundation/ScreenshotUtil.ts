/*
 * Paints a `Pintura` onto an offscreen canvas at a chosen pixel density, turns it by a quarter if
 * asked, and encodes the result. `takeScreenshot` leads the way through these steps. Only the
 * painting is retried; turning and encoding run once on the finished canvas, and their errors go
 * straight to the caller.
 */
import { postDelayed } from './agendamento'
import { FormatoScreenshot } from './FormatoScreenshot'
import { Pair } from './Pair'
import type { Contexto2D, Pintura } from './Pintura'
import { PointD } from './PointD'

const QUALIDADE_JPG = 0.8

export interface OpcoesScreenshot {
  /**
   * Counts the first try too; 0 still makes one.
   */
  numTentativas?: number
  /** Turns the picture by 90 degrees: clockwise for true, the other way for false. */
  isVerticalEsq?: boolean | null
  debugLabel?: string | null
}

/** Turns painted parts into encoded pictures. A page can't photograph itself, so whoever wants a picture brings the painter. */
export const ScreenshotUtil = {
  /** The encoded bytes and the size in pixels; no bytes and (−1, −1) when there is nothing to paint. */
  async takeScreenshot(
    pintura: Pintura | null,
    formato: FormatoScreenshot,
    pixelRatio: number,
    { numTentativas = 1, isVerticalEsq = null, debugLabel = null }: OpcoesScreenshot = {},
  ): Promise<Pair<Uint8Array<ArrayBuffer>, PointD>> {
    if (!pintura) return new Pair(new Uint8Array(), new PointD(-1, -1))
    // Each try paints on a new canvas, so nothing half painted by a failed one remains.
    const tela = await tentar(() => pintarEmTela(pintura, pixelRatio), numTentativas, debugLabel)
    const pronta = isVerticalEsq === null ? tela : ScreenshotUtil.rotate90GrausImage(tela, isVerticalEsq)
    // Measured after the turn: a 300 by 200 picture turned either way reports 200 by 300.
    return new Pair(await codificar(pronta, formato), new PointD(pronta.width, pronta.height))
  },

  rotate90GrausImage(imagem: OffscreenCanvas, horario: boolean): OffscreenCanvas {
    const { width, height } = imagem
    const [virada, ctx] = novaTela(height, width)
    // Turning about the top left corner swings the picture off the canvas, so it is shifted back
    // first. With 300 by 200, the old top left corner lands at (200, 0) clockwise and at (0, 300)
    // the other way.
    if (horario) ctx.translate(height, 0)
    else ctx.translate(0, width)
    ctx.rotate(horario ? Math.PI / 2 : -Math.PI / 2)
    ctx.drawImage(imagem, 0, 0)
    return virada
  },
}

async function tentar<T>(acao: () => Promise<T>, vezes: number, rotulo: string | null): Promise<T> {
  // The loop has no end condition: it is left by the return or by the throw after the last try.
  for (let vez = 1; ; vez++)
    try {
      return await acao()
    } catch (erro) {
      console.warn(erro)
      if (vez >= vezes)
        throw new Error(`NÃO CONSEGUIU TIRAR OS SS nas numTentativas: ${vezes} vezes, debugLabel: ${rotulo}`, { cause: erro })
      await postDelayed(16)
    }
}

function novaTela(largura: number, altura: number): [OffscreenCanvas, OffscreenCanvasRenderingContext2D] {
  // Rounds to whole pixels, 49.5 to 50, and keeps at least one, because an empty canvas can't be
  // encoded.
  const tela = new OffscreenCanvas(Math.max(1, Math.round(largura)), Math.max(1, Math.round(altura)))
  const ctx = tela.getContext('2d')
  if (!ctx) throw new Error('No canvas to paint on')
  return [tela, ctx]
}

async function pintarEmTela(pintura: Pintura, pixelRatio: number): Promise<OffscreenCanvas> {
  const [tela, ctx] = novaTela(pintura.largura * pixelRatio, pintura.altura * pixelRatio)
  ctx.scale(pixelRatio, pixelRatio)
  // Without the wait, a painter still loading an image would be encoded unfinished, and its
  // failure would escape the retry.
  await pintura.pintar(ctx as Contexto2D)
  return tela
}

async function codificar(tela: OffscreenCanvas, formato: FormatoScreenshot): Promise<Uint8Array<ArrayBuffer>> {
  // These bytes carry no header, so a reader needs the returned size to make sense of them.
  if (formato === FormatoScreenshot.RAW_BMP) return premultiplicar(tela)
  const tipo = formato === FormatoScreenshot.PNG ? 'image/png' : 'image/jpeg'
  // The quality has no effect on PNG, which is lossless.
  return new Uint8Array(await (await tela.convertToBlob({ type: tipo, quality: QUALIDADE_JPG })).arrayBuffer())
}

/** Four bytes a pixel, red first, colours already multiplied by their alpha. */
function premultiplicar(tela: OffscreenCanvas): Uint8Array<ArrayBuffer> {
  const ctx = tela.getContext('2d')
  if (!ctx) throw new Error('No canvas to read')
  const dados = new Uint8Array(ctx.getImageData(0, 0, tela.width, tela.height).data)
  for (let i = 0; i < dados.length; i += 4) {
    const a = (dados[i + 3] ?? 0) / 255
    // Alpha itself stays as it is. A red of 200 with alpha 128 becomes 200 × 128 / 255, rounded to
    // 100.
    for (let c = i; c < i + 3; c++) dados[c] = Math.round((dados[c] ?? 0) * a)
  }
  return dados
}
