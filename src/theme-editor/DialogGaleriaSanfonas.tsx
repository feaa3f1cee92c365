/*
 * Opens the instrument gallery as a centred dialog and looks after the screen behind it. `exibir`
 * turns the layout horizontal, then has the registry build state and widget. `initState` plans the
 * hiding of the accordion on small screens and starts `aposAbrir`, which scrolls or animates the
 * grid and then asks for new instruments. `onFechar` brings the accordion back. The grid's state
 * is made in the constructor and drawn by `PageGridTemasV3`.
 */
import { onEndOfFrame } from '../foundation/agendamento'
import { ContadorPrefs } from '../foundation/ContadorPrefs'
import { isTela7Mais } from '../foundation/dispositivo'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import type { Milissegundos } from '../foundation/unidades'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { KEY_DIALOG_GALERIA_SANFONAS as KEY } from './criarAbrirGaleria'
import { MeusTemas } from './MeusTemas'
import { type OpcoesPageGridTemas, PageGridTemasStateV3 } from './PageGridTemasStateV3'
import { PageGridTemasV3 } from './PageGridTemasV3'
import type { TelaGaleria } from './TelaGaleria'

declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_GALERIA_SANFONAS: DialogGaleriaSanfonasState
  }
}

/**
 * One object serves two readers: `exibir` takes the toggle flag from it, and the grid's state
 * takes the instrument to focus and the first tags.
 */
export interface OpcoesGaleria extends OpcoesPageGridTemas {
  /** False: a second call leaves the open gallery as it is. */
  isToggleSeEstadoIgual?: boolean
}

const KEY_JA_EXIBIU_LISTA = 'KEY_PREF_JA_EXIBIU_LISTA_DIALOG_GALERIA_SANFONAS'
/**
 * Goes to the dialog's title and to `MeusTemas`, so the buttons there get the same height as the
 * title row.
 */
const ALTURA_TIT = 34
const ABERTURA: Milissegundos = 300

/** The instruments to choose from. */
export class DialogGaleriaSanfonasState extends DialogComDialogAncorada {
  readonly pageGridTemas: PageGridTemasStateV3
  /**
   * Kept so that `onFechar` can cancel it. It stays undefined on large screens, where
   * `clearTimeout` then does nothing.
   */
  private relogio: ReturnType<typeof setTimeout> | undefined

  constructor(
    readonly tela: TelaGaleria,
    private readonly opcoes: OpcoesGaleria,
  ) {
    super()
    this.pageGridTemas = new PageGridTemasStateV3(tela, ContadorPrefs.checkContadorMenorQue(), opcoes)
  }

  static async exibir(tela: TelaGaleria, opcoes: OpcoesGaleria = {}): Promise<void> {
    // Awaited first, because the widget asks this same layout manager for the dialog's size.
    await tela.gerenciadorLayout.forcarHorizontal()
    await registroDialogs().exibirDialog(true, KEY, {
      isToggleSeEstadoIgual: opcoes.isToggleSeEstadoIgual,
      getWidgetBuilder: construirDialog(DialogGaleriaSanfonasWidget, () => new DialogGaleriaSanfonasState(tela, opcoes)),
    })
  }

  /** Asks the host for instruments that came out since the last start. */
  static fetchEAdicionarSanfonas(): Promise<boolean> {
    return FirestoreUtils.fetchEAdicionarBancoHelper('sanfonas_2')
  }

  override initState(): void {
    // Nothing of the instrument can be seen behind the gallery of a phone.
    if (!isTela7Mais()) this.relogio = setTimeout(() => this.tela.setVisibilityAccordionScreen(false), ABERTURA)
    void this.aposAbrir()
  }

  /**
   * Runs on its own after `initState`, which doesn't wait for it.
   */
  private async aposAbrir(): Promise<void> {
    // `kGrade.currentState` belongs to the drawn grid, so a frame has to pass before it is read
    // below.
    await onEndOfFrame()
    const { focarInicialmenteNaSanfona: foco } = this.opcoes
    const grade = this.pageGridTemas.kGrade.currentState
    // An instrument to focus takes precedence over the opening animation. The animation also needs
    // a grid that can scroll: with an `extensaoMaxima` of 0 it is skipped.
    if (foco) this.pageGridTemas.rolarGridFocarSanfona(foco)
    else if (grade?.elemento && grade.extensaoMaxima > 0)
      this.tela.gerenciadorLayout.animarEfeitoListaSubindoPriAbertura(KEY_JA_EXIBIU_LISTA, grade.elemento)
    // Comes last so that a slow answer doesn't hold up the scrolling. The new instruments are
    // reported by a plain boolean, hence the forced relisting when it is true.
    if (await DialogGaleriaSanfonasState.fetchEAdicionarSanfonas()) this.pageGridTemas.forcarSetState()
  }

  /**
   * The timer must be cleared before the accordion is shown. If the gallery closed after 100 ms,
   * the timer would otherwise still fire at 300 ms and hide the accordion with no gallery in front
   * of it.
   */
  onFechar(): void {
    clearTimeout(this.relogio)
    this.tela.setVisibilityAccordionScreen(true)
  }
}

export function DialogGaleriaSanfonasWidget({ state }: { state: DialogGaleriaSanfonasState }) {
  const isTablet = isTela7Mais()
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogTemas}
      alturaTit={ALTURA_TIT}
      titMainAxisAlignment="center"
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      size={state.tela.gerenciadorLayout.getSizeDialogGrandeV2()}
      paddingDialog={{ top: isTablet ? 12 : 8 }}
      ladoAncoradoDialog={TipoLadoDialog.CENTRO}
      corBgOutside={0x98000000}
      customBorderRadius={30}
      exibirBtnFechar
      paddingBtnFechar={{ right: 12 }}
      permitirFecharComBtnVoltar
      isDialogEncobreBannerPC
      onFechar={() => state.onFechar()}
      widgetExtra={<MeusTemas tela={state.tela} altura={ALTURA_TIT} />}
    >
      <PageGridTemasV3 state={state.pageGridTemas} />
    </DialogAncoradaWidget>
  )
}
