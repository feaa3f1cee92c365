import { execFileSync } from 'node:child_process'
import preact from '@preact/preset-vite'
import { playwright } from '@vitest/browser-playwright'
import { defineConfig } from 'vitest/config'
import { textosProntos } from './tools/textos/textosProntos.ts'

/** The browser that the tests drive: named by a setting, else found on the path. */
function chromium(): string | undefined {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH
  for (const nome of ['chromium', 'chromium-browser', 'google-chrome', 'chrome'])
    try {
      return execFileSync('sh', ['-c', `command -v ${nome}`], { encoding: 'utf8' }).trim()
    } catch {
      // the next name
    }
  return undefined
}

export default defineConfig({
  test: {
    projects: [
      {
        test: {
          name: 'jornadas',
          environment: 'node',
          include: ['tests/**/*.test.ts'],
          globalSetup: 'tests/montagem.ts',
          env: { CHROMIUM_PATH: chromium() ?? '' },
          testTimeout: 60_000,
          hookTimeout: 60_000,
          // Played in real time and listened to: one instrument at a time, when nothing else runs, and a stumble of the machine may be repeated.
          fileParallelism: false,
          sequence: { groupOrder: 2 },
          retry: 2,
        },
      },
      {
        plugins: [preact(), textosProntos()],
        test: {
          name: 'node',
          environment: 'node',
          setupFiles: ['src/texts/prepararTestes.ts'],
          include: ['src/**/*.test.{ts,tsx}', 'tools/**/*.test.{ts,mjs}'],
          exclude: ['**/*.browser.test.*'],
        },
      },
      {
        plugins: [preact(), textosProntos()],
        optimizeDeps: {
          include: [
            'preact',
            'preact/hooks',
            'preact/jsx-runtime',
            'preact/jsx-dev-runtime',
            '@preact/signals',
            'fflate',
            'signalsmith-stretch',
            'tone',
          ],
        },
        test: {
          name: 'browser',
          setupFiles: ['src/texts/prepararTestes.ts'],
          include: ['src/**/*.browser.test.{ts,tsx}'],
          // Sound is rendered in real time: pages that crowd each other out would test the machine.
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
          testTimeout: 30_000,
          retry: 1,
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 844, height: 390 },
            provider: playwright({
              launchOptions: {
                executablePath: chromium(),
                args: ['--autoplay-policy=no-user-gesture-required', '--disable-background-networking'],
              },
            }),
            instances: [{ browser: 'chromium' }],
          },
        },
      },
    ],
  },
})
