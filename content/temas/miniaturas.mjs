// Photographs the instrument in each ready-made theme for the gallery: node content/temas/miniaturas.mjs
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import { acharChromium } from '../../tools/navegador.mjs'

const PASTA = new URL('./', import.meta.url)
const [LARGURA, ALTURA] = [844, 390]
/** As wide as a tile of the gallery on a sharp screen. */
const LARGURA_MINIATURA = 640

const servidor = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false }, logLevel: 'error' })
await servidor.listen()
const navegador = await chromium.launch({ executablePath: await acharChromium() })
try {
  const pagina = await navegador.newPage({ viewport: { width: LARGURA, height: ALTURA }, deviceScaleFactor: 2 })
  await pagina.goto(servidor.resolvedUrls.local[0])
  await pagina.waitForFunction(
    () => document.querySelector('.instrumento[aria-busy="false"]') && !document.querySelector('.abertura'),
    null,
    {
      timeout: 180_000,
    },
  )
  for (const arquivo of (await readdir(PASTA)).filter(nome => nome.endsWith('.json'))) {
    const id = arquivo.slice(0, -'.json'.length)
    await pagina.evaluate(
      async ([id, texto]) => {
        const { AccordionScreenNewState } = await import('/src/shell/AccordionScreenNewState.ts')
        const { Tema } = await import('/src/themes/Tema.ts')
        const { gerenciadorTema } = AccordionScreenNewState.instance
        const tema = Tema.createFromJsonStr(gerenciadorTema.vnMapSanfonas.peek().get(id), texto)
        await gerenciadorTema.setTema(tema, true)
      },
      [id, await readFile(new URL(arquivo, PASTA), 'utf8')],
    )
    await pagina.waitForTimeout(500)
    const png = (await pagina.screenshot()).toString('base64')
    const webp = await pagina.evaluate(
      async ([png, largura]) => {
        const figura = await createImageBitmap(await (await fetch(`data:image/png;base64,${png}`)).blob(), {
          resizeWidth: largura,
          resizeQuality: 'high',
        })
        const tela = new OffscreenCanvas(figura.width, figura.height)
        tela.getContext('2d').drawImage(figura, 0, 0)
        const bytes = new Uint8Array(await (await tela.convertToBlob({ type: 'image/webp', quality: 0.85 })).arrayBuffer())
        return [...bytes]
      },
      [png, LARGURA_MINIATURA],
    )
    await writeFile(new URL(`${id}.webp`, PASTA), Uint8Array.from(webp))
    console.log(`${id}.webp  ${Math.round(webp.length / 1024)} kB`)
  }
} finally {
  await navegador.close()
  await servidor.close()
}
