/*
 * Describes the settings pages as data: each entry joins a number, a title, an icon and the
 * component that draws the page from the dialog's state. Titles are functions, so the text is
 * looked up when it is asked for and not when the module loads. A page has to be found by its
 * indice and not by its place in the array, since the numbers have gaps: page 6 stands at position
 * 5.
 */
import type { ComponentType } from 'preact'
import { Strings } from '../texts/Strings'
import type { NomeIcone } from '../ui/icones/desenhos'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { PageAudioConfigGeraisWidget } from './PageAudioConfigGerais'
import { PageCreditosConfigGeraisWidget } from './PageCreditosConfigGerais'
import { PageDicasETruquesConfigGeraisWidget } from './PageDicasETruquesConfigGerais'
import { PageGeralConfigGeraisWidget } from './PageGeralConfigGerais'
import { PageLoopsMetronomoAutoBassConfigGeraisWidget } from './PageLoopsMetronomoAutoBassConfigGerais'
import { PageMidiConfigGeraisWidget } from './PageMidiConfigGerais'
import { PageModoAprendizagemConfigGeraisWidget } from './PageModoAprendizagemConfigGerais'

export interface PaginaAjustes {
  /** What callers ask for. The numbers between belong to pages that this edition doesn't have. */
  readonly indice: number
  readonly getTitulo: () => string
  /**
   * Set for page 0 alone, so a reader needs getTitulo to fall back on.
   */
  readonly getTituloMenu?: () => string
  readonly icone: NomeIcone
  readonly Vista: ComponentType<{ dialog: DialogConfigGeraisState }>
}

/**
 * The last entry below takes its number from here, so callers that ask for the credits and the
 * page itself can't drift apart.
 */
export const PAGINA_CREDITOS = 8

/**
 * A new page must not renumber the others, because callers hold on to these numbers.
 */
export const PAGINAS_AJUSTES: readonly PaginaAjustes[] = [
  {
    indice: 0,
    getTitulo: () => Strings.titDialogConfigGeraisPageGeral,
    getTituloMenu: () => Strings.titDialogConfigGeraisPageGeralLeft,
    icone: 'settings',
    Vista: PageGeralConfigGeraisWidget,
  },
  {
    indice: 1,
    getTitulo: () => Strings.titDialogConfigGeraisPageDicasETruques,
    icone: 'question-mark',
    Vista: PageDicasETruquesConfigGeraisWidget,
  },
  { indice: 2, getTitulo: () => Strings.titDialogConfigGeraisPageAudio, icone: 'equalizer', Vista: PageAudioConfigGeraisWidget },
  {
    indice: 3,
    getTitulo: () => Strings.titDialogConfigGeraisPageLoopsEMetronomo,
    icone: 'drum',
    Vista: PageLoopsMetronomoAutoBassConfigGeraisWidget,
  },
  {
    indice: 4,
    getTitulo: () => Strings.titDialogConfigGeraisPageModoAprendizagem,
    icone: 'open-book',
    Vista: PageModoAprendizagemConfigGeraisWidget,
  },
  { indice: 6, getTitulo: () => Strings.titDialogConfigGeraisPageMidi, icone: 'midi-port', Vista: PageMidiConfigGeraisWidget },
  { indice: PAGINA_CREDITOS, getTitulo: () => Strings.rotuloCreditos, icone: 'info', Vista: PageCreditosConfigGeraisWidget },
]
