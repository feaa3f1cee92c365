import { abrirArquivosUsuario } from '../platform/abrirArquivosUsuario'
import { buscarAsset } from './buscarAsset'
import type { Tamanho } from './geometria'

/** The pixel size of an image: of the bytes when given, else of the packaged file, else of the player's file at the path. */
export async function medirImagem(path: string, bytes: Uint8Array | null, isAsset: boolean): Promise<Tamanho> {
  const imagem = await decodificarImagem(path, bytes, isAsset)
  try {
    return { width: imagem.width, height: imagem.height }
  } finally {
    imagem.close()
  }
}

/** Decodes an image off the main thread. Whoever asks for it closes it. */
export async function decodificarImagem(path: string, bytes: Uint8Array | null, isAsset: boolean): Promise<ImageBitmap> {
  return createImageBitmap(await lerImagem(path, bytes, isAsset))
}

async function lerImagem(path: string, bytes: Uint8Array | null, isAsset: boolean): Promise<Blob> {
  if (bytes) return new Blob([bytes as Uint8Array<ArrayBuffer>])
  if (!isAsset) return new Blob([await (await abrirArquivosUsuario()).lerCaminho(path)])
  return (await buscarAsset(path)).blob()
}
