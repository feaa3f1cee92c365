/*
 * Describes a sampled instrument and derives from its id and category what the rest of the program
 * needs: sample folder, key range, thumbnail, pack and download task. Records enter through
 * `fromMap`, which checks them before the constructor, and leave through `toFirestore`. The
 * instance holds no playing state; its register is looked up afresh on each call. Downloading and
 * the disk check load their code only when asked for.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import { type CamposModel, exigirTexto, ModelFirestore, type OnComplete, type OnProgress } from '../foundation/ModelFirestore'
import { ResourceManager } from '../foundation/ResourceManager'
import { TipoDirAssets } from '../foundation/TipoDirAssets'
import type { Milissegundos, SoundKey } from '../foundation/unidades'
import { CategoriaInstrumentoBancoSom } from './CategoriaInstrumentoBancoSom'
import type { CategoriaSuperiorInstrumentos } from './CategoriaSuperiorInstrumentos'
import type { Registro } from './Registro'
import { RANGE_PADRAO, RANGES_BANCOS, type RangeSoundKeys } from './rangesBancos'
import { PASTA_TIPO_BANCO_SOM, type TipoBancoSom } from './TipoBancoSom'

export interface CamposBancoSom extends CamposModel {
  tipoBancoSom: TipoBancoSom
  cat: CategoriaInstrumentoBancoSom
  isGlobal: boolean
}

/** Ids become folder names and addresses. */
const ID_VALIDO = /^[A-Za-z0-9_+#.]+$/

/** One sampled instrument of the catalogue. */
export class BancoSom extends ModelFirestore {
  readonly tipoBancoSom: TipoBancoSom
  readonly cat: CategoriaInstrumentoBancoSom
  readonly isGlobal: boolean

  constructor(campos: CamposBancoSom) {
    super(campos)
    this.tipoBancoSom = campos.tipoBancoSom
    this.cat = campos.cat
    this.isGlobal = campos.isGlobal
  }

  static fromMap(json: ObjetoJson): BancoSom {
    const campos = ModelFirestore.lerCampos(json)
    // The first pattern allows dots, so '.' and '..' would pass it and lead to another folder. The
    // second refuses ids made of dots alone, while 'a.b' remains valid.
    if (!ID_VALIDO.test(campos.id) || /^\.+$/.test(campos.id)) throw new RangeError(`"${campos.id}" cannot name a sound bank`)
    const tipo = exigirTexto(json, 'tipoBancoSom')
    const cat = exigirTexto(json, 'cat')
    // `hasOwn` rather than `in`, because an inherited name such as 'toString' would otherwise
    // count as a kind. The cast further down rests on this check.
    if (!Object.hasOwn(PASTA_TIPO_BANCO_SOM, tipo)) throw new RangeError(`No kind of sound bank is called ${tipo}`)
    if (!CategoriaInstrumentoBancoSom.isCategoria(cat)) throw new RangeError(`No instrument category is called ${cat}`)
    if (typeof json.isGlobal !== 'boolean') throw new TypeError('"isGlobal" must be true or false')
    // `idThumb` comes after the spread so that the parsed value wins over one already in `campos`.
    return new BancoSom({
      ...campos,
      idThumb: ModelFirestore.parseIdThumb(json),
      tipoBancoSom: tipo as TipoBancoSom,
      cat,
      isGlobal: json.isGlobal,
    })
  }

  override toFirestore(): Record<string, unknown> {
    return { ...super.toFirestore(), tipoBancoSom: this.tipoBancoSom, cat: this.cat, isGlobal: this.isGlobal }
  }

  /**
   * The id stays the same, so the copy shares the original's key range, sample folder, register
   * and download task. The suffix is added to the name in every language, in a new map that leaves
   * the original's names alone.
   */
  clonar(
    sufixoNome: string,
    { date = this.date, tipoBancoSom = this.tipoBancoSom }: { date?: Milissegundos; tipoBancoSom?: TipoBancoSom } = {},
  ): BancoSom {
    return new BancoSom({
      id: this.id,
      mapNomes: new Map([...this.mapNomes].map(([lingua, nome]) => [lingua, nome + sufixoNome])),
      corRepresentativa: this.corRepresentativa,
      idThumb: this.idThumb,
      date,
      numDownloads: this.numDownloads,
      tipoBancoSom,
      cat: this.cat,
      isGlobal: this.isGlobal,
    })
  }

  /** Not one of an accordion's own voices. */
  get isOrquestral(): boolean {
    return !CategoriaInstrumentoBancoSom.isAcordeon(this.cat)
  }

  /**
   * One bank plays from another's folder. Its range, register and task still go by its own id.
   */
  getNomePastaSamples(): string {
    return this.id === 'harmoniumindianExclusivoVavozizOvoda1_crom' ? 'harmoniumindian1_crom' : this.id
  }

  /** The register that plays this bank. */
  getRegistro(): Registro | null {
    // Gives null when the link is not set, when there is no instance yet or when no register has
    // this id, so callers must expect null.
    return ligacaoOuNada('instance')?.()?.gerenciadorAudio.soundBank.mapRegistros.peek().get(this.id) ?? null
  }

  /**
   * The pair is lowest key, then highest; the two getters below pick by position. A bank without
   * an entry gets the default range.
   */
  static getRangeMinMax(idBanco: string): RangeSoundKeys {
    return RANGES_BANCOS.get(idBanco) ?? RANGE_PADRAO
  }

  getRangeSynthMin(): SoundKey {
    return BancoSom.getRangeMinMax(this.id)[0]
  }

  getRangeSynthMax(): SoundKey {
    return BancoSom.getRangeMinMax(this.id)[1]
  }

  static getPathThumbCompactoImgSeAssetStatic(idThumb: string, { usarFlavorAtual = false }: { usarFlavorAtual?: boolean } = {}): string {
    const pasta = usarFlavorAtual ? ResourceManager.flavor.dirAssets : TipoDirAssets.GLOBAL
    return `${pasta.path}/images/registros/thumbs_registro_wire/${idThumb}.webp`
  }

  getPathThumbCompactoImgSeAsset(): string {
    return BancoSom.getPathThumbCompactoImgSeAssetStatic(String(this.idThumb))
  }

  /** The pack that holds this bank, with every other bank of its family. */
  getIdPosfixoAssetPackGrupo(): string {
    return BancoSom.gerarIdAssetPackGrupoBancosViaCategoriaSuperior(CategoriaInstrumentoBancoSom.getCategoriaSuperior(this.cat))
  }

  /**
   * Only the superior category's name enters, in lower case, so banks of one family arrive at the
   * same pack.
   */
  static gerarIdAssetPackGrupoBancosViaCategoriaSuperior(categoria: CategoriaSuperiorInstrumentos): string {
    return `asset_pack_pianozefra_instrumentos_${categoria.name.toLowerCase()}_parte1`
  }

  override getIdTaskDownload(): string {
    return `BANCO_SOM_${this.id}`
  }

  /**
   * The import runs on the first call and is reused after that. If it fails, the promise rejects
   * before `onComplete` is handed on.
   */
  async baixar(onComplete: OnComplete, onProgress: OnProgress): Promise<string | null> {
    const { baixarBancoSom } = await import('./baixarBancoSom')
    return baixarBancoSom(this, onComplete, onProgress)
  }

  /**
   * The order saves work: no register means false, a preinstalled one means true without looking
   * at the disk, and only the rest load the folder test. True there means that it found no errors.
   */
  async checarIntegridadeDisco(): Promise<boolean> {
    const registro = this.getRegistro()
    if (!registro) return false
    if (registro.isPreInstalado(registro.isFreeBass)) return true
    const { testarIntegridadePastaBancoOffline } = await import('./testarIntegridadePastaBancoOffline')
    return !(await testarIntegridadePastaBancoOffline(registro)).temErros()
  }
}
