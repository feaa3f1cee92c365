/*
 * Builds the options for a text input that fills the screen and is shown in the loading dialog's
 * slot. The editor and the dialog's onDispose share one Edicao object, which holds the current
 * text and whether the user has answered. Done and Cancel mark it as answered, close the dialog
 * and then call back. Any other way of closing, such as the back button or putting the keyboard
 * away, leaves it unanswered, and onDispose then passes the text to onInterrompido.
 */
import { signal } from '@preact/signals'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { UtilA } from '../foundation/UtilA'
import type { Parar } from '../foundation/unidades'
import { Strings } from '../texts/Strings'
import { AnchoredDialogWidget } from './AnchoredDialog'
import { BgDialogDecoratorState } from './BgDialogDecorator'
import './InputTextFullScreen.css'
import { ListTileVKWidget } from './ListTileVK'
import { QualDialogPropositosGerais } from './QualDialogPropositosGerais'
import type { LayoutDialogs, OpcoesDialogCarregando, OpcoesInputTextFullScreen } from './servicosDialogs'

export interface PedidoInputText extends OpcoesInputTextFullScreen {
  titulo: string
  texto: string
  onConcluido: (texto: string) => void
}

const MAX_CHARS_DEFAULT = 202

/** What the loading slot needs to host a text input of the screen's size. */
export function opcoesInputTextFullScreen(layout: LayoutDialogs, pedido: PedidoInputText): OpcoesDialogCarregando {
  const padding = AnchoredDialogWidget.paddingTitDefault
  // Starts with the given text, so closing without typing hands that same text back.
  const edicao: Edicao = { elemento: null, texto: pedido.texto, respondida: false }
  const fechar = () => {
    edicao.elemento?.blur()
    layout.exibirDialogCarregando(false)
  }
  return {
    qualDialog: QualDialogPropositosGerais.DIALOG_TEXT_INPUT_FULLSCREEN,
    permitirFecharComBtnVoltar: true,
    enableCloseOnTapOutside: true,
    exibirBtnOk: false,
    sizeDialog: BgDialogDecoratorState.getSizeMathTela(),
    padding: { left: padding.left, right: padding.right, top: 0, bottom: 0 },
    customWidgetCentro: <Editor pedido={pedido} edicao={edicao} fechar={fechar} />,
    onDispose: () => {
      if (!edicao.respondida) pedido.onInterrompido?.(edicao.texto)
    },
  }
}

/**
 * A plain object rather than component state: writing to it draws nothing, and onDispose can read
 * it without going through the editor.
 */
interface Edicao {
  elemento: HTMLTextAreaElement | null
  texto: string
  /** Done or Cancel was chosen. */
  respondida: boolean
}

interface Props {
  pedido: PedidoInputText
  edicao: Edicao
  fechar: () => void
}

/** A screen keyboard takes at least this much of the window. */
const ALTURA_TECLADO = 120

/** Calls back when the screen keyboard has been put away. */
function aoEsconderTeclado(callback: () => void): Parar {
  const area = window.visualViewport
  if (!area) return () => {}
  let aberto = false
  const medir = () => {
    const antes = aberto
    // Multiplying by the scale cancels pinch zoom: in a window of 800, zoom 2 gives 800 - 400 * 2
    // = 0. A keyboard that leaves 500 gives 300, which counts as open.
    aberto = window.innerHeight - area.height * area.scale > ALTURA_TECLADO
    // Fires on the change from open to closed, so an input used with a hardware keyboard isn't
    // closed by a mere resize.
    if (antes && !aberto) callback()
  }
  area.addEventListener('resize', medir)
  return () => area.removeEventListener('resize', medir)
}

function Editor({ pedido, edicao, fechar }: Props) {
  const { titulo, texto, hintText, minMaxChars, onConcluido, onCancelado } = pedido
  const [vnTamanho] = useState(() => signal(texto.length))
  const ref = useRef<HTMLTextAreaElement>(null)
  useLayoutEffect(() => {
    edicao.elemento = ref.current
    return aoEsconderTeclado(fechar)
  }, [])
  const concluir = () => {
    // Must be set before fechar, or a dispose during closing would report an interruption as well.
    edicao.respondida = true
    fechar()
    onConcluido(edicao.texto)
  }
  // Without minMaxChars the upper limit still applies, but no counter is shown. The minimum
  // affects just the counter's look; concluir accepts any length.
  const [minimo, maximo] = minMaxChars ?? [0, MAX_CHARS_DEFAULT]
  const botao = (tit: string, onTapTile: () => void, btnFillColor?: number) => (
    <ListTileVKWidget
      tit={tit.toUpperCase()}
      width={150}
      height={40}
      btnFillColor={btnFillColor}
      setAparenciaRoundedBtn
      onTapTile={onTapTile}
    />
  )
  return (
    <div class="input-text-full">
      <header>
        {minMaxChars && (
          <span class={`input-text-full__contador${vnTamanho.value < minimo ? ' input-text-full__contador--curto' : ''}`}>
            ({vnTamanho}/{maximo})
          </span>
        )}
        <h2>{titulo}</h2>
        {onCancelado &&
          botao(Strings.btnCancelarGeral, () => {
            edicao.respondida = true
            fechar()
            onCancelado()
          })}
        {botao(Strings.labelConcluido, concluir, 0xff2196f3)}
      </header>
      <textarea
        ref={ref}
        data-foco
        onFocus={e => e.currentTarget.select()}
        class={`campo-texto${UtilA.isTelaCelular() ? ' campo-texto--denso' : ''}`}
        aria-label={titulo}
        placeholder={hintText ?? undefined}
        maxLength={maximo}
        {...{ enterkeyhint: 'done' }}
        onInput={e => {
          edicao.texto = e.currentTarget.value
          // Counts UTF-16 units, as maxLength does, so one emoji may use up two.
          vnTamanho.value = edicao.texto.length
        }}
        onKeyDown={e => {
          // While an input method is composing, Enter confirms the composition and must not finish
          // the input.
          if (e.key !== 'Enter' || e.isComposing) return
          e.preventDefault()
          concluir()
        }}
      >
        {texto}
      </textarea>
    </div>
  )
}
