import type { Segundos } from '../../foundation/unidades'

const DESLIZE: Segundos = 0.02

/** Moves a parameter without a crackle; before an offline rendering begins it is simply set. */
export function mover(ctx: BaseAudioContext, param: AudioParam, valor: number, duracao: Segundos = DESLIZE): void {
  const agora = ctx.currentTime
  if (agora === 0) {
    param.value = valor
    return
  }
  const atual = param.value
  param.cancelScheduledValues(agora)
  param.setValueAtTime(atual, agora)
  param.linearRampToValueAtTime(valor, agora + duracao)
}
