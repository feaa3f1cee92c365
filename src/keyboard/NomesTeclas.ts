/*
 * Draws the note names, or the chords of the active bands, on the keys. `montarRotulos` gathers
 * the settings into one record, or null when there is nothing to show, and that record travels in
 * the scene. `acompanhar` must see a scene before `pintar` draws its keys, because it empties the
 * stored pictures when the look has changed. `pintar` then paints a missing picture once and
 * copies it to each key that can share it.
 */
import type { BotaoState } from './BotaoState'
import { criarPeca } from './criarPeca'
import { alturaCorpo } from './geometriaTeclado'
import { NotaUtil } from './NotaUtil'
import { pintarRegioesAcordes } from './pintarRegioesAcordes'
import { type MedidasRotulo, pintarRotulo, tamanhoQueCabe, temCorPorOitava } from './RotulosTeclas'
import type { TecladoPianoState } from './TecladoPianoState'
import type { Cena } from './TelaTeclado'
import type { TipoEstiloLabelExibirNotas } from './TipoEstiloLabelExibirNotas'
import { TipoNotacao } from './TipoNotacao'
import type { TipoRegiaoNotasJuntas } from './TipoRegiaoNotasJuntas'
import { TipoRotacaoNotas } from './TipoRotacaoNotas'
import { isPreta } from './teclas'

/** Side of a name's picture, and height of its box, at scale 1. */
const LADO = 44
const ALTURA_CAIXA = 32
/** A white key's name stays clear of its front. */
const FRENTE_DA_TECLA = 8

/**
 * Applies from two bands up: a font size of 20 becomes 14, while a single band keeps 20.
 */
const ESCALA_COM_REGIOES = 0.7

/** How the keys are named now. */
export interface RotulosDaCena {
  readonly notacao: TipoNotacao
  readonly isComOitava: boolean
  /**
   * Counts for plain names only; chord bands are drawn on black keys whatever it says.
   */
  readonly isNasPretas: boolean
  readonly estilo: TipoEstiloLabelExibirNotas
  readonly brancas: MedidasRotulo
  /**
   * `tamanhoDoNome` recognises black keys by this very object, so pass it on as it is and not as a
   * copy.
   */
  readonly pretas: MedidasRotulo
  /** Chord bands; while there are any, the keys show what each of them plays. */
  readonly regioes: readonly TipoRegiaoNotasJuntas[]
}

/** Draws the note names on the keys. Each name is painted once and then copied. */
export class NomesTeclas {
  /**
   * Holds plain names or band labels, never both at once, since going from one to the other
   * changes `chave`.
   */
  private readonly nomes = new Map<string, HTMLCanvasElement>()
  private readonly tamanhos = new Map<string, number>()
  /**
   * Describes the look that both maps were filled for. Empty matches no scene, so the next
   * `acompanhar` clears them.
   */
  private chave = ''

  /**
   * Settings are read through `.value`, so an effect or computed that calls this runs again when
   * one of them changes.
   */
  montarRotulos(teclado: TecladoPianoState): RotulosDaCena | null {
    const regioes = teclado.isAccordionPreview ? [] : teclado.vnRegioesAcordes.value
    if (!teclado.vnExibirNotas.value && regioes.length === 0) return null
    const layout = teclado.ambiente.gerenciadorLayout
    const { larguraTeclaBranca, corpoPreta } = teclado.geometria.value
    const comum = {
      fontFamily: layout.vnFontFamilyEstiloLabelExibirNotas.value,
      escala: teclado.getFontScaleTextoExibirNotas(),
      angulo: TipoRotacaoNotas.getAnguloRotacaoAtual(layout.vnTipoRotacaoNotas.value, layout.vnOrientacaoDispositivo.value),
    }
    return {
      notacao: teclado.tipoNotacao,
      isComOitava: teclado.exibirOitavaNotas,
      isNasPretas: teclado.exibirNotasTeclasPretas,
      estilo: layout.vnEstiloLabelExibirNotas.value,
      brancas: { ...comum, larguraTecla: larguraTeclaBranca },
      pretas: { ...comum, larguraTecla: corpoPreta },
      regioes,
    }
  }

  /**
   * The pictures stay until the next `acompanhar`, which then drops them even if the look is the
   * same.
   */
  esquecer(): void {
    this.chave = ''
  }

  /** Drops the names that were painted for another look. */
  acompanhar({ g, densidade, rotulos }: Cena): void {
    // Chord bands fill their keys, so they depend on the whole shape of these.
    const forma = rotulos?.regioes.length ? [g.topo, g.altura, g.fundoPretas, g.larguraPreta].join() : ''
    // Only the number of bands goes in: each band label has its texts in its own key, so swapping
    // one band for another adds pictures without clearing the rest. Everything else that shapes a
    // plain name, such as font, scale, angle and key width, is part of `rotulos`.
    const chave = rotulos ? `${densidade}${JSON.stringify({ ...rotulos, regioes: rotulos.regioes.length })}${forma}` : 'none'
    if (chave === this.chave) return
    this.chave = chave
    this.nomes.clear()
    this.tamanhos.clear()
  }

  /**
   * `esquerda` is in device pixels, while the measures in `g` are CSS pixels and still need
   * `densidade`.
   */
  pintar(ctx: CanvasRenderingContext2D, cena: Cena, botao: BotaoState, esquerda: number, isPreta: boolean): void {
    const { rotulos, g, densidade, alturaParede, alturaBorda } = cena
    if (rotulos && rotulos.regioes.length > 0) {
      this.pintarRegioes(ctx, cena, rotulos, botao, esquerda)
      return
    }
    if (!rotulos || (isPreta && !rotulos.isNasPretas)) return
    const { getNotaHolder, exibirNotasInfoHolder: info, tipoBotao } = botao.widget
    const nota = getNotaHolder()
    const texto = nota.toNotaExibirStr(rotulos.notacao, rotulos.isComOitava)
    if (!texto) return
    const { isPressed } = botao.aparencia
    const medidas = isPreta ? rotulos.pretas : rotulos.brancas
    // The octave counts only where the style colours by it. Otherwise, with octaves hidden, the
    // same note shares one picture all along the keyboard.
    const chave = `${texto}|${isPreta}|${isPressed}|${temCorPorOitava(rotulos.estilo) ? nota.oitava : ''}`
    let nome = this.nomes.get(chave)
    if (!nome) {
      const lado = Math.ceil(LADO * medidas.escala)
      const cor = info.onGetCorTxt(tipoBotao, isPressed)
      const pintar = (c: CanvasRenderingContext2D) => {
        // Puts the origin in the middle of the picture, the point that is later laid over the
        // middle of the key.
        c.translate(lado / 2, lado / 2)
        // The pressed scale comes after the fitting, so both states start from the same size.
        const tamanho = this.tamanhoDoNome(c, rotulos, info.tamFonte, medidas) * (isPressed ? info.escalaPressionado : 1)
        pintarRotulo(c, texto, nota, { estilo: rotulos.estilo, cor, tamanho, medidas })
      }
      nome = criarPeca(lado, lado, densidade, pintar)
      this.nomes.set(chave, nome)
    }
    const { y: alinhamento } = isPressed ? info.alinhamentoPressionado : info.alinhamento
    const topo = isPreta ? alturaParede : 0
    // The height left for the name: a white key loses its border and front, a black one the part
    // under `alturaParede`.
    const alturaTecla = (isPreta ? g.fundoPretas - g.topo : g.altura - alturaBorda - FRENTE_DA_TECLA) - topo
    const alturaCaixa = ALTURA_CAIXA * medidas.escala
    // Alignment runs from -1 at the top to 1 at the bottom. With 100 of key height and a box of
    // 32, the centre falls at 16 for -1, 50 for 0 and 84 for 1.
    const centro = g.topo + topo + ((alturaTecla - alturaCaixa) * (1 + alinhamento) + alturaCaixa) / 2
    const meio = esquerda + (medidas.larguraTecla * densidade) / 2
    // Rounded to whole device pixels, so that the copied picture is not blurred by resampling.
    ctx.drawImage(nome, Math.round(meio - nome.width / 2), Math.round(centro * densidade - nome.height / 2))
  }

  private pintarRegioes(ctx: CanvasRenderingContext2D, cena: Cena, rotulos: RotulosDaCena, { widget }: BotaoState, esquerda: number): void {
    const { g, densidade, alturaBorda } = cena
    const { notacao, regioes, brancas } = rotulos
    // Every notation but DO falls back to letter names here, without an octave, and the band's
    // short label follows the name.
    const nome = widget.getNotaHolder().toNotaExibirStr(notacao === 'DO' ? 'DO' : 'C', false)
    const indice = widget.idxNaLista
    const textos = regioes.map(r => nome + r.labelCurta)
    // Keys of the same note look alike in every octave but at the keyboard's ends.
    const isNaPonta = indice === 0 || indice === g.x.length - 1
    const chave = `${isNaPonta ? indice : indice % 12}|${textos.join()}`
    const pronto = this.nomes.get(chave)
    if (pronto) {
      ctx.drawImage(pronto, esquerda, Math.round(g.topo * densidade))
      return
    }
    // The colour is asked for as if the key were up, so one picture serves both states.
    const info = widget.exibirNotasInfoHolder
    const opcoes = {
      textos,
      cor: info.onGetCorTxt(widget.tipoBotao, false),
      tamFonte: info.tamFonte * brancas.escala * (regioes.length > 1 ? ESCALA_COM_REGIOES : 1),
      fontFamily: brancas.fontFamily,
      bordaInferior: alturaBorda + FRENTE_DA_TECLA,
    }
    const largura = isPreta(indice) ? g.corpoPreta : g.larguraTeclaBranca
    const pintar = (c: CanvasRenderingContext2D) => pintarRegioesAcordes(c, g, indice, opcoes)
    // The picture covers the whole body of the key, which is why its corner, not its middle, is
    // placed on the key.
    const rotulo = criarPeca(largura, alturaCorpo(g, indice), densidade, pintar)
    this.nomes.set(chave, rotulo)
    ctx.drawImage(rotulo, esquerda, Math.round(g.topo * densidade))
  }

  /** One size for all names of a colour, so that the keyboard reads evenly. */
  private tamanhoDoNome(ctx: CanvasRenderingContext2D, rotulos: RotulosDaCena, tamFonte: number, medidas: MedidasRotulo): number {
    // Whites and blacks are told apart by their key width.
    const chave = `${tamFonte}|${medidas.larguraTecla}`
    let tamanho = this.tamanhos.get(chave)
    if (tamanho === undefined) {
      // A single digit stands in for any octave while measuring, so the size does not change from
      // one octave to the next.
      const oitava = rotulos.isComOitava && !TipoNotacao.isApenasIni(rotulos.notacao) ? '4' : ''
      // Measures all names of the same colour together; the index in the list is the semitone,
      // which is what `isPreta` needs.
      const nomes = NotaUtil.getNotasByNotacao(rotulos.notacao, true)
        .filter((_, i) => isPreta(i) === (medidas === rotulos.pretas))
        .map(nome => nome + oitava)
      tamanho = tamanhoQueCabe(ctx, nomes, tamFonte, medidas)
      this.tamanhos.set(chave, tamanho)
    }
    return tamanho
  }
}
