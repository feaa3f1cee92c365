/*
 * Runs two discs behind the content through the same cycle: both grow while they fade out, and a
 * timer starts the next round once all four animations are through. The cycle lives in a layout
 * effect, so new timing props cancel the running round and begin afresh.
 */
import './AvatarGlow.css'
import type { ComponentChildren } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Milissegundos } from '../foundation/unidades'
import { aoTerminar } from './animacoes'
import { Curvas } from './curvas'

export interface AvatarGlowProps {
  children?: ComponentChildren
  endRadius: number
  /** Time of one ring. */
  duration: Milissegundos
  repeat?: boolean
  repeatPauseDuration?: Milissegundos
}

/** Rings of light that grow out from behind its content. */
export function AvatarGlow({ children, endRadius, duration, repeat = true, repeatPauseDuration = 0 }: AvatarGlowProps) {
  const caixa = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    // The discs are told apart only by their order in the markup: the first is the large one.
    const [grande, pequeno] = caixa.current?.querySelectorAll('.avatar-glow__disco') ?? []
    if (!grande || !pequeno) return
    let vivo = true
    let correndo: Animation[] = []
    let pausa: ReturnType<typeof setTimeout> | undefined
    const ciclo = async () => {
      const crescer = (e: Element, de: number, ate: number) =>
        e.animate({ transform: [`scale(${de})`, `scale(${ate})`] }, { duration, easing: Curvas.fastOutSlowIn.css })
      const apagar = (e: Element) => e.animate({ opacity: [0.3, 0] }, { duration })
      // The small disc starts at a sixth of its size and stops at three quarters, so the two edges
      // stay apart.
      correndo = [crescer(grande, 0, 1), crescer(pequeno, 1 / 6, 0.75), apagar(grande), apagar(pequeno)]
      const completo = await Promise.all(correndo.map(aoTerminar))
      // The cleanup may run during the wait, when there is no timer yet to clear; the flag then
      // keeps a new round from being scheduled.
      if (vivo && repeat && completo.every(Boolean)) pausa = setTimeout(ciclo, repeatPauseDuration)
    }
    void ciclo()
    return () => {
      vivo = false
      clearTimeout(pausa)
      for (const a of correndo) a.cancel()
    }
  }, [duration, repeat, repeatPauseDuration])
  return (
    <div ref={caixa} class="avatar-glow" style={{ width: 2 * endRadius, height: 2 * endRadius }}>
      <span class="avatar-glow__disco" />
      <span class="avatar-glow__disco" />
      <div class="avatar-glow__filho">{children}</div>
    </div>
  )
}
