import { codificarNomeUI, parseMetadados } from '../sound/metadadosArquivos'
import { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'

/** What the name of a chord-set file tells: "Waltz$ac-C=M)G=M" is called Waltz and holds C and G. */
export class MetaDadosAcordesModoAcorde {
  private constructor(
    readonly nomeUI: string,
    /** Null when the name lists no chords. */
    readonly lAcordes: readonly AcordeTeclaDinamicaHolder[] | null,
  ) {}

  static fromMapMeta(fatos: ReadonlyMap<string, string>): MetaDadosAcordesModoAcorde {
    const acordes = fatos.get('ac')?.split(')')
    return new MetaDadosAcordesModoAcorde(
      fatos.get('nomeUI') ?? 'NAME NOT FOUND',
      acordes?.flatMap(a => AcordeTeclaDinamicaHolder.fromCompactString(a) ?? []) ?? null,
    )
  }

  static doNomeArquivo(nome: string): MetaDadosAcordesModoAcorde {
    return MetaDadosAcordesModoAcorde.fromMapMeta(parseMetadados(nome))
  }

  static gerarNomeArquivo(nomeUI: string, acordes: readonly AcordeTeclaDinamicaHolder[]): string {
    return `${codificarNomeUI(nomeUI)}$ac-${acordes.map(a => a.toCompactString()).join(')')}`
  }
}
