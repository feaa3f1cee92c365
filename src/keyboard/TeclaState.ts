/*
 * Derives one piano key from its index: number, colour, place in the octave, and the button that
 * stands for it on the keyboard. The button is given no fixed note or label, just callbacks that
 * lead through this key to the keyboard, which looks both up on every request.
 */
import { Dimens } from '../foundation/Dimens'
import { BotaoState } from './BotaoState'
import type { NotaHolder } from './NotaHolder'
import type { TecladoPianoState } from './TecladoPianoState'
import type { TipoBotao } from './TipoBotao'
import { isPreta, PRIMEIRA_TECLA } from './teclas'

/** One of the 96 keys: it owns its button and knows its note. */
export class TeclaState {
  readonly numero: number
  readonly ehBranca: boolean
  /** Position in the octave, 1 for C to 12 for B. */
  readonly numTeclaNormalizada: number
  readonly botaoState: BotaoState

  constructor(
    readonly sonorizador: TecladoPianoState,
    readonly indice: number,
    isVisivelInicial: boolean,
  ) {
    this.numero = PRIMEIRA_TECLA + indice
    this.ehBranca = !isPreta(indice)
    // Index 49 gives 49 % 12 + 1 = 2, the C sharp of the fifth octave.
    this.numTeclaNormalizada = (indice % 12) + 1
    // Colour and octave position must be set by now: `tipoBotao` and the label layout read them.
    this.botaoState = new BotaoState({
      numero: this.numero,
      tipoBotao: this.tipoBotao,
      tipoTrack: 'TECLADO',
      sonorizador,
      idxNaLista: indice,
      regiaoRegistro: sonorizador.getRegiaoRegistroParaTeclado(),
      isVisivelInicial,
      exibirNotasInfoHolder: this.criarExibirNotasInfoHolder(),
      // Asked anew on each call, so a transposition reaches the button without rebuilding the key.
      getNotaHolder: () => this.getNotaHolder(),
      onGetNotaExibirNotas: () => this.onGetNotaExibirNotas(),
      getEstadoDono: () => this,
    })
  }

  get tipoBotao(): TipoBotao {
    return this.ehBranca ? 'TECLA_BRANCA' : 'TECLA_PRETA'
  }

  getNotaHolder(): NotaHolder {
    return this.sonorizador.getNotaHolder(this.indice)
  }

  onGetNotaExibirNotas(): string {
    return this.sonorizador.getNotaAparecer(this.indice, this.sonorizador.tipoNotacao, this.sonorizador.exibirOitavaNotas)
  }

  private criarExibirNotasInfoHolder() {
    const tamFonte = Dimens.tamFonteExibirNotasTeclaBranca
    return {
      alinhamento: this.ehBranca ? { x: 0, y: 0.8 } : { x: 0, y: -0.5 },
      alinhamentoPressionado: this.ehBranca ? { x: 0, y: 0.85 } : { x: 0, y: -0.4 },
      tamFonte: this.ehBranca ? tamFonte : tamFonte * 0.7,
      escalaPressionado: 0.89,
      isPrimeiraNotaOitava: this.numTeclaNormalizada === 1,
      onGetCorTxt: (tipo: TipoBotao) => this.sonorizador.getCorTxtExibirNotas(tipo),
    }
  }
}
