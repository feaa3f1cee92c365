/*
 * Opens the mixer in a real browser with a test keyboard and sends it pointer events, then looks
 * at the notes, the surface values and the preferences. The helper cena builds the services,
 * controle finds a slider by its label, and dedo plays the finger. Preferences live in memory and
 * are made anew before each test, so nothing carries over from one test to the next.
 */
import { afterEach, beforeEach, expect, it } from 'vitest'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { criarTecladoDeTeste } from '../../keyboard/ajudaTestes'
import { ArmazemPreferencias } from '../../platform/ArmazemPreferencias'
import { instanciarMapAudioFx } from '../../platform/sampler/efeitosPadrao'
import type { GerenciadorDialogs } from '../../shell/GerenciadorDialogs'
import { montarDialogos } from '../../shell/montarDialogos'
import { DialogMixerPerfState } from './DialogMixerPerfState'
import type { OpcoesAbrirMixer, ServicosMixer } from './ServicosMixer'

const KEY = 'KEY_DIALOG_MIXER'
/**
 * Real time has to pass here, since the dialog opens and closes with an animation.
 */
const espera = (ms: number) => new Promise(ok => setTimeout(ok, ms))
let raiz: HTMLElement
let dialogs: GerenciadorDialogs
let desmontar: () => void
let prefs: ReturnType<typeof ArmazemPreferencias.emMemoria>

beforeEach(async () => {
  ;({ raiz, dialogs, desmontar } = montarDialogos())
  prefs = ArmazemPreferencias.emMemoria()
  await GerenciadorPreferences.inicializarAsync(prefs)
})
afterEach(() => {
  desmontar()
})

function cena() {
  const { teclado, som, vnModoPlay } = criarTecladoDeTeste()
  const player = (tag: string) => ({ mapAudioFX: instanciarMapAudioFx(tag), setAudioFXParams: async () => {} })
  const soundPlayerVK = player('SOUNDPLAYER_BOTOES')
  const servicos: ServicosMixer = {
    dialogs,
    audio: {
      soundBank: { soundPlayerVK },
      soundPlayerFX: player('SOUNDPLAYER_FX'),
      // Writes straight to the preferences in memory, so a test can read the stored text right
      // after the change.
      salvarPrefsAudioFx: efeito => void prefs.setString(efeito.getKeyPref(), efeito.gerarPrefValueStr()),
    },
    layout: { vnModoPlay, getRegiaoToqueOutsidePlateOuVessa: () => ({ height: 0 }), forcarHorizontal: async () => {} },
    getTeclado: () => teclado,
  }
  const abrir = async (opcoes?: OpcoesAbrirMixer) => {
    await DialogMixerPerfState.exibir(servicos, opcoes)
    await espera(60)
  }
  const fechar = async () => {
    await dialogs.exibirDialog(false, KEY)
    // Longer than the 200 ms animation of the dialog, so that it is gone before the test goes on.
    await espera(260)
  }
  return { teclado, som, soundPlayerVK, abrir, fechar }
}

const controle = (nome: string) => {
  // Matches the beginning of the label and takes the first hit: "KEYBOARD" would also fit
  // "KEYBOARD (INSTR. 2)", but the keyboard's own strip is expected first.
  const e = raiz.querySelector<HTMLElement>(`[role=slider][aria-label^="${nome}"]`)
  if (!e) throw new Error(`No ${nome}`)
  return e
}

/** A finger that comes down in the middle of a control. */
function dedo(alvo: Element) {
  const r = alvo.getBoundingClientRect()
  const x = r.left + r.width / 2
  // Kept between calls, so moves add up: -4 and then -10 leave the finger 14 pixels above its
  // start.
  let y = r.top + r.height / 2
  const enviar = (tipo: string) =>
    alvo.dispatchEvent(
      new PointerEvent(tipo, {
        bubbles: true,
        cancelable: true,
        pointerId: 7,
        pointerType: 'touch',
        isPrimary: true,
        clientX: x,
        clientY: y,
      }),
    )
  enviar('pointerdown')
  return {
    mover(dy: number) {
      y += dy
      enviar('pointermove')
    },
    // Takes the event type, so the same finger can be lifted or be taken away with pointercancel.
    terminar: (tipo = 'pointerup') => void enviar(tipo),
  }
}

it('a drag sounds an example on its own surface, moves the volume, and keeps it when the finger lifts', async () => {
  const { teclado, som, abrir, fechar } = cena()
  // Adds a second instrument, which gives the mixer two strips instead of one.
  teclado.setCamadaSom('TECLADO_CAMADA_2')
  const camada = teclado.mCamadasSonorizadoresSecundarios.peek().get('TECLADO_CAMADA_2')?.sonorizador
  await abrir()
  expect(raiz.querySelectorAll('.mixer__canais .slot')).toHaveLength(2)
  const d = dedo(controle('KEYBOARD (INSTR. 2)'))
  // Touching alone is no drag yet, so nothing may sound.
  expect(som.notas).toEqual([])
  // Four pixels exceed the slack of 3, so this move already begins the drag and the example.
  d.mover(-4)
  d.mover(-10)
  // One note: the keyboard's own instrument stays silent.
  expect(som.notas).toHaveLength(1)
  const volume = camada?.volume.peek() ?? 0
  expect(volume).toBeGreaterThan(0.55)
  // Nothing is stored while the finger is still down.
  expect(prefs.getDouble('KEY_VOLUME_TECLADO_TECLADO_CAMADA_2')).toBeNull()
  d.terminar()
  expect(som.notas).toEqual([])
  expect(prefs.getDouble('KEY_VOLUME_TECLADO_TECLADO_CAMADA_2')).toBe(volume)
  // The keyboard's own volume has not moved along with that of its second instrument.
  expect(teclado.volume.peek()).toBe(0.5)

  await fechar()
  await abrir()
  // Reopening must show the stored volume; one decimal allows a difference of less than 0.05.
  expect(Number(controle('KEYBOARD (INSTR. 2)').ariaValueNow)).toBeCloseTo(volume, 1)
})

it.each([
  ['the browser takes the finger', async (d: ReturnType<typeof dedo>) => d.terminar('pointercancel')],
  [
    'the mixer closes',
    async () => {
      // The finger is never lifted here: closing the dialog alone has to end the note.
      await dialogs.exibirDialog(false, KEY)
      await espera(260)
    },
  ],
])('the example ends when %s', async (_quando, fim) => {
  const { som, abrir } = cena()
  await abrir()
  const d = dedo(controle('KEYBOARD'))
  d.mover(-9)
  expect(som.notas).toHaveLength(1)
  await fim(d)
  expect(som.notas).toEqual([])
})

it('opening changes nothing, whatever was set', async () => {
  const { teclado, soundPlayerVK, abrir, fechar } = cena()
  // Uneven values on purpose: any rounding to a step of the fader on opening would show up in the
  // comparison.
  teclado.volume.value = 0.1234
  teclado.pan = 0.07
  const retrato = () => [teclado.volume.peek(), teclado.pan, [...soundPlayerVK.mapAudioFX.values()].map(e => e.gerarPrefValueStr())]
  const antes = retrato()
  await abrir()
  await fechar()
  expect(retrato()).toEqual(antes)
  // An unchanged volume must not be written to the preferences either.
  expect(prefs.containsKey('KEY_VOLUME_TECLADO_TECLADO')).toBe(false)
})

// Covers both ways in: the option given to a mixer that is just opening, and to one that is
// already on the screen.
it.each([[false], [true]])('a muted keyboard gets its volume back, with the mixer open before: %s', async isAberto => {
  const { teclado, abrir } = cena()
  teclado.volume.value = 0
  teclado.pan = -1
  if (isAberto) await abrir()
  await abrir({ forcarRestaurarTecladoAoAbrir: true })
  expect(dialogs.isExibindoDialog(KEY)).toBe(true)
  await espera(700)
  // Surface and fader must agree: volume from 0 to 0.5, pan from -1 to 0.
  expect([teclado.volume.peek(), teclado.pan, Number(controle('KEYBOARD').ariaValueNow)]).toEqual([0.5, 0, 0.5])
})

it('an effect is set, switched and remembered', async () => {
  const { soundPlayerVK, abrir } = cena()
  await abrir()
  const d = dedo(controle('REVERB: Level'))
  // Seventeen pixels upwards have to bring the level to 60 and a fraction; the pattern below
  // accepts any digits after the point.
  d.mover(-17)
  d.terminar()
  // The effect is switched on after the drag, so the stored text must hold both the new level and
  // the new state.
  raiz.querySelector<HTMLElement>('[role=switch][aria-label="REVERB"]')?.click()
  expect(prefs.getString('KEY_PREF_AUDIOFX_REVERB_SOUNDPLAYER_BOTOES')).toMatch(/^isAtivo::true\|wetDryMix::60\.0*\d*\|preset::mediumHall$/)
  expect(soundPlayerVK.mapAudioFX.get('REVERB')?.isAtivo).toBe(true)
})
