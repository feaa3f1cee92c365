import { MotorPalco } from './MotorPalco'
import type { MensagemPalco } from './mensagens'

/** Draws the stage beside the page, so that no picture ever holds up a key. The first message brings the canvas. */
let motor: MotorPalco | null = null

self.addEventListener('message', ({ data }: MessageEvent<MensagemPalco | { readonly tipo: 'tela'; readonly tela: OffscreenCanvas }>) => {
  if (data.tipo !== 'tela') motor?.receber(data)
  else {
    const ctx = data.tela.getContext('2d')
    if (ctx) motor = new MotorPalco(ctx)
  }
})
