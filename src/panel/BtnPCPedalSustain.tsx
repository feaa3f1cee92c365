import './BtnPCPedalSustain.css'
import { effect, type Signal, signal } from '@preact/signals'
import { useContext, useLayoutEffect } from 'preact/hooks'
import { comAlfa } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Parar } from '../foundation/unidades'
import { seguirPonteiro } from '../ui/toque'
import { useEstado } from '../ui/useEstado'
import type { AudioDoPainel } from './AmbientePainel'
import { BotaoPCWidget } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import { CanvasPintado } from './CanvasPintado'
import { MarcaPC } from './MarcaPC'
import { SANGRIA } from './PintorPainel'
import { PintorPainelContext } from './PintorPainelContext'

/** The sustain pedal's travel: a finger on it sustains; past half way it stays down. */
export class BtnPCPedalSustainState {
  /** Place of the thumb: 0 at the top, 1 at the closed lock. */
  readonly vnCurso: Signal<number>
  private isSegurando = false

  constructor(private readonly audio: Pick<AudioDoPainel, 'setPedalIsAtivo' | 'vnIsPedalAtivo'>) {
    this.vnCurso = signal(audio.vnIsPedalAtivo.peek() ? 1 : 0)
  }

  /** Shows what anybody else does to the pedal, until the returned function is called. A finger on it is let go then. */
  iniciar(): Parar {
    const parar = effect(() => {
      const isAtivo = this.audio.vnIsPedalAtivo.value
      if (!this.isSegurando) this.vnCurso.value = isAtivo ? 1 : 0
    })
    return () => {
      parar()
      this.soltar()
    }
  }

  /** False when a finger holds it already. */
  segurar(): boolean {
    if (this.isSegurando) return false
    this.isSegurando = true
    this.audio.setPedalIsAtivo(true)
    return true
  }

  /** Moves the thumb by a share of its travel. */
  mover(quanto: number): void {
    if (this.isSegurando) this.vnCurso.value = Math.min(1, Math.max(0, this.vnCurso.peek() + quanto))
  }

  soltar(): void {
    if (!this.isSegurando) return
    this.isSegurando = false
    this.travar(this.vnCurso.peek() >= 0.5)
  }

  travar(isAtivo: boolean): void {
    this.audio.setPedalIsAtivo(isAtivo)
    this.vnCurso.value = isAtivo ? 1 : 0
  }
}

interface Propriedades {
  botaoPCAttrs: BotaoPCAttrs
  audio: AudioDoPainel
}

/** The pedal as a slide between two locks. It follows its finger by itself: the keys go on hearing theirs. */
export function BtnPCPedalSustainWidget({ botaoPCAttrs: attrs, audio }: Propriedades) {
  const state = useEstado(() => new BtnPCPedalSustainState(audio))
  useLayoutEffect(() => state.iniciar(), [state])
  const { corMarca } = useContext(PintorPainelContext).value
  const { width, height } = attrs.size
  const alturaThumb = height * (isTela7Mais() ? 0.65 : 0.736)
  const curso = height - alturaThumb
  const corTrava = comAlfa(corMarca, 170)

  const onPointerDown = (e: PointerEvent) => {
    if ((e.pointerType === 'mouse' && e.button !== 0) || !state.segurar()) return
    attrs.setEstadoUI(true)
    let y = e.clientY
    let isToque = true
    const fim = () => {
      parar()
      window.removeEventListener('blur', fim)
      state.soltar()
      attrs.setEstadoUI(false)
    }
    const parar = seguirPonteiro(e.pointerId, {
      mover: m => {
        state.mover((m.clientY - y) / curso)
        y = m.clientY
        if (Math.abs(m.clientY - e.clientY) > 4) isToque = false
      },
      soltar: () => {
        fim()
        if (isToque) attrs.executar(attrs.key.currentState)
      },
      cancelar: fim,
    })
    // A window that loses the focus doesn't hear the finger leave.
    window.addEventListener('blur', fim)
  }

  return (
    <button
      type="button"
      role="switch"
      class="pedal-sustain kit-toque"
      style={{ width, height }}
      aria-label={attrs.rotulo}
      aria-checked={audio.vnIsPedalAtivo.value}
      onPointerDown={onPointerDown}
      onClick={e => {
        // No finger made this click: a keyboard did, or a screen reader.
        if (e.detail === 0) state.travar(!audio.vnIsPedalAtivo.peek())
      }}
      onContextMenu={e => e.preventDefault()}
    >
      <SulcoPedal largura={width} altura={height} />
      <MarcaPC class="pedal-sustain__trava" nome="cadeadoAbertoBtnPCPedalSustain" cor={corTrava} style={{ top: 1 }} />
      <MarcaPC class="pedal-sustain__trava" nome="cadeadoFechadoBtnPCPedalSustain" cor={corTrava} style={{ bottom: 1 }} />
      <span class="pedal-sustain__thumb" style={{ transform: `translateY(${state.vnCurso.value * curso}px)` }}>
        <BotaoPCWidget botaoPCAttrs={attrs} altura={alturaThumb} isSomenteFace />
      </span>
    </button>
  )
}

function SulcoPedal({ largura, altura }: { largura: number; altura: number }) {
  const vnPintor = useContext(PintorPainelContext)
  return (
    <CanvasPintado
      largura={largura}
      altura={altura}
      sangria={SANGRIA}
      pintar={ctx => vnPintor.value.faceBotao(ctx, largura, altura, { tipo: 'NORMAL', isPressed: true, preenchimento: 'SULCO' })}
    />
  )
}
