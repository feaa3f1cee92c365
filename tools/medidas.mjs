// What `npm run bench` measures. Each row names an exported function of a module that runs in the browser; it answers a number, or an
// object of numbers taken in one run. `limites` says what a number must keep to: [lowest, highest].
export const MEDIDAS = [
  {
    nome: 'Starting a note',
    modulo: 'src/platform/sampler/sampler.bench.browser.ts',
    funcao: 'medirNotaOn',
    limites: { razaoNos: [0, 1.5], razaoTone: [4, Number.POSITIVE_INFINITY] },
  },
  {
    nome: '64 voices with effects, times faster than real time',
    modulo: 'src/platform/sampler/sampler.bench.browser.ts',
    funcao: 'medirOffline64',
    limites: { valor: [10, Number.POSITIVE_INFINITY] },
  },
]
