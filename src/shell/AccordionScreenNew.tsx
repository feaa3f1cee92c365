/*
 * Draws the instrument from back to front: the keys, their sides, then the panel's view or, until
 * that view's code is there, a bare background for the plate. Visibility, busy state and column
 * width come from signals, so a change redraws it without a call.
 */
import { TecladoPianoWidget } from '../keyboard/TecladoPianoWidget'
import { FundoPainel } from '../panel/FundoPainel'
import '../ui/fontes.css'
import { LadosTeclado } from '../themes/LadosTeclado'
import './AccordionScreenNew.css'
import type { AccordionScreenNewState } from './AccordionScreenNewState'

/** The instrument itself. Empty until the managers exist; then every layer follows the signals that it reads. */
export function AccordionScreenNew({ tela }: { tela: AccordionScreenNewState }) {
  // The keyboard and the plate are plain fields that cause no redraw, so they have to be set
  // before this signal turns true.
  if (!tela.vnIsWidgetsAdicionados.value) return null
  const VistaPainel = tela.vnVistaPainel.value
  const coluna = tela.vnLarguraColuna.value
  return (
    <main
      class="instrumento"
      aria-busy={tela.vnIsCarregandoSamplesIniciais.value}
      style={{
        visibility: tela.vnIsAccordionScreenVisivel.value ? 'visible' : 'hidden',
        ...(coluna !== null && { width: coluna, margin: '0 auto' }),
      }}
    >
      {tela.teclado && (
        <TecladoPianoWidget state={tela.teclado} pintor={tela.vnPintorTeclado.value ?? tela.gerenciadorTema.vnAparencia.value?.teclado} />
      )}
      {tela.teclado && <LadosTeclado vnAparencia={tela.gerenciadorTema.vnAparencia} topoTeclas={tela.teclado.topoNaTela} />}
      {VistaPainel ? <VistaPainel tela={tela} /> : tela.plate && <FundoPainel plate={tela.plate} />}
    </main>
  )
}
