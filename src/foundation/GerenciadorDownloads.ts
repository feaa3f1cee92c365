import { type ArquivosUsuario, arquivosUsuario } from '../platform/ArquivosUsuario'
import { configuracao } from './configuracao'
import type { DownloadCallback } from './ModelFirestore'
import type { Milissegundos } from './unidades'

/** A connection that says nothing for so long is dead. The first answer may take longer: the host may have to make the pack. */
const SILENCIO_MAXIMO: Milissegundos = 20_000
const ESPERA_PRIMEIRA_RESPOSTA: Milissegundos = 90_000
/** Unpacking is the last tenth of the way. */
const PARTE_REDE = 0.9

export type ArquivosPacote = Readonly<Record<string, Uint8Array>>

/** What an unpacking routine is given. */
export interface DestinoPacote {
  /** Writes one file below the download's folder. Only plain relative paths are taken. */
  escrever(caminho: string, dados: Uint8Array): Promise<void>
  descompactar(zip: Uint8Array): Promise<ArquivosPacote>
  /** How much of the unpacking is done, 0 to 1. */
  progredir(fracao: number): void
}

export type InstalarPacote = (arquivos: ArquivosPacote, destino: DestinoPacote) => Promise<void>

export interface OpcoesDownload {
  /** Puts the pack's files where they belong. By default each lands beside the pack, under its own name. */
  instalar?: InstalarPacote
}

/** One caller who waits for a download. It hears of its end exactly once. */
interface Pedido {
  readonly idTask: string
  readonly callback: DownloadCallback
  readonly transferencia: Transferencia
}

/** One pack on its way, for everybody who wants something from it. */
interface Transferencia {
  readonly endereco: string
  readonly cancelar: AbortController
  readonly pedidos: Set<Pedido>
  progresso: number
}

/**
 * Fetches packs and puts their files among the player's own. A pack is never half installed: what a failed or cancelled download has
 * written is taken away again. Nobody signs in anywhere; the host only serves files.
 */
export class GerenciadorDownloads {
  private readonly transferencias = new Map<string, Transferencia>()
  /** The last transfer of each pack. The next one begins when it has cleaned up after itself. */
  private readonly fins = new Map<string, Promise<void>>()

  constructor(private readonly arquivos: ArquivosUsuario = arquivosUsuario) {}

  /**
   * Fetches a pack of the host. Whoever asks for a pack that is already on its way shares it.
   * The end is told through the callback; the answer, the task's id, comes after that.
   */
  iniciarDownloadAssetOnDemand(
    idPack: string,
    pathDestino: string,
    callback: DownloadCallback,
    idTask: string,
    opcoes: OpcoesDownload = {},
  ): Promise<string> {
    return this.iniciar(enderecoDe(`asset_packs/${encodeURIComponent(idPack)}.zip`), pathDestino, callback, idTask, opcoes)
  }

  /** Fetches an archive by its place below the host's base address. */
  iniciarDownloadFirebaseStorage(
    caminho: string,
    pathDestino: string,
    callback: DownloadCallback,
    idTask: string,
    opcoes: OpcoesDownload = {},
  ): Promise<string> {
    return this.iniciar(enderecoDe(segmentosSeguros(caminho).map(encodeURIComponent).join('/')), pathDestino, callback, idTask, opcoes)
  }

  isBaixando(idTask: string): boolean {
    return this.pedidosDe(idTask).length > 0
  }

  /** Ends a task; its callback hears "canceled". The transfer itself goes on while somebody else waits for it. */
  cancelarDownload(idTask: string): void {
    for (const pedido of this.pedidosDe(idTask)) {
      const { transferencia } = pedido
      transferencia.pedidos.delete(pedido)
      if (transferencia.pedidos.size === 0) {
        this.esquecer(transferencia)
        transferencia.cancelar.abort()
      }
      pedido.callback({ state: 'canceled' }, 0, false, null)
    }
  }

  /** Unpacks an archive of the player's files and deletes it. False for any failure; then nothing of it stays. */
  async extrairArquivo(pathArquivo: string, pasta: string): Promise<boolean> {
    return (await this.extrairArquivoComRetorno(pathArquivo, { pathDst: pasta }))[0]
  }

  async extrairArquivoComRetorno(
    pathArquivo: string,
    { pathDst = pastaDe(pathArquivo) }: { pathDst?: string } = {},
  ): Promise<readonly [sucesso: boolean, arquivos: readonly string[]]> {
    try {
      const zip = await this.arquivos.lerCaminho(pathArquivo)
      const escritos = await this.instalar(await descompactar(zip), pathDst, instalarAoLado, new AbortController().signal, () => {})
      await this.arquivos.excluirCaminho(pathArquivo)
      return [true, escritos]
    } catch (erro) {
      console.warn(`${pathArquivo} could not be unpacked`, erro)
      return [false, []]
    }
  }

  private pedidosDe(idTask: string): Pedido[] {
    return [...this.transferencias.values()].flatMap(t => [...t.pedidos]).filter(p => p.idTask === idTask)
  }

  private esquecer(transferencia: Transferencia): void {
    if (this.transferencias.get(transferencia.endereco) === transferencia) this.transferencias.delete(transferencia.endereco)
  }

  private async iniciar(
    endereco: string,
    pathDestino: string,
    callback: DownloadCallback,
    idTask: string,
    { instalar = instalarAoLado }: OpcoesDownload,
  ): Promise<string> {
    const emCurso = this.transferencias.get(endereco)
    const transferencia = emCurso ?? { endereco, cancelar: new AbortController(), pedidos: new Set(), progresso: 0 }
    const fim = new Promise<void>(terminou => {
      const ouvir: DownloadCallback = (snapshot, progresso, isFinalizado, arquivos) => {
        callback(snapshot, progresso, isFinalizado, arquivos)
        if (snapshot?.state !== 'running') terminou()
      }
      transferencia.pedidos.add({ idTask, callback: ouvir, transferencia })
    })
    if (!emCurso) {
      this.transferencias.set(endereco, transferencia)
      const anterior = this.fins.get(endereco) ?? Promise.resolve()
      const atual = anterior.then(() => this.transferir(transferencia, pastaDe(pathDestino), instalar))
      this.fins.set(endereco, atual)
      void atual.then(() => this.fins.get(endereco) === atual && this.fins.delete(endereco))
    } else callback({ state: 'running' }, transferencia.progresso, false, null)
    await fim
    return idTask
  }

  private async transferir(transferencia: Transferencia, pasta: string, instalar: InstalarPacote): Promise<void> {
    const { endereco, cancelar } = transferencia
    const avisar = (progresso: number) => {
      transferencia.progresso = Math.max(transferencia.progresso, progresso)
      for (const { callback } of transferencia.pedidos) callback({ state: 'running' }, transferencia.progresso, false, null)
    }
    let escritos: readonly string[] | null = null
    try {
      const pacote = await buscar(endereco, cancelar.signal, f => avisar(PARTE_REDE * f))
      const abertos = await descompactar(pacote)
      escritos = await this.instalar(abertos, pasta, instalar, cancelar.signal, f => avisar(PARTE_REDE + (1 - PARTE_REDE) * f))
    } catch (erro) {
      if (!cancelar.signal.aborted) console.warn(`${endereco} was not installed`, erro)
    }
    this.esquecer(transferencia)
    // Whoever cancelled has heard of it already.
    const pedidos = [...transferencia.pedidos]
    transferencia.pedidos.clear()
    for (const { callback } of pedidos)
      if (escritos) callback({ state: 'success' }, 1, true, escritos)
      else callback({ state: 'error' }, 0, false, null)
  }

  /** Runs an unpacking routine. When it fails, the files that it has added go; one that was there before stays as it now is. */
  private async instalar(
    abertos: ArquivosPacote,
    pasta: string,
    instalar: InstalarPacote,
    sinal: AbortSignal,
    progredir: (fracao: number) => void,
  ): Promise<readonly string[]> {
    const escritos: string[] = []
    const novos: string[] = []
    const escrever = async (relativo: string, dados: Uint8Array) => {
      sinal.throwIfAborted()
      const caminho = `${pasta}/${segmentosSeguros(relativo).join('/')}`
      if (!(await this.arquivos.existeCaminho(caminho))) novos.push(caminho)
      await this.arquivos.escreverCaminho(caminho, dados)
      escritos.push(caminho)
    }
    try {
      await instalar(abertos, { escrever, descompactar, progredir })
      sinal.throwIfAborted()
      return escritos
    } catch (erro) {
      for (const caminho of novos) await this.arquivos.excluirCaminho(caminho).catch(() => false)
      throw erro
    }
  }
}

/** The one that everybody uses: downloads outlive the dialogs that started them. */
export const gerenciadorDownloads = new GerenciadorDownloads()

const instalarAoLado: InstalarPacote = async (arquivos, { escrever, progredir }) => {
  const entradas = Object.entries(arquivos).filter(([nome]) => !nome.endsWith('/'))
  for (const [i, [nome, dados]] of entradas.entries()) {
    await escrever(nome, dados)
    progredir((i + 1) / entradas.length)
  }
}

const enderecoDe = (caminho: string) => `${configuracao.enderecoBase.replace(/\/$/, '')}/${caminho}`

const pastaDe = (caminho: string) => caminho.slice(0, Math.max(0, caminho.lastIndexOf('/')))

/** The steps of a path that can't leave its folder. */
function segmentosSeguros(caminho: string): string[] {
  const partes = caminho.split('/')
  if (caminho.includes('\\') || partes.some(parte => /^\.*$/.test(parte))) throw new RangeError(`"${caminho}" leads out of its folder`)
  return partes
}

async function buscar(endereco: string, cancelado: AbortSignal, onProgress: (fracao: number) => void): Promise<Uint8Array> {
  const mudo = new AbortController()
  const esperar = (ms: Milissegundos) => setTimeout(() => mudo.abort(new Error(`${endereco} fell silent`)), ms)
  let relogio = esperar(ESPERA_PRIMEIRA_RESPOSTA)
  try {
    const resposta = await fetch(endereco, { signal: AbortSignal.any([cancelado, mudo.signal]) })
    if (!resposta.ok || !resposta.body) throw new Error(`${endereco}: ${resposta.status}`)
    const total = Number(resposta.headers.get('content-length')) || 0
    const partes: Uint8Array<ArrayBuffer>[] = []
    let lidos = 0
    const leitor = resposta.body.getReader()
    for (let parte = await leitor.read(); !parte.done; parte = await leitor.read()) {
      clearTimeout(relogio)
      relogio = esperar(SILENCIO_MAXIMO)
      partes.push(parte.value as Uint8Array<ArrayBuffer>)
      lidos += parte.value.length
      if (total > 0) onProgress(Math.min(1, lidos / total))
    }
    return new Uint8Array(await new Blob(partes).arrayBuffer())
  } finally {
    clearTimeout(relogio)
  }
}

async function descompactar(zip: Uint8Array): Promise<ArquivosPacote> {
  const { unzip } = await import('fflate')
  return new Promise((pronto, falhou) => unzip(zip, (erro, arquivos) => (erro ? falhou(erro) : pronto(arquivos))))
}
