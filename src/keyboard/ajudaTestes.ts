/*
 * Lets tests play a piano keyboard without real audio or a real touch screen. A recording sound
 * bank is put into the keyboard's surroundings, and simulated fingers turn key numbers into
 * pointer events that go to the keyboard's own collision detector. What the keyboard then starts
 * and stops ends up in the recorder's lists, where tests read it. The play mode and screen size
 * are signals handed back to the test, which can change them while the keyboard lives.
 */
import { signal } from '@preact/signals'
import { ResourceManager } from '../foundation/ResourceManager'
import type { TamanhoTela } from '../foundation/vnTamanhoTela'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import { type AmbienteTeclado, criarAmbienteTeclado, type SomDoTeclado } from './AmbienteTeclado'
import type { EventoPonteiro } from './EventoPonteiro'
import type { OpcoesTecladoPiano } from './PosicaoTecladoPiano'
import { TecladoPianoState } from './TecladoPianoState'

/** Stands in for the sound bank and remembers what sounds. Only tests use it. */
export class SomAnotado {
  readonly registro = {
    getLoopDefault: () => 0,
    getMsFadeDefault: () => 350,
    getPreVolFactor: () => null,
    isPreInstalado: () => true,
    isCriarRegiaoLoop: () => false,
    getNomePasta: () => 'cromaticos/piano/',
  }
  readonly mapIdsSoundBank = new Map<RegiaoRegistro, string>()
  readonly mapRegistrosAtuais = signal(new Map<RegiaoRegistro, Registro>())
  /** Sounding notes: stream to sound key. */
  readonly tocando = new Map<number, number>()
  /** Every call in its order: "+25" starts C4, "-25/350" ends it with a fade of 350 ms. */
  readonly chamadas: string[] = []
  readonly volumes: number[] = []
  /** Samples in the order in which they were asked for. */
  readonly pedidos: string[] = []
  private ultimo = 0
  /** When notes begin that have their time set. */
  private readonly inicios = new Map<number, number>()
  /**
   * The clock runs in seconds, the unit in which `quando` is compared with it.
   */
  readonly soundPlayerVK = {
    get relogio() {
      return performance.now() / 1000
    },
    setVolume: () => {},
    stopTodosFadesComFade: (ms: number) => void this.chamadas.push(`fades/${ms}`),
  }

  constructor(regioes: readonly RegiaoRegistro[] = ['TECLADO', 'TECLADO_SECUNDARIO', 'TECLADO_CAMADA_2']) {
    for (const regiao of regioes) {
      this.mapIdsSoundBank.set(regiao, `banco_${regiao}`)
      this.mapRegistrosAtuais.peek().set(regiao, this.registro as unknown as Registro)
    }
  }

  playSound: SomDoTeclado['playSound'] = (_banco, soundKey, ...resto) => {
    // Counted over the whole call, the volume is the sixth argument and the options are the
    // thirteenth, so a change in the order of `playSound` must be followed here.
    const [, , , volume, , , , , , , { quando = 0 }] = resto
    // Numbers start at 1 and are not reused, so two notes on the same key stay two entries.
    this.tocando.set(++this.ultimo, soundKey)
    // A note without a set time gets no entry; `stopSound` then reads 0, which is not later than
    // the clock, and logs an ordinary stop.
    if (quando > 0) this.inicios.set(this.ultimo, quando)
    this.chamadas.push(`+${soundKey}`)
    this.volumes.push(volume)
    return this.ultimo
  }

  stopSound: SomDoTeclado['stopSound'] = (stream, _numero, _track, _origem, { msFade }) => {
    if (stream === null) return
    // Called off before its time: nobody has heard it.
    if ((this.inicios.get(stream) ?? 0) > this.soundPlayerVK.relogio) {
      // Takes the start out of the log again: with "+25", "+28" logged and 28 still waiting,
      // stopping 28 leaves "+25" alone. The key is read before the stream is deleted.
      this.chamadas.splice(this.chamadas.lastIndexOf(`+${this.tocando.get(stream)}`), 1)
      this.tocando.delete(stream)
      return
    }
    this.chamadas.push(`-${this.tocando.get(stream)}/${msFade}`)
    this.tocando.delete(stream)
  }

  /**
   * Requests for keyboard regions are clamped to this range: key 50 asks for sample 46, key 3 for
   * sample 6.
   */
  getRangeSoundKeysMinMaxSynth = (): readonly [number, number] => [6, 46]
  carregarSamples: SomDoTeclado['carregarSamples'] = (pedidos, _onCarregou, onFim) => {
    this.pedidos.push(...pedidos.map(({ soundBankId, soundKey }) => `${soundBankId}:${soundKey}`))
    // Reports the end before the call returns, so tests need not wait for loading.
    onFim(0)
  }
  descarregarSamples: SomDoTeclado['descarregarSamples'] = async () => {}
  setRegistroAtualByRegiao: (registro: Registro | null, regiao: RegiaoRegistro) => void = () => {}

  /** The sounding keys in rising order. */
  get notas(): number[] {
    // Sorts a copy by number; the default sort compares text and would put 10 before 9.
    return [...this.tocando.values()].sort((a, b) => a - b)
  }
}

export interface TecladoDeTeste {
  teclado: TecladoPianoState
  som: SomAnotado
  ambiente: AmbienteTeclado
  vnModoPlay: ReturnType<typeof signal<TipoModoPlay>>
  tela: ReturnType<typeof signal<TamanhoTela>>
}

/** A keyboard on a screen of its own, below a panel of the given height. */
export function criarTecladoDeTeste(
  { largura = 844, altura = 390, topo = 124 }: { largura?: number; altura?: number; topo?: number } = {},
  opcoes: OpcoesTecladoPiano = {},
) {
  // Shared by all tests of a run: the first call fixes its size, and later calls pass theirs on
  // through `tela`.
  if (!ResourceManager.isInicializado) ResourceManager.inicializar({ locale: 'en', largura, altura })
  const som = new SomAnotado()
  const vnModoPlay = signal<TipoModoPlay>('MODO_1_ROW_TECLAS')
  // The shorter side decides: 844 by 390 gives class 1, 1024 by 768 gives class 4.
  const tela = signal<TamanhoTela>({ largura, altura, classe: Math.min(largura, altura) >= 600 ? 4 : 1 })
  const base = criarAmbienteTeclado({ soundBank: som })
  // Both signals must be swapped in before the keyboard is built, so that it is created with the
  // ones the test holds.
  const ambiente: AmbienteTeclado = { ...base, vnTamanhoTela: tela, gerenciadorLayout: { ...base.gerenciadorLayout, vnModoPlay } }
  const teclado = new TecladoPianoState(ambiente, opcoes)
  teclado.vnPosY.value = topo
  return { teclado, som, ambiente, vnModoPlay, tela }
}

/** Fingers on a keyboard, by the number of the key that they touch. */
export class Dedos {
  constructor(private readonly teclado: TecladoPianoState) {}

  /**
   * Aims at the middle of the key's width, and at `altura` as a share of its visible height: with
   * the top at 0 and the lower edge at 200, 0.9 gives y = 180.
   */
  evento(pointer: number, numero: number, { altura = 0.9, pressure = 1 }: { altura?: number; pressure?: number } = {}): EventoPonteiro {
    const botao = this.teclado.getBotaoByNumero(numero)
    // A number without a key gives a point outside the keyboard, where `teclaNoPonto` finds -1.
    if (!botao) return { pointer, x: -1, y: -1, pressure, timeStamp: 0 }
    const { corpoPreta, larguraTeclaBranca, fundoPretas, fundoBrancas, topo } = this.teclado.geometria.peek()
    const isPreta = botao.widget.tipoBotao === 'TECLA_PRETA'
    return {
      pointer,
      x: this.teclado.getXTecla(botao) + (isPreta ? corpoPreta : larguraTeclaBranca) / 2,
      y: topo + ((isPreta ? fundoPretas : fundoBrancas) - topo) * altura,
      pressure,
      timeStamp: 0,
    }
  }

  descer(pointer: number, numero: number, opcoes?: { altura?: number; pressure?: number }): void {
    this.teclado.detectorColisaoBotoes.onPointerDown(this.evento(pointer, numero, opcoes))
  }
  mover(pointer: number, numero: number): void {
    this.teclado.detectorColisaoBotoes.onPointerMove(this.evento(pointer, numero))
  }
  subir(pointer: number): void {
    // The release carries no real position; `pointer` must be the number given to `descer`.
    this.teclado.detectorColisaoBotoes.onPointerUpOuCancel({ pointer, x: 0, y: 0, pressure: 1, timeStamp: 0 })
  }
}
