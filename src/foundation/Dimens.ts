/*
 * Builds the app's table of layout measures. Each entry is a function that fills a ResourceHolder
 * with a basic number and variants bound to a width, an edition or a language; criarTabela, given
 * lerNumero, turns these functions into Dimens. Most entries go through the helper d, and those
 * that need more steps carry on the chain that it returns.
 */
import { criarTabela, lerNumero } from './criarTabela'
import type { ResourceHolder } from './ResourceHolder'
import { TipoDirAssets } from './TipoDirAssets'

const piano = TipoDirAssets.FLAVOR_PIANO_ZEFRA
const harmonio = TipoDirAssets.FLAVOR_HARMONIUM

/** One size on every screen, or a second one from the small tablet on. */
const d = (celular: number, tablet?: number) => (h: ResourceHolder) =>
  tablet === undefined ? h.add(celular) : h.add(celular).add(tablet, { swDp: 600 })

/**
 * Two entries below share this recipe, so a change here resizes both dialogs.
 */
const larguraDialogDefault = d(350, 370)
const larguraDialogAutoBassV2 = d(345, 395)

/** Sizes in CSS pixels, by edition and shortest side of the window. */
export const Dimens = criarTabela(lerNumero, {
  largSombraDirTeclaPreta: d(25, 35),
  // d(55, 60) only makes the recipe; calling it with h adds both sizes and returns the holder for
  // further variants. The piano edition has three steps of its own: 62, 107 from 600 and 132 from
  // 720.
  alturaPCC: h =>
    d(
      55,
      60,
    )(h)
      .add(62, { tipoDirAssets: piano })
      .add(107, { tipoDirAssets: piano, swDp: 600 })
      .add(132, { tipoDirAssets: piano, swDp: 720 }),
  alturaBtnsPCC: h =>
    d(
      45,
      50,
    )(h)
      .add(40, { tipoDirAssets: harmonio })
      .add(38, { tipoDirAssets: piano })
      .add(39, { tipoDirAssets: piano, swDp: 392.7 })
      .add(50, { tipoDirAssets: piano, swDp: 600 }),
  // The piano edition differs only from 600 on, with 60 in place of 50; below that it has the
  // shared 44, or 45 from 392.7.
  larguraBtnsPCC: h =>
    h
      .add(44)
      .add(45, { swDp: 392.7 })
      .add(50, { swDp: 600 })
      .add(40, { tipoDirAssets: harmonio })
      .add(60, { tipoDirAssets: piano, swDp: 600 }),
  alturaMoverTecladoPianoView: d(30, 30),
  larguraMoverBaixosView: h => h.add(43).add(45, { swDp: 392.7 }).add(50, { swDp: 600 }),
  altDialogColorPickerMarcaBaixos: d(250, 300),
  wheelDiameterBtnsEscolherCor: d(120, 154),
  largDialogColorPickerMarcaBaixos: d(330, 400),
  alturaTileBlurredDialogListDefault: d(50, 55),
  paddingTopTitDialogBlurred: d(10, 12),
  alturaTileDialogListaInstrumetosPianoKorvel: d(45, 50),
  sizeColorPickerRect: d(28, 35),
  alturaBalaoExibirNotas: d(111),
  larguraBalaoExibirNotas: d(92),
  alturaBordaBottomTeclado: d(7, 9),
  marginBordasTelaDialogBlurred: d(10, 10),
  tamFonteTitDialogBlurred: d(18, 22),
  alturaTitDialogBlurred: d(40, 50),
  larguraDialogDefault,
  larguraDialogLoopsV2: larguraDialogDefault,
  alturaDialogSalvarV2: d(255, 355),
  larguraDialogSalvarV2: d(355, 455),
  tamFonteExibirNotasBaixos: d(17, 18),
  tamFonteExibirNotasTeclaBranca: d(20),
  alturaTileMedio: d(60),
  tamFonteEstiloVel: d(20, 22),
  alturaTileGrande: d(70),
  alturaTilePequeno: d(50),
  alturaTabsDialogs2: d(22, 38),
  larguraDialogMetronomoV2: larguraDialogAutoBassV2,
  larguraDialogAutoBassV2,
  alturaTileSliderBlurredDialog: d(55, 67),
  // Spanish gets a wider button at both steps: 153 instead of 143, and 182 instead of 173 from
  // 600.
  largBtnFinalizarEdicaoV2: h => d(143, 173)(h).add(153, { lang: 'ES' }).add(182, { lang: 'ES', swDp: 600 }),
  larguraDialogAbrirGravacaoV2: d(375, 395),
  tamIconTabPagerTodosFav: d(20, 24),
  tamFonteAutorAberturaExpVideo: d(16, 20),
  tamFonteTitAberturaExpVideo: d(55, 65),
  tamFonteTitAberturaVerticalExpVideo: d(38, 60),
  tamFonteDownForFreeEncerramentoExpVideo: d(20, 30),
  tamFonteNomeAppEncerramentoExpVideo: d(45, 70),
  tamFonteNomeAppEncerramentoExpVideoVert: d(36, 64),
})
