/*
 * Adds up the encoded size of the scripts requested before the app marks itself playable, and
 * holds the sum under a limit.
 */
import { afterAll, expect, test } from 'vitest'
import { Instrumento } from './Instrumento'

afterAll(() => Instrumento.encerrar())

test('the first note needs little code, and the buttons still come', async () => {
  const piano = await Instrumento.abrir()
  const scripts = await piano.pagina.evaluate(() => {
    // Without the mark the time is 0 and no script counts; the lower bound on the sum then fails
    // the test instead of letting it pass.
    const tocavel = performance.getEntriesByName('playable')[0]?.startTime ?? 0
    const recursos = performance.getEntriesByType('resource') as PerformanceResourceTiming[]
    return recursos.filter(r => r.name.endsWith('.js') && r.startTime < tocavel).map(r => [r.name, r.encodedBodySize] as const)
  })
  // As it travels. What a button opens belongs into the file that comes afterwards.
  const bytes = scripts.reduce((soma, [, tamanho]) => soma + tamanho, 0)
  expect(bytes).toBeGreaterThan(50_000)
  expect(bytes, scripts.join('\n')).toBeLessThan(150_000)
  await piano.pagina.getByRole('toolbar').waitFor()
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
