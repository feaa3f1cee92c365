import { comOpacidade } from '../foundation/cores'
import { UtilA } from '../foundation/UtilA'
import type { ChaveEstado } from './ChaveEstado'
import { type EstiloTexto, textoCss } from './estilos'
import { layoutDialogs } from './servicosDialogs'
import './TextFieldFullScreenKeyboard.css'
import { useEstado } from './useEstado'

export interface OpcoesTextField {
  chave?: ChaveEstado<TextFieldWithFullScreenKeyboardState> | null
  /** The keyboard's own action, or the full-screen input was confirmed. */
  onSubmitted: (texto: string) => void
  /** The player changed the text. */
  onAlterado?: () => void
  minMaxChars?: readonly [number, number] | null
  /** A tap opens a text input of the screen's size, because the keyboard would cover the field. */
  usarDialogFullScreen?: boolean
  tituloDialogFullScreen?: string | null
  textStyle?: EstiloTexto
  hintStyle?: EstiloTexto
  hintText?: string | null
  maxLines?: number
  /** Name for screen readers. */
  rotulo?: string | null
}

const HINT_DEFAULT: EstiloTexto = { color: comOpacidade(0xffb4b4b4, 0.7), fontSize: 16 }

export class TextFieldWithFullScreenKeyboardState {
  elemento: HTMLInputElement | HTMLTextAreaElement | null = null

  constructor(public widget: OpcoesTextField) {}

  get texto(): string {
    return this.elemento?.value ?? ''
  }

  set texto(texto: string) {
    if (this.elemento) this.elemento.value = texto
  }

  selecionarTudo(): void {
    this.elemento?.select()
  }

  checkExibirDialogFullScreen(): void {
    const { usarDialogFullScreen, tituloDialogFullScreen, minMaxChars, hintText } = this.widget
    if (!usarDialogFullScreen) return
    layoutDialogs()?.exibirDialogInputTextFullScreen(
      texto => {
        // The field may have gone while the player typed.
        if (!this.elemento) return
        this.texto = texto
        this.widget.onSubmitted(texto)
      },
      tituloDialogFullScreen ?? '',
      this.texto,
      {
        minMaxChars: minMaxChars ?? null,
        hintText: hintText ?? null,
        // Whoever only hides the keyboard finds the name in the field as far as it was typed.
        onInterrompido: texto => {
          this.texto = texto
          this.widget.onAlterado?.()
        },
      },
    )
  }
}

/** A text field that, where the keyboard would hide it, edits its text in an input of the screen's size. */
export function TextFieldWithFullScreenKeyboardWidget(props: OpcoesTextField) {
  const { usarDialogFullScreen = false, textStyle = { color: 0xffe6e6e6, fontSize: 18 }, maxLines = 1, rotulo, hintText } = props
  const state = useEstado(() => new TextFieldWithFullScreenKeyboardState(props), props.chave)
  state.widget = props
  const comum = {
    class: `campo-texto${UtilA.isTelaCelular() ? ' campo-texto--denso' : ''}`,
    style: { ...textoCss(textStyle), '--cor-dica': textoCss(props.hintStyle ?? HINT_DEFAULT).color },
    'aria-label': rotulo ?? props.tituloDialogFullScreen ?? hintText ?? undefined,
    placeholder: hintText ?? undefined,
    readOnly: usarDialogFullScreen,
    enterKeyHint: 'done',
    autocomplete: 'off',
    onInput: () => props.onAlterado?.(),
    onClick: () => state.checkExibirDialogFullScreen(),
  } as const
  const guardar = (elemento: HTMLInputElement | HTMLTextAreaElement | null) => {
    state.elemento = elemento
  }
  if (maxLines !== 1) return <textarea {...comum} ref={guardar} rows={maxLines} />
  const onKeyDown = (e: KeyboardEvent) => {
    if (e.key !== 'Enter' || e.isComposing) return
    e.preventDefault()
    if (usarDialogFullScreen) state.checkExibirDialogFullScreen()
    else props.onSubmitted(state.texto)
  }
  return <input {...comum} ref={guardar} type="text" onKeyDown={onKeyDown} />
}
