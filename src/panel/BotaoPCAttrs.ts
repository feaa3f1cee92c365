import { computed, type ReadonlySignal, Signal, signal } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import type { Tamanho } from '../foundation/geometria'
import type { Milissegundos } from '../foundation/unidades'
import type { ChaveEstado } from '../ui/ChaveEstado'
import type { IconHolder } from '../ui/IconHolder'
import type { BotaoPCState } from './BotaoPC'
import type { BotaoPCAttrsMarcaHolder } from './BotaoPCAttrsMarcaHolder'
import type { TipoBotaoPC } from './TipoBotaoPC'

/** Gets the button's view; null when something other than a touch calls it. */
export type AcaoBotaoPC = (botao: BotaoPCState | null) => void

export interface OpcoesBotaoPC {
  tipo?: TipoBotaoPC
  size?: () => Tamanho
  onTap?: AcaoBotaoPC
  /** Says why the button does nothing just now. */
  onTapQuandoDesabilitado?: AcaoBotaoPC
  onTapDown?: AcaoBotaoPC
  onTapCancel?: AcaoBotaoPC
  onLongPress?: AcaoBotaoPC
  onLongPressUp?: AcaoBotaoPC
  /** Asked again whenever something that it reads changes. */
  onCheckIsTouchEnabled?: () => boolean
  /** The dialog that the button opens. */
  keyDialog?: string
  /** Its title in the list of more options. */
  txtMaisOpcoes?: () => string
  icnsDirDialogMaisOpcoes?: readonly IconHolder[]
  isFecharDialogMaisOpcoesOnTap?: boolean
  /** Name for screen readers where the list has none. */
  rotulo?: () => string
  /** The face is also down while this holds, as long as the button's dialog shows. */
  vnIsBgPressedExterno?: ReadonlySignal<boolean>
  vnIsTouchEnabledExterno?: ReadonlySignal<boolean>
  vnIsMarcaOnExterno?: ReadonlySignal<boolean>
  /** Mirrors the mark. */
  vnIsMarcaFlipH?: ReadonlySignal<boolean>
  vnIsGlowOutside?: ReadonlySignal<boolean>
  vnIsExibirBolinhaNews?: ReadonlySignal<boolean>
}

/** A dialog that hasn't appeared by now won't hold its button down any more. */
const ESPERA_DIALOG: Milissegundos = 800
const NAO = signal(false) as ReadonlySignal<boolean>

/** One panel button as its owner knows it: what it is, what it does, and the signals that its view shows. */
export class BotaoPCAttrs {
  readonly tipo: TipoBotaoPC
  readonly vnMarca: ReadonlySignal<BotaoPCAttrsMarcaHolder | null>
  readonly vnIsTouchEnabled: ReadonlySignal<boolean>
  readonly vnIsMarcaOn: ReadonlySignal<boolean>
  readonly vnIsBgPressed: ReadonlySignal<boolean>
  readonly vnIsGlowOutside: ReadonlySignal<boolean>
  readonly vnIsMarcaFlipH: ReadonlySignal<boolean>
  private readonly vnPressionado = signal(false)
  private esperaDialog: ReturnType<typeof setTimeout> | undefined

  constructor(
    readonly key: ChaveEstado<BotaoPCState>,
    readonly nome: string,
    /** A signal when the mark changes. */
    marcaHolder: BotaoPCAttrsMarcaHolder | ReadonlySignal<BotaoPCAttrsMarcaHolder | null> | null,
    readonly opcoes: OpcoesBotaoPC = {},
  ) {
    const { onCheckIsTouchEnabled, vnIsBgPressedExterno, vnIsTouchEnabledExterno } = opcoes
    this.tipo = opcoes.tipo ?? 'NORMAL'
    this.vnMarca = marcaHolder instanceof Signal ? marcaHolder : signal(marcaHolder as BotaoPCAttrsMarcaHolder | null)
    this.vnIsTouchEnabled = computed(() => (vnIsTouchEnabledExterno?.value ?? true) && (onCheckIsTouchEnabled?.() ?? true))
    this.vnIsMarcaOn = opcoes.vnIsMarcaOnExterno ?? NAO
    this.vnIsBgPressed = computed(() => this.vnPressionado.value || (vnIsBgPressedExterno?.value ?? false))
    this.vnIsMarcaFlipH = opcoes.vnIsMarcaFlipH ?? NAO
    this.vnIsGlowOutside = opcoes.vnIsGlowOutside ?? NAO
  }

  get size(): Tamanho {
    return this.opcoes.size?.() ?? { width: Dimens.larguraBtnsPCC, height: Dimens.alturaBtnsPCC }
  }

  get rotulo(): string {
    return (this.opcoes.rotulo ?? this.opcoes.txtMaisOpcoes)?.() ?? this.nome
  }

  /** Presses or releases the face from outside. */
  setEstadoUI(isPressed: boolean): void {
    clearTimeout(this.esperaDialog)
    this.vnPressionado.value = isPressed
  }

  /** The finger has gone. A button that opens a dialog stays down until the dialog itself holds it. */
  soltar(): void {
    this.setEstadoUI(false)
    const vnDialog = this.opcoes.keyDialog ? this.opcoes.vnIsBgPressedExterno : null
    if (!vnDialog || vnDialog.peek() || !this.vnIsTouchEnabled.peek()) return
    this.vnPressionado.value = true
    const chegou = () => {
      clearTimeout(this.esperaDialog)
      parar()
      this.vnPressionado.value = false
    }
    const parar = vnDialog.subscribe(isExibindo => {
      if (isExibindo) chegou()
    })
    this.esperaDialog = setTimeout(chegou, ESPERA_DIALOG)
  }

  /** What the button does, or why it can't. */
  executar(botao: BotaoPCState | null): void {
    const { onTap, onTapQuandoDesabilitado } = this.opcoes
    if (this.vnIsTouchEnabled.peek()) onTap?.(botao)
    else onTapQuandoDesabilitado?.(botao)
  }
}
