/*
 * Runs the recorder, the JSON form of a recording, the player and the MIDI import against a clock
 * that stands still until a test moves it. The shared state is agora, in microseconds: relogio
 * hands it to recorder and player, passar moves it together with the fake timers, and beforeEach
 * puts it back. Recorder tests shift agora by hand, since nothing there waits for a timer; player
 * tests go through passar. Expected times are therefore exact numbers, counted from the start of a
 * recording or from the first event heard.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { ArquivoSom, FAIXAS } from './ArquivoSom'
import { converterMidiFileToArquivoSom } from './converterMidiFileToArquivoSom'
import type { Evento, NoteOn } from './eventos'
import { GravadorSons } from './GravadorSons'
import { lerMidi } from './lerMidi'
import { type OuvinteReproducao, ReprodutorSons } from './ReprodutorSons'

/** The clock of the sound; timers run on it, each a little late as in a busy page. */
let agora = 0
const relogio = () => agora
/**
 * The clock moves before the timers run, so a callback sees the end of its step and may come up to
 * one passo late. The last step can overshoot: 301_000_000 in steps of 37_000 takes 8136 steps and
 * ends at 301_032_000.
 */
async function passar(us: number, passo = 1000) {
  for (const fim = agora + us; agora < fim; ) {
    agora += passo
    // Fake timers count milliseconds, agora microseconds. The async form also lets promise
    // callbacks run between timers, on which code that awaits depends.
    await vi.advanceTimersByTimeAsync(passo / 1000)
  }
}

beforeEach(() => {
  // Far from zero, so that a time taken straight from the clock can't pass for one counted from
  // the start of a recording.
  agora = 5_000_000
  vi.useFakeTimers()
})
afterEach(() => vi.useRealTimers())

describe('recorder', () => {
  // fim counts from the start of the recording and doesn't move agora, so a recording can end at
  // 2_000_000 while the clock has hardly advanced.
  const gravar = (tocar: (g: GravadorSons) => void, fim = 2_000_000) => {
    const gravador = new GravadorSons(relogio)
    gravador.iniciarGravacao('{}')
    tocar(gravador)
    return gravador.encerrarGravacao(fim)
  }
  const resumo = (arquivo: ArquivoSom, trackId: number) => arquivo.getTrackById(trackId)?.eventos.map(e => [e.tipo, e.timestamp]) ?? null

  test('what still sounds ends with the recording; ends without a beginning are dropped', () => {
    const arquivo = gravar(g => {
      g.gravarEventoNoteOff(true, '0_-20_1', 1)
      agora += 500_000
      g.gravarEventoNoteOn(true, '0_-20_2', 1, 0.5, 0)
      g.gravarEventoLoopOn('x', 90, null, null, 1)
      // The start is given as 0 although 500_000 have passed. The tick after it is the last event
      // of the track, so closing the metronome has to look past ticks to find that it is still on.
      g.gravarEventoMetronomoOn('Sino1', 90, 4, 1, 0, 1)
      g.gravarEventoMetronomoTick('Sino1', 0, 0)
    })
    // The end of the recording is 2_000_000 and the closing events come one microsecond before it.
    // The NoteOff for '0_-20_1' had no NoteOn and is gone.
    expect(resumo(arquivo, FAIXAS.teclado)).toEqual([
      ['NoteOn', 500_000],
      ['NoteOff', 1_999_999],
    ])
    expect(resumo(arquivo, FAIXAS.loop)?.at(-1)).toEqual(['LoopOff', 1_999_999])
    expect(resumo(arquivo, FAIXAS.metronomo)?.at(-1)).toEqual(['MetronomoOff', 1_999_999])
    expect(arquivo.getDuracaoUs()).toBe(2_000_000)
  })

  test('what was switched off before the end gets no second end', () => {
    const arquivo = gravar(g => {
      g.gravarEventoMetronomoOn('Sino1', 90, 4, 1, 0, 1)
      g.gravarEventoMetronomoOff(700)
      // This tick comes after the switch-off. Three events in all means that it is kept and that
      // no second MetronomoOff follows it.
      g.gravarEventoMetronomoTick('Sino1', 0, 900)
    })
    expect(resumo(arquivo, FAIXAS.metronomo)?.length).toBe(3)
  })

  test('a recording that begins with the first beat counts its notes from there', () => {
    const arquivo = gravar(g => {
      agora += 100_000
      g.gravarEventoNoteOn(true, '0_1_1', 1, 1, 0)
      // The start moves from 0 to 40_000, so the note taken at 100_000 becomes 60_000. The NoteOff
      // is measured from the new start and gets 60_000 without any shift.
      g.setInicio(agora - 60_000)
      g.gravarEventoNoteOff(true, '0_1_1', 1)
    })
    expect(resumo(arquivo, FAIXAS.teclado)).toEqual([
      ['NoteOn', 60_000],
      ['NoteOff', 60_000],
    ])
  })
})

describe('document', () => {
  const nota = { tipo: 'NoteOn', timestamp: 5, trackId: 0, noteValue: '0_1_2', origem: 1, volume: 1, pan: 0 }
  const documento = (...eventos: unknown[]) => ({ header: { versao: 1, data: '' }, tracks: [{ trackId: 0, eventos }] })
  const lerNotas = (...eventos: unknown[]) => ArquivoSom.fromJson(documento(...eventos)).getTrackById(0)?.eventos

  test('comes back as it was written', () => {
    const gravador = new GravadorSons(relogio)
    gravador.iniciarGravacao('{"bpmInicial":90}')
    gravador.gravarEventoNoteOn(true, '0_1_2_2', 1, 0.5, -0.25, { isTecladoSecundario: true })
    gravador.gravarEventoNoteOff(true, '0_1_2_2', 1, { isTecladoSecundario: true })
    gravador.gravarEventoLoopOn('samba', 90, 1, 0, 0.7)
    const texto = JSON.stringify(gravador.encerrarGravacao(1000).toJson())
    const lido = ArquivoSom.fromJson(JSON.parse(texto))
    expect(JSON.stringify(lido.toJson())).toBe(texto)
    // Pins the stored form itself: the order of the keys, and tecSec as the short name of
    // isTecladoSecundario. The round trip alone would still pass if both directions changed
    // together.
    expect(texto).toContain(
      '"tipo":"NoteOn","timestamp":0,"trackId":0,"noteValue":"0_1_2_2","origem":1,"tecSec":true,"volume":0.5,"pan":-0.25',
    )
    expect(lido.header.getBpmInicial()).toBe(90)
  })

  // The kind 'constructor' is a name that plain objects inherit, so a bare lookup in a table of
  // kinds would find something for it. A missing origem is accepted here, while null is refused in
  // the next table.
  test.each([
    ['an event of an unknown kind is left out', [{ ...nota, tipo: 'Xyz' }, { tipo: 'constructor' }, nota], 1],
    ['an old note has no origin', [{ ...nota, origem: undefined }], 1],
  ])('%s', (_, eventos, quantos) => expect(lerNotas(...eventos)?.length).toBe(quantos))

  test.each([
    ['no object', null],
    ['no tracks', { header: { versao: 1, data: '' } }],
    ['no header', { tracks: [] }],
    ['a track without events', { header: { versao: 1, data: '' }, tracks: [{ trackId: 0 }] }],
    ['a note without a time', documento({ ...nota, timestamp: undefined })],
    ['a note with a text for its volume', documento({ ...nota, volume: '1' })],
    ['a note whose origin is nothing', documento({ ...nota, origem: null })],
  ])('%s is refused', (_, json) => expect(() => ArquivoSom.fromJson(json)).toThrow())

  // Text that can't be parsed counts as an empty header, hence the two nulls; without tracks the
  // duration is -1.
  test('a header that is no JSON leaves the recording playable', () => {
    const arquivo = ArquivoSom.fromJson({ header: { versao: 1, data: 'not json' }, tracks: [] })
    expect([arquivo.header.getModoPlay(), arquivo.header.getBpmInicial(), arquivo.getDuracaoUs()]).toEqual([null, null, -1])
  })
})

describe('player', () => {
  /** A click every half second, and the end half a second after the last one. */
  const cliques = (quantos: number) => {
    const arquivo = ArquivoSom.instanciarEmpty('')
    // The running number at the end makes each noteValue unique, so a lost or doubled click shows
    // up by name. With six clicks the last is at 2_500_000 and the end at 3_000_000.
    for (let i = 0; i < quantos; i++)
      arquivo.getTrackById(0)?.eventos.push({ ...NOTA, timestamp: i * 500_000, noteValue: `0_${i % 40}_${i}` })
    arquivo.addEventoFimDeFaixa(quantos * 500_000)
    return arquivo
  }
  // Declared after cliques, which is fine because cliques reads it when called, and the calls come
  // from test bodies that run later.
  const NOTA = { tipo: 'NoteOn', trackId: 0, origem: 1, volume: 1, pan: 0 } as const

  /** Keeps what would really be heard: what a pause or stop calls off before its time never is. */
  class Ouvinte implements OuvinteReproducao {
    ouvidos: { evento: Evento; quando: number }[] = []
    readonly marcos: string[] = []
    onEvento(evento: Evento, quando: number) {
      // The time arrives in seconds on the scale of the clock, and may lie ahead of it; rounding
      // removes the fractions that the conversion leaves.
      this.ouvidos.push({ evento, quando: Math.round(quando * 1e6) })
    }
    /**
     * The flag tells a new round from a first start and isn't the loop setting: a playback begun
     * with looping on still gives 'starts'.
     */
    onReproducaoIniciada(repete: boolean) {
      this.marcos.push(repete ? 'repeats' : 'starts')
    }
    onReproducaoParada(fim: boolean) {
      this.calar()
      this.marcos.push(fim ? 'ends' : 'stopped')
    }
    onReproducaoPausada() {
      this.calar()
      this.marcos.push('paused')
    }
    onReproducaoResumida() {
      this.marcos.push('resumed')
    }
    private calar() {
      // An event due exactly now counts as heard. Later ones are dropped, so the player has to
      // hand them over again after a pause.
      this.ouvidos = this.ouvidos.filter(o => o.quando <= agora)
    }
    /**
     * Counted from the first event kept, so a delay between the call and the first sound doesn't
     * matter.
     */
    get tempos() {
      const [primeiro] = this.ouvidos
      return this.ouvidos.map(o => o.quando - (primeiro?.quando ?? 0))
    }
  }

  const criar = () => ({ reprodutor: new ReprodutorSons('x', relogio), ouvinte: new Ouvinte() })

  test('after five minutes the last click is as exact as the first, however late the page wakes', async () => {
    const { reprodutor, ouvinte } = criar()
    const fim = reprodutor.reproduzir(cliques(600), false, ouvinte)
    // Steps of 37 ms don't divide the 500 ms between clicks, so wake-ups fall at shifting
    // distances from them. Times derived from the wake-ups would drift over 600 clicks.
    await passar(301_000_000, 37_000)
    await fim
    expect(ouvinte.tempos).toEqual(Array.from({ length: 600 }, (_, i) => i * 500_000))
    expect(ouvinte.marcos).toEqual(['starts', 'ends'])
  })

  test('a pause moves what follows by its length, and nothing is lost or heard twice', async () => {
    const { reprodutor, ouvinte } = criar()
    void reprodutor.reproduzir(cliques(6), false, ouvinte)
    // The next click has been handed over already.
    await passar(990_000)
    reprodutor.pausar()
    const posicao = reprodutor.getElapsedTimeUs()
    await passar(10_000_000, 50_000)
    expect(reprodutor.getElapsedTimeUs()).toBe(posicao)
    reprodutor.resumir()
    await passar(4_000_000)
    expect(ouvinte.ouvidos.map(o => (o.evento as NoteOn).noteValue)).toEqual(
      cliques(6)
        .getTrackById(0)
        ?.eventos.map(e => (e as NoteOn).noteValue),
    )
    // The first two clicks were heard before the pause. The third was called off with it, so its
    // distance from the start holds the full 10 seconds, and the rest follow at the usual step.
    const depois = ouvinte.tempos.slice(2)
    expect(depois.map(t => t - (depois[0] ?? 0))).toEqual([0, 500_000, 1_000_000, 1_500_000])
    expect((depois[0] ?? 0) - 1_000_000).toBeGreaterThanOrEqual(10_000_000)
    expect(ouvinte.marcos).toEqual(['starts', 'paused', 'resumed', 'ends'])
  })

  test.each([2, 0.5])('speed ×%s in the middle keeps the place and the order', async velocidade => {
    const { reprodutor, ouvinte } = criar()
    void reprodutor.reproduzir(cliques(8), false, ouvinte)
    await passar(1_200_000)
    reprodutor.setVelocidadeTecnicaStopSkip(velocidade)
    await passar(9_000_000)
    // The change falls between the third and fourth click, so that gap mixes two speeds and is
    // left out. The four later gaps must be 250_000 at ×2 and 1_000_000 at ×0.5.
    const passos = ouvinte.tempos.slice(4).map((t, i) => t - (ouvinte.tempos[i + 3] ?? 0))
    expect(passos).toEqual(Array(4).fill(500_000 / velocidade))
    expect(ouvinte.tempos.length).toBe(8)
  })

  test('stop and start at once: one voice from the beginning', async () => {
    const { reprodutor, ouvinte } = criar()
    const primeira = reprodutor.reproduzir(cliques(4), false, ouvinte)
    await passar(700_000)
    const segundo = new Ouvinte()
    reprodutor.parar()
    // Starts before the first playback's promise has been awaited, so the late wind-up of the old
    // one must not touch the new one.
    void reprodutor.reproduzir(cliques(4), false, segundo)
    await primeira
    await passar(3_000_000)
    expect(ouvinte.ouvidos.length).toBe(2)
    expect(segundo.tempos).toEqual([0, 500_000, 1_000_000, 1_500_000])
    expect([ouvinte.marcos, segundo.marcos]).toEqual([
      ['starts', 'stopped'],
      ['starts', 'ends'],
    ])
  })

  test('repetitions join without a gap, also across a pause just before one', async () => {
    const { reprodutor, ouvinte } = criar()
    void reprodutor.reproduzir(cliques(2), true, ouvinte)
    await passar(2_200_000)
    expect(ouvinte.tempos).toEqual([0, 500_000, 1_000_000, 1_500_000, 2_000_000])
    await passar(820_000)
    reprodutor.pausar()
    // A round lasts 1_000_000, so this position puts the pause just before the next one. Three
    // rounds give six clicks; 700_000 after resuming, the fourth has added its two.
    expect(reprodutor.getElapsedTimeUs()).toBeGreaterThan(900_000)
    reprodutor.resumir()
    await passar(700_000)
    expect(ouvinte.ouvidos.length).toBe(8)
    reprodutor.parar()
  })

  test('a recording that says nothing of its end plays to its last event', async () => {
    const { reprodutor, ouvinte } = criar()
    // Keeps the first track alone, which leaves out the end mark. The last click at 1_000_000 then
    // decides when it is over, and switching vnLoop off during playback must prevent another
    // round.
    const semFim = new ArquivoSom(cliques(3).header, cliques(3).tracks.slice(0, 1))
    const fim = reprodutor.reproduzir(semFim, true, ouvinte, { velocidadeInicial: 1 })
    reprodutor.vnLoop.value = false
    await passar(1_200_000)
    await fim
    expect(ouvinte.marcos).toEqual(['starts', 'ends'])
  })

  test('jumps to a note, plays on from there or only that note', async () => {
    const { reprodutor, ouvinte } = criar()
    const arquivo = cliques(6)
    const alvo = arquivo.getTrackById(0)?.eventos[4] as NoteOn
    // Pushed behind the click at 2_500_000 although it belongs at 2_300_000, so the player can't
    // rely on the order within a track.
    arquivo.getTrackById(0)?.eventos.push({ ...NOTA, tipo: 'NoteOff', timestamp: 2_300_000, noteValue: alvo.noteValue, volumeNoteOn: 1 })
    void reprodutor.reproduzir(arquivo, false, ouvinte)
    await passar(100_000)
    expect(reprodutor.skipToEvento({ ...alvo, noteValue: 'none' })).toBe(-1)
    reprodutor.skipToEventoEReproduzirApenasEla(alvo)
    await passar(1_000_000)
    expect(ouvinte.ouvidos.slice(1).map(o => o.evento.tipo)).toEqual(['NoteOn', 'NoteOff'])
    expect(reprodutor.vnEstado.value).toBe('PAUSADO')
    // The same note again, now playing on: from 2_000_000 to the end at 3_000_000 is one second,
    // so 1_100_000 is enough to reach PARADO.
    expect(reprodutor.skipToEvento(alvo)).toBe(4)
    await passar(1_100_000)
    expect(reprodutor.vnEstado.value).toBe('PARADO')
  })
})

describe('MIDI files', () => {
  /** Format 1, 480 ticks; each event is [delta, status, note, velocity]. */
  const midi = (...faixas: [number, number, number, number][][]) => {
    // Seven bits a byte, with the high bit set on all but the last: 960 becomes 135, 64.
    const varInt = (n: number): number[] => (n < 128 ? [n] : [...varInt(n >> 7).map(b => b | 128), n & 127])
    const bloco = (id: string, dados: number[]) =>
      [...id].map(c => c.charCodeAt(0)).concat(...[24, 16, 8, 0].map(b => (dados.length >> b) & 255), dados)
    return Uint8Array.from([
      ...bloco('MThd', [0, 1, 0, faixas.length, 1, 224]),
      ...faixas.flatMap(f => bloco('MTrk', [...f.flatMap(([delta, ...resto]) => [...varInt(delta), ...resto]), 0, 255, 47, 0])),
    ])
  }
  const converter = (...faixas: [number, number, number, number][][]) =>
    converterMidiFileToArquivoSom(lerMidi(midi(...faixas)), -24, { PPQ: 480, addNumDedoByVelocity: true, usarChannelTeclado: 0 })

  test('the keyboard channel presses keys at their own pitch; others keep to themselves', () => {
    const arquivo = converter(
      [
        [960, 0x90, 60, 73],
        [0, 0x90, 60, 80],
        [480, 0x90, 60, 0],
        [0, 0x80, 61, 0],
        [0, 0x90, 10, 50],
      ],
      [
        [0, 0x99, 36, 90],
        [240, 0x89, 36, 0],
      ],
    )
    // 480 ticks count as 1_000_000 here, so 960 gives 2_000_000. The second press of a held key,
    // the release of key 61 and pitch 10 leave nothing; a NoteOn with velocity 0 is a release.
    expect(arquivo.getTrackById(0)?.eventos).toMatchObject([
      { tipo: 'NoteOn', timestamp: 2_000_000, noteValue: '0_-20_0', numDedo: 3 },
      { tipo: 'NoteOff', timestamp: 3_000_000, noteValue: '0_-20_0' },
    ])
    expect(arquivo.getTrackById(109)?.eventos.map(e => e.timestamp)).toEqual([0, 500_000])
    expect(arquivo.getDuracaoUs()).toBe(3_000_000)
  })

  // The cut at 24 bytes leaves the 14 of the header, the 8 that open the track, and then a delta
  // and a status without their note.
  test.each([
    ['text', new TextEncoder().encode('<html>not music</html>')],
    ['nothing', new Uint8Array()],
    ['a header alone', midi()],
    ['a file cut in its middle', midi([[0, 0x90, 60, 80]]).slice(0, 24)],
  ])('%s is refused or gives no notes', (_, dados) => {
    let notas = 0
    try {
      notas = converterMidiFileToArquivoSom(lerMidi(dados), -24, { usarChannelTeclado: 0 }).getTrackById(0)?.eventos.length ?? 0
    } catch (erro) {
      // Refusal must be a TypeError; any other error fails the test. notas is then still 0, so the
      // last check holds on both ways.
      expect(erro).toBeInstanceOf(TypeError)
    }
    expect(notas).toBe(0)
  })
})
