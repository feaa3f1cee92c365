import { textoReal } from './textoReal'

export type ValorParamFX = number | string

/** One parameter of an effect. Whole and real numbers stay apart, because the stored text tells them by their decimal point. */
export class AudioFXParamInfo {
  value: ValorParamFX

  constructor(
    readonly nome: string,
    readonly min: number | null,
    readonly max: number | null,
    readonly def: ValorParamFX,
    private readonly isReal: boolean = false,
  ) {
    this.value = def
  }

  /** The value as preferences hold it. */
  valorTexto(): string {
    return this.emTexto(this.value)
  }

  private emTexto(valor: ValorParamFX): string {
    return this.isReal && typeof valor === 'number' ? textoReal(valor) : String(valor)
  }

  toString(): string {
    const { nome, min, max } = this
    return `AudioFXParamInfo{nome: ${nome}, min: ${min}, max: ${max}, def: ${this.emTexto(this.def)}, value: ${this.valorTexto()}}`
  }
}
