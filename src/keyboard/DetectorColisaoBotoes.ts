import type { BotaoState } from './BotaoState'
import type { EventoPonteiro } from './EventoPonteiro'
import type { SonorizadorMixin } from './SonorizadorMixin'

/** Release of notes that a new finger takes over, when fading notes are cut too. */
const MS_FADE_TROCA = 30
const MS_FADE_DESLIZE_HOLD = 50

/**
 * Follows every finger on one surface and decides what it presses and releases: plain playing, hold mode and one key only.
 * Which button lies under a finger is the subclass's answer.
 */
export abstract class DetectorColisaoBotoes<S extends SonorizadorMixin = SonorizadorMixin> {
  /** The button that each finger holds. The surface's press and release keep it. */
  readonly mapBotaoPorDevice = new Map<number, BotaoState>()
  readonly devicesAtivos = new Set<number>()
  /** Hold mode: the button that each finger on the screen touched last. */
  private readonly mapBotaoHoldPorDevice = new Map<number, BotaoState>()
  private readonly dedosNaTela = new Set<number>()
  /** One key only: the finger that plays. */
  private deviceMonofonico = -1

  constructor(protected readonly sonorizador: S) {}

  /** The visible button under the finger, or null. */
  abstract getBotaoInterceptado(evento: EventoPonteiro): BotaoState | null

  onPointerDown(evento: EventoPonteiro): void {
    const { pointer } = evento
    this.dedosNaTela.add(pointer)
    const botao = this.getBotaoInterceptado(evento)
    if (!botao) return
    const isHold = this.sonorizador.vnIsHoldModeAtivo.peek()
    if (isHold && botao.isPressed) {
      this.soltarDeVez(evento, botao)
      this.mapBotaoHoldPorDevice.set(pointer, botao)
      return
    }
    if (this.isMonofonico) this.tomarOTeclado(evento)
    this.sonorizador.executarBotao(evento, botao)
    if (isHold) this.mapBotaoHoldPorDevice.set(pointer, botao)
    this.sonorizador.ambiente.gerenciadorDinamicasFole?.onPointerDown(evento, botao)
  }

  onPointerMove(evento: EventoPonteiro): void {
    if (this.sonorizador.ambiente.isMovendoTecladoEmLicao()) return
    if (this.isMonofonico && evento.pointer !== this.deviceMonofonico) return
    if (this.sonorizador.vnIsHoldModeAtivo.peek()) this.deslizarEmHold(evento)
    else this.deslizar(evento)
  }

  onPointerUpOuCancel(evento: EventoPonteiro): void {
    const { pointer } = evento
    this.dedosNaTela.delete(pointer)
    this.mapBotaoHoldPorDevice.delete(pointer)
    if (this.deviceMonofonico === pointer) this.deviceMonofonico = -1
    if (this.sonorizador.vnIsHoldModeAtivo.peek()) return
    const botao = this.mapBotaoPorDevice.get(pointer)
    if (botao) this.sonorizador.pararBotao(pointer, botao, { pointerEventTimeStamp: evento.timeStamp })
    this.sonorizador.ambiente.gerenciadorDinamicasFole?.onPointerUpOuCancel(evento)
  }

  /** Forgets what each finger touched; the surface has released it. */
  esquecerDedos(): void {
    this.mapBotaoPorDevice.clear()
    this.mapBotaoHoldPorDevice.clear()
    this.devicesAtivos.clear()
    this.deviceMonofonico = -1
  }

  /** The finger is still on the screen, and this is the button that it plays. */
  isDedoSobre(pointer: number, botao: BotaoState): boolean {
    return this.dedosNaTela.has(pointer) && this.mapBotaoPorDevice.get(pointer) === botao
  }

  private get isMonofonico(): boolean {
    return this.sonorizador.vnIsMonofonicModeAtivo.peek() !== 'DESLIGADO'
  }

  private get isCortarFades(): boolean {
    return this.sonorizador.vnIsMonofonicModeAtivo.peek() === 'PARAR_FADES'
  }

  private get msFadeTroca(): number | null {
    return this.isCortarFades ? MS_FADE_TROCA : null
  }

  /** In hold mode a touched note goes silent whoever started it. */
  private soltarDeVez(evento: EventoPonteiro, botao: BotaoState): void {
    this.sonorizador.pararBotao(evento.pointer, botao, { pointerEventTimeStamp: evento.timeStamp, todosOsToques: true })
  }

  private tomarOTeclado(evento: EventoPonteiro): void {
    this.sonorizador.pararToques({ forcarMsFade: this.msFadeTroca, pointerEventTimeStamp: evento.timeStamp })
    if (this.isCortarFades) this.sonorizador.ambiente.soundBank.soundPlayerVK.stopTodosFadesComFade(MS_FADE_TROCA)
    this.deviceMonofonico = evento.pointer
  }

  /** A finger that slides in hold mode toggles each button that it enters. */
  private deslizarEmHold(evento: EventoPonteiro): void {
    const { pointer } = evento
    const botao = this.getBotaoInterceptado(evento)
    const anterior = this.mapBotaoHoldPorDevice.get(pointer)
    if (!botao || botao === anterior) return
    if (botao.isPressed) this.soltarDeVez(evento, botao)
    else {
      if (this.isMonofonico && anterior) {
        const forcarMsFade = this.isCortarFades ? MS_FADE_DESLIZE_HOLD : null
        this.sonorizador.pararBotao(pointer, anterior, { forcarMsFade, pointerEventTimeStamp: evento.timeStamp, todosOsToques: true })
        if (this.isCortarFades) this.sonorizador.ambiente.soundBank.soundPlayerVK.stopTodosFadesComFade(MS_FADE_TROCA)
      }
      this.sonorizador.executarBotao(evento, botao)
    }
    this.mapBotaoHoldPorDevice.set(pointer, botao)
  }

  private deslizar(evento: EventoPonteiro): void {
    const { pointer, timeStamp } = evento
    const atual = this.mapBotaoPorDevice.get(pointer) ?? null
    const botao = this.getBotaoInterceptado(evento)
    if (botao === atual) {
      if (botao) this.sonorizador.ambiente.gerenciadorDinamicasFole?.onPointerMove(evento)
      return
    }
    if (atual) this.sonorizador.pararBotao(pointer, atual, { forcarMsFade: this.msFadeTroca, pointerEventTimeStamp: timeStamp })
    if (botao) this.sonorizador.executarBotao(evento, botao)
  }
}
