import type { Microssegundos } from '../../foundation/unidades'
import { ArquivoSom, FAIXAS } from '../../recording/ArquivoSom'
import type { Evento } from '../../recording/eventos'
import { HeaderGravacao } from '../../recording/HeaderGravacao'
import { NoteValue } from '../../sound/NoteValue'
import type { Celula } from './NotaGeradora'
import type { NoteOnLicao } from './NoteOnLicao'

/** What recordings note as the maker of a lesson's notes. */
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

/** Writes cells one after another, and all of them again, as a file that players and lessons read. Steps are one beat apart. */
export function escreverLicao(celulas: readonly Celula[], { nome, bpm, duracao, isRightHand }: OpcoesLicao): ArquivoSom {
  const batida = Math.trunc((60 / bpm) * 1e6)
  const soando = Math.round(batida * PARTE_SOANDO)
  const trackId = FAIXAS.teclado
  const eventos: Evento[] = []
  let agora: Microssegundos = 0
  let serie = 0
  for (let volta = 0; volta < MAX_REPETICOES && (volta === 0 || agora < duracao); volta++)
    for (const celula of celulas)
      for (const passo of celula) {
        const valores = passo.map(nota => NoteValue.gerar('TECLADO', nota.numeroBotao, ++serie))
        const comum = { trackId, origem: ORIGEM_LICAO }
        passo.forEach((notaGeradora, i) => {
          const noteOn: NoteOnLicao = {
            ...comum,
            tipo: 'NoteOn',
            timestamp: agora,
            noteValue: valores[i] ?? '',
            volume: 1,
            pan: 0,
            numDedo: notaGeradora.numDedo,
            isPrimeiraNotaCelula: passo === celula[0] && i === 0,
            isRightHand,
            notaGeradora,
          }
          eventos.push(noteOn)
        })
        for (const noteValue of valores)
          eventos.push({ ...comum, tipo: 'NoteOff', timestamp: agora + soando, noteValue, volumeNoteOn: null })
        agora += batida
      }
  const header = new HeaderGravacao(nome, JSON.stringify({ bpmInicial: bpm, numTempos: 4, numSubdivisoes: 1 }))
  const arquivo = new ArquivoSom(header, [
    { trackId, eventos },
    { trackId: FAIXAS.controle, eventos: [] },
  ])
  arquivo.addEventoFimDeFaixa(agora)
  return arquivo
}
