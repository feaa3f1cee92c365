import type { OrientacaoDispositivo } from './dispositivo'
import type { Parar } from './unidades'

/** How the device is held, from the pull of gravity. A device that lies flat keeps what it last was. */
export function orientacaoDaGravidade(x: number, y: number, z: number, anterior: OrientacaoDispositivo): OrientacaoDispositivo {
  const [ax, ay, az] = [Math.abs(x), Math.abs(y), Math.abs(z)]
  if (az > ax && az > ay) return anterior
  if (ax > ay) return x > 0 ? 'landscapeRight' : 'landscapeLeft'
  return y > 0 ? 'portraitUp' : 'portraitDown'
}

let ultima: OrientacaoDispositivo = 'portraitUp'

export const DeviceOrientationUtil = {
  /** Calls back whenever the device is turned, until the returned function ends it. Silent where there is no sensor. */
  ouvir(callback: (orientacao: OrientacaoDispositivo) => void): Parar {
    // One family of browsers reports gravity with the opposite sign.
    const sinal = /iPad|iPhone|Macintosh/.test(navigator.userAgent) ? -1 : 1
    let contada: OrientacaoDispositivo | null = null
    const medir = ({ accelerationIncludingGravity: g }: DeviceMotionEvent) => {
      if (g?.x == null || g.y == null || g.z == null) return
      ultima = orientacaoDaGravidade(g.x * sinal, g.y * sinal, g.z * sinal, ultima)
      if (ultima !== contada) callback((contada = ultima))
    }
    addEventListener('devicemotion', medir)
    return () => removeEventListener('devicemotion', medir)
  },
}
