import type { SonorizadorMixin } from './SonorizadorMixin'

/** One more instrument that sounds with every press of a surface: an unseen surface with the same buttons. */
export class CamadaSomSonorizador {
  constructor(
    readonly nome: string,
    readonly sonorizador: SonorizadorMixin,
  ) {}
}
