// Finished files that only need to be where the instrument looks for them.
import { copyFile, mkdir, readdir, stat } from 'node:fs/promises'
import { dirname, extname, join, relative } from 'node:path'
import { EDICAO, PUBLICO, RAIZ } from './caminhos.mjs'

const IMAGENS = new Set(['.webp', '.svg', '.png', '.jpg'])
/** Where each kind of file of a ready-made theme is looked for. */
const LUGARES_TEMA = { '.json': 'temas_predefinidos', '.webp': 'images/temas/thumbs_temas' }

async function listar(pasta) {
  const entradas = await readdir(pasta, { recursive: true, withFileTypes: true }).catch(() => [])
  return entradas.filter(e => e.isFile() && !e.name.startsWith('.')).map(e => relative(pasta, join(e.parentPath ?? e.path, e.name)))
}

/** Artwork that a scene or a hand has finished lies below the asset folder that serves it, as do ready-made files of other kinds. */
export async function arquivosProntos() {
  const arte = join(RAIZ, 'content/artwork')
  const outros = join(RAIZ, 'content/arquivos')
  const temas = join(RAIZ, 'content/temas')
  return [
    ...(await listar(arte))
      .filter(nome => /^assets[^/]*[/\\]/.test(nome) && IMAGENS.has(extname(nome)))
      .map(nome => [join(arte, nome), join(PUBLICO, nome)]),
    ...(await listar(outros)).map(nome => [join(outros, nome), join(PUBLICO, nome)]),
    ...(await listar(temas))
      .filter(nome => LUGARES_TEMA[extname(nome)])
      .map(nome => [join(temas, nome), join(PUBLICO, EDICAO, LUGARES_TEMA[extname(nome)], nome)]),
  ]
}

export async function copiarSeMudou([de, para]) {
  const [origem, copia] = await Promise.all([stat(de), stat(para).catch(() => undefined)])
  if (copia && copia.size === origem.size && copia.mtimeMs >= origem.mtimeMs) return
  await mkdir(dirname(para), { recursive: true })
  await copyFile(de, para)
}
