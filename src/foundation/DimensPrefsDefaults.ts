/*
 * Gives the layout and sound settings their starting values, built like the size table: recipes
 * fill a holder with variants by width and edition. Two recipes are shared by several entries, and
 * entries that never vary return a bare number.
 */
import { criarTabela, lerNumero } from './criarTabela'
import type { ResourceHolder } from './ResourceHolder'
import { TipoDirAssets } from './TipoDirAssets'

const piano = TipoDirAssets.FLAVOR_PIANO_ZEFRA
const posicaoInicial = (h: ResourceHolder) => h.add(0).add(0, { swDp: 600 })
/**
 * Serves width and height alike, which keeps the default shape square: 52 by 52, or 60 by 60 from
 * 600.
 */
const ladoBaixo = (h: ResourceHolder) => h.add(52).add(60, { swDp: 600 })

/** Defaults of the keyboard's and bass board's layout settings. */
export const DimensPrefsDefaults = criarTabela(lerNumero, {
  posXInicialBaixo: posicaoInicial,
  posYInicialBaixo: posicaoInicial,
  posXInicialTeclado: posicaoInicial,
  inclinacaoBaixo: h => h.add(0.6666).add(0, { tipoDirAssets: TipoDirAssets.FLAVOR_DIATONIC_AC }),
  distanciaHorizontalBaixo: h => h.add(0.283),
  distanciaVerticalBaixo: h => h.add(0.0166),
  larguraBaixo: ladoBaixo,
  alturaBaixo: ladoBaixo,
  larguraTeclaBranca: h => h.add(80).add(96, { swDp: 600 }),
  // A fraction, not a percentage: 0.5 means half.
  porcentagemAlturaTeclaPreta: h =>
    h
      .add(0.5)
      .add(0.62, { tipoDirAssets: TipoDirAssets.FLAVOR_HARMONIUM })
      .add(0.6, { tipoDirAssets: piano })
      .add(0.66, { tipoDirAssets: piano, swDp: 600 }),
  porcentagemLarguraTeclaPreta: h => h.add(1),
  // Ignores the holder, so edition and screen make no difference.
  volumeTecladoDefault: () => 0.5,
  /** −1: none chosen, the register's own release holds. */
  sustainTecladoDefault: () => -1,
  sustainBaixosDefault: () => -1,
})
