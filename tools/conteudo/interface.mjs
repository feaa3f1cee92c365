// What the interface plays: the camera's shutter, a star that is won, applause.
import { codificar } from './ogg.mjs'
import { amplificar, esvair, filtrar, linear, pico, TAXA } from './onda.mjs'
import { criarSorteio, faixa, somar } from './sintese.mjs'

const vazia = segundos => new Float32Array(Math.round(segundos * TAXA))

/** A body that rings: [Hz, level, seconds until 1/e]. */
function ressoar(modos, segundos) {
  const onda = vazia(segundos)
  for (const [hz, nivel, queda] of modos)
    for (let i = 0; i < onda.length; i++) onda[i] += nivel * Math.exp(-i / TAXA / queda) * Math.sin((2 * Math.PI * hz * i) / TAXA)
  return onda
}

function estalo(sorteio, [de, ate], queda, segundos = queda * 7) {
  const onda = faixa(
    vazia(segundos).map((_, i) => sorteio() * Math.exp(-i / TAXA / queda)),
    de,
    ate,
  )
  return amplificar(onda, 1 / pico(onda))
}

/** The room in which something sounds: every ear hears its own walls. */
function sala(sorteio, segundos) {
  const eco = faixa(
    vazia(segundos).map((_, i) => sorteio() * Math.exp((-4.5 * i) / TAXA / segundos) * Math.min(1, i / (0.012 * TAXA))),
    250,
    5200,
  )
  const energia = Math.sqrt(eco.reduce((soma, x) => soma + x * x, 0))
  return amplificar(eco, 1 / energia)
}

function terminar(canais, dB) {
  const ganho = linear(dB) / Math.max(...canais.map(pico))
  return codificar(
    canais.map(c => amplificar(c, ganho)),
    { qualidade: 5 },
  )
}

/** The mirror goes up, the curtain runs, the mirror comes down. */
function obturador() {
  const sorteio = criarSorteio('obturador')
  const onda = vazia(0.28)
  const batida = (em, nivel, altura) => {
    somar(onda, estalo(sorteio, [1100 * altura, 9000], 0.0022), em, nivel)
    somar(
      onda,
      ressoar(
        [
          [410 * altura, 0.6, 0.011],
          [1230 * altura, 0.5, 0.008],
          [2650 * altura, 0.35, 0.006],
          [4880 * altura, 0.2, 0.004],
        ],
        0.08,
      ),
      em,
      nivel * 0.8,
    )
  }
  batida(0, 0.7, 1)
  batida(0.011, 0.35, 1.5)
  somar(onda, estalo(sorteio, [2500, 8000], 0.02), 0.03, 0.09)
  batida(0.082, 1, 0.86)
  batida(0.094, 0.4, 1.3)
  return terminar([esvair(onda, 0.2, 0.28)], -2)
}

/** A glass bar; three of them climb from star to star. */
function estrela(passo) {
  const sorteio = criarSorteio(`estrela${passo}`)
  const duracao = 1.5
  const [esquerda, direita] = [vazia(duracao), vazia(duracao)]
  const tocar = (hz, em, nivel, pan) => {
    const nota = ressoar(
      [
        [hz, 1, 0.3],
        [hz * 2.76, 0.34, 0.1],
        [hz * 5.4, 0.14, 0.035],
        [hz * 1.003, 0.35, 0.36],
      ],
      duracao - em,
    )
    somar(esquerda, nota, em, nivel * Math.cos(((pan + 1) * Math.PI) / 4))
    somar(direita, nota, em, nivel * Math.sin(((pan + 1) * Math.PI) / 4))
  }
  // C major, a third higher with every star; the last one ends on the octave.
  const notas = [
    [1046.5, 1318.5, 1568],
    [1318.5, 1568, 2093],
    [1568, 2093, 2637],
  ][passo]
  notas.forEach((hz, i) => void tocar(hz, i * 0.062, 0.75 + i * 0.12, (i - 1) * 0.3))
  // Dust that glitters behind it.
  for (let i = 0; i < 10 + passo * 8; i++) {
    const em = 0.16 + Math.abs(sorteio()) * 0.5
    tocar(notas[i % 3] * (i % 2 ? 2 : 4), em, 0.05 * (1 - em), sorteio())
  }
  return terminar([esvair(esquerda, 0.9, duracao), esvair(direita, 0.9, duracao)], -3)
}

/** A hall in which people clap, each with hands and a haste of their own, until one after the other stops. */
function aplausos() {
  const sorteio = criarSorteio('aplausos')
  const acaso = (de, ate) => de + ((sorteio() + 1) / 2) * (ate - de)
  const duracao = 4.6
  const canais = [vazia(duracao), vazia(duracao)]
  const longe = [vazia(duracao), vazia(duracao)]
  for (let pessoa = 0; pessoa < 85; pessoa++) {
    const distancia = acaso(0, 1) ** 0.6
    const pan = acaso(-1, 1)
    const maos = acaso(750, 2100)
    const palmas = [0, 1, 2].map(() => estalo(sorteio, [maos * 0.75, maos * acaso(2, 3.4)], acaso(0.004, 0.009), 0.06))
    const ritmo = acaso(0.17, 0.29)
    const fim = acaso(2.3, 4.3)
    for (let em = acaso(0, 0.45); em < fim; em += ritmo * acaso(0.9, 1.1)) {
      const forca = acaso(0.6, 1) * Math.min(1, 0.35 + em * 1.6) * Math.min(1, (fim - em) * 1.4)
      const palma = palmas[Math.floor(acaso(0, 2.999))]
      canais.forEach((canal, lado) => {
        const nivel = forca * Math.sqrt((1 + (lado ? pan : -pan) * 0.8) / 2)
        somar(canal, palma, em, nivel * (1 - 0.8 * distancia))
        somar(longe[lado], palma, em + distancia * 0.01, nivel * (0.25 + 0.4 * distancia))
      })
    }
  }
  canais.forEach((canal, lado) => void somar(canal, filtrar(longe[lado], sala(criarSorteio(`sala${lado}`), 0.55)), 0, 1.3))
  return terminar(
    canais.map(c => esvair(c, 3.4, duracao)),
    -3,
  )
}

export const sonsDaInterface = {
  camera_shutter: obturador,
  collect_star_1: () => estrela(0),
  collect_star_2: () => estrela(1),
  collect_star_3: () => estrela(2),
  tela_classificacao_aplausos: aplausos,
}
