/*
 * Plays a generated tone through a real player on an offline context and measures the left channel
 * of the result. Each test states only the sound, the length of the rendering and the effect
 * settings; `render` does the rest. Expectations are levels, ratios or decibels within a
 * tolerance, not stored recordings.
 */
import { describe, expect, test } from 'vitest'
import type { IdEfeito } from './AudioFXHolder'
import type { ValorParamFX } from './AudioFXParamInfo'
import { forca, leitorDe, pico, rms, seno, wav } from './apoioTestes'
import { SoundPlayerVK } from './SoundPlayerVK'

const TAXA = 48_000

async function render(
  som: Float32Array,
  segundos: number,
  efeitos: Partial<Record<IdEfeito, Record<string, ValorParamFX>>>,
): Promise<Float32Array> {
  // Rendering offline runs on the context's own clock, so the sample positions used below don't
  // depend on the machine's speed.
  const contexto = new OfflineAudioContext(2, segundos * TAXA, TAXA)
  const player = new SoundPlayerVK('teste', 30, 'TESTE', false, true, { contexto, lerArquivo: leitorDe({ a: wav([som]) }) })
  await player.inicializar(null, 2)
  for (const [id, params] of Object.entries(efeitos)) {
    const efeito = player.mapAudioFX.get(id as IdEfeito)
    // An unknown effect fails the test, while a parameter name that the effect lacks is skipped.
    if (!efeito) throw new Error(id)
    efeito.isAtivo = true
    for (const [nome, valor] of Object.entries(params)) {
      const param = efeito.params.get(nome)
      if (param) param.value = valor
    }
    // Awaited before the note is played, since the reverb has to obtain its impulse response
    // first.
    await player.setAudioFXParams(efeito)
  }
  await player.load(0, 'b', 'a', true, true)
  player.play('b', 0, 1, 1, 1)
  return (await contexto.startRendering()).getChannelData(0)
}

describe('effects', () => {
  test('without effects the sound passes unchanged', async () => {
    const som = seno(440, 0.5, 0.8)
    const saida = await render(som, 0.6, {})
    // Compared sample by sample, so a delay would fail as well as a change of level. The tolerance
    // leaves room for 16-bit rounding, whose step is about 0.00003.
    expect(Math.max(...som.map((x, i) => Math.abs(x - (saida[i] ?? 0))))).toBeLessThan(1e-4)
  })

  // The two numbers are seconds after the note's end at 0.3 s: where the tail must still be heard,
  // and where it must be gone. For smallRoom the level is taken from 0.5 s and from 1.5 s.
  test.each([
    ['smallRoom', 0.2, 1.2],
    ['mediumHall', 0.9, 2.5],
    ['cathedral', 2.5, 5.5],
  ])('the %s goes on sounding after the note, then is silent', async (preset, soa, calado) => {
    const saida = await render(seno(440, 0.3), 6, { REVERB: { preset, wetDryMix: 50 } })
    // The dry half alone gives about 0.25: a sine of 0.5 has an rms of 0.354, and a mix of 50
    // scales it by 0.707.
    const nota = rms(saida, 0.1, 0.3)
    expect(nota).toBeGreaterThan(0.15)
    expect(nota).toBeLessThan(0.7)
    const nivel = (em: number) => 20 * Math.log10(rms(saida, em, em + 0.1) / nota)
    expect(nivel(0.3 + soa)).toBeGreaterThan(-50)
    expect(nivel(0.3 + calado)).toBeLessThan(-55)
  })

  test('the echo comes back at the set delay, weaker each time', async () => {
    const clique = seno(2000, 0.01)
    const saida = await render(clique, 2, { DELAY: { delayTime: 0.4, feedback: 50, wetDryMix: 50 } })
    const ecos = [0, 0.4, 0.8, 1.2].map(em => pico(saida.subarray(em * TAXA, (em + 0.02) * TAXA)))
    // Entry 0 is the dry click, whose ratio to the first echo depends on the mix and not on the
    // feedback. Comparison therefore starts with the second echo against the first.
    for (const [i, eco] of ecos.entries()) if (i > 1) expect(eco / (ecos[i - 1] ?? 0)).toBeCloseTo(0.5, 1)
    expect(ecos[1]).toBeGreaterThan(0.2)
    expect(pico(saida.subarray(0.1 * TAXA, 0.39 * TAXA))).toBeLessThan(0.001)
  })

  test('one band of the equaliser lifts its own frequencies only', async () => {
    const bandas = [60, 230, 910, 3600, 14_000]
    // Kept quiet so that the sum, at most 0.25, stays below full scale even with one tone raised
    // fourfold.
    const tons = bandas.map(f => seno(f, 1, 0.05))
    const som = Float32Array.from({ length: TAXA }, (_, i) => tons.reduce((soma, tom) => soma + (tom[i] ?? 0), 0))
    const plano = await render(som, 1, {})
    for (const [alvo] of bandas.entries()) {
      const saida = await render(som, 1, { EQ: { gains: bandas.map((_, i) => (i === alvo ? '12.00' : '0.00')).join(',') } })
      // Dividing by the flat rendering leaves only what the band changed; the first 0.3 s are left
      // out so that the filters have settled.
      const ganhos = bandas.map(f => 20 * Math.log10(forca(saida, f, 0.3, 0.9) / forca(plano, f, 0.3, 0.9)))
      ganhos.forEach((g, i) => {
        if (i === alvo) expect(g).toBeGreaterThan(11)
        else expect(Math.abs(g)).toBeLessThan(2)
      })
    }
  })

  test('distortion adds overtones', async () => {
    const saida = await render(seno(300, 1), 1, { DISTORTION: { preGain: 6, wetDryMix: 100 } })
    // 900 Hz is the third harmonic, which a pure 300 Hz sine doesn't contain.
    expect(forca(saida, 900, 0.2, 0.9) / forca(saida, 300, 0.2, 0.9)).toBeGreaterThan(0.05)
  })

  test('peaks beyond full scale are rounded off, everything below stays as it is', async () => {
    // 12 dB is a factor of 3.98, so these peaks would reach about 3.9 unrounded.
    const forte = await render(seno(300, 0.5, 0.99), 0.5, { EQ: { globalGain: 12 } })
    expect(pico(forte)).toBeLessThanOrEqual(1)
    const normal = await render(seno(300, 0.5, 0.84), 0.5, {})
    expect(forca(normal, 900, 0.1, 0.4)).toBeLessThan(1e-4)
  })
})
