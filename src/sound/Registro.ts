import type { TempoUsoHelper } from '../foundation/TempoUsoHelper'
import { TipoDirAssets } from '../foundation/TipoDirAssets'
import type { Milissegundos } from '../foundation/unidades'
import type { BancoSom } from './BancoSom'
import { CategoriaInstrumentoBancoSom } from './CategoriaInstrumentoBancoSom'
import type { InstrumentoMetadado } from './InstrumentoMetadado'
import { METADADOS_POR_FAMILIA, METADADOS_POR_REGISTRO } from './metadadosInstrumentos'

export interface CamposRegistro {
  readonly id: string
  readonly bancoSom: BancoSom
  /** The bank's folder inside the folder of all banks, ending with "/". */
  readonly getNomePasta: (isFreeBass: boolean) => string
  readonly isOrquestral: boolean
  /** For keyboards, not for the bass. */
  readonly isTeclado: boolean
  /** The samples come with the app instead of being downloaded. */
  readonly isPreInstalado: (isFreeBass: boolean) => boolean
  /** Runs while the register is current somewhere. */
  readonly tempoUso: TempoUsoHelper
  readonly isFreeBass: boolean
  /** Belongs to one saved instrument. */
  readonly isRegistroExclusivoSanfona: boolean
}

const PASTA_BANCOS = 'sounds/bancos_de_som/'

/** One playable instrument sound. */
export class Registro implements CamposRegistro {
  readonly id: string
  readonly bancoSom: BancoSom
  readonly getNomePasta: (isFreeBass: boolean) => string
  readonly isOrquestral: boolean
  readonly isTeclado: boolean
  readonly isPreInstalado: (isFreeBass: boolean) => boolean
  readonly tempoUso: TempoUsoHelper
  readonly isFreeBass: boolean
  readonly isRegistroExclusivoSanfona: boolean
  /** Looked up once: the press road asks at every note. */
  private readonly metadado: InstrumentoMetadado

  constructor(campos: CamposRegistro) {
    this.id = campos.id
    this.bancoSom = campos.bancoSom
    this.getNomePasta = campos.getNomePasta
    this.isOrquestral = campos.isOrquestral
    this.isTeclado = campos.isTeclado
    this.isPreInstalado = campos.isPreInstalado
    this.tempoUso = campos.tempoUso
    this.isFreeBass = campos.isFreeBass
    this.isRegistroExclusivoSanfona = campos.isRegistroExclusivoSanfona
    const familia = CategoriaInstrumentoBancoSom.getCategoriaSuperior(this.bancoSom.cat).name
    this.metadado = METADADOS_POR_REGISTRO.get(this.id) ?? (METADADOS_POR_FAMILIA[familia] as InstrumentoMetadado)
  }

  get nomeUI(): string {
    return this.bancoSom.getNomeUI()
  }

  getLoopDefault(): -1 | 0 {
    return this.metadado.loop
  }

  getMsFadeDefault(): Milissegundos {
    return this.metadado.msFade
  }

  getPreVolFactor(): number | null {
    return this.metadado.preVolFactor
  }

  /** Held notes repeat a stretch of the sample. */
  isCriarRegiaoLoop(): boolean {
    return this.metadado.loop === -1
  }

  /** Path of one of the register's files: packaged, or among the player's own. */
  static getCaminhoHelper(registro: Registro, nomeArquivo: string, isFreeBass: boolean): string {
    const base = registro.isPreInstalado(isFreeBass) ? Registro.getTipoDirAssetsFlavorForBancoSom(registro.bancoSom).path : ''
    return `${base}/${PASTA_BANCOS}${registro.getNomePasta(isFreeBass)}${nomeArquivo}`
  }

  static getTipoDirAssetsFlavorForBancoSom(_banco: BancoSom): TipoDirAssets {
    return TipoDirAssets.FLAVOR_PIANO_ZEFRA
  }

  toString(): string {
    const { nomeUI, id, bancoSom, isRegistroExclusivoSanfona, isOrquestral, isTeclado, isFreeBass } = this
    return `Registro{nomeUI: ${nomeUI}, id: ${id}, bancoSom: ${bancoSom.id}, isRegistroExclusivoSanfona: ${isRegistroExclusivoSanfona}, isOrquestral: ${isOrquestral}, isTeclado: ${isTeclado}, isFreeBass: ${isFreeBass}}`
  }
}
