/*
 * Paints one frame of the falling-note game on a 2D canvas, in scene units that the transform
 * scales by the density. medir has to hand over a scene first; until then pintar returns at once.
 * Each pintar wipes the canvas and paints from back to front: guide lines, notes, columns, touch
 * line, glows, points, words, progress bar. Heights come from the run's getAlturaNaQueda as
 * fractions of the panel, while the short-lived lights are read from the shared efeitos and timed
 * by their age. A view kept for each note holds its finished images and the place where its head
 * stopped.
 */
import { limitar } from '../../foundation/limitar'
import type { Milissegundos } from '../../foundation/unidades'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { isPreta, NUM_TECLAS, PRIMEIRA_TECLA } from '../../keyboard/teclas'
import type { JogoNotasCadentes } from '../motor/JogoNotasCadentes'
import type { NotaCadenteContainer } from '../motor/NotaCadenteContainer'
import { DesenhosNota, MARGEM } from './desenhosNota'
import {
  corDoHalo,
  type EfeitosJogo,
  type GlowLinha,
  getAttrsByMult,
  MS_COLUNA,
  MS_FIM_GLOW,
  MS_MULTIPLICADOR,
  MS_PALAVRA,
  MS_PONTOS,
} from './EfeitosJogo'

/**
 * Lies below the scene's altura, so the canvas is this much taller than the panel the notes fall
 * through.
 */
export const ALTURA_LINHA = 4
/** A tail ends a little above its note's lower edge, behind the head. */
const RECUO_CAUDA = 10
/**
 * How long a stopped head takes to burst and vanish.
 */
const MS_ESTOURO: Milissegundos = 500
/**
 * Fade of a missed note, and of a tail let go at any moment but the right one.
 */
const MS_ERRO: Milissegundos = 1000
/**
 * A tail released in time clears away five times faster than the others.
 */
const MS_SOLTOU_CERTO: Milissegundos = 200
const SERIFADA = 'PianoZefraSerif'
const CLARO = 0xffe6e6e6

/**
 * Easing for t from 0 to 1; neither curve clamps, so callers keep t in range. saida rushes off and
 * settles, entrada starts slowly: at t = 0.5 they give 0.875 and 0.125.
 */
const saida = (t: number) => 1 - (1 - t) ** 3
const entrada = (t: number) => t ** 3
/**
 * Straight blend from a to b: entre(1, 0.2, 0.5) is 0.6.
 */
const entre = (a: number, b: number, t: number) => a + (b - a) * t

/** What a note keeps from frame to frame. */
interface Vista {
  readonly isPreta: boolean
  readonly miolo: HTMLCanvasElement
  readonly cauda: HTMLCanvasElement | null
  /** What it was painted for. */
  readonly cena: CenaJogo
  /** Where its head stopped, from the panel's top, and since when; null while it falls. */
  parada: { readonly base: number; readonly desde: Milissegundos } | null
}

/**
 * Compared by identity: handing medir a new object makes each note's view get rebuilt, while
 * changing a field of the old one would go unnoticed.
 */
export interface CenaJogo {
  readonly largura: number
  /** From the panel's top to the touch line. */
  readonly altura: number
  readonly densidade: number
  readonly tamanhoCabeca: number
  readonly isTelaGrande: boolean
  /** What a head has written on it. */
  getRotulo(nota: NotaCadenteContainer): string
}

/** Draws one moment of a run: notes over their keys, the touch line, and what lights up for a moment. */
export class PintorNotasCadentes {
  /**
   * Stands in until medir brings the real head size and density.
   */
  private desenhos = new DesenhosNota(40, 1)
  /**
   * Keyed weakly, so a note that the run drops takes its view with it.
   */
  private vistas = new WeakMap<NotaCadenteContainer, Vista>()
  private cena: CenaJogo | null = null

  constructor(
    private readonly ctx: CanvasRenderingContext2D,
    private readonly teclado: TecladoPianoState,
    private readonly efeitos: EfeitosJogo,
  ) {}

  /** New measures. Everything that was painted for the old ones is forgotten. */
  medir(cena: CenaJogo): void {
    const { canvas } = this.ctx
    // Setting a canvas's size also wipes it and resets its context, which is why pintar sets the
    // transform itself on each frame. At density 2 a panel 300 high gets 608 pixels: (300 + 4) *
    // 2.
    canvas.width = Math.round(cena.largura * cena.densidade)
    canvas.height = Math.round((cena.altura + ALTURA_LINHA) * cena.densidade)
    // Finished pieces depend on head size and density alone, so a change of panel width or height
    // keeps them.
    if (cena.tamanhoCabeca !== this.desenhos.tamanho || cena.densidade !== this.desenhos.densidade)
      this.desenhos = new DesenhosNota(cena.tamanhoCabeca, cena.densidade)
    this.cena = cena
  }

  /** Names on the notes have changed. */
  esquecerRotulos(): void {
    // Views hold the image of their label, so they are built again at the next frame. The images
    // themselves stay with desenhos, which finds them by label.
    this.vistas = new WeakMap()
  }

  /**
   * Without a run the guides, the touch line and any lights still glowing are painted all the
   * same.
   */
  pintar(jogo: JogoNotasCadentes | null): void {
    const { cena, ctx } = this
    if (!cena || cena.altura <= 0) return
    // Read once, so that everything in the frame is placed at the same moment.
    const agora = performance.now()
    // Replaces the transform instead of multiplying it; with scale() the density would pile up
    // from frame to frame.
    ctx.setTransform(cena.densidade, 0, 0, cena.densidade, 0, 0)
    ctx.clearRect(0, 0, cena.largura, cena.altura + ALTURA_LINHA)
    this.pintarPistas(cena)
    if (jogo) {
      // Turns tsAparencia into the scale of performance.now(): divided by 1000 it is milliseconds
      // since the epoch, less timeOrigin it counts from page start. With timeOrigin 1,000,000, a
      // stamp of 1,002,500,000 becomes 2500.
      const desvio = performance.timeOrigin
      // The nearest notes lie on top.
      for (let i = jogo.notasNaTela.length - 1; i >= 0; i--) {
        const nota = jogo.notasNaTela[i]
        if (nota) this.pintarNota(cena, jogo, nota, agora, nota.tsAparencia / 1000 - desvio)
      }
    }
    this.pintarColunas(cena, agora)
    // After notes and columns, so the line covers whatever reaches into its strip; the glows
    // follow and lie on top of it.
    ctx.fillStyle = '#3a3d42'
    ctx.fillRect(0, cena.altura, cena.largura, ALTURA_LINHA)
    ctx.fillStyle = 'rgba(233,199,102,0.5)'
    ctx.fillRect(0, cena.altura, cena.largura, 1)
    for (const glow of this.efeitos.glows) this.pintarGlow(cena, glow, agora)
    this.pintarPontos(cena, agora)
    this.pintarPalavras(cena, agora)
    if (jogo) this.pintarProgresso(cena, jogo.getProgresso())
  }

  /**
   * Middle of a key on the canvas, shifted along with the keyboard by deltaXSonorizador. With a
   * shift of 10, a white key at 100 that is 40 wide has its centre at 130. peek reads the geometry
   * without subscribing to it.
   */
  private centroDe(numeroBotao: number): number {
    const g = this.teclado.geometria.peek()
    const indice = numeroBotao - PRIMEIRA_TECLA
    return this.teclado.deltaXSonorizador + (g.x[indice] ?? 0) + (isPreta(indice) ? g.corpoPreta : g.larguraTeclaBranca) / 2
  }

  /** Hairlines where two white keys meet without a black one: the eye finds the octave in mid-air. */
  private pintarPistas({ largura, altura }: CenaJogo): void {
    const { ctx } = this
    const g = this.teclado.geometria.peek()
    const x0 = this.teclado.deltaXSonorizador
    for (let indice = 0; indice < NUM_TECLAS; indice++) {
      // Index 0 is a C, so remainder 0 is the edge between B and C and 5 the one between E and F.
      // The C gets the stronger line.
      const naOitava = indice % 12
      if (naOitava !== 0 && naOitava !== 5) continue
      const x = Math.round(x0 + (g.x[indice] ?? 0))
      if (x < 0 || x > largura) continue
      ctx.fillStyle = naOitava === 0 ? 'rgba(255,255,255,0.09)' : 'rgba(255,255,255,0.04)'
      ctx.fillRect(x, 0, 1, altura)
    }
  }

  /**
   * Returns the note's view and builds it on first sight or after a new scene, so labels and tails
   * aren't looked up on each frame.
   */
  private vistaDe(cena: CenaJogo, jogo: JogoNotasCadentes, nota: NotaCadenteContainer): Vista {
    let vista = this.vistas.get(nota)
    if (vista?.cena !== cena) {
      const preta = isPreta(nota.numeroBotao - PRIMEIRA_TECLA)
      // The start is lower on the panel than the end, hence this order. With start at 0.9, end at
      // 0.5 and a panel of 400 the length is 160, and the painted tail 150.
      const comprimento = (jogo.getAlturaNaQueda(nota.inicio) - jogo.getAlturaNaQueda(nota.fim)) * cena.altura
      // The old stop is carried into the new view, so a head that already stands keeps its place.
      vista = {
        isPreta: preta,
        miolo: this.desenhos.miolo(preta, cena.getRotulo(nota)),
        cauda: nota.temCauda ? this.desenhos.cauda(preta, comprimento - RECUO_CAUDA) : null,
        cena,
        parada: vista?.parada ?? null,
      }
      this.vistas.set(nota, vista)
    }
    return vista
  }

  private pintarNota(cena: CenaJogo, jogo: JogoNotasCadentes, nota: NotaCadenteContainer, agora: number, desdeAparencia: number): void {
    const vista = this.vistaDe(cena, jogo, nota)
    const { altura } = cena
    const x = this.centroDe(nota.numeroBotao)
    // Keys may be scrolled out of the panel; one head's size of slack lets a head slide out over
    // the edge instead of blinking away.
    if (x < -cena.tamanhoCabeca || x > cena.largura + cena.tamanhoCabeca) return
    // Lower edge of the head; topo is the upper end of the tail. Both go on moving after the head
    // has stopped.
    const base = jogo.getAlturaNaQueda(nota.inicio) * altura
    const topo = jogo.getAlturaNaQueda(nota.fim) * altura
    const { aparencia } = nota
    // Set only once, in the first frame that finds the note no longer falling; ??= keeps later
    // frames from dragging the stop along with the moving base.
    if (aparencia !== 'CAINDO') vista.parada ??= { base, desde: desdeAparencia }
    const { parada } = vista

    if (aparencia === 'ERROU' && parada) {
      // A miss freezes the whole note. base - topo is its length, so the tail hangs from the
      // stopped head: stopped at 390, with base 410 and topo 250, it starts at 230. The disc
      // shrinks inside a ring of constant size while both fade.
      const t = limitar((agora - parada.desde) / MS_ERRO)
      this.pintarCauda(vista, x, parada.base - (base - topo), 1 - t)
      this.pintarCabeca(vista, x, parada.base, { aro: 1, miolo: entre(1, 0.2, t), alfaAro: 1 - t, alfaMiolo: 1 - t })
      return
    }
    if (nota.temCauda) {
      // While the note is held the tail keeps sinking at full strength behind the standing head.
      // It fades only after the release, counted from the note's own stamp, since parada.desde
      // stays at the first stop.
      const duracao = aparencia === 'SOLTOU_TEMPO_CERTO' ? MS_SOLTOU_CERTO : MS_ERRO
      const alfa = aparencia.startsWith('SOLTOU') ? 1 - limitar((agora - desdeAparencia) / duracao) : 1
      this.pintarCauda(vista, x, topo, nota.isPendente || aparencia !== 'CAINDO' ? alfa : 0.4)
    }
    if (!parada) {
      // One that has gone by unplayed falls on in the shade.
      const alfa = nota.isPendente ? 1 : 0.4
      this.pintarCabeca(vista, x, base, { aro: 1, miolo: 1, alfaAro: alfa, alfaMiolo: alfa })
      return
    }
    // Any other stopped head bursts. The disc swells to 1.5 in the first 50 ms, then shrinks to
    // 0.3: at 275 ms t is 0.55, the second phase is half done and the scale is 1.35.
    const t = (agora - parada.desde) / MS_ESTOURO
    if (t >= 1) return
    const miolo = t < 0.1 ? entre(1, 1.5, saida(t * 10)) : entre(1.5, 0.3, entrada((t - 0.1) / 0.9))
    this.pintarCabeca(vista, x, parada.base, { aro: entre(1, 1.5, saida(limitar(t))), miolo, alfaAro: 1 - t, alfaMiolo: 1 - t })
  }

  /**
   * topo is the tail's upper edge. The bitmap's height is in device pixels, so it is divided by
   * the density: 300 pixels at density 2 cover 150 units.
   */
  private pintarCauda({ cauda }: Vista, x: number, topo: number, alfa: number): void {
    const { ctx, desenhos } = this
    if (!cauda || alfa <= 0) return
    ctx.globalAlpha = alfa
    ctx.drawImage(cauda, x - desenhos.larguraCauda / 2, topo, desenhos.larguraCauda, cauda.height / desenhos.densidade)
    ctx.globalAlpha = 1
  }

  /**
   * base is the head's lower edge, but scaling happens round its centre, half a head higher: base
   * 400 and size 40 give y = 380. The ring's image has MARGEM on each side, so it measures 56
   * there, and the disc is laid over it.
   */
  private pintarCabeca(
    { isPreta: preta, miolo }: Vista,
    x: number,
    base: number,
    escalas: { aro: number; miolo: number; alfaAro: number; alfaMiolo: number },
  ): void {
    const { ctx, desenhos } = this
    const y = base - desenhos.tamanho / 2
    const ladoAro = (desenhos.tamanho + 2 * MARGEM) * escalas.aro
    const ladoMiolo = desenhos.tamanho * escalas.miolo
    if (escalas.alfaAro > 0) {
      ctx.globalAlpha = escalas.alfaAro
      ctx.drawImage(desenhos.aro(preta), x - ladoAro / 2, y - ladoAro / 2, ladoAro, ladoAro)
    }
    if (escalas.alfaMiolo > 0) {
      ctx.globalAlpha = escalas.alfaMiolo
      ctx.drawImage(miolo, x - ladoMiolo / 2, y - ladoMiolo / 2, ladoMiolo, ladoMiolo)
    }
    // The alpha is put back to 1 because the next painter counts on an opaque context.
    ctx.globalAlpha = 1
  }

  private pintarColunas({ altura }: CenaJogo, agora: number): void {
    const { ctx, desenhos } = this
    const larguraTecla = this.teclado.geometria.peek().larguraTeclaBranca
    // Columns past their time are skipped here, not removed.
    for (const { desde, numeroBotao, isCerta } of this.efeitos.colunas) {
      const ms = agora - desde
      if (ms >= MS_COLUNA) continue
      // Stays at 0 for the first 50 ms, then runs for 500. At 300 ms it is 0.5: the width is
      // 0.9625 of a white key and the opacity 0.125.
      const queda = limitar((ms - 50) / 500)
      const largura = larguraTecla * (ms < 50 ? entre(0.97, 1, ms / 50) : entre(1, 0.7, entrada(queda)))
      const x = this.centroDe(numeroBotao)
      ctx.globalAlpha = 1 - saida(queda)
      ctx.drawImage(desenhos.coluna(isCerta), x - largura / 2, 0, largura, altura)
      if (!isCerta) ctx.drawImage(desenhos.cruz(), x - 15, altura - 34, 30, 30)
    }
    ctx.globalAlpha = 1
  }

  private pintarGlow({ altura, tamanhoCabeca }: CenaJogo, glow: GlowLinha, agora: number): void {
    // 0 as long as the glow has no end, then the share of its fading already gone.
    const saindo = glow.fim === null ? 0 : (agora - glow.fim) / MS_FIM_GLOW
    if (saindo >= 1) return
    const { ctx, desenhos } = this
    const g = this.teclado.geometria.peek()
    const larguraTecla = isPreta(glow.numeroBotao - PRIMEIRA_TECLA) ? g.corpoPreta : g.larguraTeclaBranca
    const ms = agora - glow.desde
    // Swells from 0.4 to 0.85 in 100 ms and settles at 0.65 after 400. On the way out it spreads
    // towards 1.6 after a timely release and narrows towards 0.5 otherwise.
    const crescendo = ms < 100 ? entre(0.4, 0.85, saida(ms / 100)) : entre(0.85, 0.65, saida(limitar((ms - 100) / 300)))
    const escala = entre(crescendo, glow.isSoltouNoTempo ? 1.6 : 0.5, saindo)
    // The limits apply before the scale: a head of 40 over a key of 30 compares 28 with 30, takes
    // 30 and is drawn 19.5 wide once settled.
    const largura = Math.min(200, Math.max(0.7 * tamanhoCabeca, larguraTecla)) * escala
    const x = this.centroDe(glow.numeroBotao)
    const estouro = 1 - limitar(ms / 350)
    ctx.globalAlpha = 1 - saindo
    // Adds the halo's light to what lies under it. The mode has to return to source-over before
    // the bar, or that and all later painting would be added too.
    ctx.globalCompositeOperation = 'lighter'
    const halo = desenhos.halo(corDoHalo(glow.cor))
    // Half the halo's height: 86 at the start of a perfect hit, 50 for others, 16 after 350 ms. It
    // is centred on the line, so the canvas edge cuts off most of the lower half.
    const alto = 16 + (glow.isPerfeito ? 70 : 34) * estouro
    ctx.drawImage(halo, x - largura / 2 - 15, altura + 2 - alto, largura + 30, alto * 2)
    ctx.globalCompositeOperation = 'source-over'
    ctx.fillStyle = glow.cor === 0xfffdd66f ? '#fff1c4' : '#c9f2ff'
    ctx.fillRect(x - largura / 2, altura, largura, ALTURA_LINHA)
    ctx.globalAlpha = 1
  }

  private pintarPontos({ altura }: CenaJogo, agora: number): void {
    const larguraTecla = this.teclado.geometria.peek().larguraTeclaBranca
    for (const { desde, numeroBotao, texto } of this.efeitos.pontos) {
      // Points climb 20 units over their life and, with entrada, stay readable until near the end.
      const t = (agora - desde) / MS_PONTOS
      if (t >= 1) continue
      const x = this.centroDe(numeroBotao) + 0.3 * larguraTecla
      this.pintarTexto(this.desenhos.texto(texto, CLARO, 18), x + 9, altura - 29 - 20 * t, 1, 1 - entrada(t))
    }
  }

  private pintarPalavras({ largura, altura, isTelaGrande }: CenaJogo, agora: number): void {
    const { palavra, multiplicador } = this.efeitos
    const ms = agora - palavra.desde
    if (ms < MS_PALAVRA) {
      const imagem = this.desenhos.texto(palavra.texto, palavra.cor, isTelaGrande ? 26 : 20, SERIFADA, 400)
      // The word lands from 1.25 to its own size in 150 ms, holds, and fades between 350 and 500
      // ms.
      const escala = entre(1.25, 1, saida(limitar(ms / 150)))
      this.pintarTexto(imagem, largura / 2, Math.max(52, altura / 4), escala, 1 - saida(limitar((ms - 350) / 150)))
    }
    const msMult = agora - multiplicador.desde
    if (msMult >= MS_MULTIPLICADOR) return
    const { texto, cor, brilho } = getAttrsByMult(multiplicador.valor)
    const chegada = limitar(msMult / 150)
    // The smaller of arrival and departure: full from 150 to 450 ms, gone at 850, so 0.5 at 650.
    const alfa = Math.min(chegada, 1 - limitar((msMult - 450) / 400))
    const { ctx } = this
    // Below the word for the press.
    const yMult = Math.max(altura / 2, 88)
    ctx.globalAlpha = alfa
    ctx.drawImage(this.desenhos.halo(brilho), largura / 2 - 150, yMult - 42, 300, 84)
    this.pintarTexto(this.desenhos.texto(texto, cor, 40), largura / 2, yMult, entre(0.3, 1, saida(chegada)), alfa)
  }

  /**
   * Centres the image on x and y at any scale, after turning its pixels back into scene units.
   */
  private pintarTexto(imagem: HTMLCanvasElement, x: number, y: number, escala: number, alfa: number): void {
    const { ctx, desenhos } = this
    const largura = (imagem.width / desenhos.densidade) * escala
    const altura = (imagem.height / desenhos.densidade) * escala
    ctx.globalAlpha = alfa
    ctx.drawImage(imagem, x - largura / 2, y - altura / 2, largura, altura)
    ctx.globalAlpha = 1
  }

  /**
   * progresso is a fraction of the run: 0.25 on a panel of 800 fills 200.
   */
  private pintarProgresso({ largura }: CenaJogo, progresso: number): void {
    const { ctx } = this
    ctx.fillStyle = 'rgba(255,255,255,0.06)'
    ctx.fillRect(0, 0, largura, 3)
    ctx.fillStyle = '#b9bab9'
    ctx.fillRect(0, 0, largura * progresso, 3)
  }
}
