import type { TipoLinguagem } from '../foundation/TipoLinguagem'
import { Strings } from './Strings'
import { juntarATabela } from './TabelaTextos'
import { textosDoInicio } from './textosDoInicio'

/** Lets the start speak at once. `carregarTextos` brings everything else. */
export function usarTextosDoInicio(lang: TipoLinguagem): void {
  juntarATabela(Strings, textosDoInicio[lang])
}
