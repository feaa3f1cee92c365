/*
 * Shows short messages in the main overlay and removes them after their time, a press on the close
 * button or a swipe down. `exibir` creates the state, inserts its overlay entry and starts the
 * timer; the widget then turns `vnVisivel` on in the next animation frame. Every way out goes
 * through `fechar`, which hides the bar first and takes the entry out of the overlay once
 * `MS_SAIDA` has passed.
 */
import { Strings } from '../texts/Strings'
import './ToastOverlay.css'
import { signal } from '@preact/signals'
import { useLayoutEffect, useState } from 'preact/hooks'
import { isLowBudgetPerf, isTela7Mais } from '../foundation/dispositivo'
import type { OpcoesToast } from '../foundation/Ligacoes'
import type { Milissegundos } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { IconButtonVK } from './IconButtonVK'
import { IconHolder } from './IconHolder'
import type { NomeIcone } from './icones/desenhos'
import { Icone } from './icones/Icone'
import { EntradaSobreposicao, sobreposicaoPrincipal } from './Sobreposicao'
import { reivindicarPressao, seguirPonteiro } from './toque'

/**
 * Time between hiding the bar and removing its entry. An exit transition that lasts longer than
 * this is cut off.
 */
const MS_SAIDA = 240

/** Width of a toast in a window of that width. */
function getLargScakBar(larguraTela: number, isCelular: boolean, customWidth?: number | null): number {
  // A custom width wins outright. On a phone the width is 500 whatever the window; elsewhere the
  // window's width is held between 300 and 1000, so 1280 gives 1000 and 800 stays 800.
  return customWidth ?? (isCelular ? 500 : Math.min(1000, Math.max(300, larguraTela)))
}

/** One short message. Several may show at the same time, the newest on top; each goes on its own time. */
export class ToastOverlayWidgetState {
  /**
   * Starts false, so that the first draw carries the class `toast__barra--fora` and the bar has a
   * state to come in from.
   */
  readonly vnVisivel = signal(false)
  private readonly entrada = new EntradaSobreposicao(() => <ToastOverlayWidget state={this} />)
  private relogio: ReturnType<typeof setTimeout> | undefined
  private fechando = false

  private constructor(
    readonly texto: string,
    readonly duracao: Milissegundos,
    readonly icone: NomeIcone | null,
    readonly opcoes: OpcoesToast,
  ) {}

  static exibir(texto: string, duracao: Milissegundos, icone: NomeIcone | null = null, opcoes: OpcoesToast = {}): void {
    const toast = new ToastOverlayWidgetState(texto, duracao, icone, opcoes)
    sobreposicaoPrincipal.inserir(toast.entrada)
    // Counted from here: a hidden page draws nothing, and a message must not wait in it for ever.
    toast.relogio = setTimeout(() => toast.fechar(), duracao)
  }

  fechar(): void {
    // The timer, the button and a swipe can each end up here. Without this guard a second call
    // would schedule a second removal.
    if (this.fechando) return
    this.fechando = true
    clearTimeout(this.relogio)
    this.vnVisivel.value = false
    // The entry outlives the hiding, because the bar needs its element in the page while it moves
    // out.
    setTimeout(() => sobreposicaoPrincipal.remover(this.entrada), MS_SAIDA)
  }
}

function ToastOverlayWidget({ state }: { state: ToastOverlayWidgetState }) {
  const { icone, opcoes, texto } = state
  const celular = !isTela7Mais()
  const [arrasto, setArrasto] = useState(0)
  useLayoutEffect(() => {
    // The class must change on an element that is already in the page; set during the first draw,
    // there would be nothing to animate from.
    const quadro = requestAnimationFrame(() => {
      state.vnVisivel.value = true
    })
    return () => cancelAnimationFrame(quadro)
  }, [state])

  // Swiped down, the message goes.
  const onPointerDown = (e: PointerEvent) => {
    if (!reivindicarPressao(e)) return
    seguirPonteiro(e.pointerId, {
      mover: m => setArrasto(Math.max(0, m.clientY - e.clientY)),
      soltar: m => {
        // Beyond 40px the message closes, so 41 closes it and 40 lets it return to its place.
        // Upward movement never shifts the bar, as the offset is held at 0 or more.
        if (m.clientY - e.clientY > 40) state.fechar()
        else setArrasto(0)
      },
      cancelar: () => setArrasto(0),
    })
  }

  const largura = getLargScakBar(vnTamanhoTela.value.largura, celular, opcoes.customWidth)
  const classe = `toast__barra${isLowBudgetPerf() ? ' toast__barra--opaca' : ''}${state.vnVisivel.value ? '' : ' toast__barra--fora'}`
  return (
    <div
      class={`toast${opcoes.ignorarToques ? ' toast--ignora' : ''}`}
      style={{ width: largura, paddingBottom: celular ? 50 : 100 }}
      onPointerDown={onPointerDown}
    >
      <div class={classe} role="status" style={arrasto ? { transform: `translateY(${arrasto}px)`, transitionDuration: '0ms' } : undefined}>
        <div class="toast__conteudo">
          {icone && <Icone nome={icone} tamanho={28} cor={opcoes.icnColor ?? 0xffe6e6e6} />}
          <span class="toast__texto">{texto}</span>
        </div>
        {opcoes.exibirBtnFechar !== false && (
          <IconButtonVK
            holder={new IconHolder('close', { icnColor: 0xffb4b4b4, onPressed: () => state.fechar(), rotulo: Strings.rotuloFechar })}
          />
        )}
      </div>
    </div>
  )
}
