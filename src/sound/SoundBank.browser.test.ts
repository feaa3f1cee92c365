/*
 * Runs the sound engine in a real browser on an OfflineAudioContext, mostly with sine tones for
 * samples, so that pitch can be measured in the rendered output. Each test calls `montar`, which
 * wires a sampler, a GerenciadorAudio and its sound bank together and returns helpers that load
 * and press keys of the current register. Loading has to be awaited before a key can sound, and
 * rendering comes last. The preferences are opened once for all tests, so settings saved by one
 * engine reach the next; the list of toasts is emptied before each test.
 */
import { signal } from '@preact/signals'
import { beforeAll, beforeEach, describe, expect, test, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligar } from '../foundation/Ligacoes'
import { ResourceManager } from '../foundation/ResourceManager'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { afinacao, cents, leitorDe, pico, seno, wav } from '../platform/sampler/apoioTestes'
import { type LeitorArquivo, SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'
import { ContainerLoadSound } from './ContainerLoadSound'
import { GerenciadorAudio } from './GerenciadorAudio'
import type { RegiaoRegistro } from './RegiaoRegistro'
import { Registro } from './Registro'
import type { GravadorNotas, OpcoesCarregarBotoes, ServicosSom, TecladoSom } from './ServicosSom'

const TAXA = 48_000
/**
 * Twelve keys make an octave and key 34 is 440 Hz: key 46 gives 880 Hz, key 6 about 87.3 Hz.
 */
const hz = (soundKey: number) => 440 * 2 ** ((soundKey - 34) / 12)
const toasts: string[] = []

beforeAll(async () => {
  ResourceManager.inicializar({ locale: 'en-US', largura: 844, altura: 390 })
  await GerenciadorPreferences.inicializarAsync(await ArmazemPreferencias.abrir())
  const textos = {
    msgErroAoTrocarRegistro: 'erro ao trocar',
    msgErroAoFetchBancoFirestore: 'erro em %s',
    msgToastRegTecladoJaAtivoDialogRegistros: 'ativo',
  }
  ligar({ textos: () => textos as never, exibirToast: texto => void toasts.push(texto) })
})
// Emptied in place, because the callback given to `ligar` goes on pushing into this same array.
beforeEach(() => void (toasts.length = 0))

/** A bank whose every file holds the tone of its key. */
const bancoDeSenos: LeitorArquivo = async path => {
  // "46.xaud" gives 46. A path that doesn't end in digits and ".xaud" gives NaN, and so null,
  // which stands for a file that isn't there.
  const soundKey = Number(/(\d+)\.xaud$/.exec(path)?.[1])
  return Number.isNaN(soundKey) ? null : wav([seno(hz(soundKey), 3, 0.5)], TAXA, 23)
}

/**
 * The sampler is built here and handed to `inicializar`, so that everything sounds into the
 * offline context. Nothing is loaded yet when this returns.
 */
async function montar(lerArquivo: LeitorArquivo, servicos: Partial<ServicosSom> = {}, segundos = 2) {
  const contexto = new OfflineAudioContext(2, segundos * TAXA, TAXA)
  const player = new SoundPlayerVK('teste', 30, 'TESTE', false, false, { contexto, lerArquivo })
  const audio = new GerenciadorAudio(servicos)
  const banco = audio.soundBank
  await banco.inicializar(30, 128, 2, player)
  const registro = (id: string) => banco.mapRegistros.value.get(id) as Registro
  // Register and bank id are read at each call, not kept: after a change of instrument the same
  // keys lead to the new one's files.
  const pedidos = (teclas: readonly number[], regiao: RegiaoRegistro = 'TECLADO') => {
    const atual = banco.mapRegistrosAtuais.value.get(regiao) as Registro
    const id = banco.mapIdsSoundBank.get(regiao) ?? ''
    return teclas.map(
      k => new ContainerLoadSound(Registro.getCaminhoHelper(atual, `${k}.xaud`, false), k, id, true, atual.isCriarRegiaoLoop(), 23),
    )
  }
  // The bank's final callback is the promise's `resolve`, so the awaited number is the count of
  // failures.
  const carregar = (teclas: readonly number[]) => new Promise<number>(fim => banco.carregarSamples(pedidos(teclas), null, fim))
  // Answers a number above 0 when the key sounds and −1 when it is silent. The button number is
  // the key less 45, so key 25 is button −20, and `stopSound` must be given the same one.
  const tocar = (tecla: number, volume = 0.5, pan = 0, quando = 0) => {
    const atual = banco.mapRegistrosAtuais.value.get('TECLADO') as Registro
    const id = banco.mapIdsSoundBank.get('TECLADO') ?? ''
    return banco.playSound(id, tecla, 'TECLADO', tecla - 45, 1, volume, pan, atual.getLoopDefault(), true, atual, null, [0, 1], { quando })
  }
  return { audio, banco, player, contexto, registro, pedidos, carregar, tocar }
}

describe('pitch', () => {
  test.each([
    [6, -11],
    [46, 62],
    [6, 2],
    [46, 46],
  ])('only key %i is loaded: key %i stands at its pitch', async (borda, tecla) => {
    const { carregar, tocar, contexto } = await montar(bancoDeSenos)
    expect(await carregar([borda])).toBe(0)
    expect(tocar(tecla)).toBeGreaterThan(0)
    const saida = (await contexto.startRendering()).getChannelData(0)
    // A 3 s sample runs out sooner when it is raised above key 46: for key 62 it lasts 3 /
    // 2^(16/12) ≈ 1.19 s, so measuring stops at 1.14 s. Keys up to 46 are measured until 1.9 s,
    // just inside the 2 s render.
    const ate = Math.min(1.9, 3 / 2 ** (Math.max(0, tecla - 46) / 12) - 0.05)
    expect(Math.abs(cents(afinacao(saida, hz(tecla), 0.05, ate), hz(tecla)))).toBeLessThan(5)
  })

  test('the piano that comes with the app is in tune from end to end', async () => {
    const { lerArquivoSom } = await import('./lerArquivoSom')
    for (const tecla of [6, 25, 34, 46]) {
      // A new engine for each key, since an OfflineAudioContext can render only once.
      const { carregar, tocar, contexto } = await montar(lerArquivoSom)
      expect(await carregar([tecla])).toBe(0)
      tocar(tecla, 1)
      const saida = (await contexto.startRendering()).getChannelData(0)
      // The first 30 ms, 1440 frames, must already be audible: silence at the head of a sample
      // would be felt as delay.
      expect(pico(saida.subarray(0, 0.03 * TAXA))).toBeGreaterThan(0.02)
      expect(Math.abs(cents(afinacao(saida, hz(tecla), 0.2, 1.8), hz(tecla)))).toBeLessThan(5)
    }
  })
})

describe('loading', () => {
  // Columns: keys, number of samples for the early callback, its expected answers, final failures.
  // With 0 samples wanted it still fires once, and with 5 wanted of 1 it never does, though the
  // final callback comes all the same.
  test.each([
    ['all there', [6, 7, 8, 9], 2, [0], 0],
    ['the answer that counts is a failure', [1000, 7, 8, 9], 1, [1], 1],
    ['nothing to load', [], 0, [0], 0],
    ['an early point that never comes', [6], 5, [], 0],
  ])('%s', async (_, teclas, cedo, avisosCedo, falhas) => {
    const { banco, pedidos } = await montar(async (path, ...resto) => (path.includes('/1000.') ? null : bancoDeSenos(path, ...resto)))
    const cedos: number[] = []
    const fim = await new Promise(pronto =>
      banco.carregarSamples(pedidos(teclas), null, pronto, {
        numSamplesCallbackEarly: cedo,
        onFimCarregamentoEarly: n => void cedos.push(n),
      }),
    )
    expect([cedos, fim]).toEqual([avisosCedo, falhas])
  })

  test('a missing bank says so once, keeps working, and a silent key tries again', async () => {
    let existe = false
    const { carregar, tocar, player } = await montar(async (...a) => (existe ? bancoDeSenos(...a) : null))
    expect(await carregar([6, 7, 8])).toBe(3)
    expect(toasts).toEqual(['erro em Grand Piano 1'])
    expect(tocar(7)).toBe(-1)
    existe = true
    const agora = performance.now()
    // With the clock 5000 ms ahead the press still answers −1, because loading takes time; the
    // sound is there for a later press.
    vi.spyOn(performance, 'now').mockReturnValue(agora + 5000)
    expect(tocar(7)).toBe(-1)
    vi.restoreAllMocks()
    // Presses again until one sounds. The silent tries start no voice, which is why exactly one is
    // counted afterwards.
    await vi.waitFor(() => expect(tocar(7)).toBeGreaterThan(0))
    expect(player.numVozesSoando).toBe(1)
  })

  test('who asks for a sample that is on its way hears of it when it can sound', async () => {
    const { carregar, tocar } = await montar(async (...a) => {
      await new Promise(r => setTimeout(r, 30))
      return bancoDeSenos(...a)
    })
    // Deliberately not awaited: the 30 ms read is still running when the second request for key 10
    // arrives.
    void carregar([10])
    await carregar([10])
    expect(tocar(10)).toBeGreaterThan(0)
  })
})

describe('changing instruments', () => {
  /** A keyboard that shows three keys, as far as the sound engine sees it. */
  function teclado(obter: () => Awaited<ReturnType<typeof montar>>, regiao: RegiaoRegistro = 'TECLADO'): TecladoSom {
    return {
      volume: signal(0.5),
      setVolumeBotoesAtivos: () => {},
      pararTodosBotoes: () => {},
      isModoArpejadorAtivo: false,
      isRegioesAcordesToqueAtivo: false,
      vnModoTeclado: signal('MODO_TECLAS'),
      mCamadasSonorizadoresSecundarios: signal(new Map()),
      getBotoesVisiveis: () => [],
      getTodosBotoesOrdemCarregar: () => [],
      carregarTodosBotoes: () => {},
      setCamadaSom: () => {},
      removerCamadaSom: async () => {},
      // Ignores the buttons it is given and loads keys 20, 25 and 30 of the current register. The
      // early count is capped at 3, as a higher one would never be reached and its callback never
      // come.
      carregarBotoes: (
        _,
        __,
        { numSamplesCallbackEarly = 0, onFimCarregamentoEarly, onFimCarregamentoCompleto }: OpcoesCarregarBotoes = {},
      ) => {
        const { banco, pedidos } = obter()
        banco.carregarSamples(pedidos([20, 25, 30], regiao), null, n => onFimCarregamentoCompleto?.(n), {
          numSamplesCallbackEarly: Math.min(3, numSamplesCallbackEarly),
          onFimCarregamentoEarly,
        })
      },
    }
  }
  const com = async (lerArquivo: LeitorArquivo) => {
    let m!: Awaited<ReturnType<typeof montar>>
    const t = teclado(() => m)
    m = await montar(lerArquivo, { getTeclado: () => t })
    await m.carregar([20, 25, 30])
    return m
  }

  test('three quick wishes end in the last one, and only its samples stay', async () => {
    // The first wish reads far more slowly than the last, so samples of an abandoned instrument
    // can arrive after a newer wish was made.
    const espera: Record<string, number> = { electric_piano_1: 60, fantasia_pad_1: 5 }
    const { banco, player, registro } = await com(async (path, ...a) => {
      const id = Object.keys(espera).find(i => path.includes(i))
      await new Promise(r => setTimeout(r, id ? espera[id] : 1))
      return bancoDeSenos(path, ...a)
    })
    const trocas = ['electric_piano_1', 'fantasia_pad_1', 'electric_piano_1', 'fantasia_pad_1'].map(id =>
      banco.trocarRegistro(registro(id), ['TECLADO'], ['TECLADO']),
    )
    // Only the last wish answers true. Being overtaken answers false but isn't an error, so no
    // toast may appear.
    expect(await Promise.all(trocas)).toEqual([false, false, false, true])
    expect(banco.mapRegistrosAtuais.value.get('TECLADO')?.id).toBe('fantasia_pad_1')
    expect(banco.getUltimoRegistroSalvoPrefs('TECLADO')).toBe('fantasia_pad_1')
    expect([...player.soundMaps.keys()]).toEqual(['Fantasia Pad 1_TECLADO'])
    expect(toasts).toEqual([])
  })

  test('an instrument that cannot be loaded leaves the old one playing', async () => {
    const { banco, player, registro, tocar } = await com(async (path, ...a) =>
      path.includes('electric') ? null : bancoDeSenos(path, ...a),
    )
    expect(await banco.trocarRegistro(registro('electric_piano_1'), ['TECLADO'], ['TECLADO'])).toBe(false)
    expect(toasts).toEqual(['erro ao trocar'])
    expect(banco.mapRegistrosAtuais.value.get('TECLADO')?.id).toBe('grand_piano_1')
    expect([...player.soundMaps.keys()]).toEqual(['Grand Piano 1_TECLADO'])
    expect(tocar(25)).toBeGreaterThan(0)
  })

  test('ten instruments one after another weigh as much as one', async () => {
    const { banco, player, registro } = await com(bancoDeSenos)
    // Even rounds choose the electric piano and odd ones the grand piano, so no round asks for the
    // instrument already playing.
    for (let i = 0; i < 10; i++)
      await banco.trocarRegistro(registro(i % 2 ? 'grand_piano_1' : 'electric_piano_1'), ['TECLADO'], ['TECLADO'])
    expect([...player.soundMaps.values()].map(m => m.size)).toEqual([3])
  })

  test('tapping the playing instrument says that it plays', async () => {
    const { audio, registro } = await com(bancoDeSenos)
    expect(await audio.handleOnTapInstrumentoPianoKorvel(true, registro('grand_piano_1'), 'TECLADO')).toBe(true)
    // An earlier instrument's late failure may stand before it.
    expect(toasts.at(-1)).toBe('ativo')
    expect(audio.getRegistroDefaultCamadaSom2('TECLADO').id).toBe('fantasia_pad_1')
  })
})

test('a recorded press and its release carry the same note value, also when the key is silent', async () => {
  const eventos: unknown[][] = []
  const gravador: GravadorNotas = {
    isGravando: () => true,
    gravarEventoNoteOn: (...a) => void eventos.push(['on', ...a]),
    gravarEventoNoteOff: (...a) => void eventos.push(['off', ...a]),
  }
  const { banco, carregar, tocar } = await montar(bancoDeSenos, { getGravador: () => gravador })
  await carregar([25])
  // Key 30 isn't loaded and is pressed twice. Each press still needs a value of its own, or a
  // release could end the wrong note; hence three different values from three presses.
  for (const tecla of [25, 30, 30]) banco.stopSound(tocar(tecla), tecla - 45, 'TECLADO', 1)
  // Index 2 is the note value, after the "on" or "off" mark and `isTeclado`.
  const valores = eventos.map(e => e[2])
  expect(valores[0]).toBe(valores[1])
  expect(valores[2]).toBe(valores[3])
  expect(valores[4]).toBe(valores[5])
  expect(new Set(valores).size).toBe(3)
  expect(eventos[0]?.slice(3, 6)).toEqual([1, 0.5, 0])
})

test('a strummed note is recorded when it begins, and not at all when its finger was gone by then', async () => {
  const eventos: string[] = []
  const gravador: GravadorNotas = {
    isGravando: () => true,
    gravarEventoNoteOn: () => void eventos.push('on'),
    gravarEventoNoteOff: () => void eventos.push('off'),
  }
  const { banco, carregar, tocar } = await montar(bancoDeSenos, { getGravador: () => gravador })
  await carregar([25])
  // Released before its start at 0.04, so this press must leave neither an on nor an off.
  banco.stopSound(tocar(25, 0.5, 0, 0.04), -20, 'TECLADO', 1)
  const nota = tocar(25, 0.5, 0, 0.04)
  expect(eventos).toEqual([])
  // Nothing renders here and the context's clock stands still, so the event has to arrive without
  // it.
  await vi.waitFor(() => expect(eventos).toEqual(['on']))
  banco.stopSound(nota, -20, 'TECLADO', 1)
  expect(eventos).toEqual(['on', 'off'])
})

test('effects are as they were after a new start', async () => {
  const { audio, player } = await montar(leitorDe({}))
  const reverb = player.mapAudioFX.get('REVERB')
  const preset = reverb?.params.get('preset')
  if (!reverb || !preset) throw new Error('no reverb')
  reverb.isAtivo = true
  preset.value = 'cathedral'
  audio.salvarPrefsAudioFx(reverb)
  // A second engine gets the effect only through the saved preferences. `wetDryMix` wasn't
  // touched, so it shows its initial value.
  const { player: novo } = await montar(leitorDe({}))
  expect(novo.mapAudioFX.get('REVERB')?.gerarPrefValueStr()).toBe('isAtivo::true|wetDryMix::50.0|preset::cathedral')
})

test('muting twice and giving the sound back leaves every volume as it was', async () => {
  const loop = { vnIsExecutando: signal(true), vnVolume: signal(0.8), setVolume: (v: number) => void (loop.vnVolume.value = v) }
  const { audio } = await montar(leitorDe({}), { getLoopers: () => [loop] })
  // Giving the sound back before any muting must change nothing.
  audio.setAppMuted(false)
  audio.setAppMuted(true)
  // The second muting finds volumes of 0 and must not remember them, or the loop would come back
  // at 0 instead of 0.8.
  audio.setAppMuted(true)
  expect([loop.vnVolume.value, audio.volumeAudioMusic.value]).toEqual([0, 0])
  audio.setAppMuted(false)
  expect([loop.vnVolume.value, audio.volumeAudioMusic.value]).toEqual([0.8, 1])
})
