/*
 * Keeps the counters of a run, turns them into a grade and stars, and converts them to and from
 * the short keys of the progress file. Counting goes through `somar`, then `calcularNota` writes
 * the grade into a new record; until then `nota` keeps its former value. Finished records can be
 * merged with `media` or compared with a stored one by `atualizarClassificacao`. The list of
 * counter names drives the zero record, the sums and the JSON alike, so a new entry in
 * `CONTADORES` reaches all of them.
 */
import { calcMediaPonderada } from '../../foundation/colecoes'
import { limitar } from '../../foundation/limitar'
import { doubleToPrecision } from '../../foundation/textos'
import type { Milissegundos } from '../../foundation/unidades'
import { TipoDificuldade } from './TipoDificuldade'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'

/** The counters of a run, with their short names in the progress file. */
const CONTADORES = {
  numTotalNotasExecucaoAprender: 'TN',
  numTotalNotasComCaudaNaExecucaoAprender: 'TNC',
  numNotasCertasPrecisaoNormal: 'CPN',
  numNotasCertasPrecisaoAlta: 'CPA',
  numNotasMantidasPressionadasCertas: 'CMP',
  numNotasMaiorSequenciaNotasCertas: 'CMS',
  numToquesErrados: 'TE',
  numNotasPerdidas: 'NP',
  numPontos: 'P',
} as const

export type Contador = keyof typeof CONTADORES
const NOMES = Object.keys(CONTADORES) as readonly Contador[]
/** What a better run replaces in the stored record. */
const DO_MELHOR = NOMES.filter(n => n !== 'numTotalNotasExecucaoAprender' && n !== 'numTotalNotasComCaudaNaExecucaoAprender')

/**
 * Matched by position with the four shares in `calcularNota`; reordering one list means reordering
 * the other.
 */
const PESOS = [0.5, 0.7, 0.3, 0.3]

const fracao = (parte: number, todo: number) => limitar(parte / todo)

type Valores = Readonly<Record<Contador, number>> & {
  /** 0 to 1. */
  readonly nota: number
  /**
   * Stays 0 until `media` stamps it or a stored value is read.
   */
  readonly tsConclusao: Milissegundos
}

/**
 * One object serves every new record, which works because `clonar` copies the values instead of
 * changing them.
 */
const ZERO = { ...Object.fromEntries(NOMES.map(n => [n, 0])), nota: 0, tsConclusao: 0 } as Valores

/** The score of a run, and the best one of a stage. It never changes: every count makes a new record. */
export class ClassificacaoExecucao {
  private constructor(
    readonly id: string,
    readonly modalidade: TipoModalidadeAprender,
    readonly dificuldade: TipoDificuldade,
    readonly valores: Valores,
  ) {}

  static zero(dificuldade: TipoDificuldade, id: string, modalidade: TipoModalidadeAprender): ClassificacaoExecucao {
    return new ClassificacaoExecucao(id, modalidade, dificuldade, ZERO)
  }

  get numPontos(): number {
    return this.valores.numPontos
  }
  get nota(): number {
    return this.valores.nota
  }

  /**
   * Identity, mode and difficulty carry over; the given values win over the old ones because they
   * are spread last.
   */
  clonar(valores: Partial<Valores>): ClassificacaoExecucao {
    return new ClassificacaoExecucao(this.id, this.modalidade, this.dificuldade, { ...this.valores, ...valores })
  }

  /** The record with some counters raised. */
  somar(parcelas: Partial<Record<Contador, number>>): ClassificacaoExecucao {
    const novos: Partial<Record<Contador, number>> = {}
    // Only the named counters are touched: `{ numPontos: 10 }` on 50 points gives 60. An undefined
    // entry adds 0.
    for (const nome of Object.keys(parcelas) as Contador[]) novos[nome] = this.valores[nome] + (parcelas[nome] ?? 0)
    return this.clonar(novos)
  }

  private get numCertas(): number {
    return this.valores.numNotasCertasPrecisaoNormal + this.valores.numNotasCertasPrecisaoAlta
  }

  /** More right notes than the stage has: somebody counted wrongly, and only the first share holds. */
  private porcDe(parte: number, todo = this.valores.numTotalNotasExecucaoAprender): number {
    const total = this.valores.numTotalNotasExecucaoAprender
    return total === 0 || this.numCertas > total ? 0 : fracao(parte, todo)
  }

  getPorcNotasCertasTotais(): number {
    return this.numCertas > this.valores.numTotalNotasExecucaoAprender ? 1 : this.porcDe(this.numCertas)
  }
  getPorcNotasCertasPrecisaoAlta(): number {
    return this.porcDe(this.valores.numNotasCertasPrecisaoAlta)
  }
  getPorcNotasMantidasPressionadasCertas(): number {
    const { numNotasMantidasPressionadasCertas, numTotalNotasComCaudaNaExecucaoAprender } = this.valores
    // Without any tailed notes the divisor would be 0; with 1 the share becomes 0 / 1 = 0 instead
    // of NaN.
    return this.porcDe(numNotasMantidasPressionadasCertas, Math.max(1, numTotalNotasComCaudaNaExecucaoAprender))
  }
  getPorcNumMaiorSequenciaNotasCertas(): number {
    return this.porcDe(this.valores.numNotasMaiorSequenciaNotasCertas)
  }

  /** The record with its grade. */
  calcularNota(): ClassificacaoExecucao {
    const porcentagens = [
      this.getPorcNotasCertasTotais(),
      this.getPorcNotasCertasPrecisaoAlta(),
      this.getPorcNotasMantidasPressionadasCertas(),
      this.getPorcNumMaiorSequenciaNotasCertas(),
    ]
    return this.clonar({ nota: calcMediaPonderada(porcentagens, PESOS) })
  }

  get numEstrelas(): 1 | 2 | 3 {
    // The limits belong to the lower step: 0.3 is one star, 0.7 still two.
    if (this.nota <= 0.3) return 1
    return this.nota <= 0.7 ? 2 : 3
  }

  /** One record for several runs of a stage: counters added up, grades averaged. */
  static media(lista: readonly ClassificacaoExecucao[], agora: Milissegundos = Date.now()): ClassificacaoExecucao | null {
    const [primeira] = lista
    if (!primeira) return null
    const somas = Object.fromEntries(NOMES.map(n => [n, lista.reduce((soma, c) => soma + c.valores[n], 0)]))
    // Identity, mode and difficulty come from the first record. The grade is the plain mean, not
    // worked out anew from the sums: 0.4 and 0.8 give 0.6. The time is floored because `fromJson`
    // accepts whole numbers only.
    return primeira.clonar({ ...somas, nota: lista.reduce((soma, c) => soma + c.nota, 0) / lista.length, tsConclusao: Math.floor(agora) })
  }

  /** The record to keep of this stored one and a newer one. */
  atualizarClassificacao(nova: ClassificacaoExecucao): ClassificacaoExecucao {
    // An equal grade keeps the stored record, and so does NaN, since every comparison with it is
    // false.
    if (!(nova.nota > this.nota)) return this
    // The two note totals and `tsConclusao` remain those of the stored record.
    return this.clonar({ ...Object.fromEntries(DO_MELHOR.map(n => [n, nova.valores[n]])), nota: nova.nota })
  }

  toJson(): Record<string, string | number> {
    // All keys share one flat object, so a counter's short name must differ from `id`, `m`, `d`,
    // `n` and `tC`, or one value would overwrite the other.
    return {
      id: this.id,
      m: this.modalidade.valorSalvar,
      d: TipoDificuldade.getValorSalvar(this.dificuldade),
      ...Object.fromEntries(NOMES.map(n => [CONTADORES[n], this.valores[n]])),
      n: doubleToPrecision(this.nota),
      tC: this.valores.tsConclusao,
    }
  }

  /** Fails when something is missing or of another kind. */
  static fromJson(json: unknown): ClassificacaoExecucao {
    if (typeof json !== 'object' || json === null) throw new TypeError('A score record is no object')
    const campos = json as Readonly<Record<string, unknown>>
    // Missing keys, strings, fractions and NaN all fail here; negative whole numbers pass.
    const inteiro = (chave: string) => {
      const valor = campos[chave]
      if (!Number.isSafeInteger(valor)) throw new TypeError(`"${chave}" of a score record is no whole number`)
      return valor as number
    }
    const { id, m, n } = campos
    if (typeof id !== 'string' || typeof m !== 'string' || typeof n !== 'number') throw new TypeError('A score record is incomplete')
    const contadores = Object.fromEntries(NOMES.map(nome => [nome, inteiro(CONTADORES[nome])])) as Record<Contador, number>
    return new ClassificacaoExecucao(id, TipoModalidadeAprender.fromValorSalvar(m), TipoDificuldade.fromValorSalvar(inteiro('d')), {
      ...contadores,
      nota: n,
      tsConclusao: inteiro('tC'),
    })
  }
}
