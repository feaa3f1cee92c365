/*
 * Stacks the layers of a lesson: lit keys, falling notes, final points, and the pause and
 * preparation screens. It draws nothing unless learning mode is running or a lesson session is
 * active. While an exercise is active the falling notes fill the space above the keyboard;
 * otherwise a plain background of the keyboard's top offset takes their place. A demonstration
 * adds a hand and takes the finger numbers off the keys.
 */
import './CamadasLicoes.css'
import { MaoSobreTeclas } from './HandNumDedos'
import type { JogoNaTela } from './JogoNaTela'
import { PainelNotasCadentesWidget } from './PainelNotasCadentes'
import { PontosFinais } from './PontosFinais'
import { RealceTeclas } from './RealceTeclas'
import { TelaPauseGamePlayWidget } from './TelaPauseGamePlay'
import { TelaPreparacaoIniciarGamePlayWidget } from './TelaPreparacaoIniciarGamePlay'

/** Everything that a lesson lays over the instrument. */
export function CamadasLicoes({ jogo }: { jogo: JogoNaTela }) {
  const { licoes, teclado, tela } = jogo
  if (!licoes.vnIsExecutandoModoAprendizagem.value && !licoes.vnIsSessaoLicaoAtiva.value) return null
  const isDemo = licoes.demonstracao.vnIsExibindo.value
  const isAtiva = licoes.vnIsExecucaoAtiva.value
  const notas = isAtiva ? jogo.vnNotasAcesas.value : []
  // The keys call for the player when a game is on but not moving. The comparison with false
  // matters: without a game the value is undefined, which must not count as standing still.
  const isChamando = !isDemo && licoes.vnIsGamePlayAtivo.value && licoes.vnJogo.value?.vnIsAndando.value === false
  return (
    <div class="camadas-licoes">
      {isAtiva && (
        <RealceTeclas
          teclado={teclado}
          notas={notas}
          isComDedos={!isDemo && !licoes.vnExecucaoAtual.value?.isMusicas}
          isChamando={isChamando}
        />
      )}
      {isDemo && <MaoSobreTeclas notas={notas} teclado={teclado} />}
      {isAtiva ? <PainelNotasCadentesWidget jogo={jogo} /> : <div class="fundo-licoes" style={{ height: `${teclado.topoNaTela}px` }} />}
      {licoes.vnIsAnimFinalizarGameplay.value && <PontosFinais licoes={licoes} sons={tela.gerenciadorAudio.sonsInterface} />}
      <TelaPauseGamePlayWidget licoes={licoes} />
      <TelaPreparacaoIniciarGamePlayWidget state={jogo.preparacao} />
    </div>
  )
}
