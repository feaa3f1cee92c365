/**
 * The one audio context of the page. Both sampler instances and everything scheduled share its clock.
 * A browser lets it run only after the player has touched the page, so it is woken by the first gesture and again whenever the system stopped it.
 */
const GESTOS = ['pointerdown', 'pointerup', 'touchend', 'mousedown', 'keydown', 'click'] as const

let contexto: AudioContext | null = null
let emSegundoPlano = false

/** @param tamanhoBuffer frames a block; the device rounds up to the smallest that it manages */
export function obterContextoAudio(tamanhoBuffer = 128): AudioContext {
  if (contexto && contexto.state !== 'closed') return contexto
  const novo = new AudioContext({ latencyHint: tamanhoBuffer / 48_000 })
  contexto = novo
  for (const gesto of GESTOS) window.addEventListener(gesto, acordar, { capture: true, passive: true })
  // A phone call or a lost device stops the context behind our back; the next gesture brings it back if this doesn't.
  novo.addEventListener('statechange', () => {
    if (novo.state !== 'running' && novo.state !== 'closed' && !emSegundoPlano && document.visibilityState === 'visible') acordar()
  })
  return novo
}

function acordar(): void {
  if (!contexto || contexto.state === 'running' || contexto.state === 'closed') return
  // Refused before the first gesture; the listeners try again then.
  contexto.resume().catch(() => undefined)
}

export function retomarContextoAudio(): void {
  emSegundoPlano = false
  acordar()
}

export async function suspenderContextoAudio(): Promise<void> {
  emSegundoPlano = true
  if (contexto?.state === 'running') await contexto.suspend()
}

export async function fecharContextoAudio(): Promise<void> {
  const antigo = contexto
  contexto = null
  for (const gesto of GESTOS) window.removeEventListener(gesto, acordar, { capture: true })
  if (antigo && antigo.state !== 'closed') await antigo.close()
}
