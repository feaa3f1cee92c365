/*
 * Checks the variant lookup, the size tables, resizing and start-up on freshly loaded modules.
 * Edition and language live in module variables that are set once, so `abrir` empties the module
 * registry, imports again and starts the manager before it hands the modules over. A test has to
 * use the classes it gets back from there, since the variants are keyed by folder objects and not
 * by names. The start tests load the manager without starting it, because they look at the moments
 * before and during the start.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'

/** A fresh copy of the tables for one edition, language and screen: they are fixed once in a run. */
async function abrir(edicao: string, locale: string, lado: number) {
  vi.resetModules()
  // Imports made after the same reset share one set of modules, so the folders a holder files
  // under are the very objects the manager searches with.
  const [{ ResourceManager }, { ResourceHolder }, { TipoDirAssets }, { Dimens }, { DimensPrefsDefaults }, { ImageHolder }] =
    await Promise.all([
      import('./ResourceManager'),
      import('./ResourceHolder'),
      import('./TipoDirAssets'),
      import('./Dimens'),
      import('./DimensPrefsDefaults'),
      import('./ImageHolder'),
    ])
  // The window is twice as wide as high, which makes `lado` the shortest side: 600 gives 1200 by
  // 600.
  ResourceManager.inicializar({ locale, largura: lado * 2, altura: lado, packageName: edicao })
  return { ResourceManager, ResourceHolder, TipoDirAssets, Dimens, DimensPrefsDefaults, ImageHolder }
}

/**
 * This edition's own folder is FLAVOR_PIANO_ZEFRA, and the only shared one it searches is
 * COMMON_TECLADO_DE_PIANO.
 */
const PIANO = 'instrumento.piano'

describe('variant lookup', () => {
  /** Variants as [value, folder, language, shortest side]; the answer for a language and a screen of the piano edition. */
  type Variante = readonly [
    string,
    'GLOBAL' | 'FLAVOR_PIANO_ZEFRA' | 'FLAVOR_HARMONIUM' | 'COMMON_TECLADO_DE_PIANO',
    'EN' | 'PT' | 'BN',
    number?,
  ]
  const a600: Variante[] = [
    ['A', 'GLOBAL', 'EN'],
    ['B', 'GLOBAL', 'EN', 600],
  ]
  // For 'pt' at 400 the edition folder has no Portuguese list, so the global one is taken. Its
  // only entry needs 600, and the second attempt picks the same list again, which gives null
  // although A and C would fit the screen.
  const pasta: Variante[] = [
    ['A', 'FLAVOR_PIANO_ZEFRA', 'EN'],
    ['B', 'GLOBAL', 'PT', 600],
    ['C', 'GLOBAL', 'EN'],
  ]
  it.each<[string, Variante[], string, number, string | null]>([
    ['a hair below the border', a600, 'en', 599.9, 'A'],
    ['on the border', a600, 'en', 600, 'B'],
    ['of two equals the later', [...a600, ['D', 'GLOBAL', 'EN', 600]], 'en', 700, 'D'],
    ['the language elsewhere beats English here', [pasta[0] as Variante, ['B', 'GLOBAL', 'PT']], 'pt', 400, 'B'],
    ['without the language, the edition', [pasta[0] as Variante, ['B', 'GLOBAL', 'PT']], 'es', 400, 'A'],
    ['a language list that needs a wider screen gives nothing', pasta, 'pt', 400, null],
    ['another language is not held up by it', pasta, 'es', 400, 'A'],
    ['in its own folder it falls back to English', pasta.slice(1), 'pt', 400, 'C'],
    ['the edition in English', [['W', 'FLAVOR_PIANO_ZEFRA', 'PT', 600], pasta[0] as Variante], 'pt', 400, 'A'],
    ['a shared folder before the global one', [...a600, ['T', 'COMMON_TECLADO_DE_PIANO', 'EN']], 'en', 400, 'T'],
    ['other editions stay closed', [['H', 'FLAVOR_HARMONIUM', 'EN']], 'en', 400, null],
    [
      'Bengali is never chosen',
      [
        ['E', 'GLOBAL', 'EN'],
        ['N', 'GLOBAL', 'BN'],
      ],
      'bn-BD',
      400,
      'E',
    ],
  ])('%s', async (_, variantes, locale, lado, esperado) => {
    const { ResourceManager, ResourceHolder, TipoDirAssets } = await abrir(PIANO, locale, lado)
    const holder = new ResourceHolder()
    // A variant without a fourth element gets −1, which the screen side of every row reaches.
    for (const [valor, dir, lang, swDp = -1] of variantes) holder.add(valor, { tipoDirAssets: TipoDirAssets[dir], lang, swDp })
    expect(ResourceManager.get(holder)).toBe(esperado)
  })

  it('puts the folder before the path of an image', async () => {
    const { ResourceManager, ResourceHolder, TipoDirAssets, ImageHolder } = await abrir(PIANO, 'en', 400)
    const holder = new ResourceHolder().add(new ImageHolder('x.webp'), { tipoDirAssets: TipoDirAssets.COMMON_TECLADO_DE_PIANO })
    expect(ResourceManager.get(holder)).toMatchObject({ path: 'assets_common_teclado_piano/images/x.webp' })
  })
})

describe('sizes', () => {
  // At 600 one button is 173 wide in Portuguese and 182 in Spanish, so a size can hang on the
  // language as well as on the side.
  it.each([
    [PIANO, 'en-US', 392.6, { alturaBtnsPCC: 38, larguraBtnsPCC: 44, alturaPCC: 62 }],
    [PIANO, 'pt-BR', 392.7, { alturaBtnsPCC: 39, larguraBtnsPCC: 45, alturaPCC: 62 }],
    [PIANO, 'pt-BR', 600, { alturaPCC: 107, larguraBtnsPCC: 60, largBtnFinalizarEdicaoV2: 173, larguraDialogMetronomoV2: 395 }],
    [PIANO, 'es-419', 600, { largBtnFinalizarEdicaoV2: 182 }],
    [PIANO, 'hi-IN', 720, { alturaPCC: 132, tamFonteTitDialogBlurred: 22 }],
    ['instrumento.harmonio', 'en', 700, { alturaBtnsPCC: 40, larguraBtnsPCC: 40, alturaPCC: 60 }],
  ])('%s, %s, %d', async (edicao, locale, lado, esperado) => {
    const { Dimens } = await abrir(edicao, locale, lado)
    // Only the entries named in the row are compared.
    expect(Dimens).toMatchObject(esperado)
  })

  it('every entry of every edition resolves', async () => {
    for (const edicao of [PIANO, 'instrumento.harmonio', 'instrumento.sanfona.diatonica', 'instrumento.sanfona.piano.ios'])
      for (const lado of [320, 800]) {
        const { Dimens, DimensPrefsDefaults } = await abrir(edicao, 'pt', lado)
        // Functions among the values are passed over; a size that came out null or undefined fails
        // here.
        for (const valor of [...Object.values(Dimens), ...Object.values(DimensPrefsDefaults)])
          if (typeof valor !== 'function') expect(valor).toBeTypeOf('number')
        expect(DimensPrefsDefaults.inclinacaoBaixo).toBe(edicao.endsWith('diatonica') ? 0 : 0.6666)
      }
  })

  it('follow a resize, and tell the views only when the class changes', async () => {
    const { ResourceManager, Dimens } = await abrir(PIANO, 'en', 390)
    // Imported after the reset, so that the effect and the signals it watches come from one copy
    // of the library.
    const { effect } = await import('@preact/signals')
    const vistos: number[] = []
    // The effect runs once on creation, which records the first 62.
    const parar = effect(() => void vistos.push(Dimens.alturaPCC))
    // The side goes from 390 to 391 and adds no entry; 800 then adds 132, and the return to 390
    // adds the last 62.
    ResourceManager.redimensionar(900, 391)
    ResourceManager.redimensionar(1280, 800)
    ResourceManager.redimensionar(390, 844)
    parar()
    expect(vistos).toEqual([62, 132, 62])
  })
})

describe('start', () => {
  let inicio: typeof import('./ResourceManager')
  beforeEach(async () => {
    // The last test leaves its copy started, and a started copy would refuse the next start.
    vi.resetModules()
    inicio = await import('./ResourceManager')
  })

  // Only the beginning of the lowercased locale counts, so hyphen and underscore both work, and
  // 'fr-FR' falls through to English.
  it.each([
    ['hi_IN', 'HI'],
    ['bn_BD', 'EN'],
    ['es_419', 'ES'],
    ['pt-PT', 'PT'],
    ['fr-FR', 'EN'],
    ['', 'EN'],
  ])('the locale %s reads %s', (locale, lingua) => {
    expect(inicio.linguagemDoLocale(locale)).toBe(lingua)
  })

  it('refuses an unknown edition, an early read and a second start', () => {
    const fatos = { locale: 'en', largura: 844, altura: 390 }
    expect(() => inicio.ResourceManager.flavor).toThrow('has not run')
    // The edition is looked up before anything is stored, so this refusal leaves the manager
    // unstarted and the next call can succeed.
    expect(() => inicio.ResourceManager.inicializar({ ...fatos, packageName: 'quem' })).toThrow('quem')
    inicio.ResourceManager.inicializar(fatos)
    expect(() => inicio.ResourceManager.inicializar(fatos)).toThrow('already')
    // No application id was passed, so the edition comes from the build setting.
    expect(inicio.ResourceManager.flavor.flavorId).toBe('pianoZefra')
  })
})
