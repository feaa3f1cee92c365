/*
 * Holds the fixed set of instrument families, each with a name, a default thumbnail and its title
 * in five languages. The instances are built once, while the class is initialised, and then
 * gathered into one list in standard order. The chooser's order is worked out from that list on
 * request, by country, and each request gets a fresh array. Titles are looked up in the language
 * set at the moment of the call.
 */
import { isIndia, isIndiaAsia, isPaisLatino } from '../foundation/dispositivo'
import { ResourceManager } from '../foundation/ResourceManager'
import type { TipoLinguagem } from '../foundation/TipoLinguagem'

/** A family of instruments: what the chooser lists on one page. */
export class CategoriaSuperiorInstrumentos {
  /**
   * Private, so that instances come only from the static fields below. Code may therefore compare
   * families by identity, as adiantar does.
   */
  private constructor(
    readonly name: string,
    readonly thumbDefault: string,
    private readonly nomes: Readonly<Record<TipoLinguagem, string>>,
  ) {}

  /**
   * The five titles are positional strings, so the compiler can't notice two languages that are
   * swapped. Keep the order EN, PT, ES, HI, BN in every row.
   */
  private static criar(
    name: string,
    thumb: string,
    EN: string,
    PT: string,
    ES: string,
    HI: string,
    BN: string,
  ): CategoriaSuperiorInstrumentos {
    return new CategoriaSuperiorInstrumentos(name, thumb, { EN, PT, ES, HI, BN })
  }

  // biome-ignore format: one row a line
  static readonly ACOUSTIC_PIANOS = this.criar('ACOUSTIC_PIANOS', 'grand_piano', 'Acoustic Pianos', 'Pianos acústicos', 'Pianos acústicos', 'अकॉस्टिक पियानो', 'অ্যাকোস্টিক পিয়ানোগুলো')
  // biome-ignore format: one row a line
  static readonly ELECTRIC_PIANOS = this.criar('ELECTRIC_PIANOS', 'electric_piano', 'Electric Pianos', 'Pianos elétricos', 'Pianos eléctricos', 'इलेक्ट्रिक पियानो', 'ইলেকট্রিক পিয়ানোগুলো')
  static readonly STRINGS = this.criar('STRINGS', 'strings_ensemble', 'Strings', 'Strings', 'Strings', 'स्ट्रिंग्स', 'স্ট্রিংস')
  static readonly LEADS_SYNTH = this.criar('LEADS_SYNTH', 'lead', 'Leads Synth', 'Leads', 'Leads', 'लीड्स सिंथ', 'লিডস সিন্থ')
  static readonly PADS_SYNTH = this.criar('PADS_SYNTH', 'pad', 'Pads Synth', 'Pads', 'Pads', 'पैड्स सिंथ', 'প্যাডস সিন্থ')
  // biome-ignore format: one row a line
  static readonly BASSES_SYNTH = this.criar('BASSES_SYNTH', 'bass_synth', 'Basses Synth', 'Bass Sintetizadores', 'Bajos Sintetizadores', 'बेसेस सिंथ', 'বেসেস সিন্থ')
  static readonly BRASS = this.criar('BRASS', 'brass_ensemble', 'Brass', 'Metais', 'Brass', 'ब्रास', 'ব্রাস')
  static readonly ORGAN = this.criar('ORGAN', 'organ', 'Organ', 'Órgãos', 'Órganos', 'ऑर्गन', 'অর্গান')
  static readonly FLUTES = this.criar('FLUTES', 'flute', 'Flutes', 'Flautas', 'Flautas', 'बांसुरियां', 'বাঁশিগুলো')
  static readonly BASSES = this.criar('BASSES', 'electric_bass_1', 'Basses', 'Contrabaixos', 'Bajos', 'बेसेस', 'বেসেস')
  // biome-ignore format: one row a line
  static readonly ELECTRIC_GUITARS = this.criar('ELECTRIC_GUITARS', 'electric_guitar', 'Electric Guitars', 'Guitarras elétricas', 'Guitarras eléctricas', 'इलेक्ट्रिक गिटार', 'ইলেকট্রিক গিটারগুলো')
  // biome-ignore format: one row a line
  static readonly ACOUSTIC_GUITARS = this.criar('ACOUSTIC_GUITARS', 'acoustic_guitar', 'Acoustic Guitars', 'Violões', 'Guitarras acústicas', 'अकॉस्टिक गिटार', 'অ্যাকোস্টিক গিটারগুলো')
  static readonly ACCORDIONS = this.criar('ACCORDIONS', 'accordion_red', 'Accordions', 'Sanfonas', 'Acordeones', 'अकॉर्डियन', 'অ্যাকর্ডিয়নগুলো')
  static readonly ETHNIC = this.criar('ETHNIC', 'erhu', 'Ethnic', 'Étnicos', 'Étnicos', 'एथनिक', 'এথনিক')
  static readonly INDIANOS = this.criar('INDIANOS', 'harmonium_3', 'Indians', 'Indianos', 'Indios', 'भारतीय', 'ভারতীয়')

  /**
   * Static fields are initialised from top to bottom, so this list has to stay below the families
   * it names; higher up it would collect undefined. A new family must be added here too, or the
   * chooser's order lacks it.
   */
  static readonly values: readonly CategoriaSuperiorInstrumentos[] = [
    this.ACOUSTIC_PIANOS,
    this.ELECTRIC_PIANOS,
    this.STRINGS,
    this.LEADS_SYNTH,
    this.PADS_SYNTH,
    this.BASSES_SYNTH,
    this.BRASS,
    this.ORGAN,
    this.FLUTES,
    this.BASSES,
    this.ELECTRIC_GUITARS,
    this.ACOUSTIC_GUITARS,
    this.ACCORDIONS,
    this.ETHNIC,
    this.INDIANOS,
  ]

  getNomeUI(): string {
    return this.nomes[ResourceManager.userLang]
  }

  /** The families as the chooser shows them: what is played most in the player's country comes early. */
  static getValuesOrdenado(): CategoriaSuperiorInstrumentos[] {
    // The Latin test comes first and wins if both tests hold. Accordions move from index 12 to 3,
    // right after the strings.
    if (isPaisLatino(false)) return adiantar(this.ACCORDIONS, 3)
    // In India the Indian family comes second, after the acoustic pianos; elsewhere in this group
    // it comes fourth.
    if (isIndiaAsia()) return adiantar(this.INDIANOS, isIndia() ? 1 : 3)
    // A copy, so that a caller who sorts or splices the result leaves the shared list alone.
    return [...this.values]
  }

  toString(): string {
    return `CategoriaSuperiorInstrumentos.${this.name}`
  }
}

/**
 * Moves one family to index `para` and keeps the others in their order. The index counts in the
 * list without that family: with 3, three others stand before it.
 */
function adiantar(categoria: CategoriaSuperiorInstrumentos, para: number): CategoriaSuperiorInstrumentos[] {
  const ordem = CategoriaSuperiorInstrumentos.values.filter(c => c !== categoria)
  ordem.splice(para, 0, categoria)
  return ordem
}
