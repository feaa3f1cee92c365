import type { Microssegundos } from '../foundation/unidades'

/**
 * The player's files carry a few facts in their names, so that a list can show them without opening a file:
 * "Waltz$,d-5000000" is called Waltz and lasts five seconds. A "$" that the player typed is written as "%24".
 */

/** Only what would be taken for something else is written differently: nearly every name stays as it was typed. */
export function codificarNomeUI(nome: string): string {
  return nome.replace(/\$|%(?=2[45])/g, c => (c === '$' ? '%24' : '%25'))
}

function decodificarNomeUI(nome: string): string {
  return nome.replace(/%2([45])/g, (_, digito) => (digito === '4' ? '$' : '%'))
}

/** Display name under "nomeUI", and the pairs behind the "$". Empty for a name that carries nothing. */
export function parseMetadados(nomeArquivo: string): ReadonlyMap<string, string> {
  const [nome = '', metadados] = nomeArquivo.split('$')
  const fatos = new Map<string, string>()
  if (metadados === undefined) return fatos
  fatos.set('nomeUI', decodificarNomeUI(nome))
  for (const par of metadados.split(',')) {
    const [chave, valor, ...resto] = par.split('-')
    if (chave !== undefined && valor !== undefined && resto.length === 0) fatos.set(chave, valor)
  }
  return fatos
}

/** A recording: its name, and how long it lasts where that is known. */
export function parseSufixNomeArquivoSom(nomeArquivo: string): { nomeUI: string; duracao: Microssegundos | null } {
  const semExtensao = nomeArquivo.replace(/\.mid$/, '')
  const fatos = parseMetadados(semExtensao)
  return { nomeUI: fatos.get('nomeUI') ?? semExtensao, duracao: lerInteiro(fatos.get('d')) }
}

export function gerarSufixNomeArquivoSom(nomeUI: string, duracao: Microssegundos): string {
  return `${codificarNomeUI(nomeUI)}$,d-${Math.round(duracao)}`
}

/** A chord sequence: its name, and how many chords it has. */
export function parseSufixNomeArquivoSequenciaAcordes(nomeArquivo: string): { nomeUI: string; numAcordes: number | null } {
  const fatos = parseMetadados(nomeArquivo)
  return { nomeUI: fatos.get('nomeUI') ?? SEM_NOME, numAcordes: lerInteiro(fatos.get('nac')) }
}

export function gerarSufixNomeArquivoSequenciaAcordes(nomeUI: string, numAcordes: number): string {
  return `${codificarNomeUI(nomeUI)}$,nac-${numAcordes}`
}

/** An instrument preset: its name, and the banks that it plays. */
export interface MetaDadosPresetInstrumento {
  readonly nomeUI: string
  readonly lBancosSom: readonly string[] | null
}

export function parseSufixNomeArquivoPresetsInstrumentos(nomeArquivo: string): MetaDadosPresetInstrumento {
  const fatos = parseMetadados(nomeArquivo)
  return { nomeUI: fatos.get('nomeUI') ?? SEM_NOME, lBancosSom: fatos.get('bs')?.split(')') ?? null }
}

export function gerarSufixNomeArquivoPresetInstrumentos(nomeUI: string, idsBancos: readonly string[]): string {
  return `${codificarNomeUI(nomeUI)}$bs-${idsBancos.join(')')}`
}

const SEM_NOME = 'NAME NOT FOUND'

const lerInteiro = (texto: string | undefined): number | null => (texto && /^-?\d+$/.test(texto) ? Number(texto) : null)
