import { signal } from '@preact/signals'
import type { Ponto } from '../foundation/geometria'
import { limitar } from '../foundation/limitar'
import { calcVolComPan } from '../foundation/medidas'
import type { Microssegundos, Milissegundos, Parar } from '../foundation/unidades'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import { AjustesSonorizador } from './AjustesSonorizador'
import type { AmbienteTeclado } from './AmbienteTeclado'
import type { BotaoState } from './BotaoState'
import { CamadaSomSonorizador } from './CamadaSomSonorizador'
import { montarListaContainersCarregar, porDistancia, semNotasRepetidas } from './carregamentoSamples'
import type { DetectorColisaoBotoes } from './DetectorColisaoBotoes'
import type { EventoPonteiro } from './EventoPonteiro'
import type { NotaHolder } from './NotaHolder'
import type { NotaRepeticaoHolder } from './NotaRepeticaoHolder'
import type { PreferencesHolder } from './PreferencesHolder'
import { TipoBotao } from './TipoBotao'
import type { TipoModoMonofonico } from './TipoModoMonofonico'
import { TipoNotacao } from './TipoNotacao'
import type { Toque } from './Toque'

const ORIGEM_DEDO = 1
const MS_PEDAL_PADRAO: Milissegundos = 1200
/** Layers sound together, so each of them plays a little softer. */
const FATOR_COM_CAMADAS = 0.7
const VOL_MIN_MAX = [0, 1] as const
/** So long before its time a note goes to the sampler, which begins it exactly then, however busy the page is. */
const ANTECEDENCIA: Milissegundos = 50

export interface OpcoesParar {
  forcarMsFade?: Milissegundos | null
  pointerEventTimeStamp?: Microssegundos | null
  /** Releases the button from every finger and everybody else who holds it. */
  todosOsToques?: boolean
}

export interface OpcoesCarregar {
  ordenamentoEmPontoFocal?: boolean
  /** After so many answers the early callback runs. */
  numSamplesCallbackEarly?: number | null
  onFimCarregamentoEarly?: ((numFalhas: number) => void) | null
  onFimCarregamentoCompleto?: ((numFalhas: number) => void) | null
}

/**
 * What every playable area shares: its buttons, hold and one-key modes, sound layers,
 * and the road from a finger's press to the buttons that it sounds.
 */
export abstract class SonorizadorMixin extends AjustesSonorizador {
  readonly listaBotoes: BotaoState[] = []
  readonly mapBotoesPorNumero = new Map<number, BotaoState>()
  /** Every press that has not ended, hold mode's included. */
  readonly toques = new Set<Toque>()

  readonly vnPosY = signal(0)
  readonly vnIsHoldModeAtivo = signal(false)
  readonly vnIsMonofonicModeAtivo = signal<TipoModoMonofonico>('DESLIGADO')
  readonly mCamadasSonorizadoresSecundarios = signal<ReadonlyMap<RegiaoRegistro, CamadaSomSonorizador>>(new Map())
  readonly vnTransposicao = signal(0)
  /** Bumped when the whole surface has to be drawn anew for a reason that no signal tells. */
  readonly vnRedesenhar = signal(0)
  /** Bumped when `botoesMudados` has gained a button. */
  readonly vnBotoesMudados = signal(0)
  /** Buttons whose look changed since the view last drew them; the view empties it. */
  readonly botoesMudados = new Set<BotaoState>()

  protected readonly aoEncerrar: Parar[] = []
  private readonly vnDeltaX = signal(0)
  constructor(
    readonly ambiente: AmbienteTeclado,
    preferencesHolder: PreferencesHolder,
    /** Set when this surface is itself a sound layer of another one. */
    readonly regiaoCamadaSomSecundaria: RegiaoRegistro | null = null,
  ) {
    super(preferencesHolder)
    // Notes that only hold mode kept must not outlive it.
    this.aoEncerrar.push(
      this.vnIsHoldModeAtivo.subscribe(isAtivo => {
        if (!isAtivo) this.pararToques({}, ({ pointer, botao, detector }) => !detector.isDedoSobre(pointer, botao))
      }),
    )
  }

  /** Bass surfaces write notes in their own way. */
  readonly isBaixaria: boolean = false
  /** Keys beyond the sampled range play the nearest sample at another speed. */
  readonly permiteExtensaoSynth: boolean = true
  /** What the recorder notes of a second keyboard; null on every other surface. */
  readonly isTecladoSecundarioParaGravacao: boolean | null = null

  /** The tracker that hears the fingers now. */
  abstract get detectorColisaoBotoes(): DetectorColisaoBotoes
  abstract getBotoesVisiveis(): BotaoState[]
  abstract getRegiaoRegistroParaTeclado(): RegiaoRegistro
  abstract getXBalaoExibirNotas(botao: BotaoState): number
  abstract getYBalaoExibirNotas(): number
  /** The place around which samples are loaded first. */
  abstract getPontoFocalCarregamentoSamples(): Ponto
  protected abstract getPosicaoBotao(botao: BotaoState): Ponto
  protected abstract criarSonorizadorCamada(regiao: RegiaoRegistro): SonorizadorMixin

  /** Scroll position: added to every button's x. */
  get deltaXSonorizador(): number {
    return this.vnDeltaX.value
  }
  protected set deltaXSonorizador(x: number) {
    this.vnDeltaX.value = x
  }
  getBotaoByNumero(numero: number): BotaoState | null {
    return this.mapBotoesPorNumero.get(numero) ?? null
  }

  getNumeroBotaoParaGravacao(botao: BotaoState): number {
    return botao.widget.numero
  }

  getVolMinMax(): readonly [number, number] {
    return VOL_MIN_MAX
  }

  get isSonorizadorCamadaSom(): boolean {
    return this.regiaoCamadaSomSecundaria !== null
  }

  temCamadaSom2Ou3Ativada(): boolean {
    return this.mCamadasSonorizadoresSecundarios.value.size > 0
  }

  /** A finger presses a button. The sound comes first; everything else can wait. */
  executarBotao(
    evento: EventoPonteiro,
    botao: BotaoState,
    { executarSom = true, permitirGravarEvento = true }: { executarSom?: boolean; permitirGravarEvento?: boolean } = {},
  ): void {
    const { pointer, pressure, timeStamp } = evento
    const detector = this.detectorColisaoBotoes
    const toque: Toque = { pointer, botao, detector, repeticoes: [], atrasos: [] }
    this.ambiente.gerenciadorLayout.contBotoesPressionados++
    botao.setIsPressedState(true, ORIGEM_DEDO, {
      detentor: toque,
      executarSom,
      permitirGravarEvento,
      pressure,
      permitirVibrar: true,
      timestamp: timeStamp,
    })
    botao.toques.push(toque)
    this.toques.add(toque)
    detector.mapBotaoPorDevice.set(pointer, botao)
    detector.devicesAtivos.add(pointer)
    const repeticoes = botao.mapRepeticoesPorPointer.get(pointer)
    if (repeticoes && executarSom) this.executarRepeticoes(toque, repeticoes[1], pressure)
  }

  /** A finger leaves a button: what its press started ends, and nothing else. */
  pararBotao(pointer: number, botao: BotaoState, { todosOsToques = false, ...opcoes }: OpcoesParar = {}): void {
    for (const toque of [...botao.toques]) if (todosOsToques || toque.pointer === pointer) this.encerrarToque(toque, opcoes)
    if (todosOsToques && botao.isPressed)
      botao.setIsPressedState(false, ORIGEM_DEDO, { soltarDeTodos: true, permitirVibrar: true, forcarMsFade: opcoes.forcarMsFade })
  }

  /** Releases every finger's notes, those that hold mode keeps included; with the flag also those that playback or another room holds. */
  pararTodosBotoes({ forcarIterarTodosBotoesSonorizador = false }: { forcarIterarTodosBotoesSonorizador?: boolean } = {}): void {
    this.pararToques()
    this.detectorColisaoBotoes.esquecerDedos()
    if (forcarIterarTodosBotoesSonorizador)
      for (const botao of this.listaBotoes) if (botao.isPressed) this.pararBotao(0, botao, { todosOsToques: true })
  }

  /** Ends the presses that a condition picks, or all of them. */
  pararToques(opcoes: OpcoesParar = {}, isEscolhido: (toque: Toque) => boolean = () => true): void {
    for (const toque of [...this.toques]) if (isEscolhido(toque)) this.encerrarToque(toque, opcoes)
  }

  /** Every press ends here, whoever ends it. */
  protected encerrarToque(toque: Toque, { forcarMsFade = null, pointerEventTimeStamp = null }: OpcoesParar): void {
    const { pointer, botao, detector, repeticoes, atrasos } = toque
    const { gerenciadorLayout } = this.ambiente
    this.toques.delete(toque)
    botao.toques.splice(botao.toques.indexOf(toque), 1)
    botao.mapRepeticoesPorPointer.delete(pointer)
    if (detector.mapBotaoPorDevice.get(pointer) === botao) {
      detector.mapBotaoPorDevice.delete(pointer)
      detector.devicesAtivos.delete(pointer)
    }
    gerenciadorLayout.contBotoesPressionados = Math.max(0, gerenciadorLayout.contBotoesPressionados - 1)
    for (const atraso of atrasos) clearTimeout(atraso)
    const opcoes = { detentor: toque, permitirVibrar: true, forcarMsFade, timestamp: pointerEventTimeStamp }
    botao.setIsPressedState(false, ORIGEM_DEDO, opcoes)
    for (const alvo of repeticoes) alvo.setIsPressedState(false, ORIGEM_DEDO, opcoes)
  }

  private executarRepeticoes(toque: Toque, repeticoes: readonly NotaRepeticaoHolder[], pressure: number): void {
    const inicio = this.ambiente.soundBank.soundPlayerVK.relogio
    for (const { deltaSemitons, msAtraso } of repeticoes) {
      const alvo = this.getBotaoByNumero(toque.botao.widget.numero + deltaSemitons)
      if (!alvo || alvo === toque.botao) continue
      const quando = msAtraso ? inicio + msAtraso / 1000 : 0
      const tocar = () => {
        toque.repeticoes.push(alvo)
        alvo.setIsPressedState(true, ORIGEM_DEDO, { detentor: toque, pressure, permitirVibrar: true, quando })
      }
      if (msAtraso && msAtraso > ANTECEDENCIA) toque.atrasos.push(setTimeout(tocar, msAtraso - ANTECEDENCIA))
      else tocar()
    }
  }

  /** Volume of a new note. Pressure counts only where the player has calibrated it. */
  calcVolume(pressure: number): number {
    const { calibracaoPressaoVal } = this.ambiente.gerenciadorAudio
    const fator = calibracaoPressaoVal > 0 ? pressure * calibracaoPressaoVal : 1
    const volume = limitar(this.volume.peek() * fator, 0, 1)
    return this.mCamadasSonorizadoresSecundarios.peek().size > 0 || this.isSonorizadorCamadaSom ? volume * FATOR_COM_CAMADAS : volume
  }

  getMsFadeFinal(registro: Registro): Milissegundos {
    const { vnIsPedalAtivo, msDuracaoPedalSustain } = this.ambiente.gerenciadorAudio
    if (vnIsPedalAtivo.peek()) return msDuracaoPedalSustain === -1 ? MS_PEDAL_PADRAO : msDuracaoPedalSustain
    return this.sustain === -1 ? registro.getMsFadeDefault() : this.sustain
  }

  /** Gives the notes that sound now the surface's present volume and pan. */
  setVolumeBotoesAtivos(): void {
    const registro = this.ambiente.soundBank.mapRegistrosAtuais.peek().get(this.getRegiaoRegistroParaTeclado())
    // As loud as a note that begins now.
    const volume = this.calcVolume(1) * (registro?.getPreVolFactor() ?? 1)
    const { a: esquerda, b: direita } = calcVolComPan(this.pan, volume)
    for (const { futureStreamId } of this.listaBotoes)
      if (futureStreamId !== null) this.ambiente.soundBank.soundPlayerVK.setVolume(futureStreamId, esquerda, direita, volume, this.pan)
  }

  /** Adds an instrument that sounds with every press. Its samples are loaded when its register is chosen. */
  setCamadaSom(regiao: RegiaoRegistro): void {
    const camadas = this.mCamadasSonorizadoresSecundarios
    if (this.isSonorizadorCamadaSom || camadas.peek().has(regiao)) return
    const nova = new CamadaSomSonorizador(`camada regiao ${regiao}`, this.criarSonorizadorCamada(regiao))
    camadas.value = new Map(camadas.peek()).set(regiao, nova)
  }

  async removerCamadaSom(regiao: RegiaoRegistro): Promise<void> {
    const camadas = new Map(this.mCamadasSonorizadoresSecundarios.peek())
    const camada = camadas.get(regiao)
    if (!camada) return
    for (const botao of camada.sonorizador.listaBotoes)
      botao.setIsPressedState(false, ORIGEM_DEDO, { soltarDeTodos: true, chamarCallbacks: false })
    camadas.delete(regiao)
    this.mCamadasSonorizadoresSecundarios.value = camadas
    camada.sonorizador.dispose()
    const { soundBank } = this.ambiente
    const idBanco = soundBank.mapIdsSoundBank.get(regiao)
    if (idBanco === undefined) return
    await soundBank.descarregarSamples([idBanco])
    soundBank.setRegistroAtualByRegiao(null, regiao)
  }

  /** Nothing of this surface can be heard: neither it nor any of its layers has a volume. */
  isSemVolume(): boolean {
    if (this.volume.value > 0) return false
    return [...this.mCamadasSonorizadoresSecundarios.value.values()].every(c => c.sonorizador.volume.value === 0)
  }

  /** Gives a muted surface its default volume and pan back. The mixer does it before the player's eyes, where there is one. */
  restaurarVolume(): void {
    const { abrirMixerRestaurando } = this.ambiente
    if (abrirMixerRestaurando) {
      abrirMixerRestaurando(this)
      return
    }
    this.volume.value = this.preferencesHolder.prefVolume.restoreDefault()
    this.pan = this.preferencesHolder.prefPan.restoreDefault()
    this.setVolumeBotoesAtivos()
  }

  /** What the screen recorder notes: the settings that differ from those it noted last, or null. */
  getProperties(anteriores: Readonly<Record<string, unknown>>): Record<string, unknown> | null {
    const mudadas = Object.entries(this.getPropriedadesAtuais()).filter(([chave, valor]) => anteriores[chave] !== valor)
    return mudadas.length > 0 ? Object.fromEntries(mudadas) : null
  }

  protected getPropriedadesAtuais(): Record<string, unknown> {
    return {
      'vnExibirNotas.value': this.vnExibirNotas.peek(),
      exibirOitavaNotas: this.exibirOitavaNotas,
      realcarBotoesPress: this.realcarBotoesPress,
      exibirBaloesBotoesPress: this.exibirBaloesBotoesPress,
    }
  }

  // Samples

  /** Loads what the buttons and their sound layers need; the layers come last. */
  carregarBotoes(
    botoes: readonly BotaoState[],
    removerRepetidas: boolean,
    {
      ordenamentoEmPontoFocal = false,
      numSamplesCallbackEarly = null,
      onFimCarregamentoEarly = null,
      onFimCarregamentoCompleto = null,
    }: OpcoesCarregar = {},
  ): void {
    const { soundBank } = this.ambiente
    const escolhidos = removerRepetidas ? semNotasRepetidas(botoes) : botoes
    const ordenados = ordenamentoEmPontoFocal
      ? porDistancia(escolhidos, this.getPontoFocalCarregamentoSamples(), b => this.getPosicaoBotao(b))
      : escolhidos
    const gemeos = [...this.mCamadasSonorizadoresSecundarios.peek().values()].flatMap(({ sonorizador }) =>
      ordenados.flatMap(({ widget }) => sonorizador.listaBotoes[widget.idxNaLista] ?? []),
    )
    const pedidos = montarListaContainersCarregar(soundBank, [...ordenados, ...gemeos])
    soundBank.carregarSamples(pedidos, null, falhas => onFimCarregamentoCompleto?.(falhas), {
      numSamplesCallbackEarly: numSamplesCallbackEarly === null ? null : Math.min(numSamplesCallbackEarly, pedidos.length),
      onFimCarregamentoEarly,
    })
  }

  carregarTodosBotoes({ carregarVisiveiPrimeiro = true, ...opcoes }: OpcoesCarregar & { carregarVisiveiPrimeiro?: boolean } = {}): void {
    this.carregarBotoes(this.getTodosBotoesOrdemCarregar({ visiveisPrimeiro: carregarVisiveiPrimeiro }), false, opcoes)
  }

  carregarBotoesVisiveis(opcoes: OpcoesCarregar = {}): void {
    this.carregarBotoes(this.getBotoesVisiveis(), false, opcoes)
  }

  /** Answers with the number of samples that could not be loaded. */
  carregarBotoesComAwaitCarregamentoCompleto(botoes: readonly BotaoState[]): Promise<number> {
    return new Promise(onFimCarregamentoCompleto => this.carregarBotoes(botoes, true, { onFimCarregamentoCompleto }))
  }

  getTodosBotoesOrdemCarregar({ visiveisPrimeiro = true }: { visiveisPrimeiro?: boolean } = {}): BotaoState[] {
    return visiveisPrimeiro ? semNotasRepetidas([...this.getBotoesVisiveis(), ...this.listaBotoes]) : [...this.listaBotoes]
  }

  // Note names

  /** A balloon names its note even where the keys name only each octave's first. */
  calcNotaExibirBalao(nota: NotaHolder): string {
    const primeiro = this.listaBotoes[0]
    const isTeclado = primeiro !== undefined && TipoBotao.isTeclado(primeiro.widget.tipoBotao)
    const notacao = isTeclado ? TipoNotacao.getNotacao(this.tipoNotacao, false) : this.tipoNotacao
    return nota.toNotaExibirStr(notacao, this.exibirOitavaNotas, { sonorizador: this })
  }

  // Drawing

  /** A button looks different: the view draws it again in its next frame. */
  marcarBotao(botao: BotaoState): void {
    this.botoesMudados.add(botao)
    this.vnBotoesMudados.value++
  }

  forcarSetState(): void {
    this.vnRedesenhar.value++
  }

  dispose(): void {
    this.pararTodosBotoes({ forcarIterarTodosBotoesSonorizador: true })
    for (const { sonorizador } of this.mCamadasSonorizadoresSecundarios.peek().values()) sonorizador.dispose()
    for (const parar of this.aoEncerrar.splice(0)) parar()
  }
}
