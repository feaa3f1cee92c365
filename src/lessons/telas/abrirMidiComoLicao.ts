/*
 * Lets the player pick a MIDI file and starts it as a song. The file is rewritten to real time,
 * its melody channel is chosen, and the result is wrapped as an open song source that is converted
 * when loaded. Any failure on the way ends in one message.
 */
import { abrirFilePicker } from '../../foundation/abrirFilePicker'
import { UtilA } from '../../foundation/UtilA'
import { isPathMidi } from '../../recording/carregarArquivoSom'
import { converterMidiFileToArquivoSom } from '../../recording/converterMidiFileToArquivoSom'
import { lerMidi } from '../../recording/lerMidi'
import { Strings } from '../../texts/Strings'
import { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'
import { getCanalMelodia, midiNoTempo, TICKS_SEGUNDO } from './midiNoTempo'

const MAX_NOME = 24
/** From the file's notes to those of the keys. */
const AFINACAO = -24

/** Any MIDI file of the player's device becomes a song to learn. */
export async function abrirMidiComoLicao(licoes: GerenciadorLicoes): Promise<void> {
  const [arquivo] = await abrirFilePicker({ addMidiFiles: true, exibirDialogCarregando: false })
  // Closing the picker without a file is no error, so nothing is shown.
  if (!arquivo) return
  try {
    if (!isPathMidi(arquivo.name)) throw new TypeError(`${arquivo.name} is no MIDI file`)
    const midi = midiNoTempo(lerMidi(new Uint8Array(await arquivo.arrayBuffer())))
    const usarChannelTeclado = getCanalMelodia(midi)
    if (usarChannelTeclado === null) throw new TypeError(`${arquivo.name} has no notes`)
    // Only the last extension goes: "aria.v2.mid" becomes "aria.v2". A file called ".mid" leaves
    // nothing and is named "_".
    const nome = arquivo.name.replace(/\.[^.]*$/, '').slice(0, MAX_NOME) || '_'
    const musica = new EtapaMusicaAprender({
      nome: () => nome,
      fonte: {
        tipo: 'ABERTA',
        // PPQ must be the resolution midiNoTempo wrote, or the song would run at another speed.
        carregar: async () => converterMidiFileToArquivoSom(midi, AFINACAO, { PPQ: TICKS_SEGUNDO, customName: nome, usarChannelTeclado }),
      },
      tipoAutor: 'COMPOSITOR_CLASSICO_1',
      popularidade: 1,
      cc: 'br',
    })
    licoes.telas?.ocultarDialogModoAprendizagem()
    await licoes.iniciarExecucaoV2(true, musica, false, true, 'LENTA')
  } catch (erro) {
    console.warn("The file can't be learned", erro)
    UtilA.exibirToast2(`${Strings.msgErroAoAbrirArquivoGenerico}: ${Strings.msgErroFormatoNaoSuportado}`, 5000, 'error-outline', {
      icnColor: 0xfff44336,
    })
  }
}
