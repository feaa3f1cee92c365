/*
 * Completes a screen that can already sound its keys. The tempo comes first, since it puts
 * metronome and loops into the state, then the panel is built and connected to the rhythms, then
 * MIDI, the recorder and the back button follow. Most parts find each other through `tela`, which
 * is why the order of the steps matters.
 */
import { Util } from '../foundation/Util'
import { UtilA } from '../foundation/UtilA'
import { GerenciadorMetronomo } from '../rhythm/GerenciadorMetronomo'
import { RessincronizadorRitmos } from '../rhythm/RessincronizadorRitmos'
import { lerArquivoSom } from '../sound/lerArquivoSom'
import { completarImages } from '../texts/completarImages'
import { definirServicosAndamento } from '../ui/servicosAndamento'
import { definirSomObturador } from '../ui/somObturador'
import type { AccordionScreenNewState } from './AccordionScreenNewState'
import { BotaoVoltar } from './BotaoVoltar'
import { montarMidi } from './montarMidi'
import { montarPainel } from './montarPainel'
import { ligarRitmosAoPainel, montarRitmos } from './montarRitmos'

export { fotografarInstrumento } from './fotografarInstrumento'

/**
 * What the keys can sound without: the tempo and what follows it, the panel with all its commands, the layers over the keys.
 * A start fetches this file once the first keys can be played, so whatever a button opens belongs here and not into the start itself.
 */
export function completarInstrumento(tela: AccordionScreenNewState, perguntarSeSai: () => void): RessincronizadorRitmos {
  completarImages()
  void UtilA.inicializarAsync()
  // A failure here leaves a warning and nothing more, the instrument is completed all the same.
  Util.inicializar().catch(erro => console.warn('The browser tells nothing about the device', erro))
  const ritmos = ligarAndamento(tela)
  ligarRitmosAoPainel(tela, montarPainel(tela))
  tela.gerenciadorMidi = montarMidi(tela)
  // Loaded without waiting: the function returns before the recorder exists, and a failed download
  // leaves the rest working.
  import('./montarGravacao').then(
    m => m.montarGravacao(tela),
    erro => console.error('The recorder could not be loaded', erro),
  )
  const { gerenciadorDialogs: dialogs, gerenciadorLayout } = tela
  const semDialog = () => {
    // The question about leaving comes only if `aoVoltar` is absent or returns something falsy.
    if (!tela.aoVoltar?.()) perguntarSeSai()
  }
  new BotaoVoltar({ dialogs, sobreposicoes: gerenciadorLayout.sobreposicoes, semDialog }).iniciar()
  return ritmos
}

/** One tempo for everything that plays. */
function ligarAndamento(tela: AccordionScreenNewState): RessincronizadorRitmos {
  const audio = tela.gerenciadorAudio
  const { soundPlayerFX, vnBpm, sonsInterface } = audio
  // Gets functions in place of objects, because metronome and loops are created below and need
  // `ritmos` themselves. The recorder arrives later still and is null until then.
  const ritmos = new RessincronizadorRitmos({
    getRelogio: () => soundPlayerFX.relogio,
    getLooperRitmos: () => tela.gerenciadorLoops.looperRitmos,
    getLooperMetronomo: () => tela.gerenciadorMetronomo.looperMetronomo,
    getGravador: () => tela.gerenciadorGravacao?.gravadorSons ?? null,
  })
  tela.gerenciadorMetronomo = new GerenciadorMetronomo({
    soundPlayerFX,
    vnBpm,
    ritmos,
    lerArquivo: lerArquivoSom,
    getGravador: () => tela.gerenciadorGravacao?.gravadorSons ?? null,
  })
  const loops = (tela.gerenciadorLoops = montarRitmos(tela, ritmos))
  // The starting tempo is taken from the current loop, so the loops have to be there first.
  audio.inicializarBpmInicial(loops.loopAtual)
  definirServicosAndamento({
    vnBpm,
    setBpm: bpm => audio.setBpm(bpm),
    isLoopTocando: () => loops.looperRitmos.vnIsExecutando.peek(),
    lembrarBpmPorCategoria: () => loops.lembrarBPMsDiferentesCategoriaLoop.load(),
    // Reads the current loop at the time of saving, so the tempo goes to the category chosen by
    // then.
    salvarBpmDaCategoriaAtual: bpm => loops.salvarBpmCustomCat(loops.loopAtual.cat, bpm),
  })
  definirSomObturador({ carregar: () => sonsInterface.carregarSomCameraShooter(), tocar: () => sonsInterface.playSomCameraShutter() })
  return ritmos
}
