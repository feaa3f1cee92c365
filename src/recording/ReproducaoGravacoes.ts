import type { Relogio } from '../foundation/relogio'
import { UtilA } from '../foundation/UtilA'
import type { Milissegundos } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../panel/TipoAjustesLayoutTecladoAbrirMusica'
import type { SoundBank } from '../sound/SoundBank'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import { Strings } from '../texts/Strings'
import type { ArquivoSom } from './ArquivoSom'
import { aplicarAjusteLayoutParaReproducao } from './ajustarTecladoAMusica'
import { carregarArquivoSomAsync } from './carregarArquivoSom'
import { isNoteOn } from './eventos'
import type { ItemGravacao } from './ItemGravacao'
import { ReprodutorSons } from './ReprodutorSons'
import { type AcompanhamentoGravado, ReprodutorSonsListenerBase } from './ReprodutorSonsListenerBase'

export interface ServicosReproducao {
  readonly relogio: Relogio
  readonly soundBank: SoundBank
  /** Rooms that play a rhythm add themselves. */
  readonly acompanhamentos: AcompanhamentoGravado[]
  readonly layout: { readonly vnModoPlay: { peek(): TipoModoPlay }; setModoPlay(modo: TipoModoPlay): Promise<void> }
  getTeclado(): TecladoPianoState | null
  /** Rhythm, metronome and the like fall silent. */
  pararAcompanhamentos(): Promise<void>
  exibirCarregando(texto: string, limite: Milissegundos): (() => void) | null
}

const LIMITE_CARREGANDO: Milissegundos = 10_000
/** What is there sooner needs no notice. */
const ESPERA_AVISO: Milissegundos = 300

/** Opens recordings and songs and plays them on the keyboard. */
export class ReproducaoGravacoes {
  readonly reprodutorSons: ReprodutorSons
  /** The newest wish. What an older one still prepares never starts. */
  private pedido = 0

  constructor(readonly servicos: ServicosReproducao) {
    this.reprodutorSons = new ReprodutorSons('Reprodutor Gravacoes', servicos.relogio)
  }

  /** Answers whether it plays. A file that can't be read says so. */
  async onTapTileGravacao(
    item: ItemGravacao,
    forcarCustomPPQMidi: number | null,
    ajuste: TipoAjustesLayoutTecladoAbrirMusica | null,
  ): Promise<boolean> {
    const pedido = ++this.pedido
    let arquivo: ArquivoSom
    try {
      arquivo = await carregarArquivoSomAsync(item.itemArquivo, { forcarCustomPPQMidi })
    } catch (erro) {
      console.warn(`${item.itemArquivo.path} can't be played`, erro)
      UtilA.exibirToast2(Strings.msgErroAoAbrirArquivoGenerico, 5000, 'error-outline', { icnColor: 0xfff44336 })
      return false
    }
    if (pedido !== this.pedido) return false
    this.reprodutorSons.parar()
    const { layout } = this.servicos
    const modo = arquivo.header.getModoPlay()
    if (modo && modo !== layout.vnModoPlay.peek()) await layout.setModoPlay(modo)
    const teclado = this.servicos.getTeclado()
    if (teclado && ajuste) aplicarAjusteLayoutParaReproducao(teclado, arquivo, ajuste)
    await Promise.all([
      this.carregarBotoesUsadosNaGravacao([arquivo]),
      ...this.servicos.acompanhamentos.map(a => a.preparar(arquivo)),
      this.servicos.pararAcompanhamentos(),
    ])
    if (pedido !== this.pedido) return false
    void this.reproduzirGravacao(arquivo)
    return true
  }

  /** Done when it has ended. */
  reproduzirGravacao(arquivo: ArquivoSom, { velocidadeInicial = 1 }: { velocidadeInicial?: number } = {}): Promise<void> {
    const { acompanhamentos, getTeclado, soundBank } = this.servicos
    const ouvinte = new ReprodutorSonsListenerBase({
      soundBank,
      getTeclado,
      acompanhamentos,
      getVolumeGravado: isSecundario => arquivo.header.getVolume(isSecundario),
    })
    return this.reprodutorSons.reproduzir(arquivo, false, ouvinte, { velocidadeInicial })
  }

  /** Also calls off what is only being prepared. */
  parar(): void {
    this.pedido++
    this.reprodutorSons.parar()
  }

  /** A new instrument needs its samples for the keys that the recording goes on to play. */
  async carregarBotoesReprodutorAtual(): Promise<void> {
    const { arquivoSomAtual, vnEstado } = this.reprodutorSons
    if (arquivoSomAtual && vnEstado.peek() !== 'PARADO') await this.carregarBotoesUsadosNaGravacao([arquivoSomAtual])
  }

  /** Every key that is played, in the order in which it comes. */
  getBotoesUsadosNaGravacao(arquivos: readonly ArquivoSom[]): BotaoState[] {
    const teclado = this.servicos.getTeclado()
    const eventos = arquivos.flatMap(arquivo => arquivo.getTodosEventosOrdenados({ filtrarTrackIds: [0, 1] })).filter(isNoteOn)
    const botoes = eventos.flatMap(e => ReprodutorSonsListenerBase.getBotaoByNoteValue(e, e.noteValue, teclado) ?? [])
    return [...new Set(botoes)]
  }

  /** Done when the keys can sound, or when waiting any longer makes no sense. */
  private async carregarBotoesUsadosNaGravacao(arquivos: readonly ArquivoSom[]): Promise<void> {
    const botoes = this.getBotoesUsadosNaGravacao(arquivos)
    const teclados = new Set(botoes.map(b => b.widget.sonorizador))
    const cargas = [...teclados].map(t => t.carregarBotoesComAwaitCarregamentoCompleto(botoes.filter(b => b.widget.sonorizador === t)))
    let esconder: (() => void) | null = null
    const aviso = setTimeout(() => {
      esconder = this.servicos.exibirCarregando(Strings.labelGeralCarregando, LIMITE_CARREGANDO)
    }, ESPERA_AVISO)
    await Promise.race([Promise.all(cargas), new Promise(ok => setTimeout(ok, LIMITE_CARREGANDO))])
    clearTimeout(aviso)
    ;(esconder as (() => void) | null)?.()
  }
}
