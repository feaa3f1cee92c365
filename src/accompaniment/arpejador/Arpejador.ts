import type { ReadonlySignal } from '@preact/signals'
import { Preference } from '../../foundation/Preference'
import type { Milissegundos, NumeroTecla, Parar, Segundos } from '../../foundation/unidades'
import type { ArpejadorDoTeclado } from '../../keyboard/AmbienteTeclado'
import type { BotaoState, OpcoesPress } from '../../keyboard/BotaoState'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { FIGURAS_DURACAO_NOTA, FiguraDuracaoNota } from './FiguraDuracaoNota'
import { montarPassos } from './montarPassos'
import { RelogioPassos } from './RelogioPassos'
import { TIPOS_DIRECAO_ARPEJADOR, type TipoDirecaoArpejador } from './TipoDirecaoArpejador'

const ORIGEM_ARPEJADOR = 9
const DURACAO_LUZ: Milissegundos = 200
/** A note is let go as soon as it has surely begun; every note sounds longer than this. */
const FOLGA_INICIO: Milissegundos = 15

const prefFigura = new Preference<string>('KEY_PREF_ARPEJADOR_FIGURA_NOTA_VELOCIDADE', 'semiminima')
const prefNumOitavas = new Preference('KEY_PREF_ARPEJADOR_INTERVALO_OITAVA', 2)
const prefRealcar = new Preference('KEY_PREF_ARPEJADOR_REALCAR_NOTAS', true)
const prefTravar = new Preference('KEY_PREF_ARPEJADOR_TRAVAR_NOTAS', false)
const prefDirecao = new Preference<string>('KEY_PREF_ARPEJADOR_DIRECAO', 'PARA_CIMA')

/** A step sounds through its key without touching what the key shows or who holds it. */
const NOTA_SOLTA: OpcoesPress = {
  chamarCallbacks: false,
  customExibirBaloes: false,
  permitirVibrar: false,
  isModificarAparencia: false,
  ignorarSetarAtributoIsPressed: true,
  ignorarCheckEstadoPress: true,
  // A key that was never near the screen fetches its sample, and sounds in the next round.
  forcarCarregarMesmoQueNaoVisivel: true,
}

export interface ParamsArpejador {
  figura: FiguraDuracaoNota
  numOitavas: number
  realcarNotas: boolean
  travarNotas: boolean
  direcao: TipoDirecaoArpejador
}

/** Plays the held keys of one keyboard one after another, in step with the global tempo. */
export class Arpejador implements ArpejadorDoTeclado {
  direcao: TipoDirecaoArpejador
  numOitavas: number
  realcarNotas: boolean
  /** The last pressed keys go on playing when they are let go. */
  travarNotas: boolean
  private figura: FiguraDuracaoNota

  private passos: readonly NumeroTecla[] = []
  /** The step that comes next. */
  private proximo = 0
  private readonly relogio: RelogioPassos
  private pararDeSeguirBpm: Parar | null = null
  /** Notes that were handed over and not let go yet. */
  private readonly notas = new Map<BotaoState, ReturnType<typeof setTimeout>>()
  private readonly luzes = new Map<BotaoState, ReturnType<typeof setTimeout>>()

  constructor(
    private readonly teclado: TecladoPianoState,
    private readonly vnBpm: ReadonlySignal<number>,
  ) {
    const { figura, numOitavas, realcarNotas, travarNotas, direcao } = Arpejador.carregarParamsPrefs()
    this.figura = figura
    this.numOitavas = numOitavas
    this.realcarNotas = realcarNotas
    this.travarNotas = travarNotas
    this.direcao = direcao
    this.relogio = new RelogioPassos(
      () => this.agora,
      () => FiguraDuracaoNota.getDuracao(this.figura, this.vnBpm.peek()),
      quando => this.tocarPasso(quando),
    )
  }

  // ── Settings ──

  static carregarParamsPrefs(): ParamsArpejador {
    const [figura, direcao] = [prefFigura.load(), prefDirecao.load()]
    return {
      figura: FIGURAS_DURACAO_NOTA.find(f => f === figura) ?? 'semiminima',
      numOitavas: Math.min(4, Math.max(1, Math.round(prefNumOitavas.load()))),
      realcarNotas: prefRealcar.load(),
      travarNotas: prefTravar.load(),
      direcao: TIPOS_DIRECAO_ARPEJADOR.find(d => d === direcao) ?? 'PARA_CIMA',
    }
  }

  static async deletarTodasPrefs(): Promise<void> {
    await Promise.all([prefFigura, prefNumOitavas, prefRealcar, prefTravar, prefDirecao].map(pref => pref.delete()))
  }

  static salvarPrefFiguraNotaVel = (figura: FiguraDuracaoNota): Promise<void> => prefFigura.save(figura)
  static salvarPrefNumOitavas = (numOitavas: number): Promise<void> => prefNumOitavas.save(numOitavas)
  static salvarPrefRealcarNotas = (realcar: boolean): Promise<void> => prefRealcar.save(realcar)
  static salvarPrefTravarNotas = (travar: boolean): Promise<void> => prefTravar.save(travar)
  static salvarPrefDirecao = (direcao: TipoDirecaoArpejador): Promise<void> => prefDirecao.save(direcao)

  /** Length of a step in whole milliseconds, for showing it. The rhythm itself runs on the exact length. */
  static calcDuracaoMsByFigura(bpm: number, figura: FiguraDuracaoNota): Milissegundos {
    return Math.round(FiguraDuracaoNota.getDuracao(figura, bpm) * 1000)
  }

  get params(): ParamsArpejador {
    const { figura, numOitavas, realcarNotas, travarNotas, direcao } = this
    return { figura, numOitavas, realcarNotas, travarNotas, direcao }
  }

  /** A new order or range of octaves is heard from the next press or release on, everything else at once. */
  aplicar({ figura, travarNotas, ...outros }: Partial<ParamsArpejador>): void {
    Object.assign(this, outros)
    if (figura !== undefined) this.setVelocidadeByFigura(figura)
    if (travarNotas !== undefined) this.setTravarNotas(travarNotas)
  }

  /** The tempo is always the global one. */
  setVelocidadeByFigura(figura: FiguraDuracaoNota): void {
    this.figura = figura
    this.relogio.reagendar()
  }

  /** Unlocked notes fall silent at once. */
  setTravarNotas(travar: boolean): void {
    this.travarNotas = travar
    if (travar) return
    this.parar()
    for (const botao of [...this.luzes.keys()]) this.apagar(botao)
  }

  // ── Playing ──

  /** The keyboard has counted the finger already, or has forgotten it. */
  onTeclasPressionadasChanged(isPressed: boolean): void {
    if (this.travarNotas && !isPressed) return
    this.passos = montarPassos(this.getTeclasSeguradas(), this.direcao, this.numOitavas)
    if (this.passos.length === 0) this.parar()
    else if (this.relogio.isRodando) this.relogio.reagendar()
    else this.iniciar()
  }

  /** Every held key in the order of the fingers; a chord key brings its chord's other notes. */
  private getTeclasSeguradas(): NumeroTecla[] {
    return [...this.teclado.toques].flatMap(({ botao, pointer }) => {
      const [, acorde] = botao.mapRepeticoesPorPointer.get(pointer) ?? [null, []]
      return [botao.widget.numero, ...acorde.flatMap(nota => nota.numeroTeclaAlvo ?? [])]
    })
  }

  private get agora(): Segundos {
    return this.teclado.ambiente.soundBank.soundPlayerVK.relogio
  }

  private iniciar(): void {
    this.proximo = 0
    this.relogio.iniciar()
    this.pararDeSeguirBpm = this.vnBpm.subscribe(() => this.relogio.reagendar())
  }

  private parar(): void {
    this.pararDeSeguirBpm?.()
    this.pararDeSeguirBpm = null
    this.relogio.parar()
    this.proximo = 0
  }

  private tocarPasso(quando: Segundos): Parar {
    const indice = this.proximo % this.passos.length
    this.proximo = indice + 1
    // Beyond the last key a step is silent and keeps its time.
    const botao = this.teclado.getBotaoByNumero(this.passos[indice] ?? Number.NaN)
    if (botao) {
      this.soltar(botao)
      botao.setIsPressedState(true, ORIGEM_ARPEJADOR, { ...NOTA_SOLTA, quando })
      this.acompanhar(botao, quando)
    }
    return () => {
      this.proximo = indice
      if (botao) this.soltar(botao)
    }
  }

  /** Once the note has begun, its key lights up and lets it ring out. */
  private acompanhar(botao: BotaoState, quando: Segundos): void {
    const falta = quando - this.agora
    if (falta > 0) {
      this.notas.set(
        botao,
        setTimeout(() => this.acompanhar(botao, quando), falta * 1000 + FOLGA_INICIO),
      )
      return
    }
    this.notas.delete(botao)
    botao.setIsPressedState(false, ORIGEM_ARPEJADOR, NOTA_SOLTA)
    if (this.realcarNotas) this.acender(botao)
  }

  /** Before its time, a note that is let go is never heard. */
  private soltar(botao: BotaoState): void {
    const espera = this.notas.get(botao)
    if (espera === undefined) return
    clearTimeout(espera)
    this.notas.delete(botao)
    botao.setIsPressedState(false, ORIGEM_ARPEJADOR, NOTA_SOLTA)
  }

  private acender(botao: BotaoState): void {
    clearTimeout(this.luzes.get(botao))
    botao.vnDestaqueArpejador.value = true
    this.luzes.set(
      botao,
      setTimeout(() => this.apagar(botao), DURACAO_LUZ),
    )
  }

  private apagar(botao: BotaoState): void {
    clearTimeout(this.luzes.get(botao))
    this.luzes.delete(botao)
    botao.vnDestaqueArpejador.value = false
  }
}
