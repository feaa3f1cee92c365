/*
 * Shows the dialog that sizes the black keys and puts keyboard and plate back in place. initState
 * turns the edit mode on and watches touches on the window; encerrar undoes both, as the dialog
 * begins to close and again on dispose. The switch and the sliders write straight to the
 * keyboards, so a change applies while the dialog is open, but slider values are saved only when
 * the drag ends. Restoring uses one helper per keyboard and an animation for the plate, both kept
 * until dispose.
 */
import './DialogAjustesLayout.css'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Parar } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { SecaoDialog } from '../panel/SecaoDialog'
import { Strings } from '../texts/Strings'
import { animarQuadros } from '../ui/animarQuadros'
import { construirDialog } from '../ui/construirDialog'
import { Curvas } from '../ui/curvas'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { RegistroDialogs } from '../ui/RegistroDialogs'
import { ScrollbarStyleVK } from '../ui/ScrollbarStyleVK'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { recusarPressao } from '../ui/toque'
import type { AjusteLayout, PlateDoLayout } from './AjusteLayout'
import type { GerenciadorLayout } from './GerenciadorLayout'
import { KEY_DIALOG_AJUSTES_LAYOUT as KEY } from './keysDialogsLayout'
import { RestauradorTeclado } from './RestauradorTeclado'

const MS_RESTAURAR_PLATE = 600
const OPACIDADE_DURANTE_GESTO = 0.3

/**
 * Ties the key to this class in the shared map of dialog states, so code that asks for the dialog
 * by its key can call setTransparencia without a cast.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_AJUSTES_LAYOUT: DialogAjustesLayoutState
  }
}

export interface DependenciasDialogAjustes {
  dialogs: RegistroDialogs
  layout: GerenciadorLayout
  ajuste: AjusteLayout
  /**
   * Keyboard and plate are asked for at each use, and either may be null.
   */
  getTeclado: () => TecladoPianoState | null
  getPlate: () => PlateDoLayout | null
}

/** Sizes and places of the keys. As long as it shows, the keys are arranged instead of played. */
export class DialogAjustesLayoutState extends DialogComDialogAncorada {
  /**
   * Filled at the first restore of each keyboard. Later restores reuse the same helper, and
   * dispose reaches all of them through this map.
   */
  private readonly restauradores = new Map<TecladoPianoState, RestauradorTeclado>()
  /**
   * Stops the plate's animation. It isn't cleared when the animation ends, so it may also be
   * called afterwards.
   */
  private pararPlate: Parar | null = null

  constructor(readonly deps: DependenciasDialogAjustes) {
    super()
  }

  /** Called while it shows, it closes the dialog. */
  static exibir(deps: DependenciasDialogAjustes): void {
    void deps.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogAjustesLayoutWidget, () => new DialogAjustesLayoutState(deps)),
    })
  }

  override initState(): void {
    this.deps.layout.setIsEditandoLayout(true)
    // The capture phase lets aoTocarFora refuse a touch before the element under it gets it.
    // Removing the listener takes the same function and the same flag, which is why the handler is
    // a field and not a method.
    window.addEventListener('pointerdown', this.aoTocarFora, true)
  }

  override dispose(): void {
    // Usually onFechar has done this already. A dialog that goes away without it must still leave
    // the edit mode, and repeating it changes nothing: the listener is gone and the flag is set to
    // the same value.
    this.encerrar()
    this.pararPlate?.()
    for (const restaurador of this.restauradores.values()) restaurador.dispose()
  }

  /** The dialog is closing: keys sound again before it has faded. */
  encerrar(): void {
    window.removeEventListener('pointerdown', this.aoTocarFora, true)
    this.deps.layout.setIsEditandoLayout(false)
  }

  /** A touch above the keys closes the dialog and does nothing else. What moves the keys goes on working. */
  private readonly aoTocarFora = (e: PointerEvent): void => {
    const { target } = e
    // The dialog lies in an overlay beside the instrument, so touches on its own controls end here
    // too.
    if (!(target instanceof Element) || target.closest('.mover-teclado') || !target.closest('.instrumento')) return
    // clientY grows downwards: with a height of 200, a touch at 150 closes the dialog, while one
    // at 200 or lower is left to the arranging of the keys.
    if (e.clientY >= this.deps.layout.getRegiaoToqueOutsidePlateOuVessa().height) return
    recusarPressao(e)
    this.kDialogAncorada.currentState?.fechar()
  }

  get teclados(): readonly TecladoPianoState[] {
    const teclado = this.deps.getTeclado()
    // The main keyboard comes first, and the methods that take only the first entry count on that.
    // Reading the second one through value makes a view that uses this list follow its coming and
    // going. Without a main keyboard the list is empty.
    return [teclado, teclado?.vnTecladoSecundario.value].filter(t => !!t)
  }

  /** Lets the keys show through while fingers size them. */
  setTransparencia(isTransparente: boolean): void {
    this.kDialogAncorada.currentState?.animarTransparenciaSimples(isTransparente ? OPACIDADE_DURANTE_GESTO : 1)
  }

  setPermitirTocarAoLadoDasPretas(isPermitir: boolean): void {
    for (const teclado of this.teclados) {
      // The stored flag is the opposite of the switch: allowing touches beside the black keys
      // means that their area is not expanded.
      teclado.areaTeclaPretaExpandida = !isPermitir
      void teclado.ph.prefAreaTeclaPretaExpandida.save(!isPermitir)
    }
  }

  setAlturaPretas(porcento: number): void {
    // The slider works in percent and the keyboard in fractions, so 65 becomes 0.65. Nothing is
    // saved here, as this runs throughout the drag.
    for (const teclado of this.teclados) teclado.porcentagemAlturaTeclaPreta = porcento / 100
  }
  salvarAlturaPretas(): void {
    // The slider gave all keyboards the same value, so the first one speaks for them. Without a
    // keyboard nothing is saved.
    const [teclado] = this.teclados
    void teclado?.ph.prefPorcentagemAlturaTeclaPreta.save(teclado.getPorcentagemAlturaTeclaPreta())
  }

  setLarguraPretas(porcento: number): void {
    // There is no limit here; the slider's range of 30 to 130 keeps the result between 0.3 and
    // 1.3.
    for (const teclado of this.teclados) teclado.porcentagemLarguraTeclaPreta = porcento / 100
  }
  salvarLarguraPretas(): void {
    const [teclado] = this.teclados
    void teclado?.ph.prefPorcentagemLarguraTeclaPreta.save(teclado.porcentagemLarguraTeclaPreta)
  }

  onRestaurarTeclado(): void {
    for (const teclado of this.teclados) {
      const restaurador = this.restauradores.get(teclado) ?? new RestauradorTeclado(teclado)
      this.restauradores.set(teclado, restaurador)
      restaurador.restaurar()
    }
  }

  /** Takes the plate back to the top of the screen. */
  onRestaurarBaixos(): void {
    const { ajuste, getPlate } = this.deps
    const inicio = getPlate()?.getY() ?? 0
    // Two animations must not pull at the plate at once, so a second tap ends the first run and
    // starts from where the plate stood.
    this.pararPlate?.()
    // Covers a missing plate as well as one that is already at the top; neither is animated or
    // saved.
    if (inicio === 0) return
    // Each frame asks for the part of the way that is left: from -120, a progress of 0.75 gives
    // -30. ajustarLayout may still hold the plate elsewhere, for instance below an open playback
    // bar. Only the end saves the position, so a run that is stopped halfway leaves the preference
    // as it was.
    this.pararPlate = animarQuadros(
      MS_RESTAURAR_PLATE,
      Curvas.easeOutQuint,
      progresso => ajuste.ajustarLayout(inicio * (1 - progresso)),
      () => ajuste.ajustarLayout(0, { salvarPrefPosYBaixaria: true }),
    )
  }

  onRestaurarTudo(): void {
    this.onRestaurarBaixos()
    this.onRestaurarTeclado()
  }
}

function DialogAjustesLayoutWidget({ state }: { state: DialogAjustesLayoutState }) {
  // The main keyboard alone supplies the starting values of the controls.
  const [teclado] = state.teclados
  const { largura, altura } = vnTamanhoTela.value
  if (!teclado) return null
  const alturaSlider = Dimens.alturaTileSliderBlurredDialog + 1
  // Also part of the first tile's key: when it changes, the tile is mounted anew and takes its
  // initial switch value again, even if something other than the switch changed it.
  const isPermitidoAoLado = !teclado.areaTeclaPretaExpandida
  // The dialog hangs at the middle of the right edge. Its content scrolls once it outgrows the
  // window less a margin: at a height of 400 the limit is 340, or 300 where isTela7Mais holds.
  // Touches outside are not blocked, because the keys must stay within reach of the fingers that
  // size them; closing on a touch above them is the work of aoTocarFora.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.titDialogAjustesLayout}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      alturaTit={isTela7Mais() ? 40 : 30}
      size={{ width: isTela7Mais() ? 405 : 345, height: -1 }}
      posAbsAncora={{ x: largura, y: altura / 2 }}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      exibirArrow={false}
      customBorderRadius={30}
      bloquearToquesFora={false}
      isDialogEncobreBannerPC
      onFechar={() => state.encerrar()}
    >
      <ScrollbarStyleVK style={{ maxHeight: `${altura - (isTela7Mais() ? 100 : 60)}px` }}>
        <div class="ajustes-layout">
          <SecaoDialog titulo={Strings.sessaoAjustesTecladoDialogAjustes} onRestaurar={() => state.onRestaurarTeclado()}>
            <ListTileVKWidget
              key={`area-${isPermitidoAoLado}`}
              tit={Strings.areaDeToqueTeclaPretaPainelAjustesBaixos1}
              height={isTela7Mais() ? 68 : 56}
              fontSize={isTela7Mais() ? 15 : 13}
              titMaxLines={3}
              titSoftWrap
              icnsEsq={[new IconHolder('touch')]}
              addSwitch
              initialSwitchValue={isPermitidoAoLado}
              onSwitchChanged={isPermitir => state.setPermitirTocarAoLadoDasPretas(isPermitir)}
              addDividerBottom
            />
            <ListTileVKWidget
              tit={Strings.alturaTeclaPretaPainelAjustes}
              height={alturaSlider}
              icnsEsq={[new IconHolder('move-vertical')]}
              paddingTile={{ right: 10 }}
              addSlider
              sliderMin={37}
              sliderMax={90}
              sliderInitialValue={100 * teclado.getPorcentagemAlturaTeclaPreta()}
              onSliderChanged={valor => state.setAlturaPretas(valor)}
              onSliderChangeEnd={() => state.salvarAlturaPretas()}
              addDividerBottom
            />
            <ListTileVKWidget
              tit={Strings.larguraTeclaPretaPainelAjustes}
              height={alturaSlider}
              icnsEsq={[new IconHolder('move-horizontal')]}
              paddingTile={{ right: 10 }}
              addSlider
              sliderMin={30}
              sliderMax={130}
              sliderInitialValue={100 * teclado.porcentagemLarguraTeclaPreta}
              onSliderChanged={valor => state.setLarguraPretas(valor)}
              onSliderChangeEnd={() => state.salvarLarguraPretas()}
            />
          </SecaoDialog>
          <ListTileVKWidget
            tit={Strings.btnRestuararTudoDalogAjustes}
            setAparenciaRoundedBtn
            height={isTela7Mais() ? 50 : 40}
            icnsEsq={[new IconHolder('refresh')]}
            forcarIcnsJuntosAoTit
            onTapTile={() => state.onRestaurarTudo()}
          />
        </div>
      </ScrollbarStyleVK>
    </DialogAncoradaWidget>
  )
}
