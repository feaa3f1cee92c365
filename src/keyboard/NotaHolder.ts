/*
 * Carries one note's pitch class, octave, spelling, optional chord and sound key, and turns them
 * into text. toNotaExibirStr gets the bare name from nomeNaNotacao, then adds the octave and the
 * chord sign. The finished texts are kept per notation, and that cache is the only thing that
 * changes after construction.
 */
import type { SoundKey } from '../foundation/unidades'
import { NotaUtil } from './NotaUtil'
import type { TipoAcorde } from './TipoAcorde'
import { TipoNotacao } from './TipoNotacao'

const SUFIXOS_ACORDE: Readonly<Record<TipoAcorde, string>> = { MAIOR: '𝙼', MENOR: '𝚖', SETIMA: '𝟽', SETIMA_DIM: '𝟽𝚍' }

/** What notations that name only C write on it. */
const NOME_DO_INICIO: Partial<Record<TipoNotacao, string>> = {
  C_INICIO_OITAVA: 'C',
  DO_INICIO_OITAVA: 'Do',
  A1B2C3_INICIO_OITAVA: 'Do',
  A1B2C3_COM_NOTA_ABAIXO_INICIO_OITAVA: 'Do',
  NUMERACAO_LOCAL_INICIO_OITAVA: '1',
  SCHWYZERORGELI_INICIO_OITAVA: 'C',
  SA_INICIO_OITAVA: 'Sa',
}

/** The note of a playable button. It never changes; a transposed keyboard gets new notes. */
export class NotaHolder {
  /**
   * Its index −1 is the mark that toNotaExibirStr tests before it looks into a name table.
   */
  static readonly NOTA_VAZIA = new NotaHolder('---', -1, -1, false, -1)

  readonly tipoAcorde: TipoAcorde | null
  private readonly cacheNotaExibir = new Map<TipoNotacao, readonly [comOitava: string, semOitava: string]>()

  constructor(
    readonly notaOriginalGerador: string,
    /** Pitch class, C is 0; −1 for the empty note. */
    readonly idxNotaNormalizada: number,
    readonly oitava: number,
    /** Written with sharps, else with flats. */
    readonly isNotacaoSustenido: boolean,
    readonly soundKey: SoundKey,
    { tipoAcorde = null }: { tipoAcorde?: TipoAcorde | null } = {},
  ) {
    this.tipoAcorde = tipoAcorde
  }

  /** The note's name as keys, buttons and balloons show it. Bass surfaces number every semitone. */
  toNotaExibirStr(
    notacao: TipoNotacao,
    exibirOitava: boolean,
    { sonorizador = null }: { sonorizador?: { readonly isBaixaria: boolean } | null } = {},
  ): string {
    if (this.idxNotaNormalizada === -1) return '----'
    const apenasIni = TipoNotacao.isApenasIni(notacao)
    // Chords and plain local numbers have no octave, whatever the caller asks. Where only octave
    // starts are marked, just pitch class 0 may carry it.
    const comOitava = exibirOitava && notacao !== 'NUMERACAO_LOCAL' && !this.tipoAcorde && (!apenasIni || this.idxNotaNormalizada === 0)
    let textos = this.cacheNotaExibir.get(notacao)
    if (!textos) {
      const isBaixaria = sonorizador?.isBaixaria ?? false
      const nome = this.nomeNaNotacao(notacao, isBaixaria)
      // Without this, a bass button whose name is left blank would still show a lone chord sign.
      const semSufixo = apenasIni && this.idxNotaNormalizada !== 0 && isBaixaria
      const sufixo = this.tipoAcorde && !semSufixo ? SUFIXOS_ACORDE[this.tipoAcorde] : ''
      // Both forms are built together, so exibirOitava need not be part of the cache key.
      textos = [nome + NotaUtil.getOitavaStr(this.oitava) + sufixo, nome + sufixo]
      this.cacheNotaExibir.set(notacao, textos)
    }
    return comOitava ? textos[0] : textos[1]
  }

  private nomeNaNotacao(notacao: TipoNotacao, isBaixaria: boolean): string {
    // A notation found in this table names pitch class 0 and leaves the other eleven blank.
    const doInicio = NOME_DO_INICIO[notacao]
    if (doInicio !== undefined) return this.idxNotaNormalizada === 0 ? doInicio : ''
    // Pitch class 2 reads "3" on bass buttons and chords, but "2" on piano keys, where only white
    // keys count.
    const nomes =
      notacao === 'NUMERACAO_LOCAL' && (this.tipoAcorde || isBaixaria)
        ? NotaUtil.NOTAS_EXIBIR_NOTACAO_123_BAIXOS
        : NotaUtil.getNotasByNotacao(notacao, this.isNotacaoSustenido)
    return nomes[this.idxNotaNormalizada] ?? ''
  }

  toString(): string {
    return `NotaHolder{notaOriginalGerador: ${this.notaOriginalGerador}, idxNotaNormalizada: ${this.idxNotaNormalizada}, oitava: ${this.oitava}, isNotacaoSustenido: ${this.isNotacaoSustenido}, tipoAcorde: ${this.tipoAcorde && `TipoAcorde.${this.tipoAcorde}`}}`
  }
}
