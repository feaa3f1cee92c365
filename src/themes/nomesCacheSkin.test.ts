/*
 * Checks that a painted part's file name carries its folder, scale and slice and splits back into
 * the same values, and that a theme not marked as predefined goes to the custom folder.
 */
import { beforeAll, expect, it } from 'vitest'
import { ResourceManager } from '../foundation/ResourceManager'
import { gerarFileNameParteCacheTema, getSkinsCacheDir, parseScaleECenterSlice, separarNomeParte } from './nomesCacheSkin'
import type { Sanfona } from './Sanfona'
import { Temas } from './Temas'

beforeAll(() => ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 }))

/**
 * The names need only isPredefinido and the id of sanfonaRef, so the cast stands for a whole
 * instrument.
 */
const tema = (isPredefinido: boolean) =>
  Object.assign(Temas.EMPTY.clonar({ isPredefinido }), { sanfonaRef: { id: 'grand_piano_def_1' } as Sanfona })

it('names a part with its scale and slice, and reads them back', () => {
  const centerSlice = { left: 10, top: 20, right: 30, bottom: 40 }
  const nome = gerarFileNameParteCacheTema(tema(true), 'tb_solta_0', { scale: 2, centerSlice })
  expect(nome).toBe('/cache/skinsacc_cache/grand_piano_def_1/tb_solta_0,,!,s!][2.0,,!,cs!][10.0_20.0_30.0_40.0.raw')
  expect(separarNomeParte(nome)).toEqual(['tb_solta_0', 2, centerSlice])
  // Without options, neither scale nor slice is written, and both read back as null.
  expect(separarNomeParte(gerarFileNameParteCacheTema(tema(true), 'bottom_tec'))).toEqual(['bottom_tec', null, null])
  expect(() => parseScaleECenterSlice(['s!][two'])).toThrow()
})

it("keeps players' own themes in one folder", () => {
  expect(getSkinsCacheDir(tema(false))).toBe('/cache/skinsacc_cache/custom/')
})
