/*
 * Wires recording and playback to the screen. Recorder and player share one clock in microseconds,
 * and the transport is built after them because it takes both. Metronome clicks and loops join
 * playback as accompaniments. Recorder and player are then published on tela, while the transport
 * buttons and the draft offer need the panel, so tela.pc has to be set before this runs.
 */
import { computed } from '@preact/signals'
import { agoraUs, type Relogio } from '../foundation/relogio'
import { BtnsPlayRecBarraTopWidget } from '../recording/BtnsPlayRecBarraTop'
import { CliquesGravados } from '../recording/CliquesGravados'
import { GerenciadorGravacao } from '../recording/GerenciadorGravacao'
import { vnModosAbrirMusica } from '../recording/modosAbrirMusica'
import { RascunhoGravacao } from '../recording/RascunhoGravacao'
import { ReproducaoGravacoes } from '../recording/ReproducaoGravacoes'
import { TransporteGravacao } from '../recording/TransporteGravacao'
import type { TipoTempo } from '../rhythm/compassoMetronomo'
import { EfeitoSonoroMetronomo } from '../rhythm/EfeitoSonoroMetronomo'
import { garantirLoop } from '../rhythm/garantirLoop'
import { LoopsGravados } from '../rhythm/LoopsGravados'
import { TipoEfeitoSonoroMetronomo } from '../rhythm/TipoEfeitoSonoroMetronomo'
import type { AccordionScreenNewState } from './AccordionScreenNewState'

/** Lets the player record, and play what was recorded. */
export function montarGravacao(tela: AccordionScreenNewState): void {
  const { gerenciadorAudio: audio, gerenciadorDialogs: dialogs, gerenciadorLayout: layout, gerenciadorMetronomo: metronomo } = tela
  const { soundBank, soundPlayerFX } = audio
  // Looked up at each call, since the rhythm command may be linked to the panel later; until then
  // the result is undefined.
  const getRitmo = () => tela.pc?.ambiente.comandos.peek().ritmo
  // Without an output there is no clock of the sound, and a performance is worth keeping all the same.
  const relogio: Relogio = () => (soundBank.soundPlayerVK.nativeId === -1 ? agoraUs() : soundBank.soundPlayerVK.relogio * 1e6)

  const gravacao = new GerenciadorGravacao({
    relogio,
    audio,
    // A running metronome or a running loop is enough; without a rhythm command only the metronome
    // counts.
    isRitmoTocando: () => metronomo.looperMetronomo.vnIsExecutando.peek() || (getRitmo()?.vnIsExecutando.peek() ?? false),
    getTeclado: () => tela.teclado,
    getModoPlay: () => layout.vnModoPlay.peek(),
    getIdSanfona: () => tela.gerenciadorTema.temaAtual.sanfonaRef?.id ?? null,
  })
  // The type is written out because getReprodutor names this constant inside its own initialiser.
  // That closure may run only after the constructor has returned, or it would read the constant
  // too early.
  const reproducao: ReproducaoGravacoes = new ReproducaoGravacoes({
    relogio,
    soundBank,
    layout,
    acompanhamentos: [
      new CliquesGravados(soundPlayerFX, getArquivoClique, () => metronomo.looperMetronomo.vnPan.peek()),
      new LoopsGravados({
        loops: tela.gerenciadorLoops,
        getRelogio: () => soundPlayerFX.relogio,
        getReprodutor: () => reproducao.reprodutorSons,
        garantirLoop,
      }),
    ],
    getTeclado: () => tela.teclado,
    // The loop is touched only if it is running, and the promise settles after the metronome call
    // has finished.
    pararAcompanhamentos: async () => {
      const ritmo = getRitmo()
      if (ritmo?.vnIsExecutando.peek()) ritmo.alternar(null)
      await metronomo.iniciarMetronomo(false)
    },
    // Hands back the function that closes the loading dialog; whoever opens it has to call that.
    exibirCarregando: (titulo, timeoutMs) => {
      layout.sobreposicoes.exibirDialogCarregando(true, { titulo, timeoutMs })
      return () => layout.sobreposicoes.exibirDialogCarregando(false)
    },
  })
  const transporte = new TransporteGravacao({
    gravacao,
    reproducao,
    rascunho: new RascunhoGravacao(),
    audio,
    dialogs,
  })
  tela.gerenciadorGravacao = gravacao
  tela.reproducaoGravacoes = reproducao
  // Spreading the present value keeps the other ways of opening a song and replaces just this one.
  vnModosAbrirMusica.value = {
    ...vnModosAbrirMusica.peek(),
    MODO_PIANO_NORMAL: (item, ppq, ajuste) => void reproducao.onTapTileGravacao(item, ppq, ajuste),
  }
  const painel = tela.pc
  if (!painel) return
  painel.ligarComandos({ transporte })
  const vnBasePlate = computed(() => painel.plate.getY() + painel.plate.getAlturaBaixaria())
  tela.vnVistaTransporte.value = () => (
    <BtnsPlayRecBarraTopWidget
      transporte={transporte}
      painel={painel}
      vnBasePlate={vnBasePlate}
      vnIsOculto={layout.vnIsTirandoScreenshot}
    />
  )
  // A hidden page can't keep time.
  document.addEventListener('visibilitychange', () => {
    // Only hiding acts here; a page that becomes visible again stays paused.
    if (document.visibilityState === 'hidden') reproducao.reprodutorSons.pausar()
  })
  // Comes last, when the transport is linked to the panel and its buttons have a view.
  transporte.oferecerRascunho()
}

/** A recording may name a click that this version doesn't have. */
function getArquivoClique(te: string, tipoTempo: number): string | null {
  // Silence and unknown names both end as null, and the check stands before fromString so that an
  // unknown name never gets there.
  if (te === 'Silencioso' || !TipoEfeitoSonoroMetronomo.values.some(tipo => tipo === te)) return null
  return new EfeitoSonoroMetronomo(TipoEfeitoSonoroMetronomo.fromString(te)).getFileName(tipoTempo as TipoTempo)
}
