/*
 * Offers the ways to open a chosen song and hands it to the one that is picked. The ways
 * themselves are functions held in vnModosAbrirMusica, so this dialog only knows their names and
 * looks. A tap goes through abrirNoModo, which settles the keyboard adjustment, calls the function
 * and closes this dialog together with the list behind it. The adjustment is read from the stored
 * preference at that moment, so a change in the selector below the buttons has to be stored before
 * the tap.
 */
import './DialogModoAbrirGravacao.css'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Cor } from '../foundation/unidades'
import { SeletorTipoAjusteLayoutTecladoWidget } from '../panel/SeletorTipoAjusteLayoutTeclado'
import { TipoAjustesLayoutTecladoAbrirMusica as Ajuste } from '../panel/TipoAjustesLayoutTecladoAbrirMusica'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { AncoraDialog } from '../ui/OpcoesDialogAncorada'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { ItemGravacao } from './ItemGravacao'
import { KEY_DIALOG_MODO_ABRIR_GRAVACAO as KEY, KEY_DIALOG_ABRIR_GRAVACAO } from './keysDialogsGravacao'
import { type TipoModoReproducao, vnModosAbrirMusica } from './modosAbrirMusica'

/**
 * The order here is the order of the buttons. Texts are functions so that they are read when the
 * dialog is drawn and not when the module loads.
 */
const MODOS: readonly { modo: TipoModoReproducao; icone: NomeIcone; cor: Cor; getTexto: () => string }[] = [
  { modo: 'MODO_APRENDIZAGEM', icone: 'school', cor: 0xffa9781a, getTexto: () => Strings.labelModoJogo },
  { modo: 'MODO_MAGIC', icone: 'magic', cor: 0xff7b3fc4, getTexto: () => Strings.labelMagicMode },
  { modo: 'MODO_PIANO_NORMAL', icone: 'piano', cor: 0xff1a73d0, getTexto: () => Strings.labelModoPianoNormal },
]

/** Asks how to open a song: what to do with it, and how the keys are to fit it. */
export class DialogBotoesSelecionarModoAbrirGravacaoState extends DialogComDialogAncorada {
  constructor(
    readonly ancora: AncoraDialog,
    readonly item: ItemGravacao,
    private readonly ppq: number | null,
  ) {
    super()
  }

  static exibir(ancora: AncoraDialog, item: ItemGravacao, ppq: number | null): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogBotoesSelecionarModoAbrirGravacaoWidget,
        () => new DialogBotoesSelecionarModoAbrirGravacaoState(ancora, item, ppq),
      ),
    })
  }

  abrirNoModo(modo: TipoModoReproducao): void {
    const escolhido = Ajuste.lerPref()
    // Counts only when the preference is AUTO. Then MODO_APRENDIZAGEM gets NENHUM, and MODO_MAGIC
    // and MODO_PIANO_NORMAL get AJUSTAR_A_MUSICA. A preference other than AUTO goes to every mode
    // as it is.
    const automatico = modo === 'MODO_APRENDIZAGEM' ? 'NENHUM' : 'AJUSTAR_A_MUSICA'
    // A mode may have no function; then nothing is opened, but the dialogs below are closed all
    // the same. Peek is enough, since this runs on a tap and not while drawing.
    vnModosAbrirMusica.peek()[modo]?.(this.item, this.ppq, escolhido === 'AUTO' ? automatico : escolhido)
    // Asks for both dialogs to be closed, this one first, without waiting for the song to be
    // ready.
    for (const key of [KEY, KEY_DIALOG_ABRIR_GRAVACAO]) void registroDialogs().exibirDialog(false, key, { isToggleSeEstadoIgual: false })
  }
}

function DialogBotoesSelecionarModoAbrirGravacaoWidget({ state }: { state: DialogBotoesSelecionarModoAbrirGravacaoState }) {
  // Modes without a function get no button, so the dialog has from none to three of them.
  const modos = MODOS.filter(({ modo }) => vnModosAbrirMusica.value[modo])
  // With one thing to do there is nothing to choose: the song names the dialog.
  const titulo = modos.length > 1 ? Strings.escolhaOModo : state.item.nome
  // The size follows the number of buttons: three of 148 take 444 of the 500 in width, and a
  // single one of 220 fits in the narrower 320.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      size={{ width: modos.length > 1 ? 500 : 320, height: -1 }}
      titulo={titulo}
      alturaTit={isTela7Mais() ? null : 30}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      corBgOutside={0x66000000}
      isDialogEncobreBannerPC
    >
      <div class="modo-abrir">
        <div class="modo-abrir__botoes">
          {modos.map(({ modo, icone, cor, getTexto }) => (
            <ListTileVKWidget
              key={modo}
              tit={getTexto()}
              width={modos.length > 1 ? 148 : 220}
              height={48}
              fontSize={16}
              fontWeight={600}
              setAparenciaRoundedBtn
              btnFillColor={cor}
              forcarIcnsJuntosAoTit
              icnsEsq={[new IconHolder(icone, { icnSize: 22, icnSizeContainer: { width: 32, height: 32 } })]}
              onTapTile={() => state.abrirNoModo(modo)}
            />
          ))}
        </div>
        <SeletorTipoAjusteLayoutTecladoWidget isLinha />
      </div>
    </DialogAncoradaWidget>
  )
}
