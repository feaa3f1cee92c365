/*
 * Holds the navigation of the lesson dialog: the open page, the list state that belongs to it, and
 * the step back. A page change first makes sure the difficulty is open for the new modality, then
 * sets the page number and builds its list. It also shows two tips once each, after a delay,
 * provided the player is still on the page they are about.
 */
import { signal } from '@preact/signals'
import { postDelayed } from '../../foundation/agendamento'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import type { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'
import { getDicaInicial, getDicaMusicas } from './dicasPaginas'
import { exibirDicas } from './exibirDicas'
import type { ServicosTelas } from './ServicosTelas'
import { TelaGrupoExecucoesState } from './TelaGrupoExecucoesState'

/**
 * Adds this dialog to the shared type map, so that looking it up by its key gives this class
 * without a cast. It exists for the type checker only.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_MODO_APRENDIZAGEM: DialogModoAprendizagemState
  }
}

/** The first page shows the kinds of lesson; each other one the stages of a modality. */
export const PAGINA_ESCOLHA = 0

/**
 * Stored in the player's preferences: a changed key would make the tip show once more.
 */
const KEY_DICA_INICIAL = 'KEY_PREF_EXIBIU_TIP_HOME_DIALOG_MODO_APRENDIZAGEM'
const KEY_DICA_MUSICAS = 'KEY_PREF_EXIBIU_TIP_PAGE_MUSICAS_MODO_APRENDIZAGEM'

/** The door to the lessons: which page is open, and the way back. */
export class DialogModoAprendizagemState extends DialogComDialogAncorada {
  readonly vnIdxPage
  /** The stage list of the page that shows; null at the chooser. */
  readonly vnTelaGrupos = signal<TelaGrupoExecucoesState | null>(null)
  private isNaTela = true

  constructor(
    readonly servicos: ServicosTelas,
    idxPageInicial: number,
  ) {
    super()
    // Must come before the page is built, which peeks at this signal.
    this.vnIdxPage = signal(idxPageInicial)
    this.montarPagina()
  }

  override initState(): void {
    if (this.vnIdxPage.peek() === PAGINA_ESCOLHA) void this.exibirDicaUmaVez(KEY_DICA_INICIAL, 1000, PAGINA_ESCOLHA, getDicaInicial)
  }

  override dispose(): void {
    this.isNaTela = false
    this.servicos.setInstrumentoVisivel(true)
  }

  get modalidade(): TipoModalidadeAprender | null {
    // Reads the value rather than peeking, so a widget that asks for the modality follows page
    // changes.
    return TipoModalidadeAprender.getByIdxPageTelaEscolherModalidade(this.vnIdxPage.value)
  }

  private montarPagina(): void {
    const modalidade = TipoModalidadeAprender.getByIdxPageTelaEscolherModalidade(this.vnIdxPage.peek())
    // The chooser has no modality, and the null passes straight through as the list state.
    this.vnTelaGrupos.value = modalidade && new TelaGrupoExecucoesState(modalidade, this.servicos.licoes)
  }

  setPage(idx: number): void {
    // Returning early keeps the list state of the page that is already open.
    if (idx === this.vnIdxPage.peek()) return
    const { preferencias, progressoUsuario } = this.servicos.licoes
    const modalidade = TipoModalidadeAprender.getByIdxPageTelaEscolherModalidade(idx)
    // Comes before the new list is built, so the list starts with a level that is open. Going from
    // chords on the hard level to a module where it is closed falls back to the easy one. The
    // chooser has no modality and leaves the level alone.
    if (modalidade && !progressoUsuario.checkIsDificuldadeLiberada(preferencias.vnDificuldade.peek(), modalidade))
      preferencias.setDificuldade('INICIANTE')
    this.vnIdxPage.value = idx
    this.montarPagina()
    if (modalidade?.isMusicas) void this.exibirDicaUmaVez(KEY_DICA_MUSICAS, 400, idx, () => getDicaMusicas(this.elemento))
  }

  setPageByTipoModalidade(modalidade: TipoModalidadeAprender): void {
    this.servicos.licoes.preferencias.saveUltModuloAcessado(modalidade)
    this.setPage(modalidade.idxPage)
  }

  /** The module or hand that was open last. */
  abrirModalidadeGlobal(tipo: TipoModalidadeGlobal): void {
    this.setPageByTipoModalidade(this.servicos.licoes.preferencias.getUltModuloAcessado(tipo))
  }

  /** From the stages to the chooser, from there back to the instrument. */
  voltar(): void {
    if (this.vnIdxPage.peek() === PAGINA_ESCOLHA) void this.servicos.licoes.onTapBtnSairModoAprendizagem()
    else this.setPage(PAGINA_ESCOLHA)
  }

  get elemento(): HTMLElement | null {
    return this.kDialogAncorada.currentState?.elemento ?? null
  }

  private async exibirDicaUmaVez(
    key: string,
    atraso: number,
    idx: number,
    getDica: () => ReturnType<typeof getDicaInicial>,
  ): Promise<void> {
    // Without preferences the tip is still shown, but nothing can be remembered.
    if (GerenciadorPreferences.prefs?.getBool(key)) return
    await postDelayed(atraso)
    // The player may have closed the dialog or moved on during the wait. The tip is then not
    // marked as shown and gets another chance.
    if (!this.isNaTela || this.vnIdxPage.peek() !== idx) return
    void GerenciadorPreferences.prefs?.setBool(key, true)
    exibirDicas([getDica()])
  }
}
