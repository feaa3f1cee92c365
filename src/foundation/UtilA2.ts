import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { criarListRange, gerarCombinacoesNListasCartesianProd, temDuplicatasListaPequena } from './colecoes'
import { snapToNearest } from './medidas'
import { doubleToPrecision, toUpperCaseIf } from './textos'

export const UtilA2 = {
  snapToNearest,
  criarListRange,
  temDuplicatasListaPequena,
  gerarCombinacoesNListasCartesianProd,
  doubleToPrecision,
  toUpperCaseIf,
  /** How many entries lie in a folder of the player; 0 when there is none. */
  getNumArquivosSalvosGenerico(pasta: string): Promise<number> {
    return arquivosUsuario.contar(pasta)
  },
}
