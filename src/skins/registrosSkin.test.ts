/*
 * Checks that skins come back from storage as they went in, that damaged records are refused, and
 * that copies, gradients and brightness follow fixed rules. The skins are built once while the
 * module loads and several tests share them, so a test that changes something does it on a copy or
 * on a fresh JSON object. One table feeds the round trip: each row brings its own skin and reader,
 * and a single test body runs them all. The later tests cover what a plain round trip cannot show,
 * such as defaults filled in at reading.
 */
import { describe, expect, it } from 'vitest'
import type { ObjetoJson } from '../foundation/colecoes'
import { ImageHolder } from '../foundation/ImageHolder'
import { LWHB } from '../foundation/LWHB'
import { ResourceManager } from '../foundation/ResourceManager'
import { BadgeGenericoSkin } from './BadgeGenericoSkin'
import { BaixoMarcaSkin } from './BaixoMarcaSkin'
import { BaixoNormalSkin } from './BaixoNormalSkin'
import { BgBaixariaBadgeDividerBottomSkin } from './BgBaixariaBadgeDividerBottomSkin'
import { TipoFormaBadgeMalha } from './BgBaixariaBadgeMalhaSkin'
import { TipoFormaBadgeTribalMex } from './BgBaixariaBadgeTribalMexSkin'
import { BgBaixariaInnerSkin } from './BgBaixariaInnerSkin'
import { BgBaixariaSkin } from './BgBaixariaSkin'
import { BgTecladoBottomSkin } from './BgTecladoBottomSkin'
import { BgTecladoInternoSkin } from './BgTecladoInternoSkin'
import { BgTecladoLadoSkin } from './BgTecladoLadoSkin'
import { BgTecladoSkin } from './BgTecladoSkin'
import { BotaoPCSkin } from './BotaoPCSkin'
import { DisplayLCDPianoSkin } from './DisplayLCDPianoSkin'
import { FoleSkin } from './FoleSkin'
import { BgBaixariaFormaInnerTipoTextura } from './formas/BgBaixariaFormaInnerTipoTextura'
import { BgBaixariaFormaOuterTipoTextura } from './formas/BgBaixariaFormaOuterTipoTextura'
import { BottomTecladoTipoTextura } from './formas/BottomTecladoTipoTextura'
import { LadoTecladoTipoTextura } from './formas/LadoTecladoTipoTextura'
import { TipoFormaBotao } from './formas/TipoFormaBotao'
import { TipoTextura } from './formas/TipoTextura'
import { GradSunburstInfo } from './GradSunburstInfo'
import { newBadgeBottomPredefBomAcordeon, newBadgeBottomPredefBomPianoKorvel, newBadgeLateralPredefBomAcordeon } from './presetsBadge'
import { MarcaSkin, Skin } from './Skin'
import { TeclaBrancaSkin } from './TeclaBrancaSkin'
import { TeclaPretaSkin } from './TeclaPretaSkin'
import { TipoBadgeCentralPianoKorvel, TipoBordaBadgeCentralPlatePianoKorvel } from './TipoBadgeCentralPianoKorvel'
import { TipoGradienteTextura } from './TipoGradienteTextura'

// Runs while the module loads, ahead of the skins below, so they and the tests all see the same
// locale and the same 844 by 390 screen.
ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })

const marca = new MarcaSkin({
  fractionalWidth: 0.4,
  fractionalHeight: 0.3,
  tipoClip: 'OVAL',
  aplicarGradAlphaBordas: true,
  textura: TipoTextura.MARCA_BOTONEIRA_1,
})
/**
 * Sets many optional fields at once to values unlike each other, so a field that is dropped or
 * swapped in storage shows up in the text. `as const` keeps strings such as 'overlay' as literal
 * types, which the skin constructors' unions need. Spreading it copies only the top level: the
 * skins built from it are all handed the same `marca` and the same gradient.
 */
const completo = {
  cor: 0xffffffff,
  cor2: 0x80102030,
  blendMode: 'overlay',
  textura: TipoTextura.PINO_1,
  idxListTextura: 0,
  boxFit: 'cover',
  repeat: 'repeatY',
  alignment: { x: 0.25, y: 1 },
  flipH: true,
  scale: 2.5,
  usarColorFilterTint: true,
  scaleColorFilterTint: 1.3,
  tipoGradiente: 'RADIAL',
  gradient: {
    tipo: 'RadialGradient',
    center: { x: 0, y: 1 },
    radius: 0.7,
    colors: [0xffffffff, 0xff000000],
    stops: [0, 1],
    tileMode: 'mirror',
  },
  gradSunburstInfo: GradSunburstInfo.fromColor(0x88ff0000, false),
  marcaFGSkin: marca,
} as const
/**
 * Not one of the predefined textures, so its name alone could not bring it back: the image path
 * and the scale of 2 have to travel with it. The space in the file name is part of the case.
 */
const propria = new TipoTextura('minha madeira', 'NORMAL', [
  ImageHolder.v3('/sanfonas/k5/texturas/minha madeira.webp', { isAsset: false, concatenarPastaImagesDefault: false, scale: 2 }),
])
/**
 * Serves as both sides of the keyboard body below and again in the copy test, which expects its
 * `mapLarguras.c` to be 36 still.
 */
const lado = new BgTecladoLadoSkin({ ...completo, tipoForma: LadoTecladoTipoTextura.HARMONIUM_2, isForcarCorGradEsq: true })
/**
 * Only `cor1` is given. The recolouring test relies on that green being in the second and third
 * layers.
 */
const central = newBadgeBottomPredefBomPianoKorvel(
  TipoTextura.BADGE_DIVIDER_PIANO_KORVEL_TIPO_24_SPEAKER_5,
  24,
  TipoBordaBadgeCentralPlatePianoKorvel.TRACO,
  { cor1: 0xff00ff00 },
)
/**
 * Carries a different kind of badge in each of its three places, so one round trip exercises the
 * reader's choice of badge class for all of them.
 */
const corpo = new BgBaixariaSkin({
  ...completo,
  tipoFormaOuter: BgBaixariaFormaOuterTipoTextura.PIANOKORVEL_TECLADO_4,
  bgBaixariaInnerSkin: new BgBaixariaInnerSkin({ tipoForma: BgBaixariaFormaInnerTipoTextura.VQ2N, boxFit: 'fill', larguraBorda: 12 }),
  badgeEsqSkin: TipoFormaBadgeMalha.instanciarAttrsBonsParaAcordeon(TipoTextura.BADGE_LAT_MALHA_CAVILHA_CIRC_1),
  badgeDirSkin: TipoFormaBadgeTribalMex.instanciarAttrsBonsParaAcordeon(TipoTextura.BADGE_LAT_MEX_2),
  badgeBottomSkin: central,
})

type Registro = { toJson(): ObjetoJson }

/**
 * Each row holds a title, a skin and the reader for its class. The readers are handed over as bare
 * functions and called without their class, so a `fromJson` listed here cannot count on `this`. A
 * new kind of skin is covered by adding a row.
 */
const registros: readonly [string, Registro, (json: ObjetoJson) => Registro][] = [
  ['plain skin', new Skin(completo), Skin.fromJson],
  ['skin with a texture of the player', new Skin({ textura: propria }), Skin.fromJson],
  ['white key', new TeclaBrancaSkin({ ...completo, tipoForma: TipoFormaBotao.TB_MEDIA_PLANA }), TeclaBrancaSkin.fromJson],
  ['black key', new TeclaPretaSkin({ ...completo, tipoForma: TipoFormaBotao.TP_FORMA3, alturaSombraBottom: 9 }), TeclaPretaSkin.fromJson],
  [
    'bass button',
    new BaixoNormalSkin({ tipoForma: TipoFormaBotao.BAIXO_REDONDO, marcaSkin: BaixoMarcaSkin.diamante1 }),
    BaixoNormalSkin.fromJson,
  ],
  ['panel button', BotaoPCSkin.criarSkinDefault(), BotaoPCSkin.fromJson],
  ['display', DisplayLCDPianoSkin.criarLcdSkinDefault(), DisplayLCDPianoSkin.fromJson],
  [
    'keyboard body',
    new BgTecladoSkin({
      ...completo,
      ladoEsqSkin: lado,
      ladoDirSkin: lado,
      bottomSkin: new BgTecladoBottomSkin({ tipoForma: BottomTecladoTipoTextura.DEFAULT_1 }),
      bgTecladoInternoSkin: new BgTecladoInternoSkin({ tipoLinhas: 'RELEVO_1' }),
      feltroTecladoSkin: new Skin({ cor: 0xff112233 }),
    }),
    BgTecladoSkin.fromJson,
  ],
  ['plate', corpo, BgBaixariaSkin.fromJson],
  [
    'divider badge with the player’s texture',
    BgBaixariaBadgeDividerBottomSkin.criar({
      tipoTextura: propria,
      textura: TipoTextura.BADGE_BOTTOM_TIPO_7,
      corPedras: 0xff123456,
      corTextura: null,
    }),
    BgBaixariaBadgeDividerBottomSkin.fromJson,
  ],
  ['side badge', newBadgeLateralPredefBomAcordeon(TipoTextura.BADGE_LAT_MEX_3, { isEsq: false }), BadgeGenericoSkin.fromJson],
  ['bottom badge', newBadgeBottomPredefBomAcordeon(TipoTextura.BADGE_BOTTOM_TIPO_9, 0xff0000ff, null), BadgeGenericoSkin.fromJson],
  [
    'badge of its own',
    new BadgeGenericoSkin({ lSkinsCamadas: [new Skin()], tipoRepeticaoBadge: 'REPETIR', lwhbAccordionRealCelular: new LWHB(1, 2.5, 3, 4) }),
    BadgeGenericoSkin.fromJson,
  ],
]

describe('stored skins', () => {
  // Comparing texts is stricter than comparing objects: the order of the keys counts too. The
  // constructor is checked as well, because a reader that returned the base class could still
  // write the same text.
  it.each(registros)('%s: saved, read and saved again is the same text', (_, registro, ler) => {
    const texto = JSON.stringify(registro.toJson())
    const lido = ler(JSON.parse(texto))
    expect(JSON.stringify(lido.toJson())).toBe(texto)
    expect(lido.constructor).toBe(registro.constructor)
  })

  // Kept out of the table because reading adds something here, so the first text need not equal
  // the second. The comparison therefore starts from the skin that has been read once, and a
  // second reading must change nothing.
  it('the bellows gain their cardboard at the first reading and then stay as they are', () => {
    const uma = FoleSkin.fromJson({ ...FoleSkin.criarFoleSkinDefault().toJson() })
    expect(uma.papelaoSkin?.cor).toBe(0xff505050)
    expect(FoleSkin.fromJson(uma.toJson()).toJson()).toEqual(uma.toJson())
  })

  // The two names are taken out only so that `resto` lacks their keys. The reader has to cope with
  // absent keys and supply both parts itself.
  it('a body stored without felt and ground takes the defaults', () => {
    const { feltroTecladoSkin, bgTecladoInternoSkin, ...resto } = new BgTecladoSkin({}).toJson()
    const lido = BgTecladoSkin.fromJson(resto)
    expect(lido.feltroTecladoSkin?.cor).toBe(0xff18ffff)
    expect(lido.bgTecladoInternoSkin).toMatchObject({ scaleColorFilterTint: -99999, tipoLinhas: null })
  })

  // `completo` passes `false` to `fromColor` and returns unchanged. Here it is `true`, and the
  // reader must still arrive at the offset −50, −60 with a blur of 30.
  it('a stored glow takes the offset of the instrument, whatever it was made for', () => {
    const lido = Skin.fromJson(new Skin({ gradSunburstInfo: GradSunburstInfo.fromColor(0xff000000, true) }).toJson())
    expect(lido.gradSunburstInfo).toMatchObject({ blur: 30, offset: { x: -50, y: -60 } })
  })

  // Each case below lays one change over this record. It is readable otherwise, as the texture
  // test further down shows, so a refusal comes from the change.
  const base = new Skin({ cor: 0xff000000 }).toJson()
  // Differs from the accepted custom texture further down only in the path, so the path is what
  // gets refused.
  const imagem = (path: string) => ({ textura: { name: 'x', lIhTexturasCustom: [{ path }] } })
  // A stored gradient keeps its colours as a text. That is why a real list is refused in one row,
  // while the sweep row writes '[1,2]' correctly and fails for its type alone. A key set to
  // `undefined` still overrides the one in `base`, which amounts to leaving it out.
  it.each<[string, ObjetoJson]>([
    ['without a repeat', { repeat: null }],
    ['with an unknown repeat', { repeat: 'sometimes' }],
    ['without a tint switch', { usarColorFilterTint: undefined }],
    ['whose colour is a text', { cor: '#ff0000' }],
    ['whose alignment has one number', { alignment: '0.5' }],
    ['whose gradient has a list for its colours', { gradient: { tipo: 'LinearGradient', colors: [1, 2] } }],
    ['with a sweep gradient', { gradient: { tipo: 'SweepGradient', colors: '[1,2]' } }],
    ['with a texture that nobody has', { textura: 'MADEIRA_99' }],
    ['with a custom texture without images', { textura: { name: 'x' } }],
    ['whose texture climbs out of its folder', imagem('../../Recordings/a.webp')],
    ['whose texture has an absolute path', imagem('/etc/a.webp')],
    ['whose texture lies on the network', imagem('https://example.org/a.webp')],
  ])('refuses a skin %s', (_, mudanca) => {
    expect(() => Skin.fromJson({ ...base, ...mudanca })).toThrow()
  })

  // `toBe` asks for the very instance among the predefined textures, not an equal copy. For the
  // player's own picture the stored path is relative: 'k5/a.webp' becomes '/sanfonas/k5/a.webp',
  // and it is no asset.
  it('finds a texture by its name alone, and keeps one of the player below the folder of instruments', () => {
    const ler = (textura: unknown) => Skin.fromJson({ ...base, textura }).textura
    expect(ler('MADEIRA_3')).toBe(TipoTextura.MADEIRA_3)
    expect(ler({ name: 'MADEIRA_3', lIhTexturasCustom: null })).toBe(TipoTextura.MADEIRA_3)
    expect(ler({ name: 'x', lIhTexturasCustom: [{ path: 'k5/a.webp' }] })?.ih).toMatchObject({
      path: '/sanfonas/k5/a.webp',
      isAsset: false,
    })
  })
})

describe('badges', () => {
  it('a layered badge keeps its layers after storage, though it stores an id as the central ones do', () => {
    const malha = newBadgeBottomPredefBomAcordeon(TipoTextura.BADGE_BOTTOM_TIPO_2, 0xff0000ff, null)
    expect(BadgeGenericoSkin.fromJson(malha.toJson()).tipoCentral).toBeNull()
    expect(BadgeGenericoSkin.fromJson(central.toJson()).tipoCentral).toBe(TipoBadgeCentralPianoKorvel.BADGE_CENTRAL_SPEAKER_5)
  })

  // 'toString' is a name that plain objects inherit, so a lookup that ignored ownership would find
  // a function there instead of nothing. Both records are fresh spreads, which leaves `corpo` as
  // it was.
  it('a badge whose type nobody knows is absent', () => {
    expect(BgBaixariaSkin.fromJson({ ...corpo.toJson(), tipoBadgeBottomSkin: 'Null' }).badgeBottomSkin).toBeNull()
    expect(BgBaixariaSkin.fromJson({ ...corpo.toJson(), tipoBadgeBottomSkin: 'toString' }).badgeBottomSkin).toBeNull()
  })

  // The list of colours is matched by position and may be shorter than the layers: one entry
  // recolours layer 0, and layers 1 and 2 keep their green.
  it('recolours only the layers that get a colour', () => {
    const [a, b, c] = central.clonar({ lCores: [0xff111111] }).lSkinsCamadas
    expect([a?.cor, b?.cor, c?.cor]).toEqual([0xff111111, 0xff00ff00, 0xff00ff00])
  })
})

// Writes 2 and 99 through the copy, then reads the originals. `lado` itself is inspected, so a
// width map shared anywhere along the way would show 99 instead of 36.
it('a copied body shares nothing that the editor writes into', () => {
  const corpoTeclado = new BgTecladoSkin({ ladoEsqSkin: lado, feltroTecladoSkin: new Skin({ cor: 1 }) })
  const copia = corpoTeclado.clonar()
  if (copia.feltroTecladoSkin && copia.ladoEsqSkin) {
    copia.feltroTecladoSkin.cor = 2
    copia.ladoEsqSkin.mapLarguras.c = 99
  }
  expect([corpoTeclado.feltroTecladoSkin?.cor, lado.mapLarguras.c]).toEqual([1, 36])
})

it.each([
  [[1, 2, 3], 'LINEAR', null, [1, 2, 3]],
  [[1, 1, 2, 2], 'LISTRAS', [0, 0.5, 0.5, 1], [1, 2]],
  [[1, 1, 2, 2, 3, 3], 'LISTRAS', [0, 0.33, 0.33, 0.66, 0.66, 1], [1, 2, 3]],
  [[1, 1, 2, 2, 3], 'LISTRAS', null, [1, 1, 2, 2, 3]],
])('a linear gradient of the colours %j is made of %s', (colors, tipo, stops, editaveis) => {
  // `stops` starts as null, so any stops found afterwards were put there by `aplicarStops`.
  const g = { tipo: 'LinearGradient', begin: { x: -1, y: 0 }, end: { x: 1, y: 0 }, colors, stops: null, tileMode: 'clamp' } as const
  expect(TipoGradienteTextura.getTipoByGradiente(g)).toBe(tipo)
  expect(TipoGradienteTextura.aplicarStops(g).stops).toEqual(stops)
  expect(TipoGradienteTextura.parseCoresGradFromTipo(TipoGradienteTextura.getTipoByGradiente(g), g)).toEqual(editaveis)
})

// The middle is the index of half the length, rounded down: 1 of three colours and 2 of four, so
// an even list takes the later of its two middle ones. White sits exactly there in both lists. A
// skin with nothing set counts as dark, 0.
it('the middle colour of a gradient decides how light a part is', () => {
  // The stops of `completo` belong to two colours and would not fit lists of three or four, hence
  // the null.
  const com = (colors: number[]) => new Skin({ gradient: { ...completo.gradient, colors, stops: null } }).calcularLuminanceCorSkin()
  expect(com([0xff000000, 0xffffffff, 0xff000000])).toBeCloseTo(1)
  expect(com([0xff000000, 0xff000000, 0xffffffff, 0xff000000])).toBeCloseTo(1)
  expect(new Skin().calcularLuminanceCorSkin()).toBe(0)
})
