import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import { BotaoPCWidget } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'

/** The way to the lessons: the one golden button. */
export function BotaoPCModoAprendizagemWidget({ botaoPCAttrs: attrs }: { botaoPCAttrs: BotaoPCAttrs }) {
  const tinta = attrs.vnMarca.value?.corDesligada ?? 0xff2a1d06
  return (
    <BotaoPCWidget botaoPCAttrs={attrs} preenchimento="DOURADO">
      <span class="botao-pc__label botao-pc__label--base botao-pc__label--gravado" style={{ color: corParaCss(tinta), fontSize: isTela7Mais() ? 9.5 : 7.5 }}>
        {Strings.btnPCModoAprendizagem}
      </span>
    </BotaoPCWidget>
  )
}
