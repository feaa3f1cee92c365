/*
 * Draws the plate, the panel and the layers around them from the screen's state. The keys' layers
 * wait for `tela.teclado`, plate and panel wait for `tela.pc`, and the three optional views are
 * components held in signals, so filling one later makes it appear.
 */
import { useLayoutEffect, useRef } from 'preact/hooks'
import { PainelCentral2Widget } from '../panel/PainelCentral2Widget'
import { PlatePianoKorvelBaixariaWidget } from '../panel/PlatePianoKorvelBaixariaWidget'
import { AnimRodoWidget } from '../ui/AnimRodo'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { CamadasSobrePainel, CamadasSobreTeclado } from './CamadasLayout'
import { ouvirDoisDedos } from './ouvirDoisDedos'

/** Plate and panel with their buttons, and the layers over keys and panel. */
export function VistaPainel({ tela }: { tela: AccordionScreenNewState }) {
  const rodo = useRef<HTMLDivElement>(null)
  const VistaTransporte = tela.vnVistaTransporte.value
  const VistaLicoes = tela.vnVistaLicoes.value
  const VistaPalco = tela.vnVistaPalco.value
  // A fragment has no element of its own, so the div at its end leads to the parent, where the
  // touches are heard. Whatever `ouvirDoisDedos` returns goes to Preact as the effect's cleanup.
  useLayoutEffect(() => (rodo.current?.parentElement ? ouvirDoisDedos(tela, rodo.current.parentElement) : undefined), [tela])
  return (
    <>
      {tela.pc && <PlatePianoKorvelBaixariaWidget painel={tela.pc} />}
      {tela.teclado && <CamadasSobreTeclado tela={tela} teclado={tela.teclado} />}
      {tela.pc && <PainelCentral2Widget state={tela.pc} />}
      {VistaTransporte && <VistaTransporte />}
      {VistaLicoes && <VistaLicoes />}
      {VistaPalco && <VistaPalco />}
      <CamadasSobrePainel tela={tela} />
      <div ref={rodo} class="instrumento__rodo">
        <AnimRodoWidget chave={tela.kAnimRodoTema} />
      </div>
    </>
  )
}
