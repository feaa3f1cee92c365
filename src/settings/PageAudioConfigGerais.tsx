/*
 * Draws the audio page: a tile for the fade of released notes, one for finger pressure, one for
 * the sustain pedal, and a button that restores all three. Each tile ends in TileSlider, which
 * joins a switch to a slider. A drag runs from MeuSliderWidget through onMudar into
 * PageAudioConfigGeraisState, which changes the sound and its signals; the signals read during
 * rendering then bring the new text and position back here. The flag passed along tells a passing
 * value (false) from the final one (true), and only the final one is saved.
 */
import type { ComponentChild } from 'preact'
import { useState } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { COR_CLARA, COR_SECUNDARIA } from '../ui/estilos'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { type ListTileVKState, ListTileVKWidget } from '../ui/ListTileVK'
import { MeuSliderWidget } from '../ui/MeuSlider'
import type { AjusteDuracao } from './AjusteDuracao'
import { BtnRestaurar } from './BtnRestaurar'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { FAIXA_PRESSAO, PageAudioConfigGeraisState } from './PageAudioConfigGeraisState'

export function PageAudioConfigGeraisWidget({ dialog }: { dialog: DialogConfigGeraisState }) {
  // The initialiser runs once per mounted page. A new state object for each render would throw
  // away the signals and tile keys that the tiles are using.
  const [state] = useState(() => new PageAudioConfigGeraisState(dialog.servicos))
  const pressao = state.vnPressao.value
  // Off is kept as −1 and the slider starts at 0.1, so the sign alone tells on from off.
  const isComPressao = pressao > 0
  const restaurar = () => {
    UtilA.exibirToast2(Strings.msgConfiguracoesRestauradasSucessoDialogConfigGerais, 1000, 'equalizer', {})
    state.onRestore()
  }
  // While pressure is off its value of −1 lies outside FAIXA_PRESSAO, so the slider rests at the
  // lower end, 0.1, and the text reads 'auto'. Switching on sets the factor to 1, which lies
  // inside the range, and the slider moves there.
  return (
    <>
      <TileSustainWidget tit={Strings.tempoFadeOutConfig.replace('%s', '')} icone="waves" ajuste={state.fadeOut} />
      <TileSlider
        chave={state.kTilePressao}
        tit={Strings.volumeControladoPelaPressaoConfig}
        icone="compress"
        ligado={isComPressao}
        onLigar={ligada => state.setPressaoLigada(ligada)}
        legenda={`${Strings.calibracao}: `}
        texto={isComPressao ? UtilA.porcToStr(pressao) : 'auto'}
        faixa={FAIXA_PRESSAO}
        posicao={isComPressao ? pressao : FAIXA_PRESSAO[0]}
        onMudar={(fator, salvar) => state.setPressao(fator, salvar)}
      >
        <span class="ajustes__descricao">{Strings.rotuloSoComPressao}</span>
      </TileSlider>
      <TileSustainWidget tit={Strings.duracaoPedalSustain} icone="timer" ajuste={state.pedal} />
      <BtnRestaurar onTap={restaurar} />
    </>
  )
}

/** A duration: its switch, a few good values and a slider for all others. */
function TileSustainWidget({ tit, icone, ajuste }: { tit: string; icone: NomeIcone; ajuste: AjusteDuracao }) {
  // This is a time in milliseconds, whereas vnPosicao is a place on the slider; the two differ
  // because the scale isn't linear. On a range of 0 to 5000, for example, position 2500 stands for
  // 186 ms.
  const atual = ajuste.vnAtual.value
  // A negative duration means automatic: the text becomes 'auto', and the presets turn grey and
  // lose their tap handler.
  const isAutomatico = atual < 0
  const { faixa, valoresPreset } = ajuste.opcoes
  // A preset is shown pressed only on an exact match: at 70 ms the button 70 is marked, at a
  // dragged 71 ms none is.
  return (
    <TileSlider
      chave={ajuste.kTile}
      tit={tit}
      icone={icone}
      ligado={ajuste.vnLigado.value}
      onLigar={ligado => ajuste.setLigado(ligado)}
      legenda={Strings.usarSustainLinearDuracao}
      texto={isAutomatico ? 'auto' : `${atual} ms`}
      faixa={faixa}
      posicao={ajuste.vnPosicao.value}
      onMudar={(posicao, salvar) => ajuste.arrastar(posicao, salvar)}
    >
      <div class="ajustes__presets">
        <span>{Strings.labelStaccato}</span>
        {valoresPreset.map(valor => (
          <ListTileVKWidget
            key={valor}
            tit={`${valor}`}
            rotulo={`${valor} ms`}
            titColor={isAutomatico ? COR_SECUNDARIA : COR_CLARA}
            fontSize={13}
            setAparenciaRoundedBtn
            isPressed={valor === atual}
            width={isTela7Mais() ? 60 : 50}
            height={30}
            borderRaidusAparenciaRounded={ListTileVKWidget.borderRadiusBtnAparenciaPequena}
            onTapTile={isAutomatico ? null : () => ajuste.escolherPreset(valor)}
          />
        ))}
        <span>{Strings.labelProlongado}</span>
      </div>
    </TileSlider>
  )
}

interface TileSliderProps {
  /**
   * Gives the state object a handle on the tile; onRestore uses the one of the pressure tile to
   * move its switch from code.
   */
  chave: ChaveEstado<ListTileVKState>
  tit: string
  icone: NomeIcone
  ligado: boolean
  onLigar: (ligado: boolean) => void
  legenda: string
  /**
   * The value as the player reads it, already formatted; it serves both as the slider's label and
   * as the output beside it.
   */
  texto: string
  /**
   * Lower and upper end of the slider, in the same unit as posicao.
   */
  faixa: readonly [number, number]
  /**
   * For durations this is the slider position and not the time itself, so it must not be shown to
   * the player as milliseconds.
   */
  posicao: number
  /** Heard while the finger moves, kept when it lets go. */
  onMudar: (posicao: number, salvar: boolean) => void
  children: ComponentChild
}

/** A setting with a switch, and a slider that works while the switch is on. */
function TileSlider({ chave, tit, icone, ligado, onLigar, legenda, texto, faixa, posicao, onMudar, children }: TileSliderProps) {
  // One colour for icon, thumb and active track, so that they dim together when the setting is
  // off.
  const cor = ligado ? COR_CLARA : COR_SECUNDARIA
  return (
    <section class={`ajustes__som${ligado ? '' : ' ajustes__som--desligado'}`}>
      <ListTileVKWidget
        chave={chave}
        tit={tit}
        fontSize={isTela7Mais() ? 17 : 15}
        titFontHeight={1.25}
        height={46}
        icnsEsq={[new IconHolder(icone, { icnColor: cor })]}
        paddingIcnToTit={5}
        addSwitch
        isTapApenasNoSwitch
        initialSwitchValue={ligado}
        onSwitchChanged={onLigar}
      />
      <div class="ajustes__som-corpo">
        {children}
        <div class="ajustes__deslizante">
          <span>{legenda}</span>
          <MeuSliderWidget
            value={posicao}
            min={faixa[0]}
            max={faixa[1]}
            enabled={ligado}
            corThumb={cor}
            corTrackActive={cor}
            label={texto}
            rotulo={tit}
            onChanged={valor => onMudar(valor, false)}
            onChangeEnd={valor => onMudar(valor, true)}
          />
          <output>{texto}</output>
        </div>
      </div>
    </section>
  )
}
