import type { TipoModoPlay } from '../sound/TipoModoPlay'
import type { TipoModoTeclado } from '../sound/TipoModoTeclado'
import { Strings } from '../texts/Strings'

interface ModoPlay {
  /** The lower keyboard; the right one side by side. */
  readonly primario: TipoModoTeclado
  /** The upper keyboard; the left one side by side. Null while there is only one. */
  readonly secundario: TipoModoTeclado | null
  readonly titulo: () => string
}

/** What each play mode makes of the two keyboards. */
export const MODOS_PLAY: Readonly<Record<TipoModoPlay, ModoPlay>> = {
  MODO_1_ROW_TECLAS: { primario: 'MODO_TECLAS', secundario: null, titulo: () => Strings.modoPlaySomenteTeclado },
  MODO_1_ROW_ACODES: { primario: 'MODO_ACORDES', secundario: null, titulo: () => Strings.modoPlaySomenteAcordes },
  MODO_2_ROWS_TECLA_TECLA: { primario: 'MODO_TECLAS', secundario: 'MODO_TECLAS', titulo: () => Strings.modoPlay2TecladosCimaBaixo },
  MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE: { primario: 'MODO_TECLAS', secundario: 'MODO_TECLAS', titulo: () => Strings.modoPlaySideBySide },
  MODO_2_ROWS_ACORDESCIMA_TECLASBAIXO: {
    primario: 'MODO_TECLAS',
    secundario: 'MODO_ACORDES',
    titulo: () => Strings.modoPlayAcordesCimaTecladoBaixo,
  },
  MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA: {
    primario: 'MODO_ACORDES',
    secundario: 'MODO_TECLAS',
    titulo: () => Strings.modoPlayAcordesBaixoTecladoCima,
  },
}

export function getTitDialogModosPlay(modo: TipoModoPlay): string {
  return MODOS_PLAY[modo].titulo()
}

export function isModoComAcordes(modo: TipoModoPlay): boolean {
  const { primario, secundario } = MODOS_PLAY[modo]
  return primario === 'MODO_ACORDES' || secundario === 'MODO_ACORDES'
}
