import type { Milissegundos } from '../../foundation/unidades'
import type { QualTeclado } from './mensagens'

/** One rising note. It is made once and used again and again. */
export class NotaSubindo {
  /** 0 while it is free. */
  id = 0
  qual: QualTeclado = 0
  indice = 0
  inicio: Milissegundos = 0
  /** When the key was let go; infinite while it is held. */
  fim: Milissegundos = Number.POSITIVE_INFINITY
  /** Pixels a millisecond. A note keeps the speed that it was launched with. */
  velocidade = 0

  get isLivre(): boolean {
    return this.id === 0
  }

  /** How far its head has come. */
  getSubida(agora: Milissegundos): number {
    return Math.max(0, agora - this.inicio) * this.velocidade
  }

  /** How far the end of its tail has come; it stays on the key while that is held. */
  getSubidaCauda(agora: Milissegundos): number {
    return Math.max(0, agora - this.fim) * this.velocidade
  }
}

/** A fixed number of notes, so that a storm of keys costs no more than a weak device can draw. */
export class NotasSubindo {
  notas: readonly NotaSubindo[] = []

  dimensionar(quantas: number): void {
    if (quantas !== this.notas.length) this.notas = Array.from({ length: quantas }, () => new NotaSubindo())
  }

  /** False when every note is in use: then nothing rises. */
  lancar(id: number, qual: QualTeclado, indice: number, inicio: Milissegundos, velocidade: number): boolean {
    const nota = this.notas.find(n => n.isLivre)
    if (!nota) return false
    nota.id = id
    nota.qual = qual
    nota.indice = indice
    nota.inicio = inicio
    nota.fim = Number.POSITIVE_INFINITY
    nota.velocidade = velocidade
    return true
  }

  /** A note that was used again meanwhile has another id and stays as it is. */
  soltar(id: number, fim: Milissegundos): void {
    const nota = this.notas.find(n => n.id === id)
    if (nota) nota.fim = Math.max(nota.inicio, fim)
  }

  /** Frees what has left the stage. True while any note is in use. */
  recolher(agora: Milissegundos, percurso: number): boolean {
    let isAtiva = false
    for (const nota of this.notas) {
      if (nota.isLivre) continue
      if (nota.getSubidaCauda(agora) > percurso) nota.id = 0
      else isAtiva = true
    }
    return isAtiva
  }

  limpar(): void {
    for (const nota of this.notas) nota.id = 0
  }
}
