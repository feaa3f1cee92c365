import type { LinhaImagem } from '../LinhaImagem'

/** A build moves here what no start shows (tools/textos). */
export const imagensDepois: Readonly<Record<string, LinhaImagem>> = {}
