import type { Parar } from '../../foundation/unidades'
import { MotorPalco } from './MotorPalco'
import type { MensagemPalco } from './mensagens'

export interface Palco {
  enviar(mensagem: MensagemPalco): void
  fechar: Parar
}

/** Gives a canvas to a worker of its own; a browser that can't do that draws in the page. A canvas can be opened once. */
export function abrirPalco(canvas: HTMLCanvasElement): Palco {
  if (typeof Worker === 'undefined' || !('transferControlToOffscreen' in canvas)) {
    const ctx = canvas.getContext('2d')
    if (!ctx) return { enviar: () => {}, fechar: () => {} }
    const motor = new MotorPalco(ctx)
    return { enviar: motor.receber, fechar: () => motor.dispose() }
  }
  const trabalhador = new Worker(new URL('./trabalhadorPalco.ts', import.meta.url), { type: 'module' })
  trabalhador.addEventListener('error', erro => console.error('The stage stopped drawing', erro.message))
  const tela = canvas.transferControlToOffscreen()
  trabalhador.postMessage({ tipo: 'tela', tela }, [tela])
  return { enviar: mensagem => trabalhador.postMessage(mensagem), fechar: () => trabalhador.terminate() }
}
