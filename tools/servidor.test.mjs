/*
 * Starts the static server on a temporary folder and checks status and content type for plain,
 * escaped, missing and outward-pointing addresses. The served folder is app, one level below the
 * temporary root, so that a file can lie just outside it. Requests go through node:http, and the
 * server and the folder are removed at the end.
 */
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises'
import { request } from 'node:http'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { afterAll, beforeAll, expect, it } from 'vitest'
import { servir } from './servidor.mjs'

let pasta
let servidor

beforeAll(async () => {
  pasta = await mkdtemp(join(tmpdir(), 'servidor-'))
  await mkdir(join(pasta, 'app'))
  // Lies beside the served folder: the two addresses that climb with .. must answer 404 although
  // this file exists.
  await writeFile(join(pasta, 'segredo.txt'), 'x')
  await writeFile(join(pasta, 'app/index.html'), '<!doctype html>')
  // The name needs escapes in an address, and its ending has no entry in the type table, so
  // application/octet-stream is expected.
  await writeFile(join(pasta, 'app/a#b$c,d)e.xaud'), 'som')
  servidor = await servir([join(pasta, 'app')], {
    aoFaltar: async endereco => {
      if (endereco !== '/depois.zip') return false
      await writeFile(join(pasta, 'app/depois.zip'), 'zip')
      return true
    },
  })
})

afterAll(async () => {
  await servidor.fechar()
  await rm(pasta, { recursive: true })
})

// fetch would tidy the address before sending it.
const pedir = caminho =>
  new Promise((resolver, rejeitar) => {
    const { hostname, port } = new URL(servidor.url)
    request({ hostname, port, path: caminho }, resposta => resolver([resposta.resume().statusCode, resposta.headers['content-type']]))
      .on('error', rejeitar)
      .end()
  })

it.each([
  ['/', 200, 'text/html; charset=utf-8'],
  ['/a%23b%24c%2Cd)e.xaud?v=1', 200, 'application/octet-stream'],
  ['/depois.zip', 200, 'application/zip'],
  ['/nada.html', 404, 'text/plain; charset=utf-8'],
  ['/../segredo.txt', 404, 'text/plain; charset=utf-8'],
  ['/%2e%2e%2fsegredo.txt', 404, 'text/plain; charset=utf-8'],
  ['/%', 404, 'text/plain; charset=utf-8'],
])('%s is answered with %i', async (caminho, codigo, tipo) => {
  expect(await pedir(caminho)).toEqual([codigo, tipo])
})
