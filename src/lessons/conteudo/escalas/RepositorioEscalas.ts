/*
 * Builds the whole list of scale lessons for one module. The repository crosses scale types,
 * formats and tonics, wraps each combination in a group with a running number, and the group
 * creates its own stages. The notation getter is passed down through both levels, so that names
 * are formed when they are shown.
 */
import { TIPOS_ESCALA, TipoEscala } from '../../../accompaniment/escalas/TipoEscala'
import { NotaUtil } from '../../../keyboard/NotaUtil'
import type { TipoNotacao } from '../../../keyboard/TipoNotacao'
import { GrupoExecucoesAprender } from '../../motor/GrupoExecucoesAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import { AbstractRepositorioExecucoesAprender } from '../AbstractRepositorioExecucoesAprender'
import { TONICAS } from '../notas'
import { EscalaMusical } from './EscalaMusical'
import { EtapaEscalaAprender } from './EtapaEscalaAprender'
import { TipoFormatoEscala } from './TipoFormatoEscala'

/** One scale with its three stages. */
export class EscalaGrupo extends GrupoExecucoesAprender<EtapaEscalaAprender> {
  constructor(
    readonly escala: EscalaMusical,
    numero: number,
    modulo: number,
    private readonly getNotacao: () => TipoNotacao,
  ) {
    // These are built before super(), where `this` does not exist yet, so the constructor's
    // parameters must be used directly.
    const etapas = Array.from(
      { length: EtapaEscalaAprender.NUM_ETAPAS },
      (_, i) => new EtapaEscalaAprender(escala, i + 1, modulo, getNotacao),
    )
    super(numero, TipoModalidadeAprender.getTipoEscalaByModulo(modulo), etapas)
  }

  get nome(): string {
    const { notaTonalidade, tipoEscala } = this.escala
    return `${NotaUtil.getNotaStrNaNotacao(notaTonalidade, this.getNotacao())} - ${TipoEscala.getNomeUI(tipoEscala)}`
  }
}

/** Every scale in every format on every tonic. Module 1 is for the right hand, module 2 for the left. */
export class RepositorioEscalas extends AbstractRepositorioExecucoesAprender<EscalaGrupo> {
  constructor(modulo: number, getNotacao: () => TipoNotacao) {
    // The first scale has the number 2.
    let numero = 1
    // Tonics vary fastest, then formats, then types. With twelve tonics the first format takes
    // numbers 2 to 13 and the second starts at 14; reordering a list renumbers the scales.
    super(
      modulo,
      TIPOS_ESCALA.flatMap(tipo =>
        TipoFormatoEscala.values.flatMap(formato =>
          TONICAS.map(tonica => new EscalaGrupo(new EscalaMusical(tonica, tipo, formato), ++numero, modulo, getNotacao)),
        ),
      ),
    )
  }
}
