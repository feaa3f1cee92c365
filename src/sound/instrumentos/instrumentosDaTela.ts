import { ligacao } from '../../foundation/Ligacoes'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import { RegiaoRegistro } from '../RegiaoRegistro'

/** The main screen, as the instrument dialogs use it: they open from many places, which know nothing of each other. */
export function telaPrincipal(): AccordionScreenNewState {
  const tela = ligacao('instance')()
  if (!tela) throw new Error('Instruments can be chosen only while there is one to play')
  return tela
}

/** The keyboard that plays a region, its layers included. */
export function getTecladoDaRegiao(regiao: RegiaoRegistro): TecladoPianoState | null {
  const tela = telaPrincipal()
  return RegiaoRegistro.isTecladoSecundario(regiao) ? tela.getTecladoPianoSecundarioNullable : tela.getTecladoNullable
}

/** The region of the second instrument that sounds together with a keyboard's own. */
export function getRegiaoCamada2(regiao: RegiaoRegistro): RegiaoRegistro {
  return RegiaoRegistro.isTecladoSecundario(regiao) ? 'TECLADO_SECUNDARIO_CAMADA_2' : 'TECLADO_CAMADA_2'
}
