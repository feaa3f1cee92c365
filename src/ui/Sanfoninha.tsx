import { CircularProgressIndicatorVK } from './CircularProgressIndicatorVK'

/** The app's small spinner. It is drawn the same whatever its owner asks for. */
export function SanfoninhaWidget(_: { tamanho?: number; animado?: boolean }) {
  return <CircularProgressIndicatorVK />
}
