import { signal } from '@preact/signals'
import type { ClassificacaoExecucao, Contador } from './ClassificacaoExecucao'
import { TipoRegiaoToqueNotaCadente } from './TipoRegiaoToqueNotaCadente'

const CONTADOR_DA_REGIAO: Partial<Record<TipoRegiaoToqueNotaCadente, Contador>> = {
  PRESS_PERFEITO: 'numNotasCertasPrecisaoAlta',
  PRESS_BOM: 'numNotasCertasPrecisaoNormal',
  SOLTAR_FINAL_DA_CALDA: 'numNotasMantidasPressionadasCertas',
}
/** Every so many hits in a row are worth one time more, up to the highest multiplier. */
const ACERTOS_POR_NIVEL = 4
const MAX_MULTIPLICADOR = 5

/** Points, streak and counters of the run. */
export class PlacarExecucao {
  /** Null between runs. */
  readonly vnClassificacaoAtual = signal<ClassificacaoExecucao | null>(null)
  readonly vnMultiplicadorPontos = signal(1)
  readonly vnNumNotasAcertadasEmSequencia = signal(0)

  iniciar(classificacao: ClassificacaoExecucao): void {
    this.vnClassificacaoAtual.value = classificacao
    this.resetarSequenciaNotasCorretas()
  }

  /** Hands the record over: a run is graded once. */
  retirar(): ClassificacaoExecucao | null {
    const classificacao = this.vnClassificacaoAtual.peek()
    this.vnClassificacaoAtual.value = null
    return classificacao
  }

  contar(contador: Contador, quantos = 1): void {
    this.somar({ [contador]: quantos })
  }

  private somar(parcelas: Partial<Record<Contador, number>>): void {
    this.vnClassificacaoAtual.value = this.vnClassificacaoAtual.peek()?.somar(parcelas) ?? null
  }

  /** Answers the points, as the multiplier stands now. */
  somarPontosNotaAcertada(regiao: TipoRegiaoToqueNotaCadente): number {
    const pontos = Math.round(TipoRegiaoToqueNotaCadente.getPontos(regiao) * this.vnMultiplicadorPontos.peek())
    const contador = CONTADOR_DA_REGIAO[regiao]
    this.somar({ numPontos: pontos, ...(contador && { [contador]: 1 }) })
    return pontos
  }

  /** What a held note earns from time to time. */
  somarPontosExtras(): number {
    const pontos = this.vnMultiplicadorPontos.peek()
    this.somar({ numPontos: pontos })
    return pontos
  }

  /** Answers the new multiplier when it has grown. */
  incrementarNumNotasAcertadasSeq(): number | null {
    const sequencia = this.vnNumNotasAcertadasEmSequencia.peek() + 1
    this.vnNumNotasAcertadasEmSequencia.value = sequencia
    const classificacao = this.vnClassificacaoAtual.peek()
    if (classificacao && sequencia > classificacao.valores.numNotasMaiorSequenciaNotasCertas)
      this.vnClassificacaoAtual.value = classificacao.clonar({ numNotasMaiorSequenciaNotasCertas: sequencia })
    const multiplicador = Math.min(MAX_MULTIPLICADOR, 1 + Math.floor(sequencia / ACERTOS_POR_NIVEL))
    if (multiplicador === this.vnMultiplicadorPontos.peek()) return null
    this.vnMultiplicadorPontos.value = multiplicador
    return multiplicador
  }

  resetarSequenciaNotasCorretas(): void {
    this.vnNumNotasAcertadasEmSequencia.value = 0
    this.vnMultiplicadorPontos.value = 1
  }
}
