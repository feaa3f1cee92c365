import { LINGUAGENS, type TipoLinguagem } from '../foundation/TipoLinguagem'
import { edicaoDoBuild } from './edicaoDoBuild'
import { resolverTextos } from './resolverTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'

/** The texts that a start may show before those of the language have arrived. A build puts only these few here (tools/textos). */
export const textosDoInicio = Object.fromEntries(LINGUAGENS.map(lang => [lang, resolverTextos(edicaoDoBuild(), lang).strings])) as Readonly<
  Record<TipoLinguagem, Partial<TextosDoIdioma['strings']>>
>
