/*
 * Wraps the general list tile in the look shared by the lesson buttons. Callers pass a limited set
 * of the tile's options, and the rest is fixed here. Where an option is left out, its default
 * often depends on whether the button is chosen.
 */
import { ListTileVKWidget, type OpcoesListTileVK } from '../../ui/ListTileVK'

const DOURADO = 0xffb98a2c
const MARROM = 0xff4a300a
const BRONZE = 0x66c9a15a
const QUASE_TRANSPARENTE = 0x0affffff

/**
 * onTapTile isn't among the accepted options, because the component sets it itself.
 */
export interface BtnEstiloLicoesProps
  extends Pick<
    OpcoesListTileVK,
    | 'tit'
    | 'titFontHeight'
    | 'btnFillColor'
    | 'btnBorderColor'
    | 'icnsEsq'
    | 'icnsDir'
    | 'titMaxLines'
    | 'height'
    | 'width'
    | 'paddingTile'
    | 'widthWrapContent'
    | 'forcarIcnsJuntosAoTit'
    | 'usarScaleAnimAoInvesDeRipple'
    | 'msTimerEvitarDuploClique'
    | 'titStrokeColor'
    | 'titColor'
    | 'titStrokeWidth'
    | 'fontSize'
    | 'fontWeight'
    | 'titLetterSpacing'
    | 'rotulo'
  > {
  /**
   * Picks defaults only: a colour, weight or outline given by the caller wins. The difficulty
   * button relies on this, being chosen at all times yet bringing its own fill.
   */
  isSelecionado?: boolean
  /**
   * Turns soft wrapping off and limits the title to one line, though an explicit titMaxLines still
   * overrides the limit.
   */
  isLinhaUnica?: boolean
  /** Receives the button, which can be a dialog's anchor. */
  onTap?: OpcoesListTileVK['onTapTileComParamDebug']
}

/**
 * Fills onTapTile while the caller's handler goes to onTapTileComParamDebug, the one that passes
 * the button along. The two are set together, and both are null when there is no onTap.
 */
const semAcao = () => undefined

/** The pill of every lesson screen: golden when it is chosen, an outline otherwise. */
export function BtnEstiloLicoesWidget({ isSelecionado = false, isLinhaUnica = false, onTap, ...opcoes }: BtnEstiloLicoesProps) {
  // Also used as the corner radius, so the ends stay round at other heights. The options are
  // spread on the tile first and the computed props follow, so an option passed as undefined still
  // gets its default. widthWrapContent beats any width given.
  const altura = opcoes.height ?? 40
  // An empty array counts as no icons, which matters because the difficulty button passes one for
  // an open level.
  const comIcones = !!(opcoes.icnsEsq?.length || opcoes.icnsDir?.length)
  return (
    <ListTileVKWidget
      {...opcoes}
      height={altura}
      width={opcoes.widthWrapContent ? null : (opcoes.width ?? 130)}
      fontSize={opcoes.fontSize ?? 18}
      fontWeight={opcoes.fontWeight ?? (isSelecionado ? 900 : 700)}
      fontFamily="FonteGeralPianoKorvel"
      titTextAlign="center"
      titCrossAxisAlignment="center"
      titMaxLines={opcoes.titMaxLines ?? (isLinhaUnica ? 1 : null)}
      titSoftWrap={isLinhaUnica ? false : null}
      titColor={opcoes.titColor ?? (isSelecionado ? 0xfff4efe4 : null)}
      titStrokeColor={opcoes.titStrokeColor ?? (isSelecionado ? MARROM : null)}
      titStrokeWidth={opcoes.titStrokeWidth ?? (isSelecionado ? 1 : null)}
      titLetterSpacing={opcoes.titLetterSpacing ?? (isSelecionado ? 1 : null)}
      setAparenciaRoundedBtn
      borderRaidusAparenciaRounded={altura}
      btnFillColor={opcoes.btnFillColor ?? (isSelecionado ? DOURADO : QUASE_TRANSPARENTE)}
      btnBorderColor={opcoes.btnBorderColor ?? (isSelecionado ? MARROM : BRONZE)}
      paddingTile={opcoes.paddingTile ?? 0}
      paddingIcnToTit={comIcones ? 0 : null}
      onTapTile={onTap ? semAcao : null}
      onTapTileComParamDebug={onTap ?? null}
    />
  )
}
