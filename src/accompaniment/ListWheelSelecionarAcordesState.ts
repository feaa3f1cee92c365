import { signal } from '@preact/signals'
import { limitar } from '../foundation/limitar'
import type { Milissegundos, Parar } from '../foundation/unidades'
import { animarQuadros } from '../ui/animarQuadros'
import { type Curva, Curvas } from '../ui/curvas'
import { seguirPonteiro } from '../ui/toque'

export interface OpcoesListWheel {
  /** Each row holds one or more alternatives. */
  linhas: readonly (readonly string[])[]
  linhaInicial: number
  /** The chosen alternative of each row. The owner keeps it. */
  mapColunaSel: Map<number, number>
  onSelecionado: (linha: number, coluna: number, texto: string) => void
}

/** Distance of two rows on the wheel. */
export const ALTURA_LINHA = 28
const DURACAO_POSICAO: Milissegundos = 400
const DURACAO_PARADA: Milissegundos = 260
/** How far a flick carries the wheel, as time at its last speed. */
const EMBALO: Milissegundos = 160
const FOLGA_TOQUE = 5

/** A wheel of rows. Whoever turns it is told of each row that passes its middle; code turns it in silence. */
export class ListWheelSelecionarAcordesState {
  /** The row in the middle; between two rows while the wheel turns. */
  readonly vnPosicao = signal(0)
  readonly vnLinhaSel = signal(0)
  readonly vnRevisao = signal(0)
  private isPosicionando = false
  private parar: Parar | null = null
  /** Where the wheel is going; null while it rests or follows a finger. */
  private alvo: number | null = null
  private passosRoda = 0

  constructor(public widget: OpcoesListWheel) {
    this.vnPosicao.value = this.vnLinhaSel.value = widget.linhaInicial
  }

  getColuna(linha: number): number {
    return this.widget.mapColunaSel.get(linha) ?? 0
  }

  setPosicao(linha: number, coluna: number): void {
    this.widget.mapColunaSel.set(linha, coluna)
    this.vnLinhaSel.value = linha
    this.vnRevisao.value++
    this.isPosicionando = true
    this.girarAte(linha, DURACAO_POSICAO, Curvas.easeOutCubic, () => {
      this.isPosicionando = false
    })
  }

  onTapOpcao(coluna: number): void {
    const linha = this.vnLinhaSel.peek()
    this.widget.mapColunaSel.set(linha, coluna)
    this.vnRevisao.value++
    this.avisar(linha)
  }

  private avisar(linha: number): void {
    const coluna = this.getColuna(linha)
    this.widget.onSelecionado(linha, coluna, this.widget.linhas[linha]?.[coluna] ?? '')
  }

  private limitar(posicao: number): number {
    return limitar(posicao, 0, this.widget.linhas.length - 1)
  }

  private irPara(posicao: number): void {
    this.vnPosicao.value = this.limitar(posicao)
    const linha = Math.round(this.vnPosicao.peek())
    if (this.isPosicionando || linha === this.vnLinhaSel.peek()) return
    this.vnLinhaSel.value = linha
    this.avisar(linha)
  }

  private girarAte(alvo: number, duracao: Milissegundos, curva: Curva, aoChegar?: () => void): void {
    this.parar?.()
    const de = this.vnPosicao.peek()
    const ate = this.limitar(alvo)
    this.alvo = ate
    this.parar = animarQuadros(
      duracao,
      curva,
      progresso => this.irPara(de + (ate - de) * progresso),
      () => {
        this.alvo = null
        aoChegar?.()
      },
    )
  }

  /** A turn by a player ends one that code has begun. */
  private assumir(): void {
    this.parar?.()
    this.isPosicionando = false
    this.alvo = null
  }

  readonly onPointerDown = (e: PointerEvent): void => {
    if (e.pointerType === 'mouse' && e.button !== 0) return
    let y = e.clientY
    let quando = e.timeStamp
    let velocidade = 0
    let isGirando = false
    const soltar = () => {
      if (!isGirando) return
      this.girarAte(Math.round(this.limitar(this.vnPosicao.peek() + velocidade * EMBALO)), DURACAO_PARADA, Curvas.easeOutCubic)
    }
    seguirPonteiro(e.pointerId, {
      mover: m => {
        if (!isGirando && Math.abs(m.clientY - e.clientY) < FOLGA_TOQUE) return
        if (!isGirando) this.assumir()
        isGirando = true
        const linhas = (y - m.clientY) / ALTURA_LINHA
        velocidade = 0.6 * velocidade + 0.4 * (linhas / Math.max(1, m.timeStamp - quando))
        y = m.clientY
        quando = m.timeStamp
        this.irPara(this.vnPosicao.peek() + linhas)
      },
      soltar,
      cancelar: soltar,
    })
  }

  /** A mouse wheel gives large steps, a touchpad many small ones. */
  readonly onWheel = (e: WheelEvent): void => {
    e.preventDefault()
    this.passosRoda += e.deltaMode === 0 ? e.deltaY / 60 : e.deltaY
    const inteiros = Math.trunc(this.passosRoda)
    if (inteiros === 0) return
    this.passosRoda -= inteiros
    this.passo(Math.sign(inteiros))
  }

  readonly onKeyDown = (e: KeyboardEvent): void => {
    const direcao = { ArrowDown: 1, ArrowUp: -1 }[e.key]
    if (!direcao) return
    e.preventDefault()
    e.stopPropagation()
    this.passo(direcao)
  }

  private passo(direcao: number): void {
    const de = this.alvo ?? this.vnLinhaSel.peek()
    this.assumir()
    this.girarAte(de + direcao, DURACAO_PARADA / 2, Curvas.easeOutCubic)
  }

  dispose(): void {
    this.parar?.()
  }
}
