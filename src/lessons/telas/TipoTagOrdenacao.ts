import { getCurrentCountryCode, isPaisLatino } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import type { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'

export const TAGS_ORDENACAO = ['POPULARES', 'AINDA_NAO_TOCADAS', 'NOME', 'DIFICULDADE'] as const

/** What the list of songs is sorted by. */
export type TipoTagOrdenacao = (typeof TAGS_ORDENACAO)[number]

/** Songs of the player's country rise by so many ranks. */
const RECUO_PAIS = 200

type MusicaPopular = Pick<EtapaMusicaAprender, 'dados'>

export const TipoTagOrdenacao = {
  getNomeUI: (tag: TipoTagOrdenacao): string =>
    ({
      POPULARES: Strings.tagPopularesTelaMusicas,
      AINDA_NAO_TOCADAS: Strings.tagAindaNaoTocadasTelaMusicas,
      NOME: Strings.tagNomeTelaMusicas,
      DIFICULDADE: Strings.tagDificuldadeTelaMusicas,
    })[tag],

  /** The lowest number comes first. Songs of the whole world count as the country's own, except where Latin America has its own favourites. */
  getPopularidadeMusicaByFlavorCountry(pais: string, { dados: { popularidade, cc } }: MusicaPopular): number {
    return cc === pais || (cc === 'worldWide' && !isPaisLatino(true)) ? popularidade - RECUO_PAIS : popularidade
  },

  compareToPopularidade(a: MusicaPopular, b: MusicaPopular, isInvertida = false): number {
    const pais = getCurrentCountryCode()
    const valor = (musica: MusicaPopular) => TipoTagOrdenacao.getPopularidadeMusicaByFlavorCountry(pais, musica)
    return isInvertida ? valor(b) - valor(a) : valor(a) - valor(b)
  },
}
