import { readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'

/** What runs before the texts of the language and most pictures' names have arrived: everything that the entry imports, and what it may show meanwhile. */
const RAIZES = ['main.tsx', 'ui/ToastOverlay.tsx', 'ui/DialogCarregandoGenerico.tsx']

const SRC = fileURLToPath(new URL('../../src', import.meta.url))
const IMPORTA = /^(?:import|export)\b(?!\s+type\b)(?:[\w\s{},*$]+\bfrom)?\s*['"](\.{1,2}\/[^'"]+)['"]/gm

function ler(modulo: string): [caminho: string, texto: string] | null {
  for (const fim of ['', '.ts', '.tsx'])
    try {
      return [modulo + fim, readFileSync(modulo + fim, 'utf8')]
    } catch {
      // the next ending
    }
  return null
}

let nomes: ReadonlySet<string> | null = null

/** Every word in these modules: the texts and pictures that they may read are among them. A word that only looks like one does no harm. */
export function nomesDoInicio(): ReadonlySet<string> {
  return (nomes ??= juntar())
}

function juntar(): Set<string> {
  const vistos = new Set<string>()
  const palavras = new Set<string>()
  const fila = RAIZES.map(r => join(SRC, r))
  for (let modulo = fila.pop(); modulo; modulo = fila.pop()) {
    const achado = ler(modulo)
    if (!achado || vistos.has(achado[0])) continue
    const [caminho, texto] = achado
    vistos.add(caminho)
    // The tables name every text and picture.
    if (caminho.includes('/texts/') || caminho.endsWith('.css')) continue
    for (const [palavra] of texto.matchAll(/[\p{L}_$][\p{L}\d_$]*/gu)) palavras.add(palavra)
    for (const [, alvo = ''] of texto.matchAll(IMPORTA)) fila.push(join(dirname(caminho), alvo))
  }
  return palavras
}
