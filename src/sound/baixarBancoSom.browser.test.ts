/*
 * Takes one bank through its life on the device with a faked `fetch`: missing, downloaded twice at
 * once, damaged, and refused by the server. The steps build on each other, because the later
 * checks need the files that the first download wrote.
 */
import { zipSync } from 'fflate'
import { afterEach, expect, test, vi } from 'vitest'
import { ligar } from '../foundation/Ligacoes'
import { ResourceManager } from '../foundation/ResourceManager'
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { BancoSom } from './BancoSom'
import { GerenciadorAudio } from './GerenciadorAudio'

// Otherwise the faked `fetch` and the written files would carry over into the next test.
afterEach(async () => {
  vi.restoreAllMocks()
  await arquivosUsuario.excluirPasta('/sounds')
})

test('a downloaded bank is complete on the device; nothing leaves its folder', async () => {
  ResourceManager.inicializar({ locale: 'en-US', largura: 844, altura: 390 })
  const gerenciadorAudio = new GerenciadorAudio()
  ligar({ instance: () => ({ gerenciadorAudio }) as never })
  const banco = BancoSom.fromMap({
    id: 'violin_tremolo_1',
    mapNomes: { EN: 'Violin' },
    numDownloads: 1,
    date: 1,
    tipoBancoSom: 'CROMATICO',
    cat: 'VIOLINO',
    isGlobal: true,
  })
  gerenciadorAudio.soundBank.addReg(banco.id, banco, false, false)
  expect(await banco.checarIntegridadeDisco()).toBe(false)

  const som = new Uint8Array([1, 2, 3])
  // 27 samples, from 20.xaud to 46.xaud.
  const samples = Object.fromEntries(Array.from({ length: 27 }, (_, i) => [`${20 + i}.xaud`, som]))
  // The samples lie in a zip inside the zip. The other entries don't belong to the bank, two of
  // them with paths that lead out of their folder.
  const pacote = zipSync({ 'violin_tremolo_1.mp3': zipSync({ ...samples, '../fora.xaud': som }), '../../x.mp3': som, 'leia.txt': som })
  // Builds a new Response for each call, since a body can be read only once.
  const pedidos = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(pacote as Uint8Array<ArrayBuffer>))
  const progresso: number[] = []
  const baixar = () => new Promise(fim => void banco.baixar(fim, p => void progresso.push(p)))
  // Two banks of one family that are asked for together come in one download.
  expect(await Promise.all([baixar(), baixar()])).toEqual([true, true])
  expect(pedidos).toHaveBeenCalledTimes(1)
  expect(progresso.at(-1)).toBe(1)
  expect(await banco.checarIntegridadeDisco()).toBe(true)
  expect(await arquivosUsuario.listar('/sounds/bancos_de_som/cromaticos')).toEqual([])

  // One emptied sample is enough to make the bank incomplete.
  await arquivosUsuario.escrever('/sounds/bancos_de_som/cromaticos/violin_tremolo_1', '30.xaud', new Uint8Array())
  expect(await banco.checarIntegridadeDisco()).toBe(false)
  pedidos.mockImplementation(async () => new Response(null, { status: 404 }))
  expect(await baixar()).toBe(false)
})
