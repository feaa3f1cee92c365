/*
 * Shows the stage's settings in a dialog anchored to the button that opened it. `exibir` registers
 * the dialog with a state object that holds the manager and the anchor and carries out the actions
 * of several steps. The widget keeps no copy of the settings: it reads the manager's signals and
 * writes through its setters, and the changed signal renders it again. Because the values are part
 * of the keys, that rendering also puts fresh switches and a fresh slider in place of the old
 * ones.
 */
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais, isTelaCelular } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TipoAjustesLayoutTecladoAbrirMusica } from '../panel/TipoAjustesLayoutTecladoAbrirMusica'
import { aplicarAjusteLayoutParaReproducao } from '../recording/ajustarTecladoAMusica'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { ScrollbarStyleVK } from '../ui/ScrollbarStyleVK'
import { registroDialogs } from '../ui/servicosDialogs'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import type { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { KEY_DIALOG_CONFIGURACOES as KEY } from './keysDialogsApresentacao'

/** Names on the notes, size of the keys, history and speed. */
export class DialogConfiguracoesModoApresentacaoState extends DialogComDialogAncorada {
  constructor(
    readonly gerenciador: GerenciadorModoApresentacaoNotasSubindo,
    readonly ancora: Element,
  ) {
    super()
  }

  /**
   * The state is made inside a callback, when the dialog is built and not at this call. Nothing
   * waits for the dialog's result.
   */
  static exibir(gerenciador: GerenciadorModoApresentacaoNotasSubindo, ancora: Element): void {
    void registroDialogs().exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(
        DialogConfiguracoesModoApresentacaoWidget,
        () => new DialogConfiguracoesModoApresentacaoState(gerenciador, ancora),
      ),
    })
  }

  onTapAjusteLayout(tipo: TipoAjustesLayoutTecladoAbrirMusica): void {
    const { tela } = this.gerenciador
    const reprodutor = tela.reproducaoGravacoes?.reprodutorSons
    // Null in three cases: no player, a player that is stopped even if it still holds a file, and
    // a player without a file. In any state other than stopped, a loaded song counts.
    const arquivo = reprodutor?.vnEstado.peek() === 'PARADO' ? null : (reprodutor?.arquivoSomAtual ?? null)
    // Only fitting to the music needs a song. Showing the whole keyboard goes on without one.
    if (!arquivo && tipo === 'AJUSTAR_A_MUSICA') {
      UtilA.exibirToast2(Strings.nenhumaMusicaParaAjustarTeclado, 3000, 'error-outline')
      return
    }
    const teclado = tela.getTeclado
    // With a song, both kinds of fitting are worked out from it. Without one, only
    // MOSTRAR_FULL_TECLADO is left, and it asks for the narrowest white key, clamped, with both
    // preference flags off.
    if (arquivo) aplicarAjusteLayoutParaReproducao(teclado, arquivo, tipo)
    else teclado.aplicarEscalaTeclas(teclado.LARG_TECLA_BRANCA_MIN, { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
    // Comes after either branch, so that the visible buttons are loaded for the new key size and
    // not for the old one.
    teclado.carregarBotoesVisiveis()
  }

  /**
   * Puts back names, history and speed, and leaves the size of the keys alone. The controls follow
   * through the signals, so nothing in the dialog has to be reset by hand; 0.5 is the middle of
   * the speed slider.
   */
  onRestaurarTudo(): void {
    this.gerenciador.setExibindoNotasNosCirculos(false)
    this.gerenciador.setExibirHistoricoNotasPressed(false)
    this.gerenciador.setVelocidadeDuracaoAnimSubindo(true, 0.5)
  }
}

function DialogConfiguracoesModoApresentacaoWidget({ state }: { state: DialogConfiguracoesModoApresentacaoState }) {
  const { gerenciador } = state
  // Read with `value` here, so a change made by the reset button or from outside the dialog also
  // reaches the switches.
  const isComNotas = gerenciador.vnIsExibindoNotasNosCirculos.value
  const isComHistorico = gerenciador.vnIsExibindoHistoricoNotasPressed.value
  // Part of the slider's key, so a new speed replaces the slider. That is why the speed is written
  // only when the drag ends: writing it on the way would swap the slider under the finger.
  const velocidade = gerenciador.vnVelocidadeNotas.value
  const alturaTit = isTelaCelular() ? 34 : 40
  // The paddings and the title are taken off the screen's height to limit the scrolling list. With
  // 700 px of screen, a title of 40 and paddings of 10 each, 640 remain, and longer content
  // scrolls.
  const { top, bottom } = DialogAncoradaWidget.PADDING_DIALOG_ANCORADA_DEFAULT
  // Shared look of the small tiles. It is spread first in each of them, so a property written
  // after it wins: the reset tile's font size is 11, not 12.
  const pequeno = { fontSize: 12, height: 30, widthWrapContent: true, setAparenciaRoundedBtn: true, borderRaidusAparenciaRounded: 12 }
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.labelConfiguracoes}
      tamFonteTit={18}
      alturaTit={alturaTit}
      size={{ width: isTela7Mais() ? 400 : 350, height: -1 }}
      stateWidgetAncorado={state.ancora}
      ladoAncoradoDialog={TipoLadoDialog.CIMA}
      exibirArrow
      customBorderRadius={30}
      isDialogEncobreBannerPC
      permitirLowBudgetOtimizacoes
      bloquearToquesFora={false}
      regiaoToqueFechar={gerenciador.tela.gerenciadorLayout.getRegiaoToqueOutsidePlateOuVessa()}
      widgetExtra={
        <div style={{ position: 'absolute', top: 2, left: 2 }}>
          <ListTileVKWidget
            {...pequeno}
            tit={Strings.btnRestuararTudoDalogAjustes.replace(' ', '\n')}
            fontSize={11}
            titFontHeight={1}
            titMaxLines={2}
            titTextAlign="center"
            paddingTile={{ left: 8, right: 8 }}
            onTapTile={() => state.onRestaurarTudo()}
          />
        </div>
      }
    >
      <ScrollbarStyleVK style={{ maxHeight: `${vnTamanhoTela.value.altura - top - bottom - alturaTit}px` }}>
        <ListTileVKWidget
          // A switch keeps its own value: another one from outside needs a new switch.
          key={`notas${isComNotas}`}
          tit={Strings.btnExibirNotasModoApresentacao}
          icnsEsq={[new IconHolder(isComNotas ? 'visibility' : 'visibility-off')]}
          addSwitch
          initialSwitchValue={isComNotas}
          onSwitchChanged={v => gerenciador.setExibindoNotasNosCirculos(v)}
          addDividerBottom
        />
        <ListTileVKWidget
          tit={Strings.tamanhoDasTeclas}
          icnsEsq={[new IconHolder('zoom-in')]}
          height={64}
          addDividerBottom
          widgetAbaixoTitulo={
            <div style={{ display: 'flex', gap: 8, marginTop: 4 }}>
              <ListTileVKWidget
                {...pequeno}
                tit={Strings.btnAjustarATela}
                paddingTile={{ left: 12, right: 12 }}
                onTapTile={() => state.onTapAjusteLayout('AJUSTAR_A_MUSICA')}
              />
              <ListTileVKWidget
                {...pequeno}
                tit={Strings.btnTodasAsTeclas}
                paddingTile={{ left: 12, right: 12 }}
                onTapTile={() => state.onTapAjusteLayout('MOSTRAR_FULL_TECLADO')}
              />
            </div>
          }
        />
        <ListTileVKWidget
          key={`historico${isComHistorico}`}
          tit={Strings.btnMostrarHistoricoNotasPresModoApresentacao}
          titMaxLines={2}
          titSoftWrap
          icnsEsq={[new IconHolder('history')]}
          addSwitch
          initialSwitchValue={isComHistorico}
          onSwitchChanged={v => gerenciador.setExibirHistoricoNotasPressed(v)}
          addDividerBottom
        />
        <ListTileVKWidget
          key={`velocidade${velocidade}`}
          tit={Strings.btnVelocidadeDasNotasModoApresentacao}
          height={Dimens.alturaTileSliderBlurredDialog + 1}
          icnsEsq={[new IconHolder('double-arrow', { rotacaoGraus: gerenciador.vnIsModoNotasSubindo.value ? -90 : 90 })]}
          addSlider
          sliderMin={0}
          sliderMax={1}
          sliderInitialValue={velocidade}
          onSliderChangeEnd={v => gerenciador.setVelocidadeDuracaoAnimSubindo(true, v)}
        />
      </ScrollbarStyleVK>
    </DialogAncoradaWidget>
  )
}
