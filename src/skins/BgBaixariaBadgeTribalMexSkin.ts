/*
 * Builds an ornament from up to three images of one drawing: 0 is the outline, 1 the fill and 2
 * the stones. Outline and fill are coloured by a gradient of a single colour, the stones by a
 * tint. No colour is kept on the badge itself, so `clonar` reads each one back from its layer
 * before `criar` builds the layers again. `fromJson` skips that step and takes the layers as
 * stored.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { TRANSPARENTE } from '../foundation/cores'
import type { LinearGradient } from '../foundation/Gradiente'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'
import { BgBaixariaBadgeSkin } from './BgBaixariaBadgeSkin'
import { lerObjeto } from './codecsSkin'
import type { BoxFit } from './enumsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { type CamposSkin, lerCamposSkin, NAO_COPIADO, Skin } from './Skin'

/**
 * Each layer is null when the drawing has no image for it.
 */
interface Camadas {
  contornoSkin: Skin | null
  preenchimentoSkin: Skin | null
  pedrasSkin: Skin | null
}

interface CamposTribal extends CamposSkin {
  corContorno: Cor | null
  corPreenchimento: Cor | null
  corPedras: Cor | null
  scaleTintPedras: number | null
  /**
   * Concerns the layers, which otherwise use 'fitWidth'. The badge's own `boxFit` is separate.
   */
  forcarCustomBoxFit?: BoxFit | null
}

/**
 * Both stops have the same colour, so the direction makes no visible difference: 0xffd8bd90 gives
 * that colour throughout. Null becomes transparent, not an absent gradient. `clonar` relies on the
 * first stop holding the colour.
 */
function corChapada(cor: Cor | null): LinearGradient {
  const c = cor ?? TRANSPARENTE
  return { tipo: 'LinearGradient', begin: { x: -1, y: 0 }, end: { x: 1, y: 0 }, colors: [c, c], stops: null, tileMode: 'clamp' }
}

/** An ornament on an accordion's bass side: fill, outline and stones. */
export class BgBaixariaBadgeTribalMexSkin extends BgBaixariaBadgeSkin {
  readonly contornoSkin: Skin | null
  readonly preenchimentoSkin: Skin | null
  readonly pedrasSkin: Skin | null

  private constructor(campos: CamposSkin, camadas: Camadas) {
    super(campos)
    this.contornoSkin = camadas.contornoSkin
    this.preenchimentoSkin = camadas.preenchimentoSkin
    this.pedrasSkin = camadas.pedrasSkin
  }

  static criar(c: CamposTribal): BgBaixariaBadgeTribalMexSkin {
    const { textura } = c
    // Makes one layer, or null if the drawing lacks that image. `extra` is spread last, so a
    // layer's own settings win over the shared ones.
    const camada = (idxListTextura: number, extra: CamposSkin) =>
      textura?.getImgComIdx(idxListTextura)
        ? new Skin({
            textura,
            idxListTextura,
            blendMode: 'modulate',
            alignment: { x: -1, y: 1 },
            repeat: 'noRepeat',
            boxFit: c.forcarCustomBoxFit ?? 'fitWidth',
            ...extra,
          })
        : null
    // The badge itself gets no angle; the colours go to the layers.
    return new BgBaixariaBadgeTribalMexSkin(
      { ...c, angle: null },
      {
        contornoSkin: camada(0, { gradient: corChapada(c.corContorno) }),
        preenchimentoSkin: camada(1, { gradient: corChapada(c.corPreenchimento) }),
        pedrasSkin: camada(2, { cor: c.corPedras ?? TRANSPARENTE, scaleColorFilterTint: c.scaleTintPedras }),
      },
    )
  }

  /**
   * This text is stored beside the badge and selects its reader in `BgBaixariaSkin`, so changing
   * it would cut off skins already saved.
   */
  override get nomeTipo(): string {
    return 'BgBaixariaBadgeTribalMexSkin'
  }

  static override fromJson(json: ObjetoJson): BgBaixariaBadgeTribalMexSkin {
    // A layer stored as null stays null, so an ornament without stones is read back without them.
    const camada = (chave: string) => {
      const objeto = lerObjeto(json[chave])
      return objeto && Skin.fromJson(objeto)
    }
    return new BgBaixariaBadgeTribalMexSkin(lerCamposSkin(json), {
      contornoSkin: camada('contornoSkin'),
      preenchimentoSkin: camada('preenchimentoSkin'),
      pedrasSkin: camada('pedrasSkin'),
    })
  }

  override toJson(): Record<string, unknown> {
    return {
      ...super.toJson(),
      contornoSkin: this.contornoSkin?.toJson() ?? null,
      preenchimentoSkin: this.preenchimentoSkin?.toJson() ?? null,
      pedrasSkin: this.pedrasSkin?.toJson() ?? null,
    }
  }

  /**
   * Outline and fill give their colour back through the gradient's first stop, the stones through
   * `cor`. A layer that is absent yields null, which does no harm: the same drawing still has no
   * image for it, so `criar` leaves it out again.
   */
  override clonar({ corContorno, corPedras, corPreenchimento }: { corContorno?: Cor; corPedras?: Cor; corPreenchimento?: Cor } = {}) {
    return BgBaixariaBadgeTribalMexSkin.criar({
      ...this,
      ...NAO_COPIADO,
      corContorno: corContorno ?? this.contornoSkin?.gradient?.colors[0] ?? null,
      corPreenchimento: corPreenchimento ?? this.preenchimentoSkin?.gradient?.colors[0] ?? null,
      corPedras: corPedras ?? this.pedrasSkin?.cor ?? null,
      scaleTintPedras: this.pedrasSkin?.scaleColorFilterTint ?? null,
      gradient: null,
      tipoGradiente: null,
      gradSunburstInfo: null,
    })
  }

  override getAltura(isPreview: boolean): number {
    // Measured from the drawing, in the same way as the grille's height; zero without one.
    return this.textura ? TipoTextura.getLWHBFormaBadgeStatic_OLD_LEGADO_COMPAT_BADGESMEXMALHA(this.textura, isPreview).h : 0
  }

  override getTodasImagens(): ImageHolder[] {
    // Absent layers add nothing to the list.
    const partes = [this.contornoSkin, this.preenchimentoSkin, this.pedrasSkin]
    return [...super.getTodasImagens(), ...partes.flatMap(p => p?.getTodasImagens() ?? [])]
  }
}

/** Good starts for the ornaments that the player picks. */
export const TipoFormaBadgeTribalMex = {
  instanciarAttrsBonsParaAcordeon(forma: TipoTextura): BgBaixariaBadgeTribalMexSkin | null {
    // The `$` binds to the second alternative only: any name that starts with "BADGE_LAT_MEX_"
    // passes, while "BADGE_LAT_MALHA_LOSANGO_1" must match in full and
    // "BADGE_LAT_MALHA_LOSANGO_10" is refused with null.
    if (!/^BADGE_LAT_(MEX_|MALHA_LOSANGO_1$)/.test(forma.name)) return null
    // The centred alignment is the badge's own. The layers keep the corner alignment set in
    // `criar`, and 'fitHeight' reaches them through `forcarCustomBoxFit`.
    return BgBaixariaBadgeTribalMexSkin.criar({
      textura: forma,
      alignment: { x: 0, y: 0 },
      boxFit: 'fitHeight',
      corContorno: 0xffd8bd90,
      corPedras: 0xffaf6a16,
      corPreenchimento: 0xffcdb176,
      scaleTintPedras: 1.7,
      forcarCustomBoxFit: 'fitHeight',
    })
  },
}
