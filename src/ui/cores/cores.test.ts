/*
 * Checks the shade tables, the conversion between colour and HSV, and where the selector opens for
 * a given colour.
 */
import { expect, test, vi } from 'vitest'
import { corParaHsv, hsvParaCor } from './hsv'
import { SeletorCorState } from './SeletorCorState'
import { criarTons } from './tons'

test.each([
  [0xffff0000, 'ffcfcf ffb8b8 ff9494 ff6666 ff3838 ff0000 e60000 c20000 a30000 850000'],
  [0xff2196f3, 'dceefd c8e5fc a8d6fb 7dc2f8 54aef6 2196f3 1e87db 1972b9 15619d 124f80'],
  [0xffffffff, 'ffffff ffffff ffffff ffffff ffffff ffffff e6e6e6 c7c7c7 aaaaaa 8f8f8f'],
])('shades of %i', (cor, tons) => {
  // In hexadecimal the alpha comes first; cutting two digits leaves the six of the colour.
  expect(
    criarTons(cor)
      .map(tom => tom.toString(16).slice(2))
      .join(' '),
  ).toBe(tons)
})

test('a colour survives its way over the wheel', () => {
  // Greys and black have no hue of their own, yet must come back exactly as well.
  for (const cor of [0xff123456, 0xffff0000, 0xff00ff7f, 0xff808080, 0xff000000, 0xffe91e63]) expect(hsvParaCor(corParaHsv(cor))).toBe(cor)
})

test('opens where the colour is: on its shade in the palette, else on the wheel; black keeps the hue', () => {
  const onCor = vi.fn()
  // Shade 2 of a palette colour must lead back to that colour as base, with 2 as the shade.
  const tom = new SeletorCorState(criarTons(0xffff9800)[2] ?? 0, onCor)
  expect([tom.vnModo.value, tom.vnBase.value, tom.vnTom.value]).toEqual(['BASICO', 0xffff9800, 2])
  tom.escolherTom(9)
  expect(onCor).toHaveBeenLastCalledWith(criarTons(0xffff9800)[9])
  const livre = new SeletorCorState(0xff123456, onCor)
  expect(livre.vnModo.value).toBe('AVANCADO')
  livre.mudarHsv({ v: 0 })
  expect(onCor).toHaveBeenLastCalledWith(0xff000000)
  // The channels 18, 52 and 86 give 60 * (4 + (18 - 52) / 68) = 210. Black alone would give no
  // hue, so 210 shows that the stored one was kept.
  expect(livre.vnHsv.value.h).toBeCloseTo(210, 0)
})
