/*
 * Turns a chord position into the steps that a stage repeats, each note with its finger. Keys and
 * fingers are two lists in the same order, lowest note first, and are joined by index.
 */
import { inferirPadraoNumDedos } from '../dedosArpejo'
import { espelharDedo } from '../espelharDedo'
import { type Celula, criarPasso, type TeclaEDedo } from '../NotaGeradora'
import { isTeclaPreta } from '../notas'
import type { AcordeAplicado } from './AcordeAplicado'

const TRIADE = 3
const TODOS_OS_DEDOS = [1, 2, 3, 4, 5]

/** A finger for every note, the lowest first. */
function getDedosAcorde(acorde: AcordeAplicado, variacao: number, isRightHand: boolean, addTonica: boolean): number[] {
  const quantas = acorde.gerarVariacaoAcordeAplicado(1, addTonica).length
  const { notaTonalidade, tipoAcordeLicoes } = acorde
  // The pattern is looked up from the root position without the added root, whatever the
  // variation; the variation only picks an entry from the result.
  const inicios = acorde.gerarVariacaoAcordeAplicado(1, false).map(isTeclaPreta)
  const padrao = inferirPadraoNumDedos(`${notaTonalidade}${tipoAcordeLicoes.getSuffixAcorde}`, inicios, isRightHand)[variacao - 1]
  const dedos = quantas > 4 ? TODOS_OS_DEDOS : (padrao ?? TODOS_OS_DEDOS)
  if (isRightHand) return dedos.slice(0, quantas)
  // C major in the left hand gets 5 4 2 1 with its root on top and 4 2 1 without it.
  const espelhados = dedos.map(espelharDedo)
  // Three notes leave the little finger free.
  return quantas === TRIADE ? espelhados.slice(1) : espelhados
}

/** The chord as a block, then note by note up and down again. */
export function gerarCelulaAcorde(acorde: AcordeAplicado, variacao: number, isRightHand: boolean, addTonica: boolean): Celula {
  const dedos = getDedosAcorde(acorde, variacao, isRightHand, addTonica)
  const notas = acorde.gerarVariacaoAcordeAplicado(variacao, addTonica).map((tecla, i): TeclaEDedo => [tecla, dedos[i] ?? 1])
  // The top note is not struck twice at the turn: C E G gives the block, then C E G E C, six steps
  // in all.
  return [criarPasso(notas, { isUltNotaOitava: true }), ...[...notas, ...notas.slice(0, -1).reverse()].map(nota => criarPasso([nota]))]
}
