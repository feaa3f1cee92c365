import type { Signal } from '@preact/signals'
import type { Microssegundos, Milissegundos, Segundos } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { RegiaoRegistro } from './RegiaoRegistro'
import type { RessincronizacaoParams } from './RessincronizacaoParams'
import type { TipoModoPlay } from './TipoModoPlay'

export interface OpcoesCarregarBotoes {
  /** What lies nearest to the middle of the view comes first. */
  ordenamentoEmPontoFocal?: boolean
  numSamplesCallbackEarly?: number
  onFimCarregamentoEarly?: (numFalhas: number) => void
  onFimCarregamentoCompleto?: (numFalhas: number) => void
}

/** A surface with a volume of its own. */
export interface SuperficieSom {
  readonly volume: Signal<number>
  setVolumeBotoesAtivos(): void
  pararTodosBotoes(): void
}

/** What the sound engine asks of a keyboard. */
export interface TecladoSom extends SuperficieSom {
  readonly isModoArpejadorAtivo: boolean
  readonly isRegioesAcordesToqueAtivo: boolean
  readonly vnModoTeclado: Signal<string>
  readonly mCamadasSonorizadoresSecundarios: Signal<ReadonlyMap<RegiaoRegistro, unknown>>
  getBotoesVisiveis(): BotaoState[]
  getTodosBotoesOrdemCarregar(): BotaoState[]
  carregarBotoes(botoes: readonly BotaoState[], removerRepetidas: boolean, opcoes?: OpcoesCarregarBotoes): void
  carregarTodosBotoes(): void
  setCamadaSom(regiao: RegiaoRegistro): void | Promise<void>
  removerCamadaSom(regiao: RegiaoRegistro): Promise<void>
}

/** The recorder, as notes reach it. */
export interface GravadorNotas {
  isGravando(): boolean
  gravarEventoNoteOn(
    isTeclado: boolean,
    noteValue: string,
    origem: number,
    volume: number,
    pan: number,
    opcoes: { idxAcordeAutoSeq: number | null; isTecladoSecundario: boolean | null; tsUsCustomizado?: Microssegundos },
  ): void
  gravarEventoNoteOff(isTeclado: boolean, noteValue: string, origem: number, opcoes: { isTecladoSecundario: boolean | null }): void
}

/** A rhythm loop or metronome, as muting sees it. */
export interface LooperSom {
  readonly vnIsExecutando: Signal<boolean>
  readonly vnVolume: Signal<number>
  setVolume(volume: number): void
}

export interface OpcoesRessincronizacao {
  paramsLooperRitmos?: RessincronizacaoParams | null
  paramsLooperMetronomo?: RessincronizacaoParams | null
}

/** Rhythm loop and metronome as one body: they start, pause and change their tempo together. */
export interface RitmosSom {
  /** Starts anew what plays, and what is forced to. Answers when it will sound, on the effects player's clock. */
  ressincronizarPlayersV2(opcoes?: OpcoesRessincronizacao): Promise<Segundos>
  /** What plays goes on with the settings as they are now. */
  recarregarLoopersNovosParams(): Promise<void>
  pausarAudioLoopers(): void
  resumirAudioLoopers(): void
}

/**
 * What the sound engine needs of the rooms built on it. Each is asked for when it is needed, because most exist only later;
 * what doesn't exist is null.
 */
export interface ServicosSom {
  getTeclado(): TecladoSom | null
  getTecladoSecundario(): TecladoSom | null
  /** The bass board, or the plate in its place. */
  getBaixaria(): SuperficieSom | null
  getGravador(): GravadorNotas | null
  /** Rhythm loop, then metronome. */
  getLoopers(): readonly LooperSom[]
  getRitmos(): RitmosSom | null
  getModoPlay(): TipoModoPlay
  /** The region for which the instrument dialog was last opened. */
  getRegiaoDialogInstrumentos(): RegiaoRegistro
  isSistemaFreeBass(): boolean
  /** The recording player plays, or the automatic chords run. */
  isReproduzindo(): boolean
  isMidiConectado(): boolean
  /** Ends a running recording and offers to save it. */
  pararGravacao(): void
  /** Loads the keys that a playing piece needs. */
  carregarBotoesReprodutorAtual(): void
  /** A toast; a new instrument counts for the rating prompt and the like. */
  onTrocouRegistro(idRegistro: string, motivo: string): void
  /** The player has used something well: the rating prompt counts it. */
  onAcaoUtil(): void
  /** Shows the loading dialog for at most `limite`; answers what hides it, or null when one shows already. */
  exibirCarregando(texto: string | null, limite: Milissegundos): (() => void) | null
}

/** An instrument that stands alone: it plays, and nothing else is there. */
export const SEM_SERVICOS: ServicosSom = {
  getTeclado: () => null,
  getTecladoSecundario: () => null,
  getBaixaria: () => null,
  getGravador: () => null,
  getLoopers: () => [],
  getRitmos: () => null,
  getModoPlay: () => 'MODO_1_ROW_TECLAS',
  getRegiaoDialogInstrumentos: () => 'TECLADO',
  isSistemaFreeBass: () => false,
  isReproduzindo: () => false,
  isMidiConectado: () => false,
  pararGravacao: () => {},
  carregarBotoesReprodutorAtual: () => {},
  onTrocouRegistro: () => {},
  onAcaoUtil: () => {},
  exibirCarregando: () => () => {},
}
