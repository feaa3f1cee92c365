// Downloadable sound banks: one zip a family of instruments, which holds one zip a bank.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, rm, stat, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { zipSync } from 'fflate'
import { construirBanco, lerReceitas, marca, teclasDe } from './bancos.mjs'
import { CACHE, PUBLICO } from './caminhos.mjs'

const SEM_COMPRIMIR = { level: 0, mtime: new Date(2026, 0, 1) }

export const idPacote = grupo => `asset_pack_pianozefra_instrumentos_${grupo.toLowerCase()}_parte1`

/** The packs that exist, with the recipes of their banks. */
export async function listarPacotes() {
  const pacotes = new Map()
  for (const receita of await lerReceitas()) {
    if (receita.embutido) continue
    const id = idPacote(receita.grupo)
    pacotes.set(id, [...(pacotes.get(id) ?? []), receita])
  }
  return pacotes
}

const lugaresDe = id => ({ destino: join(PUBLICO, 'asset_packs', `${id}.zip`), nota: join(CACHE, `${id}.txt`) })

async function marcaDe(receitas) {
  const hash = createHash('sha256')
  for (const receita of receitas) hash.update(`${receita.id} ${await marca(receita)}\n`)
  return hash.digest('hex')
}

async function estaPronto(id, receitas) {
  const { destino, nota } = lugaresDe(id)
  const existe = await stat(destino).catch(() => undefined)
  return existe !== undefined && (await readFile(nota, 'utf8').catch(() => '')) === (await marcaDe(receitas))
}

async function zipar(pasta) {
  const arquivos = {}
  for (const nome of (await readdir(pasta)).sort()) arquivos[nome] = [await readFile(join(pasta, nome)), SEM_COMPRIMIR]
  return zipSync(arquivos)
}

/** Builds one pack, which appears whole or not at all. */
export async function construirPacote(id, receitas, oficina, avancar) {
  if (await estaPronto(id, receitas)) return avancar(receitas.flatMap(teclasDe).length)
  const conteudo = {}
  for (const receita of receitas) {
    const pasta = join(CACHE, 'bancos', receita.id)
    await construirBanco(receita, pasta, oficina, avancar)
    conteudo[`${receita.id}.mp3`] = [await zipar(pasta), SEM_COMPRIMIR]
  }
  const { destino, nota } = lugaresDe(id)
  await mkdir(join(PUBLICO, 'asset_packs'), { recursive: true })
  await writeFile(`${destino}.${process.pid}`, zipSync(conteudo))
  await rename(`${destino}.${process.pid}`, destino)
  await writeFile(nota, await marcaDe(receitas))
}

/** A pack whose recipes have changed goes, and is made anew when somebody asks for it. */
export async function descartarPacotesVelhos() {
  for (const [id, receitas] of await listarPacotes())
    if (!(await estaPronto(id, receitas))) await rm(lugaresDe(id).destino, { force: true })
}
