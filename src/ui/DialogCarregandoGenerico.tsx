/*
 * Draws the loading dialog that the layout manager holds: a title, a centre and up to two buttons,
 * in the middle of the screen. The options object carries both looks and callbacks. The widget
 * creates a state around it and publishes that state through chave, by which the owner can move
 * the progress bar or ask for a redraw. The state picks the centre content and handles taps
 * outside, while the button taps go straight to the owner's callbacks.
 */
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { ColorsRes } from '../foundation/ColorsRes'
import type { Tamanho } from '../foundation/geometria'
import type { ImageHolder } from '../foundation/ImageHolder'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { type AnchoredDialogState, AnchoredDialogWidget } from './AnchoredDialog'
import { ChaveEstado } from './ChaveEstado'
import { useEstadoVivo } from './useEstado'
import './DialogCarregandoGenerico.css'
import type { Margens } from './estilos'
import { LinearProgressIndicatorDownloadWidget } from './LinearProgressIndicatorDownload'
import { ListTileVKWidget } from './ListTileVK'
import { QualDialogPropositosGerais } from './QualDialogPropositosGerais'
import { SanfoninhaWidget } from './Sanfoninha'
import { layoutDialogs } from './servicosDialogs'
import { TipoEstiloDialogCarregando } from './TipoEstiloDialogCarregando'

export interface DialogCarregandoGenericoOpcoes {
  titulo?: string | null
  /** Background image behind the dialog. */
  ihBgSS?: ImageHolder | null
  /**
   * Left out or null, it becomes 30 with a title and 0 without one.
   */
  alturaTit?: number | null
  /**
   * Left out or null, the dialog is 350 by 200.
   */
  sizeDialog?: Tamanho | null
  padding?: Margens | null
  /** Null: a progress bar that follows `vnProgress`. */
  tipoEstilo?: TipoEstiloDialogCarregando | null
  customWidgetCentro?: ComponentChild
  /**
   * Wins over customWidgetCentro, which in turn wins over tipoEstilo.
   */
  builderCustomWidgetCentro?: () => ComponentChild
  exibirBtnCancelar?: boolean
  onTapCancelar?: () => void
  exibirBtnOk?: boolean
  customTxtBtnOk?: string | null
  /**
   * Replaces the whole OK button, so customTxtBtnOk and onTapOk have no effect on it. It still
   * shows only when exibirBtnOk is set.
   */
  customBtnOk?: ComponentChild
  onTapOk?: () => void
  enableCloseOnTapOutside?: boolean
  onTapOutsideFechar?: () => void
  permitirFecharComBtnVoltar?: boolean
  /** The opening or closing animation has ended. */
  onEndAnim?: () => void
  onDispose?: () => void
  qualDialog?: QualDialogPropositosGerais
  /** Receives the dialog's view and returns the one to show instead. */
  onBuildDialog?: (vista: ComponentChild) => ComponentChild
}

/** The dialog in the layout manager's single loading slot. Its buttons only tell its owner, who closes it. */
export class DialogCarregandoGenericoState {
  /** Value of the progress bar, 0 to 1. */
  readonly vnProgress = signal(0)
  /**
   * The widget reads this while it renders, so raising the number is what makes it draw again.
   */
  readonly vnRevisao = signal(0)
  readonly kAnchoredDialog = new ChaveEstado<AnchoredDialogState>('kAnchoredDialog carregando generico')

  constructor(readonly widget: DialogCarregandoGenericoOpcoes) {}

  get qualDialog(): QualDialogPropositosGerais {
    return this.widget.qualDialog ?? QualDialogPropositosGerais.OUTROS
  }

  initState(): void {
    // Starts the opening animation of the anchored box, which is reached through its key; if the
    // key has no state yet, nothing happens.
    this.kAnchoredDialog.currentState?.exibir(true, { onAnimFinalizada: this.widget.onEndAnim })
  }

  dispose(): void {
    this.widget.onDispose?.()
  }

  callSetState(): void {
    this.vnRevisao.value++
  }

  onTapOutside(): void {
    const { enableCloseOnTapOutside, onTapOutsideFechar } = this.widget
    if (!enableCloseOnTapOutside) return
    // The owner's callback below runs at once, while the layout manager is told to hide the dialog
    // 300 ms later. The manager is looked up when the timer fires, so one that is gone by then
    // causes no error.
    setTimeout(() => layoutDialogs()?.exibirDialogCarregando(false), 300)
    onTapOutsideFechar?.()
  }

  getWidgetCarregando(): ComponentChild {
    // The default replaces undefined only. An explicit null stays null, passes the INDETERMINADO
    // test below and reaches the progress bar.
    const { builderCustomWidgetCentro, customWidgetCentro, tipoEstilo = TipoEstiloDialogCarregando.INDETERMINADO } = this.widget
    if (builderCustomWidgetCentro) return builderCustomWidgetCentro()
    if (customWidgetCentro) return customWidgetCentro
    if (tipoEstilo === TipoEstiloDialogCarregando.INDETERMINADO) return <SanfoninhaWidget tamanho={60} animado />
    return (
      <div class="dialog-carregando__barra">
        <LinearProgressIndicatorDownloadWidget vnProgress={this.vnProgress} />
      </div>
    )
  }
}

interface Props {
  chave: ChaveEstado<DialogCarregandoGenericoState>
  opcoes: DialogCarregandoGenericoOpcoes
}

export function DialogCarregandoGenericoWidget({ chave, opcoes }: Props) {
  const state = useEstadoVivo(() => new DialogCarregandoGenericoState(opcoes), chave)
  // The bare read has a purpose: it subscribes this component to the signal, and without it
  // callSetState would redraw nothing.
  state.vnRevisao.value

  const { titulo, sizeDialog, exibirBtnCancelar, exibirBtnOk } = opcoes
  // Reading the signal here makes the dialog follow the screen size. A screen of 800 by 600 puts
  // the anchor at 400, 300.
  const { largura, altura } = vnTamanhoTela.value
  const { width, height } = sizeDialog ?? { width: 350, height: 200 }
  const vista = (
    <AnchoredDialogWidget
      chave={state.kAnchoredDialog}
      posAbsAncora={{ x: largura / 2, y: altura / 2 }}
      largura={width}
      altura={height}
      titulo={titulo ?? null}
      rotulo={Strings.labelGeralCarregando}
      alturaTit={opcoes.alturaTit ?? (titulo ? 30 : 0)}
      initialIhImgBg={opcoes.ihBgSS ?? null}
      paddingTit={opcoes.padding ?? null}
      bloquearToquesFora
      isDialogEncobreBannerPC
      enableCloseOnTapOutside={opcoes.enableCloseOnTapOutside ?? false}
      corSombraGlow={ColorsRes.glowBrancoDialogBlurred}
      corBgOutside={ColorsRes.corBgOutsideDialogBlurred}
      onTapOutside={() => state.onTapOutside()}
    >
      <div class="dialog-carregando__centro">{state.getWidgetCarregando()}</div>
      {(exibirBtnCancelar || exibirBtnOk) && (
        <div class="dialog-carregando__botoes">
          {exibirBtnCancelar && (
            <ListTileVKWidget tit={Strings.btnCancelarGeral} setAparenciaRoundedBtn onTapTile={() => opcoes.onTapCancelar?.()} />
          )}
          {exibirBtnOk &&
            (opcoes.customBtnOk ?? (
              <ListTileVKWidget
                tit={opcoes.customTxtBtnOk ?? Strings.btnOkGeral}
                fontWeight={600}
                setAparenciaRoundedBtn
                onTapTile={() => opcoes.onTapOk?.()}
              />
            ))}
        </div>
      )}
    </AnchoredDialogWidget>
  )
  // The owner's wrapper gets the finished view, so it can surround it or leave it out.
  return <>{opcoes.onBuildDialog ? opcoes.onBuildDialog(vista) : vista}</>
}
