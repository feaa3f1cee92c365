import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { Strings } from '../../texts/Strings'
import { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import { TipoLadoModoTecladoTeclas } from '../TipoLadoModoTecladoTeclas'
import { TipoModoPlay } from '../TipoModoPlay'
import { TipoModoTeclado } from '../TipoModoTeclado'

interface QualTeclado {
  modoPlay: TipoModoPlay
  isPrimario: boolean
  /** 1 is the keyboard's own instrument; further ones sound along. */
  numInstrumento: number
}

/** "KEYBOARD", and below it which one and which instrument of it, where there are several: "(TOP - INSTR. 2)". */
export function tituloCanalTeclado(
  teclado: TecladoPianoState,
  { modoPlay, isPrimario, numInstrumento }: QualTeclado,
): TextoEstilizadoHolder[] {
  const nome = new TextoEstilizadoHolder(TipoModoTeclado.getNomeTecladoUI(teclado.vnModoTeclado.value).toUpperCase())
  const detalhes: string[] = []
  if (TipoModoPlay.isModo2RowsQualquer(modoPlay))
    detalhes.push(TipoLadoModoTecladoTeclas.getNomeUIShort(TipoLadoModoTecladoTeclas.inferirTipoLado(isPrimario, modoPlay)).toUpperCase())
  if (numInstrumento > 1) detalhes.push(`${Strings.labelInstrumentosSigla} ${numInstrumento}`)
  if (detalhes.length === 0) return [nome]
  return [nome, new TextoEstilizadoHolder(`\n(${detalhes.join(' - ')})`, { fontSize: 9, height: 1, color: 0xffd2d2d2 })]
}
