// Rhythm loops: the built-in ones beside the edition's assets, the others in packs of one region each, and the rows that list them.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, writeFile } from 'node:fs/promises'
import { dirname, join } from 'node:path'
import { zipSync } from 'fflate'
import { CACHE, EDICAO, PUBLICO, RAIZ } from './caminhos.mjs'
import { PREFIXO } from './ogg.mjs'

const RECEITAS = join(RAIZ, 'content/loops')
const PASTA = join(CACHE, 'loops')
const OFICIO = ['bateria', 'flac', 'sintese']
const SEM_COMPRIMIR = { level: 0, mtime: new Date(2026, 0, 1) }
/** Every country finds one of these at its first start. */
const EMBUTIDOS = {
  rock_1_160bpm_2c: EDICAO,
  piseiro_baro_5_90bpm_2c: EDICAO,
  norteno_corrido_1_110bpm_1c: EDICAO,
  vallenato_paseo_1_70bpm_1c: EDICAO,
  bhajan_1_80bpm_1c: 'assets',
}
/** Groups that aren't called like their category. */
const GRUPOS = { FORRO: 'FORRO_PE_DE_SERRA', AXE_CARNAVAL: 'AXE' }
/** Recipes are dated one day apart, in the order of their files. */
const PRIMEIRO_DIA = Date.UTC(2026, 0, 1)

export async function lerReceitasLoops() {
  const arquivos = (await readdir(RECEITAS)).filter(nome => nome.endsWith('.json')).sort()
  return (await Promise.all(arquivos.map(async nome => JSON.parse(await readFile(join(RECEITAS, nome), 'utf8'))))).flat()
}

const grupoDe = ({ cat }) => GRUPOS[cat] ?? cat
const caminhoDe = ({ id, cat }) => `${cat.toLowerCase()}/${id}.xaud`

/** The rows of the catalogue. */
export async function itensLoops() {
  return (await lerReceitasLoops()).map((receita, i) => {
    const { id, cat, bpm, tempos = 4, compassos, virada, preVolFactor, nomes } = receita
    const [EN, PT, ES] = nomes
    return {
      id,
      mapNomes: { EN, PT, ES },
      numDownloads: 0,
      date: PRIMEIRO_DIA + i * 86_400_000,
      grupoInApps: `GRUPO_LOOPS_${grupoDe(receita)}_I`,
      cat,
      bpm,
      numTempos: tempos,
      numCompassos: compassos + (virada ? virada.espaco / tempos : 0),
      ...(preVolFactor && { preVolFactor }),
    }
  })
}

let oficio = null
async function marcaDoOficio() {
  const hash = createHash('sha256')
  for (const nome of OFICIO) hash.update(await readFile(new URL(`./${nome}.mjs`, import.meta.url)))
  return hash.digest('hex')
}

/** Where a finished loop lies. Another recipe, or other tools, make another name. */
async function arquivoDe(receita) {
  const hash = createHash('sha256')
    .update(await (oficio ??= marcaDoOficio()))
    .update(JSON.stringify(receita))
  return join(PASTA, `${receita.id}.${hash.digest('hex').slice(0, 16)}.xaud`)
}

const gravar = async (destino, dados) => {
  await mkdir(dirname(destino), { recursive: true })
  await writeFile(`${destino}.${process.pid}`, dados)
  await rename(`${destino}.${process.pid}`, destino)
}

/** Makes one file. It appears whole or not at all. */
export async function gravarLoop({ receita, destino }) {
  const [{ tocarLoop }, { codificarFlac }] = await Promise.all([import('./bateria.mjs'), import('./flac.mjs')])
  await gravar(destino, Buffer.concat([PREFIXO, await codificarFlac(await tocarLoop(receita), { fineza: 15 })]))
}

async function lerLoop(receita, oficina) {
  const destino = await arquivoDe(receita)
  const pronto = await readFile(destino).catch(() => null)
  if (pronto) return pronto
  await oficina.executar('./loops.mjs', 'gravarLoop', { receita, destino })
  return readFile(destino)
}

/** The builder's step: the loops that the app is delivered with. */
export async function passoLoops(oficina) {
  const receitas = (await lerReceitasLoops()).filter(({ id }) => EMBUTIDOS[id])
  return {
    titulo: 'Rhythms  ',
    total: receitas.length,
    fazer: async avancar => {
      await Promise.all(
        receitas.map(async receita => {
          const destino = join(PUBLICO, EMBUTIDOS[receita.id], 'loops', caminhoDe(receita))
          const loop = await lerLoop(receita, oficina)
          const atual = await readFile(destino).catch(() => null)
          if (!atual?.equals(loop)) await gravar(destino, loop)
          avancar()
        }),
      )
    },
  }
}

/** The packs that there are loops for, with their recipes. */
export async function listarPacotesLoops() {
  const pacotes = JSON.parse(await readFile(join(RAIZ, 'src/rhythm/pacotesLoops.json'), 'utf8'))
  const receitas = (await lerReceitasLoops()).filter(({ id }) => !EMBUTIDOS[id])
  return new Map(
    Object.entries(pacotes)
      .map(([id, grupos]) => [id, receitas.filter(receita => grupos.includes(grupoDe(receita)))])
      .filter(([, delas]) => delas.length > 0),
  )
}

/** Builds one pack; false for a name that is none. */
export async function construirPacoteLoops(id, oficina, avancar = () => {}) {
  const receitas = (await listarPacotesLoops()).get(id)
  if (!receitas) return false
  const arquivos = await Promise.all(
    receitas.map(async receita => {
      const loop = await lerLoop(receita, oficina)
      avancar()
      return [caminhoDe(receita), [loop, SEM_COMPRIMIR]]
    }),
  )
  await gravar(join(PUBLICO, 'asset_packs', `${id}.zip`), zipSync(Object.fromEntries(arquivos)))
  return true
}

/** The builder's step for a release: every pack. */
export async function passoPacotesLoops(oficina) {
  const pacotes = await listarPacotesLoops()
  return {
    titulo: 'Rhythms +',
    total: [...pacotes.values()].flat().length,
    fazer: async avancar => {
      for (const id of pacotes.keys()) await construirPacoteLoops(id, oficina, avancar)
    },
  }
}
