/*
 * Plays sounds through SoundPlayerVK in a browser and measures what comes out: levels, pitch,
 * silence, onsets and clicks. montar builds a sampler on an offline context, aos books actions at
 * points of the rendering, and ouvir renders and hands back both channels, so actions have to be
 * booked before ouvir is called. The tests of the page's own output run in real time instead, and
 * some loading tests look at bank state and count file reads without rendering.
 */
import { describe, expect, test, vi } from 'vitest'
import { afinacao, cents, forca, leitorDe, pico, rms, seno, wav } from './apoioTestes'
import { CarregarPorcaoParams } from './CarregarPorcaoParams'
import { suspenderContextoAudio } from './contextoAudio'
import { type OpcoesLoad, SoundPlayerVK } from './SoundPlayerVK'
import { TimeStretchingParams } from './TimeStretchingParams'

const TAXA = 48_000

/** A sampler that renders instead of sounding, with one sample of each given name. */
async function montar(
  segundos: number,
  sons: Record<string, ArrayBuffer>,
  { numStreams = 30, load = {} }: { numStreams?: number; load?: OpcoesLoad } = {},
) {
  // Rendered at TAXA, so a moment of t seconds lies at index t * TAXA of the result.
  const contexto = new OfflineAudioContext(2, segundos * TAXA, TAXA)
  const player = new SoundPlayerVK('teste', numStreams, 'TESTE', false, true, { contexto, lerArquivo: leitorDe(sons) })
  await player.inicializar(null, 2)
  let soundKey = 0
  // Sounds get keys 0, 1, 2 in the order they are named; a .json entry is there to be read and
  // takes no key.
  for (const nome of Object.keys(sons)) if (!nome.endsWith('.json')) await player.load(soundKey++, 'b', nome, true, true, load)
  // Rendering halts at that time, rounded up to a block of 128 frames, and goes on when the action
  // is done.
  const aos = (tempo: number, acao: () => void) =>
    void contexto
      .suspend(tempo)
      .then(acao)
      .then(() => contexto.resume())
  const ouvir = async () => {
    const saida = await contexto.startRendering()
    return { esquerda: saida.getChannelData(0), direita: saida.getChannelData(1) }
  }
  return { player, contexto, aos, ouvir }
}

/** Largest step between neighbouring samples that a smooth tone of this level and frequency can't make. */
const degrau = (dados: Float32Array, de: number, ate: number) => {
  let maior = 0
  for (let i = Math.round(de * TAXA) + 2; i < ate * TAXA; i++) {
    // The second difference: a tone of level A reaches about A * (2πf / TAXA)², 0.0004 for 220 Hz
    // at 0.5, whereas a jump of 0.01 shows as about 0.01.
    const curvatura = (dados[i] ?? 0) - 2 * (dados[i - 1] ?? 0) + (dados[i - 2] ?? 0)
    maior = Math.max(maior, Math.abs(curvatura))
  }
  return maior
}

describe('streams', () => {
  test('a key starts in the same task and stands at its pitch, also when it is stretched', async () => {
    const { player, ouvir } = await montar(2, { a: wav([seno(440, 2)]) })
    // Seven semitones down: 440 Hz becomes 293.66 Hz, and the 2 s sound stretches to about 3 s,
    // which outlasts the rendering.
    expect(player.play('b', 0, 0.5, 0.5, 0.5, { rate: 2 ** (-7 / 12) })).toBeGreaterThan(0)
    expect(player.numVozesSoando).toBe(1)
    expect(player.play('b', 99, 1, 1, 1)).toBe(-1)
    const { esquerda } = await ouvir()
    expect(rms(esquerda, 0, 0.01)).toBeGreaterThan(0.05)
    expect(Math.abs(cents(afinacao(esquerda, 293.66, 0.2, 1.8), 440 * 2 ** (-7 / 12)))).toBeLessThan(1)
  })

  test.each([
    ['middle', 0.5, 0.5],
    ['half right', 0.25, 0.5],
    ['full left', 0.5, 0],
    ['full right', 0, 0.5],
  ])('%s: each side sounds as loud as asked, in one and in two channels', async (_, esq, dir) => {
    for (const canais of [[seno(440, 1, 0.8)], [seno(440, 1, 0.8), seno(440, 1, 0.8)]]) {
      const { player, aos, ouvir } = await montar(1, { a: wav(canais) })
      const id = player.play('b', 0, esq, dir, 0.5)
      // Moved while it sounds, a stream that began in the middle gets the same place.
      const meio = player.play('b', 0, 0, 0, 0)
      // At 0.5 s the two swap: the first is silenced and the second, begun at level 0, takes the
      // same sides. Each window below therefore hears one stream.
      aos(0.5, () => {
        player.setVolume(id, 0, 0, 0, 0)
        player.setVolume(meio, esq, dir, 0.5, 0)
      })
      const saida = await ouvir()
      for (const [de, ate] of [
        [0.1, 0.45],
        [0.6, 0.95],
      ] as const) {
        // The tone peaks at 0.8, so "half right" gives 0.25 * 0.8 = 0.2 on the left and 0.4 on the
        // right.
        expect(forca(saida.esquerda, 440, de, ate)).toBeCloseTo(esq * 0.8, 2)
        expect(forca(saida.direita, 440, de, ate)).toBeCloseTo(dir * 0.8, 2)
      }
    }
  })

  test.each([350, 1200])('a release of %i ms falls all the way, without a click, and is over on time', async ms => {
    const { player, aos, ouvir } = await montar(3, { a: wav([seno(220, 3)]) })
    const id = player.play('b', 0, 0.5, 0.5, 0.5)
    aos(0.5, () => player.stop(id, { msFade: ms, limiarVolumeMinPararFade: 0.01 }))
    const { esquerda } = await ouvir()
    const fim = 0.5 + ms / 1000
    const cheio = rms(esquerda, 0.3, 0.5)
    // A quarter of the way through, at 0.5875 s for 350 ms, the tone must still be well audible: a
    // sudden drop would fail here.
    expect(rms(esquerda, 0.5 + ms / 4000, 0.52 + ms / 4000)).toBeGreaterThan(cheio * 0.3)
    expect(rms(esquerda, fim - 0.03, fim)).toBeLessThan(cheio * 0.1)
    expect(pico(esquerda.subarray(Math.ceil((fim + 0.005) * TAXA)))).toBe(0)
    expect(degrau(esquerda, 0.4, fim)).toBeLessThan(degrau(esquerda, 0.1, 0.4) * 1.5)
    expect(player.numVozesSoando).toBe(0)
  })

  test('a short tap sounds at least 50 ms; the pedal shortens fades that run', async () => {
    const { player, aos, ouvir } = await montar(2, { a: wav([seno(220, 2)]) })
    // Stopped in the task that began it, the tap still sounds for 50 ms and then fades for 20 ms,
    // ending near 0.07 s.
    player.stop(player.play('b', 0, 0.5, 0.5, 0.5), { msFade: 20, duracaoMinimaFastTap: 50 })
    // Left alone, this fade would run until 1.7 s; the call at 0.7 s has it finished by 0.8 s.
    aos(0.5, () => player.stop(player.play('b', 0, 0.5, 0.5, 0.5), { msFade: 1200 }))
    aos(0.7, () => player.stopTodosFadesComFade(100))
    const { esquerda } = await ouvir()
    expect(rms(esquerda, 0.03, 0.05)).toBeGreaterThan(0.1)
    expect(pico(esquerda.subarray(0.08 * TAXA, 0.49 * TAXA))).toBe(0)
    expect(rms(esquerda, 0.6, 0.7)).toBeGreaterThan(0.05)
    expect(pico(esquerda.subarray(0.81 * TAXA))).toBe(0)
  })

  test('a note that is called off before its time is never heard; the others begin exactly on theirs', async () => {
    const { player, aos, ouvir } = await montar(1, { a: wav([seno(220, 1)]) })
    const desistida = player.play('b', 0, 0.5, 0.5, 0.5, { quando: 0.3 })
    player.play('b', 0, 0.5, 0.5, 0.5, { quando: 0.6 })
    // The minimum of 50 ms must not make a note sound that hasn't begun yet.
    aos(0.2, () => player.stop(desistida, { msFade: 350, duracaoMinimaFastTap: 50 }))
    const { esquerda } = await ouvir()
    expect(esquerda.findIndex(x => x !== 0) / TAXA).toBeCloseTo(0.6, 3)
  })

  test('fast taps leave nothing behind, and no more streams sound than allowed', async () => {
    const { player, ouvir } = await montar(3, { a: wav([seno(220, 3, 0.1)]) }, { numStreams: 30 })
    // All 200 begin at time 0, so the limit of 30 makes most of them give way. Each peaks at 0.1 *
    // 0.1 = 0.01, so 30 in step reach 0.3, just under the bound of 31 * 0.01 below.
    for (let i = 0; i < 200; i++) player.stop(player.play('b', 0, 0.1, 0.1, 0.1), { msFade: 350, duracaoMinimaFastTap: 50 })
    expect(player.numVozesSoando).toBeGreaterThan(0)
    const { esquerda } = await ouvir()
    expect(player.numVozesSoando).toBe(0)
    // What had to make room is gone within a moment.
    expect(pico(esquerda.subarray(0.03 * TAXA))).toBeLessThan(31 * 0.01)
    // A tap is over after 50 + 350 = 400 ms.
    expect(pico(esquerda.subarray(0.45 * TAXA))).toBe(0)
  })

  test('a full sampler keeps what repeats and drops the oldest single sound', async () => {
    const { player, ouvir } = await montar(
      2,
      { loop: wav([seno(200, 0.5)]), a: wav([seno(500, 2)]), c: wav([seno(900, 2)]) },
      { numStreams: 3 },
    )
    player.play('b', 0, 0.3, 0.3, 0.3, { loop: -1 })
    player.play('b', 1, 0.3, 0.3, 0.3)
    player.play('b', 2, 0.3, 0.3, 0.3)
    // A fourth stream for three places: the loop is spared, and the 500 Hz sound, the oldest that
    // plays once, goes.
    player.play('b', 2, 0.3, 0.3, 0.3)
    const { esquerda } = await ouvir()
    expect(forca(esquerda, 200, 1, 1.9)).toBeCloseTo(0.15, 2)
    expect(forca(esquerda, 500, 1, 1.9)).toBeLessThan(0.001)
    expect(forca(esquerda, 900, 1, 1.9)).toBeCloseTo(0.3, 2)
  })

  test('a paused stream goes on where it stood', async () => {
    // Each sample's value tells its place: seconds into the sound divided by 2.
    const rampa = Float32Array.from({ length: 2 * TAXA }, (_, i) => i / (2 * TAXA))
    const { player, aos, ouvir } = await montar(2, { a: wav([rampa]) })
    const id = player.play('b', 0, 1, 1, 1)
    aos(0.5, () => player.pause(id))
    aos(1, () => player.resume(id))
    aos(1.5, () => player.skipToPorc(id))
    const { esquerda } = await ouvir()
    expect(esquerda[0.8 * TAXA]).toBe(0)
    // 0.5 s before the pause and 0.2 s after it make 0.7 s, so 0.35.
    expect(esquerda[1.2 * TAXA]).toBeCloseTo(0.35, 1)
    // 0.2 s after the jump back to the start, so 0.1.
    expect(esquerda[1.7 * TAXA]).toBeCloseTo(0.1, 1)
  })
})

describe('the page’s own output', () => {
  const abrir = async () => {
    // No contexto is passed, so this player runs on the page's audio output and its real clock.
    const player = new SoundPlayerVK('teste', 30, 'AO_VIVO', false, false, { lerArquivo: leitorDe({ a: wav([seno(220, 4, 0.01)]) }) })
    await player.inicializar(null, 2)
    await player.load(0, 'b', 'a', true, true)
    return player
  }

  test('200 taps of ten fingers leave no stream', async () => {
    const player = await abrir()
    for (let i = 0; i < 20; i++) {
      const streams = Array.from({ length: 10 }, () => player.play('b', 0, 0.1, 0.1, 0.1))
      // Releases run for up to 400 ms, so after a few rounds more than 30 streams are wanted; a
      // new key must still get one.
      expect(streams.every(id => id > 0)).toBe(true)
      await new Promise(r => setTimeout(r, 8))
      for (const id of streams) player.stop(id, { msFade: 350, duracaoMinimaFastTap: 50 })
    }
    expect(player.numVozesSoando).toBeGreaterThan(0)
    await vi.waitFor(() => expect(player.numVozesSoando).toBe(0), 2000)
    await player.dispose()
  })

  test('taps on a sleeping output are not all heard at once when it wakes', async () => {
    const player = await abrir()
    await suspenderContextoAudio()
    // The clock stands still, so no fade can run its course: a released tap has to go at once, or
    // it would be heard on waking.
    for (let i = 0; i < 20; i++) player.stop(player.play('b', 0, 0.1, 0.1, 0.1), { msFade: 350 })
    const seguradas = [player.play('b', 0, 0.1, 0.1, 0.1), player.play('b', 0, 0.1, 0.1, 0.1)]
    player.stop(seguradas[0] ?? -1)
    // Of 22 streams, 20 taps and one held key were released.
    expect(player.numVozesSoando).toBe(1)
    window.dispatchEvent(new PointerEvent('pointerdown'))
    const antes = player.relogio
    await vi.waitFor(() => expect(player.relogio).toBeGreaterThan(antes), 2000)
    await player.dispose()
  })
})

describe('samples', () => {
  const meta = (dados: object) => new TextEncoder().encode(JSON.stringify({ formato: 1, ...dados })).buffer as ArrayBuffer

  test('a held pad sounds 30 s without a click or a dip', async () => {
    // Attack, steady part of whole periods, and an end that must never be heard.
    const som = seno(440, 3, 0.5, 44_100)
    // The loop ends at 2.4 s, so a player that ran on past 2.5 s would show a dip in the windows
    // below.
    for (let i = 2.5 * 44_100; i < som.length; i++) som[i] = 0
    // 1.9 s of 440 Hz is 836 whole periods, so the end of the loop meets its start in phase.
    const sons = { 'p/0.xaud': wav([som], 44_100, 23), 'p/metadados.json': meta({ 0: { loop: [0.5, 2.4], ganho: 0.5 } }) }
    const { player, aos, ouvir } = await montar(31, sons, { load: { offsetFile: 23, criarRegioesLoopsNoPCM: true } })
    const id = player.play('b', 0, 1, 1, 1, { loop: -1 })
    aos(30, () => player.stop(id, { msFade: 100 }))
    const { esquerda } = await ouvir()
    // Windows of 0.1 s, from 0.1 s to 29.6 s, hold 44 whole periods each, so their RMS doesn't
    // depend on phase.
    const janelas = Array.from({ length: 295 }, (_, i) => rms(esquerda, 0.1 + i * 0.1, 0.2 + i * 0.1))
    expect(Math.min(...janelas) / Math.max(...janelas)).toBeGreaterThan(0.98)
    // A tone of 0.5 times a ganho of 0.5 peaks at 0.25, an RMS of about 0.177.
    expect(Math.max(...janelas)).toBeCloseTo(0.25 * Math.SQRT1_2, 2)
    expect(degrau(esquerda, 0.1, 30)).toBeLessThan(degrau(esquerda, 0.1, 0.4) * 1.6)
    expect(pico(esquerda.subarray(30.12 * TAXA))).toBe(0)
  })

  test('a sample without a marked stretch plays once and dies away', async () => {
    const { player, ouvir } = await montar(1, { 'p/0.xaud': wav([seno(440, 0.3)]) }, { load: { criarRegioesLoopsNoPCM: true } })
    player.play('b', 0, 1, 1, 1, { loop: -1 })
    expect(pico((await ouvir()).esquerda.subarray(0.31 * TAXA))).toBe(0)
  })

  test('loads once, tells what it is doing, forgets a failure and tries again', async () => {
    let existe = false
    const arquivo = wav([seno(440, 0.1)])
    let lidos = 0
    const player = new SoundPlayerVK('teste', 4, 'T', false, false, {
      contexto: new OfflineAudioContext(1, 1, TAXA),
      lerArquivo: async () => {
        lidos++
        // A copy for each read, because decodeAudioData detaches the buffer it is given.
        return existe ? arquivo.slice(0) : null
      },
    })
    await player.inicializar(null, 1)
    const falha = player.load(5, 'b', 'x.xaud', true, true)
    expect(await player.load(5, 'b', 'x.xaud', true, true)).toEqual([5, 'STATUS_SAMPLE_CARREGANDO', false])
    await expect(falha).rejects.toThrow('Erro na native platmorm, path: x.xaud, e: ')
    expect(player.soundMaps.size).toBe(0)
    existe = true
    await player.load(5, 'b', 'x.xaud', true, true)
    expect(await player.load(5, 'b', 'x.xaud', true, true)).toEqual([5, 'STATUS_SAMPLE_JA_CARREGADO', false])
    // Just the first pair counts: key 6 was not loaded in b, and bank c doesn't exist yet.
    expect(
      player.checkNumCarregados([
        [5, 'b'],
        [6, 'b'],
        [5, 'c'],
      ]),
    ).toBe(1)
    // Another bank with the same file shares what was decoded.
    await player.load(5, 'c', 'x.xaud', true, true)
    // One read failed and one succeeded; bank c needed none.
    expect(lidos).toBe(2)
    expect(player.soundMaps.get('c')?.get(5)?.amostra).toBe(player.soundMaps.get('b')?.get(5)?.amostra)
    expect(await player.unload('b', 5)).toBe(true)
    expect(await player.unload('b', 5)).toBe(false)
    expect([...player.soundMaps.keys()]).toEqual(['c'])
  })

  test('a bank that is dropped while it loads leaves nothing and starts no more loads', async () => {
    let lidos = 0
    const player = new SoundPlayerVK('teste', 4, 'T', false, false, {
      contexto: new OfflineAudioContext(1, 1, TAXA),
      lerArquivo: async () => {
        lidos++
        await new Promise(r => setTimeout(r, 5))
        return wav([seno(440, 0.1)])
      },
    })
    await player.inicializar(null, 1)
    const cargas = Array.from({ length: 40 }, (_, i) => player.load(i, 'b', `${i}`, true, true))
    await player.unloadByIdSoundBank('b')
    expect((await Promise.allSettled(cargas)).every(r => r.status === 'rejected')).toBe(true)
    // Loads that are already reading may go on, but those still waiting must not begin.
    expect(lidos).toBeLessThan(10)
    expect(player.soundMaps.size).toBe(0)
  })
})

describe('loops', () => {
  const batidas = (num: number, bpm: number) => {
    const dados = new Float32Array(Math.round((num * 60 * 44_100) / bpm))
    for (let b = 0; b < num; b++) {
      // Rounded from the exact time of each beat, so errors don't add up: at 160 bpm a beat is
      // 16537.5 samples.
      const em = Math.round((b * 60 * 44_100) / bpm)
      for (let i = 0; i < 2000; i++)
        dados[em + i] = 0.8 * Math.exp(-i / 300) * Math.sin((2 * Math.PI * (b === 0 ? 1500 : 700) * i) / 44_100)
    }
    return dados
  }
  /** Times at which a sound rises out of silence. */
  const ataques = (dados: Float32Array) => {
    const achados: number[] = []
    for (let i = 0; i < dados.length; i++)
      if (Math.abs(dados[i] ?? 0) > 0.12) {
        achados.push(i / TAXA)
        // Skips 0.15 s so that one burst, about 45 ms long, counts once; the next beat is 0.5 s
        // away.
        i += 0.15 * TAXA
      }
    return achados
  }

  test('a loop at another tempo keeps the beat round after round', async () => {
    // 160 bpm * 0.75 is 120 bpm, a beat every 0.5 s: the 3 s loop lasts 4 s, and 19.9 s hold 40
    // beats, the last at 19.5 s.
    const tempo = new TimeStretchingParams(0.75, 31, 14, 10, 2, true)
    const { player, ouvir } = await montar(19.9, { a: wav([batidas(8, 160)], 44_100) }, { load: { timeStretchingParams: tempo } })
    player.play('b', 0, 1, 1, 1, { loop: -1 })
    const achados = ataques((await ouvir()).esquerda)
    expect(achados.length).toBe(40)
    const erros = achados.map((t, i) => t - i * 0.5)
    expect(Math.max(...erros) - Math.min(...erros)).toBeLessThan(0.012)
    // Beats 8 and 32 both open a round of 8, so they share the same place in the loop and their
    // difference is pure drift: less than 0.5 ms over three rounds.
    expect(Math.abs((erros[32] ?? 1) - (erros[8] ?? 0))).toBeLessThan(0.0005)
  })

  test('a part of a file is cut at its beats', async () => {
    // 2 × 4 cuts the 4 s file into 8 beats of 0.5 s. Two beats from the fifth are the stretch from
    // 2 s to 3 s, heard as hits at 0 and 0.5 s and silence after 1 s.
    const { player, ouvir } = await montar(
      2,
      { a: wav([batidas(8, 120)], 44_100) },
      { load: { carregarPorcaoParams: new CarregarPorcaoParams(2, 4, 5, 2) } },
    )
    player.play('b', 0, 1, 1, 1)
    const { esquerda } = await ouvir()
    expect(ataques(esquerda).map(t => Math.round(t * 100) / 100)).toEqual([0, 0.5])
    expect(pico(esquerda.subarray(1.01 * TAXA))).toBe(0)
  })
})
