import type { Parar } from '../foundation/unidades'
import type { GerenciadorDialogs } from './GerenciadorDialogs'
import type { SobreposicoesLayout } from './SobreposicoesLayout'

export interface DependenciasBotaoVoltar {
  dialogs: GerenciadorDialogs
  sobreposicoes?: SobreposicoesLayout
  /** What the button does when no dialog takes it: leave a mode, pause a lesson, ask to leave the app. */
  semDialog: () => void
}

/** The way back: the browser's or the phone's back button, and Escape. */
export class BotaoVoltar {
  private guardado = false

  constructor(private readonly deps: DependenciasBotaoVoltar) {}

  /** Always false: the page itself never goes back. */
  async onBackPressed(): Promise<false> {
    if (!this.passarAosDialogs()) this.deps.semDialog()
    return false
  }

  /**
   * Listens for the back button and Escape. A history entry stands between the player and the page before; browsers count
   * it only after a touch, so each touch makes sure of it.
   */
  iniciar(janela: Window = window): Parar {
    const fim = new AbortController()
    const { signal } = fim
    const guardar = () => {
      if (this.guardado) return
      this.guardado = true
      janela.history.pushState({ instrumento: true }, '')
    }
    janela.addEventListener('pointerup', guardar, { signal, passive: true })
    janela.addEventListener('keyup', guardar, { signal })
    janela.addEventListener(
      'popstate',
      () => {
        if (!this.guardado) return
        this.guardado = false
        guardar()
        void this.onBackPressed()
      },
      { signal },
    )
    janela.addEventListener(
      'keydown',
      e => {
        if (e.key !== 'Escape' || e.isComposing || e.defaultPrevented || e.repeat) return
        e.preventDefault()
        void this.onBackPressed()
      },
      { signal },
    )
    return () => fim.abort()
  }

  /** Newest first; true when one of them took the press. */
  private passarAosDialogs(): boolean {
    const { dialogs, sobreposicoes } = this.deps
    if (sobreposicoes?.isExibindoDialogCarregando()) {
      if (sobreposicoes.isCarregandoFechavelComBtnVoltar) sobreposicoes.exibirDialogCarregando(false)
      return true
    }
    for (const [keyDialog, chave] of [...dialogs.mapGlobalKeys].reverse()) {
      const widget = chave.currentState?.kDialogAncorada.currentState?.widget
      if (!widget) continue
      widget.onBtnVoltar?.()
      if (widget.permitirFecharComBtnVoltar ?? true) {
        void dialogs.exibirDialog(false, keyDialog)
        return true
      }
      if (!widget.repassarBtnVoltar) return true
    }
    return false
  }
}
