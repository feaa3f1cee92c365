/*
 * Shows a small "new" label while the item's id is in the shared map of new items, and animates it
 * when it appears. `SeloNovoWidget` decides whether and where the label stands; `SeloInnerWidget`
 * draws it and runs one shake and one swelling.
 */
import './SeloNovo.css'
import { useComputed } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { onEndOfFrameEDelay } from '../foundation/agendamento'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import { ResourceManager } from '../foundation/ResourceManager'
import { Strings } from '../texts/Strings'
import { aoTerminar, tremer } from './animacoes'
import { Curvas } from './curvas'

export interface SeloNovoProps {
  /** Id of the catalogue item. */
  id: string
  /** Swells less. */
  isCompacto?: boolean
  /** Stands in a slot of 25 × 20 of a row of icons. */
  isInline?: boolean
}

/** Marks a catalogue item that the player hasn't seen yet. It goes the moment the item is picked. */
export function SeloNovoWidget({ id, isCompacto = false, isInline = false }: SeloNovoProps) {
  // The computed value narrows the whole map to one yes or no, so changes to other ids don't draw
  // this label again.
  const tem = useComputed(() => FirestoreUtils.mapModelsSeloNovos.value.has(id))
  if (!tem.value) return null
  if (!isInline) return <SeloInnerWidget isCompacto={isCompacto} />
  return (
    <span style={{ position: 'relative', flex: 'none', width: 25, height: 20 }}>
      <span style={{ position: 'absolute', left: -16, top: 0 }}>
        <SeloInnerWidget isCompacto={isCompacto} />
      </span>
    </span>
  )
}

export function SeloInnerWidget({ isCompacto }: { isCompacto: boolean }) {
  const caixa = useRef<HTMLSpanElement>(null)
  useLayoutEffect(() => {
    const selo = caixa.current
    if (!selo) return
    const escala = isCompacto ? 1.05 : 1.3
    const opcoes = { duration: 700, easing: Curvas.easeOutQuart.css }
    const tremor = tremer(selo, { duracao: 700, amplitude: Math.PI / 14, atraso: 850 })
    let pulso: Animation | null = null
    // Cleared by the cleanup. Cancelling animations can't stop the wait before the pulse, so the
    // async steps check this flag after each pause.
    let vivo = true
    void (async () => {
      await onEndOfFrameEDelay(500)
      if (!vivo) return
      pulso = selo.animate({ scale: [1, escala] }, { ...opcoes, fill: 'forwards' })
      if (!(await aoTerminar(pulso)) || !vivo) return
      // The held swelling is kept until the return has started, which avoids a jump; `pulso` then
      // points at the return, so the cleanup cancels the right one.
      const subida = pulso
      pulso = selo.animate({ scale: [escala, 1] }, opcoes)
      subida.cancel()
    })()
    return () => {
      vivo = false
      tremor.cancel()
      pulso?.cancel()
    }
  }, [isCompacto])
  return (
    <span ref={caixa} class="selo-novo" style={{ width: ResourceManager.userLang === 'ES' ? 40 : 35 }}>
      <span>{Strings.labelNovo.toUpperCase()}</span>
    </span>
  )
}
