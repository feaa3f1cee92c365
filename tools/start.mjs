// Builds what has changed and serves the instrument. PORT and HOST choose the address (HOST=0.0.0.0 lets a phone in).
import { createHash } from 'node:crypto'
import { mkdirSync, readdirSync, readFileSync, statSync, writeFileSync } from 'node:fs'
import { join } from 'node:path'
import { parar, prepararPacotes, RAIZ, rodar } from './preparar.mjs'

// Has to come before the imports below. They are dynamic because static ones would be loaded
// before this line could install anything.
prepararPacotes()
const { construirConteudo, construirPacotePedido } = await import('./conteudo/construir.mjs')
const { servir } = await import('./servidor.mjs')

await construirConteudo()

/** Sizes and dates of everything that the app is built from. */
function marcaDoCodigo() {
  // File contents are not read: path, size and modification time go into the hash, so touching a
  // file is enough for a new build.
  const hash = createHash('sha256')
  const somar = caminho => {
    const { size, mtimeMs } = statSync(join(RAIZ, caminho))
    hash.update(`${caminho} ${size} ${mtimeMs}\n`)
  }
  for (const nome of ['index.html', 'package-lock.json', 'vite.config.ts']) somar(nome)
  for (const pasta of ['src', 'tools'])
    for (const e of readdirSync(join(RAIZ, pasta), { recursive: true, withFileTypes: true }))
      if (e.isFile()) somar(join(e.parentPath ?? e.path, e.name).slice(RAIZ.length))
  return hash.digest('hex')
}

const nota = join(RAIZ, '.cache/app.txt')
/**
 * Taken before the build, so a source edited while Vite runs no longer fits the note and is built
 * at the next start.
 */
const marca = marcaDoCodigo()
const ler = caminho => {
  try {
    return readFileSync(caminho, 'utf8')
  } catch {
    return undefined
  }
}
if (ler(nota) !== marca || !ler(join(RAIZ, 'dist/index.html'))) {
  if (rodar('vite', ['build', '--logLevel', 'error']) !== 0) parar('The app could not be built; the reason stands above.')
  mkdirSync(join(RAIZ, '.cache'), { recursive: true })
  // Written last: parar ends the process when a build fails, so no note is left and the next start
  // tries again.
  writeFileSync(nota, marca)
}

// Downloadable instruments are built when the first player asks for them.
const emObra = new Map()
/**
 * Requests for a pack already in the making share its promise instead of building it twice. The
 * entry goes when the work ends, well or badly, so a later request can try again.
 */
async function aoFaltar(endereco) {
  const id = /^\/asset_packs\/(\w+)\.zip$/.exec(endereco)?.[1]
  if (!id) return false
  if (!emObra.has(id))
    emObra.set(
      id,
      construirPacotePedido(id).finally(() => emObra.delete(id)),
    )
  return emObra.get(id)
}

const maquina = process.env.HOST ?? '127.0.0.1'
const pastas = [join(RAIZ, 'public'), join(RAIZ, 'dist')]
/**
 * If the default port 4173 is taken, the second call names no port and gets a free one. A port
 * chosen through PORT is not swapped: its error is thrown.
 */
const { url } = await servir(pastas, { porta: Number(process.env.PORT ?? 4173), maquina, aoFaltar }).catch(erro => {
  if (erro.code !== 'EADDRINUSE' || process.env.PORT) throw erro
  return servir(pastas, { maquina, aoFaltar })
})
console.log(`\nThe instrument is ready: ${url}\n`)
