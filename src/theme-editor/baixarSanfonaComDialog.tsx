import { DialogDownloadItensState } from '../sound/DialogDownloadItens'
import { Strings } from '../texts/Strings'
import type { Sanfona } from '../themes/Sanfona'
import { getUrlThumb } from './ItemGridDialogTemasV3'

/** Shows how the instrument comes along. False when the player has had enough. */
export function baixarSanfonaComDialog(sanfona: Sanfona): Promise<boolean> {
  return DialogDownloadItensState.baixar([sanfona], {
    categoria: Strings.labelGeralSanfona,
    construirFigura: () => <img src={getUrlThumb(sanfona)} alt="" style={{ width: 54, borderRadius: 4 }} />,
  })
}
