/*
 * Paints the plate, the panel's buttons and its display from one set of skins, and gives the
 * paddings, margins and colours that surrounding widgets need to place their content over the
 * painting. Each paint method passes the matching skin to a painter function; when the button skin
 * is null, a plain painter steps in for the button face and the mark's colour. The paint methods
 * read the image cache's signal before they draw, so a caller that tracks signals runs them again
 * when pictures arrive.
 */
import type { Gradiente } from '../foundation/Gradiente'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import type { Contexto2D } from '../foundation/Pintura'
import type { Cor } from '../foundation/unidades'
import type { BgBaixariaSkin } from '../skins/BgBaixariaSkin'
import type { BgTecladoLadoSkin } from '../skins/BgTecladoLadoSkin'
import type { BotaoPCSkin } from '../skins/BotaoPCSkin'
import { caixaDe } from '../skins/camada'
import type { DisplayLCDPianoSkin } from '../skins/DisplayLCDPianoSkin'
import { pintarBotaoPC } from '../skins/pintarBotaoPC'
import { ALCANCE_BRILHO_DISPLAY, coresDisplay, pintarDisplay } from '../skins/pintarDisplay'
import { pintarPlate } from '../skins/pintarPlate'
import { getSizePainelLCD } from './getSizePainelLCD'
import type { FaceBotaoPC, PintorPainel } from './PintorPainel'
import { PintorPainelSimples } from './PintorPainelSimples'

export interface VestidoPainel {
  /**
   * Null hands button faces and the colour of the mark to the plain painter.
   */
  btnPCSkin: BotaoPCSkin | null
  displayLCDPianoSkin: DisplayLCDPianoSkin | null
  bgBaixariaSkin: BgBaixariaSkin
  ladoEsqSkin: BgTecladoLadoSkin | null
}

/**
 * Colours and stops pair up by position, six of each, so an entry added to one list needs its
 * partner in the other.
 */
const OURO: Gradiente = {
  tipo: 'LinearGradient',
  begin: { x: 0, y: 1 },
  end: { x: 0, y: -1 },
  colors: [0xff9b6d0b, 0xffdcb247, 0xffffd781, 0xffeacc78, 0xfffffdd6, 0xffffffff],
  stops: [0, 0.2, 0.5, 0.87, 0.98, 1],
  tileMode: 'clamp',
}
/**
 * Alpha comes first: 0x32 is 50 of 255, which makes this black at about a fifth of full opacity.
 */
const COR_SULCO: Cor = 0x32000000
/** Free space above the plate's buttons and below the panel's, where the plate's shape has a rim there. */
const MARGENS: Readonly<Record<string, readonly [topo: number, base: number]>> = {
  PIANOKORVEL_TECLADO_1: [10, 6],
  PIANOKORVEL_TECLADO_7: [26, 0],
}

/** Dresses plate and panel in the skins of a theme. */
export class PintorPainelSkin implements PintorPainel {
  readonly alcanceDisplay = ALCANCE_BRILHO_DISPLAY.x
  private readonly reserva = new PintorPainelSimples()

  constructor(private readonly vestido: VestidoPainel) {}

  get paddingLateral(): number {
    return this.vestido.ladoEsqSkin?.tipoForma.getMargemLeftRightLivrarDesenho ?? 0
  }
  /** The full-width plate touches both edges of the screen. */
  get margemPlate(): number {
    const { bgBaixariaSkin, ladoEsqSkin } = this.vestido
    // This test comes before the side skin is asked, so the margin stays 0 for this shape even if
    // that skin would give another.
    if (bgBaixariaSkin.tipoFormaOuter.name === 'PIANOKORVEL_TECLADO_7') return 0
    return ladoEsqSkin?.tipoForma.getMargemLeftRightToPlate(false) ?? 0
  }
  get paddingTopo(): number {
    return this.margens[0]
  }
  get paddingBase(): number {
    return this.margens[1]
  }
  /**
   * Looked up by the outer shape's name as top, then base; shapes outside the table get 0 for
   * both. PIANOKORVEL_TECLADO_7, for example, yields a paddingTopo of 26 and a paddingBase of 0.
   */
  private get margens(): readonly [number, number] {
    return MARGENS[this.vestido.bgBaixariaSkin.tipoFormaOuter.name] ?? [0, 0]
  }
  get corMarca(): Cor {
    return this.vestido.btnPCSkin?.corMarca ?? this.reserva.corMarca
  }
  get corTextoDisplay(): Cor {
    return coresDisplay(this.vestido.displayLCDPianoSkin).texto
  }

  corpo(ctx: Contexto2D, largura: number, altura: number): void {
    // Only the read matters here, not the number: it subscribes a tracking caller, and without it
    // a picture that loads after this run would not cause a new one.
    void cacheImagens.vnChegadas.value
    const { bgBaixariaSkin, ladoEsqSkin } = this.vestido
    pintarPlate(ctx, bgBaixariaSkin, caixaDe(largura, altura), {
      isAccordionPreview: false,
      largura,
      altura,
      display: getSizePainelLCD(),
      ladoEsq: ladoEsqSkin?.tipoForma ?? null,
    })
  }

  faceBotao(ctx: Contexto2D, largura: number, altura: number, face: FaceBotaoPC): void {
    void cacheImagens.vnChegadas.value
    const { btnPCSkin } = this.vestido
    // A theme without panel buttons still has buttons.
    if (!btnPCSkin) {
      this.reserva.faceBotao(ctx, largura, altura, face)
      return
    }
    // At most one of the two fills is set: DOURADO gives the gradient, SULCO the flat colour, and
    // any other value leaves both null.
    pintarBotaoPC(ctx, btnPCSkin, largura, altura, {
      lugar: face.tipo,
      isPressed: face.isPressed,
      gradientPreenchimento: face.preenchimento === 'DOURADO' ? OURO : null,
      customCorPreenchimento: face.preenchimento === 'SULCO' ? COR_SULCO : null,
    })
  }

  display(ctx: Contexto2D, largura: number, altura: number): void {
    void cacheImagens.vnChegadas.value
    pintarDisplay(ctx, this.vestido.displayLCDPianoSkin, largura, altura)
  }
}
