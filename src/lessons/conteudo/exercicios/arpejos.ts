import type { TipoRegiaoNotasJuntas } from '../../../keyboard/TipoRegiaoNotasJuntas'
import { inferirPadraoNumDedos } from '../dedosArpejo'
import { espelharDedo } from '../espelharDedo'
import { type Celula, criarPasso, type TeclaEDedo } from '../NotaGeradora'
import { isTeclaPreta, type Tonica, teclaDaTonica } from '../notas'

/** From this key on a black key is fingered like a white one: the hand has moved past the middle of the body. */
const DO_AGUDO = -8

/** Four notes each: the root position and its two inversions, every one from its lowest note to the same note above. */
export function gerarInversoes(tonica: Tonica, tipo: TipoRegiaoNotasJuntas, isRightHand: boolean): readonly (readonly TeclaEDedo[])[] {
  const notas = tipo.intervalos.map(i => teclaDaTonica(tonica) + i)
  const padroes = inferirPadraoNumDedos(
    `${tonica}${tipo.labelCurta}`,
    notas.map(n => n < DO_AGUDO && isTeclaPreta(n)),
    isRightHand,
  )
  return padroes.map((dedos, inversao) =>
    dedos.map((dedo, i): TeclaEDedo => {
      const grau = inversao + i
      const tecla = (notas[grau % notas.length] ?? 0) + 12 * Math.floor(grau / notas.length)
      return [tecla, isRightHand ? dedo : espelharDedo(dedo)]
    }),
  )
}

/** One inversion up and back, or two of them up and back. The last note leads into the first one again. */
export function gerarCelulaArpejo(inversoes: readonly (readonly TeclaEDedo[])[]): Celula {
  const subida = inversoes.flat()
  return [...subida, ...subida.slice(1, -1).reverse()].map(nota => criarPasso([nota]))
}
