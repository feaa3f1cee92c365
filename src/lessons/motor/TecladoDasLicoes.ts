import { onEndOfFrame } from '../../foundation/agendamento'
import { isTela7Mais } from '../../foundation/dispositivo'
import type { Microssegundos, Parar } from '../../foundation/unidades'
import type { OuvinteBotao } from '../../keyboard/AmbienteTeclado'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../../panel/TipoAjustesLayoutTecladoAbrirMusica'
import type { ArquivoSom } from '../../recording/ArquivoSom'
import { aplicarAjusteLayoutParaReproducao, getTeclasMinMax } from '../../recording/ajustarTecladoAMusica'
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import { animarQuadros } from '../../ui/animarQuadros'
import { Curvas } from '../../ui/curvas'
import type { NotaCadenteContainer } from './NotaCadenteContainer'

/** Room for the falling notes: on a phone in pixels, else a share of the screen. */
const ALTURA_PAINEL_CELULAR = 134
const PORC_ALTURA_PAINEL = 0.35
/** The touch line lies a little above the keys. */
const MARGEM_LINHA = 4
const MS_ROLAGEM = 200
const SEM_SALVAR = { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false }

/** The keyboard under the falling notes: it makes room for them, shows the keys that they need, and tells what is pressed. */
export class TecladoDasLicoes {
  private pararRolagem: Parar | null = null

  constructor(
    private readonly tela: Pick<AccordionScreenNewState, 'getTeclado' | 'ajustarLayout' | 'gerenciadorLayout'>,
    /** Height of a banner above the notes, its margin included. */
    private readonly getAlturaBanner: () => number,
  ) {}

  private get teclado(): TecladoPianoState {
    return this.tela.getTeclado
  }

  /** From the banner to the touch line. */
  getAlturaPainel(): number {
    return this.teclado.topoNaTela - this.getAlturaBanner() - MARGEM_LINHA
  }

  /** Size of a falling note's head. */
  getTamCirculoInner(): number {
    return Math.min(50, Math.max(40, 0.65 * this.teclado.larguraTeclaBranca))
  }

  // ── Layout ──

  /** The part of the screen between the instrument's walls. */
  private get areaLivre(): { readonly esquerda: number; readonly largura: number } {
    const { vnLarguraLados, vnTamanhoTela } = this.teclado.ambiente
    const esquerda = vnLarguraLados.peek()
    return { esquerda, largura: vnTamanhoTela.peek().largura - 2 * esquerda }
  }

  /** White keys on the screen while a lesson that is no song is played. */
  getNumTeclasBrancasNaTela(): number {
    return Math.floor(this.areaLivre.largura / this.teclado.ph.prefLarguraTeclaBranca.defaultValue)
  }

  /** Moves keys and panel down, so that the notes have room to fall. */
  abrirEspaco(): void {
    const { gerenciadorLayout } = this.tela
    const { altura } = this.teclado.ambiente.vnTamanhoTela.peek()
    const painel = (isTela7Mais() ? PORC_ALTURA_PAINEL * altura : ALTURA_PAINEL_CELULAR) + this.getAlturaBanner()
    this.tela.ajustarLayout(Math.max(0, painel - gerenciadorLayout.alturaPlateEPC) + 1, { ignorarClampBaixaria: true })
  }

  /** Songs keep the player's key size. Everything else gets the usual one, or a smaller one when its keys would not fit. */
  async ajustarLayoutExecucao(arquivo: ArquivoSom, isMusica: boolean): Promise<void> {
    const { teclado } = this
    this.abrirEspaco()
    if (!isMusica) {
      const { prefLarguraTeclaBranca, prefPorcentagemLarguraTeclaPreta } = teclado.ph
      const [min, max] = getTeclasMinMax(arquivo) ?? [0, 0]
      const brancas = teclado.lTeclasBrancas.filter(({ numero }) => numero >= min && numero <= max).length
      teclado.porcentagemLarguraTeclaPreta = prefPorcentagemLarguraTeclaPreta.defaultValue
      teclado.aplicarEscalaTeclas(Math.min(prefLarguraTeclaBranca.defaultValue, this.areaLivre.largura / Math.max(1, brancas)), SEM_SALVAR)
    }
    this.mostrarTeclas(arquivo, 'NENHUM')
    await onEndOfFrame()
  }

  /** Calls back when the window has changed and the instrument has followed it: the notes need their room again. */
  acompanharJanela(ajustar: () => void): Parar {
    const { vnTamanhoTela } = this.teclado.ambiente
    let anterior = vnTamanhoTela.peek()
    return vnTamanhoTela.subscribe(atual => {
      if (atual === anterior) return
      anterior = atual
      void onEndOfFrame().then(ajustar)
    })
  }

  /** Brings the keys of a file to the middle of the screen, sized as the player asked for. */
  mostrarTeclas(arquivo: ArquivoSom, ajuste: TipoAjustesLayoutTecladoAbrirMusica): void {
    this.pararRolagem?.()
    aplicarAjusteLayoutParaReproducao(this.teclado, arquivo, ajuste)
    this.teclado.carregarBotoesVisiveis({ ordenamentoEmPontoFocal: true })
  }

  /** Scrolls just so far that the next notes' keys show: the leftmost in any case. */
  rolarParaNotas(notas: readonly NotaCadenteContainer[]): void {
    const { teclado } = this
    const botoes = notas.flatMap(n => teclado.getBotaoByNumero(n.numeroBotao) ?? [])
    if (botoes.length === 0 || botoes.length < notas.length) return
    const { esquerda, largura } = this.areaLivre
    const primeira = Math.min(...botoes.map(b => teclado.getXTecla(b)))
    const ultima = Math.max(...botoes.map(b => teclado.getXTecla(b) + teclado.getLarguraBotao(b.widget.tipoBotao)))
    if (primeira < esquerda) this.rolarTecladoPiano(esquerda - primeira)
    else if (ultima > esquerda + largura) this.rolarTecladoPiano(Math.max(esquerda - primeira, esquerda + largura - ultima))
  }

  private rolarTecladoPiano(dx: number): void {
    const { teclado } = this
    const inicio = teclado.deltaXSonorizador
    this.pararRolagem?.()
    const parar = animarQuadros(
      MS_ROLAGEM,
      Curvas.easeOutQuint,
      progresso => teclado.setX(inicio + dx * progresso),
      () => {
        this.pararRolagem = null
        teclado.carregarBotoesVisiveis()
      },
    )
    this.pararRolagem = () => {
      parar()
      this.pararRolagem = null
    }
  }

  /** Fingers on the keys change nothing while the keys move by themselves. */
  get isRolando(): boolean {
    return this.pararRolagem !== null
  }

  // ── Presses ──

  /** Reports keys from fingers and MIDI keyboards, with the clock time of each. */
  ouvirTeclas(ouvinte: (numeroBotao: number, isPressed: boolean, instante: Microssegundos) => void): Parar {
    const { teclado } = this
    const origem = performance.timeOrigin * 1000
    const ouvir: OuvinteBotao = ({ widget }, isPressed, timestamp) => {
      if (widget.sonorizador === teclado) ouvinte(widget.numero, isPressed, origem + (timestamp ?? performance.now() * 1000))
    }
    teclado.ambiente.ouvintesBotao.add(ouvir)
    teclado.ambiente.isMovendoTecladoEmLicao = () => this.isRolando
    return () => {
      this.pararRolagem?.()
      teclado.ambiente.ouvintesBotao.delete(ouvir)
    }
  }
}
