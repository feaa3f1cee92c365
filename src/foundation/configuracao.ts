/**
 * Everything about the outside world that a build may set: identities of the editions, addresses, links.
 * A link that is null leads nowhere, and whatever would open it stays hidden.
 */
export interface ConfiguracaoEdicao {
  readonly appIdAndroid: string
  readonly appIdIOS: string
  readonly appleId: string
  readonly nomeBucketFirebaseStorage: string
  readonly linkPoliticaPrivacidade: string | null
  readonly linkTemosDeUso: string | null
  readonly linkTikTok: string | null
  readonly linkYouTube: string | null
  readonly linkInstagram: string | null
  readonly mapLinksComunidade: Readonly<Partial<Record<'EN' | 'PT' | 'ES' | 'HI' | 'BN', string>>>
}

type NomeEdicao = 'ACCORDION_PIANO' | 'ACCORDION_CHROMATIC' | 'ACCORDION_DIATONIC' | 'HARMONIUM' | 'PIANO_ZEFRA'

function edicao(appIdAndroid: string, appIdIOS = appIdAndroid): ConfiguracaoEdicao {
  return {
    appIdAndroid,
    appIdIOS,
    appleId: '',
    nomeBucketFirebaseStorage: '',
    linkPoliticaPrivacidade: null,
    linkTemosDeUso: null,
    linkTikTok: null,
    linkYouTube: null,
    linkInstagram: null,
    mapLinksComunidade: {},
  }
}

const edicoes: Readonly<Record<NomeEdicao, ConfiguracaoEdicao>> = {
  ACCORDION_PIANO: edicao('instrumento.sanfona.piano', 'instrumento.sanfona.piano.ios'),
  ACCORDION_CHROMATIC: edicao('instrumento.sanfona.cromatica', 'instrumento.sanfona.cromatica.ios'),
  ACCORDION_DIATONIC: edicao('instrumento.sanfona.diatonica'),
  HARMONIUM: edicao('instrumento.harmonio'),
  PIANO_ZEFRA: edicao('instrumento.piano'),
}

/** Which edition an application id starts. */
const edicaoPorId: Readonly<Record<string, NomeEdicao>> = {
  'instrumento.sanfona.piano': 'ACCORDION_PIANO',
  'instrumento.sanfona.piano.ios': 'ACCORDION_PIANO',
  'instrumento.sanfona.cromatica': 'ACCORDION_CHROMATIC',
  'instrumento.sanfona.cromatica.ios': 'ACCORDION_CHROMATIC',
  'instrumento.sanfona.diatonica': 'ACCORDION_DIATONIC',
  'instrumento.sanfona.diatonica.antiga': 'ACCORDION_DIATONIC',
  'instrumento.harmonio': 'HARMONIUM',
  'instrumento.piano': 'PIANO_ZEFRA',
}

const ambiente: Readonly<Record<string, string | undefined>> = import.meta.env ?? {}

export const configuracao = {
  /** Application id of the edition that this build is: the setting VITE_EDICAO. */
  packageName: ambiente.VITE_EDICAO || 'instrumento.piano',
  appName: 'Piano',
  version: ambiente.VITE_VERSAO || '1.0.0',
  buildNumber: ambiente.VITE_BUILD || '1',
  edicoes,
  edicaoPorId,
  /** Where catalogues, packs and the remote configuration lie; by default beside the app itself. */
  enderecoBase: ambiente.VITE_ENDERECO_BASE || import.meta.env?.BASE_URL || '/',
} as const
