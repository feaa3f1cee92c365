import { type Browser, type BrowserContextOptions, type CDPSession, chromium, type Locator, type Page } from 'playwright-core'
import { inject } from 'vitest'

interface Ouvido {
  rms: number
  pico: number
  /** Fundamental of what sounds; 0 in silence. */
  hz: number
}

declare global {
  interface Window {
    ouvir(segundos: number): Float32Array
    vozes(): number
    taxa(): number
  }
}

/** Listens at the instrument's output and counts the samples that play, without the app knowing. */
function escuta(): void {
  const original = Object.getOwnPropertyDescriptor(BaseAudioContext.prototype, 'destination')?.get
  const saidas = new WeakMap<BaseAudioContext, GainNode>()
  const ouvidos: AnalyserNode[] = []
  Object.defineProperty(BaseAudioContext.prototype, 'destination', {
    get(this: BaseAudioContext) {
      const destino = original?.call(this)
      if (!(this instanceof AudioContext)) return destino
      let saida = saidas.get(this)
      if (!saida) {
        saida = new GainNode(this)
        const ouvido = new AnalyserNode(this, { fftSize: 32768 })
        saida.connect(destino)
        saida.connect(ouvido)
        saidas.set(this, saida)
        ouvidos.push(ouvido)
      }
      return saida
    },
  })
  const tocando = new Set<AudioBufferSourceNode>()
  const { start } = AudioBufferSourceNode.prototype
  AudioBufferSourceNode.prototype.start = function (...args: Parameters<typeof start>) {
    if (this.context instanceof AudioContext) {
      tocando.add(this)
      this.addEventListener('ended', () => tocando.delete(this))
    }
    start.apply(this, args)
  }
  window.vozes = () => tocando.size
  window.taxa = () => ouvidos[0]?.context.sampleRate ?? 0
  window.ouvir = segundos => {
    const dados = new Float32Array(32768)
    for (const ouvido of ouvidos) {
      const parte = new Float32Array(ouvido.fftSize)
      ouvido.getFloatTimeDomainData(parte)
      for (let i = 0; i < dados.length; i++) dados[i] = (dados[i] ?? 0) + (parte[i] ?? 0)
    }
    return dados.slice(-Math.min(dados.length, Math.round(segundos * window.taxa())))
  }
}

/** The built instrument in a real browser, played with real touches. */
export class Instrumento {
  private static navegador: Promise<Browser> | null = null
  readonly falhas: string[] = []
  /** What the console says of a start that fails. */
  private readonly registro: string[] = []
  private readonly dedos = new Map<number, { x: number; y: number }>()

  private constructor(
    readonly pagina: Page,
    private readonly fio: CDPSession,
  ) {
    pagina.on('pageerror', erro => this.falhas.push(String(erro)))
    pagina.on('console', linha => linha.type() === 'error' && this.registro.push(linha.text()))
  }

  static async abrir({
    largura = 844,
    altura = 390,
    antes,
    ...opcoes
  }: BrowserContextOptions & { largura?: number; altura?: number; antes?: (pagina: Page) => Promise<unknown> } = {}): Promise<Instrumento> {
    Instrumento.navegador ??= chromium.launch({
      executablePath: process.env.CHROMIUM_PATH ?? 'chromium',
      args: ['--autoplay-policy=no-user-gesture-required', '--disable-background-networking'],
    })
    const navegador = await Instrumento.navegador
    const contexto = await navegador.newContext({
      viewport: { width: largura, height: altura },
      hasTouch: true,
      isMobile: true,
      locale: 'en-US',
      ...opcoes,
    })
    const pagina = await contexto.newPage()
    const instrumento = new Instrumento(pagina, await contexto.newCDPSession(pagina))
    await pagina.addInitScript(escuta)
    await antes?.(pagina)
    await pagina.goto(inject('endereco'))
    await instrumento.pronto()
    return instrumento
  }

  static async encerrar(): Promise<void> {
    await (await Instrumento.navegador)?.close()
    Instrumento.navegador = null
  }

  /** The opening picture has gone and the visible keys can sound. */
  async pronto(): Promise<void> {
    await this.pagina.waitForFunction(() => !document.querySelector('#abertura:not(.falhou)'), undefined, { timeout: 20_000 })
    if (await this.pagina.$('#abertura')) throw new Error(`The instrument did not start:\n${this.registro.join('\n')}`)
    await this.pagina.waitForSelector('main[aria-busy=false]', { timeout: 20_000 })
  }

  async recarregar(): Promise<void> {
    this.dedos.clear()
    await this.pagina.reload()
    await this.pronto()
  }

  async fechar(): Promise<void> {
    await this.pagina.context().close()
  }

  private tocar(type: 'touchStart' | 'touchMove' | 'touchEnd' | 'touchCancel', dedos = [...this.dedos]) {
    return this.fio.send('Input.dispatchTouchEvent', { type, touchPoints: dedos.map(([id, ponto]) => ({ id, ...ponto })) })
  }
  descer(dedo: number, x: number, y: number) {
    this.dedos.set(dedo, { x, y })
    return this.tocar('touchStart')
  }
  mover(dedo: number, x: number, y: number) {
    this.dedos.set(dedo, { x, y })
    return this.tocar('touchMove')
  }
  /** The browser wants to hear which finger has left, not which ones stay. */
  async subir(dedo: number) {
    const ponto = this.dedos.get(dedo)
    this.dedos.delete(dedo)
    if (ponto) await this.tocar('touchEnd', [[dedo, ponto]])
  }
  /** Taps with one finger while the others stay where they are; the page's own `tap` would lift them. */
  async tocarEm(dedo: number, alvo: Locator): Promise<void> {
    await alvo.scrollIntoViewIfNeeded()
    const ponto = await alvo.evaluate(async elemento => {
      for (;;) {
        const { x, y, width, height } = elemento.getBoundingClientRect()
        const meio = { x: x + width / 2, y: y + height / 2 }
        // Something that leaves may still lie over it.
        if (elemento.contains(document.elementFromPoint(meio.x, meio.y))) return meio
        await new Promise(requestAnimationFrame)
      }
    })
    await this.descer(dedo, ponto.x, ponto.y)
    await this.subir(dedo)
  }
  /** The system takes every finger away, as for an incoming call. */
  cancelar() {
    this.dedos.clear()
    return this.tocar('touchCancel')
  }
  esperar(ms: number) {
    return this.pagina.waitForTimeout(ms)
  }

  /** How far two pictures of the page lie apart where they differ most, out of 255. Single pixels don't count. */
  diferenca(...imagens: [Buffer, Buffer]): Promise<number> {
    return this.pagina.evaluate(
      async urls => {
        const [a = [], b = []] = await Promise.all(
          urls.map(async url => {
            const imagem = await createImageBitmap(await (await fetch(url)).blob())
            const [w, h] = [imagem.width >> 3, imagem.height >> 3]
            const ctx = new OffscreenCanvas(w, h).getContext('2d')
            if (ctx) ctx.imageSmoothingQuality = 'high'
            ctx?.drawImage(imagem, 0, 0, w, h)
            return ctx?.getImageData(0, 0, w, h).data
          }),
        )
        return Array.from(a).reduce((maior, v, i) => Math.max(maior, Math.abs(v - (b[i] ?? 0))), 0)
      },
      imagens.map(imagem => `data:image/png;base64,${imagem.toString('base64')}`),
    )
  }

  vozes(): Promise<number> {
    return this.pagina.evaluate(() => window.vozes())
  }

  /** Listens without a break until the returned function is called, which tells how quiet it has been. */
  async vigiar(): Promise<() => Promise<number>> {
    const vigia = await this.pagina.evaluateHandle(() => {
      const estado = { menor: Number.POSITIVE_INFINITY, relogio: 0 }
      estado.relogio = window.setInterval(() => {
        const dados = window.ouvir(0.1)
        estado.menor = Math.min(estado.menor, Math.sqrt(dados.reduce((soma, v) => soma + v * v, 0) / dados.length))
      }, 50)
      return estado
    })
    return () =>
      vigia.evaluate(({ menor, relogio }) => {
        clearInterval(relogio)
        return menor
      })
  }

  private async som(segundos: number): Promise<{ dados: number[]; taxa: number }> {
    return this.pagina.evaluate(s => ({ dados: [...window.ouvir(s)], taxa: window.taxa() }), segundos)
  }

  async ouvir(segundos = 0.2): Promise<Ouvido> {
    const { dados, taxa } = await this.som(segundos)
    const rms = Math.sqrt(dados.reduce((soma, v) => soma + v * v, 0) / Math.max(1, dados.length))
    return { rms, pico: dados.reduce((pico, v) => Math.max(pico, Math.abs(v)), 0), hz: rms > 1e-4 ? fundamental(dados, taxa) : 0 }
  }

  /** How many cents what sounds lies above the note that it should be. */
  async desafinacao(esperado: number): Promise<number> {
    const { dados, taxa } = await this.som(0.4)
    // A wave of a few samples has no precise autocorrelation; there the strongest line near the note tells.
    if (esperado < 1000) return cents(fundamental(dados, taxa), esperado)
    const passos = Array.from({ length: 121 }, (_, i) => i - 60)
    const linhas = passos.map(c => nivel(dados, taxa, esperado * 2 ** (c / 1200)))
    const melhor = Math.max(...linhas)
    const total = Math.sqrt(dados.reduce((soma, v) => soma + v * v, 0) / dados.length)
    return melhor > total / 2 ? (passos[linhas.indexOf(melhor)] ?? 0) : Number.POSITIVE_INFINITY
  }

  /** Level of the single frequencies in what sounds now. */
  async niveis(frequencias: readonly number[], segundos = 0.3): Promise<number[]> {
    const { dados, taxa } = await this.som(segundos)
    return frequencias.map(hz => nivel(dados, taxa, hz))
  }
}

/** Goertzel with a Hann window: one bin of a spectrum at any frequency. */
function nivel(dados: readonly number[], taxa: number, hz: number): number {
  const n = dados.length
  let re = 0
  let im = 0
  for (let i = 0; i < n; i++) {
    const v = (dados[i] ?? 0) * (0.5 - 0.5 * Math.cos((2 * Math.PI * i) / n))
    re += v * Math.cos((2 * Math.PI * hz * i) / taxa)
    im += v * Math.sin((2 * Math.PI * hz * i) / taxa)
  }
  return (4 * Math.hypot(re, im)) / n
}

/** Normalised autocorrelation; the first strong peak, refined by a parabola. */
function fundamental(dados: readonly number[], taxa: number): number {
  const menor = Math.floor(taxa / 4500)
  const maior = Math.min(Math.floor(taxa / 27), Math.floor(dados.length / 2))
  const n = dados.length - maior - 1
  const semelhanca = (atraso: number) => {
    let a = 0
    let b = 0
    let c = 0
    for (let i = 0; i < n; i++) {
      const x = dados[i] ?? 0
      const y = dados[i + atraso] ?? 0
      a += x * y
      b += x * x
      c += y * y
    }
    return a / Math.sqrt(b * c + 1e-12)
  }
  const r = Array.from({ length: maior + 2 }, (_, atraso) => (atraso < menor - 1 ? 0 : semelhanca(atraso)))
  const melhor = Math.max(...r.slice(menor))
  for (let i = menor; i <= maior; i++) {
    const [antes = 0, aqui = 0, depois = 0] = [r[i - 1], r[i], r[i + 1]]
    if (aqui > melhor * 0.93 && aqui >= antes && aqui >= depois) return taxa / (i + (antes - depois) / (2 * (antes - 2 * aqui + depois)))
  }
  return 0
}

export const cents = (a: number, b: number): number => 1200 * Math.log2(a / b)
/** Frequency of a key, counted in semitones from C4. */
export const hzDeC4 = (semitons: number): number => 440 * 2 ** ((semitons - 9) / 12)
