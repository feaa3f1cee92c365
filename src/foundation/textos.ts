/*
 * Formats numbers, dates, durations, lists and maps, and keeps nothing between calls. The date
 * variants all end in one function, which reads local time and pads its parts through a two-digit
 * helper that the elapsed time shares. Maps are written recursively, and their indents come from
 * the same helper that makes runs of spaces.
 */
import { doubleParaTexto } from './doubleParaTexto'
import type { Microssegundos } from './unidades'

/** Numbers, dates and lists as texts. */

export function capitalize(texto: string): string {
  // The rest is lowered as well: "dO MAIOR" reads "Do maior".
  return texto.length < 2 ? texto.toUpperCase() : texto.charAt(0).toUpperCase() + texto.slice(1).toLowerCase()
}

export function removeLastChar(texto: string): string {
  if (texto === '') throw new RangeError('An empty text has no last character')
  return texto.slice(0, -1)
}

export function toUpperCaseIf(texto: string, flag: boolean): string {
  return flag ? texto.toUpperCase() : texto
}

export function countDigits(n: number): number {
  // Sign and fraction go before the count: −12.7 becomes 12 and gives 2, while 0 gives 1.
  return String(Math.abs(Math.trunc(n))).length
}

const doisDigitos = (n: number) => String(n).padStart(2, '0')

/** 0.256 reads "26%". */
export function porcToStr(fracao: number): string {
  return `${Math.round(fracao * 100)}%`
}

/** 2.0 reads "2", 2.5 reads "2.5". */
export function removeDecimalZeroFormat(casas: number, valor: number): string {
  return valor.toFixed(Number.isInteger(valor) ? 0 : casas)
}

export function doubleToPrecision(valor: number): number {
  // Five decimals hide binary noise: 0.30000000000000004 comes back as 0.3.
  return Number(valor.toFixed(5))
}

/** Date and time as a file name can hold them: "2025-03-07 09-05-02", or the day first. */
export function getDateTimeFormatStr(data: Date, diaPrimeiro: boolean): string {
  const dia = doisDigitos(data.getDate())
  // getMonth counts from 0, so March comes as 2 and reads "03".
  const mes = doisDigitos(data.getMonth() + 1)
  const ano = data.getFullYear()
  const hora = [data.getHours(), data.getMinutes(), data.getSeconds()].map(doisDigitos).join('-')
  return `${diaPrimeiro ? [dia, mes, ano].join('-') : [ano, mes, dia].join('-')} ${hora}`
}

export function getCurrentTimeFormatStr(diaPrimeiro: boolean): string {
  return getDateTimeFormatStr(new Date(), diaPrimeiro)
}

export function getDateTimeFormatStrFromTsEpoch(ms: number): string {
  return getDateTimeFormatStr(new Date(ms), false)
}

/** Minutes and seconds: 65 seconds read "1:05", 65 minutes "65:00". */
export function getElapsedTimeEmStr(us: Microssegundos): string {
  // Rounds down, so 59.9 seconds still read "0:59".
  const segundos = Math.floor(us / 1_000_000)
  return `${Math.floor(segundos / 60)}:${doisDigitos(segundos % 60)}`
}

export function getSpaces(quantos: number): string {
  // A negative count would make repeat throw; mapToString asks for −1 when numTabs is 0.
  return ' '.repeat(Math.max(0, quantos))
}

export function mapToString(mapa: ReadonlyMap<unknown, unknown> | null, { numTabs = 1 }: { numTabs?: number } = {}): string {
  if (mapa === null) return 'null'
  const linhas = [...mapa].map(([chave, valor]) => {
    // An inner map gets one tab more: its entries sit 8 spaces in, its closing brace 7.
    const texto = valor instanceof Map ? mapToString(valor, { numTabs: numTabs + 1 }) : String(valor)
    return `\n${getSpaces(numTabs * 4)}${chave} -> ${texto},`
  })
  return `(${mapa.size}): {${linhas.join('')}\n${getSpaces(numTabs * 4 - 1)}}`
}

export interface OpcoesListToString<T> {
  addBraces?: boolean
  addSize?: boolean
  onToString?: ((item: T) => string) | null
  separator?: string
}

export function listToString<T>(
  itens: Iterable<T>,
  { addBraces = true, addSize = true, onToString = null, separator = ', ' }: OpcoesListToString<T> = {},
): string {
  // An item for which onToString gives null or undefined falls back to String(item).
  const textos = Array.from(itens, item => onToString?.(item) ?? String(item))
  const corpo = textos.join(separator)
  return `${addSize ? `(${textos.length}) ` : ''}${addBraces ? `[${corpo}]` : corpo}`
}

/** Milliseconds with a fraction, as timings are printed. */
export function msParaTexto(ms: number): string {
  return `${doubleParaTexto(ms)} ms`
}
