/*
 * Offers the two difficulty levels in a small anchored dialog, with a question mark that opens a
 * second, centred dialog explaining them. A choice is checked against the player's progress in the
 * current modality, then either stored in the preferences or answered with a toast. Both dialogs
 * hand the same services down to their level buttons through the provider, and each is opened
 * under a key of its own.
 */
import { isTela7Mais, isTelaCelular } from '../../foundation/dispositivo'
import { UtilA } from '../../foundation/UtilA'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import type { AncoraDialog } from '../../ui/OpcoesDialogAncorada'
import { registroDialogs } from '../../ui/servicosDialogs'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { TipoDificuldade } from '../motor/TipoDificuldade'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { TIPOS_VELOCIDADE_EXECUCAO, TipoVelocidadeExecucao } from '../motor/TipoVelocidadeExecucao'
import { BtnDificuldadeWidget } from './BtnDificuldade'
import './DialogDificuldade.css'
import { KEY_DIALOG_DIFICULDADE, KEY_DIALOG_DIFICULDADE_EXPLICACAO } from './keysDialogsLicoes'
import { ProvedorTelas, type ServicosTelas } from './ServicosTelas'

/**
 * The alpha comes first, as in the other colours of these dialogs: 0x98 is 152 of 255, so about 60
 * per cent black.
 */
const SOMBRA = 0x98000000

/** Chooses between notes that wait for the player and notes that don't. */
export class DialogDificuldadeState extends DialogComDialogAncorada {
  private constructor(
    readonly servicos: ServicosTelas,
    readonly modalidade: TipoModalidadeAprender,
    readonly ancora: AncoraDialog,
  ) {
    super()
  }

  /**
   * The state is built inside the factory handed to the dialog builder, so modality and anchor are
   * fixed for as long as this dialog lives.
   */
  static exibir(servicos: ServicosTelas, modalidade: TipoModalidadeAprender, ancora: AncoraDialog): void {
    void registroDialogs().exibirDialog(true, KEY_DIALOG_DIFICULDADE, {
      getWidgetBuilder: construirDialog(DialogDificuldadeWidget, () => new DialogDificuldadeState(servicos, modalidade, ancora)),
    })
  }

  /** A closed level says what opens it. */
  escolher(dificuldade: TipoDificuldade): void {
    const { preferencias, progressoUsuario } = this.servicos.licoes
    // The modality belongs to the question, because a level can be open for chords and still
    // closed for an exercise module. When it is closed the preference stays as it was, and the
    // toast names the easy level whichever button was tapped.
    if (progressoUsuario.checkIsDificuldadeLiberada(dificuldade, this.modalidade)) preferencias.setDificuldade(dificuldade)
    else UtilA.exibirToast2(formatar(Strings.toastEscolheuDificuldadeBloqueada, TipoDificuldade.getNomeUI('INICIANTE')), 4000, 'lock')
    // Runs after a refusal as well, so the player has to open the dialog again to make another
    // choice.
    void registroDialogs().exibirDialog(false, KEY_DIALOG_DIFICULDADE)
  }
}

function DialogDificuldadeWidget({ state }: { state: DialogDificuldadeState }) {
  const { servicos, modalidade } = state
  // The harder level is drawn first. The question mark doesn't close this dialog; it only asks for
  // the explanation under the other key.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY_DIALOG_DIFICULDADE}
      rotulo={Strings.titDialogHelpDificuldade}
      size={{ width: isTela7Mais() ? 236 : 220, height: -1 }}
      alturaTit={0}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.BAIXO}
      exibirArrow
      corBgOutside={SOMBRA}
      isDialogEncobreBannerPC
    >
      <ProvedorTelas value={servicos}>
        <div class="dialog-dificuldade">
          <div class="dialog-dificuldade__opcoes">
            <BtnDificuldadeWidget dificuldade="INTERMEDIARIO" modalidade={modalidade} onTap={() => state.escolher('INTERMEDIARIO')} />
            <BtnDificuldadeWidget dificuldade="INICIANTE" modalidade={modalidade} onTap={() => state.escolher('INICIANTE')} />
          </div>
          <ListTileVKWidget
            rotulo={Strings.titDialogHelpDificuldade}
            width={38}
            height={38}
            setAparenciaRoundedBtn
            icnsEsq={[new IconHolder('question-mark', { icnSize: 22, icnSizeContainer: { width: 36, height: 36 } })]}
            onTapTile={() => DialogDificuldadeExplicacaoState.exibir(servicos, modalidade)}
          />
        </div>
      </ProvedorTelas>
    </DialogAncoradaWidget>
  )
}

/** What the two levels mean. */
export class DialogDificuldadeExplicacaoState extends DialogComDialogAncorada {
  private constructor(
    readonly servicos: ServicosTelas,
    readonly modalidade: TipoModalidadeAprender,
  ) {
    super()
  }

  /**
   * Takes no anchor, unlike the chooser: the widget places itself from the screen size.
   */
  static exibir(servicos: ServicosTelas, modalidade: TipoModalidadeAprender): void {
    void registroDialogs().exibirDialog(true, KEY_DIALOG_DIFICULDADE_EXPLICACAO, {
      getWidgetBuilder: construirDialog(
        DialogDificuldadeExplicacaoWidget,
        () => new DialogDificuldadeExplicacaoState(servicos, modalidade),
      ),
    })
  }
}

/**
 * One tempo for each speed, in the order of the speed list. Tempos of 40, 60 and 80 would give
 * "40, 60, 80", ready to be put into the explanation text.
 */
const getBpms = (dificuldade: TipoDificuldade) =>
  TIPOS_VELOCIDADE_EXECUCAO.map(velocidade => TipoVelocidadeExecucao.getBPM(velocidade, dificuldade)).join(', ')

function DialogDificuldadeExplicacaoWidget({ state }: { state: DialogDificuldadeExplicacaoState }) {
  // Reading the signal here draws the dialog again when the screen size changes, so its anchor
  // point stays in the middle. A screen of 800 by 360 gives the point 400, 180.
  const { largura, altura } = vnTamanhoTela.value
  // The const assertion keeps the level names as literal types. As plain strings they would fit
  // neither the level button nor the tempo lookup. The easy level comes first here, the other way
  // round from the chooser.
  const linhas = [
    ['INICIANTE', Strings.txt1ExplicacaoDificuldadeNormal, Strings.txt2ExplicacaoDificuldadeNormal],
    ['INTERMEDIARIO', Strings.txt1ExplicacaoDificuldadeDificil, Strings.txt2ExplicacaoDificuldadeDificil],
  ] as const
  // The level buttons get no tap handler here, so they only show which level a text belongs to.
  // The tempo list is formatted into the first text, and the second follows on a new line.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY_DIALOG_DIFICULDADE_EXPLICACAO}
      titulo={Strings.titDialogHelpDificuldade}
      alturaTit={isTelaCelular() ? 30 : null}
      size={{ width: isTela7Mais() ? 500 : 470, height: -1 }}
      posAbsAncora={{ x: largura / 2, y: altura / 2 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      corBgOutside={SOMBRA}
      isDialogEncobreBannerPC
    >
      <ProvedorTelas value={state.servicos}>
        <div class="explicacao-dificuldade">
          {linhas.map(([dificuldade, velocidades, notas]) => (
            <div key={dificuldade}>
              <BtnDificuldadeWidget dificuldade={dificuldade} modalidade={state.modalidade} width={140} />
              <p>
                {formatar(velocidades, getBpms(dificuldade))}
                <br />
                {notas}
              </p>
            </div>
          ))}
        </div>
      </ProvedorTelas>
    </DialogAncoradaWidget>
  )
}
