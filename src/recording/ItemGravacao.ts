import { getElapsedTimeEmStr } from '../foundation/textos'
import { parseSufixNomeArquivoSom } from '../sound/metadadosArquivos'
import type { ItemArquivo } from '../ui/ItemArquivo'

/** One recording of the list. Its name and length are known without opening the file. */
export class ItemGravacao {
  private constructor(
    readonly nome: string,
    /** As minutes and seconds. */
    readonly duracao: string,
    readonly itemArquivo: ItemArquivo,
  ) {}

  static parseFromItemArquivo(itemArquivo: ItemArquivo): ItemGravacao {
    const { nomeUI, duracao } = parseSufixNomeArquivoSom(itemArquivo.nome)
    return new ItemGravacao(itemArquivo.customNomeUI ?? nomeUI, getElapsedTimeEmStr(Math.max(0, duracao ?? 0)), itemArquivo)
  }
}
