/*
 * Draws the mixer dialog: reverb, echo and equalizer in the upper row, one volume strip per
 * channel in the lower one. Current values go down to the slots as initial values. Changes come
 * back through callbacks, to the effect objects for knobs and switches and to the dialog's state
 * for the channels, with the drag phase passed along. The widgets here keep no state of their own.
 */
import './DialogMixerPerf.css'
import { Fragment } from 'preact'
import { isTela7Mais, temNotch } from '../../foundation/dispositivo'
import { vnTamanhoTela } from '../../foundation/vnTamanhoTela'
import { Strings } from '../../texts/Strings'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { DividerHorizontalDialogAncoradaWidget, DividerVert } from '../../ui/DividersDialog'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import type { CanalMixer } from './CanalMixer'
import { KEY_DIALOG_MIXER as KEY } from './criarAbrirMixer'
import type { DialogMixerPerfState } from './DialogMixerPerfState'
import type { EfeitoDoMixer } from './EfeitoDoMixer'
import { EqualizadorComTabsWidget } from './EqualizadorComTabs'
import type { KnobHolder } from './KnobHolder'
import { PresetHolder } from './PresetHolder'
import { PRESETS_REVERB } from './presetsReverb'
import { SlotEfeitosKnosESliderWidget } from './SlotEfeitosKnosESlider'

const SIZE_CAPA = { width: 36, height: 16 }

export function DialogMixerPerfWidget({ state }: { state: DialogMixerPerfState }) {
  const { servicos } = state
  const { largura, altura } = vnTamanhoTela.value
  // Without the service, or without a banner, this is 0 and the dialog keeps its full height.
  const banner = servicos.getAlturaBannerApresentacao?.() ?? 0
  // Used twice: as the padding of the dialog and, negated, as the inset of the plate behind the
  // content, so that the plate reaches over the padding. Changing one without the other would
  // leave a gap or an overhang.
  const [lado, emCima] = isTela7Mais() ? [16, 10] : [10, 7]
  // With a height of 400 and a banner of 50, a small screen gets a dialog 350 high. The anchor is
  // then 200 - 25 + 50 = 225, the middle of the space below the banner.
  const alturaDialog = (isTela7Mais() ? 420 : altura) - banner
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      titulo={Strings.labelEfeitos}
      titTextStyle={{ color: 0xffe6e6e6, fontSize: 18, fontWeight: 700 }}
      alturaTit={32}
      titMainAxisAlignment="center"
      size={{ width: isTela7Mais() ? 600 : 494, height: alturaDialog }}
      posAbsAncora={{ x: largura + 15 - (temNotch() ? 20 : 0), y: banner ? altura / 2 - (altura - alturaDialog) / 2 + banner : 0 }}
      ladoAncoradoDialog={TipoLadoDialog.DIR}
      exibirArrow={false}
      customBorderRadius={30}
      paddingDialog={{ left: lado, top: emCima, right: lado, bottom: emCima }}
      corGlowOutsideDialog={0x98000000}
      msAnim={200}
      bloquearToquesFora={false}
      regiaoToqueFechar={servicos.layout.getRegiaoToqueOutsidePlateOuVessa()}
      isDialogEncobreBannerPC
      permitirLowBudgetOtimizacoes
      widgetExtra={servicos.abrirAvancado && <BotaoAvancado state={state} />}
    >
      <div class="mixer">
        <div class="mixer__chapa" style={{ inset: `${-emCima}px ${-lado}px` }} />
        <div class="mixer__efeitos">
          <FaixaReverb efeito={state.reverb} />
          <DividerVert />
          <FaixaEco efeito={state.eco} />
          <DividerVert />
          <Equalizador state={state} />
        </div>
        <DividerHorizontalDialogAncoradaWidget margin={{ left: 16, right: 16, top: isTela7Mais() ? 4 : 1 }} />
        <header class="mixer__volumes">
          <h3>{Strings.labelVolumes}</h3>
          <BotaoRestaurar state={state} />
        </header>
        <div class="mixer__canais">
          {state.canais.map((canal, i) => (
            <Fragment key={canal.id}>
              {i > 0 && <DividerVert />}
              <FaixaCanal state={state} canal={canal} />
            </Fragment>
          ))}
        </div>
      </div>
    </DialogAncoradaWidget>
  )
}

/**
 * Drawn only where the services offer abrirAvancado, because the dialog has no use for the button
 * otherwise.
 */
function BotaoAvancado({ state }: { state: DialogMixerPerfState }) {
  return (
    <div class="mixer__avancado">
      <ListTileVKWidget
        tit={Strings.labelAvancado}
        fontSize={14}
        height={26}
        widthWrapContent
        paddingTile={{ left: 12, right: 12 }}
        setAparenciaRoundedBtn
        onTapTile={() => state.onTapAvancado()}
      />
    </div>
  )
}

/**
 * Sits in the header of the volumes but leaves the work to the state, which knows the channels.
 */
function BotaoRestaurar({ state }: { state: DialogMixerPerfState }) {
  return (
    <ListTileVKWidget
      tit={Strings.labelRestaurar}
      fontSize={12}
      height={20}
      titFontHeight={1}
      widthWrapContent
      paddingTile={{ left: 10, right: 10 }}
      setAparenciaRoundedBtn
      onTapTile={() => state.restaurar()}
    />
  )
}

function FaixaReverb({ efeito }: { efeito: EfeitoDoMixer }) {
  // Made anew on each render and started from the preset that the effect holds at that time.
  const presets = new PresetHolder(PRESETS_REVERB, preset => efeito.escolherPreset(preset), { idPresetInitial: efeito.getTexto('preset') })
  return <FaixaEfeito efeito={efeito} presets={presets} knobs={[knob(efeito, 'wetDryMix', Strings.labelIntensidadeLevel, 50)]} />
}

function FaixaEco({ efeito }: { efeito: EfeitoDoMixer }) {
  // The last argument is the default handed to getNumero: 50 for the level, 0.35 for the delay
  // time.
  const knobs = [knob(efeito, 'wetDryMix', Strings.labelIntensidadeLevel, 50), knob(efeito, 'delayTime', Strings.labelDelayTime, 0.35)]
  return <FaixaEfeito efeito={efeito} knobs={knobs} />
}

/**
 * Ties one parameter of an effect to a knob. The range comes from the effect, and the name of the
 * parameter is bound here, so the knob itself only reports phase and value.
 */
function knob(efeito: EfeitoDoMixer, param: string, nome: string, padrao: number): KnobHolder {
  return {
    nome,
    valorInicial: efeito.getNumero(param, padrao),
    minMax: efeito.getMinMax(param),
    onChanged: (fase, valor) => efeito.onKnob(param, fase, valor),
  }
}

/**
 * Shared by reverb and echo. Echo passes no presets, so lPresetHolders stays undefined for it. The
 * fader is turned off, as an effect is set by knobs and a switch.
 */
function FaixaEfeito({ efeito, knobs, presets }: { efeito: EfeitoDoMixer; knobs: readonly KnobHolder[]; presets?: PresetHolder }) {
  return (
    <SlotEfeitosKnosESliderWidget
      titulo={efeito.nomeUI.toUpperCase()}
      tamFonteTitulo={12}
      isTituloEmCima
      largura={87}
      exibirSlider={false}
      isAtivoInicial={efeito.isAtivo}
      onAlterarAtivo={isAtivo => efeito.setAtivo(isAtivo)}
      lKnobs={knobs}
      lPresetHolders={presets && [presets]}
      larguraTilePresets={78.3}
      sizeDialogPresets={{ width: 220, height: 240 }}
    />
  )
}

function Equalizador({ state }: { state: DialogMixerPerfState }) {
  const { audio } = state.servicos
  // The player of the keys always has a tab. The one for the loops is added only when the state
  // says that there are loops, and it stays second.
  const abas = [{ titulo: Strings.labelTeclasUsoGeral.toUpperCase(), soundPlayer: audio.soundBank.soundPlayerVK }]
  if (state.temLoops) abas.push({ titulo: Strings.labelLoops1.toUpperCase(), soundPlayer: audio.soundPlayerFX })
  // The arrow function keeps audio as the receiver of the call; passing the bare method would lose
  // it.
  return <EqualizadorComTabsWidget tamFonteTitulo={12} lAbas={abas} salvarPrefsAudioFx={efeito => audio.salvarPrefsAudioFx(efeito)} />
}

function FaixaCanal({ state, canal }: { state: DialogMixerPerfState; canal: CanalMixer }) {
  // A snapshot for the first display: CanalRitmo and CanalSuperficie read with peek(), so a later
  // change of volume does not redraw this strip by itself. The slot is therefore also given a key
  // from the state, by channel id.
  const { volume, pan } = canal.get()
  return (
    <SlotEfeitosKnosESliderWidget
      chave={state.getSlot(canal.id)}
      tituloEstilizado={canal.titulo}
      tamFonteTitulo={12}
      isTituloEmCima
      largura={150}
      exibirSlider
      sizeThumb={SIZE_CAPA}
      volumeInicial={volume}
      panInicial={pan}
      volMinMax={canal.volMinMax}
      limiarAlerta={canal.limiarAlerta}
      exibirKnobPan
      exibirLetrasEsqDir
      onAlterarVolumePan={(fase, v, p) => state.onAlterarCanal(canal, fase, { volume: v, pan: p })}
    />
  )
}
