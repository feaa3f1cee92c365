/*
 * Turns note names into bitmaps, one per entry and in the same order, ready to be laid on the
 * heads.
 */
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import { TipoNotacao } from '../keyboard/TipoNotacao'
import { FONTE_GERAL } from '../ui/estilos'

interface Nome {
  readonly texto: string
  readonly cor: Cor
  readonly isPreta: boolean
}

const DENSIDADE = 2

/** Draws the names of the twelve notes, each as large as the head that it stands on. */
export function pintarNomes(nomes: readonly Nome[], notacao: TipoNotacao, tamanhoCabeca: number): Promise<ImageBitmap[]> {
  const base = TipoNotacao.getNotacao(notacao, false)
  // For a head of 60, a base of 'C' gives 16 * 1.5 = 24.
  const tamanho = (base === 'SA' ? 12 : base === 'C' ? 16 : 14) * (tamanhoCabeca / 40)
  return Promise.all(
    nomes.map(({ texto, cor, isPreta }) => {
      const canvas = document.createElement('canvas')
      canvas.width = canvas.height = Math.ceil(tamanhoCabeca * DENSIDADE)
      const ctx = canvas.getContext('2d')
      if (ctx) {
        ctx.scale(DENSIDADE, DENSIDADE)
        ctx.font = `700 ${tamanho * (isPreta ? 0.8 : 1)}px ${FONTE_GERAL}, system-ui, sans-serif`
        ctx.textAlign = 'center'
        ctx.fillStyle = corParaCss(cor)
        const { actualBoundingBoxAscent: alto, actualBoundingBoxDescent: baixo } = ctx.measureText(texto)
        // Centres the ink rather than the baseline: on a head of 40, 10 above and 2 below put the
        // baseline at 24, so the ink spans 14 to 26.
        ctx.fillText(texto, tamanhoCabeca / 2, tamanhoCabeca / 2 + (alto - baixo) / 2)
      }
      return createImageBitmap(canvas)
    }),
  )
}
