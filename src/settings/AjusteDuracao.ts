import { type Signal, signal } from '@preact/signals'
import type { Milissegundos } from '../foundation/unidades'
import { ChaveEstado } from '../ui/ChaveEstado'
import { CurvaCubica } from '../ui/curvas'
import type { ListTileVKState } from '../ui/ListTileVK'

/** Short times matter most: they get most of the slider's way. */
const CURVA = new CurvaCubica(0.95, 0.05, 0.795, 0.035)

export const AUTOMATICO: Milissegundos = -1

export type Faixa = readonly [min: Milissegundos, max: Milissegundos]

/** The time for a place on the slider. */
export function calcValorDaPosicao(posicao: number, [min, max]: Faixa): Milissegundos {
  return Math.round(min + (max - min) * CURVA.transform((posicao - min) / (max - min)))
}

/** The place on the slider for a time. */
export function calcPosicaoDoValor(valor: Milissegundos, [min, max]: Faixa): number {
  for (let passo = 0; passo < 100; passo++)
    if (valor <= min + (max - min) * CURVA.transform(passo / 100)) return Math.round(min + (passo / 100) * (max - min))
  return max
}

export interface OpcoesAjusteDuracao {
  /** Below zero: the instrument chooses. */
  getValor: () => Milissegundos
  /** Heard at once; kept when `salvarPref` is set. */
  setValor: (valor: Milissegundos, salvarPref: boolean) => void
  /** Taken when the switch is turned on and the remembered time is the shortest. */
  getValorDefault: () => Milissegundos
  valoresPreset: readonly Milissegundos[]
  faixa: Faixa
}

/** A duration that the player sets, or leaves to the instrument. */
export class AjusteDuracao {
  readonly kTile = new ChaveEstado<ListTileVKState>('kTileSustain')
  /** What sounds now. */
  readonly vnAtual: Signal<Milissegundos>
  readonly vnLigado: Signal<boolean>
  readonly vnPosicao: Signal<number>

  constructor(
    readonly opcoes: OpcoesAjusteDuracao,
    /** Comes back when the switch is turned on again. */
    private lembrado: Milissegundos,
  ) {
    const atual = opcoes.getValor()
    this.vnAtual = signal(atual)
    this.vnLigado = signal(atual >= 0)
    this.vnPosicao = signal(calcPosicaoDoValor(lembrado, opcoes.faixa))
  }

  private aplicar(valor: Milissegundos, salvarPref: boolean): void {
    this.opcoes.setValor(valor, salvarPref)
    this.vnAtual.value = this.opcoes.getValor()
  }

  arrastar(posicao: number, salvarPref: boolean): void {
    this.vnPosicao.value = Math.round(posicao)
    this.aplicar(calcValorDaPosicao(posicao, this.opcoes.faixa), salvarPref)
    this.lembrado = this.vnAtual.peek()
  }

  escolherPreset(valor: Milissegundos): void {
    this.aplicar(valor, true)
    this.lembrado = this.vnAtual.peek()
    this.vnPosicao.value = calcPosicaoDoValor(this.lembrado, this.opcoes.faixa)
  }

  setLigado(ligado: boolean): void {
    const { faixa, getValorDefault } = this.opcoes
    this.vnLigado.value = ligado
    if (!ligado) this.aplicar(AUTOMATICO, true)
    else if (this.vnAtual.peek() < 0) {
      this.aplicar(this.lembrado === faixa[0] ? getValorDefault() : this.lembrado, true)
      this.lembrado = this.vnAtual.peek()
    }
  }

  /** Shows what somebody else has set. */
  acompanharRestauro(): void {
    const valor = this.opcoes.getValor()
    this.vnAtual.value = valor
    this.vnLigado.value = valor >= 0
    this.kTile.currentState?.setSwitchValue(valor >= 0)
    if (valor < 0) return
    this.lembrado = valor
    this.vnPosicao.value = calcPosicaoDoValor(valor, this.opcoes.faixa)
  }
}
