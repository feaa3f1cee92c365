/*
 * Checks, in a real browser, the helpers that lean on canvas, image and audio decoding, frames,
 * layout and the file input. The picture cases share one tiny painting whose pixels are known, so
 * size, alpha and rotation can be read from the bytes. Where the browser would open something or
 * draw no frame, a case puts its own function in place of the browser's and checks what the helper
 * does with it.
 */
import { describe, expect, it, vi } from 'vitest'
import { abrirFilePicker } from './abrirFilePicker'
import { onEndOfFrame, onPosLayout } from './agendamento'
import { gerarWaveSilencio } from './gerarWaveSilencio'
import { ImageHolder } from './ImageHolder'
import { ligar } from './Ligacoes'
import { abrirLinkWeb } from './links'
import { MeuCustomImageCache } from './MeuCustomImageCache'
import { calcTextSize, getRectWidgetFromCtx, getWidgetFilhoByValueKey } from './medidas'
import type { Pintura } from './Pintura'
import { ScreenshotUtil } from './ScreenshotUtil'

/** Red above, half-transparent blue below. */
const bandeira: Pintura = {
  largura: 3,
  altura: 2,
  pintar(ctx) {
    ctx.fillStyle = '#f00'
    ctx.fillRect(0, 0, 3, 1)
    ctx.fillStyle = 'rgb(0 0 255 / 50%)'
    ctx.fillRect(0, 1, 3, 1)
  },
}

/**
 * Four bytes a pixel, counted row by row: in a picture 3 wide, index 3 starts the second row.
 */
const pixel = (bytes: Uint8Array, i: number) => [...bytes.subarray(i * 4, i * 4 + 4)]

describe('pictures', () => {
  it('raw pixels carry their alpha; turning puts the top to the right', async () => {
    const { a: reta, b: tamanho } = await ScreenshotUtil.takeScreenshot(bandeira, 'RAW_BMP', 1)
    // 3 × 2 pixels of 4 bytes make 24.
    expect([reta.length, `${tamanho}`]).toEqual([24, 'PointD{x: 3.0, y: 2.0}'])
    // Blue is 128, not 255, because the raw colours are already multiplied by their alpha of one
    // half.
    expect([pixel(reta, 0), pixel(reta, 3)]).toEqual([
      [255, 0, 0, 255],
      [0, 0, 128, 128],
    ])
    const { a: virada, b } = await ScreenshotUtil.takeScreenshot(bandeira, 'RAW_BMP', 1, { isVerticalEsq: true })
    // Turned, the picture is 2 wide and 3 high: its first row has the former bottom at the left
    // and the former top at the right.
    expect([b.x, b.y, pixel(virada, 0)[2], pixel(virada, 1)]).toEqual([2, 3, 128, [255, 0, 0, 255]])
  })

  it.each([
    ['PNG', 'image/png'],
    ['JPG', 'image/jpeg'],
  ] as const)('%s can be read again, at its ratio', async (formato, type) => {
    // A scale of 10 makes 30 × 20 out of 3 × 2.
    const { a } = await ScreenshotUtil.takeScreenshot(bandeira, formato, 10)
    const imagem = await createImageBitmap(new Blob([a], { type }))
    expect([imagem.width, imagem.height]).toEqual([30, 20])
  })

  it('tries again and says at last what failed', async () => {
    const aviso = vi.spyOn(console, 'warn').mockImplementation(() => undefined)
    let vezes = 0
    const teimosa: Pintura = {
      ...bandeira,
      pintar: () => {
        // Fails on the first two calls and succeeds on the third, within the five attempts
        // allowed.
        if (++vezes < 3) throw new Error('not yet')
      },
    }
    expect((await ScreenshotUtil.takeScreenshot(teimosa, 'PNG', 1, { numTentativas: 5 })).a.length).toBeGreaterThan(0)
    // Counting from -9, both attempts stay below 3, so the last error must surface with the count
    // and the label.
    vezes = -9
    await expect(ScreenshotUtil.takeScreenshot(teimosa, 'PNG', 1, { numTentativas: 2, debugLabel: 'x' })).rejects.toThrow(
      'numTentativas: 2 vezes, debugLabel: x',
    )
    // No picture is not an error: the size of -1 tells it.
    expect((await ScreenshotUtil.takeScreenshot(null, 'PNG', 1)).b).toMatchObject({ x: -1, y: -1 })
    aviso.mockRestore()
  })
})

it('the image cache decodes once, tells when an image is there and forgets by length', async () => {
  const cache = new MeuCustomImageCache()
  const { a: bytes } = await ScreenshotUtil.takeScreenshot(bandeira, 'PNG', 1)
  const ih = ImageHolder.v3('x', { bytes, isMemoria: true })
  // The first request finds nothing but starts the decoding. The empty holder gives null too and
  // adds no arrival, so the count below stops at 1.
  expect([cache.obter(ih), cache.obter(ImageHolder.EMPTY)]).toEqual([null, null])
  await expect.poll(() => cache.vnChegadas.value).toBe(1)
  expect(cache.obter(ih)).toMatchObject({ width: 3, height: 2 })
  expect(await ih.getSize()).toEqual({ width: 3, height: 2 })
  // The length is that of the encoded PNG, not of the decoded pixels.
  cache.evictAllMemoryKeysByNumBytes(bytes.length)
  expect(cache.getTodasImages()).toEqual([])
})

describe('frames', () => {
  it('waits for that many, and everybody in a frame ends together', async () => {
    let quadros = 0
    let id = requestAnimationFrame(function contar() {
      quadros++
      // The newest id is kept, since cancelling an older one would not stop the counter.
      id = requestAnimationFrame(contar)
    })
    await onEndOfFrame({ numFrames: 3 })
    expect(quadros).toBeGreaterThanOrEqual(3)
    const ordem: string[] = []
    // A negative count must still finish, and before the call that was made after it.
    await Promise.all([onEndOfFrame({ numFrames: -5 }).then(() => ordem.push('a')), onEndOfFrame().then(() => ordem.push('b'))])
    cancelAnimationFrame(id)
    expect(ordem).toEqual(['a', 'b'])
  })

  it('goes on when the browser draws none', async () => {
    const original = window.requestAnimationFrame
    // Never calls back, so both waits must end by some other means or the test times out.
    window.requestAnimationFrame = () => 0
    try {
      await onEndOfFrame({ numFrames: 2 })
      await new Promise<void>(ok => onPosLayout(() => ok()))
    } finally {
      // Put back even after a failure, or later tests would get no frames.
      window.requestAnimationFrame = original
    }
  })
})

it('finds views and measures them', () => {
  const pai = document.createElement('div')
  pai.innerHTML =
    '<p data-key="a"></p><div data-key="b"><i data-key="a"></i></div><u><b data-key="a" style="position:fixed;left:5px;top:6px;width:7px;height:8px"></b></u>'
  document.body.append(pai)
  // Three elements carry the key. The search goes into the div because its key differs, but the
  // later match in the u element replaces what it found there.
  const achado = getWidgetFilhoByValueKey(pai, 'a')
  // The edges follow from the style: 5 + 7 = 12 and 6 + 8 = 14.
  expect([achado?.tagName, getRectWidgetFromCtx(achado)]).toEqual(['B', { left: 5, top: 6, right: 12, bottom: 14 }])
  pai.remove()
  expect(getRectWidgetFromCtx(achado)).toEqual({ left: 0, top: 0, right: 0, bottom: 0 })
  // A little under four times leaves room for rounding.
  expect(calcTextSize('WWWW', { fontSize: 20 }).width).toBeGreaterThan(calcTextSize('W', { fontSize: 20 }).width * 3.9)
})

it('a cancelled choice of files gives none and closes the loading dialog', async () => {
  const esconder = vi.fn()
  // Opening the dialog returns the function that closes it, so the spy counts the closings.
  ligar({ textos: () => ({ labelGeralCarregando: 'Loading' }) as never, exibirCarregando: () => esconder })
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    expect([this.accept, this.multiple]).toEqual(['.midi,.mid,.kar,.mp4,.avi', true])
    // Sent while click is still running, so the helper must be listening for it before it clicks.
    this.dispatchEvent(new Event('cancel'))
  })
  expect(await abrirFilePicker({ addMidiFiles: true, isApenasUmArquivo: false })).toEqual([])
  expect(esconder).toHaveBeenCalledOnce()
  expect(document.querySelector('input[type=file]')).toBeNull()
})

it('silence can be decoded', async () => {
  // 20,000 µs at 44,100 Hz are 882 samples, exactly 0.02 s. The context has the same rate, so
  // decoding doesn't resample.
  const audio = await new OfflineAudioContext(1, 1, 44_100).decodeAudioData(gerarWaveSilencio(20_000).buffer)
  expect([audio.duration, Math.max(...audio.getChannelData(0))]).toEqual([0.02, 0])
})

it('opens no address that runs code here', () => {
  const abrir = vi.spyOn(window, 'open').mockReturnValue(null)
  expect(() => abrirLinkWeb('javascript:alert(1)')).toThrow()
  abrirLinkWeb('https://example.org/a')
  // One call in the list also proves that the refused address never reached window.open.
  expect(abrir.mock.calls).toEqual([['https://example.org/a', '_blank', 'noopener,noreferrer']])
})
