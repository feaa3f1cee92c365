/*
 * Creates the loop manager and later ties it to the panel. montarRitmos starts reading the
 * catalogue without waiting for it and keeps the instrument suggestions in step with the current
 * loop. ligarRitmosAoPainel takes the manager from tela, so the result of the first function has
 * to be stored there before the second is called.
 */
import { effect } from '@preact/signals'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import type { PainelCentral2State } from '../panel/PainelCentral2State'
import { criarAbrirLoops } from '../rhythm/criarAbrirLoops'
import { GerenciadorLoops } from '../rhythm/GerenciadorLoops'
import { garantirLoop } from '../rhythm/garantirLoop'
import { getLoopDefault } from '../rhythm/getLoopDefault'
import type { RessincronizadorRitmos } from '../rhythm/RessincronizadorRitmos'
import { criarRitmoDoPainel } from '../rhythm/ritmoDoPainel'
import { TipoCatLoopRitmo } from '../rhythm/TipoCatLoopRitmo'
import { vnRecomendacaoRitmo } from '../sound/instrumentos/contextoInstrumentos'
import { lerArquivoSom } from '../sound/lerArquivoSom'
import { type RitmoDoMixer, ritmoDosLoops } from '../sound/mixer/RitmoDoMixer'
import type { AccordionScreenNewState } from './AccordionScreenNewState'

/** The rhythm loops: one that travels with the app, and those of the catalogue. */
export function montarRitmos(tela: AccordionScreenNewState, ritmos: RessincronizadorRitmos): GerenciadorLoops {
  const { gerenciadorAudio: audio, gerenciadorMetronomo: metronomo } = tela
  const loops = new GerenciadorLoops({
    soundPlayerFX: audio.soundPlayerFX,
    vnBpm: audio.vnBpm,
    // Forwards to the audio manager, so loops and everything else that reads vnBpm share one
    // tempo.
    setBpm: (bpm, opcoes) => audio.setBpm(bpm, opcoes),
    ritmos,
    metronomo,
    lerArquivo: lerArquivoSom,
    // The recorder is mounted separately, so it is looked up on use; null means that there is none
    // to write to.
    getGravador: () => tela.gerenciadorGravacao?.gravadorSons ?? null,
    garantirLoop,
  })
  // Not awaited: the manager is returned while the catalogue may still be loading, and a failure
  // only leaves a warning.
  FirestoreUtils.checkLerBancoInicialOuPrefs('loops_2', loops).catch(erro => console.warn('The loops have no catalogue', erro))
  // Lists of instruments suggest what sounds well with the current rhythm.
  effect(() => {
    // Reading the value here subscribes the effect, so choosing another loop replaces name and
    // recommended banks together.
    const loop = loops.vnLoopAtual.value
    vnRecomendacaoRitmo.value = { nomeLoop: loop.getNomeUI(), idsBancos: TipoCatLoopRitmo.getIdsInstrumentosRecomendados(loop.cat) }
  })
  return loops
}

/** Gives the panel's rhythm buttons and the display their functions. */
export function ligarRitmosAoPainel(tela: AccordionScreenNewState, painel: PainelCentral2State): void {
  // The loops are read right away, not through a function, and must therefore be on tela by now.
  const { gerenciadorDialogs: dialogs, gerenciadorLayout: layout, gerenciadorLoops: loops } = tela
  painel.ligarComandos({
    ritmo: criarRitmoDoPainel(loops),
    abrirLoops: criarAbrirLoops({
      dialogs,
      loops,
      // The display may not be mounted, in which case there is no anchor and the dialog gets null.
      getAncora: () => painel.kDisplayLCDPianoKorvel.currentState?.kItemRitmo ?? null,
      getSizeDialogDefault: layout.getSizeDialogDefault,
      // Measured when asked, because moving the keys changes the room above them.
      getAlturaAcimaTeclas: () => layout.getRegiaoToqueOutsidePlateOuVessa().height,
      animarEfeitoListaSubindoPriAbertura: layout.animarEfeitoListaSubindoPriAbertura,
      // Goes through the panel's own handler, so the mixer opens as it does from its button.
      abrirMixer: () => painel.onTapAudioMixer(),
    }),
  })
}

/** The mixer's strip. While nothing plays, the built-in loop lets its fader be heard. */
export const getLoopsDoMixer = (tela: AccordionScreenNewState): RitmoDoMixer => ritmoDosLoops(tela.gerenciadorLoops, getLoopDefault().id)
