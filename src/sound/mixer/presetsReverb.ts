/*
 * Builds the fixed list of reverb presets while the module loads, each a `PresetInfo` made by
 * `sala` from an id and names in three languages. Unlike the equalizer's presets they are built
 * without gains.
 */
import { buildMapNomes } from '../../foundation/mapNomes'
import { PresetInfo } from '../PresetInfo'

/**
 * The names arrive as English, Portuguese, Spanish and are passed on with Spanish second, the
 * order in which `buildMapNomes` is called for the equalizer too; keep both orders when adding a
 * room.
 */
const sala = (id: string, ingles: string, portugues: string, espanhol: string) =>
  new PresetInfo(id, buildMapNomes(ingles, espanhol, portugues))

/** The reverb's rooms. */
export const PRESETS_REVERB: readonly PresetInfo[] = [
  sala('smallRoom', 'Small Room', 'Quarto Pequeno', 'Cuarto Chico'),
  sala('mediumRoom', 'Medium Room', 'Quarto Médio', 'Cuarto Mediano'),
  sala('largeRoom', 'Large Room', 'Quarto Grande', 'Cuarto Grande'),
  sala('mediumHall', 'Medium Hall', 'Salão Médio', 'Vestíbulo Mediano'),
  sala('largeHall', 'Large Hall', 'Salão Grande', 'Vestíbulo Grande'),
  sala('plate', 'Plate', 'Palco', 'Escenario Abierto'),
  sala('mediumChamber', 'Medium Chamber', 'Câmara Média', 'Cámara Mediana'),
  sala('largeChamber', 'Large Chamber', 'Câmara Grande', 'Cámara Grande'),
  sala('cathedral', 'Cathedral', 'Catedral', 'Catedral'),
  sala('largeRoom2', 'Large Room 2', 'Quarto Grande 2', 'Cuarto Grande'),
  sala('mediumHall2', 'Medium Hall 2', 'Salão Médio 2', 'Vestíbulo Mediano 2'),
  sala('mediumHall3', 'Medium Hall 3', 'Salão Médio 3', 'Vestíbulo Mediano 3'),
  sala('largeHall2', 'Large Hall 2', 'Salão Grande 2', 'Vestíbulo Grande 2'),
]
