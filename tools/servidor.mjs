// A small static server: right types, real 404s, and a last chance to make a file that doesn't exist yet.

import { readFile, stat } from 'node:fs/promises'
import { createServer } from 'node:http'
import { extname, join, normalize, sep } from 'node:path'
import { promisify } from 'node:util'
import { gzip } from 'node:zlib'

const TIPOS = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.webmanifest': 'application/manifest+json; charset=utf-8',
  '.svg': 'image/svg+xml; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.ogg': 'audio/ogg',
  '.m4a': 'audio/mp4',
  '.wav': 'audio/wav',
  '.flac': 'audio/flac',
  '.mid': 'audio/midi',
  '.zip': 'application/zip',
}

const comprimir = promisify(gzip)
/**
 * Gzipped bodies, kept while the process lives. The key joins path and ETag, so a changed file is
 * compressed anew instead of being answered with its old body.
 */
const comprimidos = new Map()

/** The file that an address names in the first folder that has it. Nothing outside the folders can be named. */
async function achar(pastas, endereco) {
  let nome
  try {
    nome = normalize(decodeURIComponent(endereco))
  } catch {
    // A malformed escape such as /% makes decodeURIComponent throw; it counts as not found and
    // ends in a 404, not a 500.
    return undefined
  }
  // normalize has already folded /../x into /x, which is then looked for inside the folders. Only
  // an address without a leading slash can still hold a .. here.
  if (nome.includes('\0') || nome.split(sep).includes('..')) return undefined
  if (nome.endsWith(sep)) nome += 'index.html'
  for (const pasta of pastas) {
    const caminho = join(pasta, nome)
    // A failed stat becomes undefined, so the search goes on to the next folder; a directory is
    // passed over in the same way.
    const fatos = await stat(caminho).catch(() => undefined)
    if (fatos?.isFile()) return { caminho, fatos }
  }
  return undefined
}

/** `aoFaltar(endereço)` may make a missing file and answers whether it did. */
export async function servir(pastas, { porta = 0, maquina = '127.0.0.1', aoFaltar = async () => false } = {}) {
  const responder = async (pedido, resposta) => {
    if (pedido.method !== 'GET' && pedido.method !== 'HEAD') return resposta.writeHead(405, { Allow: 'GET, HEAD' }).end()
    const endereco = pedido.url.split(/[?#]/)[0]
    // aoFaltar is asked only after a miss. Its yes is not enough by itself: the second search
    // supplies the path and the stats that the headers need.
    const achado = (await achar(pastas, endereco)) ?? ((await aoFaltar(endereco)) ? await achar(pastas, endereco) : undefined)
    if (!achado) return resposta.writeHead(404, { 'Content-Type': 'text/plain; charset=utf-8' }).end('Not found\n')
    const { caminho, fatos } = achado
    // The ETag comes from size and modification time in base 36, without reading the file: 1000
    // bytes begin it with rs.
    const marca = `"${fatos.size.toString(36)}-${Math.round(fatos.mtimeMs).toString(36)}"`
    const tipo = TIPOS[extname(caminho).toLowerCase()] ?? 'application/octet-stream'
    // Names with a hash never change their content; everything else is asked for again, and mostly answered with 304.
    const eterno = /^\/assets\/[^/]+-[\w-]{8}\.\w+$/.test(endereco)
    // no-cache lets a browser keep its copy but makes it ask each time, which is what brings the
    // If-None-Match below. A name like /assets/index-AbC12_x9.js is kept for a year, unasked.
    const cabecalhos = { 'Content-Type': tipo, ETag: marca, 'Cache-Control': eterno ? 'public, max-age=31536000, immutable' : 'no-cache' }
    if (pedido.headers['if-none-match'] === marca) return resposta.writeHead(304, cabecalhos).end()
    let corpo = await readFile(caminho)
    // Only the first alternative is tied to the start, so application/json and image/svg+xml match
    // too. Bodies of 1000 bytes or fewer go out plain.
    if (/^text|json|svg|wasm/.test(tipo) && corpo.length > 1000 && /\bgzip\b/.test(pedido.headers['accept-encoding'] ?? '')) {
      const chave = `${caminho} ${marca}`
      if (!comprimidos.has(chave)) comprimidos.set(chave, await comprimir(corpo))
      corpo = comprimidos.get(chave)
      Object.assign(cabecalhos, { 'Content-Encoding': 'gzip', Vary: 'Accept-Encoding' })
    }
    // HEAD gets the headers of a GET, length included, but no body.
    resposta.writeHead(200, { ...cabecalhos, 'Content-Length': corpo.length }).end(pedido.method === 'HEAD' ? undefined : corpo)
  }
  const servidor = createServer((pedido, resposta) => {
    // createServer ignores the promise of its handler, so a rejection must be caught here or it
    // would end the process. Once headers are out, the status can no longer change and the answer
    // is just ended.
    responder(pedido, resposta).catch(erro => {
      console.error(erro)
      if (!resposta.headersSent) resposta.writeHead(500)
      resposta.end()
    })
  })
  // A port in use arrives as an error event; turning it into a rejection lets start.mjs choose
  // another port.
  await new Promise((pronto, falhou) => servidor.once('error', falhou).listen(porta, maquina, pronto))
  // With porta 0 the system picks a free port, so the real one is read back.
  const { port } = servidor.address()
  return {
    url: `http://${maquina === '0.0.0.0' ? 'localhost' : maquina}:${port}/`,
    // close alone waits for open connections, and a browser's keep-alive could hold it up; ending
    // them lets the promise resolve.
    fechar: () => new Promise(pronto => servidor.close(pronto).closeAllConnections()),
  }
}
