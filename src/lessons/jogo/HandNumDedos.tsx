/*
 * Draws a hand with numbered fingers as SVG, both as a small one beside the falling notes and as a
 * larger one that moves over the keys. Both widgets collect finger numbers from the notes and take
 * the side from the first note, then leave the drawing to Mao, which reads its shapes from DEDOS.
 * Over the keys, calcularLugarMao turns key geometry into an offset that lines up the fingertip
 * stored as fracao. The shapes are those of a right hand, so the left side needs its texts flipped
 * back and its offset shifted.
 */
import './HandNumDedos.css'
import { useLayoutEffect, useRef } from 'preact/hooks'
import type { Tamanho } from '../../foundation/geometria'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { isPreta, PRIMEIRA_TECLA } from '../../keyboard/teclas'
import { isNoteOnLicao } from '../conteudo/NoteOnLicao'
import type { NotaCadenteContainer } from '../motor/NotaCadenteContainer'

interface Dedo {
  /** From the tip to the knuckle, in a box of 100 × 120. */
  readonly osso: string
  /**
   * Stroke width of the finger, from which other sizes follow: at 10 the outline is 13 wide, the
   * lit stroke 8, and the nail has radii 2.7 and 3.6.
   */
  readonly grossura: number
  readonly unha: readonly [x: number, y: number, graus: number]
  /** Middle of its number. */
  readonly rotulo: readonly [x: number, y: number]
  /** Where its tip lies across the hand. */
  readonly fracao: number
}

/**
 * The order is the finger number: index 0 is finger 1, and both Mao and calcularLugarMao count on
 * it. fracao is the tip's x over the box width of 100, so 19.5 gives about 0.19.
 */
const DEDOS: readonly Dedo[] = [
  { osso: 'M19.5 86C27 99 34 106 43 111', grossura: 12.5, unha: [18.9, 84.4, -30], rotulo: [10, 70], fracao: 0.19 },
  { osso: 'M34.5 55C35.5 68 37 80 40 94', grossura: 11.5, unha: [34.3, 53, -4], rotulo: [30, 37], fracao: 0.34 },
  { osso: 'M51 49C51 62 51 75 51 91', grossura: 12, unha: [51, 47, 0], rotulo: [51, 30], fracao: 0.51 },
  { osso: 'M67.8 54.5C66.5 67 64.5 78 62 93', grossura: 11.5, unha: [68, 52.5, 6], rotulo: [71, 36], fracao: 0.68 },
  { osso: 'M81 68.5C78 80 75 88 71 99', grossura: 10, unha: [81.5, 66.8, 14], rotulo: [89, 53], fracao: 0.81 },
]
const PALMA = 'M38 92C46 86 60 86 71 96L72 106C71 113 69 117 68.500 124L42 124C41.500 117 40 114 37 107Z'
const TODOS = [1, 2, 3, 4, 5]

/** True when a note is for the left hand; a file that says nothing means the right one. */
export const isMaoEsquerda = (nota: NotaCadenteContainer | undefined): boolean =>
  !!nota && isNoteOnLicao(nota.noteOn) && !nota.noteOn.isRightHand

/**
 * Notes without a finger number drop out and repeats collapse: 3, none, 1, 3 gives [1, 3].
 */
const dedosDe = (notas: readonly NotaCadenteContainer[]): number[] =>
  [...new Set(notas.flatMap(({ noteOn }) => noteOn.numDedo ?? []))].sort((a, b) => a - b)

interface MaoProps {
  dedos: readonly number[]
  isEsquerda: boolean
  tamanho: Tamanho
  nomes?: string
  isSobreTeclas?: boolean
}

/** A hand seen from above, its fingers in use lit and numbered. The left one is the right one in a mirror. */
function Mao({ dedos, isEsquerda, tamanho, nomes = '', isSobreTeclas = false }: MaoProps) {
  // Reflects a text about its own x, where p goes to 2x - p: for x = 10, 12 becomes 8 and 10
  // stays. In the mirrored hand this second flip keeps digits and names readable.
  const espelho = (x: number) => (isEsquerda ? `translate(${2 * x} 0) scale(-1 1)` : undefined)
  const ossos = DEDOS.map(({ osso, grossura }) => [osso, grossura] as const)
  return (
    <svg
      class={`mao ${isEsquerda ? 'mao--esquerda' : ''} ${isSobreTeclas ? 'mao--sobre-teclas' : ''}`}
      viewBox="0 0 100 120"
      width={tamanho.width}
      height={tamanho.height}
      aria-hidden="true"
    >
      <g class="mao__contorno">
        <path d={PALMA} stroke-width={3} />
        {ossos.map(([d, largura]) => (
          <path key={d} d={d} stroke-width={largura + 3} />
        ))}
      </g>
      <g class="mao__pele">
        <path d={PALMA} />
        {ossos.map(([d, largura]) => (
          <path key={d} d={d} stroke-width={largura} />
        ))}
      </g>
      {DEDOS.map(({ osso, grossura, unha: [x, y, graus], rotulo }, i) => {
        const isAceso = dedos.includes(i + 1)
        return (
          <g key={osso} class={isAceso ? 'mao__dedo mao__dedo--aceso' : 'mao__dedo'}>
            {isAceso && <path d={osso} stroke-width={grossura - 2} pathLength={100} />}
            <ellipse cx={x} cy={y} rx={grossura * 0.27} ry={grossura * 0.36} transform={`rotate(${graus} ${x} ${y})`} />
            {isAceso && (
              <text x={rotulo[0]} y={rotulo[1] + 8} transform={espelho(rotulo[0])}>
                {i + 1}
              </text>
            )}
          </g>
        )
      })}
      {nomes && (
        <text class="mao__nome" x={55} y={110} font-size={nomes.length < 4 ? 16 : nomes.length < 9 ? 11 : 8} transform={espelho(55)}>
          {nomes}
        </text>
      )}
    </svg>
  )
}

export interface HandNumDedosProps {
  notas: readonly NotaCadenteContainer[]
  tamanho: Tamanho
  isTodosDedos?: boolean
  getNome?: (nota: NotaCadenteContainer) => string
}

/** The fingers that play the notes, beside the falling notes. */
export function HandNumDedosWidget({ notas, tamanho, isTodosDedos = false, getNome }: HandNumDedosProps) {
  const dedos = isTodosDedos ? TODOS : dedosDe(notas)
  // The first note decides the side for the whole group. With no notes it is the right hand, which
  // can still appear when isTodosDedos is set.
  const isEsquerda = isMaoEsquerda(notas[0])
  if (dedos.length === 0) return null
  const nomes = getNome && !isTodosDedos ? notas.map(getNome).join('-') : ''
  return (
    <div key={`${isEsquerda}${dedos}`} class="mao-caixa">
      <Mao dedos={dedos} isEsquerda={isEsquerda} tamanho={tamanho} nomes={nomes} />
    </div>
  )
}

const TAMANHO_SOBRE_TECLAS: Tamanho = { width: 200, height: 240 }

interface Lugar {
  readonly x: number
  readonly baixo: number
  readonly fracao: number
}

/** Puts the marked finger over the middle of its key; for several notes the hand's middle lies between the outer ones. */
export function calcularLugarMao(
  notas: readonly NotaCadenteContainer[],
  teclado: Pick<TecladoPianoState, 'geometria' | 'deltaXSonorizador'>,
  largura: number,
): Lugar | null {
  const g = teclado.geometria.value
  const lugares = notas.map(({ numeroBotao, noteOn }): Lugar => {
    const indice = numeroBotao - PRIMEIRA_TECLA
    const preta = isPreta(indice)
    // A note without a finger number is placed as finger 3; a number outside 1 to 5 falls back to
    // the middle of the hand.
    const fracao = DEDOS[(noteOn.numDedo ?? 3) - 1]?.fracao ?? 0.5
    const centro = teclado.deltaXSonorizador + (g.x[indice] ?? 0) + (preta ? g.corpoPreta : g.larguraTeclaBranca) / 2
    // Moves the box left until the fingertip meets the key's centre: with width 200, finger 1 and
    // centre 500, x is 500 - 38 = 462. A black key gives baixo -8 and a white one -32;
    // MaoSobreTeclas negates it, so the hand sits lower on white keys.
    return { x: centro - largura * fracao, baixo: -largura * (preta ? 0.04 : 0.16), fracao }
  })
  const [primeiro] = lugares
  if (!primeiro) return null
  const isEsquerda = isMaoEsquerda(notas[0])
  // Midway between the extremes, not the average: 100, 140 and 220 give 160.
  const media = (valores: readonly number[]) => (Math.min(...valores) + Math.max(...valores)) / 2
  const lugar = lugares.length === 1 ? primeiro : { x: media(lugares.map(l => l.x)), baixo: media(lugares.map(l => l.baixo)), fracao: 0.5 }
  // In the mirror the tip lies at 1 - fracao. For finger 1 the shift is (0.38 - 1) * 200 = -124,
  // so 462 becomes 338 and the tip, 162 further on, is again at 500. At fracao 0.5 the shift is
  // zero.
  return isEsquerda ? { ...lugar, x: lugar.x + (2 * lugar.fracao - 1) * largura } : lugar
}

/** The hand on the keys, while a stage is demonstrated. It glides from note to note and dips as it plays. */
export function MaoSobreTeclas({ notas, teclado }: { notas: readonly NotaCadenteContainer[]; teclado: TecladoPianoState }) {
  const elemento = useRef<HTMLDivElement>(null)
  const lugar = calcularLugarMao(notas, teclado, TAMANHO_SOBRE_TECLAS.width)
  // Runs when notas is another array, even if it holds equal notes. It stands before the early
  // return because hooks must run in the same order on each render; with no hand mounted the ref
  // is null and nothing is animated.
  useLayoutEffect(() => {
    elemento.current?.animate([{ scale: 0.9 }, { scale: 0.82, offset: 0.3 }, { scale: 0.82, offset: 0.6 }, { scale: 0.9 }], {
      duration: 450,
      easing: 'ease-in-out',
    })
  }, [notas])
  if (!lugar) return null
  const isEsquerda = isMaoEsquerda(notas[0])
  return (
    <div class="mao-sobre-teclas" style={{ transform: `translate(${lugar.x}px, ${-lugar.baixo}px)` }}>
      <div ref={elemento} class="mao-sobre-teclas__pulso">
        <Mao dedos={dedosDe(notas)} isEsquerda={isEsquerda} tamanho={TAMANHO_SOBRE_TECLAS} isSobreTeclas />
      </div>
    </div>
  )
}
