/*
 * Draws the picture inside a stage circle as one SVG, picking a group of shapes from the icon's
 * tipo. Shapes are laid out around the origin of a 64-unit view box that runs from -32 to 32, so a
 * negative x scale mirrors an arrow in place. The locked state changes only the fill and outline
 * colours, never the geometry.
 */
import { Strings } from '../../texts/Strings'
import type { IcnCirculoEtapa as Icn } from '../motor/ExecucaoAprender'

const CLARA = '#f1ede4'
const CONTORNO = '#333a3c'
const APAGADA = '#7b8085'
const CONTORNO_APAGADA = '#313131'

/** An arrow to the right, about the origin. */
const SETA = 'M-21 -7.5H2V-18L22 0 2 18V7.5H-21Z'
/**
 * The page edges meet at x = 0, where the component draws a separate spine stroke. That stroke has
 * its own start point for each direction, so moving or rescaling the book means moving the spine
 * too.
 */
const LIVRO = 'M0 -11C-6 -16 -15 -17.5 -24 -16.5V13.5C-15 12.5 -6 14 0 19 6 14 15 12.5 24 13.5V-16.5C15 -17.5 6 -16 0 -11Z'

/**
 * Index numero - 1 picks the suffix, so 1 to 3 have their own and 4 or more fall through to the
 * last one.
 */
const getOrdinal = (numero: number): string =>
  [Strings.labelIndicadorOrdinalSufixo1Fem, Strings.labelIndicadorOrdinalSufixo2Fem, Strings.labelIndicadorOrdinalSufixo3Fem][numero - 1] ??
  Strings.labelIndicadorOrdinalSufixo4Fem

/** The picture inside a stage's circle: what is played, and in which direction. */
export function IcnCirculoEtapa({ icn, isBloqueada = false }: { icn: Exclude<Icn, { tipo: 'AUTOR' }>; isBloqueada?: boolean }) {
  const tinta = isBloqueada ? APAGADA : CLARA
  const contorno = isBloqueada ? CONTORNO_APAGADA : CONTORNO
  // SVG applies the rightmost transform first: the arrow is scaled about the origin, then moved. A
  // negative x scale turns it left.
  const seta = (transform: string) => <path d={SETA} transform={transform} />
  // At full scale the number sits 3 units higher, which leaves room for the INV. label below.
  // INVERSOES draws two at 0.72, from numero - 3 and numero - 2, so 4 shows 1 and 2, and 5 shows 2
  // and 3.
  const numero = (n: number, x: number, escala: number) => (
    <g transform={`translate(${x} ${escala === 1 ? -3 : 0}) scale(${escala})`}>
      <text y="14" text-anchor="middle" font-size="46">
        {n}
      </text>
      <text x="14" y="-10" font-size="15">
        {getOrdinal(n)}
      </text>
    </g>
  )
  return (
    <svg
      class="icn-circulo-etapa"
      viewBox="-32 -32 64 64"
      fill={tinta}
      stroke={contorno}
      stroke-width="2.6"
      stroke-linejoin="round"
      paint-order="stroke"
      font-weight="900"
      aria-hidden="true"
    >
      {icn.tipo === 'LIVRO' && (
        <g>
          <path d={LIVRO} transform={`translate(0 ${icn.isParaDireita ? 9 : -7}) scale(0.92)`} />
          <path d={`M0 ${icn.isParaDireita ? -1 : -17}v26`} fill="none" stroke-width="2" />
          {seta(`translate(0 ${icn.isParaDireita ? -18 : 20}) scale(${icn.isParaDireita ? 0.72 : -0.72} 0.6)`)}
        </g>
      )}
      {icn.tipo === 'SETA_SINGLE' && seta(`scale(${icn.isParaDireita ? 1.2 : -1.2} 1.2)`)}
      {icn.tipo === 'SETA_DUPLA' && (
        <g>
          {seta('translate(4 -12) scale(1 0.74)')}
          {seta('translate(-4 13) scale(-1 0.74)')}
        </g>
      )}
      {icn.tipo === 'INVERSAO' && (
        <g>
          {numero(icn.numero, -4, 1)}
          <text y="27" text-anchor="middle" font-size="13.5" letter-spacing="0.6">
            INV.
          </text>
        </g>
      )}
      {icn.tipo === 'INVERSOES' && (
        <g>
          {numero(icn.numero - 3, -17, 0.72)}
          {numero(icn.numero - 2, 13, 0.72)}
          {seta('translate(0 -22) scale(0.5 0.42)')}
          {seta('translate(0 22) scale(-0.5 0.42)')}
        </g>
      )}
    </svg>
  )
}
