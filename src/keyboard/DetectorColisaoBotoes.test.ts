/*
 * Plays a keyboard with simulated fingers and checks which notes sound, through plain playing,
 * hold mode, one key only, chord bands, scales, volume and the arpeggiator. Each touch goes
 * through the keyboard's detector to its buttons, and the recorder `som` keeps what reaches the
 * sound player: `notas` is what sounds now, `chamadas` the order of starts and ends. Keys are
 * named by button number and sounds by note number, which is 45 higher here: -20 sounds as 25.
 * Every test gets its own keyboard and fingers.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { criarTecladoDeTeste, Dedos, type SomAnotado } from './ajudaTestes'
import type { TecladoPianoState } from './TecladoPianoState'
import { TipoRegiaoNotasJuntas } from './TipoRegiaoNotasJuntas'

const DO = -20
const RE = -18
const MI = -16

let teclado: TecladoPianoState
let som: SomAnotado
let dedos: Dedos

beforeEach(async () => {
  // Preferences have to be ready before the keyboard is made, so this is awaited first.
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  ;({ teclado, som } = criarTecladoDeTeste())
  dedos = new Dedos(teclado)
  teclado.setX(-1600)
})
afterEach(() => {
  teclado.dispose()
  // Restored after every test, so that a fake clock can't outlive a test that fails halfway.
  vi.useRealTimers()
})

describe('plain playing', () => {
  it('follows each finger by itself', () => {
    dedos.descer(1, DO)
    dedos.descer(2, MI)
    dedos.mover(1, RE)
    expect(som.notas).toEqual([27, 29])
    // Both fingers are now on the same key: 29 ends, while 27 stays until the second of them
    // lifts.
    dedos.mover(2, RE)
    expect(som.notas).toEqual([27])
    dedos.subir(1)
    expect(som.notas).toEqual([27])
    dedos.subir(2)
    expect(som.notas).toEqual([])
    expect(teclado.detectorColisaoBotoes.mapBotaoPorDevice.size).toBe(0)
  })

  it('holds a key until its last finger, chord or player has left it', () => {
    const tecla = teclado.getBotaoByNumero(DO)
    dedos.descer(1, DO)
    // Pointer 5 stands for a holder that is not a finger on the screen.
    tecla?.setIsPressedState(true, 5)
    dedos.subir(1)
    expect(som.notas).toEqual([25])
    dedos.descer(2, DO)
    tecla?.setIsPressedState(false, 5)
    // A second release by the same holder must not count against finger 2, which still holds the
    // key.
    tecla?.setIsPressedState(false, 5)
    expect(som.notas).toEqual([25])
    dedos.subir(2)
    // Three holders came and went, yet the note started once and ended once, with the usual
    // release of 350 ms.
    expect(som.chamadas).toEqual(['+25', '-25/350'])
  })

  it('ends only the note that an ended note began', () => {
    dedos.descer(1, DO)
    // With these options the press sounds without marking the key as pressed, so its end must
    // leave finger 1's note alone.
    const opcoes = { ignorarCheckEstadoPress: true, ignorarSetarAtributoIsPressed: true, isModificarAparencia: false }
    teclado.getBotaoByNumero(DO)?.setIsPressedState(true, 9, opcoes)
    teclado.getBotaoByNumero(DO)?.setIsPressedState(false, 9, opcoes)
    expect(som.notas).toEqual([25])
  })
})

describe('hold mode', () => {
  beforeEach(() => {
    teclado.vnIsHoldModeAtivo.value = true
  })

  it('toggles keys by touch and by sliding', () => {
    dedos.descer(1, DO)
    dedos.mover(1, RE)
    dedos.mover(1, MI)
    // Moving again within the same key must not toggle it: a key changes only when the finger
    // enters it.
    dedos.mover(1, MI)
    dedos.subir(1)
    expect(som.notas).toEqual([25, 27, 29])
    // Touching MI silences it and sliding on to RE silences that too, so only DO is left.
    dedos.descer(2, MI)
    dedos.mover(2, RE)
    dedos.subir(2)
    expect(som.notas).toEqual([25])
  })

  // The table is built before any keyboard exists, so each way of releasing is a function that
  // reads `teclado` when the test runs.
  it.each([
    ['another touch', () => dedos.descer(7, DO)],
    ['the end of the mode', () => (teclado.vnIsHoldModeAtivo.value = false)],
    ['stopping all', () => teclado.pararTodosBotoes()],
    ['a new play mode', () => teclado.executarAcoesDesativarTodasOpcoesTeclado()],
  ])('lets a held chord go silent with %s', (_, soltar) => {
    teclado.onTapBtnRegionAcordes(TipoRegiaoNotasJuntas.MAIOR, true)
    dedos.descer(1, DO)
    dedos.subir(1)
    expect(som.notas).toEqual([25, 29, 32])
    soltar()
    expect(som.notas).toEqual([])
  })
})

describe('one key only', () => {
  // Only PARAR_FADES cuts notes that are already fading and shortens the release to 30 ms; the
  // other mode keeps 350. Finger 1's slide to RE leaves no call in either list, because finger 2
  // has taken over.
  it.each([
    ['PARAR_FADES', ['fades/30', '+25', '-25/30', 'fades/30', '+29']],
    ['PERMITIR_FADES', ['+25', '-25/350', '+29']],
  ] as const)('%s: the last finger takes over', (modo, chamadas) => {
    teclado.vnIsMonofonicModeAtivo.value = modo
    dedos.descer(1, DO)
    dedos.descer(2, MI)
    dedos.mover(1, RE)
    dedos.subir(1)
    expect(som.chamadas).toEqual(chamadas)
    dedos.subir(2)
    expect(som.notas).toEqual([])
  })
})

describe('chord bands', () => {
  const { MAIOR, MENOR, NOTA } = TipoRegiaoNotasJuntas

  it('sounds the chord of the band from the key front up', () => {
    for (const regiao of [MAIOR, MENOR, NOTA]) teclado.onTapBtnRegionAcordes(regiao, true)
    // Height runs towards the key's front, so 0.99 meets the band switched on first and 0.01 the
    // last. Subtracting 27, the note of RE, leaves the intervals of each chord.
    const acordes = [0.99, 0.5, 0.01].map(altura => {
      dedos.descer(1, RE, { altura })
      // Read before the finger lifts, since lifting ends the chord.
      const { notas } = som
      dedos.subir(1)
      return notas.map(n => n - 27)
    })
    expect(acordes).toEqual([[0, 4, 7], [0, 3, 7], [0]])
  })

  it('shares notes between two chords', () => {
    teclado.onTapBtnRegionAcordes(MAIOR, true)
    dedos.descer(1, DO)
    dedos.descer(2, MI)
    // DO gives 25, 29, 32 and MI gives 29, 33, 36. The shared 29 is listed once and must outlive
    // the first chord.
    expect(som.notas).toEqual([25, 29, 32, 33, 36])
    dedos.subir(1)
    expect(som.notas).toEqual([29, 33, 36])
    dedos.subir(2)
    expect(som.notas).toEqual([])
  })

  it('ends sounding chords when the last band goes', () => {
    teclado.onTapBtnRegionAcordes(MENOR, true)
    dedos.descer(1, DO)
    // The band goes while the finger is still down; lifting it afterwards must find no note left
    // behind.
    teclado.onTapBtnRegionAcordes(MENOR, false)
    dedos.subir(1)
    expect(som.notas).toEqual([])
  })

  it('keeps the four latest bands', () => {
    const { SETIMA, SETIMA_MENOR, DIMINISHED } = TipoRegiaoNotasJuntas
    for (const regiao of [MAIOR, MENOR, SETIMA, SETIMA_MENOR, DIMINISHED]) teclado.onTapBtnRegionAcordes(regiao, true)
    // The fifth band pushes out MAIOR, the oldest.
    expect(teclado.vnRegioesAcordes.value).toEqual([MENOR, SETIMA, SETIMA_MENOR, DIMINISHED])
  })
})

it('plays a delayed note only while the finger stays', () => {
  vi.useFakeTimers()
  teclado.onTapBtnRegionAcordes(TipoRegiaoNotasJuntas.NOTA, true)
  const botao = teclado.getBotaoByNumero(DO)
  const atrasada = [TipoRegiaoNotasJuntas.NOTA, [{ deltaSemitons: 4, msAtraso: 40, numeroTeclaAlvo: null }]] as const
  // The extra note is due after 40 ms: a finger lifted at 39 must never hear it, one lifted at 41
  // must.
  for (const espera of [39, 41]) {
    botao?.mapRepeticoesPorPointer.set(1, atrasada)
    dedos.descer(1, DO)
    vi.advanceTimersByTime(espera)
    dedos.subir(1)
    // Runs the clock well past the delay, so that a note that was not cancelled would show up in
    // the calls.
    vi.advanceTimersByTime(100)
  }
  expect(som.chamadas).toEqual(['+25', '-25/350', '+25', '+29', '-25/350', '-29/350'])
})

describe('scale and touch area', () => {
  it('lets the white key under a forbidden black key answer', () => {
    teclado.vnModoEscala.value = ['MAIOR', 'C', [0, 2, 4, 5, 7, 9, 11]]
    dedos.descer(1, DO + 1)
    // Switched on between the touches, so the rule is tried with both the normal and the widened
    // black keys.
    teclado.areaTeclaPretaExpandida = true
    dedos.descer(2, DO + 6)
    // Adding 12 keeps the remainder from going negative for a note just below 25: 24 gives 11, not
    // -1.
    for (const nota of som.notas) expect([0, 2, 4, 5, 7, 9, 11]).toContain((nota - 25 + 12) % 12)
    expect(som.notas).toHaveLength(2)
  })

  it('shares the gap between two black keys at its middle', () => {
    teclado.areaTeclaPretaExpandida = true
    const { x, larguraTeclaBranca, fundoPretas, corpoPreta } = teclado.geometria.value
    const idxMi = 40
    const fronteira = (x[idxMi] ?? 0) + larguraTeclaBranca
    const tocar = (em: number) =>
      teclado.detectorColisaoBotoes.getBotaoInterceptado({
        pointer: 1,
        x: em + teclado.deltaXSonorizador,
        y: fundoPretas - 1,
        pressure: 1,
        timeStamp: 0,
      })?.widget.idxNaLista
    // The middle lies slightly left of the border between the two white keys. One pixel to either
    // side must reach a different black key: 39 before it, 42 after it.
    const meio = fronteira - 0.05 * corpoPreta
    expect([tocar(meio - 1), tocar(meio + 1)]).toEqual([idxMi - 1, idxMi + 2])
    teclado.onTapBtnRegionAcordes(TipoRegiaoNotasJuntas.MAIOR, true)
    teclado.onTapBtnRegionAcordes(TipoRegiaoNotasJuntas.MENOR, true)
    // With two chord bands on, the same point belongs to the white key again.
    expect(tocar(meio - 1)).toBe(idxMi)
  })
})

describe('volume', () => {
  it('minds pressure only where it is calibrated, and lowers layers that sound together', () => {
    dedos.descer(1, DO, { pressure: 0.2 })
    dedos.descer(2, MI, { pressure: 0.9 })
    teclado.setCamadaSom('TECLADO_CAMADA_2')
    dedos.descer(3, RE)
    // Pressures 0.2 and 0.9 both give 0.5 here. With a second layer RE sounds twice, each time at
    // 0.7 of that, 0.35.
    expect(som.volumes).toEqual([0.5, 0.5, 0.35, 0.35])
    for (const pointer of [1, 2, 3]) dedos.subir(pointer)
    expect(som.notas).toEqual([])
  })

  it('silences a layer that is taken away under a held key', async () => {
    teclado.setCamadaSom('TECLADO_CAMADA_2')
    dedos.descer(1, DO)
    // The same note is listed once for each instrument that sounds it.
    expect(som.notas).toEqual([25, 25])
    await teclado.removerCamadaSom('TECLADO_CAMADA_2')
    expect(som.notas).toEqual([25])
  })
})

it('leaves the sound of held keys to the arpeggiator, and tells it of every end', () => {
  const avisos: unknown[] = []
  const arpejador = {
    onTeclasPressionadasChanged: (isPressed: boolean, { numNovoBotaoPress }: { numNovoBotaoPress?: number }) =>
      avisos.push([isPressed, numNovoBotaoPress]),
    setTravarNotas: (travar: boolean) => avisos.push(travar),
  }
  teclado.ambiente.criarArpejador = () => arpejador
  teclado.onTapBtnRegionAcordes(TipoRegiaoNotasJuntas.MAIOR, true)
  teclado.setAtivarArpejador(true)
  // Switching on twice must add no notice and need no second switching off.
  teclado.setAtivarArpejador(true)
  dedos.descer(1, DO)
  dedos.descer(2, MI)
  dedos.subir(1)
  teclado.pararTodosBotoes()
  teclado.setAtivarArpejador(false)
  expect(som.chamadas).toEqual([])
  // Notices name the key that was pressed, not the notes of its chord, and an end names none. The
  // last entry is the lock on notes being lifted as the arpeggiator is switched off.
  expect(avisos).toEqual([[true, DO], [true, MI], [false, undefined], [false, undefined], false])
})
