import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { RETANGULO_ZERO, type Retangulo } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import type { Cor, Parar } from '../foundation/unidades'
import type { AnchoredDialogState } from '../ui/AnchoredDialog'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { DialogCarregandoGenericoState } from '../ui/DialogCarregandoGenerico'
import type { QualDialogPropositosGerais } from '../ui/QualDialogPropositosGerais'
import { EntradaSobreposicao, type Sobreposicao, sobreposicaoPrincipal } from '../ui/Sobreposicao'
import {
  definirLayoutDialogs,
  type LayoutDialogs,
  type OpcoesDialogCarregando,
  type OpcoesInputTextFullScreen,
} from '../ui/servicosDialogs'
import { VistaSobDemanda } from '../ui/VistaSobDemanda'
import type { GerenciadorDialogs } from './GerenciadorDialogs'

/** What decides whether the panel's banner may be seen. */
export interface EstadoTela {
  /** The page is hidden or has lost the window. */
  appInativo: boolean
  appOpenExibindo: boolean
  splashAberta: boolean
  popupBannerExibindo: boolean
  licaoRodando: boolean
  modoApresentacaoAtivo: boolean
  /** An interstitial, the app-open ad or the in-house full-screen ad is showing. */
  anuncioTelaInteira: boolean
  /** The get-ready screen before a lesson run is showing. */
  preparacaoLicao: boolean
}

/** A view that tells by itself whether it shows, as the dropdown banner does. */
export interface VistaComVisibilidade {
  isVisivel(): boolean
}

export interface DependenciasSobreposicoes {
  dialogs: GerenciadorDialogs
  sobreposicao?: Sobreposicao
  isVertical?: () => boolean
  getEntradaSplash?: () => EntradaSobreposicao | null
  estadoTela?: () => Partial<EstadoTela>
  setVisibilidadeBannerPC?: (visivel: boolean) => void
  /** Absent while no lesson panel is on screen. */
  setVisibilidadeBannerGameplay?: ((visivel: boolean) => void) | null
  getRectBannerPC?: () => Retangulo | null
  construirBannerDropdown?: (chave: ChaveEstado<VistaComVisibilidade>) => ComponentChild
  construirTelaBoasVindas?: () => ComponentChild
  /** The count-in dialog of the automatic chord sequence, given what follows its end. */
  construirContagemRegressiva?: (chave: ChaveEstado<AnchoredDialogState>, onFimContagem: () => void) => ComponentChild
}

const KEY_ANUNCIO = 'KEY_DIALOG_ANUNCIO_FULLSCREEN_INTERNO'
const COBREM_BANNER_GAMEPLAY = ['KEY_DIALOG_GALERIA_SANFONAS', 'KEY_DIALOG_FEEDBACK', 'KEY_DIALOG_CARREGANDO', 'KEY_DIALOG_RATE']

/** The views that the layout manager itself lays over the screen, and what they mean for the banners. */
export class SobreposicoesLayout implements LayoutDialogs {
  overlayDialogCarregando: EntradaSobreposicao | null = null
  overlayContagemRegressiva: EntradaSobreposicao | null = null
  overlayTelaBoasVindas: EntradaSobreposicao | null = null
  overlayBannerDropdown: EntradaSobreposicao | null = null
  readonly kDialogCarregando = new ChaveEstado<DialogCarregandoGenericoState>('kDialogCarregando')
  readonly kDialogContagemRegressiva = new ChaveEstado<AnchoredDialogState>('kDialogContagemRegressiva')
  readonly kDialogBannerDropdown = new ChaveEstado<VistaComVisibilidade>('kDialogBannerDropdown')
  readonly vnIsBannerDropdownVisivel = signal(false)
  /** Visible pop-up dialogs, the most recent last. */
  readonly lDialogsAncoradosVisiveis: AnchoredDialogState[] = []

  private timerTimeoutDialogCarregando: ReturnType<typeof setTimeout> | null = null
  private opcoesCarregando: OpcoesDialogCarregando = {}
  private readonly sobreposicao: Sobreposicao

  constructor(private readonly deps: DependenciasSobreposicoes) {
    this.sobreposicao = deps.sobreposicao ?? sobreposicaoPrincipal
    definirLayoutDialogs(this)
  }

  get isVertical(): boolean {
    return this.deps.isVertical?.() ?? false
  }

  /** Shows or hides the single loading dialog. A second show changes nothing. */
  exibirDialogCarregando(exibir: boolean, opcoes: OpcoesDialogCarregando = {}): void {
    if (exibir) this.mostrarCarregando(opcoes)
    else this.esconderCarregando(opcoes.onEndAnim)
  }

  removerTimeoutDialogCarregando(): void {
    if (this.timerTimeoutDialogCarregando !== null) clearTimeout(this.timerTimeoutDialogCarregando)
    this.timerTimeoutDialogCarregando = null
  }

  isExibindoDialogCarregando({ dialogEspecifico }: { dialogEspecifico?: QualDialogPropositosGerais } = {}): boolean {
    if (!dialogEspecifico) return this.overlayDialogCarregando !== null
    return this.kDialogCarregando.currentState?.qualDialog === dialogEspecifico
  }

  /** Whether the back button may close the loading dialog that shows. */
  get isCarregandoFechavelComBtnVoltar(): boolean {
    return this.opcoesCarregando.permitirFecharComBtnVoltar ?? false
  }

  forcarRebuildDialogCarregando(): void {
    this.kDialogCarregando.currentState?.callSetState()
  }

  setBgDialogCarregando(
    imagem: ImageHolder | null,
    { isForcarAnimarAoIhBg = false, setCorAtrasIhBg = null }: { isForcarAnimarAoIhBg?: boolean; setCorAtrasIhBg?: Cor | null } = {},
  ): void {
    const dialog = this.kDialogCarregando.currentState?.kAnchoredDialog.currentState
    if (!dialog) return
    dialog.isForcarAnimarAoIhBg = isForcarAnimarAoIhBg
    dialog.vnCorAtrasIhBg.value = setCorAtrasIhBg
    dialog.vnIhBg.value = imagem
  }

  /** Counts a new sequence in. `onFimContagem` runs when the count has ended. */
  exibirDialogContagemRegressivaAutoSeq(exibir: boolean, { onFimContagem }: { onFimContagem?: () => void } = {}): void {
    const { construirContagemRegressiva } = this.deps
    if (exibir) {
      if (this.overlayContagemRegressiva || !construirContagemRegressiva) return
      const entrada = new EntradaSobreposicao(() => construirContagemRegressiva(this.kDialogContagemRegressiva, () => onFimContagem?.()))
      this.overlayContagemRegressiva = entrada
      this.sobreposicao.inserir(entrada, this.overlayBannerDropdown)
      return
    }
    const entrada = this.overlayContagemRegressiva
    this.overlayContagemRegressiva = null
    this.fecharPopup(entrada, this.kDialogContagemRegressiva.currentState)
  }

  exibirTelaBoasVindas(): void {
    const { construirTelaBoasVindas, getEntradaSplash } = this.deps
    if (this.overlayTelaBoasVindas || !construirTelaBoasVindas) return
    this.overlayTelaBoasVindas = new EntradaSobreposicao(construirTelaBoasVindas)
    this.sobreposicao.inserir(this.overlayTelaBoasVindas, getEntradaSplash?.() ?? this.overlayDialogCarregando)
  }

  removerTelaBoasVindas(): void {
    this.overlayTelaBoasVindas?.remover()
    this.overlayTelaBoasVindas = null
  }

  /** True when the banner was put on top of everything; it is there at most once. */
  addBannerDialogDropdown(): boolean {
    const { construirBannerDropdown } = this.deps
    if (this.overlayBannerDropdown || !construirBannerDropdown) return false
    this.overlayBannerDropdown = new EntradaSobreposicao(() => construirBannerDropdown(this.kDialogBannerDropdown))
    this.sobreposicao.inserir(this.overlayBannerDropdown)
    this.vnIsBannerDropdownVisivel.value = true
    return true
  }

  isDialogBannerDropdownVisivel(): boolean {
    return this.overlayBannerDropdown !== null && (this.kDialogBannerDropdown.currentState?.isVisivel() ?? false)
  }

  /** Follows a pop-up dialog's visibility until the returned function is called. */
  addWatchPilhaDialogsVisiveis(dialog: AnchoredDialogState): Parar {
    const tirar = () => {
      const indice = this.lDialogsAncoradosVisiveis.indexOf(dialog)
      if (indice >= 0) this.lDialogsAncoradosVisiveis.splice(indice, 1)
      return indice >= 0
    }
    const parar = dialog.isVisible.subscribe(visivel => {
      const estava = tirar()
      if (visivel) this.lDialogsAncoradosVisiveis.push(dialog)
      if (visivel !== estava) this.recalcularBanners()
    })
    return () => {
      parar()
      if (tirar()) this.recalcularBanners()
    }
  }

  temDialogEncobreBannerPCAberto(): boolean {
    if (this.lDialogsAncoradosVisiveis.some(d => d.widget.isDialogEncobreBannerPC)) return true
    for (const chave of this.deps.dialogs.mapGlobalKeys.values()) {
      const ancorada = chave.currentState?.kDialogAncorada.currentState
      if (ancorada && (ancorada.widget.isDialogEncobreBannerPC ?? true)) return true
    }
    return false
  }

  recalcularVisibilidadeBannerPCNative({ overrideAppOpenIsExibindo }: { overrideAppOpenIsExibindo?: boolean } = {}): void {
    const tela = this.deps.estadoTela?.() ?? {}
    const escondido =
      tela.appInativo ||
      this.temDialogEncobreBannerPCAberto() ||
      (overrideAppOpenIsExibindo ?? tela.appOpenExibindo) ||
      tela.splashAberta ||
      tela.popupBannerExibindo ||
      this.isDialogBannerDropdownVisivel() ||
      tela.licaoRodando ||
      tela.modoApresentacaoAtivo
    this.deps.setVisibilidadeBannerPC?.(!escondido)
  }

  recalcularVisibilidadeBannerGameplay({ overrideIsExibindoAppOpen }: { overrideIsExibindoAppOpen?: boolean } = {}): void {
    const tela = this.deps.estadoTela?.() ?? {}
    const escondido =
      (overrideIsExibindoAppOpen ?? tela.anuncioTelaInteira) ||
      COBREM_BANNER_GAMEPLAY.some(key => this.deps.dialogs.isExibindoDialog(key)) ||
      tela.preparacaoLicao
    this.deps.setVisibilidadeBannerGameplay?.(!escondido)
  }

  /** No banner lies below the keyboard. */
  checkTemBannerAbaixoTeclado(): boolean {
    return false
  }

  getRectPosBannerPC(): Retangulo {
    return this.deps.getRectBannerPC?.() ?? RETANGULO_ZERO
  }

  /** Edits a text with the whole screen for it; closing the dialog otherwise than by its buttons calls nothing. */
  exibirDialogInputTextFullScreen(
    onConcluido: (texto: string) => void,
    titulo: string,
    texto: string,
    opcoes: OpcoesInputTextFullScreen = {},
  ): void {
    import('../ui/InputTextFullScreen').then(
      ({ opcoesInputTextFullScreen }) =>
        this.exibirDialogCarregando(true, opcoesInputTextFullScreen(this, { onConcluido, titulo, texto, ...opcoes })),
      erro => console.error('The text input could not be loaded', erro),
    )
  }

  private recalcularBanners(): void {
    this.recalcularVisibilidadeBannerPCNative()
    this.recalcularVisibilidadeBannerGameplay()
  }

  private mostrarCarregando(opcoes: OpcoesDialogCarregando): void {
    if (this.overlayDialogCarregando) return
    this.opcoesCarregando = opcoes
    const entrada = new EntradaSobreposicao(() => (
      <VistaSobDemanda
        carregar={() => import('../ui/DialogCarregandoGenerico').then(m => m.DialogCarregandoGenericoWidget)}
        props={{ chave: this.kDialogCarregando, opcoes }}
      />
    ))
    this.overlayDialogCarregando = entrada
    const anuncio = this.deps.dialogs.mapDialogs.get(KEY_ANUNCIO)?.overlayEntry
    this.sobreposicao.inserir(entrada, anuncio ?? this.overlayBannerDropdown)

    const { timeoutMs, onTimeout, onEndAnim } = opcoes
    if (!timeoutMs || timeoutMs <= 0) return
    this.removerTimeoutDialogCarregando()
    this.timerTimeoutDialogCarregando = setTimeout(() => {
      if (this.overlayDialogCarregando !== entrada) return
      this.esconderCarregando(onEndAnim)
      onTimeout?.()
    }, timeoutMs)
  }

  private esconderCarregando(onEndAnim?: () => void): void {
    this.removerTimeoutDialogCarregando()
    const entrada = this.overlayDialogCarregando
    // From here on the slot is free: whoever needs it next doesn't wait for the fade.
    this.overlayDialogCarregando = null
    this.opcoesCarregando = {}
    this.fecharPopup(entrada, this.kDialogCarregando.currentState?.kAnchoredDialog.currentState ?? null, onEndAnim)
  }

  /** Fades a pop-up dialog out, then takes its entry away; one that never stood goes at once and in silence. */
  private fecharPopup(entrada: EntradaSobreposicao | null, dialog: AnchoredDialogState | null, onEndAnim?: () => void): void {
    if (!entrada) return
    if (!dialog) {
      entrada.remover()
      return
    }
    dialog.exibir(false, {
      onAnimFinalizada: () => {
        entrada.remover()
        onEndAnim?.()
      },
    })
  }
}
