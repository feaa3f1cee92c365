import { Strings } from '../texts/Strings'

/** How note names are written. Settings store the member's name. */
export const TIPOS_NOTACAO = [
  'C',
  'DO',
  'A1B2C3',
  'A1B2C3_COM_NOTA_ABAIXO',
  'NUMERACAO_LOCAL',
  'SCHWYZERORGELI',
  'SA',
  'C_INICIO_OITAVA',
  'DO_INICIO_OITAVA',
  'A1B2C3_INICIO_OITAVA',
  'A1B2C3_COM_NOTA_ABAIXO_INICIO_OITAVA',
  'NUMERACAO_LOCAL_INICIO_OITAVA',
  'SCHWYZERORGELI_INICIO_OITAVA',
  'SA_INICIO_OITAVA',
] as const

type Notacao = (typeof TIPOS_NOTACAO)[number]

const SUFIXO_INICIO = '_INICIO_OITAVA'

/** The plain notations that the player can choose. */
const VALUES_SEM_APENAS_INI: readonly Notacao[] = ['C', 'DO', 'NUMERACAO_LOCAL', 'SCHWYZERORGELI', 'SA']

const ROTULOS: Readonly<Record<Notacao, string>> = {
  C: 'C D E',
  DO: 'Do Re Mi',
  A1B2C3: 'A1 B2 C3',
  A1B2C3_COM_NOTA_ABAIXO: 'A1 B2 C3\n+ ',
  NUMERACAO_LOCAL: '1 2 3',
  SCHWYZERORGELI: 'Örgeli',
  SA: 'Sa Re Ga',
  C_INICIO_OITAVA: 'C ini',
  DO_INICIO_OITAVA: 'Do ini',
  A1B2C3_INICIO_OITAVA: 'A1 B2 C3 ini',
  A1B2C3_COM_NOTA_ABAIXO_INICIO_OITAVA: 'A1 B2 C3 ini\n+ ',
  NUMERACAO_LOCAL_INICIO_OITAVA: '1 ini',
  SCHWYZERORGELI_INICIO_OITAVA: 'Orgeli ini',
  SA_INICIO_OITAVA: 'Sa ini',
}

function isNotacao(texto: string): texto is Notacao {
  return (TIPOS_NOTACAO as readonly string[]).includes(texto)
}

export type TipoNotacao = Notacao

export const TipoNotacao = {
  valuesSemApenasIni: VALUES_SEM_APENAS_INI,

  /** The octave number stands on C only. */
  isApenasIni: (notacao: Notacao): boolean => !VALUES_SEM_APENAS_INI.includes(notacao),

  /** Labels of two lines, the second one smaller. */
  isA1B2C3: (notacao: Notacao): boolean => notacao.startsWith('A1B2C3'),

  parseFromPrefs: (texto: string): Notacao => (isNotacao(texto) ? texto : 'C'),

  /** The twin that names only the first note of each octave, or the one that names them all. */
  getNotacao(notacao: Notacao, apenasInicioOitava: boolean): Notacao {
    const plena = notacao.endsWith(SUFIXO_INICIO) ? notacao.slice(0, -SUFIXO_INICIO.length) : notacao
    return TipoNotacao.parseFromPrefs(apenasInicioOitava ? plena + SUFIXO_INICIO : plena)
  },

  getShortNomeUIRadio(notacao: Notacao): string {
    const rotulo = ROTULOS[notacao]
    return rotulo.endsWith('+ ') ? rotulo + Strings.labelNotas : rotulo
  },
}
