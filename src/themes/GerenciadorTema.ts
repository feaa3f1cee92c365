import { batch, computed, type ReadonlySignal, type Signal, signal } from '@preact/signals'
import { postDelayed } from '../foundation/agendamento'
import { BancoModelFirestore } from '../foundation/BancoModelFirestore'
import { ColorsRes } from '../foundation/ColorsRes'
import { type ObjetoJson, resolveFromJson } from '../foundation/colecoes'
import type { AddModelFromFirestoreMixin } from '../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import { Preference } from '../foundation/Preference'
import { TempoUsoHelper } from '../foundation/TempoUsoHelper'
import type { Cor, Milissegundos } from '../foundation/unidades'
import { BgTecladoSkin } from '../skins/BgTecladoSkin'
import { GradSunburstInfo } from '../skins/GradSunburstInfo'
import { Skin } from '../skins/Skin'
import type { Registro } from '../sound/Registro'
import { Strings } from '../texts/Strings'
import type { AnimRodoState, QuadroRodo } from '../ui/AnimRodo'
import { layoutDialogs, registroDialogs } from '../ui/servicosDialogs'
import type { AparenciaTema, CriarPintorPainel } from './AparenciaTema'
import { AplicadorTema } from './AplicadorTema'
import { CacheImgsSkin } from './CacheImgsSkin'
import { type CoresSobreTema, calcCorTextosSobreTema, getCorBordaBannerPCByTema, getCorTxtsBannerPCByTema } from './coresSobreTema'
import { clonarRadialGradientWith, getStopsDefaultRadialGradient, normalizarGradiente } from './gradientesTema'
import { listarTags, ordenarMaisBaixadas } from './listasSanfonas'
import { Sanfona } from './Sanfona'
import { IDS_SANFONAS_PREINSTALADAS, INFOS_SANFONAS_PREINSTALADAS, TEMA_DEFAULT_SE_ERRO } from './sanfonasEmbutidas'
import type { TagGridHolder } from './TagGridHolder'
import { Tema } from './Tema'
import { TemaCoresRealces } from './TemaCoresRealces'
import { type TemaAchado, Temas } from './Temas'
import { vnMapSanfonas } from './vnMapSanfonas'

const KEY_GALERIA = 'KEY_DIALOG_GALERIA_SANFONAS'
/** Stands for the id of a theme that the player made. */
const CUSTOM = 'CUSTOM'
const KEYS_CORES = [
  'KEY_PREF_COR_TXTS_PRIMARIO_TEMA',
  'KEY_PREF_COR_TXTS_SECUNDARIO_TEMA',
  'KEY_PREF_COR_BG_ACTION_BTN_BANNER_PC',
  'KEY_PREF_COR_TXT_ACTION_BTN_BANNER_PC',
] as const
/** Whoever sees the new look sooner needn't be told to wait. */
const PACIENCIA: Milissegundos = 350
const LIMITE_CARREGANDO: Milissegundos = 20_000

/** What the theme manager asks of the rooms above it. */
export interface ServicosTema {
  readonly mapRegistros: ReadonlySignal<ReadonlyMap<string, Registro>>
  readonly criarPintorPainel: CriarPintorPainel
  /** Told while a theme is being applied. */
  readonly layout?: { isAplicandoTema: boolean }
  readonly cache?: CacheImgsSkin
  criarMonitorTempoUso?(id: string): TempoUsoHelper
  /** The instrument as it stands, and what wipes that picture off the new look. */
  fotografar?(): QuadroRodo | null
  getRodo?(): AnimRodoState | null
  logEscolheuTema?(tema: Tema): void
  /** The preview of the gallery, while there is one. */
  getTemaAccordionPreview?(): Tema | null
}

export interface OpcoesTemaEscolhido {
  customTxt?: string
  exibirAnimRodo?: boolean
  exibirDialogCarregando?: boolean
  forcarReconstruirCacheDiscoTema?: boolean
  logarAnalytics?: boolean
  onAplicacaoTemaSomenteUIFinalizado?: () => void
  onFimAnimRodo?: () => void
  onFinalizado?: () => void
  /** Keeps the old picture over the new look while it answers true, ten seconds at most. */
  onPostergarFinalizacao?: () => boolean
}

/** Keeps the themes: which one the instrument wears, which ones there are, and which one it wears the next time. */
export class GerenciadorTema implements AddModelFromFirestoreMixin {
  static readonly IDS_SANFONAS_PREINSTALADAS = IDS_SANFONAS_PREINSTALADAS
  static readonly TEMA_DEFAULT_SE_ERRO = TEMA_DEFAULT_SE_ERRO

  readonly vnCorTxtPrimarioTema = signal<Cor>(0xff191919)
  corTxtSecundarioTema: Cor = 0xff2f2f2f
  corBgActionBtnBannerPC: Cor = 0xffe6e6e6
  corTxtActionBtnBannerPC: Cor = 0xffe6e6e6

  readonly vnMapSanfonas = vnMapSanfonas
  readonly vnTemaRealcesModoNormal: Signal<TemaCoresRealces>
  /** What the instrument wears. The painters of keyboard and panel are in it. */
  readonly vnAparencia: ReadonlySignal<AparenciaTema | null>
  /** What the walls beside the keys cover of each end of the keyboard. */
  readonly vnLarguraLados = computed(() => this.vnAparencia.value?.tema.bgTecladoSkin.ladoEsqSkin?.calcLarguraFromMap(false)[0] ?? 0)
  readonly pathsTemasPredefinidosDialogAbrirTema: readonly (readonly [path: string, titulo: string])[]

  readonly prefIdSanfonaInicial = new Preference('KEY_ID_SANFONA_INICIAL', TEMA_DEFAULT_SE_ERRO)
  readonly prefIdSanfonaAtual = new Preference('KEY_ID_SANFONA_ATUAL', TEMA_DEFAULT_SE_ERRO)
  readonly prefJsonSanfonaCustomAtual = new Preference('KEY_JSON_SANFONA_CUSTOM_ATUAL', '')

  temaAtual: Tema = Temas.EMPTY
  listaSanfonasMaisBaixadas: readonly Sanfona[] = []
  private readonly aplicador: AplicadorTema

  constructor(private readonly servicos: ServicosTema) {
    BancoModelFirestore.registrarLeitor('Sanfona', Sanfona.fromMap)
    this.aplicador = new AplicadorTema(servicos.cache ?? new CacheImgsSkin(), servicos.criarPintorPainel)
    this.vnAparencia = this.aplicador.vnAparencia
    vnMapSanfonas.value = new Map(INFOS_SANFONAS_PREINSTALADAS.map(info => [info.id, this.criarEmbutida(info)]))
    this.vnTemaRealcesModoNormal = signal(TemaCoresRealces.carregarFromPrefs(false, TemaCoresRealces.TEMA_DEFAULT_MODO_NORMAL))
    this.pathsTemasPredefinidosDialogAbrirTema = INFOS_SANFONAS_PREINSTALADAS.map(
      ({ id, nomes }) => [Temas.getPathSanfonaPredef(id), nomes[0]] as const,
    )
  }

  private criarEmbutida({ id, nomes, tags, registros, date, cor, numDownloads }: (typeof INFOS_SANFONAS_PREINSTALADAS)[number]): Sanfona {
    const [EN, PT, ES] = nomes
    Sanfona.registrarFixa(id, false)
    return new Sanfona({
      id,
      mapNomes: new Map([
        ['EN', EN],
        ['PT', PT],
        ['ES', ES],
      ]),
      tags,
      bancosSomRegistros: registros.flatMap(r => this.servicos.mapRegistros.peek().get(r)?.bancoSom ?? []),
      date,
      corRepresentativa: cor,
      numDownloads,
      tempoUsoAnalytics: this.criarMonitor(id),
    })
  }

  private criarMonitor(idSanfona: string): TempoUsoHelper {
    const id = `SANFONA_${idSanfona}`
    return this.servicos.criarMonitorTempoUso?.(id) ?? new TempoUsoHelper(id)
  }

  // ── Which theme ──

  /** Reads the theme of the last time. True when another one had to stand in for it; the player is told when its record was damaged. */
  async resolverTemaAtual(): Promise<boolean> {
    const [tema, usedFallBack] = await this.lerTemaLembrado()
    this.temaAtual = tema
    this.vnTemaRealcesModoNormal.value = lerRealces(tema)
    return usedFallBack
  }

  /** False while only the catalogue can tell what the remembered theme is. */
  isTemaAtualConhecido(): boolean {
    const id = this.prefIdSanfonaAtual.load()
    return id === CUSTOM || vnMapSanfonas.peek().has(id)
  }

  private async lerTemaLembrado(): Promise<TemaAchado> {
    const id = this.prefIdSanfonaAtual.load()
    try {
      if (id !== CUSTOM) return await Temas.getTemaById(id)
      const json = this.prefJsonSanfonaCustomAtual.load()
      if (json === '') return await this.getTemaInicial()
      const tema = Tema.createFromJsonStr(vnMapSanfonas.peek().get(TEMA_DEFAULT_SE_ERRO) ?? null, json)
      tema.isPredefinido = false
      return [tema, false]
    } catch (erro) {
      this.avisarIlegivel(erro)
      const [padrao] = await Temas.getTemaById(TEMA_DEFAULT_SE_ERRO)
      return [padrao, true]
    }
  }

  private avisarIlegivel(erro: unknown): void {
    console.warn('The theme cannot be used', erro)
    ligacaoOuNada('exibirToast')?.(Strings.msgErroCarregarTema, 4000, null, {})
  }

  getTemaInicial(): Promise<TemaAchado> {
    return Temas.getTemaById(this.prefIdSanfonaInicial.load())
  }

  salvarPrefTemaAtual(tema: Tema): void {
    if (tema.isPredefinido && tema.sanfonaRef) {
      void this.prefIdSanfonaAtual.save(tema.sanfonaRef.id)
      void this.prefJsonSanfonaCustomAtual.save('')
      return
    }
    void this.prefJsonSanfonaCustomAtual.save(JSON.stringify(tema.toJson()))
    void this.prefIdSanfonaAtual.save(CUSTOM)
  }

  getTemaAtual(isAccordionPreview = false): Tema {
    return (isAccordionPreview ? this.getTemaAccordionPreview() : null) ?? this.temaAtual
  }
  getTemaAccordionPreview(): Tema | null {
    return this.servicos.getTemaAccordionPreview?.() ?? null
  }

  // ── Wearing it ──

  /**
   * Puts a theme on. The old look stays until the new one is complete; of several themes in quick succession the last one stays.
   * `onConcluido` is called once in every case. True when the instrument wears the theme.
   */
  async setTema(
    tema: Tema,
    forcarReconstruirCacheDisco = false,
    onConcluido?: () => void,
    { forcarSkip = false, aoMostrar }: { forcarSkip?: boolean; aoMostrar?: () => void } = {},
  ): Promise<boolean> {
    try {
      const realces = lerRealces(tema)
      if (forcarSkip) {
        this.mostrarRealces(realces)
        return false
      }
      return await this.aplicador.vestir(tema, realces, {
        ignorarCache: forcarReconstruirCacheDisco,
        aoMostrar: () => {
          aoMostrar?.()
          this.temaAtual = tema
          this.vnTemaRealcesModoNormal.value = realces
          this.recalcularCorTextosSobreTema()
        },
      })
    } finally {
      onConcluido?.()
    }
  }

  get isGerandoTema(): boolean {
    return this.aplicador.isVestindo
  }

  /** The player has chosen a theme. It is remembered once it is worn; if it can't be, the old one stays and the player learns it. */
  async onTapTemaEscolhido(escolhido: Tema, opcoes: OpcoesTemaEscolhido = {}): Promise<void> {
    const { exibirAnimRodo = true, forcarReconstruirCacheDiscoTema, logarAnalytics = false, onPostergarFinalizacao } = opcoes
    const tema = escolhido.clonar({ isPredefinido: escolhido.isPredefinido })
    const { bgBaixariaSkin: corpo } = tema
    normalizarGradiente(corpo, tema.isPredefinido)
    if (corpo.gradSunburstInfo) corpo.gradSunburstInfo = GradSunburstInfo.fromColor(corpo.gradSunburstInfo.cor, false)

    const { layout } = this.servicos
    if (layout) layout.isAplicandoTema = true
    if (registroDialogs().isExibindoDialog(KEY_GALERIA)) void registroDialogs().exibirDialog(false, KEY_GALERIA)
    const esconderCarregando = this.mostrarCarregandoSeDemorar(opcoes)
    const rodo = exibirAnimRodo ? this.servicos.getRodo?.() : null
    const foto = rodo ? this.servicos.fotografar?.() : null
    try {
      const antiga = this.temaAtual.sanfonaRef
      // The old picture lies over the new look before that can be seen, and is wiped off when all is ready.
      const aoMostrar = () =>
        foto && rodo?.exibir(foto, ColorsRes.corBgOutsideDialogBlurred, opcoes.onFimAnimRodo, { iniciarImediatamente: false })
      const isVestido = await this.setTema(tema, forcarReconstruirCacheDiscoTema, undefined, { aoMostrar })
      opcoes.onAplicacaoTemaSomenteUIFinalizado?.()
      for (let i = 0; i < 200 && onPostergarFinalizacao?.(); i++) await postDelayed(50)
      if (!isVestido) return
      this.salvarPrefTemaAtual(tema)
      if (logarAnalytics) {
        this.servicos.logEscolheuTema?.(tema)
        antiga?.tempoUsoAnalytics?.finalizar()
        tema.sanfonaRef?.tempoUsoAnalytics?.iniciar()
      }
    } catch (erro) {
      this.avisarIlegivel(erro)
    } finally {
      if (layout) layout.isAplicandoTema = this.isGerandoTema
      esconderCarregando()
      if (foto && this.temaAtual === tema) rodo?.playAnim()
      else opcoes.onFimAnimRodo?.()
      opcoes.onFinalizado?.()
    }
  }

  /** Most themes appear before a dialog could be read. */
  private mostrarCarregandoSeDemorar({ exibirDialogCarregando = true, customTxt }: OpcoesTemaEscolhido): () => void {
    const dialogs = layoutDialogs()
    if (!exibirDialogCarregando || !dialogs || dialogs.isExibindoDialogCarregando()) return () => {}
    let isMostrado = false
    const relogio = setTimeout(() => {
      isMostrado = true
      const titulo = customTxt ?? Strings.labelAplicandoTemaDialog
      dialogs.exibirDialogCarregando(true, { titulo, timeoutMs: LIMITE_CARREGANDO, tipoEstilo: 'INDETERMINADO' })
    }, PACIENCIA)
    return () => {
      clearTimeout(relogio)
      if (isMostrado) dialogs.exibirDialogCarregando(false)
    }
  }

  // ── Colours over it ──

  /** The player has chosen what lights the keys of this theme. */
  setTemaRealcesModoNormal(realces: TemaCoresRealces): void {
    this.mostrarRealces(realces)
    TemaCoresRealces.salvarTemaPrefs(realces, false, { posFixoSkin: getPosFixoSkin(this.temaAtual) })
  }

  private mostrarRealces(realces: TemaCoresRealces): void {
    batch(() => {
      this.vnTemaRealcesModoNormal.value = realces
      this.aplicador.trocarRealces(realces)
    })
  }

  /** Works out the colours of texts over the theme, and keeps them for whoever draws before the next theme is there. */
  recalcularCorTextosSobreTema(): void {
    const cores: CoresSobreTema = calcCorTextosSobreTema(this.temaAtual)
    const [primaria, secundaria, fundoBotao, textoBotao] = cores
    this.corTxtSecundarioTema = secundaria
    this.corBgActionBtnBannerPC = fundoBotao
    this.corTxtActionBtnBannerPC = textoBotao
    this.vnCorTxtPrimarioTema.value = primaria
    const { prefs } = GerenciadorPreferences
    for (const [i, key] of KEYS_CORES.entries()) void prefs?.setInt(key, cores[i] as Cor)
  }

  // ── Saved instruments ──

  addModelFromBanco(banco: BancoModelFirestore): void {
    this.adicionarSanfonasFromBanco(banco)
  }

  /** What the catalogue no longer lists is gone, except for what ships with the app. */
  adicionarSanfonasFromBanco({ mapObjetos }: BancoModelFirestore): void {
    const sanfonas = new Map([...vnMapSanfonas.peek()].filter(([, s]) => s.isAssets))
    for (const [id, item] of mapObjetos) {
      if (!(item instanceof Sanfona)) continue
      const conhecida = sanfonas.get(id)
      if (conhecida) {
        if (item.isFixa) conhecida.date = item.date
        continue
      }
      if (!Sanfona.isRegistrada(id)) Sanfona.registrarFixa(id, false)
      item.tempoUsoAnalytics = this.criarMonitor(id)
      sanfonas.set(id, item)
    }
    vnMapSanfonas.value = sanfonas
  }

  getModelsFirestore(): Iterable<Sanfona> {
    return vnMapSanfonas.peek().values()
  }

  gerarListaSanfonasMaisBaixadas(): readonly Sanfona[] {
    this.listaSanfonasMaisBaixadas = ordenarMaisBaixadas(vnMapSanfonas.value)
    return this.listaSanfonasMaisBaixadas
  }

  getTodasTagsAtuais(): TagGridHolder[] {
    return listarTags(vnMapSanfonas.value)
  }

  // ── Helpers that other rooms call by the manager's name ──

  static lerSkinGenerica(json: ObjetoJson): Skin {
    return resolveFromJson(Skin, json.feltroTecladoSkin, Skin.fromJson) ?? BgTecladoSkin.criarSkinFeltroTecladoDefault()
  }
  static readonly getStopsDefaultRadialGradient = getStopsDefaultRadialGradient
  static readonly clonarRadialGradientWith = clonarRadialGradientWith
  static readonly getCorTxtsBannerPCByTema = getCorTxtsBannerPCByTema
  static readonly getCorBordaBannerPCByTema = getCorBordaBannerPCByTema
  static readonly deletarCachesSanfonasDisco = CacheImgsSkin.deletarCachesSanfonasDisco

  dispose(): void {
    this.aplicador.dispose()
  }
}

/** Each theme has highlight colours of its own; those of the player's themes are kept together. */
function getPosFixoSkin(tema: Tema): string | null {
  return tema.isPredefinido ? (tema.sanfonaRef?.id ?? null) : CUSTOM
}

function lerRealces(tema: Tema): TemaCoresRealces {
  return TemaCoresRealces.carregarFromPrefs(false, TemaCoresRealces.TEMA_DEFAULT_MODO_NORMAL, { posFixoSkin: getPosFixoSkin(tema) })
}
