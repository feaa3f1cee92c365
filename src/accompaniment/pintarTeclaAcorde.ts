import { isCelulaBaixo } from './vozesAcorde'

export interface CaixaTeclaAcorde {
  readonly largura: number
  readonly altura: number
  readonly numCelulas: number
  readonly nome: string
  readonly isSelecionada: boolean
  /** Width at the right that the name leaves free. */
  readonly margemNome: number
}

type Parada = readonly [posicao: number, cor: string]

/** Space that neighbours leave between them, on each side. */
const FRESTA = 2.5
const RAIO = 14
const ALTURA_FRENTE = 7
const FAMILIA = "'FonteGeralPianoKorvel', 'FonteGeralReserva', system-ui, sans-serif"

const ACORDE: readonly Parada[] = [
  [0, '#ffffff'],
  [0.1, '#f8f6f1'],
  [0.8, '#e9e6df'],
  [1, '#dcd8cf'],
]
const BAIXO: readonly Parada[] = [
  [0, '#b6b7ba'],
  [0.12, '#9c9ea2'],
  [0.85, '#84868a'],
  [1, '#75777b'],
]
const SELECIONADA: readonly Parada[] = [
  [0, '#7cc0ff'],
  [0.1, '#3d9bf2'],
  [1, '#1a74cf'],
]

/** One chord key from above: light pads for its chords, darker ones for its bass notes, its name on the uppermost. */
export function pintarTeclaAcorde(ctx: CanvasRenderingContext2D, caixa: CaixaTeclaAcorde): void {
  const { altura, numCelulas, isSelecionada } = caixa
  const largura = caixa.largura - 2 * FRESTA
  const raio = Math.min(RAIO, largura * 0.2)
  const isCompacto = numCelulas === 3
  ctx.translate(FRESTA, 0)

  // The bed that the key lies in.
  ctx.beginPath()
  ctx.roundRect(0, 0.5, largura, altura - 1, raio)
  ctx.fillStyle = '#060708'
  ctx.fill()
  ctx.save()
  ctx.beginPath()
  ctx.roundRect(1.5, 2, largura - 3, altura - 4, raio - 1.5)
  ctx.clip()
  const alturaCelula = altura / numCelulas
  for (let i = 0; i < numCelulas; i++) {
    const tons = i === 0 && isSelecionada ? SELECIONADA : isCelulaBaixo(i, isCompacto) ? BAIXO : ACORDE
    pintarCelula(ctx, tons, largura, i * alturaCelula, alturaCelula, i === numCelulas - 1)
  }
  // The key is a little hollow, as a fingertip likes it, and catches the light on its left.
  const volume = ctx.createLinearGradient(0, 0, largura, 0)
  volume.addColorStop(0, 'rgba(255,255,255,0.55)')
  volume.addColorStop(0.05, 'rgba(255,255,255,0)')
  volume.addColorStop(0.5, 'rgba(0,0,0,0)')
  volume.addColorStop(0.93, 'rgba(0,0,0,0.05)')
  volume.addColorStop(1, 'rgba(0,0,0,0.26)')
  ctx.fillStyle = volume
  ctx.fillRect(0, 0, largura, altura)
  ctx.restore()
  escreverNome(ctx, caixa, largura, alturaCelula)
}

function pintarCelula(
  ctx: CanvasRenderingContext2D,
  tons: readonly Parada[],
  largura: number,
  y: number,
  altura: number,
  isUltima: boolean,
) {
  const frente = isUltima ? ALTURA_FRENTE : 0
  const fundo = y + altura - frente
  const face = ctx.createLinearGradient(0, y, 0, fundo)
  for (const [posicao, cor] of tons) face.addColorStop(posicao, cor)
  ctx.fillStyle = face
  ctx.fillRect(0, y, largura, altura - frente)
  if (isUltima) {
    const sombra = ctx.createLinearGradient(0, fundo, 0, fundo + frente)
    sombra.addColorStop(0, '#5d5f63')
    sombra.addColorStop(1, '#2f3033')
    ctx.fillStyle = sombra
    ctx.fillRect(0, fundo, largura, frente)
    return
  }
  // The groove to the next pad.
  ctx.fillStyle = 'rgba(10,10,12,0.72)'
  ctx.fillRect(0, fundo - 1, largura, 1.5)
}

/** As large as the pad allows: it is read from an arm's length. */
function escreverNome(
  ctx: CanvasRenderingContext2D,
  { nome, isSelecionada, margemNome }: CaixaTeclaAcorde,
  largura: number,
  altura: number,
): void {
  const peso = isSelecionada ? 900 : 800
  const fonte = (px: number) => `${peso} ${px}px ${FAMILIA}`
  let tamanho = Math.min(30, altura * 0.78, largura * 0.36)
  ctx.font = fonte(tamanho)
  tamanho *= Math.min(1, (largura - margemNome - 10) / ctx.measureText(nome).width)
  ctx.font = fonte(tamanho)
  ctx.textBaseline = 'alphabetic'
  const y = altura / 2 + tamanho * 0.35
  const [letra = '', acidente = '', resto = ''] = nome.split(/([♭♯])/)
  const escrever = (cor: string, dy: number) => {
    ctx.fillStyle = ctx.strokeStyle = cor
    let x = (largura - margemNome - ctx.measureText(nome).width) / 2
    for (const parte of [letra, acidente, resto]) {
      ctx.fillText(parte, x, y + dy)
      // The signs come from a thinner typeface.
      if (parte && parte === acidente) ctx.strokeText(parte, x, y + dy)
      x += ctx.measureText(parte).width
    }
  }
  ctx.lineWidth = tamanho * 0.055
  escrever(isSelecionada ? 'rgba(0,30,70,0.5)' : 'rgba(255,255,255,0.9)', isSelecionada ? -0.8 : 0.9)
  escrever(isSelecionada ? '#ffffff' : '#24262b', 0)
}
