import { computed, effect, signal } from '@preact/signals'
import { Dimens } from '../../foundation/Dimens'
import type { Milissegundos, Parar } from '../../foundation/unidades'
import { ChaveEstado } from '../../ui/ChaveEstado'
import type { ControleRolagem } from '../../ui/FadingEdgeScrollView'
import type { ListTileVKState } from '../../ui/ListTileVK'
import type { BancoSom } from '../BancoSom'
import { CategoriaInstrumentoBancoSom } from '../CategoriaInstrumentoBancoSom'
import { CategoriaSuperiorInstrumentos } from '../CategoriaSuperiorInstrumentos'
import type { GerenciadorAudio } from '../GerenciadorAudio'
import type { RegiaoRegistro } from '../RegiaoRegistro'
import type { Registro } from '../Registro'
import { vnSanfonaAtual } from './contextoInstrumentos'

const superiorDe = (banco: BancoSom) => CategoriaInstrumentoBancoSom.getCategoriaSuperior(banco.cat)

/** Where the list of families stood when a page was last on screen. */
let posicaoCategorias = 0

export interface OpcoesPageTabInstrumentos {
  regiao: RegiaoRegistro
  /** Given: the page chooses the second instrument of the region's keyboard. */
  regiaoCamada?: RegiaoRegistro | null
  customCategoriaFocadaInicial?: CategoriaSuperiorInstrumentos | null
  /** The bank to bring into view. */
  focarBancoSomIdInicial?: string | null
}

/** One page of the instrument dialog: the families, the instruments of the chosen one, and whether the page's region plays at all. */
export class PageTabInstrumentosState {
  readonly lCategoriasSuperioresSorted = CategoriaSuperiorInstrumentos.getValuesOrdenado()
  readonly vnCategoria = signal(CategoriaSuperiorInstrumentos.ACOUSTIC_PIANOS)
  /** False while the second instrument is switched off. */
  readonly vnIsConteudoAtivo = signal(true)
  readonly controllerEsq = new ChaveEstado<ControleRolagem>('controllerEsq')
  readonly controllerDir = new ChaveEstado<ControleRolagem>('controllerDir')
  readonly kTileSwitchAtivar2Camada = new ChaveEstado<ListTileVKState>('kTileSwitchAtivar2Camada')
  /** The player has chosen a family: from now on a new list fades in. */
  isComFade = false

  private readonly lTodosRegs = computed(() => [...this.audio.soundBank.mapRegistros.value.values()])
  /** Families that have something to play. */
  readonly vnCategoriasComRegistros = computed(() => new Set(this.lTodosRegs.value.map(r => superiorDe(r.bancoSom))))

  constructor(
    private readonly audio: GerenciadorAudio,
    readonly opcoes: OpcoesPageTabInstrumentos,
  ) {
    this.vnCategoria.value = opcoes.customCategoriaFocadaInicial ?? superiorDe(this.getRegistroAtual().bancoSom)
  }

  get isInstrumento2aCamada(): boolean {
    return !!this.opcoes.regiaoCamada
  }

  /** The region for which a tap chooses. */
  get regiaoAlvo(): RegiaoRegistro {
    return this.opcoes.regiaoCamada ?? this.opcoes.regiao
  }

  private getRegistroAtual(): Registro {
    const { soundBank } = this.audio
    const atual = soundBank.mapRegistrosAtuais.peek().get(this.regiaoAlvo)
    return (
      atual ??
      (this.isInstrumento2aCamada ? this.audio.getRegistroDefaultCamadaSom2('TECLADO') : soundBank.getRegistroDefault(this.regiaoAlvo))
    )
  }

  /** The view stands: what plays now comes into view, and the switch follows the sound until the answer is called. */
  iniciar(): Parar {
    this.controllerEsq.currentState?.jumpTo(posicaoCategorias)
    this.focarCategoria()
    this.focarTileInstrumento(this.opcoes.customCategoriaFocadaInicial ? null : (this.opcoes.focarBancoSomIdInicial ?? null))
    let anterior = this.audio.soundBank.mapRegistrosAtuais.peek().get(this.regiaoAlvo)
    return effect(() => {
      const atual = this.audio.soundBank.mapRegistrosAtuais.value.get(this.regiaoAlvo)
      if (this.isInstrumento2aCamada) this.sincronizarSwitch(atual !== undefined)
      // A preset or a recommendation may have brought an instrument of another family.
      if (atual && atual.id !== anterior?.id) this.selecionarCategoria(superiorDe(atual.bancoSom))
      anterior = atual
    })
  }

  guardarPosicaoCategorias(pixels: number): void {
    posicaoCategorias = pixels
  }

  selecionarCategoria(categoria: CategoriaSuperiorInstrumentos): void {
    if (categoria === this.vnCategoria.peek()) return
    this.isComFade = true
    this.vnCategoria.value = categoria
  }

  /** What a family lists. A sound that belongs to one saved instrument shows only while that one is in use, and then on top. */
  calcTodosRegsLista(categoria: CategoriaSuperiorInstrumentos): readonly Registro[] {
    const daCategoria = this.lTodosRegs.value.filter(r => r.isTeclado && superiorDe(r.bancoSom) === categoria)
    const lista = daCategoria.filter(r => !r.isRegistroExclusivoSanfona).sort((a, b) => a.bancoSom.numDownloads - b.bancoSom.numDownloads)
    const exclusivo = daCategoria.findLast(r => r.isRegistroExclusivoSanfona)
    if (exclusivo && exclusivo.id === vnSanfonaAtual.value?.getBancoSom().id) lista.unshift(exclusivo)
    return lista
  }

  /** Scrolls the list so that a bank can be seen: the one that is named, or the one that plays. */
  focarTileInstrumento(idBanco: string | null): void {
    const registro = this.audio.soundBank.mapRegistros.peek().get(idBanco ?? this.getRegistroAtual().id)
    if (!registro) return
    const lista = this.calcTodosRegsLista(superiorDe(registro.bancoSom))
    trazerParaVista(this.controllerDir.currentState, lista.indexOf(registro))
  }

  private focarCategoria(): void {
    trazerParaVista(this.controllerEsq.currentState, this.lCategoriasSuperioresSorted.indexOf(this.vnCategoria.peek()))
  }

  /** Adds the second instrument, or takes it away. */
  async alternarCamada(isLigar: boolean): Promise<void> {
    const { audio, regiaoAlvo } = this
    this.vnIsConteudoAtivo.value = isLigar
    audio.escolha.computarUsoCamadaSom(isLigar)
    if (isLigar) await audio.handleOnTapInstrumentoPianoKorvel(true, audio.getRegistroDefaultCamadaSom2(this.opcoes.regiao), regiaoAlvo)
    else await audio.escolha.removerCamadaSom(regiaoAlvo)
    this.sincronizarSwitch(audio.soundBank.mapRegistrosAtuais.peek().has(regiaoAlvo))
  }

  private sincronizarSwitch(isAtivo: boolean): void {
    this.vnIsConteudoAtivo.value = isAtivo
    const tile = this.kTileSwitchAtivar2Camada.currentState
    if (tile && tile.switchValue !== isAtivo) tile.setSwitchValue(isAtivo)
  }
}

/** Puts a row in the middle of its list, unless it can be seen already. */
function trazerParaVista(lista: ControleRolagem | null, indice: number): void {
  const altura: number = Dimens.alturaTileDialogListaInstrumetosPianoKorvel
  const visivel = lista?.elemento?.clientHeight ?? 0
  if (!lista || indice < 0 || visivel === 0) return
  const topo = indice * altura
  if (topo >= lista.pixels && topo + altura <= lista.pixels + visivel) return
  lista.jumpTo(topo - visivel / 2 + altura / 2)
}

export const DURACAO_GUARDA_SWITCH: Milissegundos = 1000
