/*
 * Tests the equaliser's state with a real sampler player that renders into an offline audio
 * context. Each test builds its own scene: a sound made of one tone per band, a player that can
 * load it, and a list that collects what gets stored. Opening the state twice on one player shows
 * what survives in the effect record. A scene can be listened to once, because an offline context
 * renders a single time.
 */
import { expect, it } from 'vitest'
import { forca, leitorDe, seno, wav } from '../../platform/sampler/apoioTestes'
import { SoundPlayerVK } from '../../platform/sampler/SoundPlayerVK'
import { BANDAS_EQUALIZADOR, EqualizadorState } from './EqualizadorState'
import { PRESETS_EQUALIZADOR } from './presetsEqualizador'

// An effect's code comes with its first use; the recording below must not begin before it.
await import('../../platform/sampler/efeitos')

const TAXA = 48_000

async function cena() {
  // Two channels and as many frames as the rate has per second, so one second of sound.
  const contexto = new OfflineAudioContext(2, TAXA, TAXA)
  const tons = BANDAS_EQUALIZADOR.map(f => seno(f, 1, 0.05))
  const som = Float32Array.from({ length: TAXA }, (_, i) => tons.reduce((soma, tom) => soma + (tom[i] ?? 0), 0))
  const player = new SoundPlayerVK('teste', 30, 'TESTE', false, true, { contexto, lerArquivo: leitorDe({ a: wav([som]) }) })
  await player.inicializar(null, 2)
  const salvos: string[] = []
  const abrir = () =>
    new EqualizadorState({
      soundPlayer: player,
      salvarPrefsAudioFx: efeito => salvos.push(efeito.gerarPrefValueStr()),
      onChanged: () => {},
    })
  /** Strength of every band's tone, in decibels. */
  const ouvir = async () => {
    await player.load(0, 'b', 'a', true, true)
    player.play('b', 0, 1, 1, 1)
    const saida = (await contexto.startRendering()).getChannelData(0)
    // Relative to the 0.05 that each tone was made with: an unchanged tone reads about 0 dB, one
    // at 0.2 about 12 dB.
    return BANDAS_EQUALIZADOR.map(f => 20 * Math.log10(forca(saida, f, 0.3, 0.9) / 0.05))
  }
  return { abrir, salvos, ouvir }
}

it('a dragged band is heard at its own frequency, and kept once the finger lifts', async () => {
  const { abrir, salvos, ouvir } = await cena()
  const eq = abrir()
  // In decibels the drag goes from 0 through 7.2 to 12.
  for (const [fase, valor] of [
    [true, 0.5],
    [null, 0.8],
    [null, 1],
  ] as const)
    eq.onBanda(1, fase, valor)
  // Moves change the sound but store nothing until the phase is false.
  expect(salvos).toEqual([])
  eq.onBanda(1, false, 1)
  expect(salvos).toEqual(['isAtivo::true|globalGain::0|gains::0.00,12.00,0.00,0.00,0.00|preset::Custom'])
  expect(abrir().lGainsAtuais).toEqual([0, 12, 0, 0, 0])
  const [a = 0, b = 0, c = 0, d = 0, e = 0] = await ouvir()
  expect(b).toBeGreaterThan(11)
  // Neighbouring filters overlap a little, so the other bands are allowed to shift by less than 2
  // dB.
  for (const outra of [a, c, d, e]) expect(Math.abs(outra)).toBeLessThan(2)
})

it('a preset sets every band; the flat one switches the equaliser off', async () => {
  const { abrir, salvos } = await cena()
  const eq = abrir()
  for (const id of ['EQ_PRESET_CLASSICO', 'EQ_PRESET_FLAT']) {
    const preset = PRESETS_EQUALIZADOR.find(p => p.idPreset === id)
    if (preset) await eq.aplicarPreset(preset)
  }
  // Preset gains are shares of the range: 0.4 becomes -12 + 24 * 0.4 = -2.4 dB, and 0.35 becomes
  // -3.6 dB.
  expect(salvos).toEqual([
    'isAtivo::true|globalGain::0|gains::0.00,0.00,0.00,-2.40,-3.60|preset::EQ_PRESET_CLASSICO',
    'isAtivo::false|globalGain::0|gains::0.00,0.00,0.00,0.00,0.00|preset::EQ_PRESET_FLAT',
  ])
})

// Unreadable and missing parts count as 0, values beyond 12 dB are clamped, and a sixth one is
// dropped.
it.each([
  ['1.5,x,2', [1.5, 0, 2, 0, 0]],
  ['99,-99,0,0,0,7', [12, -12, 0, 0, 0]],
])('a stored text "%s" still gives five sound gains', async (texto, esperado) => {
  const { abrir } = await cena()
  const eq = abrir()
  const param = eq.widget.soundPlayer.mapAudioFX.get('EQ')?.params.get('gains')
  if (param) param.value = texto
  expect(abrir().lGainsAtuais).toEqual(esperado)
})
