/*
 * Shows a page of options for each keyboard that plays keys, and tabs to switch between them when
 * there are two. tecladosComTeclas picks and orders the keyboards, and the builder keeps only the
 * index of the chosen tab. All pages are built and stay mounted; the ones not chosen are merely
 * hidden.
 */
import './PageWrapperTecladoPrimarioESecundario.css'
import type { ComponentChild } from 'preact'
import { useState } from 'preact/hooks'
import { Dimens } from '../foundation/Dimens'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { TipoLadoModoTecladoTeclas } from '../keyboard/TipoLadoModoTecladoTeclas'
import { TipoModoPlay } from '../keyboard/TipoModoPlay'
import { Strings } from '../texts/Strings'
import { useToque } from '../ui/toque'

export interface PageWrapperProps {
  primario: TecladoPianoState | null
  modoPlay: TipoModoPlay
  /** Height of one page; absent: as high as its content. */
  alturaPagina?: number
  /**
   * Called for hidden pages too. The region follows from which keyboard is the primary one, not
   * from the order of the tabs.
   */
  construirPagina: (teclado: TecladoPianoState, regiao: 'TECLADO' | 'TECLADO_SECUNDARIO') => ComponentChild
}

/** The keyboards that play keys, in the order of their tabs: side by side the left one comes first, else the lower one. */
export function tecladosComTeclas(primario: TecladoPianoState | null, modoPlay: TipoModoPlay): TecladoPianoState[] {
  // The filter drops a null primary, a missing secondary and any keyboard in another mode. It also
  // makes a new array, so reversing it in place below disturbs nobody.
  const todos = [primario, primario?.vnTecladoSecundario.value].filter(t => !!t && t.vnModoTeclado.value === 'MODO_TECLAS') as TecladoPianoState[]
  return TipoModoPlay.isSideBySide(modoPlay) ? todos.reverse() : todos
}

/** One page of options for each keyboard, under a tab of its own when there are two. */
export function PageWrapperTecladoPrimarioESecundarioBuilder({ primario, modoPlay, alturaPagina, construirPagina }: PageWrapperProps) {
  const teclados = tecladosComTeclas(primario, modoPlay)
  const [escolhida, setEscolhida] = useState(0)
  // The stored choice may outlive its keyboard: with tab 1 chosen and one keyboard left, min(1, 0)
  // shows page 0. For an empty list this gives -1, which the next line catches before it is used.
  const atual = Math.min(escolhida, teclados.length - 1)
  if (teclados.length === 0) return <p class="paginas-teclados__erro">{Strings.msgErroGenerica}</p>
  return (
    <div>
      {teclados.length > 1 && (
        <div class="paginas-teclados__abas" role="tablist" style={{ height: Dimens.alturaTabsDialogs2 }}>
          {teclados.map((t, i) => (
            <Aba
              key={t.tipoLado}
              titulo={TipoLadoModoTecladoTeclas.getNomeUI(TipoLadoModoTecladoTeclas.inferirTipoLado(t === primario, modoPlay))}
              isEscolhida={i === atual}
              onTap={() => setEscolhida(i)}
            />
          ))}
        </div>
      )}
      {teclados.map((t, i) => (
        <div key={t.tipoLado} role={teclados.length > 1 ? 'tabpanel' : undefined} hidden={i !== atual} style={{ minHeight: alturaPagina }}>
          {construirPagina(t, t === primario ? 'TECLADO' : 'TECLADO_SECUNDARIO')}
        </div>
      ))}
    </div>
  )
}

function Aba({ titulo, isEscolhida, onTap }: { titulo: string; isEscolhida: boolean; onTap: () => void }) {
  const toque = useToque({ onTap })
  return (
    <button type="button" role="tab" aria-selected={isEscolhida} class="kit-toque" {...toque}>
      {titulo.toUpperCase()}
    </button>
  )
}
