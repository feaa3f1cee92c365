/*
 * Shows the settings page of one keyboard, with tabs when two keyboards qualify. The primary and
 * its second keyboard are filtered by mode and put in order, then the local index escolhida picks
 * the one handed to construirPagina. Clicks and arrow keys change only that index.
 */
import type { ComponentChild } from 'preact'
import { useId, useState } from 'preact/hooks'
import { Dimens } from '../foundation/Dimens'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import { Strings } from '../texts/Strings'
import { Icone } from '../ui/icones/Icone'
import './PageWrapperTecladoPrimarioESecundarioBuilder.css'
import { TipoLadoModoTecladoTeclas } from '../sound/TipoLadoModoTecladoTeclas'
import type { TecladoPianoState } from './TecladoPianoState'

interface Propriedades {
  /** The primary keyboard; the second one is found through it. */
  teclado: TecladoPianoState
  isPrimarioPrimeiro: boolean
  /** Height of one page; null leaves it to its content. */
  altura: number | null
  /** Keyboards that play chords have a page too. */
  isComAcordes?: boolean
  construirPagina: (teclado: TecladoPianoState, regiao: RegiaoRegistro) => ComponentChild
}

const COR_ABA = 0xffe6e6e6

/** Settings of each keyboard, as a rule of those that play keys: a page alone, or two behind tabs that are named after the keyboards' sides. */
export function PageWrapperTecladoPrimarioESecundarioBuilder({
  teclado,
  isPrimarioPrimeiro,
  altura,
  isComAcordes,
  construirPagina,
}: Propriedades) {
  // Prefixes the tab ids, so that several instances in one document don't mix up their focus and
  // labels.
  const id = useId()
  const [escolhida, setEscolhida] = useState(0)
  const todos = [teclado, teclado.vnTecladoSecundario.value].filter(t => t !== null)
  const escolhidos = todos.filter(t => isComAcordes || t.vnModoTeclado.value === 'MODO_TECLAS')
  // reverse works in place, on the array that filter has just made.
  const paginas = isPrimarioPrimeiro ? escolhidos : escolhidos.reverse()
  // The index can outlive its page: when it is 1 and the second keyboard drops out, the first page
  // shows. Nothing is left only when no keyboard qualifies.
  const atual = paginas[escolhida] ?? paginas[0]
  if (!atual)
    return (
      <div class="paginas-teclados" style={altura === null ? {} : { height: `${altura}px` }}>
        <p class="erro">{Strings.msgErroGenerica}</p>
      </div>
    )
  const temAbas = paginas.length > 1
  // Added to altura below, so the tabs take no room from the page.
  const alturaAbas = temAbas ? Dimens.alturaTabsDialogs2 : 0
  const trocar = (e: KeyboardEvent) => {
    if (e.key !== 'ArrowLeft' && e.key !== 'ArrowRight') return
    // With exactly two tabs, 1 minus the index is the other one, so both arrows do the same and
    // wrap around.
    const nova = 1 - paginas.indexOf(atual)
    setEscolhida(nova)
    // Both tab buttons are already in the document, so focus can move before the new choice is
    // rendered.
    document.getElementById(`${id}-${nova}`)?.focus()
  }
  return (
    <div class="paginas-teclados" style={altura === null ? {} : { height: `${altura + alturaAbas}px` }}>
      {temAbas && (
        <div role="tablist" style={{ height: `${alturaAbas}px` }} onKeyDown={trocar}>
          {paginas.map((pagina, i) => (
            <button
              key={pagina}
              id={`${id}-${i}`}
              type="button"
              role="tab"
              aria-selected={pagina === atual}
              tabIndex={pagina === atual ? 0 : -1}
              onClick={() => setEscolhida(i)}
            >
              <Icone nome="piano" tamanho={14} cor={COR_ABA} />
              {TipoLadoModoTecladoTeclas.getNomeUI(pagina.getTipoLadoFix()).toUpperCase()}
            </button>
          ))}
        </div>
      )}
      <div role="tabpanel" aria-labelledby={temAbas ? `${id}-${paginas.indexOf(atual)}` : undefined}>
        {construirPagina(atual, atual.getRegiaoRegistroParaTeclado())}
      </div>
    </div>
  )
}
