import { darken, darkenV2 } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import { luminancia } from '../skins/luminancia'
import { coresDisplay } from '../skins/pintarDisplay'
import type { Tema } from './Tema'

/** Colours of what lies over the instrument: texts and buttons must stay readable on every theme. */

export type CoresSobreTema = readonly [primaria: Cor, secundaria: Cor, fundoBotao: Cor, textoBotao: Cor]

const BRANCO: Cor = 0xffffffff
const CINZA_BOTAO: Cor = 0xff818181
const ROXO: Cor = 0xffe040fb
const TEXTO_CLARO: Cor = 0xffe6e6e6
const TEXTO_ESCURO: Cor = 0xff191919
const LUMINANCIA_ESCURA = 0.3

const corTextoDisplay = ({ displayLCDPianoSkin }: Tema): Cor => coresDisplay(displayLCDPianoSkin).texto
const corDisplay = ({ displayLCDPianoSkin }: Tema): Cor | null => displayLCDPianoSkin?.cor ?? null
const corBotao = ({ btnPCSkin }: Tema): Cor => btnPCSkin?.cor ?? CINZA_BOTAO
const corMarca = ({ btnPCSkin }: Tema): Cor | null => btnPCSkin?.corMarca ?? null

type Regra = readonly [ids: string, cor: (tema: Tema) => Cor | null]

/** Picked by eye for single instruments of the catalogue. */
const PRIMARIAS: readonly Regra[] = [
  ['k5 g1 j2 g9 f4 n2 m1 d5 m2 o1 f8 o8 n9 i9 b9', corTextoDisplay],
  ['electric_piano_def_1 l1 k4 c8 n3 d6 m5 m6 o4 o5 o6 o9 i4', corDisplay],
  ['b7 g4 k1 b2 g2 l2 g5', () => 0xff232323],
  ['l6 o7 i8 m9', corBotao],
  ['m8', corMarca],
]
const BORDAS: readonly Regra[] = [
  ['electric_piano_def_1 m3', corDisplay],
  ['a4 b5 n4 m2 f8 o2 n7 o5 n8 o8 b7', corTextoDisplay],
  ['b3 a7 l4 m1 o4 j9 i2 n9', () => 0xff232323],
  ['a5 o9', () => 0xff4f4f4f],
  ['i3', () => 0xff3d2a2a],
  ['e1', () => 0xff570000],
]

/** The rule picked for a theme's instrument; players' own themes have none. */
function regraDe(tema: Tema, regras: readonly Regra[]): Regra[1] | null {
  const id = tema.isPredefinido ? tema.sanfonaRef?.id : undefined
  return regras.find(([ids]) => id !== undefined && ids.split(' ').includes(id))?.[1] ?? null
}

export function getCorTxtsBannerPCByTema(tema: Tema): readonly [primaria: Cor, secundaria: Cor] {
  const isEscuro = () => luminancia(inferirCorPredominanteTema(tema)) < LUMINANCIA_ESCURA
  const primaria = regraDe(tema, PRIMARIAS)?.(tema) ?? (isEscuro() ? TEXTO_CLARO : TEXTO_ESCURO)
  return [primaria, darken(primaria)]
}

/** What the body above the keys looks like from afar. */
export function inferirCorPredominanteTema({ bgBaixariaSkin: { gradient, cor } }: Tema): Cor {
  if (gradient?.tipo === 'LinearGradient') return gradient.colors[Math.floor(gradient.colors.length / 2)] ?? BRANCO
  if (gradient?.tipo === 'RadialGradient') return gradient.colors[0] ?? BRANCO
  return cor ?? BRANCO
}

export function calcCorTextosSobreTema(tema: Tema): CoresSobreTema {
  return [...getCorTxtsBannerPCByTema(tema), corBotao(tema), corMarca(tema) ?? ROXO]
}

export function getCorBordaBannerPCByTema(tema: Tema): Cor | null {
  const regra = regraDe(tema, BORDAS)
  return regra ? regra(tema) : darkenV2(corBotao(tema))
}
