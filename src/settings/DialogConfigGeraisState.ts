import { signal } from '@preact/signals'
import { isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import type { Milissegundos } from '../foundation/unidades'
import { Strings } from '../texts/Strings'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { KEY_DIALOG_CONFIG_GERAIS as KEY } from './keyDialogConfigGerais'
import type { ServicosAjustes } from './ServicosAjustes'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_CONFIG_GERAIS: DialogConfigGeraisState
  }
}

const ESPERA_PROXIMO: Milissegundos = 200

/** The general settings: which page shows, and what waits until they close. */
export class DialogConfigGeraisState extends DialogComDialogAncorada {
  readonly vnPage
  /** Pages are built when they are first seen, and stay. */
  private readonly vistas = new Set<number>()
  private isReverDicas = false

  constructor(
    readonly servicos: ServicosAjustes,
    idxPageInitial = 0,
  ) {
    super()
    this.vnPage = signal(idxPageInitial)
    this.vistas.add(idxPageInitial)
  }

  setPage(indice: number): void {
    this.vistas.add(indice)
    this.vnPage.value = indice
  }

  isVista(indice: number): boolean {
    return this.vistas.has(indice)
  }

  /** Nothing of the instrument can be seen behind the settings of a phone. */
  onAberta(): void {
    if (!isTela7Mais() && this.servicos.dialogs.isExibindoDialog(KEY)) this.servicos.setInstrumentoVisivel(false)
  }

  onFechar(): void {
    this.servicos.setInstrumentoVisivel(true)
    if (this.isReverDicas) this.servicos.comandos.peek().dicas?.recomecar()
  }

  /** The tips begin anew once nothing covers what they point at. */
  reverDicas(): void {
    this.isReverDicas = true
    UtilA.exibirToast2(Strings.msgDicasSeraoExibidasNovamenteDialogConfigGerais, 2000, 'help', {})
  }

  fecharEDepois(abrir: () => void): void {
    void this.servicos.dialogs.exibirDialog(false, KEY)
    setTimeout(abrir, ESPERA_PROXIMO)
  }
}
