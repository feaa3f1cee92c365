import { signal } from '@preact/signals'
import type { Microssegundos, Milissegundos, Segundos } from '../foundation/unidades'
import type { Registro } from '../sound/Registro'
import type { StreamTocando } from './AmbienteTeclado'
import { BotaoAparenciaState } from './BotaoAparenciaState'
import type { BotaoWidget } from './BotaoWidget'
import type { NotaRepeticaoHolder } from './NotaRepeticaoHolder'
import { TipoBotao } from './TipoBotao'
import type { TipoRegiaoNotasJuntas } from './TipoRegiaoNotasJuntas'
import type { Toque } from './Toque'

export interface OpcoesPress {
  chamarCallbacks?: boolean
  executarSom?: boolean
  permitirGravarEvento?: boolean
  permtirExecutarSomCamadas2e3?: boolean
  /** −1 repeats until the release; null takes the register's own. */
  loop?: number | null
  pressure?: number
  /** How hard the note is struck, 0 to 1, whatever the screen's fingers weigh. */
  forca?: number
  /** Null takes the surface's release. */
  forcarMsFade?: Milissegundos | null
  forcarCarregarMesmoQueNaoVisivel?: boolean
  permitirVibrar?: boolean
  /** Plays the key whatever its state. */
  ignorarCheckEstadoPress?: boolean
  ignorarSetarAtributoIsPressed?: boolean
  isModificarAparencia?: boolean
  customExibirBaloes?: boolean | null
  customBotaoParaBaloesCoord?: BotaoState | null
  timestamp?: Microssegundos | null
  /** When the note begins on the sampler's clock; 0: at once. */
  quando?: Segundos
  /** Who holds the button: a touch, or else everybody who presses with this origin. */
  detentor?: object | number
  /** Releases the button whoever holds it. */
  soltarDeTodos?: boolean
}

interface NotaTocando {
  readonly stream: StreamTocando
  readonly registro: Registro
  readonly quando: Segundos
}

/** A playable button: where it lies, who holds it, and the note that its press started. */
export class BotaoState {
  x = 0
  y = 0
  isPressed = false
  visible: boolean
  /** Fingers on this button. */
  readonly toques: Toque[] = []
  /** The further notes of a finger's press, stored by whoever decides them, read when the press begins. */
  readonly mapRepeticoesPorPointer = new Map<number, readonly [TipoRegiaoNotasJuntas, readonly NotaRepeticaoHolder[]]>()
  /** The arpeggiator lights the key. */
  readonly vnDestaqueArpejador = signal(false)
  readonly aparencia: BotaoAparenciaState

  private readonly detentores = new Set<object | number>()
  private notaTocando: NotaTocando | null = null
  /** A note played past the pressed state, as the arpeggiator does; the held one goes on beside it. */
  private notaAvulsa: NotaTocando | null = null
  private temBalao = false

  constructor(readonly widget: BotaoWidget) {
    this.visible = widget.isVisivelInicial
    this.aparencia = new BotaoAparenciaState(() => this.forcarSetState())
  }

  get contPress(): number {
    return this.toques.length
  }

  /** The sounding note, or null. */
  get futureStreamId(): StreamTocando | null {
    return this.notaTocando?.stream ?? null
  }

  setVisible(visible: boolean): void {
    if (this.visible === visible) return
    this.visible = visible
    this.forcarSetState()
  }

  forcarSetState(): void {
    this.widget.sonorizador.marcarBotao(this)
  }

  getNome(): string {
    return `${(this.widget.getEstadoDono() as object).constructor.name}_${this.widget.numero}`
  }

  /**
   * The one place where a press becomes sound. A button sounds from its first holder to its last:
   * a finger, a chord and playback can hold it at once, and none of them silences the others.
   */
  setIsPressedState(isPressed: boolean, origem: number, opcoes: OpcoesPress = {}): void {
    const { detentor = origem, timestamp = null, chamarCallbacks = true } = opcoes
    const isAvulso = opcoes.ignorarSetarAtributoIsPressed === true
    if (!isPressed && !isAvulso) {
      if (opcoes.soltarDeTodos) this.detentores.clear()
      else this.detentores.delete(detentor)
      if (this.detentores.size > 0) return
    }
    const { onPressionouSoltouBtn, sonorizador } = this.widget
    if (chamarCallbacks && onPressionouSoltouBtn?.(isPressed, timestamp)) return
    if (isPressed && !isAvulso) this.detentores.add(detentor)
    if (!opcoes.ignorarCheckEstadoPress && this.isPressed === isPressed && !(isPressed && this.isEsperandoMaisQue(opcoes.quando ?? 0)))
      return
    if (opcoes.executarSom !== false) {
      if (isPressed) this.iniciarSom(origem, opcoes, isAvulso)
      else this.pararSom(origem, opcoes, isAvulso)
      if (opcoes.permtirExecutarSomCamadas2e3 !== false) this.repetirNasCamadas(isPressed, origem, opcoes, detentor)
      if (opcoes.permitirVibrar) this.vibrar(isPressed)
    }
    if (!isAvulso) this.isPressed = isPressed
    if (opcoes.isModificarAparencia !== false) this.mudarAparencia(isPressed, opcoes)
    if (chamarCallbacks && !sonorizador.isSonorizadorCamadaSom)
      for (const ouvinte of sonorizador.ambiente.ouvintesBotao) ouvinte(this, isPressed, timestamp)
  }

  /** The note has its time set, and that is still to come and later than this one. */
  private isEsperandoMaisQue(quando: Segundos): boolean {
    const marcado = this.notaTocando?.quando ?? 0
    return marcado > quando && marcado > this.widget.sonorizador.ambiente.soundBank.soundPlayerVK.relogio
  }

  private iniciarSom(origem: number, opcoes: OpcoesPress, isAvulso: boolean): void {
    const { sonorizador, regiaoRegistro, tipoTrack, getNotaHolder } = this.widget
    const { soundBank } = sonorizador.ambiente
    const idBanco = soundBank.mapIdsSoundBank.get(regiaoRegistro)
    const registro = soundBank.mapRegistrosAtuais.peek().get(regiaoRegistro)
    if (idBanco === undefined || !registro) return
    // A press that begins anew must not leave its earlier note without anybody to end it.
    if (isAvulso ? this.notaAvulsa : this.notaTocando) this.pararSom(origem, opcoes, isAvulso)
    const stream = soundBank.playSound(
      idBanco,
      getNotaHolder().soundKey,
      tipoTrack,
      sonorizador.getNumeroBotaoParaGravacao(this),
      origem,
      sonorizador.calcVolume(opcoes.pressure ?? 1) * (opcoes.forca ?? 1),
      sonorizador.pan,
      opcoes.loop ?? registro.getLoopDefault(),
      sonorizador.permiteExtensaoSynth,
      registro,
      null,
      sonorizador.getVolMinMax(),
      {
        permitirGravarEvento: opcoes.permitirGravarEvento !== false,
        isTecladoSecundario: sonorizador.isTecladoSecundarioParaGravacao,
        quando: opcoes.quando,
      },
    )
    const nota = { stream, registro, quando: opcoes.quando ?? 0 }
    if (isAvulso) this.notaAvulsa = nota
    else this.notaTocando = nota
    if (stream === -1 && opcoes.forcarCarregarMesmoQueNaoVisivel) sonorizador.carregarBotoes([this], false)
  }

  private pararSom(origem: number, opcoes: OpcoesPress, isAvulso: boolean): void {
    const nota = isAvulso ? this.notaAvulsa : this.notaTocando
    if (!nota) return
    if (isAvulso) this.notaAvulsa = null
    else this.notaTocando = null
    const { sonorizador, tipoTrack } = this.widget
    sonorizador.ambiente.soundBank.stopSound(nota.stream, sonorizador.getNumeroBotaoParaGravacao(this), tipoTrack, origem, {
      msFade: opcoes.forcarMsFade ?? sonorizador.getMsFadeFinal(nota.registro),
      permitirGravarEvento: opcoes.permitirGravarEvento !== false,
      isTecladoSecundario: sonorizador.isTecladoSecundarioParaGravacao,
    })
  }

  /** The button at the same place of every sound layer does the same, unseen. */
  private repetirNasCamadas(isPressed: boolean, origem: number, opcoes: OpcoesPress, detentor: object | number): void {
    const camadas = this.widget.sonorizador.mCamadasSonorizadoresSecundarios.peek()
    if (camadas.size === 0) return
    for (const { sonorizador } of camadas.values())
      sonorizador.listaBotoes[this.widget.idxNaLista]?.setIsPressedState(isPressed, origem, {
        detentor,
        soltarDeTodos: opcoes.soltarDeTodos,
        loop: isPressed ? null : opcoes.loop,
        pressure: opcoes.pressure,
        forca: opcoes.forca,
        forcarMsFade: opcoes.forcarMsFade,
        timestamp: opcoes.timestamp,
        quando: opcoes.quando,
        ignorarCheckEstadoPress: opcoes.ignorarCheckEstadoPress,
        ignorarSetarAtributoIsPressed: opcoes.ignorarSetarAtributoIsPressed,
        chamarCallbacks: false,
        permitirGravarEvento: false,
        isModificarAparencia: false,
      })
  }

  private vibrar(isPressed: boolean): void {
    const { sonorizador } = this.widget
    if (!sonorizador.temVibracao()) return
    const { vibracao, gerenciadorLayout } = sonorizador.ambiente
    if (isPressed) {
      if (sonorizador.tipoVibracao === 'PULSAR') vibracao.vibrarPulsar()
      else vibracao.vibrarConstante()
    } else if (sonorizador.tipoVibracao === 'MANTER_DURANTE' && gerenciadorLayout.contBotoesPressionados === 0) vibracao.cancelarVibracao()
  }

  private mudarAparencia(isPressed: boolean, opcoes: OpcoesPress): void {
    this.aparencia.isPressed = isPressed
    this.forcarSetState()
    const { sonorizador, tipoBotao, getNotaHolder } = this.widget
    const { gerenciadorLayout } = sonorizador.ambiente
    if (!isPressed) {
      // Also after the setting was switched off under a held key.
      if (this.temBalao) gerenciadorLayout.ocultarBalaoNota(this)
      this.temBalao = false
      return
    }
    if (!(opcoes.customExibirBaloes ?? sonorizador.exibirBaloesBotoesPress)) return
    this.temBalao = true
    const x = sonorizador.getXBalaoExibirNotas(opcoes.customBotaoParaBaloesCoord ?? this)
    const texto = sonorizador.calcNotaExibirBalao(getNotaHolder())
    gerenciadorLayout.exibirBalaoNota(this, texto, TipoBotao.isBaixo(tipoBotao), x, sonorizador.getYBalaoExibirNotas())
  }
}
