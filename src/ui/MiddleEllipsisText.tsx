/*
 * Fits one line of text into its box by taking letters out of the middle. The component measures
 * its own span after layout and at each resize and keeps that width in state; the render that
 * follows searches for the longest shortened text that still fits. The result stays in a ref under
 * a key of text, width, fraction, font style and font state, so a render with nothing new measures
 * nothing.
 */
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { calcTextSize } from '../foundation/medidas'
import { type EstiloTexto, FONTE_GERAL, textoCss } from './estilos'
import { vnFontesCarregadas } from './vnFontesCarregadas'

const PONTOS = '..'
const segmentador = typeof Intl !== 'undefined' && 'Segmenter' in Intl ? new Intl.Segmenter() : null

/** What a reader takes for one letter: signs that belong together stay together. */
function letrasDe(texto: string): string[] {
  // Without a segmenter the text falls apart into code points, so a letter with a separate accent
  // can be cut in two.
  return segmentador ? Array.from(segmentador.segment(texto), s => s.segment) : Array.from(texto)
}

/** Keeps the start and the end of a text that is too wide; `fraction` of the kept letters stand at the start. */
export function truncateMiddleByWidth(texto: string, medir: (t: string) => number, largura: number, fraction: number): string {
  if (medir(texto) <= largura) return texto
  // The dots come back even when they are wider than the box. Past this line they are known to
  // fit, which makes them a valid start for `melhor`.
  if (medir(PONTOS) >= largura) return PONTOS
  const letras = letrasDe(texto)
  const parte = Math.min(1, Math.max(0, fraction))
  let melhor = PONTOS
  let lo = 0
  let hi = letras.length
  // Binary search over the number of kept letters; `melhor` holds the longest candidate that has
  // fitted so far. With ten letters and a fraction of 0.5 the first try keeps five: round(2.5) = 3
  // at the start and 2 at the end.
  while (lo <= hi) {
    const meio = Math.floor((lo + hi) / 2)
    const inicio = Math.min(letras.length, Math.round(meio * parte))
    const fim = Math.min(letras.length - inicio, meio - inicio)
    // `slice(-0)` would return all the letters, so an empty end needs its own case.
    const candidato = letras.slice(0, inicio).join('') + PONTOS + (fim ? letras.slice(-fim).join('') : '')
    if (medir(candidato) <= largura) {
      melhor = candidato
      lo = meio + 1
    } else hi = meio - 1
  }
  return melhor
}

export interface MiddleEllipsisTextProps {
  texto: string
  style?: EstiloTexto
  fraction: number
  /** Shown, shortened if need be, in place of the text. */
  txtSeOverflow?: string | null
}

/** One line that loses its middle when it is too wide. */
export function MiddleEllipsisText({ texto, style = {}, fraction, txtSeOverflow }: MiddleEllipsisTextProps) {
  const caixa = useRef<HTMLSpanElement>(null)
  // Infinity means not measured yet: the first render shows the whole text, and the layout effect
  // then brings the real width.
  const [largura, setLargura] = useState(Number.POSITIVE_INFINITY)
  const cache = useRef<{ chave: string; resultado: string } | null>(null)
  useLayoutEffect(() => {
    const elemento = caixa.current
    if (!elemento) return
    const medir = () => setLargura(elemento.clientWidth)
    medir()
    const observador = new ResizeObserver(medir)
    observador.observe(elemento)
    return () => observador.disconnect()
  }, [])
  const fonte = txtSeOverflow ?? texto
  const estilo = [
    style.fontFamily,
    style.fontSize,
    style.fontWeight,
    style.fontStyle,
    style.letterSpacing,
    style.wordSpacing,
    style.height,
  ].join('|')
  const chave = `${vnFontesCarregadas.value} ${largura} ${fraction} ${estilo} ${fonte}`
  if (cache.current?.chave !== chave) {
    const medir = (t: string) => calcTextSize(t, { fontFamily: FONTE_GERAL, fontSize: 14, ...style }).width
    cache.current = { chave, resultado: Number.isFinite(largura) ? truncateMiddleByWidth(fonte, medir, largura, fraction) : fonte }
  }
  return (
    <span
      ref={caixa}
      title={texto}
      style={{ display: 'block', width: '100%', minWidth: 0, whiteSpace: 'pre', overflow: 'hidden', ...textoCss(style) }}
    >
      {cache.current.resultado}
    </span>
  )
}
