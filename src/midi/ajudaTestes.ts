/**
 * Plays a browser with MIDI sockets that a test plugs devices into. Only tests use it.
 * It needs nothing from outside, so that a journey can hand its text to a real page.
 */
export function criarMidiDeTeste() {
  class Porta extends EventTarget {
    readonly type = 'input'
    state = 'connected'
    connection = 'closed'
    /** Another program holds the device. */
    isOcupada = false
    /** Opening waits until this is settled. */
    espera: Promise<void> = Promise.resolve()

    constructor(
      readonly id: string,
      readonly name: string,
    ) {
      super()
    }
    async open() {
      await this.espera
      if (this.isOcupada) throw new DOMException('in use', 'InvalidAccessError')
      this.connection = 'open'
    }
    async close() {
      this.connection = 'closed'
    }
    /** A closed port is silent. */
    enviar(...dados: number[]) {
      if (this.connection === 'open') this.dispatchEvent(Object.assign(new Event('midimessage'), { data: new Uint8Array(dados) }))
    }
  }

  const inputs = new Map<string, Porta>()
  const acesso = Object.assign(new EventTarget(), { inputs, outputs: new Map(), sysexEnabled: false })
  const web = {
    inputs,
    permissao: 'granted' as 'granted' | 'prompt' | 'denied',
    perguntas: 0,
    async requestMIDIAccess(): Promise<MIDIAccess> {
      if (web.permissao === 'denied') throw new DOMException('no', 'NotAllowedError')
      if (web.permissao === 'prompt') web.perguntas++
      web.permissao = 'granted'
      return acesso as unknown as MIDIAccess
    },
    /** Browsers also tell when a port merely opens or closes. */
    mudou: () => acesso.dispatchEvent(new Event('statechange')),
    plugar(nome: string): Porta {
      const porta = new Porta(nome, nome)
      inputs.set(nome, porta)
      web.mudou()
      return porta
    },
    tirar(nome: string): void {
      Object.assign(inputs.get(nome) ?? {}, { state: 'disconnected', connection: 'pending' })
      inputs.delete(nome)
      web.mudou()
    },
  }
  return web
}
