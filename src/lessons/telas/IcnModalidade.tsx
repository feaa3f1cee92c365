/*
 * Draws a small square icon for a kind of lesson in a single colour. MUSICAS has its own drawn
 * paths, while the other kinds share one loop over their dots in a 24-unit box, with an extra line
 * or two for each kind. The exclusion of MUSICAS in the table's type matches the ternary, which is
 * what lets the table be indexed without a missing case.
 */
import { corParaCss } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'
import type { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'

/** Notes as dots: a melody, a scale, a drill up and down, a chord. */
const BOLINHAS: Readonly<Record<Exclude<TipoModalidadeGlobal, 'MUSICAS'>, readonly (readonly [x: number, y: number])[]>> = {
  ESCALAS: [
    [3.5, 18.5],
    [8, 14.5],
    [12.4, 10.8],
    [16.6, 7.2],
    [20.6, 3.8],
  ],
  EXERCICIOS_AGILIDADE: [
    [3, 16.5],
    [7.5, 10.2],
    [12, 5],
    [16.5, 10.2],
    [21, 16.5],
  ],
  ACORDES: [
    [12, 4],
    [12, 11.5],
    [12, 19],
  ],
}

/** The mark of a kind of lesson. */
export function IcnModalidade({ tipo, tamanho = 24, cor = 0xffe6e6e6 }: { tipo: TipoModalidadeGlobal; tamanho?: number; cor?: Cor }) {
  // One colour serves fill and stroke, so shapes that need only one of them switch the other off.
  // The zigzag of EXERCICIOS_AGILIDADE passes through the same five points as its dots, so both
  // must change together. Each dot is tilted about its own centre, and its coordinates are its
  // key, so two dots of one kind may not share a place.
  const tinta = corParaCss(cor)
  return (
    <svg
      width={tamanho}
      height={tamanho}
      viewBox="0 0 24 24"
      fill={tinta}
      stroke={tinta}
      aria-hidden="true"
      style={{ flex: 'none', display: 'block' }}
    >
      {tipo === 'MUSICAS' ? (
        <>
          <path d="M8.4 17.6V5.2l11.4-2.4v12.4" fill="none" stroke-width="1.9" stroke-linejoin="round" />
          <path d="M8.4 8.6l11.4-2.4" stroke-width="1.9" />
          <ellipse cx="5.9" cy="18" rx="2.9" ry="2.2" stroke="none" transform="rotate(-18 5.9 18)" />
          <ellipse cx="17.3" cy="15.6" rx="2.9" ry="2.2" stroke="none" transform="rotate(-18 17.3 15.6)" />
        </>
      ) : (
        <>
          {tipo === 'ACORDES' && <path d="M15.4 3v16.2" stroke-width="1.7" stroke-linecap="round" />}
          {tipo === 'EXERCICIOS_AGILIDADE' && (
            <path d="M3 16.5 7.5 10.2 12 5l4.5 5.2L21 16.5" fill="none" stroke-width="1.2" stroke-opacity="0.55" />
          )}
          {BOLINHAS[tipo].map(([x, y]) => (
            <ellipse
              key={`${x} ${y}`}
              cx={x}
              cy={y}
              rx={tipo === 'ACORDES' ? 4 : 2.5}
              ry={tipo === 'ACORDES' ? 2.9 : 2}
              stroke="none"
              transform={`rotate(-18 ${x} ${y})`}
            />
          ))}
          {tipo === 'ESCALAS' && <path d="M2 21.8h20" stroke-width="1.5" stroke-linecap="round" stroke-opacity="0.55" />}
          {tipo === 'EXERCICIOS_AGILIDADE' && <path d="M2 21.2h20" stroke-width="1.5" stroke-linecap="round" stroke-opacity="0.55" />}
        </>
      )}
    </svg>
  )
}
