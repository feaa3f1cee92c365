/*
 * Two groups of overlays for the instrument, one fitted to the keys and one above the panel. Both
 * read the signals of the layout and dialog managers, so layers come and go with the edit mode,
 * the tip dialog and the play mode. The groups meet in the pinch gesture: it starts over the keys
 * in the first group and shows the map of the keyboard, which is mounted in the second and reached
 * through kHudMoverTeclado.
 */
import './CamadasLayout.css'
import { PinchTamTecladoDetector } from '../keyboard/PinchTamTecladoDetector'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import { AnimRodoWidget } from '../ui/AnimRodo'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { AreaEdicaoLayoutSonorizadorWidget } from './AreaEdicaoLayoutSonorizador'
import { BalaoExibirNotasWidget } from './BalaoExibirNotas'
import { DicaMaoWidget } from './DicaMao'
import { HandleAjusteAreaTecladoSideBySideWidget } from './HandleAjusteAreaTecladoSideBySide'
import { HudMoverTecladoWidget } from './HudMoverTeclado'

/** What lies on the keys and below the panel: the wiped-off picture, the means to arrange the keys, the divider of two keyboards. */
export function CamadasSobreTeclado({ tela, teclado }: { tela: AccordionScreenNewState; teclado: TecladoPianoState }) {
  const { gerenciadorLayout, gerenciadorDialogs } = tela
  // Shared by the wipe and the pinch area, so both cover the keys and leave the panel alone.
  const area = { top: `${teclado.topoNaTela}px`, height: `${teclado.alturaTeclado}px` }
  const isEditando = gerenciadorLayout.vnIsEditandoLayout.value
  // A tip hides only the marked frame; the keys can still be pinched while it shows.
  const isTip = gerenciadorDialogs.getValueNotifierParaDialog('KEY_DIALOG_TIP').value
  return (
    <>
      <div class="camada-teclado camada-teclado--rodo" style={area}>
        <AnimRodoWidget chave={tela.kAnimRodo} />
      </div>
      {isEditando && (
        <PinchTamTecladoDetector
          class="camada-teclado"
          style={area}
          getTeclados={() => [teclado, teclado.vnTecladoSecundario.peek()].filter(t => !!t)}
          onAtivo={isAtivo => {
            // True fades the layout dialog and shows the map, false undoes both. Either may not be
            // mounted, hence the optional calls.
            gerenciadorDialogs.getDialog('KEY_DIALOG_AJUSTES_LAYOUT')?.setTransparencia(isAtivo)
            tela.kHudMoverTeclado.currentState?.exibir(isAtivo, {
              customSonorizador: teclado,
              ancora: tela.pc?.kMoverTeclado.elemento ?? null,
            })
          }}
        />
      )}
      {isEditando && !isTip && <AreaEdicaoLayoutSonorizadorWidget teclado={teclado} />}
      {TipoModoPlay.isSideBySide(gerenciadorLayout.vnModoPlay.value) && <HandleAjusteAreaTecladoSideBySideWidget teclado={teclado} />}
    </>
  )
}

/** What lies above the panel: the map of the keyboard, note balloons and hints. */
export function CamadasSobrePainel({ tela }: { tela: AccordionScreenNewState }) {
  const { gerenciadorLayout, gerenciadorDialogs } = tela
  // Every balloon has its view from the start, and an idle one draws nothing. The index serves as
  // key because the list never changes its order or length.
  return (
    <>
      <HudMoverTecladoWidget chave={tela.kHudMoverTeclado} getTeclado={() => tela.teclado} />
      {gerenciadorLayout.baloesNotas.baloes.map((balao, i) => (
        <BalaoExibirNotasWidget key={i} state={balao} layout={gerenciadorLayout} />
      ))}
      <DicaMaoWidget
        layout={gerenciadorLayout}
        isExibindoTip={() => gerenciadorDialogs.getValueNotifierParaDialog('KEY_DIALOG_TIP').value}
      />
    </>
  )
}
