// What `npm run bench` measures. Each row names an exported function of a module that runs in the browser; it answers a number, or an
// object of numbers taken in one run. A row with a `roteiro` plays the whole instrument instead (tools/roteiros.mjs). `limites` says what a number must keep to: [lowest, highest].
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
  { nome: 'Second start: ms of script; MB of one instrument', roteiro: 'medirInicio', limites: { codigo: [0, 300], bancoMB: [1, 60] } },
  // A quarter of a frame: phones are about four times slower.
  { nome: 'Moving and sizing the keys: ms a frame', roteiro: 'medirGestos', limites: { rolar: [0, 4], ampliar: [0, 4] } },
]
