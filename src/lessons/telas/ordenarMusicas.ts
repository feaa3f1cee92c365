/*
 * Filters songs by a search text and sorts the matches by one chosen tag. Facts about the songs
 * that the songs don't give themselves come in through an object from the caller. The list passed
 * in keeps its order, because filter makes a new array before sort rearranges it.
 */
import type { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import { TipoTagOrdenacao } from './TipoTagOrdenacao'

export interface OrdemMusicas {
  readonly tag: TipoTagOrdenacao
  readonly isInvertida: boolean
}

export interface FatosMusicas {
  isJaTocada(musica: EtapaMusicaAprender): boolean
  /** 0 where nobody has counted. */
  getNotasPorSegundo(musica: EtapaMusicaAprender): number
}

/** The songs whose names hold the text, in the order that was asked for. */
export function ordenarMusicas(
  musicas: readonly EtapaMusicaAprender[],
  procura: string,
  { tag, isInvertida }: OrdemMusicas,
  fatos: FatosMusicas,
): EtapaMusicaAprender[] {
  const texto = procura.toLowerCase()
  const nome = (musica: EtapaMusicaAprender) => musica.getNomeUI().toLowerCase()
  const sentido = isInvertida ? -1 : 1
  const comparar: Readonly<Record<TipoTagOrdenacao, (a: EtapaMusicaAprender, b: EtapaMusicaAprender) => number>> = {
    POPULARES: (a, b) => TipoTagOrdenacao.compareToPopularidade(a, b, isInvertida),
    // False counts as 0 and true as 1, so unplayed songs lead unless inverted. Ties fall through
    // to popularity, which isn't inverted here.
    AINDA_NAO_TOCADAS: (a, b) =>
      sentido * (Number(fatos.isJaTocada(a)) - Number(fatos.isJaTocada(b))) || TipoTagOrdenacao.compareToPopularidade(a, b),
    NOME: (a, b) => sentido * nome(a).localeCompare(nome(b)),
    DIFICULDADE: (a, b) => sentido * (fatos.getNotasPorSegundo(a) - fatos.getNotasPorSegundo(b)),
  }
  return musicas.filter(musica => nome(musica).includes(texto)).sort(comparar[tag])
}
