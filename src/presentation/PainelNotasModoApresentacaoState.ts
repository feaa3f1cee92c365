/*
 * Turns key presses, settings and song playback into messages for the stage's painter. montar
 * opens the painter on a canvas and starts effects that send the scene, the keyboards, the colours
 * and the names whenever a signal they read changes. Keys arrive through TeclasAcesas, whose
 * callback starts or releases a rising note, feeds the history and informs the key lighting.
 * acompanharMusica sends a song's notes and then keeps its clock right; it needs a mounted stage
 * and returns at once without one. The painter is the shared state, null before montar and after
 * its cleanup.
 */
import { effect, signal } from '@preact/signals'
import { darken } from '../foundation/cores'
import { densidadeTela } from '../foundation/densidadeTela'
import { getClasseDesempenho } from '../foundation/dispositivo'
import type { Parar } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { isPreta } from '../keyboard/teclas'
import type { ReprodutorSons } from '../recording/ReprodutorSons'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { PureHorizontalQueueState } from '../ui/PureHorizontalQueue'
import { exibirAjudaPalco, exibirApresentacaoPalco } from './dicasPalco'
import type { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { IluminadorTeclasState } from './IluminadorTeclas'
import { calcTamanhoCabeca, calcVelocidadePx } from './medidasPalco'
import { abrirPalco, type Palco } from './palco/abrirPalco'
import { agoraNoPalco, type QualTeclado } from './palco/mensagens'
import { pintarNomes } from './pintarNomes'
import { TeclasAcesas } from './TeclasAcesas'

/** How often the falling notes are told where the song is. */
const PASSO_RELOGIO = 200
/**
 * Indexed by the device's performance class: class 0 gets 30 notes. A class outside the table gets
 * 100 from the fallback in montar.
 */
const NUM_NOTAS = [30, 60, 100]
/** Soft light needs no more pixels. */
const DENSIDADE = { BAIXO: 1, MEDIO: 1.5, ULTRA: 2 } as const
/**
 * At BAIXO the painter is asked for no sparks at all.
 */
const NUM_FAISCAS = { BAIXO: 0, MEDIO: 6, ULTRA: 6 } as const

/** Tells the stage what the keys and the song do. */
export class PainelNotasModoApresentacaoState {
  readonly kHistoricoNotas = new ChaveEstado<PureHorizontalQueueState<string>>('kHistoricoNotas')
  readonly vnIsBarraExpandida = signal(true)
  readonly vnIsAnimandoEntrada = signal(false)
  /** Buttons that tips and dialogs point at. */
  readonly botoes = new Map<string, HTMLElement>()
  /**
   * The callback looks up its fields only when a key changes, so it may be created here although
   * iluminador is assigned later, in the constructor body.
   */
  readonly teclas = new TeclasAcesas((botao, isAcesa) => this.onTeclaMudou(botao, isAcesa))
  readonly iluminador: IluminadorTeclasState

  private palco: Palco | null = null
  /**
   * Never reset, so a note of a newly mounted stage does not get the id of an earlier one.
   */
  private ultimoId = 0
  /** The rising note of each held key. */
  private readonly mapNotaPorBotao = new Map<BotaoState, number>()

  constructor(readonly gerenciador: GerenciadorModoApresentacaoNotasSubindo) {
    // Lit keys and theme are passed as functions, so the lighting gets the values of the moment in
    // which it asks.
    this.iluminador = new IluminadorTeclasState(
      gerenciador.tela.getTeclado,
      () => this.teclas.acesas,
      () => gerenciador.vnTemaRealcesModoApresentacao.peek(),
    )
  }

  setAnimandoEntrada(): void {
    this.vnIsAnimandoEntrada.value = true
  }

  /** From the top of the screen to the keys. */
  get altura(): number {
    return this.gerenciador.tela.getTeclado.topoNaTela
  }

  /** Lets the stage follow keys, colours, names and window until the returned function is called. */
  montar(canvas: HTMLCanvasElement): Parar {
    const { gerenciador } = this
    const teclado = gerenciador.tela.getTeclado
    const palco = abrirPalco(canvas)
    // Must be set before the effects are created, because they run at once: acompanhar may report
    // keys that are already down, and their notes need this painter.
    this.palco = palco
    const parares = [
      effect(() => {
        // Reading the screen size subscribes the effect, as reading the note speed does below.
        // Each change sends the whole scene, not just the part that differs.
        const { largura } = teclado.ambiente.vnTamanhoTela.value
        const { nivelGraficos } = gerenciador
        const cena = {
          largura,
          altura: this.altura,
          densidade: densidadeTela(DENSIDADE[nivelGraficos]),
          tamanhoCabeca: calcTamanhoCabeca(teclado.larguraTeclaBranca),
          velocidade: calcVelocidadePx(gerenciador.vnVelocidadeNotas.value),
          numNotas: NUM_NOTAS[getClasseDesempenho()] ?? 100,
          numFaiscas: NUM_FAISCAS[nivelGraficos],
        }
        palco.enviar({ tipo: 'cena', cena })
      }),
      this.seguirTeclado(palco, 0, teclado),
      effect(() => {
        const secundario = teclado.vnTecladoSecundario.value
        // The returned function is this effect's cleanup. Inner effects do not end with the outer
        // run by themselves, so without it a replaced secondary keyboard would go on sending its
        // geometry as keyboard 1.
        if (secundario) return this.seguirTeclado(palco, 1, secundario)
        palco.enviar({ tipo: 'teclado', qual: 1, teclado: null })
      }),
      effect(() => {
        const { descritorTeclaBranca, descritorTeclaPreta } = gerenciador.vnTemaRealcesModoApresentacao.value
        palco.enviar({ tipo: 'cores', branca: descritorTeclaBranca.getCorBase, preta: descritorTeclaPreta.getCorBase })
      }),
      effect(() => this.escreverNomes(palco, teclado)),
      this.teclas.acompanhar(teclado),
    ]
    return () => {
      // The painter has to be open still: when the keys are no longer followed, each held key is
      // reported as released, and that sends a message. Only then are the map cleared and the
      // painter closed.
      for (const parar of parares) parar()
      this.mapNotaPorBotao.clear()
      palco.fechar()
      this.palco = null
    }
  }

  private seguirTeclado(palco: Palco, qual: QualTeclado, teclado: TecladoPianoState): Parar {
    // Geometry and scroll have an effect each, so a scroll can be sent as one number without the
    // array of key positions.
    const pararGeometria = effect(() => {
      const { x, larguraTeclaBranca: larguraBranca, corpoPreta: larguraPreta } = teclado.geometria.value
      palco.enviar({ tipo: 'teclado', qual, teclado: { x: x as Float64Array, larguraBranca, larguraPreta } })
    })
    const pararRolagem = effect(() => palco.enviar({ tipo: 'rolar', qual, x: teclado.deltaXSonorizador }))
    return () => {
      pararGeometria()
      pararRolagem()
    }
  }

  private escreverNomes(palco: Palco, teclado: TecladoPianoState): void {
    const { vnIsExibindoNotasNosCirculos, vnTemaRealcesModoApresentacao } = this.gerenciador
    // This runs inside an effect, so the signals read before the drawing starts decide when the
    // names are drawn again. With the names switched off, null takes them from the painter.
    if (!vnIsExibindoNotasNosCirculos.value) {
      palco.enviar({ tipo: 'nomes', nomes: null })
      return
    }
    const { descritorTeclaBranca, descritorTeclaPreta } = vnTemaRealcesModoApresentacao.value
    const notacao = teclado.tipoNotacao
    // One name for each of the twelve keys of an octave. The text is asked for at i + 12, the
    // colour at i: entry 1 takes the text of 13 and, as isPreta(1) decides, the black or the white
    // key's colour, darkened by 60.
    const nomes = Array.from({ length: 12 }, (_, i) => ({
      texto: teclado.getNotaAparecer(i + 12, notacao, false),
      cor: darken((isPreta(i) ? descritorTeclaPreta : descritorTeclaBranca).getCorBase, 60),
      isPreta: isPreta(i),
    }))
    pintarNomes(nomes, notacao, calcTamanhoCabeca(teclado.larguraTeclaBranca)).then(
      figuras => {
        // Drawing ends later. If the stage was closed or mounted again meanwhile, this.palco is
        // null or another painter, and the result is dropped.
        if (this.palco === palco) palco.enviar({ tipo: 'nomes', nomes: figuras })
      },
      erro => console.error('The names could not be drawn', erro),
    )
  }

  // ── Keys ──

  private onTeclaMudou(botao: BotaoState, isAcesa: boolean): void {
    if (isAcesa) {
      // The mode matters only when a key goes down. The release is handled in both modes, so a
      // note that began rising is let go even if the mode has changed since.
      if (this.gerenciador.vnIsModoNotasSubindo.peek()) this.dispararNotaSubinte(botao)
      this.kHistoricoNotas.currentState?.addItem(botao.widget.onGetNotaExibirNotas())
    } else this.soltarNotaSubinte(botao)
    this.iluminador.onTeclaChanged(botao, isAcesa)
  }

  private dispararNotaSubinte(botao: BotaoState): void {
    const id = ++this.ultimoId
    const qual = botao.widget.sonorizador.isTecladoSecundarioParaGravacao ? 1 : 0
    // Remembered so that the release can name the same note. The next press of this key gets a new
    // id and leaves the earlier note alone.
    this.mapNotaPorBotao.set(botao, id)
    this.palco?.enviar({ tipo: 'subir', id, qual, indice: botao.widget.idxNaLista, quando: agoraNoPalco() })
  }

  private soltarNotaSubinte(botao: BotaoState): void {
    const id = this.mapNotaPorBotao.get(botao)
    // A key that went down outside the rising mode has no note to release.
    if (id === undefined) return
    this.mapNotaPorBotao.delete(botao)
    this.palco?.enviar({ tipo: 'soltar', id, quando: agoraNoPalco() })
  }

  // ── Songs ──

  /** Lets the notes of a song fall until it has ended. They are drawn where the listener hears the song to be. */
  acompanharMusica(reprodutor: ReprodutorSons, notas: Float64Array, getAtraso: () => number): void {
    const { palco, gerenciador } = this
    if (!palco) return
    palco.enviar({ tipo: 'musica', notas })
    // Position is in seconds of the song. The delay is in real seconds, so it is scaled by the
    // speed: with 10 s elapsed, a delay of 0.2 s and speed 0.5, the listener hears 10 - 0.2 * 0.5
    // = 9.9 s. Unless the song is playing, andamento is 0 and the notes stand still.
    const acertar = () => {
      const velocidade = reprodutor.vnVelocidade.peek()
      palco.enviar({
        tipo: 'relogio',
        posicao: reprodutor.getElapsedTimeUs() / 1e6 - getAtraso() * velocidade,
        quando: agoraNoPalco(),
        andamento: reprodutor.vnEstado.peek() === 'REPRODUZINDO' ? velocidade : 0,
      })
    }
    const relogio = setInterval(acertar, PASSO_RELOGIO)
    const parar = effect(() => {
      // Read only to subscribe. acertar peeks at the speed, so without this line a new speed would
      // wait for the next tick of the timer.
      void reprodutor.vnVelocidade.value
      // A paused song still counts as playing here; only 'PARADO' ends the fall.
      const isTocando = reprodutor.vnEstado.value !== 'PARADO'
      const isCaindo = gerenciador.isModoNotasCadentesAtual
      // The end is put off to a microtask because the first run happens inside effect(), before
      // parar has its value. A song that has already stopped would otherwise call it too early.
      if (isTocando && isCaindo) acertar()
      else
        queueMicrotask(() => {
          clearInterval(relogio)
          parar()
          palco.enviar({ tipo: 'musica', notas: null })
          gerenciador.vnIsModoNotasSubindo.value = true
        })
    })
  }

  // ── Help ──

  onTapHelp(): void {
    exibirAjudaPalco(this)
  }

  exibirTipApresentacaoModoApresentacao(): void {
    exibirApresentacaoPalco()
  }
}
