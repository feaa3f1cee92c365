import type { ArquivoSom } from './ArquivoSom'
import { isNota } from './eventos'

/** Takes out presses without an end and ends without a press: they would leave a key sounding, or silence another one. */
export function corrigirErrosAninhamentoArquivoSom(arquivo: ArquivoSom): void {
  const vezes = new Map<string, number>()
  const faixas = arquivo.tracks.filter(t => t.trackId < 100)
  for (const { eventos } of faixas) for (const e of eventos) if (isNota(e)) vezes.set(e.noteValue, (vezes.get(e.noteValue) ?? 0) + 1)
  for (const faixa of faixas) faixa.eventos = faixa.eventos.filter(e => !isNota(e) || vezes.get(e.noteValue) === 2)
}
