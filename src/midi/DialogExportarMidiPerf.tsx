/*
 * Lets the player pick a channel and saves a recording as a MIDI file. The save button runs
 * salvar, which loads the recording, converts it, passes the result on for download and closes the
 * dialog, in that order. A failure in loading, converting or handing over the file ends in a
 * toast, and the dialog stays for another try. The dialog service comes from a registry, so
 * callers pass only a loader and a name.
 */
import { signal } from '@preact/signals'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { baixarArquivo } from '../platform/baixarArquivo'
import type { ArquivoSom } from '../recording/ArquivoSom'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import { ListTileNumberPickerWidget } from '../ui/ListTileNumberPicker'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { ToastOverlayWidgetState } from '../ui/ToastOverlay'
import { exportarMidi } from './exportarMidi'
import { KEY_DIALOG_EXPORTAR_MIDI as KEY } from './ServicosDialogMidi'

const AZUL = 0xff1976d2

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_EXPORTAR_MIDI: DialogExportarMidiPerfState
  }
}

/** Saves a recording as a MIDI file for other music programs. */
export class DialogExportarMidiPerfState extends DialogComDialogAncorada {
  /**
   * Counted from 0 to 15, as in the MIDI bytes, so 0 is the channel that many programs show as 1.
   */
  readonly vnCanalTeclado = signal(0)
  /**
   * True from the tap until the export has ended, well or badly.
   */
  private isExportando = false

  constructor(
    private readonly carregar: () => Promise<ArquivoSom>,
    private readonly nome: string,
  ) {
    super()
  }

  /** @param carregar reads the recording when the player has decided */
  static exibir(carregar: () => Promise<ArquivoSom>, nome: string): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogExportarMidiPerfWidget, () => new DialogExportarMidiPerfState(carregar, nome)),
    })
  }

  /** A failure is told, and leaves the dialog open. */
  async salvar(): Promise<void> {
    // Nothing is awaited between this check and the next line, so a second tap can't slip in and
    // download the file twice.
    if (this.isExportando) return
    this.isExportando = true
    try {
      // The loader runs first and the channel is read after it has finished, so a channel changed
      // during a slow load still counts.
      const midi = exportarMidi(await this.carregar(), { canalTeclado: this.vnCanalTeclado.peek() })
      // A missing result becomes an error, so it takes the same way out as a failed load instead
      // of producing an unusable file.
      if (!midi) throw new Error(`${this.nome} has no keyboard track`)
      baixarArquivo(midi, `${this.nome}.mid`, 'audio/midi')
      void registroDialogs().exibirDialog(false, KEY)
    } catch (erro) {
      console.error('The recording could not be exported', erro)
      ToastOverlayWidgetState.exibir(Strings.msgErroAoSalvar, 4000, 'info', {})
    } finally {
      // Runs after a failure too; otherwise the save button would stay dead in the dialog that
      // remains open.
      this.isExportando = false
    }
  }
}

/**
 * The width is 425 or the screen's width, whichever is less: a screen 360 wide gives 360, one 800
 * wide gives 425. Reading the size from a signal lets the dialog follow a rotation.
 */
function DialogExportarMidiPerfWidget({ state }: { state: DialogExportarMidiPerfState }) {
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogExpMidi}
      size={{ width: Math.min(425, vnTamanhoTela.value.largura), height: -1 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      isDialogEncobreBannerPC
    >
      <ListTileNumberPickerWidget
        txtPrincipal={Strings.labelCanalTecladoDialogExpMidi}
        titFontSize={16}
        alturaTile={56}
        larguraPicker={100}
        pixelsPorUnidade={10}
        value={state.vnCanalTeclado.value}
        min={0}
        max={15}
        onChanged={canal => {
          state.vnCanalTeclado.value = canal
        }}
        onFimMovimento={() => {}}
      />
      <p style={{ margin: '6px 16px 14px', color: '#b4b4b4', fontSize: 14, textAlign: 'center' }}>
        {Strings.labelAvisoSalvarDialogExpMidi}
      </p>
      <div style={{ display: 'grid', justifyContent: 'center', paddingBottom: 8 }}>
        <ListTileVKWidget
          tit={Strings.btnSalvarDialogExpMidi.toUpperCase()}
          icnsEsq={[new IconHolder('save')]}
          setAparenciaRoundedBtn
          usarScaleAnimAoInvesDeRipple
          widthWrapContent
          btnFillColor={AZUL}
          fontSize={16}
          fontWeight={700}
          height={42}
          paddingTile={{ left: 14, right: 24 }}
          onTapTile={() => void state.salvar()}
        />
      </div>
    </DialogAncoradaWidget>
  )
}
