// Plays the built instrument and says what that costs its main thread. Times are processor times, given for a machine that needs
// 20 ms for the reference loop, so that neither a slow nor a busy one spoils a comparison.

const LACO_DE_REFERENCIA = 20
const esperar = ms => new Promise(pronto => setTimeout(pronto, ms))

/** A page of its own, with fingers and with the costs since the last call. */
async function abrir(contexto, url) {
  const pagina = await contexto.newPage()
  const fio = await contexto.newCDPSession(pagina)
  await fio.send('Performance.enable', { timeDomain: 'threadTicks' })
  const ler = async () => {
    const { metrics } = await fio.send('Performance.getMetrics')
    const { TaskDuration, ScriptDuration } = Object.fromEntries(metrics.map(m => [m.name, m.value * 1000]))
    return { tudo: TaskDuration, codigo: ScriptDuration }
  }
  const gastar = async acao => {
    const antes = await ler()
    await acao()
    const depois = await ler()
    return { tudo: depois.tudo - antes.tudo, codigo: depois.codigo - antes.codigo }
  }
  const calibrar = async () => {
    const { tudo } = await gastar(() =>
      pagina.evaluate(() => {
        let soma = 0
        for (let i = 0; i < 2e7; i++) soma += i
        return soma
      }),
    )
    return LACO_DE_REFERENCIA / tudo
  }
  const tocar = (type, ...pontos) =>
    fio.send('Input.dispatchTouchEvent', { type, touchPoints: pontos.map(([x, y], id) => ({ x: Math.round(x), y: Math.round(y), id })) })
  await pagina.addInitScript(() => {
    window.bytesDeSom = 0
    const { decodeAudioData } = BaseAudioContext.prototype
    BaseAudioContext.prototype.decodeAudioData = async function (...args) {
      const som = await decodeAudioData.apply(this, args)
      window.bytesDeSom += som.length * som.numberOfChannels * 4
      return som
    }
  })
  await pagina.goto(url)
  await pagina.waitForSelector('main[aria-busy=false]', { timeout: 60_000 })
  await pagina.getByRole('toolbar').waitFor()
  return { pagina, gastar, calibrar, tocar, ler }
}

const celular = navegador =>
  navegador.newContext({ viewport: { width: 844, height: 390 }, hasTouch: true, isMobile: true, deviceScaleFactor: 2, locale: 'en-US' })

/** Script of the second start, which finds files, settings and the painted theme on the disk; and what one decoded instrument takes. */
export async function medirInicio({ navegador, url }) {
  const contexto = await celular(navegador)
  const primeiro = await abrir(contexto, url)
  // The painted parts are stored once nothing new was painted for a while.
  await esperar(12_000)
  const bancoMB = (await primeiro.pagina.evaluate(() => window.bytesDeSom)) / 1e6
  await primeiro.pagina.close()
  const { ler, calibrar } = await abrir(contexto, url)
  const { codigo } = await ler()
  const fator = await calibrar()
  await contexto.close()
  return { codigo: codigo * fator, bancoMB }
}

/** What one frame costs while a finger moves something. A phone is about four times slower and has 16 ms. */
export async function medirGestos({ navegador, url }) {
  const contexto = await celular(navegador)
  const { pagina, gastar, calibrar, tocar } = await abrir(contexto, url)
  await esperar(8000)
  await pagina.evaluate(() => {
    window.quadros = 0
    const contar = () => {
      window.quadros++
      requestAnimationFrame(contar)
    }
    contar()
  })
  const arrastar = async (seletor, alcance) => {
    const caixa = await pagina.locator(seletor).first().boundingBox()
    const [x, y] = [caixa.x + caixa.width / 2, caixa.y + caixa.height / 2]
    const antes = await pagina.evaluate(() => window.quadros)
    const { tudo } = await gastar(async () => {
      await tocar('touchStart', [x, y])
      const fim = performance.now() + 2500
      for (let i = 0; performance.now() < fim; i++) await tocar('touchMove', [x + alcance * Math.sin(i / 12), y])
      await tocar('touchEnd')
    })
    await esperar(800)
    return tudo / ((await pagina.evaluate(() => window.quadros)) - antes)
  }
  const fator = await calibrar()
  const rolar = await arrastar('.mover-teclado__thumb', 60)
  const ampliar = await arrastar('.tamanho-teclas', 60)
  await contexto.close()
  return { rolar: rolar * fator, ampliar: ampliar * fator }
}
