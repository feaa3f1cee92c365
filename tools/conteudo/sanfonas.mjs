// Downloadable instruments: each has a look and a voice of its own (content/sanfonas). One pack a family, one zip an instrument.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { zipSync } from 'fflate'
import { copiarSeMudou } from './arquivos.mjs'
import { construirBanco, marca, teclasDe } from './bancos.mjs'
import { CACHE, PUBLICO, RAIZ } from './caminhos.mjs'
import { montarTema } from './temas.mjs'

const PASTA = join(RAIZ, 'content/sanfonas')
const DATA = new Date(2026, 0, 1)
const GUARDAR = { level: 0, mtime: DATA }
/** Every sample begins with the same description of its coding: packing them together leaves one of it. */
const COMPRIMIR = { level: 6, mtime: DATA }

export const idPacoteSanfonas = grupo => `asset_pack_pianozefra_pianos_${grupo.toLowerCase()}_parte1`
const LINGUAS = ['EN', 'PT', 'ES', 'HI', 'BN']
export const nomesEmLinguas = lista => Object.fromEntries(lista.map((nome, i) => [LINGUAS[i], nome]))

/** The rows of the catalogue that have a design, in its order. */
export async function lerSanfonas() {
  const linhas = JSON.parse(await readFile(join(RAIZ, 'content/catalogos/sanfonas_2.json'), 'utf8'))
  const desenhadas = new Set(await readdir(PASTA))
  return Promise.all(
    linhas
      .filter(({ id }) => desenhadas.has(`${id}.json`))
      .map(async linha => {
        const { voz, ...desenho } = JSON.parse(await readFile(join(PASTA, `${linha.id}.json`), 'utf8'))
        const { id, nomes, data, downloads } = linha
        return { id, nomes, desenho, voz: { nomes, data, downloads, teclas: [6, 46], ...voz } }
      }),
  )
}

export async function listarPacotesSanfonas() {
  const pacotes = new Map()
  for (const sanfona of await lerSanfonas()) {
    const id = idPacoteSanfonas(sanfona.voz.grupo)
    pacotes.set(id, [...(pacotes.get(id) ?? []), sanfona])
  }
  return pacotes
}

/** What a pack is made of: its designs, and everything that shapes their voices. */
async function marcaDe(sanfonas) {
  const hash = createHash('sha256').update(JSON.stringify(sanfonas))
  for (const { voz } of sanfonas) hash.update(await marca(voz))
  return hash.digest('hex')
}

const lugaresDe = id => ({ destino: join(PUBLICO, 'asset_packs', `${id}.zip`), nota: join(CACHE, `${id}.txt`) })

async function ziparVoz({ voz }, oficina, avancar) {
  const pasta = join(CACHE, 'bancos', voz.id)
  await construirBanco(voz, pasta, oficina, avancar)
  const arquivos = (await readdir(pasta)).sort().map(async nome => [nome, [await readFile(join(pasta, nome)), GUARDAR]])
  return zipSync(Object.fromEntries(await Promise.all(arquivos)))
}

/** Builds one pack; false for a name that is none. It appears whole or not at all. */
export async function construirPacoteSanfonas(pacote, oficina, avancar = () => {}) {
  const sanfonas = (await listarPacotesSanfonas()).get(pacote)
  if (!sanfonas) return false
  const zips = await Promise.all(
    sanfonas.map(async sanfona => {
      const { id, nomes, desenho, voz } = sanfona
      const partes = {
        [`tema_json/${id}.json`]: [Buffer.from(JSON.stringify(montarTema(desenho, nomesEmLinguas(nomes)))), GUARDAR],
        [`bancos_de_som/${voz.id}.mp3`]: [await ziparVoz(sanfona, oficina, avancar), GUARDAR],
      }
      return [`${id}.zip`, [zipSync(partes), COMPRIMIR]]
    }),
  )
  const { destino, nota } = lugaresDe(pacote)
  await mkdir(join(PUBLICO, 'asset_packs'), { recursive: true })
  await writeFile(`${destino}.${process.pid}`, zipSync(Object.fromEntries(zips)))
  await rename(`${destino}.${process.pid}`, destino)
  await writeFile(nota, await marcaDe(sanfonas))
  return true
}

/** The builder's step: the pictures for the gallery. A pack whose designs have changed goes, and is made anew when somebody asks for it. */
export async function passoSanfonas() {
  const pacotes = await listarPacotesSanfonas()
  const ids = [...pacotes.values()].flat().map(({ id }) => id)
  return {
    titulo: 'Gallery  ',
    total: ids.length,
    fazer: async avancar => {
      for (const [id, sanfonas] of pacotes) {
        const { destino, nota } = lugaresDe(id)
        if ((await readFile(nota, 'utf8').catch(() => '')) !== (await marcaDe(sanfonas))) await rm(destino, { force: true })
      }
      for (const id of ids) {
        await copiarSeMudou([join(PASTA, `${id}.webp`), join(PUBLICO, 'resources/sanfonas_2/images/thumbs', `${id}.webp`)])
        avancar()
      }
    },
  }
}

/** The builder's step for a release: every pack. */
export async function passoPacotesSanfonas(oficina) {
  const pacotes = await listarPacotesSanfonas()
  return {
    titulo: 'Gallery +',
    total: [...pacotes.values()].flat().flatMap(({ voz }) => teclasDe(voz)).length,
    fazer: async avancar => {
      for (const id of pacotes.keys()) await construirPacoteSanfonas(id, oficina, avancar)
    },
  }
}
