import { existsSync } from 'node:fs'
import { beforeAll, describe, expect, it } from 'vitest'
import { ImageHolder } from '../foundation/ImageHolder'
import { ResourceManager } from '../foundation/ResourceManager'
import { TipoVKApp } from '../foundation/TipoVKApp'
import { vnClasseTela } from '../foundation/vnTamanhoTela'
import { BgBaixariaFormaInnerTipoTextura } from '../skins/formas/BgBaixariaFormaInnerTipoTextura'
import { BgBaixariaFormaOuterTipoTextura } from '../skins/formas/BgBaixariaFormaOuterTipoTextura'
import { criarImagesSkins, ImagesSkins } from '../skins/formas/ImagesSkins'
import { LadoTecladoTipoTextura } from '../skins/formas/LadoTecladoTipoTextura'
import { computeLTWB_BadgesLaterais } from '../skins/formas/posicaoBadges'
import { TipoFormaBotao } from '../skins/formas/TipoFormaBotao'
import { TipoFormaBotaoPC } from '../skins/formas/TipoFormaBotaoPC'
import { TipoTextura } from '../skins/formas/TipoTextura'
import { pastasDaEdicao } from '../texts/pastasDaEdicao'
import { TemaCoresRealces } from './TemaCoresRealces'

beforeAll(() => ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 }))

describe('images of the parts', () => {
  it.each([
    ['PIANO_ZEFRA', 133],
    ['HARMONIUM', 129],
    ['ACCORDION_PIANO', 192],
    ['ACCORDION_CHROMATIC', 174],
    ['ACCORDION_DIATONIC', 174],
  ] as const)('edition %s finds %i of 291', (edicao, quantas) => {
    const images = criarImagesSkins(pastasDaEdicao(TipoVKApp[edicao]))
    const achadas = Object.values(images).filter(i => i !== ImageHolder.EMPTY)
    expect([Object.keys(images).length, achadas.length]).toEqual([291, quantas])
  })

  it('names the folder and keeps the stretching part in logical pixels', () => {
    const ponta = ImagesSkins.teclaPretaPressPontaDir
    expect(ponta.path).toBe('assets_common_teclado_piano/images/teclado/tecla_preta/tecla_preta_press_ponta_dir_1.webp')
    expect(ponta.scale).toBe(1.9)
    expect(ponta.centerSlice?.right).toBeCloseTo(42 / 1.9)
    expect(ImagesSkins.teclaPretaPressPontaDir).toBe(ponta)
    expect(ImagesSkins.lateralTecladoHarmoniumForma1_2.path).toMatch(/^assets_flavor_piano_zefra.*pianokorvel_acc_real\.webp$/)
    expect(ImagesSkins.texturaMadeira1.scale).toBeNull()
  })

  it('draws button keyboards larger from a shortest side of 600 on', () => {
    const { bgTecladoBordaEsqLBForma3: celular } = criarImagesSkins(pastasDaEdicao(TipoVKApp.ACCORDION_CHROMATIC))
    vnClasseTela.value = 4
    const { bgTecladoBordaEsqLBForma3: tablet } = criarImagesSkins(pastasDaEdicao(TipoVKApp.ACCORDION_CHROMATIC))
    vnClasseTela.value = 1
    expect([celular.scale, tablet.scale]).toEqual([2.2, 1.8])
  })

  it('has every picture that the piano edition shows', () => {
    const arte = 'content/artwork'
    const faltam = Object.values(ImagesSkins).filter(
      i => i !== ImageHolder.EMPTY && !/DEV_/.test(i.path) && !existsSync(`${arte}/${i.path}`),
    )
    expect(faltam.map(i => i.path)).toEqual([])
  })
})

describe('textures', () => {
  it('offers what the editor lists, by category and family', () => {
    expect(TipoTextura.todas).toHaveLength(115)
    expect(TipoTextura.predefinidas).toHaveLength(147)
    const badges = TipoTextura.getAllByCat('BADGE_BOTTOM', { filtrarCatApp: 'PIANO' })
    expect(badges).toHaveLength(12)
    expect(badges[0]).toBe(TipoTextura.BADGE_BOTTOM_PIANO_KORVEL_TIPO_1)
  })

  it('gives the image at an index, and the first without one', () => {
    const { MADEIRA_1, CUSTOM_NORMAL, BADGE_LAT_MEX_1 } = TipoTextura
    expect(MADEIRA_1.getImgComIdx(1)).toBeNull()
    expect(MADEIRA_1.getImgComIdx()).toBe(ImagesSkins.texturaMadeira1)
    expect(CUSTOM_NORMAL.lIh).toEqual([])
    expect(BADGE_LAT_MEX_1.lIh).toHaveLength(3)
  })
})

describe('shapes', () => {
  const comEscala = (nome: string, escala: number) => new LadoTecladoTipoTextura(nome, false, [new ImageHolder('a.webp', escala)])
  it.each([
    ['REDONDA_6_LB', 2, true, [50, 20, 48]],
    ['REDONDA_6_LB', 2, false, [36, 21.5, 48]],
    ['RETOFORA_RETODENTRO', 1, false, [36, 7, 7]],
  ] as const)('%s at scale %d has its widths', (nome, escala, isTablet, larguras) => {
    expect(LadoTecladoTipoTextura.calcLargura(comEscala(nome, escala), isTablet)).toEqual(larguras)
  })

  it('only walls beside piano keys can be chosen', () => {
    expect(LadoTecladoTipoTextura.values).toHaveLength(18)
    expect(LadoTecladoTipoTextura.values.some(v => v.isTecladoBotoes)).toBe(false)
  })

  it('the plate brings the ends of the cheeks with it where they meet', () => {
    const { PIANOKORVEL_TECLADO_1, PIANOKORVEL_TECLADO_7, isBgPlateEspecialComLaterais } = BgBaixariaFormaOuterTipoTextura
    const { LATERAL_PIANO_1, LATERAL_PIANO_2 } = LadoTecladoTipoTextura
    expect(isBgPlateEspecialComLaterais(PIANOKORVEL_TECLADO_1, LATERAL_PIANO_1)).toBe(true)
    expect(isBgPlateEspecialComLaterais(PIANOKORVEL_TECLADO_1, LATERAL_PIANO_2)).toBe(false)
    expect(isBgPlateEspecialComLaterais(PIANOKORVEL_TECLADO_7, LATERAL_PIANO_2)).toBe(true)
  })

  it('panel buttons open where they join others', () => {
    const { paddingPreenchimento } = TipoFormaBotaoPC.getAttrs(TipoFormaBotaoPC.FORMA_1, 'AGG_MEIO')
    expect(paddingPreenchimento).toEqual({ left: 0, top: 3, right: 0, bottom: 3.2 })
    expect(TipoFormaBotaoPC.getRaios(6, 'AGG_ESQ')).toEqual([6, 0, 0, 6])
    expect(TipoFormaBotaoPC.getScaleCenterslice(TipoFormaBotaoPC.FORMA_2).centerSlice.left).toBeCloseTo(35 / 5.5)
  })

  it('an unknown key shape without images is a mistake', () => {
    expect(() => new TipoFormaBotao('TP_NOVA').lIh).toThrow('FALTA FAZER CUSTOM, name: TP_NOVA')
    expect(BgBaixariaFormaInnerTipoTextura.getLarguraBordaSkinPredef(BgBaixariaFormaInnerTipoTextura.FENZARI_1)).toBe(37.5)
  })
})

describe('places of badges', () => {
  it.each([
    [false, false, [3, 62, 136.4, 6]],
    [false, true, [3, 100, 220, 6]],
    [true, false, [3, 80, 176, 6]],
  ])('preview %s, tablet %s', (isPreview, customIsTablet, [l = 0, w = 0, h = 0, b = 0]) => {
    const lugar = TipoTextura.getLWHBFormaBadgeStatic(TipoTextura.BADGE_LAT_MEX_1, isPreview, { customIsTablet })
    expect([lugar.l, lugar.b]).toEqual([l, b])
    expect(lugar.w).toBeCloseTo(w)
    expect(lugar.h).toBeCloseTo(h)
  })

  it('a size that is not fixed is never scaled', () => {
    expect(computeLTWB_BadgesLaterais({ l: 1, w: -1, h: 10, b: 1, fCel: 3 })).toMatchObject({ w: -1, h: 30 })
  })
})

it('a highlight without a colour has nothing to light a key with', () => {
  const { TEMA_DEFAULT_MODO_NORMAL, TEMA_1 } = TemaCoresRealces
  expect(TEMA_DEFAULT_MODO_NORMAL.descritorTeclaBranca).toMatchObject({ corBase: null, gradiente: null, corLuz: null })
  expect(TEMA_1.descritorTeclaPreta).toMatchObject({ corBase: 0xfff9d17f, corLuz: 0x28f9d17f })
  expect(TEMA_1.descritorTeclaBranca.gradiente?.colors[0]).toBe(0xffffffff)
})
