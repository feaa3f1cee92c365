import { readFileSync } from 'node:fs'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { todas } from '../../src/texts/tabelas/todas'

/** What runs before the texts of the language have arrived: everything that the entry imports, and what it may show meanwhile. */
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

/** Names of the texts that these modules may read. A word that only looks like one does no harm. */
export function chavesDoInicio(): readonly string[] {
  const vistos = new Set<string>()
  const palavras = new Set<string>()
  const fila = RAIZES.map(r => join(SRC, r))
  for (let modulo = fila.pop(); modulo; modulo = fila.pop()) {
    const achado = ler(modulo)
    if (!achado || vistos.has(achado[0])) continue
    const [caminho, texto] = achado
    vistos.add(caminho)
    // The tables name every text.
    if (caminho.includes('/texts/') || caminho.endsWith('.css')) continue
    for (const [palavra] of texto.matchAll(/[\p{L}_$][\p{L}\d_$]*/gu)) palavras.add(palavra)
    for (const [, alvo = ''] of texto.matchAll(IMPORTA)) fila.push(join(dirname(caminho), alvo))
  }
  return Object.keys(todas).filter(chave => palavras.has(chave))
}
