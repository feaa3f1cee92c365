/*
 * Offers the tempo picker in two dresses, a full tile with title and description and a compact one
 * without. Both take value and callbacks from the same helper, so they show and change one shared
 * tempo signal. While the finger moves, only that signal is written; when the movement ends, or
 * the restore number is tapped, the tempo goes to the services, which apply and store it.
 */
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Cor } from '../foundation/unidades'
import { Strings } from '../texts/Strings'
import type { ChaveEstado } from './ChaveEstado'
import type { Alinhamento, EstiloTexto, Margens } from './estilos'
import { ListTileNumberPickerWidget } from './ListTileNumberPicker'
import type { NumberPickerVKWidgetState } from './NumberPickerVK'
import { exigirServicosAndamento, type ServicosAndamento } from './servicosAndamento'

/** A chosen tempo takes effect: the loops follow, and the setting is kept. */
async function onFinalSetBpm(bpm: number): Promise<void> {
  const s = exigirServicosAndamento()
  // Asked before setBpm, so the answer tells whether loops were playing before the change. A
  // service without this method counts as not playing, and then nothing is stored for the
  // category.
  const tocava = s.isLoopTocando?.() ?? false
  const aplicado = s.setBpm(bpm)
  // Storing does not wait for setBpm to finish, so a later rejection of its promise leaves the
  // category's tempo already saved.
  if (tocava && s.lembrarBpmPorCategoria?.()) s.salvarBpmDaCategoriaAtual?.(bpm)
  await aplicado
}

/**
 * Gives the picker a callback that returns nothing. Since onFinalSetBpm is async, anything thrown
 * inside it, even by the service lookup, ends in this catch and is logged.
 */
const aplicar = (bpm: number): void => {
  onFinalSetBpm(bpm).catch(erro => console.error('The tempo could not be applied', erro))
}

/** The picker itself, the same in both tiles: live while a finger moves, final when it ends. */
function pickerAndamento(s: ServicosAndamento) {
  return {
    value: s.vnBpm.value,
    pixelsPorUnidade: 3,
    isDelayMode: true,
    // Writes the signal only, so a drag through many values does not call setBpm for each one.
    onChanged: (bpm: number) => {
      s.vnBpm.value = bpm
    },
    // The movement's end brings no number here, so the last one written by onChanged is read back;
    // peek does so without subscribing.
    onFimMovimento: () => aplicar(s.vnBpm.peek()),
    onTapNumToRestore: aplicar,
  }
}

export interface ListTileVelocidadeAndamentoProps {
  paddingLeft?: number
  paddingRight?: number
  alturaTile?: number | null
  larguraPicker?: number | null
  addDividerBottom?: boolean
  /** A tempo that the tile offers to restore. */
  numToRestore?: number | null
}

export function ListTileVelocidadeAndamentoWidget(props: ListTileVelocidadeAndamentoProps) {
  return (
    <ListTileNumberPickerWidget
      {...pickerAndamento(exigirServicosAndamento())}
      txtPrincipal={Strings.titListTileVelocidadeAndamento}
      txtDescricao={Strings.descListTileVelocidadeAndamento}
      larguraPicker={props.larguraPicker}
      paddingLeft={props.paddingLeft}
      paddingRight={props.paddingRight}
      alturaTile={props.alturaTile ?? (isTela7Mais() ? Dimens.alturaTileGrande : Dimens.alturaTilePequeno)}
      addDividerBottom={props.addDividerBottom}
      numToRestore={props.numToRestore}
    />
  )
}

export interface ListTileVelocidadeAndamentoCompactProps {
  kNumberPicker?: ChaveEstado<NumberPickerVKWidgetState> | null
  paddingRight?: number
  height?: number | null
  larguraPicker?: number | null
  numToRestore?: number | null
  exibirLabelTempo?: boolean
  textStyleNumBpm?: EstiloTexto | null
  textStyleLabelTopo?: EstiloTexto | null
  textStyleLabelBpm?: (EstiloTexto & { color?: Cor }) | null
  sizeArrows?: number | null
  alignmentArrows?: Alinhamento | null
  alignmentNumBpm?: Alinhamento | null
  customPaddingTile?: Margens | null
  bottomLabelBPM?: number | null
}

/** The tempo without words, for the display and the loops. */
export function ListTileVelocidadeAndamentoCompactWidget({ height, ...estilo }: ListTileVelocidadeAndamentoCompactProps) {
  // The order of the spreads matters: the caller's props come after the shared picker values, and
  // the fixed ones below come last, so paddingLeft stays 0. The height is taken out beforehand
  // because it feeds both the tile and the picker.
  return (
    <ListTileNumberPickerWidget
      {...pickerAndamento(exigirServicosAndamento())}
      {...estilo}
      fontFamlily={estilo.textStyleNumBpm?.fontFamily}
      alturaTile={height}
      alturaPicker={height}
      paddingLeft={0}
      isBPM
      widthWrapContent
    />
  )
}
