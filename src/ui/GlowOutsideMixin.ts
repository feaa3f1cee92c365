/** A view state that can show a glow round its view, so that a tip can point it out. */
export interface GlowOutsideMixin {
  setIsExibindoGlowOutside(exibindo: boolean): void
}

/** How the glow line that marks a moment on a time line comes and goes. */
export const TipoAnimacaoGlow = {
  ENTRANDO_NORMAL: 'ENTRANDO_NORMAL',
  ENTRANDO_EXTRAVAGANTE: 'ENTRANDO_EXTRAVAGANTE',
  OCULTANDO_NORMAL: 'OCULTANDO_NORMAL',
  OCULTANDO_EXTRAVAGANTE: 'OCULTANDO_EXTRAVAGANTE',
} as const
export type TipoAnimacaoGlow = (typeof TipoAnimacaoGlow)[keyof typeof TipoAnimacaoGlow]
