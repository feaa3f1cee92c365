/*
 * Holds the catalogue of skin images as plain constant data: a part's key leads to a row, the row
 * to an asset folder, and the folder to a file with its scale and stretch area. Nothing is loaded
 * or computed here. The closing "as const satisfies" checks the shape of the rows yet keeps the
 * literal keys, so other code can derive exact key types from the table. Renaming a key therefore
 * breaks its users at compile time, while a mistyped file path passes the compiler. Two keys may
 * share one file with different scales, as the two bordaRelevo parts do with 1 and 2.
 */
import type { NomePasta } from '../../texts/LinhaTexto'

/**
 * One file of a part. `escala`: image pixels per logical pixel; two numbers are those of a phone and of a tablet. `fatia`: the part that stretches,
 * in pixels of that scale. `largura`: width of the image for which both were chosen; the file may be finer.
 */
export type VarianteSkin = readonly [
  arquivo: string,
  escala?: number | readonly [celular: number, tablet: number] | null,
  fatia?: readonly [esquerda: number, topo: number, direita: number, base: number] | null,
  largura?: number,
]

/**
 * Partial, because a part lists just the folders that have it; reading another folder gives
 * undefined. lateralTecladoHarmoniumForma1_2 has two folders with different files. In a variant,
 * null holds the place of a slice when a width follows, as in
 * lateralTecladoEsqPianoForma2_22_ACCORDION_PREVIEW_3. Slice numbers are edges:
 * teclaPretaSoltaForma has left 45 and right 81 at width 126, so 36 pixels stretch and 45 stay
 * fixed on either side. At scale 1.9 those 45 pixels are about 23.7 logical ones. Replacing an
 * image by one with other proportions means choosing slice, scale and width anew.
 */
export type LinhaSkin = Partial<Readonly<Record<NomePasta, VarianteSkin>>>

/** Files below "images/", by the asset folder that holds them. */
export const tabelaImagesSkins = {
  // White keys
  teclaBrancaSkarvo1: { GLOBAL: ['temas/texturas/DEV_tecla_branca_forma_skarvo1.webp', 1, [0, 9, 71, 450]] },
  teclaBrancaSoltaForma4SemiRedondaPlana: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma4semiredonda_plana.webp', 1, [0, 9, 71, 445], 72],
  },
  teclaBrancaSoltaForma4SemiRedondaRelevada: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma4semiredonda_relevada.webp', 1, [0, 19, 71, 445], 72],
  },
  teclaBrancaSoltaForma5PianoKorvelPlana: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma5pianokorvel_plana.webp', 1, [16, 9, 56, 459], 72],
  },
  teclaBrancaSoltaForma6PianoKorvelPlana_4: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma8pianozefra_plana_2_2.webp', 1, [16, 9, 56, 459], 72],
  },
  teclaBrancaSoltaForma7PianoKorvelPlana: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma7pianokorvel_plana_1.webp', 1, [16, 9, 56, 459], 72],
  },
  teclaBrancaSoltaFormaMediaPlana: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma2media_plana_7.webp', 1, [0, 9, 71, 450], 72],
  },
  teclaBrancaSoltaFormaMediaRelevada: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma2media_relevada_4.webp', 1, [0, 9, 71, 430], 72],
  },
  teclaBrancaSoltaFormaQuadradaPlana: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma1quadrada_plana_5.webp', 1, [16, 9, 56, 459], 72],
  },
  teclaBrancaSoltaFormaQuadradaRelevada: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma1quadrada_relevada_5.webp', 1, [16, 19, 56, 459], 72],
  },
  teclaBrancaSoltaFormaRedondaPlana: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma3redonda_plana_4.webp', 1, [0, 7, 71, 429], 72],
  },
  teclaBrancaSoltaFormaRedondaRelevada: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_branca/tecla_branca_forma3redonda_relevada_5.webp', 1, [0, 34, 71, 429], 72],
  },

  // Black keys, their tips and shadows
  teclaPretaPressForma2: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_press_forma_2_1.webp', 1.9, [45, 0, 81, 326], 126] },
  teclaPretaPressForma3: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_press_forma_3_2.webp', 1.9, [10, 0, 116, 288], 126] },
  teclaPretaPressForma2222: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_press_forma_4_2.webp', 1.9, [45, 0, 81, 326], 126],
  },
  teclaPretaPressPontaDir: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_press_ponta_dir_1.webp', 1.9, [0, 0, 42, 22], 64] },
  teclaPretaPressPontaEsq: {
    COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_press_ponta_esq_1.webp', 1.9, [22, 0, 62, 22], 64],
  },
  teclaPretaPressSkarvo1: { GLOBAL: ['temas/texturas/DEV_tecla_preta_press_skarvo1.webp', 1.9, [45, 0, 81, 326]] },
  teclaPretaPressSombra: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_press_sombra_5.webp', 1] },
  teclaPretaSoltaForma: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_solta_forma_4_5.webp', 1.9, [45, 0, 81, 326], 126] },
  teclaPretaSoltaForma2: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_solta_forma_2_4.webp', 1.9, [45, 0, 81, 326], 126] },
  teclaPretaSoltaForma3: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_solta_forma_3_9.webp', 1.9, [10, 0, 116, 288], 126] },
  teclaPretaSoltaSkarvo1: { GLOBAL: ['temas/texturas/DEV_tecla_preta_solta_skarvo1.webp', 1.9, [45, 0, 81, 326]] },
  teclaPretaSoltaSombra: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_solta_sombra.webp', 1] },
  teclaPretaSombraBottom: { COMMON_TECLADO_DE_PIANO: ['teclado/tecla_preta/tecla_preta_sombra_bottom_1.webp', 1] },

  // Keyboard side cheeks (piano and harmonium shapes, preview rows)
  lateralTecladoEsqPianoForma1_5: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_1_9.webp', 2.3, [0, 50, 80, 558], 80],
  },
  lateralTecladoEsqPianoForma2_22_ACCORDION_PREVIEW_3: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_2_12_accordion_preview_2.webp', 2.3, null, 141],
  },
  lateralTecladoEsqPianoForma2_25: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_2_12.webp', 2.3, [0, 22, 141, 303], 141],
  },
  lateralTecladoEsqPianoForma3_4: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_3_4.webp', 2.3, [0, 25, 141, 325], 141],
  },
  lateralTecladoEsqPianoForma4_1: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_4_1.webp', 2.3, [0, 25, 141, 325], 141],
  },
  lateralTecladoEsqPianoForma5_1: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_5_1.webp', 2.3, [0, 25, 141, 325], 141],
  },
  lateralTecladoEsqPianoForma6_5: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lateral_teclado_pianokorvel_forma_6_3.webp', 2.3, [0, 130, 141, 220], 141],
  },
  lateralTecladoHarmoniumForma1_2: {
    FLAVOR_HARMONIUM: ['teclado/bg/lados/lateral_teclado_harmonium_forma1_10.webp', 1],
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma1_pianokorvel_acc_real.webp', 1],
  },
  lateralTecladoHarmoniumForma1_accPreview: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma1_10_acc_preview.webp', 1],
  },
  lateralTecladoHarmoniumForma2_1: {
    FLAVOR_HARMONIUM: ['teclado/bg/lados/lateral_teclado_harmonium_forma2_7.webp', 1],
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma2_pianokorvel_acc_real.webp', 1],
  },
  lateralTecladoHarmoniumForma2_accPreview: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma2_7_acc_preview_pianokorvel.webp', 1],
  },
  lateralTecladoHarmoniumForma3_1: {
    FLAVOR_HARMONIUM: ['teclado/bg/lados/lateral_teclado_harmonium_forma3_4.webp', 1],
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma3_pianokorvel_acc_real.webp', 1],
  },
  lateralTecladoHarmoniumForma3_accPreview: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma3_4_acc_preview_pianokorvel.webp', 1],
  },
  lateralTecladoHarmoniumForma4_1: {
    FLAVOR_HARMONIUM: ['teclado/bg/lados/lateral_teclado_harmonium_forma4_3.webp', 1],
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma4_pianokorvel_acc_real.webp', 1],
  },
  lateralTecladoHarmoniumForma4_accPreview: {
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma4_3_acc_preview_pianokorvel.webp', 1],
  },
  lateralTecladoHarmoniumForma5: {
    FLAVOR_HARMONIUM: ['teclado/bg/lados/lateral_teclado_harmonium_forma5_3.webp', 1],
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma5_3.webp', 1],
  },
  lateralTecladoHarmoniumForma6_2: {
    FLAVOR_HARMONIUM: ['teclado/bg/lados/lateral_teclado_harmonium_forma6_4.webp', 1],
    FLAVOR_PIANO_ZEFRA: ['teclado/bg/lados/lateral_teclado_harmonium_forma6_4.webp', 1],
  },

  // Keyboard side borders of the piano accordion
  bgTecladoBordaEsqForma1: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma1_5.webp', [3.3, 1.3], [0, 140, 74, 141]] },
  bgTecladoBordaEsqForma1_mask: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma1_mask_1.webp', [3.3, 1.3], [0, 140, 74, 141]] },
  bgTecladoBordaEsqForma2: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma2_3.webp', 1.3] },
  bgTecladoBordaEsqForma2_mask: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma2_mask_3.webp', 1.3] },
  bgTecladoBordaEsqForma3: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma3.webp', 1.3] },
  bgTecladoBordaEsqForma3_mask: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma3_mask.webp', 1.3] },
  bgTecladoBordaEsqForma4: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma4.webp', 1.3] },
  bgTecladoBordaEsqForma4_mask: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma4_mask.webp', 1.3] },
  bgTecladoBordaEsqForma5: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma5_3.webp', 1.3] },
  bgTecladoBordaEsqForma5_mask: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma5_mask_3.webp', 1.3] },
  bgTecladoBordaEsqForma6: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma6.webp', 1.3, [0, 101, 74, 648]] },
  bgTecladoBordaEsqForma6_mask: { FLAVOR_PIANO_AC: ['teclado/bg/bg_teclado_borda_esq_forma6_mask.webp', 1.3, [0, 101, 74, 648]] },
  bgTecladoBordaEsqFormaSkarvo1: { GLOBAL: ['temas/texturas/DEV_bg_teclado_lado_esq_forma_skarvo.webp', 1.3] },
  bgTecladoBordaEsqMaskSkarvo1: { GLOBAL: ['temas/texturas/DEV_bg_teclado_lado_esq_mask_skarvo.webp', 1.3] },

  // Keyboard side borders of the button keyboards
  bgTecladoBordaEsqLBForma1: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma1_13.webp', 1.8, [280, 0, 300, 350]],
  },
  bgTecladoBordaEsqLBForma1_mask: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma1_mask_4.webp', 1.8, [280, 0, 300, 350]],
  },
  bgTecladoBordaEsqLBForma2: { COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma2_1.webp', 1.8, [280, 0, 300, 480]] },
  bgTecladoBordaEsqLBForma2_mask: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma2_mask.webp', 1.8, [280, 0, 300, 480]],
  },
  bgTecladoBordaEsqLBForma3: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma3_4.webp', [2.2, 1.8], [280, 0, 300, 599]],
  },
  bgTecladoBordaEsqLBForma3_mask: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma3_mask_4.webp', [2.2, 1.8], [280, 0, 300, 599]],
  },
  bgTecladoBordaEsqLBForma4: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma4_2.webp', [3.2, 1.8], [280, 0, 300, 500]],
  },
  bgTecladoBordaEsqLBForma4_mask: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma4_mask_2.webp', [3.2, 1.8], [280, 0, 300, 500]],
  },
  bgTecladoBordaEsqLBForma5: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma5_1.webp', [2.2, 1.8], [280, 0, 300, 525]],
  },
  bgTecladoBordaEsqLBForma5_mask: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma5_mask_1.webp', [2.2, 1.8], [280, 0, 300, 525]],
  },
  bgTecladoBordaEsqLBForma6: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma6_1.webp', [2.2, 1.8], [280, 0, 300, 554]],
  },
  bgTecladoBordaEsqLBForma6_mask: {
    COMMON_TECLADO_DE_BOTOES: ['teclado/bg/lados/bg_teclado_borda_esq_forma6_mask_1.webp', [2.2, 1.8], [280, 0, 300, 554]],
  },

  // Keyboard bottom, top shadow, inner lines and button cavities
  bgTecladoBordaBottomForma1: { COMMON_TECLADO_DE_PIANO: ['teclado/bg/bg_teclado_borda_bottom_forma_2.webp', 1, [90, 0, 392, 303], 482] },
  bgTecladoBordaBottomFormaSkarvo1: { GLOBAL: ['temas/texturas/DEV_bg_teclado_borda_bottom_forma_skarvo.webp', 1] },
  bgTecladoBotoesLinhasForma1: { COMMON_TECLADO_DE_BOTOES: ['teclado/bg/linhas/linha_bg_interno_forma_1.webp', 1, [88, 0, 89, 161]] },
  bgTecladoBotoesLinhasForma2: { COMMON_TECLADO_DE_BOTOES: ['teclado/bg/linhas/linha_bg_interno_forma_2.webp', 1, [169, 0, 170, 27]] },
  bgTecladoBotoesLinhasForma3: { COMMON_TECLADO_DE_BOTOES: ['teclado/bg/linhas/linha_bg_interno_forma_3.webp', 1, [0, 0, 1, 161]] },
  bgTecladoSombraTopPC: { GLOBAL: ['teclado/bg/bg_teclado_sombra_top_pc.webp', 1] },
  cavidadeBotoneiraQuadrada1: { COMMON_TECLADO_DE_BOTOES: ['teclado/botoneira/cavidade_quadrada_2.webp', 1] },
  cavidadeBotoneiraRedonda1: { COMMON_TECLADO_DE_BOTOES: ['teclado/botoneira/cavidade_sub_redonda_1_7.webp', 1] },

  // Plate and bass-side outer shapes
  bgBaixariaFormaOuterPadrao1: { COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_outer_padrao1_2.webp', 1.5, [169, 200, 171, 521]] },
  bgBaixariaFormaOuterSkarvo1: { GLOBAL: ['temas/texturas/DEV_skarvo_1_bg_baixaria_forma_outer.webp', 1.5, [169, 200, 171, 521]] },
  bgBaixariaFormaOuterVQ2N: { COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_outer_vq2n_3.webp', 1.5, [179, 100, 181, 546]] },
  bgBaixariaFormaOuterVQ3N: { COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_outer_vq3n_6.webp', 1.5, [199, 0, 201, 521]] },
  bgBaixariaFormaOuterVQ5k: { COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_outer_vq5k_4.webp', 1.5, [179, 100, 181, 546]] },
  bgBaixariaPianoKorvelForma1_com_laterais_1: {
    FLAVOR_PIANO_ZEFRA: ['baixaria/bg/bg_plate_forma_1_com_laterais.webp', 2, [50, 30, 486, 316], 536],
  },
  bgBaixariaPianoKorvelForma1_sem_laterais_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/bg/bg_plate_forma_1_10.webp', 2, [0, 30, 446, 313], 446] },
  bgBaixariaPianoKorvelForma3_5: { FLAVOR_PIANO_ZEFRA: ['baixaria/bg/bg_plate_forma_3_5.webp', 2, [50, 30, 486, 316], 536] },
  bgBaixariaPianoKorvelForma4_2: { FLAVOR_PIANO_ZEFRA: ['baixaria/bg/bg_plate_forma_4_2.webp', 2, [50, 30, 486, 316], 536] },
  bgBaixariaPianoKorvelForma7_4: { FLAVOR_PIANO_ZEFRA: ['baixaria/bg/bg_plate_forma_7_3.webp', 0.8, [13, 33, 523, 140], 536] },

  // Bass-side inner shapes and the harmonium top
  bgBaixariaFormaInnerFormaSkarvo1: { GLOBAL: ['temas/texturas/DEV_bg_baixaria_forma_inner_forma_skarvo.webp', 2.5, [260, 0, 1740, 546]] },
  bgBaixariaFormaInnerMaskSkarvo1: { GLOBAL: ['temas/texturas/DEV_bg_baixaria_forma_inner_mask_skarvo_2.webp', 2.5, [260, 0, 1740, 546]] },
  bgBaixariaFormaInnerQuadradoFever: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_quadradofever.webp', [0.789, 0.5635714285714286], [97, 0, 652, 204]],
  },
  bgBaixariaFormaInnerQuadradoFever_mask: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_quadradofever_mask_2.webp', [0.789, 0.5635714285714286], [97, 0, 652, 204]],
  },
  bgBaixariaFormaInnerTierra: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_tierra_2.webp', [0.94, 0.564], [97, 0, 652, 204]],
  },
  bgBaixariaFormaInnerTierra_mask: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_tierra_mask.webp', [0.928, 0.5568], [97, 0, 652, 204]],
  },
  bgBaixariaFormaInnerVQ2N: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_vq2n.webp', [1.159, 0.5608064516129032], [97, 0, 652, 204]],
  },
  bgBaixariaFormaInnerVQ2N_mask: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_vq2n_mask.webp', [1.159, 0.5608064516129032], [97, 0, 652, 204]],
  },
  bgBaixariaFormaInnerVQ3N: { COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_vq3n.webp', [0.75, 0.5625], [97, 0, 652, 204]] },
  bgBaixariaFormaInnerVQ3N_mask: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_vq3n_mask.webp', [0.75, 0.5625], [97, 0, 652, 204]],
  },
  bgBaixariaFormaRedonda1: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_redonda_2.webp', [0.75, 0.5549999999999999], [112.5, 0, 637.5, 204]],
  },
  bgBaixariaFormaRedonda1_mask: {
    COMMON_ACCORDIONS: ['baixaria/bg/bg_baixaria_forma_inner_redonda_2_mask.webp', [0.75, 0.5549999999999999], [112.5, 0, 637.5, 204]],
  },
  topoVessaBaixariaInnerForma1: { FLAVOR_HARMONIUM: ['baixaria/bg/topo_vessa_baixaria_inner_forma1_6.webp', 1.4, [9, 9, 11, 11]] },

  // Central badges and speakers of the plate
  badgeDividerPianoKorvelTipo1_14: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/badge_divider_tipo_1_8.webp', 1] },
  badgeDividerPianoKorvelTipo2_bordaRelevoGrande_14: {
    FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/badge_divider_tipo_2_5.webp', 1, [12, 12, 13, 13], 25],
  },
  badgeDividerPianoKorvelTipo2_bordaRelevoPequeno_14: {
    FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/badge_divider_tipo_2_5.webp', 2, [12, 12, 13, 13], 25],
  },
  badgeDividerPianoKorvelTipo2_bordaTraco_2_5: {
    FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/badge_divider_tipo_2_borda_traco_1.webp', 2, [19, 19, 21, 21], 40],
  },
  badgeDividerPianoKorvelTipo2_preenchimento_1_3: {
    FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/badge_divider_tipo_2_preenchimento_1_2.webp', 1, [11, 11, 25, 25], 36],
  },
  badgeDividerPianoKorvelTipo_malha_speaker_tipo1_1: {
    FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/malha_speaker_tipo1_1.webp', 1],
  },
  malha_speaker_tipo2_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/malha_speaker_tipo2_1.webp', 1] },
  speaker1_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/speaker1_1.webp', 1] },
  speaker2_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/speaker2_1.webp', 1] },
  speaker_tipo3_2: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/speaker_tipo3_1.webp', 1] },
  speaker_tipo4_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/speaker_tipo4_1.webp', 1] },
  speaker_tipo5_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/speaker_tipo5_1.webp', 1] },
  speaker_tipo6_1: { FLAVOR_PIANO_ZEFRA: ['baixaria/badges/dividerbadges/speaker_tipo6_1.webp', 1] },

  // Divider (bottom) badges of the accordions
  bgBaixariaDividerBadgeTipo1: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo1_formaemask_esq_3.webp', 2.5, [64, 0, 221, 59]],
  },
  bgBaixariaDividerBadgeTipo1_pedras: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo1_pedras_esq_2.webp', 2.5, [64, 0, 221, 59]],
  },
  bgBaixariaDividerBadgeTipo2: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo2_formaemask.webp', 2.5] },
  bgBaixariaDividerBadgeTipo3: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo3_formaemask_2.webp', 2.5] },
  bgBaixariaDividerBadgeTipo3_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo3_pedras.webp', 2.5] },
  bgBaixariaDividerBadgeTipo4: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo4_formaemask.webp', 2.5, [0, 0, 247, 59]],
  },
  bgBaixariaDividerBadgeTipo4_pedras: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo4_pedras.webp', 2.5, [0, 0, 247, 59]],
  },
  bgBaixariaDividerBadgeTipo5: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo5_formaemask.webp', 2.5] },
  bgBaixariaDividerBadgeTipo5_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo5_pedras.webp', 2.5] },
  bgBaixariaDividerBadgeTipo6: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo6_formaemask.webp', 2.5] },
  bgBaixariaDividerBadgeTipo7: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo7_formaemask.webp', 2.5, [30, 0, 125, 59]],
  },
  bgBaixariaDividerBadgeTipo7_pedras: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo7_pedras.webp', 2.5, [30, 0, 125, 59]],
  },
  bgBaixariaDividerBadgeTipo8: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo8_formaemask.webp', 3.5] },
  bgBaixariaDividerBadgeTipo8_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo8_pedras.webp', 3.5] },
  bgBaixariaDividerBadgeTipo9: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo9_formaemask_2.webp', 2.5, [0, 0, 222, 59]],
  },
  bgBaixariaDividerBadgeTipo9_pedras: {
    COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo9_pedras_2.webp', 2.5, [0, 0, 222, 59]],
  },
  bgBaixariaDividerBadgeTipo10: { COMMON_ACCORDIONS: ['baixaria/badges/dividerbadges/dividerbadge_tipo10_formaemask.webp', 2.5] },

  // Bass button faces and marks
  baixoDiamante1_bg: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_marca_diamante_1_bg_1.webp'] },
  baixoDiamante1_fg: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_marca_diamante_1_fg_5.webp'] },
  baixoMarcaRelevoGrande: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_saliente_marca_1_1.webp'] },
  baixoMarcaX: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_marca_x_1.webp'] },
  baixoNormalPressFormaRedonda: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_forma_redondo_press.webp'] },
  baixoNormalPressFormaSaliente: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_normal_press_forma2_5.webp'] },
  baixoNormalSoltoFormaRedonda: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_forma_redondo_solto.webp'] },
  baixoNormalSoltoFormaSaliente: { COMMON_ACCORDIONS: ['baixaria/baixo/baixo_normal_solto_forma2_9.webp'] },
  baixoPressSkarvo1: { GLOBAL: ['temas/texturas/DEV_baixo_press_skarvo.webp'] },
  baixoSoltoSkarvo1: { GLOBAL: ['temas/texturas/DEV_baixo_solto_skarvo.webp'] },

  // Small parts
  parafuso1_1: { GLOBAL: ['gerais/parafuso_1_3.webp', 1] },
  pino1: { GLOBAL: ['gerais/pino_1.webp', 1] },

  // Lateral badges of the accordions
  bgBaixariaBadgeBottomDirSkarvo1: { GLOBAL: ['temas/texturas/DEV_skarvo_1_badgebottom_dir.webp', 1] },
  bgBaixariaBadgeBottomEsqSkarvo1: { GLOBAL: ['temas/texturas/DEV_skarvo_1_badgebottom_esq.webp', 1] },
  bgBaixariaBadgeBuraco1_contorno: { COMMON_ACCORDIONS: ['baixaria/badges/buraco/badge_buraco_1_contorno.webp'] },
  bgBaixariaBadgeBuraco1_preenchimento: { COMMON_ACCORDIONS: ['baixaria/badges/buraco/badge_buraco_1_preenchimento_2.webp'] },
  bgBaixariaBadgeBuraco2_contorno: { COMMON_ACCORDIONS: ['baixaria/badges/buraco/badge_buraco_2_contorno.webp'] },
  bgBaixariaBadgeBuraco2_preenchimento: {
    COMMON_ACCORDIONS: ['baixaria/badges/buraco/badge_buraco_2_preenchimento_branco_p_modulate.webp'],
  },
  bgBaixariaBadgeLatDirSkarvo1: { GLOBAL: ['temas/texturas/DEV_skarvo_1_badge_lateral_dir_1.webp', 1] },
  bgBaixariaBadgeLatEsqSkarvo1: { GLOBAL: ['temas/texturas/DEV_skarvo_1_badge_lateral_2.webp', 1] },
  bgBaixariaBadgeMex1_contorno: { COMMON_ACCORDIONS: ['baixaria/badges/mex_1/badge_mex_1_contorno_5.webp'] },
  bgBaixariaBadgeMex1_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/mex_1/badge_mex_1_pedras_7.webp'] },
  bgBaixariaBadgeMex1_preenchimento: { COMMON_ACCORDIONS: ['baixaria/badges/mex_1/badge_mex_1_preenchimento_6.webp'] },
  bgBaixariaBadgeMex2_contorno: { COMMON_ACCORDIONS: ['baixaria/badges/mex_2/badge_mex_2_contorno_5.webp'] },
  bgBaixariaBadgeMex2_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/mex_2/badge_mex_2_pedras_2.webp'] },
  bgBaixariaBadgeMex2_preenchimento: { COMMON_ACCORDIONS: ['baixaria/badges/mex_2/badge_mex_2_preenchimento_3.webp'] },
  bgBaixariaBadgeMex3_contorno: { COMMON_ACCORDIONS: ['baixaria/badges/mex_3/badge_mex_3_contorno.webp'] },
  bgBaixariaBadgeMex3_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/mex_3/badge_mex_3_pedras.webp'] },
  bgBaixariaBadgeMex3_preenchimento: { COMMON_ACCORDIONS: ['baixaria/badges/mex_3/badge_mex_3_pedras.webp'] },
  bgBaixariaBadgeMex4_contorno: { COMMON_ACCORDIONS: ['baixaria/badges/mex_4/badge_mex_4_contorno.webp'] },
  bgBaixariaBadgeMex4_pedras: { COMMON_ACCORDIONS: ['baixaria/badges/mex_4/badge_mex_4_pedras.webp'] },
  bgBaixariaBadgeMex4_preenchimento: { COMMON_ACCORDIONS: ['baixaria/badges/mex_4/badge_mex_4_preenchimento.webp'] },

  // Bellows
  foleCantoneira: { COMMON_ACCORDIONS: ['temas/fole/fole_cantoneira_1_2.webp', 1, [18, 0, 39, 10]] },
  foleCantoneiraForma3_5: { FLAVOR_HARMONIUM: ['fole/fole_cantoneira_forma3_5.webp', 1.6, [0, 0, 190, 25]] },
  foleMeiaCana: { COMMON_ACCORDIONS: ['temas/fole/fole_meia_cana_1_bg_1.webp', 1, [53, 0, 146, 19]] },
  folePercalina: { COMMON_ACCORDIONS: ['temas/fole/fole_percalina_1.webp', 1] },
  folePercalinaForma2: { FLAVOR_HARMONIUM: ['fole/fole_percalina_forma1_4.webp', 1] },
  foleDesenho1: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_1_4.webp', 1] },
  foleDesenho2: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_2_1.webp', 1] },
  foleDesenho3: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_3.webp', 1] },
  foleDesenho4: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_4.webp', 1] },
  foleDesenho5: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_5.webp', 1] },
  foleDesenho6: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_6.webp', 1] },
  foleDesenho7: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_7.webp', 1] },
  foleDesenho8: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_8.webp', 1] },
  foleDesenho9: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_9.webp', 1] },
  foleDesenho10: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_10.webp', 1] },
  foleDesenho11: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_11.webp', 1] },
  foleDesenho12: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_12.webp', 1] },
  foleDesenho13: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_13.webp', 1] },
  foleDesenho14: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_14.webp', 1] },
  foleDesenho15: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_15.webp', 1] },
  foleDesenho16: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_16.webp', 1] },
  foleDesenho17: { COMMON_ACCORDIONS: ['temas/fole/fole_desenho_17.webp', 1] },

  // Surface textures of the piano edition
  texturaLeather5_1: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/leather5.webp', 1] },
  texturaMalha2_2: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/metallic_mesh1_4.webp', 1] },
  texturaMalha3_1: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/metallic_mesh2_1.webp', 1] },
  texturaSued_1: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/sued_1_2.webp', 1] },
  texturalistrasDiagonais1_3: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_diagonais1_3.webp', 1] },
  texturalistrasDiagonais2_1: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_diagonais2_1.webp', 1] },
  texturalistrasDiagonais3: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_diagonais3.webp', 1] },
  texturalistrasDiagonais4_1: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_diagonais4_1.webp', 1] },
  texturalistrasDiagonais5_1: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_diagonais5_1.webp', 1] },
  texturalistrasHorizontais1_3: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_hor1_4.webp', 1] },
  texturalistrasVerticais2: { FLAVOR_PIANO_ZEFRA: ['temas/texturas/listras_ver1_3.webp', 1] },

  // Lateral badges of the accordions: meshes
  bgBaixariaBadgeMalhaCavilha1_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha1_forma.webp'] },
  bgBaixariaBadgeMalhaCavilha1_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha1_mask.webp'] },
  bgBaixariaBadgeMalhaCavilha2_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha2_forma.webp'] },
  bgBaixariaBadgeMalhaCavilha2_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha2_mask.webp'] },
  bgBaixariaBadgeMalhaCavilha3_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha3_forma.webp'] },
  bgBaixariaBadgeMalhaCavilha3_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha3_mask.webp'] },
  bgBaixariaBadgeMalhaCavilha4_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha4_forma_2.webp'] },
  bgBaixariaBadgeMalhaCavilha4_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha4_mask_2.webp'] },
  bgBaixariaBadgeMalhaCavilha5_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha5_forma.webp'] },
  bgBaixariaBadgeMalhaCavilha5_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha5_mask.webp'] },
  bgBaixariaBadgeMalhaCavilha6_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha6_forma.webp'] },
  bgBaixariaBadgeMalhaCavilha6_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha6_mask.webp'] },
  bgBaixariaBadgeMalhaCavilha7_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha7_forma.webp'] },
  bgBaixariaBadgeMalhaCavilha7_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_cavilha7_mask.webp'] },
  bgBaixariaBadgeMalhaDesenho1_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_desenho1_forma.webp'] },
  bgBaixariaBadgeMalhaDesenho1_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_desenho1_mask.webp'] },
  bgBaixariaBadgeMalhaLosango1_forma: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_forma_losango1_4.webp'] },
  bgBaixariaBadgeMalhaLosango1_mask: { COMMON_ACCORDIONS: ['baixaria/badges/malha/badge_malha_forma_losango1_mask_2.webp'] },

  // Lattice badges of the harmonium
  badgeTampaVessaHarmoniumForma1_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma1_mask_2.webp', 1] },
  badgeTampaVessaHarmoniumForma1_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma1_forma_3.webp', 1] },
  badgeTampaVessaHarmoniumForma2_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma2_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma2_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma2_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma3_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma3_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma3_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma3_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma4_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma4_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma4_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma4_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma5_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma5_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma5_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma5_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma6_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma6_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma6_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma6_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma7_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma7_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma7_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma7_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma8_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma8_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma8_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma8_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma9_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma9_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma9_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma9_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma10_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma10_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma10_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma10_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma11_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma11_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma11_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma11_forma.webp', 1] },
  badgeTampaVessaHarmoniumForma12_mask: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma12_mask.webp', 1] },
  badgeTampaVessaHarmoniumForma12_forma: { FLAVOR_HARMONIUM: ['baixaria/badges/tampa_vessa/badge_tampa_vessa_forma12_forma.webp', 1] },
  badgeLateralVessaHarmoniumForma1_2: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma1_2.webp', 1] },
  badgeLateralVessaHarmoniumForma2_3: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma2_3.webp', 1] },
  badgeLateralVessaHarmoniumForma3_3: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma3_3.webp', 1] },
  badgeLateralVessaHarmoniumForma4_2: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma4_2.webp', 1] },
  badgeLateralVessaHarmoniumForma5_2: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma5_2.webp', 1] },
  badgeLateralVessaHarmoniumForma6: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma6.webp', 1] },
  badgeLateralVessaHarmoniumForma7: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma7.webp', 1] },
  badgeLateralVessaHarmoniumForma8: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma8.webp', 1] },
  badgeLateralVessaHarmoniumForma9: { FLAVOR_HARMONIUM: ['baixaria/badges/laterais/badge_lateral_vessa_forma9.webp', 1] },

  // Surface textures
  texturaMadeira1: { GLOBAL: ['temas/texturas/madeira1_2.webp'] },
  texturaMadeira2: { GLOBAL: ['temas/texturas/madeira2.webp'] },
  texturaMadeira3: { GLOBAL: ['temas/texturas/madeira3_2.webp'] },
  texturaMadeira4: { GLOBAL: ['temas/texturas/madeira4.webp'] },
  texturaMadeira5: { GLOBAL: ['temas/texturas/madeira5.webp'] },
  texturaMadeira6: { GLOBAL: ['temas/texturas/madeira6.webp'] },
  texturaMadeira7: { GLOBAL: ['temas/texturas/madeira7.webp'] },
  texturaMadeira8: { GLOBAL: ['temas/texturas/madeira8.webp'] },
  texturaMadeira9: { GLOBAL: ['temas/texturas/madeira9.webp'] },
  texturaCeluloide1: { GLOBAL: ['temas/texturas/celuloide1_2.webp'] },
  texturaCeluloide2: { GLOBAL: ['temas/texturas/celuloide2.webp'] },
  texturaCeluloide3: { GLOBAL: ['temas/texturas/celuloide3_2.webp'] },
  texturaCeluloide4: { GLOBAL: ['temas/texturas/celuloide4.webp'] },
  texturaCeluloide5: { GLOBAL: ['temas/texturas/celuloide5.webp'] },
  texturaCeluloide6: { GLOBAL: ['temas/texturas/celuloide6.webp'] },
  texturaCeluloide7: { GLOBAL: ['temas/texturas/celuloide7.webp'] },
  texturaCeluloide8: { GLOBAL: ['temas/texturas/celuloide8.webp'] },
  texturaCeluloide9: { GLOBAL: ['temas/texturas/celuloide9.webp'] },
  texturaCeluloide10: { GLOBAL: ['temas/texturas/celuloide10_2.webp'] },
  texturaCeluloide11: { GLOBAL: ['temas/texturas/celuloide11_2.webp'] },
  texturaCeluloide12: { GLOBAL: ['temas/texturas/celuloide12.webp'] },
  texturaCeluloide13: { GLOBAL: ['temas/texturas/celuloide13.webp'] },
  texturaCeluloide14: { GLOBAL: ['temas/texturas/celuloide14.webp'] },
  texturaCeluloide15: { GLOBAL: ['temas/texturas/celuloide15.webp'] },
  texturaCeluloide16: { GLOBAL: ['temas/texturas/celuloide16.webp'] },
  texturaGlitter1: { GLOBAL: ['temas/texturas/glitter1.webp'] },
  texturaGlitter2: { GLOBAL: ['temas/texturas/glitter2.webp'] },
  texturaGlitter3: { GLOBAL: ['temas/texturas/glitter3.webp'] },
  texturaGlitter4: { GLOBAL: ['temas/texturas/glitter4.webp'] },
  texturaGlitter5: { GLOBAL: ['temas/texturas/glitter5.webp'] },
  texturaCarbonFiber1: { GLOBAL: ['temas/texturas/carbonfiber1.webp'] },
  texturaCarbonFiber2: { GLOBAL: ['temas/texturas/carbonfiber2.webp'] },
  texturaCarbonFiber3: { GLOBAL: ['temas/texturas/carbonfiber3.webp'] },
  texturaCamuflagem1: { GLOBAL: ['temas/texturas/camuflagem1_2.webp'] },
  texturaCamuflagem2: { GLOBAL: ['temas/texturas/camuflagem2.webp'] },
  texturaLeather1: { GLOBAL: ['temas/texturas/leather1.webp'] },
  texturaLeather2: { GLOBAL: ['temas/texturas/leather2.webp'] },
  texturaLeather3: { GLOBAL: ['temas/texturas/leather3.webp'] },
  texturaLeather4: { GLOBAL: ['temas/texturas/leather4.webp'] },
  texturaMetallic1: { GLOBAL: ['temas/texturas/metallic1.webp'] },
  texturaMetallic2: { GLOBAL: ['temas/texturas/metallic2.webp'] },
  texturaMetallic3: { GLOBAL: ['temas/texturas/metallic3.webp'] },
  texturaMetallic4: { GLOBAL: ['temas/texturas/metallic4.webp'] },
  texturaMetallic5: { GLOBAL: ['temas/texturas/metallic5.webp'] },
  texturaMalha1: { GLOBAL: ['temas/texturas/malha1_2.webp'] },
  texturaSkarvo1BgCorpo: { GLOBAL: ['temas/texturas/DEV_skarvo_1_bg_corpo.webp', 1] },
} as const satisfies Readonly<Record<string, LinhaSkin>>
