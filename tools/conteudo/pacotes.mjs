// Downloadable sound banks: one zip a family of instruments, which holds one zip a bank.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { zipSync } from 'fflate'
import { construirBanco, lerReceitas } from './bancos.mjs'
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

async function zipar(pasta) {
  const arquivos = {}
  for (const nome of (await readdir(pasta)).sort()) arquivos[nome] = [await readFile(join(pasta, nome)), SEM_COMPRIMIR]
  return zipSync(arquivos)
}

export async function construirPacote(id, receitas, oficina, avancar) {
  const bancos = join(CACHE, 'bancos')
  for (const receita of receitas) await construirBanco(receita, join(bancos, receita.id), oficina, avancar)
  const hash = createHash('sha256')
  for (const { id } of receitas) hash.update(await readFile(join(bancos, id, 'metadados.json')))
  const marca = hash.digest('hex')
  const destino = join(PUBLICO, 'asset_packs', `${id}.zip`)
  const nota = join(CACHE, `${id}.txt`)
  const [anterior, existe] = await Promise.all([
    readFile(nota, 'utf8').catch(() => ''),
    readFile(destino).then(
      () => true,
      () => false,
    ),
  ])
  if (existe && anterior === marca) return
  const conteudo = {}
  for (const { id } of receitas) conteudo[`${id}.mp3`] = [await zipar(join(bancos, id)), SEM_COMPRIMIR]
  await mkdir(join(PUBLICO, 'asset_packs'), { recursive: true })
  await writeFile(`${destino}.novo`, zipSync(conteudo))
  await rename(`${destino}.novo`, destino)
  await writeFile(nota, marca)
}
