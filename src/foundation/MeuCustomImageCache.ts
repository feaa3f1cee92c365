import { signal } from '@preact/signals'
import type { ImageHolder } from './ImageHolder'
import { decodificarImagem } from './medirImagem'

/** A packaged or player's file by its path, a memory image by its very bytes. */
export type ChaveImagem = string | Uint8Array

interface Entrada {
  imagem: ImageBitmap | null
  pronta: Promise<ImageBitmap>
  usadaEm: number
}

/** Decoded pixels kept at most, four bytes each. */
const LIMITE_BYTES = 128 * 1024 * 1024

/** The decoded images of the whole app. Painters ask it at every frame; what is missing is fetched, and `vnChegadas` tells when it is there. */
export class MeuCustomImageCache {
  private readonly entradas = new Map<ChaveImagem, Entrada>()
  private relogio = 0

  /** Counts the images that have arrived. A painter that reads it draws again when one does. */
  readonly vnChegadas = signal(0)

  /** The decoded image, or null while it is on its way (or can't be had). */
  obter(ih: ImageHolder): ImageBitmap | null {
    const chave = chaveDe(ih)
    if (chave === null) return null
    const entrada = this.entradas.get(chave) ?? this.comecar(chave, () => decodificarImagem(ih.path, ih.bytes, ih.isAsset))
    entrada.usadaEm = ++this.relogio
    return entrada.imagem
  }

  /** The same for those who can wait. */
  carregar(ih: ImageHolder): Promise<ImageBitmap> {
    const chave = chaveDe(ih)
    if (chave === null) return Promise.reject(new Error(`There is no image: ${ih}`))
    return this.putIfAbsent(chave, () => decodificarImagem(ih.path, ih.bytes, ih.isAsset))
  }

  putIfAbsent(chave: ChaveImagem, carregar: () => Promise<ImageBitmap>): Promise<ImageBitmap> {
    return (this.entradas.get(chave) ?? this.comecar(chave, carregar)).pronta
  }

  getTodasImages(): ChaveImagem[] {
    return [...this.entradas.keys()]
  }

  getAssetImageKeyByPath(path: string): ChaveImagem[] | null {
    return this.entradas.has(path) ? [path] : null
  }

  getMemoryImageKeyByNumBytes(n: number): ChaveImagem[] | null {
    const achadas = this.getTodasImages().filter(c => typeof c !== 'string' && c.length === n)
    return achadas.length > 0 ? achadas : null
  }

  evictAll(chaves: readonly ChaveImagem[] | null): void {
    for (const chave of chaves ?? []) this.entradas.delete(chave)
  }

  evictByPath(path: string): void {
    this.evictAll(this.getAssetImageKeyByPath(path))
  }

  evictAllMemoryKeysByNumBytes(n: number): void {
    this.evictAll(this.getMemoryImageKeyByNumBytes(n))
  }

  private comecar(chave: ChaveImagem, carregar: () => Promise<ImageBitmap>): Entrada {
    const pronta = carregar()
    const entrada: Entrada = { imagem: null, pronta, usadaEm: ++this.relogio }
    this.entradas.set(chave, entrada)
    pronta.then(
      imagem => {
        entrada.imagem = imagem
        this.aliviar()
        this.vnChegadas.value++
      },
      erro => {
        // The entry stays, or every frame would ask the network again; a theme change evicts it and gives it a new chance.
        console.warn(`Image ${typeof chave === 'string' ? chave : 'in memory'} cannot be shown`, erro)
      },
    )
    return entrada
  }

  /** Lets the images go that nobody has drawn for longest. */
  private aliviar(): void {
    const bytes = (e: Entrada) => (e.imagem ? e.imagem.width * e.imagem.height * 4 : 0)
    let total = 0
    for (const e of this.entradas.values()) total += bytes(e)
    if (total <= LIMITE_BYTES) return
    for (const [chave, e] of [...this.entradas].sort((a, b) => a[1].usadaEm - b[1].usadaEm)) {
      if (total <= LIMITE_BYTES) return
      total -= bytes(e)
      this.entradas.delete(chave)
    }
  }
}

function chaveDe(ih: ImageHolder): ChaveImagem | null {
  if (ih.isMemoria) return ih.bytes
  return ih.path.endsWith('/') ? null : ih.path
}

export const cacheImagens = new MeuCustomImageCache()
