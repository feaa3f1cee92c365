import { type Signal, signal } from '@preact/signals'
import { Preference } from '../foundation/Preference'
import type { Parar } from '../foundation/unidades'
import type { DispositivoMidi, PortasMidi } from '../platform/PortasMidi'
import { AjustesDispositivosMidi } from './AjustesDispositivosMidi'
import { LuzesMidi } from './LuzesMidi'
import { ReprodutorSonsListenerMidiDevice, type ServicosListenerMidi } from './ReprodutorSonsListenerMidiDevice'

export const CANAL_OMNI = -1
const CANAL_BAIXOS = 1
const CANAL_ACORDES = 2

/** Told after each connect and disconnect. */
export type OuvinteConexao = (device: DispositivoMidi, isConectado: boolean) => void

export interface ServicosMidi extends Pick<ServicosListenerMidi, 'getTeclado' | 'setPedalIsAtivo' | 'isSomLigado' | 'aoTocarSemSom'> {
  readonly portas: PortasMidi
  /** Opens the MIDI dialog, or its small form. While it shows, nothing happens. */
  exibirDialog(opcoes: { isIniciarEmModoBubble: boolean }): void
  fecharDialog(): void
  isExibindoDialog(): boolean
  avisarConectado(): void
  avisarFalha(device: DispositivoMidi, erro: unknown): void
}

/** MIDI instruments that play ours: which are plugged in, which are connected, and what each was set to. */
export class GerenciadorMidi {
  readonly vnDevicesConectados: Signal<ReadonlyMap<string, DispositivoMidi>> = signal(new Map())
  /** Channel of the keyboard, 0 to 15, or `CANAL_OMNI`. It holds until the app is closed. */
  readonly vnCanalTeclado = signal(CANAL_OMNI)
  readonly vnCanalBaixos = signal(CANAL_BAIXOS)
  readonly vnCanalAcordes = signal(CANAL_ACORDES)
  readonly isConectarAuto = new Preference('KEY_CONETAR_DISPOSITIVOS_MIDI_AUTOMATICAMENTE', true)
  readonly exibirJanelaMidiAoConectar = new Preference('KEY_EXIBIR_JANELA_POPUP_MIDI_AO_CONECTAR', true)
  readonly volumeControladoPorMidi = new Preference('KEY_PREF_VOLUME_CONTROLADO_POR_MIDI', true)
  readonly ajustes = new AjustesDispositivosMidi()
  readonly luzes = new LuzesMidi()
  readonly listenersConexao = new Set<OuvinteConexao>()
  readonly listenerMidiDevice: ReprodutorSonsListenerMidiDevice

  private isVolumeControladoPorMidi = this.volumeControladoPorMidi.load()
  /** By device: what ends its connection; null while the port is still being opened. */
  private readonly ligacoes = new Map<string, { encerrar: Parar | null }>()
  private pararDeAcompanhar: Parar | null = null

  constructor(private readonly servicos: ServicosMidi) {
    const { getTeclado, setPedalIsAtivo, isSomLigado, aoTocarSemSom } = servicos
    this.listenerMidiDevice = new ReprodutorSonsListenerMidiDevice({
      getTeclado,
      setPedalIsAtivo,
      isSomLigado,
      aoTocarSemSom,
      getCanais: () => ({
        teclado: this.vnCanalTeclado.peek(),
        segundoTeclado: [this.vnCanalBaixos.peek(), this.vnCanalAcordes.peek()],
      }),
      getTransposicaoOitava: nome => this.ajustes.transposicao.get(nome),
      getMinVelocity: nome => this.ajustes.minVelocity.get(nome),
      isVolumeControladoPorMidi: () => this.isVolumeControladoPorMidi,
    })
  }

  get portas(): PortasMidi {
    return this.servicos.portas
  }

  /** From here on devices that are plugged in or pulled out are noticed. */
  iniciarListenMidiDevices(): void {
    this.pararDeAcompanhar ??= this.portas.acompanhar((mudanca, device) => {
      if (mudanca === 'deviceFound') void this.aoAchar(device)
      else this.aoPerder(device)
    })
  }

  /** The devices that are plugged in; null while the browser doesn't tell. Never asks the player. */
  async getDevices(): Promise<readonly DispositivoMidi[] | null> {
    return (await this.portas.retomarAcesso()) ? this.portas.vnDevices.peek() : null
  }

  /** The player opens the MIDI dialog: now the browser may ask for permission. */
  async pedirAcesso(): Promise<void> {
    if (this.portas.vnAcesso.peek() === 'LIBERADO') return
    if ((await this.portas.pedirAcesso()) && this.isConectarAuto.load()) await this.tentarConectarTodosOsDispositivosMidiPlugados(false)
  }

  isConectado({ id }: DispositivoMidi): boolean {
    return this.vnDevicesConectados.value.has(id)
  }

  /** With a device connected the instrument goes on sounding in the background. */
  get temDeviceConectado(): boolean {
    return this.vnDevicesConectados.peek().size > 0
  }

  /** Answers whether the device plays. A disconnect that comes meanwhile wins. */
  async conectarDevice(device: DispositivoMidi, { salvarNasPrefsSeSucesso = true } = {}): Promise<boolean> {
    if (this.ligacoes.has(device.id)) return this.isConectado(device)
    const ligacao: { encerrar: Parar | null } = { encerrar: null }
    this.ligacoes.set(device.id, ligacao)
    const teclado = this.servicos.getTeclado()
    // Its keys reach further than the screen does.
    for (const t of [teclado, teclado?.vnTecladoSecundario.peek()]) t?.carregarTodosBotoes({ ordenamentoEmPontoFocal: true })
    try {
      const encerrar = await this.portas.abrir(device, dados => this.analisarMidiPacket(device, dados))
      if (this.ligacoes.get(device.id) !== ligacao) {
        encerrar()
        return false
      }
      ligacao.encerrar = encerrar
    } catch (erro) {
      if (this.ligacoes.get(device.id) !== ligacao) return false
      this.ligacoes.delete(device.id)
      this.servicos.avisarFalha(device, erro)
      return false
    }
    this.vnDevicesConectados.value = new Map(this.vnDevicesConectados.peek()).set(device.id, device)
    if (salvarNasPrefsSeSucesso) this.ajustes.lembrarConexao(device.name)
    this.avisarConexao(device, true)
    return true
  }

  /** Ends one device's connection, or all of them. The others play on. */
  desconectar(device: DispositivoMidi | null): void {
    if (!device) {
      for (const conectado of [...this.vnDevicesConectados.peek().values()]) this.desconectar(conectado)
      this.ligacoes.clear()
      return
    }
    const ligacao = this.ligacoes.get(device.id)
    if (!ligacao) return
    this.ligacoes.delete(device.id)
    ligacao.encerrar?.()
    this.listenerMidiDevice.soltarDevice(device)
    this.luzes.apagar(device.id)
    const conectados = new Map(this.vnDevicesConectados.peek())
    if (!conectados.delete(device.id)) return
    this.vnDevicesConectados.value = conectados
    this.avisarConexao(device, false)
  }

  /** Connects what was connected on an earlier day. Answers whether any device is connected then. */
  async tentarConectarTodosOsDispositivosMidiPlugados(avisar: boolean): Promise<boolean> {
    for (const device of (await this.getDevices()) ?? [])
      if (this.ajustes.jaConectou(device.name)) await this.conectarDevice(device, { salvarNasPrefsSeSucesso: false })
    if (this.temDeviceConectado && avisar) this.anunciar()
    return this.temDeviceConectado
  }

  setTransposicaoOitavaDevice(device: DispositivoMidi, oitavas: number, salvar: boolean): void {
    this.listenerMidiDevice.soltarDevice(device)
    this.ajustes.transposicao.set(device.name, oitavas, salvar)
  }

  /** A held note's release would come on a road that no longer leads to its key. */
  setCanalTeclado(canal: number): void {
    if (canal === this.vnCanalTeclado.peek()) return
    this.listenerMidiDevice.pararTodosEventosAtivos()
    this.vnCanalTeclado.value = canal
  }

  setVolumeControladoPorMidi(isControlado: boolean): void {
    this.isVolumeControladoPorMidi = isControlado
    void this.volumeControladoPorMidi.save(isControlado)
  }

  restaurarPadroes(device: DispositivoMidi): void {
    this.setCanalTeclado(CANAL_OMNI)
    this.vnCanalBaixos.value = CANAL_BAIXOS
    this.vnCanalAcordes.value = CANAL_ACORDES
    this.ajustes.minVelocity.set(device.name, 0, true)
  }

  dispose(): void {
    this.pararDeAcompanhar?.()
    this.pararDeAcompanhar = null
    this.desconectar(null)
    this.listenersConexao.clear()
    this.portas.dispose()
  }

  private async aoAchar(device: DispositivoMidi): Promise<void> {
    const abrir = this.exibirJanelaMidiAoConectar.load() && !this.servicos.isExibindoDialog()
    if (abrir) this.servicos.exibirDialog({ isIniciarEmModoBubble: false })
    if (!this.isConectarAuto.load() || !this.ajustes.jaConectou(device.name)) return
    const isConectado = await this.conectarDevice(device, { salvarNasPrefsSeSucesso: false })
    if (isConectado && !abrir) this.anunciar()
  }

  private aoPerder(device: DispositivoMidi): void {
    const estava = this.vnDevicesConectados.peek().has(device.id)
    this.desconectar(device)
    if (estava && !this.temDeviceConectado) this.servicos.fecharDialog()
  }

  private anunciar(): void {
    this.servicos.avisarConectado()
    if (!this.servicos.isExibindoDialog()) this.servicos.exibirDialog({ isIniciarEmModoBubble: true })
  }

  private avisarConexao(device: DispositivoMidi, isConectado: boolean): void {
    for (const ouvinte of [...this.listenersConexao]) ouvinte(device, isConectado)
  }

  /** Notes and controllers; everything else that devices send has no part here. */
  private analisarMidiPacket(device: DispositivoMidi, [status = 0, dado1 = 0, dado2 = 0]: Uint8Array): void {
    const canal = status & 0x0f
    const tipo = status >> 4
    const { listenerMidiDevice: ouvinte } = this
    if (tipo === 0x9 && dado2 > 0) ouvinte.onMidiNoteOn(device, canal, dado1, dado2)
    else if (tipo === 0x8 || tipo === 0x9) ouvinte.onMidiNoteOff(device, canal, dado1)
    else if (tipo === 0xb) ouvinte.onControlChange(device, canal, dado1, dado2)
    else return
    this.luzes.piscar(device.id)
  }
}
