/**
 * Fills a text's placeholders in order: `%s` a text, `%d` a whole number, `%.1f` a number with that many decimals, `%%` a percent sign.
 * `%2$s` names its value by place, for languages that put the values in another order.
 */
export function formatar(texto: string, ...valores: readonly (string | number)[]): string {
  let proximo = 0
  return texto.replace(/%(?:%|(?:(\d+)\$)?(?:\.(\d+))?([sdf]))/g, (achado, lugar?: string, casas?: string, tipo?: string) => {
    if (!tipo) return '%'
    const valor = valores[lugar ? Number(lugar) - 1 : proximo++]
    if (valor === undefined) throw new RangeError(`"${texto}" has no value for ${achado}`)
    if (tipo === 's') return String(valor)
    const numero = Number(valor)
    if (Number.isNaN(numero)) throw new TypeError(`"${texto}" needs a number for ${achado}, not "${valor}"`)
    return tipo === 'd' ? String(Math.trunc(numero)) : numero.toFixed(casas ? Number(casas) : 6)
  })
}
