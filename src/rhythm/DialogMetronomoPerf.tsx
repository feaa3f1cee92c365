/*
 * Draws the metronome dialog and hands what the player does in it to the metronome. The dialog's
 * state keeps just the services and the page on show; tempo, subdivision, sound and volume live in
 * signals of the metronome, which the widgets read while rendering, so a change made elsewhere
 * shows here too. Taps and drags go back through the state or straight to the metronome's setters,
 * and the signals then redraw whatever depends on them. Both pages sit in one stack inside an
 * anchored frame, and the page signal picks between them.
 */
import './DialogMetronomoPerf.css'
import { signal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { Dimens } from '../foundation/Dimens'
import { isLowBudgetPerf, isTela7Mais } from '../foundation/dispositivo'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { construirDialog } from '../ui/construirDialog'
import { DialogAncoradaWidget } from '../ui/DialogAncorada'
import { DialogComDialogAncorada } from '../ui/DialogComDialogAncorada'
import { FadeIndexedStackV2 } from '../ui/FadeIndexedStackV2'
import { FadingEdgeScrollView } from '../ui/FadingEdgeScrollView'
import { IconHolder } from '../ui/IconHolder'
import { ListTileNumberPickerWidget } from '../ui/ListTileNumberPicker'
import { ListTileVelocidadeAndamentoWidget } from '../ui/ListTileVelocidadeAndamento'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { ScaleClicavelWidget } from '../ui/ScaleClicavel'
import { BolinhasCompasso } from './BolinhasCompasso'
import { KEY_DIALOG_METRONOMO as KEY } from './criarAbrirMetronomo'
import { MAX_SUBDIVISOES, MAX_TEMPOS } from './GerenciadorMetronomo'
import type { ServicosDialogMetronomo } from './ServicosDialogMetronomo'

/**
 * Merges the dialog's key and its state class into the shared interface, for the type checker
 * alone; nothing of it exists at run time.
 */
declare module '../ui/DialogComDialogAncorada' {
  interface EstadosDialogs {
    KEY_DIALOG_METRONOMO: DialogMetronomoPerfState
  }
}

const COR_SECUNDARIA = 0xffb4b4b4
/**
 * Shared by the speed, beats and subdivision tiles, so that their pickers line up in one column.
 */
const LARGURA_PICKER = 108

/** Sets the metronome while it clicks. The keys stay within reach. */
export class DialogMetronomoPerfState extends DialogComDialogAncorada {
  /** 0: the settings, 1: the click sounds. */
  readonly vnPagina = signal<0 | 1>(0)

  constructor(readonly servicos: ServicosDialogMetronomo) {
    super()
  }

  /** Called while it shows, it closes the dialog. */
  static exibir(servicos: ServicosDialogMetronomo): void {
    // The state is built by the factory passed here, and a new state starts on page 0, whatever
    // page an earlier one was left on.
    void servicos.dialogs.exibirDialog(true, KEY, {
      getWidgetBuilder: construirDialog(DialogMetronomoPerfWidget, () => new DialogMetronomoPerfState(servicos)),
    })
  }

  fechar(): void {
    void this.servicos.dialogs.exibirDialog(false, KEY)
  }

  onTapIniciarParar(): void {
    const { metronomo } = this.servicos
    // Read before the call below, which may change it: whether the dialog closes depends on what
    // was sounding at the tap. A stop closes it, a start leaves it open for further settings.
    const isTocando = metronomo.looperMetronomo.vnIsExecutando.peek()
    void metronomo.iniciarMetronomo(!isTocando)
    if (isTocando) this.fechar()
  }

  onTapMixer(): void {
    this.fechar()
    this.servicos.abrirMixer()
  }
}

function DialogMetronomoPerfWidget({ state }: { state: DialogMetronomoPerfState }) {
  // Both functions are called without their object, so an implementation mustn't rely on `this`.
  const { getAncora, getAlturaAcimaTeclas } = state.servicos
  const { altura } = vnTamanhoTela.value
  // Title, back button and visible page all follow from this one read, so they can't disagree.
  // Writing the signal is enough to change page.
  const pagina = state.vnPagina.value
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={pagina === 0 ? Strings.titDialogMetronomo : Strings.titPageEfeitoSonoroDialogMetronomo}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700, fontFamily: 'FonteGeralPianoKorvel' }}
      alturaTit={isTela7Mais() ? 50 : 30}
      size={{ width: Dimens.larguraDialogMetronomoV2, height: isTela7Mais() ? 540 : altura }}
      kWidgetAncora={getAncora()}
      inferirLadoAncorado
      exibirArrow
      isDialogEncobreBannerPC
      bloquearToquesFora={false}
      regiaoToqueFechar={{ height: getAlturaAcimaTeclas() }}
      customBorderRadius={30}
      exibirBtnVoltar={pagina === 1}
      paddingBtnVoltar={{ top: -8 }}
      onTapBtnVoltar={() => {
        state.vnPagina.value = 0
      }}
    >
      <FadeIndexedStackV2
        index={pagina}
        pages={[() => <PageInicialDialogMetronomo state={state} />, () => <PageEfeitoSonoro state={state} />]}
      />
    </DialogAncoradaWidget>
  )
}

function PageInicialDialogMetronomo({ state }: { state: DialogMetronomoPerfState }) {
  const { metronomo } = state.servicos
  // These are the signals, not their numbers; reading `.value` below makes this page redraw when
  // they change. The index of the sounding click is passed on unread instead, because reading it
  // here would redraw the whole page with each click.
  const { tempo, subdivisao } = metronomo
  const altura = isTela7Mais() ? 62 : 46
  // The lower limit of 1 matches what the metronome accepts when it reads its saved settings; the
  // upper limits differ and are given at each picker.
  const picker = { alturaTile: altura, larguraPicker: LARGURA_PICKER, min: 1, pixelsPorUnidade: 14, isDelayMode: true }
  return (
    <FadingEdgeScrollView forcarSkip={isLowBudgetPerf()} gradientFractionOnEnd={0.16} style={{ height: '100%' }}>
      <div class="dialog-metronomo">
        <BotaoIniciarParar state={state} />
        <BolinhasCompasso tempo={tempo.value} subdivisao={subdivisao.value} vnClique={metronomo.indexBolinha} />
        <ListTileVelocidadeAndamentoWidget alturaTile={altura} larguraPicker={LARGURA_PICKER} />
        <h3>{Strings.labelSessaoCompassoDAB}</h3>
        <ListTileNumberPickerWidget
          {...picker}
          txtPrincipal={Strings.titListTileTempo}
          txtDescricao={Strings.descListTileTempo}
          value={tempo.value}
          max={MAX_TEMPOS}
          onChanged={valor => {
            // While the picker moves, just the signal changes, so number and dots follow at once.
            // Going from 4 to 7 may pass 5 and 6 here, but saving and reloading the loopers happen
            // once, in `setTempo(7)` when the movement ends.
            tempo.value = valor
          }}
          onFimMovimento={() => void metronomo.setTempo(tempo.peek())}
        />
        <ListTileNumberPickerWidget
          {...picker}
          txtPrincipal={Strings.titListTileSubdivisao}
          txtDescricao={Strings.descListTileSubdivisao}
          value={subdivisao.value}
          max={MAX_SUBDIVISOES}
          onChanged={valor => {
            // Works like the beats above. It multiplies the clicks: 4 beats with a subdivision of
            // 3 make 12 in a bar.
            subdivisao.value = valor
          }}
          onFimMovimento={() => void metronomo.setSubdivisao(subdivisao.peek())}
        />
        <ListTileVKWidget
          tit={Strings.titPageEfeitoSonoroDialogMetronomo}
          fontSize={Dimens.tamFonteEstiloVel}
          fontWeight={600}
          height={altura}
          icnsDir={[
            new IconHolder(null, { widget: <span class="dialog-metronomo__som">{metronomo.vnEfeitoSonoroAtual.value.nomeUI}</span> }),
            new IconHolder('arrow-forward', { icnSize: 20, icnColor: COR_SECUNDARIA, icnSizeContainer: { width: 32, height: 32 } }),
          ]}
          onTapTile={() => {
            state.vnPagina.value = 1
          }}
        />
        <TileVolume state={state} />
      </div>
    </FadingEdgeScrollView>
  )
}

function BotaoIniciarParar({ state }: { state: DialogMetronomoPerfState }) {
  // Read in a component of its own, so a start or stop redraws the button and not the page around
  // it.
  const isTocando = state.servicos.metronomo.looperMetronomo.vnIsExecutando.value
  return (
    <ScaleClicavelWidget
      class={`dialog-metronomo__iniciar${isTocando ? ' dialog-metronomo__iniciar--parar' : ''}`}
      escalaPressionado={0.97}
      msTrava={0}
      onTap={() => state.onTapIniciarParar()}
    >
      {isTocando ? Strings.btnPararGeralDialog : Strings.labelIniciar}
    </ScaleClicavelWidget>
  )
}

/**
 * Dragging changes the sound without saving; letting go saves the volume once. The pan isn't
 * passed and so keeps its saved value. The slider ends at 1: a volume of 1.4 is shown as 1 and
 * stays 1.4 until the slider is moved.
 */
function TileVolume({ state }: { state: DialogMetronomoPerfState }) {
  const { metronomo } = state.servicos
  return (
    <ListTileVKWidget
      tit={Strings.tileVolumeDialogMetronomo}
      fontSize={Dimens.tamFonteEstiloVel}
      fontWeight={600}
      height={Dimens.alturaTileSliderBlurredDialog}
      addSlider
      sliderMin={0}
      sliderMax={1}
      sliderInitialValue={Math.min(1, metronomo.looperMetronomo.vnVolume.value)}
      onSliderChanged={volume => metronomo.setVolume(volume, { salvarPrefs: false })}
      onSliderChangeEnd={volume => metronomo.setVolume(volume)}
      icnsDir={[new IconHolder('mixer', { onPressed: () => state.onTapMixer(), rotulo: Strings.titDialogAudioMixer })]}
    />
  )
}

function PageEfeitoSonoro({ state }: { state: DialogMetronomoPerfState }) {
  const { metronomo } = state.servicos
  const lista = useRef<HTMLDivElement>(null)
  // Runs once, after the list is in place and before it is painted, so the page opens with the
  // current sound in the middle. It finds the tile by its pressed attribute; without a match the
  // list stays at the top. Later choices don't scroll it.
  useLayoutEffect(() => lista.current?.querySelector('[aria-pressed=true]')?.scrollIntoView({ block: 'center' }), [])
  return (
    <FadingEdgeScrollView forcarSkip={isLowBudgetPerf()} gradientFractionOnEnd={0.16} style={{ height: '100%' }}>
      <div ref={lista}>
        {metronomo.efeitosSonoros.map((efeito, i) => {
          // Compares by identity, which holds because the current sound is one of the objects in
          // this list. The tick moves when the new sound has loaded, not at the tap, and stays put
          // if loading fails.
          const isAtual = efeito === metronomo.vnEfeitoSonoroAtual.value
          return (
            <ListTileVKWidget
              key={efeito.tipo}
              tit={efeito.nomeUI}
              isPressed={isAtual}
              icnsEsq={[new IconHolder('equalizer', { icnColor: COR_SECUNDARIA })]}
              icnsDir={isAtual ? [new IconHolder('check')] : []}
              addDividerBottom={i < metronomo.efeitosSonoros.length - 1}
              onTapTile={() => void metronomo.setEfeitoSonoro(efeito)}
            />
          )
        })}
      </div>
    </FadingEdgeScrollView>
  )
}
