/*
 * Holds which keys of a sound bank have samples of their own. The table groups bank ids by range,
 * and at load each row is split at its spaces into one map entry per id: the row from 6 to 37
 * yields two entries, both with [6, 37]. Ids must be parted by exactly one space, since a second
 * one would add an empty id. If an id stood in two rows, the later row would win.
 */
import type { SoundKey } from '../foundation/unidades'

/**
 * Both ends belong to the range, so [6, 46] covers 41 keys, not 40.
 */
export type RangeSoundKeys = readonly [min: SoundKey, max: SoundKey]

/** What a bank is sampled for unless the table says otherwise. */
export const RANGE_PADRAO: RangeSoundKeys = [6, 46]

// biome-ignore format: one range a line
const GRUPOS: readonly (readonly [SoundKey, SoundKey, string])[] = [
  [6, 29, 'hard_slap_bass_2 acoustic_bass_2 overdrive_bass_1 blast_bass_1 shock_bass_1 suspense_bass_1 pluck_eletro_bass_1 overdrive_bass_2 melody_bass_1 relax_bass_1'],
  [6, 34, 'trombone_tenor_1'],
  [6, 37, 'trombone_muted_1 trombone_1'],
  [6, 40, 'bassoon_1'],
  [6, 42, 'metaleira_staccato_1 french_horn_1 shine_music_box_1'],
  [6, 43, 'chime_lead_1'],
  [6, 44, 'cello_group_soft_1 cello_group_1'],
  [7, 46, 'atmosphere_pad_1 wooden_bell_1 small_bell_pluck_1'],
  [13, 46, 'celesta_1 dry_guitar_1 viola_tremolo_1 viola_1 trumpet_muted_2 choir_male_1 realistic_whistle_1'],
  [15, 46, 'clarinet_staccato_1 clarinet_1'],
  [16, 46, 'mandolin_1 violin_dry_1'],
  [17, 46, 'banjo_1 violin_vibrante_1 soft_trumpet_1 trumpet_muted_1 muted_acoustic_guitar_1 trumpet_staccato_1 trumpet_1 heavy_guitar_1'],
  [20, 46, 'violin_1 violin_spiccato_1 wind_flute_1 violin_pizzicato_1 japanese_shakuhachi_1 violin_tremolo_1'],
  [23, 46, 'oboe_vibrato_1 oboe_1'],
  [24, 46, 'clarinet_2 clarinet_soft_1 simple_flute_1 steel_shine_guitar_1'],
  [25, 46, 'strings_soft_1 violin_2 pan_flute_1 trumpet_2 kalimba_1 blow_pan_flute_1 soft_trumpet_2'],
  [27, 46, 'piccolo_1'],
  [30, 46, 'oboe_2'],
  [32, 46, 'violins_group_spiccato_1 violins_group_1 violins_group_tremolo_1 violins_group_pizzicato_1'],
  [37, 46, 'choir_female_1'],
]

/** Lowest and highest key with a sample of its own, by bank id. */
export const RANGES_BANCOS: ReadonlyMap<string, RangeSoundKeys> = new Map(
  GRUPOS.flatMap(([min, max, ids]) => ids.split(' ').map(id => [id, [min, max]] as const)),
)
