import { ColorsRes } from '../foundation/ColorsRes'
import { Strings } from '../texts/Strings'
import type { Ancora } from './Ancora'
import type { Tamanho } from './estilos'
import { IconHolder } from './IconHolder'
import type { ListTileVKState } from './ListTileVK'
import { ListTileVKIcnBtnWidget } from './ListTileVKIcnBtn'

export interface ListTileVKHelpBtnProps {
  onTap: (state: Ancora) => void
  tamanhoInterno?: Tamanho
  tamanhoIcone?: number
  tamanhoExterno?: Tamanho
}

/** The round button with a question mark. What it explains is its owner's business. */
export function ListTileVKHelpBtnWidget(props: ListTileVKHelpBtnProps) {
  const { onTap, tamanhoInterno = { width: 30, height: 30 }, tamanhoIcone = 20, tamanhoExterno = { width: 40, height: 40 } } = props
  const y = (tamanhoExterno.height - tamanhoInterno.height) / 2
  const x = (tamanhoExterno.width - tamanhoInterno.width) / 2
  return (
    <div style={{ flex: 'none', padding: `${y}px ${x}px` }}>
      <ListTileVKIcnBtnWidget
        icnHolder={new IconHolder('question-mark', { icnSize: tamanhoIcone, rotulo: Strings.rotuloAjuda })}
        width={tamanhoInterno.width}
        height={tamanhoInterno.height}
        decoration={{ circulo: true, color: ColorsRes.corBtnsAparenciaDialogBlurred, border: { color: 0x33ffffff } }}
        borderRadius={tamanhoInterno.width / 2}
        onTap={onTap}
      />
    </div>
  )
}

/** The help button as the right-hand icon of a tile; the callback gets the tile, to anchor the explanation at. */
ListTileVKHelpBtnWidget.toIconHolder = (onTap: (tile: ListTileVKState, botao: Ancora) => void): IconHolder =>
  new IconHolder(null, {
    widgetBuilder: source => <ListTileVKHelpBtnWidget onTap={botao => source && onTap(source, botao)} />,
  })
