/*
 * Tests downloads from request to files on real storage, with only fetch replaced. The fake host
 * opens a stream and the test decides when bytes arrive, so it can cancel or spoil a download
 * midway. Each request made by pedir records its progress and how it ended, and the folder is then
 * listed to see what stayed.
 */
import { zipSync } from 'fflate'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { GerenciadorDownloads, type OpcoesDownload } from './GerenciadorDownloads'

const PASTA = '/prova_downloads'
const som = new Uint8Array([1, 2, 3])

let downloads: GerenciadorDownloads
/**
 * Belongs to the latest fetch, so a test must wait for that fetch before it sends.
 */
let enviar: ReadableStreamDefaultController<Uint8Array>
let abortado = false

/** A host that sends what the test hands it, when the test says so. */
beforeEach(() => {
  downloads = new GerenciadorDownloads()
  abortado = false
  vi.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
    const corpo = new ReadableStream<Uint8Array>({
      start(controle) {
        enviar = controle
        // An abort has to break the stream as a real fetch would; otherwise the reader would go on
        // waiting.
        init?.signal?.addEventListener('abort', () => {
          abortado = true
          controle.error(init.signal?.reason)
        })
      },
    })
    // Without a length the download reports no progress while bytes arrive.
    return new Response(corpo, { headers: { 'content-length': '1000' } })
  })
})
afterEach(async () => {
  vi.restoreAllMocks()
  await arquivosUsuario.excluirPasta(PASTA)
})

function pedir(idTask: string, opcoes: OpcoesDownload = {}) {
  const fins: string[] = []
  const progresso: number[] = []
  const fim = downloads.iniciarDownloadAssetOnDemand(
    'pacote',
    `${PASTA}/pacote.zip`,
    (snapshot, fracao) => (snapshot?.state === 'running' ? progresso.push(fracao) : fins.push(snapshot?.state ?? 'none')),
    idTask,
    opcoes,
  )
  return { fins, progresso, fim }
}

const nomes = async () => (await arquivosUsuario.listar(PASTA)).map(a => a.nome).sort()
const mandar = (arquivos: Record<string, Uint8Array>) => {
  enviar.enqueue(zipSync(arquivos))
  enviar.close()
}

test('two who want one pack share its way; one who cancels hears of it at once and the other gets the files', async () => {
  const a = pedir('a')
  const b = pedir('b')
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledTimes(1))
  enviar.enqueue(new Uint8Array(0))
  downloads.cancelarDownload('a')
  // Checked with no wait in between: the callback runs inside cancelarDownload.
  expect(a.fins).toEqual(['canceled'])
  expect(abortado).toBe(false)
  mandar({ 'um.txt': som, 'dois.txt': som })
  await Promise.all([a.fim, b.fim])
  expect([a.fins, b.fins]).toEqual([['canceled'], ['success']])
  expect(b.progresso).toEqual([...b.progresso].sort((x, y) => x - y))
  expect(await nomes()).toEqual(['dois.txt', 'um.txt'])
  expect(downloads.isBaixando('b')).toBe(false)
})

test('the last one who cancels ends the transfer, and the same pack can be fetched again', async () => {
  const a = pedir('a')
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledTimes(1))
  downloads.cancelarDownload('a')
  await a.fim
  expect(abortado).toBe(true)
  // Cancelling has removed the old transfer, so this request starts its own, which fetches only
  // after the old one has cleaned up.
  const b = pedir('a')
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledTimes(2))
  mandar({ 'um.txt': som })
  await b.fim
  expect([a.fins, b.fins]).toEqual([['canceled'], ['success']])
})

test.each([
  ['cancelled while it unpacks', () => downloads.cancelarDownload('a'), 'canceled'],
  [
    'it cannot be unpacked',
    () => {
      throw new Error('full')
    },
    'error',
  ],
])('%s: nothing half done stays, and what was there before does', async (_, estragar, fim) => {
  await arquivosUsuario.escrever(PASTA, 'antigo.txt', som)
  const a = pedir('a', {
    instalar: async (_arquivos, { escrever }) => {
      // This file existed before, so a failure leaves it; novo.txt is an addition and is removed.
      // After a cancel, the write of outro.txt is what throws.
      await escrever('antigo.txt', som)
      await escrever('novo.txt', som)
      estragar()
      await escrever('outro.txt', som)
    },
  })
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledTimes(1))
  mandar({ 'x.txt': som })
  await a.fim
  expect(a.fins).toEqual([fim])
  // A cancelled request ends at once, while the removal of novo.txt may still be running, hence
  // the wait.
  await vi.waitFor(async () => expect(await nomes()).toEqual(['antigo.txt']))
})

test.each(['../fora.txt', '/fora.txt', 'a/../../fora.txt', 'a\\b.txt'])('a pack that holds "%s" is refused whole', async nome => {
  const a = pedir('a')
  await vi.waitFor(() => expect(fetch).toHaveBeenCalledTimes(1))
  mandar({ 'bom.txt': som, [nome]: som })
  await a.fim
  expect(a.fins).toEqual(['error'])
  // Needs no wait: an error is told only after the clean-up, so bom.txt is gone even if it had
  // been written.
  expect(await nomes()).toEqual([])
})

test('an archive among the files becomes its content', async () => {
  // The content decides, not the name: a zip called mp3 is unpacked all the same.
  await arquivosUsuario.escrever(PASTA, 'banco.mp3', zipSync({ '30.xaud': som }))
  expect(await downloads.extrairArquivo(`${PASTA}/banco.mp3`, `${PASTA}/banco`)).toBe(true)
  expect(await nomes()).toEqual([])
  expect(await arquivosUsuario.lerCaminho(`${PASTA}/banco/30.xaud`)).toEqual(som)
  // A missing archive gives a result, not an exception.
  expect(await downloads.extrairArquivoComRetorno(`${PASTA}/falta.zip`)).toEqual([false, []])
})
