import { computed, type Signal, signal, untracked } from '@preact/signals'
import { isLowBudgetPerf } from '../foundation/dispositivo'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Milissegundos } from '../foundation/unidades'
import { CategoriaSuperiorInstrumentos } from '../sound/CategoriaSuperiorInstrumentos'
import { Strings } from '../texts/Strings'
import type { Sanfona } from '../themes/Sanfona'
import { TagGridHolder } from '../themes/TagGridHolder'
import { ChaveEstado } from '../ui/ChaveEstado'
import type { ControleRolagem } from '../ui/FadingEdgeScrollView'
import { registroDialogs } from '../ui/servicosDialogs'
import { calcGrade } from './calcGrade'
import type { ItemGridDialogTemasStateV3 } from './ItemGridDialogTemasV3'
import type { TelaGaleria } from './TelaGaleria'
import { executarTrocarSanfona } from './trocarSanfona'

export interface OpcoesPageGridTemas {
  focarInicialmenteNaSanfona?: Sanfona | null
  forcarTagsIniciais?: readonly TagGridHolder[] | null
}

const KEY_ROLAGEM = 'offset_grid_sanfona'
const KEY_TIP = 'KEY_DIALOG_TIP'
const PAUSA_ROLAGEM: Milissegundos = 150

/** Where the grid stood is remembered for one run of the app. */
let isJaExibida = false

/** Which instruments the gallery lists, in which order, and what a tap on one does. */
export class PageGridTemasStateV3 {
  readonly vnTagsSelecionadas: Signal<readonly TagGridHolder[]>
  readonly kGrade = new ChaveEstado<ControleRolagem>('kGrade')
  /** Where the grid stands when it appears. */
  readonly pixelsInicial: number
  private readonly vnRevisao = signal(0)
  private relogioRolagem: ReturnType<typeof setTimeout> | undefined
  private toques = 0

  /** Badges lead a list, but one that is taken off by a tap must not shuffle the tiles under the finger. */
  readonly vnSanfonas = computed(() => {
    this.vnRevisao.value
    const tags = this.vnTagsSelecionadas.value
    const mapa = this.tela.gerenciadorTema.vnMapSanfonas.value
    return untracked(() => this.listar(tags, mapa))
  })

  /** The instrument that the current look belongs to. A look of the player's own belongs to none. */
  readonly vnIdAtual = computed(() => {
    const tema = this.tela.gerenciadorTema.vnAparencia.value?.tema
    return tema?.isPredefinido ? (tema.sanfonaRef?.id ?? null) : null
  })

  constructor(
    readonly tela: TelaGaleria,
    readonly exibirDica: boolean,
    { focarInicialmenteNaSanfona = null, forcarTagsIniciais = null }: OpcoesPageGridTemas = {},
  ) {
    this.vnTagsSelecionadas = signal(forcarTagsIniciais ?? [TagGridHolder.TAG_SANFONAS_MAIS_BAIXADAS])
    const { prefs } = GerenciadorPreferences
    if (!isJaExibida) void prefs?.remove(KEY_ROLAGEM)
    this.pixelsInicial = focarInicialmenteNaSanfona || !isJaExibida ? 0 : (prefs?.getDouble(KEY_ROLAGEM) ?? 0)
    isJaExibida = true
  }

  getListaSanfonasOrdenadasGridUI(): readonly Sanfona[] {
    return this.vnSanfonas.value
  }

  private listar(tags: readonly TagGridHolder[], mapa: ReadonlyMap<string, Sanfona>): readonly Sanfona[] {
    const [tag] = tags
    const isSozinha = (outra: TagGridHolder) => tags.length === 1 && tag?.id === outra.id
    if (isSozinha(TagGridHolder.TAG_SANFONAS_MAIS_BAIXADAS)) return this.tela.gerenciadorTema.gerarListaSanfonasMaisBaixadas()
    const todas = [...mapa.values()]
    if (isSozinha(TagGridHolder.TAG_TODAS_POR_INSTRUMENTO)) return FirestoreUtils.ordenarModels(todas)
    const titulos = new Set(tags.map(t => t.titulo))
    return FirestoreUtils.ordenarModels(todas.filter(s => titulos.has(getNomeFamilia(s)) || s.tags.some(t => titulos.has(t))))
  }

  isTagsSelecionadasContains({ id }: TagGridHolder): boolean {
    return this.vnTagsSelecionadas.value.some(t => t.id === id)
  }

  /** One tag at a time; without any, the most downloaded. */
  tocarTag(tag: TagGridHolder): void {
    const selecionadas = this.vnTagsSelecionadas.peek()
    const restantes = selecionadas.filter(t => t.id !== tag.id)
    const isDesmarcar = restantes.length < selecionadas.length
    this.vnTagsSelecionadas.value = isDesmarcar ? (restantes.length > 0 ? restantes : [TagGridHolder.TAG_SANFONAS_MAIS_BAIXADAS]) : [tag]
  }

  /** Lists anew, for a reason that no signal tells. */
  forcarSetState(): void {
    this.vnRevisao.value++
  }

  // ── Scrolling ──

  rolarGridSanfona(animar: boolean, offset: number): void {
    const grade = this.kGrade.currentState
    if (animar) grade?.animateTo(offset)
    else grade?.jumpTo(offset)
  }

  /** One that isn't listed leads to the top. */
  rolarGridFocarSanfona({ id }: Sanfona, animar = true): void {
    const { colunas, alturaLinha } = calcGrade(this.tela.gerenciadorLayout.getSizeDialogGrandeV2().width)
    const indice = this.vnSanfonas.peek().findIndex(s => s.id === id)
    this.rolarGridSanfona(animar, alturaLinha * Math.floor(Math.max(0, indice) / colunas))
  }

  onRolou(pixels: number): void {
    clearTimeout(this.relogioRolagem)
    this.relogioRolagem = setTimeout(() => void GerenciadorPreferences.prefs?.setDouble(KEY_ROLAGEM, pixels), PAUSA_ROLAGEM)
  }

  // ── Choosing ──

  /** Fetches what is missing, then changes to the instrument. Without its files everything stays as it is. */
  async handleTapSanfona(sanfona: Sanfona, tile?: ItemGridDialogTemasStateV3): Promise<void> {
    const toque = ++this.toques
    const registro = registroDialogs()
    if (registro.isExibindoDialog(KEY_TIP)) void registro.exibirDialog(false, KEY_TIP)
    const isCompleta = (await sanfona.checarIntegridadeDisco()) || (await this.baixar(sanfona))
    const isTrocada =
      isCompleta && toque === this.toques && (await executarTrocarSanfona(this.tela, sanfona, { exibirAnimRodo: !isLowBudgetPerf() }))
    if (!isTrocada) tile?.liberar()
  }

  private async baixar(sanfona: Sanfona): Promise<boolean> {
    const { baixarSanfonaComDialog } = await import('./baixarSanfonaComDialog')
    return baixarSanfonaComDialog(sanfona)
  }
}

function getNomeFamilia({ categoriaSuperior }: Sanfona): string {
  return categoriaSuperior === CategoriaSuperiorInstrumentos.INDIANOS ? Strings.labelHarmonium : categoriaSuperior.getNomeUI()
}
