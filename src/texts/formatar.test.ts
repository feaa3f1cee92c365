/*
 * Checks placeholder filling, including values taken by place, decimals cut for `%d` (2.9 gives 2)
 * and rounded for `%.1f` (2.25 gives 2.3).
 */
import { expect, it } from 'vitest'
import { formatar } from './formatar'

it.each<[string, (string | number)[], string]>([
  ['Reward in %s seconds', [7], 'Reward in 7 seconds'],
  ['%s Row%s', [3, 's'], '3 Rows'],
  ['Delete the %d selected items?', [2.9], 'Delete the 2 selected items?'],
  ['%.1f of %%', [2.25], '2.3 of %'],
  ['(%2$s) %1$s stars', ['12', 'NORMAL'], '(NORMAL) 12 stars'],
  // A value that looks like a placeholder stays a value.
  ['%s / %s', ['%s', '100%'], '%s / 100%'],
])('%s', (texto, valores, esperado) => {
  expect(formatar(texto, ...valores)).toBe(esperado)
})

it('says what is missing', () => {
  // The single value goes to the first `%s`; the second finds none and must throw.
  expect(() => formatar('%s of %s', 1)).toThrow(/%s/)
  expect(() => formatar('%d items', 'many')).toThrow(/number/)
})
