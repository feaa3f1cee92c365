// What the builder does with a mono wave (a Float32Array): measuring, filtering, resampling, fading.
import FFT from 'fft.js'

export const TAXA = 48000

export const decibeis = potencia => 10 * Math.log10(potencia + 1e-20)
export const linear = dB => 10 ** (dB / 20)

/** A number between 0 and 1 that looks like chance and is the same at every build. */
export function acaso(a, b) {
  let x = Math.imul(a * 8 + b + 1, 0x9e3779b1)
  x = Math.imul(x ^ (x >>> 15), 0x85ebca6b)
  x = Math.imul(x ^ (x >>> 13), 0xc2b2ae35)
  return ((x ^ (x >>> 16)) >>> 0) / 2 ** 32
}

export function pico(onda) {
  let maior = 0
  for (const x of onda) if (Math.abs(x) > maior) maior = Math.abs(x)
  return maior
}

const transformadas = new Map()

/** The tables of a transform take longer to make than to use. */
function transformada(tamanho) {
  if (!transformadas.has(tamanho)) transformadas.set(tamanho, new FFT(tamanho))
  return transformadas.get(tamanho)
}

const complexos = tamanho => new Float64Array(2 * tamanho)

/** Power spectrum, averaged over half-overlapping windows: sharp enough to tell a partial from its neighbour. */
export function espectro(onda, inicio, fim, tamanho = 8192) {
  const fft = transformada(tamanho)
  const saida = complexos(tamanho)
  const janela = new Float64Array(tamanho)
  const potencia = new Float64Array(tamanho / 2 + 1)
  let quadros = 0
  for (let em = inicio; quadros === 0 || em + tamanho <= Math.min(fim, onda.length); em += tamanho / 2, quadros++) {
    for (let i = 0; i < tamanho; i++) janela[i] = (onda[em + i] ?? 0) * (0.5 - 0.5 * Math.cos((2 * Math.PI * i) / tamanho))
    fft.realTransform(saida, janela)
    for (let k = 0; k <= tamanho / 2; k++) potencia[k] += saida[2 * k] ** 2 + saida[2 * k + 1] ** 2
  }
  return potencia.map(p => p / quadros)
}

/**
 * Frequency of the fundamental near `esperada` Hz. It takes the centre of all that sounds there, so a vibrato or two strings that beat
 * against each other give the pitch that is heard, not one side of it.
 */
export function fundamental(onda, esperada, { inicio = 0.08, duracao = 2.6, taxa = TAXA } = {}) {
  const tamanho = 131072
  const fft = transformada(tamanho)
  const janela = new Float64Array(tamanho)
  const de = Math.round(inicio * taxa)
  const n = Math.min(Math.round(duracao * taxa), onda.length - de, tamanho)
  for (let i = 0; i < n; i++) janela[i] = onda[de + i] * (0.5 - 0.5 * Math.cos((2 * Math.PI * i) / n))
  const saida = complexos(tamanho)
  fft.realTransform(saida, janela)
  const bin = semitons => Math.round((esperada * 2 ** (semitons / 12) * tamanho) / taxa)
  let [soma, momento] = [0, 0]
  for (let k = bin(-0.8); k <= bin(0.8); k++) {
    const potencia = saida[2 * k] ** 2 + saida[2 * k + 1] ** 2
    soma += potencia
    momento += potencia * k
  }
  return ((momento / soma) * taxa) / tamanho
}

/**
 * The wave played `razao` times as fast: a Kaiser-windowed sinc of 64 points, read between 512 tabulated phases. It lowers its own
 * cut-off when the pitch goes up, so nothing folds back into the audible range.
 */
export function reamostrar(onda, razao, comprimento = Math.floor(onda.length / razao)) {
  const METADE = 32
  const FASES = 512
  const corte = Math.min(1, 1 / razao) * 0.97
  const bessel = x => {
    let soma = 1
    for (let k = 1, termo = 1; k < 30; k++) soma += termo *= (x / 2 / k) ** 2
    return soma
  }
  const BETA = 9
  const tabela = new Float64Array((FASES + 1) * 2 * METADE)
  for (let fase = 0; fase <= FASES; fase++)
    for (let i = 0; i < 2 * METADE; i++) {
      const x = i - METADE + 1 - fase / FASES
      const janela = Math.abs(x) >= METADE ? 0 : bessel(BETA * Math.sqrt(1 - (x / METADE) ** 2)) / bessel(BETA)
      tabela[fase * 2 * METADE + i] = janela * (x === 0 ? corte : Math.sin(Math.PI * corte * x) / (Math.PI * x))
    }
  const saida = new Float32Array(comprimento)
  for (let n = 0; n < comprimento; n++) {
    const posicao = n * razao
    const base = Math.floor(posicao)
    const exata = (posicao - base) * FASES
    const fase = Math.floor(exata)
    const resto = exata - fase
    const linha = fase * 2 * METADE
    let soma = 0
    for (let i = 0; i < 2 * METADE; i++) {
      const x = onda[base + i - METADE + 1]
      if (x !== undefined) soma += x * (tabela[linha + i] * (1 - resto) + tabela[linha + 2 * METADE + i] * resto)
    }
    saida[n] = soma
  }
  return saida
}

function biquad(onda, [b0, b1, b2, a1, a2]) {
  const saida = new Float32Array(onda.length)
  let z1 = 0
  let z2 = 0
  for (let i = 0; i < onda.length; i++) {
    const x = onda[i]
    const y = b0 * x + z1
    z1 = b1 * x - a1 * y + z2
    z2 = b2 * x - a2 * y
    saida[i] = y
  }
  return saida
}

/** Second-order high-pass; two in a row with these qualities make a fourth-order Butterworth. */
export function passaAltas(onda, frequencia, taxa = TAXA) {
  for (const q of [0.5412, 1.3066]) {
    const w = (2 * Math.PI * frequencia) / taxa
    const alfa = Math.sin(w) / (2 * q)
    const c = Math.cos(w)
    onda = biquad(
      onda,
      [(1 + c) / 2, -(1 + c), (1 + c) / 2, -2 * c, 1 - alfa].map(v => v / (1 + alfa)),
    )
  }
  return onda
}

/** The weighting of broadcast loudness meters (ITU-R BS.1770) at 48 kHz: how strong the ear finds a frequency. */
export const ponderarK = onda =>
  biquad(
    biquad(onda, [1.53512485958697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585]),
    [1, -2, 1, -1.99004745483398, 0.99007225036621],
  )

/** Loudness of a stretch in LUFS: what the ear takes in of a single note. */
export function sonoridade(onda, inicio = 0, duracao = 0.4) {
  const trecho = ponderarK(onda.subarray(0, Math.round((inicio + duracao) * TAXA))).subarray(Math.round(inicio * TAXA))
  let soma = 0
  for (const x of trecho) soma += x * x
  return -0.691 + decibeis(soma / Math.max(1, trecho.length))
}

/**
 * Holds a sustained sound at one loudness: what shimmers within a third of a second stays, slower swells go. A `ciclica` wave is followed
 * by its own beginning. A soft attack is lifted by 6 dB at most.
 */
export function firmar(onda, { ciclica = false, janela = 0.36 } = {}) {
  const passo = Math.round(0.01 * TAXA)
  const saida = Float32Array.from(onda)
  const quadros = Math.ceil(onda.length / passo)
  const metade = Math.round(janela / 0.02)
  for (let volta = 0; volta < 3; volta++) {
    let ouvida = saida
    if (ciclica) {
      const duas = new Float32Array(2 * saida.length)
      duas.set(saida)
      duas.set(saida, saida.length)
      ouvida = ponderarK(duas).subarray(saida.length)
    } else ouvida = ponderarK(saida)
    const energias = Float64Array.from({ length: quadros }, (_, q) => {
      const quadro = ouvida.subarray(q * passo, (q + 1) * passo)
      return quadro.reduce((soma, x) => soma + x * x, 0) / quadro.length
    })
    const niveis = energias.map((_, q) => {
      let [soma, pesos] = [0, 0]
      for (let d = -metade; d <= metade; d++) {
        const i = ciclica ? (q + d + quadros) % quadros : q + d
        if (i < 0 || i >= quadros) continue
        const peso = 1 + Math.cos((Math.PI * d) / (metade + 1))
        soma += peso * energias[i]
        pesos += peso
      }
      return soma / pesos
    })
    const usual = [...niveis].sort((a, b) => a - b)[quadros >> 1]
    const ganhos = niveis.map(nivel => Math.min(2, Math.sqrt(usual / nivel)))
    for (let i = 0; i < saida.length; i++) {
      const lugar = i / passo - 0.5
      const q = Math.floor(lugar)
      const em = k => ganhos[ciclica ? (k + quadros) % quadros : Math.max(0, Math.min(quadros - 1, k))]
      saida[i] *= em(q) + (em(q + 1) - em(q)) * (lugar - q)
    }
  }
  return saida
}

/** Impulse response without delay whose magnitude follows `curva(Hz)` in decibels: it colours a sound and smears no attack. */
export function filtroFaseMinima(curva, tamanho = 8192, taxa = TAXA) {
  const fft = transformada(tamanho)
  const logaritmo = complexos(tamanho)
  for (let k = 0; k < tamanho; k++) logaritmo[2 * k] = (curva((Math.min(k, tamanho - k) * taxa) / tamanho) * Math.LN10) / 20
  const cepstro = complexos(tamanho)
  fft.inverseTransform(cepstro, logaritmo)
  for (let i = 1; i < tamanho; i++) cepstro[2 * i] *= i < tamanho / 2 ? 2 : i === tamanho / 2 ? 1 : 0
  for (let i = 0; i < tamanho; i++) cepstro[2 * i + 1] = 0
  const complexo = complexos(tamanho)
  fft.transform(complexo, cepstro)
  for (let k = 0; k < tamanho; k++) {
    const modulo = Math.exp(complexo[2 * k])
    const fase = complexo[2 * k + 1]
    complexo[2 * k] = modulo * Math.cos(fase)
    complexo[2 * k + 1] = modulo * Math.sin(fase)
  }
  const resposta = complexos(tamanho)
  fft.inverseTransform(resposta, complexo)
  return Float32Array.from({ length: tamanho / 2 }, (_, i) => resposta[2 * i] * (i < tamanho / 4 ? 1 : 2 - (4 * i) / tamanho))
}

/** Convolution in blocks. */
export function filtrar(onda, resposta) {
  const tamanho = 32768
  const passo = tamanho - resposta.length
  const fft = transformada(tamanho)
  const [entrada, H, X, Y] = [new Float64Array(tamanho), complexos(tamanho), complexos(tamanho), complexos(tamanho)]
  entrada.set(resposta)
  fft.realTransform(H, entrada)
  fft.completeSpectrum(H)
  const saida = new Float32Array(onda.length)
  for (let em = 0; em < onda.length; em += passo) {
    entrada.fill(0)
    entrada.set(onda.subarray(em, em + passo))
    fft.realTransform(X, entrada)
    fft.completeSpectrum(X)
    for (let k = 0; k < tamanho; k++) {
      const [a, b, c, d] = [X[2 * k], X[2 * k + 1], H[2 * k], H[2 * k + 1]]
      X[2 * k] = a * c - b * d
      X[2 * k + 1] = a * d + b * c
    }
    fft.inverseTransform(Y, X)
    for (let i = 0; i < tamanho && em + i < onda.length; i++) saida[em + i] += Y[2 * i]
  }
  return saida
}

/** First sample that reaches a share of the attack's peak. */
export function ataque(onda, parte = 0.02) {
  const limite = pico(onda.subarray(0, TAXA)) * parte
  return onda.findIndex(x => Math.abs(x) >= limite)
}

/** Starts the wave half a millisecond before its attack, from silence, so that a key answers at once and never clicks. */
export function cortarInicio(onda, parte = 0.02) {
  const margem = Math.round(TAXA * 0.0005)
  const saida = onda.slice(Math.max(0, ataque(onda, parte) - margem))
  for (let i = 0; i < margem; i++) saida[i] *= 0.5 - 0.5 * Math.cos((Math.PI * i) / margem)
  return saida
}

/** Lets the wave die away from `de` seconds on and reach silence at `ate`: steeper and steeper, as a damped string does. */
export function esvair(onda, de, ate) {
  const saida = onda.slice(0, Math.round(ate * TAXA))
  const [a, b] = [Math.round(de * TAXA), saida.length]
  for (let i = a; i < b; i++) saida[i] *= Math.cos(((Math.PI / 2) * (i - a)) / (b - a)) ** 2
  return saida
}

export function amplificar(onda, ganho) {
  for (let i = 0; i < onda.length; i++) onda[i] *= ganho
  return onda
}

/** How alike the surroundings of `centro` (as far as `raio`) are to those of every sample from `de` to `ate`: 1 is the same shape. */
export function semelhancas(onda, centro, raio, de, ate) {
  const n = ate - de + 2 * raio
  const tamanho = 2 ** Math.ceil(Math.log2(n))
  const fft = transformada(tamanho)
  const [a, b, A, B] = [new Float64Array(tamanho), new Float64Array(tamanho), complexos(tamanho), complexos(tamanho)]
  a.set(onda.subarray(centro - raio, centro + raio))
  b.set(onda.subarray(de - raio, ate + raio))
  fft.realTransform(A, a)
  fft.realTransform(B, b)
  fft.completeSpectrum(A)
  fft.completeSpectrum(B)
  for (let k = 0; k < 2 * tamanho; k += 2) {
    const [ar, ai, br, bi] = [A[k], A[k + 1], B[k], B[k + 1]]
    B[k] = ar * br + ai * bi
    B[k + 1] = ar * bi - ai * br
  }
  fft.inverseTransform(A, B)
  let energia = 0
  const propria = a.reduce((soma, x) => soma + x * x, 0)
  for (let i = 0; i < 2 * raio; i++) energia += b[i] ** 2
  return Float32Array.from({ length: ate - de }, (_, i) => {
    const r = A[2 * i] / Math.sqrt(propria * energia + 1e-20)
    energia += b[i + 2 * raio] ** 2 - b[i] ** 2
    return r
  })
}

/** Frequency at which the whole wave repeats itself: the partials above the fundamental, sharper on a stiff string, decide it. */
function repeticao(onda, esperada, inicio) {
  const periodo = TAXA / esperada
  const raio = 3000
  const de = Math.floor(periodo * 0.97) - 2
  let soma = 0
  const momentos = [0.08, 0.2, 0.35, 0.5, 0.7, 1, 1.3]
  for (const t of momentos) {
    const centro = Math.round((inicio + t) * TAXA) + raio
    const r = semelhancas(onda, centro, raio, centro + de, centro + Math.ceil(periodo * 1.03) + 3)
    const topo = r.indexOf(Math.max(...r.subarray(1, -1)))
    const [a, b, c] = [r[topo - 1], r[topo], r[topo + 1]]
    soma += TAXA / (de + topo + (a - c) / (2 * (a - 2 * b + c)))
  }
  return soma / momentos.length
}

/**
 * Pitch of a struck string as it is heard: between its fundamental and what its stiff upper partials say. Like a tuner's ear, it sets the
 * low strings' fundamentals a few cents flat.
 */
export const alturaOuvida = (onda, esperada, inicio = 0) =>
  Math.sqrt(fundamental(onda, esperada, { inicio: inicio + 0.08 }) * repeticao(onda, esperada, inicio))
