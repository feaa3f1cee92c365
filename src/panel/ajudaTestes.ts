/*
 * Builds a panel and its plate on one shared environment whose dialogs, pedal and play mode are
 * plain signals. It sets the screen size first, then assembles the environment, and returns the
 * panel with the handles a test uses to drive and observe it.
 */
import { type Signal, signal } from '@preact/signals'
import { ResourceManager } from '../foundation/ResourceManager'
import type { TamanhoTela } from '../foundation/vnTamanhoTela'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import { type AmbientePainel, criarAmbientePainel } from './AmbientePainel'
import { PainelCentral2State } from './PainelCentral2State'
import { PlatePianoKorvelBaixariaState } from './PlatePianoKorvelBaixariaState'

/** A panel on a screen of its own, with dialogs that are only signals. Only tests use it. */
export function criarPainelDeTeste(tela: { largura: number; altura: number }, outros: Partial<AmbientePainel> = {}) {
  // Initialised only if that has not happened yet; later calls merely resize, so the resources and
  // their signals are shared between panels made in the same run.
  if (!ResourceManager.isInicializado) ResourceManager.inicializar({ locale: 'en', ...tela })
  ResourceManager.redimensionar(tela.largura, tela.altura)
  const vnDialogs = new Map<string, Signal<boolean>>()
  const vnDialog = (key: string) => {
    // Created on first request and then kept, so panel and test get the same signal for the same
    // key.
    const vn = vnDialogs.get(key) ?? signal(false)
    vnDialogs.set(key, vn)
    return vn
  }
  const vnTip = signal<string | null>(null)
  const dialogs = {
    getValueNotifierParaDialog: vnDialog,
    // Uses peek, so asking does not subscribe the caller to the dialog.
    isExibindoDialog: (key: string) => vnDialog(key).peek(),
    // Only the tip dialog can be found, and only while a tip is set; every other key gives null.
    getDialog: (key: string) => (key === 'KEY_DIALOG_TIP' && vnTip.peek() !== null ? { idTip: vnTip.peek() } : null),
    exibirDialog: async (exibir: boolean, key: string) => {
      vnDialog(key).value = exibir
    },
  } as unknown as RegistroDialogs
  const vnModoPlay = signal<TipoModoPlay>('MODO_1_ROW_TECLAS')
  const vnIsPedalAtivo = signal(false)
  const pedal: boolean[] = []
  // Entries in outros replace a default as a whole. A test that passes its own layout, for
  // example, cuts the panel off from the vnModoPlay returned below.
  const ambiente = criarAmbientePainel({
    dialogs,
    audio: {
      vnIsPedalAtivo,
      setPedalIsAtivo: isAtivo => {
        // Keeps every request in order, repeats included: two calls with true record two entries,
        // though the signal changes only once.
        pedal.push(isAtivo)
        vnIsPedalAtivo.value = isAtivo
      },
      vnBpm: signal(80),
      setBpm: async () => {},
    },
    mapRegistrosAtuais: signal<ReadonlyMap<RegiaoRegistro, Registro>>(new Map()),
    layout: { vnModoPlay },
    teclado: null,
    ...outros,
  })
  const painel = new PainelCentral2State(ambiente, new PlatePianoKorvelBaixariaState(ambiente))
  const exibirTip = (idTip: string | null) => {
    // The tip is set before the dialog's signal, so whoever reacts to the opening already finds
    // its id through getDialog.
    vnTip.value = idTip
    vnDialog('KEY_DIALOG_TIP').value = idTip !== null
  }
  return {
    painel,
    vnDialog,
    exibirTip,
    vnModoPlay,
    vnIsPedalAtivo,
    pedal,
    redimensionar: (t: Pick<TamanhoTela, 'largura' | 'altura'>) => ResourceManager.redimensionar(t.largura, t.altura),
  }
}
