/*
 * Builds the view of simple dialogs: it fills in defaults for what the caller left out and passes
 * the result to the anchored dialog widget. The same options then go on to Conteudo, which lays
 * out the centre and the button row, and to Centro, which picks the caller's view, a loading
 * indicator or an error text. Taps on the standard buttons and the closing of the dialog are
 * reported through the callbacks in the options.
 */
import { signal } from '@preact/signals'
import type { ComponentChild, VNode } from 'preact'
import { useState } from 'preact/hooks'
import type { Tamanho } from '../foundation/geometria'
import { UtilA } from '../foundation/UtilA'
import type { Cor, Milissegundos } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import type { ChaveEstado } from './ChaveEstado'
import { type DialogAncoradaState, DialogAncoradaWidget } from './DialogAncorada'
import './DialogGenericaPerf.css'
import { type AlinhamentoEixo, eixoCss, type Margens, type Raios } from './estilos'
import { LinearProgressIndicatorDownloadWidget } from './LinearProgressIndicatorDownload'
import { ListTileVKWidget } from './ListTileVK'
import type { AncoraDialog } from './OpcoesDialogAncorada'
import { SanfoninhaWidget } from './Sanfoninha'
import { TipoEstiloDialogCarregando } from './TipoEstiloDialogCarregando'
import { TipoLadoDialog } from './TipoLadoDialog'

export interface OpcoesDialogGenerica {
  size?: Tamanho
  /**
   * Absent: 32 or 30 with a title, by screen size, and 0 without one. An empty title counts as
   * none.
   */
  titAltura?: number
  titColor?: Cor
  titCrossAxisAlignment?: AlinhamentoEixo
  paddingDialog?: Margens
  customBorderRadius?: Raios
  corBgDialog?: Cor
  corBordas?: Cor
  permitirLowBudgetOtimizacoes?: boolean
  /** Absent: the dialog stands in the middle of the screen. */
  stateWidgetAncorado?: AncoraDialog | null
  ladoAncoradoDialog?: TipoLadoDialog
  exibirArrow?: boolean
  exibirBtnFechar?: boolean
  timeout?: Milissegundos | null
  onFechar?: () => void
  /**
   * A falsy value such as null counts as absent, and the centre falls back to tipoEstilo.
   */
  customWidgetCentro?: ComponentChild
  /** Loading indicator when there is no centre view; null is a progress bar. */
  tipoEstilo?: TipoEstiloDialogCarregando | null
  /**
   * Without this and exibirBtnOk the whole button row is left out, even when custom buttons are
   * given.
   */
  exibirBtnCancelar?: boolean
  exibirBtnOk?: boolean
  /**
   * Takes the place of the standard button together with its tap handler: onTapCancelar is not
   * called for a custom button, which must handle its own taps.
   */
  customBtnCancelar?: ComponentChild
  customBtnOk?: ComponentChild
  /**
   * Read only by the standard OK button, as is corBtnOk; with customBtnOk neither has an effect.
   */
  customTxtBtnOk?: string
  corBtnOk?: Cor
  /** The buttons close nothing: that is the caller's business. */
  onTapCancelar?: () => void
  onTapOk?: () => void
  btnsCrossAxisAlignment?: AlinhamentoEixo
}

export const DialogGenericaPerf = {
  /** The view of a message dialog: a title, a centre and up to two buttons. */
  instanciarDialog(
    enableCloseOnTapOutside: boolean,
    chave: ChaveEstado<DialogAncoradaState>,
    keyDialog: string,
    permitirFecharComBtnVoltar: boolean,
    titulo: string | null,
    opcoes: OpcoesDialogGenerica = {},
  ): VNode {
    // Chooses the fallback size: without opcoes.size a large screen gets 342 × 242 and a smaller
    // one 312 × 212.
    const grande = UtilA.isTela7Mais()
    // Needed only without an anchor widget: the dialog is then placed at the midpoint, so an 800 ×
    // 600 screen gives x 400 and y 300. With an anchor the position is passed as null, so the two
    // never compete.
    const { largura, altura } = vnTamanhoTela.value
    const { stateWidgetAncorado, titColor } = opcoes
    return (
      <DialogAncoradaWidget
        chave={chave}
        keyDialog={keyDialog}
        titulo={titulo || null}
        size={opcoes.size ?? (grande ? { width: 342, height: 242 } : { width: 312, height: 212 })}
        alturaTit={opcoes.titAltura ?? (titulo ? (grande ? 32 : 30) : 0)}
        titTextStyle={titColor === undefined ? null : { color: titColor }}
        titCrossAxisAlignment={opcoes.titCrossAxisAlignment ?? null}
        paddingDialog={opcoes.paddingDialog ?? null}
        customBorderRadius={opcoes.customBorderRadius ?? 30}
        corBgDialog={opcoes.corBgDialog ?? null}
        corBordas={opcoes.corBordas ?? null}
        permitirLowBudgetOtimizacoes={opcoes.permitirLowBudgetOtimizacoes ?? true}
        stateWidgetAncorado={stateWidgetAncorado ?? null}
        posAbsAncora={stateWidgetAncorado ? null : { x: largura / 2, y: altura / 2 }}
        ladoAncoradoDialog={opcoes.ladoAncoradoDialog ?? TipoLadoDialog.CENTRO}
        exibirArrow={opcoes.exibirArrow ?? false}
        exibirBtnFechar={opcoes.exibirBtnFechar ?? false}
        enableCloseOnTapOutside={enableCloseOnTapOutside}
        permitirFecharComBtnVoltar={permitirFecharComBtnVoltar}
        timeout={opcoes.timeout ?? null}
        onFechar={() => opcoes.onFechar?.()}
      >
        <Conteudo {...opcoes} />
      </DialogAncoradaWidget>
    )
  },
}

function Conteudo(opcoes: OpcoesDialogGenerica) {
  const { exibirBtnCancelar, exibirBtnOk, btnsCrossAxisAlignment = 'center' } = opcoes
  return (
    <div class="dialog-generica">
      <div class="dialog-generica__centro">
        <Centro {...opcoes} />
      </div>
      {(exibirBtnCancelar || exibirBtnOk) && (
        <div class="dialog-generica__botoes" style={{ justifyContent: eixoCss(btnsCrossAxisAlignment) }}>
          {exibirBtnCancelar &&
            (opcoes.customBtnCancelar ?? (
              <div class="dialog-generica__flexivel">
                <ListTileVKWidget
                  tit={Strings.btnCancelarGeral}
                  fontFamily="FonteGeralPianoKorvel"
                  setAparenciaRoundedBtn
                  onTapTile={() => opcoes.onTapCancelar?.()}
                />
              </div>
            ))}
          {exibirBtnOk &&
            (opcoes.customBtnOk ?? (
              <div class="dialog-generica__flexivel">
                <ListTileVKWidget
                  tit={opcoes.customTxtBtnOk ?? Strings.btnOkGeral}
                  fontFamily="FonteGeralPianoKorvel"
                  fontWeight={600}
                  btnFillColor={opcoes.corBtnOk}
                  setAparenciaRoundedBtn
                  onTapTile={() => opcoes.onTapOk?.()}
                />
              </div>
            ))}
        </div>
      )}
    </div>
  )
}

function Centro({ customWidgetCentro, tipoEstilo }: OpcoesDialogGenerica) {
  // The initialiser runs once per mount, so the bar keeps the same signal across renders. The hook
  // must stand above the early returns, because hooks have to run in the same order on every
  // render.
  const [vnProgress] = useState(() => signal(0))
  if (customWidgetCentro) return <>{customWidgetCentro}</>
  // undefined and null differ here: undefined means that nothing was chosen and shows the error
  // text, while null goes on to the progress bar at the end.
  if (tipoEstilo === undefined)
    return <div style={{ background: '#fff', color: '#f44336', fontSize: '16px' }}>ERRO: NAO COLOCADO WIDGET</div>
  if (tipoEstilo === TipoEstiloDialogCarregando.INDETERMINADO) return <SanfoninhaWidget tamanho={60} animado />
  return (
    <div style={{ width: '100%', height: '30px' }}>
      <LinearProgressIndicatorDownloadWidget vnProgress={vnProgress} />
    </div>
  )
}
