/*
 * Checks how a picture's key becomes a path: through the edition's folders, the shared ones and
 * the screen class. Most cases read the shared `Images`, built for the edition of this build; the
 * harmonium's pictures come from a table made on the spot.
 */
import { afterEach, expect, it } from 'vitest'
import { ImageHolder } from '../foundation/ImageHolder'
import { TipoVKApp } from '../foundation/TipoVKApp'
import { vnClasseTela } from '../foundation/vnTamanhoTela'
import { criarImages, Images } from './Images'
import { pastasDaEdicao } from './pastasDaEdicao'
import { imagens } from './tabelas/imagens'

afterEach(() => {
  // The screen class is shared by the whole module, so a tablet value left behind would change the
  // paths that later tests read.
  vnClasseTela.value = 0
})

it('names the file in the folder of the edition that has it', () => {
  expect(Images.icnPlayPCSolto).toMatchObject({
    path: 'assets_flavor_piano_zefra/images/pc/icn_play_pc_branco.webp',
    scale: 1,
    isAsset: true,
  })
  expect(Images.btnPCPlayModes_1RowAcordes.path).toBe('assets_common_teclado_piano/images/pc/btn_pc_playmode_1_row_acordes.webp')
  expect(Images.icnRecPC).toMatchObject({ path: 'assets/images/pc/icn_rec_pc_4.webp', scale: null })
  // Two reads must give the same object, not just an equal one.
  expect(Images.icnRecPC).toBe(Images.icnRecPC)
})

it('keeps the stretching part in logical pixels', () => {
  // Thirds have no exact binary form, hence `closeTo` for right and bottom.
  expect(Images.luzLedBtnsPC3.centerSlice).toEqual({ left: 3, top: 0, right: expect.closeTo(11 / 3), bottom: expect.closeTo(10 / 3) })
})

it('draws nothing where the edition has no picture', () => {
  expect(Images.icnAutoBassPC).toBe(ImageHolder.EMPTY)
  const harmonio = criarImages(imagens, pastasDaEdicao(TipoVKApp.HARMONIUM))
  expect(harmonio.btnPCPedalSustain).toBe(ImageHolder.EMPTY)
  expect(harmonio.thumbAutor_shiva).toMatchObject({ path: 'assets_common_accordions_harmonium/images/licoes/thumb_autor_shiva.webp' })
})

it('takes the tablet splash from a shortest side of 600 on', () => {
  vnClasseTela.value = 3
  expect(Images.windowBackgroundSplashcreen.path).toMatch(/windowbackground_splashscreen\.webp$/)
  vnClasseTela.value = 4
  expect(Images.windowBackgroundSplashcreen.path).toMatch(/windowbackground_splashscreen_tablet\.webp$/)
})
