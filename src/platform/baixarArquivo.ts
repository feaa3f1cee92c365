import type { Milissegundos } from '../foundation/unidades'

/** The browser reads the address a moment after the click. */
const VIDA_DO_ENDERECO: Milissegundos = 30_000

/** Hands a finished file to the player, who finds it among the downloads. */
export function baixarArquivo(dados: Uint8Array, nome: string, type: string): void {
  const url = URL.createObjectURL(new Blob([dados as Uint8Array<ArrayBuffer>], { type }))
  const link = Object.assign(document.createElement('a'), { href: url, download: nome })
  document.body.append(link)
  link.click()
  link.remove()
  setTimeout(() => URL.revokeObjectURL(url), VIDA_DO_ENDERECO)
}
