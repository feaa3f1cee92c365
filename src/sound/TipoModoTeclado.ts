import { Strings } from '../texts/Strings'

type Modo = 'MODO_TECLAS' | 'MODO_ACORDES'

/** A piano keyboard plays keys, or shows the chord keyboard over them. */
export type TipoModoTeclado = Modo

export const TipoModoTeclado = {
  getNomeTecladoUI: (modo: Modo): string => (modo === 'MODO_TECLAS' ? Strings.labelTecladoUsoGeral : Strings.labelAcordes),
}
