import { Strings } from '../texts/Strings'

/** The bass systems in the order in which settings count them. */
export const TIPOS_SISTEMA_BAIXARIA = [
  'STRADELLA',
  'FREEBASS_MINOR_3RD',
  'FREEBASS_BAJAN',
  'FREEBASS_5TH',
  'FREEBASS_N_EUROPE',
  'FREEBASS_FINNISH',
] as const

type Sistema = (typeof TIPOS_SISTEMA_BAIXARIA)[number]
export type TipoSistemaBaixaria = Sistema

export const TipoSistemaBaixaria = {
  /** Single notes in place of basses and chords. */
  isFreeBass: (sistema: Sistema): boolean => sistema !== 'STRADELLA',
  getNomeUI: (sistema: Sistema): string =>
    ({
      STRADELLA: Strings.nomeUIStradellaDialogEscolher,
      FREEBASS_MINOR_3RD: 'Minor 3rd or C-System',
      FREEBASS_BAJAN: 'Bajan or B-System (Russian System)',
      FREEBASS_5TH: 'Fifth',
      FREEBASS_N_EUROPE: 'North Europe',
      FREEBASS_FINNISH: 'Finnish',
    })[sistema],
}
