/*
 * Fits text by trial: a layout effect writes candidate sizes straight onto the inner span,
 * measures the result and leaves the winner there before the browser paints. The search in
 * calculateFontSize knows nothing of the page; it only asks the predicate it is given whether a
 * size fits. The effect starts over when a dependency changes, and a ResizeObserver repeats the
 * same adjustment when the box changes its size.
 */
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { type AlinhamentoTexto, type EstiloTexto, linhasCss, type TransbordoTexto, textoCss } from './estilos'
import { vnFontesCarregadas } from './vnFontesCarregadas'

export interface BuscaFonte {
  fontSize: number
  minFontSize: number
  maxFontSize: number
  step: number
  escala: number
}

/** The largest size at which the text fits: the wanted one, else the largest whole step; the smallest step when none fits. */
export function calculateFontSize(
  { fontSize, minFontSize, maxFontSize, step, escala }: BuscaFonte,
  cabe: (tamanho: number) => boolean,
): [number, boolean] {
  // The upper limit is applied last, so it wins if the two limits cross.
  const inicial = Math.min(maxFontSize, Math.max(minFontSize, fontSize))
  // The wanted size is tried on its own because it need not be a multiple of the step.
  if (cabe(inicial * escala)) return [inicial * escala, true]
  let esquerda = Math.floor(minFontSize / step)
  let direita = Math.ceil(inicial / step)
  let coube = false
  // Binary search over step counts, which relies on smaller sizes fitting whenever a larger one
  // does. Wanted 20, minimum 12, step 1, scale 1, with room up to 15: 20 fails, then 16 fails, 13,
  // 14 and 15 fit, and the loop ends with direita at 15.
  while (esquerda <= direita) {
    const meio = Math.floor(esquerda + (direita - esquerda) / 2)
    if (cabe(meio * escala * step)) {
      coube = true
      esquerda = meio + 1
    } else direita = meio - 1
  }
  // When nothing fitted, direita has ended one below the lowest step, so it moves back up to it.
  if (!coube) direita++
  return [direita * escala * step, coube]
}

export interface AutoSizeTextProps {
  /** Plain text, or styled content as children. */
  texto?: string
  children?: ComponentChildren
  style?: EstiloTexto
  minFontSize?: number
  maxFontSize?: number
  stepGranularity?: number
  maxLines?: number | null
  textScaleFactor?: number | null
  textAlign?: AlinhamentoTexto
  softWrap?: boolean
  overflow?: TransbordoTexto
  onFontSize?: (tamanho: number) => void
}

/** Text in the largest size that fits its box. */
export function AutoSizeText(props: AutoSizeTextProps) {
  const { texto, children, style = {}, minFontSize = 12, maxFontSize = Number.POSITIVE_INFINITY, stepGranularity = 1 } = props
  const { maxLines = null, textScaleFactor = null, textAlign, softWrap, overflow, onFontSize } = props
  const caixa = useRef<HTMLDivElement>(null)
  const conteudo = useRef<HTMLSpanElement>(null)
  // The value is also a dependency of the effect, so a change in it measures the text again.
  const fontes = vnFontesCarregadas.value
  useLayoutEffect(() => {
    const fora = caixa.current
    const dentro = conteudo.current
    if (!fora || !dentro) return
    const ajustar = () => {
      const largura = fora.clientWidth
      const altura = fora.clientHeight
      // A box without width can't be measured; the observer calls again once it has one.
      if (!largura) return
      const cabe = (tamanho: number) => {
        dentro.style.fontSize = `${tamanho}px`
        const r = dentro.getBoundingClientRect()
        // Bounding rectangles include CSS transforms, clientWidth and clientHeight don't. A box
        // 200 wide drawn at half scale gives 100 / 200 = 0.5, and a text rectangle of 80 then
        // counts as 160.
        const fator = fora.offsetWidth ? fora.getBoundingClientRect().width / fora.offsetWidth : 1
        // A line height of "normal" parses to NaN, so 1.2 times the size stands in for it.
        const alturaLinha = Number.parseFloat(getComputedStyle(dentro).lineHeight) || tamanho * 1.2
        if (maxLines && r.height / fator > alturaLinha * maxLines + 1) return false
        // A box height of zero sets no limit. The half pixel absorbs rounding in the division.
        return dentro.scrollWidth <= largura && r.width / fator <= largura + 0.5 && (!altura || r.height / fator <= altura + 0.5)
      }
      const busca = { fontSize: style.fontSize ?? 14, minFontSize, maxFontSize, step: stepGranularity, escala: textScaleFactor ?? 1 }
      const [tamanho] = calculateFontSize(busca, cabe)
      // The last size tried is often not the one chosen, so the result has to be written again.
      dentro.style.fontSize = `${tamanho}px`
      onFontSize?.(tamanho)
    }
    ajustar()
    const observador = new ResizeObserver(ajustar)
    observador.observe(fora)
    return () => observador.disconnect()
  }, [texto, children, style, minFontSize, maxFontSize, stepGranularity, maxLines, textScaleFactor, softWrap, onFontSize, fontes])
  // The effect owns the font size, so it is kept out of the style that rendering hands to
  // textoCss.
  const { fontSize: _, ...semTamanho } = style
  return (
    <div
      ref={caixa}
      style={{ width: '100%', height: '100%', minWidth: 0, overflow: overflow === 'visible' ? 'visible' : 'hidden', textAlign }}
    >
      <span
        ref={conteudo}
        style={{
          display: 'inline-block',
          ...textoCss(semTamanho),
          ...linhasCss({ softWrap: maxLines === 1 ? false : softWrap, overflow: 'visible', textAlign }),
          maxWidth: undefined,
        }}
      >
        {texto ?? children}
      </span>
    </div>
  )
}
