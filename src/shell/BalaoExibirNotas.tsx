/*
 * Draws one note balloon where its state says, with the text turned to suit the rotation setting
 * and the way the device is held. A null state takes the balloon off the page.
 */
import './BalaoExibirNotas.css'
import { Dimens } from '../foundation/Dimens'
import { TipoRotacaoNotas } from '../keyboard/TipoRotacaoNotas'
import type { BalaoExibirNotasState } from './BaloesNotas'
import type { GerenciadorLayout } from './GerenciadorLayout'

/** Long names are written smaller. */
function tamanhoFonte(texto: string): number {
  // Indexed by length: up to two characters get 40, "Sol" gets 38, four get 30, and from five on
  // the lookup finds nothing and 28 applies.
  return [40, 40, 40, 38, 30][texto.length] ?? 28
}

/** The name of a pressed key, above it for as long as it is held. */
export function BalaoExibirNotasWidget({ state, layout }: { state: BalaoExibirNotasState; layout: GerenciadorLayout }) {
  const balao = state.vnBalao.value
  if (!balao) return null
  const { texto, x, y, inverterY } = balao
  const angulo = TipoRotacaoNotas.getAnguloRotacaoAtual(layout.vnTipoRotacaoNotas.value, layout.vnOrientacaoDispositivo.value)
  const { larguraBalaoExibirNotas: largura, alturaBalaoExibirNotas: altura } = Dimens
  // A balloon for a key near the top stays on the screen: a y of -12 is drawn at 0. x is taken as
  // it comes.
  return (
    <div
      class={`balao-nota${inverterY ? ' balao-nota--invertido' : ''}`}
      aria-hidden="true"
      style={{ transform: `translate(${x}px, ${Math.max(0, y)}px)`, width: `${largura}px`, height: `${altura}px` }}
    >
      <svg viewBox="0 0 92 111" aria-hidden="true">
        <path d="M46 108c-4-12-8-17-18-22A40 40 0 1 1 64 86c-10 5-14 10-18 22z" />
      </svg>
      <span style={{ fontSize: `${tamanhoFonte(texto)}px`, rotate: `${angulo}deg` }}>{texto}</span>
    </div>
  )
}
