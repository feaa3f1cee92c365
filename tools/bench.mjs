// Builds the measured modules as they ship, runs them in Chromium one after the other, and prints what they answer.
import { join } from 'node:path'
import { MEDIDAS } from './medidas.mjs'
import { prepararPacotes, RAIZ } from './preparar.mjs'

// Has to run before the modules below are loaded. They are imported with await because static
// imports would be evaluated ahead of this call.
prepararPacotes()
const { build } = await import('vite')
const { chromium } = await import('playwright-core')
const { construirConteudo } = await import('./conteudo/construir.mjs')
const { acharChromium } = await import('./navegador.mjs')
const { servir } = await import('./servidor.mjs')
const roteiros = await import('./roteiros.mjs')

const executablePath = await acharChromium()
await construirConteudo()
const pasta = join(RAIZ, '.cache/medidas')
const pastaApp = join(RAIZ, '.cache/medidas-app')
/**
 * A module that several measurements share is built once, and entries without one add nothing. The
 * position in this list names the bundle (the first becomes medida0.js), and medirModulo finds it
 * again by the same position.
 */
const modulos = [...new Set(MEDIDAS.flatMap(({ modulo }) => modulo ?? []))]
await build({ root: RAIZ, logLevel: 'warn', build: { outDir: pastaApp, emptyOutDir: true, copyPublicDir: false } })
// Each measured module is an entry of its own, and strict signatures keep its exports, which
// medirModulo calls by name.
await build({
  root: RAIZ,
  logLevel: 'warn',
  build: {
    outDir: pasta,
    emptyOutDir: true,
    copyPublicDir: false,
    rollupOptions: {
      input: Object.fromEntries(modulos.map((modulo, i) => [`medida${i}`, join(RAIZ, modulo)])),
      preserveEntrySignatures: 'strict',
      output: { entryFileNames: '[name].js' },
    },
  },
})

const servidor = await servir([pasta, join(RAIZ, 'public')])
const app = await servir([pastaApp, join(RAIZ, 'public')])
const navegador = await chromium.launch({
  executablePath,
  args: ['--autoplay-policy=no-user-gesture-required', '--disable-background-networking'],
})
/**
 * Runs one exported function in a fresh page. The empty page is answered by the route under the
 * server's own address, so that the import of the bundle resolves against that server.
 */
async function medirModulo(modulo, funcao) {
  const pagina = await navegador.newPage()
  try {
    await pagina.route('**/vazia.html', rota => rota.fulfill({ contentType: 'text/html', body: '<!doctype html><title>.</title>' }))
    await pagina.goto(`${servidor.url}vazia.html`)
    // The callback runs inside the page and sees none of this file's variables; path and function
    // name travel as arguments.
    return await pagina.evaluate(
      async ([endereco, funcao]) => (await import(endereco))[funcao](),
      [`/medida${modulos.indexOf(modulo)}.js`, funcao],
    )
  } finally {
    await pagina.close()
  }
}

let fora = 0
try {
  for (const { nome, modulo, funcao, roteiro, limites = {} } of MEDIDAS) {
    const resposta = roteiro ? await roteiros[roteiro]({ navegador, url: app.url }) : await medirModulo(modulo, funcao)
    console.log(`\n${nome}`)
    // A bare number is treated as { valor: number }, so its limits must stand under valor.
    for (const [chave, valor] of Object.entries(typeof resposta === 'number' ? { valor: resposta } : resposta)) {
      // Without limits a figure is only printed. NaN fails the comparison and counts as out of
      // bounds.
      const [menor, maior] = limites[chave] ?? [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY]
      const dentro = valor >= menor && valor <= maior
      if (!dentro) fora++
      const alvo =
        chave in limites
          ? `  ${dentro ? 'ok' : 'OUT OF BOUNDS'} (${maior === Number.POSITIVE_INFINITY ? `at least ${menor}` : `at most ${maior}`})`
          : ''
      console.log(`  ${chave.padEnd(14)} ${valor.toFixed(2).padStart(10)}${alvo}`)
    }
  }
} finally {
  await navegador.close()
  await servidor.fechar()
  await app.fechar()
}
process.exitCode = fora ? 1 : 0
