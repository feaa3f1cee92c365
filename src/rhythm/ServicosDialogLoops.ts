import type { Tamanho } from '../foundation/geometria'
import type { OpcoesAbrirLoops } from '../panel/comandosPainel'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import type { GerenciadorLoops } from './GerenciadorLoops'

export interface OpcoesDialogLoops extends OpcoesAbrirLoops {
  /** The list opens at this loop; by default at the one that plays. */
  customTileFocarIdLoop?: string
  customTileFocarCentroDaLista?: boolean
  /** Shows what the device knows, without asking the host. */
  forcarNaoFazerFetchBancoCloud?: boolean
}

export interface ServicosDialogLoops {
  readonly dialogs: RegistroDialogs & { abrirSobDemanda(keyDialog: string, carregar: () => Promise<() => void>): Promise<void> }
  readonly loops: GerenciadorLoops
  /** The display's rhythm. */
  getAncora(): AncoraDialog | null
  getSizeDialogDefault(opcoes: { customLargura: number }): Tamanho
  /** Height of what lies above the keys: a touch there closes the dialog. */
  getAlturaAcimaTeclas(): number
  /** Once, the first list that opens shows that there is more below. */
  animarEfeitoListaSubindoPriAbertura(keyPref: string, lista: HTMLElement | null): void
  abrirMixer(): void
}
