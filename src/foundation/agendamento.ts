import type { Milissegundos } from './unidades'

/** A hidden tab draws no frames; what waits for one goes on after this time all the same. */
const SEM_QUADRO: Milissegundos = 100

const temQuadros = typeof requestAnimationFrame === 'function'

/** Runs the callback in the next frame, or a little later when the browser draws none. */
function noProximoQuadro(callback: (ts: number) => void): void {
  if (!temQuadros) {
    setTimeout(() => callback(performance.now()), 0)
    return
  }
  let feito = false
  const uma = () => {
    if (feito) return
    feito = true
    clearTimeout(relogio)
    cancelAnimationFrame(quadro)
    callback(performance.now())
  }
  const relogio = setTimeout(uma, SEM_QUADRO)
  const quadro = requestAnimationFrame(uma)
}

let fimPendente: Promise<void> | null = null

/** One promise for everybody who waits in the same frame. It ends when the frame has been drawn. */
function fimDoQuadro(): Promise<void> {
  return (fimPendente ??= new Promise(ok => {
    noProximoQuadro(() => {
      // A message arrives behind layout and paint; a timer would add up to 4 ms.
      depoisDaPintura(() => {
        fimPendente = null
        ok()
      })
    })
  }))
}

function depoisDaPintura(callback: () => void): void {
  if (typeof MessageChannel === 'undefined' || !temQuadros) {
    setTimeout(callback, 0)
    return
  }
  const { port1, port2 } = new MessageChannel()
  port1.onmessage = () => {
    port1.close()
    callback()
  }
  port2.postMessage(null)
}

/** Completes when that many frames have been drawn; at least one. */
export async function onEndOfFrame({ numFrames = 1 }: { numFrames?: number } = {}): Promise<void> {
  for (let i = 1; i < numFrames; i++) await fimDoQuadro()
  return fimDoQuadro()
}

export async function onEndOfFrameEDelay(ms: Milissegundos, opcoes: { numFrames?: number } = {}): Promise<void> {
  await onEndOfFrame(opcoes)
  await postDelayed(ms)
}

/** Completes after the time with the computation's result; 0 means the next turn of the event loop, never at once. */
export function postDelayed(ms: Milissegundos): Promise<void>
export function postDelayed<T>(ms: Milissegundos, computacao: () => T | PromiseLike<T>): Promise<T>
export function postDelayed<T>(ms: Milissegundos, computacao?: () => T | PromiseLike<T>): Promise<T | undefined> {
  return new Promise((ok, falha) => {
    setTimeout(() => {
      try {
        ok(computacao?.())
      } catch (erro) {
        falha(erro)
      }
    }, ms)
  })
}

export function postDelayedDuration(duracao: Milissegundos): Promise<void> {
  return postDelayed(duracao)
}

/** Runs the callback once after the next layout. */
export function onPosLayout(callback: (ts: number) => void): void {
  noProximoQuadro(ts => depoisDaPintura(() => callback(ts)))
}

export function onPosLayoutAsync(): Promise<void> {
  return new Promise(ok => onPosLayout(() => ok()))
}
