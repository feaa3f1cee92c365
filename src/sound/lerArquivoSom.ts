import type { Milissegundos } from '../foundation/unidades'
import { urlAsset } from '../foundation/urlAsset'
import { abrirArquivosUsuario } from '../platform/abrirArquivosUsuario'
import type { LeitorArquivo } from '../platform/sampler/SoundPlayerVK'

/** Waits before another try when the network failed. */
const NOVAS_TENTATIVAS: readonly Milissegundos[] = [300, 1200]
const ESPERA_REDE: Milissegundos = 20_000

/** Reads a sound file from the app's host or from the player's own files. */
export const lerArquivoSom: LeitorArquivo = async (path, isAsset, cancelar) => {
  if (!isAsset) {
    try {
      return (await (await abrirArquivosUsuario()).lerCaminho(path)).buffer
    } catch (erro) {
      if (erro instanceof DOMException && erro.name === 'NotFoundError') return null
      throw erro
    }
  }
  for (let tentativa = 0; ; tentativa++)
    try {
      return await buscar(urlAsset(path), cancelar)
    } catch (erro) {
      const espera = NOVAS_TENTATIVAS[tentativa]
      if (espera === undefined || cancelar.aborted) throw erro
      await new Promise(pronto => setTimeout(pronto, espera))
    }
}

async function buscar(endereco: string, cancelar: AbortSignal): Promise<ArrayBuffer | null> {
  const resposta = await fetch(endereco, { signal: AbortSignal.any([cancelar, AbortSignal.timeout(ESPERA_REDE)]) })
  // A host that answers every address with its start page has no such file either.
  if (resposta.status === 404 || resposta.headers.get('content-type')?.startsWith('text/html')) return null
  if (!resposta.ok) throw new Error(`${endereco}: ${resposta.status}`)
  return resposta.arrayBuffer()
}
