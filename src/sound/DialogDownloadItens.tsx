/*
 * Downloads a set of items under a dialog that shows the progress and offers a retry after a
 * failure. A static call creates a flow, puts it in a module-wide signal, starts the first attempt
 * and opens the dialog, then waits for the flow's result. The widget reads that signal and draws
 * the flow's progress and failure signals. A failed attempt leaves the result pending, so the
 * caller goes on waiting until a retry succeeds or the flow is cancelled. Closing the dialog
 * cancels whatever flow is current.
 */
import './DialogDownloadItens.css'
import { signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { Completer } from '../foundation/Completer'
import { gerenciadorDownloads } from '../foundation/GerenciadorDownloads'
import type { ModelFirestore } from '../foundation/ModelFirestore'
import { porcToStr } from '../foundation/textos'
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { Icone } from '../ui/icones/Icone'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { SanfoninhaWidget } from '../ui/Sanfoninha'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { BancoSom } from './BancoSom'
import { ThumbBancoSom } from './instrumentos/ThumbBancoSom'

const KEY = 'KEY_DIALOG_DOWNLOAD_ITENS'

/**
 * Adds this dialog's key and state type to the shared interface; the property name must match the
 * text in KEY.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_DOWNLOAD_ITENS: DialogDownloadItensState
  }
}

export interface OpcoesDownloadItens {
  /** What the items are, after "Downloading": by default instruments. */
  categoria?: string
  /** Draws an item; by default a sound bank's thumbnail. */
  construirFigura?: (item: ModelFirestore) => ComponentChild
}

/** Fetches what is missing of some items, as often as the player tries, until all is there or the player has had enough. */
export class FluxoDownload {
  /** How much has arrived of all items together; it never goes back. */
  readonly vnProgresso = signal(0)
  /**
   * Set when an attempt ends with something still lacking. It swaps the progress bar for the error
   * and the retry button, and doesn't end the flow.
   */
  readonly vnFalhou = signal(false)
  private readonly fim = new Completer<boolean>()
  /**
   * Goes to true once and is never reset. Work that is still pending checks it after each wait, so
   * a late download can't change a flow that is over.
   */
  private isEncerrado = false

  constructor(
    readonly itens: readonly ModelFirestore[],
    readonly opcoes: OpcoesDownloadItens = {},
  ) {}

  /**
   * Stays pending across failed attempts; only success or cancelling settles it.
   */
  get resultado(): Promise<boolean> {
    return this.fim.future
  }

  /**
   * One attempt, also used for a retry. The disk is checked anew each time, so what an earlier
   * attempt brought in is not fetched again.
   */
  async tentar(): Promise<void> {
    this.vnFalhou.value = false
    this.vnProgresso.value = 0
    const presentes = await Promise.all(this.itens.map(item => item.checarIntegridadeDisco()))
    const faltam = this.itens.filter((_, i) => !presentes[i])
    // One slot for each missing item. Items already on the device have none and don't count
    // towards the progress.
    const fracoes = faltam.map(() => 0)
    // Turns every outcome into a boolean. A rejection is logged and becomes false, so one failing
    // item doesn't cut short the wait for the others.
    const baixar = (item: ModelFirestore, i: number) =>
      new Promise<boolean>((fim, falhou) => {
        const onProgress = (fracao: number) => {
          fracoes[i] = fracao
          const media = fracoes.reduce((soma, f) => soma + f, 0) / fracoes.length
          // Items weigh the same whatever their size: two at 0.5 and 0.1 show 0.3. If the first
          // then reports 0, the mean is 0.05 but 0.3 stays, as the larger value is kept.
          if (!this.isEncerrado) this.vnProgresso.value = Math.min(1, Math.max(this.vnProgresso.peek(), media))
        }
        item.baixar(fim, onProgress).catch(falhou)
      }).catch(erro => {
        console.error(`${item.id} could not be fetched`, erro)
        return false
      })
    // The player may have cancelled during the disk check; then no download is started.
    const chegaram = this.isEncerrado ? [] : await Promise.all(faltam.map(baixar))
    if (this.isEncerrado) return
    // With nothing missing the list is empty, `every` answers true and the flow succeeds at once.
    if (chegaram.every(Boolean)) this.encerrar(true)
    else this.vnFalhou.value = true
  }

  /** True when there was something left to cancel. */
  cancelar(): boolean {
    if (this.isEncerrado) return false
    // Ended before the downloads are stopped, so whatever they still report no longer moves the
    // progress or shows an error.
    this.encerrar(false)
    for (const item of this.itens) gerenciadorDownloads.cancelarDownload(item.getIdTaskDownload())
    return true
  }

  /**
   * Both callers test isEncerrado first, so the result is completed only once.
   */
  private encerrar(sucesso: boolean): void {
    this.isEncerrado = true
    this.fim.complete(sucesso)
  }
}

/**
 * The flow the dialog is about, null when there is none. One signal serves all callers, so there
 * is at most one current flow.
 */
const vnFluxo = signal<FluxoDownload | null>(null)

/** Shows how a download comes along, and lets the player end it or try again. */
export class DialogDownloadItensState extends DialogComDialogAncorada {
  /** What the dialog is about, also while it fades out. */
  ultimo: FluxoDownload | null = null

  /**
   * Fetches those of the items that the device lacks. Answers whether all are there in the end.
   * A newer wish takes the dialog over; the older one ends without a word.
   */
  static async baixar(itens: readonly ModelFirestore[], opcoes: OpcoesDownloadItens = {}): Promise<boolean> {
    const anterior = vnFluxo.peek()
    const fluxo = new FluxoDownload(itens, opcoes)
    // Replaced before the older call can resume. That call then finds another flow here and leaves
    // the dialog open for the new one.
    vnFluxo.value = fluxo
    anterior?.cancelar()
    void fluxo.tentar()
    void registroDialogs().exibirDialog(true, KEY, {
      isToggleSeEstadoIgual: false,
      getWidgetBuilder: construirDialog(DialogDownloadItensWidget, () => new DialogDownloadItensState()),
    })
    const sucesso = await fluxo.resultado
    if (vnFluxo.peek() === fluxo) {
      // Cleared before the dialog closes, so that onFechar finds nothing to cancel and a finished
      // download brings up no message about cancelling.
      vnFluxo.value = null
      if (registroDialogs().isExibindoDialog(KEY)) void registroDialogs().exibirDialog(false, KEY)
    }
    return sucesso
  }

  /** The player closes the dialog, in whatever way. */
  onFechar(): void {
    // cancelar answers true just once for a flow, and so the toast appears only if the closing
    // really interrupted something.
    if (vnFluxo.peek()?.cancelar()) UtilA.exibirToast2(Strings.downloadCancelado, 4000, 'info')
  }
}

function DialogDownloadItensWidget({ state }: { state: DialogDownloadItensState }) {
  const fluxo = vnFluxo.value
  // The signal is already null while the dialog fades out; the last flow keeps the title and the
  // list in place until then.
  state.ultimo = fluxo ?? state.ultimo
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={`${Strings.labelGeralBaixando} ${state.ultimo?.opcoes.categoria ?? Strings.labelInstrumentos}`}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 20, fontWeight: 700 }}
      size={{ width: 350, height: -1 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      corBgOutside={0x98000000}
      enableCloseOnTapOutside={false}
      permitirFecharComBtnVoltar
      onFechar={() => state.onFechar()}
    >
      {state.ultimo && <Conteudo fluxo={state.ultimo} />}
    </DialogAncoradaWidget>
  )
}

function Conteudo({ fluxo }: { fluxo: FluxoDownload }) {
  const { itens, opcoes, vnFalhou, vnProgresso } = fluxo
  const falhou = vnFalhou.value
  // Without a drawing function of the caller's, an item that isn't a sound bank gets an empty
  // figure.
  const construirFigura = opcoes.construirFigura ?? (item => item instanceof BancoSom && <ThumbBancoSom banco={item} tamanho={44} />)
  return (
    <div class="download-itens">
      <ul class="download-itens__lista">
        {itens.map(item => (
          <li key={item.id} class="download-itens__item">
            <span class="download-itens__figura">{construirFigura(item)}</span>
            {item.getNomeUI()}
          </li>
        ))}
      </ul>
      {falhou ? (
        <div class="download-itens__erro" role="alert">
          <Icone nome="no-connection" tamanho={22} cor={0xfff44336} />
          {Strings.ocorreuErroAoBaixarItens}
        </div>
      ) : (
        <Andamento progresso={vnProgresso.value} />
      )}
      <div style={{ display: 'flex', gap: 10 }}>
        <ListTileVKWidget
          tit={Strings.btnCancelarGeral}
          setAparenciaRoundedBtn
          height={40}
          fontSize={16}
          width={130}
          onTapTile={() => void registroDialogs().exibirDialog(false, KEY)}
        />
        {falhou && (
          <ListTileVKWidget
            tit={Strings.labelTentarNovamente}
            setAparenciaRoundedBtn
            btnFillColor={0xff2196f3}
            height={40}
            fontSize={16}
            fontWeight={600}
            width={150}
            onTapTile={() => void fluxo.tentar()}
          />
        )}
      </div>
    </div>
  )
}

/**
 * Takes a fraction from 0 to 1. The filled bar is shifted left by what is missing: 0.25 gives
 * −75%, and 1 gives no shift. At exactly 0 a waiting animation is shown as well.
 */
function Andamento({ progresso }: { progresso: number }) {
  const porcento = porcToStr(progresso)
  return (
    <div
      class="download-itens__andamento"
      role="progressbar"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(progresso * 100)}
      aria-valuetext={porcento}
    >
      {progresso === 0 && (
        <span class="download-itens__espera">
          <SanfoninhaWidget />
        </span>
      )}
      <span class="download-itens__porcento">{porcento}</span>
      <span class="download-itens__trilho">
        <span class="download-itens__cheio" style={{ display: 'block', transform: `translateX(${(progresso - 1) * 100}%)` }} />
      </span>
    </div>
  )
}
