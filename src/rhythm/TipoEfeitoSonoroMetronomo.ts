import type { Strings } from '../texts/Strings'

/** The metronome's click sounds: text key and beginning of the file names, in the order of the list. */
export const EFEITOS_SONOROS_METRONOMO = {
  BlocoSonoro1: ['efeitoMetrBlocoSonoro1', 'bloco_sonoro_1'],
  BlocoSonoro2: ['efeitoMetrBlocoSonoro2', 'bloco_sonoro_2'],
  Baqueta: ['efeitoMetrBaqueta', 'baqueta'],
  Chimbal: ['efeitoMetrChimbal', 'chimbal'],
  Chocalho: ['efeitoMetrChocalho', 'chocalho'],
  Classico: ['efeitoMetrClassico', 'classico'],
  Drumkit1: ['efeitoMetrDrumkit1', 'drumkit_1'],
  Drumkit2: ['efeitoMetrDrumkit2', 'drumkit_2'],
  Eletronico: ['efeitoMetrEletronico', 'eletronic'],
  Madeira: ['efeitoMetrMadeira', 'madeira'],
  Palmas: ['efeitoMetrPalmas', 'palmas'],
  Sino1: ['efeitoMetrSino1', 'sino_1'],
  Sino2: ['efeitoMetrSino2', 'sino_2'],
  Tom: ['efeitoMetrTom', 'tom'],
  Silencioso: ['efeitoMetrSilencioso', ''],
} as const satisfies Record<string, readonly [texto: keyof typeof Strings, arquivo: string]>

export type TipoEfeitoSonoroMetronomo = keyof typeof EFEITOS_SONOROS_METRONOMO

export const TipoEfeitoSonoroMetronomo = {
  values: Object.keys(EFEITOS_SONOROS_METRONOMO) as readonly TipoEfeitoSonoroMetronomo[],

  /** Recordings name the sound; a name that is none can't be played. */
  fromString(nome: string): TipoEfeitoSonoroMetronomo {
    if (!Object.hasOwn(EFEITOS_SONOROS_METRONOMO, nome)) throw new Error(`The metronome has no sound "${nome}"`)
    return nome as TipoEfeitoSonoroMetronomo
  },
}
