/*
 * Puts the instruments into a repeatable order and builds the list of chips. The order starts with
 * fixed sound banks and goes on with weighted draws among families, some of whose weights depend
 * on the country. It is gathered as bank ids and turned back into instruments only at the end, so
 * a bank appears once however many instruments share it. The chips follow the families' own order
 * and leave out the empty ones.
 */
import { isIndiaAsia, isPaisLatino } from '../foundation/dispositivo'
import { criarSorteio } from '../foundation/sorteio'
import { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import { Strings } from '../texts/Strings'
import type { Sanfona } from './Sanfona'
import { TagGridHolder } from './TagGridHolder'

/** Orders and chips of the theme gallery. */

/** Sound banks whose instruments come first. */
const BANCOS_PRIMEIROS = [
  'classical_grand_piano_1',
  'tolvar_galaxy_1',
  'violin_dry_1',
  'harpsichord_5',
  'organ-bassoon_m+piccolo_c',
  'nowar_lead_1',
  '90s_action_pad_1',
  'clavinet_funky_1',
  'balloon_bass_synth_1',
  'sax_soprano_1',
  'classic_rock_1',
  'dreams_lead_1',
  'clarinet_2',
  'viola_tremolo_1',
  'hard_slap_bass_2',
  'dream_guitar_1',
  'french_horn_2',
  'acoustic_guitar_2',
  'pipe_tremolo_organ_2',
  'xylophone_1',
  'heavens_guitar_1',
  'accordion-bassoon_p+lmus5c_c+hmus5c_m',
]

type NomeCategoria = Extract<keyof typeof CategoriaSuperiorInstrumentos, Uppercase<string>>

/** How often a family comes up among the others. */
const PESOS: Partial<Readonly<Record<NomeCategoria, number>>> = {
  ACOUSTIC_PIANOS: 9,
  ELECTRIC_PIANOS: 7,
  STRINGS: 5,
  BRASS: 4,
  ELECTRIC_GUITARS: 3,
  ORGAN: 3,
  LEADS_SYNTH: 3,
  BASSES_SYNTH: 3,
  PADS_SYNTH: 2,
  BASSES: 2,
  ACOUSTIC_GUITARS: 2,
  FLUTES: 1,
  ETHNIC: 1,
}
const SEMENTE = 32

function pesosDoPais(): Partial<Readonly<Record<NomeCategoria, number>>> {
  if (isPaisLatino(false)) return { ACCORDIONS: 4, INDIANOS: 1 }
  return isIndiaAsia() ? { ACCORDIONS: 1, INDIANOS: 4 } : {}
}

/**
 * A family's name stands in the list as often as its weight, so one even draw favours the heavy
 * ones: ACOUSTIC_PIANOS fills 9 places, FLUTES 1. Families without a weight are added once, or
 * their instruments would never be drawn.
 */
function sorteadas(): string[] {
  const pesos = { ...PESOS, ...pesosDoPais() }
  const lista = Object.entries(pesos).flatMap(([nome, peso]) => Array<string>(peso).fill(nome))
  return [...lista, ...CategoriaSuperiorInstrumentos.values.map(c => c.name).filter(nome => !lista.includes(nome))]
}

/** The same order at every start, with the families well mixed. */
export function ordenarMaisBaixadas(sanfonas: ReadonlyMap<string, Sanfona>): Sanfona[] {
  const bancos = new Set(BANCOS_PRIMEIROS)
  // A copy, because the draws below take instruments out of it.
  const pendentes = [...sanfonas.values()]
  const sorteio = criarSorteio(SEMENTE)
  let categorias = sorteadas()
  // Every draw either places an instrument or drops a family, so it ends.
  while (pendentes.length > 0 && categorias.length > 0) {
    // A hit leaves the list as it is, so a family keeps its weight until its instruments run out.
    const sorteada = categorias[Math.floor(sorteio() * categorias.length)]
    const indice = pendentes.findIndex(s => s.categoriaSuperior.name === sorteada)
    const [escolhida] = indice < 0 ? [] : pendentes.splice(indice, 1)
    // A bank that is already in the set keeps its earlier place, so the fixed ones stay in front.
    if (escolhida) bancos.add(escolhida.getBancoSom().id)
    else categorias = categorias.filter(c => c !== sorteada)
  }
  const porBanco = new Map<string, Sanfona>()
  // Where instruments share a bank, the first in map order stands for it.
  for (const s of sanfonas.values()) if (!porBanco.has(s.getBancoSom().id)) porBanco.set(s.getBancoSom().id, s)
  // Banks that no instrument in the map uses drop out here.
  return [...bancos].flatMap(id => porBanco.get(id) ?? [])
}

/** Two fixed chips, then one for every family that has an instrument. */
export function listarTags(sanfonas: ReadonlyMap<string, Sanfona>): TagGridHolder[] {
  const familias = CategoriaSuperiorInstrumentos.getValuesOrdenado().flatMap(superior => {
    const primeira = [...sanfonas.values()].find(s => s.categoriaSuperior === superior)
    if (!primeira) return []
    const nome = superior === CategoriaSuperiorInstrumentos.INDIANOS ? Strings.labelHarmonium : superior.getNomeUI()
    return [new TagGridHolder(nome, nome, primeira.getBancoSom().cat)]
  })
  return [TagGridHolder.TAG_SANFONAS_MAIS_BAIXADAS, TagGridHolder.TAG_TODAS_POR_INSTRUMENTO, ...familias]
}
