/*
 * Checks the player's files against the browser's real private file system. Each test gets a root
 * folder with a random name and a new instance on top of it, so no test sees the files of another.
 * Writing is tried both with and without the browser's own move.
 */
import { beforeEach, describe, expect, it } from 'vitest'
import { ArquivosUsuario, codificarNome, decodificarNome } from './ArquivosUsuario'

const PASTA = '/Recordings'
let raiz: FileSystemDirectoryHandle
let arquivos: ArquivosUsuario

beforeEach(async () => {
  const opfs = await navigator.storage.getDirectory()
  raiz = await opfs.getDirectoryHandle(`teste-${crypto.randomUUID()}`, { create: true })
  arquivos = new ArquivosUsuario(async () => raiz)
})

const nomes = async () => (await arquivos.listar(PASTA)).map(a => a.nome).sort()

/** Browsers whose files cannot be moved take the second way. */
async function semMover(acao: () => Promise<void>): Promise<void> {
  const prototipo = FileSystemFileHandle.prototype as { move?: unknown }
  // The whole descriptor is kept, so the method comes back exactly as it was; without that, later
  // tests would take the second way too.
  const original = Object.getOwnPropertyDescriptor(prototipo, 'move')
  delete prototipo.move
  try {
    await acao()
  } finally {
    if (original) Object.defineProperty(prototipo, 'move', original)
  }
}

/**
 * Each name strains the encoding differently: '' is stored as '%', '..' as '%2e%2e', and '%2f' as
 * '%252f', which one decoding pass turns back into '%2f'.
 */
const NOMES = [
  '<img src=x onerror=alert(1)>',
  'a/b$c$,d-1234',
  'C:\\x',
  '..',
  '.',
  '',
  ' fim. ',
  '50%',
  '%2f',
  'CON',
  'acorde C#m7/G',
  'हारमोनियम 🎹',
  'x\u0000\n',
  '~parcial~x',
  'longo '.repeat(30),
]

it('keeps every typed name literally', async () => {
  for (const nome of NOMES) {
    expect(decodificarNome(codificarNome(nome))).toBe(nome)
    // The content repeats the name, so two names that fell together on disk would show up when
    // read.
    await arquivos.escrever(PASTA, nome, `de ${nome}`)
  }
  expect(await nomes()).toEqual([...NOMES].sort())
  for (const nome of NOMES) expect(await arquivos.lerTexto(PASTA, nome)).toBe(`de ${nome}`)
  for (const nome of NOMES) expect(await arquivos.excluir(PASTA, nome)).toBe(true)
  expect([await nomes(), await arquivos.contar(PASTA)]).toEqual([[], 0])
})

describe.each([
  ['moving', (acao: () => Promise<void>) => acao()],
  ['without a move', semMover],
])('%s', (_, como) => {
  it('a file appears whole or not at all', () =>
    como(async () => {
      await arquivos.escrever(PASTA, 'velho', 'inteiro')
      // A plain object that is a byte array in type only: the writer refuses it after the partial
      // file has been created.
      const fonte = { ...new Uint8Array(1) } as unknown as Uint8Array
      for (const nome of ['velho', 'novo']) await expect(arquivos.escrever(PASTA, nome, fonte)).rejects.toThrow()
      expect([await nomes(), await arquivos.lerTexto(PASTA, 'velho')]).toEqual([['velho'], 'inteiro'])
      expect(await arquivos.contar(PASTA)).toBe(1)
      // Two bytes replace seven, and nothing of the longer text may remain.
      await arquivos.escrever(PASTA, 'velho', new Uint8Array([1, 2]))
      expect([...(await arquivos.ler(PASTA, 'velho'))]).toEqual([1, 2])
    }))

  it('of writes at the same time one holds entirely', () =>
    como(async () => {
      // Each text repeats a single digit, so a mixture of two writes would equal none of them.
      const textos = Array.from({ length: 8 }, (_, i) => String(i).repeat(50_000))
      const resultados = await Promise.allSettled(textos.map(t => arquivos.escrever(PASTA, 'n', t)))
      expect(resultados.filter(r => r.status === 'rejected')).toEqual([])
      expect(textos).toContain(await arquivos.lerTexto(PASTA, 'n'))
      expect(await nomes()).toEqual(['n'])
    }))
})

it('missing files and folders are no disaster', async () => {
  expect([await arquivos.listar('/nada'), await arquivos.contar('/nada'), await arquivos.existe('/nada', 'x')]).toEqual([[], 0, false])
  expect([await arquivos.excluir('/nada', 'x'), await arquivos.excluirPasta('/nada')]).toEqual([false, false])
  await expect(arquivos.ler('/nada', 'x')).rejects.toMatchObject({ name: 'NotFoundError' })
  await arquivos.escreverCaminho('/sanfonas/id/texturas/t.webp', 'x')
  expect(await arquivos.existeCaminho('/sanfonas/id/texturas/t.webp')).toBe(true)
  // Only the inner folder goes; its parent stays and counts as empty.
  expect([await arquivos.excluirPasta('/sanfonas/id'), await arquivos.contar('/sanfonas')]).toEqual([true, 0])
})
