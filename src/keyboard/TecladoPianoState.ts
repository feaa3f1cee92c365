/*
 * Builds the keys and decides what a press plays: one note, a chord, or input for the arpeggiator.
 * A press enters through `executarBotao`, which may store a chord on the button under the finger's
 * pointer; the base class then sounds it, and the release comes back through `encerrarToque`. An
 * effect makes and disposes a second keyboard as the play mode changes, and sound layers are
 * further instances of the same class. All of them take their notes from one shared signal, so
 * transposing one keyboard retunes the others.
 */
import { effect, signal, untracked } from '@preact/signals'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { limitar } from '../foundation/limitar'
import type { NumeroTecla } from '../foundation/unidades'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import type { TipoModoTeclado } from '../sound/TipoModoTeclado'
import type { AmbienteTeclado, ArpejadorDoTeclado } from './AmbienteTeclado'
import type { BotaoState } from './BotaoState'
import type { DetectorColisaoBotoes } from './DetectorColisaoBotoes'
import { DetectorColisaoTeclaPiano } from './DetectorColisaoTeclaPiano'
import type { EventoPonteiro } from './EventoPonteiro'
import { alturaCorpo } from './geometriaTeclado'
import { MATRIZ_TOM_ORIGINAL, transporMatriz, vnMatrizNotas } from './MatrizNotas'
import type { NotaHolder } from './NotaHolder'
import { NotaRepeticaoHolder } from './NotaRepeticaoHolder'
import { type OpcoesTecladoPiano, PosicaoTecladoPiano } from './PosicaoTecladoPiano'
import type { OpcoesParar } from './SonorizadorMixin'
import { TeclaState } from './TeclaState'
import type { TipoNotacao } from './TipoNotacao'
import { TipoRegiaoNotasJuntas } from './TipoRegiaoNotasJuntas'
import type { Toque } from './Toque'
import { NUM_TECLAS, PRIMEIRA_TECLA } from './teclas'

export { preverPosXInicialTeclado } from './PosicaoTecladoPiano'

const KEY_TECLAS_PRETAS = 'KEY_PREF_EXIBIR_NOTAS_TECLAS_PRETAS'
const KEY_TRANSPOSICAO = 'KEY_PREF_TRANSPOSICAO_TECLADO'
/** Scale filter: the kind of scale, its tonic, and the positions 0 to 11 that may sound. */
export type ModoEscala = readonly [tipo: string, tonica: string, posicoes: readonly number[]]

/** The piano keyboard: 96 keys with their notes, and what a press on them plays. */
export class TecladoPianoState extends PosicaoTecladoPiano {
  static get MATRIZ_NOTAS_TECLAS_PIANO_ZEFRA(): readonly (readonly NotaHolder[])[] {
    return vnMatrizNotas.value
  }
  static readonly MATRIZ_NOTAS_TECLAS_PIANO_ZEFRA_TOM_ORIGINAL = MATRIZ_TOM_ORIGINAL

  readonly lTodasTeclas: readonly TeclaState[]
  readonly lTeclasBrancas: readonly TeclaState[]
  readonly lTeclasPretas: readonly TeclaState[]

  readonly vnModoTeclado = signal<TipoModoTeclado>('MODO_TECLAS')
  readonly vnModoEscala = signal<ModoEscala | null>(null)
  readonly vnArpejador = signal<ArpejadorDoTeclado | null>(null)
  /** The keyboard above or to the left, while a play mode shows two. */
  readonly vnTecladoSecundario = signal<TecladoPianoState | null>(null)
  /** Drops the second keyboard for a moment, so that it is made anew. */
  readonly vnOcultarTecladoSecundario = signal(false)
  /** The tracker of the chord keyboard, while that is shown. */
  detectorModoAcordes: DetectorColisaoBotoes | null = null

  override readonly isTecladoSecundarioParaGravacao: boolean | null

  private readonly vnExibirNotasPretas = signal(GerenciadorPreferences.prefs?.getBool(KEY_TECLAS_PRETAS) ?? false)
  private readonly detectorTeclas: DetectorColisaoTeclaPiano

  constructor(ambiente: AmbienteTeclado, opcoes: OpcoesTecladoPiano = {}, primario: TecladoPianoState | null = null) {
    super(ambiente, opcoes, primario)
    this.isTecladoSecundarioParaGravacao = this.isTecladoSecundario ? true : null
    this.detectorTeclas = new DetectorColisaoTeclaPiano(this)

    const { mapIsVisivelInicial } = opcoes
    this.lTodasTeclas = Array.from(
      { length: NUM_TECLAS },
      (_, i) => new TeclaState(this, i, mapIsVisivelInicial?.get(PRIMEIRA_TECLA + i) ?? true),
    )
    this.lTeclasBrancas = this.lTodasTeclas.filter(t => t.ehBranca)
    this.lTeclasPretas = this.lTodasTeclas.filter(t => !t.ehBranca)
    // Position in the list must equal the key's index: `carregarBotoes` finds a sound layer's
    // matching button through `idxNaLista`.
    for (const { botaoState, numero } of this.lTodasTeclas) {
      this.listaBotoes.push(botaoState)
      this.mapBotoesPorNumero.set(numero, botaoState)
    }

    // A sound layer is only played through its owner, so it needs no arpeggiator, screen tracking
    // or second keyboard.
    if (this.isSonorizadorCamadaSom) return
    // `dispose` ends the presses before it runs this list, so the arpeggiator still hears of those
    // releases.
    this.aoEncerrar.push(() => this.setAtivarArpejador(false))
    this.acompanharTela()
    // A second keyboard must not follow the play mode, or it would make another one in turn,
    // without end.
    if (!this.isTecladoSecundario && !this.isAccordionPreview) this.acompanharModoPlay()
  }

  /** Makes and drops the second keyboard as the play mode asks. */
  private acompanharModoPlay(): void {
    // The effect is stopped before the second keyboard is dropped, so it cannot make a new one
    // during disposal.
    this.aoEncerrar.push(
      effect(() => {
        const tipoLado = TipoModoPlay.isSideBySide(this.modoPlay) ? 'ESQUERDO' : 'CIMA'
        const isMostrar = TipoModoPlay.isModo2RowsQualquer(this.modoPlay) && !this.vnOcultarTecladoSecundario.value
        // Building a keyboard reads signals. Untracked, they do not become triggers of this
        // effect, which would otherwise run again when one of them changes.
        untracked(() => this.trocarSecundario(isMostrar ? tipoLado : null))
      }),
      () => this.trocarSecundario(null),
    )
  }

  private trocarSecundario(tipoLado: 'ESQUERDO' | 'CIMA' | null): void {
    const atual = this.vnTecladoSecundario.peek()
    // No keyboard counts as side null. A change between two modes with the same side keeps the
    // present keyboard, with its scroll and settings; from above to left it is built anew.
    if ((atual?.tipoLado ?? null) === tipoLado) return
    // The signal gets the replacement, or null, before the old keyboard is disposed, so its
    // readers are not left with a disposed one.
    this.vnTecladoSecundario.value = tipoLado && new TecladoPianoState(this.ambiente, { isTecladoSecundario2Rows: true, tipoLado }, this)
    atual?.dispose()
  }

  protected override criarSonorizadorCamada(regiaoCamadaSom: RegiaoRegistro): TecladoPianoState {
    return new TecladoPianoState(this.ambiente, { regiaoCamadaSom, isTecladoSecundario2Rows: this.isTecladoSecundario })
  }

  protected override getFimTecladoEsquerdo(): number | null {
    return this.vnTecladoSecundario.value?.parteDaTela.value.fim ?? null
  }

  override get detectorColisaoBotoes(): DetectorColisaoBotoes {
    // Falls back to the key tracker while chord mode has no tracker yet. Each press remembers the
    // tracker it began with, so a switch under a resting finger still ends it on the right one.
    return (this.vnModoTeclado.peek() === 'MODO_ACORDES' ? this.detectorModoAcordes : null) ?? this.detectorTeclas
  }

  override get exibirBaloesBotoesPress(): boolean {
    return this.vnModoTeclado.peek() !== 'MODO_ACORDES' && super.exibirBaloesBotoesPress
  }
  /**
   * Needed because overriding the getter alone would leave the property without a setter. The
   * stored choice survives chord mode, which merely masks it.
   */
  override set exibirBaloesBotoesPress(exibir: boolean) {
    super.exibirBaloesBotoesPress = exibir
  }

  // Fingers

  isTeclaLiberadaModoEscala(indice: number): boolean {
    const escala = this.vnModoEscala.peek()
    // With positions 0, 2 and 4, index 49 is blocked, since 49 % 12 = 1. Without a filter every
    // key is free.
    return !escala || escala[2].includes(indice % 12)
  }

  override executarBotao(evento: EventoPonteiro, botao: BotaoState): void {
    const arpejador = this.vnArpejador.peek()
    if (!arpejador) {
      // Must precede the base call, which reads the chord stored under this pointer as soon as the
      // key itself has sounded.
      if (this.vnRegioesAcordes.peek().length > 0) this.escolherAcordeDoToque(evento, botao)
      super.executarBotao(evento, botao)
      return
    }
    // The held key itself stays silent: the arpeggiator plays it, and the chord's other notes with it.
    super.executarBotao(evento, botao, { executarSom: false, permitirGravarEvento: false })
    // The press is already registered when the arpeggiator is told, and chord targets go along
    // only in a chord play mode.
    const incluirCustomBotoes = this.temModoAcordesAtivoNesseTeclado() ? this.alvosDoToque(evento.pointer, botao) : []
    arpejador.onTeclasPressionadasChanged(true, { numNovoBotaoPress: botao.widget.numero, incluirCustomBotoes })
  }

  protected override encerrarToque(toque: Toque, opcoes: OpcoesParar): void {
    const arpejador = this.vnArpejador.peek()
    // Read before the base call, which deletes the chord stored for this pointer; afterwards the
    // arpeggiator could not be told which notes to drop.
    const incluirCustomBotoes = arpejador ? this.alvosDoToque(toque.pointer, toque.botao) : []
    super.encerrarToque(toque, opcoes)
    arpejador?.onTeclasPressionadasChanged(false, { incluirCustomBotoes })
  }

  private alvosDoToque(pointer: number, botao: BotaoState): NumeroTecla[] {
    const [, repeticoes] = botao.mapRepeticoesPorPointer.get(pointer) ?? [null, []]
    // A repetition without a target number yields an empty array, which `flatMap` drops.
    return repeticoes.flatMap(r => r.numeroTeclaAlvo ?? [])
  }

  /** The height of the touch picks the chord: the first band is the lowest. */
  private escolherAcordeDoToque({ pointer, y }: EventoPonteiro, botao: BotaoState): void {
    const regioes = this.vnRegioesAcordes.peek()
    const g = this.geometria.peek()
    // 0 at the bottom of this key's own body, 1 at its top, clamped for fingers beyond either
    // edge. With a body of 200, a touch 50 below the top gives 0.75; of three bands, floor(2.25) =
    // 2 picks the third.
    const subida = limitar(1 - (y - g.topo) / alturaCorpo(g, botao.widget.idxNaLista), 0, 1)
    // At the very top `subida` is 1 and the product equals the length, one past the last band,
    // hence the minimum.
    const regiao = regioes[Math.min(Math.floor(subida * regioes.length), regioes.length - 1)]
    if (!regiao || regiao === TipoRegiaoNotasJuntas.NOTA) return
    const repeticoes = regiao.intervalos.map(i => new NotaRepeticaoHolder(i))
    if (this.addTonicaOitavaAcima) repeticoes.push(new NotaRepeticaoHolder(12))
    // Kept per pointer, so two fingers on one key can hold different chords. The end of the press
    // removes the entry.
    botao.mapRepeticoesPorPointer.set(pointer, [regiao, repeticoes])
  }

  temModoAcordesAtivoNesseTeclado(): boolean {
    const modo = this.ambiente.gerenciadorLayout.vnModoPlay.peek()
    // Answers for this keyboard alone: with chords above and keys below, the second keyboard says
    // true and the primary one false.
    return this.isTecladoSecundario
      ? modo === 'MODO_2_ROWS_ACORDESCIMA_TECLASBAIXO'
      : modo === 'MODO_1_ROW_ACODES' || modo === 'MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA'
  }

  setAtivarArpejador(isAtivar: boolean): void {
    const atual = this.vnArpejador.peek()
    // Without this check, a repeated request to switch on would fall into the branch that switches
    // off.
    if (isAtivar === (atual !== null)) return
    if (atual) {
      // Locked notes are let go while the arpeggiator can still be reached; after the next line
      // this keyboard has no reference to it.
      atual.setTravarNotas(false)
      this.vnArpejador.value = null
    } else {
      // Where the environment offers no arpeggiator this stays null, and presses go on sounding
      // directly.
      this.vnArpejador.value = this.ambiente.criarArpejador?.(this) ?? null
      this.carregarTodosBotoes()
    }
  }

  /** Switches the scale filter off. */
  setAtivarModoEscala(): void {
    this.vnModoEscala.value = null
  }

  get isModoArpejadorAtivo(): boolean {
    return this.vnArpejador.value !== null
  }
  get isRegioesAcordesToqueAtivo(): boolean {
    return this.vnRegioesAcordes.value.length > 0
  }

  // Notes and their names

  getNotaHolder(indice: number): NotaHolder {
    // Reading `value` subscribes the caller, so a view that shows note names follows a
    // transposition. Valid indices run from 0 to 95.
    const nota = vnMatrizNotas.value[0]?.[indice]
    if (!nota) throw new RangeError(`No key has the index ${indice}`)
    return nota
  }

  getNotaAparecer(indice: number, notacao: TipoNotacao, exibirOitava: boolean): string {
    return this.getNotaHolder(indice).toNotaExibirStr(notacao, exibirOitava)
  }

  /** Shifts every keyboard by semitones, counted from the original tuning. */
  setTransposicao(semitons: number): void {
    if (semitons === this.vnTransposicao.peek()) return
    // Held notes end before the matrix is replaced, so no key is released under another note than
    // it was pressed with.
    this.pararTodosBotoes({ forcarIterarTodosBotoesSonorizador: true })
    this.vnTransposicao.value = semitons
    vnMatrizNotas.value = transporMatriz(semitons)
    // Only keys on the screen are loaded here. The preference is then written without waiting for
    // the result.
    this.carregarBotoesVisiveis()
    void GerenciadorPreferences.prefs?.setInt(KEY_TRANSPOSICAO, semitons)
  }

  get exibirNotasTeclasPretas(): boolean {
    return this.vnExibirNotasPretas.value
  }
  setExibirNotasTeclasPretas(exibir: boolean, salvar: boolean): void {
    this.vnExibirNotasPretas.value = exibir
    if (salvar) void GerenciadorPreferences.prefs?.setBool(KEY_TECLAS_PRETAS, exibir)
  }

  getTeclasBrancas(): readonly BotaoState[] {
    return this.lTeclasBrancas.map(t => t.botaoState)
  }
  getTeclasPretas(): readonly BotaoState[] {
    return this.lTeclasPretas.map(t => t.botaoState)
  }
}
