import { cdp } from 'vitest/browser'

export interface DedoNaTela {
  id: number
  x: number
  y: number
}

/** Touches as a screen gives them, with every finger that is down; only tests in a browser use it. The browser counts from the page that holds the test's frame. */
export async function tocar(type: 'touchStart' | 'touchMove' | 'touchEnd', dedos: readonly DedoNaTela[]): Promise<void> {
  const quadro = window.frameElement?.getBoundingClientRect() ?? new DOMRect()
  const escala = quadro.width / window.innerWidth || 1
  const touchPoints = dedos.map(({ id, x, y }) => ({ id, x: quadro.x + x * escala, y: quadro.y + y * escala }))
  await cdp().send('Input.dispatchTouchEvent', { type, touchPoints })
}

export async function quadros(n = 2): Promise<void> {
  for (let i = 0; i < n; i++) await new Promise(requestAnimationFrame)
}
