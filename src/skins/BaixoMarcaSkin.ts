/*
 * Describes the mark on a bass button and how far it sits from the button's edges, released and
 * pressed, for two kinds of button shape. The ready-made marks get their insets from `fatores`,
 * stored ones from `mapFactorTamFromJson`, and both end in the same map. Whoever lays out a mark
 * asks `getFactorTam`, which turns the button's shape into a key of that map and then picks the
 * state. A mark may hold another one behind it, so reading, writing and collecting images all go
 * down that chain until a mark has none.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { Insets } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { LWHB } from '../foundation/LWHB'
import type { Cor } from '../foundation/unidades'
import { BotaoSkin, type CamposBotaoSkin, lerCamposBotaoSkin, SEM_EXTRAS } from './BotaoSkin'
import { edgeInsetsFromJson, exigir, lerLista, lerObjeto } from './codecsSkin'
import type { BoxFit } from './enumsSkin'
import { TipoFormaBotao } from './formas/TipoFormaBotao'

/** Insets of the mark as fractions of its button: released, then pressed. By shape of the button. */
export type MapFactorTam = ReadonlyMap<number, readonly [solto: Insets, press: Insets]>

export interface CamposBaixoMarcaSkin extends CamposBotaoSkin {
  mapFactorTam: MapFactorTam
  bgMarcaSkin?: BaixoMarcaSkin | null
}

/**
 * Keys of the size map, and also the keys written to JSON. Other values here would leave the sizes
 * of stored skins under keys that nobody looks up.
 */
const SALIENTE = 0
const REDONDO = 1

type Quatro = readonly [left: number, top: number, right: number, bottom: number]

/**
 * The order counts: raised released, raised pressed, round released, round pressed. The tuple type
 * checks that there are four, not that they are in the right places.
 */
function fatores(...[saliente, salientePress, redondo, redondoPress]: readonly [Quatro, Quatro, Quatro, Quatro]): MapFactorTam {
  const insets = ([left, top, right, bottom]: Quatro): Insets => ({ left, top, right, bottom })
  return new Map([
    [SALIENTE, [insets(saliente), insets(salientePress)]],
    [REDONDO, [insets(redondo), insets(redondoPress)]],
  ])
}

/**
 * On a raised button the released mark keeps 1 - 0 - 0.4 = 0.6 of the height, and the pressed one
 * 1 - 0.15 - 0.25 = 0.6 too: pressing moves the mark down by 0.15 without resizing it. The other
 * presets keep this balance as well. This constant must stand above the class, whose static fields
 * read it while the class is being set up.
 */
const RELEVO_GRANDE = fatores([0.1, 0, 0.1, 0.4], [0.1, 0.15, 0.1, 0.25], [0.1, 0.1, 0.1, 0.2], [0.1, 0.15, 0.1, 0.15])

/**
 * The third and fourth arguments carry the right and bottom insets here.
 */
const paraTexto = (i: Insets) => LWHB.toCompactStr(new LWHB(i.left, i.top, i.right, i.bottom))

/** The relief, diamond or cross on a bass button. */
export class BaixoMarcaSkin extends BotaoSkin {
  readonly mapFactorTam: MapFactorTam
  /** A mark behind this one. */
  readonly bgMarcaSkin: BaixoMarcaSkin | null

  constructor(c: CamposBaixoMarcaSkin) {
    super(c)
    this.mapFactorTam = c.mapFactorTam
    this.bgMarcaSkin = c.bgMarcaSkin ?? null
  }

  static readonly marcaX = new BaixoMarcaSkin({
    tipoForma: TipoFormaBotao.MARCA_BAIXO_X,
    boxFit: 'fill',
    mapFactorTam: fatores([0.25, 0.15, 0.25, 0.55], [0.25, 0.3, 0.25, 0.4], [0.25, 0.25, 0.25, 0.4], [0.25, 0.3, 0.25, 0.35]),
  })
  static readonly relevopequeno = new BaixoMarcaSkin({
    tipoForma: TipoFormaBotao.MARCA_BAIXO_RELEVO_PEQUENO,
    boxFit: 'fill',
    cor: 0xff000000,
    mapFactorTam: fatores([0.25, 0.15, 0.25, 0.55], [0.25, 0.3, 0.25, 0.4], [0.28, 0.28, 0.28, 0.38], [0.28, 0.33, 0.28, 0.33]),
  })
  static readonly relevogrande = new BaixoMarcaSkin({
    tipoForma: TipoFormaBotao.MARCA_BAIXO_RELEVO_GRANDE,
    boxFit: 'fill',
    cor: 0xff000000,
    mapFactorTam: RELEVO_GRANDE,
  })
  /**
   * Two layers. On a raised button the front one covers 0.6 by 0.4 of the button and the back one
   * 0.8 by 0.6; on a round button both have the same insets.
   */
  static readonly diamante1 = new BaixoMarcaSkin({
    tipoForma: TipoFormaBotao.MARCA_BAIXO_DIAMANTE_FG,
    boxFit: 'fill',
    cor: 0xffff5f5f,
    usarColorFilterTint: true,
    scaleColorFilterTint: 1.3,
    mapFactorTam: fatores([0.2, 0.1, 0.2, 0.5], [0.2, 0.25, 0.2, 0.35], [0.1, 0.1, 0.1, 0.2], [0.1, 0.15, 0.1, 0.15]),
    bgMarcaSkin: new BaixoMarcaSkin({ tipoForma: TipoFormaBotao.MARCA_BAIXO_DIAMANTE_BG, boxFit: 'fill', mapFactorTam: RELEVO_GRANDE }),
  })

  /**
   * Calls itself for the mark behind. The common button fields are spread last, so they win over a
   * field of the same name.
   */
  static override fromJson(json: ObjetoJson): BaixoMarcaSkin {
    const bg = lerObjeto(json.bgMarcaSkin)
    return new BaixoMarcaSkin({
      mapFactorTam: BaixoMarcaSkin.mapFactorTamFromJson(exigir(lerObjeto(json.mapFactorTam), 'mapFactorTam')),
      bgMarcaSkin: bg && BaixoMarcaSkin.fromJson(bg),
      ...lerCamposBotaoSkin(json),
    })
  }

  static mapFactorTamFromJson(json: ObjetoJson): MapFactorTam {
    return new Map(
      Object.entries(json).map(([chave, valor]) => {
        // `Number` alone would turn "1e0" into 1 and "abc" into NaN, a key that no shape leads to.
        if (!/^-?\d+$/.test(chave)) throw new SyntaxError(`Invalid button shape: ${chave}`)
        // The list holds the released insets first, then the pressed ones.
        const [solto, press] = exigir(lerLista(valor), 'mapFactorTam')
        return [Number(chave), [exigir(edgeInsetsFromJson(solto), 'released size'), exigir(edgeInsetsFromJson(press), 'pressed size')]]
      }),
    )
  }

  /**
   * Writes the two known shapes and requires both. Any further key that the reader accepted is
   * dropped here.
   */
  static mapFactorTamToJson(mapa: MapFactorTam): ObjetoJson {
    return Object.fromEntries([SALIENTE, REDONDO].map(chave => [chave, exigir(mapa.get(chave), `size ${chave}`).map(paraTexto)]))
  }

  static getKeyForma(forma: TipoFormaBotao): number {
    if (forma === TipoFormaBotao.BAIXO_SALIENTE) return SALIENTE
    if (forma === TipoFormaBotao.BAIXO_REDONDO) return REDONDO
    throw new RangeError(`FORMA NÃO FOI POSSIVEL DETERMINAR SE É SALIENTE OU REDONDA, tipoForma: ${forma}`)
  }

  /**
   * For `marcaX`, pressed, on `BAIXO_REDONDO`: the key is 1 and the index 1, so top is 0.3 and
   * bottom 0.35. A shape that is neither of the two bass shapes throws in `getKeyForma`.
   */
  static getFactorTam(mapa: MapFactorTam, isPressed: boolean, forma: TipoFormaBotao): Insets {
    return exigir(mapa.get(BaixoMarcaSkin.getKeyForma(forma)), 'size of the mark')[isPressed ? 1 : 0]
  }

  override toJson(): Record<string, unknown> {
    return {
      ...super.toJson(),
      mapFactorTam: BaixoMarcaSkin.mapFactorTamToJson(this.mapFactorTam),
      bgMarcaSkin: this.bgMarcaSkin?.toJson() ?? null,
    }
  }

  /**
   * The overrides must follow the spread of `this` to take effect. Passing null keeps the current
   * value, and a new colour reaches this mark but not the one behind it.
   */
  clonar({ boxFit, cor }: { boxFit?: BoxFit; cor?: Cor } = {}): BaixoMarcaSkin {
    return new BaixoMarcaSkin({
      ...this,
      ...SEM_EXTRAS,
      boxFit: boxFit ?? this.boxFit,
      cor: cor ?? this.cor,
      gradient: null,
      tipoGradiente: null,
      angle: null,
      cor2: null,
    })
  }

  override getTodasImagens(): ImageHolder[] {
    return [...super.getTodasImagens(), ...(this.bgMarcaSkin?.getTodasImagens() ?? [])]
  }

  override toString(): string {
    // A Map turns into "{}" in `JSON.stringify`, hence the spread into an array.
    return `BaixoMarcaSkin{mapFactorTam: ${JSON.stringify([...this.mapFactorTam])}, bgMarcaSkin: ${this.bgMarcaSkin}}`
  }
}
