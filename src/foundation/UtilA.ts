import { arquivosUsuario } from '../platform/ArquivosUsuario'
import type { AccordionScreenNewState } from '../shell/AccordionScreenNewState'
import type { NomeIcone } from '../ui/icones/desenhos'
import { AppInfo } from './AppInfo'
import { calcMediaPonderada, gerarListaAleatoria, getPrettyStrJson, getRamdomItemProb } from './colecoes'
import { configuracao } from './configuracao'
import * as cores from './cores'
import * as dispositivo from './dispositivo'
import { isEstadoAppAtivo } from './estadoApp'
import { GerenciadorPreferences } from './GerenciadorPreferences'
import { createSunburstGradient } from './Gradiente'
import { ImageHolder } from './ImageHolder'
import { type Ligacoes, ligacao, ligacaoOuNada, type OpcoesToast } from './Ligacoes'
import { abrirLinkWeb } from './links'
import { cacheImagens, type MeuCustomImageCache } from './MeuCustomImageCache'
import { buildMapNomes, getFromMapNomes, mapNomesFromJson, mapNomesToJson } from './mapNomes'
import * as medidas from './medidas'
import { medirImagem } from './medirImagem'
import { Pair } from './Pair'
import { finalizarBenchStateless, iniciarBenchStateless } from './registro'
import { agoraUs } from './relogio'
import { porcToStr, removeDecimalZeroFormat } from './textos'
import type { Microssegundos, Milissegundos } from './unidades'
import { cancelarVibracao, vibrarConstante, vibrarPulsar } from './vibracao'

/** The type of a manager as the locator has it. */
type Gerenciador<K extends string> = AccordionScreenNewState extends Readonly<Record<K, infer G>> ? G : never

function instancia(): AccordionScreenNewState {
  const estado = ligacaoOuNada('instance')?.()
  if (!estado) throw new Error('The main screen does not exist')
  return estado
}

function gerenciador<K extends string>(nome: K): Gerenciador<K> {
  const achado = (instancia() as unknown as Readonly<Record<string, unknown>>)[nome]
  if (!achado) throw new Error(`${nome} has not been created yet`)
  return achado as Gerenciador<K>
}

let isFirstInstall = false

/** What the whole app asks: the device, the running edition, the managers, toasts and links. */
export const UtilA = {
  ...dispositivo,

  get appInfoAtual(): AppInfo {
    return AppInfo.atual
  },
  get devicePixelRatio(): number {
    return globalThis.devicePixelRatio || 1
  },
  get countryCode(): string | null {
    return dispositivo.getPais()
  },
  /** The running build is the one that was installed first. */
  get isFirstInstall(): boolean {
    return isFirstInstall
  },
  /** The player's folders hang directly on the root: "/Recordings". */
  pathDirDocumentos: '',
  packageInfo: {
    appName: configuracao.appName,
    packageName: configuracao.packageName,
    version: configuracao.version,
    buildNumber: configuracao.buildNumber,
  },

  /** Facts that the first screen needs: the performance class. The settings must be open. */
  async initComContext(): Promise<void> {
    dispositivo.inicializarDesempenho()
  },

  /** Facts that can come a moment later: the country, and whether this build was the first. */
  async inicializarAsync(locale: string = navigator.language): Promise<void> {
    dispositivo.inicializarPais(locale)
    isFirstInstall = computarIsFirstInstall(configuracao.buildNumber)
  },

  /** Milliseconds since the epoch of the very first start; now when nobody knows. */
  getTsPrimeiraAbertura(): Milissegundos {
    return GerenciadorPreferences.prefs?.getInt('KEY_TS_PRIMEIRA_VEZ_ABRIU_APP') ?? Date.now()
  },
  get currentTimeMillis(): Milissegundos {
    return Math.floor(agoraUs() / 1000)
  },
  get currentTimeMicros(): Microssegundos {
    return agoraUs()
  },
  isEstadoAppAtivo,
  isDarkTheme(): boolean {
    return globalThis.matchMedia?.('(prefers-color-scheme: dark)').matches ?? false
  },
  isT: dispositivo.isTela7Mais,

  get gads(): Gerenciador<'gerenciadorAds'> {
    return gerenciador('gerenciadorAds')
  },
  get gaud(): Gerenciador<'gerenciadorAudio'> {
    return gerenciador('gerenciadorAudio')
  },
  get gg(): Gerenciador<'gerenciadorGravacao'> {
    return gerenciador('gerenciadorGravacao')
  },
  get gab(): Gerenciador<'gerenciadorAutoBass'> {
    return gerenciador('gerenciadorAutoBass')
  },
  get gLoops(): Gerenciador<'gerenciadorLoops'> {
    return gerenciador('gerenciadorLoops')
  },
  get glp(): Gerenciador<'gerenciadorLoops'> {
    return gerenciador('gerenciadorLoops')
  },
  get gm(): Gerenciador<'gerenciadorMetronomo'> {
    return gerenciador('gerenciadorMetronomo')
  },
  get gmidi(): Gerenciador<'gerenciadorMidi'> {
    return gerenciador('gerenciadorMidi')
  },
  get gl(): Gerenciador<'gerenciadorLayout'> {
    return gerenciador('gerenciadorLayout')
  },
  get gan(): Gerenciador<'gerenciadorAnalytics'> {
    return gerenciador('gerenciadorAnalytics')
  },
  get gu(): Gerenciador<'gerenciadorUpdates'> {
    return gerenciador('gerenciadorUpdates')
  },
  get gf(): Gerenciador<'gerenciadorFeedback'> {
    return gerenciador('gerenciadorFeedback')
  },
  get gDem(): Gerenciador<'gerenciadorDemonstracao'> {
    return gerenciador('gerenciadorDemonstracao')
  },
  get gn(): Gerenciador<'gerenciadorNotificacoes'> {
    return gerenciador('gerenciadorNotificacoes')
  },
  get gDown(): Gerenciador<'gerenciadorDownloads'> {
    return gerenciador('gerenciadorDownloads')
  },
  /** The lessons manager, which may be absent. */
  get gLic(): Gerenciador<'gerenciadorLicoes'> | null {
    const estado = instancia() as unknown as Readonly<Record<string, unknown>>
    return (estado.gerenciadorLicoes ?? null) as Gerenciador<'gerenciadorLicoes'> | null
  },

  exibirToast: mostrarToast,
  exibirToast2: mostrarToast,

  vibrarPulsar,
  vibrarConstante,
  cancelarVibracao,

  abrirLinkWeb,
  abrirTermosUso(): void {
    const { linkTemosDeUso } = AppInfo.atual
    if (linkTemosDeUso) abrirLinkWeb(linkTemosDeUso)
  },
  abrirPoliticaPrivacidade(): void {
    const { linkPoliticaPrivacidade } = AppInfo.atual
    if (linkPoliticaPrivacidade) abrirLinkWeb(linkPoliticaPrivacidade)
  },

  /** Writes a file of the system's own naming, whole or not at all; missing folders are made. */
  saveToDiskFinal(bytes: Uint8Array, caminho: string): Promise<void> {
    return arquivosUsuario.escreverCaminho(caminho, bytes)
  },
  /** The text behind the last "."; null when there is none. */
  getFileExtension(caminho: string): string | null {
    const ponto = caminho.lastIndexOf('.')
    return ponto < 0 ? null : caminho.slice(ponto + 1)
  },
  async abrirFilePicker(...args: Parameters<typeof import('./abrirFilePicker').abrirFilePicker>): Promise<File[]> {
    return (await import('./abrirFilePicker')).abrirFilePicker(...args)
  },

  /** Silence as a sample. Never empty bytes: those can't be decoded. */
  async gerarWaveSilencio(duracao: Microssegundos): Promise<Uint8Array<ArrayBuffer>> {
    return (await import('./gerarWaveSilencio')).gerarWaveSilencio(duracao)
  },

  getMeuCustomImageCache(): MeuCustomImageCache {
    return cacheImagens
  },
  getTamImagem: medirImagem,

  /** A picture of the whole instrument; null when there is nothing to see yet. */
  async tirarAccordionSS(pixelRatio: number): Promise<ImageHolder | null> {
    try {
      const { ScreenshotUtil } = await import('./ScreenshotUtil')
      const { a: bytes } = await ScreenshotUtil.takeScreenshot(ligacao('pinturaInstrumento')(), 'PNG', pixelRatio)
      return bytes.length > 0 ? ImageHolder.v3('', { bytes, isMemoria: true, scale: 0 }) : null
    } catch (erro) {
      console.warn('No picture of the instrument', erro)
      return null
    }
  },
  /** The two caption lines of a shared picture. */
  getNomeAppSSOuVideoEncerr(): Pair<string, string> {
    return new Pair(ligacao('textos')().nomeAppAcordeonSplashScreen, '')
  },

  get ss() {
    return medidas.getScreenSize()
  },
  getScreenSize: medidas.getScreenSize,
  getRectWidgetFromCtx: medidas.getRectWidgetFromCtx,
  getRectWidgetFromKey: medidas.getRectWidgetFromKey,
  getPosWidgetFromCtxWithAlign: medidas.getPosWidgetFromCtxWithAlign,
  calcPosicaoByAlignment: medidas.calcPosicaoByAlignment,
  getWidgetFilhoByValueKey: medidas.getWidgetFilhoByValueKey,
  calcTextSize: medidas.calcTextSize,
  calcularTextSize: medidas.calcularTextSize,

  mixListaCores: cores.mixListaCores,
  grey: cores.grey,
  colorToStr: cores.colorToStr,
  createSunburstGradient,

  iniciarBenchStateless,
  finalizarBenchStateless,

  getRamdomItemProb,
  gerarListaAleatoria,
  calcMediaPonderada,
  getPrettyStrJson,
  porcToStr,
  removeDecimalZeroFormat,
  mapNomesToJson,
  mapNomesFromJson,
  getFromMapNomes,
  buildMapNomes,
}

/** Shows a short message over the whole app. Before there is a screen to show it on, it goes to the console. */
function mostrarToast(texto: string, duracao: Milissegundos, icone: NomeIcone | null = null, opcoes: OpcoesToast = {}): void {
  const exibir: Ligacoes['exibirToast'] = ligacaoOuNada('exibirToast') ?? (t => console.info(t))
  exibir(texto, duracao, icone, opcoes)
}

/** True on every start of the build that ran here first; notes which build runs now. */
export function computarIsFirstInstall(build: string): boolean {
  const { prefs } = GerenciadorPreferences
  if (!prefs) return false
  const primeiro = prefs.getString('KEY_PREF_FIRST_INSTALL_BUILD_NUMBER')
  if (primeiro === null) {
    void prefs.setString('KEY_PREF_FIRST_INSTALL_BUILD_NUMBER', build)
    void prefs.setString('KEY_PREF_ULT_BUILD_NUMBER_USADA', build)
    return true
  }
  if (build === primeiro) return true
  if (prefs.getString('KEY_PREF_ULT_BUILD_NUMBER_USADA') !== build) void prefs.setString('KEY_PREF_ULT_BUILD_NUMBER_USADA', build)
  return false
}
