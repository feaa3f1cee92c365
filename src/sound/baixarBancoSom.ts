import { unzip } from 'fflate'
import { configuracao } from '../foundation/configuracao'
import type { OnComplete, OnProgress } from '../foundation/ModelFirestore'
import type { Milissegundos } from '../foundation/unidades'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import type { BancoSom } from './BancoSom'

const PASTA = '/sounds/bancos_de_som/cromaticos'
/** Only plain names become files; an archive could name anything. */
const NOME_PACOTE = /^([A-Za-z0-9_+#]+)\.mp3$/
const NOME_ARQUIVO = /^(-?\d+\.xaud|metadados\.json)$/
/** A connection that says nothing for so long is dead. */
const SILENCIO_MAXIMO: Milissegundos = 20_000

interface Descida {
  readonly fim: Promise<boolean>
  readonly ouvintes: Set<OnProgress>
}

/** Packs on their way. Banks of one family share a pack, so they share its download. */
const descidas = new Map<string, Descida>()

/** Fetches the pack that holds a bank and unpacks it into the player's files. Answers the pack's id. */
export async function baixarBancoSom(banco: BancoSom, onComplete: OnComplete, onProgress: OnProgress): Promise<string> {
  if (!banco.getRegistro()) {
    onComplete(false, null)
    return 'REG_NAO_ENCONTRADO'
  }
  const id = banco.getIdPosfixoAssetPackGrupo()
  let descida = descidas.get(id)
  if (!descida) {
    const ouvintes = new Set<OnProgress>()
    const fim = baixarPacote(id, fracao => ouvintes.forEach(avisar => void avisar(fracao))).then(
      () => true,
      erro => {
        console.warn(`The pack ${id} was not installed`, erro)
        return false
      },
    )
    descida = { fim, ouvintes }
    descidas.set(id, descida)
    void fim.then(() => descidas.delete(id))
  }
  descida.ouvintes.add(onProgress)
  onComplete(await descida.fim, null)
  return id
}

async function baixarPacote(id: string, onProgress: OnProgress): Promise<void> {
  const pacote = await buscar(`${configuracao.enderecoBase.replace(/\/$/, '')}/asset_packs/${encodeURIComponent(id)}.zip`, onProgress)
  const bancos = Object.entries(await descompactar(pacote))
  for (const [nome, conteudo] of bancos) {
    const pasta = NOME_PACOTE.exec(nome)?.[1]
    if (!pasta) continue
    for (const [arquivo, dados] of Object.entries(await descompactar(conteudo)))
      if (NOME_ARQUIVO.test(arquivo)) await arquivosUsuario.escrever(`${PASTA}/${pasta}`, arquivo, dados)
  }
  onProgress(1)
}

async function buscar(endereco: string, onProgress: OnProgress): Promise<Uint8Array> {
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
      if (total > 0) onProgress(0.9 * Math.min(1, lidos / total))
    }
    return new Uint8Array(await new Blob(partes).arrayBuffer())
  } finally {
    clearTimeout(relogio)
  }
}

function descompactar(zip: Uint8Array): Promise<Record<string, Uint8Array>> {
  return new Promise((pronto, falhou) => unzip(zip, (erro, arquivos) => (erro ? falhou(erro) : pronto(arquivos))))
}
