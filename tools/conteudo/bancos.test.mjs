/*
 * Builds sound banks from their recipes and holds what is measured in the finished files against
 * bounds for tuning, loudness, colour, decay and loops. The recipes are read at the top level
 * because describe.each needs the ids while tests are being collected; the two maps are filled
 * later, in beforeAll, so tests may read them only inside their bodies. Built-in banks stay in the
 * shared bank folder, while a few downloadable ones are built with two keys each in a temporary
 * folder. The last test reads the catalogues through the app's own class.
 */
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, describe, expect, it } from 'vitest'
import { BancoSom } from '../../src/sound/BancoSom'
import { CategoriaInstrumentoBancoSom } from '../../src/sound/CategoriaInstrumentoBancoSom'
import { construirBanco, lerReceitas, teclasDe } from './bancos.mjs'
import { PASTA_BANCOS } from './caminhos.mjs'
import { montarCatalogos } from './catalogos.mjs'
import { medirBanco } from './medir.mjs'
import { Oficina } from './oficina.mjs'
import { idPacote } from './pacotes.mjs'

const receitas = await lerReceitas()
const embutidos = receitas.filter(({ embutido }) => embutido)
const medidas = new Map()
const dezNotas = new Map()

// A bank whose mark and files still match is not built again, only measured, so the long timeout
// matters mostly for a first run.
beforeAll(async () => {
  const oficina = new Oficina()
  for (const receita of embutidos) {
    const pasta = join(PASTA_BANCOS, receita.id)
    await construirBanco(receita, pasta, oficina, () => {})
    medidas.set(receita.id, await oficina.executar('./medir.mjs', 'medirBanco', pasta))
    dezNotas.set(receita.id, await oficina.executar('./medir.mjs', 'picoDezNotas', { pasta, teclas: teclasDe(receita) }))
  }
  await oficina.fechar()
}, 120_000)

/**
 * Distance between the highest and lowest value: -20, -19.2 and -20.4 give 1.2.
 */
const extensao = valores => Math.max(...valores) - Math.min(...valores)

describe.each(embutidos.map(({ id }) => id))('%s', id => {
  it('answers at once, in tune, equally loud on every key', () => {
    const teclas = medidas.get(id)
    // Requires keys 6 to 46 in ascending order; the tests below rely on it when they turn an index
    // into a key number.
    expect(teclas.map(m => m.tecla)).toEqual(Array.from({ length: 41 }, (_, i) => 6 + i))
    for (const m of teclas) {
      expect(m.silencio, `key ${m.tecla}: milliseconds before the sound`).toBeLessThan(2)
      expect(Math.abs(m.cents), `key ${m.tecla}: cents out of tune`).toBeLessThan(3)
    }
    expect(extensao(teclas.map(m => m.sonoridade)), 'loudness between keys, dB').toBeLessThan(1.5)
  })

  it('keeps one colour from key to key', () => {
    const cores = medidas.get(id).map(m => m.brilho)
    // Only neighbours are compared, so the colour may drift widely across the keyboard as long as
    // no single step reaches 0.35.
    for (let i = 1; i < cores.length; i++)
      expect(Math.abs(cores[i] - cores[i - 1]), `between the keys ${i + 5} and ${i + 6}`).toBeLessThan(0.35)
  })

  it('sings on when a key is held, each key as long as its neighbours', () => {
    const quedas = medidas.get(id).map(m => m.queda)
    for (const [i, queda] of quedas.entries()) {
      expect(queda, `key ${i + 6}: decibels lost in a second`).toBeLessThan(13)
      if (i > 0) expect(Math.abs(queda - quedas[i - 1]), `between the keys ${i + 5} and ${i + 6}`).toBeLessThan(3.5)
    }
  })

  it('leaves room for ten fingers at the default volume', () => {
    // Half the measured peak is what counts: 2.1 gives 1.05 and passes, 2.2 does not.
    expect(dezNotas.get(id) * 0.5).toBeLessThan(1.1)
  })

  it('dies away by itself, or repeats without a click or a dip', () => {
    for (const m of medidas.get(id)) {
      // A key without a loop must have faded by its end; one with a loop is judged by its seam and
      // swell instead.
      if (!m.loop) expect(m.fim, `key ${m.tecla}: what is left at the end`).toBeLessThan(0.0005)
      else {
        expect(m.estalo, `key ${m.tecla}: sharpness of the seam, dB over the rest`).toBeLessThan(0)
        expect(m.oscilacao, `key ${m.tecla}: swell, dB`).toBeLessThan(1.4)
      }
    }
  })

  it('fits into a phone', () => {
    // Counts four bytes a sample for the decoded sound of all keys together. At 44,100 samples a
    // second, 41 mono keys of 8 seconds take about 57.9 million bytes and just fit.
    expect(medidas.get(id).reduce((soma, m) => soma + m.segundos * m.taxa * m.canais * 4, 0)).toBeLessThan(60e6)
  })
})

it('the built-in instruments are equally loud', () => {
  // Averages within each bank first, then compares the banks by their averages.
  const medias = [...medidas.values()].map(teclas => teclas.reduce((soma, m) => soma + m.presenca, 0) / teclas.length)
  expect(extensao(medias)).toBeLessThan(1)
})

describe('downloadable instruments', () => {
  let pasta
  const oficina = new Oficina(2)
  beforeAll(async () => void (pasta = await mkdtemp(join(tmpdir(), 'bancos-'))))
  afterAll(() => Promise.all([oficina.fechar(), rm(pasta, { recursive: true, force: true })]))

  // One of each way to make a sound; two keys tell whether it works.
  it.each([
    ['trumpet_1', 'held, recorded'],
    ['violin_1', 'one bow long, recorded'],
    ['acoustic_bass_2', 'plucked, an octave below its key'],
    ['celesta_1', 'struck, computed'],
    ['game_lead_1', 'held, computed'],
    ['hard_rock_2', 'held, partial by partial'],
  ])(
    '%s (%s) is in tune and ends or repeats cleanly',
    async id => {
      // Only the key range is replaced. A key's length is still reckoned from its number, so key
      // 25 lies 19/40 of the way from the long duration to the short one, as in the full bank.
      const receita = { ...receitas.find(r => r.id === id), teclas: [25, 26] }
      await construirBanco(receita, join(pasta, id), oficina, () => {})
      for (const m of await medirBanco(join(pasta, id), receita.som)) {
        expect(m.silencio).toBeLessThan(2)
        expect(Math.abs(m.cents)).toBeLessThan(5)
        if (!m.loop) expect(m.fim).toBeLessThan(0.0005)
        else expect(m).toSatisfy(({ estalo, oscilacao }) => estalo < 0 && oscilacao < 1.4)
      }
    },
    30_000,
  )
})

it('the catalogues hold what the instrument reads', async () => {
  const { bancos_de_som_3: bancos, sanfonas_2: sanfonas } = await montarCatalogos()
  for (const receita of receitas) {
    const banco = BancoSom.fromMap(bancos.mapObjetos[receita.id])
    expect(banco.idThumb).toBe(CategoriaInstrumentoBancoSom.getThumbDefault(banco.cat))
    expect(banco.getIdPosfixoAssetPackGrupo()).toBe(idPacote(receita.grupo))
    expect([banco.getRangeSynthMin(), banco.getRangeSynthMax()]).toEqual(receita.teclas)
  }
  // Banks nested in the accordion entries must also survive the reading with their id unchanged.
  for (const { bancosSomRegistros } of Object.values(sanfonas.mapObjetos))
    for (const banco of bancosSomRegistros) expect(BancoSom.fromMap(banco).id).toBe(banco.id)
})
