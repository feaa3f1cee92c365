/*
 * Reads exercise figures written as text and lays them out as cells for the keyboard. lerFigura
 * makes one single-note step of each word; its result can then be mirrored by espelharNotas or
 * copied to higher positions by gerarCelulasDeslocadas. Both count in white-key places, so a
 * figure keeps its shape on the white keys, though its semitones may change.
 */
import { espelharDedo } from '../espelharDedo'
import { type Celula, criarPasso, mudarNotas, type TeclaEDedo } from '../NotaGeradora'
import { indiceBranca, isTeclaPreta, type Tonica, teclaBranca, teclaDaTonica } from '../notas'

/** The highest key that exercises climb to, F6. */
const ULTIMA_BRANCA = indiceBranca(9)

/** "E+1:5" is the little finger on E5. */
function lerNota(texto: string): TeclaEDedo {
  // A word that does not match gives an empty list, so nome stays undefined and the next line
  // throws; a double space in a figure ends the same way.
  const [, nome, oitava = '0', dedo] = /^([A-G]#?)([+-]\d)?:([1-5])$/.exec(texto) ?? []
  if (nome === undefined) throw new SyntaxError(`No note of an exercise: ${texto}`)
  return [teclaDaTonica(nome as Tonica) + 12 * Number(oitava), Number(dedo)]
}

export function lerFigura(texto: string, isRightHand: boolean): Celula {
  return texto.split(' ').map(nota => {
    const [tecla, dedo] = lerNota(nota)
    return criarPasso([[tecla, isRightHand ? dedo : espelharDedo(dedo)]])
  })
}

function extremos(celula: Celula): readonly [menor: number, maior: number] {
  const teclas = celula.flatMap(passo => passo.map(n => n.numeroBotao))
  return [Math.min(...teclas), Math.max(...teclas)]
}

/** Turns the figure upside down within its own white keys. */
export function espelharNotas(celula: Celula, manterDedos: boolean): Celula {
  const [menor, maior] = extremos(celula)
  // Places that mirror each other add up to this sum. From C4 to A4, with C4 at place p, it is 2p
  // + 5, so E4 at p + 2 goes to p + 3, F4.
  const soma = indiceBranca(menor) + indiceBranca(maior)
  return mudarNotas(celula, ({ numeroBotao, numDedo }) => [
    teclaBranca(soma - indiceBranca(numeroBotao)),
    manterDedos ? numDedo : espelharDedo(numDedo),
  ])
}

/** How many further positions a figure has on the screen. */
function calcNumDeslocamentosHorizontaisCabem(celula: Celula, passo: number, isCromatico: boolean, brancasNaTela: number): number {
  const [menor, maior] = extremos(celula)
  const primeira = indiceBranca(isTeclaPreta(menor) ? menor - 1 : menor)
  const ultima = indiceBranca(isTeclaPreta(maior) ? maior + 1 : maior)
  // Twelve semitones span seven white keys, so a chromatic step of 12 uses up 7 places.
  const noTeclado = Math.floor((ULTIMA_BRANCA - ultima) / (isCromatico ? (7 * passo) / 12 : passo))
  return Math.max(0, Math.min(Math.floor((brancasNaTela - (ultima - primeira + 1)) / passo), noTeclado))
}

/** The figure at every position, from the lowest to the highest. */
export function gerarCelulasDeslocadas(celula: Celula, passo: number, isCromatico: boolean, brancasNaTela: number): Celula[] {
  const quantos = calcNumDeslocamentosHorizontaisCabem(celula, passo, isCromatico, brancasNaTela)
  return Array.from({ length: quantos + 1 }, (_, i) =>
    mudarNotas(celula, ({ numeroBotao, numDedo }) => [
      isCromatico ? numeroBotao + i * passo : teclaBranca(indiceBranca(numeroBotao) + i * passo),
      numDedo,
    ]),
  )
}
