/*
 * Builds the options that stretch a dialog over the screen, centred on its middle. The size is
 * read through value, so a component calling this while rendering follows a resize.
 */
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'

/** Makes a dialog cover the whole screen, without a frame. */
export function emTelaCheia() {
  const { largura, altura } = vnTamanhoTela.value
  return {
    size: { width: largura, height: altura },
    posAbsAncora: { x: largura / 2, y: altura / 2 },
    ladoAncoradoDialog: TipoLadoDialog.CENTRO,
    paddingDialog: 0,
    alturaTit: 0,
    customBorderRadius: 0,
    corBordas: 0,
    ocultarSombra: true,
    isDialogEncobreBannerPC: true,
    permitirFecharComBtnVoltar: false,
  }
}
