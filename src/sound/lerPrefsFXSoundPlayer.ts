import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { IdEfeito, ParamsEfeito } from '../platform/sampler/AudioFXHolder'
import type { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'

/** Takes the player's stored effects over and answers those that are on. Distortion has no control, so it never starts on. */
export function lerPrefsFXSoundPlayer(player: SoundPlayerVK): Partial<Record<IdEfeito, ParamsEfeito>> {
  const ativos: Partial<Record<IdEfeito, ParamsEfeito>> = {}
  for (const [id, efeito] of player.mapAudioFX) {
    const guardado = GerenciadorPreferences.prefs?.getString(efeito.getKeyPref())
    if (guardado != null) efeito.parseLoadPrefs(guardado)
    if (efeito.isAtivo && id !== 'DISTORTION') ativos[id] = efeito.toDictParamsChannel()
  }
  return ativos
}
