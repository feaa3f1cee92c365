/*
 * Plays an arpeggiator through a test keyboard under fake timers and checks which keys sound and
 * when. The scene wraps the sound's start and stop calls: a start is recorded with its time on the
 * sound clock, and a stop before that time removes the record. Tests press and lift fingers, move
 * the timers on and compare the notes whose time has come. Expected times follow from tempo and
 * figure, with a few milliseconds added so that a step due at the boundary is counted.
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { criarTecladoDeTeste, Dedos } from '../../keyboard/ajudaTestes'
import { NotaRepeticaoHolder } from '../../keyboard/NotaRepeticaoHolder'
import { TipoRegiaoNotasJuntas } from '../../keyboard/TipoRegiaoNotasJuntas'
import { Arpejador } from './Arpejador'
import type { FiguraDuracaoNota } from './FiguraDuracaoNota'

/**
 * Four and then three semitones apart, so together they form a major triad.
 */
const [C, E, G] = [-20, -16, -13]

beforeEach(() => {
  vi.useFakeTimers()
})
afterEach(() => {
  vi.useRealTimers()
})

/** A keyboard with a running arpeggiator, and what it has sounded: key number and seconds since the first note. */
function montar({ figura = 'semicolcheia' as FiguraDuracaoNota, bpm = 120, numOitavas = 1 } = {}) {
  const { teclado, som } = criarTecladoDeTeste()
  teclado.setX(-1600)
  const vnBpm = signal(bpm)
  // Set before the arpeggiator is switched on, so that the one created follows this tempo signal
  // and a test can change it later.
  teclado.ambiente.criarArpejador = t => new Arpejador(t, vnBpm)
  teclado.setAtivarArpejador(true)
  const arpejador = teclado.vnArpejador.peek() as Arpejador
  // The constructor has taken its settings from the preferences, so both are overridden before a
  // key goes down.
  arpejador.numOitavas = numOitavas
  arpejador.setVelocidadeByFigura(figura)
  const notas = new Map<number, { tecla: number; quando: number }>()
  const { playSound, stopSound } = som
  som.playSound = (...args) => {
    const stream = playSound(...args)
    // The sound's note number minus 45 is the key number, so 25 becomes -20. A start that is
    // missing or already past counts as now.
    notas.set(stream, { tecla: args[1] - 45, quando: Math.max(args[12].quando ?? 0, som.soundPlayerVK.relogio) })
    return stream
  }
  som.stopSound = (...args) => {
    const nota = notas.get(args[0] ?? -1)
    // A note stopped ahead of its start was never heard and leaves the record. One that has begun
    // stays, however soon it ends.
    if (nota && nota.quando > som.soundPlayerVK.relogio) notas.delete(args[0] ?? -1)
    stopSound(...args)
  }
  // Steps may be handed over ahead of time, so those still to come are left out.
  const ouvidas = () => [...notas.values()].filter(n => n.quando <= som.soundPlayerVK.relogio)
  return { teclado, som, vnBpm, arpejador, dedos: new Dedos(teclado), teclas: () => ouvidas().map(n => n.tecla), ouvidas }
}

test('a minute of sixteenths stays exactly on the beat, however late the page wakes', () => {
  const { dedos, ouvidas } = montar({ bpm: 85 })
  dedos.descer(1, C)
  for (let ms = 0; ms < 60_000; ms += 90) vi.advanceTimersByTime(90)
  const todas = ouvidas()
  const inicio = todas[0]?.quando ?? 0
  // 85 beats of four sixteenths make 340 steps a minute, plus the note at zero. The loop ends at
  // 60,030 ms, before the next step at about 60,176 ms.
  expect(todas.length).toBe(340 + 1)
  for (const [i, { quando }] of todas.entries()) expect(quando - inicio).toBeCloseTo((i * 60) / 85 / 4, 6)
})

test('the held keys sound in turn, themselves silent; letting them go ends everything', () => {
  const { dedos, teclas, som, teclado } = montar({ numOitavas: 2 })
  dedos.descer(1, C)
  expect(teclas()).toEqual([C])
  dedos.descer(2, E)
  // A sixteenth at 120 lasts 125 ms, so steps fall at 0, 125, 250, 375 and 500 ms; the sixth would
  // come at 625.
  vi.advanceTimersByTime(125 * 4 + 60)
  expect(teclas()).toEqual([C, E, C + 12, E + 12, C])
  dedos.subir(1)
  dedos.subir(2)
  vi.advanceTimersByTime(2000)
  expect(teclas()).toHaveLength(5)
  expect(som.notas).toEqual([])
  expect(teclado.listaBotoes.some(b => b.vnDestaqueArpejador.peek())).toBe(false)
  dedos.descer(1, G)
  expect(teclas().at(-1)).toBe(G)
})

test('locked notes go on until a new key makes a new sequence; switching off leaves nothing', () => {
  const { dedos, teclas, arpejador, teclado, som } = montar()
  arpejador.setTravarNotas(true)
  dedos.descer(1, C)
  dedos.descer(2, E)
  dedos.subir(1)
  dedos.subir(2)
  vi.advanceTimersByTime(125 * 3 + 20)
  expect(teclas()).toEqual([C, E, C, E])
  dedos.descer(1, G)
  dedos.subir(1)
  // G joins the running rhythm instead of starting at once: from 395 to 645 ms it gets the steps
  // at 500 and 625.
  vi.advanceTimersByTime(250)
  expect(teclas().slice(4)).toEqual([G, G])
  teclado.setAtivarArpejador(false)
  vi.advanceTimersByTime(1000)
  expect(teclas()).toHaveLength(6)
  expect(som.notas).toEqual([])
  expect(teclado.listaBotoes.some(b => b.vnDestaqueArpejador.peek())).toBe(false)
})

test('tempo and figure change under way, without a note too many', () => {
  const { dedos, ouvidas, vnBpm, arpejador } = montar({ figura: 'semiminima' })
  const tempos = () => ouvidas().map(({ quando }) => Math.round((quando - (ouvidas()[0]?.quando ?? 0)) * 1000))
  dedos.descer(1, C)
  vi.advanceTimersByTime(460)
  // The quarter due at 500 ms moves to 1000, since the new length counts from the last note heard.
  vnBpm.value = 60
  vi.advanceTimersByTime(560)
  expect(tempos()).toEqual([0, 1000])
  vi.advanceTimersByTime(400)
  arpejador.setVelocidadeByFigura('colcheia')
  vi.advanceTimersByTime(100)
  expect(tempos()).toEqual([0, 1000, 1500])
  arpejador.setVelocidadeByFigura('fusa')
  vi.advanceTimersByTime(250)
  expect(tempos()).toEqual([0, 1000, 1500, 1625, 1750])
})

test('every held chord key brings the rest of its chord, and a release takes only its own', () => {
  const { dedos, teclas, teclado } = montar()
  // The chord has to be stored under the pointer before the finger goes down, because the press
  // reads it to build the sequence.
  const prender = (pointer: number, numero: number, alvos: number[]) => {
    const repeticoes = alvos.map(alvo => new NotaRepeticaoHolder(alvo - numero, null, alvo))
    teclado.getBotaoByNumero(numero)?.mapRepeticoesPorPointer.set(pointer, [TipoRegiaoNotasJuntas.MAIOR, repeticoes])
    dedos.descer(pointer, numero)
  }
  prender(1, C, [E, G])
  prender(2, G, [G + 4])
  vi.advanceTimersByTime(125 * 4 + 20)
  expect(teclas()).toEqual([C, E, G, G, G + 4])
  dedos.subir(2)
  vi.advanceTimersByTime(125 * 3)
  // Five steps have played and three remain in the sequence, so it goes on at 5 % 3 = 2, which is
  // G, and then wraps to C.
  expect(teclas().slice(5)).toEqual([G, C, E])
})

test('beyond the last key a step is silent and keeps its time', () => {
  const { dedos, ouvidas, teclado } = montar({ numOitavas: 3 })
  teclado.setX(-1e6)
  const ultima = teclado.listaBotoes.at(-1)?.widget.numero ?? 0
  dedos.descer(1, ultima - 12)
  vi.advanceTimersByTime(125 * 3 + 20)
  // The step at 250 ms would be twelve keys beyond the last one, so three notes are heard in four
  // steps.
  expect(ouvidas().map(n => n.tecla)).toEqual([ultima - 12, ultima, ultima - 12])
})
