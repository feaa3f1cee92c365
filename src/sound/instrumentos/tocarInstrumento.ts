import type { Milissegundos } from '../../foundation/unidades'
import type { RegiaoRegistro } from '../RegiaoRegistro'
import type { Registro } from '../Registro'
import { telaPrincipal } from './instrumentosDaTela'

const PAUSA_MESMO_TOQUE: Milissegundos = 1000

let ultimo: { registro: string; regiao: RegiaoRegistro; quando: Milissegundos } | null = null

/**
 * A tap on an instrument: it plays in the region, if need be after a download. A second tap on the same one right afterwards is a
 * tremble of the finger; a tap on another one, or back, is a new wish.
 */
export async function tocarInstrumento(registro: Registro, regiao: RegiaoRegistro): Promise<void> {
  const quando = performance.now()
  if (ultimo?.registro === registro.id && ultimo.regiao === regiao && quando - ultimo.quando < PAUSA_MESMO_TOQUE) return
  ultimo = { registro: registro.id, regiao, quando }
  await telaPrincipal().gerenciadorAudio.handleOnTapInstrumentoPianoKorvel(false, registro, regiao)
}
