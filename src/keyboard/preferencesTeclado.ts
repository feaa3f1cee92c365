import { DimensPrefsDefaults } from '../foundation/DimensPrefsDefaults'
import { Preference } from '../foundation/Preference'
import { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { TecladoPianoPreferencesHolder } from './PreferencesHolder'

/**
 * The settings of one piano keyboard. Volume and pan belong to the instrument region that it sounds. A second keyboard keeps its
 * own size and place, one for the left half and one for the upper row: moving it must not move the main one at the next start.
 */
export function criarPreferencesTeclado(regiao: RegiaoRegistro, isEsquerdoSideBySide: boolean): TecladoPianoPreferencesHolder {
  const sufixo = isEsquerdoSideBySide ? '_SECUNDARIO' : RegiaoRegistro.isTecladoSecundario(regiao) ? '_SECUNDARIO_CIMA' : ''
  return {
    prefExibirNotas: new Preference('KEY_EXIBIR_NOTAS_TECLADO', true),
    prefExibirOitavaNotas: new Preference('KEY_EXIBIR_OITAVAS_NAS_NOTAS_TECLADO', false),
    prefRealcarBotoesPress: new Preference('KEY_REALCAR_BOTOES_TECLADO', true),
    prefCorRealce: new Preference('KEY_COR_REALCE_PRESS_TECLADO', 0xff208fef),
    prefExibirBaloes: new Preference('KEY_EXIBIR_BALOES_TECLADO', false),
    prefSustain: new Preference('KEY_SUSTAIN_TECLADO', DimensPrefsDefaults.sustainTecladoDefault),
    prefTipoVibracao: new Preference('KEY_TIPOVIBRACAO_TECLADO', 0),
    prefTipoNotacao: new Preference('KEY_NOTACAO_EXIBIR_NOTAS_TECLADO', 'C' as string),
    prefVolume: new Preference(`KEY_VOLUME_TECLADO_${regiao}`, DimensPrefsDefaults.volumeTecladoDefault),
    prefPan: new Preference(`KEY_PAN_TECLADO_${regiao}`, 0),
    prefLarguraTeclaBranca: new Preference(`KEY_LARGURA_TECLA_BRANCA${sufixo}`, DimensPrefsDefaults.larguraTeclaBranca),
    prefPorcentagemLarguraTeclaPreta: new Preference('KEY_PORC_LARGURA_TECLA_PRETA', DimensPrefsDefaults.porcentagemLarguraTeclaPreta),
    prefPorcentagemAlturaTeclaPreta: new Preference('KEY_PORC_ALTURA_TECLA_PRETA', DimensPrefsDefaults.porcentagemAlturaTeclaPreta),
    prefPosXInicial: new Preference(`KEY_POS_X_INI_TECLADO${sufixo}`, DimensPrefsDefaults.posXInicialTeclado),
    prefAreaTeclaPretaExpandida: new Preference('KEY_AREA_TECLA_PRETA_EXPANDIDA', false),
  }
}
