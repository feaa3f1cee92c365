/*
 * Draws a wheel of text rows and passes pointer, key and mouse wheel input to its state object.
 * The state turns input into a position, which may lie between two rows, and its signals make the
 * component draw again. From the distance to that position each row gets its shift and its
 * flattening, which gives the look of a cylinder.
 */
import './ListWheelSelecionarAcordes.css'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { papelBotao, useToque } from '../ui/toque'
import { useEstado } from '../ui/useEstado'
import { ALTURA_LINHA, ListWheelSelecionarAcordesState, type OpcoesListWheel } from './ListWheelSelecionarAcordesState'

export interface ListWheelProps extends OpcoesListWheel {
  chave?: ChaveEstado<ListWheelSelecionarAcordesState> | null
  largura: number
  altura: number
  rotulo: string
  /** Own colours of a row's options. */
  cores?: ReadonlyMap<number, readonly Cor[]> | null
}

/** Rows that stand farther away than this are behind the wheel. */
const LINHAS_VISIVEIS = 2.6

/** A small wheel; inside its middle row a tap chooses between the row's alternatives. */
export function ListWheelSelecionarAcordesWidget(props: ListWheelProps) {
  const state = useEstado(() => new ListWheelSelecionarAcordesState(props), props.chave)
  // The state outlives a render, while rows and callbacks may be new each time. Without this line
  // it would go on calling the first onSelecionado.
  state.widget = props
  const elemento = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const roda = elemento.current
    // Added by hand because onWheel calls preventDefault, which a passive listener would ignore;
    // the page could then scroll along with the wheel.
    roda?.addEventListener('wheel', state.onWheel, { passive: false })
    return () => {
      roda?.removeEventListener('wheel', state.onWheel)
      // Stops a turn that is still running, which would otherwise go on after the wheel is gone.
      state.dispose()
    }
  }, [state])
  const selecionada = state.vnLinhaSel.value
  const posicao = state.vnPosicao.value
  // The chosen columns live in a plain Map that notifies nobody. Reading this counter makes a
  // change of column alone draw the wheel again.
  void state.vnRevisao.value
  const { linhas, largura, altura, rotulo } = props
  return (
    <div
      ref={elemento}
      class="roda"
      style={{ width: largura, height: altura }}
      role="spinbutton"
      tabIndex={0}
      aria-label={rotulo}
      aria-valuemin={0}
      aria-valuemax={linhas.length - 1}
      aria-valuenow={selecionada}
      aria-valuetext={linhas[selecionada]?.[state.getColuna(selecionada)]}
      onPointerDown={state.onPointerDown}
      onKeyDown={state.onKeyDown}
    >
      {linhas.map((opcoes, linha) => {
        const distancia = linha - posicao
        // At rest on row 3, rows 1 to 5 are drawn; halfway between 3 and 4, rows 1 to 6.
        if (Math.abs(distancia) > LINHAS_VISIVEIS) return null
        const angulo = distancia * 0.42
        // 2.38 is about 1 / 0.42, so rows near the middle stand about ALTURA_LINHA apart and move
        // closer towards the edges. The middle row gets -14 px at full height; the next one gets
        // about 13.2 px at 0.91. At 2.6 rows the angle is 1.09, still below a quarter turn, so the
        // scale stays positive.
        const transform = `translateY(${Math.sin(angulo) * 2.38 * ALTURA_LINHA - ALTURA_LINHA / 2}px) scaleY(${Math.cos(angulo)})`
        return (
          <div key={linha} class={`roda__linha${linha === selecionada ? ' roda__linha--sel' : ''}`} style={{ transform }}>
            {opcoes.map((texto, coluna) => (
              <Opcao
                key={texto}
                texto={texto}
                cor={props.cores?.get(linha)?.[coluna] ?? null}
                isDireita={coluna === 1}
                isEscolhida={opcoes.length === 1 || state.getColuna(linha) === coluna}
                onTap={linha === selecionada && opcoes.length > 1 ? () => state.onTapOpcao(coluna) : null}
              />
            ))}
          </div>
        )
      })}
    </div>
  )
}

interface OpcaoProps {
  texto: string
  cor: Cor | null
  isDireita: boolean
  isEscolhida: boolean
  onTap: (() => void) | null
}

function Opcao({ texto, cor, isDireita, isEscolhida, onTap }: OpcaoProps) {
  // The hook runs even when onTap is null, as hooks must be called in the same order at each
  // render. Only an option that can be tapped gets the button attributes.
  const toque = useToque({ onTap })
  const classe = `roda__opcao${isDireita ? ' roda__opcao--dir' : ''}${isEscolhida ? ' roda__opcao--escolhida' : ''}`
  return (
    <span class={classe} style={cor === null ? undefined : { color: corParaCss(cor) }} {...(onTap ? papelBotao(texto) : {})} {...toque}>
      {texto}
    </span>
  )
}
