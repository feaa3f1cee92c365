/*
 * Covers the screen with a picture and wipes it off from right to left behind a moving blade.
 * `exibir` stores the picture in a signal, the widget renders it, and its layout effect reports
 * back through `montado`, which starts the animations unless the caller wants to start them with
 * `playAnim`. When they have run to the end, the picture is removed and `onEnd` is called.
 */
import './AnimRodo.css'
import { signal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import type { ImageHolder } from '../foundation/ImageHolder'
import { aoTerminar } from './animacoes'
import type { ChaveEstado } from './ChaveEstado'
import { Curvas } from './curvas'
import type { Cor } from './estilos'
import { ImagemDeHolder } from './ImagemDeHolder'
import { useEstado } from './useEstado'

/** A picture of the old screen: painted, or kept as an image. */
export type QuadroRodo = HTMLCanvasElement | ImageHolder

const DURACAO = 1200

export class AnimRodoState {
  readonly vnQuadro = signal<{ quadro: QuadroRodo; cor: Cor | null } | null>(null)
  /**
   * Filled by the widget's refs; `playAnim` can run only while the three are there.
   */
  readonly partes: { janela?: Element | null; quadro?: Element | null; lamina?: Element | null } = {}
  private onEnd: (() => void) | null = null
  private animacoes: Animation[] = []
  private iniciarAoMontar = false

  /** Lays the picture over the screen and wipes it away, at once or when `playAnim` is called. */
  exibir(
    quadro: QuadroRodo,
    cor: Cor | null = null,
    onEnd: (() => void) | null = null,
    { iniciarImediatamente = true }: { iniciarImediatamente?: boolean } = {},
  ): void {
    // A wipe still running is cancelled first, and its `onEnd` gives way to the new one.
    this.parar()
    this.onEnd = onEnd
    this.iniciarAoMontar = iniciarImediatamente
    this.vnQuadro.value = { quadro, cor }
  }

  montado(): void {
    if (this.iniciarAoMontar) this.playAnim()
  }

  playAnim(): void {
    const { janela, quadro, lamina } = this.partes
    if (!janela || !quadro || !lamina) {
      // The picture may be set but not rendered yet; the request is then remembered for `montado`.
      // With no picture it is dropped.
      this.iniciarAoMontar = this.vnQuadro.peek() !== null
      return
    }
    this.parar()
    // The end position is held until the picture is removed, or it would flash back over the
    // screen.
    const opcoes = { duration: DURACAO, easing: Curvas.easeInOutCubic.css, fill: 'forwards' } as const
    // The window slides left while the picture inside slides right by as much, so the picture
    // seems to stand still as its right side is cut away. At 800 wide, halfway through, −400 and
    // +400 cancel out. The blade moves in pixels, since a percentage would count its own width.
    this.animacoes = [
      janela.animate({ transform: ['none', 'translateX(-100%)'] }, opcoes),
      quadro.animate({ transform: ['none', 'translateX(100%)'] }, opcoes),
      lamina.animate({ transform: ['none', `translateX(${-(janela as HTMLElement).offsetWidth}px)`] }, opcoes),
    ]
    void Promise.all(this.animacoes.map(aoTerminar)).then(completas => {
      // A cancelled run must not remove the picture that a newer one may be showing.
      if (!completas.every(Boolean)) return
      this.animacoes = []
      const { onEnd } = this
      this.onEnd = null
      // Cleared before `onEnd`, so that a callback may show another picture without having it
      // wiped out here.
      this.vnQuadro.value = null
      onEnd?.()
    })
  }

  parar(): void {
    const animacoes = this.animacoes
    this.animacoes = []
    for (const a of animacoes) a.cancel()
  }
}

/** Wipes a picture of the old screen off the new one. */
export function AnimRodoWidget({ chave }: { chave: ChaveEstado<AnimRodoState> }) {
  const state = useEstado(() => new AnimRodoState(), chave)
  const atual = state.vnQuadro.value
  const tela = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    // Each `exibir` stores a new object, so this runs again even for the same picture.
    if (!atual) return
    // A canvas that is already painted can't be written as JSX; it is put in by hand, before the
    // animation starts.
    if (atual.quadro instanceof HTMLCanvasElement) tela.current?.replaceChildren(atual.quadro)
    state.montado()
  }, [atual, state])
  useLayoutEffect(() => () => state.parar(), [state])
  if (!atual) return null
  const { quadro, cor } = atual
  return (
    <div class="rodo" aria-hidden>
      <div
        class="rodo__janela"
        ref={e => {
          state.partes.janela = e
        }}
      >
        <div
          class="rodo__quadro"
          ref={e => {
            state.partes.quadro = e
          }}
        >
          {quadro instanceof HTMLCanvasElement ? (
            <div ref={tela} class="rodo__quadro" />
          ) : (
            <ImagemDeHolder ih={quadro} style={{ width: '100%', height: '100%', objectFit: 'cover', objectPosition: 'left center' }} />
          )}
          {cor !== null && <div class="rodo__tinta" style={{ background: corParaCss(cor) }} />}
        </div>
      </div>
      <div
        class="rodo__lamina"
        ref={e => {
          state.partes.lamina = e
        }}
      />
    </div>
  )
}
