import type { ObjetoJson } from './colecoes'
import { ResourceManager } from './ResourceManager'
import { LINGUAGENS, type TipoLinguagem } from './TipoLinguagem'

/** Names of one thing by language, as themes and catalogues carry them. */
export type MapNomes = ReadonlyMap<TipoLinguagem, string>

export function mapNomesToJson(nomes: MapNomes): Record<string, string> {
  return Object.fromEntries(nomes)
}

/** Reads the names below a key; none when it is absent. */
export function mapNomesFromJson(json: ObjetoJson, { keyTarget = 'mapNomes' }: { keyTarget?: string } = {}): MapNomes | null {
  const valor = json[keyTarget]
  return valor === null || valor === undefined ? null : lerMapNomes(valor)
}

export function lerMapNomes(valor: unknown): MapNomes {
  if (typeof valor !== 'object' || valor === null) throw new TypeError('Names by language must be an object')
  return new Map(
    Object.entries(valor).map(([lingua, nome]) => {
      const achada = LINGUAGENS.find(l => l === lingua)
      if (!achada) throw new RangeError(`No language is called ${lingua}`)
      if (typeof nome !== 'string') throw new TypeError(`The name for ${lingua} is not a text`)
      return [achada, nome]
    }),
  )
}

/** The name in the player's language, else in English, else the first one. */
export function getFromMapNomes(nomes: MapNomes): string {
  return nomes.get(ResourceManager.userLang) ?? nomes.get('EN') ?? nomes.values().next().value ?? '__'
}

export function buildMapNomes(ingles: string, espanhol: string, portugues: string): MapNomes {
  return new Map([
    ['EN', ingles],
    ['ES', espanhol],
    ['PT', portugues],
  ])
}
