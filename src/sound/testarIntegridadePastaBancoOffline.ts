/*
 * Compares the sample files expected for a register with those listed in its folder, and reports
 * how many were expected, how many are missing and how many are empty. It goes by names and sizes
 * and doesn't open the files.
 */
import { arquivosUsuario } from '../platform/ArquivosUsuario'
import { BancoSom } from './BancoSom'
import { Registro } from './Registro'
import { ResIntegridadeOfflineSamples } from './ResIntegridadeOfflineSamples'

/** Looks whether every sample of a downloaded register is on the device. */
export async function testarIntegridadePastaBancoOffline(registro: Registro): Promise<ResIntegridadeOfflineSamples> {
  const [min, max] = BancoSom.getRangeMinMax(registro.bancoSom.id)
  const pasta = Registro.getCaminhoHelper(registro, '', registro.isFreeBass)
  const tamanhos = new Map((await arquivosUsuario.listar(pasta)).map(a => [a.nome, a.tamanho]))
  // The upper key is included: [17, 46] gives 30 names, '17.xaud' to '46.xaud'.
  const chaves = Array.from({ length: max - min + 1 }, (_, i) => `${min + i}.xaud`)
  const ausentes = chaves.filter(nome => !tamanhos.has(nome)).length
  // A missing file yields undefined here, not 0, so it isn't counted a second time as empty.
  const vazios = chaves.filter(nome => tamanhos.get(nome) === 0).length
  return new ResIntegridadeOfflineSamples(chaves.length, ausentes, vazios)
}
