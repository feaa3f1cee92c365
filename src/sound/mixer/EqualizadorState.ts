/*
 * Holds the gains of the equaliser and keeps them in step with the sampler's effect record.
 * Construction reads the gains out of the record; afterwards a dragged band or a chosen preset
 * replaces the signal and writes text, preset name and on/off flag back in one step. The changed
 * record then goes to the player and, at the end of a drag or with a preset, to storage. Faders
 * work in shares from 0 to 1, the record in decibels.
 */
import { signal } from '@preact/signals'
import { mapRange } from '../../foundation/medidas'
import type { AudioFXHolder } from '../../platform/sampler/AudioFXHolder'
import { Strings } from '../../texts/Strings'
import { ChaveEstado } from '../../ui/ChaveEstado'
import type { PresetInfo } from '../PresetInfo'
import type { Fase } from './Fase'
import type { SlotEfeitosKnosESliderState } from './SlotEfeitosKnosESliderState'

/** Centres of the bands, in Hz. */
export const BANDAS_EQUALIZADOR = [60, 230, 910, 3600, 14_000] as const
/**
 * Reach in both directions: share 0 is -12 dB, 0.5 is 0 dB and 1 is +12 dB.
 */
const MAX_DB = 12

/** The part of a sampler instance that effects are set with. */
export interface PlayerComEfeitos {
  readonly mapAudioFX: ReadonlyMap<string, AudioFXHolder>
  setAudioFXParams(efeito: AudioFXHolder): Promise<void>
}

export interface OpcoesEqualizador {
  soundPlayer: PlayerComEfeitos
  salvarPrefsAudioFx: (efeito: AudioFXHolder) => void
  /** After every change of a band. */
  onChanged: (fase: Fase, valor: number) => void
}

/** Five gains of one sampler instance. They live in its effect record, so each opening shows what sounds. */
export class EqualizadorState {
  readonly lKeysSliderBands: readonly ChaveEstado<SlotEfeitosKnosESliderState>[]
  private readonly vnGains
  /**
   * The very object from the player's map, changed in place, so another state opened on the same
   * player reads the same gains.
   */
  private readonly efeito: AudioFXHolder

  constructor(public widget: OpcoesEqualizador) {
    const efeito = widget.soundPlayer.mapAudioFX.get('EQ')
    if (!efeito) throw new Error('The sampler has no equaliser')
    this.efeito = efeito
    const param = efeito.params.get('gains')
    // The default serves when no value is stored at all; a malformed text doesn't lead to it, but
    // yields zeros. The next line brings the list to one clamped gain for each band.
    const lidos = EqualizadorState.parseGainsFromParamGains(param?.value) ?? EqualizadorState.parseGainsFromParamGains(param?.def) ?? []
    this.vnGains = signal<readonly number[]>(BANDAS_EQUALIZADOR.map((_, i) => Math.min(MAX_DB, Math.max(-MAX_DB, lidos[i] ?? 0))))
    this.lKeysSliderBands = BANDAS_EQUALIZADOR.map((_, i) => new ChaveEstado<SlotEfeitosKnosESliderState>(`kSliderBand_${i}`))
  }

  /** Decibels, from the lowest band up. */
  get lGainsAtuais(): readonly number[] {
    return this.vnGains.value
  }

  /**
   * An unreadable part becomes 0 and keeps its place, so the bands after it don't shift: "1.5,x,2"
   * gives 1.5, 0 and 2.
   */
  static parseGainsFromParamGains(texto: string | number | null | undefined): number[] | null {
    if (texto === null || texto === undefined) return null
    return String(texto)
      .split(',')
      .map(parte => {
        const valor = parte.trim() === '' ? Number.NaN : Number(parte)
        return Number.isFinite(valor) ? valor : 0
      })
  }

  static gainPorcToDB(porc: number): number {
    return mapRange(0, 1, -MAX_DB, MAX_DB, porc)
  }
  /**
   * Inverse of gainPorcToDB: 7.2 dB gives 19.2 / 24 = 0.8.
   */
  static gainDBToPorc(db: number): number {
    return (db + MAX_DB) / (2 * MAX_DB)
  }
  /**
   * Two decimals are kept, so a gain read back later can differ slightly from the one in the
   * signal.
   */
  static gerarStrParamGains(gains: readonly number[]): string {
    return gains.map(db => db.toFixed(2)).join(',')
  }
  static isAtivoEq(gains: readonly number[]): boolean {
    return gains.some(db => db !== 0)
  }

  onBanda(indice: number, fase: Fase, valor: number): void {
    const { soundPlayer, salvarPrefsAudioFx, onChanged } = this.widget
    // with() makes a new array; changing the old one in place would not notify the signal's
    // readers.
    this.anotar(this.vnGains.peek().with(indice, EqualizadorState.gainPorcToDB(valor)), Strings.labelCustom)
    void soundPlayer.setAudioFXParams(this.efeito)
    if (fase === false) salvarPrefsAudioFx(this.efeito)
    onChanged(fase, valor)
  }

  async aplicarPreset({ idPreset, lGains }: PresetInfo): Promise<void> {
    // A preset without gains changes nothing, neither the faders nor the record.
    if (!lGains) return
    lGains.forEach((porc, i) => void this.lKeysSliderBands[i]?.currentState?.setVolumePan(porc))
    this.anotar(lGains.map(EqualizadorState.gainPorcToDB), idPreset)
    // Stored before the player is awaited, so the choice is kept even if the player refuses it.
    // The refusal reaches the caller as a rejected promise.
    this.widget.salvarPrefsAudioFx(this.efeito)
    await this.widget.soundPlayer.setAudioFXParams(this.efeito)
  }

  /** Writes the gains into the record. Flat is off. */
  private anotar(gains: readonly number[], idPreset: string): void {
    const { efeito } = this
    this.vnGains.value = gains
    const gainsParam = efeito.params.get('gains')
    if (gainsParam) gainsParam.value = EqualizadorState.gerarStrParamGains(gains)
    const preset = efeito.params.get('preset')
    if (preset) preset.value = idPreset
    efeito.isAtivo = EqualizadorState.isAtivoEq(gains)
  }
}
