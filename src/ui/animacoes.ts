import type { Milissegundos } from '../foundation/unidades'

/** Turns a view to and fro about its middle, in a sine. */
export function tremer(
  elemento: Element,
  {
    duracao,
    frequencia = 4,
    amplitude,
    atraso = 0,
  }: { duracao: Milissegundos; frequencia?: number; amplitude: number; atraso?: Milissegundos },
): Animation {
  const voltas = Math.max(1, Math.round((duracao / 1000) * frequencia))
  const passos = voltas * 12
  const rotate = Array.from(
    { length: passos + 1 },
    (_, i) => `${(amplitude * Math.sin((i / passos) * voltas * 2 * Math.PI)).toFixed(5)}rad`,
  )
  return elemento.animate({ rotate }, { duration: duracao, delay: atraso })
}

/** Resolves when the animation has run or was cancelled: true when it ran to its end. */
export function aoTerminar(animacao: Animation): Promise<boolean> {
  return animacao.finished.then(
    () => true,
    () => false,
  )
}
