import { TRANSPARENTE } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { DescritorCoresModoApresentacao } from './DescritorCoresModoApresentacao'

/** A live handle on one set of highlight colours: it always gives the ones of the theme that holds now. */
export class RealceComplexoBotao {
  constructor(readonly getDescritor: () => DescritorCoresModoApresentacao) {}

  get getCorBaseRealce(): Cor | null {
    return this.getDescritor().corBase
  }
  get getCorLuzIluminadorTeclas(): Cor {
    return this.getDescritor().corLuz ?? TRANSPARENTE
  }
}
