/*
 * Holds five arpeggiator settings as signals and passes changes on to two places: the running
 * arpeggiator, if there is one, and the stored preferences, if this page may save. The setters
 * write the signal first, then apply, then save. Without a running arpeggiator the signals keep
 * the choice until `setExecutando` hands over all five at once.
 */
import { signal } from '@preact/signals'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { Arpejador } from './Arpejador'
import type { FiguraDuracaoNota } from './FiguraDuracaoNota'
import type { TipoDirecaoArpejador } from './TipoDirecaoArpejador'

/** The settings of one keyboard's arpeggiator as its page shows them. A running arpeggiator follows each change. */
export class PageConteudoArpejadorState {
  readonly vnTipoDirecaoAtual
  readonly vnFiguraVelocidade
  readonly vnIntervaloOitava
  readonly vnRealcarNotas
  readonly vnTravarNotas

  constructor(
    readonly teclado: TecladoPianoState,
    /** Of two keyboards only the main one's settings are kept. */
    private readonly isPermitidoSalvarPref: boolean,
  ) {
    // A running arpeggiator's own parameters win over the stored ones, which may differ because a
    // page without permission to save changes only the former.
    const params = this.arpejador?.params ?? Arpejador.carregarParamsPrefs()
    this.vnTipoDirecaoAtual = signal(params.direcao)
    this.vnFiguraVelocidade = signal(params.figura)
    this.vnIntervaloOitava = signal(params.numOitavas)
    this.vnRealcarNotas = signal(params.realcarNotas)
    this.vnTravarNotas = signal(params.travarNotas)
  }

  private get arpejador(): Arpejador | null {
    // Looked up anew at each use, since switching on or off replaces the value. Anything that is
    // not an `Arpejador` counts as none, so the `?.` calls skip it.
    const atual = this.teclado.vnArpejador.peek()
    return atual instanceof Arpejador ? atual : null
  }

  private salvar(salvar: () => Promise<void>): void {
    // The write arrives as a function so that it doesn't even begin without permission. It isn't
    // awaited: setters return before the preference is stored.
    if (this.isPermitidoSalvarPref) void salvar()
  }

  /** A new arpeggiator begins with what the page shows. */
  setExecutando(isExecutar: boolean): void {
    // Must come before `aplicar`: the getter finds the new arpeggiator only once the keyboard has
    // been switched on. After switching off it finds none, and nothing is applied.
    this.teclado.setAtivarArpejador(isExecutar)
    this.arpejador?.aplicar({
      direcao: this.vnTipoDirecaoAtual.peek(),
      figura: this.vnFiguraVelocidade.peek(),
      numOitavas: this.vnIntervaloOitava.peek(),
      realcarNotas: this.vnRealcarNotas.peek(),
      travarNotas: this.vnTravarNotas.peek(),
    })
  }

  setDirecao(direcao: TipoDirecaoArpejador): void {
    this.vnTipoDirecaoAtual.value = direcao
    this.arpejador?.aplicar({ direcao })
    this.salvar(() => Arpejador.salvarPrefDirecao(direcao))
  }

  setFigura(figura: FiguraDuracaoNota): void {
    this.vnFiguraVelocidade.value = figura
    this.arpejador?.aplicar({ figura })
    this.salvar(() => Arpejador.salvarPrefFiguraNotaVel(figura))
  }

  /** The picker has come to rest. */
  fixarNumOitavas(): void {
    // There is no parameter because the signal already holds the number; applying and saving wait
    // for this call, not for each change of the signal.
    const numOitavas = this.vnIntervaloOitava.peek()
    this.arpejador?.aplicar({ numOitavas })
    this.salvar(() => Arpejador.salvarPrefNumOitavas(numOitavas))
  }

  setRealcar(realcarNotas: boolean): void {
    this.vnRealcarNotas.value = realcarNotas
    this.arpejador?.aplicar({ realcarNotas })
    this.salvar(() => Arpejador.salvarPrefRealcarNotas(realcarNotas))
  }

  setTravar(travarNotas: boolean): void {
    this.vnTravarNotas.value = travarNotas
    this.arpejador?.aplicar({ travarNotas })
    this.salvar(() => Arpejador.salvarPrefTravarNotas(travarNotas))
  }
}
