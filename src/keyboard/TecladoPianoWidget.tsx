/*
 * Puts one or two piano keyboards on the page and connects each to its drawing, its fingers and
 * its overlays. The component renders an empty element per keyboard; layout effects then hand that
 * element to TelaTeclado, which fills it with canvases, and to DedosTeclado, which handles
 * touches. The chord view and the muted notice are loaded on demand into module-level signals, so
 * one load serves both keyboards.
 */
import { signal } from '@preact/signals'
import { useEffect, useLayoutEffect, useRef } from 'preact/hooks'
import type { VistaTecladoAcordes } from './AmbienteTeclado'
import { DedosTeclado } from './DedosTeclado'
import type { PintorTecla } from './PintorTecla'
import { PintorTeclaSimples } from './PintorTeclaSimples'
import type { TecladoPianoState } from './TecladoPianoState'
import './TecladoPianoWidget.css'
import { TelaTeclado } from './TelaTeclado'

/**
 * One shared instance, because the drawing effect depends on the painter's identity: a new default
 * on each render would rebuild all canvases each time.
 */
const PINTOR_PADRAO = new PintorTeclaSimples()

interface Propriedades {
  state: TecladoPianoState
  /** Dresses the keys; a new painter redraws them. */
  pintor?: PintorTecla
}

/** The piano keyboard, and the second one while the play mode shows two. It places itself on the screen. */
export function TecladoPianoWidget({ state, pintor = PINTOR_PADRAO }: Propriedades) {
  const secundario = state.vnTecladoSecundario.value
  return (
    <>
      <SuperficieTeclado key={state} state={state} pintor={pintor} />
      {secundario && <SuperficieTeclado key={secundario} state={secundario} pintor={pintor} />}
      <TecladoAcordes state={state} />
      {secundario && <TecladoAcordes key={secundario} state={secundario} />}
      <SemVolume state={state} />
      {secundario && <SemVolume state={secundario} />}
    </>
  )
}

/**
 * A type-only import, which does not load the module.
 */
type AvisoSemVolume = typeof import('./SonorizadorSemVolume').SonorizadorSemVolumeWidget

/** Few players ever mute a keyboard, so the notice is fetched when the first one does. */
const vnAvisoSemVolume = signal<AvisoSemVolume | null>(null)

function SemVolume({ state }: { state: TecladoPianoState }) {
  const isMudo = !state.isAccordionPreview && state.isSemVolume()
  useEffect(() => {
    if (isMudo && !vnAvisoSemVolume.peek())
      import('./SonorizadorSemVolume').then(
        modulo => {
          vnAvisoSemVolume.value = modulo.SonorizadorSemVolumeWidget
        },
        erro => console.error('The muted notice could not be loaded', erro),
      )
  }, [isMudo])
  const Aviso = vnAvisoSemVolume.value
  if (!isMudo || !Aviso) return null
  return <Aviso sonorizadorAlvo={state} area={state.getAreaNaTela()} />
}

const vnVistaAcordes = signal<VistaTecladoAcordes | null>(null)

/** The chord keyboard lies over the keys that it replaces. It is fetched when a play mode first asks for it. */
function TecladoAcordes({ state }: { state: TecladoPianoState }) {
  const isAcordes = !state.isAccordionPreview && state.vnModoTeclado.value === 'MODO_ACORDES'
  const { carregarVistaAcordes } = state.ambiente
  useEffect(() => {
    // Without a loader the whole chain is skipped and nothing is shown. A failed load leaves the
    // signal null, so the next switch to chords tries again.
    if (isAcordes && !vnVistaAcordes.peek())
      carregarVistaAcordes?.().then(
        vista => {
          vnVistaAcordes.value = vista
        },
        erro => console.error('The chord keyboard could not be loaded', erro),
      )
  }, [isAcordes, carregarVistaAcordes])
  const Vista = vnVistaAcordes.value
  return isAcordes && Vista ? <Vista teclado={state} /> : null
}

function SuperficieTeclado({ state, pintor }: { state: TecladoPianoState; pintor: PintorTecla }) {
  const elemento = useRef<HTMLDivElement>(null)
  const dedos = useRef<DedosTeclado | null>(null)

  // The cleanup empties the element, so it has to run before the next TelaTeclado adds its
  // canvases; the effect keeps that order.
  useLayoutEffect(() => {
    if (!elemento.current) return
    state.vestir(pintor)
    return new TelaTeclado(elemento.current, state, pintor).iniciar()
  }, [state, pintor])

  // Kept apart from the drawing so that a new painter does not interrupt the fingers. A preview
  // gets no finger handling, and dedos stays null.
  useLayoutEffect(() => {
    if (!elemento.current || state.isAccordionPreview) return
    dedos.current = new DedosTeclado(elemento.current, state)
    return dedos.current.iniciar()
  }, [state])

  const top = state.topoNaTela
  // montarCena picks the same width, so the element and its picture agree.
  const width = state.isTecladoSecundario ? state.parteDaTela.value.fim : state.ambiente.vnTamanhoTela.value.largura
  const height = state.alturaTeclado
  // Comes after the effect that creates dedos, and runs once the new style is in place, so the
  // measure taken is the current one.
  useLayoutEffect(() => dedos.current?.medir(), [top, width, height])

  return <div ref={elemento} class="teclado-piano" style={{ top: `${top}px`, width: `${width}px`, height: `${height}px` }} />
}
