/*
 * Drives play modes, key sizes and note balloons on a test screen and compares what its keyboards
 * and sound bank then hold. Each test begins with a new screen in `cena`, which the helpers read
 * when they are called, so they also work after a test puts another screen there. `retrato`
 * gathers the state and `esperado` builds the same shape from a table, so that one `toEqual`
 * checks it all.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { Dedos } from '../keyboard/ajudaTestes'
import { TIPOS_MODO_PLAY, TipoModoPlay } from '../sound/TipoModoPlay'
import { criarTelaDeTeste } from './ajudaTestes'

type Cena = Awaited<ReturnType<typeof criarTelaDeTeste>>
let cena: Cena
beforeEach(async () => {
  cena = await criarTelaDeTeste()
})

const secundario = () => cena.teclado.vnTecladoSecundario.peek()
/** What the screen shows and plays. */
const retrato = () => ({
  modo: cena.layout.vnModoPlay.peek(),
  teclados: [cena.teclado.vnModoTeclado.peek(), secundario()?.vnModoTeclado.peek() ?? null],
  lado: secundario()?.tipoLado ?? null,
  regioes: [cena.teclado, secundario()].map(t => t?.vnRegioesAcordes.peek().map(r => r.name) ?? []),
  instrumento: cena.banco.em('TECLADO_SECUNDARIO'),
})

const T = 'MODO_TECLAS'
const A = 'MODO_ACORDES'
/**
 * In `teclados` and `regioes` the main keyboard comes first. With ACORDESCIMA the second keyboard,
 * which lies at CIMA, has the chords, giving [T, A]; with ACORDESBAIXO the main one has them,
 * giving [A, T].
 */
const ESPERADO = {
  MODO_1_ROW_TECLAS: { teclados: [T, null], lado: null, regioes: [[], []] },
  MODO_1_ROW_ACODES: { teclados: [A, null], lado: null, regioes: [[], []] },
  MODO_2_ROWS_TECLA_TECLA: { teclados: [T, T], lado: 'CIMA', regioes: [[], []] },
  MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE: { teclados: [T, T], lado: 'ESQUERDO', regioes: [[], ['MAIOR', 'MENOR']] },
  MODO_2_ROWS_ACORDESCIMA_TECLASBAIXO: { teclados: [T, A], lado: 'CIMA', regioes: [[], []] },
  MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA: { teclados: [A, T], lado: 'CIMA', regioes: [[], []] },
} as const
const esperado = (modo: TipoModoPlay) => ({
  modo,
  ...ESPERADO[modo],
  instrumento: TipoModoPlay.isModo2RowsQualquer(modo) ? 'electric_piano_1' : null,
})

describe('play modes', () => {
  it('follow one another in every order', async () => {
    for (const de of TIPOS_MODO_PLAY)
      for (const para of TIPOS_MODO_PLAY) {
        // The pairs share one screen, and each starts from where the last one ended, so anything
        // left behind by an earlier change can show up in a later pair.
        await cena.layout.setModoPlay(de)
        await cena.layout.setModoPlay(para)
        expect(retrato(), `${de} → ${para}`).toEqual(esperado(para))
      }
  })

  it('leave picture, instrument and setting at the last wish, however quickly they change', async () => {
    const trocas = [...TIPOS_MODO_PLAY, ...TIPOS_MODO_PLAY].map(m => cena.layout.setModoPlay(m, { salvarPrefs: true }))
    const ultima = cena.layout.setModoPlay('MODO_2_ROWS_TECLA_TECLA', { salvarPrefs: true })
    // Checked before the first await: the keyboards must already stand as last asked, while the
    // instrument may still be loading.
    expect(retrato().teclados).toEqual([T, T])
    await Promise.all([...trocas, ultima])
    expect(retrato()).toEqual(esperado('MODO_2_ROWS_TECLA_TECLA'))
    expect(cena.prefs.getString('KEY_PREF_MODO_PLAY_PIANOZEFRA')).toBe('MODO_2_ROWS_TECLA_TECLA')
    await cena.layout.setModoPlay('MODO_1_ROW_TECLAS')
    expect(cena.banco.descarregados.at(-1)).toBe('electric_piano_1_TECLADO_SECUNDARIO')
  })

  it('let a held note ring until its own finger lifts', async () => {
    const dedos = new Dedos(cena.teclado)
    dedos.descer(1, -8)
    await cena.layout.setModoPlay('MODO_2_ROWS_TECLA_TECLA')
    expect(cena.banco.notas).toEqual([37])
    dedos.subir(1)
    expect(cena.banco.notas).toEqual([])
  })

  it('end what hold mode kept', async () => {
    cena.teclado.vnIsHoldModeAtivo.value = true
    const dedos = new Dedos(cena.teclado)
    dedos.descer(1, -8)
    dedos.subir(1)
    // Hold mode keeps note 37 although the finger is up. No later release would end it, so the
    // mode change must, and it switches hold mode off too.
    expect(cena.banco.notas).toEqual([37])
    await cena.layout.setModoPlay('MODO_2_ROWS_TECLA_TECLA')
    expect([cena.banco.notas, cena.teclado.vnIsHoldModeAtivo.peek()]).toEqual([[], false])
  })

  it('replace a second instrument that is not on the device', async () => {
    cena.banco.ausentes.add('electric_piano_1')
    await cena.layout.setModoPlay('MODO_2_ROWS_TECLA_TECLA')
    expect(cena.banco.em('TECLADO_SECUNDARIO')).toBe('grand_piano_1')
    // The substitute is played but not stored as if the player had chosen it.
    expect(cena.banco.getUltimoRegistroSalvoPrefs('TECLADO_SECUNDARIO')).toBeNull()
  })
})

describe('a new start', () => {
  it('brings back the mode, and for each keyboard its own size, place and instrument', async () => {
    // Taken out now because `cena` is replaced below; of the first screen, just `prefs` is handed
    // to the second.
    const { layout, teclado, banco, prefs } = cena
    await layout.setModoPlay('MODO_2_ROWS_TECLA_TECLA', { salvarPrefs: true })
    const cima = secundario()
    banco.salvarUltimoRegistroUsadoRegiao(banco.mapRegistros.peek().get('fantasia_pad_1') as never, 'TECLADO_SECUNDARIO')
    teclado.aplicarEscalaTeclas(60)
    teclado.setX(-500)
    cima?.aplicarEscalaTeclas(90)
    cima?.setX(-1500)
    for (const t of [teclado, cima]) await t?.ph.prefPosXInicial.save(t.deltaXSonorizador)

    cena = await criarTelaDeTeste({ prefs })
    await cena.layout.restaurarModoPlay()
    cena.tela.posicionarLayoutAbertura()
    cena.teclado.setX(cena.teclado.ph.prefPosXInicial.load())
    expect(retrato()).toEqual({ ...esperado('MODO_2_ROWS_TECLA_TECLA'), instrumento: 'fantasia_pad_1' })
    expect([cena.teclado, secundario()].map(t => [t?.larguraTeclaBranca, t?.deltaXSonorizador])).toEqual([
      [60, -500],
      [90, -1500],
    ])
  })

  it.each([
    ['a name that nobody knows', 'MODO_3_ROWS'],
    ['chords that nothing draws', 'MODO_1_ROW_ACODES'],
  ])('keeps the single keyboard for %s', async (_, salvo) => {
    // The first name matches no entry in the list of modes. The second does, but it is a chord
    // mode, and those are unavailable while `vnTemTecladoAcordes` is false.
    await cena.prefs.setString('KEY_PREF_MODO_PLAY_PIANOZEFRA', salvo)
    await cena.layout.restaurarModoPlay()
    expect(cena.layout.vnModoPlay.peek()).toBe('MODO_1_ROW_TECLAS')
  })
})

describe('size of the keys', () => {
  const larguras = () => [cena.teclado, secundario()].map(t => t?.larguraTeclaBranca)
  const passo = (aumentar: boolean, regiao: 'TECLADO' | 'TECLADO_SECUNDARIO') =>
    new Promise<void>(onFimAnim => cena.layout.onTapTamBotoes(aumentar, regiao, { onFimAnim }))

  // The widths are the main keyboard's, then the second one's. One step leads from 60 to 65; two
  // rows of keys step together, but with chords in play the main keyboard stays at 60.
  it.each([
    ['MODO_1_ROW_TECLAS', 'TECLADO', [65, undefined]],
    ['MODO_2_ROWS_TECLA_TECLA', 'TECLADO', [65, 65]],
    ['MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA', 'TECLADO_SECUNDARIO', [60, 65]],
  ] as const)('steps in %s', async (modo, regiao, fim) => {
    cena.teclado.aplicarEscalaTeclas(60)
    await cena.layout.setModoPlay(modo)
    await passo(true, regiao)
    // `passo` waits for the tapped keyboard alone. Its neighbour steps without a callback, so it
    // gets a little time to finish.
    await new Promise(r => setTimeout(r, 40))
    expect(larguras()).toEqual(fim)
  })

  it('counts every one of several quick taps', async () => {
    cena.teclado.aplicarEscalaTeclas(60)
    cena.layout.onTapTamBotoes(true, 'TECLADO')
    cena.layout.onTapTamBotoes(true, 'TECLADO')
    await passo(true, 'TECLADO')
    // Three taps of 5 lead from 60 to 75, though the first two were not awaited. Steps counted
    // from a width still in motion would end short of that.
    expect(larguras()[0]).toBe(75)
    expect(cena.prefs.getDouble('KEY_LARGURA_TECLA_BRANCA')).toBe(75)
  })
})

describe('note balloons', () => {
  it('are ten: the eleventh key takes the oldest, whose own release then hides nothing', () => {
    const teclas = Array.from({ length: 11 }, (_, i) => ({ i }))
    for (const t of teclas) cena.layout.exibirBalaoNota(t, String(t.i), false, 0, 0)
    // Empty balloons drop out through the empty array. Strings are sorted here, which puts '10'
    // right after '1'.
    const textos = () => cena.layout.baloesNotas.baloes.flatMap(b => b.vnBalao.peek()?.texto ?? []).sort()
    expect(textos()).toEqual(['1', '10', '2', '3', '4', '5', '6', '7', '8', '9'])
    // Key 0's balloon now belongs to key 10, so this late release must not take it away.
    cena.layout.ocultarBalaoNota(teclas[0] as object)
    expect(textos()).toHaveLength(10)
    cena.layout.ocultarBalaoNota(teclas[10] as object)
    expect(textos()).not.toContain('10')
  })
})
