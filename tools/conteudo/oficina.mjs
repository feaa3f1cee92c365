// Worker threads that share the builder's work: each takes the next task as soon as it is free.
import { availableParallelism } from 'node:os'
import { Worker } from 'node:worker_threads'

export class Oficina {
  #livres = []
  #fila = []
  #todos = []

  constructor(tamanho = availableParallelism()) {
    this.tamanho = tamanho
  }

  /** Calls `funcao` of the module `modulo` (a file beside this one) with `dados` on another core. */
  executar(modulo, funcao, dados) {
    return new Promise((resolver, rejeitar) => {
      this.#fila.push({ pedido: { modulo, funcao, dados }, resolver, rejeitar })
      this.#distribuir()
    })
  }

  #distribuir() {
    while (this.#fila.length) {
      const trabalhador = this.#livres.pop() ?? (this.#todos.length < this.tamanho ? this.#contratar() : undefined)
      if (!trabalhador) return
      const tarefa = this.#fila.shift()
      trabalhador.tarefa = tarefa
      trabalhador.thread.postMessage(tarefa.pedido)
    }
  }

  #contratar() {
    const trabalhador = { thread: new Worker(new URL('./trabalhador.mjs', import.meta.url)), tarefa: undefined }
    const terminar = entregar => {
      const { tarefa } = trabalhador
      trabalhador.tarefa = undefined
      if (tarefa) entregar(tarefa)
    }
    trabalhador.thread.on('message', ({ resultado, erro }) => {
      terminar(tarefa => (erro ? tarefa.rejeitar(new Error(erro)) : tarefa.resolver(resultado)))
      this.#livres.push(trabalhador)
      this.#distribuir()
    })
    trabalhador.thread.on('error', erro => {
      this.#todos = this.#todos.filter(outro => outro !== trabalhador)
      terminar(tarefa => tarefa.rejeitar(erro))
      this.#distribuir()
    })
    this.#todos.push(trabalhador)
    return trabalhador
  }

  async fechar() {
    await Promise.all(this.#todos.map(({ thread }) => thread.terminate()))
  }
}
