import { batch, computed, effect, type ReadonlySignal, signal, untracked } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Ponto } from '../foundation/geometria'
import { limitar } from '../foundation/limitar'
import type { NumeroTecla } from '../foundation/unidades'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { TipoLadoModoTecladoTeclas } from '../sound/TipoLadoModoTecladoTeclas'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import type { AmbienteTeclado } from './AmbienteTeclado'
import type { BotaoState } from './BotaoState'
import { calcularGeometria, type GeometriaTeclado } from './geometriaTeclado'
import type { PintorTecla } from './PintorTecla'
import type { TecladoPianoPreferencesHolder } from './PreferencesHolder'
import { criarPreferencesTeclado } from './preferencesTeclado'
import { TecladoMixin } from './TecladoMixin'
import type { TipoBotao } from './TipoBotao'
import { NUM_BRANCAS } from './teclas'

const KEY_DIVISAO = 'KEY_PREF_PORC_HANDLE_SLICE_MODO_TECLADO_SIDE_BY_SIDE'
/** Share of the screen that the left of two keyboards may have. */
const DIVISAO_MIN = 0.25
const DIVISAO_MAX = 0.75
const LARG_TECLA_BRANCA_MAX = 188.97637794000002
/** Shade at the front of a black key that belongs to no touch. */
const SOMBRA_INFERIOR_PADRAO = 15

export interface OpcoesTecladoPiano {
  /** Set for an unseen keyboard that only adds its instrument to another one. */
  regiaoCamadaSom?: RegiaoRegistro | null
  isTecladoSecundario2Rows?: boolean
  tipoLado?: TipoLadoModoTecladoTeclas
  isPreview?: boolean
  /** Keys that start hidden; a key that isn't named is visible. */
  mapIsVisivelInicial?: ReadonlyMap<NumeroTecla, boolean> | null
}

export interface AreaNaTela {
  readonly left: number
  readonly top: number
  readonly width: number
  readonly height: number
}

export interface OpcoesEscala {
  fazerClamp?: boolean
  salvarPrefTB?: boolean
  salvarPrefTP?: boolean
}

function regiaoDoTeclado({ regiaoCamadaSom, isTecladoSecundario2Rows }: OpcoesTecladoPiano): RegiaoRegistro {
  return regiaoCamadaSom ?? (isTecladoSecundario2Rows ? 'TECLADO_SECUNDARIO' : 'TECLADO')
}

/** Place, size, scrolling and scaling of a piano keyboard. It is wider than the screen, and the player moves it about. */
export abstract class PosicaoTecladoPiano extends TecladoMixin {
  static readonly LARG_TECLA_BRANCA_MAX = LARG_TECLA_BRANCA_MAX
  declare readonly preferencesHolder: TecladoPianoPreferencesHolder

  /** Height of the surface: from its top to the end of the screen, or a share of the keyboard that holds it. */
  readonly vnAltura: ReadonlySignal<number>
  /** The part of the surface, from left to right, that this keyboard owns. */
  readonly parteDaTela: ReadonlySignal<{ readonly inicio: number; readonly fim: number }>
  /** Where every key lies; painter and hit-test read the same. */
  readonly geometria: ReadonlySignal<GeometriaTeclado>

  readonly isTecladoSecundario: boolean
  readonly tipoLado: TipoLadoModoTecladoTeclas
  readonly isAccordionPreview: boolean

  /** Width of the left keyboard, side by side. */
  readonly vnLarguraTecladoSideBySide = signal<number | null>(null)
  /** What a skin's black key leaves free for its shadow at the front. */
  readonly vnSombraInferiorTeclaPreta = signal(SOMBRA_INFERIOR_PADRAO)
  private readonly vnLarguraTeclaBranca = signal(80)
  private readonly vnPorcLarguraPreta = signal(1)
  private readonly vnPorcAlturaPreta = signal(0.6)
  private readonly vnAreaPretaExpandida = signal(false)

  constructor(
    ambiente: AmbienteTeclado,
    protected readonly opcoes: OpcoesTecladoPiano,
    /** The keyboard that this one shares the screen with. */
    private readonly primario: PosicaoTecladoPiano | null,
  ) {
    const { isTecladoSecundario2Rows = false, tipoLado = 'BAIXO', regiaoCamadaSom = null, isPreview = false } = opcoes
    const isEsquerdo = isTecladoSecundario2Rows && tipoLado === 'ESQUERDO'
    super(ambiente, criarPreferencesTeclado(regiaoDoTeclado(opcoes), isEsquerdo), regiaoCamadaSom)
    this.isTecladoSecundario = isTecladoSecundario2Rows
    this.tipoLado = tipoLado
    this.isAccordionPreview = isPreview
    this.vnAltura = computed(() => this.calcularAltura())
    this.parteDaTela = computed(() => this.calcularParteDaTela())
    this.geometria = computed(() => this.calcularGeometria())
    this.carregarPreferencias(isEsquerdo)
  }

  /** Where the left of two keyboards side by side ends; null while there is none. */
  protected abstract getFimTecladoEsquerdo(): number | null

  private carregarPreferencias(isEsquerdo: boolean): void {
    const ph = this.preferencesHolder
    const largura = ph.prefLarguraTeclaBranca.load()
    this.vnLarguraTeclaBranca.value =
      largura > 0 && Number.isFinite(largura) ? Math.min(largura, LARG_TECLA_BRANCA_MAX) : ph.prefLarguraTeclaBranca.defaultValue
    const porcLargura = ph.prefPorcentagemLarguraTeclaPreta.load()
    this.vnPorcLarguraPreta.value = porcLargura > 0 && Number.isFinite(porcLargura) ? porcLargura : 1
    const porcAltura = ph.prefPorcentagemAlturaTeclaPreta.load()
    this.vnPorcAlturaPreta.value = Number.isFinite(porcAltura) ? porcAltura : ph.prefPorcentagemAlturaTeclaPreta.defaultValue
    this.vnAreaPretaExpandida.value = ph.prefAreaTeclaPretaExpandida.load()
    if (isEsquerdo) {
      const divisao = limitar(GerenciadorPreferences.prefs?.getDouble(KEY_DIVISAO) ?? 0.5, DIVISAO_MIN, DIVISAO_MAX)
      this.vnLarguraTecladoSideBySide.value = this.ambiente.vnTamanhoTela.peek().largura * divisao
    }
    const x = ph.prefPosXInicial.load()
    this.deltaXSonorizador = Number.isFinite(x) ? x : 0
  }

  /** Keeps the keyboard inside its part of the screen, whatever happens to the window. */
  protected acompanharTela(): void {
    this.aoEncerrar.push(
      effect(() => {
        const minima = this.LARG_TECLA_BRANCA_MIN
        const limites = this.limitesX()
        untracked(() => {
          if (minima === 0) return
          if (this.larguraTeclaBranca < minima) this.vnLarguraTeclaBranca.value = minima
          else this.deltaXSonorizador = limitar(this.deltaXSonorizador, ...limites)
        })
      }),
    )
  }

  get ph(): TecladoPianoPreferencesHolder {
    return this.preferencesHolder
  }

  override getRegiaoRegistroParaTeclado(): RegiaoRegistro {
    return regiaoDoTeclado(this.opcoes)
  }

  protected get modoPlay(): TipoModoPlay {
    return this.ambiente.gerenciadorLayout.vnModoPlay.value
  }

  private calcularAltura(): number {
    const altura = Math.max(0, this.ambiente.vnTamanhoTela.value.altura - this.vnPosY.value)
    if (!this.primario) return altura
    return this.tipoLado === 'CIMA' ? this.primario.vnAltura.value / 2 : this.primario.vnAltura.value
  }

  private calcularParteDaTela(): { inicio: number; fim: number } {
    const { largura } = this.ambiente.vnTamanhoTela.value
    if (!TipoModoPlay.isSideBySide(this.modoPlay) || this.isAccordionPreview) return { inicio: 0, fim: largura }
    if (this.isTecladoSecundario)
      return { inicio: 0, fim: limitar(this.vnLarguraTecladoSideBySide.value ?? largura / 2, largura * DIVISAO_MIN, largura * DIVISAO_MAX) }
    return { inicio: this.getFimTecladoEsquerdo() ?? largura / 2, fim: largura }
  }

  private calcularGeometria(): GeometriaTeclado {
    const altura = this.vnAltura.value
    // The upper half belongs to the second keyboard.
    const topo = this.isPrimarioEmpilhado ? altura / 2 : 0
    return calcularGeometria({
      larguraTeclaBranca: this.vnLarguraTeclaBranca.value,
      porcentagemLarguraTeclaPreta: this.vnPorcLarguraPreta.value,
      larguraMinimaTeclaPreta: this.largMinimaTPExplodirCenterSlice(),
      sombraDireita: Dimens.largSombraDirTeclaPreta,
      sombraInferior: this.vnSombraInferiorTeclaPreta.value,
      topo,
      altura: altura - topo,
      porcentagemAlturaTeclaPreta: this.getPorcentagemAlturaTeclaPreta(),
    })
  }

  private get isPrimarioEmpilhado(): boolean {
    return !this.isTecladoSecundario && !this.isAccordionPreview && TipoModoPlay.isEmpilhado(this.modoPlay)
  }

  /** Places the keyboard below the control panel, or where it is told, and scrolls it. */
  posicionarLayout(
    x: number,
    { forcarY = null, forcarAlturaPC = null }: { forcarY?: number | null; forcarAlturaPC?: number | null } = {},
  ): void {
    this.vnPosY.value = forcarY ?? this.ambiente.gerenciadorLayout.getTopPC() + (forcarAlturaPC ?? Dimens.alturaPCC)
    this.setX(x)
  }

  /** Top of this keyboard's surface; a second keyboard lies over the first. */
  get topoNaTela(): number {
    return (this.primario ?? this).vnPosY.value
  }

  /** The part of the screen that shows this keyboard's keys. */
  getAreaNaTela(): AreaNaTela {
    const { inicio, fim } = this.parteDaTela.value
    const { topo, altura } = this.geometria.value
    return { left: inicio, top: this.topoNaTela + topo, width: fim - inicio, height: altura }
  }

  /** Takes over what the painter of its keys says of their look. */
  vestir({ sombraInferiorPreta, luminanceBranca, luminancePreta }: PintorTecla): void {
    this.vnSombraInferiorTeclaPreta.value = sombraInferiorPreta
    this.vnLuminanceSkinPorTipo.value = new Map([
      ['TECLA_BRANCA', luminanceBranca],
      ['TECLA_PRETA', luminancePreta],
    ])
  }

  get alturaTeclado(): number {
    return this.vnAltura.value
  }

  // Sizes

  get larguraTeclaBranca(): number {
    return this.vnLarguraTeclaBranca.value
  }
  get porcentagemLarguraTeclaPreta(): number {
    return this.vnPorcLarguraPreta.value
  }
  set porcentagemLarguraTeclaPreta(fator: number) {
    if (fator > 0 && Number.isFinite(fator)) this.vnPorcLarguraPreta.value = fator
  }
  set porcentagemAlturaTeclaPreta(fator: number) {
    if (Number.isFinite(fator)) this.vnPorcAlturaPreta.value = fator
  }
  getPorcentagemAlturaTeclaPreta(): number {
    return limitar(this.vnPorcAlturaPreta.value, 0.37, 0.9)
  }
  /** Black keys reach to the middle of the gaps between them. Chord bands need the keys as they are. */
  get areaTeclaPretaExpandida(): boolean {
    return this.vnRegioesAcordes.value.length <= 1 && this.vnAreaPretaExpandida.value
  }
  set areaTeclaPretaExpandida(isExpandida: boolean) {
    this.vnAreaPretaExpandida.value = isExpandida
  }

  getLargura(): number {
    return this.geometria.value.larguraTotal
  }
  getAltura(): number {
    return this.alturaTeclado
  }
  /** Width of the part of the screen that this keyboard owns. */
  getLarguraBoundsTela(): number {
    const { inicio, fim } = this.parteDaTela.value
    return fim - inicio
  }
  /** Drawn width of a kind of key, a black key's shadow included. */
  getLarguraBotao(tipo: TipoBotao): number {
    const { larguraTeclaBranca, larguraPreta } = this.geometria.value
    return tipo === 'TECLA_BRANCA' ? larguraTeclaBranca : larguraPreta
  }
  getLarguraTeclaPretaSemSombra(): number {
    return this.geometria.value.corpoPreta
  }
  /** Height of a kind of key in the row that it stands in. */
  getAlturaBotao(tipo: TipoBotao): number {
    const { altura } = this.geometria.value
    return tipo === 'TECLA_BRANCA' ? altura : altura * this.getPorcentagemAlturaTeclaPreta()
  }
  getAlturaTecladoSecundario(): number {
    return this.isTecladoSecundario ? this.alturaTeclado : this.alturaTeclado / 2
  }

  /** Narrower black keys than this can't keep their full shadow. */
  largMinimaTPExplodirCenterSlice(): number {
    return this.isTela7Mais ? 85 : 75
  }
  private get isTela7Mais(): boolean {
    return this.ambiente.vnTamanhoTela.value.classe >= 4
  }

  calcPorcAlturaTeclaPretaClamp(fator: number, altura: number): readonly [fator: number, min: number, max: number] {
    const max = Math.max(altura, 1)
    return [limitar(altura * fator, 0, max) / altura, 0, max]
  }

  /** The smallest white key: the whole keyboard fits the screen. */
  get LARG_TECLA_BRANCA_MIN(): number {
    return this.ambiente.vnTamanhoTela.value.largura / NUM_BRANCAS
  }

  get isTecladoPrimario(): boolean {
    return !this.isTecladoSecundario
  }
  get isTecladoPrimarioEModo2RowAtivo(): boolean {
    return !this.isTecladoSecundario && TipoModoPlay.isModo2RowsQualquer(this.modoPlay)
  }

  getTipoLadoFix(): TipoLadoModoTecladoTeclas {
    if (!TipoModoPlay.isModo2RowsQualquer(this.modoPlay)) return 'BAIXO'
    if (this.tipoLado !== 'BAIXO') return this.tipoLado
    return this.isTecladoPrimario && TipoModoPlay.isSideBySide(this.modoPlay) ? 'DIREITO' : 'BAIXO'
  }

  protected override getPropriedadesAtuais(): Record<string, unknown> {
    return {
      ...super.getPropriedadesAtuais(),
      x: this.deltaXSonorizador,
      larguraTeclaBranca: this.larguraTeclaBranca,
      porcentagemLarguraTeclaPreta: this.porcentagemLarguraTeclaPreta,
      porcentagemAlturaTeclaPreta: this.getPorcentagemAlturaTeclaPreta(),
    }
  }

  // Scrolling and scaling

  /** How far the keyboard may be scrolled, so that every key can be brought into its part of the screen. */
  private limitesX(larguraTotal = this.geometria.value.larguraTotal): readonly [min: number, max: number] {
    const { inicio, fim } = this.parteDaTela.value
    const lado = this.isAccordionPreview ? 0 : this.ambiente.vnLarguraLados.value
    // Where two keyboards meet there is no wall.
    const primeira = inicio === 0 ? lado : inicio
    const ultima = fim < this.ambiente.vnTamanhoTela.value.largura ? fim : fim - lado
    return [Math.min(primeira, ultima - larguraTotal), primeira]
  }

  setX(x: number): void {
    this.translateX_OTIMIZACAO_V2(0, { xAbs: x })
  }

  translateX_OTIMIZACAO_V2(dx: number, { xAbs = null }: { xAbs?: number | null } = {}): void {
    this.deltaXSonorizador = limitar(xAbs ?? this.deltaXSonorizador + dx, ...this.limitesX())
  }

  /** Changes the width of the white keys; what lies in the middle of the keyboard's part of the screen stays there. */
  aplicarEscalaTeclas(largura: number, { fazerClamp = false, salvarPrefTB = true, salvarPrefTP = true }: OpcoesEscala = {}): void {
    const { largura: larguraTela } = this.ambiente.vnTamanhoTela.peek()
    let nova = fazerClamp ? limitar(largura, this.LARG_TECLA_BRANCA_MIN, LARG_TECLA_BRANCA_MAX) : largura
    if (!(nova * NUM_BRANCAS > larguraTela)) nova = larguraTela / NUM_BRANCAS
    const { inicio, fim } = this.parteDaTela.peek()
    const x = preverPosXInicialTeclado(this.deltaXSonorizador, this.larguraTeclaBranca, nova, (inicio + fim) / 2)
    batch(() => {
      this.vnLarguraTeclaBranca.value = nova
      this.deltaXSonorizador = limitar(x, ...this.limitesX())
    })
    const { prefPorcentagemLarguraTeclaPreta, prefLarguraTeclaBranca, prefPosXInicial } = this.ph
    if (salvarPrefTP) void prefPorcentagemLarguraTeclaPreta.save(this.porcentagemLarguraTeclaPreta)
    if (salvarPrefTB) {
      void prefLarguraTeclaBranca.save(nova)
      void prefPosXInicial.save(this.deltaXSonorizador)
    }
  }

  /** The key shows in this keyboard's part of the screen. */
  checkIsBotaoVisivelBoundsTela(numero: NumeroTecla): boolean {
    const botao = this.getBotaoByNumero(numero)
    if (!botao) return false
    const { inicio, fim } = this.parteDaTela.value
    const x = this.getXTecla(botao)
    return x + this.getLarguraBotao(botao.widget.tipoBotao) > inicio && x < fim
  }

  override getBotoesVisiveis(): BotaoState[] {
    return this.listaBotoes.filter(b => this.checkIsBotaoVisivelBoundsTela(b.widget.numero))
  }

  /** Left edge of a key on the surface. */
  getXTecla({ widget }: BotaoState): number {
    return this.deltaXSonorizador + (this.geometria.value.x[widget.idxNaLista] ?? 0)
  }

  override getPontoFocalCarregamentoSamples(): Ponto {
    const { inicio, fim } = this.parteDaTela.value
    return { x: (inicio + fim) / 2, y: 0 }
  }

  protected override getPosicaoBotao(botao: BotaoState): Ponto {
    return { x: this.getXTecla(botao), y: 0 }
  }

  override getXBalaoExibirNotas(botao: BotaoState): number {
    const { larguraTeclaBranca, corpoPreta } = this.geometria.peek()
    const largura = botao.widget.tipoBotao === 'TECLA_PRETA' ? corpoPreta : larguraTeclaBranca
    return this.getXTecla(botao) + largura / 2 - Dimens.larguraBalaoExibirNotas / 2
  }

  override getYBalaoExibirNotas(): number {
    const modo = this.ambiente.gerenciadorLayout.vnModoPlay.peek()
    const base = this.topoNaTela
    const isSobreOTeclado = modo === 'MODO_1_ROW_TECLAS' || TipoModoPlay.isSideBySide(modo)
    const meio = this.isTecladoSecundario ? 0 : this.alturaTeclado / 2
    return base - Dimens.alturaBalaoExibirNotas + (isSobreOTeclado ? 0 : meio + 20)
  }
}

/** Where the keyboard has to stand after a change of its keys' width, so that the point under the screen's `focoX` stays. */
export function preverPosXInicialTeclado(x: number, larguraAntes: number, larguraDepois: number, focoX: number): number {
  return x - ((larguraDepois - larguraAntes) * (focoX - x)) / larguraAntes
}
