import { fileURLToPath } from 'node:url'
import { type Plugin, runnerImport } from 'vite'

type Ferramenta = Awaited<ReturnType<typeof runnerImport<typeof import('./moduloPronto')>>>

/**
 * Keeps the tables with their languages and editions out of what a player downloads: one small module a language remains.
 * Tests read the finished texts too, so that not every test file has to load forty tables. The dev server keeps the tables themselves.
 */
export function textosProntos(): Plugin {
  let edicao = ''
  let prontos = /\/src\/(texts\/(idioma\/\w+|tabelas\/imagens(Depois)?|textosDoInicio)|skins\/formas\/tabelaImagesSkins)\.ts$/
  let ferramenta: Promise<Ferramenta> | null = null
  return {
    name: 'textos-prontos',
    enforce: 'pre',
    apply: (_, { command }) => command === 'build' || process.env.VITEST !== undefined,
    configResolved(config) {
      edicao = config.env.VITE_EDICAO ?? ''
      if (config.command !== 'build') prontos = /\/src\/texts\/idioma\/\w+\.ts$/
    },
    watchChange() {
      ferramenta = null
    },
    async load(id) {
      const caminho = id.replaceAll('\\', '/')
      if (!prontos.test(caminho)) return null
      ferramenta ??= runnerImport<typeof import('./moduloPronto')>(fileURLToPath(new URL('moduloPronto.ts', import.meta.url)))
      const { module, dependencies } = await ferramenta
      for (const arquivo of dependencies) this.addWatchFile(arquivo)
      return module.moduloPronto(caminho, edicao)
    },
  }
}
