/*
 * Frames any dialog content under an upper-case title and adds a restore button to the header when
 * a callback for it is given.
 */
import { Strings } from '../texts/Strings'
import './SecaoDialog.css'
import type { ComponentChildren } from 'preact'
import { Icone } from '../ui/icones/Icone'
import { useToque } from '../ui/toque'

interface Propriedades {
  titulo: string
  onRestaurar?: () => void
  children: ComponentChildren
}

/** A framed part of a dialog with a title, and a way back to how it was. */
export function SecaoDialog({ titulo, onRestaurar, children }: Propriedades) {
  return (
    <section class="secao-dialog">
      <header>
        <h3>{titulo.toUpperCase()}</h3>
        {onRestaurar && <BotaoRestaurar onRestaurar={onRestaurar} />}
      </header>
      {children}
    </section>
  )
}

/**
 * A component of its own, because useToque is a hook and must not be called conditionally; here it
 * runs only when the button is mounted.
 */
function BotaoRestaurar({ onRestaurar }: { onRestaurar: () => void }) {
  const toque = useToque({ onTap: onRestaurar })
  return (
    <button type="button" class="kit-toque" aria-label={Strings.rotuloRestaurar} {...toque}>
      <Icone nome="refresh" tamanho={18} />
    </button>
  )
}
