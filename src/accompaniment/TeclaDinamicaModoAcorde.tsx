/*
 * Draws one chord key on a canvas and, while the chords are edited, lets a touch select it and a
 * badge remove it. The key keeps no chord data of its own: size, selection and edit mode come in
 * as props, the name comes from the chord, and a layout effect repaints the canvas when one of
 * them changes. Playing is not handled here; outside editing the key has no pointer handler at
 * all.
 */
import { useLayoutEffect, useRef } from 'preact/hooks'
import { densidadeTela } from '../foundation/densidadeTela'
import { type AnimarPulsarState, AnimarPulsarWidget } from '../ui/AnimarPulsar'
import { ChaveEstado } from '../ui/ChaveEstado'
import { Icone } from '../ui/icones/Icone'
import { papelBotao, useToque } from '../ui/toque'
import { vnFontesCarregadas } from '../ui/vnFontesCarregadas'
import type { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'
import { pintarTeclaAcorde } from './pintarTeclaAcorde'

export interface TeclaDinamicaProps {
  acorde: AcordeTeclaDinamicaHolder
  largura: number
  altura: number
  numCelulas: number
  isEditando: boolean
  isSelecionada: boolean
  onSelecionar: () => void
  onRemover: () => void
}

/** One chord key. While the chords are edited a touch also selects it, and its badge takes it away. */
export function TeclaDinamicaModoAcordeWidget(props: TeclaDinamicaProps) {
  const { acorde, isEditando, isSelecionada, largura, altura, numCelulas } = props
  const canvas = useRef<HTMLCanvasElement>(null)
  const kPulsar = useRef(new ChaveEstado<AnimarPulsarState>('kAnimarPulsarSelecionado')).current
  const nome = acorde.toUIString({ usarCaracteresEspeciaisFlatSharp: true })
  // Text on a canvas does not redraw itself when a font arrives, so this value is also a
  // dependency of the painting effect.
  const fontes = vnFontesCarregadas.value
  useLayoutEffect(() => {
    const ctx = canvas.current?.getContext('2d')
    if (!canvas.current || !ctx || largura <= 0 || altura <= 0) return
    const densidade = densidadeTela()
    // The canvas is sized in device pixels: 50 wide at density 2 gives 100. Setting a size also
    // resets the context's transform, so the scale below has to come afterwards and does not add
    // up over repaints.
    canvas.current.width = Math.ceil(largura * densidade)
    canvas.current.height = Math.ceil(altura * densidade)
    ctx.scale(densidade, densidade)
    pintarTeclaAcorde(ctx, { largura, altura, numCelulas, nome, isSelecionada, margemNome: isEditando ? 22 : 0 })
  }, [largura, altura, numCelulas, nome, isSelecionada, isEditando, fontes])

  const selecionar = () => {
    props.onSelecionar()
    kPulsar.currentState?.animarPulsar()
  }
  return (
    <div class="tecla-acorde" style={{ width: largura, height: altura }} onPointerDown={isEditando ? selecionar : undefined}>
      <AnimarPulsarWidget chave={kPulsar} msSubida={40} msDescida={80} msTremor={500} escala={0.96} isTremer={false} isAutoPlay={false}>
        <canvas ref={canvas} role="img" aria-label={nome} style={{ width: largura, height: altura }} />
        {isSelecionada && <span class="tecla-acorde__selecao" />}
      </AnimarPulsarWidget>
      {isEditando && <Remover nome={nome} onTap={props.onRemover} />}
    </div>
  )
}

function Remover({ nome, onTap }: { nome: string; onTap: () => void }) {
  // The pointer handler is taken out so that the badge can wrap it; the others are spread as they
  // are.
  const { onPointerDown, ...toque } = useToque({ onTap })
  return (
    <span
      class="tecla-acorde__remover"
      {...papelBotao(`${nome} ×`)}
      {...toque}
      onPointerDown={e => {
        // The chord below stays silent.
        e.stopPropagation()
        // The tap still has to begin here, since stopping the event only keeps it from the key's
        // own handler.
        onPointerDown(e)
      }}
    >
      <Icone nome="close" tamanho={16} cor={0xffffffff} />
    </span>
  )
}
