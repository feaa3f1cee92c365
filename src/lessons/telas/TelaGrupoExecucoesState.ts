/*
 * Holds what the player has chosen on the page of one modality and derives from it what the page
 * shows. The constructor restores the stored choices, the escolher methods change a signal and
 * store its position, and the computed lists follow those signals. Groups and songs come from the
 * modality's repository, stars and the stage to go on with from the player's progress. The order
 * of the songs is a signal at module level, shared by all instances.
 */
import { computed, type Signal, signal } from '@preact/signals'
import { TIPOS_ESCALA, type TipoEscala } from '../../accompaniment/escalas/TipoEscala'
import { TipoAcordeLicoes } from '../../accompaniment/TipoAcordeLicoes'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { AcordesGrupo } from '../conteudo/acordes/RepositorioAcordes'
import { EscalaGrupo } from '../conteudo/escalas/RepositorioEscalas'
import { TipoFormatoEscala } from '../conteudo/escalas/TipoFormatoEscala'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import type { GrupoExecucoesAprender } from '../motor/GrupoExecucoesAprender'
import type { Estrelas } from '../motor/ProgressoUsuario'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { type OrdemMusicas, ordenarMusicas } from './ordenarMusicas'
import type { TipoTagOrdenacao } from './TipoTagOrdenacao'

const KEY_FORMATO = 'KEY_PREF_ULT_TIPO_FORMATO_ESCALA_SELECIONADA_MODO_APRENDIZADO'

/** How the songs are sorted stays until the app closes. */
const vnOrdem = signal<OrdemMusicas>({ tag: 'POPULARES', isInvertida: false })

/** One modality's stages: which of them show, and what the player has earned there. */
export class TelaGrupoExecucoesState {
  readonly vnTipoEscala: Signal<TipoEscala>
  readonly vnTipoFormato: Signal<TipoFormatoEscala>
  readonly vnTipoAcorde: Signal<TipoAcordeLicoes>
  readonly vnProcura = signal('')
  readonly vnOrdem = vnOrdem
  /** The songs are being read, to find the hard ones. */
  readonly vnIsAnalisando = signal(false)
  /**
   * Filled by ordenarPor and keyed by song id. It belongs to this instance and is no signal, so
   * filling it doesn't sort the list again by itself.
   */
  private readonly notasPorSegundo = new Map<string, number>()

  constructor(
    readonly modalidade: TipoModalidadeAprender,
    readonly licoes: GerenciadorLicoes,
  ) {
    // The parameter property licoes is already assigned when the body runs, which lerAba relies
    // on.
    this.vnTipoEscala = signal(this.lerAba('TipoEscala', TIPOS_ESCALA))
    this.vnTipoAcorde = signal(this.lerAba('TipoAcordeLicoes', TipoAcordeLicoes.values))
    this.vnTipoFormato = signal(lerPosicao(KEY_FORMATO, TipoFormatoEscala.values))
  }

  private lerAba<T>(nomeTipo: string, valores: readonly T[]): T {
    return lerPosicao(this.licoes.preferencias.gerarKeyPrefEnumTipoTab(nomeTipo), valores)
  }

  /**
   * What is stored is the position in TIPOS_ESCALA, not the value, so reordering that list would
   * change what a stored choice means. The same holds for the two methods below and their lists.
   */
  escolherTipoEscala(tipo: TipoEscala): void {
    this.vnTipoEscala.value = tipo
    salvarPosicao(this.licoes.preferencias.gerarKeyPrefEnumTipoTab('TipoEscala'), TIPOS_ESCALA.indexOf(tipo))
  }
  escolherTipoAcorde(tipo: TipoAcordeLicoes): void {
    this.vnTipoAcorde.value = tipo
    salvarPosicao(this.licoes.preferencias.gerarKeyPrefEnumTipoTab('TipoAcordeLicoes'), TipoAcordeLicoes.values.indexOf(tipo))
  }
  escolherFormato(formato: TipoFormatoEscala): void {
    this.vnTipoFormato.value = formato
    salvarPosicao(KEY_FORMATO, TipoFormatoEscala.values.indexOf(formato))
  }

  /**
   * The callback runs at the first read, not here, which matters because the constructor body
   * assigns the tab signals only after this field is set up.
   */
  readonly vnGrupos = computed<readonly GrupoExecucoesAprender[]>(() => {
    const grupos = this.licoes.repositorios.get(this.modalidade).lGruposExecucoes
    // All three are read before any branch, so the result depends on each of them whatever the
    // modality.
    const [escala, formato, acorde] = [this.vnTipoEscala.value, this.vnTipoFormato.value, this.vnTipoAcorde.value]
    if (this.modalidade.isEscalas)
      return grupos.filter(g => g instanceof EscalaGrupo && g.escala.tipoEscala === escala && g.escala.tipoFormatoEscala === formato)
    if (this.modalidade.isAcordes) return grupos.filter(g => g instanceof AcordesGrupo && g.acorde.tipoAcordeLicoes === acorde)
    return grupos
  })

  /** What the list shows at a time, so that another choice fades in. */
  get filtro(): string {
    // Only the choices that narrow this modality's groups go in. The text also serves as the
    // list's key and as part of its remembered offset, so it must differ for each selection.
    if (this.modalidade.isEscalas) return `${this.vnTipoEscala.value} ${this.vnTipoFormato.value.name}`
    return this.modalidade.isAcordes ? this.vnTipoAcorde.value.name : ''
  }

  readonly vnMusicas = computed<readonly EtapaMusicaAprender[]>(() => {
    // The class check also narrows the type to songs, which ordenarMusicas expects.
    const todas = this.licoes.repositorios.get(this.modalidade).lExecucoesOrdendas.filter(e => e instanceof EtapaMusicaAprender)
    return ordenarMusicas(todas, this.vnProcura.value, this.vnOrdem.value, {
      isJaTocada: musica => this.licoes.preferencias.isJaTocouMusicaPrefs(musica),
      // A song that has not been read yet counts as 0 notes a second.
      getNotasPorSegundo: musica => this.notasPorSegundo.get(musica.id) ?? 0,
    })
  })

  /** The same tag again turns the order round. The first time by difficulty, every song has to be read. */
  async ordenarPor(tag: TipoTagOrdenacao): Promise<void> {
    if (tag === 'DIFICULDADE' && this.notasPorSegundo.size === 0) {
      if (this.vnIsAnalisando.peek()) return
      this.vnIsAnalisando.value = true
      // The songs are read one after another, each awaited before the next, and the order below
      // changes only after the loop.
      for (const musica of this.licoes.repositorios.get(this.modalidade).lExecucoesOrdendas)
        if (musica instanceof EtapaMusicaAprender)
          this.notasPorSegundo.set(musica.id, (await this.licoes.getAnaliseArquivoSom(musica)).notasPorSegundo)
      this.vnIsAnalisando.value = false
    }
    const atual = this.vnOrdem.peek()
    // Choosing NOME three times in a row from another tag gives normal, inverted, normal; a new
    // tag always starts uninverted. The fresh object makes vnMusicas sort again, by now with the
    // notes a second in place.
    this.vnOrdem.value = { tag, isInvertida: atual.tag === tag && !atual.isInvertida }
  }

  getEstrelas(): Estrelas {
    const { preferencias, progressoUsuario } = this.licoes
    return progressoUsuario.getNumEstrelasConseguidas(preferencias.vnDificuldade.value, this.modalidade, {
      tipoEscala: this.vnTipoEscala.value,
      tipoFormatoEscala: this.vnTipoFormato.value,
      tipoAcorde: this.vnTipoAcorde.value,
    })
  }

  /** Where the player goes on: the first unfinished stage of a modality whose stages form one chain. */
  getCabeca(): ExecucaoAprender | null {
    // Without a single chain there is no one place to go on from, and the list falls back to its
    // remembered offset.
    if (this.modalidade.tipoEncadeamento !== 'LISTA_GLOBAL') return null
    const { preferencias, progressoUsuario, repositorios } = this.licoes
    return progressoUsuario.getExecucaoCabeca(preferencias.vnDificuldade.value, repositorios.get(this.modalidade).lExecucoesOrdendas)
  }
}

/** The first value, when nothing useful is stored. */
function lerPosicao<T>(key: string, valores: readonly T[]): T {
  // A missing preference store reads as position 0, and a position outside the list, such as 7 in
  // a list of 3 or -1, gives undefined and so the first value. The list must not be empty, since
  // the cast hides an undefined result.
  return valores[GerenciadorPreferences.prefs?.getInt(key) ?? 0] ?? (valores[0] as T)
}

/**
 * The write is not awaited, so the choice shows at once. Without a preference store nothing is
 * kept. A value missing from its list is stored as -1, which lerPosicao reads as the first.
 */
function salvarPosicao(key: string, posicao: number): void {
  void GerenciadorPreferences.prefs?.setInt(key, posicao)
}
