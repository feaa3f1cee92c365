import { preverPosXInicialTeclado, type TecladoPianoState } from './TecladoPianoState'

export interface PassoPinca {
  /** Middle between the fingers, and how far it has moved since the last step. */
  readonly focoX: number
  readonly dx: number
  /** Distance between the fingers, measured by that at the gesture's start. */
  readonly escala: number
  readonly numPonteiros: number
}

const SEM_SALVAR = { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false }

/** Two fingers size the keys of every keyboard, one or two move them. What lies between the fingers stays between them. */
export class PincaTeclado {
  private readonly larguras = new Map<TecladoPianoState, number>()

  constructor(private readonly getTeclados: () => readonly TecladoPianoState[]) {}

  iniciar(): void {
    this.larguras.clear()
    for (const teclado of this.getTeclados()) this.larguras.set(teclado, teclado.larguraTeclaBranca)
  }

  atualizar({ focoX, dx, escala, numPonteiros }: PassoPinca): void {
    if (numPonteiros > 2) return
    for (const [teclado, largura] of this.larguras) {
      const x = teclado.deltaXSonorizador
      if (numPonteiros === 2) {
        const antes = teclado.larguraTeclaBranca
        teclado.aplicarEscalaTeclas(largura * escala, SEM_SALVAR)
        teclado.setX(preverPosXInicialTeclado(x, antes, teclado.larguraTeclaBranca, this.escolherFoco(teclado, focoX - dx)) + dx)
      } else teclado.setX(x + dx)
    }
  }

  /** A keyboard that lies beside the fingers is sized about its own middle. */
  private escolherFoco(teclado: TecladoPianoState, focoX: number): number {
    const { inicio, fim } = teclado.parteDaTela.peek()
    return focoX >= inicio && focoX <= fim ? focoX : (inicio + fim) / 2
  }

  terminar(): void {
    for (const teclado of this.larguras.keys()) {
      const { prefLarguraTeclaBranca, prefPosXInicial, prefPorcentagemLarguraTeclaPreta } = teclado.ph
      void prefLarguraTeclaBranca.save(teclado.larguraTeclaBranca)
      void prefPosXInicial.save(teclado.deltaXSonorizador)
      void prefPorcentagemLarguraTeclaPreta.save(teclado.porcentagemLarguraTeclaPreta)
      teclado.carregarBotoesVisiveis()
    }
    this.larguras.clear()
  }
}
