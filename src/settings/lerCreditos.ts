import { buscarAsset } from '../foundation/buscarAsset'

export interface ParagrafoCreditos {
  readonly isTitulo: boolean
  readonly texto: string
}

/** A line as long as this was broken by its writer and goes on in the next one. */
const LINHA_CHEIA = 115

/** Lines at the margin are headings; what belongs to them is indented. */
export function separarCreditos(arquivo: string): ParagrafoCreditos[] {
  const paragrafos: ParagrafoCreditos[] = []
  let isContinuacao = false
  for (const linha of arquivo.split(/\r?\n/)) {
    const texto = linha.trim()
    const anterior = paragrafos.at(-1)
    if (texto && isContinuacao && anterior) paragrafos[paragrafos.length - 1] = { ...anterior, texto: `${anterior.texto} ${texto}` }
    else if (texto) paragrafos.push({ isTitulo: !/^\s/.test(linha), texto })
    isContinuacao = linha.length >= LINHA_CHEIA
  }
  return paragrafos
}

/** Whose work sounds here. Rejects when the list can't be fetched. */
export async function lerCreditos(): Promise<ParagrafoCreditos[]> {
  return separarCreditos(await (await buscarAsset('credits.txt')).text())
}
