import type { Milissegundos, Segundos } from '../../foundation/unidades'

interface Sala {
  /** Time until the reverberation has fallen by 60 dB. */
  readonly rt60: Segundos
  /** Share of that time that the highest frequencies last. */
  readonly brilho: number
  /** Silence before the first reflection. */
  readonly atraso: Milissegundos
  /** Time over which the single reflections thicken into a tail. */
  readonly crescimento: Milissegundos
  /** Strength of the single early reflections. */
  readonly reflexoes: number
}

const sala = (rt60: number, brilho: number, atraso: number, crescimento: number, reflexoes: number): Sala => ({
  rt60,
  brilho,
  atraso,
  crescimento,
  reflexoes,
})

const SALAS: Readonly<Record<string, Sala>> = {
  smallRoom: sala(0.45, 0.45, 2, 8, 1),
  mediumRoom: sala(0.7, 0.42, 4, 12, 0.9),
  largeRoom: sala(1.05, 0.4, 7, 18, 0.8),
  mediumHall: sala(1.7, 0.38, 14, 35, 0.5),
  largeHall: sala(2.5, 0.34, 22, 55, 0.45),
  plate: sala(1.6, 0.7, 0, 2, 0),
  mediumChamber: sala(1.2, 0.5, 6, 14, 0.6),
  largeChamber: sala(1.75, 0.48, 9, 22, 0.55),
  cathedral: sala(4.6, 0.26, 30, 110, 0.3),
  largeRoom2: sala(1.2, 0.3, 9, 24, 0.9),
  mediumHall2: sala(1.9, 0.5, 18, 30, 0.4),
  mediumHall3: sala(2.1, 0.28, 12, 60, 0.6),
  largeHall2: sala(2.9, 0.45, 28, 70, 0.35),
}

const NUM_REFLEXOES = 9
/** Samples computed before the page gets its turn again. */
const FATIA = 24_000

const prontos = new Map<string, Promise<AudioBuffer>>()

/** The sound of a clap in the named room; an unknown name gives the medium hall. */
export function impulsoReverb(preset: string, sampleRate: number): Promise<AudioBuffer> {
  const nome = Object.hasOwn(SALAS, preset) ? preset : 'mediumHall'
  const chave = `${nome}_${sampleRate}`
  let impulso = prontos.get(chave)
  if (!impulso) {
    // Only the last room is kept: each one weighs up to 2 MB.
    prontos.clear()
    impulso = calcular(SALAS[nome] as Sala, sampleRate)
    prontos.set(chave, impulso)
  }
  return impulso
}

async function calcular({ rt60, brilho, atraso, crescimento, reflexoes }: Sala, sampleRate: number): Promise<AudioBuffer> {
  const comeco = Math.round((atraso / 1000) * sampleRate)
  const total = comeco + Math.round(rt60 * sampleRate)
  const buffer = new AudioBuffer({ numberOfChannels: 2, length: total, sampleRate })
  const subida = Math.max(1, (crescimento / 1000) * sampleRate)
  // −60 dB at the end of the reverberation time; the highs get there sooner.
  const queda = 10 ** (-3 / (rt60 * sampleRate))
  const quedaAgudos = 10 ** (-3 / (rt60 * brilho * sampleRate))
  const filtro = 1 - Math.exp((-2 * Math.PI * 1800) / sampleRate)
  for (const canal of [0, 1]) {
    const dados = buffer.getChannelData(canal)
    const acaso = sorteio(0x9e3779b9 ^ (canal * 0x85ebca6b))
    let graves = 0
    let nivel = 1
    let nivelAgudos = 1
    for (let de = comeco; de < total; de += FATIA) {
      const ate = Math.min(total, de + FATIA)
      for (let i = de; i < ate; i++) {
        const ruido = acaso()
        graves += filtro * (ruido - graves)
        const entrada = Math.min(1, (i - comeco) / subida)
        // The low part of noise is weak after the filter; it is brought up to the highs.
        dados[i] = entrada * (3 * graves * nivel + 0.75 * (ruido - graves) * nivelAgudos)
        nivel *= queda
        nivelAgudos *= quedaAgudos
      }
      if (ate < total) await darVez()
    }
    for (let n = 1; n <= NUM_REFLEXOES; n++) {
      const quando = comeco + Math.round(subida * (n / NUM_REFLEXOES) ** 1.4 * (1 + 0.25 * acaso()))
      if (quando < total) dados[quando] = (dados[quando] ?? 0) + 6 * reflexoes * Math.sign(acaso()) * (1 - n / (NUM_REFLEXOES + 2))
    }
    normalizar(dados)
  }
  return buffer
}

/** Brings the energy to one, so that the room is about as loud as the instrument itself. */
function normalizar(dados: Float32Array): void {
  let energia = 0
  for (const x of dados) energia += x * x
  const fator = 1 / Math.sqrt(energia)
  for (let i = 0; i < dados.length; i++) dados[i] = (dados[i] ?? 0) * fator
}

/** Noise between −1 and 1 that is the same on every device. */
function sorteio(semente: number): () => number {
  let estado = semente | 1
  return () => {
    estado ^= estado << 13
    estado ^= estado >>> 17
    estado ^= estado << 5
    return estado / 0x80000000
  }
}

function darVez(): Promise<void> {
  return new Promise(pronto => setTimeout(pronto))
}
