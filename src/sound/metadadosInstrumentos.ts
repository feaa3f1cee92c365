/*
 * Holds the playing settings of instruments in two tables, built once when the module loads. The
 * first is keyed by register id and holds the exceptions, the second by family and covers the
 * rest. An entry is one shared object, so registers of the same family get the same instance.
 */
import { InstrumentoMetadado } from './InstrumentoMetadado'

/**
 * Keeps the tables short: loop mode, fade in milliseconds, and a volume factor that stays null
 * unless given. Thus m(0, 300, 2) sets a factor of 2, while m(-1, 100) leaves it null. The type
 * admits no loop value other than -1 and 0.
 */
const m = (loop: -1 | 0, msFade: number, preVolFactor: number | null = null) => new InstrumentoMetadado(loop, msFade, preVolFactor)

/** Registers that behave in their own way, by id. */
export const METADADOS_POR_REGISTRO: ReadonlyMap<string, InstrumentoMetadado> = new Map(
  Object.entries({
    mastersbAcc1_stradella: m(-1, 100),
    mastersbAcc1_crom: m(-1, 100),
    tremolo_musicbox_piano_1: m(0, 300, 2),
    clean_acoustic_guitar_1: m(0, 130),
    muted_acoustic_guitar_1: m(0, 110),
    clean_guitar_1: m(0, 130),
    clean_guitar_2: m(0, 130),
    heavy_guitar_1: m(0, 350),
    alien_rock_lead_1: m(-1, 300),
    ambi_pluck_1: m(0, 300),
    fantasia_lead_1: m(-1, 120),
    fantasia_lead_2: m(-1, 120),
    strings_soft_1: m(0, 700),
    metaleira_staccato_1: m(0, 100),
    tanpura1_crom: m(0, 50),
    sitar1_crom: m(0, 140),
    japanese_koto_1: m(0, 100),
    kalimba_1: m(0, 100),
    kalimba_muted_1: m(0, 100),
    shine_music_box_1: m(0, 400),
    steel_drums_1: m(0, 100),
    glockenspiel_1: m(0, 100),
    harp_1: m(0, 100),
    marimba_1: m(0, 100),
    pipa_1: m(0, 100),
    ruan_1: m(0, 100),
    xylophone_1: m(0, 100),
  }),
)

/** All the others, by family. */
export const METADADOS_POR_FAMILIA: Readonly<Record<string, InstrumentoMetadado>> = {
  ACOUSTIC_PIANOS: m(0, 350),
  ELECTRIC_PIANOS: m(0, 100),
  STRINGS: m(0, 100),
  LEADS_SYNTH: m(-1, 100),
  PADS_SYNTH: m(-1, 1200),
  BASSES_SYNTH: m(0, 100),
  BRASS: m(-1, 100),
  ORGAN: m(-1, 30),
  FLUTES: m(-1, 80),
  BASSES: m(0, 70),
  ELECTRIC_GUITARS: m(0, 250),
  ACOUSTIC_GUITARS: m(0, 250),
  ACCORDIONS: m(-1, 50),
  ETHNIC: m(-1, 100),
  INDIANOS: m(-1, 50),
}
