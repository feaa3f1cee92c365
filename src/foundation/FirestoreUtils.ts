import { signal } from '@preact/signals'
import { BancoModelFirestore } from './BancoModelFirestore'
import { configuracao } from './configuracao'
import { isEstadoAppAtivo } from './estadoApp'
import { GerenciadorPreferences } from './GerenciadorPreferences'
import { ligacao, ligacaoOuNada } from './Ligacoes'
import type { ModelFirestore } from './ModelFirestore'
import { ResourceManager } from './ResourceManager'
import { TipoDirAssets } from './TipoDirAssets'
import { urlAsset } from './urlAsset'

export type ChaveCatalogo = 'sanfonas_2' | 'bancos_de_som_3' | 'loops_2' | 'estilos_autobass_2'

/** The manager that a catalogue belongs to. */
export interface AddModelFromFirestoreMixin {
  /** Takes the items over and tells its own listeners. */
  addModelFromBanco(banco: BancoModelFirestore): void
  /** Every catalogue item it knows, built in or from a catalogue: the badges ask. */
  getModelsFirestore(): Iterable<ModelFirestore>
}

/** How a failed refresh is called, and the dialog over which it is told. */
const CATALOGOS: Readonly<Record<ChaveCatalogo, { dialog: string; label: () => string }>> = {
  sanfonas_2: { dialog: 'KEY_DIALOG_GALERIA_SANFONAS', label: () => `${ligacao('textos')().labelGeralSanfona}s` },
  bancos_de_som_3: { dialog: 'KEY_DIALOG_INSTRUMENTOS_GERAIS_PIANOKORVEL', label: () => ligacao('textos')().labelRegistros },
  loops_2: { dialog: 'KEY_DIALOG_LOOPS', label: () => ligacao('textos')().labelLoops1 },
  estilos_autobass_2: { dialog: 'KEY_DIALOG_AUTOBASS', label: () => `${ligacao('textos')().labelEstilo}s` },
}

const ESPERA_REDE = 15_000

const donos = new Map<ChaveCatalogo, AddModelFromFirestoreMixin>()
const vnEmOperacao = signal<ReadonlySet<ChaveCatalogo>>(new Set())
const atualizados = new Set<ChaveCatalogo>()
const mapModelsSeloNovos = signal<ReadonlyMap<string, string>>(new Map())

const getKeyPrefCacheBanco = (key: ChaveCatalogo) => `PREF_CACHE_BANCO_${key}`
const getKeyJaExibiuSeloNovo = (id: string) => `KEY_PREF_JA_EXIBIU_SELO_${id}`

/**
 * The four catalogues of downloadable content. A start reads the copy kept from the last refresh, or the packaged one;
 * the host is asked once a run, when a screen shows the catalogue.
 */
export const FirestoreUtils = {
  /** Ids of the items that carry the "new" badge now. */
  mapModelsSeloNovos,

  /** Hands the copy on the device to its owner. Completes in every case; a damaged copy is dropped. */
  async checkLerBancoInicialOuPrefs(key: ChaveCatalogo, dono: AddModelFromFirestoreMixin): Promise<void> {
    donos.set(key, dono)
    const { prefs } = GerenciadorPreferences
    const guardado = prefs?.getString(getKeyPrefCacheBanco(key))
    if (guardado != null)
      try {
        dono.addModelFromBanco(BancoModelFirestore.decodeBancoModelFromJson(guardado))
        return
      } catch (erro) {
        console.warn(`The kept catalogue ${key} is damaged`, erro)
        void prefs?.remove(getKeyPrefCacheBanco(key))
      }
    const inicial = await lerBancoPreOfflineAssets(key)
    if (!inicial) return
    void prefs?.setString(getKeyPrefCacheBanco(key), inicial.texto)
    dono.addModelFromBanco(inicial.banco)
  },

  /** Brings a catalogue up to date, once a run. False when that failed or is under way already. */
  async fetchEAdicionarBancoHelper(
    key: ChaveCatalogo,
    label: string = CATALOGOS[key].label(),
    podeExibirToast: () => boolean = () => ligacaoOuNada('isExibindoDialog')?.(CATALOGOS[key].dialog) ?? false,
  ): Promise<boolean> {
    if (atualizados.has(key)) return true
    if (vnEmOperacao.peek().has(key)) return false
    const banco = await FirestoreUtils.fetchBancoFirestoreCloud(key)
    if (!banco) {
      if (podeExibirToast()) {
        const texto = ligacao('textos')().msgErroAoFetchBancoFirestore.replace('%s', () => label)
        ligacao('exibirToast')(texto, 1000, 'no-connection', { icnColor: 0xfff44336, ignorarToques: true })
      }
      return false
    }
    if (banco.mapObjetos.size > 0) atualizados.add(key)
    FirestoreUtils.addModelFromBanco(banco, key)
    FirestoreUtils.calcularEstadoSeloNovoTodosModels()
    return true
  },

  fetchEAdicionarBancosRegistros(): Promise<boolean> {
    return FirestoreUtils.fetchEAdicionarBancoHelper('bancos_de_som_3')
  },

  /** Reads the catalogue from the host and keeps it for the next start. Null for any failure; what was kept stays. */
  async fetchBancoFirestoreCloud(key: ChaveCatalogo): Promise<BancoModelFirestore | null> {
    marcar(key, true)
    try {
      const endereco = `${configuracao.enderecoBase.replace(/\/$/, '')}/catalogos/${FirestoreUtils.getNomeDocBanco(key)}.json`
      const resposta = await fetch(endereco, { cache: 'no-cache', signal: AbortSignal.timeout(ESPERA_REDE) })
      if (!resposta.ok) throw new Error(`${endereco}: ${resposta.status}`)
      const texto = await resposta.text()
      const banco = BancoModelFirestore.decodeBancoModelFromJson(texto)
      // A document without data would empty the lists of everybody who reads it.
      if (banco.versao < 0) throw new Error(`The catalogue ${key} holds nothing`)
      void GerenciadorPreferences.prefs?.setString(getKeyPrefCacheBanco(key), texto)
      return banco
    } catch (erro) {
      console.warn(`The catalogue ${key} was not refreshed`, erro)
      return null
    } finally {
      marcar(key, false)
    }
  },

  addModelFromBanco(banco: BancoModelFirestore, key: ChaveCatalogo): void {
    if (isEstadoAppAtivo()) donos.get(key)?.addModelFromBanco(banco)
  },

  /** Works out anew which items came out after the player's first start and were not yet used. */
  calcularEstadoSeloNovoTodosModels(): void {
    const { prefs } = GerenciadorPreferences
    const primeira = prefs?.getInt('KEY_TS_PRIMEIRA_VEZ_ABRIU_APP') ?? Date.now()
    const novos = new Map<string, string>()
    for (const dono of donos.values())
      for (const { id, date } of dono.getModelsFirestore())
        if (date > primeira && prefs?.getBool(getKeyJaExibiuSeloNovo(id)) !== true) novos.set(id, id)
    mapModelsSeloNovos.value = novos
  },

  /** The player has used the item: its badge is gone for good. */
  setJaExibiuSeloNovo(id: string): void {
    const atuais = mapModelsSeloNovos.peek()
    if (!atuais.has(id)) return
    void GerenciadorPreferences.prefs?.setBool(getKeyJaExibiuSeloNovo(id), true)
    const restantes = new Map(atuais)
    restantes.delete(id)
    mapModelsSeloNovos.value = restantes
  },

  /** Sorts in place by downloads; new items, oldest first, then lead a new list. */
  ordenarModels<T extends ModelFirestore>(itens: T[]): T[] {
    itens.sort((a, b) => a.numDownloads - b.numDownloads)
    const novos = itens.filter(i => mapModelsSeloNovos.value.has(i.id))
    if (novos.length === 0) return itens
    const outros = itens.filter(i => !novos.includes(i))
    return [...novos.sort((a, b) => a.date - b.date), ...outros]
  },

  /** Reading it in a view follows the refresh. */
  isEmOperacao(key: ChaveCatalogo): boolean {
    return vnEmOperacao.value.has(key)
  },

  isJaAtualizouBancoNestaNessao(key: ChaveCatalogo): boolean {
    return atualizados.has(key)
  },

  setIsJaAtualizouBancoNestaNessao(key: ChaveCatalogo): void {
    atualizados.add(key)
  },

  getNomeDocBanco(key: ChaveCatalogo): string {
    return `todos_${key}`
  },

  getKeyPrefCacheBanco,
  getKeyJaExibiuSeloNovo,

  /** The main screen is gone. */
  dispose(): void {
    donos.clear()
    mapModelsSeloNovos.value = new Map()
  },
}

function marcar(key: ChaveCatalogo, emOperacao: boolean): void {
  const nova = new Set(vnEmOperacao.peek())
  emOperacao ? nova.add(key) : nova.delete(key)
  vnEmOperacao.value = nova
}

/** The packaged copy, of the edition or of all editions. It counts only once it has been understood: a host may answer anything. */
async function lerBancoPreOfflineAssets(key: ChaveCatalogo): Promise<{ texto: string; banco: BancoModelFirestore } | null> {
  for (const pasta of [ResourceManager.flavor.dirAssets, TipoDirAssets.GLOBAL])
    try {
      const resposta = await fetch(urlAsset(`${pasta.path}/bancos_pre/banco_pre_${key}.json`), { signal: AbortSignal.timeout(ESPERA_REDE) })
      if (!resposta.ok) continue
      const texto = await resposta.text()
      return { texto, banco: BancoModelFirestore.decodeBancoModelFromJson(texto) }
    } catch (erro) {
      console.warn(`The packaged catalogue ${key} in ${pasta.path} cannot be used`, erro)
    }
  return null
}
