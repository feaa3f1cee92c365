import type { ComponentChildren } from 'preact'
import { corParaCss } from '../foundation/cores'
import type { Cor } from './estilos'
import { matrizTrapezio } from './transformacoes'

export interface DottedBorderProps {
  color: Cor
  /** Lengths of dash, gap, dash, … */
  dashPattern: readonly number[]
  borderType?: 'Rect' | 'RRect'
  radius?: number
  strokeWidth?: number
  children?: ComponentChildren
}

/** A dashed line round its content. */
export function DottedBorder({ color, dashPattern, borderType = 'Rect', radius = 0, strokeWidth = 1, children }: DottedBorderProps) {
  return (
    <div style={{ position: 'relative', padding: 2 }}>
      <svg
        aria-hidden="true"
        style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', overflow: 'visible', pointerEvents: 'none' }}
      >
        <rect
          width="100%"
          height="100%"
          rx={borderType === 'RRect' ? radius : 0}
          fill="none"
          stroke={corParaCss(color)}
          stroke-width={strokeWidth}
          stroke-dasharray={dashPattern.join(' ')}
        />
      </svg>
      {children}
    </div>
  )
}

export interface RotatedTriangleProps {
  width: number
  height: number
  cor: Cor
  corBorda: Cor
  /** This much of each slanted side stays without a line, from the base on. */
  corte?: number
}

/** Points to the right; its owner turns it. */
export function RotatedTriangle({ width: w, height: h, cor, corBorda, corte = 0 }: RotatedTriangleProps) {
  const apice = { x: w - 0.5, y: h / 2 }
  const lado = Math.hypot(apice.x, apice.y - 0.5)
  const f = corte / lado
  const y = 0.5 + (apice.y - 0.5) * f
  return (
    <svg width={w} height={h} aria-hidden="true" style={{ display: 'block' }}>
      <path d={`M0 0.5L${apice.x} ${apice.y}L0 ${h - 0.5}z`} fill={corParaCss(cor)} />
      {f < 1 && (
        <path
          d={`M${apice.x * f} ${y}L${apice.x} ${apice.y}L${apice.x * f} ${h - y}`}
          fill="none"
          stroke={corParaCss(corBorda)}
          stroke-linecap="round"
          stroke-linejoin="round"
        />
      )}
    </svg>
  )
}

/** Both diagonals of its box: a wide line of the given colour under a red one. */
export function XWidget({ cor }: { cor: Cor }) {
  const linhas = (tinta: string, largura: number) => (
    <>
      <line x1="0" y1="0" x2="100%" y2="100%" stroke={tinta} stroke-width={largura} stroke-linecap="round" />
      <line x1="100%" y1="0" x2="0" y2="100%" stroke={tinta} stroke-width={largura} stroke-linecap="round" />
    </>
  )
  return (
    <svg width="100%" height="100%" aria-hidden="true" style={{ display: 'block', overflow: 'visible' }}>
      {linhas(corParaCss(cor), 2)}
      {linhas('#f44336', 1)}
    </svg>
  )
}

export interface SmartTrapezoidProps {
  width: number
  height: number
  /** How far each lower corner moves in. */
  inset: number
  children?: ComponentChildren
}

/** Its content leans back, narrower at the lower edge. */
export function SmartTrapezoid({ width, height, inset, children }: SmartTrapezoidProps) {
  return (
    <div style={{ width, height, transformOrigin: '0 0', transform: `matrix3d(${matrizTrapezio(width, height, inset).join(',')})` }}>
      {children}
    </div>
  )
}

/** Its content grows from the start edge as the value runs from 0 to 1. */
export function CustomSizeTransition({ valor, children }: { valor: number; children?: ComponentChildren }) {
  return (
    <div style={{ display: 'grid', gridTemplateColumns: `${Math.max(0, valor)}fr`, alignItems: 'center', justifyItems: 'start' }}>
      <div style={{ minWidth: 0 }}>{children}</div>
    </div>
  )
}
