import { signal } from '@preact/signals'
import { useState } from 'preact/hooks'
import type { ChaveEstado } from './ChaveEstado'
import { CustomCupertinoSwitch } from './CustomCupertinoSwitch'
import type { IconHolder } from './IconHolder'
import { useEstado } from './useEstado'

export class SwitchDialogStyleState {
  readonly vnValor = signal(false)

  /** Moves the switch without telling anybody. */
  setValue(valor: boolean): void {
    this.vnValor.value = valor
  }
}

export interface SwitchDialogStyleProps {
  chave?: ChaveEstado<SwitchDialogStyleState> | null
  onChanged?: ((valor: boolean) => void) | null
  initialValue: boolean
  thumbIcon?: IconHolder | null
  /** False keeps the switch as it is. */
  podeMudar?: (() => boolean) | null
  rotulo?: string | null
  semFoco?: boolean
}

/** The switch of the dialogs. It keeps its own value, which starts as `initialValue`. */
export function SwitchDialogStyleWidget(props: SwitchDialogStyleProps) {
  const state = useEstado(() => new SwitchDialogStyleState(), props.chave)
  useState(() => state.setValue(props.initialValue))
  const valor = state.vnValor.value
  return (
    <CustomCupertinoSwitch
      value={valor}
      thumbColor={valor ? 0xffffffff : 0xffb4b4b4}
      thumbIcon={props.thumbIcon}
      rotulo={props.rotulo}
      semFoco={props.semFoco}
      onChanged={v => {
        if (props.podeMudar && !props.podeMudar()) return
        props.onChanged?.(v)
        state.setValue(v)
      }}
    />
  )
}
