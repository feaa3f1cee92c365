import { Strings } from '../texts/Strings'

/** Turns the names on the keys, for a device that lies or stands another way. Settings store the member's name. */
export const TIPOS_ROTACAO_NOTAS = ['DESLIGADO', 'ESQ', 'DIR', 'CIMA', 'AUTOMATICO'] as const

type Rotacao = (typeof TIPOS_ROTACAO_NOTAS)[number]

/** How the device is held; `AUTOMATICO` follows it. */
export type OrientacaoDispositivo = 'RETRATO' | 'RETRATO_INVERTIDO' | 'PAISAGEM'

const ANGULOS = { ESQ: 90, DIR: -90, CIMA: 180 } as const

export type TipoRotacaoNotas = Rotacao

export const TipoRotacaoNotas = {
  temRotacaoAtiva: (rotacao: Rotacao, orientacao: OrientacaoDispositivo): boolean =>
    rotacao === 'AUTOMATICO' ? orientacao !== 'PAISAGEM' : rotacao !== 'DESLIGADO',

  /** Degrees, clockwise. */
  getAnguloRotacaoAtual(rotacao: Rotacao, orientacao: OrientacaoDispositivo): number {
    if (!TipoRotacaoNotas.temRotacaoAtiva(rotacao, orientacao) || rotacao === 'DESLIGADO') return 0
    if (rotacao === 'AUTOMATICO') return orientacao === 'RETRATO' ? -90 : 90
    return ANGULOS[rotacao]
  },

  getShortNomeUIRadio(rotacao: Rotacao): string | null {
    return {
      DESLIGADO: () => Strings.labelDesligadoUltraCompact,
      ESQ: () => Strings.labelEsq,
      DIR: () => Strings.labelDir,
      CIMA: () => Strings.labelCima,
      AUTOMATICO: () => null,
    }[rotacao]()
  },

  /** The two runs of the automatic choice, the second one small; null for the others. */
  getShortNomeUIRadioTxtEstilizado(rotacao: Rotacao): readonly { texto: string; tamanho: number | null }[] | null {
    if (rotacao !== 'AUTOMATICO') return null
    return [
      { texto: Strings.labelAuto.toUpperCase(), tamanho: null },
      { texto: `\n(${Strings.labelGiroscopioCompat.toUpperCase()})`, tamanho: 10 },
    ]
  },
}
