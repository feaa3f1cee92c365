/*
 * Declares the settings of each effect with their limits and starting values, and gathers them in
 * a map by effect id. New holders are made on each call, so two sampler instances don't share
 * settings.
 */
import { AudioFXHolder, type IdEfeito } from './AudioFXHolder'
import { AudioFXParamInfo } from './AudioFXParamInfo'

/** A real-valued parameter; the others are whole numbers or texts. */
const real = (nome: string, min: number, max: number, def: number) => new AudioFXParamInfo(nome, min, max, def, true)
const inteiro = (nome: string, min: number, max: number, def: number) => new AudioFXParamInfo(nome, min, max, def)
/**
 * Texts have no limits, hence the nulls. `gains` packs five numbers into one such text, parted by
 * commas.
 */
const texto = (nome: string, def: string) => new AudioFXParamInfo(nome, null, null, def)

/** The four effects that every sampler instance has, all off. */
export function instanciarMapAudioFx(tagPlayer: string): ReadonlyMap<IdEfeito, AudioFXHolder> {
  const efeitos = [
    new AudioFXHolder('REVERB', [real('wetDryMix', 0, 100, 50), texto('preset', 'mediumHall')], tagPlayer),
    new AudioFXHolder(
      'DELAY',
      [
        real('wetDryMix', 0, 85, 19),
        real('delayTime', 0, 0.6, 0.15),
        inteiro('feedback', -100, 100, 50),
        inteiro('lowPassCutoff', 10, 24000, 15000),
      ],
      tagPlayer,
    ),
    new AudioFXHolder(
      'DISTORTION',
      [real('wetDryMix', 0, 100, 50), inteiro('preGain', -80, 20, -6), texto('preset', 'drumsBitBrush')],
      tagPlayer,
    ),
    new AudioFXHolder(
      'EQ',
      [inteiro('globalGain', -96, 24, 0), texto('gains', '0.0,0.0,0.0,0.0,0.0'), texto('preset', 'EQ_PRESET_FLAT')],
      tagPlayer,
    ),
  ]
  // The key is taken from the holder itself, and iteration follows the order of the list above:
  // reverb, delay, distortion, equaliser.
  return new Map(efeitos.map(e => [e.id, e]))
}
