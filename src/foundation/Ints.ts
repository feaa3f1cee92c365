import { criarTabela, lerNumero } from './criarTabela'

export const Ints = criarTabela(lerNumero, {
  /** Default arrangement of the bass buttons. */
  tipoDisposicaoBaixos: h => h.add(1).add(1, { swDp: 600 }),
})
