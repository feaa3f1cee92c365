import { Strings } from '../texts/Strings'
import './TelaEncerramento.css'

/** A page can't close itself: what stays after leaving is silence and a way back. */
export function TelaEncerramento() {
  return (
    <main class="encerramento">
      <button type="button" onClick={() => location.reload()}>
        {Strings.labelReiniciar}
      </button>
    </main>
  )
}
