import './OndaSonora.css'

/** Bars that dance while something sounds. */
export function OndaSonora({ isTocando }: { isTocando: boolean }) {
  return (
    <span class={`onda-sonora${isTocando ? ' onda-sonora--tocando' : ''}`} aria-hidden="true">
      <i />
      <i />
      <i />
      <i />
      <i />
    </span>
  )
}
