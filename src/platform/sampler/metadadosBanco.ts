/*
 * Turns the text of a bank's metadata into a read-only map from sound key to loop and gain,
 * falling back piece by piece: unreadable text or another format gives the shared empty map, a
 * malformed entry is skipped, and a bad field takes its neutral value.
 */
import type { SoundKey } from '../../foundation/unidades'
import type { RegiaoLoop } from './Amostra'

export interface MetadadosAmostra {
  readonly loop: RegiaoLoop | null
  readonly ganho: number
}

export type MetadadosBanco = ReadonlyMap<SoundKey, MetadadosAmostra>

const VAZIO: MetadadosBanco = new Map()

/** Reads a bank's `metadados.json`. What it doesn't say, or says wrongly, counts as not said. */
export function lerMetadadosBanco(texto: string): MetadadosBanco {
  let dados: unknown
  try {
    dados = JSON.parse(texto)
  } catch {
    return VAZIO
  }
  if (typeof dados !== 'object' || dados === null || (dados as Record<string, unknown>).formato !== 1) return VAZIO
  const mapa = new Map<SoundKey, MetadadosAmostra>()
  for (const [chave, valor] of Object.entries(dados)) {
    // The `formato` entry sits among the samples and drops out here, because its name is not a
    // whole number.
    if (!/^-?\d+$/.test(chave) || typeof valor !== 'object' || valor === null) continue
    const { loop, ganho } = valor as { loop?: unknown; ganho?: unknown }
    // A gain of 0, 9 or "2" becomes 1, while 8 still passes.
    mapa.set(Number(chave), { loop: lerLoop(loop), ganho: typeof ganho === 'number' && ganho > 0 && ganho <= 8 ? ganho : 1 })
  }
  return mapa
}

function lerLoop(valor: unknown): RegiaoLoop | null {
  if (!Array.isArray(valor)) return null
  // Items missing from a short array come out undefined and fail the type tests; [1, 1.005] gives
  // null, [1, 1.5] a loop.
  const [inicio, fim] = valor as unknown[]
  // A shorter stretch would buzz at its own pitch.
  return typeof inicio === 'number' && typeof fim === 'number' && inicio >= 0 && fim > inicio + 0.01 ? { inicio, fim } : null
}
