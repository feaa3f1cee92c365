/*
 * Builds the whole chord course of one module when it is constructed. Each kind of chord is laid
 * on each root, each pair becomes a group, and each group makes its own stages. The notation is
 * handed down as a function and not as a value, so names read later follow a change without a
 * rebuild.
 */
import { TipoAcordeLicoes } from '../../../accompaniment/TipoAcordeLicoes'
import { NotaUtil } from '../../../keyboard/NotaUtil'
import type { TipoNotacao } from '../../../keyboard/TipoNotacao'
import { GrupoExecucoesAprender } from '../../motor/GrupoExecucoesAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import { AbstractRepositorioExecucoesAprender } from '../AbstractRepositorioExecucoesAprender'
import { TONICAS } from '../notas'
import { AcordeAplicado } from './AcordeAplicado'
import { EtapaAcordesAprender } from './EtapaAcordesAprender'
import { getNomeTipoAcorde } from './nomesAcordes'

/** One chord with its three stages. */
export class AcordesGrupo extends GrupoExecucoesAprender<EtapaAcordesAprender> {
  constructor(
    readonly acorde: AcordeAplicado,
    numero: number,
    modulo: number,
    private readonly getNotacao: () => TipoNotacao,
  ) {
    // Made before super, which takes the finished stages; until then only the parameters can be
    // used, not the fields.
    const etapas = Array.from(
      { length: EtapaAcordesAprender.NUM_ETAPAS },
      (_, i) => new EtapaAcordesAprender(acorde, i + 1, modulo, getNotacao),
    )
    super(numero, TipoModalidadeAprender.getTipoAcordeByModulo(modulo), etapas)
  }

  get nome(): string {
    const { notaTonalidade, tipoAcordeLicoes } = this.acorde
    return `${NotaUtil.getNotaStrNaNotacao(notaTonalidade, this.getNotacao())} - ${getNomeTipoAcorde(tipoAcordeLicoes)}`
  }
}

/** Nine kinds of chord on every root. Module 1 is for the right hand, module 2 for the left. */
export class RepositorioAcordes extends AbstractRepositorioExecucoesAprender<AcordesGrupo> {
  constructor(modulo: number, getNotacao: () => TipoNotacao) {
    // Counts on across the kinds: with twelve roots the first kind has groups 1 to 12 and the
    // second begins at 13.
    let numero = 0
    super(
      modulo,
      TipoAcordeLicoes.values.flatMap(tipo =>
        TONICAS.map(tonica => new AcordesGrupo(new AcordeAplicado(tonica, tipo), ++numero, modulo, getNotacao)),
      ),
    )
  }
}
