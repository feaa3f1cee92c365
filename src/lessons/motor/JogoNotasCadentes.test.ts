/*
 * Checks the timing, points, waiting, pauses and ticks of JogoNotasCadentes on a clock that the
 * tests move by hand. jogar() writes a small lesson and returns its controls: press and soltar
 * first draw frames up to their time and then deliver the touch, so times must not go backwards.
 * Effects and ticks pile up in lists that are compared afterwards. The first step reaches the line
 * at 1500 ms, the next ones a second apart.
 */
import { describe, expect, it } from 'vitest'
import { escreverLicao } from '../conteudo/escreverLicao'
import { criarPasso, type TeclaEDedo } from '../conteudo/NotaGeradora'
import { ArquivoSomProcessadoNotasCadentes } from './ArquivoSomProcessadoNotasCadentes'
import { ClassificacaoExecucao } from './ClassificacaoExecucao'
import type { EfeitoGameplay } from './EfeitoGameplay'
import { JogoNotasCadentes } from './JogoNotasCadentes'
import { PlacarExecucao } from './PlacarExecucao'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'

const MS = 1000
const QUEDA = 1500 * MS
const MEIA_CABECA = 220 * MS

/** A run whose notes come one second apart and sound 800 ms. */
function jogar(passos: readonly (readonly number[])[], { isEspera = false }: { isEspera?: boolean } = {}) {
  // Below 2^53, so single microseconds stay exact, yet so far from zero that mixing clock time
  // with time since the start would show.
  let agora = 5e15
  const inicio = agora
  const placar = new PlacarExecucao()
  const efeitos: EfeitoGameplay[] = []
  const ticks: number[] = []
  const celula = passos.map(teclas => criarPasso(teclas.map((t): TeclaEDedo => [t, 1])))
  const arquivo = escreverLicao([celula], { nome: '', bpm: 60, duracao: 1, isRightHand: true })
  const processado = new ArquivoSomProcessadoNotasCadentes(arquivo, MEIA_CABECA, QUEDA)
  placar.iniciar(
    ClassificacaoExecucao.zero('INICIANTE', 'x', TipoModalidadeAprender.ESCALAS).clonar({
      numTotalNotasExecucaoAprender: processado.numTotalNotas,
      numTotalNotasComCaudaNaExecucaoAprender: processado.getNumTotalNotasComCauda(),
    }),
  )
  let numFins = 0
  const jogo = new JogoNotasCadentes(processado, {
    queda: QUEDA,
    meiaCabeca: MEIA_CABECA,
    isEspera,
    placar,
    emitir: e => efeitos.push(e),
    agendarTick: daquiA => {
      const em = agora + daquiA - inicio
      ticks.push(em)
      return () => void (em > agora - inicio && ticks.splice(ticks.indexOf(em), 1))
    },
    onTick: () => {},
    onFim: () => numFins++,
    agora: () => agora,
  })
  /** Draws frames until a time, in ms since the run began. */
  const ate = (ms: number) => {
    while (agora < inicio + ms * MS) {
      // The last frame is cut short to land exactly on the asked time. A time already reached
      // draws nothing, so several presses can share one moment.
      agora = Math.min(agora + 16 * MS, inicio + ms * MS)
      jogo.avancar()
    }
  }
  const toque = (ms: number) => inicio + ms * MS
  return {
    jogo,
    placar,
    efeitos,
    ticks,
    ate,
    press: (tecla: number, ms: number) => {
      ate(ms)
      jogo.onPressionou(tecla, toque(ms))
    },
    soltar: (tecla: number, ms: number) => {
      ate(ms)
      jogo.onSoltou(tecla, toque(ms))
    },
    toque,
    get valores() {
      const { valores } = placar.vnClassificacaoAtual.peek() as ClassificacaoExecucao
      const { numNotasCertasPrecisaoAlta: CPA, numNotasCertasPrecisaoNormal: CPN, numToquesErrados: TE, numNotasPerdidas: NP } = valores
      return { CPA, CPN, TE, NP, CMP: valores.numNotasMantidasPressionadasCertas, P: valores.numPontos }
    },
    get palavras() {
      return efeitos.flatMap(e => (e.tipo === 'ACAO_TOQUE' ? e.regiao : e.tipo === 'ERROU' ? 'ERROU' : []))
    },
    get numFins() {
      return numFins
    },
  }
}

describe('a press beside its note, which reaches the line after 1500 ms', () => {
  // The rows stand at the borders of the windows. From 600 ms before the line a press uses up the
  // note and loses it, from 200 ms before it is good, and from the line until half a head later,
  // at 1720, perfect. At 899 the note is not touched yet, so only a wrong press counts.
  it.each([
    [899, 'ERROU', { TE: 1 }],
    [900, 'PRESS_CEDO_DEMAIS', { NP: 1 }],
    [1299, 'PRESS_CEDO_DEMAIS', { NP: 1 }],
    [1300, 'PRESS_BOM', { CPN: 1, P: 10 }],
    [1499, 'PRESS_BOM', { CPN: 1, P: 10 }],
    [1500, 'PRESS_PERFEITO', { CPA: 1, P: 20 }],
    [1720, 'PRESS_PERFEITO', { CPA: 1, P: 20 }],
    [1721, 'PRESS_TARDE_DEMAIS', { NP: 1 }],
    [1820, 'PRESS_TARDE_DEMAIS', { NP: 1 }],
  ])('at %i ms is %s', (ms, palavra, contado) => {
    const j = jogar([[-20]])
    j.press(-20, ms)
    expect(j.palavras).toEqual([palavra])
    expect(j.valores).toEqual({ CPA: 0, CPN: 0, TE: 0, NP: 0, CMP: 0, P: 0, ...contado })
  })

  it('counts when the touch happened, not when the page heard of it', () => {
    const j = jogar([[-20]], { isEspera: true })
    j.ate(1900)
    // The page hears of the touch at 1900, after the run has stopped at 1720, but 1700 still lies
    // in the perfect window.
    j.jogo.onPressionou(-20, j.toque(1700))
    expect(j.palavras).toEqual(['PRESS_PERFEITO'])
    expect(j.jogo.vnIsAndando.peek()).toBe(true)
  })

  it('is for the next notes once its own are over', () => {
    const j = jogar([[-20], [-18]])
    // One millisecond past the first note's last window, and 79 before the second one's opens at
    // 1900: the press belongs to neither.
    j.press(-20, 1821)
    expect(j.palavras).toEqual(['ERROU'])
    j.ate(2501)
    expect(j.valores.NP).toBe(1)
  })
})

it('pays more for every fourth hit in a row', () => {
  const j = jogar(Array.from({ length: 17 }, () => [-20]))
  for (let i = 0; i < 17; i++) {
    j.press(-20, 1500 + i * 1000)
    j.soltar(-20, 1510 + i * 1000)
  }
  // Four hits each at 20, 40, 60 and 80 points make 800, and the seventeenth pays 100.
  expect(j.valores.P).toBe(900)
  expect(j.efeitos.flatMap(e => (e.tipo === 'NOVO_MULTIPLICADOR' ? e.multiplicador : []))).toEqual([2, 3, 4, 5])
})

it('rewards holding a note and letting it go with its end', () => {
  const j = jogar([[-20], [-18]])
  j.press(-20, 1500)
  j.soltar(-20, 2450)
  expect(j.valores).toMatchObject({ CMP: 1, P: 20 + 3 + 10 })
  j.press(-18, 2500)
  // This note ends at 3300, so letting go 201 ms early earns no second held note. The first ended
  // at 2300 and was still let go in time at 2450.
  j.soltar(-18, 3099)
  expect(j.valores.CMP).toBe(1)
  expect(j.jogo.notasNaTela.at(-1)?.aparencia).toBe('SOLTOU_TEMPO_ERRADO')
})

it('waits for the whole chord, whatever else is pressed', () => {
  const j = jogar([[-20, -16, -13], [-20]], { isEspera: true })
  j.ate(5000)
  expect(j.jogo.vnIsAndando.peek()).toBe(false)
  expect(j.jogo.getAlturaNaQueda(1500 * MS + MEIA_CABECA)).toBe(1)
  // -15 is no key of the chord and counts as wrong, while the other two are accepted but come too
  // late for points.
  for (const tecla of [-20, -15, -16]) j.press(tecla, 5000)
  expect(j.jogo.vnIsAndando.peek()).toBe(false)
  j.press(-13, 6000)
  expect(j.jogo.vnIsAndando.peek()).toBe(true)
  expect(j.valores).toMatchObject({ NP: 3, TE: 1, P: 0 })
  // The next note comes as far behind the chord as it always would have.
  j.press(-20, 6000 + 1000 - 220)
  expect(j.palavras.at(-1)).toBe('PRESS_PERFEITO')
})

it('goes on from the same place after a pause, also when it was waiting', () => {
  const j = jogar([[-20], [-18]], { isEspera: true })
  j.ate(1000)
  j.jogo.pausar('USUARIO')
  j.ate(11_000)
  j.jogo.resumir('USUARIO')
  // Ten seconds of pause move the arrival from 1500 to 11,500.
  j.press(-20, 11_500)
  expect(j.palavras).toEqual(['PRESS_PERFEITO'])
  j.ate(14_000)
  j.jogo.pausar('USUARIO')
  j.jogo.pausar('DEMONSTRACAO')
  j.jogo.resumir('USUARIO')
  j.jogo.resumir('DEMONSTRACAO')
  // Lifting both pauses does not lift the wait for the second note, which has been due since
  // 12,500.
  expect(j.jogo.vnIsAndando.peek()).toBe(false)
  j.press(-18, 15_000)
  expect(j.jogo.vnIsAndando.peek()).toBe(true)
})

it('ticks once for each beat, evenly, and not while it is held', () => {
  const j = jogar([[-20, -16], [-20], [-18], [-20]])
  j.ate(3550)
  j.jogo.pausar('USUARIO')
  j.ate(4000)
  j.jogo.resumir('USUARIO')
  j.ate(9000)
  // Each tick comes 100 ms after its step, and the chord gets just one. The pause from 3550 to
  // 4000 moves the third by 450 ms, from 3600 to 4050.
  expect(j.ticks.map(t => Math.round(t / MS))).toEqual([1600, 2600, 4050, 5050])
})

it('misses what nobody plays, and ends once, one fall behind the file', () => {
  const j = jogar([[-20, -16], [-18]])
  // Two one-second steps and a fall of 1500 ms put the end at 3500, so this is the last
  // millisecond before it.
  j.ate(3499)
  expect(j.numFins).toBe(0)
  j.ate(9000)
  expect([j.numFins, j.valores.NP, j.jogo.notasNaTela.length]).toEqual([1, 3, 0])
})
