// The Chromium that tests and measurements drive.
import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { parar, rodar } from './preparar.mjs'

/**
 * Order is preference: acharChromium looks up the whole list and takes the first hit, so chromium
 * wins over chrome when both are on the path.
 */
const NOMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome']
/**
 * Each manager comes with the argument lists to run one after another; apt-get refreshes its
 * package index before it installs.
 */
const INSTALADORES = [
  [
    'apt-get',
    [
      ['update', '-qq'],
      ['install', '-y', '-qq', '--no-install-recommends', 'chromium'],
    ],
  ],
  ['dnf', [['install', '-y', '-q', 'chromium']]],
  ['apk', [['add', '--no-cache', 'chromium']]],
  ['pacman', [['-Sy', '--noconfirm', 'chromium']]],
]

/**
 * The lookup tool exits with an error for an unknown name, which execFileSync throws and this
 * turns into undefined. Several matches come one to a line, and the first is kept.
 */
const noCaminho = nome => {
  try {
    return execFileSync(process.platform === 'win32' ? 'where' : 'which', [nome], { encoding: 'utf8', stdio: ['ignore', 'pipe', 'ignore'] })
      .split('\n')[0]
      .trim()
  } catch {
    return undefined
  }
}

/**
 * Playwright answers where its browser would be even when it was never downloaded, hence the look
 * at the disk.
 */
async function doPlaywright() {
  const { chromium } = await import('playwright-core')
  const caminho = chromium.executablePath()
  return caminho && existsSync(caminho) ? caminho : undefined
}

/** Named by CHROMIUM_PATH, else found, else installed; stops with a plain message when there is no way. */
export async function acharChromium() {
  const pedido = process.env.CHROMIUM_PATH
  if (pedido) return existsSync(pedido) ? pedido : parar(`CHROMIUM_PATH names ${pedido}, which does not exist.`)
  const procurar = async () => NOMES.map(noCaminho).find(Boolean) ?? (await doPlaywright())
  const achado = await procurar()
  if (achado) return achado
  console.log('The tests play the instrument in a real Chromium, and none is installed. Installing one …')
  // Whether the download worked is judged by looking for the browser again, not by the exit code.
  rodar('playwright-core', ['install', 'chromium'])
  const baixado = await doPlaywright()
  if (baixado) return baixado
  if (process.getuid?.() === 0) {
    // Without a known manager the pair is empty, the loop runs zero times and the last search ends
    // in parar.
    const [gestor, passos] = INSTALADORES.find(([nome]) => noCaminho(nome)) ?? []
    for (const argumentos of passos ?? [])
      spawnSync(gestor, argumentos, { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
  }
  return (
    (await procurar()) ??
    parar('No Chromium could be installed. Install Chromium or Chrome yourself, or name it: CHROMIUM_PATH=/path/to/chrome npm test')
  )
}
