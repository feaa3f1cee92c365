import { urlAsset } from './urlAsset'

/** Fetches a packaged file. Fails when there is none. */
export async function buscarAsset(caminho: string): Promise<Response> {
  const resposta = await fetch(urlAsset(caminho))
  if (!resposta.ok) throw new Error(`${caminho}: ${resposta.status}`)
  return resposta
}
