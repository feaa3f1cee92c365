/** Kinds of playable button. The value is the member's name. */
const TIPOS_BOTAO = [
  'TECLA_BRANCA',
  'TECLA_PRETA',
  'BAIXO_NORMAL',
  'BAIXO_DO',
  'BAIXO_LAB',
  'BAIXO_MI',
  'TECLA_BOTONEIRA_BRANCA',
  'TECLA_BOTONEIRA_PRETA',
  'TECLA_BOTONEIRA_MARCADA',
] as const

type Tipo = (typeof TIPOS_BOTAO)[number]

/** Only grid buttons are cached on disk; A-flat and E share one face. */
const PREFIXO_CACHE: Partial<Record<Tipo, string>> = {
  BAIXO_NORMAL: 'bn',
  BAIXO_DO: 'bdo',
  BAIXO_LAB: 'bmilab',
  BAIXO_MI: 'bmilab',
  TECLA_BOTONEIRA_BRANCA: 'botB',
  TECLA_BOTONEIRA_PRETA: 'botP',
  TECLA_BOTONEIRA_MARCADA: 'botCM',
}

export type TipoBotao = Tipo

export const TipoBotao = {
  isTecladoPiano: (tipo: Tipo): boolean => tipo === 'TECLA_BRANCA' || tipo === 'TECLA_PRETA',
  // Goes by the start of the name, so a new button kind is classed correctly only if its name
  // keeps the prefix of its family.
  isTeclaBotoneira: (tipo: Tipo): boolean => tipo.startsWith('TECLA_BOTONEIRA_'),
  // Wider than the two tests above: `TECLA_PRETA` and `TECLA_BOTONEIRA_PRETA` both pass.
  isTeclado: (tipo: Tipo): boolean => tipo.startsWith('TECLA_'),
  isBaixo: (tipo: Tipo): boolean => tipo.startsWith('BAIXO_'),

  getPrefixFileNameCache(tipo: Tipo, isPressed: boolean): string {
    // The two piano keys have no entry, so asking for their prefix throws before a name is built.
    const prefixo = PREFIXO_CACHE[tipo]
    if (!prefixo) throw new Error(`FALTA IMPLEMENTAR OS OUTROS TIPOS DE BOTÕES. FIZ SÓ PRA CHROMATIC POR ENQUANTO, this: TipoBotao.${tipo}`)
    // `BAIXO_MI` and `BAIXO_LAB` both give "bmilab_press" when pressed, so one cached picture
    // serves both.
    return `${prefixo}_${isPressed ? 'press' : 'solto'}`
  },
}
