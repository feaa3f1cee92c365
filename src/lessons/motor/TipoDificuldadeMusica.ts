import { Strings } from '../../texts/Strings'

/** How hard a song is to play, by its notes a second. */
export type TipoDificuldadeMusica = 'FACIL' | 'NORMAL' | 'DIFICIL'

export const TipoDificuldadeMusica = {
  getNomeUI: (tipo: TipoDificuldadeMusica): string =>
    ({ FACIL: Strings.labelFacil, NORMAL: Strings.labelNormal, DIFICIL: Strings.labelDificil })[tipo].toUpperCase(),
}
