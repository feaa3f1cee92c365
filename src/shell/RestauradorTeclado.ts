/*
 * Moves a keyboard's key sizes and horizontal position from their present values to the defaults
 * of its preferences, over 600 ms. Each run measures the start, works out the target and writes a
 * blend of the two in every frame without saving the width. The preferences are written in one
 * place, which both the end of the animation and an early dispose go through. The stop function
 * kept between calls also tells whether a run is under way.
 */
import type { Milissegundos, Parar } from '../foundation/unidades'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { animarQuadros } from '../ui/animarQuadros'
import { Curvas } from '../ui/curvas'

const DURACAO: Milissegundos = 600

interface Medidas {
  larguraBranca: number
  porcLarguraPreta: number
  porcAlturaPreta: number
  x: number
}

/** Takes one keyboard back to the sizes that it had when it was new, and to the middle of its part of the screen. */
export class RestauradorTeclado {
  private parar: Parar | null = null

  constructor(private readonly teclado: TecladoPianoState) {}

  /** Started anew it goes on from wherever it is. */
  restaurar(): void {
    const { teclado } = this
    // Stops the earlier run before measuring, so that two animations don't write to the same
    // keyboard and the new one starts from the sizes reached so far.
    this.parar?.()
    teclado.areaTeclaPretaExpandida = teclado.ph.prefAreaTeclaPretaExpandida.restoreDefault()
    const de = this.medir()
    const para = this.padrao()
    this.parar = animarQuadros(
      DURACAO,
      Curvas.easeOutQuint,
      progresso => {
        // Blends along the eased progress: from 40 to 50, a progress of 0.5 gives 45.
        const entre = (medida: keyof Medidas) => de[medida] + (para[medida] - de[medida]) * progresso
        teclado.porcentagemLarguraTeclaPreta = entre('porcLarguraPreta')
        teclado.porcentagemAlturaTeclaPreta = entre('porcAlturaPreta')
        teclado.aplicarEscalaTeclas(entre('larguraBranca'), { fazerClamp: true, salvarPrefTB: false, salvarPrefTP: false })
        teclado.setX(entre('x'))
      },
      () => this.guardar(),
    )
  }

  private medir(): Medidas {
    const { teclado } = this
    return {
      larguraBranca: teclado.larguraTeclaBranca,
      porcLarguraPreta: teclado.porcentagemLarguraTeclaPreta,
      porcAlturaPreta: teclado.getPorcentagemAlturaTeclaPreta(),
      x: teclado.deltaXSonorizador,
    }
  }

  private padrao(): Medidas {
    const { ph, lTeclasBrancas, parteDaTela } = this.teclado
    const larguraBranca = ph.prefLarguraTeclaBranca.defaultValue
    // Centres the default-sized keyboard. With a part from 0 to 1000 and 50 keys of 30, x is (0 +
    // 1000 - 1500) / 2 = -250, so 250 hang over on each side.
    const { inicio, fim } = parteDaTela.peek()
    return {
      larguraBranca,
      porcLarguraPreta: ph.prefPorcentagemLarguraTeclaPreta.defaultValue,
      porcAlturaPreta: ph.prefPorcentagemAlturaTeclaPreta.defaultValue,
      x: (inicio + fim - larguraBranca * lTeclasBrancas.length) / 2,
    }
  }

  private guardar(): void {
    const { teclado } = this
    const { ph } = teclado
    this.parar = null
    // Measured again instead of taken from the target, because clamping or an early stop can leave
    // other values.
    const { larguraBranca, porcLarguraPreta, porcAlturaPreta, x } = this.medir()
    void ph.prefLarguraTeclaBranca.save(larguraBranca)
    void ph.prefPorcentagemLarguraTeclaPreta.save(porcLarguraPreta)
    void ph.prefPorcentagemAlturaTeclaPreta.save(porcAlturaPreta)
    void ph.prefPosXInicial.save(x)
    teclado.carregarBotoesVisiveis({ ordenamentoEmPontoFocal: true })
  }

  dispose(): void {
    // With no run under way nothing is saved, so a second dispose does nothing either.
    if (!this.parar) return
    this.parar()
    this.guardar()
  }
}
