/*
 * Checks the colour arithmetic against fixed channel values, then the conversions to hue and text,
 * the seeded draw and the gradients. `c` builds the opaque colours that the cases share.
 */
import { expect, it } from 'vitest'
import {
  argb,
  changeBrightness,
  colorToStr,
  corParaCss,
  corParaHsl,
  darken,
  darkenV2,
  hslParaCor,
  lighten,
  lightenV2,
  lightenV3,
  mixListaCores,
  randomColor,
} from './cores'
import { changeBrightnessGrad, type RadialGradient } from './Gradiente'

const c = (r: number, g: number, b: number) => argb(255, r, g, b)

// Halves round up: lightening 200 by 50% adds 27.5, taken as 28, giving 228, and the mean of black
// and white, 127.5, becomes 128.
it.each([
  [darken(c(200, 100, 0)), c(180, 90, 0)],
  [lighten(c(200, 100, 0), 50), c(228, 178, 128)],
  [darkenV2(c(10, 20, 30), 0), c(10, 20, 30)],
  [darkenV2(c(10, 20, 30), 1.5), c(10, 20, 30)],
  [lightenV2(c(255, 255, 255)), c(255, 255, 255)],
  [lightenV2(c(255, 0, 0), 0.25), c(255, 128, 128)],
  [lightenV3(c(0, 0, 0), { amount: 0.2 }), c(51, 51, 51)],
  [lightenV3(null), 0xffffffff],
  [changeBrightness(c(0, 0, 255), -0.25), c(0, 0, 128)],
  [mixListaCores([c(0, 0, 0), c(255, 255, 255)]), c(128, 128, 128)],
  [mixListaCores([]), 0],
])('colour %#: %d', (achada, esperada) => {
  // Compared as text, so a failure shows the channels in hexadecimal.
  expect(colorToStr(achada)).toBe(colorToStr(esperada))
})

it('goes to hue, saturation and lightness and back without losing a step', () => {
  for (let i = 0; i < 500; i++) {
    // From i = 250 the sum passes 2^32 and `>>>` wraps it, so alphas below 0x80 are covered too.
    // Alpha travels separately because `Hsl` has no place for it.
    const cor = (0x80000000 + i * 8_589_934 + i * 77) >>> 0
    expect(hslParaCor(corParaHsl(cor), cor >>> 24)).toBe(cor)
  }
})

it('writes alpha first for records and last for CSS', () => {
  expect([colorToStr(0xffff0000), colorToStr(0), corParaCss(0x80ff0102)]).toEqual(['#ffff0000', '#00000000', '#ff010280'])
})

it('the same seed gives the same colour', () => {
  expect(randomColor(7)).toBe(randomColor(7))
})

it('a lighter radial gradient loses its focal point', () => {
  const g: RadialGradient = {
    tipo: 'RadialGradient',
    colors: [c(0, 0, 255)],
    stops: null,
    tileMode: 'clamp',
    center: { x: 0, y: 0 },
    radius: 1,
    focal: { x: 1, y: 1 },
  }
  // An amount of 0 must return the same object, not a copy. With 0.25, blue's lightness goes from
  // 0.5 to 0.75, which lifts red and green to 128.
  expect(changeBrightnessGrad(g, 0)).toBe(g)
  expect(changeBrightnessGrad(g, 0.25)).toMatchObject({ focal: null, colors: [c(128, 128, 255)] })
})
