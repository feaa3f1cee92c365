/*
 * Keeps the choices of the general page and applies them to the theme, the keyboards and the
 * preferences. Colours take a slower path than the rest: setCor changes the signal at once and
 * starts a timer, and aplicarCores later sends both colours to the theme together. Whoever
 * discards this object must call aplicarCores first, or the last colour waits for the timer.
 * Vibration goes directly to every surface given by superficiesQueSoam and is stored as an index.
 */
import { type Signal, signal } from '@preact/signals'
import { Preference } from '../foundation/Preference'
import type { Cor, Milissegundos } from '../foundation/unidades'
import { TIPOS_VIBRACAO, type TipoVibracao } from '../keyboard/TipoVibracao'
import { TemaCoresRealces } from '../themes/TemaCoresRealces'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { ListTileRadioGroupBlurredState } from '../ui/ListTileRadioGroupBlurred'
import type { ListTileVKState } from '../ui/ListTileVK'
import type { ServicosAjustes } from './ServicosAjustes'
import { superficiesQueSoam, tecladosNaTela } from './superficies'

/** The keys are painted anew for every colour; a finger on the colour wheel passes hundreds. */
const ESPERA_COR: Milissegundos = 120

/** What a pressed key looks and feels like, and what a change of instrument takes along. */
export class PageGeralConfigGeraisState {
  /** Null leaves the pressed keys their own colour. */
  readonly corRealce: Signal<Cor | null>
  /**
   * The counterpart for the other kind of key. It is chosen separately, but both colours go into
   * the same TemaCoresRealces.
   */
  readonly corTP: Signal<Cor | null>
  readonly prefRegistroExclusivo = new Preference('KEY_APLICAR_REG_EXCLUSIVO_TROCAR_SANFONA', true)
  readonly kVibracao = new ChaveEstado<ListTileRadioGroupBlurredState>('kVibracao')
  readonly kRegistroExclusivo = new ChaveEstado<ListTileVKState>('kRegistroExclusivo')
  /**
   * Not null exactly while a colour is waiting to be applied.
   */
  private relogio: ReturnType<typeof setTimeout> | null = null

  constructor(private readonly servicos: ServicosAjustes) {
    // The page builds this object while rendering; peek reads the theme without subscribing the
    // page to it, which .value would do.
    const { descritorTeclaBranca, descritorTeclaPreta } = servicos.tema.vnTemaRealcesModoNormal.peek()
    this.corRealce = signal(descritorTeclaBranca.corBase)
    this.corTP = signal(descritorTeclaPreta.corBase)
  }

  /** Pressed keys light up. */
  get isRealceLigado(): boolean {
    return this.servicos.getTeclado()?.realcarBotoesPress ?? false
  }

  get tipoVibracao(): TipoVibracao {
    return this.servicos.getTeclado()?.tipoVibracao ?? 'DESLIGADO'
  }

  setCor(vnCor: Signal<Cor | null>, cor: Cor | null): void {
    vnCor.value = cor
    // A running timer is kept, not restarted, so the keys are repainted during a long drag and not
    // just at its end. Colours set at 0, 50 and 100 ms lead to one repaint at about 120 ms, with
    // the colour of 100 ms.
    this.relogio ??= setTimeout(() => this.aplicarCores(), ESPERA_COR)
  }

  /** Applies what is still on its way. */
  aplicarCores(): void {
    // With nothing waiting the theme is left untouched, so merely opening and closing the page
    // doesn't replace it.
    if (this.relogio === null) return
    clearTimeout(this.relogio)
    // Must be reset, since setCor starts a new timer only when this is null.
    this.relogio = null
    this.servicos.tema.setTemaRealcesModoNormal(
      TemaCoresRealces.g(this.corRealce.peek(), this.corTP.peek(), { isPredefinido: false, permitirCorStroke: false }),
    )
  }

  setESaveTipoVibracao(tipo: TipoVibracao): void {
    const teclado = this.servicos.getTeclado()
    for (const superficie of superficiesQueSoam(teclado)) superficie.tipoVibracao = tipo
    // The position in TIPOS_VIBRACAO is what gets stored, 1 for 'PULSAR' for example, so
    // reordering that list would change the meaning of saved choices. The same index goes to the
    // preference of the keyboard and to that of the basses.
    const indice = TIPOS_VIBRACAO.indexOf(tipo)
    void teclado?.preferencesHolder.prefTipoVibracao.save(indice)
    void new Preference('KEY_TIPOVIBRACAO_BAIXOS', 0).save(indice)
  }

  /**
   * The two colour signals and the theme keep their values here; the corRealce restored below
   * belongs to each keyboard.
   */
  restaurar(): void {
    for (const teclado of tecladosNaTela(this.servicos.getTeclado())) {
      const { ph } = teclado
      teclado.realcarBotoesPress = ph.prefRealcarBotoesPress.restoreDefault()
      teclado.corRealce = ph.prefCorRealce.restoreDefault()
      teclado.exibirBaloesBotoesPress = ph.prefExibirBaloes.restoreDefault()
      teclado.areaTeclaPretaExpandida = ph.prefAreaTeclaPretaExpandida.restoreDefault()
    }
    this.kRegistroExclusivo.currentState?.setSwitchValue(this.prefRegistroExclusivo.restoreDefault())
    this.setESaveTipoVibracao('DESLIGADO')
    if (this.kVibracao.currentState) this.kVibracao.currentState.vnIdxSelecionado.value = 0
  }
}
