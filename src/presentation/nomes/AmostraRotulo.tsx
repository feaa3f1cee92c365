/*
 * Draws a small sample of a key label in a given style and font, for use on a button. It calls the
 * same pintarRotulo as the keyboard, with fixed measures in place of those of a real key, so the
 * sample follows changes to the real labels.
 */
import type { NotaHolder } from '../../keyboard/NotaHolder'
import { pintarRotulo } from '../../keyboard/RotulosTeclas'
import type { TipoEstiloLabelExibirNotas } from '../../keyboard/TipoEstiloLabelExibirNotas'
import { CanvasPintado } from '../../panel/CanvasPintado'
import { vnFontesCarregadas } from '../../ui/vnFontesCarregadas'

const BRANCO = 0xffffffff
const TAMANHO = 17
/** Leaves the button's own colour visible around the name's box. */
const ESCALA = 0.8

/**
 * Stands in for the key's width as well as the canvas's, so the label is measured against the
 * whole sample.
 */
const LARGURA_AMOSTRA = 52
export const ALTURA_AMOSTRA = 33

interface Propriedades {
  estilo: TipoEstiloLabelExibirNotas
  fontFamily: string
  nota: NotaHolder
}

/** One look of the names, painted as the keys paint it. */
export function AmostraRotulo({ estilo, fontFamily, nota }: Propriedades) {
  const medidas = { fontFamily, escala: ESCALA, larguraTecla: LARGURA_AMOSTRA, angulo: 0 }
  return (
    <span style={{ position: 'relative', display: 'block', width: LARGURA_AMOSTRA, height: ALTURA_AMOSTRA }}>
      <CanvasPintado
        largura={LARGURA_AMOSTRA}
        altura={ALTURA_AMOSTRA}
        pintar={ctx => {
          // Read only to subscribe, so that a tracked paint can run again once the fonts are
          // there; text painted earlier would keep a fallback font.
          void vnFontesCarregadas.value
          // Moves the origin to the middle of the canvas, at 26 and 16.5, as the point around
          // which the label is placed.
          ctx.translate(LARGURA_AMOSTRA / 2, ALTURA_AMOSTRA / 2)
          pintarRotulo(ctx, 'C5', nota, { estilo, cor: BRANCO, tamanho: TAMANHO, medidas })
        }}
      />
    </span>
  )
}
