import { configuracao } from '../foundation/configuracao'
import { isLowBudgetPerf } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { abrirArquivosUsuario } from '../platform/abrirArquivosUsuario'
import {
  gerarFileNameParteCacheTema,
  getIdPastaCache,
  getKeyPrefNumImgsCacheBotoes,
  getSkinsCacheDir,
  getSkinsCacheDirPai,
  PASTA_CUSTOM,
} from './nomesCacheSkin'
import type { PecaPronta } from './PecasPintadas'
import type { Tema } from './Tema'
import type { Mensagem, Pedido, Resposta } from './trabalhadorCacheSkin'
import { vnMapSanfonas } from './vnMapSanfonas'

/** Changes with every build, as the painters may. While they are being worked on, nothing that was painted before counts. */
const VERSAO_PINTORES = import.meta.env?.DEV ? `${Date.now()}` : `${configuracao.buildNumber} ${import.meta.url}`

/** The painted parts of themes on the disk: what was painted once is only read at the next start. */
export class CacheImgsSkin {
  private trabalhador: Worker | null = null
  private readonly esperando = new Map<number, (resposta: Resposta) => void>()
  private serie = 0
  private falha: string | null = null

  constructor(private readonly versaoPintores = VERSAO_PINTORES) {}

  /** Starts the worker, which takes a moment, before there is anything to ask of it. */
  aquecer(): void {
    this.trabalhador ??= this.iniciar()
  }

  /** Null when the theme must be painted: it never was, it has changed, or its files are not whole. */
  async ler(tema: Tema): Promise<readonly PecaPronta[] | null> {
    const { partes, erro } = await this.pedir({ tipo: 'ler', pasta: getSkinsCacheDir(tema), impressao: this.getImpressao(tema) })
    if (erro) console.info('The theme is painted anew', erro)
    return partes ?? null
  }

  async gravar(tema: Tema, pecas: readonly PecaPronta[]): Promise<void> {
    const partes = await Promise.all(
      pecas.map(async ({ parte, chave, densidade, figura }) => ({
        arquivo: gerarFileNameParteCacheTema(tema, parte, { scale: densidade }),
        parte,
        chave,
        densidade,
        figura: await createImageBitmap(figura),
      })),
    )
    const { erro } = await this.pedir(
      { tipo: 'gravar', pasta: getSkinsCacheDir(tema), impressao: this.getImpressao(tema), isPng: isLowBudgetPerf(), partes },
      partes.map(p => p.figura),
    )
    if (erro) throw new Error(erro)
    this.contarFaces(tema, pecas)
  }

  /** Every theme's folder, or all but the given one's. What can't be deleted stays. */
  static async deletarCachesSanfonasDisco(manter: Tema | null): Promise<void> {
    const pai = getSkinsCacheDirPai()
    const mantida = manter && getIdPastaCache(manter)
    const pastas =
      mantida === null ? [pai] : [...vnMapSanfonas.peek().keys(), PASTA_CUSTOM].filter(id => id !== mantida).map(id => `${pai}/${id}`)
    const arquivos = await abrirArquivosUsuario()
    await Promise.allSettled(pastas.map(pasta => arquivos.excluirPasta(pasta)))
  }

  dispose(): void {
    this.trabalhador?.terminate()
    this.trabalhador = null
    this.esperando.clear()
  }

  private contarFaces(tema: Tema, pecas: readonly PecaPronta[]): void {
    const contar = (prefixo: string) => pecas.filter(p => p.parte.startsWith(prefixo)).length
    const { prefs } = GerenciadorPreferences
    void prefs?.setInt(getKeyPrefNumImgsCacheBotoes(getIdPastaCache(tema), 'TECLA_BRANCA'), contar('tb_solta_'))
    void prefs?.setInt(getKeyPrefNumImgsCacheBotoes(getIdPastaCache(tema), 'TECLA_PRETA'), contar('tp_solta_'))
  }

  private getImpressao(tema: Tema): string {
    // Records say where a badge lies on the very screen that writes them; the size of each part is in its own key.
    return `${this.versaoPintores} ${JSON.stringify(tema.toJson(), (campo, valor) => (campo.startsWith('lwhb') ? undefined : valor))}`
  }

  private pedir(pedido: Pedido, transferir: Transferable[] = []): Promise<Resposta> {
    const id = this.serie++
    if (this.falha) return Promise.resolve({ id, partes: null, erro: this.falha })
    this.trabalhador ??= this.iniciar()
    const resposta = new Promise<Resposta>(pronta => this.esperando.set(id, pronta))
    this.trabalhador.postMessage({ id, pedido } satisfies Mensagem, transferir)
    return resposta
  }

  private iniciar(): Worker {
    const trabalhador = new Worker(new URL('./trabalhadorCacheSkin.ts', import.meta.url), { type: 'module' })
    trabalhador.onmessage = ({ data }: MessageEvent<Resposta>) => {
      this.esperando.get(data.id)?.(data)
      this.esperando.delete(data.id)
    }
    trabalhador.onerror = evento => {
      // Without its worker the cache is empty, and the instrument paints for itself.
      this.falha = evento.message || 'The worker did not start'
      for (const [id, pronta] of this.esperando) pronta({ id, partes: null, erro: this.falha })
      this.esperando.clear()
    }
    return trabalhador
  }
}
