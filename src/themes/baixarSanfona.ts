import { gerenciadorDownloads, type InstalarPacote } from '../foundation/GerenciadorDownloads'
import { ModelFirestore, type OnComplete, type OnProgress } from '../foundation/ModelFirestore'
import { exigirCaminhoRelativo, PASTA_SANFONAS } from '../skins/formas/arquivosSanfonas'
import { PASTA_TIPO_BANCO_SOM } from '../sound/TipoBancoSom'
import type { Sanfona } from './Sanfona'

const PASTA_BANCOS = 'bancos_de_som/'
/** Only plain names become folders; an archive could name anything. */
const NOME_SANFONA = /^([A-Za-z0-9_+#-][A-Za-z0-9_+#.-]*)\.zip$/
const NOME_BANCO = /^([A-Za-z0-9_+#-]+)\.mp3$/

/**
 * Fetches the pack that holds an instrument and unpacks everything in it. Instruments of one family share a pack, so they share its
 * download. Answers the task's id, by which the download manager can cancel it meanwhile.
 */
export async function baixarSanfona(sanfona: Sanfona, onConcluido: OnComplete, onProgresso: OnProgress): Promise<string> {
  const id = sanfona.getIdPosfixoAssetPackGrupo()
  const ouvir = ModelFirestore.getDefaultDownloadCallback(onConcluido, onProgresso)
  const instalar = criarInstalador(PASTA_TIPO_BANCO_SOM[sanfona.getBancoSom().tipoBancoSom])
  // Sounds and themes lie in different folders: paths count from the root of the player's files.
  return gerenciadorDownloads.iniciarDownloadAssetOnDemand(id, `/${id}.zip`, ouvir, sanfona.getIdTaskDownload(), { instalar })
}

/** Writes sounds before themes: an instrument counts as there once its theme is. */
function criarInstalador(pastaBancos: string): InstalarPacote {
  return async (pacote, { descompactar, escrever, progredir }) => {
    const sanfonas = Object.entries(pacote).flatMap(([nome, zip]) => {
      const id = NOME_SANFONA.exec(nome)?.[1]
      return id ? [{ id, zip }] : []
    })
    for (const [i, { id, zip }] of sanfonas.entries()) {
      const partes = Object.entries(await descompactar(zip)).filter(([caminho]) => !caminho.endsWith('/'))
      for (const [caminho] of partes) exigirCaminhoRelativo(caminho)
      const bancos = partes.filter(([caminho]) => caminho.startsWith(PASTA_BANCOS) && caminho.endsWith('.mp3'))
      if (bancos.length === 0) throw new Error(`The instrument ${id} came without its sounds`)
      for (const [caminho, arquivo] of bancos) {
        const banco = NOME_BANCO.exec(caminho.slice(PASTA_BANCOS.length))?.[1]
        if (!banco) throw new RangeError(`"${caminho}" cannot name a sound bank`)
        for (const [amostra, dados] of Object.entries(await descompactar(arquivo)))
          await escrever(`sounds/bancos_de_som/${pastaBancos}/${banco}/${exigirCaminhoRelativo(amostra)}`, dados)
      }
      for (const [caminho, dados] of partes)
        if (!caminho.startsWith(PASTA_BANCOS)) await escrever(`${PASTA_SANFONAS.slice(1)}${id}/${caminho}`, dados)
      progredir((i + 1) / sanfonas.length)
    }
  }
}
