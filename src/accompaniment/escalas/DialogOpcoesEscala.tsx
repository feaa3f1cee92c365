/*
 * Offers a single switch in a small dialog anchored at a point on the screen. `exibir` passes the
 * lessons object and the origin of the call to the state, and the widget reads the switch's start
 * value from the lessons and reports changes straight back. The dialog keeps no copy of the
 * setting, so the lessons remain its one owner.
 */
import type { Ponto } from '../../foundation/geometria'
import { Strings } from '../../texts/Strings'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../../ui/DialogComDialogAncorada'
import { DialogTipPerfState } from '../../ui/DialogTipPerf'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { ListTileVKHelpBtnWidget } from '../../ui/ListTileVKHelpBtn'
import type { RegistroDialogs } from '../../ui/RegistroDialogs'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'

/**
 * Identifies the dialog in the registry; the interface member below has to bear the same name.
 */
const KEY = 'KEY_DIALOG_OPCOES_ESCALA_LICOES'

/**
 * Adds this dialog's state class to the shared map from key to state, which exists for the type
 * checker alone.
 */
declare module '../../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_OPCOES_ESCALA_LICOES: DialogOpcoesEscalaState
  }
}

/** The part of the lessons that this dialog sets. */
export interface LicoesComEscalas {
  /**
   * Read while rendering, to give the switch its starting position.
   */
  readonly isAddTonicaFinalAcordes: boolean
  /**
   * The second argument tells whether to restart in demonstration; the dialog passes true when it
   * was not opened from the game.
   */
  setAddTonicaAoFinalAcordes(adicionar: boolean, isReiniciarEmDemonstracao: boolean): void
}

/**
 * An interface for the lessons, not their class, keeps this dialog dependent on just the two
 * members it uses.
 */
export interface DependenciasOpcoesEscala {
  dialogs: RegistroDialogs
  licoes: LicoesComEscalas
}

/** Whether the chord exercises end with their root an octave higher. */
export class DialogOpcoesEscalaState extends DialogComDialogAncorada {
  /**
   * The origin and the anchor are fixed for the life of the dialog, so a new opening needs a new
   * state.
   */
  constructor(
    readonly deps: DependenciasOpcoesEscala,
    readonly isAbertaDoJogo: boolean,
    readonly posAncora: Ponto,
  ) {
    super()
  }

  /** @param posAncora bottom centre of the tile that was tapped */
  static exibir(deps: DependenciasOpcoesEscala, isAbertaDoJogo: boolean, posAncora: Ponto): void {
    void deps.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogOpcoesEscalaWidget, () => new DialogOpcoesEscalaState(deps, isAbertaDoJogo, posAncora)),
    })
  }
}

/**
 * A function, so the icon and its text are made at rendering time and not when the module loads.
 * The tip hangs on the help button itself, which the callback receives as its second argument.
 */
const ajuda = () =>
  ListTileVKHelpBtnWidget.toIconHolder((_, botao) =>
    DialogTipPerfState.exibir('tip_add_tonica_final_acordes', Strings.tipDialogOpcoesAcordesAddTonicaFinal, {
      widgetAncora: botao,
      ladoAncoradoDialog: TipoLadoDialog.CIMA,
      deltaAddPos: { x: 0, y: 5 },
      largura: 300,
    }),
  )

/**
 * The title bar has height 0, so `rotulo` names the dialog in its place. The origin is negated on
 * its way to the lessons: with `isAbertaDoJogo` true, `isReiniciarEmDemonstracao` is false. The
 * 1500 ms guard on the switch keeps quick double taps from changing the lessons twice.
 */
function DialogOpcoesEscalaWidget({ state }: { state: DialogOpcoesEscalaState }) {
  const { licoes } = state.deps
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={Strings.optAddTonicaAoFinalAcordes2}
      alturaTit={0}
      size={{ width: 400, height: -1 }}
      posAbsAncora={state.posAncora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      exibirArrow
    >
      <ListTileVKWidget
        tit={Strings.optAddTonicaAoFinalAcordes2}
        titMaxLines={2}
        titSoftWrap
        icnsEsq={[new IconHolder('plus-one')]}
        icnsDir={[ajuda()]}
        addSwitch
        initialSwitchValue={licoes.isAddTonicaFinalAcordes}
        msTimerEvitarDuploClique={1500}
        onSwitchChanged={adicionar => licoes.setAddTonicaAoFinalAcordes(adicionar, !state.isAbertaDoJogo)}
      />
    </DialogAncoradaWidget>
  )
}
