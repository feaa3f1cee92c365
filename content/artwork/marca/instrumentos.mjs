// Small engravings of the instruments, on a 24 x 24 grid. Lines of one weight with round ends, quiet solid parts,
// as on the panel's marks. They are shown 20 to 40 pixels high, so nothing is finer than it can be seen there.

/** A smooth closed line through points; a third value 1 keeps a corner. */
function curva(pontos, fechar = true) {
  const n = pontos.length
  // In a closed line the index wraps, so -1 is the last point and n + 1 the second. In an open one
  // it is held at the ends, so an end point stands in for the neighbour it lacks.
  const p = i => (fechar ? pontos[(i + n) % n] : pontos[Math.max(0, Math.min(n - 1, i))])
  // Two decimals keep the markup short. A hundredth of a grid unit is only 0.04 pixels in a
  // picture 96 pixels wide.
  const r = v => Math.round(v * 100) / 100
  let d = `M${r(p(0)[0])} ${r(p(0)[1])}`
  // A closed line has as many pieces as points, the last one leading back to the first; an open
  // line has one piece fewer.
  for (let i = 0; i < (fechar ? n : n - 1); i++) {
    const [a, b, c, e] = [p(i - 1), p(i), p(i + 1), p(i + 2)]
    // The first handle leaves b along the direction from a to c, a sixth of that distance long; a
    // corner keeps its handle on the point itself. For the second piece of CORPO_GUITARRA, b is
    // (-12.7, -3.6), a is (-13.3, 0.2) and c is (-9.6, -4.9), which puts the handle at (-12.08,
    // -4.45).
    const s = b[2] ? [b[0], b[1]] : [b[0] + (c[0] - a[0]) / 6, b[1] + (c[1] - a[1]) / 6]
    // The second handle reaches c against the direction from b to e. The next piece leaves c by
    // the same direction and length, and so the line has no kink there. Two corners in a row give
    // a straight piece, since both handles lie on their points.
    const t = c[2] ? [c[0], c[1]] : [c[0] - (e[0] - b[0]) / 6, c[1] - (e[1] - b[1]) / 6]
    d += `C${r(s[0])} ${r(s[1])} ${r(t[0])} ${r(t[1])} ${r(c[0])} ${r(c[1])}`
  }
  // The z makes the ends meet in a proper join, where an open line keeps two round caps.
  return fechar ? `${d}z` : d
}

/** The outline of a body that is alike on both sides of its axis: (place on the axis, half width). */
const espelhado = perfil => curva([...perfil, ...perfil.toReversed().map(([x, y, c]) => [x, -y, c])].filter(([x, y], i, t) => i === 0 || x !== t[i - 1][0] || y !== t[i - 1][1]))

/**
 * An outline. Without a width, or with 0, it inherits the 1.4 that svgInstrumento sets on the
 * root, and the empty fill comes from there too.
 */
const traco = (d, largura) => `<path d="${d}"${largura ? ` stroke-width="${largura}"` : ''}/>`
/**
 * Filled without a stroke, so the shape is exactly as large as its path.
 */
const cheio = d => `<path d="${d}" fill="currentColor" stroke="none"/>`
/**
 * Filled and stroked: the shape grows by half the stroke on each side, 0.3 at the default width,
 * and its corners become round.
 */
const solido = (d, largura = 0.6) => `<path d="${d}" fill="currentColor" stroke-width="${largura}"/>`
/**
 * There is no stroke, so r is the radius that is seen.
 */
const ponto = (x, y, r) => `<circle cx="${x}" cy="${y}" r="${r}" fill="currentColor" stroke="none"/>`
/**
 * The stroke lies half inside and half outside r: radius 1.6 with width 1.2 covers 1.0 to 2.2 and
 * leaves a hole of radius 1.0.
 */
const anel = (x, y, r, largura) => `<circle cx="${x}" cy="${y}" r="${r}"${largura ? ` stroke-width="${largura}"` : ''}/>`
/**
 * The frame's stroke reaches 0.7 beyond the given rectangle on each side. A box from 2.2 to 21.8
 * is therefore seen from 1.5 to 22.5, which still fits the 24 units.
 */
const caixa = (x, y, l, a, r = 1.2) => `<rect x="${x}" y="${y}" width="${l}" height="${a}" rx="${r}"/>`
const barra = (x, y, l, a, r = 0.3) => `<rect x="${x}" y="${y}" width="${l}" height="${a}" rx="${r}" fill="currentColor" stroke="none"/>`
/** Long instruments lie across the square, head at the upper right: x runs along them, 0 in the middle. */
const diagonal = (dentro, graus = -45) => `<g transform="translate(12 12) rotate(${graus}) translate(.5) scale(.95)">${dentro}</g>`

/** Keys in a frame: black keys solid, gaps between the white ones below them. */
function teclas(x, y, l, a, n, r = 1.2) {
  // Width of one white key: 19.6 across 5 keys gives 3.92.
  const w = l / n
  let d = caixa(x, y, l, a, r)
  // Starts at 1 because n white keys have n - 1 gaps between them. Each gap gets a black key
  // centred on it, 0.54 of a white key wide and 0.6 of the height, with no regard for the pattern
  // of a real octave. With x 2.2, y 13.2, l 19.6, a 8 and n 5 the first gap is at 6.12: the black
  // key goes from 5.06 to 7.18 and down to 18, and the line runs on from there to 21.2.
  for (let i = 1; i < n; i++) d += barra(x + w * i - w * 0.27, y, w * 0.54, a * 0.6, 0.2) + traco(`M${x + w * i} ${y + a * 0.6}V${y + a}`, 0.9)
  return d
}

/** Tuning pegs as short lines across the head. */
const cravelhas = (xs, de, ate) => traco(xs.map(x => `M${x} ${de}V${ate}`).join(''), 1.1)

/**
 * One side only, from the tail to the neck, as espelhado adds the other. The half width is 5.4 at
 * the broadest, 3.5 at the waist and 3.9 above it. The last point is a corner, and so is its
 * mirror image, so the body ends in a straight edge across the neck.
 */
const CORPO_VIOLAO = [[-13.6, 0], [-13, 3.1], [-10.6, 5.4], [-7.6, 5], [-5, 3.5], [-2.6, 3.9], [-0.7, 3.4], [0.1, 1.4, 1]]
/**
 * The neck's round cap reaches 1.15 beyond 9 and so overlaps the heads, which begin at 9.2 or 9.4.
 * All parts share one colour, so overlaps merge and the order of drawing doesn't show. The last
 * argument also brings the sound hole and the bridge, in the same coordinates.
 */
const violao = (corpo, cabeca) => diagonal(traco(espelhado(corpo)) + traco('M0 0H9', 2.3) + cabeca)

/**
 * The corners at -8.7 and -4.7 are the points on either side of the waist; mirrored, they make
 * four. The one at -0.5 squares off the end at the neck.
 */
const CORPO_VIOLINO = [[-13.4, 0], [-12.9, 2.8], [-10.9, 4.4], [-8.7, 3.7, 1], [-7.6, 2.3], [-6, 2.2], [-4.7, 3.2, 1], [-2.8, 3.6], [-1.2, 2.6], [-0.5, 1, 1]]
/**
 * Left without diagonal, so that the entries below can turn it themselves and add parts in its
 * coordinates.
 */
const violino = traco(espelhado(CORPO_VIOLINO)) + traco('M-5 0H9.4', 1.7) + traco('M9.4 0c1.6-.2 3-.6 3.2-1.8.1-1-1.4-1.4-1.8-.5', 1.2) + traco('M9 -2V2', 1.1)

/**
 * The whole outline, for the two horns differ and it can't be mirrored. The corners at (-1.8, -1)
 * and (-1.8, 1) make the straight edge where the neck enters. The electric bass reuses these
 * points at 0.86 of the length and 0.9 of the width, and has to hand on the third value to keep
 * that edge.
 */
const CORPO_GUITARRA = [[-13.3, 0.2], [-12.7, -3.6], [-9.6, -4.9], [-6.6, -3.5], [-3.6, -4.1], [-0.2, -5.2], [0.6, -4.5], [-1.6, -2.2], [-1.8, -1, 1], [-1.8, 1, 1], [-2.6, 2.1], [-1.7, 3.8], [-2.6, 4.6], [-5.2, 3.6], [-7.4, 3.7], [-10, 5.1], [-12.7, 4]]

/** One swing of a tone above a keyboard: the voices of a synthesizer. */
const sintetizador = onda => traco(onda, 1.7) + teclas(2.2, 13.2, 19.6, 8, 5)

/** A straight trumpet, as for a fanfare. */
const corneta = traco('M-12.6 0H4.6M13 -3.6C10.6 -1.6 8 -.9 4.6 -.8V.8C8 .9 10.6 1.6 13 3.6z') + traco('M-12.6 -1.3V1.3', 1.3)

/**
 * Each key is also a file name: gerar.mjs draws every entry and saves it as key.webp in two
 * folders. The values are bare markup put together once, on loading, so the helpers must be
 * defined above. Coordinates run from 0 to 24, except inside diagonal, where 0 is the middle.
 */
export const INSTRUMENTOS = {
  // From the hall: the lid is up
  grand_piano:
    traco('M2.2 12.6h19.6v2.2a1.4 1.4 0 0 1-1.4 1.4H3.6a1.4 1.4 0 0 1-1.4-1.4zM5.2 12.4 8 3.6c.3-1 1.2-1.2 2-.7 2.7 1.5 3.2 4.4 6 5.5 2.3.9 4.4 1.5 5.2 4M12.6 12.4l1.5-4.6') +
    traco('M5 16.4V21M19 16.4V21M12 16.4V20.2M10.4 20.6h3.2'),
  // From the front: music desk, keys, panel, pedals
  upright_piano:
    traco('M4 10.6V4a1.6 1.6 0 0 1 1.6-1.6h12.8A1.6 1.6 0 0 1 20 4v6.6M4 17v4.6M20 17v4.6M4 20h16M8 8.2V5.4h8v2.8') + teclas(2.2, 10.6, 19.6, 6.2, 6, 0.8),
  // Keys and a pair of maracas
  afrocuban_piano:
    solido('M6.6 1.9a2.9 3.1 0 1 1-.01 0z') + solido('M17.4 1.9a2.9 3.1 0 1 1-.01 0z') + traco('M7.6 7.6l2.6 4M16.4 7.6l-2.6 4') + teclas(2.2, 13.2, 19.6, 8, 5),
  // Bars of steel above their keys
  celesta: [0, 1, 2, 3, 4].map(i => barra(3.2 + i * 3.75, 2.4 + i * 1.35, 2.5, 9 - i * 1.35, 0.7)).join('') + teclas(2.2, 13.6, 19.6, 7.6, 5),
  // Slim and straight, with two rows of keys
  harpsichord:
    traco('M5 13.4V3.8a1.4 1.4 0 0 1 1.4-1.4h2.4a1.6 1.6 0 0 1 1.4.8l7.9 8.7c.6.6.9 1 .9 1.5M3.6 13.4h16.8v7.8H3.6zM3.6 17.3h16.8') +
    [6, 9.1, 12.2, 15.3].map(x => barra(x + 0.3, 13.4, 1.4, 2.3, 0.1) + barra(x + 0.3, 17.3, 1.4, 2.3, 0.1)).join('') + anel(8.8, 9.4, 1.3, 1.1),
  electric_piano:
    traco('M2.2 10.6C2.2 7 3.6 5.4 6.6 5.4h10.8c3 0 4.4 1.6 4.4 5.2M6 16.8 4.4 21.6M18 16.8l1.6 4.8') + teclas(2.2, 9.6, 19.6, 6.8, 6, 0.8),
  // Flat case, rocker switches beside the keys
  clavinet: caixa(1.8, 6.4, 20.4, 11.2, 1.4) + traco('M1.8 10.2h20.4') + traco('M7.4 10.4v7') + [10.2, 13.2, 17.2, 20].map(x => barra(x - 0.8, 10.2, 1.6, 4.3, 0.2)).join('') + ponto(4.6, 12.5, 0.9) + ponto(4.6, 15.3, 0.9) + traco('M4.4 8.3h4.4', 1.1),
  music_box:
    traco('M2.6 12.4h14.8v7.4a1.4 1.4 0 0 1-1.4 1.4H4a1.4 1.4 0 0 1-1.4-1.4zM17.4 16.8h2.2v-3.6') + ponto(19.6, 12, 1.5) + traco('M7.4 8.4V3.4l6-1v5', 1.4) + ponto(6.1, 8.5, 1.7) + ponto(12.1, 7.5, 1.7) + barra(5.4, 15.3, 1.5, 1.5, 0.75) + barra(9.2, 17, 1.5, 1.5, 0.75) + barra(13, 15.3, 1.5, 1.5, 0.75),
  organ:
    [[2.6, 8], [6.45, 5.6], [10.3, 3.4], [14.15, 5.6], [18, 8]].map(([x, y]) => traco(`M${x} 15.4V${y}a1.7 1.7 0 0 1 3.4 0V15.4`, 1.3) + barra(x + 0.9, 11.4, 1.6, 1.5, 0.3)).join('') + teclas(2.2, 15.6, 19.6, 6, 6, 0.8),
  accordion_red:
    traco('M2.4 5.4 6.8 4.4v15.2l-4.4-1zM17 4.4l4.6 1v13.2l-4.6 1zM6.8 6.2l2.1 1 2-1 2.1 1 2-1 2 1M6.8 17.8l2.1-1 2 1 2.1-1 2 1 2-1M8.9 7.2v9.6M10.9 6.2v11.6M13 7.2v9.6M15 6.2v11.6', 1.2) + ponto(4.6, 8.6, 0.8) + ponto(4.6, 12, 0.8) + ponto(4.6, 15.4, 0.8) + barra(18.8, 7.6, 2.4, 1.4) + barra(18.8, 11.3, 2.4, 1.4) + barra(18.8, 15, 2.4, 1.4),
  // The bellows stand open behind the keys
  harmonium_3:
    traco('M3.4 10.6 5.2 3.4h13.6l1.8 7.2M4.5 7.2h15M2.2 10.6h19.6v10.2H2.2z') + traco('M2.2 14.2h19.6') + [5.4, 8.7, 12, 15.3, 18.6].map(x => barra(x - 0.85, 14.2, 1.7, 3.9, 0.2)).join('') + ponto(8, 12.4, 0.7) + ponto(12, 12.4, 0.7) + ponto(16, 12.4, 0.7),
  lead: sintetizador('M2.4 9.4 8.8 2.8v6.6l6.4-6.6v6.6l6.4-6.6'),
  pad: sintetizador('M2.4 6.4c1.6-4.6 4.8-4.6 6.4 0s4.8 4.6 6.4 0 4.8-4.6 6.4 0'),
  bass_synth: sintetizador('M2.4 9.4V2.8h6.4v6.6h6.4V2.8h6.4v6.6'),
  acoustic_guitar: violao(CORPO_VIOLAO, anel(-3.6, 0, 1.6, 1.2) + traco('M-9.4 -2V2') + solido('M9.4 -1.3H13.4V1.3H9.4z')),
  steel_acoustic_guitar: violao(
    CORPO_VIOLAO,
    ponto(-3.4, 0, 1.7) + cheio('M-3.6 1.9C-5 1.6-6.2 2.4-7.4 4.2-6.4 4.2-4.4 3-3.4 2.6z') + traco('M-9.6 -2V2') + solido('M9.4 -1H13.4V1H9.4z') + cravelhas([10, 11.6, 13.2], -2.4, 2.4),
  ),
  nylon_acoustic_guitar: violao(
    CORPO_VIOLAO,
    anel(-3.6, 0, 2.1, 0.9) + ponto(-3.6, 0, 1.1) + traco('M-9.6 -2.4V2.4M-11 -1.2V1.2', 1.1) + traco('M9.2 -1.5H13.6V1.5H9.2zM10.2 0H12.6', 1),
  ),
  electric_guitar: diagonal(
    traco(curva(CORPO_GUITARRA)) + traco('M-2.4 0H9', 2) + traco('M-4.2 -1.6V1.6M-6.6 -1.6V1.6M-9 -1.6V1.6', 1.2) + solido('M9 -1H13.6L13 1H9z') + cravelhas([9.8, 11.3, 12.8], -2.7, -1),
  ),
  electric_bass_1: diagonal(
    traco(curva(CORPO_GUITARRA.map(([x, y, c]) => [-13.6 + (x + 13.3) * 0.86, y * 0.9, c]))) + traco('M-4 0H9.6', 1.8) + barra(-8.2, -1.7, 2, 3.4, 0.5) + traco('M-10.6 -1.3V1.3', 1.1) + solido('M9.6 -1H14L13.6 .9H9.6z') + ponto(10.4, -2.3, 0.9) + ponto(13, -2.3, 0.9) + ponto(10.4, 2.2, 0.9) + ponto(13, 2.2, 0.9),
  ),
  violin: diagonal(violino + traco('M-8.3 -1.5V1.5', 1.1)),
  strings_ensemble: diagonal(violino) + diagonal(traco('M-13 -1.2C-6 -3.4 6 -3.4 13.4 -1.2', 1.2) + traco('M-13 -1.2H13.4', 0.8) + solido('M-13 -1.6H-10.4V-.6H-13z', 0.8), -135),
  erhu:
    traco('M9 16.2V2.6c0-.8-.6-1-1.4-1M5.4 5.6H9.6M5.4 8.8H9.6') + traco('M6.2 16.2h5.8l1.2 2.5-1.2 2.5H6.2L5 18.7z') + traco('M11.4 4.6V16', 0.9) + traco('M18.6 3.4c1.4 4.6.4 10.4-5.2 14.2', 1.3) + traco('M18.6 3.4 13.4 17.6', 0.9),
  flute: diagonal(traco('M-13.2 -1.15H12.4A1.15 1.15 0 0 1 12.4 1.15H-13.2z', 1.2) + traco('M5 -1V1', 1.1) + solido('M7.4 -1.9H10.2V0H7.4z', 0.8) + [-10.4, -7.8, -5.2, -2, 0.6].map(x => ponto(x, -2.2, 1.05)).join('')),
  pan_flute:
    [0, 1, 2, 3, 4, 5].map(i => traco(`M${2.6 + i * 3.15} 3.4V${20.4 - i * 2.1}a1.5 1.5 0 0 0 3 0V3.4z`, 1.15)).join('') + solido('M2.4 7.4 21.6 7.4V9.2L2.4 9.9z', 0.4),
  clarinet: diagonal(
    solido('M9.6 -1 13.8 -.4V.6L9.6 1z') + traco('M9.6 -1.2H-8.4C-10.6 -1.3-12 -2-13.2 -3.2V3.2C-12 2-10.6 1.3-8.4 1.2H9.6z', 1.3) + [6, 3.2, 0.4, -3, -5.8].map(x => ponto(x, 0, 0.85)).join('') + traco('M4.6 -2.7H-1', 1.1),
  ),
  sax_soprano: diagonal(
    traco('M9.2 -.5C11 -.5 12 .2 13.6 1.6', 1.7) + traco('M9.4 -.8H8L-8.6 -2.2C-10.8 -2.4-12 -3-13.2 -4.2V4.2C-12 3-10.8 2.4-8.6 2.2L8 .8H9.4z', 1.3) + [5.2, 2.2, -1, -4.2, -7.4].map((x, i) => ponto(x, 0, 0.75 + i * 0.1)).join(''),
  ),
  saxofone:
    traco('M3.2 5.4C3.6 3.4 5.2 2.6 7.2 2.8 9.2 3 9.9 4.2 10.1 6L11 15.4c.2 1.9 1.2 2.8 2.4 2.7 1.3-.1 2-1.1 2-2.6V11.6c0-1.6-.4-2.6-1.2-3.8h7c-.9 1.2-1.2 2.2-1.2 3.8v4.2c0 3.6-2.4 6-6 6-3.7 0-5.9-2.2-6.3-5.8L6.9 6.4') + ponto(8.9, 9, 0.85) + ponto(9.3, 12, 0.9) + ponto(9.7, 15.2, 0.95) + ponto(17.7, 13.6, 1.1),
  trumpet:
    traco('M2 8.4h12.6c3.2 0 5.4-1 7-3.6v9.4c-1.6-2.6-3.8-3.6-7-3.6') + traco('M14.6 10.6H7.2a3.4 3.4 0 0 0 0 6.8h7.6a3.4 3.4 0 0 0 3.3-2.6') + traco('M8.6 5v12.2M11.6 5v12.2M14.6 5v12.2', 1.7) + traco('M2 7v2.8'),
  trombone: diagonal(
    traco('M6.2 -8C4.4 -5 1 -3.9 -4 -3.8H-9.4A3.3 3.3 0 0 0 -9.4 2.8H12A1.6 1.6 0 0 0 12 -.4H-3.6M6.2 -8V-.4', 1.4) + traco('M-3.6 -1.7V.9M-6 -3.8V2.8', 1.3),
  ),
  saxhorn:
    anel(10.4, 10.2, 6.6) + anel(10.4, 10.2, 3.3, 1.2) + traco('M15.6 14.2c1.4 1.6 1.5 3.4.9 5.8l5.3-5.2c-2.4.5-4 .3-5.2-1.2') + traco('M8.8 10.2V5M12 10.2V5') + traco('M4.2 7.6C3 5.6 2.6 4 2.4 2.6'),
  brass_ensemble: `<g transform="translate(.84 1.6) scale(.93)">${diagonal(corneta, -52)}${diagonal(corneta, -128)}</g>`,
  drums:
    anel(12, 16, 5) + ponto(12, 16, 1.4) + caixa(6.4, 5.8, 4.6, 3.4, 0.7) + caixa(13, 5.8, 4.6, 3.4, 0.7) + traco('M1.6 6.6 5.2 5.4M22.4 6.6 18.8 5.4', 1.7) + traco('M3.6 6.4V21M20.4 6.4V21', 1.2),
  // A voice without a picture of its own
  nurolesss: traco('M9 17.4V5.4l10-2v12') + traco('M9 9.2l10-2') + solido('M6.4 14.9a2.7 2.3 0 1 1-.01 0z') + solido('M16.4 12.9a2.7 2.3 0 1 1-.01 0z'),
}

export const svgInstrumento = (nome, tamanho = 96, cor = '#f3eee2') =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${tamanho}" height="${tamanho}" viewBox="0 0 24 24" fill="none" stroke="currentColor" color="${cor}" stroke-width="1.4" stroke-linecap="round" stroke-linejoin="round">${INSTRUMENTOS[nome]}</svg>`
