/*
 * Tests the MIDI manager from the raw bytes of fake ports to the notes that a test sampler holds.
 * A helper builds the manager around a test keyboard and writes its callbacks as lines into a
 * diary, so a test can compare what happened and in which order. A second helper also plugs in
 * devices, grants access and connects them. Preferences and the fake browser are new for each
 * test, but shared by managers made within one test, which lets a test play a restart of the app.
 */
import { afterEach, beforeEach, describe, expect, it } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { criarTecladoDeTeste, Dedos } from '../keyboard/ajudaTestes'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { PortasMidi } from '../platform/PortasMidi'
import { hashNome } from './AjustesDispositivosMidi'
import { criarMidiDeTeste } from './ajudaTestes'
import { GerenciadorMidi } from './GerenciadorMidi'

/**
 * The upper half of a status byte gives the kind of message and the lower half the channel, so ON
 * | 5 is 0x95, a note-on on channel 5.
 */
const ON = 0x90
const OFF = 0x80
const CONTROLE = 0xb0
/** C4 as the sampler knows it. */
const DO4 = 25

let web: ReturnType<typeof criarMidiDeTeste>
/**
 * Filled by criar and run after each test, so no manager goes on listening into the next one.
 */
const aEncerrar: (() => void)[] = []

beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  web = criarMidiDeTeste()
})
afterEach(() => {
  // splice(0) hands over the list and empties it at once, so nothing is ended twice.
  for (const encerrar of aEncerrar.splice(0)) encerrar()
})

/**
 * The permission is read from web at each query, so a test can change it after the manager has
 * been built.
 */
const navegador = () => ({
  requestMIDIAccess: web.requestMIDIAccess,
  permissions: { query: async () => ({ state: web.permissao }) as PermissionStatus } as unknown as Permissions,
})

function criar() {
  const { teclado, som, ambiente, vnModoPlay } = criarTecladoDeTeste()
  const diario: string[] = []
  // Mutable on purpose: the manager asks through functions, so a test can turn the sound off
  // midway, and the dialog callbacks keep isDialogAberta in step.
  const estado = { isSomLigado: true, isDialogAberta: false }
  const midi = new GerenciadorMidi({
    portas: new PortasMidi(navegador()),
    getTeclado: () => teclado,
    setPedalIsAtivo: isAtivo => diario.push(`pedal ${isAtivo}`),
    isSomLigado: () => estado.isSomLigado,
    aoTocarSemSom: () => diario.push('silent'),
    exibirDialog: ({ isIniciarEmModoBubble }) => {
      estado.isDialogAberta = true
      diario.push(isIniciarEmModoBubble ? 'bubble' : 'dialog')
    },
    fecharDialog: () => {
      estado.isDialogAberta = false
      diario.push('closed')
    },
    isExibindoDialog: () => estado.isDialogAberta,
    avisarConectado: () => diario.push('connected'),
    avisarFalha: ({ name }) => diario.push(`failed ${name}`),
  })
  midi.iniciarListenMidiDevices()
  aEncerrar.push(() => {
    midi.dispose()
    teclado.dispose()
  })
  return { midi, teclado, som, ambiente, vnModoPlay, diario, estado }
}

/**
 * Plugs the devices in first, then asks for access and connects each one by hand. With a single
 * name, b is the same port as a, which spares the tests a check for undefined.
 */
async function criarComDevices(...nomes: string[]) {
  const portas = nomes.map(nome => web.plugar(nome))
  const tudo = criar()
  await tudo.midi.pedirAcesso()
  for (const device of (await tudo.midi.getDevices()) ?? []) await tudo.midi.conectarDevice(device)
  const [a, b] = portas
  if (!a) throw new Error('a device is needed')
  return { ...tudo, a, b: b ?? a }
}

describe('notes', () => {
  it('plays the note that the device names, as hard as it was struck, and ends it', async () => {
    const { a, som } = await criarComDevices('Stage')
    a.enviar(ON, 60, 127)
    a.enviar(ON | 5, 69, 64)
    // Note 60 is sampler note 25, so note 69, nine semitones higher, is 34.
    expect(som.notas).toEqual([DO4, DO4 + 9])
    expect((som.volumes[1] ?? 0) / (som.volumes[0] ?? 1)).toBeCloseTo(64 / 127)
    // A note-on with velocity 0 counts as a release, as the MIDI standard has it. The other note
    // ends with a real note-off, whose velocity of 99 doesn't matter.
    a.enviar(ON, 60, 0)
    a.enviar(OFF | 5, 69, 99)
    expect(som.notas).toEqual([])
  })

  it('leaves everything else unheard', async () => {
    const { a, som, diario } = await criarComDevices('Stage')
    // In order: an empty message, active sensing, clock, pitch bend, program change, channel
    // pressure, a note-on without its velocity, and two notes that this keyboard doesn't play.
    // Checking chamadas instead of notas would also reveal a note that started and ended at once.
    for (const dados of [[], [0xfe], [0xf8], [0xe0, 0, 64], [0xc0, 5], [0xd0, 90], [ON, 60], [ON, 5, 90], [ON, 127, 90]]) a.enviar(...dados)
    expect([som.chamadas, diario]).toEqual([[], []])
  })

  it('keeps what one device holds when another one lets go or is pulled out', async () => {
    const { a, b, som, midi } = await criarComDevices('Stage', 'Pad')
    a.enviar(ON, 60, 100)
    a.enviar(ON, 64, 100)
    b.enviar(ON, 60, 100)
    b.enviar(ON, 67, 100)
    // Both devices hold 60, so one release leaves it sounding. Pulling out the second device then
    // ends 60 and 67, and only 64 remains, held by the first.
    a.enviar(OFF, 60, 0)
    expect(som.notas).toEqual([DO4, DO4 + 4, DO4 + 7])
    web.tirar(b.name)
    expect(som.notas).toEqual([DO4 + 4])
    expect(midi.temDeviceConectado).toBe(true)
    a.enviar(OFF, 64, 0)
    a.enviar(ON, 62, 100)
    expect(som.notas).toEqual([DO4 + 2])
    web.tirar(a.name)
    expect(som.notas).toEqual([])
    expect(midi.temDeviceConectado).toBe(false)
  })

  it("doesn't take a key from under a finger", async () => {
    const { a, som, teclado } = await criarComDevices('Stage')
    teclado.setX(-1600)
    const dedos = new Dedos(teclado)
    // Button -20 is the key of MIDI note 60, so finger and device hold the same key, and only the
    // last to leave ends the note.
    dedos.descer(1, -20)
    a.enviar(ON, 60, 100)
    a.enviar(OFF, 60, 0)
    expect(som.notas).toEqual([DO4])
    dedos.subir(1)
    expect(som.notas).toEqual([])
  })

  it('moves octaves, keeps a least strength, and can leave the volume to the app', async () => {
    const { a, som, midi } = await criarComDevices('Stage')
    const [device] = midi.vnDevicesConectados.value.values()
    if (!device) throw new Error('not connected')
    a.enviar(ON, 60, 127)
    // The held note ends with the change of octave, as its release would afterwards point to a
    // different key.
    midi.setTransposicaoOitavaDevice(device, -1, true)
    expect(som.notas).toEqual([])
    midi.ajustes.minVelocity.set('Stage', 40, false)
    // Velocity 20 is raised to the minimum of 40, and the note sounds an octave lower, at 25 - 12
    // = 13.
    a.enviar(ON, 60, 20)
    expect(som.notas).toEqual([DO4 - 12])
    midi.setVolumeControladoPorMidi(false)
    a.enviar(ON, 62, 20)
    const [cheio = 1, fraco, doApp] = som.volumes
    // The second volume is 40/127 of the first, which was struck at 127. The third is full
    // although it was struck at 20, because velocity no longer sets the volume.
    expect([fraco, doApp]).toEqual([cheio * (40 / 127), cheio])
  })
})

describe('channels', () => {
  it('ends held notes before the keyboard listens to another channel', async () => {
    const { a, som, midi } = await criarComDevices('Stage')
    a.enviar(ON | 2, 60, 100)
    // Without ending the note here, its release on channel 2 would go unheard and the key would
    // hang.
    midi.setCanalTeclado(3)
    expect(som.notas).toEqual([])
    a.enviar(ON | 2, 60, 100)
    a.enviar(ON | 5, 62, 100)
    expect(som.notas).toEqual([])
    a.enviar(ON | 3, 64, 100)
    expect(som.notas).toEqual([DO4 + 4])
  })

  it('plays the second keyboard on its own channels, and ends its notes when it goes', async () => {
    const { a, som, midi, teclado, vnModoPlay } = await criarComDevices('Stage')
    // With the main keyboard on channel 0, channel 1 belongs to the second one, and is silent
    // while only one row shows.
    midi.setCanalTeclado(0)
    a.enviar(ON | 1, 60, 100)
    expect(som.notas).toEqual([])
    vnModoPlay.value = 'MODO_2_ROWS_TECLA_TECLA'
    a.enviar(ON, 60, 100)
    a.enviar(ON | 1, 64, 100)
    // Gives the state of a key on the main and on the second keyboard, in that order.
    const isPressed = (numero: number) => [teclado, teclado.vnTecladoSecundario.value].map(t => t?.getBotaoByNumero(numero)?.isPressed)
    expect([isPressed(-20), isPressed(-16)]).toEqual([
      [true, false],
      [false, true],
    ])
    // Back to one row: 64 goes with the second keyboard, while 60 on the main one keeps sounding.
    // The late release of 64 must then do no harm.
    vnModoPlay.value = 'MODO_1_ROW_TECLAS'
    expect(som.notas).toEqual([DO4])
    a.enviar(OFF | 1, 64, 0)
    a.enviar(OFF, 60, 0)
    expect(som.notas).toEqual([])
  })
})

describe('controllers', () => {
  it('holds the pedal until every device has let it go', async () => {
    const { a, b, diario } = await criarComDevices('Stage', 'Pad')
    // Values from 64 up press the pedal and 63 lets go. The first device's release changes nothing
    // while the second still holds; pulling that one out finally lifts the pedal.
    a.enviar(CONTROLE, 64, 127)
    b.enviar(CONTROLE, 64, 64)
    a.enviar(CONTROLE, 64, 63)
    web.tirar(b.name)
    expect(diario.filter(l => l.startsWith('pedal'))).toEqual(['pedal true', 'pedal false'])
  })

  it('lets a device say that nothing sounds any more', async () => {
    const { a, b, som } = await criarComDevices('Stage', 'Pad')
    a.enviar(ON, 60, 100)
    a.enviar(ON, 62, 100)
    b.enviar(ON, 64, 100)
    // Controller 123 is All Notes Off. It ends the two notes of its sender and leaves the other
    // device's note alone.
    a.enviar(CONTROLE, 123, 0)
    expect(som.notas).toEqual([DO4 + 4])
  })
})

describe('devices that come and go', () => {
  it('never asks for permission at the start, and takes up an earlier one', async () => {
    web.permissao = 'prompt'
    web.plugar('Stage')
    const { midi, diario } = criar()
    // At the start the manager may only look at the permission. While that is still open, it
    // connects nothing, gives null for the devices and raises no question.
    expect([await midi.tentarConectarTodosOsDispositivosMidiPlugados(true), await midi.getDevices(), web.perguntas]).toEqual([
      false,
      null,
      0,
    ])
    await midi.pedirAcesso()
    expect(web.perguntas).toBe(1)
    const [device] = (await midi.getDevices()) ?? []
    if (!device) throw new Error('no device')
    await midi.conectarDevice(device)
    midi.dispose()

    // A second manager on the same preferences and browser stands for the next start. Only the
    // device connected before is taken up, not the new one, and the dialog begins as the tab.
    const seguinte = criar()
    web.plugar('Unknown')
    expect(await seguinte.midi.tentarConectarTodosOsDispositivosMidiPlugados(true)).toBe(true)
    expect([...seguinte.midi.vnDevicesConectados.value.keys()]).toEqual(['Stage'])
    expect([diario, seguinte.diario]).toEqual([[], ['connected', 'bubble']])
  })

  it('shows its dialog for a new device, brings a known one back, and closes when the last one has gone', async () => {
    const { a, som, diario, midi } = await criarComDevices('Stage')
    // A change reported without a new device opens nothing.
    web.mudou()
    expect(diario).toEqual([])
    web.tirar(a.name)
    expect(diario).toEqual(['closed'])
    const outraVez = web.plugar('Stage')
    // Reconnecting takes several promise steps; a timer lets them finish before the check.
    await new Promise(pronto => setTimeout(pronto))
    expect([diario.slice(1), midi.temDeviceConectado]).toEqual([['dialog'], true])
    outraVez.enviar(ON, 60, 90)
    expect(som.notas).toEqual([DO4])
  })

  it('does what was wished last while a port is slow to open', async () => {
    const porta = web.plugar('Stage')
    let abrir = () => {}
    // Holds the port's opening back until abrir is called, so all three wishes below arrive while
    // it is pending.
    porta.espera = new Promise(pronto => {
      abrir = pronto
    })
    const { midi, som } = criar()
    await midi.pedirAcesso()
    const [device] = (await midi.getDevices()) ?? []
    if (!device) throw new Error('no device')
    const primeira = midi.conectarDevice(device)
    midi.desconectar(device)
    const segunda = midi.conectarDevice(device)
    abrir()
    // The first attempt was overtaken by the disconnect and gives false; the last wish wins.
    expect([await primeira, await segunda]).toEqual([false, true])
    porta.enviar(ON, 60, 90)
    // A single start shows that the port wasn't being listened to twice.
    expect(som.chamadas).toEqual([`+${DO4}`])
  })

  it('says when another program keeps the device', async () => {
    web.plugar('Stage').isOcupada = true
    const { midi, diario } = criar()
    await midi.pedirAcesso()
    // A busy port makes conectarDevice resolve to false instead of throwing, and the name reaches
    // the player through avisarFalha.
    for (const device of (await midi.getDevices()) ?? []) expect(await midi.conectarDevice(device)).toBe(false)
    expect([diario, midi.temDeviceConectado]).toEqual([['failed Stage'], false])
  })

  it.each([
    ['refused', 'NEGADO'],
    ['unknown to the browser', 'SEM_SUPORTE'],
  ] as const)('tells when MIDI is %s', async (_, acesso) => {
    web.permissao = 'denied'
    // An empty object plays a browser that has no requestMIDIAccess.
    const portas = new PortasMidi(acesso === 'NEGADO' ? navegador() : {})
    expect([await portas.pedirAcesso(), portas.vnAcesso.value]).toEqual([false, acesso])
  })
})

it('shows the key but starts no sound that the browser would hold back', async () => {
  const { a, som, estado, teclado, diario } = await criarComDevices('Stage')
  estado.isSomLigado = false
  a.enviar(ON, 60, 90)
  // Browsers hold audio back until the player has touched the page, and a MIDI note is no such
  // touch. The key still goes down, and aoTocarSemSom is called so the app can react.
  expect([som.chamadas, teclado.getBotaoByNumero(-20)?.isPressed, diario]).toEqual([[], true, ['silent']])
  a.enviar(OFF, 60, 0)
  expect(teclado.getBotaoByNumero(-20)?.isPressed).toBe(false)
})

it('names settings by the 32-bit text hash without its sign', () => {
  // For abc: 97 * 31 + 98 = 3105, then 3105 * 31 + 99 = 96354. Stored settings are found by this
  // number, so a changed hash would lose them.
  expect([hashNome('abc'), hashNome('Digital Keyboard MIDI 1') >= 0]).toEqual([96354, true])
})
