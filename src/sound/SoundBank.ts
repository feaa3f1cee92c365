/*
 * Turns pressed keys into sampler streams and keeps the books that this needs: the known
 * registers, the one each region plays and the bank id its samples are loaded under. A press runs
 * through `playSound` to the sampler and, while a recorder runs, on to the recorder; `stopSound`
 * needs the returned stream to end and record the same note. Loads go through `carregarSamples`,
 * whose failures are remembered so that a later silent press can ask again. Changing instruments
 * is left to `TrocaRegistro`, which calls back into this class to set registers and unload banks.
 * `inicializar` has to run before playing or loading, because it sets the sampler.
 */
import { batch, signal } from '@preact/signals'
import { BancoModelFirestore } from '../foundation/BancoModelFirestore'
import type { AddModelFromFirestoreMixin } from '../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import type { ModelFirestore } from '../foundation/ModelFirestore'
import { TempoUsoHelper } from '../foundation/TempoUsoHelper'
import type { Milissegundos, Segundos, SoundKey } from '../foundation/unidades'
import { CargaCancelada } from '../platform/sampler/FilaCarga'
import { SoundPlayerVK, type StreamId } from '../platform/sampler/SoundPlayerVK'
import { BancoSom } from './BancoSom'
import { CategoriaInstrumentoBancoSom } from './CategoriaInstrumentoBancoSom'
import type { ContainerLoadSound } from './ContainerLoadSound'
import { lerArquivoSom } from './lerArquivoSom'
import { lerPrefsFXSoundPlayer } from './lerPrefsFXSoundPlayer'
import { NoteValue, type TipoTrack } from './NoteValue'
import { RegiaoRegistro } from './RegiaoRegistro'
import { Registro } from './Registro'
import type { RangeSoundKeys } from './rangesBancos'
import type { ServicosSom } from './ServicosSom'
import { PASTA_TIPO_BANCO_SOM } from './TipoBancoSom'
import { type OpcoesTroca, TrocaRegistro } from './TrocaRegistro'

/** A button without a sound. */
const SEM_SOM: SoundKey = -999_999
/**
 * A note played with origin 5 is recorded with origin 6; an origin that isn't listed is recorded
 * as it is.
 */
const ORIGEM_GRAVADA: Readonly<Record<number, number>> = { 5: 6 }
/** Samples leave room for ten keys at full volume. At the usual half, that room would only make the instrument faint. */
const GANHO_INSTRUMENTOS = 1.5
/** Nothing more is tried for a silent key in this time. */
const INTERVALO_NOVA_CARGA: Milissegundos = 2000

export interface OpcoesPlaySound {
  /** When the note begins on the sampler's clock; 0: at once. */
  quando?: Segundos
  /**
   * Goes only to the recorder; the sound doesn't depend on it.
   */
  idxAcordeAutoSeq?: number | null
  isTecladoSecundario?: boolean | null
  /**
   * True when left out. With false the note sounds but is kept out of the recording.
   */
  permitirGravarEvento?: boolean
}

export interface OpcoesStopSound {
  isTecladoSecundario?: boolean | null
  /**
   * Left out, it reaches the sampler as -1.
   */
  msFade?: Milissegundos
  /** When the release begins on the sampler's clock; 0: at once. */
  quando?: Segundos
  permitirGravarEvento?: boolean
}

export interface OpcoesCarregarSamples {
  /**
   * With null the early callback stays off, even if one is given.
   */
  numSamplesCallbackEarly?: number | null
  onFimCarregamentoEarly?: ((numFalhas: number) => void) | null
}

/**
 * The names stand in the order EN, PT, ES, which `preencherRegistrosPredefinidos` relies on. Two
 * of the ids are also the keyboard defaults, so renaming one here alone makes `getRegistroDefault`
 * throw.
 */
const REGISTROS_EMBUTIDOS = [
  { id: 'grand_piano_1', cat: 'GRAND_PIANO', nomes: ['Grand Piano 1', 'Piano de Cauda 1', 'Piano de Cola 1'] },
  { id: 'electric_piano_1', cat: 'ELECTRICPIANO', nomes: ['Electric Piano 1', 'Piano Elétrico 1', 'Piano Eléctrico 1'] },
  { id: 'fantasia_pad_1', cat: 'PADS', nomes: ['Fantasia Pad 1', 'Fantasia Pad 1', 'Fantasia Pad 1'] },
] as const

/**
 * Knows every instrument sound and which of them plays in which region, and sounds the keys that are pressed.
 * From `playSound` to the started sample nothing waits.
 */
export class SoundBank implements AddModelFromFirestoreMixin {
  /**
   * Unset until `inicializar` has assigned it.
   */
  soundPlayerVK!: SoundPlayerVK
  /**
   * The map is replaced, not changed in place, because a signal tells its subscribers only about a
   * new value.
   */
  readonly mapRegistrosAtuais = signal<ReadonlyMap<RegiaoRegistro, Registro>>(new Map())
  /**
   * The bank id is kept as it was when the register was set, so unloading finds the samples under
   * the id they were loaded with.
   */
  readonly mapIdsSoundBank = new Map<RegiaoRegistro, string>()
  readonly mapRegistros = signal<ReadonlyMap<string, Registro>>(new Map())
  registrosTeclado: readonly Registro[] = []
  registrosTecladoOrquestrais: readonly Registro[] = []
  registrosBaixos: readonly Registro[] = []
  registrosBaixosOrquestrais: readonly Registro[] = []

  private readonly troca: TrocaRegistro
  /** Press tags of notes that are recorded although their sample wasn't there. */
  private readonly tagsMudas = new Map<string, number>()
  /**
   * Counts downwards, so these tags can't collide with stream numbers, which are used as tags only
   * above 0. The first one given out is -2; -1 is left for a release without a known press.
   */
  private ultimaTagMuda = -1
  /** Notes that begin a little later are recorded then; one that is called off before is not. */
  private readonly gravacoesEsperando = new Map<StreamId, ReturnType<typeof setTimeout>>()
  /** Samples that failed, by bank and key; a press of such a key tries again. */
  private readonly falhas = new Map<string, { pedido: ContainerLoadSound; quando: Milissegundos }>()
  /**
   * Banks whose failure has already been told. Unloading a bank takes it out, so it can be told
   * again after a new load.
   */
  private readonly bancosAvisados = new Set<string>()

  constructor(private readonly servicos: ServicosSom) {
    // Receives this object half built; its constructor only stores the reference.
    this.troca = new TrocaRegistro(this, servicos)
    BancoModelFirestore.registrarLeitor('BancoSom', BancoSom.fromMap)
    // Has to come before `separarRegistros`, which sorts what is in the map at that moment.
    this.preencherRegistrosPredefinidos()
    this.separarRegistros()
  }

  /** @param player for a rendering or a test; by default the sampler of the playable buttons */
  async inicializar(numPolifonia: number, audioBufferSize: number, devicePerformanceClass: number, player?: SoundPlayerVK): Promise<void> {
    this.soundPlayerVK =
      player ??
      new SoundPlayerVK('soundPlayerVK dos samples', numPolifonia, 'SOUNDPLAYER_BOTOES', true, false, {
        audioBufferSize,
        ganho: GANHO_INSTRUMENTOS,
        lerArquivo: lerArquivoSom,
      })
    // Needs the register map that the constructor filled. This only assigns the register; no
    // sample is loaded here.
    this.setRegistroAtualByRegiao(this.getRegistroDefault('TECLADO'), 'TECLADO')
    await this.soundPlayerVK.inicializar(lerPrefsFXSoundPlayer(this.soundPlayerVK), devicePerformanceClass)
  }

  // ── Notes ──

  playSound(
    idBanco: string,
    soundKey: SoundKey,
    tipoTrack: TipoTrack,
    numeroBotao: number,
    origem: number,
    volume: number,
    pan: number,
    loop: number,
    permiteExtensaoSynth: boolean,
    registro: Registro,
    _sistemaBaixaria: unknown,
    volMinMax: readonly [min: number, max: number],
    opcoes: OpcoesPlaySound = {},
  ): StreamId {
    // Stays -1 when nothing sounds. Such a press can still be recorded.
    let stream: StreamId = -1
    if (soundKey !== SEM_SOM) {
      let key = soundKey
      let rate = 1
      // A key outside the sampled range borrows the nearest border sample and plays it faster or
      // slower. With a range of 40 to 84, key 96 becomes key 84 at rate 2 ** (12 / 12) = 2, and
      // key 28 becomes key 40 at rate 0.5. Without the permission the key goes to the sampler
      // unchanged.
      if (permiteExtensaoSynth) {
        const [min, max] = BancoSom.getRangeMinMax(registro.bancoSom.id)
        if (soundKey < min || soundKey > max) {
          key = soundKey < min ? min : max
          rate = 2 ** ((soundKey - key) / 12)
        }
      }
      const fator = registro.getPreVolFactor() ?? 1
      // The limits apply before the register's factor, so the result may lie outside them: volume
      // 1 with limits 0.2 to 0.8 and factor 0.5 gives 0.4.
      const limitado = Math.min(volMinMax[1], Math.max(volMinMax[0], volume)) * fator
      // Panning only lowers the opposite side and never raises the near one. With 0.8 and pan 0.25
      // the left gets 0.6 and the right keeps 0.8; pan -1 silences the right.
      const esquerda = pan > 0 ? limitado * (1 - pan) : limitado
      const direita = pan < 0 ? limitado * (1 + pan) : limitado
      stream = this.soundPlayerVK.play(idBanco, key, esquerda, direita, volume * fator, { loop, pan, rate, quando: opcoes.quando })
      // Asks with `key`, not `soundKey`: a key beyond the range has no sample of its own, so a
      // failure is noted under the border key.
      if (stream === -1) this.tentarCarregarDeNovo(idBanco, key)
    }
    // Comes after the call to the sampler, because the stream number serves as the tag of the
    // recorded note.
    if (opcoes.permitirGravarEvento ?? true) {
      // The recorder gets the volume as it was asked for, without limits or factor.
      const gravar = () => this.gravarOn(stream, tipoTrack, numeroBotao, origem, volume, pan, opcoes)
      // Seconds on the sampler's clock become milliseconds from now: `quando` 12.5 at clock 12.3
      // waits about 200 ms. Without `quando` the result isn't positive and the note is recorded at
      // once.
      const espera = ((opcoes.quando ?? 0) - this.soundPlayerVK.relogio) * 1000
      // A silent press isn't delayed, since it has no stream number under which `stopSound` could
      // find and cancel the timer.
      if (espera > 0 && stream > 0 && this.getGravadorDe(tipoTrack)) this.gravarDepois(stream, gravar, espera)
      else gravar()
    }
    return stream
  }

  stopSound(
    stream: StreamId | null,
    numeroBotao: number,
    tipoTrack: TipoTrack,
    origem: number,
    { isTecladoSecundario = null, msFade = -1, quando = 0, permitirGravarEvento = true }: OpcoesStopSound = {},
  ): void {
    if (stream === null) return
    this.soundPlayerVK.stop(stream, { msFade, quando, limiarVolumeMinPararFade: 0.01, duracaoMinimaFastTap: 50 })
    // The note was ended before its start was recorded. The timer is cancelled and no end is
    // written either, or the recording would hold an end without a beginning.
    const esperando = this.gravacoesEsperando.get(stream)
    if (esperando !== undefined) {
      clearTimeout(esperando)
      this.gravacoesEsperando.delete(stream)
      return
    }
    const gravador = this.getGravadorDe(tipoTrack)
    if (!permitirGravarEvento || !gravador) return
    // Must get the same track, button and keyboard as the press, or a silent note's end is given
    // another tag than its start.
    const tag = this.tagDe(stream, tipoTrack, numeroBotao, isTecladoSecundario, false)
    const noteValue = NoteValue.gerar(tipoTrack, numeroBotao, tag, isTecladoSecundario)
    gravador.gravarEventoNoteOff(tipoTrack === 'TECLADO', noteValue, origem, { isTecladoSecundario })
  }

  private gravarDepois(stream: StreamId, gravar: () => void, espera: Milissegundos): void {
    // The entry goes before the start is recorded. From then on `stopSound` finds nothing waiting
    // and records the end in the normal way.
    const relogio = setTimeout(() => {
      this.gravacoesEsperando.delete(stream)
      gravar()
    }, espera)
    this.gravacoesEsperando.set(stream, relogio)
  }

  private gravarOn(
    stream: StreamId,
    tipoTrack: TipoTrack,
    numeroBotao: number,
    origem: number,
    volume: number,
    pan: number,
    { idxAcordeAutoSeq = null, isTecladoSecundario = null }: OpcoesPlaySound,
  ): void {
    // Looked up when the note is written, so a delayed note is dropped if recording has stopped in
    // the meantime.
    const gravador = this.getGravadorDe(tipoTrack)
    if (!gravador) return
    const tag = this.tagDe(stream, tipoTrack, numeroBotao, isTecladoSecundario, true)
    const noteValue = NoteValue.gerar(tipoTrack, numeroBotao, tag, isTecladoSecundario)
    const origemGravada = ORIGEM_GRAVADA[origem] ?? origem
    gravador.gravarEventoNoteOn(tipoTrack === 'TECLADO', noteValue, origemGravada, volume, pan, { idxAcordeAutoSeq, isTecladoSecundario })
  }

  /**
   * Null for tracks other than TECLADO and BAIXOS, without a recorder, and while the recorder
   * isn't recording. Callers take null as nothing to record.
   */
  private getGravadorDe(tipoTrack: TipoTrack) {
    if (tipoTrack !== 'TECLADO' && tipoTrack !== 'BAIXOS') return null
    const gravador = this.servicos.getGravador()
    return gravador?.isGravando() ? gravador : null
  }

  /** A stream's number is its press's tag. Presses that stayed silent get one too, or their ends could not be told apart. */
  private tagDe(stream: StreamId, tipoTrack: TipoTrack, numeroBotao: number, isSecundario: boolean | null, isNova: boolean): number {
    if (stream > 0) return stream
    // With tag 0 the note value names only the button, which makes it a key that press and release
    // share.
    const botao = NoteValue.gerar(tipoTrack, numeroBotao, 0, isSecundario)
    // Each new silent press of a button replaces its former tag: the first may get -2, the next
    // -3, and a release answers the latest.
    if (isNova) this.tagsMudas.set(botao, --this.ultimaTagMuda)
    return this.tagsMudas.get(botao) ?? -1
  }

  getRangeSoundKeysMinMaxSynth(registro: Registro): RangeSoundKeys {
    return BancoSom.getRangeMinMax(registro.bancoSom.id)
  }

  /** The sample that stands in for a key beyond the sampled range, and how fast it has to play. */
  getSampleRate(soundKey: SoundKey, registro: Registro, _isFreeBass = false): readonly [keyBorda: SoundKey, rate: number] {
    // Ask only for keys outside the range: whatever isn't below the minimum is measured from the
    // maximum. With 40 to 84, key 28 gives [40, 0.5].
    const [min, max] = this.getRangeSoundKeysMinMaxSynth(registro)
    const borda = soundKey < min ? min : max
    return [borda, 2 ** ((soundKey - borda) / 12)]
  }

  /**
   * Both ends of the range count as sampled.
   */
  static isSampleRealCromatico(idBanco: string, soundKey: SoundKey): boolean {
    const [min, max] = BancoSom.getRangeMinMax(idBanco)
    return soundKey >= min && soundKey <= max
  }

  /** The key has a sample file of its own. */
  isSampleReal(soundKey: SoundKey, regiao: RegiaoRegistro, registro: Registro): boolean {
    // Regions that are neither keyboard nor free bass aren't checked against a chromatic range;
    // their keys count as real.
    if (!RegiaoRegistro.isTeclado(regiao) && regiao !== 'BAIXOS_FREEBASS') return true
    return SoundBank.isSampleRealCromatico(registro.bancoSom.id, soundKey)
  }

  // ── Samples ──

  /**
   * Starts every load, in this order. `onFim` hears how many failed; the early callback runs once, as soon as
   * `numSamplesCallbackEarly` answers are there, whatever they say.
   */
  carregarSamples(
    pedidos: readonly ContainerLoadSound[],
    onSample: ((pedido: ContainerLoadSound) => void) | null,
    onFim: (numFalhas: number) => void,
    { numSamplesCallbackEarly = null, onFimCarregamentoEarly = null }: OpcoesCarregarSamples = {},
  ): void {
    // Counts successes, failures and cancelled loads alike; otherwise one cancelled load would
    // keep `onFim` from ever being called.
    let respostas = 0
    let falhas = 0
    let avisarCedo = numSamplesCallbackEarly === null ? null : onFimCarregamentoEarly
    const conferir = () => {
      // If the threshold is higher than the number of requests, only `onFim` is heard: with 12
      // wanted and 10 requests, the count ends at 10.
      if (avisarCedo && respostas >= (numSamplesCallbackEarly ?? 0)) {
        const avisar = avisarCedo
        // Cleared before the call, so that later answers can't run the callback a second time.
        avisarCedo = null
        avisar(falhas)
      }
      // Each request answers once, so this holds only at the last answer.
      if (respostas >= pedidos.length) onFim(falhas)
    }
    // No answer will ever arrive for an empty list, so `onFim` is called here, before this method
    // returns, with 0 failures.
    if (pedidos.length === 0) {
      conferir()
      return
    }
    // The loads aren't awaited one by one. Both handlers sit in the same `then`, so an error
    // thrown by `onSample` isn't taken for a failed load and counted twice.
    for (const pedido of pedidos)
      this.carregarSample(pedido).then(
        () => {
          respostas++
          onSample?.(pedido)
          conferir()
        },
        erro => {
          respostas++
          // Called off because nobody wants it any more: not a failure.
          if (!(erro instanceof CargaCancelada)) {
            falhas++
            this.anotarFalha(pedido, erro)
          }
          conferir()
        },
      )
  }

  /** Done when the sample can sound, also when somebody else had asked for it before. */
  private async carregarSample(pedido: ContainerLoadSound): Promise<void> {
    const { path, soundKey, soundBankId, isAssets, criarRegioesLoopsNoPCM, offsetFile } = pedido
    const opcoes = { criarRegioesLoopsNoPCM, offsetFile: offsetFile ?? 0 }
    // `load` may return while the sample is still on its way, for this caller or another. Without
    // the wait below, the request would count as answered before the key can sound.
    const [, situacao] = await this.soundPlayerVK.load(soundKey, soundBankId, path, isAssets, true, opcoes)
    if (situacao === 'STATUS_SAMPLE_CARREGANDO') await this.soundPlayerVK.aguardarCarga(soundBankId, soundKey)
    // A success wipes out an earlier failure of the same key, so no needless retry follows.
    this.falhas.delete(`${soundBankId}|${soundKey}`)
  }

  private anotarFalha(pedido: ContainerLoadSound, erro: unknown): void {
    console.warn(erro)
    const { soundBankId, soundKey } = pedido
    // A repeated failure overwrites the time, which starts the pause before the next try anew.
    this.falhas.set(`${soundBankId}|${soundKey}`, { pedido, quando: performance.now() })
    // A switch tells its own failure; a bank that was simply loaded says it once.
    const regiao = [...this.mapIdsSoundBank].find(([, id]) => id === soundBankId)?.[0]
    // Stays quiet for a bank that no region uses, during a switch, and after the first message.
    // Without the last check, a lost connection would show one message per sample.
    if (!regiao || this.troca.isTrocando(regiao) || this.bancosAvisados.has(soundBankId)) return
    this.bancosAvisados.add(soundBankId)
    this.avisarFalhaRede(this.mapRegistrosAtuais.peek().get(regiao)?.nomeUI ?? '')
  }

  avisarFalhaRede(nome: string): void {
    // The name is given through a function because `replace` would interpret `$` signs in a plain
    // string. Without linked texts nothing is shown.
    const texto = ligacaoOuNada('textos')?.().msgErroAoFetchBancoFirestore.replace('%s', () => nome)
    if (texto) ligacaoOuNada('exibirToast')?.(texto, 5000, 'no-connection', { ignorarToques: true })
  }

  private tentarCarregarDeNovo(idBanco: string, soundKey: SoundKey): void {
    const falha = this.falhas.get(`${idBanco}|${soundKey}`)
    // Counted from the failure: a key that failed at 10,000 ms is left alone at 11,500 and tried
    // again from 12,000 on.
    if (!falha || performance.now() - falha.quando < INTERVALO_NOVA_CARGA) return
    // Removed before the load starts, so further presses don't ask again while it runs. If it
    // fails once more, `anotarFalha` puts it back.
    this.falhas.delete(`${idBanco}|${soundKey}`)
    this.carregarSamples([falha.pedido], null, () => {})
  }

  async descarregarSamples(idsBancos: readonly string[]): Promise<void> {
    for (const id of idsBancos) {
      this.bancosAvisados.delete(id)
      // Failures are forgotten along with the bank, or a late press could load samples into a bank
      // that was let go. The `|` keeps an id from matching a longer one that begins the same way.
      for (const chave of [...this.falhas.keys()]) if (chave.startsWith(`${id}|`)) this.falhas.delete(chave)
      await this.soundPlayerVK.unloadByIdSoundBank(id)
    }
  }

  // ── Registers ──

  gerarIdSoundBank(registro: Registro, regiao: RegiaoRegistro): string {
    // The region is part of the id, so one register on two regions has two banks, and unloading
    // one leaves the other sounding.
    return `${registro.nomeUI}_${regiao}`
  }

  setRegistroAtualByRegiao(registro: Registro | null, regiao: RegiaoRegistro): void {
    const atuais = new Map(this.mapRegistrosAtuais.peek())
    const antigo = atuais.get(regiao)
    atuais.delete(regiao)
    // The region was taken out just before, so this asks whether any other region still plays the
    // old register. Its usage time ends only if none does.
    if (antigo && ![...atuais.values()].includes(antigo)) antigo.tempoUso.finalizar()
    if (registro) {
      registro.tempoUso.iniciar()
      atuais.set(regiao, registro)
      this.mapIdsSoundBank.set(regiao, this.gerarIdSoundBank(registro, regiao))
    } else {
      // Goes before `abandonar`, which keeps every bank that is still listed here.
      this.mapIdsSoundBank.delete(regiao)
      this.troca.abandonar(regiao)
    }
    // Assigned last, so that subscribers who react to it already find the matching bank id.
    this.mapRegistrosAtuais.value = atuais
  }

  /** Puts a register on regions and loads what can be played first. Answers whether it plays there in the end. */
  trocarRegistro(
    registro: Registro,
    regioesDescarregar: readonly RegiaoRegistro[],
    regioesSetar: readonly RegiaoRegistro[],
    opcoes: OpcoesTroca = {},
  ): Promise<boolean> {
    return this.troca.trocar(registro, regioesDescarregar, regioesSetar, opcoes)
  }

  /**
   * Throws if the default isn't in the map. The constructor adds only the built-in registers; the
   * bass defaults have to be added with `addReg` before they are asked for.
   */
  getRegistroDefault(regiao: RegiaoRegistro): Registro {
    const id = this.getIdRegistroDefault(regiao)
    const registro = this.mapRegistros.peek().get(id)
    if (!registro) throw new Error(`There is no register ${id}`)
    return registro
  }

  private getIdRegistroDefault(regiao: RegiaoRegistro): string {
    if (regiao === 'BAIXOS_NOTAS' || regiao === 'BAIXOS_ACORDES') return 'mastersbAcc1_stradella'
    if (regiao === 'BAIXOS_FREEBASS') return 'mastersbAcc1_crom_fb'
    return this.getTipoRegistroTecladoDefault(regiao)
  }

  getTipoRegistroTecladoDefault(regiao: RegiaoRegistro): string {
    return RegiaoRegistro.isCamada(regiao) ? 'fantasia_pad_1' : 'grand_piano_1'
  }

  salvarUltimoRegistroUsadoRegiao(registro: Registro, regiao: RegiaoRegistro): void {
    // Not awaited, and nothing is stored while the preferences aren't there. The key must match
    // the one in `getUltimoRegistroSalvoPrefs`.
    void GerenciadorPreferences.prefs?.setString(`KEY_PREF_ULT_REG_${regiao}`, registro.id)
  }

  getUltimoRegistroSalvoPrefs(regiao: RegiaoRegistro): string | null {
    return GerenciadorPreferences.prefs?.getString(`KEY_PREF_ULT_REG_${regiao}`) ?? null
  }

  getRegioesAtuaisAtribuidasAoRegistro(idRegistro: string): RegiaoRegistro[] {
    // Compares ids rather than objects, because `addReg` can put a new object under an id that is
    // already playing.
    return [...this.mapRegistrosAtuais.peek()].filter(([, r]) => r.id === idRegistro).map(([regiao]) => regiao)
  }

  /** A register of the same id is replaced. */
  addReg(id: string, bancoSom: BancoSom, isFreeBass: boolean, isRegistroExclusivoSanfona: boolean): void {
    const registro = new Registro({
      id,
      bancoSom,
      // Worked out at each call, from the folder of the bank's kind and the bank's own folder.
      getNomePasta: () => `${PASTA_TIPO_BANCO_SOM[bancoSom.tipoBancoSom]}/${bancoSom.getNomePastaSamples()}/`,
      isOrquestral: bancoSom.isOrquestral,
      isTeclado: !isFreeBass && bancoSom.tipoBancoSom === 'CROMATICO',
      // Goes by the bank's id, which need not equal the id of the register.
      isPreInstalado: () => SoundBank.isRegistroPreInstalado(bancoSom.id),
      tempoUso: new TempoUsoHelper(`REGISTRO_${bancoSom.id}`),
      isFreeBass,
      isRegistroExclusivoSanfona,
    })
    // Copies the map before adding, since changing the old one in place would go unnoticed by
    // subscribers.
    this.mapRegistros.value = new Map(this.mapRegistros.peek()).set(id, registro)
  }

  /** Its samples come with the app. */
  static isRegistroPreInstalado(idBanco: string): boolean {
    return REGISTROS_EMBUTIDOS.some(r => r.id === idBanco)
  }

  private preencherRegistrosPredefinidos(): void {
    // The place in the list also supplies date and download count: 1, 2 and 3.
    for (const [i, { id, cat, nomes }] of REGISTROS_EMBUTIDOS.entries()) {
      const [EN, PT, ES] = nomes
      const banco = new BancoSom({
        id,
        mapNomes: new Map([
          ['EN', EN],
          ['PT', PT],
          ['ES', ES],
        ]),
        corRepresentativa: 0xffffffff,
        idThumb: CategoriaInstrumentoBancoSom.getThumbDefault(cat),
        date: i + 1,
        numDownloads: i + 1,
        tipoBancoSom: 'CROMATICO',
        cat,
        isGlobal: true,
      })
      this.addReg(id, banco, false, false)
    }
  }

  private separarRegistros(): void {
    const ordem = CategoriaInstrumentoBancoSom.values
    // Sorts a fresh array by category. The sort is stable, so registers of one category keep the
    // order in which they were added.
    const todos = [...this.mapRegistros.peek().values()].sort((a, b) => ordem.indexOf(a.bancoSom.cat) - ordem.indexOf(b.bancoSom.cat))
    const escolher = (isTeclado: boolean, isOrquestral: boolean) =>
      todos.filter(r => r.isTeclado === isTeclado && r.isOrquestral === isOrquestral)
    this.registrosTeclado = escolher(true, false)
    this.registrosTecladoOrquestrais = escolher(true, true)
    this.registrosBaixos = escolher(false, false)
    this.registrosBaixosOrquestrais = escolher(false, true)
  }

  addModelFromBanco(catalogo: BancoModelFirestore): void {
    this.adicionarBancoDeSonsFromBanco(catalogo)
  }

  /** Replaces what an earlier catalogue brought. A register that plays somewhere stays, or its region would lose it. */
  adicionarBancoDeSonsFromBanco(catalogo: BancoModelFirestore): void {
    // Taken before the map is replaced; these ids are spared below.
    const emUso = new Set([...this.mapRegistrosAtuais.peek().values()].map(r => r.id))
    const ficam = [...this.mapRegistros.peek()].filter(
      ([id, r]) => SoundBank.isRegistroPreInstalado(r.bancoSom.id) || r.isRegistroExclusivoSanfona || emUso.has(id),
    )
    // Subscribers see only the finished map, not the shortened one or each single addition.
    batch(() => {
      this.mapRegistros.value = new Map(ficam)
      // What stayed wins over the catalogue's entry of the same id, so a playing register isn't
      // swapped for a new object.
      for (const [id, item] of catalogo.mapObjetos)
        if (item instanceof BancoSom && !this.mapRegistros.peek().has(id)) this.addReg(id, item, false, false)
    })
  }

  *getModelsFirestore(): Iterable<ModelFirestore> {
    // Since the map is replaced and not changed, an update in the middle of the iteration doesn't
    // disturb it.
    for (const registro of this.mapRegistros.peek().values()) yield registro.bancoSom
  }

  async dispose(): Promise<void> {
    // The banks go first, while the sampler that has to unload them still exists.
    await this.descarregarSamples([...this.mapIdsSoundBank.values()])
    await this.soundPlayerVK.dispose()
  }
}
