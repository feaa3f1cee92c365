import type { Microssegundos } from '../../foundation/unidades'
import { type ArquivoSom, FAIXAS } from '../../recording/ArquivoSom'
import { type Evento, isNoteOn } from '../../recording/eventos'
import { NoteValue } from '../../sound/NoteValue'
import { isNoteOnLicao } from '../conteudo/NoteOnLicao'
import { NotaCadenteContainer } from './NotaCadenteContainer'

/** The notes of a file as a run or a demonstration needs them: with their lengths, their neighbours and their cells. */
export class ArquivoSomProcessadoNotasCadentes {
  /** In the order of their times. */
  readonly notas: readonly NotaCadenteContainer[]
  /** When the last note has reached the touch line for good. */
  readonly fim: Microssegundos
  private readonly porNoteValue: ReadonlyMap<string, NotaCadenteContainer>
  private readonly celulas: readonly (readonly NotaCadenteContainer[])[]

  /**
   * @param duracaoMinima half of a note's head: shorter notes are as long as this, and only those longer than a whole head have a tail
   * @param queda how long a note falls
   */
  constructor(
    readonly arquivoSom: ArquivoSom,
    duracaoMinima: Microssegundos,
    queda: Microssegundos,
  ) {
    const eventos = arquivoSom.getTrackById(FAIXAS.teclado)?.eventos ?? []
    const fins = new Map(eventos.flatMap(e => (e.tipo === 'NoteOff' ? [[e.noteValue, e.timestamp] as const] : [])))
    this.notas = eventos
      .filter(isNoteOn)
      .map(noteOn => {
        const duracao = Math.max(duracaoMinima, (fins.get(noteOn.noteValue) ?? noteOn.timestamp) - noteOn.timestamp)
        const numeroBotao = NoteValue.extrairNumeroBotao(noteOn.noteValue)
        return new NotaCadenteContainer(noteOn, numeroBotao, noteOn.timestamp + queda, duracao, duracao > 2 * duracaoMinima)
      })
      .sort((a, b) => a.inicio - b.inicio)
    this.porNoteValue = new Map(this.notas.map(n => [n.noteOn.noteValue, n]))
    this.fim = Math.max(arquivoSom.getDuracaoUs() + queda, this.notas.at(-1)?.fim ?? 0)
    this.agrupar()
    this.celulas = separar(this.notas, ({ noteOn }) => isNoteOnLicao(noteOn) && noteOn.isPrimeiraNotaCelula)
  }

  private agrupar(): void {
    let anterior: NotaCadenteContainer | undefined
    for (const grupo of separar(this.notas, nota => {
      const isNovo = nota.inicio !== anterior?.inicio
      anterior = nota
      return isNovo
    }))
      for (const nota of grupo) nota.grupo = grupo
  }

  get numTotalNotas(): number {
    return this.notas.length
  }
  getNumTotalNotasComCauda(): number {
    return this.notas.filter(n => n.temCauda).length
  }

  getNota(evento: Evento): NotaCadenteContainer | null {
    return isNoteOn(evento) ? (this.porNoteValue.get(evento.noteValue) ?? null) : null
  }

  /** The figure that a note belongs to, as the notes that start together; without a note the first. */
  getCelula(nota: NotaCadenteContainer | undefined = this.notas[0]): readonly (readonly NotaCadenteContainer[])[] {
    const celula = nota && this.celulas.find(c => (c.at(-1)?.inicio ?? -1) >= nota.inicio)
    return [...new Set(celula?.map(n => n.grupo))]
  }
}

/** Cuts a list before every element that begins something new. */
function separar<T>(lista: readonly T[], isInicio: (item: T) => boolean): T[][] {
  const partes: T[][] = []
  for (const item of lista)
    if (isInicio(item) || partes.length === 0) partes.push([item])
    else partes.at(-1)?.push(item)
  return partes
}
