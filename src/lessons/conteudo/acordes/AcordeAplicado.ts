import type { TipoAcordeLicoes } from '../../../accompaniment/TipoAcordeLicoes'
import type { NumeroTecla } from '../../../foundation/unidades'
import { type Tonica, teclaDaTonica } from '../notas'

/** A chord on its root. */
export class AcordeAplicado {
  constructor(
    readonly notaTonalidade: Tonica,
    readonly tipoAcordeLicoes: TipoAcordeLicoes,
  ) {}

  get id(): string {
    return `${this.notaTonalidade}|${this.tipoAcordeLicoes.name}`
  }

  /** The keys of a variation: 1 is the root position, 2 and 3 the inversions. With the root added there is one note more on top. */
  gerarVariacaoAcordeAplicado(variacao: number, addTonica: boolean): NumeroTecla[] {
    const { intervalos } = this.tipoAcordeLicoes.regiao
    const tonica = teclaDaTonica(this.notaTonalidade)
    return Array.from({ length: intervalos.length + (addTonica ? 1 : 0) }, (_, i) => {
      const grau = variacao - 1 + i
      return tonica + 12 * Math.floor(grau / intervalos.length) + (intervalos[grau % intervalos.length] ?? 0)
    })
  }
}
