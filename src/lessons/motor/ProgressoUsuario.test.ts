/*
 * Checks the lesson progress from a single grade up to the stored file. The first group feeds
 * counts of notes into a record and compares grade and stars. The second adds records to a
 * `ProgressoUsuario` and looks at what they unlock and how many stars they give. The last runs the
 * real `ArquivoProgresso` on an in-memory disk, where several tabs share the files and one lock
 * but each has its own progress.
 */
import { computed } from '@preact/signals'
import { describe, expect, it } from 'vitest'
import { TipoAcordeLicoes } from '../../accompaniment/TipoAcordeLicoes'
import { RepositoriosLicoes } from '../conteudo/RepositoriosLicoes'
import { ArquivoProgresso, type Trava } from './ArquivoProgresso'
import { ClassificacaoExecucao } from './ClassificacaoExecucao'
import { ProgressoUsuario } from './ProgressoUsuario'
import type { TipoDificuldade } from './TipoDificuldade'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'

const { ESCALAS, ACORDES, MUSICAS, EXERCICIOS_AGILIDADE_MOD_1 } = TipoModalidadeAprender
/**
 * One set of lessons serves all tests here, because what has been played is kept in each
 * `ProgressoUsuario` and not in the lessons.
 */
const repositorios = new RepositoriosLicoes(() => 'C')

/**
 * Makes a finished record with a grade set by hand, so a test can choose its stars without
 * counting notes. The points follow from the grade: 0.5 gives 50.
 */
function classificar(modalidade: TipoModalidadeAprender, id: string, nota: number, dificuldade: TipoDificuldade = 'INICIANTE') {
  return ClassificacaoExecucao.zero(dificuldade, id, modalidade).clonar({ nota, numPontos: Math.round(nota * 100) })
}

describe('a grade', () => {
  // Each row holds a name, the counts that differ from zero, the grade and the stars. The
  // fractions 0.8 / 1.8 (about 0.44) and 0.5 / 1.8 (about 0.28) fall on either side of the step
  // from two stars to one. A run without notes must give 0 and not NaN, and still gets one star.
  it.each([
    ['flawless', { TN: 10, CPA: 10, CMP: 10, TNC: 10, CMS: 10 }, 1, 3],
    ['all good, none held', { TN: 10, CPN: 10, TNC: 10, CMS: 10 }, 0.8 / 1.8, 2],
    ['more hits than notes', { TN: 10, CPA: 11 }, 0.5 / 1.8, 1],
    ['no notes', {}, 0, 1],
  ])('%s', (_, { TN = 0, CPA = 0, CPN = 0, CMP = 0, TNC = 0, CMS = 0 }: Record<string, number>, nota, estrelas) => {
    // The grade of 0 passed in is a mere start: `calcularNota` has to replace it from the counts.
    const c = classificar(ESCALAS, 'x', 0)
      .clonar({
        numTotalNotasExecucaoAprender: TN,
        numNotasCertasPrecisaoAlta: CPA,
        numNotasCertasPrecisaoNormal: CPN,
        numNotasMantidasPressionadasCertas: CMP,
        numTotalNotasComCaudaNaExecucaoAprender: TNC,
        numNotasMaiorSequenciaNotasCertas: CMS,
      })
      .calcularNota()
    // Compared with a tolerance, since the expected fractions are not exact in floating point.
    expect(c.nota).toBeCloseTo(nota, 9)
    expect(c.numEstrelas).toBe(estrelas)
  })
})

describe('progress', () => {
  it('opens a scale stage by stage, and an exercise module one stage at a time', () => {
    const p = new ProgressoUsuario(repositorios)
    const [primeiro] = repositorios.get(ESCALAS).lGruposExecucoes
    // A function and not a list, so that each call asks for the states again after progress was
    // added.
    const estados = () => primeiro?.lExecucoes.map(e => p.calcularEstadoDisponibilidadeRuntime('INICIANTE', e).tipoEstadoDisp)
    expect(estados()).toEqual(['LIBERADO_JOGAR_IMEDIATAMENTE', 'BLOQUEADO_DEVE_CONCLUIR_CABECA', 'BLOQUEADO_DEVE_CONCLUIR_CABECA'])
    p.addProgresso(classificar(ESCALAS, primeiro?.lExecucoes[0]?.id ?? '', 0.5))
    // Finishing the first stage moves the head of the chain by one; the third stage stays locked
    // behind the second.
    expect(estados()).toEqual(['CONCLUIDO', 'LIBERADO_JOGAR_IMEDIATAMENTE', 'BLOQUEADO_DEVE_CONCLUIR_CABECA'])
    // A list that shows stars is drawn anew by the next one.
    const vnEstrelas = computed(() => p.getNumEstrelasConseguidas('INICIANTE', ESCALAS)[0])
    // The grade 0.5 is worth two stars. This first read also makes the computed value follow the
    // progress.
    expect(vnEstrelas.value).toBe(2)
    p.addProgresso(classificar(ESCALAS, primeiro?.lExecucoes[1]?.id ?? '', 0.9))
    // The second stage brings three more, 2 + 3 = 5. An unchanged 2 would mean that the change was
    // not signalled.
    expect(vnEstrelas.value).toBe(5)
    const exercicios = repositorios.get(EXERCICIOS_AGILIDADE_MOD_1).lExecucoesOrdendas
    const livres = exercicios.filter(
      e => p.calcularEstadoDisponibilidadeRuntime('INICIANTE', e).tipoEstadoDisp === 'LIBERADO_JOGAR_IMEDIATAMENTE',
    )
    // Exercises form one chain across the whole module, so a single stage is open, whereas scales
    // have a head in each group.
    expect(livres.map(e => e.id)).toEqual(['etapa_1;exercicio_1_modulo1'])
  })

  it('opens the hard songs when every song of ours is finished, whatever else was played', () => {
    const p = new ProgressoUsuario(repositorios)
    // Holds back one song, the first of the list in spite of the name `ultima`, to be finished at
    // the end.
    const [ultima, ...musicas] = repositorios.get(MUSICAS).lExecucoesOrdendas
    for (const { id } of musicas) p.addProgresso(classificar(MUSICAS, id, 0.5))
    // The id of a song that the player opened is not in the repository's list, so this record must
    // neither replace the missing song nor add stars.
    p.addProgresso(classificar(MUSICAS, 'etapa_2;musica_aberta/Jingle Bells_TOCADA_COMPLETA', 1))
    expect(p.checkIsDificuldadeLiberada('INTERMEDIARIO', MUSICAS)).toBe(false)
    // Each finished song has two stars. The possible ones count the held-back song too, at three
    // stars a song, and leave out the opened one.
    expect(p.getNumEstrelasConseguidas('INICIANTE', MUSICAS)).toEqual([musicas.length * 2, (musicas.length + 1) * 3])
    p.addProgresso(classificar(MUSICAS, ultima?.id ?? '', 0.5))
    expect(p.checkIsDificuldadeLiberada('INTERMEDIARIO', MUSICAS)).toBe(true)
  })

  it('counts the stars of one kind of chord', () => {
    const p = new ProgressoUsuario(repositorios)
    p.addProgresso(classificar(ACORDES, 'etapa_1;acorde_MENOR_C_modulo1', 0.2))
    p.addProgresso(classificar(ACORDES, 'etapa_2;acorde_MENOR_C_modulo1', 0.9))
    p.addProgresso(classificar(ACORDES, 'etapa_1;acorde_MAIOR_C_modulo1', 0.9))
    // The two minor stages give 1 + 3 = 4 stars and the major one is left out. The 108 possible
    // stars are 36 minor stages of three each.
    expect(p.getNumEstrelasConseguidas('INICIANTE', ACORDES, { tipoAcorde: TipoAcordeLicoes.MENOR })).toEqual([4, 108])
  })
})

/** Files in memory, and one lock for all who use them. */
function criarDisco() {
  const arquivos = new Map<string, string>()
  let fila = Promise.resolve()
  const trava: Trava = tarefa => {
    // Each task starts when the one before it has settled, so reading and writing of two tabs
    // cannot interleave.
    const feita = fila.then(tarefa)
    // The queue goes on from a promise that swallows the failure, else one failed task would keep
    // all later ones from running. The caller still gets `feita`, with its error.
    fila = feita.catch(() => {})
    return feita
  }
  // A tab has its own progress and file object; only the map of files and the lock are shared.
  const abrirAba = () => {
    const progresso = new ProgressoUsuario(repositorios)
    const arquivo = new ArquivoProgresso(
      {
        existe: async (pasta, nome) => arquivos.has(`${pasta}/${nome}`),
        lerTexto: async (pasta, nome) => arquivos.get(`${pasta}/${nome}`) ?? '',
        escrever: async (pasta, nome, dados) => void arquivos.set(`${pasta}/${nome}`, dados as string),
      },
      trava,
    )
    return { progresso, carregar: () => arquivo.carregar(progresso), salvar: () => arquivo.salvar(progresso) }
  }
  return { arquivos, abrirAba }
}
const ARQUIVO = '/progress_learn/user1_progress_learn.json'

describe('the progress file', () => {
  it('keeps what two tabs have earned, each time the better one', async () => {
    const { abrirAba, arquivos } = criarDisco()
    const [a, b, depois] = [abrirAba(), abrirAba(), abrirAba()]
    a.progresso.addProgresso(classificar(ESCALAS, 'x', 0.123456789))
    a.progresso.addProgresso(classificar(MUSICAS, 'y', 0.9))
    b.progresso.addProgresso(classificar(ESCALAS, 'x', 0.8))
    b.progresso.addProgresso(classificar(MUSICAS, 'y', 0.4, 'INTERMEDIARIO'))
    // Both saves are asked for at once. The second to run has to merge what the first has written,
    // or the first tab's records would be lost.
    await Promise.all([a.salvar(), b.salvar()])
    await depois.carregar()
    // Tab a had 0.123456789 for the same stage, so the better 0.8 of tab b stays.
    expect(depois.progresso.getClassificacao('INICIANTE', 'x', ESCALAS)?.nota).toBe(0.8)
    expect(depois.progresso.getClassificacao('INICIANTE', 'y', MUSICAS)?.nota).toBe(0.9)
    // The same id at two difficulties makes two records: the 0.4 here doesn't touch the 0.9 above.
    expect(depois.progresso.getClassificacao('INTERMEDIARIO', 'y', MUSICAS)?.nota).toBe(0.4)
    // Eight modalities at two difficulties make 16 members, those without records included.
    expect(Object.keys(JSON.parse(arquivos.get(ARQUIVO) ?? ''))).toHaveLength(16)
  })

  it('saves what can be read of a damaged file, and puts the file itself aside', async () => {
    const { abrirAba, arquivos } = criarDisco()
    const antes = abrirAba()
    antes.progresso.addProgresso(classificar(ESCALAS, 'boa', 0.5))
    antes.progresso.addProgresso(classificar(ESCALAS, 'ruim', 0.5))
    await antes.salvar()
    // The text stays valid JSON, but one record now has a number for its id. That tests the loss
    // of a single record, not of the whole file.
    const danificado = (arquivos.get(ARQUIVO) ?? '').replace('"id":"ruim"', '"id":7')
    arquivos.set(ARQUIVO, danificado)
    const depois = abrirAba()
    await depois.carregar()
    await depois.salvar()
    expect([...depois.progresso.getMapClassificacao('INICIANTE', ESCALAS).keys()]).toEqual(['boa'])
    // A Map lists its keys in order of insertion, and writing an existing key again keeps its
    // place. So the progress file comes first and the copy second.
    expect([...arquivos.keys()]).toEqual([ARQUIVO, '/progress_learn/damaged_1_user1_progress_learn.json'])
    expect([...arquivos.values()][1]).toBe(danificado)
    // Cut off in the middle, this text can't be parsed at all. Loading alone must put it aside,
    // under the next number, without overwriting the first copy.
    arquivos.set(ARQUIVO, '{"mClass')
    await abrirAba().carregar()
    expect(arquivos.get('/progress_learn/damaged_2_user1_progress_learn.json')).toBe('{"mClass')
  })
})
