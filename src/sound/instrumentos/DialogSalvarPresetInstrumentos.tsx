/*
 * Ties the generic save dialog to instrument presets: opening it builds a state around one preset,
 * a name is required, and the file goes into PASTA_PRESETS. The typed text is turned into a file
 * name that also carries the sound bank ids of the preset. Saving and cancelling both end in the
 * same onResultado callback, with true or false.
 */
import { ResourceManager } from '../../foundation/ResourceManager'
import { Util } from '../../foundation/Util'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogComDialogSlvarGenerico, DialogSalvarGenericaPerf } from '../../ui/DialogSalvarPerf'
import type { ArquivoPresetInstrumento } from '../ArquivoPresetInstrumento'
import { gerarSufixNomeArquivoPresetInstrumentos } from '../metadadosArquivos'
import { telaPrincipal } from './instrumentosDaTela'
import { PASTA_PRESETS } from './presetsInstrumentos'

const KEY = 'KEY_DIALOG_SALVAR_MEUS_PRESETS_INSTRUMENTOS'

/**
 * Merges into the shared EstadosDialogs map so that the key leads to this state type; the property
 * must keep the same spelling as the text in KEY.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_SALVAR_MEUS_PRESETS_INSTRUMENTOS: DialogSalvarPresetInstrumentosState
  }
}

/** Gives the instruments that sound now a name, to have them back in one tap. */
export class DialogSalvarPresetInstrumentosState extends DialogComDialogSlvarGenerico<ArquivoPresetInstrumento> {
  override readonly isNomeObrigatorio = true

  constructor(
    preset: ArquivoPresetInstrumento,
    /** True once the file is written, false when the player has changed their mind. */
    private readonly onResultado: (isSalvo: boolean) => void,
  ) {
    super(preset)
  }

  static exibir(preset: ArquivoPresetInstrumento, onResultado: (isSalvo: boolean) => void): void {
    DialogSalvarGenericaPerf.exibir(
      KEY,
      construirDialog(DialogSalvarPresetInstrumentosWidget, () => new DialogSalvarPresetInstrumentosState(preset, onResultado)),
    )
  }

  /**
   * The ids follow the name in the order of lPresets: grand_piano_1 and fantasia_pad_1 end the
   * file name as $bs-grand_piano_1)fantasia_pad_1.
   */
  static gerarNomeArquivoFinalComMetadados({ lPresets }: ArquivoPresetInstrumento, nomeUI: string): string {
    return gerarSufixNomeArquivoPresetInstrumentos(
      nomeUI,
      lPresets.map(p => p.idBancoSom),
    )
  }

  onGetTxtInicialListener(): string {
    return `Preset ${Util.getCurrentTimeFormatStr(ResourceManager.userLang === 'PT')}`
  }

  getPathDirSalvar(): string {
    return PASTA_PRESETS
  }

  /**
   * Without a preset there are no bank ids to append, so the typed text alone becomes the name.
   */
  onTapSalvar(texto: string, preset: ArquivoPresetInstrumento | null): string {
    return preset ? DialogSalvarPresetInstrumentosState.gerarNomeArquivoFinalComMetadados(preset, texto) : texto
  }

  onGetMsgToastItemSalvo(): string {
    return Strings.msgToastItemSalvoGenerico
  }

  override onSalvo(): void {
    telaPrincipal().gerenciadorAudio.escolha.computarAcaoUtil()
    this.onResultado(true)
  }

  override onTapCancelar(): void {
    this.onResultado(false)
  }
}

function DialogSalvarPresetInstrumentosWidget({ state }: { state: DialogSalvarPresetInstrumentosState }) {
  return DialogSalvarGenericaPerf.instanciarDialogGenericaSalvar(state, KEY, Strings.labelSalvar)
}
