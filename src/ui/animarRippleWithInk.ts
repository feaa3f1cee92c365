import { postDelayed } from '../foundation/agendamento'
import type { Milissegundos } from '../foundation/unidades'
import type { Ancora } from './Ancora'
import { ondular } from './tinta'

/** Plays a ripple on a view as if somebody had tapped it: a way to point at a button. Nothing happens when it isn't on screen. */
export async function animarRippleWithInk(delay: Milissegundos | null | undefined, chave: Ancora | null): Promise<void> {
  if (delay !== null && delay !== undefined) await postDelayed(delay)
  const elemento = chave?.elemento
  if (!elemento) return
  const onda = ondular(elemento)
  await postDelayed(300)
  onda.soltar()
}
