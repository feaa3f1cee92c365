import { type Alinhamento, type ChaveGlobal, PONTO_ZERO, type Ponto, RETANGULO_ZERO, type Retangulo, type Tamanho } from './geometria'
import { limitar } from './limitar'
import { Pair } from './Pair'
import { vnTamanhoTela } from './vnTamanhoTela'

/** Where views are and how large things are. Lookups of views never fail: what is not on screen has a zero rectangle. */

export function getScreenSize(): Tamanho {
  const { largura, altura } = vnTamanhoTela.value
  return { width: largura, height: altura }
}

export function getCentroTelaO(): Ponto {
  const { width, height } = getScreenSize()
  return { x: width / 2, y: height / 2 }
}

export function getRectWidgetFromCtx(elemento: Element | null | undefined): Retangulo {
  if (!elemento?.isConnected) return RETANGULO_ZERO
  const { left, top, right, bottom } = elemento.getBoundingClientRect()
  return { left, top, right, bottom }
}

export function getRectWidgetFromKey(chave: ChaveGlobal | null | undefined): Retangulo {
  return getRectWidgetFromCtx(chave?.current)
}

export function getPosWidgetFromCtx(elemento: Element | null | undefined): Ponto {
  if (!elemento?.isConnected) return PONTO_ZERO
  const { left, top } = elemento.getBoundingClientRect()
  return { x: left, y: top }
}

export function getPosWidgetFromKey(chave: ChaveGlobal | null | undefined): Ponto {
  return getPosWidgetFromCtx(chave?.current)
}

/** The middle of the view's top edge. */
export function getPosWidgetFromCtxWithAlign(elemento: Element | null | undefined): Ponto {
  const r = getRectWidgetFromCtx(elemento)
  return { x: (r.left + r.right) / 2, y: r.top }
}

/** Top-left corner of a child that is aligned inside its parent. */
export function calcPosicaoByAlignment(alinhamento: Alinhamento, filho: Tamanho, pai: Tamanho): Ponto {
  return {
    x: ((pai.width - filho.width) / 2) * (1 + alinhamento.x),
    y: ((pai.height - filho.height) / 2) * (1 + alinhamento.y),
  }
}

/** The last descendant that carries the key in `data-key`; a match's own descendants are not searched. */
export function getWidgetFilhoByValueKey(elemento: Element | null, chave: string): Element | null {
  let achado: Element | null = null
  const visitar = (pai: Element) => {
    for (const filho of pai.children)
      if (filho.getAttribute('data-key') === chave) achado = filho
      else visitar(filho)
  }
  if (elemento) visitar(elemento)
  return achado
}

export interface FonteTexto {
  fontSize: number
  fontFamily?: string
  fontWeight?: number | string
  fontStyle?: string
  letterSpacing?: number
  /** Line height as a factor of the font size. */
  height?: number
}

let regua: CanvasRenderingContext2D | null = null

/** Size of a text on one line. Right only once its font has loaded (`document.fonts.ready`). */
export function calcTextSize(texto: string, estilo: FonteTexto): Tamanho {
  regua ??= document.createElement('canvas').getContext('2d')
  if (!regua) return { width: 0, height: 0 }
  const { fontSize, fontFamily = 'FonteGeralPianoKorvel, sans-serif', fontWeight = 400, fontStyle = 'normal', letterSpacing = 0 } = estilo
  regua.font = `${fontStyle} ${fontWeight} ${fontSize}px ${fontFamily}`
  const m = regua.measureText(texto)
  const natural = m.fontBoundingBoxAscent + m.fontBoundingBoxDescent
  return { width: m.width + letterSpacing * [...texto].length, height: estilo.height ? estilo.height * fontSize : natural }
}

export function calcularTextSize(texto: string): Tamanho {
  return calcTextSize(texto, { fontSize: 14 })
}

export function multRect(r: Retangulo, f: number): Retangulo {
  return { left: r.left * f, top: r.top * f, right: r.right * f, bottom: r.bottom * f }
}

/** Maps a value linearly from one range onto another, without clamping. */
export function mapRange(inMin: number, inMax: number, outMin: number, outMax: number, valor: number): number {
  return ((valor - inMin) / (inMax - inMin)) * (outMax - outMin) + outMin
}

/** The nearest of equal steps between 0 and 1. */
export function snapToNearest(divisions: number, valor: number): number {
  if (divisions < 1) throw new RangeError('divisions deve ser > 0')
  const v = limitar(valor)
  return Math.min(1, Math.round(v * divisions) / divisions)
}

/** Pressure of a touch from 0 to 1; browsers give it normalised, and 0.5 for devices that feel none. */
export function getPressureO1(evento: Pick<PointerEvent, 'pressure'>): number {
  return evento.pressure
}

/** Gains of the left and right side. The side that the pan leaves gets quieter; the other keeps its volume. */
export function calcVolComPan(
  pan: number,
  volume: number,
  { volMinMax }: { volMinMax?: Pair<number, number> | null } = {},
): Pair<number, number> {
  const v = volMinMax ? limitar(volume, volMinMax.a, volMinMax.b) : volume
  const p = limitar(pan, -1, 1)
  return new Pair(p > 0 ? v * (1 - p) : v, p < 0 ? v * (1 + p) : v)
}
