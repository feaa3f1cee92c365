/*
 * Describes a saved instrument: it is read from a stored document, checked, and written back in
 * the same form. Its id is the base for all else: the folder and theme file on the disk, the
 * thumbnail's address and the lookup of whether its files ship with the app. The first sound bank
 * decides the family, and through it the asset pack. Which ids ship with the app is kept in one
 * map for the whole module, so it must be registered before isFixa can answer true.
 */
import { AppInfo } from '../foundation/AppInfo'
import { type ObjetoJson, resolveFromJson } from '../foundation/colecoes'
import { type CamposModel, ModelFirestore, type OnComplete, type OnProgress } from '../foundation/ModelFirestore'
import { ResourceManager } from '../foundation/ResourceManager'
import type { TempoUsoHelper } from '../foundation/TempoUsoHelper'
import { abrirArquivosUsuario } from '../platform/abrirArquivosUsuario'
import { PASTA_SANFONAS } from '../skins/formas/arquivosSanfonas'
import { BancoSom } from '../sound/BancoSom'
import { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import type { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import { IDS_SANFONAS_PREINSTALADAS } from './sanfonasEmbutidas'

export interface CamposSanfona extends CamposModel {
  tags: readonly string[]
  bancosSomRegistros: readonly BancoSom[]
  tempoUsoAnalytics?: TempoUsoHelper | null
}

/** Ids become names of folders and files. */
const ID_VALIDO = /^[A-Za-z0-9_+#-][A-Za-z0-9_+#.-]*$/

/** Whether an instrument's files ship with the app, by id. */
const fixas = new Map<string, boolean>()

/** A saved instrument: a theme together with the sounds that it plays. The key under which a theme is found. */
export class Sanfona extends ModelFirestore {
  readonly tags: readonly string[]
  /** The first one is the instrument's own voice. */
  readonly bancosSomRegistros: readonly BancoSom[]
  /** How long the player has kept it. */
  tempoUsoAnalytics: TempoUsoHelper | null

  constructor(campos: CamposSanfona) {
    super(campos)
    this.tags = campos.tags
    this.bancosSomRegistros = campos.bancosSomRegistros
    this.tempoUsoAnalytics = campos.tempoUsoAnalytics ?? null
  }

  static fromMap(json: ObjetoJson): Sanfona {
    const campos = ModelFirestore.lerCampos(json)
    // The id goes unchanged into the paths below, so "a/b" and ".." are refused here. The
    // constructor does not repeat this check.
    if (!ID_VALIDO.test(campos.id)) throw new RangeError(`"${campos.id}" cannot name an instrument`)
    const { tags, bancosSomRegistros } = json
    if (!Array.isArray(tags)) throw new TypeError('"tags" must be a list')
    // Older documents hold one bank instead of a list.
    const bancos = Array.isArray(bancosSomRegistros) ? bancosSomRegistros : [bancosSomRegistros]
    // A bank that resolves to null is dropped and the order of the rest stays. If the first of
    // three is lost, the second becomes the instrument's own voice; if none is left, reading
    // fails.
    const lidos = bancos.map(b => resolveFromJson(BancoSom, b, BancoSom.fromMap)).filter(b => b !== null)
    if (lidos.length === 0) throw new TypeError(`The instrument ${campos.id} has no sound bank`)
    // The time of use is not read from the document and starts as null.
    return new Sanfona({ ...campos, idThumb: ModelFirestore.parseIdThumb(json), tags: tags.map(String), bancosSomRegistros: lidos })
  }

  override toFirestore(): Record<string, unknown> {
    return { ...super.toFirestore(), tags: [...this.tags], bancosSomRegistros: this.bancosSomRegistros.map(b => b.toFirestore()) }
  }

  static registrarFixa(id: string, isFixa: boolean): void {
    // Registering false still counts as registered: isRegistrada then answers true and isFixa
    // false.
    fixas.set(id, isFixa)
  }
  static isRegistrada(id: string): boolean {
    return fixas.has(id)
  }
  get isFixa(): boolean {
    return fixas.get(this.id) === true
  }

  getBancoSom(): BancoSom {
    const [banco] = this.bancosSomRegistros
    // The constructor accepts an empty list, so the check is needed here too.
    if (!banco) throw new Error(`The instrument ${this.id} has no sound bank`)
    return banco
  }
  get categoriaSuperior(): CategoriaSuperiorInstrumentos {
    return CategoriaInstrumentoBancoSom.getCategoriaSuperior(this.getBancoSom().cat)
  }

  /** Its theme and its thumbnail ship with the app. */
  get isAssets(): boolean {
    return IDS_SANFONAS_PREINSTALADAS.includes(this.id) || this.isFixa
  }

  getDirSanfonaDisco(): string {
    // Ends in a slash, so that file names can be added directly.
    return `${PASTA_SANFONAS}${this.id}/`
  }
  getFilePathJsonTema(): string {
    return `${this.getDirSanfonaDisco()}tema_json/${this.id}.json`
  }
  getFileNameThumbDisco(): string {
    return `${this.id}.webp`
  }
  getFullPathThumbAsset(): string {
    if (this.isAssets) return `${ResourceManager.flavor.dirAssets.path}/images/temas/thumbs_temas/${this.getFileNameThumbDisco()}`
    return `gs://${AppInfo.atual.nomeBucketFirebaseStorage}/resources/sanfonas_2/images/thumbs/${this.getFileNameThumbDisco()}`
  }

  async checarIntegridadeDisco(): Promise<boolean> {
    // For an instrument that ships with the app the answer is known without opening the user's
    // files.
    return this.isAssets || (await abrirArquivosUsuario()).existeCaminho(this.getFilePathJsonTema())
  }

  /** The pack that holds this instrument, with every other one of its family. */
  getIdPosfixoAssetPackGrupo(): string {
    return Sanfona.gerarIdAssetPackGrupoSanfonasViaCategoriaSuperior(this.categoriaSuperior)
  }
  static gerarIdAssetPackGrupoSanfonasViaCategoriaSuperior(categoria: CategoriaSuperiorInstrumentos): string {
    // For a flavor "Abc" and the family ACCORDIONS this gives
    // asset_pack_abc_pianos_accordions_parte1; "pianos" is fixed for all families.
    return `asset_pack_${ResourceManager.flavor.flavorId.toLowerCase()}_pianos_${categoria.name.toLowerCase()}_parte1`
  }

  async baixar(onConcluido: OnComplete, onProgresso: OnProgress): Promise<string | null> {
    // Loaded on demand, so the download code is not fetched until somebody downloads.
    const { baixarSanfona } = await import('./baixarSanfona')
    return baixarSanfona(this, onConcluido, onProgresso)
  }

  override toString(): string {
    return `Sanfona{id: ${this.id}/${this.getBancoSom().cat}`
  }
}
