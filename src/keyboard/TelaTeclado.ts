import { effect } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import { densidadeTela } from '../foundation/densidadeTela'
import type { Cor, Parar } from '../foundation/unidades'
import type { BotaoState } from './BotaoState'
import { criarPeca } from './criarPeca'
import type { GeometriaTeclado } from './geometriaTeclado'
import { NomesTeclas, type RotulosDaCena } from './NomesTeclas'
import type { PintorTecla } from './PintorTecla'
import type { TecladoPianoState } from './TecladoPianoState'
import { isPreta } from './teclas'

const TECLAS_NA_OITAVA = 12
const BRANCAS_NA_OITAVA = 7
const NUM_OITAVAS = 8
/** Octaves that stay painted on either side of the screen. */
const OITAVAS_GUARDADAS = 2
/** Work that can wait until the fingers rest. */
const ESPERA_PREPARO = 80
const ALTURA_FELTRO = 6
const ALTURA_FELTRO_FINO = 3
const FUNDO = '#0b0a0a'
const SOMBRA_FORA_DA_ESCALA = 'rgba(0,0,0,0.549)'
const RAIO_TECLA = 3
/** Stands in until the names' own typeface is there. */
const FONTE_RESERVA = 'FonteGeralReserva'

/** Everything that the keys are drawn from, worked out before the frame. */
export interface Cena {
  readonly g: GeometriaTeclado
  readonly largura: number
  readonly altura: number
  readonly densidade: number
  readonly alturaParede: number
  readonly alturaFeltro: number
  readonly alturaBorda: number
  readonly isComTeclas: boolean
  readonly corRealce: Cor | null
  readonly posicoesDaEscala: readonly number[] | null
  readonly rotulos: RotulosDaCena | null
  /** Scenes that agree in it differ in the width of the keys alone. */
  readonly semLarguras: string
}

/** No key reaches over an octave's end, so each octave is a picture of its own. */
interface Oitava {
  readonly canvas: HTMLCanvasElement
  readonly ctx: CanvasRenderingContext2D
  /** The scene that it shows; null while it is blank. */
  cena: Cena | null
  /** Left edge among the keys, in device pixels. */
  esquerda: number
}

function criarCanvas(pai: HTMLElement, classe = ''): { canvas: HTMLCanvasElement; ctx: CanvasRenderingContext2D } {
  const canvas = document.createElement('canvas')
  canvas.className = classe
  canvas.width = canvas.height = 0
  const ctx = canvas.getContext('2d', { alpha: false })
  if (!ctx) throw new Error('This browser has no canvas')
  pai.append(canvas)
  return { canvas, ctx }
}

/** Gives a canvas a size in CSS pixels; what it showed is gone. */
function medir(canvas: HTMLCanvasElement, larguraPx: number, alturaPx: number, densidade: number): void {
  canvas.width = larguraPx
  canvas.height = alturaPx
  canvas.style.width = `${larguraPx / densidade}px`
  canvas.style.height = `${alturaPx / densidade}px`
}

/**
 * Draws one keyboard. Faces are painted once for a size and then copied; octaves are put together once and then only moved,
 * so scrolling draws nothing, and a press redraws the columns of its key.
 */
export class TelaTeclado {
  private readonly teclas = document.createElement('div')
  private readonly oitavas: Oitava[]
  private readonly topo: ReturnType<typeof criarCanvas>
  private readonly borda: ReturnType<typeof criarCanvas>
  private readonly nomes = new NomesTeclas()
  private readonly pecas = new Map<string, HTMLCanvasElement>()
  private chavePecas = ''
  private cena: Cena | null = null
  /** The scene that wall and edge were painted for. */
  private cenaMoldura: Cena | null = null
  private quadro = 0
  private preparo: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly elemento: HTMLElement,
    private readonly teclado: TecladoPianoState,
    private readonly pintor: PintorTecla,
  ) {
    this.teclas.className = 'teclas'
    elemento.append(this.teclas)
    this.oitavas = Array.from({ length: NUM_OITAVAS }, () => ({ ...criarCanvas(this.teclas), cena: null, esquerda: 0 }))
    this.topo = criarCanvas(elemento)
    this.borda = criarCanvas(elemento)
  }

  /** Follows the keyboard until the returned function is called. */
  iniciar(): Parar {
    const { teclado } = this
    const aoCarregarFonte = ({ fontfaces }: FontFaceSetLoadEvent) => {
      const fontes = `${this.cena?.rotulos?.brancas.fontFamily} ${FONTE_RESERVA}`
      // Most typefaces are a dialog's own.
      if (!fontfaces.some(f => fontes.includes(f.family.replace(/["']/g, '')))) return
      this.nomes.esquecer()
      teclado.forcarSetState()
    }
    document.fonts.addEventListener('loadingdone', aoCarregarFonte)
    const parares = [
      effect(() => {
        void teclado.vnRedesenhar.value
        this.cena = this.montarCena()
        this.agendar()
      }),
      effect(() => {
        void teclado.deltaXSonorizador
        void teclado.vnBotoesMudados.value
        this.agendar()
      }),
      effect(() => {
        if (!teclado.vnArpejador.value) return
        const luzes = teclado.listaBotoes.map(b => b.vnDestaqueArpejador.subscribe(() => teclado.marcarBotao(b)))
        return () => {
          for (const parar of luzes) parar()
        }
      }),
      () => document.fonts.removeEventListener('loadingdone', aoCarregarFonte),
      () => cancelAnimationFrame(this.quadro),
      () => clearTimeout(this.preparo),
      () => this.elemento.replaceChildren(),
    ]
    return () => {
      for (const parar of parares.splice(0)) parar()
    }
  }

  private montarCena(): Cena {
    const { teclado } = this
    const { largura, classe } = teclado.ambiente.vnTamanhoTela.value
    const g = teclado.geometria.value
    const isEmpilhado = g.topo > 0
    const cena = {
      g,
      largura: teclado.isTecladoSecundario ? teclado.parteDaTela.value.fim : largura,
      altura: teclado.alturaTeclado,
      densidade: densidadeTela(),
      alturaParede: isEmpilhado ? 0 : alturaReflexoTopTeclado(teclado.isAccordionPreview, classe),
      alturaFeltro: isEmpilhado ? ALTURA_FELTRO_FINO : ALTURA_FELTRO,
      alturaBorda: teclado.isAccordionPreview ? 20 : Dimens.alturaBordaBottomTeclado,
      isComTeclas: teclado.vnModoTeclado.value === 'MODO_TECLAS',
      corRealce: teclado.realcarBotoesPress ? teclado.corRealce : null,
      posicoesDaEscala: teclado.vnModoEscala.value?.[2] ?? null,
      rotulos: this.nomes.montarRotulos(teclado),
    }
    const { topo, altura, fundoBrancas, fundoPretas, sombraInferior } = g
    const formas = { ...cena, largura: 0, g: [topo, altura, fundoBrancas, fundoPretas, sombraInferior] }
    return { ...cena, semLarguras: JSON.stringify(formas, (campo, valor) => (campo === 'larguraTecla' ? undefined : valor)) }
  }

  private agendar(): void {
    this.quadro ||= requestAnimationFrame(this.desenhar)
  }

  private readonly desenhar = (): void => {
    this.quadro = 0
    const { cena, teclado } = this
    if (!cena || cena.largura <= 0 || cena.altura <= 0) return
    this.pintarMoldura(cena)
    const [primeira, ultima] = this.oitavasVisiveis(cena)
    const { botoesMudados } = teclado
    for (let n = 0; n < NUM_OITAVAS; n++) {
      const oitava = this.oitavas[n] as Oitava
      const isVisivel = n >= primeira && n <= ultima
      const isMudada = oitava.cena === cena && botoesMudados.size > 0
      // While the keys are being sized their pictures are stretched; they are painted anew once the fingers rest.
      const isEsticavel = oitava.cena?.semLarguras === cena.semLarguras && botoesMudados.size === 0
      if (isVisivel && oitava.cena !== cena) isEsticavel ? this.esticarOitava(cena, n) : this.pintarOitava(cena, n)
      else if (isMudada) this.repintarTeclas(cena, n, botoesMudados)
    }
    botoesMudados.clear()
    const x = Math.round(teclado.deltaXSonorizador * cena.densidade) / cena.densidade
    this.teclas.style.transform = `translate3d(${x}px,0,0)`
    clearTimeout(this.preparo)
    this.preparo = setTimeout(this.preparar, ESPERA_PREPARO)
  }

  private oitavasVisiveis({ g, largura }: Cena): readonly [primeira: number, ultima: number] {
    const larguraOitava = g.larguraTeclaBranca * BRANCAS_NA_OITAVA
    const x = this.teclado.deltaXSonorizador
    const primeira = Math.max(0, Math.floor(-x / larguraOitava))
    return [primeira, Math.min(NUM_OITAVAS - 1, Math.floor((largura - x) / larguraOitava))]
  }

  /** Once nothing moves: the faces of pressed keys, then the octaves on either side, one at a time. */
  private readonly preparar = (): void => {
    const { cena } = this
    // A frame that is due may bring another look; it calls this again.
    if (!cena || this.quadro !== 0) return
    const [primeira, ultima] = this.oitavasVisiveis(cena)
    for (let n = primeira; n <= ultima; n++) if (this.oitavas[n]?.cena !== cena) this.pintarOitava(cena, n)
    if (!cena.isComTeclas) return
    for (let variante = 0; variante < this.pintor.numVariantes; variante++) {
      this.face(cena, false, true, variante)
      this.face(cena, true, true, variante)
    }
    const distancia = (n: number) => Math.max(primeira - n, n - ultima)
    const porPerto = [...this.oitavas.keys()].sort((a, b) => distancia(a) - distancia(b))
    const faltando = porPerto.find(n => distancia(n) <= OITAVAS_GUARDADAS && this.oitavas[n]?.cena !== cena)
    if (faltando !== undefined) {
      this.pintarOitava(cena, faltando)
      this.preparo = setTimeout(this.preparar, ESPERA_PREPARO / 4)
      return
    }
    for (const n of porPerto) if (distancia(n) > OITAVAS_GUARDADAS) this.apagarOitava(n)
  }

  private apagarOitava(n: number): void {
    const oitava = this.oitavas[n] as Oitava
    oitava.canvas.width = 0
    oitava.cena = null
  }

  /** Painted parts hold for one size and one look. */
  private descartarVelhas(cena: Cena): void {
    const { g, densidade, corRealce, alturaParede } = cena
    const chave = [g.larguraTeclaBranca, g.larguraPreta, g.corpoPreta, g.fundoPretas, g.altura, densidade, corRealce, alturaParede].join()
    if (chave !== this.chavePecas) this.pecas.clear()
    this.chavePecas = chave
    this.nomes.acompanhar(cena)
  }

  /** Wall, upper felt and front edge stand still while the keys move under them. */
  private pintarMoldura(cena: Cena): void {
    const antes = this.cenaMoldura
    if (
      antes &&
      antes.largura === cena.largura &&
      antes.altura === cena.altura &&
      antes.densidade === cena.densidade &&
      antes.g.topo === cena.g.topo &&
      antes.alturaParede === cena.alturaParede
    )
      return
    this.cenaMoldura = cena
    const { largura, altura, densidade, alturaParede, alturaBorda } = cena
    const { pintor } = this
    const larguraPx = Math.ceil(largura * densidade)
    const alturaTopo = alturaParede + ALTURA_FELTRO_FINO
    medir(this.topo.canvas, larguraPx, Math.round(alturaTopo * densidade), densidade)
    this.topo.canvas.style.top = `${cena.g.topo}px`
    this.topo.ctx.scale(densidade, densidade)
    if (alturaParede > 0) pintor.parede(this.topo.ctx, largura, alturaParede)
    this.topo.ctx.translate(0, alturaParede)
    pintor.feltro(this.topo.ctx, largura, ALTURA_FELTRO_FINO, true)
    medir(this.borda.canvas, larguraPx, Math.round(alturaBorda * densidade), densidade)
    this.borda.canvas.style.top = `${altura - alturaBorda}px`
    this.borda.ctx.scale(densidade, densidade)
    pintor.bordaInferior(this.borda.ctx, largura, alturaBorda)
  }

  /** Left edge and width of an octave, in device pixels. */
  private lugarDaOitava({ g, densidade }: Cena, n: number): readonly [esquerda: number, largura: number] {
    const larguraOitava = g.larguraTeclaBranca * BRANCAS_NA_OITAVA * densidade
    const esquerda = Math.round(n * larguraOitava)
    return [esquerda, Math.round((n + 1) * larguraOitava) - esquerda]
  }

  private esticarOitava(cena: Cena, n: number): void {
    const { style } = (this.oitavas[n] as Oitava).canvas
    const [esquerda, largura] = this.lugarDaOitava(cena, n)
    style.left = `${esquerda / cena.densidade}px`
    style.width = `${largura / cena.densidade}px`
  }

  private pintarOitava(cena: Cena, n: number): void {
    this.descartarVelhas(cena)
    const { densidade, altura } = cena
    const oitava = this.oitavas[n] as Oitava
    const { canvas } = oitava
    const [esquerda, largura] = this.lugarDaOitava(cena, n)
    oitava.esquerda = esquerda
    medir(canvas, largura, Math.round(altura * densidade), densidade)
    canvas.style.left = `${esquerda / densidade}px`
    oitava.cena = cena
    this.pintarColunas(cena, n, 0, largura)
  }

  private repintarTeclas(cena: Cena, n: number, mudados: ReadonlySet<BotaoState>): void {
    const { ctx, canvas } = this.oitavas[n] as Oitava
    for (const { widget } of mudados) {
      const indice = widget.idxNaLista
      if (Math.floor(indice / TECLAS_NA_OITAVA) !== n) continue
      const inicio = this.esquerdaDe(cena, n, indice)
      const largura = Math.ceil((isPreta(indice) ? cena.g.larguraPreta : cena.g.larguraTeclaBranca) * cena.densidade) + 1
      ctx.save()
      ctx.beginPath()
      ctx.rect(inicio, 0, largura, canvas.height)
      ctx.clip()
      this.pintarColunas(cena, n, inicio, inicio + largura)
      ctx.restore()
    }
  }

  /** Left edge of a key in its octave's picture. */
  private esquerdaDe({ g, densidade }: Cena, n: number, indice: number): number {
    return Math.round((g.x[indice] ?? 0) * densidade) - (this.oitavas[n] as Oitava).esquerda
  }

  /** Paints everything between two columns of an octave, from the back to the front. */
  private pintarColunas(cena: Cena, n: number, inicio: number, fim: number): void {
    const { ctx, canvas } = this.oitavas[n] as Oitava
    const { g, densidade, alturaParede, alturaFeltro } = cena
    ctx.fillStyle = FUNDO
    ctx.fillRect(inicio, 0, fim - inicio, canvas.height)
    if (!cena.isComTeclas) return
    const primeira = n * TECLAS_NA_OITAVA
    const pintar = (indice: number, isPreta: boolean) => {
      const esquerda = this.esquerdaDe(cena, n, indice)
      const largura = (isPreta ? g.larguraPreta : g.larguraTeclaBranca) * densidade
      const botao = this.teclado.listaBotoes[indice]
      if (botao?.visible && esquerda < fim && esquerda + largura > inicio) this.pintarTecla(ctx, cena, botao, esquerda, isPreta)
    }
    for (let i = primeira; i < primeira + TECLAS_NA_OITAVA; i++) if (!isPreta(i)) pintar(i, false)
    const largura = canvas.width / densidade
    const feltro = this.peca('feltro', largura, alturaFeltro, c => this.pintor.feltro(c, largura, alturaFeltro, false))
    ctx.drawImage(feltro, 0, Math.round((g.topo + alturaParede) * densidade))
    // From the highest to the lowest, so that each black key lies over its right neighbour's edge.
    for (let i = primeira + TECLAS_NA_OITAVA - 1; i >= primeira; i--) if (isPreta(i)) pintar(i, true)
  }

  private pintarTecla(ctx: CanvasRenderingContext2D, cena: Cena, botao: BotaoState, esquerda: number, isPreta: boolean): void {
    const { g, densidade, posicoesDaEscala } = cena
    const indice = botao.widget.idxNaLista
    const topo = Math.round(g.topo * densidade)
    ctx.drawImage(this.face(cena, isPreta, botao.aparencia.isPressed, indice % this.pintor.numVariantes), esquerda, topo)
    const isForaDaEscala = posicoesDaEscala !== null && !posicoesDaEscala.includes(indice % TECLAS_NA_OITAVA)
    const isComLuz = botao.vnDestaqueArpejador.peek()
    if (isForaDaEscala || isComLuz) {
      const largura = Math.round((isPreta ? g.corpoPreta : g.larguraTeclaBranca) * densidade)
      const fundo = Math.round((isPreta ? g.fundoPretas : g.fundoBrancas) * densidade)
      ctx.fillStyle = isComLuz ? luzArpejador(ctx, topo, fundo) : SOMBRA_FORA_DA_ESCALA
      ctx.beginPath()
      ctx.roundRect(esquerda, topo, largura, fundo - topo, [0, 0, RAIO_TECLA * densidade, RAIO_TECLA * densidade])
      ctx.fill()
    }
    this.nomes.pintar(ctx, cena, botao, esquerda, isPreta)
  }

  private face({ g, corRealce, alturaParede, alturaBorda, densidade }: Cena, isPreta: boolean, isPressed: boolean, variante: number) {
    const estado = { isPressed, variante, corRealce: isPressed ? corRealce : null }
    const nome = `${isPreta ? 'preta' : 'branca'}${isPressed}${variante}`
    if (!isPreta) {
      // Whole device pixels: where widths don't divide, the next key covers the last column.
      const largura = Math.ceil(g.larguraTeclaBranca * densidade) / densidade
      const caixa = { largura, altura: g.altura, parede: alturaParede, bordaInferior: alturaBorda }
      return this.peca(nome, caixa.largura, caixa.altura, c => this.pintor.faceBranca(c, caixa, estado))
    }
    const caixa = {
      largura: g.larguraPreta,
      altura: g.fundoPretas - g.topo + g.sombraInferior,
      parede: alturaParede,
      sombraDireita: g.larguraPreta - g.corpoPreta,
      sombraInferior: g.sombraInferior,
    }
    return this.peca(nome, caixa.largura, caixa.altura, c => this.pintor.facePreta(c, caixa, estado))
  }

  private peca(nome: string, largura: number, altura: number, pintar: (ctx: CanvasRenderingContext2D) => void): HTMLCanvasElement {
    let peca = this.pecas.get(nome)
    if (!peca) {
      peca = criarPeca(largura, altura, this.cena?.densidade ?? 1, pintar)
      this.pecas.set(nome, peca)
    }
    return peca
  }
}

/** The light of a key that the arpeggiator plays comes from its far end, as that of a pressed one does. */
function luzArpejador(ctx: CanvasRenderingContext2D, topo: number, fundo: number): CanvasGradient {
  const luz = ctx.createLinearGradient(0, topo, 0, fundo)
  luz.addColorStop(0, 'rgba(255,20,10,0.8)')
  luz.addColorStop(0.6, 'rgba(255,0,0,0.549)')
  luz.addColorStop(1, 'rgba(255,0,0,0.32)')
  return luz
}

/** Height of the wall's reflection above the keys. */
export function alturaReflexoTopTeclado(isPreview: boolean, classeTela: number): number {
  if (isPreview) return 20
  return classeTela >= 4 ? 40 : 10
}
