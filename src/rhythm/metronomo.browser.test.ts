/*
 * Renders a metronome and a drum loop through one offline audio context and reads the attacks back
 * from the samples. The loop is panned hard left and the metronome hard right, so each output
 * channel holds one of the two. A test builds its setup with montar, plans actions at audio times
 * with aos, and then calls ouvir, which renders everything and lists when and how loudly each
 * sound began. Other tests skip the rendering and check only state, such as which key is current
 * and which sounds are stored.
 */
import { signal } from '@preact/signals'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import type { Segundos, SoundKey } from '../foundation/unidades'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { wav } from '../platform/sampler/apoioTestes'
import { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { type AudioContainer, AudioLooperContainer } from './AudioLooperContainer'
import { GerenciadorMetronomo } from './GerenciadorMetronomo'
import type { GravadorRitmos } from './GravadorRitmos'
import { getSoundKeyDoTexto } from './getSoundKeyDoTexto'
import { RessincronizadorRitmos } from './RessincronizadorRitmos'

// The locale stands after the spread, so it replaces whatever the window reports.
if (!ResourceManager.isInicializado) ResourceManager.inicializar({ ...fatosDaJanela(), locale: 'en' })

const TAXA = 48_000
/**
 * The three levels stay distinct after rounding to one decimal, so a measured level tells which
 * kind of click was heard.
 */
const NIVEIS = { hi: 0.8, mid: 0.4, lo: 0.2 }
/** One millisecond of sound, as loud as its kind. */
const estalo = (nivel: number) => Float32Array.from({ length: 48 }, (_, i) => (i < 40 ? nivel : 0))

/**
 * A new in-memory store for each test, so that a sound chosen in one does not become the starting
 * choice of the next.
 */
let prefs: ArmazemPreferencias
beforeEach(async () => {
  prefs = ArmazemPreferencias.emMemoria()
  await GerenciadorPreferences.inicializarAsync(prefs)
})

/** A drum loop of four beats, exactly as long as its tempo says. */
class LooperDeTeste extends AudioLooperContainer<{ bpm: number }> {
  constructor(
    player: SoundPlayerVK,
    private readonly getBpm: () => number,
  ) {
    super('loops', player)
  }
  gerarKey({ bpm }: { bpm: number }): SoundKey {
    return getSoundKeyDoTexto(`loop_${bpm}`)
  }
  getMapParamsRuntime() {
    return { bpm: this.getBpm() }
  }
  /**
   * The short wait makes loading truly asynchronous. The loop ends at the exact time, not at a
   * whole frame: at 97 bpm a round is 118762.89 frames, and the buffer gets 118764, so the end
   * lies inside it.
   */
  protected async innerLoad({ bpm }: { bpm: number }, soundKey: SoundKey, container: AudioContainer) {
    await new Promise(ok => setTimeout(ok, 5))
    const duracao = 240 / bpm
    const buffer = new AudioBuffer({ length: Math.ceil(duracao * TAXA) + 1, sampleRate: TAXA })
    for (let i = 0; i < 4; i++) buffer.copyToChannel(estalo(0.5), 0, Math.round((i * duracao * TAXA) / 4))
    // The container may have been unloaded during the wait; storing the sound then would leave one
    // that nobody owns.
    if (!container.isDescarregado)
      this.soundPlayer.guardar(soundKey, this.idGrupoSom, { buffer, loop: { inicio: 0, fim: duracao }, ganho: 1 })
  }
  protected gravarEventoOn() {}
  protected gravarEventoOff() {}
}

/**
 * Builds player, loop, metronome and synchroniser around one context of the given length. The
 * tempo starts at 97 bpm, where a beat is not a whole number of frames, so rounding errors would
 * add up audibly over minutes.
 */
async function montar(segundos: number, { arquivos = Object.keys(NIVEIS), gravador = null as GravadorRitmos | null } = {}) {
  const contexto = new OfflineAudioContext(2, segundos * TAXA, TAXA)
  const player = new SoundPlayerVK('teste', 8, 'TESTE', false, true, { contexto, lerArquivo: async () => null })
  await player.inicializar(null, 2)
  const vnBpm = signal(97)
  const lidos: string[] = []
  const loop = new LooperDeTeste(player, () => vnBpm.peek())
  // The synchroniser and the metronome need each other. The getter reads metronomo only when
  // called, which must not happen before the constant below is assigned.
  const ritmos: RessincronizadorRitmos = new RessincronizadorRitmos({
    getRelogio: () => player.relogio,
    getLooperRitmos: () => loop,
    getLooperMetronomo: () => metronomo.looperMetronomo,
    getGravador: () => gravador,
  })
  const metronomo: GerenciadorMetronomo = new GerenciadorMetronomo({
    soundPlayerFX: player,
    vnBpm,
    ritmos,
    // Serves a click whose level depends on the ending of its file name. Names with sino_2, and
    // names without a known ending, give null, which makes decoding throw.
    lerArquivo: async path => {
      lidos.push(path)
      const tipo = /_(hi|mid|lo)\.xaud$/.exec(path)?.[1] as keyof typeof NIVEIS
      return arquivos.includes(tipo) && !path.includes('sino_2') ? wav([estalo(NIVEIS[tipo])], TAXA, 23) : null
    },
    getGravador: () => gravador,
  })
  metronomo.setVolume(1, { pan: 1 })
  loop.setVolume(1, { pan: -1 })
  /** Does something at a time of the rendering, which waits until it is done. */
  const aos = (tempo: Segundos, acao: () => Promise<unknown>) =>
    void contexto
      .suspend(tempo)
      .then(acao)
      .then(() => contexto.resume())
  // A context renders only once, so each setup can be heard once, and every aos call must come
  // before this.
  const ouvir = async () => {
    const saida = await contexto.startRendering()
    return { loop: ataques(saida.getChannelData(0)), metronomo: ataques(saida.getChannelData(1)) }
  }
  // The signal changes first, because the loopers read the tempo from it when they reload.
  const mudarBpm = (bpm: number) => {
    vnBpm.value = bpm
    return ritmos.recarregarLoopersNovosParams()
  }
  return { player, metronomo, loop, ritmos, vnBpm, mudarBpm, lidos, aos, ouvir }
}

interface Ataque {
  readonly em: Segundos
  readonly nivel: number
}

/**
 * Finds where sounds begin. After a hit it skips 30 ms, so the rest of a click is not counted
 * again; two attacks closer than that count as one.
 */
function ataques(dados: Float32Array): Ataque[] {
  const achados: Ataque[] = []
  for (let i = 0; i < dados.length; i++) {
    if (Math.abs(dados[i] ?? 0) < 0.02) continue
    // A click holds its level for 40 frames, so 20 frames after the onset is the middle of it.
    achados.push({ em: i / TAXA, nivel: Math.round(Math.abs(dados[i + 20] ?? 0) * 10) / 10 })
    i += 0.03 * TAXA
  }
  return achados
}

/**
 * Largest distance of an attack from the grid that starts at inicio. The half interval added and
 * taken away again makes an early attack count as slightly early: with an interval of 0.5, an
 * attack at 0.499 gives 0.749 % 0.5 - 0.25 = -0.001, not 0.499.
 */
const maiorDesvio = (lista: readonly Ataque[], inicio: Segundos, intervalo: Segundos) =>
  Math.max(...lista.map(({ em }) => Math.abs(((em - inicio + intervalo / 2) % intervalo) - intervalo / 2)))

describe('what is heard', () => {
  test('the clicks join a sounding loop, stay on its beat for minutes, and change their tempo with it', async () => {
    const { metronomo, loop, ritmos, mudarBpm, aos, ouvir } = await montar(200)
    // Two clicks a beat, hence the interval of 30 / 97 seconds below.
    await metronomo.setSubdivisao(2)
    loop.soundKeyAtual = await loop.carregarAtual()
    loop.tocarAtual(false)
    const trocas: Segundos[] = []
    aos(3.3, async () => {
      await metronomo.iniciarMetronomo(true)
      trocas.push(3.3)
    })
    // A finger on the tempo: only the last of its wishes is heard.
    aos(170, () => Promise.all([mudarBpm(120), mudarBpm(200), mudarBpm(143)]))
    const som = await ouvir()
    const antes = som.metronomo.filter(a => a.em < 170.02)
    const depois = som.metronomo.filter(a => a.em > 170.02)
    const inicio = antes[0]?.em ?? 0
    expect(inicio - 3.3).toBeGreaterThan(0)
    expect(inicio - 3.3).toBeLessThan(0.05)
    // The ceiling counts the grid points before 170.03, the first one included, so a dropped or
    // doubled click changes the length.
    expect(antes).toHaveLength(Math.ceil((170.03 - inicio) / (30 / 97)))
    expect(maiorDesvio(antes, inicio, 30 / 97)).toBeLessThan(0.0005)
    // Four beats of two clicks make a bar of eight, so the ninth click is the accent again.
    expect(antes.slice(0, 9).map(a => a.nivel)).toEqual([0.8, 0.2, 0.4, 0.2, 0.4, 0.2, 0.4, 0.2, 0.8])

    const reinicio = depois[0]?.em ?? 0
    expect(reinicio - 170).toBeLessThan(0.05)
    // A click left over from the passing tempos 120 or 200 would fall off this grid.
    expect(maiorDesvio(depois, reinicio, 30 / 143)).toBeLessThan(0.0005)

    // The loop, restarted with them, sounds with every other click.
    const batidas = som.loop.filter(a => a.em > inicio - 0.001)
    for (const { em } of batidas) expect(Math.min(...som.metronomo.map(a => Math.abs(a.em - em)))).toBeLessThan(0.0005)
    // Beats before and after the restart are counted apart, since the grid begins anew at
    // reinicio.
    expect(batidas.length).toBe(Math.ceil((170.03 - inicio) / (60 / 97)) + Math.ceil((200 - reinicio) / (60 / 143)))
    // One container is left in each looper: those of the tempos passed over are gone.
    expect(ritmos.getTodosAudioLoopers().map(l => l.mapAudioContainers.size)).toEqual([1, 1])
  })

  test('paused and resumed, both go on together where they stood', async () => {
    const { metronomo, loop, ritmos, aos, ouvir } = await montar(12)
    loop.soundKeyAtual = await loop.carregarAtual()
    loop.tocarAtual(false)
    await metronomo.iniciarMetronomo(true)
    aos(3, async () => ritmos.pausarAudioLoopers())
    aos(7, async () => ritmos.resumirAudioLoopers())
    const som = await ouvir()
    expect(som.metronomo.filter(a => a.em > 3.01 && a.em < 7.02)).toEqual([])
    // Four seconds of pause and a lead of 0.03 s at both start and resume leave 7.94 s, which is
    // 13 clicks at 60 / 97 s each.
    expect(som.metronomo).toHaveLength(Math.ceil((12 - 4.03 - 0.03) / (60 / 97)))
    // The loop's very first beat was cut short by the common start.
    const batidas = som.loop.slice(1)
    // Beats are compared by index; a missing beat counts as time 0 and fails.
    som.metronomo.forEach(({ em }, i) => void expect(Math.abs(em - (batidas[i]?.em ?? 0))).toBeLessThan(0.0005))
  })
})

describe('the last wish holds', () => {
  test('switched off while the bar is being made, it stays silent', async () => {
    const { metronomo, player } = await montar(1)
    // Not awaited, so that the switch-off arrives while the bar is still loading.
    const ligando = metronomo.iniciarMetronomo(true)
    await metronomo.iniciarMetronomo(false)
    await ligando
    expect(metronomo.looperMetronomo.vnIsExecutando.value).toBe(false)
    expect(player.soundMaps.get('metronomo')?.size ?? 0).toBe(0)
    await metronomo.iniciarMetronomo(true)
    expect(metronomo.looperMetronomo.vnIsExecutando.value).toBe(true)
    metronomo.dispose()
  })

  test('a tempo that changes while the bar is being made is the one that starts', async () => {
    const { metronomo, vnBpm } = await montar(1)
    const ligando = metronomo.iniciarMetronomo(true)
    // Only the signal changes and no reload is asked for: the pending start itself has to notice
    // the new tempo.
    vnBpm.value = 200
    await ligando
    const { looperMetronomo: looper } = metronomo
    expect(looper.soundKeyAtual).toBe(looper.gerarKey({ tipoEfeito: 'BlocoSonoro1', bpm: 200, tempo: 4, subdivisao: 1 }))
    metronomo.dispose()
  })
})

test('a click sound that cannot be loaded leaves the old one, and a metronome without sounds says so and can try again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const { metronomo } = await montar(1)
  const escolher = (tipo: 'Sino2' | 'Palmas' | 'Silencioso') => {
    const efeito = metronomo.mapEfeitosSonoros.get(tipo)
    return efeito && metronomo.setEfeitoSonoro(efeito)
  }
  await metronomo.iniciarMetronomo(true)
  await escolher('Sino2')
  expect([metronomo.efeitoSonoroAtual.tipo, metronomo.looperMetronomo.vnIsExecutando.value]).toEqual(['BlocoSonoro1', true])
  // A choice that failed to load must not be remembered as the preference.
  expect(prefs.getString('KEY_EFEITO_SONORO_METRONOMO')).toBeNull()
  // Both are asked for at once; the later one must win, although Silencioso has no file to wait
  // for and Palmas does.
  await Promise.all([escolher('Palmas'), escolher('Silencioso')])
  expect([metronomo.efeitoSonoroAtual.tipo, metronomo.looperMetronomo.vnIsExecutando.value]).toEqual(['Silencioso', true])
  expect(metronomo.looperMetronomo.mapAudioContainers.size).toBe(1)
  metronomo.dispose()
  // The empty file name brings the silent one back.
  expect((await montar(1)).metronomo.efeitoSonoroAtual.tipo).toBe('Silencioso')
})

test('a recording holds start, ticks and stop at the times at which they are heard', async () => {
  const eventos: unknown[][] = []
  const gravador: GravadorRitmos = {
    isGravando: () => true,
    gravarEventoLoopOn: () => {},
    gravarEventoLoopOff: () => {},
    tempoDecorrido: 5_000_000,
    gravarEventoMetronomoOn: (te, bpm, tempo, subdivisao, ts, volume) => {
      eventos.push(['on', te, bpm, tempo, subdivisao, ts, volume])
      return { timestamp: ts ?? 0 }
    },
    gravarEventoMetronomoOff: ts => void eventos.push(['off', ts]),
    gravarEventoMetronomoTick: (te, tipo, ts) => void eventos.push(['tick', te, tipo, ts]),
  }
  const { metronomo, mudarBpm, aos, ouvir } = await montar(3, { gravador })
  await mudarBpm(240)
  await metronomo.iniciarMetronomo(true)
  const espera = (ms: number) => new Promise(ok => setTimeout(ok, ms))
  // Holds the audio clock at 1.5 s for 40 ms of real time, in which timers can run. By then six
  // clicks have sounded, at 0.03 s and each 0.25 s after it.
  aos(1.5, () => espera(40))
  aos(1.6, () => mudarBpm(120))
  await ouvir()
  metronomo.dispose()
  // The recorder's clock stands still at 5,000,000 microseconds, so the start comes out 30 ms
  // later, plus one.
  const on = 5_030_001
  expect(eventos.slice(0, 7)).toEqual([
    ['on', 'BlocoSonoro1', 240, 4, 1, on, 1],
    ...[0, 1, 2, 3, 4, 5].map(n => ['tick', 'BlocoSonoro1', n % 4 === 0 ? 0 : 1, on + n * 250_000]),
  ])
  // The stop lies one microsecond before the new start, which keeps the two in order. The start
  // has the same time as the first one because the recorder's clock has not moved.
  expect(eventos.slice(7, 9)).toEqual([
    ['off', on - 1],
    ['on', 'BlocoSonoro1', 120, 4, 1, on, 1],
  ])
})
