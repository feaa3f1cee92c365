import { BRANCO, comAlfa, darkenV2, lightenV3, TRANSPARENTE } from '../foundation/cores'
import type { LinearGradient } from '../foundation/Gradiente'
import type { Cor } from '../foundation/unidades'

const VERMELHO: Cor = 0xfff44336

function deCimaParaBaixo(colors: readonly Cor[], stops: readonly number[] | null): LinearGradient {
  return { tipo: 'LinearGradient', begin: { x: 0, y: -1 }, end: { x: 0, y: 1 }, colors, stops, tileMode: 'clamp' }
}

/** All colours that light a pressed key, worked out from one. */
export class DescritorCoresModoApresentacao {
  private constructor(
    readonly corBase: Cor | null,
    /** Drawn over a pressed key. */
    readonly gradiente: LinearGradient | null,
    /** The bright ground of a pressed white key. */
    readonly gradienteBrilho: LinearGradient | null,
    /** Colour of the light that falls on the keys. */
    readonly corLuz: Cor | null,
  ) {}

  static criarFromCorBase(cor: Cor | null, permitirCorStroke: boolean | null = true): DescritorCoresModoApresentacao {
    if (cor === null) return new DescritorCoresModoApresentacao(null, null, null, null)
    const comBrilho = permitirCorStroke ?? true
    const meio = comAlfa(cor, 200)
    const gradiente = deCimaParaBaixo([comBrilho ? BRANCO : meio, meio, comAlfa(darkenV2(cor), 200), TRANSPARENTE], null)
    const brilho = deCimaParaBaixo([lightenV3(cor), darkenV2(cor), darkenV2(cor, 0.2), TRANSPARENTE], [0, 0.25, 0.75, 0.9])
    return new DescritorCoresModoApresentacao(cor, gradiente, comBrilho ? brilho : null, comAlfa(cor, 40))
  }

  get getCorBaseNullable(): Cor | null {
    return this.corBase ?? this.gradiente?.colors[1] ?? null
  }
  get getCorBase(): Cor {
    return this.getCorBaseNullable ?? VERMELHO
  }
}
