import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import { BotaoPCWidget } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'

/** Width of a capital letter as a share of its size. */
const LARGURA_LETRA = 0.7
const MARGEM = 6

/** The way to the lessons: the one golden button. */
export function BotaoPCModoAprendizagemWidget({ botaoPCAttrs: attrs }: { botaoPCAttrs: BotaoPCAttrs }) {
  const texto = Strings.btnPCModoAprendizagem
  const fontSize = Math.min(isTela7Mais() ? 10 : 7.5, (attrs.size.width - MARGEM) / (texto.length * LARGURA_LETRA))
  const tinta = attrs.vnMarca.value?.corDesligada ?? 0xff2a1d06
  return (
    <BotaoPCWidget botaoPCAttrs={attrs} preenchimento="DOURADO">
      <span class="botao-pc__label botao-pc__label--base botao-pc__label--gravado" style={{ color: corParaCss(tinta), fontSize }}>
        {texto}
      </span>
    </BotaoPCWidget>
  )
}
