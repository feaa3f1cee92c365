import type { ReadonlySignal } from '@preact/signals'

/** A looper as the mixer sees it. */
export interface LooperDoMixer {
  readonly vnIsExecutando: ReadonlySignal<boolean>
  readonly vnVolume: ReadonlySignal<number>
  readonly vnPan: ReadonlySignal<number>
}

interface VolumeDeRitmo {
  setVolume(volume: number, opcoes: { pan: number; salvarPrefs: boolean }): void
}

/** Rhythm loops or metronome: volume, pan, and a way to be heard while a fader moves. */
export interface RitmoDoMixer extends VolumeDeRitmo {
  readonly looper: LooperDoMixer
  tocarExemplo(isTocar: boolean): void
}

export interface MetronomoDoMixer extends VolumeDeRitmo {
  readonly looperMetronomo: LooperDoMixer
  iniciarMetronomo(isIniciar: boolean): unknown
}

export interface LoopsDoMixer<L> extends VolumeDeRitmo {
  readonly looperRitmos: LooperDoMixer
  readonly vnMapLoops: ReadonlySignal<ReadonlyMap<string, L>>
  loopAtual: L
  iniciarLoop(isIniciar: boolean, forcarSomenteParar: boolean, opcoes: { forcarIgnorarIniciarJuntos: boolean }): unknown
}

export function ritmoDoMetronomo(metronomo: MetronomoDoMixer): RitmoDoMixer {
  return {
    looper: metronomo.looperMetronomo,
    setVolume: (volume, opcoes) => metronomo.setVolume(volume, opcoes),
    tocarExemplo: isTocar => void metronomo.iniciarMetronomo(isTocar),
  }
}

/** The example is the built-in loop, which is always there. Afterwards the player's own choice is back. */
export function ritmoDosLoops<L>(loops: LoopsDoMixer<L>, idLoopExemplo: string): RitmoDoMixer {
  const opcoes = { forcarIgnorarIniciarJuntos: true }
  let escolhido: L | null = null
  return {
    looper: loops.looperRitmos,
    setVolume: (volume, o) => loops.setVolume(volume, o),
    tocarExemplo(isTocar) {
      if (isTocar) {
        const exemplo = loops.vnMapLoops.peek().get(idLoopExemplo)
        escolhido = loops.loopAtual
        if (exemplo !== undefined) loops.loopAtual = exemplo
        loops.iniciarLoop(true, false, opcoes)
        return
      }
      loops.iniciarLoop(false, false, opcoes)
      if (escolhido !== null) loops.loopAtual = escolhido
      escolhido = null
    },
  }
}
