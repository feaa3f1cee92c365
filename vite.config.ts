import preact from '@preact/preset-vite'
import { defineConfig } from 'vite'
import { textosProntos } from './tools/textos/textosProntos.ts'

export default defineConfig({
  // One page and files beside it: what is missing answers with a real 404.
  appType: 'mpa',
  plugins: [preact(), textosProntos()],
  build: { target: 'es2022', assetsInlineLimit: 2048, reportCompressedSize: true, modulePreload: { polyfill: false } },
  worker: { format: 'es' },
  server: { host: '127.0.0.1' },
})
