import { ligacaoOuNada } from './Ligacoes'

export interface OpcoesFilePicker {
  addAudioFiles?: boolean
  addImageFiles?: boolean
  addMidiFiles?: boolean
  exibirDialogCarregando?: boolean
  isApenasUmArquivo?: boolean
}

function extensoesAceitas({ addAudioFiles, addImageFiles, addMidiFiles }: OpcoesFilePicker): string[] {
  return [
    ...(addAudioFiles ? ['mp3', 'wav', 'm4a', 'aac'] : []),
    ...(addMidiFiles ? ['midi', 'mid', 'kar'] : []),
    ...(addImageFiles ? ['jpg', 'jpeg', 'png'] : []),
    'mp4',
    'avi',
  ]
}

/** Lets the player choose files of the device; none when they change their mind. Must run inside a tap, or the browser refuses. */
export async function abrirFilePicker(opcoes: OpcoesFilePicker = {}): Promise<File[]> {
  const { exibirDialogCarregando = true, isApenasUmArquivo = true } = opcoes
  const textos = ligacaoOuNada('textos')
  const esconder = exibirDialogCarregando && textos ? ligacaoOuNada('exibirCarregando')?.(textos().labelGeralCarregando) : null
  try {
    const arquivos = await perguntar(extensoesAceitas(opcoes), !isApenasUmArquivo)
    return isApenasUmArquivo ? arquivos.slice(0, 1) : arquivos
  } catch (erro) {
    console.warn('No file could be chosen', erro)
    return []
  } finally {
    esconder?.()
  }
}

function perguntar(extensoes: readonly string[], varios: boolean): Promise<File[]> {
  return new Promise(ok => {
    const entrada = document.createElement('input')
    entrada.type = 'file'
    entrada.accept = extensoes.map(e => `.${e}`).join(',')
    entrada.multiple = varios
    entrada.hidden = true
    const terminar = () => {
      entrada.remove()
      ok([...(entrada.files ?? [])])
    }
    entrada.addEventListener('change', terminar, { once: true })
    entrada.addEventListener('cancel', terminar, { once: true })
    // In the page, so that a browser which collects loose elements can't lose the answer.
    document.body.append(entrada)
    entrada.click()
  })
}
