/*
 * Runs the mixer dialog: strips are built from the keyboards, loops and metronome when asked for,
 * finger moves go on to whoever owns the sound, and a restore glides the strips to their default
 * values. exibir opens the dialog or, if one is open and a restore is wanted, hands the restore to
 * it. A restore sets the owner first, then moves the slider from the old value to the new one.
 * Strips are matched by channel id throughout, and the record of running glides is shared by
 * restoring, dragging and disposing, so that a glide can be finished early instead of being left
 * halfway.
 */
import { onEndOfFrame } from '../../foundation/agendamento'
import type { Milissegundos, Parar } from '../../foundation/unidades'
import type { SonorizadorMixin } from '../../keyboard/SonorizadorMixin'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { Strings } from '../../texts/Strings'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { construirDialog } from '../../ui/construirDialog'
import { Curvas } from '../../ui/curvas'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import { TipoModoPlay } from '../TipoModoPlay'
import type { CanalMixer, VolumePan } from './CanalMixer'
import { CanalRitmo } from './CanalRitmo'
import { CanalSuperficie } from './CanalSuperficie'
import { KEY_DIALOG_MIXER } from './criarAbrirMixer'
import { DialogMixerPerfWidget } from './DialogMixerPerf'
import { deslizar } from './deslizar'
import { EfeitoDoMixer } from './EfeitoDoMixer'
import type { Fase } from './Fase'
import type { OpcoesAbrirMixer, ServicosMixer } from './ServicosMixer'
import type { SlotEfeitosKnosESliderState } from './SlotEfeitosKnosESliderState'
import { tituloCanalTeclado } from './titulosCanais'

const MS_RESTAURAR: Milissegundos = 500
/** The other dialog goes before the settings come. */
const ESPERA_AVANCADO: Milissegundos = 200
const KEY_LOOPS = 'KEY_DIALOG_LOOPS'

/**
 * Ties the dialog's key to this class, so that exibir can call restaurar on what getDialog returns
 * without a cast.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_MIXER: DialogMixerPerfState
  }
}

const titulo = (texto: string) => [new TextoEstilizadoHolder(texto.toUpperCase())]

/** The mixer keeps no volume of its own: it reads them where they live, and writes them back there. */
export class DialogMixerPerfState extends DialogComDialogAncorada {
  readonly reverb: EfeitoDoMixer
  readonly eco: EfeitoDoMixer
  private readonly loops: CanalRitmo | null
  private readonly metronomo: CanalRitmo | null
  private readonly slots = new Map<string, ChaveEstado<SlotEfeitosKnosESliderState>>()
  /** Strips on their way to restored values, and what takes them there at once. */
  private readonly restaurando = new Map<string, Parar>()

  constructor(
    readonly servicos: ServicosMixer,
    private readonly opcoes: OpcoesAbrirMixer = {},
  ) {
    super()
    this.reverb = new EfeitoDoMixer(servicos.audio, 'REVERB')
    this.eco = new EfeitoDoMixer(servicos.audio, 'DELAY')
    // Loops and metronome are looked up once, here, while the keyboards are read anew with every
    // use of canais. A service that lacks the getter, or whose getter returns nothing, leaves the
    // strip null.
    const loops = servicos.getLoops?.()
    const metronomo = servicos.getMetronomo?.()
    this.loops = loops
      ? new CanalRitmo(loops, { id: 'LOOPS', titulo: titulo(Strings.labelLoops1), volMax: 1, limiarAlerta: 0.9, volumePadrao: 1 })
      : null
    this.metronomo = metronomo
      ? new CanalRitmo(metronomo, {
          id: 'METRONOMO',
          titulo: titulo(Strings.labelMetronomo),
          volMax: 1.5,
          limiarAlerta: 1.3,
          volumePadrao: 0.85,
        })
      : null
  }

  /** Called while it shows, it hides the mixer; asked to restore something, it does that in the mixer that shows. */
  static async exibir(servicos: ServicosMixer, opcoes: OpcoesAbrirMixer = {}): Promise<void> {
    const { dialogs, layout } = servicos
    const { forcarRestaurarTecladoAoAbrir: teclado = false, forcarRestaurarBaixosAoAbrir: baixos = false } = opcoes
    const aberto = dialogs.getDialog(KEY_DIALOG_MIXER)
    if (aberto && (teclado || baixos)) return aberto.restaurar({ teclado, baixos, loops: false, metronomo: false })
    // The dialog is requested after the layout call has settled; should that reject, no dialog is
    // requested.
    await layout.forcarHorizontal()
    const criarState = () => new DialogMixerPerfState(servicos, opcoes)
    await dialogs.exibirDialog(true, KEY_DIALOG_MIXER, { getWidgetBuilder: construirDialog(DialogMixerPerfWidget, criarState) })
  }

  override initState(): void {
    const { forcarRestaurarTecladoAoAbrir: teclado = false, forcarRestaurarBaixosAoAbrir: baixos = false } = this.opcoes
    // restaurar moves the sliders through each slot's currentState and skips an absent one, so it
    // waits until the frame that draws the strips has ended.
    if (teclado || baixos) void onEndOfFrame().then(() => this.restaurar({ teclado, baixos, loops: false, metronomo: false }))
  }

  override dispose(): void {
    // Each call removes its own entry from the map, hence the copy. Finishing a glide, instead of
    // dropping it, leaves the owner at the final value.
    for (const terminar of [...this.restaurando.values()]) terminar()
  }

  get temLoops(): boolean {
    return this.loops !== null
  }

  /** The keyboards with their further instruments as they lie on the screen, then loops and metronome. */
  get canais(): readonly CanalMixer[] {
    return [...this.canaisTeclado, this.loops, this.metronomo].filter(canal => canal !== null)
  }

  private get canaisTeclado(): readonly CanalMixer[] {
    const primario = this.servicos.getTeclado()
    if (!primario) return []
    const secundario = primario.vnTecladoSecundario.value
    const a = this.canaisDe(primario, true)
    const b = secundario ? this.canaisDe(secundario, false) : []
    // Side by side, the second keyboard's strips come first: with [P1, P2] for the primary and
    // [S1] for the other, the result is [S1, P1, P2]. In the other modes it is [P1, P2, S1].
    return TipoModoPlay.isSideBySide(this.servicos.layout.vnModoPlay.value) ? [...b, ...a] : [...a, ...b]
  }

  /**
   * The keyboard's own sound is instrument 1, and its further layers follow from 2 in the map's
   * order. The channel objects are new on each call, so nothing may rely on their identity; slots
   * and glides are found by id.
   */
  private canaisDe(teclado: TecladoPianoState, isPrimario: boolean): CanalMixer[] {
    const modoPlay = this.servicos.layout.vnModoPlay.value
    const instrumentos: SonorizadorMixin[] = [teclado]
    for (const { sonorizador } of teclado.mCamadasSonorizadoresSecundarios.value.values()) instrumentos.push(sonorizador)
    return instrumentos.map(
      (instrumento, i) => new CanalSuperficie(instrumento, tituloCanalTeclado(teclado, { modoPlay, isPrimario, numInstrumento: i + 1 })),
    )
  }

  /**
   * Creates the key at the first request and returns the same one afterwards. A fresh key each
   * time would cut restaurar and onAlterarCanal off from the strip on screen.
   */
  getSlot(id: string): ChaveEstado<SlotEfeitosKnosESliderState> {
    const slot = this.slots.get(id) ?? new ChaveEstado<SlotEfeitosKnosESliderState>(id)
    this.slots.set(id, slot)
    return slot
  }

  onAlterarCanal(canal: CanalMixer, fase: Fase, valores: VolumePan): void {
    // A finger takes the strip over: what was on its way arrives first.
    if (fase === true) this.restaurando.get(canal.id)?.()
    // Read after the glide above has been finished, so its end values count. The strip's own state
    // wins; the values passed in serve when no state is attached.
    const { volume, pan } = this.getSlot(canal.id).currentState ?? valores
    canal.onAlterar(fase, { volume, pan })
  }

  /** Back to the first day's volumes; the strips glide there. */
  restaurar({ teclado = true, baixos = true, loops = true, metronomo = true } = {}): void {
    // Called without arguments this restores everything, so a caller who wants one part must
    // switch the others off. What getBaixaria returns is not among canais, so it is reset
    // directly, with no glide.
    const baixaria = baixos ? this.servicos.getBaixaria?.() : null
    if (baixaria) new CanalSuperficie(baixaria).restaurar()
    const escolhidos = [...(teclado ? this.canaisTeclado : []), loops ? this.loops : null, metronomo ? this.metronomo : null]
    for (const canal of escolhidos) {
      if (!canal) continue
      // The order matters here. An older glide is finished first, or it would go on writing its
      // own values against the new one. The old values are read before the owner is reset, and the
      // target is read back from the owner afterwards.
      this.restaurando.get(canal.id)?.()
      const antes = canal.get()
      canal.restaurar()
      this.animarKnobTo(canal, antes, canal.get())
    }
  }

  /** The volume eases out, the pan moves evenly. The owner hears every step. */
  private animarKnobTo(canal: CanalMixer, de: VolumePan, ate: VolumePan): void {
    const { id } = canal
    const slot = this.getSlot(id)
    // At t = 1 the target itself is returned, because a + (b - a) * t can miss it by a rounding
    // error. A pan going from -1 to 0 stands at -0.75 after a quarter of the time.
    const entre = (a: number, b: number, t: number) => (t === 1 ? b : a + (b - a) * t)
    const terminar = deslizar(MS_RESTAURAR, t => {
      slot.currentState?.setVolumePan(entre(de.volume, ate.volume, Curvas.easeOutCubic.transform(t)), { pan: entre(de.pan, ate.pan, t) })
      if (t < 1) return
      // Once arrived, the glide leaves the map, so that a later touch or dispose doesn't finish it
      // a second time and overwrite newer values.
      this.restaurando.delete(id)
      // The strip may have gone meanwhile.
      canal.onAlterar(null, ate)
    })
    this.restaurando.set(id, terminar)
  }

  /**
   * Hides the mixer, and the loops dialog too if it shows, before the advanced settings open. With
   * no abrirAvancado among the services, the delay passes and nothing opens.
   */
  onTapAvancado(): void {
    const { dialogs, abrirAvancado } = this.servicos
    void dialogs.exibirDialog(false, KEY_DIALOG_MIXER)
    if (dialogs.isExibindoDialog(KEY_LOOPS)) void dialogs.exibirDialog(false, KEY_LOOPS)
    setTimeout(() => abrirAvancado?.(), ESPERA_AVANCADO)
  }
}
