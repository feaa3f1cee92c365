/*
 * Offers two buttons in a centred dialog and hands the tapped choice to a callback.
 * escolherDirecao shows the dialog under KEY with a builder that wraps the callback in a state;
 * the widget draws one button for true and one for false and sends their taps to that state. Only
 * a tap on a button reaches the callback from here, so closing the dialog in another way reports
 * no choice.
 */
import { isTelaCelular } from '../foundation/dispositivo'
import { MarcaPC } from '../panel/MarcaPC'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { registroDialogs } from '../ui/servicosDialogs'
import { TextoEstilizadoHolder } from '../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { KEY_DIALOG_ESCOLHER_DIRECAO as KEY } from './keysDialogsApresentacao'

/** Asks whether the notes of a song fall onto the keys or rise from them. */
export class DialogMagicModeEscolherCadentesOuSubintesState extends DialogComDialogAncorada {
  constructor(private readonly onEscolher: (isCadentes: boolean) => void) {
    super()
  }

  escolher(isCadentes: boolean): void {
    // The hiding is started first and not awaited, so the callback runs within the same tap and
    // can't count on the dialog being gone.
    void registroDialogs().exibirDialog(false, KEY, { isToggleSeEstadoIgual: false })
    this.onEscolher(isCadentes)
  }
}

export function escolherDirecao(onEscolher: (isCadentes: boolean) => void): void {
  void registroDialogs().exibirDialog(true, KEY, {
    getWidgetBuilder: construirDialog(DialogEscolherDirecao, () => new DialogMagicModeEscolherCadentesOuSubintesState(onEscolher)),
  })
}

function DialogEscolherDirecao({ state }: { state: DialogMagicModeEscolherCadentesOuSubintesState }) {
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.direcaoDasNotas}
      alturaTit={isTelaCelular() ? 30 : null}
      size={{ width: 350, height: -1 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      customBorderRadius={30}
      corBgOutside={0x66000000}
      isDialogEncobreBannerPC
    >
      <div style={{ display: 'flex', justifyContent: 'space-evenly', padding: '8px 0 12px' }}>
        {[true, false].map(isCadentes => (
          <BotaoDirecao key={String(isCadentes)} isCadentes={isCadentes} onTap={() => state.escolher(isCadentes)} />
        ))}
      </div>
    </DialogAncoradaWidget>
  )
}

/**
 * Both directions share one picture: the scale '1 -1' turns it upside down for falling notes.
 */
function BotaoDirecao({ isCadentes, onTap }: { isCadentes: boolean; onTap: () => void }) {
  const texto = isCadentes ? Strings.notasCadentes : Strings.notasSubindo
  // The label breaks at its last space, and the last word goes bold on the second line: 'Notas
  // cadentes' gives 5, hence 'Notas' and 'cadentes'. Both texts must contain a space for this
  // split to work.
  const fim = texto.lastIndexOf(' ')
  return (
    <ListTileVKWidget
      titEstilizado={[
        new TextoEstilizadoHolder(`${texto.slice(0, fim)}\n`),
        new TextoEstilizadoHolder(texto.slice(fim + 1), { isBold: true }),
      ]}
      rotulo={texto}
      height={50}
      fontSize={16}
      titLetterSpacing={0}
      titTextAlign="center"
      widthWrapContent
      setAparenciaRoundedBtn
      forcarIcnsJuntosAoTit
      paddingTile={{ left: 6, right: 16 }}
      icnsEsq={[
        new IconHolder(null, {
          icnSizeContainer: { width: 44, height: 40 },
          widget: (
            <MarcaPC
              nome="icnModoApresentacaoPC"
              cor={0xffe6e6e6}
              style={{ width: 36, height: 36, scale: isCadentes ? '1 -1' : undefined }}
            />
          ),
        }),
      ]}
      onTapTile={onTap}
    />
  )
}
