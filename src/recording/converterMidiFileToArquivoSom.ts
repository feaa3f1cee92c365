import type { MidiData, MidiNoteOffEvent, MidiNoteOnEvent } from 'midi-file'
import type { Microssegundos, NumeroTecla } from '../foundation/unidades'
import { PRIMEIRA_TECLA, ULTIMA_TECLA } from '../keyboard/teclas'
import { ArquivoSom, FAIXAS } from './ArquivoSom'
import { corrigirErrosAninhamentoArquivoSom } from './corrigirAninhamentos'
import type { Evento, NoteOn } from './eventos'

const ORIGEM_MUSICA = 4
const TICKS_PADRAO = 480
const PRIMEIRA_FAIXA_MIDI = 100

export interface OpcoesConverterMidi {
  /** Ticks a quarter note. Another number than the file's own changes the speed. */
  PPQ?: number
  /** The last digit of a key's velocity names its finger. */
  addNumDedoByVelocity?: boolean
  customName?: string
  /** Channels that are switched off. */
  canaisDesligados?: ReadonlySet<number>
  /** The channel that plays the keys; null takes the first one of the first track. */
  usarChannelTeclado?: number | null
}

interface EventoCanal {
  readonly ticks: number
  readonly evento: MidiNoteOnEvent | MidiNoteOffEvent
}

/**
 * Turns a MIDI file into a recording. One channel plays the keys; every other one gets a track of its own.
 * A quarter note lasts a second: songs that are made for the instrument write their tempo into the lengths.
 * @param offset semitones; with −24 the keys sound at the file's own pitch
 */
export function converterMidiFileToArquivoSom(midi: MidiData, offset: number, opcoes: OpcoesConverterMidi = {}): ArquivoSom {
  const { PPQ = TICKS_PADRAO, addNumDedoByVelocity = false, customName = 'sem_nome', usarChannelTeclado = null } = opcoes
  const canais = juntarPorCanal(usarChannelTeclado === null ? midi.tracks.slice(0, 1) : midi.tracks, opcoes.canaisDesligados)
  const canalTeclado = usarChannelTeclado ?? canais.keys().next().value
  const arquivo = ArquivoSom.instanciarEmpty(customName)
  const emUs = (ticks: number): Microssegundos => Math.floor((ticks * 1000) / PPQ) * 1000
  let fim = 0
  for (const [canal, eventos] of canais) {
    fim = Math.max(fim, eventos.at(-1)?.ticks ?? 0)
    if (canal === canalTeclado) arquivo.inserirTrack({ trackId: FAIXAS.teclado, eventos: tocarTeclas(eventos) })
    else arquivo.inserirTrack({ trackId: PRIMEIRA_FAIXA_MIDI + canal, eventos: tocarCanal(canal, eventos) })
  }
  arquivo.addEventoFimDeFaixa(emUs(fim))
  corrigirErrosAninhamentoArquivoSom(arquivo)
  return arquivo

  function tocarTeclas(eventos: readonly EventoCanal[]) {
    let contador = 0
    return parear(eventos, ({ noteNumber, velocity }) => {
      const tecla: NumeroTecla = noteNumber + offset + PRIMEIRA_TECLA
      if (!(tecla >= PRIMEIRA_TECLA && tecla <= ULTIMA_TECLA)) return null
      const numDedo = addNumDedoByVelocity ? velocity % 10 : null
      return { trackId: FAIXAS.teclado, noteValue: `${FAIXAS.teclado}_${tecla}_${contador++}`, numDedo }
    })
  }

  function tocarCanal(canal: number, eventos: readonly EventoCanal[]) {
    const trackId = PRIMEIRA_FAIXA_MIDI + canal
    return parear(eventos, ({ noteNumber }) => ({ trackId, noteValue: `${canal}_${noteNumber}_${trackId}`, numDedo: null }))
  }

  /** A note that sounds isn't struck again, and one that doesn't can't end. */
  function parear(
    eventos: readonly EventoCanal[],
    nomear: (nota: MidiNoteOnEvent) => Pick<NoteOn, 'trackId' | 'noteValue' | 'numDedo'> | null,
  ): Evento[] {
    const soando = new Map<number, { trackId: number; noteValue: string }>()
    return eventos.flatMap(({ ticks, evento }): Evento[] => {
      const nota = { timestamp: emUs(ticks), origem: ORIGEM_MUSICA }
      const soa = soando.get(evento.noteNumber)
      if (evento.type === 'noteOn' && evento.velocity > 0) {
        const nome = soa ? null : nomear(evento)
        if (!nome) return []
        soando.set(evento.noteNumber, { trackId: nome.trackId, noteValue: nome.noteValue })
        return [{ tipo: 'NoteOn', ...nota, ...nome, volume: 1, pan: 0 }]
      }
      soando.delete(evento.noteNumber)
      return soa ? [{ tipo: 'NoteOff', ...nota, ...soa, volumeNoteOn: 1 }] : []
    })
  }
}

function juntarPorCanal(tracks: MidiData['tracks'], desligados: ReadonlySet<number> | undefined): Map<number, EventoCanal[]> {
  const canais = new Map<number, EventoCanal[]>()
  for (const track of tracks) {
    let ticks = 0
    for (const evento of track) {
      ticks += evento.deltaTime
      if ((evento.type !== 'noteOn' && evento.type !== 'noteOff') || desligados?.has(evento.channel)) continue
      const canal = canais.get(evento.channel) ?? []
      canal.push({ ticks, evento })
      canais.set(evento.channel, canal)
    }
  }
  // One channel may be spread over several tracks.
  for (const eventos of canais.values()) eventos.sort((a, b) => a.ticks - b.ticks)
  return canais
}
