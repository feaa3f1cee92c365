import type { BotaoState } from '../keyboard/BotaoState'
import { DetectorColisaoBotoes } from '../keyboard/DetectorColisaoBotoes'
import type { EventoPonteiro } from '../keyboard/EventoPonteiro'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'
import { calcularVozes, getNumCelulas, type ToqueAcorde, type VozesAcorde } from './vozesAcorde'

/** The row of chord keys as the fingers meet it. */
export interface FileiraAcordes {
  readonly larguraTeclaDinamica: number
  readonly alturaAreaTeclas: number
  readonly acordes: readonly AcordeTeclaDinamicaHolder[]
  /** How a chord sounds now, when a finger lands on it or slides into it. */
  getToque(isDeslizando: boolean): ToqueAcorde
  checkExibirGlowCelula(celula: number, tecla: number, pointer: number): void
  checkOcultarGlowCelula(pointer: number): void
}

interface CelulaTocada {
  readonly tecla: number
  readonly celula: number
}

/** Turns a finger on a chord key into a press of the piano key that begins the chord, with the other notes behind it. */
export class DetectorColisaoModoAcordes extends DetectorColisaoBotoes<TecladoPianoState> {
  /** Where each finger is; null beside the keys. */
  private readonly celulas = new Map<number, CelulaTocada | null>()
  private isDeslizando = false

  constructor(
    teclado: TecladoPianoState,
    private readonly fileira: FileiraAcordes,
  ) {
    super(teclado)
  }

  override getBotaoInterceptado(evento: EventoPonteiro): BotaoState | null {
    const { pointer } = evento
    const celula = this.getTeclaECelulaInterceptada(evento)
    const atual = this.mapBotaoPorDevice.get(pointer) ?? null
    if (this.isDeslizando && isMesma(celula, this.celulas.get(pointer) ?? null)) return atual
    this.celulas.set(pointer, celula)
    const vozes = celula && this.getVozes(celula)
    const botao = vozes && this.sonorizador.getBotaoByNumero(vozes.numero)
    if (!botao) return null
    // While this finger holds the key, its record says what the release has to end.
    if (botao !== atual) this.guardarNotas(botao, pointer, celula, vozes)
    return botao
  }

  private guardarNotas(botao: BotaoState, pointer: number, { tecla }: CelulaTocada, { repeticoes }: VozesAcorde): void {
    const regiao = this.fileira.acordes[tecla]?.tipoAcorde.regiao
    if (regiao && repeticoes.length > 0) botao.mapRepeticoesPorPointer.set(pointer, [regiao, repeticoes])
    else botao.mapRepeticoesPorPointer.delete(pointer)
  }

  private getVozes({ tecla, celula }: CelulaTocada): VozesAcorde | null {
    const acorde = this.fileira.acordes[tecla]
    return acorde ? calcularVozes(acorde, celula, this.fileira.getToque(this.isDeslizando)) : null
  }

  private getTeclaECelulaInterceptada({ x, y }: EventoPonteiro): CelulaTocada | null {
    const { alturaAreaTeclas, larguraTeclaDinamica, acordes } = this.fileira
    if (alturaAreaTeclas <= 0 || x < 0 || y < 0) return null
    const numCelulas = getNumCelulas(this.fileira.getToque(false).isCompacto)
    const tecla = Math.floor(x / larguraTeclaDinamica)
    const celula = Math.floor((y / alturaAreaTeclas) * numCelulas)
    return tecla < acordes.length && celula < numCelulas ? { tecla, celula } : null
  }

  override onPointerDown(evento: EventoPonteiro): void {
    this.isDeslizando = false
    super.onPointerDown(evento)
    this.acender(evento.pointer)
  }

  override onPointerMove(evento: EventoPonteiro): void {
    this.isDeslizando = true
    this.soltarAcordeTrocado(evento)
    super.onPointerMove(evento)
    this.acender(evento.pointer)
  }

  override onPointerUpOuCancel(evento: EventoPonteiro): void {
    super.onPointerUpOuCancel(evento)
    this.celulas.delete(evento.pointer)
    this.fileira.checkOcultarGlowCelula(evento.pointer)
  }

  override esquecerDedos(): void {
    super.esquecerDedos()
    this.celulas.clear()
  }

  /** Two chords may begin on the same key. Where sliding plays whole chords, the old one must make room for the new one all the same. */
  private soltarAcordeTrocado(evento: EventoPonteiro): void {
    const { pointer } = evento
    const atual = this.mapBotaoPorDevice.get(pointer)
    if (!atual || this.sonorizador.vnIsHoldModeAtivo.peek() || this.fileira.getToque(true).isSoUmaNota) return
    const celula = this.getTeclaECelulaInterceptada(evento)
    if (!celula || isMesma(celula, this.celulas.get(pointer) ?? null)) return
    const vozes = this.getVozes(celula)
    if (vozes?.numero !== atual.widget.numero) return
    const soando = atual.mapRepeticoesPorPointer.get(pointer)?.[1] ?? []
    if (String(soando) !== String(vozes.repeticoes))
      this.sonorizador.pararBotao(pointer, atual, { pointerEventTimeStamp: evento.timeStamp })
  }

  private acender(pointer: number): void {
    const celula = this.celulas.get(pointer)
    if (celula) this.fileira.checkExibirGlowCelula(celula.celula, celula.tecla, pointer)
  }
}

function isMesma(a: CelulaTocada | null, b: CelulaTocada | null): boolean {
  return a?.tecla === b?.tecla && a?.celula === b?.celula
}
