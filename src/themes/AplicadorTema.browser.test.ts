/*
 * Dresses a real canvas with plain coloured themes and reads the pixels back, to check both the
 * swap of looks and what survives on disk between two sessions. A session is an AplicadorTema with
 * its own CacheImgsSkin; a new one over the same stored files plays the next start. `pinturas`
 * counts real painting of the plate, so a test can tell a stored or prepared part from one painted
 * anew. Each test ends by closing its sessions and emptying the disk.
 */
import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest'
import { corParaCss } from '../foundation/cores'
import type { Contexto2D } from '../foundation/Pintura'
import { ResourceManager } from '../foundation/ResourceManager'
import type { PintorPainel } from '../panel/PintorPainel'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { AplicadorTema } from './AplicadorTema'
import { CacheImgsSkin } from './CacheImgsSkin'
import { getSkinsCacheDir } from './nomesCacheSkin'
import type { Sanfona } from './Sanfona'
import { TemaCoresRealces } from './TemaCoresRealces'
import { Temas } from './Temas'

const SEM_REALCE = TemaCoresRealces.TEMA_DEFAULT_MODO_NORMAL

beforeAll(() => {
  if (!ResourceManager.isInicializado) ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
})

/** A theme that is one colour all over; its parts need no picture. */
function tema(id: string, cor: number) {
  // A copy, so that the shared empty theme keeps its own colours.
  const t = Temas.EMPTY.clonar()
  t.bgBaixariaSkin.cor = cor
  t.bgTecladoSkin.bottomSkin = null
  t.bgTecladoSkin.feltroTecladoSkin = null
  t.sanfonaRef = { id } as Sanfona
  return t
}

/**
 * Called with the plate's colour once for each real painting, not when a finished part is merely
 * copied.
 */
const pinturas = vi.fn()
const criarPintorPainel = ({ bgBaixariaSkin }: { bgBaixariaSkin: { cor: number | null } }) =>
  ({
    margemPlate: 0,
    corpo(ctx: Contexto2D, largura: number, altura: number) {
      pinturas(bgBaixariaSkin.cor)
      ctx.fillStyle = corParaCss(bgBaixariaSkin.cor ?? 0)
      ctx.fillRect(0, 0, largura, altura)
    },
  }) as unknown as PintorPainel

const abertos: AplicadorTema[] = []
function abrirApp(versao = '1'): AplicadorTema {
  const app = new AplicadorTema(new CacheImgsSkin(versao), criarPintorPainel)
  abertos.push(app)
  return app
}

/** What the instrument shows: the colour in the middle of the plate. */
function verPlate(app: AplicadorTema, largura = 60): number[] {
  // Two pixels to a unit: for a width of 60 the canvas is 120 by 40, and pixel (60, 20) is the
  // middle of the plate.
  const ctx = new OffscreenCanvas(largura * 2, 40).getContext('2d') as OffscreenCanvasRenderingContext2D
  ctx.scale(2, 2)
  app.vnAparencia.value?.painel.corpo(ctx, largura, 20, 10)
  return [...ctx.getImageData(largura, 20, 1, 1).data]
}

afterEach(async () => {
  // Closing comes first because it cancels a storing that is still scheduled, which could
  // otherwise write into the next test.
  for (const app of abertos.splice(0)) app.dispose()
  await CacheImgsSkin.deletarCachesSanfonasDisco(null)
  pinturas.mockClear()
})

const VERMELHO = 0xffff0000
const AZUL = 0xff0000ff

describe('putting a theme on', () => {
  it('keeps the old look until the new one is painted whole, then shows it without painting', async () => {
    const app = abrirApp()
    await app.vestir(tema('a', VERMELHO), SEM_REALCE)
    // This drawing matters beyond the check: only parts that the old look has shown are prepared
    // for the new one.
    expect(verPlate(app)).toEqual([255, 0, 0, 255])
    const visto: number[][] = []
    // A signal calls a new subscriber at once, so the first entry is the old red look and the
    // second the blue one.
    const parar = app.vnAparencia.subscribe(() => {
      const antes = pinturas.mock.calls.length
      visto.push(verPlate(app))
      expect(pinturas.mock.calls.length).toBe(antes)
    })
    await app.vestir(tema('b', AZUL), SEM_REALCE)
    parar()
    expect(visto).toEqual([
      [255, 0, 0, 255],
      [0, 0, 255, 255],
    ])
  })

  it('ends with the last of several', async () => {
    const app = abrirApp()
    const cores = [VERMELHO, AZUL, 0xff00ff00, AZUL]
    // The wishes get the numbers 1 to 4 before any of them has read the cache, so the first three
    // find themselves outdated.
    const vestidos = await Promise.all(cores.map((cor, i) => app.vestir(tema(`t${i}`, cor), SEM_REALCE)))
    expect(vestidos).toEqual([false, false, false, true])
    expect(verPlate(app)).toEqual([0, 0, 255, 255])
  })
})

describe('the next start', () => {
  const vermelho = tema('a', VERMELHO)

  /** One session in which the theme is worn, seen and stored. */
  async function usar(t = vermelho): Promise<void> {
    const app = abrirApp()
    await app.vestir(t, SEM_REALCE)
    // Without a drawing there would be no plate among the parts to store.
    verPlate(app)
    // Stores directly instead of waiting for the 2.5 seconds of quiet.
    await app.guardar()
    pinturas.mockClear()
  }

  it('shows what was painted before, and paints only another size', async () => {
    await usar()
    const app = abrirApp()
    await app.vestir(vermelho, SEM_REALCE)
    // Stored pictures may differ by a shade that no eye sees.
    const [r, g, b] = verPlate(app) as [number, number, number]
    expect(Math.max(255 - r, g, b)).toBeLessThan(4)
    expect(pinturas).not.toHaveBeenCalled()
    // The first wish for another size fetches the pictures that it is painted from.
    verPlate(app, 80)
    // The missing size ends the wait before the pictures are fetched. Without it that wait lasts
    // 20 times 100 ms, longer than the one second that waitFor allows by default.
    await vi.waitFor(() => expect(app.vnAparencia.value?.pecas.isComImagens).toBe(true))
    expect([verPlate(app, 80), pinturas.mock.calls.length]).toEqual([[255, 0, 0, 255], 1])
  })

  const pasta = getSkinsCacheDir(vermelho)
  // Each case spoils the stored folder in another way; the outcome must be the same, one fresh
  // painting in the right colour.
  it.each<[string, () => Promise<unknown>]>([
    ['the writing was interrupted', () => arquivosUsuario.excluir(pasta, 'manifesto.json')],
    ['a file is damaged', () => arquivosUsuario.escrever(pasta, 'bg_baixaria,,!,s!][2.0.raw', new Uint8Array([1, 2, 3]))],
    ['a file is missing', () => arquivosUsuario.excluir(pasta, 'bg_baixaria,,!,s!][2.0.raw')],
    ['the list makes no sense', () => arquivosUsuario.escrever(pasta, 'manifesto.json', '{"impressao":')],
  ])('paints anew without a word when %s', async (_, estragar) => {
    await usar()
    await estragar()
    const app = abrirApp()
    await app.vestir(vermelho, SEM_REALCE)
    expect([verPlate(app), pinturas.mock.calls.length]).toEqual([[255, 0, 0, 255], 1])
  })

  it('never shows the pictures of another theme, an older self or older painters', async () => {
    // Same id, other colour: a theme that isn't predefined can change under its id, so the id
    // alone must not find the stored parts.
    const meu = (cor: number) => Object.assign(tema('a', cor), { isPredefinido: false })
    await usar(meu(VERMELHO))
    const app = abrirApp()
    await app.vestir(meu(AZUL), SEM_REALCE)
    expect(verPlate(app)).toEqual([0, 0, 255, 255])
    await usar()
    // The theme is the same one that was just stored; only the version given to the cache differs,
    // and that must be enough to paint again.
    const nova = abrirApp('2')
    await nova.vestir(vermelho, SEM_REALCE)
    verPlate(nova)
    expect(pinturas).toHaveBeenCalledOnce()
  })
})
