import './RealceTeclas.css'
import { Dimens } from '../../foundation/Dimens'
import type { GeometriaTeclado } from '../../keyboard/geometriaTeclado'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { alturaReflexoTopTeclado } from '../../keyboard/TelaTeclado'
import { isPreta, PRIMEIRA_TECLA } from '../../keyboard/teclas'
import type { NotaCadenteContainer } from '../motor/NotaCadenteContainer'
import { isMaoEsquerda } from './HandNumDedos'

/** Felt under the wall, which covers the keys' far ends. */
const ALTURA_FELTRO = 6
const RAIO_PRETA = 9

/** What is seen of a white key: its outline goes round the black keys that lie over it. */
function contornoBranca(g: GeometriaTeclado, indice: number, coberto: number, altura: number): string {
  const x = g.x[indice] ?? 0
  const largura = g.larguraTeclaBranca
  const degrau = Math.max(0, g.fundoPretas - g.topo - coberto - 1)
  const fimAnterior = indice > 0 && isPreta(indice - 1) ? (g.x[indice - 1] ?? 0) + g.corpoPreta : x
  const inicioSeguinte = isPreta(indice + 1) ? (g.x[indice + 1] ?? 0) : x + largura
  const esquerda = Math.max(0, fimAnterior - x)
  const direita = Math.min(largura, inicioSeguinte - x)
  const r = RAIO_PRETA
  const ladoDireito = direita < largura ? `V${degrau - r}Q${direita} ${degrau} ${direita + r} ${degrau}H${largura}` : ''
  const ladoEsquerdo = esquerda > 0 ? `V${degrau}H${esquerda - r}Q${esquerda} ${degrau} ${esquerda} ${degrau - r}` : ''
  return `path("M${esquerda} 0H${direita}${ladoDireito}V${altura}H0${ladoEsquerdo}Z")`
}

export interface RealceTeclasProps {
  teclado: TecladoPianoState
  notas: readonly NotaCadenteContainer[]
  /** The finger stands on the key too; with the hand over the keys it would be said twice. */
  isComDedos: boolean
  /** The notes wait for the player: the keys call. */
  isChamando: boolean
}

/** Lights the keys that are played next: gold for white ones, blue for black ones, red for the left hand. */
export function RealceTeclas({ teclado, notas, isComDedos, isChamando }: RealceTeclasProps) {
  const g = teclado.geometria.value
  const { classe } = teclado.ambiente.vnTamanhoTela.value
  const parede = alturaReflexoTopTeclado(false, classe) + ALTURA_FELTRO
  // A pressed key shows its own light.
  void teclado.vnBotoesMudados.value
  const alturaBrancas = g.altura - parede - Dimens.alturaBordaBottomTeclado
  return (
    <div class="realces" style={{ top: `${teclado.topoNaTela + g.topo + parede}px`, height: `${alturaBrancas}px` }}>
      <div class="realces__teclas" style={{ transform: `translateX(${teclado.deltaXSonorizador}px)` }}>
        {notas.map(nota => {
          const indice = nota.numeroBotao - PRIMEIRA_TECLA
          const preta = isPreta(indice)
          const largura = preta ? g.corpoPreta : g.larguraTeclaBranca
          const altura = preta ? g.fundoPretas - g.topo - parede : alturaBrancas
          const isPressed = teclado.getBotaoByNumero(nota.numeroBotao)?.aparencia.isPressed ?? false
          const cor = isMaoEsquerda(nota) ? 'esquerda' : preta ? 'preta' : 'branca'
          const dedo = isComDedos ? nota.noteOn.numDedo : null
          return (
            <div
              key={nota.noteOn.noteValue}
              class={`realce realce--${cor} ${preta ? 'realce--sobe' : ''} ${isPressed ? 'realce--pressionada' : isChamando ? 'realce--chama' : ''}`}
              style={{ left: `${g.x[indice] ?? 0}px`, width: `${largura}px`, height: `${altura}px` }}
            >
              <i style={preta ? undefined : { clipPath: contornoBranca(g, indice, parede, altura) }} />
              {dedo ? <b style={{ top: `${(preta ? altura : g.fundoPretas - g.topo - parede) + (preta ? -38 : 14)}px` }}>{dedo}</b> : null}
            </div>
          )
        })}
      </div>
    </div>
  )
}
