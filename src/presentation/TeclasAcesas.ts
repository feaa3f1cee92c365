import { effect, untracked } from '@preact/signals'
import type { Parar } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'

/**
 * Tells of every key that is seen to go down or up, whoever plays it: fingers, a song, a MIDI device, the arpeggiator.
 * So the stage shows what the keys show, and a key that two players hold has one note.
 */
export class TeclasAcesas {
  readonly acesas = new Set<BotaoState>()

  constructor(private readonly aoMudar: (botao: BotaoState, isAcesa: boolean) => void) {}

  acompanhar(primario: TecladoPianoState): Parar {
    return effect(() => {
      const parares = [primario, primario.vnTecladoSecundario.value].map(teclado => teclado && this.acompanharUm(teclado))
      return () => {
        for (const parar of parares) parar?.()
      }
    })
  }

  private acompanharUm(teclado: TecladoPianoState): Parar {
    const parar = effect(() => {
      void teclado.vnBotoesMudados.value
      untracked(() => {
        for (const botao of teclado.botoesMudados) this.conferir(botao, teclado.isModoArpejadorAtivo)
      })
    })
    return () => {
      parar()
      for (const botao of [...this.acesas]) if (botao.widget.sonorizador === teclado) this.mudar(botao, false)
    }
  }

  private conferir(botao: BotaoState, isArpejo: boolean): void {
    // The arpeggiator's fingers rest on the keys; what sounds is what it lights.
    const isAcesa = isArpejo ? botao.vnDestaqueArpejador.peek() : botao.aparencia.isPressed
    if (isAcesa !== this.acesas.has(botao)) this.mudar(botao, isAcesa)
  }

  private mudar(botao: BotaoState, isAcesa: boolean): void {
    if (isAcesa) this.acesas.add(botao)
    else this.acesas.delete(botao)
    this.aoMudar(botao, isAcesa)
  }
}
