/*
 * Checks how themes are read, written, corrected and copied, using the theme files that ship with
 * the app. One piano and its parsed document serve as the base, and most cases change a single
 * field of it. The instrument map is filled before the tests run, because a theme cannot be read
 * unless its instrument is found there.
 */
import { readFileSync } from 'node:fs'
import { beforeAll, describe, expect, it } from 'vitest'
import type { ObjetoJson } from '../foundation/colecoes'
import { ResourceManager } from '../foundation/ResourceManager'
import { BancoSom } from '../sound/BancoSom'
import type { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import { Sanfona } from './Sanfona'
import { IDS_SANFONAS_PREINSTALADAS } from './sanfonasEmbutidas'
import { Tema } from './Tema'
import { vnMapSanfonas } from './vnMapSanfonas'

/**
 * Resolved from this file's own place, so the tests do not depend on the folder they are started
 * in.
 */
const ler = (id: string) => readFileSync(new URL(`../../content/temas/${id}.json`, import.meta.url), 'utf8')

/**
 * The smallest instrument that a theme can belong to. Its one bank carries the category, which
 * decides the shape of the black keys.
 */
function sanfona(id: string, cat: CategoriaInstrumentoBancoSom): Sanfona {
  const campos = { mapNomes: new Map(), date: 1, numDownloads: 1 }
  const banco = new BancoSom({ ...campos, id: 'b', tipoBancoSom: 'CROMATICO', cat, isGlobal: true })
  return new Sanfona({ ...campos, id, tags: [], bancosSomRegistros: [banco] })
}
const piano = sanfona('grand_piano_def_1', 'GRAND_PIANO')
const texto = ler('grand_piano_def_1')
/**
 * Shared by the tests below, which spread it into new objects and must not change it.
 */
const documento = JSON.parse(texto) as Record<string, ObjetoJson>

beforeAll(() => {
  ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
  // The piano is the only known instrument, which is what makes the id 'zz9' fail.
  vnMapSanfonas.value = new Map([[piano.id, piano]])
})

it.each(IDS_SANFONAS_PREINSTALADAS)('%s: saved, loaded and saved again is the same file', id => {
  // The first pass fills in defaults and corrections, so the comparison is between two saved texts
  // and not with the shipped file. The order of the fields counts as well.
  const salvo = JSON.stringify(Tema.createFromJsonStr(piano, ler(id)).toJson())
  expect(JSON.stringify(Tema.createFromJsonStr(piano, salvo).toJson())).toBe(salvo)
})

describe('a theme from outside', () => {
  const { bgTecladoSkin, bgBaixariaSkin, teclaBrancaSkin } = documento
  it.each<[string, ObjetoJson]>([
    ['has no version', { versao: undefined }],
    ['has no name', { nome: null }],
    ['has no body', { bgTecladoSkin: null }],
    ['has no bass buttons', { baixoDoSkin: undefined }],
    ['belongs to an instrument that nobody knows', { id: 'zz9' }],
    ['has tags as a list instead of a text', { tags: ['LISO'] }],
    ['has an unknown tag', { tags: '["PLASTICO"]' }],
    ['has an unknown pattern', { tipoPadraoDesenhoTeclado: 'ZIGUEZAGUE' }],
    ['has an unknown key shape', { teclaBrancaSkin: { ...teclaBrancaSkin, tipoForma: 'TB_OVAL' } }],
    ['has an unknown texture', { bgBaixariaSkin: { ...bgBaixariaSkin, textura: 'MADEIRA_99' } }],
    [
      'names a picture outside its folder',
      { bgTecladoSkin: { ...bgTecladoSkin, textura: { name: 'x', lIhTexturasCustom: [{ path: '../../Recordings/a.webp' }] } } },
    ],
  ])('is refused when it %s', (_, mudanca) => {
    // The change is spread last and wins. JSON.stringify drops a field set to undefined, so those
    // cases test a missing field, while null stays in the text.
    expect(() => Tema.createFromJsonStr(piano, JSON.stringify({ ...documento, ...mudanca }))).toThrow()
  })

  it('takes defaults for what older themes lack', () => {
    // Takes these five fields out; resto is a document without them.
    const { parafusoSkin, btnPCSkin, displayLCDPianoSkin, foleSkin, isPredefinido, ...resto } = documento
    const tema = Tema.fromJson(resto)
    expect(tema.isPredefinido).toBe(true)
    expect(tema.sanfonaRef).toBe(piano)
    expect([tema.parafusoSkin?.textura?.name, tema.btnPCSkin?.cor, tema.displayLCDPianoSkin?.corTxts]).toEqual([
      'PARAFUSO_1',
      0xfff44336,
      0xff2196f3,
    ])
  })

  it.each([
    [0xff818181, 0xffffffff],
    [0xff818182, 0xff818182],
  ])('screws stored in %i are shown in %i', (guardada, mostrada) => {
    // Blend mode and tint are stored with values that reading must override. The two rows show
    // that just the exact old grey turns white, and a neighbour one step away stays.
    const parafuso = { ...documento.parafusoSkin, cor: guardada, blendMode: 'overlay', usarColorFilterTint: true }
    const { parafusoSkin } = Tema.fromJson({ ...documento, parafusoSkin: parafuso })
    expect(parafusoSkin).toMatchObject({ cor: mostrada, blendMode: 'modulate', usarColorFilterTint: false })
  })
})

it.each<[CategoriaInstrumentoBancoSom, boolean, string]>([
  ['ELECTRICPIANO', true, 'TP_TD'],
  ['ELECTRICPIANO', false, 'TP_FORMA2'],
  ['HARMONIUM_INDIAN', true, 'TP_FORMA2'],
])('black keys of a %s theme (ready-made: %s) have the shape %s', (cat, isPredefinido, forma) => {
  // All cases start from TP_FORMA2, so TP_TD can come from nowhere but the correction.
  const json = { ...documento, isPredefinido, teclaPretaSkin: { ...documento.teclaPretaSkin, tipoForma: 'TP_FORMA2' } }
  expect(Tema.createFromJsonStr(sanfona('x', cat), JSON.stringify(json)).teclaPretaSkin?.tipoForma.name).toBe(forma)
})

it('a copy shares no skin with its original', () => {
  const original = Tema.createFromJsonStr(piano, texto)
  const antes = JSON.stringify(original.toJson())
  const copia = original.clonar({ isPredefinido: false })
  // If the copy shared a skin, one of these changes would show up in the original's text. The felt
  // lies inside another skin and so tests that the copying goes deeper than one level.
  copia.bgBaixariaSkin.cor = 1
  if (copia.bgTecladoSkin.feltroTecladoSkin) copia.bgTecladoSkin.feltroTecladoSkin.cor = 2
  if (copia.teclaBrancaSkin) copia.teclaBrancaSkin.cor = 3
  expect(JSON.stringify(original.toJson())).toBe(antes)
  expect([copia.isPredefinido, copia.tags, copia.sanfonaRef]).toEqual([false, [], piano])
})
