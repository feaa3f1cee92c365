/*
 * A search field whose text lives in the caller's signal. Typing writes the signal, and reading it
 * during render redraws the field, its icon colour and the clear button. Filtering is left to
 * whoever else reads the signal.
 */
import type { Signal } from '@preact/signals'
import { useRef } from 'preact/hooks'
import { Strings } from '../../texts/Strings'
import { Icone } from '../../ui/icones/Icone'

/** Finds songs while the player types. */
export function BarraPesquisaMusicasWidget({ vnTexto }: { vnTexto: Signal<string> }) {
  const campo = useRef<HTMLInputElement>(null)
  const texto = vnTexto.value
  return (
    <search class="pesquisa-musicas">
      <Icone nome="search" tamanho={20} cor={texto ? 0xffe6e6e6 : 0xff8a9098} />
      <input
        ref={campo}
        type="text"
        inputMode="search"
        enterKeyHint="search"
        autocomplete="off"
        spellcheck={false}
        value={texto}
        placeholder={Strings.hintPesquisarMusica}
        aria-label={Strings.hintPesquisarMusica}
        onInput={e => {
          vnTexto.value = e.currentTarget.value
        }}
        onKeyDown={e => {
          // The text has already been applied on input, so Enter has nothing to submit; giving up
          // focus lets an on-screen keyboard close.
          if (e.key === 'Enter') e.currentTarget.blur()
        }}
      />
      {texto && (
        <button
          type="button"
          aria-label={Strings.btnResetarFiltro}
          onClick={() => {
            vnTexto.value = ''
            // The clear button vanishes along with the text, and focus would go with it. Moving it
            // to the field lets the player type on.
            campo.current?.focus()
          }}
        >
          <Icone nome="cancel" tamanho={20} cor={0xffe0574a} />
        </button>
      )}
    </search>
  )
}
