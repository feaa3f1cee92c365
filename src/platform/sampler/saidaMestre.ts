/** Peak level up to which the output is left exactly as it is. */
const JOELHO = 0.85
/** The table covers this many times full scale. */
const FAIXA = 8
const PONTOS = 16_385

const saidas = new WeakMap<BaseAudioContext, AudioNode>()
let curva: Float32Array<ArrayBuffer> | null = null

/**
 * Where every sampler instance of a context meets on its way out. Peaks beyond the knee are rounded off instead of clipped.
 * A compressor node would delay everything by 6 ms; a table doesn't delay at all.
 */
export function saidaMestre(ctx: BaseAudioContext): AudioNode {
  let entrada = saidas.get(ctx)
  if (!entrada) {
    const escala = new GainNode(ctx, { gain: 1 / FAIXA })
    const limitador = new WaveShaperNode(ctx, { curve: (curva ??= criarCurva()) })
    escala.connect(limitador).connect(ctx.destination)
    saidas.set(ctx, escala)
    entrada = escala
  }
  return entrada
}

function criarCurva(): Float32Array<ArrayBuffer> {
  const pontos = new Float32Array(PONTOS)
  const meio = (PONTOS - 1) / 2
  for (let i = 0; i < PONTOS; i++) {
    const x = ((i - meio) / meio) * FAIXA
    const nivel = Math.abs(x)
    const y = nivel <= JOELHO ? nivel : JOELHO + (1 - JOELHO) * Math.tanh((nivel - JOELHO) / (1 - JOELHO))
    pontos[i] = Math.sign(x) * y
  }
  return pontos
}
