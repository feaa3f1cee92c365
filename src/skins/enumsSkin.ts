/** How two pictures mix. Stored by name. */
export const BlendMode = [
  'clear',
  'src',
  'dst',
  'srcOver',
  'dstOver',
  'srcIn',
  'dstIn',
  'srcOut',
  'dstOut',
  'srcATop',
  'dstATop',
  'xor',
  'plus',
  'modulate',
  'screen',
  'overlay',
  'darken',
  'lighten',
  'colorDodge',
  'colorBurn',
  'hardLight',
  'softLight',
  'difference',
  'exclusion',
  'multiply',
  'hue',
  'saturation',
  'color',
  'luminosity',
] as const
export type BlendMode = (typeof BlendMode)[number]

/** How an image fills its box. */
export const BoxFit = ['fill', 'contain', 'cover', 'fitWidth', 'fitHeight', 'none', 'scaleDown'] as const
export type BoxFit = (typeof BoxFit)[number]

export const ImageRepeat = ['repeat', 'repeatX', 'repeatY', 'noRepeat'] as const
export type ImageRepeat = (typeof ImageRepeat)[number]

export const FilterQuality = ['none', 'low', 'medium', 'high'] as const
export type FilterQuality = (typeof FilterQuality)[number]

/** How a badge's picture fills its width: once, twice side by side with the second mirrored, or tiled. */
export const TipoRepeticaoBadge = ['NENHUM', 'ESPELHADO', 'REPETIR'] as const
export type TipoRepeticaoBadge = (typeof TipoRepeticaoBadge)[number]
export const isEspelhadoOuNenhum = (tipo: TipoRepeticaoBadge): boolean => tipo !== 'REPETIR'

/** Layers of a badge: on top of each other, side by side, or one above the other. */
export const TipoDisposicaoCamadasBadge = ['STACK', 'ROW', 'COLUMN'] as const
export type TipoDisposicaoCamadasBadge = (typeof TipoDisposicaoCamadasBadge)[number]

export const TipoClip = ['OVAL', 'RRECT'] as const
export type TipoClip = (typeof TipoClip)[number]
