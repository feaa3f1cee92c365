import type { MidiData } from 'midi-file'

/** Ticks a second of what comes out. */
export const TICKS_SEGUNDO = 1000
/** Without a word about it, a quarter note lasts half a second. */
const US_POR_BATIDA = 500_000

/** The same notes with their real times: the file's changes of tempo go into the lengths. */
export function midiNoTempo({ header, tracks }: MidiData): MidiData {
  const porBatida = header.ticksPerBeat ?? 480
  const mudancas = tracks
    .flatMap(faixa => {
      let ticks = 0
      return faixa.flatMap(evento => {
        ticks += evento.deltaTime
        return evento.type === 'setTempo' ? [{ ticks, usPorBatida: evento.microsecondsPerBeat }] : []
      })
    })
    .sort((a, b) => a.ticks - b.ticks)
  const trechos = [{ ticks: 0, us: 0, usPorTick: US_POR_BATIDA / porBatida }]
  for (const { ticks, usPorBatida } of mudancas) {
    const anterior = trechos.at(-1) as (typeof trechos)[number]
    trechos.push({ ticks, us: anterior.us + (ticks - anterior.ticks) * anterior.usPorTick, usPorTick: usPorBatida / porBatida })
  }
  return {
    header: { ...header, ticksPerBeat: TICKS_SEGUNDO },
    tracks: tracks.map(faixa => {
      let ticks = 0
      let escrito = 0
      let i = 0
      return faixa.map(evento => {
        ticks += evento.deltaTime
        while ((trechos[i + 1]?.ticks ?? Number.POSITIVE_INFINITY) <= ticks) i++
        const { ticks: de, us, usPorTick } = trechos[i] as (typeof trechos)[number]
        const agora = Math.round(((us + (ticks - de) * usPorTick) * TICKS_SEGUNDO) / 1e6)
        const deltaTime = agora - escrito
        escrito = agora
        return { ...evento, deltaTime }
      })
    }),
  }
}

const BATERIA = 9

/** The channel with the most notes, drums apart; null when there are none. */
export function getCanalMelodia({ tracks }: MidiData): number | null {
  const notas = new Map<number, number>()
  for (const evento of tracks.flat())
    if (evento.type === 'noteOn' && evento.channel !== BATERIA) notas.set(evento.channel, (notas.get(evento.channel) ?? 0) + 1)
  return [...notas].sort((a, b) => b[1] - a[1])[0]?.[0] ?? null
}
