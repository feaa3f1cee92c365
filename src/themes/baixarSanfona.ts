import { unzip } from 'fflate'
import { configuracao } from '../foundation/configuracao'
import type { OnComplete, OnProgress } from '../foundation/ModelFirestore'
import type { Milissegundos } from '../foundation/unidades'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { PASTA_TIPO_BANCO_SOM } from '../sound/TipoBancoSom'
import { exigirCaminhoRelativo, PASTA_SANFONAS } from './arquivosSanfonas'
import type { Sanfona } from './Sanfona'

const PASTA_BANCOS = 'bancos_de_som/'
/** Only plain names become folders; an archive could name anything. */
const NOME_SANFONA = /^([A-Za-z0-9_+#-][A-Za-z0-9_+#.-]*)\.zip$/
const NOME_BANCO = /^([A-Za-z0-9_+#-]+)\.mp3$/
/** A connection that says nothing for so long is dead. */
const SILENCIO_MAXIMO: Milissegundos = 20_000

/** Fetches the pack that holds an instrument and unpacks everything in it. Answers the pack's id. */
export async function baixarSanfona(sanfona: Sanfona, onConcluido: OnComplete, onProgresso: OnProgress): Promise<string> {
  const id = sanfona.getIdPosfixoAssetPackGrupo()
  const pasta = PASTA_TIPO_BANCO_SOM[sanfona.getBancoSom().tipoBancoSom]
  let arquivos: string[] | null = null
  try {
    const pacote = await buscar(`${configuracao.enderecoBase.replace(/\/$/, '')}/asset_packs/${encodeURIComponent(id)}.zip`, onProgresso)
    arquivos = await instalar(await descompactar(pacote), pasta)
    onProgresso(1)
  } catch (erro) {
    console.warn(`The pack ${id} was not installed`, erro)
  }
  onConcluido(arquivos !== null, arquivos)
  return id
}

/** Writes sounds before themes: an instrument counts as there once its theme is. */
async function instalar(pacote: Readonly<Record<string, Uint8Array>>, pastaBancos: string): Promise<string[]> {
  const escritos: string[] = []
  const escrever = async (caminho: string, dados: Uint8Array) => {
    await arquivosUsuario.escreverCaminho(caminho, dados)
    escritos.push(caminho)
  }
  for (const [nome, zip] of Object.entries(pacote)) {
    const id = NOME_SANFONA.exec(nome)?.[1]
    if (!id) continue
    const partes = Object.entries(await descompactar(zip)).filter(([caminho]) => !caminho.endsWith('/'))
    for (const [caminho] of partes) exigirCaminhoRelativo(caminho)
    const bancos = partes.filter(([caminho]) => caminho.startsWith(PASTA_BANCOS) && caminho.endsWith('.mp3'))
    if (bancos.length === 0) throw new Error(`The instrument ${id} came without its sounds`)
    for (const [caminho, arquivo] of bancos) {
      const banco = NOME_BANCO.exec(caminho.slice(PASTA_BANCOS.length))?.[1]
      if (!banco) throw new RangeError(`"${caminho}" cannot name a sound bank`)
      for (const [amostra, dados] of Object.entries(await descompactar(arquivo)))
        await escrever(`/sounds/bancos_de_som/${pastaBancos}/${banco}/${exigirCaminhoRelativo(amostra)}`, dados)
    }
    for (const [caminho, dados] of partes) if (!caminho.startsWith(PASTA_BANCOS)) await escrever(`${PASTA_SANFONAS}${id}/${caminho}`, dados)
  }
  return escritos
}

async function buscar(endereco: string, onProgresso: OnProgress): Promise<Uint8Array> {
  const cancelar = new AbortController()
  let relogio = setTimeout(() => cancelar.abort(), SILENCIO_MAXIMO)
  try {
    const resposta = await fetch(endereco, { signal: cancelar.signal })
    if (!resposta.ok || !resposta.body) throw new Error(`${endereco}: ${resposta.status}`)
    const total = Number(resposta.headers.get('content-length')) || 0
    const partes: Uint8Array<ArrayBuffer>[] = []
    let lidos = 0
    const leitor = resposta.body.getReader()
    for (let parte = await leitor.read(); !parte.done; parte = await leitor.read()) {
      clearTimeout(relogio)
      relogio = setTimeout(() => cancelar.abort(), SILENCIO_MAXIMO)
      partes.push(parte.value as Uint8Array<ArrayBuffer>)
      lidos += parte.value.length
      // Unpacking is the last tenth.
      if (total > 0) onProgresso(0.9 * Math.min(1, lidos / total))
    }
    return new Uint8Array(await new Blob(partes).arrayBuffer())
  } finally {
    clearTimeout(relogio)
  }
}

function descompactar(zip: Uint8Array): Promise<Record<string, Uint8Array>> {
  return new Promise((pronto, falhou) => unzip(zip, (erro, arquivos) => (erro ? falhou(erro) : pronto(arquivos))))
}
