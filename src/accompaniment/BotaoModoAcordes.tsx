import type { ComponentChildren } from 'preact'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { useToque } from '../ui/toque'
import { useEstado } from '../ui/useEstado'

/** Lets tips and dialogs point at a control. */
export class LugarControle {
  elemento: Element | null = null
}

interface Propriedades {
  chave?: ChaveEstado<LugarControle>
  rotulo: string
  /** The cap is lit. */
  cor?: 'azul' | 'vermelho' | null
  /** Tells an on/off button from one that opens something. */
  isLigado?: boolean
  class?: string
  onTap: () => void
  children: ComponentChildren
}

/** A cap like those of the control panel. */
export function BotaoModoAcordes({ chave, rotulo, cor, isLigado, class: classe, onTap, children }: Propriedades) {
  const lugar = useEstado(() => new LugarControle(), chave)
  const toque = useToque({ onTap })
  return (
    <button
      type="button"
      ref={e => {
        lugar.elemento = e
      }}
      class={`kit-toque botao-acordes ${cor ? `botao-acordes--${cor}` : ''} ${classe ?? ''}`}
      aria-label={rotulo}
      aria-pressed={isLigado}
      {...toque}
    >
      {children}
    </button>
  )
}
