/*
 * Plays loops, fills, metronome and recordings through the real managers into an
 * `OfflineAudioContext` and judges them by the samples that come out. `montar` wires the managers
 * to one player and to drum files made in memory, `ouvir` renders while it moves the faked timers
 * along, and `golpes` turns the result into strokes with time and level. Tests that call `ouvir`
 * must call `pararRelogios` first, as it advances timers that have to be faked. The others render
 * nothing: they wait in real time and look at the managers' state.
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { BancoModelFirestore } from '../foundation/BancoModelFirestore'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import type { Segundos } from '../foundation/unidades'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { wav } from '../platform/sampler/apoioTestes'
import { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { ArquivoSom, FAIXAS } from '../recording/ArquivoSom'
import type { Evento } from '../recording/eventos'
import { HeaderGravacao } from '../recording/HeaderGravacao'
import { GerenciadorLoops } from './GerenciadorLoops'
import { GerenciadorMetronomo } from './GerenciadorMetronomo'
import type { GravadorRitmos } from './GravadorRitmos'
import type { LoopRitmo } from './LoopRitmo'
import { LoopsGravados } from './LoopsGravados'
import { RessincronizadorRitmos } from './RessincronizadorRitmos'

if (!ResourceManager.isInicializado) ResourceManager.inicializar({ ...fatosDaJanela(), locale: 'en-US' })

const TAXA = 48_000
/**
 * Each step is 960 frames at 48 kHz. It must stay longer than a render quantum of 128 frames, or
 * two suspensions would fall on the same frame and the second be rejected.
 */
const PASSO = 0.02
const ROCK = 'rock_1_160bpm_2c'
const VALSA = 'valsa_2_160bpm_2c'

beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
})
afterEach(() => void vi.useRealTimers())
/**
 * Only these two are faked; promises and the audio context go on as usual, so loading still
 * finishes.
 */
const pararRelogios = () => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })

/** One stroke a beat, as loud as its number says. */
function tambores(niveis: readonly number[], bpm: number): Float32Array {
  // In frames: 60 / 160 × 48,000 = 18,000 at 160 bpm.
  const batida = (60 / bpm) * TAXA
  const dados = new Float32Array(Math.round(niveis.length * batida))
  const n = 0.04 * TAXA
  niveis.forEach((nivel, i) => {
    const em = Math.round(i * batida)
    // The cosine starts at its peak, so a stroke's first sample already has the full level and its
    // onset can be found to the frame. It fades to nothing within 40 ms.
    for (let k = 0; k < n; k++) dados[em + k] = nivel * (1 - k / n) * Math.cos((2 * Math.PI * 1000 * k) / TAXA)
  })
  return dados
}

/** Eight beats, louder at each bar; then four of a fill and the first beat to which it leads. */
const ARQUIVOS: Record<string, Float32Array> = {
  [ROCK]: tambores([0.4, 0.2, 0.2, 0.2, 0.3, 0.2, 0.2, 0.2, 0.1, 0.1, 0.1, 0.1, 0.4, 0, 0, 0], 160),
  [VALSA]: tambores([0.4, 0.2, 0.2, 0.4, 0.2, 0.2], 160),
}

const linha = (id: string, cat: string, numTempos: number) => ({
  id,
  mapNomes: { EN: id },
  date: 1,
  numDownloads: 0,
  cat,
  bpm: 160,
  numTempos,
  numCompassos: 2,
})

/**
 * `gravador` stays null unless a test wants one. The context has the length of what is to be
 * heard, since an offline context renders once and then ends.
 */
async function montar(segundos: number, bpm = 160, gravador: GravadorRitmos | null = null) {
  const contexto = new OfflineAudioContext(1, segundos * TAXA, TAXA)
  const player = new SoundPlayerVK('teste', 8, 'TESTE', false, true, { contexto, lerArquivo: async () => null })
  await player.inicializar(null, 2)
  const vnBpm = signal(bpm)
  const lerArquivo = async (path: string) => {
    const dados = ARQUIVOS[/([^/]+)\.xaud$/.exec(path)?.[1] ?? '']
    return dados ? wav([dados], TAXA, 23) : null
  }
  // The managers need each other, so this one gets functions instead of objects: `loops` and
  // `metronomo` are declared further down and may be read only after that.
  const ritmos: RessincronizadorRitmos = new RessincronizadorRitmos({
    getRelogio: () => player.relogio,
    getLooperRitmos: () => loops.looperRitmos,
    getLooperMetronomo: () => metronomo.looperMetronomo,
    getGravador: () => gravador,
  })
  const comum = { soundPlayerFX: player, vnBpm, ritmos, lerArquivo, getGravador: () => gravador }
  const metronomo = new GerenciadorMetronomo(comum)
  const setBpm = async (valor: number) => void (vnBpm.value = valor)
  const loops: GerenciadorLoops = new GerenciadorLoops({ ...comum, metronomo, setBpm, garantirLoop: async () => true })
  // `falta_1` is in the catalogue but has no entry in `ARQUIVOS`, so reading it gives null: that
  // is the loop that can't be loaded.
  loops.addModelFromBanco(
    BancoModelFirestore.fromJson({
      tipoModelFirestore: 'LoopRitmo',
      mapObjetos: { [VALSA]: linha(VALSA, 'VALSA', 3), falta_1: linha('falta_1', 'POP', 4) },
    }),
  )
  // The built-in loop is played twice as loud as it was recorded.
  loops.setVolume(0.5)
  // The signal changes first, so that the reload already sees the new tempo. The promise lets a
  // caller wait for the reload.
  const mudarBpm = (valor: number) => {
    vnBpm.value = valor
    return ritmos.recarregarLoopersNovosParams()
  }
  /** Renders while the page's clocks, which stand still until then, run along; does things at their times. */
  const ouvir = async (acoes: readonly (readonly [quando: Segundos, acao: () => unknown])[] = [], limiar = 0.01) => {
    // A copy, since the entries are shifted off as they are done.
    const esperando = [...acoes]
    // The stops are all booked before rendering starts; once it runs, it could pass a stop that
    // was not yet set.
    for (let t = PASSO; t < segundos; t += PASSO)
      void contexto.suspend(t).then(async () => {
        vi.advanceTimersByTime(PASSO * 1000)
        // Only the head of the list is looked at, so actions must be given in the order of their
        // times. The 1e-6 makes up for the error of adding 0.02 again and again. Rendering stands
        // still until an action's promise settles, so loading takes no time in the sound.
        while (esperando[0] && esperando[0][0] <= t + 1e-6) await esperando.shift()?.[1]()
        await contexto.resume()
      })
    return golpes((await contexto.startRendering()).getChannelData(0), limiar)
  }
  return { loops, metronomo, ritmos, player, vnBpm, mudarBpm, ouvir }
}

interface Golpe {
  readonly em: Segundos
  readonly nivel: number
}

/** Strokes with their height in tenths of the loudest that a plain loop has. */
function golpes(dados: Float32Array, limiar: number): Golpe[] {
  const achados: Golpe[] = []
  for (let i = 0; i < dados.length; i++) {
    if (Math.abs(dados[i] ?? 0) < limiar) continue
    // 200 frames hold four full waves of the 1 kHz tone, enough to catch the peak. Levels are
    // rounded to steps of 0.05.
    achados.push({ em: i / TAXA, nivel: Math.round(Math.max(...dados.subarray(i, i + 200).map(Math.abs)) * 20) / 20 })
    // Skips 150 ms: past the 40 ms of the stroke just found, yet short of the next one, which at
    // the fastest tempo used here, 200 bpm, comes after 300 ms.
    i += 0.15 * TAXA
  }
  return achados
}

/**
 * Distance to the nearest beat, early or late. The half beat added before the remainder keeps an
 * early stroke from looking almost a beat late: with a start at 1 and beats of 0.5, a stroke at
 * 1.99 gives 1.24 % 0.5 − 0.25 = −0.01, so 0.01.
 */
const desvios = (lista: readonly Golpe[], inicio: Segundos, batida: Segundos) =>
  lista.map(({ em }) => Math.abs(((em - inicio + batida / 2) % batida) - batida / 2))

describe('what is heard', () => {
  beforeEach(pararRelogios)

  test('a loop repeats without a gap, and a fill that comes by itself takes exactly its bar', async () => {
    const { loops, ouvir } = await montar(20)
    loops.setNumCompassosViradaAutomatica(2)
    await loops.iniciarLoop(true, false)
    const beats: number[] = []
    loops.engineRitmosEstilos.vnBeat.subscribe(beat => void beats.push(beat))
    const som = await ouvir()
    const inicio = som[0]?.em ?? 0
    const batida = 60 / 160
    expect(Math.max(...desvios(som, inicio, batida))).toBeLessThan(0.0005)
    // One stroke for each beat that begins before the end, so a gap or a doubled stroke would
    // change the number.
    expect(som).toHaveLength(Math.ceil((20 - inicio) / batida))
    const compassos = Array.from({ length: 7 }, (_, c) => som.slice(c * 4, c * 4 + 4).map(g => g.nivel))
    const [a, b] = [
      [0.4, 0.2, 0.2, 0.2],
      [0.3, 0.2, 0.2, 0.2],
    ]
    // The main part is still fading when the fill's first stroke sounds, and the fill when the main part is back.
    expect(compassos.map(c => c.slice(1))).toEqual([a, b, [0, 0.1, 0.1, 0.1], a, b, [0, 0.1, 0.1, 0.1], a].map(c => c?.slice(1)))
    // The fill's file ends with a stroke of 0.4 on this beat, and the main part begins with one
    // too. What is heard must be 0.4, not their sum.
    expect(compassos[3]?.[0]).toBe(0.4)
    // `subscribe` reports the current value at once; that first entry is left out.
    expect(beats.slice(1, 9)).toEqual([2, 3, 4, 1, 2, 3, 4, 1])
  })

  test('at another tempo the strokes stay on the beat, and a change of tempo while it plays leaves no hole', async () => {
    const { loops, mudarBpm, ouvir, player } = await montar(16, 120)
    await loops.iniciarLoop(true, false)
    // Both changes are started together without waiting for the first; the later one, 97, must
    // win.
    const som = await ouvir([[8, () => Promise.all([mudarBpm(70), mudarBpm(97)])]], 0.08)
    const [antes, depois] = [som.filter(g => g.em < 8), som.filter(g => g.em > 8.02)]
    expect(Math.max(...desvios(antes, antes[0]?.em ?? 0, 0.5))).toBeLessThan(0.012)
    // Eight seconds at 120 bpm hold 16 beats.
    expect(antes).toHaveLength(16)
    expect((depois[0]?.em ?? 0) - 8).toBeLessThan(0.06)
    expect(Math.max(...desvios(depois, depois[0]?.em ?? 0, 60 / 97))).toBeLessThan(0.012)
    // Main part and fill of the last tempo; nothing else is left.
    expect(player.soundMaps.get('loops')?.size).toBe(2)
  })

  test('a fader that moves during a fill moves the fill, and does not bring the main part back', async () => {
    const { loops, ouvir } = await montar(5)
    // Scheduled before the start, so the loop opens with its fill.
    loops.engineRitmosEstilos.agendarFill()
    await loops.iniciarLoop(true, false)
    const som = await ouvir([[0.7, () => loops.setVolume(0.25)]])
    // The second stroke comes before 0.7 s and keeps 0.1; the next two are halved with the volume.
    // The main part's 0.2 would be heard as 0.1 there.
    expect(som.slice(1, 4).map(g => g.nivel)).toEqual([0.1, 0.05, 0.05])
  })
})

describe('the last wish holds', () => {
  test('of two loops tapped quickly the second one plays, and a stop calls off what still loads', async () => {
    const { loops, player } = await montar(1)
    loops.handleTapTileDialogLoops(ROCK)
    loops.handleTapTileDialogLoops(VALSA)
    await vi.waitFor(() => expect(loops.looperRitmos.vnSoando.value?.loop.id).toBe(VALSA))
    expect(loops.looperRitmos.mapAudioContainers.size).toBe(1)
    loops.handleTapTileDialogLoops(ROCK)
    loops.handleTapTileDialogLoops(ROCK, { forcarSomenteParar: true })
    // Time for a late load to arrive; if it were not called off, it would show in the checks
    // below.
    await new Promise(ok => setTimeout(ok, 100))
    expect([loops.looperRitmos.vnIsExecutando.value, loops.loopAtual.id]).toEqual([false, ROCK])
    expect(player.soundMaps.get('loops')?.size ?? 0).toBe(0)
  })

  test('a loop that cannot be read leaves silence, says so, and can be tried again', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {})
    const { loops } = await montar(1)
    await loops.iniciarLoop(true, false)
    loops.loopAtual = loops.vnMapLoops.value.get('falta_1') as LoopRitmo
    await loops.iniciarLoop(true, false)
    // The loop that played before must be gone as well, not go on under the new one's name.
    expect([loops.looperRitmos.vnIsExecutando.value, loops.looperRitmos.mapAudioContainers.size]).toEqual([false, 0])
    loops.handleTapTileDialogLoops(VALSA)
    await vi.waitFor(() => expect(loops.looperRitmos.vnIsExecutando.value).toBe(true))
  })
})

test('the metronome starts and stops with the loop, takes its beats a bar and its tempo', async () => {
  const { loops, metronomo, vnBpm } = await montar(1, 100)
  loops.iniciarMetronomoJuntoComLoops.save(true)
  loops.aplicarBpmOriginalAoCarregarLoop.save(true)
  metronomo.mapEfeitosSonoros.forEach(efeito => void (efeito.tipo === 'Silencioso' && (metronomo.vnEfeitoSonoroAtual.value = efeito)))
  loops.handleTapTileDialogLoops(VALSA)
  const { looperMetronomo: looper } = metronomo
  await vi.waitFor(() => expect([loops.looperRitmos.vnIsExecutando.value, looper.vnIsExecutando.value]).toEqual([true, true]))
  // Both come from the waltz: 160 replaces the 100 set at the start, and its three beats become
  // the metronome's bar.
  expect([vnBpm.value, metronomo.tempo.value]).toEqual([160, 3])
  await vi.waitFor(() =>
    expect(looper.soundKeyAtual).toBe(looper.gerarKey({ tipoEfeito: 'Silencioso', bpm: 160, tempo: 3, subdivisao: 1 })),
  )
  loops.handleTapTileDialogLoops(VALSA)
  // Checked without waiting: a tap on the loop that plays must stop both at once.
  expect([loops.looperRitmos.vnIsExecutando.value, looper.vnIsExecutando.value]).toEqual([false, false])
})

test('a recording plays its own loop with its fill, whatever is chosen now, and follows a change of speed', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  pararRelogios()
  const { loops, player, ouvir } = await montar(14)
  // The waltz is chosen, so a manager that played the current loop instead of the recorded one
  // would be found out by the levels.
  loops.loopAtual = loops.vnMapLoops.value.get(VALSA) as LoopRitmo
  const vnVelocidade = signal(1)
  const base = { trackId: FAIXAS.loop, timestamp: 0 }
  const ligar = { ...base, tipo: 'LoopOn', id: ROCK, bpm: 160, volume: 0.5, iniciarComVirada: 1 } as const
  // The first event names a loop that is in no catalogue; `preparar` must get past it and still
  // load the second.
  const eventos: Evento[] = [{ ...ligar, id: 'nunca_existiu' }, ligar]
  // The recording begins one second into the rendering.
  const posicao = () => Math.round((player.relogio - 1) * 1e6 + Math.max(0, player.relogio - 7) * 0.25e6)
  const gravados = new LoopsGravados({
    loops,
    getRelogio: () => player.relogio,
    // The position is in microseconds and matches the speed change at 7 s: there it is 6,000,000,
    // and two seconds later 8,500,000, as each second then counts 1.25.
    getReprodutor: () => ({ vnVelocidade, getElapsedTimeUs: posicao }),
    garantirLoop: async () => true,
  })
  await gravados.preparar(new ArquivoSom(new HeaderGravacao(), [{ trackId: FAIXAS.loop, eventos }]))
  // The start and stop events are handed over 0.1 s ahead with the time at which they are due, 1
  // and 13.
  const som = await ouvir(
    [
      [0.9, () => gravados.onReproducaoIniciada(false, 1)],
      [0.9, () => gravados.onEvento(ligar, 1)],
      [7, () => void (vnVelocidade.value = 1.25)],
      [7.02, () => vi.waitFor(() => expect(loops.looperRitmos.vnSoando.value?.bpm).toBe(200))],
      [12.9, () => gravados.onEvento({ ...base, tipo: 'LoopOff' }, 13)],
    ],
    0.08,
  )
  const normais = som.filter(g => g.em < 7)
  expect(normais[0]?.em).toBeCloseTo(1, 3)
  expect(Math.max(...desvios(normais, 1, 0.375))).toBeLessThan(0.0005)
  // Three strokes of the fill, then the main part from its first beat. The recorded volume of 0.5
  // is doubled by the built-in loop, so the levels are those of the file.
  expect(normais.slice(1, 9).map(g => g.nivel)).toEqual([0.1, 0.1, 0.1, 0.4, 0.2, 0.2, 0.2, 0.3])
  const rapidos = som.filter(g => g.em > 7.1)
  expect(rapidos.length).toBeGreaterThan(15)
  // Six seconds of the recording are sixteen beats; then they come every 0.3 seconds.
  expect(Math.max(...desvios(rapidos, 7, 0.3))).toBeLessThan(0.015)
  expect(som.at(-1)?.em).toBeLessThan(13.01)
})
