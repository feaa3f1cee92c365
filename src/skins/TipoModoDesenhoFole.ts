import { Strings } from '../texts/Strings'

/** How a drawing lies on the bellows: along the folds, or precisely as it is. */
export type TipoModoDesenhoFole = 'SEGUIR_DOBRAS' | 'PRECISO'
export const TipoModoDesenhoFole = {
  values: ['SEGUIR_DOBRAS', 'PRECISO'] as readonly TipoModoDesenhoFole[],
  getNomeUI: (tipo: TipoModoDesenhoFole): string =>
    tipo === 'SEGUIR_DOBRAS' ? Strings.tipoModoDesenhoFoleSeguirDobras : Strings.tipoModoDesenhoFolePreciso,
}
