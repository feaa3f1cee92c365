import { Strings } from '../texts/Strings'
import { AnimatedFlipCounter } from './AnimatedFlipCounter'
import './BarraModoSelecao.css'
import { DialogConfirmarDeletarState } from './DialogConfirmarDeletar'
import type { Margens } from './estilos'
import { IconButtonVK } from './IconButtonVK'
import { IconHolder } from './IconHolder'
import type { NomeIcone } from './icones/desenhos'
import { paraInsets } from './insets'

interface Props {
  itensSelecionados: ReadonlySet<string>
  onLimparSelecao: () => void
  onSelecionarTodos: () => void
  /** Called with one id after the other, once the player has confirmed. */
  onDeletarItem: (id: string) => Promise<void>
  /** The last of them is through. */
  onDeletados?: () => void
  /** Place of the background relative to the bar. */
  offsetsFundo: Margens
}

/** Lies over the title while rows are selected: how many, all of them, none of them, away with them. */
export function BarraModoSelecaoWidget({
  itensSelecionados,
  onLimparSelecao,
  onSelecionarTodos,
  onDeletarItem,
  onDeletados,
  offsetsFundo,
}: Props) {
  const fundo = paraInsets(offsetsFundo)
  const visivel = itensSelecionados.size > 0
  const deletar = () => {
    const ids = [...itensSelecionados]
    DialogConfirmarDeletarState.exibir(
      () => {},
      () => void emOrdem(ids, onDeletarItem).then(onDeletados),
      ids.length,
    )
  }
  return (
    <div class={`barra-selecao${visivel ? ' barra-selecao--visivel' : ''}`} inert={!visivel}>
      <div class="barra-selecao__fundo" style={{ left: fundo.left, top: fundo.top, right: fundo.right, bottom: fundo.bottom }} />
      {botao('arrow-back', Strings.rotuloVoltar, onLimparSelecao)}
      <div class="barra-selecao__numero">
        {visivel && (
          <AnimatedFlipCounter
            value={itensSelecionados.size}
            duration={160}
            textStyle={{ color: 0xffe6e6e6, fontSize: 22, fontWeight: 600, letterSpacing: -2 }}
          />
        )}
      </div>
      {botao('select-all', Strings.rotuloSelecionarTudo, onSelecionarTodos)}
      {botao('delete', Strings.labelExcluir, deletar)}
    </div>
  )
}

async function emOrdem(ids: readonly string[], fazer: (id: string) => Promise<void>): Promise<void> {
  for (const id of ids) await fazer(id)
}

function botao(icone: NomeIcone, nome: string, onPressed: () => void) {
  return <IconButtonVK holder={new IconHolder(icone, { onPressed, rotulo: nome })} />
}
