/*
 * Paints the badge design of the central plate. The arguments are bundled into one Cena that the
 * helpers hand on, and the badge's type picks the painter. The framed designs differ mainly in how
 * they work out their boxes, and then share pintarBloco for border, fill, light and screws.
 * Loudspeakers go through pintarGrade, which comes back to pintarBloco for the rim of the
 * perforated ones. Thumbnails use their own measures instead of those of the plate and display.
 */
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { BadgeGenericoSkin } from './BadgeGenericoSkin'
import type { SuperficieBadge } from './BgBaixariaBadgeSkin'
import type { BgBaixariaSkin } from './BgBaixariaSkin'
import { type Caixa, espelhado, recortado, recuar, recuarTudo } from './camada'
import { type ChaveImagemSkin, ImagesSkins } from './formas/ImagesSkins'
import type { LadoTecladoTipoTextura } from './formas/LadoTecladoTipoTextura'
import { type OpcoesImagem, pintarHolder } from './pintarImagem'
import { pintarSkin } from './pintarSkin'
import { Skin } from './Skin'
import { TipoBordaBadgeCentralPlatePianoKorvel } from './TipoBadgeCentralPianoKorvel'

/** The plate as its painters see it. */
export interface ContextoPlate extends SuperficieBadge {
  /** Shape of the wall at the left end of the keys. */
  readonly ladoEsq: LadoTecladoTipoTextura | null
}

interface Cena {
  readonly ctx: Contexto2D
  readonly badge: BadgeGenericoSkin
  readonly area: Caixa
  readonly corpo: BgBaixariaSkin
  readonly plate: ContextoPlate
  /** A thumbnail has no plate and no display. */
  readonly isThumb: boolean
}

/** One of the twelve designs on the plate: frames around or beside the display, or a pair of loudspeakers. */
export function pintarBadgeCentral(
  ctx: Contexto2D,
  badge: BadgeGenericoSkin,
  area: Caixa,
  corpo: BgBaixariaSkin,
  plate: ContextoPlate,
): void {
  const cena: Cena = { ctx, badge, area, corpo, plate, isThumb: badge.isThumbDialogMonte }
  const tipo = badge.tipoCentral
  if (!tipo) return
  // Speakers are told apart by their flag before the ids are looked at; a type that is no speaker
  // and has an id other than 0 to 3 is drawn as the line.
  if (tipo.isSpeaker) pintarSpeakers(cena, tipo.id)
  else if (tipo.id === 0) pintarBloco(cena, recuar(area, cena.isThumb ? { left: 4, top: 6, right: 4, bottom: 6 } : margens(cena)))
  else if (tipo.id === 1) pintarDuasMolduras(cena, cena.isThumb ? { top: 0, bottom: 0 } : margens(cena))
  else if (tipo.id === 2) pintarDuasMolduras(cena, margensAltas(cena))
  else if (tipo.id === 3) pintarDuasFaixas(cena)
  else pintarLinha(cena)
}

const isPlateComLaterais = ({ corpo, plate }: Cena) =>
  corpo.tipoFormaOuter.name === 'PIANOKORVEL_TECLADO_1' && plate.ladoEsq?.name === 'LATERAL_PIANO_1'

/** Space between the plate's edges and a frame. */
function margens(cena: Cena) {
  const { tipoFormaOuter: forma } = cena.corpo
  const { isAccordionPreview: isPreview } = cena.plate
  // The named form is tested first, so its 12 or 9 holds even when the form is full width. Of the
  // others, only a full-width preview gets 26.
  const top = forma.name === 'PIANOKORVEL_TECLADO_1' ? (isPreview ? 12 : 9) : forma.isFormaFullWidth && isPreview ? 26 : 6
  const lado = forma.isFormaFullWidth ? 16 : isPlateComLaterais(cena) ? 24 : 4
  return { left: lado, top, right: lado, bottom: 6 }
}

/**
 * The negative top lets the frame rise above the area. For a thumbnail 80 high it starts 40 above
 * and stops 20 short of the bottom, so it is 100 high.
 */
function margensAltas({ isThumb, area, corpo, plate }: Cena) {
  if (isThumb) return { top: -area.altura / 2, bottom: area.altura / 4 }
  // With an area 100 high the bottom inset is 42, or 37 on a full-width form outside the preview.
  return { top: -20, bottom: area.altura / 2 - 8 - (corpo.tipoFormaOuter.isFormaFullWidth && !plate.isAccordionPreview ? 5 : 0) }
}

/** One frame on each side of the display. */
function pintarDuasMolduras(cena: Cena, { top, bottom }: { top: number; bottom: number }): void {
  const { area, isThumb, plate } = cena
  // A plate of 400 with a display of 200 leaves 100 on each side, and the frame takes 90 of it.
  // After the margin of 4, a gap of 6 remains before a centred display.
  const largura = isThumb ? area.largura / 2 : (plate.largura - plate.display.width) / 2 - 10
  const margem = isThumb ? 0 : 4
  // Only the vertical insets come from recuar; x and largura are set afterwards, and the second
  // frame reuses everything but x.
  const moldura = { ...recuar(area, { top, bottom }), x: area.x + margem, largura }
  pintarBloco(cena, moldura)
  pintarBloco(cena, { ...moldura, x: area.x + area.largura - margem - largura })
}

/** One band above the display's middle, one below it. */
function pintarDuasFaixas(cena: Cena): void {
  const { area, isThumb, plate, corpo } = cena
  const { left, right } = margens(cena)
  const lados = isThumb ? { left: 4, right: 4 } : { left, right }
  const forma = corpo.tipoFormaOuter
  const isSemFolga = isThumb || plate.isAccordionPreview
  const folga = {
    top: isSemFolga ? 0 : forma.isFormaFullWidth ? 26 : forma.name === 'PIANOKORVEL_TECLADO_1' ? 10 : 0,
    bottom: !isSemFolga && forma.name === 'PIANOKORVEL_TECLADO_1' ? 6 : 0,
  }
  // Outside thumbnails each band stops 4 from the middle: in an area 100 high the upper one ends
  // at 46 and the lower one starts at 54.
  const [cima, baixo] = isThumb
    ? [
        { top: -5, bottom: 16 },
        { top: 16, bottom: -6 },
      ]
    : [
        { top: folga.top, bottom: area.altura / 2 - 4 },
        { top: area.altura / 2 + 4, bottom: folga.bottom },
      ]
  const { centerSlice } = ImagesSkins.badgeDividerPianoKorvelTipo2_bordaRelevoGrande_14
  // The slice insets are halved to go with the scale of 2 given below. An image without a slice
  // passes its empty value on.
  const fina = centerSlice && {
    left: centerSlice.left / 2,
    top: centerSlice.top / 2,
    right: centerSlice.right / 2,
    bottom: centerSlice.bottom / 2,
  }
  for (const faixa of [cima, baixo])
    pintarBloco(cena, recuar(area, { ...lados, ...faixa }), {
      isComParafusos: false,
      imagem: { scale: 2, centerSlice: fina },
      raio: 3,
      insetExtra: 1,
    })
}

function pintarLinha(cena: Cena): void {
  const { area, corpo, plate, ctx } = cena
  const isInteira = corpo.tipoFormaOuter.isFormaFullWidth
  const lado = isPlateComLaterais(cena) ? 20 : isInteira ? 16 : 0
  const alinhamento = isInteira && !plate.isAccordionPreview ? 0.12 : 0.04
  const linha = recuar(area, { left: lado, right: lado })
  // The alignment is applied to the free height, as in -1 for top and 1 for bottom. In an area 102
  // high, 0.12 puts the line at 56 and 0.04 at 52, where 50 would be the exact middle.
  const y = area.y + ((area.altura - 2) * (1 + alinhamento)) / 2
  pintarHolder(ctx, ImagesSkins.badgeDividerPianoKorvelTipo1_14, { ...linha, y, altura: 2 })
}

interface OpcoesBloco {
  isComParafusos?: boolean
  isComPreenchimento?: boolean
  imagem?: OpcoesImagem
  raio?: number
  insetExtra?: number
}

const TAMANHO_PARAFUSO = 12

/** Border, fill, the light on the fill, and four screws. */
function pintarBloco({ ctx, badge }: Cena, caixa: Caixa, opcoes: OpcoesBloco = {}): void {
  const { isComParafusos = true, isComPreenchimento = true, imagem, insetExtra = 2 } = opcoes
  // The order of the layers is fixed: border, fill, highlight. pintarGrade also relies on the fill
  // being at index 1.
  const [borda, preenchimento, destaque] = badge.lSkinsCamadas
  // The border's texture decides how far the fill is set in and how round it is. The lookup runs
  // with null when there is no border, and its result is read at once, so it must yield a type
  // then too.
  const tipo = TipoBordaBadgeCentralPlatePianoKorvel.getByTextura(borda?.textura ?? null)
  const inset = tipo.insetPreenchimento
  const dentro = recuarTudo(caixa, inset + insetExtra)
  // srcIn keeps the picture's shape and replaces its colours by the border's.
  if (borda?.textura) pintarHolder(ctx, borda.textura.getImgComIdx(0), caixa, { ...imagem, cor: borda.cor, blendMode: 'srcIn' })
  if (isComPreenchimento && preenchimento)
    recortado(
      ctx,
      dentro,
      () => pintarSkin(ctx, new Skin({ ...preenchimento, idxListTextura: null }), dentro),
      opcoes.raio ?? tipo.raioPreenchimento,
    )
  // This border type ends here: it gets neither light nor screws, whatever the options say.
  if (tipo === TipoBordaBadgeCentralPlatePianoKorvel.TRACO) return
  // The light uses the inset without insetExtra, so it reaches slightly past the fill. It is drawn
  // even when the fill is switched off, as for the perforated grilles.
  pintarHolder(ctx, ImagesSkins.badgeDividerPianoKorvelTipo2_preenchimento_1_3, recuarTudo(caixa, inset), imagem)
  if (isComParafusos && destaque?.cor != null) pintarParafusos(ctx, dentro, destaque.cor)
}

function pintarParafusos(ctx: Contexto2D, caixa: Caixa, cor: Cor): void {
  const t = TAMANHO_PARAFUSO
  // Even k is left and k below 2 is top, so the corners go top left, top right, bottom left,
  // bottom right, with angles of -45, -31, -17 and -3 degrees.
  for (let k = 0; k < 4; k++) {
    const x = k % 2 === 0 ? caixa.x : caixa.x + caixa.largura - t
    const y = k < 2 ? caixa.y : caixa.y + caixa.altura - t
    pintarParafuso(ctx, ImagesSkins.parafuso1_1, { x, y, largura: t, altura: t }, cor, 14 * k - 45)
  }
}

/** A screw, turned by some degrees: no two are ever tightened alike. */
function pintarParafuso(ctx: Contexto2D, ih: ImageHolder, caixa: Caixa, cor: Cor | null, graus: number): void {
  ctx.save()
  // The origin moves to the screw's centre before the rotation, so that it turns in place; its box
  // is then given around 0, 0. Without the restore, the next screw would inherit both.
  ctx.translate(caixa.x + caixa.largura / 2, caixa.y + caixa.altura / 2)
  ctx.rotate((graus * Math.PI) / 180)
  pintarHolder(ctx, ih, { ...caixa, x: -caixa.largura / 2, y: -caixa.altura / 2 }, { fit: 'contain', cor, blendMode: 'modulate' })
  ctx.restore()
}

interface DesenhoSpeaker {
  readonly imagem: ChaveImagemSkin
  /** Pixels per logical pixel of the holes, through which the plate's own material shows. */
  readonly perfuracao?: number
  readonly fit?: 'contain' | 'fitWidth'
  readonly isCentral?: boolean
  /** Part of the height that the picture takes. */
  readonly fracao?: number
  readonly alinhamentoY?: number
  readonly topo?: number
}

/**
 * Having perfuracao is what selects the perforated way of painting in pintarGrade, and also what
 * keeps the right-hand grille from being flipped.
 */
const SPEAKERS: Readonly<Record<number, DesenhoSpeaker>> = {
  20: { imagem: 'speaker1_1', perfuracao: 3 },
  21: { imagem: 'speaker2_1', perfuracao: 3.6 },
  22: { imagem: 'malha_speaker_tipo2_1', fit: 'contain', isCentral: true, fracao: 0.8 },
  23: { imagem: 'speaker_tipo3_2', fit: 'fitWidth', topo: 0 },
  24: { imagem: 'speaker_tipo4_1', fit: 'fitWidth', topo: 0 },
  25: { imagem: 'speaker_tipo5_1', fit: 'contain', fracao: 0.8, alinhamentoY: 0.3 },
  26: { imagem: 'speaker_tipo6_1', fit: 'fitWidth', fracao: 0.9 },
}

/** A grille on each side of the display; all but the perforated ones face each other. */
function pintarSpeakers(cena: Cena, id: number): void {
  const desenho = SPEAKERS[id]
  if (!desenho) return
  const { area, isThumb, plate, ctx } = cena
  const isPreview = plate.isAccordionPreview
  const isInteiro = id === 21
  // A topo of 0 in the design counts as given, since only a missing one falls back to the values
  // for preview and plate.
  const topo = isThumb ? 0 : (desenho.topo ?? (isPreview ? (isInteiro ? 20 : 12) : 6))
  const base = isThumb ? 0 : isInteiro && isPreview ? 16 : 6
  const lado = isThumb ? 0 : plate.ladoEsq?.isUsarFullAltura ? 4 : 26
  // With a plate of 400 and a display of 200, a grille is 100 wide, or 80 for design 21.
  const largura = isThumb ? 32.5 : (plate.largura - plate.display.width) / 2 - (isInteiro ? 20 : 0)
  // In the preview the grille keeps its top edge and loses height: design 20 in an area 100 high
  // has 82 left after topo 12 and base 6, and takes about 46 of it.
  const altura = (area.altura - topo - base) * (isPreview && !isThumb ? 0.56 : 1)
  const esquerda = { x: area.x + lado, y: area.y + topo, largura, altura }
  const direita = { ...esquerda, x: area.x + area.largura - lado - largura }
  pintarGrade(cena, desenho, esquerda)
  espelhado(ctx, direita, { h: desenho.perfuracao === undefined }, () => pintarGrade(cena, desenho, direita))
}

function pintarGrade(cena: Cena, desenho: DesenhoSpeaker, caixa: Caixa): void {
  const { ctx, badge, corpo, plate } = cena
  const cor = badge.lSkinsCamadas[1]?.cor ?? null
  const imagem = ImagesSkins[desenho.imagem]
  if (desenho.perfuracao !== undefined) {
    pintarHolder(ctx, imagem, caixa, { cor, blendMode: 'modulate' })
    const dentro = recuarTudo(caixa, 5)
    const { textura, blendMode, scale, cor: corCorpo } = corpo
    // The wall's own material, reduced to one flat colour: a wall without a colour lends the first
    // one of its gradient, if it has one.
    const material = new Skin({ textura, blendMode, scale, cor: corCorpo ?? corpo.gradient?.colors[0], boxFit: 'none' })
    const furos = ImagesSkins.badgeDividerPianoKorvelTipo_malha_speaker_tipo1_1
    const formaMask = { ih: furos, fit: 'none', repeat: 'repeat', scale: desenho.perfuracao, alignment: { x: -1, y: -1 } } as const
    // The material is painted through the tiled holes, on top of the tinted grille and 5 inside
    // its edge, so the order of these calls matters.
    recortado(ctx, dentro, () => pintarSkin(ctx, material, dentro, { formaMask }), 6)
    // The rim comes last, to lie over the edge of the material; only border and light are wanted
    // from the block.
    pintarBloco(cena, caixa, { isComParafusos: false, isComPreenchimento: false })
    return
  }
  // Only design 25 sets alinhamentoY, so it alone grows from 0.8 to 0.9 of the height in the
  // preview.
  const fracao = desenho.alinhamentoY !== undefined && plate.isAccordionPreview ? 0.9 : (desenho.fracao ?? 1)
  const altura = caixa.altura * fracao
  // The spare height is shared out by the alignment: with 100 high, a fraction of 0.8 and 0.3, 13
  // of the 20 go above and 7 below. Without an alignment it is 10 and 10.
  const y = caixa.y + ((caixa.altura - altura) * (1 + (desenho.alinhamentoY ?? 0))) / 2
  const alignment = desenho.isCentral ? { x: 0, y: 0 } : { x: -1, y: -1 }
  pintarHolder(ctx, imagem, { ...caixa, y, altura }, { fit: desenho.fit, alignment, centerSlice: null, cor, blendMode: 'modulate' })
}
