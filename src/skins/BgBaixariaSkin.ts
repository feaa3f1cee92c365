/*
 * Ties the body's outer shape to its inner panel and to up to three badges: left, right and
 * bottom. Each badge is stored as two entries, a type name and the data, because the data alone
 * doesn't say which class can read it. `toJson` takes the name from the badge's `nomeTipo`, and
 * `fromJson` uses it to find the reader in a table. Cloning goes down into the panel and the
 * badges, so a copy can be changed without touching the first body's parts.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { resolveFromJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'
import { BadgeGenericoSkin } from './BadgeGenericoSkin'
import { BgBaixariaBadgeDividerBottomSkin } from './BgBaixariaBadgeDividerBottomSkin'
import { BgBaixariaBadgeMalhaSkin } from './BgBaixariaBadgeMalhaSkin'
import type { BgBaixariaBadgeSkin } from './BgBaixariaBadgeSkin'
import { BgBaixariaBadgeTribalMexSkin } from './BgBaixariaBadgeTribalMexSkin'
import { BgBaixariaInnerSkin } from './BgBaixariaInnerSkin'
import { exigir, lerFlag, lerObjeto, lerTexto } from './codecsSkin'
import { BgBaixariaFormaOuterTipoTextura } from './formas/BgBaixariaFormaOuterTipoTextura'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'

export interface CamposBgBaixariaSkin extends CamposSkin {
  tipoFormaOuter: BgBaixariaFormaOuterTipoTextura
  bgBaixariaInnerSkin?: BgBaixariaInnerSkin | null
  badgeEsqSkin?: BgBaixariaBadgeSkin | null
  badgeDirSkin?: BgBaixariaBadgeSkin | null
  badgeBottomSkin?: BgBaixariaBadgeSkin | null
  /**
   * Defaults to false when a body is built in code, but a stored body must state it.
   */
  exibirBordaOuterBottom?: boolean
}

/**
 * The keys must equal what each class returns from `nomeTipo`. The readers are called through this
 * table, not on their class, so a reader added here must not count on `this` being the class. A
 * new kind of badge needs an entry, or it is written but read back as null.
 */
const LEITORES: Readonly<Record<string, (json: ObjetoJson) => BgBaixariaBadgeSkin>> = {
  BgBaixariaBadgeTribalMexSkin: BgBaixariaBadgeTribalMexSkin.fromJson,
  BgBaixariaBadgeMalhaSkin: BgBaixariaBadgeMalhaSkin.fromJson,
  BgBaixariaBadgeDividerBottomSkin: BgBaixariaBadgeDividerBottomSkin.fromJson,
  BadgeGenericoSkin: BadgeGenericoSkin.fromJson,
}

/** The body above the keys (in accordions: the bass side) with its badges. */
export class BgBaixariaSkin extends Skin {
  readonly tipoFormaOuter: BgBaixariaFormaOuterTipoTextura
  /**
   * The panel and the badges can be replaced on an existing body, unlike the outer shape.
   */
  bgBaixariaInnerSkin: BgBaixariaInnerSkin | null
  badgeEsqSkin: BgBaixariaBadgeSkin | null
  badgeDirSkin: BgBaixariaBadgeSkin | null
  badgeBottomSkin: BgBaixariaBadgeSkin | null
  readonly exibirBordaOuterBottom: boolean

  constructor(c: CamposBgBaixariaSkin) {
    // A missing `boxFit` or alignment gets the body's default, while an explicit null is passed
    // on. The two must follow the spread, or the undefined values in `c` would overwrite them.
    super({
      ...c,
      boxFit: c.boxFit === undefined ? 'none' : c.boxFit,
      alignment: c.alignment === undefined ? { x: -1, y: 1 } : c.alignment,
    })
    this.tipoFormaOuter = c.tipoFormaOuter
    this.bgBaixariaInnerSkin = c.bgBaixariaInnerSkin ?? null
    this.badgeEsqSkin = c.badgeEsqSkin ?? null
    this.badgeDirSkin = c.badgeDirSkin ?? null
    this.badgeBottomSkin = c.badgeBottomSkin ?? null
    this.exibirBordaOuterBottom = c.exibirBordaOuterBottom ?? false
  }

  /** A type that nobody knows is a badge that isn't there. */
  static fromJsonAbstractBadgeSkin(tipo: string, valor: unknown): BgBaixariaBadgeSkin | null {
    // `hasOwn` keeps names such as "constructor", which every plain object inherits, from being
    // taken for readers. The text "Null", written for an empty place, has no entry either and so
    // ends as null.
    const json = Object.hasOwn(LEITORES, tipo) ? lerObjeto(valor) : null
    return json && (LEITORES[tipo]?.(json) ?? null)
  }

  static override fromJson(json: ObjetoJson): BgBaixariaSkin {
    // The side completes both keys: 'Esq' reads `tipoBadgeEsqSkin` and `badgeEsqSkin`. The type is
    // required even where there is no badge, as `toJson` writes one for each place.
    const badge = (lado: 'Esq' | 'Dir' | 'Bottom') => {
      const tipo = exigir(lerTexto(json[`tipoBadge${lado}Skin`]), `tipoBadge${lado}Skin`)
      return BgBaixariaSkin.fromJsonAbstractBadgeSkin(tipo, json[`badge${lado}Skin`])
    }
    return new BgBaixariaSkin({
      tipoFormaOuter: exigir(BgBaixariaFormaOuterTipoTextura.lerFromJson(json.tipoFormaOuter), 'tipoFormaOuter'),
      bgBaixariaInnerSkin: resolveFromJson(BgBaixariaInnerSkin, json.bgBaixariaInnerSkin, BgBaixariaInnerSkin.fromJson),
      badgeEsqSkin: badge('Esq'),
      badgeDirSkin: badge('Dir'),
      badgeBottomSkin: badge('Bottom'),
      exibirBordaOuterBottom: exigir(lerFlag(json.exibirBordaOuterBottom), 'exibirBordaOuterBottom'),
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    // An empty place is stored as the text "Null", not as a JSON null, which keeps the type entry
    // a text in every case.
    const tipo = (badge: BgBaixariaBadgeSkin | null) => badge?.nomeTipo ?? 'Null'
    return {
      ...super.toJson(),
      tipoFormaOuter: this.tipoFormaOuter.toJson(),
      bgBaixariaInnerSkin: this.bgBaixariaInnerSkin?.toJson() ?? null,
      tipoBadgeEsqSkin: tipo(this.badgeEsqSkin),
      badgeEsqSkin: this.badgeEsqSkin?.toJson() ?? null,
      tipoBadgeDirSkin: tipo(this.badgeDirSkin),
      badgeDirSkin: this.badgeDirSkin?.toJson() ?? null,
      tipoBadgeBottomSkin: tipo(this.badgeBottomSkin),
      badgeBottomSkin: this.badgeBottomSkin?.toJson() ?? null,
      exibirBordaOuterBottom: this.exibirBordaOuterBottom,
    }
  }

  /**
   * Panel and badges are cloned by their own methods, so the panel takes the inset for this screen
   * and the badges keep their colours. An absent part gives undefined, stored as null by the
   * constructor. The outer shape object is shared with the copy. Here too the overrides work
   * because they follow the spread.
   */
  clonar({ cor, tipoFormaOuter }: { cor?: Cor; tipoFormaOuter?: BgBaixariaFormaOuterTipoTextura } = {}): BgBaixariaSkin {
    return new BgBaixariaSkin({
      ...this,
      tipoFormaOuter: tipoFormaOuter ?? this.tipoFormaOuter,
      cor: cor ?? this.cor,
      bgBaixariaInnerSkin: this.bgBaixariaInnerSkin?.clonar(),
      badgeEsqSkin: this.badgeEsqSkin?.clonar(),
      badgeDirSkin: this.badgeDirSkin?.clonar(),
      badgeBottomSkin: this.badgeBottomSkin?.clonar(),
      idxListTextura: null,
      angle: null,
      cor2: null,
      marcaFGSkin: null,
      isThumbDialogMonte: false,
    })
  }

  override getTodasImagens(): ImageHolder[] {
    // The four parts are optional, and those that are null add no images. The order is panel,
    // left, right, bottom, after the body's own images.
    const partes = [this.bgBaixariaInnerSkin, this.badgeEsqSkin, this.badgeDirSkin, this.badgeBottomSkin]
    return [...super.getTodasImagens(), ...partes.flatMap(p => p?.getTodasImagens() ?? [])]
  }

  override toString(): string {
    return `BgBaixariaSkin{tipoFormaOuter.name: ${this.tipoFormaOuter.name}, res: ${super.toString()}`
  }
}
