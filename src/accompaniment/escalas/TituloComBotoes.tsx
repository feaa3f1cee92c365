import './TituloComBotoes.css'
import type { Ancora } from '../../ui/Ancora'
import { BtnRestaurarTitulo } from '../../ui/BtnRestaurarTitulo'
import { ListTileVKHelpBtnWidget } from '../../ui/ListTileVKHelpBtn'

interface Propriedades {
  alturaTit: number
  onRestaurar: () => void
  onAjuda: (botao: Ancora) => void
}

/** Stands on a dialog's title row: back to the beginning on its left, help on its right. */
export function TituloComBotoes({ alturaTit, onRestaurar, onAjuda }: Propriedades) {
  return (
    <div class="titulo-com-botoes" style={{ height: alturaTit }}>
      <span>
        <BtnRestaurarTitulo onTap={onRestaurar} />
      </span>
      <ListTileVKHelpBtnWidget
        onTap={onAjuda}
        tamanhoInterno={{ width: 26, height: 26 }}
        tamanhoIcone={18}
        tamanhoExterno={{ width: 34, height: 34 }}
      />
    </div>
  )
}
