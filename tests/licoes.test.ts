import type { Locator } from 'playwright-core'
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
        const { data } = ctx.getImageData(Math.round(x * escala), Math.round((tela.clientHeight - 5) * escala), 1, 1)
        const [vermelho = 0, , , alfa = 0] = data
        if (vermelho > 110 && alfa > 250) return ok({ x, y: dedo.y + dedo.height + 20 })
      }
      requestAnimationFrame(olhar)
    }
    olhar()
  })
}

/** Touches again until the next thing shows: a balloon may take the first touch, or a page may still be on its way. */
async function tocarAteSurgir(alvo: Locator, proximo: Locator): Promise<void> {
  for (let vez = 0; vez < 12 && !(await proximo.isVisible()); vez++) {
    // Pages slide in.
    await piano.esperar(600)
    if (await alvo.isVisible()) await alvo.tap({ force: true, timeout: 2000 }).catch(() => {})
    await proximo.waitFor({ timeout: 1500 }).catch(() => {})
  }
  await proximo.waitFor({ timeout: 3000 })
}

test('a scale is learnt: shown, counted in, and each note pressed on the line is perfect', async () => {
  piano = await Instrumento.abrir()
  const { pagina } = piano
  const caminho = [
    pagina.getByRole('button', { name: 'Learn' }).first(),
    pagina.locator('.item-modalidade', { hasText: 'SCALES' }).first().locator('.item-modalidade__iniciar'),
    pagina.locator('.etapa-licao--cabeca').first(),
    pagina.locator('.demo__iniciar [role=button]'),
    pagina.locator('.preparacao__pular [role=button]'),
    pagina.locator('.realce > b').first(),
  ]
  for (const [i, passo] of caminho.entries()) {
    const proximo = caminho[i + 1]
    if (proximo) await tocarAteSurgir(passo, proximo)
  }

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
