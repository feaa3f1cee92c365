import { signal } from '@preact/signals'
import type { Parar } from '../foundation/unidades'

/** A MIDI instrument that is plugged in. */
export interface DispositivoMidi {
  readonly id: string
  readonly name: string
}

/** Whether the browser lets us hear MIDI instruments: nobody asked yet, it does, the player refused, or it can't. */
export type AcessoMidi = 'NAO_PEDIDO' | 'LIBERADO' | 'NEGADO' | 'SEM_SUPORTE'

/** A device has come or gone. What merely opens or closes a port is no such news. */
export type OuvinteMidi = (mudanca: 'deviceFound' | 'deviceLost', device: DispositivoMidi) => void

export type Navegador = Partial<Pick<Navigator, 'requestMIDIAccess' | 'permissions'>>

/** The MIDI inputs that the browser offers: who is there, who comes and goes, and what they send. */
export class PortasMidi {
  readonly vnAcesso = signal<AcessoMidi>('NAO_PEDIDO')
  readonly vnDevices = signal<readonly DispositivoMidi[]>([])
  private readonly ouvintes = new Set<OuvinteMidi>()
  private acesso: MIDIAccess | null = null
  private pedido: Promise<boolean> | null = null
  /** How many listen at each input: only the last one closes it. */
  private readonly abertas = new Map<string, number>()

  constructor(private readonly navegador: Navegador = navigator) {}

  acompanhar(ouvinte: OuvinteMidi): Parar {
    this.ouvintes.add(ouvinte)
    return () => this.ouvintes.delete(ouvinte)
  }

  /** Asks the player, so it belongs to a tap. Answers whether the inputs can be heard. */
  pedirAcesso(): Promise<boolean> {
    if (this.acesso) return Promise.resolve(true)
    this.pedido ??= this.pedir().finally(() => {
      this.pedido = null
    })
    return this.pedido
  }

  /** Takes up what the player allowed on an earlier day. Never asks anything. */
  async retomarAcesso(): Promise<boolean> {
    if (this.acesso) return true
    try {
      const permissao = await this.navegador.permissions?.query({ name: 'midi' as PermissionName })
      return permissao?.state === 'granted' && (await this.pedirAcesso())
    } catch {
      // A browser that can't tell would have to ask.
      return false
    }
  }

  private async pedir(): Promise<boolean> {
    if (!this.navegador.requestMIDIAccess) {
      this.vnAcesso.value = 'SEM_SUPORTE'
      return false
    }
    try {
      this.acesso = await this.navegador.requestMIDIAccess()
    } catch (erro) {
      const isNegado = erro instanceof DOMException && (erro.name === 'NotAllowedError' || erro.name === 'SecurityError')
      this.vnAcesso.value = isNegado ? 'NEGADO' : 'SEM_SUPORTE'
      return false
    }
    this.vnDevices.value = this.lerDevices()
    this.vnAcesso.value = 'LIBERADO'
    this.acesso.addEventListener('statechange', this.aoMudar)
    return true
  }

  private lerDevices(): DispositivoMidi[] {
    const portas = [...(this.acesso?.inputs.values() ?? [])]
    return portas.filter(p => p.state === 'connected').map(p => ({ id: p.id, name: p.name?.trim() || 'MIDI' }))
  }

  private readonly aoMudar = (): void => {
    const antes = this.vnDevices.peek()
    const agora = this.lerDevices()
    const faltaEm = (lista: readonly DispositivoMidi[]) => (device: DispositivoMidi) => !lista.some(d => d.id === device.id)
    const perdidos = antes.filter(faltaEm(agora))
    const achados = agora.filter(faltaEm(antes))
    if (perdidos.length + achados.length === 0) return
    this.vnDevices.value = agora
    for (const ouvinte of [...this.ouvintes]) {
      for (const device of perdidos) ouvinte('deviceLost', device)
      for (const device of achados) ouvinte('deviceFound', device)
    }
  }

  /** Opens one input. Each packet holds one whole message. Rejects when the device is gone or another program keeps it. */
  async abrir({ id, name }: DispositivoMidi, receber: (dados: Uint8Array) => void): Promise<Parar> {
    const porta = this.acesso?.inputs.get(id)
    if (!porta) throw new Error(`The MIDI device ${name} is not there`)
    const ouvir = ({ data }: MIDIMessageEvent) => data && receber(data)
    const contar = (mais: number) => {
      const quantos = (this.abertas.get(id) ?? 0) + mais
      this.abertas.set(id, quantos)
      return quantos
    }
    contar(1)
    try {
      await porta.open()
    } catch (erro) {
      contar(-1)
      throw erro
    }
    porta.addEventListener('midimessage', ouvir)
    return () => {
      porta.removeEventListener('midimessage', ouvir)
      if (contar(-1) === 0) porta.close().catch(erro => console.warn(`The MIDI device ${name} did not close`, erro))
    }
  }

  dispose(): void {
    this.acesso?.removeEventListener('statechange', this.aoMudar)
    this.acesso = null
    this.ouvintes.clear()
    this.vnDevices.value = []
    this.vnAcesso.value = 'NAO_PEDIDO'
  }
}
