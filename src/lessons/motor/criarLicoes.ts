/*
 * Builds the lesson manager and connects it to the instrument's screen, sound players and user
 * files. The collaborators get functions instead of values where the answer can change later, such
 * as the notation or the keyboard. The metronome click is a small object of its own that loads a
 * sound, schedules it and hands back a way to cancel it.
 */
import { agoraUs } from '../../foundation/relogio'
import { arquivosUsuario } from '../../platform/ArquivosUsuario'
import { AgendaVisual } from '../../recording/AgendaVisual'
import { ReprodutorSonsListenerBase } from '../../recording/ReprodutorSonsListenerBase'
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import { lerArquivoSom } from '../../sound/lerArquivoSom'
import { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import { ArquivoProgresso } from './ArquivoProgresso'
import { DemonstracaoExecucao } from './DemonstracaoExecucao'
import { GerenciadorLicoes, type TickLicoes } from './GerenciadorLicoes'
import { ModoAprendizagem } from './ModoAprendizagem'
import { PreferenciasLicoes } from './PreferenciasLicoes'
import { TecladoDasLicoes } from './TecladoDasLicoes'

const BANCO_FX = 'outros_fx'
const TICK = 101016
/** What a sound container has before its sound. */
const PREFIXO = 23

export interface OpcoesCriarLicoes {
  /** Ends rhythm, metronome, recordings and whatever else plays by itself. */
  pararTudoQueToca(): void
  /** Height of a banner above the falling notes, its margin included. Without one they have the room. */
  getAlturaBanner?(): number
}

/** The lessons on this instrument. Everything that belongs to them loads with this file. */
export function criarLicoes(
  tela: AccordionScreenNewState,
  { pararTudoQueToca, getAlturaBanner = () => 0 }: OpcoesCriarLicoes,
): GerenciadorLicoes {
  const { soundBank } = tela.gerenciadorAudio
  const player = soundBank.soundPlayerVK
  // Microseconds in both cases: the player's clock counts seconds, so 2.5 becomes 2,500,000. The
  // source is chosen anew at each call, by whether the player has a nativeId other than -1.
  const relogio = () => (player.nativeId === -1 ? agoraUs() : player.relogio * 1e6)
  const licoes = new GerenciadorLicoes({
    repositorios: new RepositoriosLicoes(() => tela.getTeclado.tipoNotacao),
    preferencias: new PreferenciasLicoes(),
    arquivoProgresso: new ArquivoProgresso(arquivosUsuario),
    modo: new ModoAprendizagem(tela, pararTudoQueToca),
    teclado: new TecladoDasLicoes(tela, getAlturaBanner),
    demonstracao: new DemonstracaoExecucao({
      relogio,
      teclas: new ReprodutorSonsListenerBase({ soundBank, getTeclado: () => tela.teclado, acompanhamentos: [] }),
      agenda: new AgendaVisual(() => player.relogioOuvido),
    }),
    tick: criarTick(tela),
    lerAsset: async caminho => {
      // The signal belongs to a controller that nobody keeps, so this read can't be cancelled. A
      // missing result becomes a rejected promise that names the path, and callers need no null
      // check.
      const bytes = await lerArquivoSom(caminho, true, new AbortController().signal)
      if (!bytes) throw new Error(`There is no ${caminho}`)
      return new Uint8Array(bytes)
    },
    isPaginaOculta: () => document.visibilityState === 'hidden',
  })
  // Only the change to hidden is passed on; a return to the page does nothing here.
  document.addEventListener('visibilitychange', () => {
    if (document.visibilityState === 'hidden') licoes.onBackground()
  })
  return licoes
}

/** The metronome's own click, as the player has chosen it. */
function criarTick(tela: AccordionScreenNewState): TickLicoes {
  const { soundPlayerFX: player } = tela.gerenciadorAudio
  // The file last asked for. A repeated carregar with the same choice returns early, and a new
  // choice unloads the old sound before taking its slot.
  let arquivoAtual = ''
  return {
    async carregar() {
      const arquivo = tela.gerenciadorMetronomo.efeitoSonoroAtual.getFileName(1)
      if (arquivo === arquivoAtual) return
      if (arquivoAtual) await player.unload(BANCO_FX, TICK)
      arquivoAtual = arquivo
      // With SILENCIOSO nothing is loaded, so the slot stays empty.
      if (arquivo !== 'SILENCIOSO') await player.load(TICK, BANCO_FX, arquivo, true, false, { offsetFile: PREFIXO })
    },
    agendar(daquiA) {
      // daquiA is in microseconds and counts from what is heard now, while the player's clocks are
      // in seconds. The maximum keeps the start out of the past: with relogio 10.0 and
      // relogioOuvido 9.9, a daquiA of 50,000 gives 9.95 and is raised to 10.0, while 300,000
      // gives 10.2.
      const quando = Math.max(player.relogio, player.relogioOuvido + daquiA / 1e6)
      const stream = player.play(BANCO_FX, TICK, 1, 1, 1, { quando })
      return () => {
        // Cancels only a click that is still ahead; one that has begun rings out.
        if (quando > player.relogio) player.stop(stream)
      }
    },
  }
}
