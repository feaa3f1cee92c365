/*
 * Plays whole lessons through GerenciadorLicoes with stub services, fake timers and a simulated
 * player. montar() wires them up: on each frame the game moves on first, then the player presses
 * or lets go of whatever has reached the line, through the listener that the manager registered.
 * Screens and saves write into one diary, so a test can check what happened and in which order.
 * Time passes only through passar().
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { agoraUs } from '../../foundation/relogio'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import type { ClassificacaoExecucao } from './ClassificacaoExecucao'
import { DemonstracaoExecucao } from './DemonstracaoExecucao'
import type { ExecucaoAprender } from './ExecucaoAprender'
import { GerenciadorLicoes } from './GerenciadorLicoes'
import { PreferenciasLicoes } from './PreferenciasLicoes'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'

const ESCALA = 'etapa_1;escala_MAIOR_NATURAL_C'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/** The lessons with a player who hits every note as long as `isTocando` is set. */
function montar({ isPreparacaoImediata = true } = {}) {
  type Ouvinte = (numero: number, isPressed: boolean, instante: number) => void
  // Null until the falling notes begin and again once the run is let go, so late presses of the
  // simulated player reach nobody.
  let tecla: Ouvinte | null = null
  const diario: string[] = []
  const resultados: ClassificacaoExecucao[] = []
  const estado = { isTocando: true, isOculta: false }
  const teclas = ['onReproducaoIniciada', 'onEvento', 'onReproducaoParada', 'onReproducaoPausada', 'onReproducaoResumida']
  const licoes = new GerenciadorLicoes({
    repositorios: new RepositoriosLicoes(() => 'C'),
    preferencias: new PreferenciasLicoes(),
    arquivoProgresso: { carregar: async () => {}, salvar: async () => void diario.push('salvo') },
    modo: { set: async () => {}, vnIsAtivo: signal(false) },
    teclado: {
      ajustarLayoutExecucao: async () => {},
      mostrarTeclas: () => {},
      acompanharJanela: () => () => {},
      rolarParaNotas: () => {},
      ouvirTeclas: ouvinte => {
        tecla = ouvinte
        return () => {
          tecla = null
        }
      },
      // At LENTA a note falls 0.0001 pixels per microsecond, so 300 pixels take 3 seconds and half
      // of a 44-pixel head takes 220 ms.
      getAlturaPainel: () => 300,
      getTamCirculoInner: () => 44,
      getNumTeclasBrancasNaTela: () => 12,
    },
    demonstracao: new DemonstracaoExecucao({
      relogio: agoraUs,
      teclas: Object.fromEntries(teclas.map(nome => [nome, () => {}])) as never,
      agenda: { marcar: (_, acao) => acao(), limpar: () => {} },
    }),
    tick: { carregar: async () => {}, agendar: () => () => {} },
    lerAsset: async () => {
      throw new Error('offline')
    },
    isPaginaOculta: () => estado.isOculta,
    quadros: callback => {
      const id = setInterval(() => {
        callback()
        tocar()
      }, 16)
      return () => clearInterval(id)
    },
  })
  const tocar = () => {
    const jogo = licoes.vnJogo.peek()
    if (!jogo || !estado.isTocando) return
    for (const nota of [...jogo.notasNaTela]) {
      const altura = (momento: number) => jogo.getAlturaNaQueda(momento)
      // Height 1 is the touch line. A pending note is pressed in the first frame that finds its
      // start there, a hit one is let go when its end arrives. The else keeps both from happening
      // to one note in the same frame.
      if (nota.isPendente && altura(nota.inicio) >= 1) tecla?.(nota.numeroBotao, true, agoraUs())
      else if (nota.aparencia === 'ACERTOU' && altura(nota.fim) >= 1) tecla?.(nota.numeroBotao, false, agoraUs())
    }
  }
  // iniciar() passes null for the demonstration, which leaves it to this setting. If it were true,
  // a LENTA run would stop there and wait for someone to close it.
  licoes.preferencias.isMostrarDemoNaAbertura = () => false
  licoes.telas = {
    exibirPreparacao: (_, sinal) => {
      diario.push(`preparar ${licoes.vnVelocidadeAtual.peek()}`)
      if (isPreparacaoImediata) return Promise.resolve()
      // This countdown ends only when the run is given up, which keeps the run in that phase
      // however long a test waits.
      return new Promise(ok => sinal.addEventListener('abort', () => ok()))
    },
    exibirClassificacao: media => {
      diario.push('resultado')
      resultados.push(media)
    },
    exibirDialogModoAprendizagem: idxPage => void diario.push(`lista ${idxPage}`),
    ocultarDialogModoAprendizagem: () => {},
  }
  const escala = licoes.repositorios.get(TipoModalidadeAprender.ESCALAS).getExecucaoAprenderById(ESCALA) as ExecucaoAprender
  return { licoes, diario, resultados, estado, escala, iniciar: () => licoes.iniciarExecucaoV2(true, escala, null, true, 'LENTA') }
}

/**
 * The async variant settles promises between timers. Starting a run awaits several of them before
 * the first frame is set up.
 */
const passar = (segundos: number) => vi.advanceTimersByTimeAsync(segundos * 1000)

it('plays a stage at three speeds, then grades, stores and shows them as one', async () => {
  const { licoes, diario, resultados, iniciar, escala } = montar()
  await iniciar()
  await passar(75)
  expect(licoes.vnVelocidadeAtual.peek()).toBe('NORMAL')
  // A single speed leaves nothing in the progress: grades are kept per speed until RAPIDA is done.
  expect([diario.includes('salvo'), licoes.isConcluida(escala)]).toEqual([false, false])
  await passar(150)
  expect(diario).toEqual(['preparar LENTA', 'preparar NORMAL', 'preparar RAPIDA', 'salvo', 'resultado'])
  expect(resultados.map(r => [r.id, r.nota, r.numEstrelas])).toEqual([[ESCALA, 1, 3]])
  expect([licoes.vnIsSessaoLicaoAtiva.peek(), licoes.isConcluida(escala)]).toEqual([false, true])
})

describe('what was left does not come back', () => {
  // The seconds pick the phase: the first countdown never ends by itself, 20 s lies among the
  // notes, and 70 s in the 3 seconds after the last one.
  it.each([
    ['in the countdown', 1, { isPreparacaoImediata: false }],
    ['among the notes', 20, {}],
    ['while the points show', 70, {}],
  ])('given up %s', async (_, segundos, opcoes) => {
    const { licoes, diario, iniciar } = montar(opcoes)
    void iniciar()
    await passar(segundos)
    if (segundos === 70) expect(licoes.vnIsAnimFinalizarGameplay.peek()).toBe(true)
    licoes.onTapExitGameplay()
    // Long enough for the old run's delayed end to come due; its aborted signal must keep it from
    // grading or starting the next speed.
    await passar(200)
    expect(diario).toEqual(['preparar LENTA', 'lista 4'])
    expect([licoes.vnJogo.peek(), licoes.vnIsSessaoLicaoAtiva.peek(), licoes.placar.vnClassificacaoAtual.peek()]).toEqual([
      null,
      false,
      null,
    ])
  })
})

it('keeps the slower speeds when the last one is begun anew', async () => {
  const { licoes, resultados, iniciar } = montar()
  await iniciar()
  await passar(75)
  // NORMAL is the speed at this point. Beginning it anew keeps the LENTA grade, because only
  // another stage or LENTA itself clears the map.
  await licoes.reiniciarExecucaoAtualV2(false, false, true)
  await passar(150)
  // Seven notes to a cell and 45 cells over the three speeds make 315. Losing the LENTA grade
  // would leave its notes out.
  expect(resultados.map(r => r.valores.numTotalNotasExecucaoAprender)).toEqual([(11 + 15 + 19) * 7])
})

it('waits while the page is hidden, from the countdown on', async () => {
  const { licoes, estado, iniciar, diario } = montar()
  estado.isOculta = true
  await iniciar()
  await passar(300)
  expect(licoes.vnJogo.peek()?.getProgresso()).toBe(0)
  estado.isOculta = false
  licoes.resumirGamePlay()
  await passar(40)
  licoes.onBackground()
  await passar(300)
  licoes.resumirGamePlay()
  // 40 and 30 seconds of play add up to the 70 at which the points show; the 300 in between don't
  // count.
  await passar(30)
  expect(licoes.vnIsAnimFinalizarGameplay.peek()).toBe(true)
  expect(diario).toEqual(['preparar LENTA'])
})

it('shows the stage first, and again in the middle of the run, which waits', async () => {
  const { licoes, escala, diario } = montar()
  void licoes.iniciarExecucaoV2(true, escala, true, true, 'LENTA')
  await passar(3)
  const { demonstracao } = licoes
  expect([demonstracao.vnIsExibindo.peek(), demonstracao.vnCelula.peek().length, demonstracao.vnBpm.peek()]).toEqual([true, 7, 70])
  expect(demonstracao.vnNotasAtuais.peek()[0]?.noteOn.numDedo).toBe(3)
  demonstracao.tocarVizinhas(true)
  await passar(5)
  expect([demonstracao.vnNotasAtuais.peek()[0]?.noteOn.numDedo, demonstracao.reprodutor.vnEstado.peek()]).toEqual([1, 'PAUSADO'])
  expect(diario).toEqual([])
  demonstracao.fechar()
  await passar(10)
  const progresso = licoes.vnJogo.peek()?.getProgresso()
  void licoes.exibirDemonstracaoNoJogo()
  await passar(10)
  // The demonstration holds the game under its own pause reason, so ten seconds bring no progress.
  expect(licoes.vnJogo.peek()?.getProgresso()).toBe(progresso)
  demonstracao.fechar()
  await passar(1)
  expect(licoes.vnJogo.peek()?.getProgresso()).toBeGreaterThan(progresso ?? 1)
})

it('goes back to the list when a song can not be read', async () => {
  const { licoes, diario } = montar()
  const musica = new EtapaMusicaAprender({
    nome: () => 'x',
    fonte: { tipo: 'CATALOGO', asset: 'x' },
    tipoAutor: 'TANGO',
    popularidade: 0,
    cc: 'br',
  })
  await licoes.iniciarExecucaoV2(true, musica, null, true, 'LENTA')
  // The failed read becomes a null file, which ends the run before any countdown and opens the
  // list at the songs' page.
  expect(diario).toEqual(['lista 6'])
  expect(licoes.vnIsSessaoLicaoAtiva.peek()).toBe(false)
})
