import type { ComponentChildren } from 'preact'
import { useLongo } from './useLongo'

interface Propriedades {
  rotulo: string
  onTap: (botao: HTMLElement) => void
  onLongPress?: () => void
  /** Tells whether what the button opens is open. */
  isExpandido?: boolean
  refBotao?: (botao: HTMLElement | null) => void
  class?: string
  children: ComponentChildren
}

/** A round button on the dark of the stage. */
export function BotaoPalco({ rotulo, onTap, onLongPress, isExpandido, refBotao, class: classe = '', children }: Propriedades) {
  const longo = useLongo(onLongPress)
  return (
    <button
      ref={refBotao}
      type="button"
      class={`botao-palco ${classe}`}
      aria-label={rotulo}
      aria-expanded={isExpandido}
      title={rotulo}
      {...longo.eventos}
      onClick={e => {
        if (!longo.foiLongo()) onTap(e.currentTarget)
      }}
    >
      {children}
    </button>
  )
}
