import { isEstadoAppAtivo } from '../foundation/estadoApp'
import type { Milissegundos, Segundos } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { SonorizadorMixin } from '../keyboard/SonorizadorMixin'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { NoteValue } from '../sound/NoteValue'
import type { SoundBank } from '../sound/SoundBank'
import { AgendaVisual } from './AgendaVisual'
import { type ArquivoSom, FAIXAS } from './ArquivoSom'
import { type Evento, isNoteOn, type NoteOff, type NoteOn } from './eventos'
import type { OuvinteReproducao } from './ReprodutorSons'

/** Carries out one kind of accompaniment: the metronome's clicks, the loops of a rhythm. */
export interface AcompanhamentoGravado extends OuvinteReproducao {
  /** Loads what a recording needs, before it plays. */
  preparar(arquivo: ArquivoSom): Promise<void>
}

export interface ServicosListener {
  readonly soundBank: SoundBank
  getTeclado(): TecladoPianoState | null
  readonly acompanhamentos: readonly AcompanhamentoGravado[]
  /** How loud a key of full force was when the recording was made; a song that was written says nothing. */
  getVolumeGravado?(isTecladoSecundario: boolean): number | null
}

/** What ends a note is not worth telling apart. */
const ORIGEM_FIM = 4

interface NotaSoando {
  readonly botao: BotaoState
  /** The key itself, then the same key of every sound layer. */
  readonly streams: readonly { readonly botao: BotaoState; readonly stream: number }[]
}

/** Does what a player's fingers did: it sounds the keys that a recording names, and lights them when they are heard. */
export class ReprodutorSonsListenerBase implements OuvinteReproducao {
  isAnimarBotoesTeclado = true
  private readonly soando = new Map<string, NotaSoando>()
  /** Notes whose end has its time set, but is still to come. */
  private readonly saindo = new Set<NotaSoando>()
  /** How many sounding notes light a key. */
  private readonly acesos = new Map<BotaoState, number>()
  private readonly agenda: AgendaVisual

  constructor(protected readonly servicos: ServicosListener) {
    this.agenda = new AgendaVisual(() => servicos.soundBank.soundPlayerVK.relogioOuvido)
  }

  /** The key that a note names. Without a second keyboard on the screen its notes sound on the first. */
  static getBotaoByNoteValue(evento: NoteOn | NoteOff | null, noteValue: string, teclado: TecladoPianoState | null): BotaoState | null {
    if ((evento?.trackId ?? NoteValue.extrairTrackId(noteValue)) !== FAIXAS.teclado) return null
    const isSecundario = evento ? evento.isTecladoSecundario : NoteValue.extrairIsTecladoSecundario(noteValue)
    const alvo = (isSecundario && teclado?.vnTecladoSecundario.peek()) || teclado
    return alvo?.getBotaoByNumero(NoteValue.extrairNumeroBotao(noteValue)) ?? null
  }

  onEvento(evento: Evento, quando: Segundos): void {
    if (!isEstadoAppAtivo()) return
    if (isNoteOn(evento)) this.pressionar(evento, quando)
    else if (evento.tipo === 'NoteOff') this.encerrar(evento.noteValue, quando)
    else for (const a of this.servicos.acompanhamentos) a.onEvento(evento, quando)
  }

  onReproducaoIniciada(repete: boolean, quando: Segundos): void {
    if (repete) for (const noteValue of [...this.soando.keys()]) this.encerrar(noteValue, quando)
    else this.getTeclado()?.ambiente.ouvintesBotao.add(this.manterAceso)
    for (const a of this.servicos.acompanhamentos) a.onReproducaoIniciada(repete, quando)
  }

  onReproducaoParada(chegouAoFim: boolean): void {
    this.pararSonsESoltarBotoes()
    this.getTeclado()?.ambiente.ouvintesBotao.delete(this.manterAceso)
    for (const a of this.servicos.acompanhamentos) a.onReproducaoParada(chegouAoFim)
  }

  onReproducaoPausada(quando: Segundos): void {
    this.pararSonsESoltarBotoes()
    for (const a of this.servicos.acompanhamentos) a.onReproducaoPausada(quando)
  }

  onReproducaoResumida(quando: Segundos): void {
    for (const a of this.servicos.acompanhamentos) a.onReproducaoResumida(quando)
  }

  /** Silence at once, also for what has its time still to come. */
  pararSonsESoltarBotoes(): void {
    this.agenda.limpar()
    for (const nota of [...this.soando.values(), ...this.saindo]) this.calar(nota, { msFade: -1, quando: 0 })
    this.soando.clear()
    this.saindo.clear()
    for (const botao of [...this.acesos.keys()]) this.setApenasAparenciaBotao(botao, false)
    this.acesos.clear()
  }

  /** Shows a key pressed or released without a sound. A finger that holds it keeps it down. */
  setApenasAparenciaBotao(botao: BotaoState, isPressed: boolean): void {
    const { sonorizador, getNotaHolder } = botao.widget
    const { gerenciadorLayout } = sonorizador.ambiente
    botao.aparencia.callSetState(aparencia => {
      aparencia.isPressed = isPressed || botao.isPressed
    })
    if (!isPressed) gerenciadorLayout.ocultarBalaoNota(botao)
    else if (sonorizador.exibirBaloesBotoesPress) {
      const x = sonorizador.getXBalaoExibirNotas(botao)
      gerenciadorLayout.exibirBalaoNota(
        botao,
        sonorizador.calcNotaExibirBalao(getNotaHolder()),
        false,
        x,
        sonorizador.getYBalaoExibirNotas(),
      )
    }
  }

  private getTeclado(): TecladoPianoState | null {
    return this.servicos.getTeclado()
  }

  private pressionar(evento: NoteOn, quando: Segundos): void {
    const { noteValue } = evento
    const botao = ReprodutorSonsListenerBase.getBotaoByNoteValue(evento, noteValue, this.getTeclado())
    if (!botao || this.soando.has(noteValue)) return
    if (evento.origem === 5) evento.origem = 6
    const { sonorizador, idxNaLista } = botao.widget
    const gemeos = [...sonorizador.mCamadasSonorizadoresSecundarios.peek().values()].flatMap(
      c => c.sonorizador.listaBotoes[idxNaLista] ?? [],
    )
    const forca = evento.volume / (this.servicos.getVolumeGravado?.(sonorizador.isTecladoSecundarioParaGravacao === true) || 1)
    const streams = [botao, ...gemeos].map(b => ({ botao: b, stream: this.tocar(b, evento, forca, quando, b === botao) }))
    this.soando.set(noteValue, { botao, streams })
    this.agenda.marcar(quando, () => this.acender(botao, 1))
  }

  /** As loud as the same touch would sound now, so that the mixer holds for recordings too. */
  private tocar(botao: BotaoState, { origem }: NoteOn, forca: number, quando: Segundos, permitirGravarEvento: boolean): number {
    const { soundBank } = this.servicos
    const { sonorizador, regiaoRegistro, tipoTrack, getNotaHolder } = botao.widget
    const registro = soundBank.mapRegistrosAtuais.peek().get(regiaoRegistro)
    const idBanco = soundBank.mapIdsSoundBank.get(regiaoRegistro)
    if (!registro || idBanco === undefined) return -1
    return soundBank.playSound(
      idBanco,
      getNotaHolder().soundKey,
      tipoTrack,
      sonorizador.getNumeroBotaoParaGravacao(botao),
      origem,
      ReprodutorSonsListenerBase.getVolumeCheio(sonorizador) * forca,
      sonorizador.pan,
      registro.getLoopDefault(),
      sonorizador.permiteExtensaoSynth,
      registro,
      null,
      sonorizador.getVolMinMax(),
      { quando, permitirGravarEvento, isTecladoSecundario: sonorizador.isTecladoSecundarioParaGravacao },
    )
  }

  /** Volume of a key that is pressed with full force. */
  static getVolumeCheio(sonorizador: SonorizadorMixin): number {
    const { calibracaoPressaoVal } = sonorizador.ambiente.gerenciadorAudio
    return sonorizador.calcVolume(calibracaoPressaoVal > 0 ? 1 / calibracaoPressaoVal : 1)
  }

  private encerrar(noteValue: string, quando: Segundos): void {
    const nota = this.soando.get(noteValue)
    if (!nota) return
    this.calar(nota, { quando })
    this.soando.delete(noteValue)
    this.saindo.add(nota)
    this.agenda.marcar(quando, () => {
      this.saindo.delete(nota)
      this.acender(nota.botao, -1)
    })
  }

  private calar(nota: NotaSoando, { msFade, quando }: { msFade?: Milissegundos; quando: Segundos }): void {
    const { soundBank } = this.servicos
    for (const { botao, stream } of nota.streams) {
      const { sonorizador, regiaoRegistro, tipoTrack } = botao.widget
      const registro = soundBank.mapRegistrosAtuais.peek().get(regiaoRegistro)
      soundBank.stopSound(stream, sonorizador.getNumeroBotaoParaGravacao(botao), tipoTrack, ORIGEM_FIM, {
        quando,
        msFade: msFade ?? (registro && sonorizador.getMsFadeFinal(registro)),
        // Its end is written down already when it only ends sooner.
        permitirGravarEvento: botao === nota.botao && !this.saindo.has(nota),
        isTecladoSecundario: sonorizador.isTecladoSecundarioParaGravacao,
      })
    }
  }

  private acender(botao: BotaoState, soma: 1 | -1): void {
    const quantas = (this.acesos.get(botao) ?? 0) + soma
    if (quantas > 0) this.acesos.set(botao, quantas)
    else this.acesos.delete(botao)
    if (this.isAnimarBotoesTeclado) this.setApenasAparenciaBotao(botao, quantas > 0)
  }

  /** A finger that leaves a key doesn't put out the light of a note that plays on. */
  private readonly manterAceso = (botao: BotaoState, isPressed: boolean): void => {
    if (!isPressed && this.isAnimarBotoesTeclado && this.acesos.has(botao)) this.setApenasAparenciaBotao(botao, true)
  }
}
