import { signal } from '@preact/signals'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { limitar } from '../foundation/limitar'

/** Names are unlimited, keys of settings should be short. */
export function hashNome(nome: string): number {
  let hash = 0
  for (let i = 0; i < nome.length; i++) hash = (Math.imul(hash, 31) + nome.charCodeAt(i)) | 0
  return hash & 0x7fffffff
}

const keyTransposicao = (nome: string) => `KEY_PREF_JA_TRANSPOSICAO_MIDI_DEVICE_${hashNome(nome)}`
const keyMinVelocity = (nome: string) => `KEY_PREF_CONF_MIDI_MIN_VELOCITY_TECLADO_${hashNome(nome)}`
const keyJaConectou = (nome: string) => `KEY_PREF_JA_CONECTOU_EM_${hashNome(nome)}`

/** A number that each device has for itself. */
class AjusteDispositivo {
  private readonly valores = signal<ReadonlyMap<string, number>>(new Map())

  constructor(
    private readonly key: (nome: string) => string,
    private readonly min: number,
    private readonly max: number,
  ) {}

  get(nome: string): number {
    return this.valores.value.get(nome) ?? limitar(GerenciadorPreferences.prefs?.getInt(this.key(nome)) ?? 0, this.min, this.max)
  }

  set(nome: string, valor: number, salvar: boolean): void {
    const novo = limitar(valor, this.min, this.max)
    this.valores.value = new Map(this.valores.peek()).set(nome, novo)
    if (salvar) void GerenciadorPreferences.prefs?.setInt(this.key(nome), novo)
  }
}

/** What the player set for each MIDI device. Devices are known by their names, which outlive a change of socket. */
export class AjustesDispositivosMidi {
  /** Octaves up or down. */
  readonly transposicao = new AjusteDispositivo(keyTransposicao, -5, 5)
  /** Softer notes play as hard as this. */
  readonly minVelocity = new AjusteDispositivo(keyMinVelocity, 0, 127)

  /** The player has connected it before, so it may connect by itself. */
  jaConectou(nome: string): boolean {
    return GerenciadorPreferences.prefs?.getBool(keyJaConectou(nome)) ?? false
  }

  lembrarConexao(nome: string): void {
    void GerenciadorPreferences.prefs?.setBool(keyJaConectou(nome), true)
  }
}
