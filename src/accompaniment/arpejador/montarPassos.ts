import type { Sorteio } from '../../foundation/sorteio'
import type { NumeroTecla } from '../../foundation/unidades'
import type { TipoDirecaoArpejador } from './TipoDirecaoArpejador'

/** A drawn order repeats after so many rounds. */
const VOLTAS_SORTEADAS = 5

/** The keys that the arpeggiator goes through: each held key with its octaves above, in the chosen order. */
export function montarPassos(
  teclas: readonly NumeroTecla[],
  direcao: TipoDirecaoArpejador,
  numOitavas: number,
  sorteio: Sorteio = Math.random,
): NumeroTecla[] {
  const notas = teclas.flatMap(tecla => Array.from({ length: numOitavas }, (_, oitava) => tecla + 12 * oitava))
  const subindo = () => [...notas].sort((a, b) => a - b)
  switch (direcao) {
    case 'PARA_CIMA':
      return subindo()
    case 'PARA_BAIXO':
      return subindo().reverse()
    case 'PARA_CIMA_E_PARA_BAIXO':
      return [...subindo(), ...subindo().reverse()]
    case 'ALEATORIO':
      return Array.from({ length: VOLTAS_SORTEADAS * notas.length }, () => notas[Math.floor(sorteio() * notas.length)] ?? 0)
    case 'COMO_TOCADAS':
      return notas
  }
}
