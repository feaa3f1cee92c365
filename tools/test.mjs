// The same set-up as a start, then every test, in Node and in a real Chromium. Arguments go to Vitest.
import { rmSync } from 'node:fs'
import { parar, prepararPacotes, rodar } from './preparar.mjs'
import { lerResultado, RELATORIO } from './resultado.mjs'

prepararPacotes()
const { construirConteudo } = await import('./conteudo/construir.mjs')
const { acharChromium } = await import('./navegador.mjs')

const CHROMIUM_PATH = await acharChromium()
await construirConteudo()

rmSync(RELATORIO, { force: true })
const codigo = rodar(
  'vitest',
  ['run', '--reporter=default', '--reporter=json', `--outputFile.json=${RELATORIO}`, ...process.argv.slice(2)],
  { CHROMIUM_PATH },
)
let resultado
try {
  resultado = lerResultado()
} catch {
  parar('Vitest ended without a result.')
}
console.log(`\n${resultado.passaram} passed, ${resultado.falharam} failed`)
process.exitCode = codigo || (resultado.falharam > 0 ? 1 : 0)
