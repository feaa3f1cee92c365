import preact from '@preact/preset-vite'
import { defineConfig } from 'vite'
import { textosProntos } from './tools/textos/textosProntos.ts'

export default defineConfig({
  plugins: [preact(), textosProntos()],
  build: { target: 'es2022', assetsInlineLimit: 2048, reportCompressedSize: true },
  worker: { format: 'es' },
  server: { host: '127.0.0.1' },
})
