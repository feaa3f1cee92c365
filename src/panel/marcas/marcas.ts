/** One engraved mark on a 24 × 24 grid: lines, and what is filled. */
export interface Marca {
  /**
   * SVG path data for the lines. Both fields are optional, since some marks have only lines and
   * others only solid parts.
   */
  readonly traco?: string
  readonly cheio?: string
}

/** A keyboard of `n` white keys as lines, black keys filled, inside a rounded frame. */
function teclado(x: number, y: number, largura: number, altura: number, n: number): { traco: string; cheio: string } {
  // Width of one white key; 20 units for 5 keys make 4.
  const w = largura / n
  // One line between each pair of neighbours, from 55% of the height, where the black keys end,
  // down to the bottom. For teclado(2, 5.5, 20, 13, 5) the first is M6 12.65V18.5.
  const divisoes = Array.from({ length: n - 1 }, (_, i) => `M${x + w * (i + 1)} ${y + altura * 0.55}V${y + altura}`).join('')
  // A black key sits on each division, so 5 white keys carry 4 black ones, without the gaps of a
  // real keyboard.
  const pretas = Array.from({ length: n - 1 }, (_, i) => {
    // Half the width of a black key: 30% of a white one, at most 1.3. A white key of 4 gives 1.2,
    // hence a black key 2.4 wide.
    const p = Math.min(w * 0.3, 1.3)
    return `M${x + w * (i + 1) - p} ${y}h${2 * p}v${altura * 0.55}h${-2 * p}z`
  }).join('')
  const r = 1.2
  // Runs clockwise from just right of the top left corner, with relative edges and quarter arcs.
  // Each edge is shortened by two radii, so 20 becomes 17.6; width and height must therefore be at
  // least 2.4.
  const moldura = `M${x + r} ${y}h${largura - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${altura - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${-(largura - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${-r}v${-(altura - 2 * r)}a${r} ${r} 0 0 1 ${r} ${-r}z`
  // Every piece starts with an absolute M, which is why the strings can be joined without a
  // separator and more paths can be appended later.
  return { traco: moldura + divisoes, cheio: pretas }
}

/** Chord cells: a grid of small plates. */
function acordes(x: number, y: number, largura: number, altura: number, colunas: number, linhas: number): string {
  // Gap between cells, the same across and down. It lies only between them, so the grid fills its
  // box exactly to the edges.
  const vao = 1.3
  // The gaps come off first and the rest is shared: 4 columns in 20 give (20 − 3.9) / 4 = 4.025.
  // Starting at x = 2, the last cell ends at 22.
  const w = (largura - vao * (colunas - 1)) / colunas
  // Likewise for the rows: 3 of them in 14 give (14 − 2.6) / 3 = 3.8.
  const h = (altura - vao * (linhas - 1)) / linhas
  // Corner radius. A cell must measure at least twice this, 1.4, in both directions, or its
  // straight edges turn negative.
  const r = 0.7
  // Collects the cells row by row into one path; each is a closed outline that starts at an
  // absolute point.
  let d = ''
  for (let l = 0; l < linhas; l++)
    for (let c = 0; c < colunas; c++)
      d += `M${x + c * (w + vao) + r} ${y + l * (h + vao)}h${w - 2 * r}a${r} ${r} 0 0 1 ${r} ${r}v${h - 2 * r}a${r} ${r} 0 0 1 ${-r} ${r}h${-(w - 2 * r)}a${r} ${r} 0 0 1 ${-r} ${-r}v${-(h - 2 * r)}a${r} ${r} 0 0 1 ${r} ${-r}z`
  return d
}

/**
 * Joins two marks without moving them, so the callers must place both halves on the shared grid
 * themselves. Two keyboards 8.2 high at y = 2.2 and 13.6, for instance, leave 3.2 free between
 * them. A half without lines or solid parts adds an empty string, so chord cells bring no lines of
 * their own.
 */
const duasFileiras = (cima: Marca, baixo: Marca): Marca => ({
  traco: (cima.traco ?? '') + (baixo.traco ?? ''),
  cheio: (cima.cheio ?? '') + (baixo.cheio ?? ''),
})

/** The marks of panel and plate, by their image keys. All of one hand: lines of one weight, round ends, quiet solid parts. */
export const MARCAS = {
  // A grand piano seen from above, its keys at the front
  icnTemasPC: {
    traco:
      'M3.5 15.5V5.2A1.7 1.7 0 0 1 5.2 3.5h4.6c3.9 0 5 2.4 5.9 4.5.8 1.9 1.5 2.6 2.9 3.3 1.2.6 1.9 1.5 1.9 3v1.2zM3.5 15.5v5h17v-5M7.75 18v2.5M12 18v2.5M16.25 18v2.5',
    cheio: 'M6.9 15.5h1.7v3H6.9zM11.15 15.5h1.7v3h-1.7zM15.4 15.5h1.7v3h-1.7z',
  },
  icnMetronomoPCSolto: {
    traco:
      'M9.6 3h4.8a1.2 1.2 0 0 1 1.2 1l2.9 15.6a1.2 1.2 0 0 1-1.2 1.4H6.7a1.2 1.2 0 0 1-1.2-1.4L8.4 4a1.2 1.2 0 0 1 1.2-1zM6.3 16h11.4M12 16 18.6 5.4',
    cheio: 'M15.1 7.4l2.9 1.8-1.3 2.1-2.9-1.8z',
  },
  icnMinusBtnAumentarTam: { traco: 'M5.5 12h13' },
  icnPlusBtnAumentarTam: { traco: 'M5.5 12h13M12 5.5v13' },
  icnAudioMixerPC: {
    traco: 'M5 3.5v6M5 14.5v6M12 3.5v2M12 10.5v10M19 3.5v9M19 17.5v3',
    cheio:
      'M3 9.5h4a.8.8 0 0 1 .8.8v3.4a.8.8 0 0 1-.8.8H3a.8.8 0 0 1-.8-.8v-3.4a.8.8 0 0 1 .8-.8zM10 5.5h4a.8.8 0 0 1 .8.8v3.4a.8.8 0 0 1-.8.8h-4a.8.8 0 0 1-.8-.8V6.3a.8.8 0 0 1 .8-.8zM17 12.5h4a.8.8 0 0 1 .8.8v3.4a.8.8 0 0 1-.8.8h-4a.8.8 0 0 1-.8-.8v-3.4a.8.8 0 0 1 .8-.8z',
  },
  // Keys that stretch to both sides
  icnAjustesLayoutPC: (() => {
    // Built in a function that runs once on load, because lines and solid parts come from the same
    // keyboard. It begins at y = 9.5, which leaves room above for the arrow appended to its lines,
    // whose heads span 2.4 to 7.6.
    const t = teclado(5.5, 9.5, 13, 11, 3)
    return { traco: `${t.traco}M3 5h18M5.6 2.4 3 5l2.6 2.6M18.4 2.4 21 5l-2.6 2.6`, cheio: t.cheio }
  })(),
  icnFeedbackPC: {
    traco: 'M5.5 4h13A2.5 2.5 0 0 1 21 6.5v8a2.5 2.5 0 0 1-2.5 2.5H12l-4.8 3.8V17H5.5A2.5 2.5 0 0 1 3 14.5v-8A2.5 2.5 0 0 1 5.5 4z',
    cheio: 'M12 13.9l-3.3-3.1a2 2 0 0 1 2.8-2.9l.5.5.5-.5a2 2 0 0 1 2.8 2.9z',
  },
  icnBtnHelpPC: {
    traco: 'M7.7 8.3a4.4 4.4 0 1 1 6.9 3.6c-1.6 1.1-2.6 1.9-2.6 3.7',
    cheio: 'M12 18.2a1.45 1.45 0 1 1 0 2.9a1.45 1.45 0 1 1 0-2.9z',
  },
  icnConfigGeraisPCSolto: {
    traco:
      'M12.22 2h-.44a2 2 0 0 0-2 2v.18a2 2 0 0 1-1 1.73l-.43.25a2 2 0 0 1-2 0l-.15-.08a2 2 0 0 0-2.73.73l-.22.38a2 2 0 0 0 .73 2.73l.15.1a2 2 0 0 1 1 1.72v.51a2 2 0 0 1-1 1.74l-.15.09a2 2 0 0 0-.73 2.73l.22.38a2 2 0 0 0 2.73.73l.15-.08a2 2 0 0 1 2 0l.43.25a2 2 0 0 1 1 1.73V20a2 2 0 0 0 2 2h.44a2 2 0 0 0 2-2v-.18a2 2 0 0 1 1-1.73l.43-.25a2 2 0 0 1 2 0l.15.08a2 2 0 0 0 2.73-.73l.22-.39a2 2 0 0 0-.73-2.73l-.15-.08a2 2 0 0 1-1-1.74v-.5a2 2 0 0 1 1-1.74l.15-.09a2 2 0 0 0 .73-2.73l-.22-.38a2 2 0 0 0-2.73-.73l-.15.08a2 2 0 0 1-2 0l-.43-.25a2 2 0 0 1-1-1.73V4a2 2 0 0 0-2-2z',
    cheio: 'M12 9.2a2.8 2.8 0 1 1 0 5.6a2.8 2.8 0 1 1 0-5.6z',
  },
  icnMaisOpcoesPCSolto: {
    cheio:
      'M5 9.8a2.2 2.2 0 1 1 0 4.4a2.2 2.2 0 1 1 0-4.4zM12 9.8a2.2 2.2 0 1 1 0 4.4a2.2 2.2 0 1 1 0-4.4zM19 9.8a2.2 2.2 0 1 1 0 4.4a2.2 2.2 0 1 1 0-4.4z',
  },
  icnPlayPCSolto: { cheio: 'M7 4.3v15.4a1.2 1.2 0 0 0 1.8 1l12.4-7.7a1.2 1.2 0 0 0 0-2L8.8 3.3A1.2 1.2 0 0 0 7 4.3z' },
  icnStopPCSolto: { cheio: 'M6 4h12a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z' },
  icnRecPC: { cheio: 'M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18z' },
  icnRecOffPC: { cheio: 'M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18z' },
  icnModoAprendizagemPC2: {
    traco: 'M12 4 22 8.8 12 13.6 2 8.8zM6 10.8v4.7c0 1.6 2.7 3 6 3s6-1.4 6-3v-4.7M21.5 9v6',
    cheio: 'M12 4 22 8.8 12 13.6 2 8.8z',
  },
  // Notes that rise from the keys
  icnModoApresentacaoPC: {
    traco: 'M3 20.5h18',
    cheio:
      'M4.2 11h2.6a.8.8 0 0 1 .8.8v5.4a.8.8 0 0 1-.8.8H4.2a.8.8 0 0 1-.8-.8v-5.4a.8.8 0 0 1 .8-.8zM10.7 6.5h2.6a.8.8 0 0 1 .8.8v6.9a.8.8 0 0 1-.8.8h-2.6a.8.8 0 0 1-.8-.8V7.3a.8.8 0 0 1 .8-.8zM17.2 12.5h2.6a.8.8 0 0 1 .8.8v3.9a.8.8 0 0 1-.8.8h-2.6a.8.8 0 0 1-.8-.8v-3.9a.8.8 0 0 1 .8-.8zM18.5 3l.9 2.4 2.4.9-2.4.9-.9 2.4-.9-2.4-2.4-.9 2.4-.9zM5.5 3.5l.6 1.6 1.6.6-1.6.6-.6 1.6-.6-1.6-1.6-.6 1.6-.6z',
  },
  // A key with its name
  icnExibirNotasPC: {
    traco:
      'M5.2 2.8h13.6A1.2 1.2 0 0 1 20 4v16a1.2 1.2 0 0 1-1.2 1.2H5.2A1.2 1.2 0 0 1 4 20V4a1.2 1.2 0 0 1 1.2-1.2zM14.6 13.2a3.1 3.1 0 1 0 0 4.6',
    cheio: 'M4 3.5h3.2v6.7H4zM16.8 3.5H20v6.7h-3.2z',
  },
  // The tongue of a pedal on its rod
  btnPCPedalSustain: {
    traco: 'M12 2.5v7M8.8 9.5h6.4c.7 0 1.2.5 1.3 1.1l1 8c.2 1.5-1 2.9-2.5 2.9H9c-1.5 0-2.7-1.4-2.5-2.9l1-8c.1-.6.6-1.1 1.3-1.1z',
    cheio: 'M9.6 16.8h4.8v1.8H9.6z',
  },
  cadeadoFechadoBtnPCPedalSustain: {
    traco: 'M7.5 11V7.5a4.5 4.5 0 0 1 9 0V11',
    cheio: 'M6.5 10.5h11A1.5 1.5 0 0 1 19 12v7.5a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19.5V12a1.5 1.5 0 0 1 1.5-1.5z',
  },
  cadeadoAbertoBtnPCPedalSustain: {
    traco: 'M15.5 11V7.5a4.5 4.5 0 0 0-8.8-1.3',
    cheio: 'M6.5 10.5h11A1.5 1.5 0 0 1 19 12v7.5a1.5 1.5 0 0 1-1.5 1.5h-11A1.5 1.5 0 0 1 5 19.5V12a1.5 1.5 0 0 1 1.5-1.5z',
  },
  // Broken chord: up and down again
  btnPCModoArpejador: {
    traco: 'M4 18.5 8 13l4-5.5 4 5.5 4 5.5',
    cheio:
      'M4 16.1a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 1 1 0-4.6zM8 10.7a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 1 1 0-4.6zM12 4.2a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 1 1 0-4.6zM16 10.7a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 1 1 0-4.6zM20 16.1a2.3 2.3 0 1 1 0 4.6a2.3 2.3 0 1 1 0-4.6z',
  },
  // A note that climbs stairs
  btnPCModoEscalas2: {
    traco: 'M2.5 21h4.4v-4.4h4.4v-4.4h4.4V7.8h5.3M7.3 9.3V3l3.4 2.3',
    cheio: 'M5.3 7.6a2.1 1.7 0 1 1 0 3.4a2.1 1.7 0 1 1 0-3.4z',
  },
  // A fingertip on a key
  btnPCModoToquesTeclas: {
    traco:
      'M8.7 12.5V5.3a1.9 1.9 0 0 1 3.8 0v5.2l4.6 1a2.6 2.6 0 0 1 2 2.9l-.6 4.3a2.6 2.6 0 0 1-2.6 2.3h-4.5a3 3 0 0 1-2.4-1.2l-3.7-5a1.6 1.6 0 0 1 2.3-2.2zM5.3 7.3a5.4 5.4 0 0 1 10.6-1.6',
  },
  btnPCPlayModes_1RowTeclado: teclado(2, 5.5, 20, 13, 5),
  btnPCPlayModes_1RowAcordes: { cheio: acordes(2, 5, 20, 14, 4, 3) },
  btnPCPlayModes_2RowsTecladoCimaBaixo2: duasFileiras(teclado(2, 2.2, 20, 8.2, 5), teclado(2, 13.6, 20, 8.2, 5)),
  btnPCPlayModes_TecladoSideBySide2: duasFileiras(teclado(1.2, 6, 9.4, 12, 3), teclado(13.4, 6, 9.4, 12, 3)),
  btnPCPlayModes_2RowsTeclasBaixoAcordesCima: duasFileiras({ cheio: acordes(2, 2.2, 20, 7.6, 4, 2) }, teclado(2, 12.5, 20, 9, 5)),
  btnPCPlayModes_2RowsTeclasCimaAcordesBaixo: duasFileiras(teclado(2, 2.5, 20, 9, 5), { cheio: acordes(2, 14.2, 20, 7.6, 4, 2) }),
} as const satisfies Readonly<Record<string, Marca>>

/**
 * Follows the table by itself: its entries are checked against Marca but keep their exact keys, so
 * a name without a mark fails to type-check.
 */
export type NomeMarca = keyof typeof MARCAS
