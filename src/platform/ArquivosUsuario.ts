/** A file of the player: the folder, the name exactly as typed, and what the list shows. */
export interface ArquivoUsuario {
  readonly pasta: string
  readonly nome: string
  /** Milliseconds since the epoch. */
  readonly modificado: number
  readonly tamanho: number
}

type Dados = Uint8Array | ArrayBuffer | Blob | string

const PARCIAL = '~parcial~'
/** An unfinished file this old belongs to nobody who still writes. */
const ABANDONADO = 60 * 60 * 1000

/**
 * The player's files, in the private file system of the page, in folders such as "/Recordings".
 *
 * A file appears whole or not at all: it is written under another name and then moved. Any name can be used, also "a/b$c" or "..";
 * what a file system can't hold is encoded on the way in and decoded on the way out. Errors, a full disk among them, reach the caller.
 */
export class ArquivosUsuario {
  private serie = 0

  constructor(private readonly raiz: () => Promise<FileSystemDirectoryHandle>) {}

  /** Writes to the same file wait for each other, in other tabs too: the last one holds. */
  escrever(pasta: string, nome: string, dados: Dados): Promise<void> {
    return navigator.locks.request(`${pasta}/${nome}`, () => this.substituir(pasta, nome, dados))
  }

  private async substituir(pasta: string, nome: string, dados: Dados): Promise<void> {
    const dir = await this.abrirPasta(pasta, true)
    const final = codificarNome(nome)
    const parcial = `${PARCIAL}${Date.now().toString(36)}${(this.serie++).toString(36)}~${final}`.slice(0, 120)
    const arquivo = await dir.getFileHandle(parcial, { create: true })
    try {
      await gravar(arquivo, dados)
      const movel = arquivo as FileSystemFileHandle & { move?: (nome: string) => Promise<void> }
      if (movel.move) {
        await movel.move(final)
        return
      }
      // Without a move the writer itself replaces a file in one step when it closes; only a new name would show an empty file first.
      const novo = !(await existeEm(dir, final))
      const alvo = await dir.getFileHandle(final, { create: true })
      try {
        await gravar(alvo, dados)
      } catch (erro) {
        if (novo) await dir.removeEntry(final)
        throw erro
      }
      await dir.removeEntry(parcial)
    } catch (erro) {
      await dir.removeEntry(parcial).catch(() => undefined)
      throw erro
    }
  }

  /** The bytes of a file; fails with a "NotFoundError" when there is none. */
  async ler(pasta: string, nome: string): Promise<Uint8Array<ArrayBuffer>> {
    return new Uint8Array(await (await this.abrir(pasta, nome)).arrayBuffer())
  }

  async lerTexto(pasta: string, nome: string): Promise<string> {
    return (await this.abrir(pasta, nome)).text()
  }

  /** The file itself, for playing or sharing it without copying its bytes. */
  async abrir(pasta: string, nome: string): Promise<File> {
    const dir = await this.abrirPasta(pasta, false)
    return (await dir.getFileHandle(codificarNome(nome))).getFile()
  }

  async existe(pasta: string, nome: string): Promise<boolean> {
    try {
      return await existeEm(await this.abrirPasta(pasta, false), codificarNome(nome))
    } catch (erro) {
      if (isAusente(erro)) return false
      throw erro
    }
  }

  /** The files of a folder, in no order. A missing folder is empty; a file that vanishes meanwhile is left out. */
  async listar(pasta: string): Promise<ArquivoUsuario[]> {
    let dir: FileSystemDirectoryHandle
    try {
      dir = await this.abrirPasta(pasta, false)
    } catch (erro) {
      if (isAusente(erro)) return []
      throw erro
    }
    const entradas: Promise<ArquivoUsuario | null>[] = []
    for await (const entrada of dir.values()) {
      if (entrada.kind !== 'file') continue
      entradas.push(
        (entrada as FileSystemFileHandle).getFile().then(
          ({ lastModified, size }) => {
            if (!entrada.name.startsWith(PARCIAL))
              return { pasta, nome: decodificarNome(entrada.name), modificado: lastModified, tamanho: size }
            if (Date.now() - lastModified > ABANDONADO) dir.removeEntry(entrada.name).catch(() => undefined)
            return null
          },
          () => null,
        ),
      )
    }
    return (await Promise.all(entradas)).filter(a => a !== null)
  }

  /** How many files and folders lie directly in a folder; 0 when it cannot be read. */
  async contar(pasta: string): Promise<number> {
    try {
      let quantos = 0
      for await (const nome of (await this.abrirPasta(pasta, false)).keys()) if (!nome.startsWith(PARCIAL)) quantos++
      return quantos
    } catch {
      return 0
    }
  }

  /** True when the file was there and is gone. */
  async excluir(pasta: string, nome: string): Promise<boolean> {
    try {
      await (await this.abrirPasta(pasta, false)).removeEntry(codificarNome(nome))
      return true
    } catch (erro) {
      if (isAusente(erro)) return false
      throw erro
    }
  }

  /** Deletes a folder with everything in it. */
  async excluirPasta(pasta: string): Promise<boolean> {
    const partes = segmentos(pasta)
    const ultima = partes.pop()
    if (ultima === undefined) throw new TypeError('The root folder stays')
    try {
      await (await this.abrirPasta(partes.join('/'), false)).removeEntry(codificarNome(ultima), { recursive: true })
      return true
    } catch (erro) {
      if (isAusente(erro)) return false
      throw erro
    }
  }

  /** The same by one path, for names that the system itself makes: everything behind the last "/" is the name. */
  lerCaminho(caminho: string): Promise<Uint8Array<ArrayBuffer>> {
    return this.ler(...separarCaminho(caminho))
  }

  escreverCaminho(caminho: string, dados: Dados): Promise<void> {
    return this.escrever(...separarCaminho(caminho), dados)
  }

  existeCaminho(caminho: string): Promise<boolean> {
    return this.existe(...separarCaminho(caminho))
  }

  excluirCaminho(caminho: string): Promise<boolean> {
    return this.excluir(...separarCaminho(caminho))
  }

  private async abrirPasta(pasta: string, create: boolean): Promise<FileSystemDirectoryHandle> {
    let dir = await this.raiz()
    for (const parte of segmentos(pasta)) dir = await dir.getDirectoryHandle(codificarNome(parte), { create })
    return dir
  }
}

export const arquivosUsuario = new ArquivosUsuario(() => navigator.storage.getDirectory())

function segmentos(pasta: string): string[] {
  return pasta.split('/').filter(parte => parte !== '')
}

function separarCaminho(caminho: string): [string, string] {
  const corte = caminho.lastIndexOf('/')
  return [caminho.slice(0, Math.max(0, corte)), caminho.slice(corte + 1)]
}

async function gravar(arquivo: FileSystemFileHandle, dados: Dados): Promise<void> {
  const escritor = await arquivo.createWritable()
  try {
    await escritor.write(dados as FileSystemWriteChunkType)
  } catch (erro) {
    await escritor.abort().catch(() => undefined)
    throw erro
  }
  await escritor.close()
}

async function existeEm(dir: FileSystemDirectoryHandle, nome: string): Promise<boolean> {
  try {
    await dir.getFileHandle(nome)
    return true
  } catch (erro) {
    if (isAusente(erro)) return false
    throw erro
  }
}

function isAusente(erro: unknown): boolean {
  return erro instanceof DOMException && erro.name === 'NotFoundError'
}

/** Characters that one file system or another refuses, and "%" itself, so that decoding gives back exactly what was typed. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: those are what has to go
const PROIBIDOS = /[%/\\:*?"<>|~\u0000-\u001f\u007f]|^\.+$|[. ]$/gu

export function codificarNome(nome: string): string {
  if (nome === '') return '%'
  return nome.replace(PROIBIDOS, trecho => [...trecho].map(c => `%${c.charCodeAt(0).toString(16).padStart(2, '0')}`).join(''))
}

export function decodificarNome(codificado: string): string {
  if (codificado === '%') return ''
  return codificado.replace(/%([0-9a-f]{2})/g, (_, hex: string) => String.fromCharCode(Number.parseInt(hex, 16)))
}
