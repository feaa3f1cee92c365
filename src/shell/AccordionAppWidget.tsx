import { CamadaDialogos } from '../ui/CamadaDialogos'
import { AccordionScreenNew } from './AccordionScreenNew'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { TelaEncerramento } from './TelaEncerramento'

/** The root view: the instrument, and beside it the overlay for everything that is laid over it. */
export function AccordionAppWidget({ tela }: { tela: AccordionScreenNewState }) {
  return tela.vnIsAppAtivo.value ? (
    <>
      <AccordionScreenNew tela={tela} />
      <CamadaDialogos />
    </>
  ) : (
    <TelaEncerramento />
  )
}
