/*
 * Global setup for vitest: builds into a cache folder, serves that folder together with public,
 * and provides the address to the tests as endereco. The returned function is the teardown.
 */
import { join } from 'node:path'
import { build } from 'vite'
import type { TestProject } from 'vitest/node'
import { servir } from '../tools/servidor.mjs'

declare module 'vitest' {
  interface ProvidedContext {
    endereco: string
  }
}

/** Builds the app as it ships and serves it while the journeys run. */
export default async function montar(projeto: TestProject): Promise<() => Promise<void>> {
  const raiz = join(import.meta.dirname ?? new URL('.', import.meta.url).pathname, '..')
  const pasta = join(raiz, '.cache/jornadas')
  // The public folder is served from where it lies, so copying it is needless.
  await build({ root: raiz, logLevel: 'error', build: { outDir: pasta, emptyOutDir: true, copyPublicDir: false } })
  const { url, fechar } = await servir([pasta, join(raiz, 'public')])
  projeto.provide('endereco', url)
  return fechar
}
