/*
 * Turns the presses on play and record buttons into calls on the recorder, the player, the stored
 * draft and the dialogs. Player and recorder state is exposed as signals that mirror their owners,
 * so nothing here has to be kept in step by hand. A finished performance goes from the recorder
 * into the draft and then to the dialog that saves it. The dialogs' modules are imported when
 * first needed, and a failure to open one ends in a log entry and a toast.
 */
import { computed, type ReadonlySignal } from '@preact/signals'
import { UtilA } from '../foundation/UtilA'
import type { TransporteDoPainel } from '../panel/comandosPainel'
import type { GerenciadorAudio } from '../sound/GerenciadorAudio'
import { Strings } from '../texts/Strings'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import type { ArquivoSom } from './ArquivoSom'
import type { GerenciadorGravacao } from './GerenciadorGravacao'
import { KEY_DIALOG_ABRIR_GRAVACAO, KEY_DIALOG_SALVAR_GRAVACAO, KEY_DIALOG_VELOCIDADE } from './keysDialogsGravacao'
import type { RascunhoGravacao } from './RascunhoGravacao'
import type { ReproducaoGravacoes } from './ReproducaoGravacoes'
import type { EstadoReprodutor } from './ReprodutorSons'

export interface ServicosTransporte {
  readonly gravacao: GerenciadorGravacao
  readonly reproducao: ReproducaoGravacoes
  readonly rascunho: RascunhoGravacao
  readonly audio: Pick<GerenciadorAudio, 'pathsGravacoesPredefinidasDialogAbrirGravacao'>
  readonly dialogs: RegistroDialogs & { abrirSobDemanda(key: string, carregar: () => Promise<() => void>): Promise<void> }
}

/** What the play and record buttons do. */
export class TransporteGravacao implements TransporteDoPainel {
  readonly vnEstadoReprodutor: ReadonlySignal<EstadoReprodutor>
  readonly vnIsGravando: ReadonlySignal<boolean>

  constructor(readonly servicos: ServicosTransporte) {
    const { gravacao, reproducao } = servicos
    this.vnEstadoReprodutor = reproducao.reprodutorSons.vnEstado
    // Reading `.value` inside `computed` is what makes this follow the recorder; with `peek()` it
    // would never update.
    this.vnIsGravando = computed(() => gravacao.gravadorSons.vnEstado.value === 'GRAVANDO')
    // `subscribe` also runs its callback at once with the current state, so `servicos` must be
    // assigned by then; the parameter property sees to that before the constructor's body runs.
    this.vnEstadoReprodutor.subscribe(estado => {
      if (estado === 'PARADO') this.fecharVelocidade()
    })
  }

  get reprodutor() {
    return this.servicos.reproducao.reprodutorSons
  }

  getReprodutorAtual() {
    const { reprodutor } = this
    // `estado` is a snapshot, while both functions act on the live player, which ignores a pause
    // unless it is playing and a resume unless it is paused.
    return { estado: reprodutor.vnEstado.peek(), pausar: () => reprodutor.pausar(), resumir: () => reprodutor.resumir() }
  }

  exibirAbrirGravacao(): void {
    const { audio } = this.servicos
    this.abrir(KEY_DIALOG_ABRIR_GRAVACAO, async () => {
      const { DialogAbrirGravacaoPerfState } = await import('./DialogAbrirGravacao')
      return () => DialogAbrirGravacaoPerfState.exibir(audio.pathsGravacoesPredefinidasDialogAbrirGravacao)
    })
  }

  iniciarGravacao(): void {
    // A song may still be loading.
    this.servicos.reproducao.parar()
    this.servicos.gravacao.iniciarGravacao().catch(erro => console.error('The rhythm did not start anew with the recording', erro))
  }

  encerrarGravacaoESalvar(): void {
    const { gravacao, rascunho } = this.servicos
    // A second press finds the recorder idle and leaves the stored draft as it is.
    if (!gravacao.gravadorSons.isGravando()) return
    const arquivo = gravacao.encerrarGravacao()
    // Stored before the dialog is requested, so the performance survives if that dialog's module
    // fails to load.
    rascunho.guardar(arquivo)
    this.pedirNome(arquivo)
  }

  /** Offers a performance that the page took away before it had a name. */
  oferecerRascunho(): void {
    const arquivo = this.servicos.rascunho.ler()
    if (arquivo) this.pedirNome(arquivo)
  }

  private pedirNome(arquivo: ArquivoSom): void {
    this.abrir(KEY_DIALOG_SALVAR_GRAVACAO, async () => {
      const { DialogSalvarGravacaoPerfState } = await import('./DialogSalvarGravacao')
      // The draft is erased through this callback, not on opening, so until the dialog calls it
      // `oferecerRascunho` can offer the performance again.
      return () => DialogSalvarGravacaoPerfState.exibir(arquivo, () => this.servicos.rascunho.apagar())
    })
  }

  pararReproducao(): void {
    this.servicos.reproducao.parar()
  }

  gravarEventoVirada(): void {
    if (this.vnIsGravando.peek()) this.servicos.gravacao.gravadorSons.gravarEventoLoopFill()
  }

  alternarVelocidade(ancora: AncoraDialog): void {
    const { reprodutor } = this
    if (this.servicos.dialogs.isExibindoDialog(KEY_DIALOG_VELOCIDADE)) this.fecharVelocidade()
    else
      this.abrir(KEY_DIALOG_VELOCIDADE, async () => {
        const { DialogVelocidadeAudioBarraReproducaoState } = await import('./DialogVelocidade')
        // Changes go through the player's method instead of the signal, because a playing song
        // needs its anchor moved too: 10 s after the anchor at speed 1, a change to 2 puts the
        // anchor 5 s back, and 5 s × 2 is still position 10 s.
        return () =>
          DialogVelocidadeAudioBarraReproducaoState.exibirAcimaDoBtn(ancora, reprodutor.vnVelocidade, v =>
            reprodutor.setVelocidadeTecnicaStopSkip(v),
          )
      })
  }

  private fecharVelocidade(): void {
    const { dialogs } = this.servicos
    if (dialogs.isExibindoDialog(KEY_DIALOG_VELOCIDADE)) void dialogs.exibirDialog(false, KEY_DIALOG_VELOCIDADE)
  }

  private abrir(key: string, carregar: () => Promise<() => void>): void {
    this.servicos.dialogs.abrirSobDemanda(key, carregar).catch(erro => {
      console.error(`${key} could not be loaded`, erro)
      UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline')
    })
  }
}
