import { type ReadonlySignal, signal } from '@preact/signals'
import type { ComponentType } from 'preact'
import type { Microssegundos, Milissegundos, NumeroTecla, Segundos, SoundKey } from '../foundation/unidades'
import { cancelarVibracao, vibrarConstante, vibrarPulsar } from '../foundation/vibracao'
import { type TamanhoTela, vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { ContainerLoadSound } from '../sound/ContainerLoadSound'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import type { BotaoState } from './BotaoState'
import type { EventoPonteiro } from './EventoPonteiro'
import type { SonorizadorMixin } from './SonorizadorMixin'
import type { TecladoPianoState } from './TecladoPianoState'
import type { TipoEstiloLabelExibirNotas } from './TipoEstiloLabelExibirNotas'
import type { OrientacaoDispositivo, TipoRotacaoNotas } from './TipoRotacaoNotas'

/** A sounding note as the sound bank answered it; −1 when nothing sounds. */
export type StreamTocando = number

/** The part of the sound bank that surfaces call. */
export interface SomDoTeclado {
  readonly soundPlayerVK: {
    /** The clock on which `quando` is given. */
    readonly relogio: Segundos
    setVolume(stream: StreamTocando, leftVol: number, rightVol: number, volume: number, pan: number): void
    stopTodosFadesComFade(msFade: Milissegundos): void
  }
  readonly mapIdsSoundBank: ReadonlyMap<RegiaoRegistro, string>
  readonly mapRegistrosAtuais: ReadonlySignal<ReadonlyMap<RegiaoRegistro, Registro>>
  playSound(
    idBanco: string,
    soundKey: SoundKey,
    tipoTrack: 'TECLADO' | 'BAIXOS',
    numeroBotao: number,
    origem: number,
    volume: number,
    pan: number,
    loop: number,
    permiteExtensaoSynth: boolean,
    registro: Registro,
    sistemaBaixaria: null,
    volMinMax: readonly [number, number],
    opcoes: { permitirGravarEvento: boolean; isTecladoSecundario: boolean | null; quando?: Segundos },
  ): StreamTocando
  stopSound(
    stream: StreamTocando | null,
    numeroBotao: number,
    tipoTrack: 'TECLADO' | 'BAIXOS',
    origem: number,
    opcoes: { msFade: Milissegundos; permitirGravarEvento: boolean; isTecladoSecundario: boolean | null },
  ): void
  /** Lowest and highest key of a register that have a sample of their own. */
  getRangeSoundKeysMinMaxSynth(registro: Registro): readonly [min: SoundKey, max: SoundKey]
  carregarSamples(
    pedidos: readonly ContainerLoadSound[],
    onCarregou: ((pedido: ContainerLoadSound) => void) | null,
    onFim: (numFalhas: number) => void,
    opcoes?: { numSamplesCallbackEarly?: number | null; onFimCarregamentoEarly?: ((numFalhas: number) => void) | null },
  ): void
  descarregarSamples(idsBancos: readonly string[]): Promise<void>
  setRegistroAtualByRegiao(registro: null, regiao: RegiaoRegistro): void
}

/** The part of the audio manager that surfaces read. */
export interface AudioDoTeclado {
  /** Finger pressure counts only above 0. */
  readonly calibracaoPressaoVal: number
  readonly vnIsPedalAtivo: ReadonlySignal<boolean>
  /** Release time under the pedal; −1 when the player chose none. */
  readonly msDuracaoPedalSustain: Milissegundos
}

/** The part of the layout manager that surfaces use. */
export interface LayoutDoTeclado {
  /** Buttons that fingers hold, on all surfaces. */
  contBotoesPressionados: number
  readonly vnModoPlay: ReadonlySignal<TipoModoPlay>
  /** While the layout is edited the keys do not sound. */
  readonly vnIsEditandoLayout: ReadonlySignal<boolean>
  readonly vnEstiloLabelExibirNotas: ReadonlySignal<TipoEstiloLabelExibirNotas>
  readonly vnFontFamilyEstiloLabelExibirNotas: ReadonlySignal<string>
  readonly vnTipoRotacaoNotas: ReadonlySignal<TipoRotacaoNotas>
  readonly vnOrientacaoDispositivo: ReadonlySignal<OrientacaoDispositivo>
  /** Top of the control panel, above the keyboard. */
  getTopPC(): number
  exibirBalaoNota(dono: object, texto: string, inverterY: boolean, x: number, y: number): void
  ocultarBalaoNota(dono: object): void
}

export interface Vibracao {
  vibrarPulsar(): void
  vibrarConstante(): void
  cancelarVibracao(): void
}

/** Tremolo that follows the fingers, as bellows do. */
export interface DinamicasFole {
  onPointerDown(evento: EventoPonteiro, botao: BotaoState): void
  onPointerMove(evento: EventoPonteiro): void
  onPointerUpOuCancel(evento: EventoPonteiro): void
}

/** Lessons and the presentation mode hear every press and release, after it has sounded. */
export type OuvinteBotao = (botao: BotaoState, isPressed: boolean, timestamp: Microssegundos | null) => void

/** Plays the held keys one after another. */
export interface ArpejadorDoTeclado {
  onTeclasPressionadasChanged(
    isPressed: boolean,
    opcoes: { numNovoBotaoPress?: NumeroTecla; incluirCustomBotoes?: readonly NumeroTecla[] },
  ): void
  setTravarNotas(travar: boolean): void
}

/** Draws the chord keyboard over the keys of a keyboard that plays chords. */
export type VistaTecladoAcordes = ComponentType<{ teclado: TecladoPianoState }>

/** What a sounding surface asks of the rooms around it. */
export interface AmbienteTeclado {
  /** The window that the keyboard lies in. */
  readonly vnTamanhoTela: ReadonlySignal<TamanhoTela>
  /** What the body's walls cover of each end of the keyboard. */
  readonly vnLarguraLados: ReadonlySignal<number>
  readonly soundBank: SomDoTeclado
  readonly gerenciadorAudio: AudioDoTeclado
  readonly gerenciadorLayout: LayoutDoTeclado
  readonly vibracao: Vibracao
  readonly ouvintesBotao: Set<OuvinteBotao>
  gerenciadorDinamicasFole: DinamicasFole | null
  /** A lesson is scrolling the keyboard: sliding fingers change nothing meanwhile. */
  isMovendoTecladoEmLicao: () => boolean
  criarArpejador: ((teclado: TecladoPianoState) => ArpejadorDoTeclado) | null
  /** Fetches the chord keyboard when a play mode first shows it. */
  carregarVistaAcordes: (() => Promise<VistaTecladoAcordes>) | null
  /** Opens the mixer, which gives a muted surface its volume back. Without one the surface does it by itself. */
  abrirMixerRestaurando: ((surdo: SonorizadorMixin) => void) | null
}

/** Fills in what a caller doesn't have: a keyboard plays with a sound bank alone. */
export function criarAmbienteTeclado(servicos: Pick<AmbienteTeclado, 'soundBank'> & Partial<AmbienteTeclado>): AmbienteTeclado {
  return {
    vnTamanhoTela,
    vnLarguraLados: signal(0),
    gerenciadorAudio: { calibracaoPressaoVal: -1, vnIsPedalAtivo: signal(false), msDuracaoPedalSustain: -1 },
    gerenciadorLayout: {
      contBotoesPressionados: 0,
      vnModoPlay: signal<TipoModoPlay>('MODO_1_ROW_TECLAS'),
      vnIsEditandoLayout: signal(false),
      vnEstiloLabelExibirNotas: signal<TipoEstiloLabelExibirNotas>('ROUND_RECT_MONO_SOMENTE_DO'),
      vnFontFamilyEstiloLabelExibirNotas: signal('FonteGeralPianoKorvel'),
      vnTipoRotacaoNotas: signal<TipoRotacaoNotas>('DESLIGADO'),
      vnOrientacaoDispositivo: signal<OrientacaoDispositivo>('PAISAGEM'),
      getTopPC: () => 0,
      exibirBalaoNota: () => {},
      ocultarBalaoNota: () => {},
    },
    vibracao: { vibrarPulsar, vibrarConstante, cancelarVibracao },
    ouvintesBotao: new Set(),
    gerenciadorDinamicasFole: null,
    isMovendoTecladoEmLicao: () => false,
    criarArpejador: null,
    carregarVistaAcordes: null,
    abrirMixerRestaurando: null,
    ...servicos,
  }
}
