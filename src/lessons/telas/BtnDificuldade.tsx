/*
 * Presents a difficulty level as a lesson pill, coloured by the level and marked when it is still
 * closed for the given kind of lesson. Whether it is open comes from the user's progress at each
 * render and decides the shade, the padding and the padlock together.
 */
import { darkenV2 } from '../../foundation/cores'
import { IconHolder } from '../../ui/IconHolder'
import { TipoDificuldade } from '../motor/TipoDificuldade'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { type BtnEstiloLicoesProps, BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { useTelas } from './ServicosTelas'

/**
 * onTap is handed on for a closed level too, so the caller decides what a tap on it does. Without
 * onTap the scale animation is off.
 */
export interface BtnDificuldadeProps extends Pick<BtnEstiloLicoesProps, 'onTap'> {
  dificuldade: TipoDificuldade
  modalidade: TipoModalidadeAprender
  width?: number
}

/** A level in its colour, with a padlock while it is closed. */
export function BtnDificuldadeWidget({ dificuldade, modalidade, width = 144, onTap }: BtnDificuldadeProps) {
  const isLiberada = useTelas().licoes.progressoUsuario.checkIsDificuldadeLiberada(dificuldade, modalidade)
  // A closed level is darkened by 0.42 instead of 0.18. The title's outline starts from this
  // darkened colour, not from the level's own, so it follows the fill in both cases.
  const cor = darkenV2(TipoDificuldade.getCor(dificuldade), isLiberada ? 0.18 : 0.42)
  return (
    <BtnEstiloLicoesWidget
      tit={TipoDificuldade.getNomeUI(dificuldade).toUpperCase()}
      isSelecionado
      isLinhaUnica
      fontSize={16}
      height={36}
      width={width}
      btnFillColor={cor}
      btnBorderColor={0x40ffffff}
      titStrokeColor={darkenV2(cor, 0.5)}
      forcarIcnsJuntosAoTit={!isLiberada}
      paddingTile={isLiberada ? { left: 12, right: 10 } : { left: 2, right: 12 }}
      icnsEsq={isLiberada ? [] : [new IconHolder('lock', { icnSize: 19, icnSizeContainer: { width: 30, height: 34 } })]}
      usarScaleAnimAoInvesDeRipple={!!onTap}
      onTap={onTap}
    />
  )
}
