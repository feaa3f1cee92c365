/*
 * Couples the progress in memory with its storage. The single `ProgressoUsuario` made here is
 * handed to the file object for both reading and writing, and failures of either are caught here,
 * so callers get no rejection from them.
 */
import { UtilA } from '../../foundation/UtilA'
import { Strings } from '../../texts/Strings'
import type { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import type { ArquivoProgresso } from './ArquivoProgresso'
import type { ClassificacaoExecucao } from './ClassificacaoExecucao'
import { ProgressoUsuario } from './ProgressoUsuario'

/** The player's progress with its file: read when lessons are first opened, written after every finished stage. */
export class ProgressoGuardado {
  readonly progressoUsuario: ProgressoUsuario
  private carregado: Promise<void> | null = null

  constructor(
    private readonly arquivo: Pick<ArquivoProgresso, 'carregar' | 'salvar'>,
    repositorios: RepositoriosLicoes,
  ) {
    this.progressoUsuario = new ProgressoUsuario(repositorios)
  }

  carregar(): Promise<void> {
    // The promise is kept, so overlapping and later calls share one read. A failed read ends as a
    // settled promise too, and is not tried again.
    return (this.carregado ??= this.arquivo
      .carregar(this.progressoUsuario)
      .catch(erro => console.warn('The lesson progress could not be read', erro)))
  }

  async add(classificacao: ClassificacaoExecucao): Promise<void> {
    // Memory comes first: when storing fails, the stage still counts for this session and goes
    // along with the next save.
    this.progressoUsuario.addProgresso(classificacao)
    try {
      await this.arquivo.salvar(this.progressoUsuario)
    } catch (erro) {
      console.error('The lesson progress could not be stored', erro)
      UtilA.exibirToast2(Strings.msgErroAoSalvar, 5000, 'error-outline', { icnColor: 0xfff44336 })
    }
  }
}
