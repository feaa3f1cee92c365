/** Chord kinds of bass buttons and chord sequences. The order counts: bass samples are named by it. */
const TIPOS_ACORDE = ['MAIOR', 'MENOR', 'SETIMA', 'SETIMA_DIM'] as const

type Tipo = (typeof TIPOS_ACORDE)[number]

const POR_NOTACAO: Readonly<Record<string, Tipo>> = { M: 'MAIOR', m: 'MENOR', '7': 'SETIMA', '7d': 'SETIMA_DIM' }

export type TipoAcorde = Tipo

export const TipoAcorde = {
  fromStrNotacao(notacao: string): Tipo {
    const tipo = Object.hasOwn(POR_NOTACAO, notacao) ? POR_NOTACAO[notacao] : undefined
    if (!tipo) throw new Error(`notacao nao encontrada, strNotacao: ${notacao}`)
    return tipo
  },
}
