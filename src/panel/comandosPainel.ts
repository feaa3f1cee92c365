import type { ReadonlySignal } from '@preact/signals'
import type { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Ancora } from '../ui/Ancora'
import type { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { TipoEstadoLedBtn } from './TipoEstadoLedBtn'

export interface MetronomoDoPainel {
  readonly vnIsExecutando: ReadonlySignal<boolean>
  /** −1 while it stands, then one more at every tick. It never starts anew at a bar. */
  readonly vnContadorTicks: ReadonlySignal<number>
  iniciar(): void
}

/** The rhythm as panel and display show it. */
export interface RitmoDoPainel {
  readonly vnIsExecutando: ReadonlySignal<boolean>
  /** Name of the current loop. */
  readonly vnNomeLoop: ReadonlySignal<string>
  readonly vnTemVirada: ReadonlySignal<boolean>
  readonly vnEstadoVirada: ReadonlySignal<TipoEstadoLedBtn>
  /** Beat of the bar, from 1; 0 while nothing plays. */
  readonly vnBeat: ReadonlySignal<number>
  /** Beats that the display shows for a bar: 3 or 4. */
  readonly vnNumTemposBeatBar: ReadonlySignal<number>
  /** Bar within its group of four; −1 while a fill sounds. */
  readonly vnCompasso: ReadonlySignal<number>
  /** Starts or stops it. A dialog that this needs opens at the anchor. */
  alternar(ancora: Ancora | null): void
  /** False while a fill is under way. */
  agendarVirada(): boolean
}

export type EstadoReprodutor = 'PARADO' | 'REPRODUZINDO' | 'PAUSADO'

/** Recorder and players. */
export interface TransporteDoPainel {
  /** State of the player of recordings, not of songs. */
  readonly vnEstadoReprodutor: ReadonlySignal<EstadoReprodutor>
  readonly vnIsGravando: ReadonlySignal<boolean>
  /** The player of songs while one is chosen, else that of recordings. */
  getReprodutorAtual(): { readonly estado: EstadoReprodutor; pausar(): void; resumir(): void }
  exibirAbrirGravacao(): void
  iniciarGravacao(): void
  /** Ends the recording and asks for its name. */
  encerrarGravacaoESalvar(): void
  /** Stops playing and gives the screen back. */
  pararReproducao(): void
  gravarEventoVirada(): void
}

export interface DicasDoPainel {
  exibirTip(idTip: string): void
  exibirTipsMenuMaisOpcoes(): void
  exibirTipBtnPedal(): void
  /** Forgets which tips were shown and begins with the panel's. */
  recomecar(): void
}

export interface AtualizacoesDoPainel {
  readonly vnTemAtualizacao: ReadonlySignal<boolean>
  /** Shows what is new; reloads when the player agrees. */
  abrir(): void
}

export interface OpcoesAbrirLoops {
  btnAncoraCustom?: Ancora | null
  customTipoLadoDialog?: TipoLadoDialog
  customSizeDialog?: { width: number; height: number }
  customExibirSessaoInstrumentosRecomendados?: boolean
}

export interface OpcoesAbrirInstrumentos {
  ancora: Ancora | null
  regiao: RegiaoRegistro
  /** The bank that the list opens at. */
  focarBancoSomIdInicial: string | null
}

/**
 * What the panel's buttons start. Start-up fills it in; whatever is missing disables its button, which then says so.
 * Dialogs anchor themselves at `PainelCentral2State.getBtnWidgetAncoraDialogs(record)`.
 */
export interface ComandosPainel {
  /** The gallery; given a family, it begins with an instrument of that family. */
  abrirGaleria?: (categoria?: CategoriaSuperiorInstrumentos) => void
  abrirMetronomo?: () => void
  abrirMixer?: () => void
  abrirAjustesLayout?: () => void
  abrirFeedback?: () => void
  /** The general settings, at one of their pages. */
  abrirConfigGerais?: (idxPage?: number) => void
  abrirMidi?: () => void
  abrirExibirNotas?: () => void
  /** Opens at one of its pages; without one, at that of the last time. */
  abrirModoAprendizagem?: (idxPageInicial?: number) => void
  entrarModoApresentacao?: () => void
  abrirModosPlay?: () => void
  abrirModoEscala?: () => void
  abrirArpejador?: () => void
  abrirLoops?: (opcoes: OpcoesAbrirLoops) => void
  abrirInstrumentos?: (opcoes: OpcoesAbrirInstrumentos) => void
  metronomo?: MetronomoDoPainel
  ritmo?: RitmoDoPainel
  transporte?: TransporteDoPainel
  dicas?: DicasDoPainel
  atualizacoes?: AtualizacoesDoPainel
}

export type NomeComando = keyof ComandosPainel
