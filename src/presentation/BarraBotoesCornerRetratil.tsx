/*
 * Builds a corner bar whose round button folds a row and a column of items in and out. The signal
 * handed in by the owner holds the open state: a tap flips it, the bar renders again, and each
 * item turns the state and its index into CSS variables for delay, duration and direction. A ref
 * beside it remembers whether the bar is still making its first, slower entrance.
 */
import './BarraBotoesCornerRetratil.css'
import type { Signal } from '@preact/signals'
import type { ComponentChild } from 'preact'
import { useRef } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Milissegundos } from '../foundation/unidades'
import { Icone } from '../ui/icones/Icone'
import { BotaoPalco } from './BotaoPalco'

/** The stage's buttons grow on tablets. */
export const getFatorBotoes = (): number => (isTela7Mais() ? 1.3 : 1)
/**
 * 40 px, or 52 on a tablet.
 */
export const getTamanhoBotao = (): number => 40 * getFatorBotoes()

const ENTRADA: Milissegundos = 1300
const DOBRA: Milissegundos = 300

/** Folds a button away towards the corner, or back: one after another, and away twice as fast. */
export function ItemRetratil({
  indice,
  isExpandido,
  isHorizontal,
  isEntrando = false,
  children,
}: {
  indice: number
  isExpandido: boolean
  isHorizontal: boolean
  isEntrando?: boolean
  children: ComponentChild
}) {
  // The delay grows with the index and is the same both ways; only the duration is halved when
  // folding. With 300 ms, item 2 waits 180 ms and then takes 300 to come or 150 to go; during the
  // entrance it waits 780 ms and takes 1300.
  const duracao = isEntrando ? ENTRADA : DOBRA
  return (
    <div
      class={`item-retratil${isExpandido ? '' : ' item-retratil--dobrado'}${isEntrando ? ' item-retratil--entrando' : ''}`}
      style={{
        '--atraso': `${0.3 * duracao * indice}ms`,
        '--duracao': `${isExpandido ? duracao : duracao / 2}ms`,
        '--dobra': isHorizontal ? 'translateX(-100%)' : 'translateY(-100%)',
      }}
      inert={!isExpandido}
    >
      {children}
    </div>
  )
}

interface Propriedades {
  vnIsExpandido: Signal<boolean>
  rotulo: string
  horizontais: readonly ComponentChild[]
  verticais: readonly ComponentChild[]
}

/** A corner button with a row beside it and a column below it. */
export function BarraBotoesCornerRetratilWidget({ vnIsExpandido, rotulo, horizontais, verticais }: Propriedades) {
  const isExpandido = vnIsExpandido.value
  const isEntrando = useRef(true)
  const alternar = () => {
    // Set before the signal, because a ref alone renders nothing: the rendering that the signal
    // brings about then reads the short duration.
    isEntrando.current = false
    vnIsExpandido.value = !isExpandido
  }
  // Row and column count their indices separately, so both start to unfold at the same moment.
  const dobrar = (itens: readonly ComponentChild[], isHorizontal: boolean) =>
    itens.map((item, i) => (
      <ItemRetratil key={i} indice={i} isExpandido={isExpandido} isHorizontal={isHorizontal} isEntrando={isEntrando.current}>
        {item}
      </ItemRetratil>
    ))
  return (
    <nav class="barra-canto" style={{ '--b': `${getTamanhoBotao()}px` }} aria-label={rotulo}>
      <BotaoPalco rotulo={rotulo} isExpandido={isExpandido} onTap={alternar}>
        <Icone nome={isExpandido ? 'chevron-left' : 'menu'} tamanho={26 * getFatorBotoes()} />
      </BotaoPalco>
      <div class="barra-canto__linha">{dobrar(horizontais, true)}</div>
      <div class="barra-canto__coluna">{dobrar(verticais, false)}</div>
    </nav>
  )
}
