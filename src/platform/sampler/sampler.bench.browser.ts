/*
 * Measures two costs in a real browser: the page's time for starting notes, and the speed of an
 * offline rendering. For the first, three ways of playing the same sound take turns in batches,
 * and the medians of their times are compared. For the second, a full load of streams is rendered
 * several times in fresh contexts, and the median speed is returned. Players are loaded before a
 * clock starts, so loading and decoding stay out of the figures.
 */
import { leitorDe, seno, wav } from './apoioTestes'
import { SoundPlayerVK } from './SoundPlayerVK'

const NOTAS = 100
const RODADAS = 24

export interface CustoNotaOn {
  /** Microseconds of the page's own thread for one note. */
  readonly nossaUs: number
  readonly nosUs: number
  readonly toneUs: number
  /** Ours against a bare source, gain and panner. */
  readonly razaoNos: number
  /** How many of ours one of the other sampler costs. */
  readonly razaoTone: number
}

/** What it costs to start a note: ours, the bare nodes, and a well-known sampler, taken in turns in one run. */
export async function medirNotaOn(): Promise<CustoNotaOn> {
  const { Sampler, getContext } = await import('tone')
  const som = wav([seno(440, 2, 0.01)])
  const player = new SoundPlayerVK('bench', NOTAS * 2, 'BENCH', false, false, { lerArquivo: leitorDe({ a: som }) })
  await player.inicializar(null, 2)
  await player.load(25, 'b', 'a', true, true)
  const ctx = new AudioContext()
  // decodeAudioData detaches the ArrayBuffer it is given, so each decoding gets its own copy.
  const buffer = await ctx.decodeAudioData(som.slice(0))
  const tone = new Sampler({ urls: { C4: getContext().createBuffer(1, 1, 48_000) } })
  tone.add('C4', await getContext().decodeAudioData(som.slice(0)))
  tone.toDestination()
  // Tone plays in a context of its own, so both have to be running before the first round.
  await Promise.all([ctx.resume(), getContext().resume()])

  // What a batch has started is kept here for its `soltar`, which empties the list so that the
  // next round stops only its own notes.
  let streams: number[] = []
  let fontes: AudioBufferSourceNode[] = []
  const concorrentes = {
    nossa: {
      tocar: () => void streams.push(player.play('b', 25, 0.5, 0.5, 0.5)),
      soltar: () => {
        for (const id of streams) player.stop(id, { msFade: 5 })
        streams = []
      },
    },
    nos: {
      tocar: () => {
        const fonte = ctx.createBufferSource()
        const ganho = ctx.createGain()
        const panner = ctx.createStereoPanner()
        fonte.buffer = buffer
        ganho.gain.value = 0.5
        panner.pan.value = 0
        fonte.connect(ganho).connect(panner).connect(ctx.destination)
        fonte.start()
        fontes.push(fonte)
      },
      soltar: () => {
        for (const fonte of fontes) fonte.stop()
        fontes = []
      },
    },
    tone: { tocar: () => void tone.triggerAttack('C4'), soltar: () => void tone.releaseAll() },
  }
  const tempos: Record<keyof typeof concorrentes, number[]> = { nossa: [], nos: [], tone: [] }
  const nomes = Object.keys(concorrentes) as (keyof typeof concorrentes)[]
  for (let rodada = 0; rodada < RODADAS; rodada++)
    for (let i = 0; i < nomes.length; i++) {
      // The order shifts by one each round: nossa, nos, tone, then nos, tone, nossa. Over 24
      // rounds each takes every place eight times, so none gains from its position.
      const nome = nomes[(i + rodada) % nomes.length] as keyof typeof concorrentes
      const { tocar, soltar } = concorrentes[nome]
      const antes = performance.now()
      for (let n = 0; n < NOTAS; n++) tocar()
      tempos[nome].push(performance.now() - antes)
      // Stopping comes after the clock has been read and doesn't count; the pause that follows
      // leaves the 5 ms fades time to end before the next batch.
      soltar()
      await new Promise(r => setTimeout(r, 60))
    }
  await player.dispose()
  tone.dispose()
  await ctx.close()
  // The first four rounds are dropped as warm-up, which leaves 20. A median batch of 2 ms for 100
  // notes gives 20 µs a note.
  const us = (nome: keyof typeof concorrentes) => (mediana(tempos[nome].slice(4)) * 1000) / NOTAS
  const [nossaUs, nosUs, toneUs] = [us('nossa'), us('nos'), us('tone')]
  // The two ratios point opposite ways: with 30 µs for ours, 20 for the bare nodes and 60 for
  // Tone, they are 1.5 and 2.
  return { nossaUs, nosUs, toneUs, razaoNos: nossaUs / nosUs, razaoTone: toneUs / nossaUs }
}

/** How many times faster than real time 64 streams with reverb and equaliser are computed. */
export async function medirOffline64(): Promise<number> {
  const segundos = 20
  const vezes: number[] = []
  for (let i = 0; i < 3; i++) {
    // An offline context can render only once, so each pass needs a new one and a player built on
    // it.
    const contexto = new OfflineAudioContext(2, segundos * 48_000, 48_000)
    const player = new SoundPlayerVK('bench', 64, 'BENCH', false, false, {
      contexto,
      lerArquivo: leitorDe({ a: wav([seno(220, segundos, 0.02)]) }),
    })
    await player.inicializar({ REVERB: { wetDryMix: 50, preset: 'mediumHall' }, EQ: { globalGain: 0, gains: '3,-2,4,1,-3' } }, 2)
    await player.load(0, 'b', 'a', true, true)
    // The 64 streams share 24 different rates, from 1 down to about 0.51; n = 12 gives 0.71.
    for (let n = 0; n < 64; n++) player.play('b', 0, 0.5, n % 2 ? 0.5 : 0.3, 0.5, { rate: 2 ** ((n % 24) / -24) })
    const antes = performance.now()
    await contexto.startRendering()
    // Twenty seconds of sound computed in 400 ms count as 50.
    vezes.push((segundos * 1000) / (performance.now() - antes))
  }
  return mediana(vezes)
}

function mediana(valores: readonly number[]): number {
  // Sorts a copy, since sort works in place. An even count gives the upper of the two middle
  // values, index 10 of 20, and an empty list gives NaN.
  return [...valores].sort((a, b) => a - b)[valores.length >> 1] ?? Number.NaN
}
