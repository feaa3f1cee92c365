/*
 * Lists the finger exercises of one module as groups of stages. The repository asks the stage
 * module how many exercises there are and numbers them from 1; each group then builds its stages
 * with that number, from which they work out table row and hand.
 */
import { Strings } from '../../../texts/Strings'
import { GrupoExecucoesAprender } from '../../motor/GrupoExecucoesAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import { AbstractRepositorioExecucoesAprender } from '../AbstractRepositorioExecucoesAprender'
import { EtapaExercicioAgilidadeAprender, getNumExercicios } from './EtapaExercicioAgilidadeAprender'

/** One exercise for one hand, with its five stages. */
export class ExercicioAgilidadeGrupo extends GrupoExecucoesAprender<EtapaExercicioAgilidadeAprender> {
  constructor(numero: number, modulo: number) {
    const etapas = Array.from(
      { length: EtapaExercicioAgilidadeAprender.NUM_ETAPAS },
      (_, i) => new EtapaExercicioAgilidadeAprender(numero, i + 1, modulo),
    )
    super(numero, TipoModalidadeAprender.getTipoExericicioByModulo(modulo), etapas)
  }

  get nome(): string {
    return `${Strings.labelExercicio} ${this.numero}`
  }

  /** Arpeggios go by their chord and hand. */
  override getTxtNumeroTelaGrupos(): string {
    // The stages of a group share exercise number and module, so the first one can speak for chord
    // and hand. Without a first stage the inherited text is used.
    const [primeira] = this.lExecucoes
    if (primeira?.modulo !== 3) return super.getTxtNumeroTelaGrupos()
    return `${primeira.getStrAcordeSeModuloAcordes()} - ${primeira.isRightHand ? 'RH' : 'LH'}`
  }
}

/** Finger drills: figures in modules 1 and 2, arpeggios in module 3. */
export class RepositorioExerciciosAgilidade extends AbstractRepositorioExecucoesAprender<ExercicioAgilidadeGrupo> {
  constructor(modulo: number) {
    // A table of 10 rows gives exercises 1 to 20, and an unknown module throws while this argument
    // is being computed.
    super(
      modulo,
      Array.from({ length: getNumExercicios(modulo) }, (_, i) => new ExercicioAgilidadeGrupo(i + 1, modulo)),
    )
  }
}
