import { criarAmbientePainel } from '../panel/AmbientePainel'
import { PainelCentral2State } from '../panel/PainelCentral2State'
import { PlatePianoKorvelBaixariaState } from '../panel/PlatePianoKorvelBaixariaState'
import { KEY_DIALOG_INSTRUMENTOS } from '../sound/instrumentos/keyDialogInstrumentos'
import { criarAbrirMixer } from '../sound/mixer/criarAbrirMixer'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { fotografarTeclados } from './fotografarTeclados'
import { KEY_DIALOG_AJUSTES_LAYOUT, KEY_DIALOG_MODOS_PLAY } from './keysDialogsLayout'
import { MoverTecladoPianoWidget, type ServicosMover } from './MoverTecladoPiano'

/** Makes plate and panel, with everything that arranges the keys. Other rooms add their commands later. */
export function montarPainel(tela: AccordionScreenNewState): PainelCentral2State {
  const { gerenciadorAudio, gerenciadorDialogs: dialogs, gerenciadorLayout: layout, teclado } = tela
  const servicosMover: ServicosMover = { getHud: () => tela.kHudMoverTeclado.currentState }
  const ambiente = criarAmbientePainel({
    dialogs,
    audio: gerenciadorAudio,
    mapRegistrosAtuais: gerenciadorAudio.soundBank.mapRegistrosAtuais,
    layout,
    teclado,
    vistas: { moverTeclado: opcoes => <MoverTecladoPianoWidget {...opcoes} servicos={servicosMover} /> },
  })
  const painel = new PainelCentral2State(ambiente, new PlatePianoKorvelBaixariaState(ambiente))
  const abrir = (key: string, carregar: () => Promise<() => void>) => {
    dialogs.abrirSobDemanda(key, carregar).catch(erro => console.error(`${key} could not be loaded`, erro))
  }
  const abrirMixer = criarAbrirMixer({ dialogs, audio: gerenciadorAudio, layout, getTeclado: () => tela.teclado })
  if (teclado) teclado.ambiente.abrirMixerRestaurando = () => abrirMixer({ forcarRestaurarTecladoAoAbrir: true })
  painel.ligarComandos({
    abrirMixer: () => abrirMixer(),
    abrirInstrumentos: ({ ancora, regiao, focarBancoSomIdInicial }) =>
      abrir(KEY_DIALOG_INSTRUMENTOS, async () => {
        const { DialogInstrumentosGeraisPianoKorvelState } = await import('../sound/instrumentos/DialogInstrumentosGeraisPianoKorvel')
        return () => DialogInstrumentosGeraisPianoKorvelState.exibir(ancora, true, regiao, { focarBancoSomIdInicial })
      }),
    abrirAjustesLayout: () =>
      abrir(KEY_DIALOG_AJUSTES_LAYOUT, async () => {
        const { DialogAjustesLayoutState } = await import('./DialogAjustesLayout')
        const getPlate = () => painel.plate
        return () =>
          DialogAjustesLayoutState.exibir({ dialogs, layout, ajuste: tela.ajusteLayout, getTeclado: () => tela.teclado, getPlate })
      }),
    abrirModosPlay: () =>
      abrir(KEY_DIALOG_MODOS_PLAY, async () => {
        const { DialogModosPlayState } = await import('./DialogModosPlay')
        return () =>
          DialogModosPlayState.exibir({
            dialogs,
            layout,
            getAncora: () => painel.getBtnWidgetAncoraDialogs(painel.btnModosPlayTecladoAttrs),
            getRodo: () => tela.kAnimRodo.currentState,
            fotografarTeclados: () => fotografarTeclados(document, tela.teclado),
          })
      }),
  })
  return painel
}
