/*
 * Checks the panel's state without drawing it: which buttons fit in the row, which take touches,
 * what their faces show, and what play and record do. Each test builds a panel with
 * criarPainelDeTeste, hands it commands through ligarComandos, then changes signals or calls the
 * state and reads the outcome. Buttons are written as short words, so that a whole row compares as
 * one string. Toasts are collected in a shared array that is emptied before each test.
 */
import { signal } from '@preact/signals'
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { ligar } from '../foundation/Ligacoes'
import { criarPainelDeTeste } from './ajudaTestes'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import type { EstadoReprodutor, MetronomoDoPainel, TransporteDoPainel } from './comandosPainel'
import type { PainelCentral2State } from './PainelCentral2State'

/**
 * The keys are the nome of each button. A button missing here becomes an empty word in the joined
 * string, so a comparison that includes it fails.
 */
const ATALHOS: Readonly<Record<string, string>> = {
  BtnGaleriaSanfonas: 'gallery',
  Metronome: 'metronome',
  btnStartStopRitmoPianoKorvelAttrs: 'start',
  btnViradaRitmoPianoKorvelAttrs: 'fill',
  btn_agg_aum_dim_tam_teclas_fake: 'size',
  BtnMixer: 'mixer',
  BtnAjustesLayout: 'layout',
  BtnFeedback: 'feedback',
  btnHelpAttrs: 'help',
  BtnConfigGerais: 'settings',
  BtnMaisOpcoes: 'more',
}
/**
 * Numbers in the row are places that hold no button: 2 is written as mover and 5 as the bar
 * between left and right.
 */
const nome = (item: BotaoPCAttrs | number) => (typeof item === 'number' ? { 2: 'mover', 5: '|' }[item] : ATALHOS[item.nome])
const linha = (p: PainelCentral2State) => p.lItensPC.map(nome).join(' ')
const lista = (p: PainelCentral2State) => p.lBtnsMaisOpcoes.map(nome).join(' ')

const toasts: string[] = []
beforeEach(() => {
  // Emptied in place, because the toast handler and the tests hold on to this one array.
  toasts.length = 0
  ligar({ exibirToast: texto => void toasts.push(texto) })
})
// Put here rather than at the end of the test that fakes the timers, so that real ones return even
// when it fails.
afterEach(() => vi.useRealTimers())

describe('what fits beside the display', () => {
  const TODOS = 'gallery metronome start fill | mover size mixer layout feedback help settings'
  it.each([
    [640, 360, 'start fill | mover more', 'size mixer layout feedback help settings gallery metronome'],
    [844, 390, 'gallery metronome start fill | mover size mixer more', 'layout feedback help settings'],
    [1280, 800, 'gallery metronome start fill | mover size mixer layout more', 'feedback help settings'],
    [1920, 1080, TODOS, ''],
  ])('%i × %i', (largura, altura, esperada, resto) => {
    // The two strings together account for every button. What leaves the row turns up in the list,
    // and the more button appears in the row only when the list has something in it.
    const { painel } = criarPainelDeTeste({ largura, altura })
    expect(linha(painel)).toBe(esperada)
    expect(lista(painel)).toBe(resto)
  })

  it('moves buttons over and back with the window, and their dialogs point where the player finds them', () => {
    const { painel, redimensionar } = criarPainelDeTeste({ largura: 1920, altura: 1080 })
    const ancora = () => painel.getBtnWidgetAncoraDialogs(painel.btnMetronomoAttrs).rotulo
    expect(ancora()).toBe('kBtnMetronomo')
    // At this width the metronome is in the list, so its dialog has to point at the more-options
    // button. Both sizes run on one panel, which shows that the places are worked out anew.
    redimensionar({ largura: 640, altura: 360 })
    expect(ancora()).toBe('kBtnMaisOpcoes')
    redimensionar({ largura: 1920, altura: 1080 })
    expect([linha(painel), ancora()]).toEqual([TODOS, 'kBtnMetronomo'])
  })
})

describe('which buttons take touches', () => {
  const vnEstadoReprodutor = signal<EstadoReprodutor>('PARADO')
  const vnIsGravando = signal(false)
  // Just the two signals exist behind this cast. A test that makes the panel call a transport
  // method needs the full object, as in the play and record tests.
  const transporte = { vnEstadoReprodutor, vnIsGravando } as unknown as TransporteDoPainel
  const f = () => {}
  // Wires a function to each button listed below. abrirExibirNotas is left out on purpose: two
  // tests rely on that button having none.
  const completo = () => {
    const t = criarPainelDeTeste({ largura: 1920, altura: 1080 })
    const metronomo = { vnIsExecutando: signal(false), vnContadorTicks: signal(-1), iniciar: f } satisfies MetronomoDoPainel
    t.painel.ligarComandos({
      abrirGaleria: f,
      abrirMetronomo: f,
      abrirMixer: f,
      abrirAjustesLayout: f,
      abrirFeedback: f,
      abrirConfigGerais: f,
      transporte,
      metronomo,
    })
    // Reads the signals anew at each call and keeps the order of this array, not that of the row.
    // That is why more is listed although a row of 1920 pixels has no such button.
    const abertos = () =>
      [
        t.painel.btnGaleriaSanfonasAttrs,
        t.painel.btnMetronomoAttrs,
        t.painel.btnMixerAttrs,
        t.painel.btnAjustesLayoutAttrs,
        t.painel.btnFeedback,
        t.painel.btnConfigGeraisAttrs,
        t.painel.btnMaisOpcoesAttrs,
      ]
        .filter(b => b.vnIsTouchEnabled.value)
        .map(nome)
        .join(' ')
    return { ...t, abertos }
  }
  // The two signals are shared by the whole group, so a state left by one test would disable
  // buttons in the next.
  afterEach(() => {
    vnEstadoReprodutor.value = 'PARADO'
    vnIsGravando.value = false
  })

  it('all of them at rest, fewer while something plays, the layout is arranged or a tip is about one', () => {
    const { abertos, exibirTip, vnDialog, painel } = completo()
    const TODOS = 'gallery metronome mixer layout feedback settings more'
    expect(abertos()).toBe(TODOS)
    vnEstadoReprodutor.value = 'REPRODUZINDO'
    expect(abertos()).toBe('layout more')
    vnEstadoReprodutor.value = 'PARADO'
    vnDialog('KEY_DIALOG_AJUSTES_LAYOUT').value = true
    expect(abertos()).toBe('layout more')
    vnDialog('KEY_DIALOG_AJUSTES_LAYOUT').value = false
    // A tip narrows touches to the button it is about and makes that one glow; null ends the tip
    // and brings the others back.
    exibirTip('KEY_PREF_EXIBIU_TIP_BTN_AUDIO_MIXER')
    expect([abertos(), painel.btnMixerAttrs.vnIsGlowOutside.value]).toEqual(['mixer', true])
    exibirTip(null)
    expect(abertos()).toBe(TODOS)
  })

  it('a disabled button says why', () => {
    const { painel, vnModoPlay } = completo()
    vnEstadoReprodutor.value = 'PAUSADO'
    painel.btnMetronomoAttrs.executar(null)
    // Back to rest first, so that the next toast has the play mode as its only reason. The three
    // calls cover three causes: a paused recording, the chords mode and a function that was not
    // supplied.
    vnEstadoReprodutor.value = 'PARADO'
    vnModoPlay.value = 'MODO_1_ROW_ACODES'
    painel.btnModosToquePianoKorvelAttrs.executar(null)
    painel.btnDialogExibirNotasAttrs.executar(null)
    expect(toasts).toEqual([
      'While playing a recording, it is not possible to change the Metronome',
      'In "Chords Mode" the "Touch Options" of the keyboard are disabled . To use, activate a mode that displays a keyboard',
      'This function is not part of this version',
    ])
  })

  it('a button comes to life when its function arrives', () => {
    const { painel } = completo()
    const abrir = vi.fn()
    expect(painel.btnDialogExibirNotasAttrs.vnIsTouchEnabled.value).toBe(false)
    // A second call with a single command is enough; the button's state follows without a new
    // panel.
    painel.ligarComandos({ abrirExibirNotas: abrir })
    painel.btnDialogExibirNotasAttrs.executar(null)
    expect(abrir).toHaveBeenCalledOnce()
  })
})

describe('faces', () => {
  it('a button that opens a dialog stays down until the dialog holds it, and comes up with it', () => {
    // Faked before the panel exists, so that the timer started by releasing the button is one the
    // test can run.
    vi.useFakeTimers()
    const { painel, vnDialog } = criarPainelDeTeste({ largura: 1920, altura: 1080 })
    const { btnMaisOpcoesAttrs: botao } = painel
    const tocar = () => {
      botao.setEstadoUI(true)
      botao.soltar()
    }
    // First tap: released but still down, held by the open dialog, up when it closes. In the
    // second tap the dialog's signal stays false, and it is the timer that lets the button up.
    tocar()
    expect(botao.vnIsBgPressed.value).toBe(true)
    vnDialog('KEY_DIALOG_MAIS_OPCOES_PC').value = true
    expect(botao.vnIsBgPressed.value).toBe(true)
    vnDialog('KEY_DIALOG_MAIS_OPCOES_PC').value = false
    expect(botao.vnIsBgPressed.value).toBe(false)
    // A dialog that never comes doesn't leave it stuck.
    tocar()
    vi.runAllTimers()
    expect(botao.vnIsBgPressed.value).toBe(false)
  })

  it('the more-options button wears the face of the one that opened a dialog from the list', () => {
    const { painel, redimensionar, vnDialog } = criarPainelDeTeste({ largura: 640, altura: 360 })
    const marca = () => painel.btnMaisOpcoesAttrs.vnMarca.value?.imagem
    // At 640 pixels the mixer is in the list, so its open dialog lends its mark to the more
    // button. At 844 the mixer has its own place in the row, and the usual mark returns although
    // the dialog is still open.
    vnDialog('KEY_DIALOG_MIXER').value = true
    expect(marca()).toBe('icnAudioMixerPC')
    redimensionar({ largura: 844, altura: 390 })
    expect(marca()).toBe('icnMaisOpcoesPCSolto')
  })

  it('the pendulum swings once a tick, also over the bar line of three beats', () => {
    const { painel } = criarPainelDeTeste({ largura: 844, altura: 390 })
    const vnContadorTicks = signal(-1)
    painel.ligarComandos({ metronomo: { vnIsExecutando: signal(true), vnContadorTicks, iniciar: () => {} } })
    // The side follows the running count, not the beat within the bar. In a bar of three, beats 0,
    // 1, 2, 0 would put two even numbers next to each other, and the pendulum would stay on one
    // side; counts 2 and 3 differ.
    const lados = Array.from({ length: 7 }, (_, i) => {
      vnContadorTicks.value = i
      return painel.btnMetronomoAttrs.vnIsMarcaFlipH.value
    })
    expect(lados).toEqual([true, false, true, false, true, false, true])
  })
})

describe('play and record', () => {
  // A running recording comes first: both buttons end it. Otherwise play follows the player's
  // state, and record stops a playing or paused player instead of starting to record.
  it.each([
    // recording, player, tapped, what happens
    [true, 'PARADO', 'play', 'encerrar'],
    [false, 'REPRODUZINDO', 'play', 'pausar'],
    [false, 'PAUSADO', 'play', 'resumir'],
    [false, 'PARADO', 'play', 'abrir'],
    [false, 'PARADO', 'rec', 'iniciar'],
    [false, 'REPRODUZINDO', 'rec', 'parar'],
    [false, 'PAUSADO', 'rec', 'parar'],
    [true, 'PARADO', 'rec', 'encerrar'],
  ] as const)('recording %s, player %s: %s → %s', (isGravando, estado, botao, esperado) => {
    const feito: string[] = []
    // The actions only note their names and change no signal, so each case stays in the state it
    // was given.
    const anota = (o: string) => () => void feito.push(o)
    const { painel } = criarPainelDeTeste({ largura: 844, altura: 390 })
    painel.ligarComandos({
      transporte: {
        vnEstadoReprodutor: signal(estado),
        vnIsGravando: signal(isGravando),
        getReprodutorAtual: () => ({ estado, pausar: anota('pausar'), resumir: anota('resumir') }),
        exibirAbrirGravacao: anota('abrir'),
        iniciarGravacao: anota('iniciar'),
        encerrarGravacaoESalvar: anota('encerrar'),
        pararReproducao: anota('parar'),
        gravarEventoVirada: anota('virada'),
      },
    })
    if (botao === 'play') painel.onTapPlay()
    else painel.onTapRec()
    // The exact list also proves that nothing else was called along with the expected action.
    expect(feito).toEqual([esperado])
  })
})
