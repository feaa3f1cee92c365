/*
 * Loads one language's texts on demand and puts them into the four shared tables, which keep their
 * identity, so modules that imported them see the new texts.
 */
import type { TipoLinguagem } from '../foundation/TipoLinguagem'
import { Strings } from './Strings'
import { StringsEstilos } from './StringsEstilos'
import { StringsLoops } from './StringsLoops'
import { StringsTemas } from './StringsTemas'
import { preencherTabela } from './TabelaTextos'
import type { TextosDoIdioma } from './TextosDoIdioma'

const IDIOMAS: Readonly<Record<TipoLinguagem, () => Promise<{ textos: TextosDoIdioma }>>> = {
  EN: () => import('./idioma/en'),
  PT: () => import('./idioma/pt'),
  ES: () => import('./idioma/es'),
  HI: () => import('./idioma/hi'),
  BN: () => import('./idioma/bn'),
}

/** Fetches the texts of one language and fills the tables. Finished before the first screen is drawn. */
export async function carregarTextos(lang: TipoLinguagem): Promise<void> {
  const { textos } = await IDIOMAS[lang]()
  // The tables are filled without a pause after the import, so other code never runs between them.
  // If the import fails, they keep their former texts.
  preencherTabela(Strings, textos.strings)
  preencherTabela(StringsEstilos, textos.estilos)
  preencherTabela(StringsLoops, textos.generos)
  preencherTabela(StringsTemas, textos.texturas)
}
