import type { SonorizadorMixin } from '../keyboard/SonorizadorMixin'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

/** The keyboards on the screen. They share their settings, but each holds its own copy while it lives. */
export function tecladosNaTela(teclado: TecladoPianoState | null): TecladoPianoState[] {
  return [teclado, teclado?.vnTecladoSecundario.peek() ?? null].filter(t => t !== null)
}

/** Those keyboards and the instruments that are layered under them. */
export function superficiesQueSoam(teclado: TecladoPianoState | null): SonorizadorMixin[] {
  return tecladosNaTela(teclado).flatMap(t => [t, ...[...t.mCamadasSonorizadoresSecundarios.peek().values()].map(c => c.sonorizador)])
}
