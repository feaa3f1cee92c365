import { TipoEscala } from '../../../accompaniment/escalas/TipoEscala'
import type { NumeroTecla } from '../../../foundation/unidades'
import { espelharDedo } from '../espelharDedo'
import { type Celula, criarPasso, inverterCelula, type TeclaEDedo } from '../NotaGeradora'
import { teclaDaTonica } from '../notas'
import { getListaNumDedos } from './dedosEscalas'
import type { EscalaMusical } from './EscalaMusical'

/** Fingers of a pair in the right hand, lower note first: thirds by the scale's own finger, sixths by the note's place. */
const DEDOS_TERCAS: readonly TeclaEDedo[] = [
  [1, 2],
  [1, 3],
  [2, 4],
  [3, 5],
  [3, 5],
]
const DEDOS_SEXTAS: readonly TeclaEDedo[] = [
  [1, 2],
  [1, 3],
  [1, 4],
  [2, 5],
]

/** The key so many steps above the tonic; the steps go on in every octave. */
function teclaDoGrau(tonica: NumeroTecla, intervalos: readonly number[], grau: number): NumeroTecla {
  const n = intervalos.length
  return tonica + 12 * Math.floor(grau / n) + (intervalos[((grau % n) + n) % n] ?? 0)
}

function segundaNota({ tipoEscala, tipoFormatoEscala }: EscalaMusical, tonica: NumeroTecla, grau: number): NumeroTecla {
  const { graus, semitons, semitonsCromatica } = tipoFormatoEscala.atributos
  const intervalos = TipoEscala.getIntervalosSemitons(tipoEscala)
  const deslocamento = tipoEscala === 'CROMATICA' ? semitonsCromatica : semitons
  return deslocamento === undefined ? teclaDoGrau(tonica, intervalos, grau + graus) : teclaDoGrau(tonica, intervalos, grau) + deslocamento
}

/** The scale upwards from its tonic, with or without the tonic above. */
export function gerarCelulaBaseEscala(escala: EscalaMusical, isRightHand: boolean, comOitava: boolean): Celula {
  const { tipoEscala, notaTonalidade, tipoFormatoEscala, isEmDuetos } = escala
  const intervalos = TipoEscala.getIntervalosSemitons(tipoEscala)
  const tonica = teclaDaTonica(notaTonalidade)
  const dedos = getListaNumDedos(tipoEscala, notaTonalidade, isRightHand)
  const quantas = intervalos.length + (comOitava ? 1 : 0)
  return Array.from({ length: quantas }, (_, grau) => {
    const opcoes = { isUltNotaOitava: grau === quantas - 1 }
    const primeira = teclaDoGrau(tonica, intervalos, grau)
    const dedo = dedos[grau] ?? 1
    if (!isEmDuetos) return criarPasso([[primeira, dedo]], opcoes)
    const segunda = segundaNota(escala, tonica, grau)
    const [polegar, outro] = (tipoFormatoEscala.isSexta
      ? DEDOS_SEXTAS[grau % DEDOS_SEXTAS.length]
      : DEDOS_TERCAS[(isRightHand ? dedo : espelharDedo(dedo)) - 1]) ?? [1, 2]
    // The thumb lies on the lower note in the right hand, on the upper one in the left.
    const isPolegarNaPrimeira = primeira < segunda === isRightHand
    return criarPasso(
      [
        [primeira, isPolegarNaPrimeira ? polegar : outro],
        [segunda, isPolegarNaPrimeira ? outro : polegar],
      ],
      opcoes,
    )
  })
}

/** Up to the tonic above and down again, so that the repetition meets the first note once. */
export function gerarCelulaSubindoEDescendo(escala: EscalaMusical, isRightHand: boolean): Celula {
  const subida = gerarCelulaBaseEscala(escala, isRightHand, false)
  const descida = inverterCelula(gerarCelulaBaseEscala(escala, isRightHand, true).slice(1))
  return [...subida, ...descida]
}
