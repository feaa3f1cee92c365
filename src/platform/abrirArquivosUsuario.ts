import type { ArquivosUsuario } from './ArquivosUsuario'

/** The player's own files. Their code is fetched when the first of them is wanted: a start rarely needs any. */
export async function abrirArquivosUsuario(): Promise<ArquivosUsuario> {
  return (await import('./ArquivosUsuario')).arquivosUsuario
}
