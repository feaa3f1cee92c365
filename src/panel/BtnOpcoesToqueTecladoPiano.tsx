/*
 * Draws the button for the touch options, with its look depending on how many distinct options are
 * on across the panel's keyboards. The labels are gathered first, and their number then sets the
 * glow, the colour, the size of the mark and the layout of the text. The signals are read while
 * drawing, so switching an option redraws the button.
 */
import { useContext } from 'preact/hooks'
import { ColorsRes } from '../foundation/ColorsRes'
import { corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { Strings } from '../texts/Strings'
import { BotaoPCWidget, COR_MARCA_DESABILITADA } from './BotaoPC'
import { MarcaPC } from './MarcaPC'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

const COR_ACESA = 0xffff5252

/** Names of the touch options that are on, each once. More than two shrink to their first letters. */
function rotulosOpcoesToque(teclados: readonly TecladoPianoState[]): string[] {
  // A set, because two keyboards with the same option on must give one label. It keeps the order
  // in which labels were first added.
  const rotulos = new Set<string>()
  for (const t of teclados) {
    if (t.vnIsHoldModeAtivo.value) rotulos.add(Strings.btnPlayModeLabelHoldAtivo)
    if (t.vnIsMonofonicModeAtivo.value !== 'DESLIGADO') rotulos.add(Strings.btnPlayModeLabelMonofonicoAtivo)
    if (t.vnRegioesAcordes.value.length > 0) rotulos.add(Strings.labelAcorde.toUpperCase())
  }
  // Spreading a label splits it by code points, so a first character outside the basic plane isn't
  // cut in half.
  return rotulos.size > 2 ? [...rotulos].map(r => [...r][0] ?? '') : [...rotulos]
}

/** Opens the touch options and says which of them are on. */
export function BtnOpcoesToqueTecladoPianoWidget({ painel }: { painel: PainelCentral2State }) {
  const attrs = painel.btnModosToquePianoKorvelAttrs
  const { corMarca } = useContext(PintorPainelContext).value
  const rotulos = rotulosOpcoesToque(painel.teclados)
  const n = rotulos.length
  const grande = isTela7Mais()
  // Disabled wins over lit: options that are on don't colour a disabled button.
  const cor = !attrs.vnIsTouchEnabled.value ? COR_MARCA_DESABILITADA : n > 0 ? COR_ACESA : corMarca
  // The mark shrinks to make room for text: on a small screen 24 with no label, 19.5 with one and
  // 15 with more; a large screen multiplies these by 1.2.
  const lado = 15 * (n === 0 ? 1.6 : n === 1 ? 1.3 : 1) * (grande ? 1.2 : 1)
  return (
    <BotaoPCWidget botaoPCAttrs={attrs}>
      <span
        class="botao-pc__luz"
        style={{
          opacity: n > 0 ? 1 : 0,
          background: `radial-gradient(closest-side, ${corParaCss(ColorsRes.corGlowIcnBtnPCFuncaoAtivaPianoKorvel)}, transparent)`,
        }}
      />
      <span class="botao-pc__coluna">
        <MarcaPC class="botao-pc__marca-livre" nome="btnPCModoToquesTeclas" cor={cor} style={{ width: lado, height: lado }} />
        {n > 0 && (
          <span
            class="botao-pc__texto"
            style={{ color: corParaCss(cor), fontSize: (grande ? 1 : 0.9) * (n === 2 ? 8 : 9), lineHeight: n === 2 ? 1 : 0.95 }}
          >
            {rotulos.join(n < 3 ? '\n' : ' + ')}
          </span>
        )}
      </span>
    </BotaoPCWidget>
  )
}
