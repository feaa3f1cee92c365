import { effect, signal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { cacheImagens } from '../foundation/MeuCustomImageCache'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { BgTecladoLadoSkin } from './BgTecladoLadoSkin'
import { LadoTecladoTipoTextura } from './formas/LadoTecladoTipoTextura'
import { LARGURA_SOMBRA_LADO, pintarLadoTeclado, pintarSombraLado } from './pintarLadoTeclado'

const DENSIDADE_MAX = 3

/** One of the walls beside the keys. A theme gives it a skin; the layout tells it where the keys begin. */
export class TecladoBgBordaLadoState {
  private readonly vnSkin = signal(new BgTecladoLadoSkin({ tipoForma: LadoTecladoTipoTextura.LATERAL_PIANO_1 }))
  private readonly vnY = signal(0)
  readonly vnVisivel = signal(true)
  /** The plate beside it reaches from edge to edge. */
  readonly vnIsPlateFullWidth = signal(false)

  constructor(readonly isEsq: boolean) {}

  get skin(): BgTecladoLadoSkin {
    return this.vnSkin.value
  }
  set skin(skin: BgTecladoLadoSkin) {
    this.vnSkin.value = skin
  }
  setVisible(visivel: boolean): void {
    this.vnVisivel.value = visivel
  }
  /** Top of the keys. A wall of full height begins at the screen's upper edge instead. */
  setY(y: number): void {
    this.vnY.value = y
  }
  get topoTeclas(): number {
    return this.vnY.value
  }
  get topo(): number {
    return this.skin.tipoForma.isUsarFullAltura ? 0 : this.topoTeclas
  }
  get largura(): number {
    return this.skin.calcLarguraFromMap(false)[0]
  }
}

/** Lies over the ends of the keyboard and takes no touches. */
export function TecladoBgBordaLadoWidget({ state }: { state: TecladoBgBordaLadoState }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  useLayoutEffect(
    () =>
      effect(() => {
        if (canvas.current) pintar(canvas.current, state)
      }),
    [state],
  )
  return <canvas ref={canvas} style={{ position: 'absolute', bottom: 0, [state.isEsq ? 'left' : 'right']: 0, pointerEvents: 'none' }} />
}

function pintar(canvas: HTMLCanvasElement, state: TecladoBgBordaLadoState): void {
  void cacheImagens.vnChegadas.value
  const { altura: alturaTela } = vnTamanhoTela.value
  const { isEsq, skin, topo, largura, topoTeclas } = state
  const altura = alturaTela - topo
  canvas.hidden = !state.vnVisivel.value || altura <= 0
  const ctx = canvas.getContext('2d')
  if (canvas.hidden || !ctx) return
  const densidade = Math.min(devicePixelRatio || 1, DENSIDADE_MAX)
  const total = largura + LARGURA_SOMBRA_LADO
  canvas.width = Math.ceil(total * densidade)
  canvas.height = Math.ceil(altura * densidade)
  canvas.style.width = `${total}px`
  canvas.style.height = `${altura}px`
  ctx.scale(densidade, densidade)
  ctx.save()
  ctx.translate(isEsq ? largura - 1 : 1, topoTeclas - topo)
  pintarSombraLado(ctx, alturaTela - topoTeclas, isEsq)
  ctx.restore()
  ctx.translate(isEsq ? 0 : LARGURA_SOMBRA_LADO, 0)
  pintarLadoTeclado(ctx, skin, largura, altura, { isEsq, alturaTela, isPlateFullWidth: state.vnIsPlateFullWidth.value })
}
