/*
 * Loads the credits once when the page is mounted and shows a spinner, a failure message or the
 * paragraphs. A single state value tells these apart: null while loading, 'FALHA' after an error,
 * otherwise the list, so no two of them can hold at once.
 */
import { useEffect, useState } from 'preact/hooks'
import { Strings } from '../texts/Strings'
import { CircularProgressIndicatorVK } from '../ui/CircularProgressIndicatorVK'
import { lerCreditos, type ParagrafoCreditos } from './lerCreditos'

/** The people whose recordings the instrument plays, and on which terms. */
export function PageCreditosConfigGeraisWidget() {
  const [paragrafos, setParagrafos] = useState<readonly ParagrafoCreditos[] | 'FALHA' | null>(null)
  useEffect(() => {
    // Cleared on unmount, so that a promise settling after the page has closed no longer sets its
    // state.
    let isAtiva = true
    lerCreditos().then(
      lidos => isAtiva && setParagrafos(lidos),
      erro => {
        console.warn('The credits could not be loaded', erro)
        if (isAtiva) setParagrafos('FALHA')
      },
    )
    return () => {
      isAtiva = false
    }
  }, [])
  if (paragrafos === null)
    return (
      <div class="ajustes__carregando">
        <CircularProgressIndicatorVK tamanho={36} strokeWidth={3} />
      </div>
    )
  if (paragrafos === 'FALHA') return <p class="ajustes__textos">{Strings.rotuloCreditosFalha}</p>
  // The list is set once and not reordered, so the index will do as key.
  return (
    <div class="ajustes__textos ajustes__textos--creditos" lang="en">
      {paragrafos.map(({ isTitulo, texto }, i) => (isTitulo ? <h3 key={i}>{texto}</h3> : <p key={i}>{texto}</p>))}
    </div>
  )
}
