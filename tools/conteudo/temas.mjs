// Turns the short design of an instrument (content/temas/sanfonas) into the theme document that the app reads.
// A surface is a colour, or { cor, textura, escala, tinta, mistura, degrade, radial, vira }; a part without its own takes the body's.

const corDe = hex => Number.parseInt(hex.length === 7 ? `FF${hex.slice(1)}` : hex.slice(1), 16)
/**
 * An absent colour stays null; corDe itself needs a string.
 */
const corOuNada = hex => (hex ? corDe(hex) : null)
const forma = (name, extra) => ({ name, lIhTexturasCustom: null, ...extra })

/** Colours from the top down, from left to right, or out of the middle of the lower edge. */
function gradiente({ degrade, radial, paradas = null, vira = false }) {
  // Six digits get FF in front as their alpha: '#222222' becomes 0xFF222222, which is 4280427042.
  // The list goes into the document as a JSON string, not as an array.
  const colors = JSON.stringify((radial ?? degrade).map(corDe))
  if (radial) return { tipo: 'RadialGradient', colors, stops: paradas, center: '0.0_1.0', radius: 1, tileMode: 'clamp' }
  const [begin, end] = vira ? ['-1.0_0.0', '1.0_0.0'] : ['0.0_-1.0', '0.0_1.0']
  return { tipo: 'LinearGradient', colors, stops: paradas, begin, end, tileMode: 'clamp' }
}

/**
 * Fills in every field of a skin, with null where the material says nothing. Callers spread the
 * result and put their own fields after it, so that theirs win.
 */
function pele(material, { alignment = null, boxFit = 'none', repeat = 'repeat' } = {}) {
  // A bare string is short for { cor }. A missing material becomes an empty one, so the reads
  // below give null instead of throwing.
  const m = typeof material === 'string' ? { cor: material } : (material ?? {})
  // Radial is asked first, as in gradiente, so that the type and the gradient agree when a
  // material has both.
  const tipo = m.radial ? 'RADIAL' : m.degrade ? 'LINEAR' : null
  return {
    cor: corOuNada(m.cor),
    blendMode: m.mistura ?? (m.textura ? 'modulate' : null),
    textura: m.textura ? forma(m.textura) : null,
    idxListTextura: null,
    boxFit,
    repeat,
    alignment,
    flipH: null,
    flipV: null,
    scale: m.textura ? (m.escala ?? 2) : null,
    // Tinting by light turns mid grey into the very colour, whatever the texture's own.
    usarColorFilterTint: m.tinta !== undefined,
    scaleColorFilterTint: m.tinta ?? null,
    gradient: tipo && gradiente(m),
    tipoGradiente: tipo,
    gradSunburstInfo: m.brilho ? { cor: corDe(m.brilho), blur: 40, offset: '-50.0_-60.0', isOffsetEmPorc: false } : null,
    marcaFGSkin: null,
  }
}

/** The plate's badge: a border, what it encloses, and its screws. */
const BADGES = {
  1: 'BADGE_BOTTOM_PIANO_KORVEL_TIPO_1',
  2: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_2',
  3: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_3',
  4: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_4',
  5: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_5',
  SPEAKER_1: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_20_SPEAKER_1',
  SPEAKER_2: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_20_SPEAKER_2',
  SPEAKER_3: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_22_SPEAKER_3',
  SPEAKER_4: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_23_SPEAKER_4',
  SPEAKER_5: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_24_SPEAKER_5',
  SPEAKER_6: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_25_SPEAKER_6',
  SPEAKER_7: 'BADGE_DIVIDER_PIANO_KORVEL_TIPO_26_SPEAKER_7',
}

function badge({ forma: qual, borda, corBorda, fundo, parafusos }) {
  // The numbered badges 1 to 5 get the ids 0 to 4; SPEAKER_1 to SPEAKER_7 get 20 to 26. Only the
  // last character is read, so a speaker's number must have one digit.
  const id = typeof qual === 'number' ? qual - 1 : Number(qual.at(-1)) + 19
  // Without a border the layer stays, empty, so the list below still has its three layers in the
  // same order.
  const moldura = borda ? { textura: `BORDA_BADGE_CENTRAL_RELEVO_${borda}`, cor: corBorda, mistura: 'modulate' } : { mistura: 'modulate' }
  const noCentro = { alignment: '0.0_0.0' }
  const semLugar = '0.0_0.0_0.0_0.0'
  // The order matters: pele sets 'modulate' and a scale of 2 for anything with a texture, and the
  // nulls after it take both back.
  return {
    ...pele({ textura: BADGES[qual] }),
    blendMode: null,
    scale: null,
    isCentralizadoLeftRightBordasAttr: true,
    lwhbAccordionRealCelular: semLugar,
    lwhbAccordionRealTablet: semLugar,
    lwhbAccordionPreviewCelular: semLugar,
    lwhbAccordionPreviewTablet: semLugar,
    isEsq: null,
    id,
    tipoRepeticaoBadge: 'NENHUM',
    tipoDisposicaoCamadas: 'STACK',
    idxMask: null,
    maskSkin: null,
    lSkinsCamadas: [
      { ...pele(moldura, { ...noCentro, boxFit: 'fill', repeat: 'noRepeat' }), idxListTextura: borda ? 0 : null, scale: null },
      pele(fundo, noCentro),
      { ...pele(parafusos, noCentro), blendMode: 'modulate', scale: 1 },
    ],
    customRemoverCenterSliceMask: null,
  }
}

/**
 * Left null because the instrument works out these widths by itself.
 */
const LARGURAS = { mapLarguras: null, mapLarguraMinimaParaInicioTeclado: null }

/**
 * The parts that have a shape are split first: the shape goes into its own field, and what remains
 * is the material for pele.
 */
export function montarTema({ corpo, placa, lateral, borda, feltro, fundo = '#0B0B0C', brancas, pretas, display, botoes, tags }, mapNomes) {
  const { forma: formaPlaca, badge: desenho, ...material } = placa
  // A plate that gives only its shape and badge leaves an empty material and takes the body's; a
  // single field such as cor is enough to replace the body's material entirely, as the two are not
  // merged.
  const superficiePlaca = Object.keys(material).length > 0 ? material : corpo
  const { forma: formaLado, ...materialLado } = lateral
  // One object serves both sides, as `baixo` serves three kinds of bass button: a change to it
  // after this would show in each place.
  const lado = {
    ...pele(Object.keys(materialLado).length > 0 ? materialLado : corpo),
    tipoForma: forma(formaLado, { isTecladoBotoes: false }),
    isForcarCorGradEsq: null,
    isExibirSombraTop: true,
    ...LARGURAS,
  }
  const baixo = { ...pele('#222222'), tipoForma: forma('BAIXO_SALIENTE'), marcaSkin: null }
  // Keys must come as objects, even for a plain colour: a string would be spread into its single
  // characters and lose its cor.
  const { forma: formaBranca, ...marfim } = brancas
  const { forma: formaPreta = 'TP_TD', ...ebano } = pretas
  return {
    versao: 1,
    nome: mapNomes.EN,
    isPredefinido: true,
    mapNomes,
    bgBaixariaSkin: {
      ...pele(superficiePlaca, { alignment: '-1.0_1.0' }),
      tipoFormaOuter: forma(`PIANOKORVEL_TECLADO_${formaPlaca}`),
      bgBaixariaInnerSkin: null,
      tipoBadgeEsqSkin: 'Null',
      badgeEsqSkin: null,
      tipoBadgeDirSkin: 'Null',
      badgeDirSkin: null,
      tipoBadgeBottomSkin: desenho ? 'BadgeGenericoSkin' : 'Null',
      badgeBottomSkin: desenho ? badge(desenho) : null,
      exibirBordaOuterBottom: false,
    },
    bgTecladoSkin: {
      ...pele(corpo),
      ladoEsqSkin: lado,
      ladoDirSkin: lado,
      bottomSkin: { ...pele(borda ?? corpo), tipoForma: forma('DEFAULT_1') },
      bgTecladoInternoSkin: { ...pele(fundo), tipoLinhas: null },
      feltroTecladoSkin: pele(feltro),
    },
    teclaBrancaSkin: { ...pele(marfim), tipoForma: forma(formaBranca) },
    teclaPretaSkin: { ...pele(ebano), tipoForma: forma(formaPreta), alturaSombraBottom: -1 },
    baixoNormalSkin: baixo,
    baixoDoSkin: baixo,
    baixoLabMiSkin: baixo,
    displayLCDPianoSkin: { ...pele(display.cor), nivelIntensidadeBrilho: display.brilho, corTxts: corDe(display.texto) },
    btnPCSkin: { ...pele(botoes.cor), tipoForma: forma(`FORMA_${botoes.forma}`), corMarca: corDe(botoes.marca) },
    tags: JSON.stringify(tags),
  }
}
