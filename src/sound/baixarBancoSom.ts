import { gerenciadorDownloads, type InstalarPacote } from '../foundation/GerenciadorDownloads'
import { ModelFirestore, type OnComplete, type OnProgress } from '../foundation/ModelFirestore'
import type { BancoSom } from './BancoSom'

const PASTA = '/sounds/bancos_de_som/cromaticos'
/** Only plain names become files; an archive could name anything. */
const NOME_PACOTE = /^([A-Za-z0-9_+#]+)\.mp3$/
const NOME_ARQUIVO = /^(-?\d+\.xaud|metadados\.json)$/

/**
 * Fetches the pack that holds a bank and unpacks it into the player's files. Banks of one family share a pack, so they share its
 * download. Answers the task's id, by which the download manager can cancel it meanwhile.
 */
export async function baixarBancoSom(banco: BancoSom, onComplete: OnComplete, onProgress: OnProgress): Promise<string> {
  if (!banco.getRegistro()) {
    onComplete(false, null)
    return 'REG_NAO_ENCONTRADO'
  }
  const id = banco.getIdPosfixoAssetPackGrupo()
  const ouvir = ModelFirestore.getDefaultDownloadCallback(sucesso => onComplete(sucesso, null), onProgress)
  return gerenciadorDownloads.iniciarDownloadAssetOnDemand(id, `${PASTA}/${id}.zip`, ouvir, banco.getIdTaskDownload(), {
    instalar: instalarBancos,
  })
}

/** Every bank lies in the pack as an archive of its own, and becomes a folder. */
const instalarBancos: InstalarPacote = async (arquivos, { descompactar, escrever, progredir }) => {
  const bancos = Object.entries(arquivos).flatMap(([nome, zip]) => {
    const pasta = NOME_PACOTE.exec(nome)?.[1]
    return pasta ? [{ pasta, zip }] : []
  })
  for (const [i, { pasta, zip }] of bancos.entries()) {
    const samples = Object.entries(await descompactar(zip)).filter(([nome]) => NOME_ARQUIVO.test(nome))
    // Storage answers each file after several steps of its own: a bank's files go side by side.
    let prontos = 0
    await Promise.all(
      samples.map(async ([nome, dados]) => {
        await escrever(`${pasta}/${nome}`, dados)
        progredir((i + ++prontos / samples.length) / bancos.length)
      }),
    )
  }
}
