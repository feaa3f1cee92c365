/** The shortest decimal text that reads back to the same number, always with a fraction: 12 gives "12.0". File names and cache keys rely on it. */
export function doubleParaTexto(valor: number): string {
  if (!Number.isFinite(valor)) return Number.isNaN(valor) ? 'NaN' : valor > 0 ? 'Infinity' : '-Infinity'
  if (Object.is(valor, -0)) return '-0.0'
  const texto = String(valor)
  if (texto.includes('e')) {
    // Whole numbers are written out up to 21 digits; beyond that, and for tiny ones, the exponent form has no fraction to add.
    return texto
  }
  return texto.includes('.') ? texto : `${texto}.0`
}

/** Reads what {@link doubleParaTexto} wrote. A text that is no number is an error, not a NaN that spreads. */
export function textoParaDouble(texto: string): number {
  const limpo = texto.trim()
  const valor = Number(limpo)
  if (limpo === '' || (Number.isNaN(valor) && limpo !== 'NaN')) throw new SyntaxError(`Invalid double: ${texto}`)
  return valor
}
