// Sound banks: one folder a bank, one file a key, and metadados.json with the loops of held instruments.
import { createHash } from 'node:crypto'
import { mkdir, readdir, readFile, rename, rm, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { RAIZ } from './caminhos.mjs'
import { combinarCores, cordasGravadas } from './piano.mjs'
import { midiDaTecla } from './teclas.mjs'

export const lerReceitas = async () => JSON.parse(await readFile(join(RAIZ, 'content/bancos/bancos.json'), 'utf8'))

/** The parts of the builder that every bank passes through, and those that only one kind of instrument needs. */
const OFICIO = ['amostra', 'bancos', 'ogg', 'onda', 'teclas']
const MESTRES = {
  eletrico: ['eletrico'],
  laminas: ['laminas'],
  orgao: ['orgao'],
  pad: ['pad'],
  piano: ['cordas', 'piano', 'timbre'],
  sintetizador: ['pad', 'sintetizador'],
  soundfont: ['soundfont', 'timbre'],
}

const lidos = new Map()
function lerOficio(nome) {
  if (!lidos.has(nome)) lidos.set(nome, readFile(new URL(`./${nome}.mjs`, import.meta.url)))
  return lidos.get(nome)
}

/** What a bank is made of: its recipe's sound and the builder itself. A bank with the same mark needn't be built again. */
export async function marca({ som, teclas, volume, qualidade }) {
  const hash = createHash('sha256').update(JSON.stringify({ som, teclas, volume, qualidade }))
  const mestres = [som, ...(som.camadas ?? [])].flatMap(({ tipo = som.tipo }) => MESTRES[tipo])
  for (const nome of [...OFICIO, ...new Set(mestres)]) hash.update(await lerOficio(nome))
  return hash.digest('hex').slice(0, 16)
}

export const teclasDe = ({ teclas: [menor, maior] }) => Array.from({ length: maior - menor + 1 }, (_, i) => menor + i)

async function estaPronto(receita, pasta) {
  try {
    const { receita: feita } = JSON.parse(await readFile(join(pasta, 'metadados.json'), 'utf8'))
    const arquivos = new Set(await readdir(pasta))
    return feita === (await marca(receita)) && teclasDe(receita).every(tecla => arquivos.has(`${tecla}.xaud`))
  } catch {
    return false
  }
}

/** Builds one bank into `pasta`, which appears whole or not at all. `avancar` is called once a key. */
export async function construirBanco(receita, pasta, oficina, avancar) {
  const chaves = teclasDe(receita)
  if (await estaPronto(receita, pasta)) {
    avancar(chaves.length)
    return false
  }
  const provisoria = `${pasta}.${process.pid}`
  await rm(provisoria, { recursive: true, force: true })
  await mkdir(provisoria, { recursive: true })
  const { som, volume, qualidade } = receita
  const [longa, curta] = som.duracao ?? [0, 0]
  const teclas = chaves.map(tecla => ({ tecla, midi: midiDaTecla(tecla), duracao: longa + ((curta - longa) * (tecla - 6)) / 40 }))
  const destino = { pasta: provisoria, volume, qualidade }

  let trabalhos
  if (som.tipo === 'piano') {
    const notas = cordasGravadas(midiDaTecla(chaves[0]), midiDaTecla(chaves.at(-1)), som.dispensadas)
    const ouvidas = await Promise.all(
      notas.map(midi => oficina.executar('./piano.mjs', 'ouvirCorda', { pacote: som.pacote, camada: som.camada, midi })),
    )
    const maisPerto = midi => notas.reduce((a, b) => (Math.abs(b - midi) <= Math.abs(a - midi) ? b : a))
    trabalhos = combinarCores(ouvidas).map(corda => ({
      funcao: 'gravarCorda',
      dados: { corda, som, teclas: teclas.filter(t => maisPerto(t.midi) === corda.midi) },
    }))
  } else {
    trabalhos = teclas.map(({ tecla, duracao }) => ({ funcao: 'gravarTecla', dados: { tecla, duracao, som } }))
  }
  const feitas = await Promise.all(
    trabalhos.map(async ({ funcao, dados }) => {
      const amostras = await oficina.executar('./amostra.mjs', funcao, { ...dados, ...destino })
      avancar(amostras.length)
      return amostras
    }),
  )
  const metadados = { formato: 1, receita: await marca(receita), ...Object.fromEntries(feitas.flat()) }
  await writeFile(join(provisoria, 'metadados.json'), JSON.stringify(metadados))
  await rm(pasta, { recursive: true, force: true })
  await rename(provisoria, pasta).catch(async erro => {
    // Another build may have finished the same bank a moment ago.
    await rm(provisoria, { recursive: true, force: true })
    if (!(await estaPronto(receita, pasta))) throw erro
  })
  return true
}
