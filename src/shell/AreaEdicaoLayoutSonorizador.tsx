import './AreaEdicaoLayoutSonorizador.css'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

/** Marks the area that can be arranged now, with one flash when it appears. */
export function AreaEdicaoLayoutSonorizadorWidget({ teclado }: { teclado: TecladoPianoState }) {
  return (
    <div class="area-edicao" aria-hidden="true" style={{ height: `${teclado.alturaTeclado}px` }}>
      <svg aria-hidden="true">
        <rect width="100%" height="100%" rx="28" />
      </svg>
      <div class="area-edicao__luz" />
    </div>
  )
}
