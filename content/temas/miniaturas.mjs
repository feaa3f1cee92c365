// Photographs the instrument in each of its looks for the gallery: node content/temas/miniaturas.mjs [ids]
import { readdir, readFile, writeFile } from 'node:fs/promises'
import { chromium } from 'playwright-core'
import { createServer } from 'vite'
import { lerSanfonas, nomesEmLinguas } from '../../tools/conteudo/sanfonas.mjs'
import { montarTema } from '../../tools/conteudo/temas.mjs'
import { acharChromium } from '../../tools/navegador.mjs'

/**
 * The slash at the end matters: without it, new URL(name, PASTA) would replace the folder instead
 * of looking inside it.
 */
const PASTA = new URL('./', import.meta.url)
const PASTA_SANFONAS = new URL('../sanfonas/', import.meta.url)
/**
 * In CSS pixels. At a scale of 2 the screenshot is 1688 by 780, which shrinks to 640 by about 296.
 */
const [LARGURA, ALTURA] = [844, 390]
/** As wide as a tile of the gallery on a sharp screen. */
const LARGURA_MINIATURA = 640

const embutidos = (await readdir(PASTA)).filter(nome => nome.endsWith('.json'))
const pedidos = process.argv.slice(2)
/**
 * Both kinds end up as JSON text, which is what the page parses. Only the second kind brings a
 * sound for the display. Ids on the command line pick from the full list, and one that matches
 * nothing is passed over silently.
 */
const looks = [
  ...(await Promise.all(
    embutidos.map(async nome => ({ id: nome.slice(0, -'.json'.length), pasta: PASTA, tema: await readFile(new URL(nome, PASTA), 'utf8') })),
  )),
  ...(await lerSanfonas()).map(({ id, nomes, desenho, voz }) => ({
    id,
    pasta: PASTA_SANFONAS,
    som: { nome: nomes[0], miniatura: voz.miniatura },
    tema: JSON.stringify(montarTema(desenho, nomesEmLinguas(nomes))),
  })),
].filter(({ id }) => pedidos.length === 0 || pedidos.includes(id))

/**
 * Port 0 takes any free port. The server hands out the sources as modules, which lets the page
 * import them by path further down.
 */
const servidor = await createServer({ server: { port: 0, host: '127.0.0.1', hmr: false }, logLevel: 'error' })
// The address in resolvedUrls exists only once the server listens.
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
  // What only this screen has doesn't belong to the instrument.
  await pagina.addStyleTag({ content: '.transporte { visibility: hidden !important }' })
  for (const { id, pasta, tema, som } of looks) {
    // This function runs in the page and can't see variables of this script, so everything it
    // needs is passed in as one array.
    await pagina.evaluate(
      async ([id, texto, som]) => {
        const { AccordionScreenNewState } = await import('/src/shell/AccordionScreenNewState.ts')
        const { Tema } = await import('/src/themes/Tema.ts')
        const { gerenciadorTema } = AccordionScreenNewState.instance
        const sanfonas = gerenciadorTema.vnMapSanfonas.peek()
        // A look whose id isn't in the map is built on the grand piano's entry.
        const tema = Tema.createFromJsonStr(sanfonas.get(id) ?? sanfonas.get('grand_piano_def_1'), texto)
        await gerenciadorTema.setTema(tema, true)
        if (!som) return
        // The display names the sound that comes with the look.
        const campo = document.querySelector('.lcd__instrumento')
        const figura = campo.querySelector('img')
        // Only the last part of the address changes: a/b/x.webp keeps a/b/.
        figura.src = figura.src.replace(/[^/]*\.webp$/, `${som.miniatura}.webp`)
        campo.querySelector('.lcd__valor').textContent = som.nome
      },
      [id, tema, som],
    )
    // Nothing here signals that the new look and its pictures are painted, hence a fixed pause.
    await pagina.waitForTimeout(500)
    const png = (await pagina.screenshot()).toString('base64')
    // The browser itself shrinks and encodes the picture. It goes in as base64 text and comes back
    // as a plain list of numbers, which Uint8Array.from turns into bytes again.
    const webp = await pagina.evaluate(
      async ([png, largura]) => {
        // With only the width given, the height follows in proportion.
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
    await writeFile(new URL(`${id}.webp`, pasta), Uint8Array.from(webp))
    console.log(`${id}.webp  ${Math.round(webp.length / 1024)} kB`)
  }
} finally {
  // Runs after a failure too, as an open browser or server would keep the process alive.
  await navegador.close()
  await servidor.close()
}
