import { useLayoutEffect, useRef } from 'preact/hooks'
import { TecladoPianoWidget } from '../keyboard/TecladoPianoWidget'
import { PainelCentral2Widget } from '../panel/PainelCentral2Widget'
import { PlatePianoKorvelBaixariaWidget } from '../panel/PlatePianoKorvelBaixariaWidget'
import '../ui/fontes.css'
import { LadosTeclado } from '../themes/LadosTeclado'
import { AnimRodoWidget } from '../ui/AnimRodo'
import './AccordionScreenNew.css'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { CamadasSobrePainel, CamadasSobreTeclado } from './CamadasLayout'
import { ouvirDoisDedos } from './ouvirDoisDedos'

/** The instrument itself. Empty until the managers exist; then every layer follows the signals that it reads. */
export function AccordionScreenNew({ tela }: { tela: AccordionScreenNewState }) {
  const elemento = useRef<HTMLElement>(null)
  const isComVistas = tela.vnIsWidgetsAdicionados.value
  useLayoutEffect(() => (isComVistas && elemento.current ? ouvirDoisDedos(tela, elemento.current) : undefined), [tela, isComVistas])
  if (!isComVistas) return null
  return (
    <main
      ref={elemento}
      class="instrumento"
      aria-busy={tela.vnIsCarregandoSamplesIniciais.value}
      style={{ visibility: tela.vnIsAccordionScreenVisivel.value ? 'visible' : 'hidden' }}
    >
      {tela.teclado && <TecladoPianoWidget state={tela.teclado} pintor={tela.gerenciadorTema.vnAparencia.value?.teclado} />}
      {tela.teclado && <LadosTeclado vnAparencia={tela.gerenciadorTema.vnAparencia} topoTeclas={tela.teclado.topoNaTela} />}
      {tela.pc && <PlatePianoKorvelBaixariaWidget painel={tela.pc} />}
      {tela.teclado && <CamadasSobreTeclado tela={tela} teclado={tela.teclado} />}
      {tela.pc && <PainelCentral2Widget state={tela.pc} />}
      <CamadasSobrePainel tela={tela} />
      <div class="instrumento__rodo">
        <AnimRodoWidget chave={tela.kAnimRodoTema} />
      </div>
    </main>
  )
}
