/*
 * Puts a small light and a label on a panel button. The button's enabled state dims the label and
 * overrides whatever the light would show; otherwise the state signal picks the light's colour and
 * glow. That signal is handed down unread and read only in the inner light component, so a
 * blinking light redraws itself without redrawing the button and its label.
 */
import type { ReadonlySignal } from '@preact/signals'
import { useContext } from 'preact/hooks'
import { comAlfa, corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Tamanho } from '../foundation/geometria'
import type { Cor } from '../foundation/unidades'
import { BotaoPCWidget } from './BotaoPC'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import { PintorPainelContext } from './PintorPainelContext'
import type { TipoEstadoLedBtn } from './TipoEstadoLedBtn'

/**
 * Has an entry for each state, so it can stand in for those a caller's own colours leave out.
 */
const CORES: Readonly<Record<TipoEstadoLedBtn, Cor>> = { LIGADO: 0xff69f0ae, LIGADO_MEIA_VOLTAGEM: 0xffffab40, DESLIGADO: 0xff5d6066 }
const COR_DESABILITADO: Cor = 0xff3f4145

export interface BtnPCComLedProps {
  botaoPCAttrs: BotaoPCAttrs
  label: string
  vnEstadoLed: ReadonlySignal<TipoEstadoLedBtn>
  /** In place of green, orange and grey. */
  cores?: Partial<Readonly<Record<TipoEstadoLedBtn, Cor>>>
  fontSize?: number
  sizeLed?: Tamanho
}

/** A panel button with a light over its label. */
export function BtnPCComLedWidget({ botaoPCAttrs, label, vnEstadoLed, cores, fontSize, sizeLed }: BtnPCComLedProps) {
  const { corMarca } = useContext(PintorPainelContext).value
  const isHabilitado = botaoPCAttrs.vnIsTouchEnabled.value
  // The height also places the label, which starts 5 below it: at 9 with the default light.
  const { width, height } = sizeLed ?? { width: 18, height: 4 }
  return (
    <BotaoPCWidget botaoPCAttrs={botaoPCAttrs}>
      <LedBotaoPC width={width} height={height} isHabilitado={isHabilitado} vnEstadoLed={vnEstadoLed} cores={cores} />
      <span
        class="botao-pc__label"
        style={{
          top: height + 5,
          bottom: 0,
          color: corParaCss(isHabilitado ? corMarca : comAlfa(corMarca, 120)),
          fontSize: fontSize ?? (isTela7Mais() ? 12.4 : 9.4),
          lineHeight: 1.05,
        }}
      >
        {label}
      </span>
    </BotaoPCWidget>
  )
}

interface LedProps extends Tamanho {
  isHabilitado: boolean
  vnEstadoLed: ReadonlySignal<TipoEstadoLedBtn>
  cores: BtnPCComLedProps['cores']
}

function LedBotaoPC({ width, height, isHabilitado, vnEstadoLed, cores }: LedProps) {
  const estado = vnEstadoLed.value
  // Colours are replaced state by state: if the caller gives only LIGADO_MEIA_VOLTAGEM, LIGADO
  // still comes out as 0xff69f0ae. A disabled button ignores both tables.
  const cor = isHabilitado ? (cores?.[estado] ?? CORES[estado]) : COR_DESABILITADO
  // Only a lit light glows, with alpha 170 when fully on and 70 at half.
  const isAceso = isHabilitado && estado !== 'DESLIGADO'
  return (
    <span
      class="botao-pc__led"
      style={{
        width,
        height,
        backgroundColor: corParaCss(cor),
        boxShadow: isAceso ? `0 0 9px 2px ${corParaCss(comAlfa(cor, estado === 'LIGADO' ? 170 : 70))}` : 'none',
      }}
    />
  )
}
