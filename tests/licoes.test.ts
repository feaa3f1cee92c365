import { afterAll, afterEach, expect, test } from 'vitest'
import { Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

/** Looks at the screen as a player does: waits until the next note touches the line, and answers where its key is. */
function esperarNotaNaLinha(): Promise<{ x: number; y: number }> {
  return new Promise(ok => {
    const olhar = () => {
      const dedo = document.querySelector('.realce > b')?.getBoundingClientRect()
      const tela = document.querySelector<HTMLCanvasElement>('.notas-cadentes__tela')
      const ctx = tela?.getContext('2d')
      if (dedo && tela && ctx) {
        const escala = tela.width / tela.clientWidth
        const x = dedo.x + dedo.width / 2
        const { data } = ctx.getImageData(Math.round(x * escala), Math.round((tela.clientHeight - 8) * escala), 1, Math.round(3 * escala))
        for (let i = 0; i < data.length; i += 4)
          if ((data[i] ?? 0) > 110 && (data[i + 3] ?? 0) > 200) return ok({ x, y: dedo.y + dedo.height + 20 })
      }
      requestAnimationFrame(olhar)
    }
    olhar()
  })
}

test('a scale is learnt: shown, counted in, and each note pressed on the line is perfect', async () => {
  piano = await Instrumento.abrir()
  const { pagina } = piano
  await pagina.getByRole('button', { name: 'Learn' }).first().tap()
  await pagina.locator('.item-modalidade', { hasText: 'SCALES' }).first().waitFor()
  // The first visit explains itself; a touch closes the balloon.
  await piano.esperar(2500)
  await pagina.touchscreen.tap(420, 384)
  await piano.esperar(700)
  await pagina.locator('.item-modalidade', { hasText: 'SCALES' }).first().tap({ force: true })
  await pagina.locator('.etapa-licao--cabeca').first().tap({ force: true })
  await pagina.locator('.demo__iniciar [role=button]').tap({ force: true })
  await pagina.locator('.preparacao__pular [role=button]').tap({ force: true })

  for (const vez of [1, 2, 3]) {
    const { x, y } = await pagina.evaluate(esperarNotaNaLinha)
    await piano.descer(vez, x, y)
    await piano.esperar(100)
    await piano.subir(vez)
  }
  // Twenty points each; ten would be merely good, none too late.
  const pontos = Number(await pagina.locator('.contador-flip').getAttribute('aria-label'))
  expect(pontos).toBeGreaterThanOrEqual(60)
}, 120_000)
