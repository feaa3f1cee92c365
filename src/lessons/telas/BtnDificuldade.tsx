import { darkenV2 } from '../../foundation/cores'
import { UtilA } from '../../foundation/UtilA'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import { registroDialogs } from '../../ui/servicosDialogs'
import { TipoDificuldade } from '../motor/TipoDificuldade'
import type { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { DialogDificuldadeState } from './DialogDificuldade'
import { KEY_DIALOG_DIFICULDADE } from './keysDialogsLicoes'
import { useTelas } from './ServicosTelas'

export interface BtnDificuldadeProps {
  dificuldade: TipoDificuldade
  modalidade: TipoModalidadeAprender
  /** Opens the choice, or is one of it. Without a mode the button only shows. */
  modo?: 'ABRIR' | 'ESCOLHER'
  width?: number
}

/** A level in its colour, with a padlock while it is closed. */
export function BtnDificuldadeWidget({ dificuldade, modalidade, modo, width = 124 }: BtnDificuldadeProps) {
  const servicos = useTelas()
  const { preferencias, progressoUsuario } = servicos.licoes
  const isLiberada = progressoUsuario.checkIsDificuldadeLiberada(dificuldade, modalidade)
  const cor = darkenV2(TipoDificuldade.getCor(dificuldade), isLiberada ? 0.18 : 0.42)
  const escolher = () => {
    if (isLiberada) preferencias.setDificuldade(dificuldade)
    else UtilA.exibirToast2(formatar(Strings.toastEscolheuDificuldadeBloqueada, TipoDificuldade.getNomeUI('INICIANTE')), 4000, 'lock')
    void registroDialogs().exibirDialog(false, KEY_DIALOG_DIFICULDADE)
  }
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
      usarScaleAnimAoInvesDeRipple={!!modo}
      onTap={modo === 'ABRIR' ? ancora => DialogDificuldadeState.exibir(servicos, modalidade, ancora) : modo && escolher}
    />
  )
}
