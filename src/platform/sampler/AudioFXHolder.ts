/*
 * Holds the state of one effect and turns it into two forms: a single preference string of
 * name::value pieces joined by |, and a plain object of current values for the audio chain.
 * Reading a string changes the parameters in place, so toDictParamsChannel afterwards gives what
 * was read. Damaged pieces are passed over or replaced by defaults instead of throwing.
 */
import type { AudioFXParamInfo, ValorParamFX } from './AudioFXParamInfo'

export type IdEfeito = 'REVERB' | 'DELAY' | 'DISTORTION' | 'EQ'
export type ParamsEfeito = Record<string, ValorParamFX>

/** One effect of one sampler instance: whether it is on, its parameters, and how both are remembered. */
export class AudioFXHolder {
  readonly params: ReadonlyMap<string, AudioFXParamInfo>
  isAtivo = false

  constructor(
    readonly id: IdEfeito,
    lParams: readonly AudioFXParamInfo[],
    private readonly tagPlayer: string,
  ) {
    this.params = new Map(lParams.map(p => [p.nome, p]))
  }

  getKeyPref(): string {
    return `KEY_PREF_AUDIOFX_${this.id}_${this.tagPlayer}`
  }

  gerarPrefValueStr(): string {
    return [`isAtivo::${this.isAtivo}`, ...[...this.params.values()].map(p => `${p.nome}::${p.valorTexto()}`)].join('|')
  }

  /** Takes over a stored text. Parameters that the mixer doesn't offer keep their value. */
  parseLoadPrefs(valor: string): void {
    for (const pedaco of valor.split('|')) {
      const partes = pedaco.split('::')
      if (partes.length < 2) continue
      const [nome = ''] = partes
      // More than one :: leaves the text undefined: a parameter is then skipped, while isAtivo
      // becomes false.
      const texto = partes.length === 2 ? partes[1] : undefined
      if (nome === 'isAtivo') {
        this.isAtivo = texto === 'true'
        continue
      }
      const param = this.params.get(nome)
      if (!param || texto === undefined) continue
      if (nome === 'wetDryMix' || nome === 'delayTime') {
        // Number('') would be 0, so blank text is turned into NaN and ends at the default.
        const numero = texto.trim() === '' ? Number.NaN : Number(texto)
        param.value = Number.isFinite(numero) ? limitar(numero, param) : param.def
      } else if (nome === 'preset' || nome === 'gains') param.value = texto
    }
  }

  toDictParamsChannel(): ParamsEfeito {
    return Object.fromEntries([...this.params].map(([nome, p]) => [nome, p.value]))
  }

  toString(): string {
    return `AudioFXHolder{id: ${this.id}, isAtivo: ${this.isAtivo}, params: {${[...this.params.values()].join(', ')}}"}`
  }
}

function limitar(valor: number, { min, max }: AudioFXParamInfo): number {
  // A null bound falls back to the value itself and so limits nothing.
  return Math.min(max ?? valor, Math.max(min ?? valor, valor))
}
