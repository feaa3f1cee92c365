import type { ReadonlySignal } from '@preact/signals'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import type { Tamanho } from '../../foundation/geometria'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import type { TipoEstiloLabelExibirNotas } from '../../keyboard/TipoEstiloLabelExibirNotas'
import { TipoNotacao } from '../../keyboard/TipoNotacao'
import type { TipoRotacaoNotas } from '../../keyboard/TipoRotacaoNotas'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import type { ListTileVKState } from '../../ui/ListTileVK'
import type { AncoraDialog } from '../../ui/OpcoesDialogAncorada'
import type { RegistroDialogs } from '../../ui/RegistroDialogs'
import type { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { permitirGiroscopio } from './permitirGiroscopio'

const KEY_TAMANHO = 'KEY_PREF_FONT_SCALE_TEXT_EXIBIR_NOTAS'

/** The part of the layout manager that the names on the keys share. */
export interface LayoutDosNomes {
  readonly vnEstiloLabelExibirNotas: ReadonlySignal<TipoEstiloLabelExibirNotas>
  readonly vnFontFamilyEstiloLabelExibirNotas: ReadonlySignal<string>
  readonly vnTipoRotacaoNotas: ReadonlySignal<TipoRotacaoNotas>
  setAparenciaExibirNotas(estilo: TipoEstiloLabelExibirNotas, fontFamily: string): void
  setRotacionarNotas(tipo: TipoRotacaoNotas): void
  ocultarBalaoNota(dono: object): void
}

export interface DependenciasExibirNotas {
  dialogs: RegistroDialogs
  layout: LayoutDosNomes
  teclado: TecladoPianoState
  /** The panel's note-names button. */
  getAncora: () => AncoraDialog | null
}

/** Where the dialog opens when something else than the panel's button opens it. */
export interface OpcoesExibirNotas {
  customSize?: Tamanho
  customStateAncora?: AncoraDialog
  customTipoLadoDialog?: TipoLadoDialog
}

/** What is written on the keys. Every change shows at once on each keyboard and is kept. */
export class DialogExibirNotasState extends DialogComDialogAncorada {
  readonly kTileExibirNotas = new ChaveEstado<ListTileVKState>('kTileExibirNotas')

  constructor(
    readonly deps: DependenciasExibirNotas,
    readonly opcoes: OpcoesExibirNotas,
  ) {
    super()
  }

  get teclado(): TecladoPianoState {
    return this.deps.teclado
  }

  private get teclados(): readonly TecladoPianoState[] {
    return [this.teclado, this.teclado.vnTecladoSecundario.peek()].filter(t => t !== null)
  }

  /** Draws the eye to the switch that everything else depends on. */
  animarRippleSwitchExibirNotas(): void {
    void this.kTileExibirNotas.currentState?.animarRipple()
  }

  setExibirNotas(exibir: boolean): void {
    for (const teclado of this.teclados) teclado.setExibirNotas(exibir)
  }

  /** Names that are off stay off; the player is shown where they are switched on. */
  escolherNotacao(base: TipoNotacao): void {
    if (!this.teclado.vnExibirNotas.peek()) this.animarRippleSwitchExibirNotas()
    this.aplicarNotacao(TipoNotacao.getNotacao(base, TipoNotacao.isApenasIni(this.teclado.tipoNotacao)), this.teclados)
  }

  setApenasInicioOitava(isApenas: boolean): void {
    this.aplicarNotacao(TipoNotacao.getNotacao(this.teclado.tipoNotacao, isApenas), [this.teclado])
  }

  private aplicarNotacao(notacao: TipoNotacao, teclados: readonly TecladoPianoState[]): void {
    for (const teclado of teclados) {
      teclado.tipoNotacao = notacao
      void teclado.preferencesHolder.prefTipoNotacao.save(notacao)
    }
  }

  setExibirOitavas(exibir: boolean): void {
    for (const teclado of this.teclados) {
      teclado.exibirOitavaNotas = exibir
      void teclado.preferencesHolder.prefExibirOitavaNotas.save(exibir)
    }
  }

  /** Balloons that stand over held keys go with the setting. */
  setExibirBaloes(exibir: boolean): void {
    for (const teclado of this.teclados) {
      teclado.exibirBaloesBotoesPress = exibir
      void teclado.preferencesHolder.prefExibirBaloes.save(exibir)
      for (const botao of teclado.listaBotoes) this.deps.layout.ocultarBalaoNota(botao)
    }
  }

  setTamanho(valor: number): void {
    const passo = Math.min(3, Math.max(0, Math.round(valor)))
    for (const teclado of this.teclados) teclado.idxFontScaleExibirNotas = passo
  }
  salvarTamanho(): void {
    void GerenciadorPreferences.prefs?.setInt(KEY_TAMANHO, this.teclado.idxFontScaleExibirNotas)
  }

  setExibirNotasTeclasPretas(exibir: boolean): void {
    for (const teclado of this.teclados) teclado.setExibirNotasTeclasPretas(exibir, teclado === this.teclado)
  }

  /** The automatic turn waits for the player's leave; without it the names stay as they are. */
  async escolherRotacao(tipo: TipoRotacaoNotas): Promise<void> {
    if (tipo === 'AUTOMATICO' && !(await permitirGiroscopio())) return
    this.deps.layout.setRotacionarNotas(tipo)
  }
}
