/*
 * Gathers the skins of the keyboard's body in one tree and passes loading, saving, copying and
 * image collection down to the parts. On loading, a ground and a felt are made up when the JSON
 * yields none, while the walls and the front edge may stay null, so users must test for them. The
 * parts are reassignable fields, so a copy needs parts of its own.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { resolveFromJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import { BgTecladoBottomSkin } from './BgTecladoBottomSkin'
import { BgTecladoInternoSkin } from './BgTecladoInternoSkin'
import { BgTecladoLadoSkin } from './BgTecladoLadoSkin'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'

export interface CamposBgTecladoSkin extends CamposSkin {
  ladoEsqSkin?: BgTecladoLadoSkin | null
  ladoDirSkin?: BgTecladoLadoSkin | null
  bottomSkin?: BgTecladoBottomSkin | null
  bgTecladoInternoSkin?: BgTecladoInternoSkin | null
  feltroTecladoSkin?: Skin | null
}

/** The body around the keys: its walls, the edge in front, the ground behind and the felt above. */
export class BgTecladoSkin extends Skin {
  ladoEsqSkin: BgTecladoLadoSkin | null
  ladoDirSkin: BgTecladoLadoSkin | null
  bottomSkin: BgTecladoBottomSkin | null
  bgTecladoInternoSkin: BgTecladoInternoSkin | null
  feltroTecladoSkin: Skin | null

  constructor(c: CamposBgTecladoSkin) {
    super({ ...c, boxFit: c.boxFit === undefined ? 'none' : c.boxFit })
    this.ladoEsqSkin = c.ladoEsqSkin ?? null
    this.ladoDirSkin = c.ladoDirSkin ?? null
    this.bottomSkin = c.bottomSkin ?? null
    this.bgTecladoInternoSkin = c.bgTecladoInternoSkin ?? null
    this.feltroTecladoSkin = c.feltroTecladoSkin ?? null
  }

  static criarSkinFeltroTecladoDefault(): Skin {
    return new Skin({ cor: 0xff18ffff, boxFit: 'none' })
  }

  /**
   * chave names the side, 'ladoEsqSkin' or 'ladoDirSkin'. fromJson is handed over as a bare
   * function, which works because it names its class and uses no `this`.
   */
  static lerLadoSkinJson(json: ObjetoJson, chave: string): BgTecladoLadoSkin | null {
    return resolveFromJson(BgTecladoLadoSkin, json[chave], BgTecladoLadoSkin.fromJson)
  }

  /**
   * The return type leaves out null. The fallback ground has no lines, as no tipoLinhas is given.
   */
  static lerBgTecladoInternoSkinJson(json: ObjetoJson): BgTecladoInternoSkin {
    return (
      resolveFromJson(BgTecladoInternoSkin, json.bgTecladoInternoSkin, BgTecladoInternoSkin.fromJson) ??
      new BgTecladoInternoSkin({ scaleColorFilterTint: -99999 })
    )
  }

  static override fromJson(json: ObjetoJson): BgTecladoSkin {
    return new BgTecladoSkin({
      ladoEsqSkin: BgTecladoSkin.lerLadoSkinJson(json, 'ladoEsqSkin'),
      ladoDirSkin: BgTecladoSkin.lerLadoSkinJson(json, 'ladoDirSkin'),
      bottomSkin: resolveFromJson(BgTecladoBottomSkin, json.bottomSkin, BgTecladoBottomSkin.fromJson),
      bgTecladoInternoSkin: BgTecladoSkin.lerBgTecladoInternoSkinJson(json),
      feltroTecladoSkin: resolveFromJson(Skin, json.feltroTecladoSkin, Skin.fromJson) ?? BgTecladoSkin.criarSkinFeltroTecladoDefault(),
      ...lerCamposSkin(json),
    })
  }

  override toJson(): Record<string, unknown> {
    // Absent parts are written as null, but a null felt leaves its key out altogether, since
    // spreading null adds nothing.
    return {
      ...super.toJson(),
      ladoEsqSkin: this.ladoEsqSkin?.toJson() ?? null,
      ladoDirSkin: this.ladoDirSkin?.toJson() ?? null,
      bottomSkin: this.bottomSkin?.toJson() ?? null,
      bgTecladoInternoSkin: this.bgTecladoInternoSkin?.toJson() ?? null,
      ...(this.feltroTecladoSkin && { feltroTecladoSkin: this.feltroTecladoSkin.toJson() }),
    }
  }

  /** Copies every part, the felt too: the editor paints the copy while the player still sees the original. */
  clonar(): BgTecladoSkin {
    // The spread of this comes first so that the copied parts replace the shared ones. An absent
    // part gives undefined, which the constructor turns back into null. The ground is handed its
    // own pattern because its clonar takes the pattern from the argument alone.
    return new BgTecladoSkin({
      ...this,
      ladoEsqSkin: this.ladoEsqSkin?.clonar(),
      ladoDirSkin: this.ladoDirSkin?.clonar(),
      bottomSkin: this.bottomSkin?.clonar(),
      bgTecladoInternoSkin: this.bgTecladoInternoSkin?.clonar(this.bgTecladoInternoSkin.tipoLinhas),
      feltroTecladoSkin: this.feltroTecladoSkin?.clonarSkin(),
      idxListTextura: null,
      tipoGradiente: null,
      angle: null,
      gradSunburstInfo: null,
      cor2: null,
      marcaFGSkin: null,
      isThumbDialogMonte: false,
    })
  }

  override getTodasImagens(): ImageHolder[] {
    // The felt is left out: PintorTeclaSkin takes just its colour and tints a fixed image with it.
    const partes = [this.ladoEsqSkin, this.ladoDirSkin, this.bottomSkin, this.bgTecladoInternoSkin]
    return [...super.getTodasImagens(), ...partes.flatMap(p => p?.getTodasImagens() ?? [])]
  }
}
