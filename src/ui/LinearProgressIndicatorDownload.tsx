import './LinearProgressIndicatorDownload.css'
import type { ReadonlySignal } from '@preact/signals'
import { limitar } from '../foundation/limitar'
import { porcToStr } from '../foundation/textos'

export type LinearProgressIndicatorDownloadProps = { progress: number } | { vnProgress: ReadonlySignal<number> }

/** Covers its box with a bar as wide as the progress, 0 to 1, and the percentage in the middle of the bar. */
export function LinearProgressIndicatorDownloadWidget(props: LinearProgressIndicatorDownloadProps) {
  const progress = 'vnProgress' in props ? props.vnProgress.value : props.progress
  const fracao = limitar(progress)
  const texto = porcToStr(progress)
  return (
    <div
      class="barra-download"
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(fracao * 100)}
      aria-valuetext={texto}
    >
      <div class="barra-download__cheio" style={{ transform: `scaleX(${fracao})` }} />
      {/* The text keeps clear of the left edge while the bar is narrower than it. */}
      <div class="barra-download__texto" style={{ transform: `translateX(max(${(fracao - 1) * 50}%, calc(-50% + 24px)))` }}>
        {texto}
      </div>
    </div>
  )
}
