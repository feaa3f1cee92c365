/*
 * Shows the present preset's name on a small button and lets the player pick another from a list
 * dialog. A choice from the list and a tap on the reset button take the same path: the index is
 * remembered, then the holder's onEscolhido receives the preset. The owner may keep the index
 * itself through getIdxAtual, and its answer then decides what is shown.
 */
import './TileEscolherPresets.css'
import { useSignal } from '@preact/signals'
import { corParaCss } from '../../foundation/cores'
import { isTela7Mais } from '../../foundation/dispositivo'
import { getFromMapNomes } from '../../foundation/mapNomes'
import { Strings } from '../../texts/Strings'
import { DialogGenericaListaOpcoesState } from '../../ui/DialogGenericaListaOpcoes'
import type { Cor } from '../../ui/estilos'
import { IconHolder } from '../../ui/IconHolder'
import { type ListTileVKState, ListTileVKWidget } from '../../ui/ListTileVK'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import type { PresetHolder } from './PresetHolder'

interface Propriedades {
  presetHolder: PresetHolder
  /** −1: what is set is none of the presets. */
  idxInicial: number
  /** Asked at every drawing; an answer replaces what the tile remembers. */
  getIdxAtual?: () => number
  exibirLabel?: boolean
  tamFonteLabel?: number
  ladoDialog?: TipoLadoDialog
  sizeDialog?: { readonly width: number; readonly height: number }
  altura?: number
  /** −1: as wide as its text. */
  larguraTile: number
  corTexto: Cor
  fecharAoEscolher?: boolean
  /**
   * Reset takes the preset at index 0, so the list has to begin with the neutral one wherever this
   * is set.
   */
  exibirBtnReset?: boolean
}

/** A small button with the name of the present preset. It opens the list; "Reset" takes the first one at once. */
export function TileEscolherPresetsWidget(props: Propriedades) {
  const { presetHolder, altura, larguraTile, corTexto, exibirLabel = false, fecharAoEscolher = false } = props
  const { lPresets } = presetHolder
  // The initial index counts at the first drawing only; a later change of the prop doesn't move
  // the remembered choice.
  const escolhido = useSignal(props.idxInicial)
  // Falls back only when there is no answer: 0 is a real index, and −1 is kept as "none of them".
  const idxAtual = props.getIdxAtual?.() ?? escolhido.value
  // An index of −1 finds nothing here, and the button then shows labelCustom.
  const atual = lPresets[idxAtual]
  const onTapItem = (indice: number) => {
    const preset = lPresets[indice]
    // An index without a preset, such as a reset on an empty list, changes nothing and tells
    // nobody.
    if (!preset) return
    // Choosing the same preset again leaves the signal as it is, yet onEscolhido is still called
    // and can apply the preset afresh.
    escolhido.value = indice
    presetHolder.onEscolhido(preset)
  }
  // The names keep the order of lPresets, because onTapItem looks the chosen index up in that same
  // list. The tile that was tapped serves as the dialog's anchor.
  const abrirLista = (ancora: ListTileVKState) =>
    DialogGenericaListaOpcoesState.exibir(
      fecharAoEscolher,
      idxAtual,
      lPresets.map(p => getFromMapNomes(p.mapNomesUI)),
      props.ladoDialog ?? TipoLadoDialog.DIR,
      onTapItem,
      isTela7Mais() ? { left: 10, top: 6, right: 10, bottom: 8 } : { left: 6, top: 6, right: 6, bottom: 4 },
      props.sizeDialog ?? { width: 280, height: 360 },
      ancora,
      Strings.labelPresets,
    )
  // Two short lines, where there is room for them.
  const isAlto = (altura ?? 30) >= 30
  // Look shared by both buttons. It is spread first, so the props written after it can override
  // it.
  const botao = {
    setAparenciaRoundedBtn: true,
    height: altura ?? 30,
    titColor: corTexto,
    titFontHeight: 1,
    borderRaidusAparenciaRounded: ListTileVKWidget.borderRadiusBtnAparenciaPequena,
  } as const
  // A larguraTile above 0 is a fixed width and −1 wraps the text; 0 sets neither.
  return (
    <div class="tile-presets" style={{ height: altura ?? 30 }}>
      {exibirLabel && (
        <span style={{ fontSize: props.tamFonteLabel ?? 14, color: corParaCss(corTexto) }}>{Strings.labelPresetsAbreviado}</span>
      )}
      <ListTileVKWidget
        {...botao}
        tit={atual ? getFromMapNomes(atual.mapNomesUI) : Strings.labelCustom}
        fontSize={isAlto ? 11 : 12}
        titMaxLines={isAlto ? 2 : 1}
        titTextAlign="left"
        titCrossAxisAlignment="start"
        titTextOverflow="ellipsis"
        paddingTile={{ left: 8 }}
        width={larguraTile > 0 ? larguraTile : undefined}
        widthWrapContent={larguraTile === -1}
        icnsDir={[new IconHolder('arrow-drop-down', { icnColor: 0xffb4b4b4, icnSize: 20, icnSizeContainer: { width: 22, height: 20 } })]}
        onTapTile={() => {}}
        onTapTileComParamDebug={abrirLista}
      />
      {props.exibirBtnReset && (
        <ListTileVKWidget
          {...botao}
          tit={Strings.btnResetEqDialogMixer}
          fontSize={10}
          titMaxLines={1}
          width={50}
          paddingTile={0}
          onTapTile={() => onTapItem(0)}
        />
      )}
    </div>
  )
}
