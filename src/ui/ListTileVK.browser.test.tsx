/*
 * Drives the tile, its switch, the slider and the number picker in a real browser page with
 * synthetic pointer and keyboard events. Each test draws into one shared root, finds elements by
 * role or exact text, moves a simulated finger over them and checks which callbacks were called.
 * Time is real: long presses and pauses are waited out, so the delays in the tests have to fit the
 * limits of the widgets. The root is emptied after each test, so no state is carried over.
 */
import { type ComponentChild, render } from 'preact'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { fatosDaJanela, ResourceManager } from '../foundation/ResourceManager'
import { ChaveEstado } from './ChaveEstado'
import { IconHolder } from './IconHolder'
import { type ListTileVKState, ListTileVKWidget } from './ListTileVK'
import { MeuSliderWidget } from './MeuSlider'
import { NumberPickerVKWidget } from './NumberPickerVK'
import { OnlyOnePointerGroup } from './OnlyOnePointerRecognizer'
import { OnlyOnePointerRecognizerWidget } from './OnlyOnePointerRecognizerWidget'
import { SwitchDialogStyleWidget } from './SwitchDialogStyle'

// The locale is fixed, so that texts don't depend on the machine's language.
if (!ResourceManager.isInicializado) ResourceManager.inicializar({ ...fatosDaJanela(), locale: 'en' })

/**
 * Attached to the document because the finger takes its start from the element's laid-out box; a
 * detached one would measure 0.
 */
const raiz = document.body.appendChild(document.createElement('div'))
raiz.style.width = '360px'
const espera = (ms: number) => new Promise(ok => setTimeout(ok, ms))
/**
 * Drawing again into the same root updates the mounted widgets instead of replacing them, so their
 * state survives a change of props.
 */
const mostrar = (vista: ComponentChild) => render(vista, raiz)
const achar = (seletor: string) => {
  const e = raiz.querySelector(seletor)
  if (!e) throw new Error(`No ${seletor}`)
  return e
}
const texto = (t: string) => {
  // Compares the whole text of a span, and the first match in document order wins.
  const e = [...raiz.querySelectorAll('span')].find(s => s.textContent === t)
  if (!e) throw new Error(`No text ${t}`)
  return e
}

afterEach(() => render(null, raiz))

/** One finger. It begins in the middle of the element. */
function dedo(alvo: Element, pointerId = 7, tipo = 'touch') {
  const r = alvo.getBoundingClientRect()
  // Kept between calls: each move adds to the last position, so `mover(5)` followed by twelve
  // times `mover(1)` ends 17 pixels from the start.
  let x = r.left + r.width / 2
  let y = r.top + r.height / 2
  // Events go to the element first touched even when the finger has left its box, and bubble from
  // there to the row and its ancestors.
  const enviar = (nome: string, em: EventTarget = alvo) =>
    em.dispatchEvent(
      new PointerEvent(nome, {
        bubbles: true,
        cancelable: true,
        pointerId,
        pointerType: tipo,
        isPrimary: pointerId === 7,
        clientX: x,
        clientY: y,
      }),
    )
  // The press happens on creation, so whoever calls `dedo` has a finger down until `soltar` or
  // `cancelar`.
  enviar('pointerdown')
  return {
    mover(dx: number, dy = 0) {
      x += dx
      y += dy
      enviar('pointermove')
    },
    soltar: () => enviar('pointerup'),
    cancelar: () => enviar('pointercancel'),
  }
}
const tocar = (alvo: Element, pointerId?: number) => dedo(alvo, pointerId).soltar()

describe('selection', () => {
  it('a long press selects; in selection mode taps toggle and never open', async () => {
    const abrir = vi.fn()
    const selecionar = vi.fn()
    const tile = (modo: boolean, isSelected: boolean) => (
      <ListTileVKWidget
        tit="Song"
        isSelectableLongPress
        isEmModoSelecaoOneTap={modo}
        isSelected={isSelected}
        onSelected={selecionar}
        onTapTile={abrir}
      />
    )
    mostrar(tile(false, false))
    const d = dedo(texto('Song'))
    // Long enough for the press to count as a long one while the finger is still down.
    await espera(560)
    d.soltar()
    expect(selecionar.mock.calls).toEqual([[true]])
    // Letting go after a long press mustn't open the row as well.
    expect(abrir).not.toHaveBeenCalled()

    mostrar(tile(true, true))
    tocar(texto('Song'))
    expect(selecionar).toHaveBeenLastCalledWith(false)
    // The owner hasn't drawn again since the last tap, so true shows that the tile turns its own
    // copy of the selection round each time.
    tocar(texto('Song'))
    expect(selecionar).toHaveBeenLastCalledWith(true)
    expect(abrir).not.toHaveBeenCalled()
  })

  it('a finger that begins to scroll neither taps nor selects', async () => {
    const abrir = vi.fn()
    const selecionar = vi.fn()
    mostrar(<ListTileVKWidget tit="Song" isSelectableLongPress onSelected={selecionar} onTapTile={abrir} />)
    const d = dedo(texto('Song'))
    // The finger moves away before the wait, so the long press has to be given up, not just the
    // tap.
    d.mover(0, 30)
    await espera(560)
    d.soltar()
    expect(abrir).not.toHaveBeenCalled()
    expect(selecionar).not.toHaveBeenCalled()
  })
})

describe('switch', () => {
  it('a tap on the row flips it; during the pause it refuses, from the row and by itself', async () => {
    const mudou = vi.fn()
    mostrar(<ListTileVKWidget tit="Sustain" addSwitch onSwitchChanged={mudou} msTimerEvitarDuploClique={150} />)
    tocar(texto('Sustain'))
    expect(mudou.mock.calls).toEqual([[true]])
    // Both taps fall within the 150 ms that the first one started: one is refused by the row, the
    // other by the switch itself.
    tocar(texto('Sustain'))
    tocar(achar('[role=switch]'))
    await espera(20)
    expect(mudou).toHaveBeenCalledTimes(1)
    expect(achar('[role=switch]').getAttribute('aria-checked')).toBe('true')
    // Together with the 20 ms above this outlasts the pause, so the next tap counts again.
    await espera(160)
    tocar(achar('[role=switch]'))
    expect(mudou).toHaveBeenLastCalledWith(false)
  })

  it('its owner can move it without hearing of it', async () => {
    const mudou = vi.fn()
    const chave = new ChaveEstado<ListTileVKState>()
    mostrar(<ListTileVKWidget chave={chave} tit="Loop" addSwitch onSwitchChanged={mudou} />)
    chave.currentState?.setSwitchValue(true)
    // The redraw after a signal change isn't immediate, so the attribute is read a little later.
    await espera(20)
    expect(achar('[role=switch]').getAttribute('aria-checked')).toBe('true')
    expect(mudou).not.toHaveBeenCalled()
  })

  it.each([
    [12, true],
    [8, false],
  ])('dragged by %i pixels and let go', (pixels, ligado) => {
    const mudou = vi.fn()
    mostrar(<SwitchDialogStyleWidget initialValue={false} onChanged={mudou} />)
    const d = dedo(achar('[role=switch]'))
    // Five pixels in one step, then single ones: 17 in all must turn the switch on and 13 must
    // not. The empty list in the second case also shows that letting go isn't taken for a tap,
    // which would flip it.
    d.mover(5)
    for (let i = 0; i < pixels; i++) d.mover(1)
    d.soltar()
    expect(mudou.mock.calls).toEqual(ligado ? [[true]] : [])
  })
})

describe('pointers', () => {
  it('one finger at a time presses rows, whatever the group spans; the keys hear every finger', () => {
    const [a, b, tecla] = [vi.fn(), vi.fn(), vi.fn()]
    // Both wrappers share this object, which is what makes a finger on A block the row in the
    // other wrapper.
    const grupo = new OnlyOnePointerGroup()
    mostrar(
      <>
        <OnlyOnePointerRecognizerWidget grupo={grupo}>
          <ListTileVKWidget tit="A" onTapTile={a} />
        </OnlyOnePointerRecognizerWidget>
        <OnlyOnePointerRecognizerWidget grupo={grupo}>
          <div onPointerDown={tecla}>
            <ListTileVKWidget tit="B" onTapTile={b} />
          </div>
        </OnlyOnePointerRecognizerWidget>
      </>,
    )
    const primeiro = dedo(texto('A'))
    tocar(texto('B'), 8)
    expect(b).not.toHaveBeenCalled()
    // The plain handler around B hears the second finger although the row refuses it.
    expect(tecla).toHaveBeenCalledTimes(1)
    // Frees the group without a tap: B reacts to the next finger, and A is never called.
    primeiro.cancelar()
    tocar(texto('B'), 9)
    expect(b).toHaveBeenCalledTimes(1)
    expect(a).not.toHaveBeenCalled()
  })

  it('the innermost button takes the tap', () => {
    const [fora, dentro] = [vi.fn(), vi.fn()]
    mostrar(<ListTileVKWidget tit="File" onTapTile={fora} icnsDir={[new IconHolder('delete', { onPressed: dentro, rotulo: 'Delete' })]} />)
    // The event bubbles from the icon through the row, so both could react to it.
    tocar(achar('[aria-label=Delete]'))
    expect(dentro).toHaveBeenCalledTimes(1)
    expect(fora).not.toHaveBeenCalled()
  })
})

it('a title is text, whatever it holds, and keyboard and screen reader reach the row', () => {
  const abrir = vi.fn()
  mostrar(<ListTileVKWidget tit="<img src=x onerror=alert(1)>" onTapTile={abrir} />)
  expect(raiz.querySelector('img')).toBeNull()
  expect(texto('<img src=x onerror=alert(1)>')).toBeTruthy()
  const botao = achar('[role=button]') as HTMLElement
  botao.focus()
  // A synthetic key press causes no click by itself, so the two calls expected below are one from
  // the key handler and one from `click()`.
  botao.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  botao.click()
  expect(abrir).toHaveBeenCalledTimes(2)
})

it('a slow drag of thirty pixels moves the tempo by about nine, live, and ends once', () => {
  const valores: number[] = []
  const fim = vi.fn()
  const desenhar = (value: number) =>
    mostrar(
      <NumberPickerVKWidget
        value={value}
        min={40}
        max={240}
        width={90}
        height={45}
        pixelsPorUnidade={3}
        onFimMovimento={fim}
        onChanged={v => {
          // The owner's part: each value goes back in as the new `value`, as in live use, while
          // the drag is still going on.
          valores.push(v)
          desenhar(v)
        }}
      />,
    )
  desenhar(100)
  const d = dedo(achar('[role=spinbutton]'))
  for (let i = 0; i < 30; i++) d.mover(1)
  d.soltar()
  // Thirty pixels at 3 per unit are 10 units, so 110 at most. The lower limit of 108 leaves room
  // for the pixels spent before the drag is recognised.
  expect(valores.at(-1)).toBeGreaterThanOrEqual(108)
  expect(valores.at(-1)).toBeLessThanOrEqual(110)
  expect(fim).toHaveBeenCalledTimes(1)
})

it('a finger that scrolls past a slider leaves it alone; one that goes sideways takes it along', () => {
  const mudou = vi.fn()
  mostrar(<MeuSliderWidget value={20} onChanged={mudou} />)
  const rolando = dedo(achar('[role=slider]'))
  // Mostly downwards, and then cancelled, as a browser does when it takes the finger over for
  // scrolling.
  rolando.mover(1, 20)
  rolando.cancelar()
  expect(mudou).not.toHaveBeenCalled()
  const d = dedo(achar('[role=slider]'))
  d.mover(10)
  // The finger starts in the middle of the slider and not at the value of 20, so passing 50 after
  // ten pixels shows that the value follows the finger's place, not the distance moved.
  expect(mudou.mock.lastCall?.[0]).toBeGreaterThan(50)
  d.soltar()
})
