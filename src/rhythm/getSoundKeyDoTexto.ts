import type { SoundKey } from '../foundation/unidades'

const chaves = new Map<string, SoundKey>()

/** A number for what a looper plays: the same for the same text, and never the same for two. */
export function getSoundKeyDoTexto(texto: string): SoundKey {
  let chave = chaves.get(texto)
  if (chave === undefined) chaves.set(texto, (chave = chaves.size + 1))
  return chave
}
