/*
 * Works out a song's note rate from its slow version and keeps the result by song id for as long
 * as this object lives.
 */
import { type ArquivoSom, FAIXAS } from '../../recording/ArquivoSom'
import type { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import { AnaliseArquivoSomHelper } from './AnaliseArquivoSomHelper'
import type { ContextoRenderizacao } from './ContextoRenderizacao'

/** How fast the songs' notes come. Each song is read once, whoever asks. */
export class AnalisesMusicas {
  private readonly analises = new Map<string, Promise<AnaliseArquivoSomHelper>>()

  constructor(readonly lerAsset: ContextoRenderizacao['lerAsset']) {}

  get(musica: EtapaMusicaAprender): Promise<AnaliseArquivoSomHelper> {
    let analise = this.analises.get(musica.id)
    if (!analise) {
      // The promise is stored before it settles, so callers that come meanwhile share one reading.
      // A failed reading is kept too, as rate 0, which grades as FACIL.
      analise = musica.gerarArquivoSom('LENTA', this).then(
        arquivo => new AnaliseArquivoSomHelper(musica.id, calcularNotasPorSegundo(arquivo)),
        () => new AnaliseArquivoSomHelper(musica.id, 0),
      )
      this.analises.set(musica.id, analise)
    }
    return analise
  }
}

/** Presses and releases count alike. */
function calcularNotasPorSegundo(arquivo: ArquivoSom): number {
  const duracao = arquivo.getDuracaoUs()
  // Microseconds to seconds: 40 events in 10,000,000 µs give 4. An empty file gives 0 instead of a
  // division by zero.
  return duracao > 0 ? ((arquivo.getTrackById(FAIXAS.teclado)?.eventos.length ?? 0) / duracao) * 1e6 : 0
}
