import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { lerArquivoSom } from '../sound/lerArquivoSom'
import type { ItemArquivo } from '../ui/ItemArquivo'
import { ArquivoSom } from './ArquivoSom'

export const PASTA_GRAVACOES = '/Recordings'

const EXTENSOES_MIDI = ['.mid', '.midi', '.kar']
export const isPathMidi = (path: string): boolean => EXTENSOES_MIDI.some(extensao => path.toLowerCase().endsWith(extensao))

/** From the file's notes to those of the keys. */
const AFINACAO_MIDI = -24

/** Reads a recording of the player, or a song that comes with the app. Fails when it can't be read. */
export async function carregarArquivoSomAsync(
  { isAsset, path, nome }: ItemArquivo,
  { forcarCustomPPQMidi = null }: { forcarCustomPPQMidi?: number | null } = {},
): Promise<ArquivoSom> {
  const dados = isAsset ? await lerArquivoSom(path, true, new AbortController().signal) : await arquivosUsuario.ler(PASTA_GRAVACOES, nome)
  if (!dados) throw new Error(`There is no ${path}`)
  const bytes = new Uint8Array(dados)
  if (!isPathMidi(path)) return ArquivoSom.fromJson(JSON.parse(new TextDecoder().decode(bytes)))
  const [{ lerMidi }, { converterMidiFileToArquivoSom }] = await Promise.all([
    import('./lerMidi'),
    import('./converterMidiFileToArquivoSom'),
  ])
  const midi = lerMidi(bytes)
  return converterMidiFileToArquivoSom(midi, AFINACAO_MIDI, {
    PPQ: forcarCustomPPQMidi ?? midi.header.ticksPerBeat,
    addNumDedoByVelocity: true,
    usarChannelTeclado: 0,
  })
}
