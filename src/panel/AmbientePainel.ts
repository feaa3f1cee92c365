import { type ReadonlySignal, type Signal, signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import type { Tamanho } from '../foundation/geometria'
import { type TamanhoTela, vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { OnlyOnePointerGroup } from '../ui/OnlyOnePointerRecognizer'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import type { ComandosPainel } from './comandosPainel'
import type { PintorPainel } from './PintorPainel'
import { PintorPainelSimples } from './PintorPainelSimples'

export interface AudioDoPainel {
  readonly vnBpm: Signal<number>
  /** A chosen tempo takes effect. */
  setBpm(bpm: number): Promise<void>
  readonly vnIsPedalAtivo: ReadonlySignal<boolean>
  setPedalIsAtivo(isAtivo: boolean): void
}

/** Views of other rooms that stand in the panel's row. */
export interface VistasDoPainel {
  /** Scrolls a keyboard: `PainelCentral2State.kMoverTeclado` or `kMoverTecladoSecundario` is its key. */
  moverTeclado?: (opcoes: OpcoesMoverTeclado) => ComponentChild
}

export interface OpcoesMoverTeclado {
  chave: ChaveEstado<object>
  teclado: TecladoPianoState
  size: Tamanho
  exibirBtnsOitavas: boolean
  sizeBtnsOitava: Tamanho | null
  /** Where the track lies in the box: −1 is its top, 1 its bottom. */
  alignmentYSlider: -1 | 1
  alignmentYBtnsOitava: number | null
}

export interface LayoutDoPainel {
  readonly vnModoPlay: ReadonlySignal<TipoModoPlay>
  /** False hides the buttons while the splash stands, true fades them in, null leaves them alone. */
  readonly vnExibirBtnsUISplashScreen?: ReadonlySignal<boolean | null>
  /** Sizes a keyboard's keys with an animation. Without it the keys jump to the next size. */
  onTapTamBotoes?(aumentar: boolean, regiao: 'TECLADO' | 'TECLADO_SECUNDARIO'): void
}

/** What panel and plate ask of the rooms around them. */
export interface AmbientePainel {
  readonly vnTamanhoTela: ReadonlySignal<TamanhoTela>
  readonly dialogs: RegistroDialogs
  readonly audio: AudioDoPainel
  readonly mapRegistrosAtuais: ReadonlySignal<ReadonlyMap<RegiaoRegistro, Registro>>
  readonly layout: LayoutDoPainel
  readonly teclado: TecladoPianoState | null
  /** How everything looks. A theme brings another one. */
  readonly vnPintor: Signal<PintorPainel>
  readonly comandos: Signal<ComandosPainel>
  readonly vistas: VistasDoPainel
  /** Plate and panel take one finger at a time between them. */
  readonly grupoPonteiro: OnlyOnePointerGroup
  logBotaoPCClicado(qual: string): void
}

/** Fills in what a caller doesn't have. */
export function criarAmbientePainel(
  servicos: Pick<AmbientePainel, 'dialogs' | 'audio' | 'mapRegistrosAtuais' | 'layout' | 'teclado'> & Partial<AmbientePainel>,
): AmbientePainel {
  return {
    vnTamanhoTela,
    vnPintor: signal<PintorPainel>(new PintorPainelSimples()),
    comandos: signal<ComandosPainel>({}),
    vistas: {},
    grupoPonteiro: new OnlyOnePointerGroup(),
    logBotaoPCClicado: () => {},
    ...servicos,
  }
}
