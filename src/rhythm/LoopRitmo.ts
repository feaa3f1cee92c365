/*
 * Models a loop of the catalogue and knows where its audio file lies. Catalogue JSON passes the
 * checks of `fromMap`, then the constructor settles tempos and defaults by category. Id and
 * category together give the file path, under the app's own assets for the embedded loops and
 * under the user's folder for the rest. A download fetches the pack of the loop's group and counts
 * as done only when the loop's own file is found afterwards.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import {
  type CamposModel,
  exigirInteiro,
  exigirTexto,
  ModelFirestore,
  type OnComplete,
  type OnProgress,
} from '../foundation/ModelFirestore'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import pacotes from './pacotesLoops.json'
import { TipoCatLoopRitmo } from './TipoCatLoopRitmo'

/**
 * The last three may be missing or null; the constructor then falls back to the category's tempo,
 * to `numCompassos` and to null.
 */
export interface CamposLoopRitmo extends CamposModel {
  grupoInApps: string
  cat: TipoCatLoopRitmo
  bpm: number
  numTempos: number
  numCompassos: number
  bpmDefault?: number | null
  numSubdivTruncate?: number | null
  preVolFactor?: number | null
}

/**
 * Root of the downloaded loops. Local paths begin with a slash, so this one must not end with one.
 */
const PASTA = '/sounds/loops'
/** Ids become file names. */
const ID_VALIDO = /^\w[\w.-]*$/
/** They travel with the app: each country has one of them. Only the last lies among what all editions share. */
const EMBUTIDOS = [
  'rock_1_160bpm_2c',
  'piseiro_baro_5_90bpm_2c',
  'norteno_corrido_1_110bpm_1c',
  'vallenato_paseo_1_70bpm_1c',
  'bhajan_1_80bpm_1c',
]
/** Counted twice as fast as they are felt. */
const BPM_ARROCHAS: ReadonlyMap<string, number> = new Map([
  ['arrocha_1_136bpm_6c', 68],
  ['arrocha_2_122bpm_1c', 61],
  ['arrocha_3_120bpm_2c', 60],
  ['arrocha_4_130bpm_6c', 65],
])
/**
 * Holds for every ARROCHA loop, even one that brings a `bpmDefault` of its own.
 */
const BPM_ARROCHA = 75

/** One rhythm loop of the catalogue: a few bars of drums. */
export class LoopRitmo extends ModelFirestore {
  /** The pack group that it is delivered in. */
  readonly grupoInApps: string
  readonly cat: TipoCatLoopRitmo
  /** The tempo at which it was recorded. */
  readonly bpm: number
  readonly numTempos: number
  readonly numCompassos: number
  /** The tempo that suits it. */
  readonly bpmDefault: number
  readonly numSubdivTruncate: number
  /** Some were recorded softer than others. */
  readonly preVolFactor: number | null

  /**
   * For ARROCHA the table of corrected tempos wins over the given one: `arrocha_2_122bpm_1c` gets
   * 61 whatever `campos.bpm` says. An ARROCHA id that the table lacks keeps its given tempo, as do
   * all other categories.
   */
  constructor(campos: CamposLoopRitmo) {
    super(campos)
    const { id, cat, numCompassos } = campos
    this.grupoInApps = campos.grupoInApps
    this.cat = cat
    this.numTempos = campos.numTempos
    this.numCompassos = numCompassos
    this.bpm = (cat === 'ARROCHA' && BPM_ARROCHAS.get(id)) || campos.bpm
    this.bpmDefault = cat === 'ARROCHA' ? BPM_ARROCHA : (campos.bpmDefault ?? TipoCatLoopRitmo.getBpmDefault(cat))
    this.numSubdivTruncate = campos.numSubdivTruncate ?? numCompassos
    this.preVolFactor = campos.preVolFactor ?? null
  }

  /**
   * Throws a RangeError for an id unfit as a file name, an unknown category or a tempo below 1.
   * The id check matters because the id is put into paths as it is: it lets no slash through.
   */
  static fromMap(json: ObjetoJson): LoopRitmo {
    const campos = ModelFirestore.lerCampos(json)
    if (!ID_VALIDO.test(campos.id)) throw new RangeError(`"${campos.id}" cannot name a rhythm loop`)
    const cat = exigirTexto(json, 'cat')
    if (!TipoCatLoopRitmo.isCategoria(cat)) throw new RangeError(`No loop category is called ${cat}`)
    // Missing and null both become null, which leaves the default to the constructor; anything
    // else must satisfy `exigirInteiro`.
    const inteiroOuNada = (chave: string) => (json[chave] === undefined || json[chave] === null ? null : exigirInteiro(json, chave))
    const bpm = exigirInteiro(json, 'bpm')
    if (bpm < 1) throw new RangeError(`${campos.id} needs a tempo`)
    return new LoopRitmo({
      ...campos,
      grupoInApps: typeof json.grupoInApps === 'string' ? json.grupoInApps : 'GRUPO_NAO_PARSEADO_DO_JSON',
      cat,
      bpm,
      numTempos: exigirInteiro(json, 'numTempos'),
      numCompassos: exigirInteiro(json, 'numCompassos'),
      bpmDefault: inteiroOuNada('bpmDefault'),
      numSubdivTruncate: inteiroOuNada('numSubdivTruncate'),
      preVolFactor: typeof json.preVolFactor === 'number' ? json.preVolFactor : null,
    })
  }

  /**
   * Writes the settled values, not those that were read: `arrocha_1_136bpm_6c` read with 136 is
   * written with 68, and reading it back gives 68 again. `preVolFactor` is left out when null.
   */
  override toFirestore(): Record<string, unknown> {
    const { grupoInApps, cat, bpm, numTempos, numCompassos, bpmDefault, numSubdivTruncate, preVolFactor } = this
    return {
      ...super.toFirestore(),
      grupoInApps,
      cat,
      bpm,
      numTempos,
      numCompassos,
      bpmDefault,
      numSubdivTruncate,
      ...(preVolFactor !== null && { preVolFactor }),
    }
  }

  /** It travels with the app. */
  get isAssets(): boolean {
    return EMBUTIDOS.includes(this.id)
  }

  /**
   * The loop `rock_1_160bpm_2c` of category ROCK gives `/rock/rock_1_160bpm_2c.xaud`.
   */
  getLocalFilePath(): string {
    return `/${TipoCatLoopRitmo.getNomePastaCat(this.cat)}/${this.id}.xaud`
  }

  static getAbsPathLoop(id: string, localPath: string): string {
    return `${id === 'bhajan_1_80bpm_1c' ? 'assets' : 'assets_flavor_piano_zefra'}/loops${localPath}`
  }

  /**
   * Only embedded loops get an asset path, which has no leading slash; a downloaded one of PISEIRO
   * lies under `/sounds/loops/piseiro/`.
   */
  getFullFilePath(): string {
    const localPath = this.getLocalFilePath()
    return this.isAssets ? LoopRitmo.getAbsPathLoop(this.id, localPath) : PASTA + localPath
  }

  /**
   * Strips the frame from the group name, so `GRUPO_LOOPS_ABC_I` is looked up as `ABC`, and
   * returns the first pack whose list holds it. A group that no pack lists ends as 'nulidade'.
   */
  static getIdAssetPackByGrupoLoops(grupo: string): string {
    const nome = /^GRUPO_LOOPS_(\w+)_I$/.exec(grupo)?.[1] ?? ''
    return Object.entries(pacotes).find(([, grupos]) => grupos.includes(nome))?.[0] ?? 'nulidade'
  }

  getIdPosfixoAssetPackGrupo(): string {
    return LoopRitmo.getIdAssetPackByGrupoLoops(this.grupoInApps)
  }

  /**
   * Named after the loop, not the pack, so two loops of one pack have different task ids.
   */
  override getIdTaskDownload(): string {
    return `LOOP_${this.id}`
  }

  async checarIntegridadeDisco(): Promise<boolean> {
    return this.isAssets || (await arquivosUsuario.existeCaminho(this.getFullFilePath()))
  }

  /** Fetches the pack that holds it. Loops of one region share a pack, so they share its download. */
  async baixar(onComplete: OnComplete, onProgress: OnProgress): Promise<string | null> {
    const { gerenciadorDownloads } = await import('../foundation/GerenciadorDownloads')
    const pacote = this.getIdPosfixoAssetPackGrupo()
    // A finished download still reports false when the loop's file is missing or the check itself
    // fails.
    const ouvir = ModelFirestore.getDefaultDownloadCallback(sucesso => {
      // A pack without this loop would be fetched again and again.
      if (!sucesso) onComplete(false, null)
      else
        this.checarIntegridadeDisco().then(
          chegou => onComplete(chegou, null),
          () => onComplete(false, null),
        )
    }, onProgress)
    return gerenciadorDownloads.iniciarDownloadAssetOnDemand(pacote, `${PASTA}/${pacote}.zip`, ouvir, this.getIdTaskDownload())
  }
}
