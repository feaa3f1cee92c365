/*
 * Shows the general settings as an anchored dialog with a menu on the left and a stack of pages on
 * the right. The state object holds the current page as a signal; the menu and the pages both
 * receive that state, and a change of page renders the dialog again. Sizes, margins and corners
 * depend on the kind of screen.
 */
import './DialogConfigGerais.css'
import { isTela7Mais, isTelaCelular6Mais } from '../foundation/dispositivo'
import { Images } from '../texts/Images'
import { AnimatedIndexedStack } from '../ui/AnimatedIndexedStack'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { FadingEdgeScrollView } from '../ui/FadingEdgeScrollView'
import { ImagemDeHolder } from '../ui/ImagemDeHolder'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { KEY_DIALOG_CONFIG_GERAIS as KEY } from './keyDialogConfigGerais'
import { MenuAjustes } from './MenuAjustes'
import { PAGINAS_AJUSTES } from './paginasAjustes'
import type { ServicosAjustes } from './ServicosAjustes'

const MARGEM_MENU = 10

/** Opens the settings, or closes them. Asked for a page while they show, they turn to it. */
export function exibirDialogConfigGerais(servicos: ServicosAjustes, idxPageInitial?: number): void {
  // Compared with undefined because page 0 is a valid request. Without a page, the call goes on to
  // exibirDialog even while the dialog is open.
  const aberta = servicos.dialogs.getDialog(KEY)
  if (aberta && idxPageInitial !== undefined) {
    aberta.setPage(idxPageInitial)
    return
  }
  void servicos.dialogs.exibirDialog(true, KEY, {
    getWidgetBuilder: construirDialog(DialogConfigGeraisWidget, () => new DialogConfigGeraisState(servicos, idxPageInitial)),
  })
}

function DialogConfigGeraisWidget({ state }: { state: DialogConfigGeraisState }) {
  const isTablet = isTela7Mais()
  const size = state.servicos.getSizeDialog()
  // A share of the dialog's width: of 1000 pixels the menu gets 240 or 260.
  const larguraMenu = Math.round(size.width * (isTelaCelular6Mais() ? 0.24 : 0.26))
  // Reading the signal's value here subscribes the widget, so setPage is enough to redraw it.
  const indice = state.vnPage.value
  // A page's indice is its own number, while posicao is its place in the list, which title and
  // stack use. An unknown number gives -1: the title is then undefined and the stack falls back to
  // place 0.
  const posicao = PAGINAS_AJUSTES.findIndex(p => p.indice === indice)
  const alturaTit = isTablet ? 46 : 40
  const margemPagina = isTelaCelular6Mais() ? 20 : 14
  // A page not yet visited leaves false in its place, so the positions in the stack still match
  // the list. The set behind isVista is no signal; this works because setPage adds to it before it
  // changes vnPage.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={PAGINAS_AJUSTES[posicao]?.getTitulo()}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700, fontFamily: 'FonteGeralPianoKorvel' }}
      alturaTit={alturaTit}
      titMainAxisAlignment="center"
      size={size}
      paddingDialog={{ left: MARGEM_MENU, top: isTablet ? 8 : 4, right: isTablet ? 12 : 0, bottom: isTablet ? 12 : 0 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      corBgOutside={isTablet ? 0x98000000 : null}
      customBorderRadius={isTablet ? 30 : 0}
      exibirBtnFechar
      bloquearToquesAnimAbertura
      onFimAnimAbertura={() => state.onAberta()}
      onFechar={() => state.onFechar()}
      isDialogEncobreBannerPC
      permitirLowBudgetOtimizacoes
      widgetExtra={
        <span class="ajustes__marca" style={{ top: isTablet ? 8 : 4, height: alturaTit }}>
          <ImagemDeHolder ih={Images.logoPianoZefraBrandMeioApp3} />
        </span>
      }
    >
      <div class={`ajustes${isTablet ? ' ajustes--solta' : ''}`}>
        <FadingEdgeScrollView style={{ flex: 'none', width: larguraMenu }}>
          <MenuAjustes state={state} />
        </FadingEdgeScrollView>
        <div class="ajustes__paginas">
          <AnimatedIndexedStack
            index={Math.max(0, posicao)}
            duracao={50}
            pages={PAGINAS_AJUSTES.map(
              ({ indice: i, Vista }) =>
                state.isVista(i) && (
                  <FadingEdgeScrollView style={{ height: '100%' }}>
                    <div class="ajustes__pagina" style={{ paddingInline: margemPagina }}>
                      <Vista dialog={state} />
                    </div>
                  </FadingEdgeScrollView>
                ),
            )}
          />
        </div>
      </div>
    </DialogAncoradaWidget>
  )
}
