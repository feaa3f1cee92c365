/*
 * Builds the playing area above the keyboard: a header with controls, title and score, the hand, a
 * canvas for the notes, and the demonstration panel while it is showing. The components read
 * signals of jogo and its licoes during rendering, so a change renders them again. The canvas
 * works apart from that: effects measure the scene and extend a drawing deadline, and a frame
 * callback paints while the notes run or the deadline has not passed.
 */
import './PainelNotasCadentes.css'
import { effect } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { quadrosDaJanela } from '../../foundation/ClockDrivenAdapterAnimDateTime'
import { corParaCss } from '../../foundation/cores'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import { AnimatedFlipCounter } from '../../ui/AnimatedFlipCounter'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import { ControlesPainel } from './ControlesPainel'
import { getAttrsByMult } from './EfeitosJogo'
import { HandNumDedosWidget } from './HandNumDedos'
import type { JogoNaTela } from './JogoNaTela'
import { MetronomoVelocidadeAtualWidget } from './MetronomoVelocidadeAtual'
import { PainelDemonstracaoExecucaoAprenderWidget } from './PainelDemonstracao'
import { ALTURA_LINHA, PintorNotasCadentes } from './PintorNotasCadentes'

const MODULO_ARPEJOS = 3
/** Effects and fading notes are over after this. */
const MS_EFEITOS = 1200

/** What is being played, in one line. */
function getTituloPainel(execucao: ExecucaoAprender): string {
  const { isMusicas, isAcordes, isExerciciosAgilidade, modulo } = execucao.getModalidade()
  const nome = execucao.getNomeUI()
  if (isMusicas || isAcordes || (isExerciciosAgilidade && modulo === MODULO_ARPEJOS)) return nome
  return `${nome} - ${execucao.getDescricaoCurta(false)}`
}

/** The stage of a run, from the top of the screen to the keys. */
export function PainelNotasCadentesWidget({ jogo }: { jogo: JogoNaTela }) {
  const { licoes } = jogo
  const execucao = licoes.vnExecucaoAtual.value
  // vnAltura ends ALTURA_LINHA above the keyboard's top, so the section adds it back to reach down
  // to the keys.
  const altura = jogo.vnAltura.value
  const isMusicas = execucao?.isMusicas ?? false
  const isGrande = isTela7Mais()
  const k = isGrande ? 1.3 : 1
  const mao = isGrande ? { width: 150, height: Math.min(170, altura) } : { width: 100, height: Math.min(112, altura - 8) }
  return (
    <section class="notas-cadentes" style={{ height: `${altura + ALTURA_LINHA}px`, '--k': k }} onPointerDown={e => e.stopPropagation()}>
      <span class="notas-cadentes__marca">{Strings.nomeAppAtual}</span>
      {!isMusicas && (
        <div class="notas-cadentes__mao">
          <HandNumDedosWidget notas={licoes.vnJogo.value?.vnNotasCabeca.value ?? []} tamanho={mao} getNome={jogo.getNomeTecla} />
        </div>
      )}
      <header class="notas-cadentes__topo">
        <ControlesPainel jogo={jogo} k={k} />
        <h1>{execucao && getTituloPainel(execucao)}</h1>
        <div class="notas-cadentes__placar">
          {!isMusicas && (
            <MetronomoVelocidadeAtualWidget
              tamanho={22 * k}
              velocidade={licoes.vnVelocidadeAtual.value}
              dificuldade={licoes.preferencias.vnDificuldade.value}
              vnTick={licoes.vnTickMetronomo}
            />
          )}
          <Placar jogo={jogo} />
        </div>
      </header>
      <TelaNotas jogo={jogo} />
      {licoes.demonstracao.vnIsExibindo.value && <PainelDemonstracaoExecucaoAprenderWidget jogo={jogo} />}
    </section>
  )
}

function Placar({ jogo }: { jogo: JogoNaTela }) {
  const { vnClassificacaoAtual, vnMultiplicadorPontos } = jogo.licoes.placar
  // Also the key of the badge, so a new multiplier mounts a fresh element; at 1 there is no badge.
  const multiplicador = vnMultiplicadorPontos.value
  // Undefined until there is a classification, which hides the counter; a score of 0 is shown.
  const pontos = vnClassificacaoAtual.value?.valores.numPontos
  const { cor, brilho } = getAttrsByMult(multiplicador)
  return (
    <div class="notas-cadentes__pontos">
      {multiplicador > 1 && (
        <b
          key={multiplicador}
          style={{ color: corParaCss(cor), textShadow: `0 0 14px ${corParaCss(brilho)}, 0 0 4px ${corParaCss(brilho)}` }}
        >
          x{multiplicador}
        </b>
      )}
      {pontos !== undefined && <AnimatedFlipCounter value={pontos} duration={300} />}
    </div>
  )
}

/** The canvas on which the notes fall. It draws while something moves. */
function TelaNotas({ jogo }: { jogo: JogoNaTela }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  useLayoutEffect(() => {
    const ctx = canvas.current?.getContext('2d')
    if (!ctx) return
    const { licoes, teclado, efeitos } = jogo
    const pintor = new PintorNotasCadentes(ctx, teclado, efeitos)
    efeitos.limpar()
    let ativoAte = 0
    // Pushes the deadline on: a call at 5000 ms keeps the canvas painting until 6200, unless a
    // later one extends it.
    const acordar = () => {
      ativoAte = performance.now() + MS_EFEITOS
    }
    licoes.ouvintesEfeitos.add(acordar)
    // Each entry stops something, and the cleanup calls them in turn when the component goes or
    // jogo changes.
    const parares = [
      effect(() => {
        // The effect runs at once, so the painter has its measures before the first frame, and
        // again when a signal read by montarCena changes.
        pintor.medir(jogo.montarCena())
        acordar()
      }),
      effect(() => {
        // Read for the subscription alone: a change of the keyboard's offset, the run or its
        // motion has to wake the canvas.
        void teclado.deltaXSonorizador
        void licoes.vnJogo.value?.vnIsAndando.value
        acordar()
      }),
      effect(() => {
        // getRotulo reads this preference with peek, so the measuring effect does not follow it;
        // this one does, and has the painter forget its labels.
        void licoes.preferencias.vnIsExibindoNotasNosCirculos.value
        void teclado.tipoNotacao
        pintor.esquecerRotulos()
        acordar()
      }),
      quadrosDaJanela(() => {
        // peek suffices in a frame callback, which subscribes to nothing. After the notes stop,
        // painting goes on until the deadline so that effects can finish.
        const notas = licoes.vnJogo.peek()
        if (notas?.vnIsAndando.peek() || performance.now() < ativoAte) pintor.pintar(notas)
      }),
      () => licoes.ouvintesEfeitos.delete(acordar),
    ]
    return () => {
      for (const parar of parares) parar()
    }
  }, [jogo])
  return <canvas ref={canvas} class="notas-cadentes__tela" />
}
