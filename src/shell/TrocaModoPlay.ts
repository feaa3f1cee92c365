import { batch, type Signal } from '@preact/signals'
import { onEndOfFrame } from '../foundation/agendamento'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { TipoRegiaoNotasJuntas } from '../keyboard/TipoRegiaoNotasJuntas'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import type { InstrumentoSecundario } from './InstrumentoSecundario'
import { MODOS_PLAY } from './modosPlay'

export const KEY_PREF_MODO_PLAY = 'KEY_PREF_MODO_PLAY_PIANOZEFRA'
/** Side by side, the left keyboard begins a quarter of the way up. */
const INICIO_LADO_A_LADO = 0.25

/**
 * Changes how the keyboard area is laid out. The picture follows at once, in one step; instruments come behind it.
 * Whatever a finger holds on a keyboard that stays goes on sounding until that finger lifts.
 */
export class TrocaModoPlay {
  constructor(
    private readonly vnModoPlay: Signal<TipoModoPlay>,
    private readonly getTeclado: () => TecladoPianoState | null,
    private readonly instrumento: InstrumentoSecundario,
  ) {}

  /** Done when the new layout is on the screen. */
  async trocar(modo: TipoModoPlay, { salvarPrefs = false }: { salvarPrefs?: boolean } = {}): Promise<void> {
    if (modo === this.vnModoPlay.peek()) return
    const teclado = this.getTeclado()
    const antigo = teclado?.vnTecladoSecundario.peek() ?? null
    for (const t of [teclado, antigo]) if (t) desligarOpcoes(t)
    const { primario, secundario } = MODOS_PLAY[modo]
    batch(() => {
      this.vnModoPlay.value = modo
      if (teclado) teclado.vnModoTeclado.value = primario
    })
    if (salvarPrefs) void GerenciadorPreferences.prefs?.setString(KEY_PREF_MODO_PLAY, modo)
    const novo = teclado?.vnTecladoSecundario.peek() ?? null
    if (teclado && novo && secundario) {
      novo.vnModoTeclado.value = secundario
      if (novo !== antigo) colocar(novo, teclado, modo)
      if (TipoModoPlay.isSideBySide(modo)) ligarRegioesDeAcordes(novo)
    }
    if (teclado && primario === 'MODO_ACORDES') teclado.carregarTodosBotoes()
    await this.instrumento.acertar()
    await onEndOfFrame()
  }
}

/** Back to plain playing. A keyboard on which nothing is switched on has no note to end. */
function desligarOpcoes(teclado: TecladoPianoState): void {
  const { vnRegioesAcordes, vnIsMonofonicModeAtivo, vnIsHoldModeAtivo } = teclado
  if (vnRegioesAcordes.peek().length > 0 || vnIsMonofonicModeAtivo.peek() !== 'DESLIGADO' || vnIsHoldModeAtivo.peek())
    teclado.executarAcoesDesativarTodasOpcoesTeclado()
  teclado.setAtivarArpejador(false)
  teclado.setAtivarModoEscala()
}

/** A keyboard that the player never moved or sized starts beside its neighbour's, with keys of the same size. */
function colocar(novo: TecladoPianoState, primario: TecladoPianoState, modo: TipoModoPlay): void {
  const { prefLarguraTeclaBranca, prefPosXInicial } = novo.ph
  if (!prefLarguraTeclaBranca.exists())
    novo.aplicarEscalaTeclas(primario.larguraTeclaBranca, { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
  if (prefPosXInicial.exists()) return
  const largura = novo.getLargura()
  if (modo === 'MODO_2_ROWS_TECLA_TECLA') novo.setX((vnTamanhoTela.peek().largura - largura) / 2)
  else if (TipoModoPlay.isSideBySide(modo)) novo.setX(-INICIO_LADO_A_LADO * largura)
  else novo.setX(primario.deltaXSonorizador)
}

/** The left hand plays chords: the height of the touch picks which. */
function ligarRegioesDeAcordes(teclado: TecladoPianoState): void {
  const regioes = [TipoRegiaoNotasJuntas.MAIOR, TipoRegiaoNotasJuntas.MENOR]
  if (vnTamanhoTela.peek().classe >= 4) regioes.push(TipoRegiaoNotasJuntas.SETIMA)
  teclado.vnRegioesAcordes.value = regioes
}
