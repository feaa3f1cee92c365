/** The look of a button's face. Playback and captures may set it apart from the button's own state. */
export class BotaoAparenciaState {
  isPressed = false

  constructor(private readonly redesenhar: () => void) {}

  callSetState(mudanca: (aparencia: BotaoAparenciaState) => void): void {
    mudanca(this)
    this.redesenhar()
  }

  forcarSetState(): void {
    this.redesenhar()
  }
}
