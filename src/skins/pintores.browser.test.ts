/*
 * Paints with the real canvas of a browser and checks single pixels of the result. Small pictures
 * are drawn on the spot, encoded and loaded into the shared image cache, because pintarSkin takes
 * a texture only if the cache already holds it. Each test then paints once on a fresh canvas and
 * gets back a function that reads pixels from it. Expected values follow from the blend
 * arithmetic, with a small tolerance for rounding.
 */
import { beforeAll, describe, expect, it } from 'vitest'
import { corParaCss } from '../foundation/cores'
import type { RadialGradient } from '../foundation/Gradiente'
import { ImageHolder } from '../foundation/ImageHolder'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import { ResourceManager } from '../foundation/ResourceManager'
import type { Cor } from '../foundation/unidades'
import { BgBaixariaSkin } from './BgBaixariaSkin'
import { caixaDe, contextoDe, criarTela } from './camada'
import { BgBaixariaFormaOuterTipoTextura } from './formas/BgBaixariaFormaOuterTipoTextura'
import { TipoTextura } from './formas/TipoTextura'
import { pintarHolder, pintarImagem } from './pintarImagem'
import { comGradienteAjustado } from './pintarPlate'
import { pintarSkin } from './pintarSkin'
import { Skin } from './Skin'

// Runs before the first test; the guard leaves a manager that is already set up as it is.
beforeAll(() => {
  if (!ResourceManager.isInicializado) ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
})

type Ctx = OffscreenCanvasRenderingContext2D

/**
 * Gives every picture its own name, teste0, teste1 and so on, so that pictures of different tests
 * do not meet under one name in the cache.
 */
let numero = 0
/** An image made on the spot, already decoded. */
async function imagem(largura: number, altura: number, pintar: (ctx: Ctx) => void, escala = 1): Promise<ImageHolder> {
  // The picture goes from canvas to PNG bytes, the default of convertToBlob and free of
  // compression loss, then into a holder. Loading is awaited because the painters look it up
  // synchronously.
  const tela = criarTela(largura, altura)
  pintar(contextoDe(tela))
  const bytes = new Uint8Array(await (await tela.convertToBlob()).arrayBuffer())
  const ih = ImageHolder.v3(`teste${numero++}`, { bytes, isMemoria: true, scale: escala })
  await cacheImagens.carregar(ih)
  return ih
}
const lisa = (cor: Cor, largura = 8, altura = 8) => imagem(largura, altura, c => encher(c, cor, 0, 0, largura, altura))
const textura = (...imagens: ImageHolder[]) => new TipoTextura('teste', 'NORMAL', imagens)

function encher(ctx: Ctx, cor: Cor, x: number, y: number, w: number, h: number): void {
  ctx.fillStyle = corParaCss(cor)
  ctx.fillRect(x, y, w, h)
}

function pintado(largura: number, altura: number, pintar: (ctx: Ctx) => void): (x: number, y: number) => number[] {
  // Painting happens once, here; the returned function only samples. It counts in canvas pixels
  // from 0 and ignores any scale set while painting, and it yields red, green, blue and opacity
  // from 0 to 255, with colour not premultiplied.
  const ctx = contextoDe(criarTela(largura, altura), true)
  pintar(ctx)
  return (x, y) => [...ctx.getImageData(x, y, 1, 1).data]
}
/**
 * Compares channel by channel and allows a difference of 2, since blending in 8 bits rounds at
 * several steps.
 */
const perto = (pixel: number[], esperado: number[]) =>
  expect(Math.max(...pixel.map((v, i) => Math.abs(v - (esperado[i] ?? 0))))).toBeLessThanOrEqual(2)

const CINZA = 0xff808080

describe('tints', () => {
  it('mid grey becomes the very colour, and half-transparent pixels keep their hue', async () => {
    const meia = await imagem(2, 1, c => {
      encher(c, CINZA, 0, 0, 1, 1)
      encher(c, 0x80808080, 1, 0, 1, 1)
    })
    // Without a gradient the tint is made by tingidaPorLuz, not on a layer by tingirCamada.
    const skin = new Skin({ textura: textura(meia), cor: 0xffc86432, usarColorFilterTint: true, scaleColorFilterTint: 1, boxFit: 'fill' })
    const em = pintado(2, 1, c => pintarSkin(c, skin, caixaDe(2, 1)))
    perto(em(0, 0), [200, 100, 50, 255])
    // Opacity 0x80 reads back as 128, while the colour is the same as in the opaque pixel.
    perto(em(1, 0), [200, 100, 50, 128])
  })

  // Each row holds the blend mode, the result over the grey and the result over the bare pixel.
  // For multiply over half-transparent grey, half of the red stays plain and half is darkened by
  // the grey: 127.5 + 64 gives about 191, and the opacity becomes full. For modulate both colour
  // and opacity are multiplied, so a bare pixel stays bare.
  it.each([
    ['modulate', [128, 0, 0, 128], [0, 0, 0, 0]],
    ['multiply', [191, 0, 0, 255], [255, 0, 0, 255]],
    ['dst', [128, 128, 128, 128], [0, 0, 0, 0]],
  ] as const)('%s of red over half-transparent grey and over nothing', async (blendMode, meia, nada) => {
    // Only the left pixel is filled; the right one is the case of painting over nothing.
    const ih = await imagem(2, 1, c => encher(c, 0x80808080, 0, 0, 1, 1))
    const em = pintado(2, 1, c =>
      pintarSkin(c, new Skin({ textura: textura(ih), cor: 0xffff0000, blendMode, boxFit: 'fill' }), caixaDe(2, 1)),
    )
    perto(em(0, 0), [...meia])
    perto(em(1, 0), [...nada])
  })

  // The colours differ in how many light passes tingirCamada needs at strength 1.3: 200 × 1.3 =
  // 260 and 255 × 1.3 = 331.5 exceed 255 and take two, while 48 × 1.3 = 62.4 takes one.
  it.each([0xffc86432, 0xffffffff, 0xff102030])('tints the same after a gradient has shaded the texture: %i', async cor => {
    // A dark, a middle and a light grey, so that the comparison covers more than one point of the
    // light scale.
    const cinzas = await imagem(3, 1, c => {
      for (const [x, cinza] of [0xff404040, CINZA, 0xffc0c0c0].entries()) encher(c, cinza, x, 0, 1, 1)
    })
    // White under multiply changes nothing, so the gradient only switches the route: with it the
    // tint goes through tingirCamada, without it through tingidaPorLuz. Both must agree.
    const branco = {
      tipo: 'LinearGradient',
      begin: { x: -1, y: 0 },
      end: { x: 1, y: 0 },
      colors: [0xffffffff, 0xffffffff],
      stops: null,
      tileMode: 'clamp',
    } as const
    const comum = {
      textura: textura(cinzas),
      cor,
      usarColorFilterTint: true,
      scaleColorFilterTint: 1.3,
      blendMode: 'multiply',
      boxFit: 'fill',
    } as const
    const [sem, com] = [null, branco].map(gradient => pintado(3, 1, c => pintarSkin(c, new Skin({ ...comum, gradient }), caixaDe(3, 1))))
    for (const x of [0, 1, 2]) perto(com?.(x, 0) ?? [], sem?.(x, 0) ?? [])
  })

  it('a gradient lies over the texture and is not mirrored with it', async () => {
    const ih = await imagem(2, 1, c => {
      encher(c, 0xffffffff, 0, 0, 1, 1)
      encher(c, CINZA, 1, 0, 1, 1)
    })
    // The doubled stop at 0.5 makes a hard edge in the middle, so each of the two pixels gets one
    // pure colour.
    const gradient = {
      tipo: 'LinearGradient',
      begin: { x: -1, y: 0 },
      end: { x: 1, y: 0 },
      stops: [0, 0.5, 0.5, 1],
      tileMode: 'clamp',
    } as const
    const colors = [0xffff0000, 0xffff0000, 0xff0000ff, 0xff0000ff]
    const skin = new Skin({ textura: textura(ih), gradient: { ...gradient, colors }, blendMode: 'multiply', flipH: true, boxFit: 'fill' })
    const em = pintado(2, 1, c => {
      c.imageSmoothingEnabled = false
      pintarSkin(c, skin, caixaDe(2, 1))
    })
    // The texture, white then grey, is flipped to grey then white, while red stays on the left:
    // red times grey is 128, and blue times white stays 255. A mirrored gradient would put blue
    // here.
    perto(em(0, 0), [128, 0, 0, 255])
    perto(em(1, 0), [0, 0, 255, 255])
  })
})

describe('textured parts', () => {
  it('a mask cuts the part out and leaves its surroundings alone', async () => {
    // Only the left half of the mask is opaque. The part covers x 2 to 5, so x 2 turns green, x 5
    // is cut away and shows the red ground, and x 0 and 7 lie outside the box.
    const mask = await imagem(4, 1, c => encher(c, 0xff000000, 0, 0, 2, 1))
    const skin = new Skin({ cor: 0xff00ff00 })
    const em = pintado(8, 1, c => {
      encher(c, 0xffff0000, 0, 0, 8, 1)
      pintarSkin(c, skin, { x: 2, y: 0, largura: 4, altura: 1 }, { formaMask: { ih: mask } })
    })
    expect([em(0, 0), em(2, 0), em(5, 0), em(7, 0)].map(p => p.slice(0, 2))).toEqual([
      [255, 0],
      [0, 255],
      [255, 0],
      [255, 0],
    ])
  })

  it('holes of a repeated mask let the ground through', async () => {
    // One opaque pixel in a tile of 2 by 2, laid from the upper left corner, leaves colour only
    // where x and y are both even. The samples at 4 and 5 lie in the third tile, so they also
    // prove the repetition.
    const furos = await imagem(2, 2, c => encher(c, 0xff000000, 0, 0, 1, 1))
    const em = pintado(6, 6, c =>
      pintarSkin(c, new Skin({ cor: 0xffffffff }), caixaDe(6, 6), {
        formaMask: { ih: furos, fit: 'none', repeat: 'repeat', alignment: { x: -1, y: -1 } },
      }),
    )
    expect([em(4, 4)[3], em(5, 4)[3], em(5, 5)[3]]).toEqual([255, 0, 0])
  })

  it('shows another part of a large texture for another alignment, and repeats a small one', async () => {
    // The picture is twice as wide as the box and is not scaled: alignment −1 shows its red half,
    // 1 its blue half. It is only 4 high and aligned to the bottom of a box of 12, so row 1 has
    // colour only through repetition.
    const duas = await imagem(20, 4, c => {
      encher(c, 0xffff0000, 0, 0, 10, 4)
      encher(c, 0xff0000ff, 10, 0, 10, 4)
    })
    const skin = new Skin({ textura: textura(duas), boxFit: 'none' })
    const em = (x: number) => pintado(10, 12, c => pintarSkin(c, skin, caixaDe(10, 12), { customAlignment: { x, y: 1 } }))
    expect(em(-1)(5, 1).slice(0, 3)).toEqual([255, 0, 0])
    expect(em(1)(5, 1).slice(0, 3)).toEqual([0, 0, 255])
  })

  it('opacity 0 draws nothing, and without its image a part still has its colour', () => {
    // This image is never loaded, so the cache has no figure for it and pintarSkin falls back to
    // the plain colour.
    const semImagem = new Skin({ textura: textura(new ImageHolder('nao/existe.webp')), cor: 0xff123456 })
    const em = pintado(2, 1, c => {
      pintarSkin(c, semImagem, caixaDe(1, 1))
      pintarSkin(c, semImagem, { x: 1, y: 0, largura: 1, altura: 1 }, { alphaTextura: 0 })
    })
    perto(em(0, 0), [0x12, 0x34, 0x56, 255])
    expect(em(1, 0)[3]).toBe(0)
  })
})

describe('stretched images', () => {
  // A green square of 12 with a red corner of 4 by 4 at each end, matching the centre slice from 4
  // to 8 used below.
  const moldura = () =>
    imagem(12, 12, c => {
      encher(c, 0xff00ff00, 0, 0, 12, 12)
      for (const [x, y] of [
        [0, 0],
        [8, 0],
        [0, 8],
        [8, 8],
      ] as const)
        encher(c, 0xffff0000, x, y, 4, 4)
    })
  /** Length of the red run along the upper edge and along the left one. */
  const canto = (em: (x: number, y: number) => number[], largura: number, altura: number) => {
    // The index of the first pixel that is not red equals the length of the run; −1 means that the
    // whole edge is red.
    const vermelho = (p: number[]) => (p[0] ?? 0) > 200
    const x = Array.from({ length: largura }, (_, i) => vermelho(em(i, 0))).indexOf(false)
    const y = Array.from({ length: altura }, (_, i) => vermelho(em(0, i))).indexOf(false)
    return [x, y]
  }

  // Columns are width, height, density and the expected runs in canvas pixels, so a corner of 4
  // units counts 8 at density 2. At height 4 the two corners need 8, shrink by half to 2, and fill
  // the left edge completely, hence −1.
  it.each([
    [60, 20, 1, [4, 4]],
    [60, 20, 2, [8, 8]],
    [200, 14, 1, [4, 4]],
    // Too low for both corners: they shrink both ways and meet.
    [60, 4, 1, [2, -1]],
  ])('a box of %i by %i at density %i keeps square corners', async (largura, altura, densidade, esperado) => {
    const ih = await moldura()
    const figura = await cacheImagens.carregar(ih)
    const [w, h] = [largura * densidade, altura * densidade]
    const em = pintado(w, h, c => {
      c.imageSmoothingEnabled = false
      c.scale(densidade, densidade)
      pintarImagem(c, figura, caixaDe(largura, altura), { centerSlice: { left: 4, top: 4, right: 8, bottom: 8 } })
    })
    expect(canto(em, w, h)).toEqual(esperado)
  })

  it('leaves no hairline between its pieces at a broken scale', async () => {
    const ih = await lisa(0xffffffff, 30, 30)
    ih.centerSlice = { left: 10, top: 10, right: 20, bottom: 20 }
    // At 1.37 the slice border at 10 falls on pixel 13.7. Two pieces that each cover such a pixel
    // partly would leave its opacity below 255. Row 25 lies in the middle band and crosses the
    // left, centre and right pieces.
    const em = pintado(131, 60, c => {
      c.scale(1.37, 1.37)
      pintarHolder(c, ih, caixaDe(95, 40))
    })
    // The box ends at 95 × 1.37 = 130.15, so the count stops before the last columns, where the
    // outer edge itself is soft.
    expect(Array.from({ length: 129 }, (_, x) => em(x, 25)[3]).every(a => a === 255)).toBe(true)
  })
})

it('a radial gradient reaches the upper corners of a wide body, and the shared skin keeps its own radius', () => {
  const gradient: RadialGradient = {
    tipo: 'RadialGradient',
    center: { x: 0, y: 1 },
    radius: 0.5,
    colors: [0, 0],
    stops: null,
    tileMode: 'clamp',
  }
  const skin = new BgBaixariaSkin({
    tipoFormaOuter: BgBaixariaFormaOuterTipoTextura.PIANOKORVEL_TECLADO_1,
    gradient,
    tipoGradiente: 'RADIAL',
  })
  const ajustada = comGradienteAjustado(skin, caixaDe(800, 150)).gradient as RadialGradient
  // hypot(400, 150) / 150 = 2.848 replaces the 0.5.
  expect(ajustada.radius).toBeCloseTo(2.848, 3)
  // toBe compares identity: the skin still holds the same gradient object.
  expect(skin.gradient).toBe(gradient)
})
