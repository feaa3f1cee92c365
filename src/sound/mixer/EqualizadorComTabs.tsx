/*
 * Shows the equaliser of one sampler at a time, with tabs to choose the sampler and a tile to
 * choose a preset. The state holds the chosen tab and a key to the mounted equaliser, through
 * which presets are applied. The effect record is plain data that signals can't watch, so a
 * revision counter is raised after changes to make the preset tile read it again.
 */
import './EqualizadorComTabs.css'
import { signal } from '@preact/signals'
import type { AudioFXHolder } from '../../platform/sampler/AudioFXHolder'
import { Strings } from '../../texts/Strings'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { COR_CLARA } from '../../ui/estilos'
import { ListTileRadioGroupBlurredWidget } from '../../ui/ListTileRadioGroupBlurred'
import { useEstado } from '../../ui/useEstado'
import { EqualizadorWidget } from './Equalizador'
import type { EqualizadorState, PlayerComEfeitos } from './EqualizadorState'
import { PresetHolder } from './PresetHolder'
import { PRESETS_EQUALIZADOR } from './presetsEqualizador'
import { TileEscolherPresetsWidget } from './TileEscolherPresets'

export interface AbaEqualizador {
  readonly titulo: string
  readonly soundPlayer: PlayerComEfeitos
}

interface Propriedades {
  lAbas: readonly AbaEqualizador[]
  tamFonteTitulo: number
  salvarPrefsAudioFx: (efeito: AudioFXHolder) => void
}

export class EqualizadorComTabsState {
  readonly vnIdxAba = signal(0)
  /** Counts the changes that the presets' tile can't see by itself. */
  readonly vnRevisao = signal(0)
  readonly kEqualizador = new ChaveEstado<EqualizadorState>('kEqualizador')
  /**
   * aplicarPreset writes the preset's name into the record before its first await, so the counter
   * can be raised right after the call without waiting for the player. With no equaliser mounted,
   * nothing is applied.
   */
  readonly presetHolder = new PresetHolder(PRESETS_EQUALIZADOR, preset => {
    this.kEqualizador.currentState?.aplicarPreset(preset).catch(erro => console.error('The equaliser did not take the preset', erro))
    this.vnRevisao.value++
  })

  constructor(public widget: Propriedades) {}

  /**
   * An index beyond the list falls back to the first tab; the result is undefined just for an
   * empty list.
   */
  get abaAtual(): AbaEqualizador | undefined {
    return this.widget.lAbas[this.vnIdxAba.value] ?? this.widget.lAbas[0]
  }

  /** −1 when the bands were set by hand. */
  readonly getIdxPreset = (): number => {
    // Read for the subscription alone. Without this line the tile would keep showing the old
    // preset after a band is dragged.
    this.vnRevisao.value
    const id = this.abaAtual?.soundPlayer.mapAudioFX.get('EQ')?.params.get('preset')?.value
    return PRESETS_EQUALIZADOR.findIndex(p => p.idPreset === id)
  }
}

/** The equaliser of one sampler instance at a time. */
export function EqualizadorComTabsWidget(props: Propriedades) {
  const state = useEstado(() => new EqualizadorComTabsState(props))
  state.widget = props
  const { abaAtual } = state
  // This return has to stay below useEstado, since hooks must run in the same order at every
  // render.
  if (!abaAtual) return null
  // Both the presets and the equaliser are keyed by the tab's title, so a change of tab builds
  // them anew for the other sampler. Titles must differ, or two tabs would share one equaliser
  // state.
  return (
    <section class="equalizador-tabs">
      <header>
        <h3 style={{ fontSize: props.tamFonteTitulo }}>{Strings.labelEqualizador.toUpperCase()}</h3>
        {props.lAbas.length > 1 && <Abas state={state} />}
      </header>
      <Presets key={abaAtual.titulo} state={state} />
      <div key={abaAtual.titulo} class="equalizador-tabs__aba">
        <EqualizadorWidget
          chave={state.kEqualizador}
          soundPlayer={abaAtual.soundPlayer}
          salvarPrefsAudioFx={props.salvarPrefsAudioFx}
          onChanged={fase => {
            // The start of a drag already marks the gains as custom, so the moves in between, with
            // phase null, needn't refresh the tile.
            if (fase !== null) state.vnRevisao.value++
          }}
        />
      </div>
    </section>
  )
}

/**
 * The group is 112 wide and each button 56, which gives room for two tabs side by side.
 */
function Abas({ state }: { state: EqualizadorComTabsState }) {
  return (
    <div class="equalizador-tabs__abas">
      <ListTileRadioGroupBlurredWidget
        btns={state.widget.lAbas.map(({ titulo }) => ({
          tit: titulo,
          isBold: false,
          onTap: (_anterior, tocado) => {
            state.vnIdxAba.value = tocado
          },
        }))}
        idxAtual={state.vnIdxAba.value}
        height={24}
        width={112}
        alturaBtns={24}
        larguraBtns={56}
        tamFonteBtns={12}
        marginTitToGroupBtns={0}
      />
    </div>
  )
}

/**
 * getIdxPreset is handed over as a bare function; that works because it is an arrow field and
 * keeps its own state.
 */
function Presets({ state }: { state: EqualizadorComTabsState }) {
  return (
    <div class="equalizador-tabs__presets">
      <TileEscolherPresetsWidget
        exibirLabel
        tamFonteLabel={12}
        presetHolder={state.presetHolder}
        idxInicial={-1}
        getIdxAtual={state.getIdxPreset}
        larguraTile={110}
        altura={24}
        corTexto={COR_CLARA}
        exibirBtnReset
      />
    </div>
  )
}
