/*
 * Gives a chord its two written forms: the kind in words for titles of groups, and the short
 * symbol for names of stages. Both start from the kind of chord, and the symbol also depends on
 * how notes are written.
 */
import { TipoAcordeLicoes } from '../../../accompaniment/TipoAcordeLicoes'
import { toUpperCaseIf } from '../../../foundation/textos'
import { NotaUtil } from '../../../keyboard/NotaUtil'
import type { TipoNotacao } from '../../../keyboard/TipoNotacao'
import { Strings } from '../../../texts/Strings'
import type { AcordeAplicado } from './AcordeAplicado'

/** The kind of chord in full. Sevenths have names of their own, also in capitals. */
export function getNomeTipoAcorde(tipo: TipoAcordeLicoes, { toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
  switch (tipo) {
    case TipoAcordeLicoes.MAIOR_COM_SETIMA_MAIOR:
      return toUpperCase ? Strings.tipoAcordeMaiorComSetimaMaiorUPPERCASE : Strings.tipoAcordeMaiorComSetimaMaior
    case TipoAcordeLicoes.MAIOR_COM_SETIMA_MENOR:
      return toUpperCase ? Strings.tipoAcordeMaiorComSetimaMenorV2UPPERCASE : Strings.tipoAcordeMaiorComSetimaMenorV2
    case TipoAcordeLicoes.MENOR_COM_SETIMA_MENOR:
      return Strings.tipoAcordeMenorComSetimaMenorUPPERCASE
    default:
      // Kinds without a text of their own above take the name of their region, in its long form.
      return toUpperCaseIf(tipo.regiao.toUIString({ isCompact: false }), toUpperCase)
  }
}

/** "Cm". A plain major chord shows its "M" only beside letters. */
export function getSiglaAcorde({ notaTonalidade, tipoAcordeLicoes }: AcordeAplicado, notacao: TipoNotacao): string {
  const isLetras = notacao === 'C' || notacao === 'C_INICIO_OITAVA'
  // With letters, C major reads as C and its suffix; in other notations the root stands alone.
  // Other kinds keep their suffix everywhere.
  const comSufixo = tipoAcordeLicoes !== TipoAcordeLicoes.MAIOR || isLetras
  const tonica = NotaUtil.getNotaStrNaNotacao(notaTonalidade, notacao).toUpperCase()
  // Only the root is put in capitals. The suffix keeps its case, since "m" and "M" mean different
  // chords.
  return `${tonica}${comSufixo ? tipoAcordeLicoes.getSuffixAcorde : ''}`
}
