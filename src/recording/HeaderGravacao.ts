import { TIPOS_MODO_PLAY, type TipoModoPlay } from '../sound/TipoModoPlay'

/** What is known of a recording beside its events: name, and how the instrument stood when it began. */
export class HeaderGravacao {
  private dados: Record<string, unknown> | null = null

  constructor(
    /** The name of its file. */
    public nome = '',
    /** A JSON object as text. */
    readonly data = '',
    readonly versao = 1,
    readonly emod = false,
  ) {}

  static fromJson(json: unknown): HeaderGravacao {
    const { versao, nome, data, emod } = (json ?? {}) as Record<string, unknown>
    if (!Number.isSafeInteger(versao) || typeof data !== 'string') throw new TypeError('The recording has no header that can be read')
    return new HeaderGravacao(typeof nome === 'string' ? nome : '', data, versao as number, emod === true)
  }

  toJson(): Record<string, unknown> {
    const { versao, nome, data, emod } = this
    return { versao, nome, data, emod }
  }

  /** A header that can't be read leaves the instrument as it is; the notes play all the same. */
  getValueMapData(chave: string): unknown {
    this.dados ??= decodificar(this.data)
    return Object.hasOwn(this.dados, chave) ? this.dados[chave] : null
  }

  getBpmInicial(): number | null {
    const bpm = this.getValueMapData('bpmInicial')
    return typeof bpm === 'number' ? bpm : null
  }

  /** How loud a keyboard was when the recording began; null where nobody wrote it down. */
  getVolume(isTecladoSecundario: boolean): number | null {
    const volumes = this.getValueMapData('volumes')
    const volume = Array.isArray(volumes) ? volumes[isTecladoSecundario ? 1 : 0] : null
    return typeof volume === 'number' && volume > 0 ? volume : null
  }

  getModoPlay(): TipoModoPlay | null {
    const modo = this.getValueMapData('modoTeclado')
    return TIPOS_MODO_PLAY.find(m => m === modo) ?? null
  }
}

function decodificar(data: string): Record<string, unknown> {
  try {
    const dados: unknown = JSON.parse(data || '{}')
    return typeof dados === 'object' && dados !== null ? (dados as Record<string, unknown>) : {}
  } catch {
    return {}
  }
}
