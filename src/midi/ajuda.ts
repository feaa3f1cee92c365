import { DialogTipPerfState } from '../ui/DialogTipPerf'
import type { IconHolder } from '../ui/IconHolder'
import { ListTileVKHelpBtnWidget } from '../ui/ListTileVKHelpBtn'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'

/** A question mark that explains its row. */
export const ajuda = (idTip: string, texto: string): IconHolder =>
  ListTileVKHelpBtnWidget.toIconHolder((_, botao) =>
    DialogTipPerfState.exibir(idTip, texto, { widgetAncora: botao, largura: 320, ladoAncoradoDialog: TipoLadoDialog.CIMA }),
  )
