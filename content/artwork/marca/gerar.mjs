// Draws the name, the instruments' small engravings and the icons, and writes them where the instrument looks for them.
//   node content/artwork/marca/gerar.mjs [letras|instrumentos|icones …]     needs Chromium and cwebp
import { execFileSync } from 'node:child_process'
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { dirname, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import { chromium } from 'playwright-core'
import { acharChromium } from '../../../tools/navegador.mjs'
import { INSTRUMENTOS, svgInstrumento } from './instrumentos.mjs'

const AQUI = dirname(fileURLToPath(import.meta.url))
const RAIZ = join(AQUI, '../../..')
const ARTE = join(AQUI, '..')
const PIANO = join(ARTE, 'assets_flavor_piano_zefra/images')
const GERAL = join(ARTE, 'assets/images')

const navegador = await chromium.launch({ executablePath: await acharChromium(), args: ['--no-sandbox'] })

async function fotografar(html, largura, altura, escala = 1) {
  const pagina = await navegador.newPage({ viewport: { width: Math.ceil(largura), height: Math.ceil(altura) }, deviceScaleFactor: escala })
  await pagina.setContent(`<style>*{margin:0}body{background:none}</style>${html}`)
  await pagina.evaluate(() => document.fonts.ready)
  const png = await pagina.screenshot({ omitBackground: true })
  await pagina.close()
  return png
}

function gravar(png, destinos, opcoes = ['-lossless', '-z', '9']) {
  const temp = join(tmpdir(), `marca_${process.pid}.png`)
  writeFileSync(temp, png)
  for (const destino of destinos) {
    mkdirSync(dirname(destino), { recursive: true })
    execFileSync('cwebp', ['-quiet', ...opcoes, temp, '-o', destino])
    console.log(destino.slice(ARTE.length + 1), `${(readFileSync(destino).length / 1024).toFixed(1)} kB`)
  }
  rmSync(temp)
}

// ---------------------------------------------------------------- the name

const FONTE = readFileSync(join(RAIZ, 'node_modules/@fontsource-variable/figtree/files/figtree-latin-wght-normal.woff2')).toString('base64')
/** The gold of the inlay on the panel. */
const OURO = 'linear-gradient(#fbf5e4, #e8d6aa 38%, #b99a60 62%, #cdb27a 74%, #f0e2bd)'
const ESPACO = 0.34

/** One line of capitals: `x` is the left edge of the first letter and `linha` the baseline, in canvas pixels. */
function palavra(texto, { corpo, x, linha, cor, apertar = 1, peso = 500 }) {
  const tinta = cor ? `color:${cor}` : `color:transparent;background:${OURO};background-clip:text;-webkit-background-clip:text`
  // The box is a little higher than the capitals, for round letters reach over the line.
  const alto = 0.74 * corpo
  return `<div style="position:absolute;left:${x}px;top:${linha - 0.72 * corpo}px;transform:scaleX(${apertar});transform-origin:0 0">
    <span style="display:block;font:${peso} ${corpo}px/${alto}px Figtree;letter-spacing:${ESPACO}em;white-space:pre;${tinta}">${texto}</span></div>`
}

const comFonte = html => `<style>@font-face{font-family:Figtree;font-weight:300 900;src:url(data:font/woff2;base64,${FONTE})}</style>${html}`

/** Ink of a word at a body size of 1: from the origin to the last letter's edge, and the side bearing. */
async function medir(texto, peso = 500) {
  const pagina = await navegador.newPage()
  await pagina.setContent(comFonte(`<p style="font:${peso} 10px Figtree">${texto}</p>`))
  const m = await pagina.evaluate(async ([t, espaco, peso]) => {
    await document.fonts.load(`${peso} 100px Figtree`)
    const ctx = document.createElement('canvas').getContext('2d')
    ctx.font = `${peso} 1000px Figtree`
    ctx.letterSpacing = `${espaco * 1000}px`
    const r = ctx.measureText(t)
    return { inicio: -r.actualBoundingBoxLeft / 1000, fim: r.actualBoundingBoxRight / 1000, alto: r.actualBoundingBoxAscent / 1000 }
  }, [texto, ESPACO, peso])
  await pagina.close()
  return m
}

async function letras() {
  const vao = 1.02
  // Large letters look heavier, so the opening screen has a lighter cut.
  const peso = 400
  const [pl, zl] = [await medir('PIANO', peso), await medir('ZEFRA', peso)]
  // Opening screen: two pictures, 170 and 150 wide with 10 between them, read as one line of 330.
  const u = 4.5
  const corpo = (330 * u - 2) / (pl.fim - pl.inicio + vao + zl.fim - zl.inicio)
  const alto = Math.round(corpo * 1.1)
  const linha = alto / 2 + 0.35 * corpo
  gravar(await fotografar(comFonte(palavra('PIANO', { corpo, x: 1 - pl.inicio * corpo, linha, peso })), 170 * u, alto), [join(PIANO, 'gerais/logo_piano_full.webp')], ['-q', '90', '-alpha_q', '100'])
  gravar(await fotografar(comFonte(palavra('ZEFRA', { corpo, x: 150 * u - 1 - zl.fim * corpo, linha, peso })), 150 * u, alto), [join(PIANO, 'gerais/logo_somente_zefra.webp')], ['-q', '90', '-alpha_q', '100'])
  const [p, z] = [await medir('PIANO'), await medir('ZEFRA')]
  const [lp, lz] = [p.fim - p.inicio, z.fim - z.inicio]
  // Silhouettes: the second picture is shown 1.4 times as high as the first, and their widths are as 11 to 10.
  const c = 120
  const h = Math.round(0.74 * c)
  const largura = Math.round((lp + 0.6) * c)
  gravar(await fotografar(comFonte(palavra('PIANO', { corpo: c, x: -p.inicio * c, linha: h / 2 + 0.35 * c, cor: '#fff' })), largura, h), [join(PIANO, 'gerais/logo_silhoueta_somente_piano_2.webp')])
  const lz2 = Math.round((largura * 10) / 11)
  gravar(await fotografar(comFonte(palavra('ZEFRA', { corpo: c, x: lz2 - z.fim * c, linha: (1.4 * h) / 2 + 0.35 * c, cor: '#fff' })), lz2, 1.4 * h), [join(PIANO, 'gerais/logo_silhoueta_somente_zefra_2.webp')])
  // Brand label: the strip above the keys draws it twice as wide as it is, so its letters are narrow here.
  const a = 120
  const b = (a * 0.76) / 0.7
  const aperto = 0.6
  const total = (lp + vao + lz) * b * aperto
  const dupla =
    palavra('PIANO', { corpo: b, x: -p.inicio * b * aperto, linha: a / 2 + 0.35 * b, apertar: aperto }) +
    palavra('ZEFRA', { corpo: b, x: total - z.fim * b * aperto, linha: a / 2 + 0.35 * b, apertar: aperto })
  gravar(await fotografar(comFonte(dupla), total, a), [join(PIANO, 'gerais/logo_pianozefra_brand_meio_app_3.webp')], ['-q', '90', '-alpha_q', '100'])
}

// ---------------------------------------------------------------- the instruments

async function instrumentos() {
  for (const nome of Object.keys(INSTRUMENTOS)) {
    const png = await fotografar(svgInstrumento(nome).replace('<svg', '<svg style="display:block"'), 96, 96)
    gravar(png, [PIANO, GERAL].map(pasta => join(pasta, 'registros/thumbs_registro_wire', `${nome}.webp`)))
  }
}

// ---------------------------------------------------------------- the icon

/** The photograph of icone.py in every size, without the keys' front faces; corners as a part of the side. */
async function icones() {
  const foto = `data:image/webp;base64,${readFileSync(join(AQUI, 'icone.webp')).toString('base64')}`
  const desenhar = (lado, canto, escala = 1) =>
    fotografar(
      `<div style="width:${lado}px;height:${lado}px;overflow:hidden;border-radius:${canto * 100}%;position:relative">
        <img src="${foto}" style="position:absolute;left:-3.5%;top:0;width:107%;height:107%">
        ${canto > 0.1 ? `<div style="position:absolute;inset:0;border-radius:inherit;box-shadow:inset 0 0 0 ${lado / 128}px #0000002e,inset 0 ${lado / 100}px ${lado / 50}px #fff6"></div>` : ''}</div>`,
      lado,
      lado,
      escala,
    )
  const soltos = join(RAIZ, 'content/arquivos/icones')
  mkdirSync(soltos, { recursive: true })
  for (const [arquivo, lado, canto] of [
    ['icone-192.png', 192, 0.22],
    ['icone-512.png', 512, 0.22],
    ['icone-recorte-512.png', 512, 0],
    ['icone-apple-180.png', 180, 0],
  ]) {
    const destino = join(soltos, arquivo)
    writeFileSync(destino, await desenhar(lado, canto))
    console.log(arquivo, `${(readFileSync(destino).length / 1024).toFixed(1)} kB`)
  }
  gravar(await desenhar(400, 0.22), [join(PIANO, 'gerais/icn_400_400_pianozefra.webp')], ['-q', '88', '-alpha_q', '100', '-sharp_yuv'])
  gravar(await desenhar(100, 0.05), [join(GERAL, 'gerais/icn_100_100_pianozefra.webp')], ['-q', '90', '-alpha_q', '100', '-sharp_yuv'])
}

const TUDO = { letras, instrumentos, icones }
try {
  for (const nome of process.argv.length > 2 ? process.argv.slice(2) : Object.keys(TUDO)) await TUDO[nome]()
} finally {
  await navegador.close()
}
