import type { Preference } from '../foundation/Preference'

/** The settings that every sounding surface has. */
export interface PreferencesHolder {
  readonly prefExibirNotas: Preference<boolean>
  readonly prefExibirOitavaNotas: Preference<boolean>
  readonly prefRealcarBotoesPress: Preference<boolean>
  /** ARGB. */
  readonly prefCorRealce: Preference<number>
  readonly prefExibirBaloes: Preference<boolean>
  /** Release fade in milliseconds; −1 uses the register's own. */
  readonly prefSustain: Preference<number>
  /** Index of a `TipoVibracao`. */
  readonly prefTipoVibracao: Preference<number>
  /** Name of a `TipoNotacao`. */
  readonly prefTipoNotacao: Preference<string>
  readonly prefVolume: Preference<number>
  readonly prefPan: Preference<number>
}

/** What a piano keyboard adds: its size, place and touch area. */
export interface TecladoPianoPreferencesHolder extends PreferencesHolder {
  readonly prefLarguraTeclaBranca: Preference<number>
  readonly prefPorcentagemLarguraTeclaPreta: Preference<number>
  readonly prefPorcentagemAlturaTeclaPreta: Preference<number>
  readonly prefPosXInicial: Preference<number>
  readonly prefAreaTeclaPretaExpandida: Preference<boolean>
}
