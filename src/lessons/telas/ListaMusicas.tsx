/*
 * Lists the songs held by the screen state, below a header with sort tags and a search box. The
 * tags and the box act on that state, and the songs to show are read back from it. The header lies
 * outside the virtual list, so an empty first row holds its place. Scrolling decides whether the
 * header hides and remembers the position for the next time the list is opened.
 */
import { useCallback, useRef, useState } from 'preact/hooks'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { Icone } from '../../ui/icones/Icone'
import { ListaVirtual } from '../../ui/ListaVirtual'
import { RippleClicavelWrapperWidget } from '../../ui/RippleClicavelWrapper'
import type { EtapaMusicaAprender } from '../conteudo/musicas/EtapaMusicaAprender'
import { BarraPesquisaMusicasWidget } from './BarraPesquisaMusicas'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { ItemListViewMusicas } from './ItemListViewMusicas'
import './ListaMusicas.css'
import type { TelaGrupoExecucoesState } from './TelaGrupoExecucoesState'
import { TAGS_ORDENACAO, TipoTagOrdenacao } from './TipoTagOrdenacao'

/**
 * These heights are what ListaVirtual is told, so they have to agree with what the stylesheet
 * draws.
 */
const ALTURA_LINHA = 74
const ALTURA_CABECALHO = 46
const ALTURA_CONTAGEM = 22

/** Where the list was left. */
let pixelsGuardados = 0

/** Every song there is, under what sorts and searches them. The tools leave when the list moves on, and come back when it turns. */
export function ListaMusicas({ state }: { state: TelaGrupoExecucoesState }) {
  const musicas = state.vnMusicas.value
  const procura = state.vnProcura.value
  const [isEscondido, setEscondido] = useState(false)
  // Starts from the saved position, so restoring the list isn't taken for a scroll down.
  const ultimo = useRef(pixelsGuardados)
  // The count line adds to the header during a search: 46 without one, 68 with one.
  const topo = ALTURA_CABECALHO + (procura ? ALTURA_CONTAGEM : 0)
  // The first row leaves room for the tools.
  const itens: readonly (EtapaMusicaAprender | null)[] = [null, ...musicas]
  // The null row draws nothing. This callback and the two below keep their identity between
  // drawings; only the height changes, along with topo.
  const construir = useCallback((musica: EtapaMusicaAprender | null) => musica && <ItemListViewMusicas musica={musica} />, [])
  const altura = useCallback((musica: EtapaMusicaAprender | null) => (musica ? ALTURA_LINHA : topo), [topo])
  // The empty string belongs to the null row, so no song may have it as an id.
  const getChave = useCallback((musica: EtapaMusicaAprender | null) => musica?.id ?? '', [])
  const onScroll = (pixels: number) => {
    // Moves under 4 pixels are ignored without updating the reference, so slow scrolling still
    // adds up: from 100, 103 is skipped and 104 counts.
    if (Math.abs(pixels - ultimo.current) < 4) return
    // The header hides only when moving down beyond its own height. Any counted move up brings it
    // back.
    setEscondido(pixels > ultimo.current && pixels > ALTURA_CABECALHO)
    // The ref serves to tell the direction; the module variable outlives the component and feeds
    // pixelsInicial when it is created again.
    ultimo.current = pixelsGuardados = pixels
  }
  return (
    <div class="lista-musicas">
      <div class={`lista-musicas__cabecalho${isEscondido ? ' lista-musicas__cabecalho--escondido' : ''}`}>
        <div class="lista-musicas__ferramentas">
          <div class="lista-musicas__tags" role="toolbar">
            {TAGS_ORDENACAO.map(tag => (
              <TagOrdenacao key={tag} tag={tag} state={state} />
            ))}
          </div>
          <BarraPesquisaMusicasWidget vnTexto={state.vnProcura} />
        </div>
        {procura && musicas.length > 0 && (
          <p>
            {formatar(
              musicas.length === 1 ? Strings.numResultadosEncontradosSearchSingular : Strings.numResultadosEncontradosSearchPlural,
              musicas.length,
            )}
          </p>
        )}
      </div>
      {musicas.length > 0 ? (
        <ListaVirtual
          class="lista-musicas__lista"
          itens={itens}
          alturaItem={altura}
          getChave={getChave}
          construir={construir}
          pixelsInicial={pixelsGuardados}
          onScroll={onScroll}
        />
      ) : (
        <div class="lista-musicas__vazia">
          <Icone nome="search-off" tamanho={64} cor={0xff6b727a} />
          <strong>{Strings.nenhumResultadoEncontrado}</strong>
          <span>{Strings.nenhumResultadoEncontradoDesc}</span>
          <BtnEstiloLicoesWidget
            tit={Strings.btnResetarFiltro}
            fontSize={16}
            widthWrapContent
            paddingTile={{ left: 20, right: 20 }}
            onTap={() => {
              // Clears the search text only; the chosen order stays.
              state.vnProcura.value = ''
            }}
          />
        </div>
      )}
    </div>
  )
}

function TagOrdenacao({ tag, state }: { tag: TipoTagOrdenacao; state: TelaGrupoExecucoesState }) {
  // The direction belongs to the selected tag alone, so the others show no arrow. A tap calls
  // ordenarPor for the selected tag too.
  const { tag: atual, isInvertida } = state.vnOrdem.value
  const isSelecionada = tag === atual
  return (
    <RippleClicavelWrapperWidget
      class={`tag-ordenacao${isSelecionada ? ' tag-ordenacao--selecionada' : ''}`}
      borderRadius={30}
      onTap={() => void state.ordenarPor(tag)}
    >
      {TipoTagOrdenacao.getNomeUI(tag)}
      {isSelecionada && <Icone nome={isInvertida ? 'arrow-drop-up' : 'arrow-drop-down'} tamanho={22} />}
    </RippleClicavelWrapperWidget>
  )
}
