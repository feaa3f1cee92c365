/*
 * Builds a grille from a drawing and a separate mesh texture. In the drawing, image 0 is the frame
 * and image 1 the mask through which the mesh shows. `criar` derives the layers from these;
 * `fromJson` takes the frame and mesh as stored, but looks the mask up in the drawing again.
 * `clonar` keeps the mesh's colour and passes through `criar`.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'
import { BgBaixariaBadgeSkin } from './BgBaixariaBadgeSkin'
import { exigir, lerObjeto } from './codecsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'
import { lerTipoTexturaFromJsonV2, texturaParaTexto } from './texturaEmTexto'

interface Camadas {
  tipoTexturaMalha: TipoTextura
  formaSkin: Skin | null
  texturaSkin: Skin
  /**
   * A bare image, not a `Skin`, so it needs its own handling when images are collected.
   */
  ihMaskMalha: ImageHolder | null
}

interface CamposMalha extends CamposSkin {
  tipoTexturaMalha: TipoTextura
  corTextura: Cor | null
}

/**
 * Anchors both the frame and the mesh to the same corner, since `criar` hands one alignment to the
 * two layers.
 */
const CANTO: CamposSkin['alignment'] = { x: -1, y: 1 }

/** A grille on an accordion's bass side: mesh seen through the drawing's mask, with the drawing's frame on top. */
export class BgBaixariaBadgeMalhaSkin extends BgBaixariaBadgeSkin {
  readonly tipoTexturaMalha: TipoTextura
  readonly formaSkin: Skin | null
  readonly texturaSkin: Skin
  readonly ihMaskMalha: ImageHolder | null

  private constructor(campos: CamposSkin, camadas: Camadas) {
    super(campos)
    this.tipoTexturaMalha = camadas.tipoTexturaMalha
    this.formaSkin = camadas.formaSkin
    this.texturaSkin = camadas.texturaSkin
    this.ihMaskMalha = camadas.ihMaskMalha
  }

  static criar(c: CamposMalha): BgBaixariaBadgeMalhaSkin {
    // `boxFit` applies to the frame. The mesh always uses 'none' and is sized by `scale`, so its
    // pattern isn't stretched with the drawing.
    const { textura, alignment, boxFit, scale } = c
    return new BgBaixariaBadgeMalhaSkin(c, {
      tipoTexturaMalha: c.tipoTexturaMalha,
      formaSkin: textura?.getImgComIdx(0)
        ? new Skin({ textura, idxListTextura: 0, blendMode: 'modulate', boxFit, alignment, usarColorFilterTint: true, repeat: 'noRepeat' })
        : null,
      texturaSkin: new Skin({ textura: c.tipoTexturaMalha, cor: c.corTextura, scale, boxFit: 'none', alignment }),
      ihMaskMalha: textura?.getImgComIdx(1) ?? null,
    })
  }

  /**
   * Serves as the key of this class in the reader table of `BgBaixariaSkin`, so the two must
   * change together.
   */
  override get nomeTipo(): string {
    return 'BgBaixariaBadgeMalhaSkin'
  }

  static override fromJson(json: ObjetoJson): BgBaixariaBadgeMalhaSkin {
    const forma = lerObjeto(json.formaSkin)
    // Read before the constructor call because the mask comes out of these fields' `textura`. A
    // stored grille must therefore name its drawing, although `criar` accepts none.
    const campos = lerCamposSkin(json)
    return new BgBaixariaBadgeMalhaSkin(campos, {
      tipoTexturaMalha: exigir(lerTipoTexturaFromJsonV2(json.tipoTexturaMalha, 'BADGE_LATERAL'), 'tipoTexturaMalha'),
      formaSkin: forma && Skin.fromJson(forma),
      texturaSkin: Skin.fromJson(exigir(lerObjeto(json.texturaSkin), 'texturaSkin')),
      ihMaskMalha: exigir(campos.textura, 'textura').getImgComIdx(1),
    })
  }

  /**
   * The mask isn't written: the reader finds it again as image 1 of the drawing.
   */
  override toJson(): Record<string, unknown> {
    return {
      ...super.toJson(),
      tipoTexturaMalha: texturaParaTexto(this.tipoTexturaMalha),
      formaSkin: this.formaSkin?.toJson() ?? null,
      texturaSkin: this.texturaSkin.toJson(),
    }
  }

  /**
   * Without a new colour the mesh keeps its present one. Null counts as no new colour, so it can't
   * be used to clear it.
   */
  override clonar({ corTextura }: { corTextura?: Cor } = {}): BgBaixariaBadgeMalhaSkin {
    return BgBaixariaBadgeMalhaSkin.criar({
      ...this,
      ...NAO_COPIADO,
      corTextura: corTextura ?? this.texturaSkin.cor,
      idxListTextura: null,
      gradient: null,
      tipoGradiente: null,
      gradSunburstInfo: null,
    })
  }

  override getAltura(isPreview: boolean): number {
    // The height depends on the drawing alone, not on the mesh or the layers. Without a drawing
    // the grille takes no room.
    return this.textura ? TipoTextura.getLWHBFormaBadgeStatic_OLD_LEGADO_COMPAT_BADGESMEXMALHA(this.textura, isPreview).h : 0
  }

  /**
   * The mask is added by hand, as no layer owns it. An image may appear more than once in the
   * list.
   */
  override getTodasImagens(): ImageHolder[] {
    return [
      ...super.getTodasImagens(),
      ...this.tipoTexturaMalha.lIh,
      ...(this.formaSkin?.getTodasImagens() ?? []),
      ...this.texturaSkin.getTodasImagens(),
      ...(this.ihMaskMalha ? [this.ihMaskMalha] : []),
    ]
  }
}

/** Good starts for the meshes that the player picks. */
export const TipoFormaBadgeMalha = {
  instanciarAttrsBonsParaAcordeon(forma: TipoTextura): BgBaixariaBadgeMalhaSkin | null {
    // "BADGE_LAT_MALHA_LOSANGO_1" is accepted here and in `TipoFormaBadgeTribalMex` too, so for
    // that drawing the caller's choice of function decides the kind of badge.
    if (!forma.name.startsWith('BADGE_LAT_MALHA_')) return null
    // These endings get scale 6. "BADGE_LAT_MALHA_LOSANGO_1" has none of them, so its mesh gets
    // scale 4, and its colour is null.
    const isFina = ['FILAVERT_1', 'CIRC_1', 'DESENHO_1'].some(fim => forma.name.endsWith(fim))
    return BgBaixariaBadgeMalhaSkin.criar({
      tipoTexturaMalha: TipoTextura.MALHA_1,
      textura: forma,
      alignment: CANTO,
      boxFit: 'fitWidth',
      corTextura: forma === TipoTextura.BADGE_LAT_MALHA_LOSANGO_1 ? null : 0xffd8bd90,
      scale: isFina ? 6 : 4,
    })
  },
}
