import { calcVolComPan } from '../foundation/medidas'
import { Preference } from '../foundation/Preference'
import type { Microssegundos, NotaMidi } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { DispositivoMidi } from '../platform/PortasMidi'

/** C4 is note 60 and key −20. */
const NOTA_DA_TECLA_ZERO: NotaMidi = 80
const ORIGEM_TOQUE = 1
const PEDAL_SUSTAIN = 64
const EXPRESSAO = 11
const TUDO_SILENCIO = 120
const TODAS_NOTAS_SOLTAS = 123

/** Channels are numbered from 0; −1 is "OMNI", every channel. */
export interface CanaisMidi {
  readonly teclado: number
  /** With a keyboard channel of its own, a device of two manuals plays the second keyboard on these. */
  readonly segundoTeclado: readonly number[]
}

export interface ServicosListenerMidi {
  getTeclado(): TecladoPianoState | null
  getCanais(): CanaisMidi
  getTransposicaoOitava(nomeDevice: string): number
  getMinVelocity(nomeDevice: string): number
  /** False: every note is as loud as a touch. */
  isVolumeControladoPorMidi(): boolean
  setPedalIsAtivo(isAtivo: boolean): void
  /** False while the browser still keeps the sound off. */
  isSomLigado(): boolean
  /** A note was played that nobody could hear. */
  aoTocarSemSom(): void
}

/** A key that a device holds. It is its own holder: other devices, fingers and playback keep theirs. */
interface NotaAtiva {
  readonly device: DispositivoMidi
  readonly canal: number
  readonly botao: BotaoState
  readonly forca: number
}

/** Plays the keyboards as MIDI devices ask: what a device presses is released by that device, or when it goes. */
export class ReprodutorSonsListenerMidiDevice {
  /** Keys that a device plays are seen to move. */
  readonly efeitoVisual = new Preference('KEY_PREF_EFEITO_VISUAL_PRESS_BOTOES_MIDI_ATIVO', true)
  private isAnimarBotoes = this.efeitoVisual.load()
  private readonly mapNotasAtivas = new Map<string, NotaAtiva>()
  private readonly pedais = new Set<string>()

  constructor(private readonly servicos: ServicosListenerMidi) {}

  /** Answers whether a key went down. */
  onMidiNoteOn(device: DispositivoMidi, canal: number, nota: NotaMidi, velocity: number): boolean {
    const chave = chaveDa(device, canal, nota)
    if (this.mapNotasAtivas.has(chave)) return false
    const numero = nota - NOTA_DA_TECLA_ZERO + 12 * this.servicos.getTransposicaoOitava(device.name)
    const botao = this.getTecladoDoCanal(canal)?.getBotaoByNumero(numero)
    if (!botao) return false
    const forca = this.servicos.isVolumeControladoPorMidi() ? Math.max(this.servicos.getMinVelocity(device.name), velocity) / 127 : 1
    const nova: NotaAtiva = { device, canal, botao, forca }
    this.mapNotasAtivas.set(chave, nova)
    // Notes that wait for the sound to be switched on would all begin at once then.
    const executarSom = this.servicos.isSomLigado()
    botao.setIsPressedState(true, ORIGEM_TOQUE, {
      detentor: nova,
      forca,
      executarSom,
      isModificarAparencia: this.isAnimarBotoes,
      forcarCarregarMesmoQueNaoVisivel: true,
      timestamp: agora(),
    })
    if (!executarSom) this.servicos.aoTocarSemSom()
    return true
  }

  onMidiNoteOff(device: DispositivoMidi, canal: number, nota: NotaMidi): void {
    this.soltar(chaveDa(device, canal, nota))
  }

  onControlChange(device: DispositivoMidi, canal: number, controle: number, valor: number): void {
    if (controle === PEDAL_SUSTAIN) this.setPedal(device, valor >= 64)
    else if (controle === EXPRESSAO) this.setExpressao(device, canal, valor / 127)
    else if (controle === TUDO_SILENCIO || controle === TODAS_NOTAS_SOLTAS)
      this.pararEventosAtivos(nota => nota.device.id === device.id && nota.canal === canal)
  }

  /** The device has gone, or is about to: nothing that it holds may go on. */
  soltarDevice(device: DispositivoMidi): void {
    this.pararEventosAtivos(nota => nota.device.id === device.id)
    this.setPedal(device, false)
  }

  pararTodosEventosAtivos(): void {
    this.pararEventosAtivos(() => true)
  }

  setEfeitoVisual(isAtivo: boolean): void {
    this.isAnimarBotoes = isAtivo
    void this.efeitoVisual.save(isAtivo)
    if (isAtivo) return
    for (const { botao } of this.mapNotasAtivas.values()) {
      botao.aparencia.isPressed = false
      botao.forcarSetState()
    }
  }

  /**
   * The keyboard for a channel. With every channel on one keyboard, that is the one which shows its keys:
   * the first, unless a play mode has put chords in their place.
   */
  private getTecladoDoCanal(canal: number): TecladoPianoState | null {
    const primario = this.servicos.getTeclado()
    const secundario = primario?.vnTecladoSecundario.peek() ?? null
    const [principal, outro] = secundario && primario?.temModoAcordesAtivoNesseTeclado() ? [secundario, primario] : [primario, secundario]
    const { teclado, segundoTeclado } = this.servicos.getCanais()
    if (teclado === -1 || teclado === canal) return principal
    return segundoTeclado.includes(canal) ? outro : null
  }

  private pararEventosAtivos(isEscolhida: (nota: NotaAtiva) => boolean): void {
    for (const [chave, nota] of [...this.mapNotasAtivas]) if (isEscolhida(nota)) this.soltar(chave)
  }

  private soltar(chave: string): void {
    const nota = this.mapNotasAtivas.get(chave)
    if (!nota) return
    this.mapNotasAtivas.delete(chave)
    nota.botao.setIsPressedState(false, ORIGEM_TOQUE, { detentor: nota, timestamp: agora() })
  }

  /** One pedal for all: it is up when every device has let go. */
  private setPedal({ id }: DispositivoMidi, isPressionado: boolean): void {
    const estava = this.pedais.size > 0
    if (isPressionado) this.pedais.add(id)
    else this.pedais.delete(id)
    const isAtivo = this.pedais.size > 0
    if (isAtivo !== estava) this.servicos.setPedalIsAtivo(isAtivo)
  }

  /** Swells what the device holds. A new note begins at its own strength. */
  private setExpressao(device: DispositivoMidi, canal: number, fator: number): void {
    if (!this.servicos.isVolumeControladoPorMidi()) return
    for (const nota of this.mapNotasAtivas.values())
      if (nota.device.id === device.id && nota.canal === canal) setVolumeTocando(nota.botao, fator * nota.forca)
  }
}

/** The clock of the fingers' events, so that whoever listens can compare. */
const agora = (): Microssegundos => performance.now() * 1000

const chaveDa = (device: DispositivoMidi, canal: number, nota: NotaMidi) => `${device.id}_${canal}_${nota}`

/** Volume of a key's sounding notes, those of its sound layers included, as a share of a full stroke. */
function setVolumeTocando(botao: BotaoState, fator: number): void {
  const { sonorizador, idxNaLista } = botao.widget
  const camadas = [...sonorizador.mCamadasSonorizadoresSecundarios.peek().values()].map(c => c.sonorizador.listaBotoes[idxNaLista])
  for (const { futureStreamId, widget } of [botao, ...camadas].filter(b => b !== undefined)) {
    if (futureStreamId === null) continue
    const { soundBank } = widget.sonorizador.ambiente
    const registro = soundBank.mapRegistrosAtuais.peek().get(widget.regiaoRegistro)
    const volume = widget.sonorizador.calcVolume(1) * fator * (registro?.getPreVolFactor() ?? 1)
    const { a: esquerda, b: direita } = calcVolComPan(widget.sonorizador.pan, volume)
    soundBank.soundPlayerVK.setVolume(futureStreamId, esquerda, direita, volume, widget.sonorizador.pan)
  }
}
