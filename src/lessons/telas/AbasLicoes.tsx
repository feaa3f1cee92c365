/*
 * Draws a row of pills for values of whatever type the caller has, and scrolls the chosen one to
 * the middle when the row first appears. The selection belongs to the caller: a tap only reports
 * through onMudou, and the new selecionado comes back as a prop.
 */
import { useLayoutEffect, useState } from 'preact/hooks'
import { ChaveEstado } from '../../ui/ChaveEstado'
import { type ControleRolagem, FadingEdgeScrollView } from '../../ui/FadingEdgeScrollView'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'

export interface TabsPillsDialogMAProps<T> {
  valores: readonly T[]
  selecionado: T
  /**
   * Names must differ within valores, because they are also the keys of the rendered tabs.
   */
  getNome: (valor: T) => string
  onMudou: (valor: T) => void
}

/** The kinds of scale or chord in a row. The chosen one is in sight when the page opens. */
export function TabsPillsDialogMAWidget<T>({ valores, selecionado, getNome, onMudou }: TabsPillsDialogMAProps<T>) {
  const [chave] = useState(() => new ChaveEstado<ControleRolagem>('abasLicoes'))
  // A layout effect runs before the browser paints, so the row isn't seen to jump. chave never
  // changes, so this happens once and later choices leave the scroll where the player put it.
  useLayoutEffect(() => {
    const lista = chave.currentState?.elemento
    const aba = lista?.querySelector<HTMLElement>('[aria-current]')
    // Puts the tab's middle on the list's middle: offset 400, width 100 and a list 300 wide give
    // 400 + 50 - 150 = 300. The browser clamps values beyond either end.
    if (lista && aba) lista.scrollLeft = aba.offsetLeft + aba.offsetWidth / 2 - lista.clientWidth / 2
  }, [chave])
  return (
    <FadingEdgeScrollView chave={chave} horizontal semBarra class="abas-licoes">
      <div class="abas-licoes__linha">
        {valores.map(valor => {
          const nome = getNome(valor)
          // The unchosen tabs get undefined for aria-current, not false: Preact writes false on an
          // aria attribute as text, and the effect's selector would then match the first tab.
          const isSelecionado = valor === selecionado
          return (
            <span key={nome} class="abas-licoes__aba" aria-current={isSelecionado || undefined}>
              <BtnEstiloLicoesWidget
                tit={nome}
                isSelecionado={isSelecionado}
                isLinhaUnica
                height={34}
                fontSize={16}
                widthWrapContent
                paddingTile={{ left: 14, right: 14 }}
                onTap={() => {
                  if (!isSelecionado) onMudou(valor)
                }}
              />
            </span>
          )
        })}
      </div>
    </FadingEdgeScrollView>
  )
}
