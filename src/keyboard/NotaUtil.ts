import type { TipoNotacao } from './TipoNotacao'

/** Note names to pitch classes. The order matters: the first fitting name wins when a pitch class is named back. */
export const CLASSES_DE_ALTURA: Readonly<Record<string, number>> = {
  Cb: 11,
  C: 0,
  'C#': 1,
  Db: 1,
  D: 2,
  'D#': 3,
  Eb: 3,
  E: 4,
  Fb: 4,
  F: 5,
  'F#': 6,
  Gb: 6,
  G: 7,
  'G#': 8,
  Ab: 8,
  A: 9,
  'A#': 10,
  Bb: 10,
  B: 11,
}

const LETRAS_SUS = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B'] as const
const LETRAS_BEM = ['C', 'Db', 'D', 'Eb', 'E', 'F', 'Gb', 'G', 'Ab', 'A', 'Bb', 'B'] as const
const SOLFEJO_SUS = ['Do', 'Do#', 'Re', 'Re#', 'Mi', 'Fa', 'Fa#', 'Sol', 'Sol#', 'La', 'La#', 'Si'] as const
const SOLFEJO_BEM = ['Do', 'Reb', 'Re', 'Mib', 'Mi', 'Fa', 'Solb', 'Sol', 'Lab', 'La', 'Sib', 'Si'] as const
const ALEMAO_SUS = ['C', 'Cis', 'D', 'Dis', 'E', 'F', 'Fis', 'G', 'Gis', 'A', 'Ais', 'H'] as const
const ALEMAO_BEM = ['C', 'Des', 'D', 'Es', 'E', 'F', 'Ges', 'G', 'As', 'A', 'B', 'H'] as const
const INDIANO = ['Sa', 'Rek', 'Re', 'Gak', 'Ga', 'Ma', 'Mat', 'Pa', 'Dhak', 'Dha', 'Nik', 'Ni'] as const

/** Piano keys: white keys counted from C, black keys blank. */
const NOTAS_EXIBIR_NOTACAO_123 = ['1', '', '2', '', '3', '4', '', '5', '', '6', '', '7'] as const
/** Bass buttons count every semitone. */
const NOTAS_EXIBIR_NOTACAO_123_BAIXOS = ['1', '2', '3', '4', '5', '6', '7', '8', '9', '10', '11', '12'] as const

/** Tables and small helpers for note names. */
export const NotaUtil = {
  /** The names of the twelve semitones, sharps only. */
  NOMES_SUSTENIDOS: LETRAS_SUS,
  NOTAS_EXIBIR_NOTACAO_123,
  NOTAS_EXIBIR_NOTACAO_123_BAIXOS,

  getOitavaStr: (oitava: number): string => String(oitava),
  removerOitava: (texto: string): string => texto.slice(0, -1),
  isSustenido: (nome: string): boolean => nome.endsWith('#'),
  isBemol: (nome: string): boolean => nome.endsWith('b'),
  isSustenidoOuBemol: (nome: string): boolean => nome.endsWith('#') || nome.endsWith('b'),

  /** Prefers the sharp name: 1 is "C#", 4 "E", 11 "Cb". */
  getNotaSemOitavaByIdsNormalizado(idxNota: number): string {
    const nomes = Object.keys(CLASSES_DE_ALTURA).filter(nome => CLASSES_DE_ALTURA[nome] === idxNota)
    const nome = nomes.find(NotaUtil.isSustenido) ?? nomes[0]
    if (nome === undefined) throw new Error(`No note has the pitch class ${idxNota}`)
    return nome
  },

  getNotaIdFormatoBemolBySus: (nome: string): string => LETRAS_BEM[(LETRAS_SUS as readonly string[]).indexOf(nome)] ?? nome,

  /** The twelve names of a notation; one that names only C gets the names of its plain twin. */
  getNotasByNotacao(notacao: TipoNotacao, isSustenido: boolean): readonly string[] {
    switch (notacao) {
      case 'C':
      case 'C_INICIO_OITAVA':
        return isSustenido ? LETRAS_SUS : LETRAS_BEM
      case 'NUMERACAO_LOCAL':
      case 'NUMERACAO_LOCAL_INICIO_OITAVA':
        return NOTAS_EXIBIR_NOTACAO_123
      case 'SCHWYZERORGELI':
      case 'SCHWYZERORGELI_INICIO_OITAVA':
        return isSustenido ? ALEMAO_SUS : ALEMAO_BEM
      case 'SA':
      case 'SA_INICIO_OITAVA':
        return INDIANO
      default:
        return isSustenido ? SOLFEJO_SUS : SOLFEJO_BEM
    }
  },

  /** A note name of the letter notation, written in another one. Numbers would lose the black keys, so they keep the letters. */
  getNotaStrNaNotacao(
    nome: string,
    notacao: TipoNotacao,
    { forcarAcidenteSustenido = !NotaUtil.isBemol(nome) }: { forcarAcidenteSustenido?: boolean } = {},
  ): string {
    const idx = Object.hasOwn(CLASSES_DE_ALTURA, nome) ? CLASSES_DE_ALTURA[nome] : undefined
    if (idx === undefined) return nome
    const escrita = notacao === 'NUMERACAO_LOCAL' || notacao === 'NUMERACAO_LOCAL_INICIO_OITAVA' ? 'C' : notacao
    return NotaUtil.getNotasByNotacao(escrita, forcarAcidenteSustenido)[idx] ?? nome
  },
}
