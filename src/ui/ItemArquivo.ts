import { buscarAsset } from '../foundation/buscarAsset'
import type { ArquivosUsuario } from '../platform/ArquivosUsuario'

/** One file that an open dialog lists: the player's own, or one that the app brings along. */
export class ItemArquivo {
  private constructor(
    readonly isAsset: boolean,
    /** Asset path, or the player's folder, "/" and the name. It identifies the row. */
    readonly path: string,
    /** The file's name exactly as it was saved; it may hold any character, "/" too. */
    readonly nome: string,
    /** Title of a built-in item. */
    readonly customNomeUI: string | null,
  ) {}

  static doUsuario(pasta: string, nome: string): ItemArquivo {
    return new ItemArquivo(false, `${pasta}/${nome}`, nome, null)
  }

  static deAsset(path: string, customNomeUI: string | null = null): ItemArquivo {
    return new ItemArquivo(true, path, path.slice(path.lastIndexOf('/') + 1), customNomeUI)
  }

  /** What the file holds. Fails when it can't be read. */
  async lerTexto(arquivos: Pick<ArquivosUsuario, 'lerTexto'>): Promise<string> {
    if (this.isAsset) return (await buscarAsset(this.path)).text()
    return arquivos.lerTexto(this.path.slice(0, -this.nome.length - 1), this.nome)
  }
}
