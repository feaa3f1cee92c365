/*
 * Checks the chord keyboard's state without any view. The helpers send pointer events for the
 * middle of a cell straight to the collision detector, and soando turns the recorded sound keys
 * into note names. Timers are faked, so strums advance only when a test moves the clock.
 * Preferences are fresh for each test, but parar followed by montar inside a test keeps them and
 * so stands for closing and opening the keyboard again.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { criarTecladoDeTeste, type SomAnotado } from '../keyboard/ajudaTestes'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import { KEY_ACORDES_TEMP, TecladoModoAcordesState } from './TecladoModoAcordesState'

/**
 * Places in the usual row: 4 is C major, 7 is B diminished, 2 is D minor.
 */
const DO = 4
const SI = 7
const RE_MENOR = 2

let teclado: TecladoPianoState
let som: SomAnotado
let state: TecladoModoAcordesState
let parar: () => void

/**
 * Replaces the shared variables. A test that mounts a second time calls parar first, so that the
 * earlier state lets go of its keyboard.
 */
function montar(modo: TipoModoPlay = 'MODO_1_ROW_ACODES') {
  const t = criarTecladoDeTeste()
  ;({ teclado, som } = t)
  t.vnModoPlay.value = modo
  teclado.vnModoTeclado.value = 'MODO_ACORDES'
  state = new TecladoModoAcordesState(teclado)
  parar = state.iniciar()
}

beforeEach(async () => {
  vi.useFakeTimers()
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  montar()
})
afterEach(() => {
  // Some tests have already called parar themselves, so a second call has to do no harm.
  parar()
  teclado.dispose()
  vi.useRealTimers()
})

/**
 * Aims at the middle of a cell: key 4, cell 2 of eight gives x = 4.5 key widths and y = 2.5/8 of
 * the height. The compact layout has three cells instead.
 */
function evento(pointer: number, tecla: number, celula: number) {
  const { height, larguraTecla, isCompacto } = state.medidas.value
  return { pointer, x: (tecla + 0.5) * larguraTecla, y: ((celula + 0.5) * height) / (isCompacto ? 3 : 8), pressure: 1, timeStamp: 0 }
}
const descer = (pointer: number, tecla: number, celula: number) => state.detectorColisao.onPointerDown(evento(pointer, tecla, celula))
const mover = (pointer: number, tecla: number, celula: number) => state.detectorColisao.onPointerMove(evento(pointer, tecla, celula))
/**
 * A lift is sent from key 0, cell 0 wherever the finger was; what ends depends on the pointer
 * alone.
 */
const subir = (pointer: number) => state.detectorColisao.onPointerUpOuCancel(evento(pointer, 0, 0))

/**
 * Sharps only, so a sounding B flat is written A#.
 */
const NOMES = ['C', 'C#', 'D', 'D#', 'E', 'F', 'F#', 'G', 'G#', 'A', 'A#', 'B']
/** C4 is sound key 25. */
const nome = (soundKey: number) => `${NOMES[(soundKey + 11) % 12]}${Math.floor((soundKey + 35) / 12) - 1}`
const soando = () => som.notas.map(nome).join(' ')

describe('what a chord key plays', () => {
  // The upper five cells hold the triad, one inversion lower from cell to cell. The lower three
  // hold single basses: the root, the fifth below it and the root an octave down.
  it.each([
    [DO, ['G5 C6 E6', 'E5 G5 C6', 'C5 E5 G5', 'G4 C5 E5', 'E4 G4 C5', 'C4', 'G3', 'C3']],
    [SI, ['F5 B5 D6', 'D5 F5 B5', 'B4 D5 F5', 'F4 B4 D5', 'D4 F4 B4', 'B3', 'F3', 'B2']],
  ])('key %i, from its upper to its lower end', (tecla, esperadas) => {
    const ouvidas = esperadas.map((_, celula) => {
      descer(1, tecla, celula)
      const notas = soando()
      subir(1)
      return notas
    })
    expect(ouvidas).toEqual(esperadas)
    expect(som.notas).toEqual([])
  })

  it('has three cells on a phone with two rows', () => {
    parar()
    montar('MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA')
    const ouvidas = [0, 1, 2].map(celula => {
      descer(1, DO, celula)
      const notas = soando()
      subir(1)
      return notas
    })
    // These are the cells 0, 2 and 5 of the full layout.
    expect(ouvidas).toEqual(['G5 C6 E6', 'C5 E5 G5', 'C4'])
  })

  // The lower edge itself is already outside, so y equal to the height has no key.
  it('answers nothing beside the keys', () => {
    const { height, larguraTecla } = state.medidas.value
    for (const [x, y] of [
      [-1, 5],
      [larguraTecla * 8 + 0.5, 5],
      [5, -1],
      [5, height],
    ] as const)
      expect(state.detectorColisao.getBotaoInterceptado({ pointer: 1, x, y, pressure: 1, timeStamp: 0 })).toBeNull()
  })
})

describe('strumming', () => {
  /** Sound keys with the time at which they begin, in milliseconds after the press. */
  function dedilhar(ate: number) {
    const inicio = performance.now()
    const inicios: string[] = []
    const { playSound } = som
    // The recorder notes the planned start of a sound. A start time is given in seconds on the
    // clock; where it is missing or 0 the note begins now. The real call still goes through, so
    // som.notas stays right.
    som.playSound = (...args) => {
      const quando = args[12].quando ?? 0
      inicios.push(`${nome(args[1])}@${Math.round(quando ? quando * 1000 - inicio : performance.now() - inicio)}`)
      return playSound(...args)
    }
    descer(1, DO, 4)
    vi.advanceTimersByTime(ate)
    return inicios
  }

  // The gap is (1 - speed) × 170 ms: 0.5 gives 85, and 5/6 gives 28.3, rounded to 28. The second
  // gap is counted from the rounded value, hence 56.
  it.each([
    [true, 0.5, ['E4@0', 'G4@85', 'C5@170']],
    [false, 0.5, ['C5@0', 'G4@85', 'E4@170']],
    [true, 5 / 6, ['E4@0', 'G4@28', 'C5@56']],
  ])('low to high %s at speed %d', (isGravesParaAgudos, velocidade, esperado) => {
    state.setGravesParaAgudos(isGravesParaAgudos)
    state.setVelocidade(velocidade, { salvar: true })
    expect(dedilhar(600)).toEqual(esperado)
    // A move within the same cell must not strum again or reduce the chord to one note.
    mover(1, DO, 4)
    expect(soando()).toBe('E4 G4 C5')
  })

  it('a finger that has left takes the notes to come with it', () => {
    state.setVelocidade(0.5, { salvar: false })
    descer(1, DO, 4)
    // At a gap of 85 ms only E4 has begun after 50 ms. G4 and C5 must not follow once the finger
    // is up.
    vi.advanceTimersByTime(50)
    subir(1)
    vi.advanceTimersByTime(500)
    expect(som.chamadas).toEqual(['+29', '-29/350'])
  })

  it('a finger that needs a waiting note at once gets it', () => {
    state.setVelocidade(0.75, { salvar: false })
    descer(1, DO, 4)
    // A gap of 42.5 ms is rounded to 43. G4 (32) has already been handed to the sound ahead of its
    // time, while C5 (37) still waits.
    expect(som.chamadas).toEqual(['+29', '+32'])
    descer(2, DO, 3)
    // The second chord is G4 C5 E5. Its G4 is needed now and must not be started twice, so just C5
    // is added.
    expect(som.chamadas).toEqual(['+29', '+32', '+37'])
  })
})

describe('sliding', () => {
  it('plays one note, or whole chords when the player wants them', () => {
    descer(1, DO, 4)
    mover(1, DO, 3)
    // The first note of the cell's chord G4 C5 E5.
    expect(soando()).toBe('G4')
    state.setAcordesAoArrastar(true)
    mover(1, DO, 2)
    expect(soando()).toBe('C5 E5 G5')
    // Am in the same place begins on the key that C ends on.
    mover(1, 1, 2)
    expect(soando()).toBe('A4 C5 E5')
  })

  // C in cell 4 is E4 G4 C5 and E minor in cell 2 is E4 G4 B4. Comparing the first notes alone
  // would miss the change.
  it('changes the chord also where both begin on one key', () => {
    state.setAcordesAoArrastar(true)
    descer(1, DO, 4)
    mover(1, 0, 2)
    expect(soando()).toBe('E4 G4 B4')
    subir(1)
    expect(soando()).toBe('')
  })

  it('goes silent beside the keys and sounds again on them', () => {
    descer(1, DO, 0)
    // Key 20 lies far beyond the eighth key.
    mover(1, 20, 0)
    expect(soando()).toBe('')
    mover(1, DO, 0)
    // Coming back counts as a slide, so one note sounds and not the chord.
    expect(soando()).toBe('G5')
  })
})

describe('every chord ends', () => {
  beforeEach(() => {
    // The slowest strum puts 170 ms between notes. After 200 ms the third note is still to come,
    // so each ending below also has to cancel a waiting one.
    state.setVelocidade(0, { salvar: false })
    descer(1, DO, 4)
    descer(2, RE_MENOR, 4)
    vi.advanceTimersByTime(200)
  })
  afterEach(() => {
    // Long enough for a forgotten note to show up.
    vi.advanceTimersByTime(1000)
    expect(soando()).toBe('')
    expect(teclado.toques.size).toBe(0)
  })

  it('with its fingers; a shared note stays for the second', () => {
    // The third finger holds the same chord as the first, so E4 may not end when the first one
    // lifts.
    descer(3, DO, 4)
    subir(1)
    expect(soando()).toContain('E4')
    subir(2)
    subir(3)
  })
  it('when the mode changes', () => parar())
  it('when another chord set is opened', () => state.carregarJsonStr('{"lAcordes":[{"n":"C","t":"MAIOR","b":false}]}'))
  it('when its key is taken away', () => state.removerAcorde(DO))
  // With hold mode the notes outlast their fingers, and switching it off has to end them.
  it('with hold mode', () => {
    teclado.vnIsHoldModeAtivo.value = true
    subir(1)
    subir(2)
    expect(soando()).not.toBe('')
    teclado.vnIsHoldModeAtivo.value = false
  })
})

describe('the row of chords', () => {
  const nomes = () => state.vnAcordes.value.map(a => a.toUIString()).join(' ')

  it('is kept with every change and comes back', () => {
    expect(nomes()).toBe('Em Am Dm G C F Bb Bdim')
    state.toggleEdicao()
    state.removerAcorde(3)
    // Only the root and its spelling change; E minor becomes G flat minor because the type is left
    // alone.
    state.editarAcorde({ notaTonalidade: 'F#', usarBemol: true })
    state.addItemAcorde()
    // The row already has eight chords, so this call changes nothing.
    state.addItemAcorde()
    expect(nomes()).toBe('Gbm Am Dm C F Bb Bdim C')
    parar()
    montar()
    expect(nomes()).toBe('Gbm Am Dm C F Bb Bdim C')
  })

  // F stands at 5. Removing the chord before it moves the selection to 4, still on F; removing F
  // itself sends it to 0.
  it('keeps the selection on its chord', () => {
    state.vnIdxAcordeEditando.value = 5
    state.removerAcorde(3)
    expect(state.vnIdxAcordeEditando.value).toBe(4)
    state.removerAcorde(4)
    expect(state.vnIdxAcordeEditando.value).toBe(0)
    while (state.acordes.length > 1) state.removerAcorde(0)
    // The last chord can't be removed.
    state.removerAcorde(0)
    expect(state.acordes).toHaveLength(1)
  })

  // Text that is no JSON, a document without a list, and a root that doesn't exist.
  it.each(['nonsense', '{}', '{"lAcordes":[{"n":"H","t":"MAIOR","b":false}]}'])('a damaged set leaves the usual chords: %s', async json => {
    await GerenciadorPreferences.prefs?.setString(KEY_ACORDES_TEMP, json)
    parar()
    montar()
    expect(nomes()).toBe('Em Am Dm G C F Bb Bdim')
  })
})

// A light keeps its place in the pool while its finger moves. After a lift it is fading and not
// yet free, since only the end of the animation in the view releases it.
it('three lights follow the fingers, and a fourth finger gets none', () => {
  const luzes = () => state.glow.vnPoolGlow.value.map(l => (l.isLivre ? '-' : `${l.coordenadas.join()}${l.isFadingOut ? ' out' : ''}`))
  for (const dedo of [1, 2, 3, 4]) descer(dedo, dedo, 0)
  expect(luzes()).toEqual(['1,0', '2,0', '3,0'])
  mover(2, 2, 1)
  expect(luzes()).toEqual(['1,0', '2,1', '3,0'])
  subir(1)
  expect(luzes()).toEqual(['1,0 out', '2,1', '3,0'])
  mover(3, 3, 1)
  expect(luzes()).toEqual(['1,0 out', '2,1', '3,1'])
})
