// What every command needs on a fresh machine: a recent Node and the packages that the project names.
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const RAIZ = fileURLToPath(new URL('../', import.meta.url))

const lerJson = caminho => JSON.parse(readFileSync(join(RAIZ, caminho), 'utf8'))

export function parar(mensagem) {
  console.error(`\n${mensagem}\n`)
  process.exit(1)
}

/** Packages that are missing, or installed in another version than the lock file names. */
function pacotesFaltando() {
  const { dependencies = {}, devDependencies = {} } = lerJson('package.json')
  const { packages } = lerJson('package-lock.json')
  return Object.keys({ ...dependencies, ...devDependencies }).filter(nome => {
    try {
      return lerJson(`node_modules/${nome}/package.json`).version !== packages[`node_modules/${nome}`]?.version
    } catch {
      return true
    }
  })
}

export function prepararPacotes() {
  const [maior, menor] = process.versions.node.split('.').map(Number)
  if (maior < 20 || (maior === 20 && menor < 19))
    parar(`This needs Node.js 20.19 or newer; you have ${process.versions.node}. Get it from https://nodejs.org`)
  if (pacotesFaltando().length === 0) return
  console.log('Installing packages …')
  const { status } = spawnSync('npm', ['install', '--no-audit', '--no-fund'], {
    cwd: RAIZ,
    stdio: 'inherit',
    shell: process.platform === 'win32',
  })
  if (status !== 0) parar('The packages could not be installed. Is this computer online?')
}

/** Runs one of the installed tools and answers its exit code. */
export function rodar(comando, argumentos, ambiente = {}) {
  const { bin } = lerJson(`node_modules/${comando}/package.json`)
  const arquivo = join(RAIZ, 'node_modules', comando, typeof bin === 'string' ? bin : bin[comando])
  return (
    spawnSync(process.execPath, [arquivo, ...argumentos], { cwd: RAIZ, stdio: 'inherit', env: { ...process.env, ...ambiente } }).status ?? 1
  )
}
