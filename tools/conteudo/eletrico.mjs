// An electric piano from its mechanics: a hammer strikes a metal tine, whose tip swings before a magnetic pickup. The pickup hears
// wide swings unevenly, so the tone growls when struck and turns round as it dies away.
import { passaAltas, reamostrar, TAXA } from './onda.mjs'
import { frequenciaMidi } from './teclas.mjs'

const FINURA = 4 // the pickup's growl reaches far above the audible range: compute it there, then come down

/** Slow roll-off of the pickup's coil and the amplifier behind it. */
function amaciar(onda, frequencia) {
  const a = 1 - Math.exp((-2 * Math.PI * frequencia) / (TAXA * FINURA))
  let [y1, y2] = [0, 0]
  return onda.map(x => (y2 += a * ((y1 += a * (x - y1)) - y2)))
}

export function tocarEletrico({ midi, duracao }) {
  const f0 = frequenciaMidi(midi)
  const altura = (midi - 41) / 40 // 0 at the lowest key, 1 at the highest
  const n = Math.round((duracao + 0.01) * TAXA * FINURA)
  const passo = 1 / (TAXA * FINURA)
  const w = 2 * Math.PI * f0
  const amplitude = 0.8 - 0.3 * altura
  const centro = 0.34 // the tine doesn't point at the pickup's middle: that gives the octave in its tone
  const queda = 3.4 - 2.1 * altura // seconds until the swing has fallen to 1/e
  // The tine's own higher modes: the bell in the first moments.
  const sinos = [
    { razao: 6.27, nivel: 0.05 - 0.02 * altura, queda: 0.16 - 0.09 * altura },
    { razao: 17.55, nivel: 0.006, queda: 0.035 },
  ].filter(({ razao }) => f0 * razao < 14000)
  const fluxo = x => 1 / (1 + (x - centro) ** 2) ** 1.5
  const onda = new Float32Array(n)
  let anterior = fluxo(0)
  for (let i = 0; i < n; i++) {
    const t = i * passo
    const martelo = t < 0.0016 ? 0.5 - 0.5 * Math.cos((Math.PI * t) / 0.0016) : 1
    // The tone bar takes some of the first energy, so the note settles before it sings.
    const envelope = 0.78 * Math.exp(-t / queda) + 0.22 * Math.exp(-t / 0.22)
    let x = amplitude * envelope * Math.sin(w * t)
    for (const s of sinos) x += s.nivel * Math.exp(-t / s.queda) * Math.sin(w * s.razao * t)
    const agora = fluxo(x * martelo)
    onda[i] = (agora - anterior) / passo / w
    anterior = agora
  }
  return passaAltas(reamostrar(amaciar(onda, 4200), FINURA), 45)
}
