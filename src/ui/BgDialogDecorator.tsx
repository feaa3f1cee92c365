import type { ComponentChildren } from 'preact'
import type { Tamanho } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import './BgDialogDecorator.css'

/** Width of the free band round the drawn box. */
export const FAIXA_BG_DIALOG = 29

interface Props {
  children?: ComponentChildren
  /** Absent: as wide as its place. */
  largura?: number | null
  /** Absent: as high as its place. */
  altura?: number | null
  corSombraGlow?: Cor | null
}

/** The box behind a pop-up dialog: dark, with a fine light edge, inset by a free band. */
export function BgDialogDecorator({ children, largura, altura }: Props) {
  return (
    <div class="bg-dialog-decorator" style={{ width: largura, height: altura, padding: FAIXA_BG_DIALOG }}>
      <div class="bg-dialog-decorator__caixa">{children}</div>
    </div>
  )
}

export const BgDialogDecoratorState = {
  /** A pop-up dialog of this size fills the screen exactly. */
  getSizeMathTela(): Tamanho {
    const { largura, altura } = vnTamanhoTela.value
    return { width: largura + 2 * FAIXA_BG_DIALOG, height: altura + 2 * FAIXA_BG_DIALOG }
  },
}
