/*
 * Lists the asset paths of the ready-made chord sets, each wrapped in an array of one. A file name
 * carries its own summary: the title stands before `$ac-`, and then come the chords as root and
 * kind, so `A=m` is Am. Names and file contents must change together, since the title and chords
 * shown come from the name.
 */
import { TipoDirAssets } from '../foundation/TipoDirAssets'
import type { AssetPredefinido } from '../ui/DialogAbrirPerf'

/**
 * Ends in a slash because the names are appended directly.
 */
const PASTA = `${TipoDirAssets.COMMON_TECLADO_DE_PIANO.path}/itens_abrir_predefinidos/acordes_modo_acordes/`

/** The chord sets that come with the app: one for each key, sharps first. */
export const pathsAcordesPredefDialogAbrir: readonly AssetPredefinido[] = [
  'C - Am$ac-C=M)D=m)E=m)F=M)G=M)A=m)A#=m)B=d',
  'G - Em$ac-G=M)A=m)B=m)C=M)D=M)E=m)F=M)F#=d',
  'D - Bm$ac-D=M)E=m)F#=m)G=M)A=M)B=m)C=M)C#=d',
  'A - F#m$ac-A=M)B=m)C#=m)D=M)E=M)F#=m)G=M)G#=d',
  'E - C#m$ac-E=M)F#=m)G#=m)A=M)B=M)C#=m)D=M)D#=d',
  'B - G#m$ac-B=M)C#=m)D#=m)E=M)F#=M)G#=m)A=M)A#=d',
  'F# - D#m$ac-F#=M)G#=m)A#=m)B=M)C#=M)D#=m)E=m)F=d',
  'C# - A#m$ac-C#=M)D#=m)F=m)F#=M)G#=M)A#=m)B=M)C=d',
  'F - Dm$ac-F=M)G=m)A=m)Bb=M)C=M)D=m)Eb=M)E=d',
  'Bb - Gm$ac-Bb=M)C=m)D=m)Eb=M)F=M)G=m)Ab=M)A=d',
  'Eb - Cm$ac-Eb=M)F=m)G=m)Ab=M)Bb=M)C=m)Db=M)D=d',
  'Ab - Fm$ac-Ab=M)Bb=m)C=m)Db=M)Eb=M)F=m)Gb=M)G=d',
  'Db - Bbm$ac-Db=M)Eb=m)F=m)Gb=M)Ab=M)Bb=m)B=M)C=d',
  'Gb - Ebm$ac-Gb=M)Ab=m)Bb=m)B=M)Db=M)Eb=m)E=m)F=d',
  'B - Abm$ac-B=M)Db=m)Eb=m)E=M)Gb=M)Ab=m)A=M)Bb=d',
].map(nome => [PASTA + nome])
