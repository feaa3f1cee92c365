import type { ReadonlySignal } from '@preact/signals'
import type { ComponentChildren, CSSProperties } from 'preact'

interface Propriedades {
  /** False hides, true fades in, null leaves the content as it is. */
  vnExibir: ReadonlySignal<boolean | null> | undefined
  class?: string
  style?: CSSProperties
  children: ComponentChildren
}

/** Holds its content back while the splash covers the instrument, and lets it appear when that has gone. */
export function WatcherAnimFadeBtnsSplashscreenWidget({ vnExibir, class: classe, style, children }: Propriedades) {
  const exibir = vnExibir?.value ?? null
  return (
    <div class={classe} style={{ ...style, opacity: exibir === false ? 0 : 1, transition: exibir ? 'opacity 1s' : undefined }}>
      {children}
    </div>
  )
}
