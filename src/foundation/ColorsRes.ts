import { comOpacidade, grey, PRETO } from './cores'
import { lerNumero } from './criarTabela'

/** Colours that many views share. */
export const ColorsRes = {
  get: lerNumero,
  /** Shade behind the loading dialog. */
  corBgOutsideDialogBlurred: comOpacidade(PRETO, 0.2),
  glowBrancoDialogBlurred: 0x33ffffff,
  /** Glow behind the icon of a panel function that is on. */
  corGlowIcnBtnPCFuncaoAtivaPianoKorvel: 0x78ff5252,
  listTileVKPressed: 0x33ffffff,
  corBtnsAparenciaDialogBlurred: comOpacidade(PRETO, 0.15),
  corDividerDialogBlurred: grey(70),
  corTextoExibirNotasClaro: grey(230),
  corTextoExibirNotasEscuro: grey(52),
  corOverlayBotaoPressedDark: comOpacidade(PRETO, 0.2),
} as const
