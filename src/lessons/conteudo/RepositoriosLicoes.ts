import type { TipoNotacao } from '../../keyboard/TipoNotacao'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import type { AbstractRepositorioExecucoesAprender } from './AbstractRepositorioExecucoesAprender'
import { RepositorioAcordes } from './acordes/RepositorioAcordes'
import { RepositorioEscalas } from './escalas/RepositorioEscalas'
import { RepositorioExerciciosAgilidade } from './exercicios/RepositorioExerciciosAgilidade'
import { RepositorioMusicas } from './musicas/RepositorioMusicas'

/** Every lesson there is, one repository a modality. Each is built when somebody first asks for it. */
export class RepositoriosLicoes {
  private readonly prontos = new Map<TipoModalidadeAprender, AbstractRepositorioExecucoesAprender>()

  /** @param getNotacao how the keyboard writes its notes now: scales and chords are named alike */
  constructor(private readonly getNotacao: () => TipoNotacao) {}

  get(modalidade: TipoModalidadeAprender): AbstractRepositorioExecucoesAprender {
    let repositorio = this.prontos.get(modalidade)
    if (!repositorio) {
      repositorio = this.criar(modalidade)
      this.prontos.set(modalidade, repositorio)
    }
    return repositorio
  }

  private criar({ tipoGlobal, modulo }: TipoModalidadeAprender): AbstractRepositorioExecucoesAprender {
    switch (tipoGlobal) {
      case 'EXERCICIOS_AGILIDADE':
        return new RepositorioExerciciosAgilidade(modulo)
      case 'ESCALAS':
        return new RepositorioEscalas(modulo, this.getNotacao)
      case 'MUSICAS':
        return new RepositorioMusicas()
      case 'ACORDES':
        return new RepositorioAcordes(modulo, this.getNotacao)
    }
  }
}
