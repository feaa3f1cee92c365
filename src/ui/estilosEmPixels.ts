import { options, type VNode } from 'preact'

/** Properties whose numbers are plain numbers. */
const SEM_UNIDADE = new Set([
  'animationIterationCount',
  'aspectRatio',
  'columnCount',
  'fillOpacity',
  'flex',
  'flexGrow',
  'flexShrink',
  'fontWeight',
  'gridArea',
  'gridColumn',
  'gridRow',
  'lineClamp',
  'lineHeight',
  'opacity',
  'order',
  'scale',
  'strokeOpacity',
  'strokeWidth',
  'tabSize',
  'WebkitLineClamp',
  'zIndex',
  'zoom',
])

/** A number in a style means pixels, everywhere in the app. The renderer by itself would drop it. */
const anterior = options.vnode
options.vnode = (no: VNode) => {
  if (typeof no.type === 'string') {
    const props = no.props as { style?: unknown }
    if (props.style && typeof props.style === 'object') props.style = comPixels(props.style as Record<string, unknown>)
  }
  anterior?.(no)
}

function comPixels(estilo: Record<string, unknown>): Record<string, unknown> {
  let novo: Record<string, unknown> | null = null
  for (const chave in estilo) {
    const valor = estilo[chave]
    if (typeof valor !== 'number' || valor === 0 || SEM_UNIDADE.has(chave) || chave.startsWith('--')) continue
    novo ??= { ...estilo }
    novo[chave] = `${valor}px`
  }
  return novo ?? estilo
}
