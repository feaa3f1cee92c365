import type { Ponto, Retangulo, Tamanho } from '../foundation/geometria'
import { limitar } from '../foundation/limitar'
import { TipoLadoDialog } from './TipoLadoDialog'

const LARGURA_ARROW = 20
const ALTURA_ARROW = 40.5

export interface PedidoPosicao {
  ancora: Retangulo
  tela: Tamanho
  /** Size of the box as it is drawn. */
  tamanho: Tamanho
  lado: TipoLadoDialog
  distancia: number
  exibirArrow: boolean
  /** Where along the anchor the dialog centres and the arrow points: 0 is its start, 1 its end. */
  pivot: number
  /** Space that a side dialog keeps from the top and bottom of the screen. */
  margem: number
  offset?: Ponto | null
  /** The offset moves the box alone; a side dialog's arrow stays on the anchor. */
  offsetSomenteNaDialog?: boolean
}

export interface PosicaoDialog {
  x: number
  y: number
  /** Reference point of the arrow, relative to the box. */
  xa: number
  ya: number
  /** What the arrow points at, measured from the start of the edge it sits on. */
  alvo: number
}

export function isRetanguloZero(r: Retangulo): boolean {
  return r.left === 0 && r.top === 0 && r.right === 0 && r.bottom === 0
}

/** Chooses the side from the place of the anchor on the screen. */
export function inferirLado(ancora: Retangulo, tela: Tamanho, horizontal: boolean): TipoLadoDialog {
  if (isRetanguloZero(ancora)) return TipoLadoDialog.CENTRO
  if (horizontal) return ancora.left > tela.width / 2 ? TipoLadoDialog.DIR : TipoLadoDialog.ESQ
  return ancora.top < tela.height / 2 ? TipoLadoDialog.CIMA : TipoLadoDialog.BAIXO
}

/** Where a dialog lies beside its anchor, and where its arrow starts. */
export function posicionarDialog(pedido: PedidoPosicao): PosicaoDialog {
  const { ancora: A, tela, tamanho, lado, distancia: g, exibirArrow, pivot: p, margem: m, offset } = pedido
  const { width: W, height: H } = tamanho
  const aw = exibirArrow ? LARGURA_ARROW : 0
  const ah = exibirArrow ? ALTURA_ARROW : 0
  const largAncora = A.right - A.left
  const altAncora = A.bottom - A.top
  const deLado = isDeLado(lado)

  let x: number
  let xa: number
  if (lado === TipoLadoDialog.ESQ) {
    x = A.right + g
    xa = 0
  } else if (lado === TipoLadoDialog.DIR) {
    x = A.left - W - g
    xa = W + aw - 3
  } else {
    x = limitar(A.left - W / 2 + largAncora / 2, 0, tela.width - W)
    xa = A.left - x - aw / 2 + ah / 2 + p * largAncora
  }

  let y: number
  let ya: number
  if (deLado) {
    y = limitar(A.top - H / 2 + p * altAncora, m, tela.height - H - m)
    const yDaSeta = pedido.offsetSomenteNaDialog && offset ? y + offset.y : y
    ya = A.top - yDaSeta - ah / 2 + p * altAncora
  } else if (lado === TipoLadoDialog.CIMA) {
    y = A.bottom + (exibirArrow ? g : 0)
    ya = 11 - ah
  } else if (lado === TipoLadoDialog.BAIXO) {
    y = A.top - H - g
    ya = H - aw / 2 - 4
  } else {
    y = A.top - H / 2
    ya = 0
  }

  if (offset) {
    x += offset.x
    y += offset.y
  }

  const alvo = deLado ? ya + ah / 2 : xa - aw / 2
  if (deLado) {
    if (y + ya + ah / 2 + ah >= tela.height) ya -= 16
    else if (ya < 20) ya = 20
    if (H < ya + ah) ya = H / 2 - ah / 2
  }
  return { x, y, xa, ya, alvo }
}

/** The sides to try, the asked one first: across the anchor, then along the other axis. */
function candidatos(lado: TipoLadoDialog, ancora: Retangulo, tela: Tamanho): readonly TipoLadoDialog[] {
  const { ESQ, DIR, CIMA, BAIXO, CENTRO } = TipoLadoDialog
  if (lado === CENTRO) return [CENTRO]
  const meioX = (ancora.left + ancora.right) / 2
  const meioY = (ancora.top + ancora.bottom) / 2
  const horizontais = meioX > tela.width / 2 ? [DIR, ESQ] : [ESQ, DIR]
  const verticais = meioY < tela.height / 2 ? [CIMA, BAIXO] : [BAIXO, CIMA]
  const [mesmo, outro] = isDeLado(lado) ? [horizontais, verticais] : [verticais, horizontais]
  return [lado, ...mesmo.filter(l => l !== lado), ...outro]
}

const AR = 8

export interface PosicaoNaTela {
  x: number
  y: number
  /** The side that the dialog took in the end. */
  lado: TipoLadoDialog
  /** The arrow along its edge: middle of its base, and how far its tip leans towards the anchor. Null: nothing to point at. */
  arrow: { centro: number; desvio: number } | null
}

/**
 * As `posicionarDialog`, but the box ends up wholly on the screen: it moves to the other side of its anchor when only
 * that one has room, and is pushed back inside as the last resort. A dialog that already fits stays where it was asked for.
 */
export function posicionarNaTela(pedido: PedidoPosicao, raioCantos = 30): PosicaoNaTela {
  const { tela, tamanho, ancora } = pedido
  let lado = pedido.lado
  let pos = posicionarDialog(pedido)
  for (const tentativa of candidatos(pedido.lado, ancora, tela)) {
    const p = posicionarDialog({ ...pedido, lado: tentativa })
    if (sobra(p, tentativa, pedido) > 0) continue
    pos = p
    lado = tentativa
    break
  }
  const deLado = isDeLado(lado)
  // Along the edge that faces the anchor a little air stays between box and screen, where there is room for it.
  const ar = (livre: number) => limitar(livre / 2, 0, AR)
  const arX = deLado ? 0 : ar(tela.width - tamanho.width)
  const arY = deLado ? ar(tela.height - tamanho.height) : 0
  const x = limitar(pos.x, arX, tela.width - tamanho.width - arX)
  const y = limitar(pos.y, arY, tela.height - tamanho.height - arY)

  const empurrada = deLado ? Math.abs(x - pos.x) : Math.abs(y - pos.y)
  const sobreAncora = x < ancora.right && x + tamanho.width > ancora.left && y < ancora.bottom && y + tamanho.height > ancora.top
  if (!pedido.exibirArrow || lado === TipoLadoDialog.CENTRO || (empurrada > 0 && sobreAncora)) return { x, y, lado, arrow: null }

  // The base of the arrow needs a straight stretch of the edge; where the corner is in the way, the tip leans over instead.
  const comprimento = deLado ? tamanho.height : tamanho.width
  const meia = ALTURA_ARROW / 2
  const canto = Math.min(raioCantos * 0.7, Math.max(0, comprimento / 2 - meia))
  const alvo = pos.alvo + (deLado ? pos.y - y : pos.x - x)
  const pedidoCentro = deLado ? pos.ya + meia + pos.y - y : alvo
  const centro = limitar(pedidoCentro, canto + meia, comprimento - canto - meia)
  return { x, y, lado, arrow: { centro, desvio: limitar(alvo - centro, -meia, meia) } }
}

function isDeLado(lado: TipoLadoDialog): boolean {
  return lado === TipoLadoDialog.ESQ || lado === TipoLadoDialog.DIR
}

/** How far the box leaves the screen on the side where it should lie. */
function sobra(pos: PosicaoDialog, lado: TipoLadoDialog, { tela, tamanho }: PedidoPosicao): number {
  return isDeLado(lado)
    ? Math.max(0, -pos.x, pos.x + tamanho.width - tela.width)
    : Math.max(0, -pos.y, pos.y + tamanho.height - tela.height)
}
