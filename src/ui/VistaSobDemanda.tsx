import type { FunctionComponent } from 'preact'
import { useEffect, useState } from 'preact/hooks'

interface Props<P extends object> {
  /** Fetches the view's code. */
  carregar: () => Promise<FunctionComponent<P>>
  props: P
  /** The code can't be had: offline before it was ever fetched. */
  onFalha?: (erro: unknown) => void
}

/** Draws a view as soon as its code is there. */
export function VistaSobDemanda<P extends object>({ carregar, props, onFalha }: Props<P>) {
  const [vista, setVista] = useState<{ Vista: FunctionComponent<P> } | null>(null)
  useEffect(() => {
    let montada = true
    carregar().then(
      Vista => montada && setVista({ Vista }),
      erro => {
        if (!montada) return
        if (onFalha) onFalha(erro)
        else console.error('A view could not be loaded', erro)
      },
    )
    return () => {
      montada = false
    }
  }, [])
  return vista ? <vista.Vista {...props} /> : null
}
