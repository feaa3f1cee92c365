/*
 * Turns skin values into their stored forms and back, checking types on the way in. The
 * single-value readers rest on `tipado`, which reads null and undefined as null and throws on a
 * wrong type. Where a value must be there, `exigir` turns that null into an error. The readers for
 * alignments, colour lists and gradients combine these two steps, so one part of the wrong type
 * stops the whole read instead of giving a half-filled result.
 */
import { enumFromString, type ObjetoJson } from '../foundation/colecoes'
import { doubleParaTexto, textoParaDouble } from '../foundation/doubleParaTexto'
import { type Gradiente, TileMode } from '../foundation/Gradiente'
import type { Alinhamento, Insets, Ponto } from '../foundation/geometria'
import { retanguloDeTexto } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'

/** Stored forms that all skin records share. Readers are strict: a theme file comes from outside. */

const juntar = (...valores: readonly number[]): string => valores.map(doubleParaTexto).join('_')

export function alignmentToJson(a: Alinhamento | null): string | null {
  return a && juntar(a.x, a.y)
}

export function alignmentFromJson(valor: unknown): Alinhamento | null {
  const texto = lerTexto(valor)
  if (texto === null) return null
  const partes = texto.split('_')
  // Fewer than two parts is an error, while parts after the second are ignored.
  if (partes.length < 2) throw new SyntaxError(`Invalid alignment: ${texto}`)
  const [x = 0, y = 0] = partes.slice(0, 2).map(textoParaDouble)
  return { x, y }
}

export function offsetToJson(o: Ponto): string {
  return juntar(o.x, o.y)
}

export function rectFromJson(valor: unknown) {
  const texto = lerTexto(valor)
  return texto === null ? null : retanguloDeTexto(texto)
}

/**
 * Insets are stored in a rectangle's text form, so one reader serves both and only the declared
 * type differs.
 */
export const edgeInsetsFromJson: (valor: unknown) => Insets | null = rectFromJson

export function listColorsToJson(cores: readonly Cor[]): string {
  return JSON.stringify(cores)
}

export function listColorsFromJson(valor: unknown): Cor[] {
  // The list is a JSON text inside the record, not an array, so it needs a parse of its own;
  // malformed text throws a `SyntaxError` here.
  const lista: unknown = JSON.parse(exigir(lerTexto(valor), 'colors'))
  if (!Array.isArray(lista)) throw new TypeError('A gradient needs a list of colours')
  // `lerCor` lets null pass, so `exigir` is what rejects an empty entry in the list.
  return lista.map(c => exigir(lerCor(c), 'colour'))
}

export function gradientToJson(g: Gradiente | null): ObjetoJson | null {
  if (!g) return null
  const { tipo, tileMode } = g
  // The stops are copied so that the record does not share its array with the gradient; null stays
  // null.
  const comum = { tipo, colors: listColorsToJson(g.colors), stops: g.stops && [...g.stops] }
  if (g.tipo === 'LinearGradient') return { ...comum, begin: alignmentToJson(g.begin), end: alignmentToJson(g.end), tileMode }
  if (g.tipo === 'RadialGradient') return { ...comum, center: alignmentToJson(g.center), radius: g.radius, tileMode }
  throw new TypeError(`TIPO DE GRADIENTE NÃO SUPOTADO, g.runtimeType: ${tipo}`)
}

export function gradientFromJson(valor: unknown): Gradiente | null {
  const json = lerObjeto(valor)
  if (!json) return null
  const { tipo } = json
  if (tipo !== 'LinearGradient' && tipo !== 'RadialGradient') throw new TypeError('APENAS LINEARGRADIENT SUPORTADOD POR ENQUANTO')
  // Only an absent key takes the default. A key that is present but null throws, and `tileMode`
  // and `radius` follow the same rule.
  const lugar = (chave: string, padrao: Alinhamento) => (chave in json ? exigir(alignmentFromJson(json[chave]), chave) : padrao)
  const comum = {
    colors: listColorsFromJson(json.colors),
    stops: lerLista(json.stops)?.map(s => exigir(lerReal(s), 'stop')) ?? null,
    tileMode: 'tileMode' in json ? exigir(lerEnum(Object.values(TileMode), json.tileMode), 'tileMode') : TileMode.clamp,
  }
  // Stops and colours pair up by index: four colours with three stops throw, while four colours
  // with null stops pass.
  if (comum.stops && comum.stops.length !== comum.colors.length) throw new RangeError('A gradient needs as many stops as colours')
  if (tipo === 'LinearGradient') return { tipo, ...comum, begin: lugar('begin', { x: -1, y: 0 }), end: lugar('end', { x: 1, y: 0 }) }
  return {
    tipo,
    ...comum,
    center: lugar('center', { x: 0, y: 1 }),
    radius: 'radius' in json ? exigir(lerReal(json.radius), 'radius') : 0.5,
  }
}

const isNada = (valor: unknown): valor is null | undefined => valor === null || valor === undefined

function tipado<T>(valor: unknown, isTipo: (v: unknown) => v is T, nome: string): T | null {
  if (isNada(valor)) return null
  if (!isTipo(valor)) throw new TypeError(`Expected ${nome}, got ${typeof valor}`)
  return valor
}

export const lerTexto = (valor: unknown): string | null => tipado(valor, v => typeof v === 'string', 'a text')
export const lerReal = (valor: unknown): number | null => tipado(valor, v => typeof v === 'number', 'a number')
/**
 * 2.0 passes as whole, 2.5 throws.
 */
export const lerInteiro = (valor: unknown): number | null => tipado(valor, (v): v is number => Number.isInteger(v), 'a whole number')
export const lerFlag = (valor: unknown): boolean | null => tipado(valor, v => typeof v === 'boolean', 'a truth value')
export const lerLista = (valor: unknown): readonly unknown[] | null => tipado(valor, (v): v is unknown[] => Array.isArray(v), 'a list')
/**
 * `typeof` calls null an object as well, but `tipado` has already returned for null, so only
 * arrays need shutting out.
 */
export const lerObjeto = (valor: unknown): ObjetoJson | null =>
  tipado(valor, (v): v is ObjetoJson => typeof v === 'object' && !Array.isArray(v), 'an object')

/** Colours may have been written as signed numbers. */
export function lerCor(valor: unknown): Cor | null {
  const inteiro = lerInteiro(valor)
  // The shift reads the same 32 bits as unsigned: −1 becomes 4294967295, and values from 0 up to
  // that number stay as they are.
  return inteiro === null ? null : inteiro >>> 0
}

export function lerEnum<T extends string>(valores: readonly T[], valor: unknown): T | null {
  // A value that is not text throws in `lerTexto`, before it is compared with the allowed names.
  return enumFromString(valores, lerTexto(valor))
}

export function exigir<T>(valor: T | null | undefined, nome: string): T {
  // 0, false and an empty text count as present, which a plain truth test would reject.
  if (valor === null || valor === undefined) throw new TypeError(`Missing in a skin: ${nome}`)
  return valor
}
