/*
 * Keeps the record of which dialogs are showing and turns show and hide calls into overlay
 * entries, fades and notifications. A show registers the key at once, inserts an entry at the
 * place the stacking rules give, and tells listeners when the view has mounted. A hide clears the
 * record first, then fades the view and removes it when the time is up. State and view therefore
 * differ for a while at both ends, and later steps hold on to their own container instead of
 * looking the key up again.
 */
import { type Signal, signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import type { Parar } from '../foundation/unidades'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { DialogComDialogAncorada, EstadoDialog } from '../ui/DialogComDialogAncorada'
import type { ChaveDialog, OpcoesExibirDialog, RegistroDialogs } from '../ui/RegistroDialogs'
import { EntradaSobreposicao, type Sobreposicao, sobreposicaoPrincipal } from '../ui/Sobreposicao'
import { definirRegistroDialogs, registroDialogs } from '../ui/servicosDialogs'

const KEY_ANUNCIO = 'KEY_DIALOG_ANUNCIO_FULLSCREEN_INTERNO'
const KEY_PARAR_DEMO = 'KEY_DIALOG_BTN_PARAR_DEMO_ABERTURA'

/** How a showing dialog is shown: by an entry of the overlay, or by a listener that hosts its view. */
export interface ContainerDialogValue {
  overlayEntry?: EntradaSobreposicao
  conteudoInline?: ComponentChild
}

/**
 * The container is null when an overlay dialog is hidden.
 */
export type ListenerVisibilidade = (keyDialog: string, visivel: boolean, container: ContainerDialogValue | null) => void

export interface DependenciasDialogs {
  sobreposicao?: Sobreposicao
  /** The dropdown banner's entry: dialogs go below it. */
  getOverlayBannerDropdown?: () => EntradaSobreposicao | null
  /** While the opening demonstration runs, its stop button stays above every dialog. */
  isDemoAberturaRodando?: () => boolean
}

/** Shows and hides every dialog by its key: at most one showing of each, stacked by fixed rules, every change published. */
export class GerenciadorDialogs implements RegistroDialogs {
  /**
   * A key in here means showing. It is set before the view has mounted and removed before the fade
   * begins.
   */
  readonly mapDialogs = new Map<string, ContainerDialogValue>()
  /**
   * Changes together with mapDialogs, under the same keys.
   */
  readonly mapGlobalKeys = new Map<string, ChaveDialog>()
  readonly listenersVisibilidade: ListenerVisibilidade[] = []
  readonly mapVnsDialogs = new Map<string, Signal<boolean>>()

  private readonly sobreposicao: Sobreposicao
  /**
   * Keys whose code is being fetched. Taking a key out is how a pending opening is cancelled.
   */
  private readonly carregando = new Set<string>()

  constructor(private readonly deps: DependenciasDialogs = {}) {
    this.sobreposicao = deps.sobreposicao ?? sobreposicaoPrincipal
    // Makes this instance the one that the static getters reach through registroDialogs().
    definirRegistroDialogs(this)
  }

  /**
   * The promise doesn't wait for mounting or fading; use onMounted and onAnimFinalizada for that.
   * A hide runs in full even if the dialog isn't showing, so a caller waiting on onAnimFinalizada
   * still gets its call.
   */
  async exibirDialog(exibir: boolean, keyDialog: string, opcoes: OpcoesExibirDialog = {}): Promise<void> {
    if (!exibir) this.esconder(keyDialog, opcoes)
    else if (!this.isExibindoDialog(keyDialog)) this.mostrar(keyDialog, opcoes)
    else if (opcoes.isToggleSeEstadoIgual ?? true) this.esconder(keyDialog, {})
  }

  /**
   * Opens a dialog whose code is fetched first: `abrirSobDemanda(KEY, () => import('../sound/DialogMixer').then(m => () => m.DialogMixerState.exibir()))`.
   * A second call while it is on its way takes the first one back. Rejects when the code can't be fetched.
   */
  async abrirSobDemanda(keyDialog: string, carregar: () => Promise<() => void>): Promise<void> {
    // Set.delete returns true when the key was there, so one call both detects a pending opening
    // and cancels it.
    if (this.carregando.delete(keyDialog)) return
    this.carregando.add(keyDialog)
    try {
      const exibir = await carregar()
      // A third call during the fetch puts the key back. Whichever fetch then arrives first shows
      // the dialog and clears the key, so the other one shows nothing.
      if (this.carregando.has(keyDialog)) exibir()
    } finally {
      this.carregando.delete(keyDialog)
    }
  }

  isExibindoDialog(keyDialog: string): boolean {
    return this.mapDialogs.has(keyDialog)
  }

  /** The state of a showing dialog; null until its view stands. */
  getDialog<K extends string>(keyDialog: K): EstadoDialog<K> | null {
    return (this.mapGlobalKeys.get(keyDialog)?.currentState ?? null) as EstadoDialog<K> | null
  }

  getValueNotifierParaDialog(keyDialog: string): Signal<boolean> {
    let vn = this.mapVnsDialogs.get(keyDialog)
    if (!vn) {
      // Starts from the present state, so a signal asked for late is right without waiting for a
      // change.
      vn = signal(this.isExibindoDialog(keyDialog))
      this.mapVnsDialogs.set(keyDialog, vn)
    }
    return vn
  }

  addListenerVisiblidade(listener: ListenerVisibilidade): Parar {
    if (!this.listenersVisibilidade.includes(listener)) this.listenersVisibilidade.push(listener)
    return () => this.removerListenerVisibilidade(listener)
  }

  removerListenerVisibilidade(listener: ListenerVisibilidade): void {
    const indice = this.listenersVisibilidade.indexOf(listener)
    if (indice >= 0) this.listenersVisibilidade.splice(indice, 1)
  }

  /** Lets go of the notifiers. Showing dialogs stay. */
  dispose(): void {
    // Signals handed out earlier get no more updates; the next request for a key makes a new one.
    this.mapVnsDialogs.clear()
  }

  /**
   * The getters are functions so that the registry is looked up at each call, not when the class
   * is loaded.
   */
  static readonly getDialogAjustesLayout = () => registroDialogs().getDialog('KEY_DIALOG_AJUSTES_LAYOUT')
  static readonly getDialogAprenderTocar = () => registroDialogs().getDialog('KEY_DIALOG_MODO_APRENDIZAGEM')
  static readonly getDialogModoAprendizagem = () => registroDialogs().getDialog('KEY_DIALOG_MODO_APRENDIZAGEM')
  static readonly getDialogAutoBass = () => registroDialogs().getDialog('KEY_DIALOG_AUTOBASS')
  static readonly getDialogBarraReproducaoAudio = () => registroDialogs().getDialog('KEY_DIALOG_BARRA_REPRODUCAO')
  static readonly getDialogCronometroRepr = () => registroDialogs().getDialog('KEY_DIALOG_CRONOMETRO_REPRODUCAO')
  static readonly getDialogGaleriaSanfonas = () => registroDialogs().getDialog('KEY_DIALOG_GALERIA_SANFONAS')
  static readonly getDialogListaAcordesSeqAuto = () => registroDialogs().getDialog('KEY_DIALOG_LISTA_ACORDES_SEQ_AUTOBASS')
  static readonly getDialogLoops = () => registroDialogs().getDialog('KEY_DIALOG_LOOPS')
  static readonly getDialogMidi = () => registroDialogs().getDialog('KEY_DIALOG_MIDI')
  static readonly getDialogTip = () => registroDialogs().getDialog('KEY_DIALOG_TIP')

  private mostrar(keyDialog: string, opcoes: OpcoesExibirDialog): void {
    const { getWidgetBuilder, adicionarAOverlay = true, context = this.sobreposicao, onMounted } = opcoes
    if (!getWidgetBuilder) throw new Error(`${keyDialog} can't be shown without a getWidgetBuilder`)
    // A new key for each showing keeps a view that is still fading apart from a new one under the
    // same name.
    const chave: ChaveDialog = new ChaveEstado<DialogComDialogAncorada>(keyDialog)
    const construir = getWidgetBuilder(chave)

    // Without an overlay entry the view travels inside the notification, and a listener has to
    // host it. The frame before onMounted gives that listener time to render.
    if (!adicionarAOverlay) {
      const container = { conteudoInline: construir() }
      this.registrar(keyDialog, chave, container)
      this.notificar(keyDialog, true, container)
      requestAnimationFrame(() => onMounted?.(keyDialog))
      return
    }

    const entrada = new EntradaSobreposicao(construir)
    const container = { overlayEntry: entrada }
    // Registered before the entry is inserted, so that a second call in the same tick already sees
    // the dialog as showing.
    this.registrar(keyDialog, chave, container)
    const parar = entrada.vnMontada.subscribe(montada => {
      if (!montada) return
      // Waiting a microtask ensures that parar has its value, even if subscribe calls back at
      // once. The check that follows compares containers, not keys, so a hide and a new show in
      // between also count as taken back.
      queueMicrotask(() => {
        parar()
        // Taken back before it could be seen: whoever listens was told already.
        if (this.mapDialogs.get(keyDialog) !== container) return
        onMounted?.(keyDialog)
        this.notificar(keyDialog, true, container)
      })
    })
    context.inserir(entrada, this.entradaAcima(keyDialog, opcoes))
  }

  private registrar(keyDialog: string, chave: ChaveDialog, container: ContainerDialogValue): void {
    this.mapGlobalKeys.set(keyDialog, chave)
    this.mapDialogs.set(keyDialog, container)
  }

  /** The entry directly below which a new dialog goes; null is on top of everything. */
  private entradaAcima(keyDialog: string, { keyDialogBelow, forcarTopTodosOverlays }: OpcoesExibirDialog): EntradaSobreposicao | null {
    // Gives null for a dialog hosted by a listener, since it has no place in the overlay.
    const entradaDe = (key: string) => this.mapDialogs.get(key)?.overlayEntry ?? null
    // Checked first, so the stop button outranks even forcarTopTodosOverlays. The button itself is
    // exempt and follows the rules below.
    if (keyDialog !== KEY_PARAR_DEMO && this.deps.isDemoAberturaRodando?.()) {
      const botaoParar = entradaDe(KEY_PARAR_DEMO)
      if (botaoParar) return botaoParar
    }
    if (forcarTopTodosOverlays) return null
    // A named dialog that isn't showing is ignored, and the later rules decide.
    if (keyDialogBelow && this.isExibindoDialog(keyDialogBelow)) return entradaDe(keyDialogBelow)
    if (keyDialog !== KEY_ANUNCIO && this.isExibindoDialog(KEY_ANUNCIO)) return entradaDe(KEY_ANUNCIO)
    return this.deps.getOverlayBannerDropdown?.() ?? null
  }

  private esconder(keyDialog: string, opcoes: OpcoesExibirDialog): void {
    const { adicionarAOverlay = true, onDestroyed, onAnimFinalizada } = opcoes
    const container = this.mapDialogs.get(keyDialog)
    // Must be read before the maps are cleared, or the view to fade could no longer be reached. It
    // is undefined if the view hasn't mounted.
    const ancorada = this.mapGlobalKeys.get(keyDialog)?.currentState?.kDialogAncorada.currentState
    // Cleared before any callback runs: onFechar and the listeners already find the dialog closed,
    // and a show made from within them starts a new showing.
    this.mapDialogs.delete(keyDialog)
    this.mapGlobalKeys.delete(keyDialog)

    if (ancorada) {
      ancorada.cancelarTimeout()
      ancorada.widget.onFechar?.()
      ancorada.animarOpacity(false)
    }
    // An overlay dialog is announced as gone when the fade starts. For one hosted by a listener
    // the news waits until terminar, because the host still needs the view for its fade.
    if (adicionarAOverlay) {
      onDestroyed?.()
      this.notificar(keyDialog, false, null)
    }
    const entrada = container?.overlayEntry
    // Works on the entry captured at the hide, so it removes that view alone even if the key has
    // been shown again meanwhile.
    const terminar = () => {
      if (entrada) entrada.remover()
      // The dialog may have been shown again during the delay; then it has not gone.
      else if (!this.isExibindoDialog(keyDialog)) this.notificar(keyDialog, false, container ?? null)
      onAnimFinalizada?.()
    }
    // Matches the wait to the widget's own fade: a msAnim of 40 waits 40 ms, none given waits 250.
    // A view that never mounted has nothing to fade and gets 0, which removes its entry
    // immediately.
    const ms = ancorada ? (ancorada.widget.msAnim ?? 250) : 0
    if (ms > 0) setTimeout(terminar, ms)
    else if (entrada) terminar()
    else setTimeout(terminar)
  }

  private notificar(keyDialog: string, visivel: boolean, container: ContainerDialogValue | null): void {
    // Walks a copy, so a listener may remove itself or others during the round without making the
    // loop skip one.
    for (const listener of [...this.listenersVisibilidade]) listener(keyDialog, visivel, container)
    // Set after the listeners have run, so what reacts to the signal comes second.
    this.getValueNotifierParaDialog(keyDialog).value = visivel
  }
}
