import type { Microssegundos } from '../../foundation/unidades'
import type { ArquivoSom } from '../../recording/ArquivoSom'
import { GravadorSons } from '../../recording/GravadorSons'
import { NoteValue } from '../../sound/NoteValue'
import type { Celula } from './NotaGeradora'

/** What the recorder notes as the maker of a note. */
const ORIGEM_LICAO = 4
/** A note sounds for this share of its beat, so that the next one can be heard to begin. */
const PARTE_SOANDO = 0.8
const MAX_REPETICOES = 101

export interface OpcoesLicao {
  readonly nome: string
  readonly bpm: number
  /** The cells are repeated until so much time is filled. */
  readonly duracao: Microssegundos
  readonly isRightHand: boolean
}

/** Writes cells one after another, and all of them again, as a file that players and lessons read. */
export function escreverLicao(celulas: readonly Celula[], { nome, bpm, duracao, isRightHand }: OpcoesLicao): ArquivoSom {
  const batida = Math.trunc((60 / bpm) * 1e6)
  const soando = Math.round(batida * PARTE_SOANDO)
  const gravador = new GravadorSons()
  gravador.iniciarGravacao(JSON.stringify({ bpmInicial: bpm, numTempos: 4, numSubdivisoes: 1 }))
  let agora: Microssegundos = 0
  let serie = 0
  for (let volta = 0; volta < MAX_REPETICOES && (volta === 0 || agora < duracao); volta++)
    for (const celula of celulas)
      celula.forEach((passo, i) => {
        passo.forEach((nota, j) => {
          const noteValue = NoteValue.gerar('TECLADO', nota.numeroBotao, ++serie)
          const noteOn = gravador.gravarEventoNoteOn(true, noteValue, ORIGEM_LICAO, 1, 0, {
            tsUsCustomizado: agora,
            numDedo: nota.numDedo,
            isPrimeiraNotaCelula: i === 0 && j === 0,
            isUltNotaOitava: nota.isUltNotaOitava,
          })
          noteOn.notaGeradora = nota
          noteOn.isRightHand = isRightHand
          gravador.gravarEventoNoteOff(true, noteValue, ORIGEM_LICAO, { tsUsCustomizado: agora + soando })
        })
        agora += batida
      })
  const arquivo = gravador.encerrarGravacao(agora)
  gravador.dispose()
  arquivo.header.nome = nome
  return arquivo
}
