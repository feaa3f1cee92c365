import type { CSSProperties } from 'preact'
import { useLayoutEffect, useState } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor } from '../foundation/unidades'
import { urlAsset } from '../foundation/urlAsset'

/** An address under which the page can show the image; null until there is one. */
export function useUrlImagem(ih: ImageHolder | null | undefined): string | null {
  const bytes = ih?.bytes ?? null
  const [urlMemoria, setUrlMemoria] = useState<string | null>(null)
  useLayoutEffect(() => {
    if (!bytes) return setUrlMemoria(null)
    const url = URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>]))
    setUrlMemoria(url)
    return () => URL.revokeObjectURL(url)
  }, [bytes])
  if (!ih || ih.path === 'images/') return null
  return bytes ? urlMemoria : ih.isAsset && !ih.isMemoria ? urlAsset(ih.path) : null
}

export interface ImagemDeHolderProps {
  ih: ImageHolder
  /** Paints the image's shape in one colour. */
  tinta?: Cor | null
  blendMode?: string | null
  /** What a screen reader says; without it the image is decoration. */
  rotulo?: string
  class?: string
  style?: CSSProperties
}

/** Shows a packaged image or one in memory, as large as its box allows. */
export function ImagemDeHolder({ ih, tinta, blendMode, rotulo, class: classe, style }: ImagemDeHolderProps) {
  const url = useUrlImagem(ih)
  if (!url) return <span class={classe} style={{ display: 'block', ...style }} />
  const mistura = blendMode ? { mixBlendMode: blendMode as CSSProperties['mixBlendMode'] } : {}
  if (tinta === null || tinta === undefined)
    return (
      <img
        class={classe}
        src={url}
        alt={rotulo ?? ''}
        draggable={false}
        decoding="async"
        style={{ display: 'block', objectFit: 'contain', ...mistura, ...style }}
      />
    )
  return (
    <span
      class={classe}
      {...(rotulo ? { role: 'img', 'aria-label': rotulo } : {})}
      style={{
        display: 'block',
        backgroundColor: corParaCss(tinta),
        mask: `url("${url}") center / contain no-repeat`,
        ...mistura,
        ...style,
      }}
    />
  )
}
