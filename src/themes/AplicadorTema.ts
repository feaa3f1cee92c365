import { batch, signal } from '@preact/signals'
import { onEndOfFrame, postDelayed } from '../foundation/agendamento'
import type { Milissegundos } from '../foundation/unidades'
import { AparenciaTema, type CriarPintorPainel } from './AparenciaTema'
import type { CacheImgsSkin } from './CacheImgsSkin'
import { PecasPintadas } from './PecasPintadas'
import type { Tema } from './Tema'
import type { TemaCoresRealces } from './TemaCoresRealces'

/** Painting yields to fingers and frames after this time. */
const FATIA: Milissegundos = 6
/** The parts are stored once nothing new was painted for so long. */
const ESPERA_GRAVAR: Milissegundos = 2500
/** Tenths of a second. */
const VOLTAS_SEM_FALTA = 20

interface OpcoesVestir {
  /** Paints everything anew and stores that. */
  ignorarCache?: boolean
  aoMostrar?: () => void
}

/**
 * Dresses the instrument. A theme is painted unseen while the old one stays; then it appears whole, in one step.
 * Of several wishes only the last one is fulfilled.
 */
export class AplicadorTema {
  /** What the instrument wears; null before the first theme. */
  readonly vnAparencia = signal<AparenciaTema | null>(null)
  private pedido = 0
  private emCurso = 0
  private relogioGravar: ReturnType<typeof setTimeout> | undefined

  constructor(
    private readonly cache: CacheImgsSkin,
    private readonly criarPintorPainel: CriarPintorPainel,
  ) {}

  get isVestindo(): boolean {
    return this.emCurso > 0
  }

  /** False when another wish came meanwhile. `aoMostrar` runs in the very step in which the new look appears. */
  async vestir(tema: Tema, realces: TemaCoresRealces, opcoes: OpcoesVestir = {}): Promise<boolean> {
    this.emCurso++
    try {
      return await this.tentar(++this.pedido, tema, realces, opcoes)
    } finally {
      this.emCurso--
    }
  }

  private async tentar(
    pedido: number,
    tema: Tema,
    realces: TemaCoresRealces,
    { ignorarCache = false, aoMostrar }: OpcoesVestir,
  ): Promise<boolean> {
    const isSuperado = () => pedido !== this.pedido
    const prontas = ignorarCache ? null : await this.cache.ler(tema)
    if (isSuperado()) return false
    const pecas = new PecasPintadas(prontas ?? [], false)
    const nova = new AparenciaTema(tema, realces, pecas, this.criarPintorPainel)
    // A theme that was painted before needs no pictures, as long as the instrument has its old size.
    if (!prontas) await nova.carregarImagens()
    const antiga = this.vnAparencia.peek()
    if (isSuperado() || (antiga && !(await this.pintarComo(antiga, nova, isSuperado)))) return false
    batch(() => {
      this.mostrar(nova)
      aoMostrar?.()
    })
    if (!pecas.isComImagens) void this.completar(nova, isSuperado)
    return true
  }

  /** The same theme with other highlight colours. */
  trocarRealces(realces: TemaCoresRealces): void {
    const atual = this.vnAparencia.peek()
    if (atual) this.vnAparencia.value = atual.renovar(realces)
  }

  /** Has every part ready that the other look shows: stored ones as they are, the rest painted bit by bit between the frames. */
  private async pintarComo(antiga: AparenciaTema, nova: AparenciaTema, isSuperado: () => boolean): Promise<boolean> {
    const { pecas } = nova
    if (!pecas.isComImagens) {
      pecas.isFaltando = false
      for (const _ of nova.prepararComo(antiga)) if (pecas.isFaltando) break
      if (!pecas.isFaltando) return !isSuperado()
      await nova.carregarImagens()
    }
    let inicio = performance.now()
    for (const _ of nova.prepararComo(antiga)) {
      if (performance.now() - inicio < FATIA) continue
      await postDelayed(0)
      if (isSuperado()) return false
      inicio = performance.now()
    }
    return !isSuperado()
  }

  private mostrar(nova: AparenciaTema): void {
    const antiga = this.vnAparencia.peek()
    if (antiga) antiga.pecas.aoPintar = null
    nova.pecas.aoPintar = () => this.agendarGravacao()
    if (nova.pecas.isComImagens) this.agendarGravacao()
    this.vnAparencia.value = nova
  }

  /** Behind the first picture: what sizes and states that nobody has seen yet will need. */
  private async completar(nova: AparenciaTema, isSuperado: () => boolean): Promise<void> {
    await onEndOfFrame()
    // A start has better things to do than to fetch pictures that nothing is painted from yet.
    for (let i = 0; i < VOLTAS_SEM_FALTA && !nova.pecas.isFaltando; i++) await postDelayed(100)
    if (isSuperado()) return
    await nova.carregarImagens()
    if (nova.pecas.isFaltando && !isSuperado()) this.vnAparencia.value = this.vnAparencia.peek()?.renovar() ?? nova
  }

  private agendarGravacao(): void {
    clearTimeout(this.relogioGravar)
    this.relogioGravar = setTimeout(
      () => this.guardar().catch(erro => console.warn('The painted theme was not stored', erro)),
      ESPERA_GRAVAR,
    )
  }

  /** Stores the parts that the instrument shows now. */
  async guardar(): Promise<void> {
    const aparencia = this.vnAparencia.peek()
    if (!aparencia?.isGuardavel) return
    const isSuperado = () => this.vnAparencia.peek() !== aparencia
    aparencia.pecas.aoPintar = null
    const isPronta = await this.pintarComo(aparencia, aparencia, isSuperado)
    aparencia.pecas.aoPintar = () => this.agendarGravacao()
    if (isPronta) await this.cache.gravar(aparencia.tema, aparencia.pecas.todas())
  }

  dispose(): void {
    this.pedido++
    clearTimeout(this.relogioGravar)
    this.cache.dispose()
  }
}
