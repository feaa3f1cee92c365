import type { Cor, Milissegundos, Segundos } from '../../foundation/unidades'

/** Where the keys of one keyboard lie under the stage. */
export interface TecladoDoPalco {
  readonly x: Float64Array
  readonly larguraBranca: number
  readonly larguraPreta: number
}

export interface CenaPalco {
  readonly largura: number
  /** From the stage's top to the touch line. */
  readonly altura: number
  readonly densidade: number
  readonly tamanhoCabeca: number
  /** Pixels a second. */
  readonly velocidade: number
  readonly numNotas: number
  /** Sparks of one burst; 0 for none. */
  readonly numFaiscas: number
}

/** The first keyboard, or the second one while a play mode shows two. */
export type QualTeclado = 0 | 1

/** Numbers that one falling note takes in the list: beginning and end in the song's seconds, key, keyboard. */
export const PASSO_MUSICA = 4

/** What the stage is told. Times are those of `agoraNoPalco`, which the page and its workers share. */
export type MensagemPalco =
  | { readonly tipo: 'cena'; readonly cena: CenaPalco }
  | { readonly tipo: 'teclado'; readonly qual: QualTeclado; readonly teclado: TecladoDoPalco | null }
  | { readonly tipo: 'rolar'; readonly qual: QualTeclado; readonly x: number }
  | { readonly tipo: 'cores'; readonly branca: Cor; readonly preta: Cor }
  /** Names of the twelve notes, drawn; null writes nothing on the heads. */
  | { readonly tipo: 'nomes'; readonly nomes: readonly ImageBitmap[] | null }
  | { readonly tipo: 'subir'; readonly id: number; readonly qual: QualTeclado; readonly indice: number; readonly quando: Milissegundos }
  | { readonly tipo: 'soltar'; readonly id: number; readonly quando: Milissegundos }
  /** The notes of a song, in the order of their beginnings; null ends the falling. */
  | { readonly tipo: 'musica'; readonly notas: Float64Array | null }
  /** Where the song was at that moment, and how fast it runs; 0 while it is paused. */
  | { readonly tipo: 'relogio'; readonly posicao: Segundos; readonly quando: Milissegundos; readonly andamento: number }
  | { readonly tipo: 'limpar' }

export const agoraNoPalco = (): Milissegundos => performance.timeOrigin + performance.now()
