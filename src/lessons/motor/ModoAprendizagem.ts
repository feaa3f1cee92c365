/*
 * Switches the instrument into learning mode and back without losing the player's settings. A call
 * to `set` records the wish in a signal and queues a step that compares it with the saved state,
 * whose presence means that learning mode has been entered. Entering saves the settings before it
 * changes them, and leaving puts them back in an order that matters, because some steps undo or
 * depend on others. The steps run one after another, never at the same time.
 */
import { signal } from '@preact/signals'
import type { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import type { TipoModoMonofonico } from '../../keyboard/TipoModoMonofonico'
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import type { TipoModoPlay } from '../../sound/TipoModoPlay'

const SEM_SALVAR = { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false }

interface ModosTeclado {
  readonly monofonico: TipoModoMonofonico
  readonly isHold: boolean
}

/** What learning mode puts back when it is left. */
interface EstadoInstrumentoGuardado {
  readonly posYPlate: number
  readonly x: number
  readonly larguraTeclaBranca: number
  readonly porcentagemLarguraTeclaPreta: number
  readonly porcentagemAlturaTeclaPreta: number
  readonly modoPlay: TipoModoPlay
  readonly primario: ModosTeclado
  /**
   * Null when there was no second keyboard on entering.
   */
  readonly secundario: ModosTeclado | null
  readonly isArpejador: boolean
  readonly isPedal: boolean
}

/**
 * Peeking reads the signals without subscribing, so a caller inside an effect doesn't run again
 * when they change.
 */
const lerModos = (teclado: TecladoPianoState): ModosTeclado => ({
  monofonico: teclado.vnIsMonofonicModeAtivo.peek(),
  isHold: teclado.vnIsHoldModeAtivo.peek(),
})

function aplicarModos(teclado: TecladoPianoState, { monofonico, isHold }: ModosTeclado): void {
  teclado.vnIsMonofonicModeAtivo.value = monofonico
  teclado.vnIsHoldModeAtivo.value = isHold
}

/** While somebody learns, the instrument is one plain keyboard. Afterwards it is what it was. */
export class ModoAprendizagem {
  /** Views other than the keys hide while this is set. */
  readonly vnIsAtivo = signal(false)
  private guardado: EstadoInstrumentoGuardado | null = null
  /**
   * The end of the queue; each new change is chained to it.
   */
  private fila: Promise<void> = Promise.resolve()

  constructor(
    private readonly tela: Pick<
      AccordionScreenNewState,
      'getTeclado' | 'getTecladoPianoSecundarioNullable' | 'getBaixaria' | 'ajustarLayout' | 'gerenciadorLayout' | 'gerenciadorAudio'
    >,
    /** Ends rhythm, metronome, recordings and whatever else plays by itself. */
    private readonly pararTudoQueToca: () => void,
  ) {}

  /** Done when the instrument has changed. Quick changes follow one another, and the last one holds. */
  set(isAtivo: boolean): Promise<void> {
    this.vnIsAtivo.value = isAtivo
    // The catch keeps the queue usable: without it, one failure would make every later change be
    // skipped. It also means that the returned promise resolves after a failure, which only the
    // console shows.
    this.fila = this.fila.then(() => this.aplicar()).catch(erro => console.error('The keyboard could not be changed for lessons', erro))
    return this.fila
  }

  private async aplicar(): Promise<void> {
    // Read when the step runs, not when it was queued. After `set(true)` and `set(false)` in one
    // go from outside, both steps see false with nothing saved, and the instrument isn't touched.
    const isAtivo = this.vnIsAtivo.peek()
    if (isAtivo === (this.guardado !== null)) return
    if (isAtivo) await this.entrar()
    else await this.sair()
  }

  private async entrar(): Promise<void> {
    const { getTeclado: teclado, gerenciadorLayout, gerenciadorAudio } = this.tela
    const secundario = this.tela.getTecladoPianoSecundarioNullable
    this.pararTudoQueToca()
    // Taken before the calls below switch these settings off, and stored before the first await:
    // if the play mode can't be changed, a later `set(false)` still has something to restore.
    this.guardado = {
      posYPlate: this.tela.getBaixaria.getY(),
      x: teclado.deltaXSonorizador,
      larguraTeclaBranca: teclado.larguraTeclaBranca,
      porcentagemLarguraTeclaPreta: teclado.porcentagemLarguraTeclaPreta,
      porcentagemAlturaTeclaPreta: teclado.getPorcentagemAlturaTeclaPreta(),
      modoPlay: gerenciadorLayout.vnModoPlay.peek(),
      primario: lerModos(teclado),
      secundario: secundario && lerModos(secundario),
      isArpejador: teclado.isModoArpejadorAtivo,
      isPedal: gerenciadorAudio.vnIsPedalAtivo.peek(),
    }
    teclado.setAtivarArpejador(false)
    teclado.setAtivarModoEscala()
    // The second keyboard is silenced while it is still at hand, before the play mode changes to a
    // single row.
    for (const t of [teclado, secundario]) {
      t?.pararTodosBotoes({ forcarIterarTodosBotoesSonorizador: true })
      t?.executarAcoesDesativarTodasOpcoesTeclado()
    }
    gerenciadorAudio.setPedalIsAtivo(false)
    await gerenciadorLayout.setModoPlay('MODO_1_ROW_TECLAS', { salvarPrefs: false })
  }

  private async sair(): Promise<void> {
    const { guardado } = this
    if (!guardado) return
    this.guardado = null
    const { getTeclado: teclado, gerenciadorLayout, gerenciadorAudio } = this.tela
    teclado.pararTodosBotoes({ forcarIterarTodosBotoesSonorizador: true })
    // The play mode first: changing it switches the keyboard's functions off, and brings the second keyboard back.
    await gerenciadorLayout.setModoPlay(guardado.modoPlay, { salvarPrefs: false })
    teclado.porcentagemLarguraTeclaPreta = guardado.porcentagemLarguraTeclaPreta
    teclado.porcentagemAlturaTeclaPreta = guardado.porcentagemAlturaTeclaPreta
    this.tela.ajustarLayout(guardado.posYPlate)
    // Width before position, because the offset only fits the width it was saved with: -1234 is
    // about 18 white keys at a width of 67, but about 31 at 40.
    teclado.aplicarEscalaTeclas(guardado.larguraTeclaBranca, SEM_SALVAR)
    teclado.setX(guardado.x)
    teclado.carregarBotoesVisiveis()
    aplicarModos(teclado, guardado.primario)
    // Looked up again, since the change of play mode decides whether there is a second keyboard
    // now.
    const secundario = this.tela.getTecladoPianoSecundarioNullable
    if (secundario && guardado.secundario) aplicarModos(secundario, guardado.secundario)
    // Entering left the arpeggiator and the pedal off, so they are only touched if they were on.
    // This has to follow the change of play mode, which would switch the arpeggiator off again.
    if (guardado.isArpejador) teclado.setAtivarArpejador(true)
    if (guardado.isPedal) gerenciadorAudio.setPedalIsAtivo(true)
  }
}
