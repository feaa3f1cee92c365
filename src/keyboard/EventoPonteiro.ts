import type { Microssegundos } from '../foundation/unidades'

/** A finger on a sounding surface. The view reuses one record for every event, so nobody may keep it. */
export interface EventoPonteiro {
  /** Tells the fingers apart; each contact gets a new one. */
  pointer: number
  /** Position inside the surface, in CSS pixels. */
  x: number
  y: number
  /** 0 to 1; 1 where the screen does not measure it. */
  pressure: number
  timeStamp: Microssegundos
}
