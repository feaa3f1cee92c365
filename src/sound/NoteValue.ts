/** Tracks that a recorder keeps; notes lie on the first two. */
const TRACK_IDS = { TECLADO: 0, BAIXOS: 1, FOLE: 3, METRONOMO: 4 } as const
export type TipoTrack = keyof typeof TRACK_IDS

const campo = (texto: string, indice: number, padrao: number): number => {
  const parte = texto.split('_')[indice]
  return parte !== undefined && /^-?\d+$/.test(parte) ? Number(parte) : padrao
}

/** The text that ties a recorded note-on to its note-off: track, button, press, and a mark for the second keyboard. */
export const NoteValue = {
  gerar: (tipoTrack: TipoTrack, numeroBotao: number, tagPressao: number, isTecladoSecundario: boolean | null = null): string =>
    `${TRACK_IDS[tipoTrack]}_${numeroBotao}_${tagPressao}${isTecladoSecundario ? '_2' : ''}`,
  extrairTrackId: (noteValue: string): number => campo(noteValue, 0, -1),
  extrairNumeroBotao: (noteValue: string): number => campo(noteValue, 1, -999),
  extrairStreamId: (noteValue: string): number => campo(noteValue, 2, -1),
  extrairIsTecladoSecundario: (noteValue: string): boolean | null =>
    noteValue.split('_').length < 4 ? null : campo(noteValue, 3, -1) === 2,
} as const
