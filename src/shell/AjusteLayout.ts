import { effect, untracked } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import { Preference } from '../foundation/Preference'
import type { Parar } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

const prefPosYPlate = new Preference('KEY_POS_Y_INI_BAIXO', 0)

/** The plate, as the layout pass moves it. */
export interface PlateDoLayout {
  getY(): number
  getAlturaBaixaria(): number
  posicionarLayout(y: number): void
}

export interface DependenciasAjuste {
  getPlate: () => PlateDoLayout | null
  getTeclado: () => TecladoPianoState | null
  /** Where the keyboard stands as long as the player never moved it. */
  calcPosXTecladoDefault: (larguraTeclado: number) => number
  /** Lessons push the plate down to make room. */
  isModoAprendizagem?: () => boolean
  /** Lower edge of an open playback bar; 0 without one. */
  getFundoBarraReproducao?: () => number
}

export interface OpcoesAjustarLayout {
  ignorarClampBaixaria?: boolean
  salvarPrefPosYBaixaria?: boolean
}

export interface PedidoPosYPlate {
  y: number
  alturaPlate: number
  alturaPC: number
  alturaTela: number
  /** Nothing keeps the plate at the top of the screen. */
  isLivre?: boolean
  fundoBarra?: number
}

/** Keeps plate and panel on the screen, and the panel below an open playback bar. */
export function calcularPosYPlate({ y, alturaPlate, alturaPC, alturaTela, isLivre = false, fundoBarra = 0 }: PedidoPosYPlate): number {
  const limitado = Math.max(isLivre ? y : Math.min(y, 0), -alturaPlate)
  const dentro = Math.min(limitado, alturaTela - alturaPlate - alturaPC)
  return Math.max(dentro, fundoBarra > 0 ? fundoBarra - alturaPlate : dentro)
}

/** Lays plate, panel and keyboard out together. */
export class AjusteLayout {
  constructor(private readonly deps: DependenciasAjuste) {}

  /** Moves the plate to `y`, or where it may stand instead; panel and keys follow. Without a wish it stays as far as it can. */
  ajustarLayout(y: number | null = null, { ignorarClampBaixaria = false, salvarPrefPosYBaixaria = false }: OpcoesAjustarLayout = {}): void {
    const plate = this.deps.getPlate()
    if (!plate) return
    const { isModoAprendizagem, getFundoBarraReproducao, getTeclado } = this.deps
    plate.posicionarLayout(
      calcularPosYPlate({
        y: y ?? plate.getY(),
        alturaPlate: plate.getAlturaBaixaria(),
        alturaPC: Dimens.alturaPCC,
        alturaTela: vnTamanhoTela.peek().altura,
        isLivre: ignorarClampBaixaria || (isModoAprendizagem?.() ?? false),
        fundoBarra: getFundoBarraReproducao?.() ?? 0,
      }),
    )
    const teclado = getTeclado()
    teclado?.posicionarLayout(teclado.deltaXSonorizador)
    if (salvarPrefPosYBaixaria) void prefPosYPlate.save(plate.getY())
  }

  /** The places of the last time, or the default ones. */
  posicionarLayoutAbertura(): void {
    this.ajustarLayout(prefPosYPlate.load(), { salvarPrefPosYBaixaria: !prefPosYPlate.exists() })
    const teclado = this.deps.getTeclado()
    if (!teclado) return
    const { prefPosXInicial } = teclado.ph
    teclado.setX(prefPosXInicial.exists() ? prefPosXInicial.load() : this.deps.calcPosXTecladoDefault(teclado.getLargura()))
  }

  /** Lays everything out anew when the window changes; the keys in the middle stay in the middle. */
  acompanharJanela(): Parar {
    let anterior = vnTamanhoTela.peek()
    return effect(() => {
      const atual = vnTamanhoTela.value
      if (atual === anterior) return
      const antes = anterior
      anterior = atual
      untracked(() => {
        const teclado = this.deps.getTeclado()
        for (const t of [teclado, teclado?.vnTecladoSecundario.peek()]) t?.translateX_OTIMIZACAO_V2((atual.largura - antes.largura) / 2)
        this.ajustarLayout()
      })
    })
  }
}
