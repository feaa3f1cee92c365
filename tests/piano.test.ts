/*
 * Plays the keyboard with simulated fingers and listens to what comes out: pitch, loudness and
 * number of voices. Places on the screen are computed from the key width and the window size, so a
 * changed layout shows up as a wrong pitch. The last group starts the app with broken catalogues,
 * samples or storage and asks for one audible note. The hook after each test also demands that no
 * failures were collected, in those cases too.
 */
import { afterAll, afterEach, describe, expect, test } from 'vitest'
import { cents, hzDeC4, Instrumento } from './Instrumento'

let piano: Instrumento
afterEach(async () => {
  expect(piano.falhas).toEqual([])
  await piano.fechar()
})
afterAll(() => Instrumento.encerrar())

/**
 * The formula below centres 56 white keys of this width, with 21 of them left of C4. For key 3 in
 * an 844 wide window it gives 422 - 2240 + 1960 = 142.
 */
const LARGURA_TECLA = 80
/** Middle of a white key, counted from C4, in an 844 wide window with the keyboard in the middle. */
const branca = (n: number, largura = 844) => largura / 2 - (56 * LARGURA_TECLA) / 2 + (21 + n + 0.5) * LARGURA_TECLA
const [FA, SOL, LA] = [hzDeC4(5), hzDeC4(7), hzDeC4(9)]

describe('fingers', () => {
  test('what sounds is what lies under the fingers, also when they slide and when the system takes one away', async () => {
    piano = await Instrumento.abrir()
    await piano.descer(1, branca(3), 340)
    await piano.descer(2, branca(5), 340)
    await piano.descer(3, branca(7), 340)
    await piano.esperar(350)
    const [fa, la, do5, sol] = await piano.niveis([FA, LA, hzDeC4(12), SOL])
    // SOL lies between the pressed keys and shows how much sound spills over. The fallbacks 0 and
    // 1 make a missing level fail the comparison.
    expect(Math.min(fa ?? 0, la ?? 0, do5 ?? 0)).toBeGreaterThan(5 * (sol ?? 1))
    // One finger slides to the neighbour: the old key ends, the new one sounds.
    for (let i = 1; i <= 8; i++) await piano.mover(1, branca(3) + (i * LARGURA_TECLA) / 8, 340)
    await piano.esperar(900)
    const [faDepois, solDepois] = await piano.niveis([FA, SOL])
    expect(solDepois).toBeGreaterThan(5 * (faDepois ?? 1))
    await piano.cancelar()
    await piano.esperar(1500)
    // None of the three fingers has been lifted, so the voices must have ended through the
    // cancellation.
    expect(await piano.vozes()).toBe(0)
    expect((await piano.ouvir()).rms).toBeLessThan(1e-4)
  })

  test('two hundred fast taps with ten fingers leave no voice behind', async () => {
    piano = await Instrumento.abrir()
    for (let vez = 0; vez < 20; vez++) {
      // All ten fingers are down, at x 40 to 778, before the first one leaves, and no pause
      // separates the rounds.
      for (let dedo = 0; dedo < 10; dedo++) await piano.descer(dedo, 40 + dedo * 82, 330)
      for (let dedo = 0; dedo < 10; dedo++) await piano.subir(dedo)
    }
    await piano.esperar(1500)
    expect(await piano.vozes()).toBe(0)
    expect((await piano.ouvir()).rms).toBeLessThan(1e-4)
  })
})

test('every octave is in tune from the first touch, beyond the sampled keys too', async () => {
  // At this width the 56 white keys fill the window exactly, so a key's place can be counted from
  // the left edge. Key 21 is C4; key 55 is 34 white keys further, four octaves and a seventh,
  // hence 59 semitones.
  piano = await Instrumento.abrir({ largura: 56 * LARGURA_TECLA, altura: 560 })
  // The outermost keys first: nothing else has loaded their samples by chance.
  for (const [tecla, semitons] of [
    [0, -36],
    [55, 59],
    [21, 0],
    [26, 9],
    [7, -24],
    [49, 48],
  ] as const) {
    await piano.descer(0, (tecla + 0.5) * LARGURA_TECLA, 500)
    // Pitch is heard once the hammer's knock is over; the highest keys soon have nothing left but that.
    await piano.esperar(semitons > 40 ? 450 : 700)
    const desvio = await piano.desafinacao(hzDeC4(semitons))
    expect(Math.abs(desvio), `key ${semitons} is off by ${desvio} cents`).toBeLessThan(5)
    await piano.subir(0)
    await piano.esperar(700)
  }
})

test.each([
  ['a phone', 640, 360],
  ['a larger phone', 844, 390],
  ['a tablet', 1280, 800],
])('the key under the finger is the key that sounds, on %s', async (_, largura, altura) => {
  piano = await Instrumento.abrir({ largura, altura })
  // Key width depends on the window's height. On the tablet key -2 is touched at 640 - 1.5 * 96 =
  // 496, which is A4, 9 semitones above C4.
  const tecla = altura >= 600 ? 96 : 80
  // C5 begins in the middle of the screen.
  for (const [n, semitons] of [
    [-2, 9],
    [-1, 11],
    [0, 12],
    [2, 16],
  ] as const) {
    await piano.descer(0, largura / 2 + (n + 0.5) * tecla, altura - 30)
    await piano.esperar(300)
    expect(Math.abs(cents((await piano.ouvir()).hz, hzDeC4(semitons)))).toBeLessThan(12)
    await piano.subir(0)
    await piano.esperar(500)
  }
})

describe('whatever the device holds, the piano plays', () => {
  const tocaUmaNota = async () => {
    await piano.descer(0, branca(4), 340)
    await piano.esperar(300)
    expect((await piano.ouvir()).rms).toBeGreaterThan(1e-3)
    await piano.subir(0)
  }

  test('with catalogues that are no JSON', async () => {
    // The route is set before the page loads, so the first request for a catalogue already gets
    // the HTML.
    piano = await Instrumento.abrir({ antes: p => p.route('**/banco_pre_*.json', r => r.fulfill({ body: '<html>' })) })
    await tocaUmaNota()
  })

  test('with a missing sample, and it says so', async () => {
    piano = await Instrumento.abrir({ antes: p => p.route('**/grand_piano_1/30.xaud', r => r.fulfill({ status: 404 })) })
    await piano.pagina.getByRole('status').first().waitFor()
    await tocaUmaNota()
  })

  test('with damaged settings', async () => {
    piano = await Instrumento.abrir()
    await piano.pagina.evaluate(async () => {
      // Each stored value becomes text that JSON.parse rejects.
      for (const chave of Object.keys(localStorage)) localStorage.setItem(chave, '{broken')
      for (const { name } of await indexedDB.databases()) {
        if (!name) continue
        const pedido = indexedDB.open(name)
        const banco = await new Promise<IDBDatabase>((ok, falha) => {
          pedido.onsuccess = () => ok(pedido.result)
          pedido.onerror = falha
        })
        for (const nome of banco.objectStoreNames) {
          const loja = banco.transaction(nome, 'readwrite').objectStore(nome)
          // The loop after this await still writes in the same transaction, because the promise
          // resumes while the success event is being handled. Waiting for something else in
          // between would let the transaction finish, and put would throw.
          const chaves = await new Promise<IDBValidKey[]>(ok => {
            const todas = loja.getAllKeys()
            todas.onsuccess = () => ok(todas.result)
          })
          // A key may be passed only to a store without a keyPath; there the put replaces the
          // record under that key.
          for (const chave of chaves) loja.put({ nonsense: [1, 2] }, loja.keyPath ? undefined : chave)
        }
        banco.close()
      }
    })
    await piano.recarregar()
    await tocaUmaNota()
  })
})
