/*
 * Assembles the central panel: takes or builds the plate, creates the panel state on it and links
 * the commands that its buttons call. The dialogs opened through the local abrir import their code
 * when the command runs, which keeps it out of the start. Anchors are passed as functions and
 * looked up late, since the buttons aren't on screen yet. Commands for note names, scales and
 * arpeggios are linked only if a keyboard exists at this moment. The panel and its view are
 * published on tela at the end, with these commands in place.
 */
import { batch, effect } from '@preact/signals'
import { KEY_DIALOG_ARPEJADOR } from '../accompaniment/arpejador/keyDialogArpejador'
import { KEY_DIALOG_MODO_ESCALA_TECLAS } from '../accompaniment/escalas/keyDialogModoEscala'
import { criarAbrirLicoes } from '../lessons/telas/criarAbrirLicoes'
import type { BotaoPCAttrs } from '../panel/BotaoPCAttrs'
import { PainelCentral2State } from '../panel/PainelCentral2State'
import { criarEntrarApresentacao } from '../presentation/criarEntrarApresentacao'
import { KEY_DIALOG_EXIBIR_NOTAS } from '../presentation/nomes/keyDialogExibirNotas'
import { criarAbrirMetronomo } from '../rhythm/criarAbrirMetronomo'
import { criarAbrirConfigGerais } from '../settings/criarAbrirConfigGerais'
import { vnSanfonaAtual } from '../sound/instrumentos/contextoInstrumentos'
import { KEY_DIALOG_INSTRUMENTOS } from '../sound/instrumentos/keyDialogInstrumentos'
import { criarAbrirMixer } from '../sound/mixer/criarAbrirMixer'
import { ritmoDoMetronomo } from '../sound/mixer/RitmoDoMixer'
import { criarAbrirGaleria } from '../theme-editor/criarAbrirGaleria'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { fotografarTeclados } from './fotografarTeclados'
import { KEY_DIALOG_AJUSTES_LAYOUT, KEY_DIALOG_MODOS_PLAY } from './keysDialogsLayout'
import { MoverTecladoPianoWidget, type ServicosMover } from './MoverTecladoPiano'
import { montarPlate } from './montarPlate'
import { getLoopsDoMixer } from './montarRitmos'
import { VistaPainel } from './VistaPainel'

/** The audio page of the general settings. */
const PAGINA_AUDIO = 2

/** Puts the panel and its buttons on the instrument, with everything that arranges the keys. Other rooms add their commands later. */
export function montarPainel(tela: AccordionScreenNewState): PainelCentral2State {
  const { gerenciadorAudio, gerenciadorDialogs: dialogs, gerenciadorLayout: layout, gerenciadorMetronomo: metronomo, teclado } = tela
  // The HUD is looked up when asked for, as it may not be mounted yet.
  const servicosMover: ServicosMover = { getHud: () => tela.kHudMoverTeclado.currentState }
  // A plate made earlier is reused, so that the layout and the panel go by the same object;
  // otherwise the new one is stored on tela for later callers.
  const plate = (tela.plate ??= montarPlate(tela))
  // Fills the view slot in the plate's surroundings, which the panel shares, so it stands before
  // the panel is created.
  plate.ambiente.vistas.moverTeclado = opcoes => <MoverTecladoPianoWidget {...opcoes} servicos={servicosMover} />
  const painel = new PainelCentral2State(plate.ambiente, plate)
  // The common way to open a dialog by its key: carregar imports the code and resolves to the
  // function that shows it. A failed import ends in the console and leaves the panel working.
  const abrir = (key: string, carregar: () => Promise<() => void>) => {
    dialogs.abrirSobDemanda(key, carregar).catch(erro => console.error(`${key} could not be loaded`, erro))
  }
  // Comes before the mixer, whose advanced button leads to the audio page of these settings.
  const abrirConfigGerais = criarAbrirConfigGerais(tela, plate.ambiente.comandos)
  const abrirMixer = criarAbrirMixer({
    dialogs,
    audio: gerenciadorAudio,
    layout,
    // Keyboard, loops and metronome are passed as functions, so the mixer can be wired now
    // although the loops may reach tela later.
    getTeclado: () => tela.teclado,
    getLoops: () => getLoopsDoMixer(tela),
    getMetronomo: () => ritmoDoMetronomo(metronomo),
    abrirAvancado: () => abrirConfigGerais(PAGINA_AUDIO),
  })
  // The keyboard's own way to the mixer differs from the panel's in one option, which asks for the
  // keyboard to be restored on opening.
  if (teclado) teclado.ambiente.abrirMixerRestaurando = () => abrirMixer({ forcarRestaurarTecladoAoAbrir: true })
  painel.ligarComandos({
    abrirGaleria: criarAbrirGaleria(tela),
    // The wrapper drops whatever the caller passes, so a button's arguments can't be taken for
    // mixer options.
    abrirMixer: () => abrirMixer(),
    abrirConfigGerais,
    abrirModoAprendizagem: criarAbrirLicoes(tela),
    entrarModoApresentacao: criarEntrarApresentacao(tela),
    abrirMetronomo: criarAbrirMetronomo({
      dialogs,
      metronomo,
      // Runs only when the metronome opens, by which time painel and its button exist.
      getAncora: () => painel.getBtnWidgetAncoraDialogs(painel.btnMetronomoAttrs),
      getAlturaAcimaTeclas: () => layout.getRegiaoToqueOutsidePlateOuVessa().height,
      abrirMixer: () => abrirMixer(),
    }),
    metronomo: {
      vnIsExecutando: metronomo.looperMetronomo.vnIsExecutando,
      vnContadorTicks: metronomo.looperMetronomo.vnContadorTicks,
      // Starting is asynchronous; the panel follows it through vnIsExecutando and doesn't wait for
      // the promise.
      iniciar: () => void metronomo.iniciarMetronomo(true),
    },
    abrirInstrumentos: ({ ancora, regiao, focarBancoSomIdInicial }) =>
      abrir(KEY_DIALOG_INSTRUMENTOS, async () => {
        const { DialogInstrumentosGeraisPianoKorvelState } = await import('../sound/instrumentos/DialogInstrumentosGeraisPianoKorvel')
        return () => DialogInstrumentosGeraisPianoKorvelState.exibir(ancora, true, regiao, { focarBancoSomIdInicial })
      }),
    abrirAjustesLayout: () =>
      abrir(KEY_DIALOG_AJUSTES_LAYOUT, async () => {
        const { DialogAjustesLayoutState } = await import('./DialogAjustesLayout')
        // Reads the plate from the panel on each call instead of holding on to one instance.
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
            // Anchor, divider and picture of the keyboards are all fetched when the dialog asks,
            // so they match what is on screen then.
            getAncora: () => painel.getBtnWidgetAncoraDialogs(painel.btnModosPlayTecladoAttrs),
            getRodo: () => tela.kAnimRodo.currentState,
            fotografarTeclados: () => fotografarTeclados(document, tela.teclado),
          })
      }),
  })
  // These dialogs need a keyboard that is surely there. They keep the one read at the top of the
  // function, whereas the commands above read tela.teclado anew.
  if (teclado) {
    // Returns a function rather than the anchor itself, so the button is looked up when the dialog
    // needs its place.
    const ancorarEm = (botao: BotaoPCAttrs) => () => painel.getBtnWidgetAncoraDialogs(botao)
    painel.ligarComandos({
      abrirExibirNotas: () =>
        abrir(KEY_DIALOG_EXIBIR_NOTAS, async () => {
          const { exibirDialogExibirNotas } = await import('../presentation/nomes/DialogExibirNotas')
          return () => exibirDialogExibirNotas({ dialogs, layout, teclado, getAncora: ancorarEm(painel.btnDialogExibirNotasAttrs) })
        }),
      abrirModoEscala: () =>
        abrir(KEY_DIALOG_MODO_ESCALA_TECLAS, async () => {
          const { DialogModoEscalaTecladoState } = await import('../accompaniment/escalas/DialogModoEscalaTeclado')
          const getAncora = ancorarEm(painel.btnModoEscalaPianoKorvelAttrs)
          // Wrapped in a function so that it is called on painel, with the command that is linked
          // at that time.
          const abrirLicoesEscalas = () => painel.abrirLicoesEscalas()
          return () => DialogModoEscalaTecladoState.exibir({ dialogs, teclado, getAncora, abrirLicoesEscalas })
        }),
      abrirArpejador: () =>
        abrir(KEY_DIALOG_ARPEJADOR, async () => {
          const { DialogArpejadorState } = await import('../accompaniment/arpejador/DialogArpejador')
          const getAncora = ancorarEm(painel.btnModoArpejadorPianoKorvelAttrs)
          return () => DialogArpejadorState.exibir({ dialogs, teclado, vnBpm: gerenciadorAudio.vnBpm, getAncora })
        }),
    })
  }
  // The instrument in use also offers its own sound in the lists of sounds.
  effect(() => {
    // Runs at once and again whenever the appearance changes; null when there is no appearance yet
    // or its theme names no instrument.
    vnSanfonaAtual.value = tela.gerenciadorTema.vnAparencia.value?.tema.sanfonaRef ?? null
  })
  // Signals written in a batch notify after the last line, so whatever reacts to the view finds
  // tela.pc already set.
  batch(() => {
    tela.pc = painel
    tela.vnVistaPainel.value = VistaPainel
  })
  return painel
}
