import type { ItemArquivo } from '../ui/ItemArquivo'
import { MetaDadosAcordesModoAcorde } from './MetaDadosAcordesModoAcorde'

/** One chord set of the list: its name and chords are known without opening the file. */
export class ItemArquivoAcordeModoAcordes {
  private constructor(
    readonly nomeUI: string,
    readonly resumoAcordes: string,
    readonly arquivo: ItemArquivo,
  ) {}

  static parseFromItemArquivo(arquivo: ItemArquivo): ItemArquivoAcordeModoAcordes {
    const { nomeUI, lAcordes } = MetaDadosAcordesModoAcorde.doNomeArquivo(arquivo.nome)
    const resumo = (lAcordes ?? []).map(a => a.toUIString()).join(' / ')
    return new ItemArquivoAcordeModoAcordes(nomeUI, resumo, arquivo)
  }
}
