/*
 * Paints the keys, wall, felt and front edge of the keyboard from the skins of a theme. The
 * constructor derives the figures that stay fixed for a painter; the paint calls read the skins
 * anew and hand the drawing to helpers. Both key faces go through opcoes, which settles the light
 * of a pressed key and the part of the texture it shows.
 */
import { corParaCss } from '../foundation/cores'
import type { Alinhamento } from '../foundation/geometria'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import type { CaixaBranca, CaixaPreta, EstadoFace, Pincel, PintorTecla } from '../keyboard/PintorTecla'
import { Images } from '../texts/Images'
import type { BgTecladoSkin } from './BgTecladoSkin'
import type { BotaoSkin } from './BotaoSkin'
import { caixaDe, preencher } from './camada'
import { DescritorCoresModoApresentacao } from './DescritorCoresModoApresentacao'
import { pintarBordaInferior } from './pintarBordaInferior'
import { pintarImagem } from './pintarImagem'
import { type OpcoesParede, pintarParedeReflexo, pintarRotuloMarca } from './pintarParedeReflexo'
import { pintarTeclaBranca, sombraVertical } from './pintarTeclaBranca'
import { pintarTeclaPreta } from './pintarTeclaPreta'
import type { RealceComplexoBotao } from './RealceComplexoBotao'
import type { TeclaPretaSkin } from './TeclaPretaSkin'
import { tingida } from './tingir'

/** Parts of a texture that neighbouring keys show in turn. */
const ALINHAMENTOS_TEXTURA: readonly Alinhamento[] = [0, 0.25, 0.5, 0.75, 0.1].map(x => ({ x, y: 1 }))

const COR_FELTRO_PADRAO = 0xff9b1a13
const ALTURA_FELTRO = 6

export interface VestidoTeclado extends OpcoesParede {
  teclaBranca: BotaoSkin
  teclaPreta: TeclaPretaSkin
  corpo: BgTecladoSkin
  /** Colours that light pressed keys; without them the keyboard's own highlight holds. */
  realceBranca?: RealceComplexoBotao | null
  realcePreta?: RealceComplexoBotao | null
}

/** Dresses the keyboard in the skins of a theme. Their images must be there: see `carregarImagensSkin`. */
export class PintorTeclaSkin implements PintorTecla {
  readonly numVariantes: number
  readonly sombraInferiorPreta: number
  readonly luminanceBranca: number
  readonly luminancePreta: number

  /**
   * Variants, shadow height and luminances are taken once. A skin changed later reaches the paint
   * helpers but not these numbers, which need a new painter.
   */
  constructor(private readonly vestido: VestidoTeclado) {
    const { teclaBranca, teclaPreta } = vestido
    // A texture on either key colour is enough for 5 variants; with none there is nothing to
    // shift, so 1 will do.
    this.numVariantes = teclaBranca.textura || teclaPreta.textura ? ALINHAMENTOS_TEXTURA.length : 1
    this.sombraInferiorPreta = teclaPreta.alturaSombraReal
    this.luminanceBranca = teclaBranca.calcularLuminanceCorSkin()
    this.luminancePreta = teclaPreta.calcularLuminanceCorSkin()
  }

  faceBranca(ctx: Pincel, caixa: CaixaBranca, estado: EstadoFace): void {
    pintarTeclaBranca(ctx, this.vestido.teclaBranca, caixa, this.opcoes(estado, this.vestido.realceBranca))
  }

  facePreta(ctx: Pincel, caixa: CaixaPreta, estado: EstadoFace): void {
    pintarTeclaPreta(ctx, this.vestido.teclaPreta, caixa, this.opcoes(estado, this.vestido.realcePreta))
  }

  /**
   * variante is an index into the table of 5: 2 gives { x: 0.5, y: 1 }, and past 4 there is no
   * alignment.
   */
  private opcoes({ isPressed, variante, corRealce }: EstadoFace, realceTema: RealceComplexoBotao | null | undefined) {
    const doTema = realceTema?.getDescritor()
    // The theme's colours win if they have a base colour; otherwise the key's own corRealce is
    // used. Passing false leaves gradienteBrilho null and starts the gradient with the half-clear
    // colour instead of white. A null corRealce gives a descriptor of nothing but nulls.
    const realce = doTema?.corBase != null ? doTema : DescritorCoresModoApresentacao.criarFromCorBase(corRealce, false)
    return { isPressed, alinhamento: ALINHAMENTOS_TEXTURA[variante], realce, isPreview: this.vestido.isPreview }
  }

  parede(ctx: Pincel, largura: number, altura: number): void {
    pintarParedeReflexo(ctx, this.vestido.corpo, largura, altura, this.vestido)
    if (!this.vestido.isPreview) pintarRotuloMarca(ctx, largura, altura)
  }

  feltro(ctx: Pincel, largura: number, altura: number, isSobrePretas: boolean): void {
    const caixa = caixaDe(largura, altura)
    const cor = this.vestido.corpo.feltroTecladoSkin?.cor ?? COR_FELTRO_PADRAO
    const figura = cacheImagens.obter(Images.feltroTopTecladoHarmonium)
    // While the image is not in the cache, a flat band in the felt's colour takes its place. The
    // scale is the image's height over the felt's: 24 high gives 24 / 6 = 4.
    if (figura)
      pintarImagem(ctx, tingida(figura, cor, 'modulate'), caixa, {
        fit: 'none',
        repeat: 'repeatX',
        scale: figura.height / ALTURA_FELTRO,
        alignment: { x: -1, y: -1 },
      })
    else preencher(ctx, corParaCss(cor), caixa)
    // Comes last so that the shade lies over either form of the felt.
    sombraVertical(ctx, caixa, isSobrePretas ? 150 : 110, 30)
  }

  bordaInferior(ctx: Pincel, largura: number, altura: number): void {
    const { bottomSkin } = this.vestido.corpo
    // The front edge may be null; its strip is then filled with a plain dark colour and not left
    // unpainted.
    if (bottomSkin) pintarBordaInferior(ctx, bottomSkin, largura, altura)
    else preencher(ctx, '#0f0f0f', caixaDe(largura, altura))
  }
}
