/*
 * Holds the chord keyboard's data: the row of chords, the selected one, the strum settings and the
 * measured layout. The constructor restores what the preferences hold, and iniciar then hands the
 * collision detector to the piano keyboard until its returned function is called. On a touch the
 * detector asks this object for sizes, chords and playing style. Opening a set or removing a chord
 * first ends the chords that sound, then changes the signals in one batch. Views read the signals
 * and are drawn again; the getters for the fingers peek and subscribe to nothing.
 */
import { batch, computed, signal } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { UtilA } from '../foundation/UtilA'
import type { Milissegundos, Parar } from '../foundation/unidades'
import { NotaUtil } from '../keyboard/NotaUtil'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { alturaReflexoTopTeclado } from '../keyboard/TelaTeclado'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import { Strings } from '../texts/Strings'
import { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'
import { ArquivoModoAcordesPiano } from './ArquivoModoAcordesPiano'
import { DetectorColisaoModoAcordes, type FileiraAcordes } from './DetectorColisaoModoAcordes'
import { PoolGlowAcordes } from './PoolGlowAcordes'
import { TipoAcordeLicoes } from './TipoAcordeLicoes'
import type { ToqueAcorde } from './vozesAcorde'

/**
 * The row as it stands now, kept as JSON text and read back by the constructor.
 */
export const KEY_ACORDES_TEMP = 'KEY_PREF_ARQUIVO_ACORDES_MODO_ACORDES_PIANO_TEMP'
const KEY_VELOCIDADE = 'KEY_PREF_DELAY_ENTRE_NOTAS_MODO_ACORDES_PORC'
const KEY_DIRECAO = 'KEY_PREF_GRAVES_TO_AGUDOS_MODO_ACORDES'
const KEY_AO_ARRASTAR = 'KEY_PREF_CHORDS_ON_DRAG_MODO_ACORDES'

export const MAX_ACORDES = 8
const LARG_MENU_LATERAL = 60
/** Where there is room the controls grow. */
const LARG_MENU_MAX = 92
/**
 * Gap between two neighbouring notes at speed 0; a chord of three then takes 340 ms to unfold.
 */
const ATRASO_MAX: Milissegundos = 170
const LARG_TECLA_MAX = 90
const LARG_TECLA_MAX_TABLET = 120
/** Share of the keys' height that the editor covers. */
export const PORC_EDICAO = 0.6

/**
 * Speeds outside 0 to 1 are clamped: 0.5 gives 85 ms, 1 or more gives 0, and 0 or less gives 170.
 */
const calcDelayMsByPorc = (velocidade: number): Milissegundos => Math.round((1 - Math.min(1, Math.max(0, velocidade))) * ATRASO_MAX)

/**
 * Makes new objects on every call, because editarAcorde changes chords in place and shared ones
 * would carry edits over. The A# is marked to be written as a flat and shows as Bb.
 */
function criarAcordesPadrao(): AcordeTeclaDinamicaHolder[] {
  const { MAIOR, MENOR, DIMINUTO } = TipoAcordeLicoes
  return [
    new AcordeTeclaDinamicaHolder('E', MENOR),
    new AcordeTeclaDinamicaHolder('A', MENOR),
    new AcordeTeclaDinamicaHolder('D', MENOR),
    new AcordeTeclaDinamicaHolder('G', MAIOR),
    new AcordeTeclaDinamicaHolder('C', MAIOR),
    new AcordeTeclaDinamicaHolder('F', MAIOR),
    new AcordeTeclaDinamicaHolder('A#', MAIOR, true),
    new AcordeTeclaDinamicaHolder('B', DIMINUTO),
  ]
}

/** Where the panel lies on the screen, and how large its keys are. */
export interface MedidasAcordes {
  readonly left: number
  readonly top: number
  /**
   * Without the side margins, but including the room for both menus.
   */
  readonly width: number
  readonly height: number
  readonly larguraTecla: number
  readonly larguraMenu: number
  /** Space between a menu and its end of the panel. */
  readonly margemMenu: number
  readonly isDuasFileiras: boolean
  /**
   * Two rows on a phone: each key then has three cells instead of eight.
   */
  readonly isCompacto: boolean
  readonly isTablet: boolean
}

/** The chord keyboard: up to eight keys that play chords on the piano keyboard below them. */
export class TecladoModoAcordesState implements FileiraAcordes {
  readonly detectorColisao: DetectorColisaoModoAcordes
  readonly glow = new PoolGlowAcordes()
  /**
   * The array is replaced and never changed in place, since a signal notices only a new value.
   */
  readonly vnAcordes = signal<readonly AcordeTeclaDinamicaHolder[]>(criarAcordesPadrao())
  readonly vnIsEditando = signal(false)
  /** The key that the wheels change. */
  readonly vnIdxAcordeEditando = signal(0)

  /**
   * 0 sounds all notes at once.
   */
  readonly vnDelayEntreNotasMs = signal(0)
  readonly vnGravesParaAgudos = signal(true)
  readonly vnModoAcordesAoArrastar = signal(false)

  /**
   * Measured again when a signal that medir reads has changed.
   */
  readonly medidas = computed<MedidasAcordes>(() => this.medir())

  constructor(readonly teclado: TecladoPianoState) {
    const { prefs } = GerenciadorPreferences
    // With no stored speed the value is 1, which means no gap.
    this.vnDelayEntreNotasMs.value = calcDelayMsByPorc(prefs?.getDouble(KEY_VELOCIDADE) ?? 1)
    this.vnGravesParaAgudos.value = prefs?.getBool(KEY_DIRECAO) ?? true
    this.vnModoAcordesAoArrastar.value = prefs?.getBool(KEY_AO_ARRASTAR) ?? false
    // The detector has to exist before a saved row is loaded, because loading ends the touches
    // that belong to it. If the saved text can't be read, the usual chords stay.
    this.detectorColisao = new DetectorColisaoModoAcordes(teclado, this)
    const salvos = prefs?.getString(KEY_ACORDES_TEMP)
    if (salvos) this.carregarJsonStr(salvos)
  }

  /** The keyboard plays chords until the returned function is called; then it ends what still sounds. */
  iniciar(): Parar {
    const { teclado, detectorColisao } = this
    teclado.detectorModoAcordes = detectorColisao
    // A chord reaches keys that were never in view.
    teclado.carregarTodosBotoes()
    return () => {
      // Only touches that this detector began are stopped; others on the same keyboard go on.
      teclado.pararToques({}, toque => toque.detector === detectorColisao)
      detectorColisao.esquecerDedos()
      // Another state may have taken the place in the meantime, and its detector must stay.
      if (teclado.detectorModoAcordes === detectorColisao) teclado.detectorModoAcordes = null
    }
  }

  /**
   * Divides the keyboard's area into keys and menus. A phone 800 wide without margins gives (800 -
   * 120) / 8 = 85 per key and 60 for each menu. A tablet 1300 wide reaches the limit of 120 per
   * key, which leaves 170 on each side: a menu of 92 with 39 of space at either side of it.
   */
  private medir(): MedidasAcordes {
    const { teclado } = this
    const { ambiente } = teclado
    const { classe } = ambiente.vnTamanhoTela.value
    const isTablet = classe >= 4
    const isDuasFileiras = TipoModoPlay.isModo2RowsQualquer(ambiente.gerenciadorLayout.vnModoPlay.value)
    const parede = teclado.isTecladoPrimarioEModo2RowAtivo ? 0 : alturaReflexoTopTeclado(teclado.isAccordionPreview, classe)
    const margem = ambiente.vnLarguraLados.value
    const { left, top, width, height } = teclado.getAreaNaTela()
    const largura = Math.max(0, width - 2 * margem)
    // Always divided by eight, whatever the row holds, so the keys keep their width when chords
    // come and go.
    const espaco = (largura - 2 * LARG_MENU_LATERAL) / MAX_ACORDES
    const larguraTecla = Math.max(0, Math.min(espaco, isTablet ? LARG_TECLA_MAX_TABLET : LARG_TECLA_MAX))
    const lado = (largura - MAX_ACORDES * larguraTecla) / 2
    const larguraMenu = isTablet ? Math.min(lado, LARG_MENU_MAX) : LARG_MENU_LATERAL
    return {
      left: left + margem,
      top: top + parede,
      width: largura,
      height: Math.max(0, height - parede - Dimens.alturaBordaBottomTeclado),
      larguraTecla,
      larguraMenu,
      margemMenu: (lado - larguraMenu) / 2,
      isDuasFileiras,
      isCompacto: isDuasFileiras && !isTablet,
      isTablet,
    }
  }

  // For the fingers

  get larguraTeclaDinamica(): number {
    return this.medidas.peek().larguraTecla
  }
  get alturaAreaTeclas(): number {
    return this.medidas.peek().height
  }
  get acordes(): readonly AcordeTeclaDinamicaHolder[] {
    return this.vnAcordes.peek()
  }

  /**
   * A snapshot of the settings for one touch. The limit to a single note applies only to a sliding
   * finger, so a fresh press gets the whole chord.
   */
  getToque(isDeslizando: boolean): ToqueAcorde {
    return {
      isCompacto: this.medidas.peek().isCompacto,
      isGravesParaAgudos: this.vnGravesParaAgudos.peek(),
      msEntreNotas: this.vnDelayEntreNotasMs.peek(),
      isSoUmaNota: isDeslizando && !this.vnModoAcordesAoArrastar.peek(),
    }
  }

  /**
   * The cell comes before the key here, whereas a light's coordinates have the key first.
   */
  checkExibirGlowCelula(celula: number, tecla: number, pointer: number): void {
    this.glow.checkExibirGlowCelula(celula, tecla, pointer)
  }
  checkOcultarGlowCelula(pointer: number): void {
    this.glow.checkOcultarGlowCelula(pointer)
  }

  // Strumming

  /** 0 is the slowest strum, 1 sounds all notes at once. */
  get velocidade(): number {
    // Calculated back from the rounded gap, so it can differ slightly from what was set: 5/6
    // becomes 28 ms and reads as about 0.835.
    return 1 - this.vnDelayEntreNotasMs.value / ATRASO_MAX
  }

  setVelocidade(velocidade: number, { salvar }: { salvar: boolean }): void {
    this.vnDelayEntreNotasMs.value = calcDelayMsByPorc(velocidade)
    // The speed itself is stored, not the gap, and the constructor converts it again. Without
    // salvar the change is heard but not kept.
    if (salvar) void GerenciadorPreferences.prefs?.setDouble(KEY_VELOCIDADE, velocidade)
  }

  setGravesParaAgudos(isGravesParaAgudos: boolean): void {
    this.vnGravesParaAgudos.value = isGravesParaAgudos
    void GerenciadorPreferences.prefs?.setBool(KEY_DIRECAO, isGravesParaAgudos)
  }

  setAcordesAoArrastar(isAtivo: boolean): void {
    this.vnModoAcordesAoArrastar.value = isAtivo
    void GerenciadorPreferences.prefs?.setBool(KEY_AO_ARRASTAR, isAtivo)
  }

  // The row of chords

  /** Takes a whole document for the row; one that can't be read changes nothing. */
  carregarJsonStr(json: string): boolean {
    try {
      // Everything that can fail on bad text happens before the first change, so the old row and
      // its sounds survive an error.
      const { lAcordes } = ArquivoModoAcordesPiano.fromJson(JSON.parse(json))
      this.soltarAcordes()
      // One batch, so that no view sees the new row with the old selection. The row is set without
      // mudarFileira, so loading alone doesn't write the preferences.
      batch(() => {
        this.vnAcordes.value = lAcordes
        this.vnIdxAcordeEditando.value = 0
      })
      return true
    } catch (erro) {
      console.warn('This is no chord set', erro)
      return false
    }
  }

  toggleEdicao(): void {
    batch(() => {
      this.vnIsEditando.value = !this.vnIsEditando.peek()
      // The selection returns to the first key both on entering and on leaving the editor.
      this.vnIdxAcordeEditando.value = 0
    })
  }

  /**
   * The default chord is created per call, so two added keys never share one object. A full row
   * ignores the call.
   */
  addItemAcorde(acorde = new AcordeTeclaDinamicaHolder('C', TipoAcordeLicoes.MAIOR)): void {
    if (this.acordes.length >= MAX_ACORDES) return
    this.mudarFileira([...this.acordes, acorde])
  }

  /** The selection stays on its chord, or goes to the first key when its chord goes. */
  removerAcorde(indice: number): void {
    // The row is never emptied: the selection and the editor need at least one chord.
    if (this.acordes.length <= 1) {
      UtilA.exibirToast2(Strings.msgENecessarioManterAoMenos1Acorde, 3000, 'info')
      return
    }
    this.soltarAcordes()
    batch(() => {
      const selecionado = this.vnIdxAcordeEditando.peek()
      // With key 5 selected, removing 3 moves the selection to 4, removing 5 sends it to 0, and
      // removing 6 leaves it alone.
      if (indice === selecionado) this.vnIdxAcordeEditando.value = 0
      else if (indice < selecionado) this.vnIdxAcordeEditando.value = selecionado - 1
      this.mudarFileira(this.acordes.filter((_, i) => i !== indice))
    })
  }

  /** Changes the selected chord. */
  editarAcorde(mudanca: Partial<Pick<AcordeTeclaDinamicaHolder, 'notaTonalidade' | 'tipoAcorde' | 'usarBemol'>>): void {
    const acorde = this.acordes[this.vnIdxAcordeEditando.peek()]
    if (!acorde) return
    // The chord object stays the same and is changed in place. The copied array below is what
    // makes the signal tell its readers.
    Object.assign(acorde, mudanca)
    this.mudarFileira([...this.acordes])
  }

  /** Every change is kept at once: nobody knows when the page goes. */
  private mudarFileira(acordes: readonly AcordeTeclaDinamicaHolder[]): void {
    this.vnAcordes.value = acordes
    this.salvarArquivoAcordesTemp()
  }

  salvarArquivoAcordesTemp(): void {
    // The write is not awaited; without preferences nothing is stored and the row lives only in
    // memory.
    void GerenciadorPreferences.prefs?.setString(KEY_ACORDES_TEMP, String(this.criarArquivo()))
  }

  criarArquivo(): ArquivoModoAcordesPiano {
    // The list is copied but the chords in it are shared, so later edits show in the document too.
    return new ArquivoModoAcordesPiano([...this.acordes])
  }

  /** The keys under the fingers are about to be others. */
  private soltarAcordes(): void {
    this.teclado.pararToques({}, toque => toque.detector === this.detectorColisao)
  }

  /** The twelve roots, each with its flat name where it has one. */
  static getMatrizNotasValsParaWheel(): readonly (readonly string[])[] {
    // A root without a flat name of its own gets a row of one, such as C; C# gives the pair C# and
    // Db.
    return NotaUtil.NOMES_SUSTENIDOS.map(nota => {
      const bemol = NotaUtil.getNotaIdFormatoBemolBySus(nota)
      return bemol === nota ? [nota] : [nota, bemol]
    })
  }
}
