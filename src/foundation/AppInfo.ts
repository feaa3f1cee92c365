/*
 * Gathers what is known of each edition of the app: ids, links, texts and images. Ids and links
 * are copied from the configuration when a record is built, while texts and images are kept as
 * keys and looked up through the bindings at each read. Records are made through de, which keeps
 * one for each edition, so they can be compared by identity. The finders search all editions, and
 * atual picks the one that ResourceManager names as running.
 */
import { configuracao } from './configuracao'
import type { ImageHolder } from './ImageHolder'
import { type Ligacoes, ligacao } from './Ligacoes'
import { abrirLinkWeb } from './links'
import { ResourceManager } from './ResourceManager'
import type { TipoLinguagem } from './TipoLinguagem'
import { TipoQualRedeSocial } from './TipoQualRedeSocial'
import { TipoVKApp } from './TipoVKApp'

/**
 * Taken from the bound texts themselves, so a misspelt key in the table below fails to compile.
 */
type ChaveTexto = keyof ReturnType<Ligacoes['textos']>
/**
 * The get member is left out, so that it cannot be named as an image in the table.
 */
type ChaveImagem = Exclude<keyof ReturnType<Ligacoes['imagens']>, 'get'>

interface Aparencia {
  /** The running title of the piano edition is a setting, not a text. */
  nome: ChaveTexto | null
  icone: ChaveImagem
  anuncio: ChaveImagem
  fundo: ChaveImagem
  banner: ChaveTexto
  descricao: ChaveTexto
}

/** The texts and images of each edition, in the order of `TipoVKApp`. */
const APARENCIAS: readonly Aparencia[] = [
  {
    nome: 'nomeAppPianoAc',
    icone: 'icnPianoAc100_100',
    anuncio: 'ssAppAnuncioInternoPianoAc',
    fundo: 'bgAdaptiveBannerInternoAccordions',
    banner: 'labelDescBannerPCLayoutNormalPianoAc',
    descricao: 'descAnuncioInternoFullscreenPianoAc',
  },
  {
    nome: 'nomeAppChromaticAc',
    icone: 'icnChromaticAc100_100',
    anuncio: 'ssAppAnuncioInternoChromaticAc',
    fundo: 'bgAdaptiveBannerInternoAccordions',
    banner: 'labelDescBannerPCLayoutNormalChromaticAc',
    descricao: 'descAnuncioInternoFullscreenChromatic',
  },
  {
    nome: 'nomeAppDBA',
    icone: 'icnDBA100_100',
    anuncio: 'ssAppAnuncioInternoDBA',
    fundo: 'bgAdaptiveBannerInternoAccordions',
    banner: 'labelDescBannerPCLayoutNormalDBA',
    descricao: 'descAnuncioInternoFullscreenDBA',
  },
  {
    nome: 'nomeAppHarmonium',
    icone: 'icnHarmonium100_100',
    anuncio: 'ssAppAnuncioInternoHarmonium',
    fundo: 'bgAdaptiveBannerInternoHarmonium',
    banner: 'labelDescBannerPCLayoutNormalHarmonium',
    descricao: 'descAnuncioInternoFullscreenHarmonium',
  },
  {
    nome: null,
    icone: 'icnPianoZefra100_100',
    anuncio: 'ssAppAnuncioInternoPianoZefra',
    fundo: 'bgAdaptiveBannerInternoHarmonium',
    banner: 'labelDescBannerPCLayoutNormalPianoZefra',
    descricao: 'descAnuncioInternoFullscreenPianoZefra',
  },
]

/**
 * The binding is asked for at each call, not when the module loads, so a record can be built
 * before the texts are bound.
 */
const texto = (chave: ChaveTexto): string => ligacao('textos')()[chave]
const imagem = (chave: ChaveImagem): ImageHolder => ligacao('imagens')()[chave]

/**
 * One record for each edition, filled by de and never emptied here.
 */
const registros = new Map<TipoVKApp, AppInfo>()

/** The record of one edition: who it is, how it shows itself and where its channels are. Built at its first use. */
export class AppInfo {
  readonly flavorId: string
  readonly appIdAndroid: string
  readonly appIdIOS: string
  readonly appleId: string
  readonly nomeBucketFirebaseStorage: string
  readonly linkPoliticaPrivacidade: string | null
  readonly linkTemosDeUso: string | null
  readonly linkTikTok: string | null
  readonly linkYouTube: string | null
  readonly linkInstagram: string | null
  readonly mapLinksComunidade: Readonly<Partial<Record<TipoLinguagem, string>>>
  private readonly aparencia: Aparencia

  /**
   * Private, so that de stays the only way to a record. An edition is looked up in two ways: its
   * settings by name, its texts and images by index, so index 0 takes the first row of APARENCIAS.
   * A new edition needs both, and the casts keep the compiler from reporting a missing one.
   * Reordering TipoVKApp without the rows would give editions each other's names and icons.
   */
  private constructor(readonly tipoVKApp: TipoVKApp) {
    const ajustes = configuracao.edicoes[tipoVKApp.name as keyof typeof configuracao.edicoes]
    this.aparencia = APARENCIAS[tipoVKApp.index] as Aparencia
    this.flavorId = tipoVKApp.flavorId
    this.appIdAndroid = ajustes.appIdAndroid
    this.appIdIOS = ajustes.appIdIOS
    this.appleId = ajustes.appleId
    this.nomeBucketFirebaseStorage = ajustes.nomeBucketFirebaseStorage
    this.linkPoliticaPrivacidade = ajustes.linkPoliticaPrivacidade
    this.linkTemosDeUso = ajustes.linkTemosDeUso
    this.linkTikTok = ajustes.linkTikTok
    this.linkYouTube = ajustes.linkYouTube
    this.linkInstagram = ajustes.linkInstagram
    this.mapLinksComunidade = ajustes.mapLinksComunidade
  }

  static de(tipo: TipoVKApp): AppInfo {
    let info = registros.get(tipo)
    // The inner assignment fills info as well as the map, so the first call returns the same
    // object as later ones.
    if (!info) registros.set(tipo, (info = new AppInfo(tipo)))
    return info
  }

  static get aiPianoAc(): AppInfo {
    return AppInfo.de(TipoVKApp.ACCORDION_PIANO)
  }

  static get aiChromaticAc(): AppInfo {
    return AppInfo.de(TipoVKApp.ACCORDION_CHROMATIC)
  }

  static get aiDBA(): AppInfo {
    return AppInfo.de(TipoVKApp.ACCORDION_DIATONIC)
  }

  static get aiHarmonium(): AppInfo {
    return AppInfo.de(TipoVKApp.HARMONIUM)
  }

  static get aiPianoZefra(): AppInfo {
    return AppInfo.de(TipoVKApp.PIANO_ZEFRA)
  }

  static get todosApps(): readonly AppInfo[] {
    // de can be passed bare because it does not use this; the index that map adds is ignored. This
    // call builds the records that do not exist yet.
    return TipoVKApp.values.map(AppInfo.de)
  }

  static get appsAcordeons(): readonly AppInfo[] {
    return AppInfo.todosApps.filter(a => a.isAccordions)
  }

  /** The running edition's record. */
  static get atual(): AppInfo {
    return AppInfo.de(ResourceManager.flavor)
  }

  /** The record of an application id. */
  static get(appId: string): AppInfo {
    // Compares the Android id only, so an iOS id ends in the error below unless it is spelt the
    // same.
    const info = AppInfo.todosApps.find(a => a.appIdAndroid === appId)
    if (!info)
      throw new Error(
        `AppInfo get(), APP NAO ENCONTRADO, appId: ${appId}, aiDBA.getCurrentAppId(): ${AppInfo.aiDBA.appIdAndroid}, aiPianoZefra.getCurrentAppId(): ${AppInfo.aiPianoZefra.appIdAndroid}`,
      )
    return info
  }

  static getByFlavorId(flavorId: string): AppInfo {
    const info = AppInfo.todosApps.find(a => a.flavorId === flavorId)
    // An unknown id throws instead of falling back to the running edition, whose id is put in the
    // message to help the search.
    if (!info) throw new Error(`AppInfo get(), APP NAO ENCONTRADO, flavorId: ${flavorId}, flavorIdCurrent: ${AppInfo.atual.flavorId}`)
    return info
  }

  /** The asset folder of the running edition, whatever record is asked. */
  get getPathFlavorAssets(): string {
    return AppInfo.getPathFlavorAssets
  }

  static get getPathFlavorAssets(): string {
    return ResourceManager.flavor.dirAssets.path
  }

  get isAccordions(): boolean {
    return this.tipoVKApp.catApp === 'ACCORDIONS'
  }

  /** The community link in the player's language, else the English one. */
  get linkDiscord(): string | null {
    // Steps on only at null or undefined. A player whose language has no entry gets the EN link,
    // and null is left when that is absent too.
    return this.mapLinksComunidade[ResourceManager.userLang] ?? this.mapLinksComunidade.EN ?? null
  }

  get nomeUI(): string {
    // Only the piano row has a null name; the others go through the texts.
    return this.aparencia.nome === null ? configuracao.appName : texto(this.aparencia.nome)
  }

  get ihIcnAppPequeno(): ImageHolder {
    return imagem(this.aparencia.icone)
  }

  get ihIcnAppGrande(): ImageHolder {
    // The key is fixed, so each record gives the same large icon, unlike the small one, which
    // comes from the edition's row.
    return imagem('icnApp400_400')
  }

  get ihSsAnuncioInterno(): ImageHolder {
    return imagem(this.aparencia.anuncio)
  }

  get ihSsAnuncioComunidade(): ImageHolder {
    return imagem('ssAppAnuncioDiscord1')
  }

  get ihBgBannerInterno(): ImageHolder {
    return imagem(this.aparencia.fundo)
  }

  get descAnuncioInternoBannerPC(): string {
    return texto(this.aparencia.banner)
  }

  get descAnuncioInternoFullscreen(): string {
    return texto(this.aparencia.descricao)
  }

  /**
   * The link may be null, which abrirLinkRedeSocial takes as a channel still to come. Networks
   * without a case of their own fall to the Instagram link, so a new network needs a case here.
   */
  getLinkRedeSocial(rede: TipoQualRedeSocial): string | null {
    switch (rede) {
      case TipoQualRedeSocial.TIKTOK:
        return this.linkTikTok
      case TipoQualRedeSocial.DISCORD:
        return this.linkDiscord
      case TipoQualRedeSocial.YOUTUBE:
        return this.linkYouTube
      default:
        return this.linkInstagram
    }
  }

  /** Opens the edition's channel, or says that there will be one. */
  abrirLinkRedeSocial(rede: TipoQualRedeSocial): void {
    const link = this.getLinkRedeSocial(rede)
    // Tests for any falsy link, so an empty string leads to the toast just as null does.
    if (link) abrirLinkWeb(link)
    else ligacao('exibirToast')(`${texto('emBreveNossoCanal')}${rede.nomeUI}...`, 1300, rede.icone, {})
  }

  /**
   * Reads texts and images as well as plain fields, so unlike building a record it needs the
   * bindings in place.
   */
  toString(): string {
    return `AppInfo{tipoVKApp: ${this.tipoVKApp}, appIdAndroid: ${this.appIdAndroid}, appIdIOS: ${this.appIdIOS}, appleId: ${this.appleId}, nomeUI: ${this.nomeUI}, ihIcnAppPequeno: ${this.ihIcnAppPequeno}, ihIcnAppGrande: ${this.ihIcnAppGrande}, descAnuncioInternoBannerPC: ${this.descAnuncioInternoBannerPC}, flavorId: ${this.flavorId}, nomeBucketFirebaseStorage: ${this.nomeBucketFirebaseStorage}, linkPoliticaPrivacidade: ${this.linkPoliticaPrivacidade}, linkTemosDeUso: ${this.linkTemosDeUso}}`
  }
}
