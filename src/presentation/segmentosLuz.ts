import type { BotaoState } from '../keyboard/BotaoState'

/** A held key, as the light sees it: its place on the keyboard's surface. */
export interface TeclaIluminada {
  readonly botao: BotaoState
  readonly x: number
  readonly largura: number
}

/** One light over a group of neighbouring held keys. Segments lie side by side from one end of the surface to the other. */
export interface SegmentoLuzHolder {
  readonly left: number
  readonly largura: number
  /** Where the light hangs, from the segment's left edge. */
  readonly posLuz: number
  readonly teclas: readonly TeclaIluminada[]
}

/** Width of the light of a single key. */
export const calcDiametroLuz = (larguraTeclaBranca: number): number => larguraTeclaBranca * (larguraTeclaBranca > 50 ? 4 : 6)

export function calcularSegmentos(teclas: readonly TeclaIluminada[], diametro: number, larguraTotal: number): SegmentoLuzHolder[] {
  const emOrdem = [...teclas].sort((a, b) => a.x - b.x)
  const grupos: SegmentoLuzHolder[] = []
  for (const tecla of emOrdem) {
    const left = tecla.x + tecla.largura / 2 - diametro / 2
    const anterior = grupos.at(-1)
    if (anterior && left < anterior.left + anterior.largura) {
      const largura = left + diametro - anterior.left
      grupos[grupos.length - 1] = { left: anterior.left, largura, posLuz: largura / 2, teclas: [...anterior.teclas, tecla] }
    } else grupos.push({ left, largura: diametro, posLuz: diametro / 2, teclas: [tecla] })
  }
  // Without gaps: each reaches to the next one, the outer ones to the ends. The lights stay where they hang.
  return grupos.map((grupo, i) => {
    const left = i === 0 ? 0 : grupo.left
    const fim = grupos[i + 1]?.left ?? larguraTotal
    return { ...grupo, left, largura: Math.max(0, fim - left), posLuz: grupo.left + grupo.posLuz - left }
  })
}
