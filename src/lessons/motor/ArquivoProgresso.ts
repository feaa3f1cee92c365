import type { ArquivosUsuario } from '../../platform/ArquivosUsuario'
import type { ProgressoUsuario } from './ProgressoUsuario'

const PASTA = '/progress_learn'
const NOME = 'user1_progress_learn.json'

/** Runs a task when every earlier one has ended, in other tabs too. */
export type Trava = (tarefa: () => Promise<void>) => Promise<void>

const travaDoNavegador: Trava = async tarefa => {
  await navigator.locks.request(PASTA, tarefa)
}

/**
 * The player's lesson progress on the device. Two tabs add to the same file: before it is written, what the other one has stored is taken over.
 * A damaged file is copied aside before anything replaces it, and what can still be read of it is kept.
 */
export class ArquivoProgresso {
  constructor(
    private readonly arquivos: Pick<ArquivosUsuario, 'lerTexto' | 'escrever' | 'existe'>,
    private readonly trava: Trava = travaDoNavegador,
  ) {}

  carregar(progresso: ProgressoUsuario): Promise<void> {
    return this.trava(() => this.juntar(progresso))
  }

  /** Rejects when the file could not be written; the progress itself stays as it is. */
  salvar(progresso: ProgressoUsuario): Promise<void> {
    return this.trava(async () => {
      await this.juntar(progresso)
      await this.arquivos.escrever(PASTA, NOME, JSON.stringify(progresso.toJson()))
    })
  }

  private async juntar(progresso: ProgressoUsuario): Promise<void> {
    if (!(await this.arquivos.existe(PASTA, NOME))) return
    const texto = await this.arquivos.lerTexto(PASTA, NOME)
    let isIntacto = false
    try {
      isIntacto = progresso.addFromJson(JSON.parse(texto))
    } catch (erro) {
      console.warn('The lesson progress is damaged', erro)
    }
    if (!isIntacto) await this.guardarDanificado(texto)
  }

  private async guardarDanificado(texto: string): Promise<void> {
    let numero = 1
    while (await this.arquivos.existe(PASTA, `damaged_${numero}_${NOME}`)) {
      if ((await this.arquivos.lerTexto(PASTA, `damaged_${numero}_${NOME}`)) === texto) return
      numero++
    }
    await this.arquivos.escrever(PASTA, `damaged_${numero}_${NOME}`, texto)
  }
}
