import { corParaCss } from '../foundation/cores'
import type { Cor, Milissegundos } from '../foundation/unidades'
import { Strings } from '../texts/Strings'
import './BotaoFecharDialog.css'
import { Icone } from './icones/Icone'
import './kit.css'
import { useToque } from './toque'

interface Props {
  /** Side of the square button. */
  tamanho: number
  /** The button becomes visible over a second, after this delay. */
  delayFadeIn?: Milissegundos
  corBtn?: Cor
  corIcn?: Cor
  rotulo?: string
  onTap: () => void
}

/** The round cross in the corner of a dialog. */
export function BotaoFecharDialog({
  tamanho,
  delayFadeIn,
  corBtn = 0xfff44336,
  corIcn = 0xffe6e6e6,
  rotulo: nome = Strings.rotuloFechar,
  onTap,
}: Props) {
  const toque = useToque({ onTap })
  return (
    <button
      type="button"
      class="kit-toque botao-fechar-dialog"
      aria-label={nome}
      style={{
        width: tamanho,
        height: tamanho,
        backgroundColor: corParaCss(corBtn),
        animation: delayFadeIn === undefined ? undefined : `botao-fechar-dialog-surge 1000ms linear ${delayFadeIn}ms both`,
      }}
      {...toque}
    >
      <Icone nome="close" tamanho={0.7 * tamanho} cor={corIcn} />
    </button>
  )
}
