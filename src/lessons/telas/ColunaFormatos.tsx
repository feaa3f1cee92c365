/*
 * Lists the scale formats in a scrolling side column and marks the current one. The values arrive
 * as one sorted sequence in which plain strings are headings and the other entries are formats
 * that can be chosen. A tap goes to the page state, whose signal then redraws the column.
 */
import { Strings } from '../../texts/Strings'
import { FadingEdgeScrollView } from '../../ui/FadingEdgeScrollView'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { TipoFormatoEscala } from '../conteudo/escalas/TipoFormatoEscala'
import { DividerComSeta } from './DividerComSeta'
import type { TelaGrupoExecucoesState } from './TelaGrupoExecucoesState'

/** Note by note, or in pairs: the scales' other choice. */
export function ColunaFormatos({ state }: { state: TelaGrupoExecucoesState }) {
  // Reading the signal here ties the column to it. Formats are compared by identity, so the state
  // must hold one of the very objects that getValuesSortedByFlavor returns for a row to appear
  // pressed. Each row's label is its styled title as plain text, with the pieces trimmed and
  // joined by single spaces.
  const atual = state.vnTipoFormato.value
  return (
    <FadingEdgeScrollView class="formatos-escala" semBarra>
      <h3>{Strings.labelFormatoTipoEscalaMusical}</h3>
      <DividerComSeta largura={96} altura={5} />
      {TipoFormatoEscala.getValuesSortedByFlavor().map(formato =>
        typeof formato === 'string' ? (
          <h4 key={formato}>{formato}</h4>
        ) : (
          <ListTileVKWidget
            key={formato.name}
            titEstilizado={formato.getNomeUIMenuLateral()}
            rotulo={formato
              .getNomeUIMenuLateral()
              .map(({ texto }) => texto.trim())
              .join(' ')}
            height={38}
            fontSize={15}
            fontWeight={600}
            titFontHeight={1}
            icnsEsq={[
              new IconHolder(null, {
                widget: <Bolinhas distancia={formato.distanciaBolinhas} />,
                icnSizeContainer: { width: 30, height: 30 },
              }),
            ]}
            isPressed={formato === atual}
            borderRaidus={{ topLeft: 8, bottomLeft: 8 }}
            onTapTile={() => {
              // A tap on the current format is ignored, so the state isn't asked to choose it
              // again.
              if (formato !== atual) state.escolherFormato(formato)
            }}
          />
        ),
      )}
    </FadingEdgeScrollView>
  )
}

/** One note, or two that lie so far apart. */
function Bolinhas({ distancia }: { distancia: number | null }) {
  // Null puts a single dot in the middle, at 15. Otherwise the centres lie distancia + 6 apart
  // around it: 6 gives 9 and 21. Even 0 gives 12 and 18, so the two positions still differ and can
  // serve as keys.
  const ys = distancia === null ? [15] : [15 - distancia / 2 - 3, 15 + distancia / 2 + 3]
  return (
    <svg width="30" height="30" viewBox="0 0 30 30" aria-hidden="true">
      {ys.map(y => (
        <circle key={y} cx="15" cy={y} r="3.6" fill="#d0ae53" />
      ))}
    </svg>
  )
}
