export interface Servidor {
  readonly url: string
  fechar(): Promise<void>
}

export interface OpcoesServidor {
  porta?: number
  maquina?: string
  /** May make a missing file; answers whether it did. */
  aoFaltar?: (endereco: string) => Promise<boolean>
}

export function servir(pastas: readonly string[], opcoes?: OpcoesServidor): Promise<Servidor>
