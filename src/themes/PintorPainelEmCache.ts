/*
 * Stands in front of a panel painter: measures and colours pass straight through, while plate,
 * buttons and display are painted into PecasPintadas and copied from there. Each drawing is kept
 * as a function that builds its request from whichever painter it is given, together with the
 * scale. The painter of another theme can thus replay the list and have its own pictures ready
 * before it is shown.
 */
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { FaceBotaoPC, PintorPainel } from '../panel/PintorPainel'
import type { PecasPintadas, PedidoPeca } from './PecasPintadas'

/**
 * Whatever depends on the theme must come from the argument. A function that reads it from the
 * painter that recorded it would prepare the old look.
 */
type Pedir = (pintor: PintorPainelEmCache) => PedidoPeca

const SANGRIA_FACE = 10

/** The same for plate and panel. */
export class PintorPainelEmCache implements PintorPainel {
  private readonly pedidos = new Map<string, readonly [pedir: Pedir, densidade: number]>()

  constructor(
    private readonly pintor: PintorPainel,
    private readonly pecas: PecasPintadas,
  ) {}

  get paddingLateral(): number {
    return this.pintor.paddingLateral
  }
  get margemPlate(): number {
    return this.pintor.margemPlate
  }
  get paddingTopo(): number {
    return this.pintor.paddingTopo
  }
  get paddingBase(): number {
    return this.pintor.paddingBase
  }
  get corMarca(): Cor {
    return this.pintor.corMarca
  }
  get alcanceDisplay(): number {
    return this.pintor.alcanceDisplay
  }
  get corTextoDisplay(): Cor {
    return this.pintor.corTextoDisplay
  }

  corpo(ctx: Contexto2D, largura: number, altura: number, alturaPlate: number): void {
    // With a width of 300, an own margin of 10 and another theme's margin of 6, that theme is
    // asked for 300 + 2 * 4 = 308. For this painter itself the difference is zero.
    this.desenhar(ctx, ({ pintor, margemPlate }) => {
      // Another theme's plate may begin elsewhere.
      const w = largura + 2 * (this.margemPlate - margemPlate)
      return { parte: 'bg_baixaria', detalhe: `${alturaPlate}`, largura: w, altura, pintar: c => pintor.corpo(c, w, altura, alturaPlate) }
    })
  }

  faceBotao(ctx: Contexto2D, largura: number, altura: number, face: FaceBotaoPC): void {
    const pedirFace = (f: FaceBotaoPC) => (p: PintorPainelEmCache) => p.pedirFace(largura, altura, f)
    this.desenhar(ctx, pedirFace(face))
    // Its other state is ready before a finger asks for it.
    const outra = { ...face, isPressed: !face.isPressed }
    // Remembering paints nothing. It puts the other state on the list that another painter's
    // prepararComo walks.
    this.lembrar(pedirFace(outra), ctx.getTransform().a)
  }

  display(ctx: Contexto2D, largura: number, altura: number): void {
    this.desenhar(ctx, ({ pintor }) => ({
      parte: 'display_pc',
      largura,
      altura,
      sangria: pintor.alcanceDisplay,
      pintar: c => pintor.display(c, largura, altura),
    }))
  }

  /** Paints, piece by piece, all that another look was asked for. */
  *prepararComo(antigo: PintorPainelEmCache): Generator<void> {
    for (const [pedir, densidade] of antigo.pedidos.values()) if (this.pecas.preparar(pedir(this), densidade)) yield
  }

  private pedirFace(largura: number, altura: number, face: FaceBotaoPC): PedidoPeca {
    // The size is part of the name because PecasPintadas keeps just two pictures per name: buttons
    // of three sizes under one name would keep pushing each other out.
    const medidas = `${Math.round(largura)}x${Math.round(altura)}`
    return {
      parte: `btn_pc_${face.tipo}_${face.preenchimento}_${face.isPressed ? 'press' : 'solto'}_${medidas}`,
      largura,
      altura,
      sangria: SANGRIA_FACE,
      pintar: c => this.pintor.faceBotao(c, largura, altura, face),
    }
  }

  /**
   * The request is built once for the list and once for drawing, so the function must be cheap and
   * free of side effects.
   */
  private desenhar(ctx: Contexto2D, pedir: Pedir): void {
    this.lembrar(pedir, ctx.getTransform().a)
    this.pecas.desenhar(ctx, pedir(this))
  }

  private lembrar(pedir: Pedir, densidade: number): void {
    this.pedidos.set(pedir(this).parte, [pedir, densidade])
  }
}
