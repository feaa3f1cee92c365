/*
 * Draws a round mark for a song's author or kind, coloured by the type. An icon from the table
 * wins; a type without one gets up to two initials of its display name. Icon and letters are sized
 * as fractions of the given size, so the mark scales as a whole.
 */
import { corParaCss } from '../../foundation/cores'
import type { NomeIcone } from '../../ui/icones/desenhos'
import { Icone } from '../../ui/icones/Icone'
import { TipoAutorMusicaAprender } from '../conteudo/musicas/TipoAutorMusicaAprender'

/** Composers sign with their initials; folk music shows what it is played on or for. */
const MARCAS: Partial<Record<TipoAutorMusicaAprender, NomeIcone>> = {
  NATALINAS: 'sparkles',
  PARABENS_PRA_VC: 'gift',
  FOR_HES_A_JOLLY_GOOD_FELLOW: 'trophy',
  BELLA_CIAO: 'flag',
  TANGO: 'heart',
  MEXICANAS_FOLCLORE: 'guitar',
  MEXICANAS_NORTENO: 'guitar',
  MEXICANAS_POLKA: 'drum',
  MEXICANAS_GERAIS: 'guitar',
  FOLCLORE_BRASILEIRO: 'drum',
  FOLCLORE_FRANCES: 'music',
  FOLCLORE_ITALIANO: 'guitar',
  COLOMBIANAS_VALLENATO: 'drum',
  COLOMBIANAS_GERAIS: 'drum',
  ROCK_A_BYE_BABY: 'star',
  INFANTIL: 'star',
  WORLDWIDE: 'globe',
}

const iniciais = (nome: string) =>
  nome
    .split(' ')
    .filter(parte => /^\p{Lu}/u.test(parte) && !/^I+$/.test(parte))
    .map(parte => parte[0])
    .join('')
    .slice(0, 2)

/** A medallion for the composer or the kind of a song. */
export function ThumbAutor({ tipo, tamanho }: { tipo: TipoAutorMusicaAprender; tamanho: number }) {
  const marca = MARCAS[tipo]
  return (
    <span
      class="thumb-autor"
      style={{
        '--cor': corParaCss(TipoAutorMusicaAprender.getCorRepresentativa(tipo)),
        width: tamanho,
        height: tamanho,
        fontSize: tamanho * 0.42,
      }}
      aria-hidden="true"
    >
      {marca ? <Icone nome={marca} tamanho={tamanho * 0.52} cor={0xfffaf6ee} /> : iniciais(TipoAutorMusicaAprender.getNomeUI(tipo))}
    </span>
  )
}
