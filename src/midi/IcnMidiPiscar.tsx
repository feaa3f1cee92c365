import { Icone } from '../ui/icones/Icone'
import type { LuzesMidi } from './LuzesMidi'

export interface IcnMidiPiscarProps {
  luzes: LuzesMidi
  /** Null: any device lights it. */
  idDevice?: string | null
  tamanho: number
}

/** The MIDI port, bright while a device plays. */
export function IcnMidiPiscarWidget({ luzes, idDevice = null, tamanho }: IcnMidiPiscarProps) {
  const isAcesa = luzes.isAcesa(idDevice)
  return (
    <span class={`icn-midi${isAcesa ? ' icn-midi--acesa' : ''}`}>
      <Icone nome="midi-port" tamanho={tamanho} cor={isAcesa ? 0xffe6e6e6 : 0xffb4b4b4} />
    </span>
  )
}
