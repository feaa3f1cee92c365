import { ArquivoSom } from './ArquivoSom'

const CHAVE = 'rascunho_gravacao'

/**
 * The last performance until it has a name, or until the player doesn't want it. A page may vanish the moment it is hidden,
 * and only this store is written before that.
 */
export class RascunhoGravacao {
  constructor(private readonly caixa: Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> = localStorage) {}

  guardar(arquivo: ArquivoSom): void {
    try {
      this.caixa.setItem(CHAVE, JSON.stringify(arquivo.toJson()))
    } catch (erro) {
      this.apagar()
      console.warn('The performance is too long for a draft', erro)
    }
  }

  /** Null when there is none that can be read. */
  ler(): ArquivoSom | null {
    try {
      const texto = this.caixa.getItem(CHAVE)
      return texto === null ? null : ArquivoSom.fromJson(JSON.parse(texto))
    } catch (erro) {
      console.warn('The draft of a recording is damaged', erro)
      this.apagar()
      return null
    }
  }

  apagar(): void {
    this.caixa.removeItem(CHAVE)
  }
}
