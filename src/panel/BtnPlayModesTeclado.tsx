/*
 * Draws the button that opens the choice of keyboard layouts, using the mark of the layout now in
 * use. The table turns the play mode into a mark's name, and the button reads the mode's signal
 * while drawing, so a change of layout swaps the mark.
 */
import { useContext } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { TipoModoPlay } from '../sound/TipoModoPlay'
import { Strings } from '../texts/Strings'
import { BotaoPCWidget, COR_MARCA_DESABILITADA } from './BotaoPC'
import { MarcaPC } from './MarcaPC'
import type { NomeMarca } from './marcas/marcas'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

/**
 * The Record type demands a mark for each TipoModoPlay, so a mode added there doesn't compile
 * until it has an entry here.
 */
export const MARCAS_MODOS_PLAY: Readonly<Record<TipoModoPlay, NomeMarca>> = {
  MODO_1_ROW_TECLAS: 'btnPCPlayModes_1RowTeclado',
  MODO_1_ROW_ACODES: 'btnPCPlayModes_1RowAcordes',
  MODO_2_ROWS_TECLA_TECLA: 'btnPCPlayModes_2RowsTecladoCimaBaixo2',
  MODO_2_ROWS_TECLA_TECLA_SYDE_BY_SYDE: 'btnPCPlayModes_TecladoSideBySide2',
  MODO_2_ROWS_ACORDESCIMA_TECLASBAIXO: 'btnPCPlayModes_2RowsTeclasBaixoAcordesCima',
  MODO_2_ROWS_ACORDESBAIXO_TECLASCIMA: 'btnPCPlayModes_2RowsTeclasCimaAcordesBaixo',
}

/** Shows the keyboard's present layout and leads to the others. */
export function BtnPlayModesTecladoWidget({ painel }: { painel: PainelCentral2State }) {
  const attrs = painel.btnModosPlayTecladoAttrs
  const pintor = useContext(PintorPainelContext).value
  // Shared by the mark and the text below it, so both grey out together when the button is
  // disabled.
  const cor = attrs.vnIsTouchEnabled.value ? pintor.corMarca : COR_MARCA_DESABILITADA
  // The mark is square: 30 on large screens, 22 on others.
  const lado = isTela7Mais() ? 30 : 22
  return (
    <BotaoPCWidget botaoPCAttrs={attrs}>
      <span class="botao-pc__coluna">
        <MarcaPC
          class="botao-pc__marca-livre"
          nome={MARCAS_MODOS_PLAY[painel.ambiente.layout.vnModoPlay.value]}
          cor={cor}
          style={{ width: lado, height: lado }}
        />
        <span class="botao-pc__texto" style={{ color: corParaCss(cor), fontSize: isTela7Mais() ? 11 : 8 }}>
          {Strings.labelModos.toUpperCase()}
        </span>
      </span>
    </BotaoPCWidget>
  )
}
