/*
 * Gives each kind of lesson its icon, its plural and singular names and the word for "next" that
 * agrees with it. The tuple of keys yields the union type, a record keyed by that type holds the
 * entries, and the exported object, which shares the type's name, looks them up. No state is kept
 * between calls.
 */
import type { ImageHolder } from '../../foundation/ImageHolder'
import { Images } from '../../texts/Images'
import { Strings } from '../../texts/Strings'

const TIPOS_MODALIDADE_GLOBAL = ['EXERCICIOS_AGILIDADE', 'ESCALAS', 'MUSICAS', 'ACORDES'] as const

/** The four kinds of lesson. */
export type TipoModalidadeGlobal = (typeof TIPOS_MODALIDADE_GLOBAL)[number]

interface Rotulos {
  readonly icone: () => ImageHolder
  readonly plural: () => string
  readonly singular: () => string
  readonly proximo: () => string
}

/**
 * The Record type makes the compiler demand an entry for a kind added to the tuple. Entries are
 * functions, so Strings and Images are read at each call and not once when the module loads.
 */
const ROTULOS: Readonly<Record<TipoModalidadeGlobal, Rotulos>> = {
  EXERCICIOS_AGILIDADE: {
    icone: () => Images.icnExerciciosAgilidadeLicoes,
    plural: () => Strings.nomeModalidadeGlobalExerciciosCurto,
    singular: () => Strings.labelExercicio,
    proximo: () => Strings.labelProximo,
  },
  ESCALAS: {
    icone: () => Images.icnEscalasLicoes,
    plural: () => Strings.nomeModalidadeGlobalEscalasCurto,
    singular: () => Strings.labelEscalaMusical,
    proximo: () => Strings.labelProxima,
  },
  MUSICAS: {
    icone: () => Images.icnMusicasLicoes,
    plural: () => Strings.nomeModalidadeGlobalMusicasCurto,
    singular: () => Strings.labelMusica,
    proximo: () => Strings.labelProxima,
  },
  ACORDES: {
    icone: () => Images.icnAcordesLicoes4,
    plural: () => Strings.nomeModalidadeGlobalAcordesCurto,
    singular: () => Strings.labelAcorde,
    proximo: () => Strings.labelProximo,
  },
}

export const TipoModalidadeGlobal = {
  getIhIcn: (tipo: TipoModalidadeGlobal): ImageHolder => ROTULOS[tipo].icone(),
  // The plural is the default, so a caller that wants "one of these" must pass isPlural: false.
  getNomeUI: (tipo: TipoModalidadeGlobal, { isPlural = true }: { isPlural?: boolean } = {}): string =>
    isPlural ? ROTULOS[tipo].plural() : ROTULOS[tipo].singular(),
  /** "Next", in the gender of the kind's name. */
  getLabelProximoProxima: (tipo: TipoModalidadeGlobal): string => ROTULOS[tipo].proximo(),
}
