/*
 * Builds badge skins from a texture: a stack of layers, in some cases a mask, and the rules for
 * repeating and centring. For side and bottom badges the texture's name picks the recipe, and the
 * names are tested in order until one fits; the plate's central designs have a fixed recipe. A
 * texture that fits none ends in a RangeError instead of a half-made badge. The private builders
 * share one set of fit, alignment and repeat between the images that must cover each other.
 * Nothing is painted or stored here.
 */
import type { Alinhamento } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import { BadgeGenericoSkin } from './BadgeGenericoSkin'
import type { BoxFit, TipoDisposicaoCamadasBadge, TipoRepeticaoBadge } from './enumsSkin'
import { TipoTextura } from './formas/TipoTextura'
import { Skin } from './Skin'
import { TipoBadgeCentralPianoKorvel, type TipoBordaBadgeCentralPlatePianoKorvel } from './TipoBadgeCentralPianoKorvel'

/** Ready badges for the drawings that the editor offers. */

const CENTRO: Alinhamento = { x: 0, y: 0 }
/**
 * Alignment runs from −1 at the left or top to 1 at the right or bottom, so this is the middle of
 * the lower edge.
 */
const BAIXO: Alinhamento = { x: 0, y: 1 }
const BAIXO_ESQ: Alinhamento = { x: -1, y: 1 }
const DIREITA: Alinhamento = { x: 1, y: 0 }

interface OpcoesLateral {
  /**
   * Used by the MEX and MALHA badges; the HARMONIUM and SKARVO ones always use contain.
   */
  boxFit?: BoxFit | null
  /**
   * Read only for the MALHA badges; null leaves the choice to the texture's name.
   */
  customIsCentralizar?: boolean | null
  isEsq?: boolean | null
}

/** A badge beside the bass board. */
export function newBadgeLateralPredefBomAcordeon(
  textura: TipoTextura,
  { boxFit = null, customIsCentralizar = null, isEsq = null }: OpcoesLateral = {},
): BadgeGenericoSkin {
  const { name } = textura
  // The digit must follow MEX_ directly and end the name, so the BURACO names fall through to the
  // next test.
  if (/^BADGE_LAT_MEX_\d$/.test(name))
    return criarBadgeMexTribal(textura, boxFit, null, null, { isCentralizar: name.endsWith('_1') || name.endsWith('_3'), isEsq })
  if (name.startsWith('BADGE_LAT_MEX_BURACO_'))
    return criarBadgeMexTribal(textura, boxFit, 0xffd8bd90, 0xff000000, { isComPedras: false, isEsq })
  if (name.startsWith('BADGE_LAT_MALHA_')) {
    // Sets only the scale of the mesh and is separate from centring: CIRC_1 gets 6 and is centred
    // by default, while DIAG_2 gets 4 and is not.
    const isFina = /FILAVERT_1|DESENHO_1|CIRC_1/.test(name)
    const isCentralizarPadrao = !/DIAG_2|DIAG_3|FILAVERT_1|DESENHO_1/.test(name)
    // An explicit false from the caller wins, because ?? replaces only null and undefined.
    return criarBadgeMalha(textura, boxFit, customIsCentralizar ?? isCentralizarPadrao, isFina ? 6 : 4, isEsq)
  }
  if (name.startsWith('BADGE_LAT_HARMONIUM_'))
    return imagensSimples(textura, 'NENHUM', {
      alignment: { x: -1, y: -1 },
      boxFit: 'contain',
      isCentralizar: false,
      isRecolorir: true,
      isEsq,
    })
  if (name === 'BADGE_LAT_SKARVO_1') return imagensSimples(textura, 'NENHUM', { boxFit: 'contain', somente: 0, isEsq })
  throw new RangeError('FALTA FAZER OS OUTROS TIPOS BADGE LATERAL')
}

/** A badge along the bottom of the bass side. */
export function newBadgeBottomPredefBomAcordeon(textura: TipoTextura, cor1: Cor | null, cor2: Cor | null): BadgeGenericoSkin {
  const { name } = textura
  // Stays undefined when the name has another form, and the tests below then take over.
  const n = /^BADGE_BOTTOM_TIPO_(\d+)$/.exec(name)?.[1]
  if (n) {
    const isComPedras = !['2', '6', '10'].includes(n)
    // Of these, 2 and 6 come without the stones layer; 3, 5 and 8 have it.
    if (['2', '3', '5', '6', '8'].includes(n)) return criarBadgeComPedras(textura, 'REPETIR', cor1, cor2, { isComPedras })
    if (n === '9' || n === '10')
      return criarBadgeComPedras(textura, 'ESPELHADO', cor1, cor2, { boxFit: 'fitHeight', alignment: DIREITA, isComPedras })
    // Remaining numbers, such as 1 or 4, are stretched to fill and keep the stones by default.
    return criarBadgeComPedras(textura, 'ESPELHADO', cor1, cor2, { boxFit: 'fill' })
  }
  // The picture keeps its own colours, so cor1 and cor2 have no effect here.
  if (name === 'BADGE_BOTTOM_SKARVO_1') return imagensSimples(textura, 'NENHUM', { boxFit: 'fill', disposicao: 'ROW' })
  // Becomes 0 when the name does not match, which fails every test below and reaches the error.
  const t = Number(/^BADGE_TAMPA_VESSA_HARMONIUM_FORMA_(\d+)$/.exec(name)?.[1] ?? 0)
  if (t >= 11) return criarBadgeFormaEMaskMalha(textura, 'REPETIR', cor1, cor2, 'fitHeight')
  if (t >= 4 && t <= 8) return criarBadgeFormaEMaskMalha(textura, 'ESPELHADO', cor1, cor2, 'contain')
  // Left for 1 to 3, 9 and 10, which are drawn without repetition.
  if (t > 0) return criarBadgeFormaEMaskMalha(textura, 'NENHUM', cor1, cor2, 'contain')
  throw new RangeError('FALTA FAZER OS OUTROS TIPOS BADGE BOTTOM')
}

/** One of the plate's central designs: border, fill and accent, which its own painter composes. */
export function newBadgeBottomPredefBomPianoKorvel(
  textura: TipoTextura,
  id: number,
  borda: TipoBordaBadgeCentralPlatePianoKorvel | null,
  { cor1 = null, isThumbDialogMonte = false }: { cor1?: Cor | null; isThumbDialogMonte?: boolean | null } = {},
): BadgeGenericoSkin {
  if (!TipoBadgeCentralPianoKorvel.isTexturaCentral(textura)) throw new RangeError('FALTA FAZER OS OUTROS TIPOS BADGE BOTTOM')
  // The order of the layers is fixed. When borda is null the first layer stays, only without a
  // texture, so the fill and the accent keep places 1 and 2. Both of them take cor1.
  return new BadgeGenericoSkin({
    lSkinsCamadas: [
      new Skin({
        textura: borda?.textura,
        idxListTextura: 0,
        blendMode: 'modulate',
        alignment: CENTRO,
        boxFit: 'fill',
        repeat: 'noRepeat',
      }),
      new Skin({ textura: TipoTextura.METALLIC_1, cor: cor1, blendMode: 'modulate', alignment: CENTRO, boxFit: 'none', scale: 3 }),
      new Skin({ cor: cor1, blendMode: 'modulate', alignment: CENTRO, boxFit: 'none', scale: 1 }),
    ],
    textura,
    tipoRepeticaoBadge: 'NENHUM',
    isCentralizadoLeftRightBordasAttr: true,
    id,
    isThumbDialogMonte: isThumbDialogMonte ?? false,
  })
}

/**
 * Layer n shows image n of the texture, so the texture needs images 0 and 1, and image 2 as well
 * when isComPedras is true.
 */
function criarBadgeMexTribal(
  textura: TipoTextura,
  boxFit: BoxFit | null,
  corContorno: Cor | null,
  corPreenchimento: Cor | null,
  { isComPedras = true, isCentralizar = true, isEsq }: { isComPedras?: boolean; isCentralizar?: boolean; isEsq: boolean | null },
): BadgeGenericoSkin {
  const camada = (idxListTextura: number, cor: Cor | null, scaleColorFilterTint: number | null = null) =>
    new Skin({
      textura,
      idxListTextura,
      cor,
      scaleColorFilterTint,
      blendMode: 'modulate',
      boxFit: boxFit ?? 'fitWidth',
      alignment: BAIXO_ESQ,
      repeat: 'noRepeat',
    })
  return new BadgeGenericoSkin({
    lSkinsCamadas: [camada(0, corContorno), camada(1, corPreenchimento), ...(isComPedras ? [camada(2, null, 1.7)] : [])],
    textura,
    tipoRepeticaoBadge: 'NENHUM',
    isCentralizadoLeftRightBordasAttr: isCentralizar,
    isEsq,
  })
}

function criarBadgeMalha(
  textura: TipoTextura,
  boxFit: BoxFit | null,
  isCentralizar: boolean,
  scale: number,
  isEsq: boolean | null,
): BadgeGenericoSkin {
  // Shared by the drawing, image 0, and its mask, image 1: with a different fit or alignment the
  // outline would no longer lie on the drawing.
  const comum = { boxFit: boxFit ?? 'fitWidth', alignment: BAIXO, repeat: 'noRepeat' } as const
  return new BadgeGenericoSkin({
    lSkinsCamadas: [
      new Skin({ textura: TipoTextura.MALHA_1, boxFit: 'none', alignment: BAIXO, scale }),
      new Skin({ textura, idxListTextura: 0, blendMode: 'modulate', ...comum }),
    ],
    idxMask: 0,
    maskSkin: new Skin({ textura, idxListTextura: 1, ...comum }),
    textura,
    tipoRepeticaoBadge: 'NENHUM',
    isCentralizadoLeftRightBordasAttr: isCentralizar,
    isEsq,
  })
}

interface OpcoesImagens {
  alignment?: Alinhamento
  boxFit: BoxFit
  isCentralizar?: boolean
  isRecolorir?: boolean
  somente?: number
  disposicao?: TipoDisposicaoCamadasBadge
  isEsq?: boolean | null
}

/** One layer an image, in its own colours unless it may be recoloured. */
function imagensSimples(textura: TipoTextura, tipoRepeticaoBadge: TipoRepeticaoBadge, o: OpcoesImagens): BadgeGenericoSkin {
  // Compared with undefined because 0 is a valid choice: it means the first image alone.
  const indices = o.somente === undefined ? textura.lIh.map((_, i) => i) : [o.somente]
  // Under dst the layer's colour is ignored and the picture stays as it is. Under modulate white
  // changes nothing either, but another colour put in its place would tint the picture.
  return new BadgeGenericoSkin({
    lSkinsCamadas: indices.map(
      idxListTextura =>
        new Skin({
          textura,
          idxListTextura,
          cor: 0xffffffff,
          blendMode: o.isRecolorir ? 'modulate' : 'dst',
          boxFit: o.boxFit,
          alignment: o.alignment ?? CENTRO,
          repeat: 'noRepeat',
        }),
    ),
    textura,
    tipoRepeticaoBadge,
    tipoDisposicaoCamadas: o.disposicao,
    isCentralizadoLeftRightBordasAttr: o.isCentralizar ?? true,
    isEsq: o.isEsq,
  })
}

/**
 * Image 0 of the texture is the mask that cuts the glitter to shape, and image 1 holds the stones.
 * cor1 colours the glitter, cor2 the stones.
 */
function criarBadgeComPedras(
  textura: TipoTextura,
  tipoRepeticaoBadge: TipoRepeticaoBadge,
  cor1: Cor | null,
  cor2: Cor | null,
  { boxFit, alignment = CENTRO, isComPedras = true }: { boxFit?: BoxFit; alignment?: Alinhamento; isComPedras?: boolean },
): BadgeGenericoSkin {
  const isRepetir = tipoRepeticaoBadge === 'REPETIR'
  // Without a given boxFit, a repeated badge is fitted to the height and laid side by side, while
  // the others are stretched. The stones and the mask both take these values, so that the stones
  // stay inside the outline.
  const comum = { boxFit: boxFit ?? (isRepetir ? 'fitHeight' : 'fill'), alignment, repeat: isRepetir ? 'repeatX' : 'noRepeat' } as const
  const pedras = new Skin({
    textura,
    idxListTextura: 1,
    cor: cor2,
    blendMode: 'modulate',
    scale: textura.getImgComIdx(1)?.scale,
    scaleColorFilterTint: 1.3,
    ...comum,
  })
  return new BadgeGenericoSkin({
    lSkinsCamadas: [
      new Skin({ textura: TipoTextura.GLITTER_2, cor: cor1, blendMode: 'modulate', boxFit: 'fill', alignment: CENTRO, scale: 6 }),
      ...(isComPedras ? [pedras] : []),
    ],
    idxMask: 0,
    maskSkin: new Skin({ textura, idxListTextura: 0, scale: 6, ...comum }),
    textura,
    tipoRepeticaoBadge,
    customRemoverCenterSliceMask: false,
  })
}

/**
 * The images have the opposite roles to those in criarBadgeComPedras: image 0 is the drawing,
 * tinted with cor2, and image 1 is the mask. The mesh layer takes cor1.
 */
function criarBadgeFormaEMaskMalha(
  textura: TipoTextura,
  tipoRepeticaoBadge: TipoRepeticaoBadge,
  cor1: Cor | null,
  cor2: Cor | null,
  boxFit: BoxFit,
): BadgeGenericoSkin {
  // The table needs an entry for each kind of repetition; a new kind must be added here too.
  const alignment = { REPETIR: BAIXO_ESQ, ESPELHADO: DIREITA, NENHUM: CENTRO }[tipoRepeticaoBadge]
  const comum = { boxFit, alignment, repeat: tipoRepeticaoBadge === 'REPETIR' ? 'repeatX' : 'noRepeat' } as const
  return new BadgeGenericoSkin({
    lSkinsCamadas: [
      new Skin({ textura: TipoTextura.MALHA_1, cor: cor1, boxFit: 'none', alignment: CENTRO, scale: 4 }),
      new Skin({ textura, idxListTextura: 0, cor: cor2, blendMode: 'modulate', ...comum }),
    ],
    idxMask: 0,
    maskSkin: new Skin({ textura, idxListTextura: 1, ...comum }),
    textura,
    tipoRepeticaoBadge,
    isCentralizadoLeftRightBordasAttr: true,
    customRemoverCenterSliceMask: false,
  })
}
