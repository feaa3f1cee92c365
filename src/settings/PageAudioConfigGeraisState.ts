/*
 * Holds the values behind the audio page and passes each change on to the sound and, when asked,
 * to the preferences. Fade and pedal are each run by an AjusteDuracao that gets callbacks to read,
 * write and look up the default; pressure is handled directly by setPressao. A value of −1 stands
 * for a fade left automatic and for pressure that is off. The keyboard is asked for at every use
 * and may be null, in which case the sustain reads as −1 and its preference is left alone.
 */
import { signal } from '@preact/signals'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Milissegundos } from '../foundation/unidades'
import { GerenciadorAudio } from '../sound/GerenciadorAudio'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { ListTileVKState } from '../ui/ListTileVK'
import { AjusteDuracao } from './AjusteDuracao'
import type { ServicosAjustes } from './ServicosAjustes'
import { superficiesQueSoam } from './superficies'

const KEY_PEDAL = 'KEY_PREF_DURACAO_PEDAL_SUSTAIN'
const PEDAL_PADRAO: Milissegundos = 1200
/** Where the slider of an automatic pedal begins. */
const PEDAL_LEMBRADO: Milissegundos = 600
const PRESSAO_DESLIGADA = -1
export const FAIXA_PRESSAO = [0.1, 2] as const

/** How released notes die away, and whether the pressure of a finger is heard. */
export class PageAudioConfigGeraisState {
  readonly fadeOut: AjusteDuracao
  readonly pedal: AjusteDuracao
  readonly kTilePressao = new ChaveEstado<ListTileVKState>('kTilePressao')
  /** Share of the touch pressure that is heard; −1 while it isn't. */
  readonly vnPressao

  constructor(private readonly servicos: ServicosAjustes) {
    const { audio } = servicos
    // A function rather than a stored reference, so that each call reaches the keyboard in use at
    // that moment.
    const prefSustain = () => servicos.getTeclado()?.preferencesHolder.prefSustain
    const getSustain = () => servicos.getTeclado()?.sustain ?? -1
    // The last argument is the duration to begin with; Math.max turns an automatic sustain of −1
    // into 0, the lower end of the range.
    this.fadeOut = new AjusteDuracao(
      {
        getValor: getSustain,
        // The sound changes with every call, the preference only when salvarPref is true, so a
        // drag doesn't write to storage at each step.
        setValor: (valor, salvarPref) => {
          this.setSustain(valor)
          if (salvarPref) void prefSustain()?.save(valor)
        },
        getValorDefault: () => prefSustain()?.defaultValue ?? -1,
        valoresPreset: [30, 50, 70, 100],
        faixa: [0, GerenciadorAudio.SUSTAIN_LINEAR_MAX],
      },
      Math.max(0, getSustain()),
    )
    // An automatic pedal begins with 600 ms, which is below the range; calcPosicaoDoValor places
    // that at 800, the slider's lower end.
    this.pedal = new AjusteDuracao(
      {
        getValor: () => audio.msDuracaoPedalSustain,
        setValor: (valor, salvarPref) => {
          audio.msDuracaoPedalSustain = valor
          if (salvarPref) void GerenciadorPreferences.prefs?.setInt(KEY_PEDAL, valor)
        },
        getValorDefault: () => PEDAL_PADRAO,
        valoresPreset: [800, 1200, 1500, 2000],
        faixa: [800, 4000],
      },
      audio.msDuracaoPedalSustain < 0 ? PEDAL_LEMBRADO : audio.msDuracaoPedalSustain,
    )
    this.vnPressao = signal(audio.calibracaoPressaoVal)
  }

  private setSustain(valor: Milissegundos): void {
    for (const superficie of superficiesQueSoam(this.servicos.getTeclado())) superficie.sustain = valor
  }

  /**
   * The audio service keeps the factor as a plain number that can't redraw anything, so the signal
   * is set along with it. Changing one without the other would leave the page showing a value that
   * isn't heard.
   */
  setPressao(fator: number, salvarPref: boolean): void {
    const { audio } = this.servicos
    audio.calibracaoPressaoVal = fator
    this.vnPressao.value = fator
    if (salvarPref) void audio.calibracaoPressao.save(fator)
  }

  /**
   * Switching on gives a factor of 1 whatever was dragged before: 0.4, switched off and on again,
   * becomes 1.
   */
  setPressaoLigada(ligada: boolean): void {
    this.setPressao(ligada ? 1 : PRESSAO_DESLIGADA, true)
  }

  onRestore(): void {
    const { audio } = this.servicos
    const pref = this.servicos.getTeclado()?.preferencesHolder.prefSustain
    // restoreDefault returns the value it restored, which goes straight to the sounding surfaces,
    // so sound and preference agree.
    if (pref) this.setSustain(pref.restoreDefault())
    this.setPressao(audio.calibracaoPressao.defaultValue, true)
    this.kTilePressao.currentState?.setSwitchValue(false)
    audio.msDuracaoPedalSustain = PEDAL_PADRAO
    void GerenciadorPreferences.prefs?.setInt(KEY_PEDAL, PEDAL_PADRAO)
    // These two follow once the defaults are in place. Afterwards the fade, back at −1, counts as
    // off, while the pedal at 1200 ms counts as on.
    this.fadeOut.acompanharRestauro()
    this.pedal.acompanharRestauro()
  }
}
