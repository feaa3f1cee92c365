/** A real number as text: always with a decimal point, so that 19 reads "19.0". */
export function textoReal(valor: number): string {
  return Number.isInteger(valor) ? `${valor}.0` : String(valor)
}
