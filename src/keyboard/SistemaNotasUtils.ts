import { NotaHolder } from './NotaHolder'
import { CLASSES_DE_ALTURA, NotaUtil } from './NotaUtil'
import { TipoAcorde } from './TipoAcorde'

/** Syllables that name bass samples. */
const SILABAS_BAIXOS = ['Do', 'Reb', 'Re', 'Mib', 'Mi', 'Fa', 'FaSus', 'Sol', 'Lab', 'La', 'Sib', 'Si'] as const
const DIGITOS_BAIXOS: Readonly<Record<TipoAcorde, string>> = { MAIOR: '3', MENOR: '4', SETIMA: '7', SETIMA_DIM: '7dim' }
const SUFIXOS_ACORDE = ['M', 'm', '7', '7d'] as const

function classeDeAltura(nome: string, texto: string): number {
  const classe = Object.hasOwn(CLASSES_DE_ALTURA, nome) ? CLASSES_DE_ALTURA[nome] : undefined
  if (classe === undefined) throw new Error(`Unknown note ${texto}`)
  return classe
}

const modulo12 = (n: number) => ((n % 12) + 12) % 12

/** Bass samples have no pitch order; any number that stays the same for a name will do. */
function hashDoNome(nome: string): number {
  let hash = 0
  for (let i = 0; i < nome.length; i++) hash = (hash * 31 + nome.charCodeAt(i)) | 0
  return hash
}

/** Reads the short note texts of the instrument's tables. */
export const SistemaNotasUtils = {
  /** Every cell as a note. The shape is checked before the first cell is read. */
  parseMatrizNotas(matriz: readonly (readonly string[])[], numColunas: number, numLinhas: number, isBaixos: boolean): NotaHolder[][] {
    if (matriz.length !== numLinhas)
      throw new Error(`ERRO, MATRIZ COM NUMERO DE LINHAS DIFERENTE DE checkNumLinhas: ${numLinhas}, SISTEMA_STR.length: ${matriz.length}`)
    matriz.forEach((linha, i) => {
      if (linha.length !== numColunas)
        throw new Error(
          `ERRO, MATRIZ COM NUMERO DE COLUNAS DIFERENTE DE checkNumCols: ${numColunas}, i: ${i}, SISTEMA_STR[i].length: ${linha.length}`,
        )
    })
    const ler = isBaixos ? SistemaNotasUtils.parseNotaStrBaixaria : SistemaNotasUtils.parseNotasStrTeclado
    return matriz.map(linha => linha.map(texto => ler(texto)))
  },

  /** "F#2": a name and one octave digit; "_" is the empty note. */
  parseNotasStrTeclado(texto: string, { numSemitonsTransposicao = 0 }: { numSemitonsTransposicao?: number } = {}): NotaHolder {
    if (texto === '_') return NotaHolder.NOTA_VAZIA
    const [nome, oitavaEscrita] = SistemaNotasUtils.splitNotaEOitava(texto)
    const semitons = classeDeAltura(nome, texto) + numSemitonsTransposicao
    const idx = modulo12(semitons)
    const oitava = oitavaEscrita + Math.floor(semitons / 12)
    const gerador = numSemitonsTransposicao === 0 ? texto : texto.replaceAll(String(oitavaEscrita), String(oitava))
    return new NotaHolder(gerador, idx, oitava, !NotaUtil.isBemol(nome), idx + 12 * (oitava - 3) + 13)
  },

  /** "Am", "F#7d", "C": a name and perhaps a chord; "_" is the empty note. */
  parseNotaStrBaixaria(texto: string, { numSemitonsTransposicao = 0 }: { numSemitonsTransposicao?: number } = {}): NotaHolder {
    if (texto === '_') return NotaHolder.NOTA_VAZIA
    const sufixo = SUFIXOS_ACORDE.find(s => texto.endsWith(s))
    const tipoAcorde = sufixo ? TipoAcorde.fromStrNotacao(sufixo) : null
    const nome = sufixo ? texto.replaceAll(sufixo, '') : texto
    const idx = modulo12(classeDeAltura(nome, texto) + numSemitonsTransposicao)
    const nomeFinal = numSemitonsTransposicao === 0 ? nome : NotaUtil.getNotaSemOitavaByIdsNormalizado(idx)
    const isSustenido = !NotaUtil.isBemol(nome) && !NotaUtil.isBemol(nomeFinal)
    const amostra = `${SILABAS_BAIXOS[idx]}${tipoAcorde ? DIGITOS_BAIXOS[tipoAcorde] : '2'}.xaud`
    return new NotaHolder(texto, idx, 0, isSustenido, hashDoNome(amostra), { tipoAcorde })
  },

  splitNotaEOitava(texto: string): [nome: string, oitava: number] {
    const ultimo = texto.slice(-1)
    if (!/^\d$/.test(ultimo)) throw new Error(`No octave in the note ${texto}`)
    return [texto.slice(0, -1), Number(ultimo)]
  },

  /** Moves a note text by octaves; a text without a digit at its end stays as it is. */
  setOitava(texto: string, oitavas: number): string {
    const ultimo = texto.slice(-1)
    return /^\d$/.test(ultimo) ? texto.slice(0, -1) + String(Number(ultimo) + oitavas) : texto
  },
}
