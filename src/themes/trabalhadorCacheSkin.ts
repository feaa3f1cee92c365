import { arquivosUsuario } from '../platform/ArquivosUsuario'

/** Reads and writes the painted parts of themes, away from the thread that plays. */

export interface ParteGravar {
  /** Full name of the file. */
  readonly arquivo: string
  readonly parte: string
  readonly chave: string
  readonly densidade: number
  readonly figura: ImageBitmap
}
export interface ParteLida {
  readonly parte: string
  readonly chave: string
  readonly densidade: number
  readonly figura: ImageBitmap
}
export type Pedido =
  | { readonly tipo: 'ler'; readonly pasta: string; readonly impressao: string }
  | {
      readonly tipo: 'gravar'
      readonly pasta: string
      readonly impressao: string
      readonly isPng: boolean
      readonly partes: readonly ParteGravar[]
    }
export interface Mensagem {
  readonly id: number
  readonly pedido: Pedido
}
export interface Resposta {
  readonly id: number
  readonly partes?: readonly ParteLida[] | null
  readonly erro?: string
}

interface LinhaManifesto {
  readonly arquivo: string
  readonly parte: string
  readonly chave: string
  readonly densidade: number
  readonly soma: number
}
interface Manifesto {
  /** What the parts were painted from. */
  readonly impressao: string
  readonly partes: readonly LinhaManifesto[]
}

const MANIFESTO = 'manifesto.json'
const QUALIDADE_WEBP = 0.8

/** Tells a damaged file from a whole one. */
function somar(bytes: Uint8Array): number {
  let soma = 0x811c9dc5
  for (const b of bytes) soma = Math.imul(soma ^ b, 0x01000193)
  return soma >>> 0
}

/** Every part that was painted from the same things; null when there is none, or one of them is not what was written. */
async function ler(pasta: string, impressao: string): Promise<ParteLida[] | null> {
  let manifesto: Manifesto
  try {
    manifesto = JSON.parse(await arquivosUsuario.lerTexto(pasta, MANIFESTO)) as Manifesto
  } catch {
    return null
  }
  if (manifesto.impressao !== impressao) return null
  return Promise.all(
    manifesto.partes.map(async ({ arquivo, parte, chave, densidade, soma }) => {
      const bytes = (await arquivosUsuario.lerCaminho(arquivo)).reverse()
      if (somar(bytes) !== soma) throw new Error(`${arquivo} is damaged`)
      return { parte, chave, densidade, figura: await createImageBitmap(new Blob([bytes])) }
    }),
  )
}

/** The list goes first and comes back last: a folder without one counts as empty, so no half-written theme is ever shown. */
async function gravar({ pasta, impressao, isPng, partes }: Extract<Pedido, { tipo: 'gravar' }>): Promise<void> {
  await navigator.locks.request(pasta, async () => {
    await arquivosUsuario.excluirPasta(pasta)
    const linhas: LinhaManifesto[] = []
    for (const { arquivo, parte, chave, densidade, figura } of partes) {
      const bytes = (await codificar(figura, isPng)).reverse()
      figura.close()
      await arquivosUsuario.escreverCaminho(arquivo, bytes)
      linhas.push({ arquivo, parte, chave, densidade, soma: somar(bytes.reverse()) })
    }
    const manifesto: Manifesto = { impressao, partes: linhas }
    await arquivosUsuario.escrever(pasta, MANIFESTO, JSON.stringify(manifesto))
  })
}

async function codificar(figura: ImageBitmap, isPng: boolean): Promise<Uint8Array<ArrayBuffer>> {
  const tela = new OffscreenCanvas(figura.width, figura.height)
  const ctx = tela.getContext('bitmaprenderer')
  if (!ctx) throw new Error('This browser has no canvas')
  ctx.transferFromImageBitmap(figura)
  const blob = await tela.convertToBlob(isPng ? { type: 'image/png' } : { type: 'image/webp', quality: QUALIDADE_WEBP })
  return new Uint8Array(await blob.arrayBuffer())
}

self.onmessage = async ({ data: { id, pedido } }: MessageEvent<Mensagem>) => {
  try {
    if (pedido.tipo === 'gravar') {
      await gravar(pedido)
      responder({ id })
    } else {
      const partes = await ler(pedido.pasta, pedido.impressao)
      responder({ id, partes }, partes?.map(p => p.figura) ?? [])
    }
  } catch (erro) {
    responder({ id, partes: null, erro: String(erro) })
  }
}

function responder(resposta: Resposta, transferir: Transferable[] = []): void {
  self.postMessage(resposta, { transfer: transferir })
}
