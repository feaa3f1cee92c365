/*
 * Covers a halted run with a pause screen, in a full form with title and buttons or a light one
 * with the heading alone. The outer widget decides from two signals of licoes whether there is a
 * pause at all, and the inner one lays it out. Nothing is decided here about the run itself: the
 * buttons call licoes to restart, resume or leave, and the screen goes away when its signals
 * change.
 */
import './TelaPauseGamePlay.css'
import { useState } from 'preact/hooks'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import { TipoVelocidadeExecucao } from '../motor/TipoVelocidadeExecucao'
import { BtnEstiloLicoesWidget } from '../telas/BtnEstiloLicoes'
import { MetronomoVelocidadeAtualWidget } from './MetronomoVelocidadeAtual'

/**
 * Alpha in the top byte, then red, green and blue.
 */
const VERMELHO = 0xfff44336

/** Shown while a run stands still. Over a dialog's pause there are no buttons: closing the dialog goes on. */
export function TelaPauseGamePlayWidget({ licoes }: { licoes: GerenciadorLicoes }) {
  // Both conditions are needed: with no active run the game stands still too, but there is nothing
  // to resume.
  const isPausado = licoes.vnIsExecucaoAtiva.value && !licoes.vnIsGamePlayAtivo.value
  return isPausado ? <Pausa licoes={licoes} /> : null
}

/**
 * Mounted anew for each pause, since the widget above renders null in between.
 */
function Pausa({ licoes }: { licoes: GerenciadorLicoes }) {
  const isCheia = licoes.vnIsTelaPauseFull.value
  const execucao = licoes.vnExecucaoAtual.value
  const velocidade = licoes.vnVelocidadeAtual.value
  const dificuldade = licoes.preferencias.vnDificuldade.value
  // The function runs only at mounting, so the scale stays the same for as long as this pause is
  // shown.
  const [s] = useState(() => (isTela7Mais() ? 1.4 : 1))
  // 50, or 70 on the larger screens; icons and fonts grow by the same factor.
  const altura = 50 * s
  // Spread first into each button, so that props written after it win.
  const comum = {
    height: altura,
    fontSize: 18 * s,
    widthWrapContent: true,
    usarScaleAnimAoInvesDeRipple: true,
    forcarIcnsJuntosAoTit: true,
  }
  // Songs show their name alone; exercises add the speed in words and its bpm, which depends on
  // the difficulty as well. Without a run the value is null and the paragraph stays empty.
  const titulo =
    execucao &&
    (execucao.isMusicas
      ? execucao.getNomeUI()
      : `${execucao.getNomeUI()} - ${Strings.labelVelocidade}: ${TipoVelocidadeExecucao.getNomeUI(velocidade).toLowerCase()} (${TipoVelocidadeExecucao.getBPM(velocidade, dificuldade)} bpm)`)
  // The stylesheet receives the scale as --s. Restart and leave ask for a 2000 ms guard against
  // double taps; resuming doesn't. The speed shown beside them, like the missing refresh icon,
  // depends on velocidade not being LENTA.
  return (
    <section class={`pausa ${isCheia ? '' : 'pausa--leve'}`} style={{ '--s': s }}>
      {isCheia && <p class="pausa__titulo">{titulo}</p>}
      <h2>{Strings.labelPausarTelaPreparacao}</h2>
      {isCheia && (
        <div class="pausa__botoes">
          <BtnEstiloLicoesWidget
            {...comum}
            tit={Strings.labelReiniciar.toUpperCase()}
            btnFillColor={0x55000000}
            icnsEsq={
              velocidade === 'LENTA'
                ? [new IconHolder('refresh', { icnSize: 24 * s, icnSizeContainer: { width: 32 * s, height: 32 * s } })]
                : []
            }
            paddingTile={{ left: 14, right: 20 }}
            msTimerEvitarDuploClique={2000}
            onTap={() => void licoes.reiniciarExecucaoAtualV2(false, false, true)}
          />
          <BtnEstiloLicoesWidget
            {...comum}
            isSelecionado
            tit={Strings.labelContinuarResumir.toUpperCase()}
            icnsEsq={[new IconHolder('play', { icnSize: altura * 0.6, icnSizeContainer: { width: altura * 0.8, height: altura } })]}
            paddingTile={{ left: 12, right: 26 }}
            onTap={() => licoes.resumirGamePlay()}
          />
          <BtnEstiloLicoesWidget
            {...comum}
            tit={Strings.labelDesistirTelaPauseGameplay}
            btnFillColor={0x54000000}
            icnsEsq={[
              new IconHolder('close', { icnSize: 24 * s, icnColor: VERMELHO, icnSizeContainer: { width: 32 * s, height: 32 * s } }),
            ]}
            paddingTile={{ left: 14, right: 20 }}
            msTimerEvitarDuploClique={2000}
            onTap={() => licoes.onTapExitGameplay()}
          />
          {velocidade !== 'LENTA' && (
            <div class="pausa__desde">
              <b>{Strings.labelAPartirDeTelaPause}</b>
              <MetronomoVelocidadeAtualWidget tamanho={22} velocidade={velocidade} dificuldade={dificuldade} />
            </div>
          )}
        </div>
      )}
    </section>
  )
}
