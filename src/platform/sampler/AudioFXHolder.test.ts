/*
 * Checks the text form of the default effects: the preference key, the string written for a fresh
 * DELAY, and what parseLoadPrefs makes of good and damaged strings.
 */
import { expect, test } from 'vitest'
import type { IdEfeito } from './AudioFXHolder'
import { instanciarMapAudioFx } from './efeitosPadrao'

const efeito = (id: IdEfeito) => {
  const achado = instanciarMapAudioFx('SOUNDPLAYER_BOTOES').get(id)
  if (!achado) throw new Error(id)
  return achado
}

test('an effect is stored with its kinds of numbers, and comes back', () => {
  const eco = efeito('DELAY')
  expect(eco.getKeyPref()).toBe('KEY_PREF_AUDIOFX_DELAY_SOUNDPLAYER_BOTOES')
  expect(eco.gerarPrefValueStr()).toBe('isAtivo::false|wetDryMix::19.0|delayTime::0.15|feedback::50|lowPassCutoff::15000')
  const eq = efeito('EQ')
  eq.parseLoadPrefs('isAtivo::true|globalGain::0|gains::12.00,0.00,0.00,0.00,-3.60|preset::Custom')
  expect(eq.toDictParamsChannel()).toEqual({ globalGain: 0, gains: '12.00,0.00,0.00,0.00,-3.60', preset: 'Custom' })
})

// A number that can't be read falls back to the default 19, one out of range is clamped to 85, and
// feedback keeps 50 because reading leaves it alone. A piece with three parts, delayTime::0.4::9,
// is skipped, so 0.15 stays.
test.each([
  ['isAtivo::true|wetDryMix::abc', true, { wetDryMix: 19 }],
  ['isAtivo::yes', false, {}],
  ['isAtivo', false, {}],
  ['feedback::-20|delayTime::0.4', false, { feedback: 50, delayTime: 0.4 }],
  ['delayTime::0.4::9|wetDryMix::9999', false, { delayTime: 0.15, wetDryMix: 85 }],
])('reads "%s"', (texto, isAtivo, params) => {
  const eco = efeito('DELAY')
  eco.parseLoadPrefs(texto)
  expect(eco.isAtivo).toBe(isAtivo)
  expect(eco.toDictParamsChannel()).toMatchObject(params)
})
