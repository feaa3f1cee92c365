import { Strings } from '../../texts/Strings'

/** In which order the arpeggiator plays the held keys. Settings store the member's name. */
export const TIPOS_DIRECAO_ARPEJADOR = ['PARA_CIMA', 'PARA_BAIXO', 'PARA_CIMA_E_PARA_BAIXO', 'ALEATORIO', 'COMO_TOCADAS'] as const

type Direcao = (typeof TIPOS_DIRECAO_ARPEJADOR)[number]

export type TipoDirecaoArpejador = Direcao

export const TipoDirecaoArpejador = {
  getNomeUI: (direcao: Direcao): string =>
    ({
      PARA_CIMA: Strings.ordemCimaArpejador,
      PARA_BAIXO: Strings.ordemBaixoArpejador,
      PARA_CIMA_E_PARA_BAIXO: Strings.ordemCimaBaixoArpejador,
      ALEATORIO: Strings.ordemAleatoriaArpejador,
      COMO_TOCADAS: Strings.ordemComoTocadasArpejador,
    })[direcao],
}
