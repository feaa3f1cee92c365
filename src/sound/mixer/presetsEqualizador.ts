/*
 * Builds the fixed list of equalizer presets while the module loads. `curva` turns each row into a
 * `PresetInfo` holding an id, a map of names in three languages and the gains. The array's order
 * is the order in which a reader of the list meets the presets, starting with the flat one. The
 * gains are typed as a plain number array, so a row with four or six values would still compile;
 * each row has to bring exactly five.
 */
import { buildMapNomes } from '../../foundation/mapNomes'
import { PresetInfo } from '../PresetInfo'

/**
 * Rows give the names as English, Portuguese, Spanish, but `buildMapNomes` is called with Spanish
 * before Portuguese. 'Off', 'Desligado', 'Apagado' therefore goes on as 'Off', 'Apagado',
 * 'Desligado'. All three are strings, so a swapped pair would compile.
 */
const curva = (id: string, gains: readonly number[], ingles: string, portugues: string, espanhol: string) =>
  new PresetInfo(id, buildMapNomes(ingles, espanhol, portugues), gains)

/** Ready-made settings of the five bands, from the lowest up; 0.5 is flat. */
export const PRESETS_EQUALIZADOR: readonly PresetInfo[] = [
  curva('EQ_PRESET_FLAT', [0.5, 0.5, 0.5, 0.5, 0.5], 'Off', 'Desligado', 'Apagado'),
  curva('EQ_PRESET_CLASSICO', [0.5, 0.5, 0.5, 0.4, 0.35], 'Classical', 'Clássico', 'Clásica'),
  curva('EQ_PRESET_CLUB', [0.5, 0.65, 0.63, 0.55, 0.5], 'Club', 'Clube', 'Club'),
  curva('EQ_PRESET_DANCE', [0.7, 0.55, 0.44, 0.32, 0.5], 'Dance', 'Dance', 'Dance'),
  curva('EQ_PRESET_GRAVES_REF', [0.51, 0.69, 0.46, 0.29, 0.22], 'Full bass', 'Graves reforçados', 'Todo graves'),
  curva(
    'EQ_PRESET_GRAVES_E_AGUDOS_REF',
    [0.65, 0.41, 0.46, 0.71, 0.77],
    'Full bass and treble',
    'Graves e agudos reforçados',
    'Todo graves y agudos',
  ),
  curva('EQ_PRESET_AGUDOS_REF', [0.27, 0.34, 0.66, 0.87, 0.88], 'Full treble', 'Agudos reforçados', 'Todo agudos'),
  curva('EQ_PRESET_FONES_OUVIDO', [0.7, 0.52, 0.49, 0.66, 0.82], 'Headphones', 'Fones de ouvido', 'Auriculares'),
  curva('EQ_PRESET_SALAO_AMPLO', [0.73, 0.63, 0.45, 0.39, 0.5], 'Large hall', 'Salão amplo', 'Gran salón'),
  curva('EQ_PRESET_AO_VIVO', [0.45, 0.62, 0.63, 0.58, 0.56], 'Live', 'Ao vivo', 'En vivo'),
  curva('EQ_PRESET_FESTA', [0.67, 0.5, 0.5, 0.5, 0.67], 'Party', 'Festa', 'Fiesta'),
  curva('EQ_PRESET_POP', [0.55, 0.68, 0.58, 0.43, 0.46], 'Pop', 'Pop', 'Pop'),
  curva('EQ_PRESET_REGGAE', [0.5, 0.42, 0.59, 0.59, 0.5], 'Reggae', 'Reggae', 'Reggae'),
  curva('EQ_PRESET_ROCK', [0.65, 0.33, 0.5, 0.73, 0.76], 'Rock', 'Rock', 'Rock'),
  curva('EQ_PRESET_SKA', [0.4, 0.45, 0.63, 0.72, 0.75], 'Ska', 'Ska', 'Ska'),
  curva('EQ_PRESET_SUAVE', [0.58, 0.45, 0.55, 0.71, 0.76], 'Soft', 'Suave', 'Suave'),
  curva('EQ_PRESET_ROCK_SUAVE', [0.6, 0.54, 0.39, 0.45, 0.64], 'Soft Rock', 'Rock suave', 'Rock suave'),
  curva('EQ_PRESET_TECHNO', [0.67, 0.44, 0.45, 0.71, 0.71], 'Techno', 'Techno', 'Tecno'),
]
