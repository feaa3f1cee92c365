/*
 * Keeps the tile's children drawn and lays a nearly opaque dark layer over them, with a shrunken
 * SanfoninhaWidget at the top and a caption at the bottom. The layer is out of the flow, so the
 * children alone set the size, and their lowest pixel row stays uncovered.
 */
import type { ComponentChild } from 'preact'
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import { FONTE_GERAL, textoCss } from './estilos'
import { SanfoninhaWidget } from './Sanfoninha'

/** Lies over a tile while its item downloads. */
export function TileBaixandoSanfoninha({ children }: { children: ComponentChild }) {
  const texto = { color: 0xffe6e6e6, fontSize: isTela7Mais() ? 11 : 10, fontFamily: FONTE_GERAL, height: 1 }
  return (
    <div style={{ position: 'relative' }}>
      {children}
      <div style={{ position: 'absolute', inset: '0 0 1px', display: 'flex', justifyContent: 'center', background: 'rgb(20 20 20 / 0.9)' }}>
        <div style={{ position: 'absolute', top: 2, transform: 'scale(0.72)', transformOrigin: '50% 8px' }}>
          <SanfoninhaWidget />
        </div>
        <span style={{ position: 'absolute', bottom: 4, whiteSpace: 'nowrap', ...textoCss(texto) }}>{Strings.labelGeralBaixando}</span>
      </div>
    </div>
  )
}
