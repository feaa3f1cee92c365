import { signal } from '@preact/signals'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../panel/TipoAjustesLayoutTecladoAbrirMusica'
import type { ItemGravacao } from './ItemGravacao'

/** What can be done with a song or recording, in the order of the buttons. */
export type TipoModoReproducao = 'MODO_APRENDIZAGEM' | 'MODO_MAGIC' | 'MODO_PIANO_NORMAL'

export type AbrirMusicaNoModo = (
  item: ItemGravacao,
  /** Ticks a quarter note, where they differ from the file's own. */
  forcarCustomPPQMidi: number | null,
  ajuste: TipoAjustesLayoutTecladoAbrirMusica,
) => void

/** Each room brings the mode that it can open songs in. What is missing has no button. */
export const vnModosAbrirMusica = signal<Partial<Record<TipoModoReproducao, AbrirMusicaNoModo>>>({})
