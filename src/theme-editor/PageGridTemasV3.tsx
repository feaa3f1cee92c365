/*
 * Draws the tag bar over a virtual list of instrument rows. The state's list is cut into rows of
 * `colunas`, after one empty row that is as high as the tag bar. Scrolling runs through `mover`,
 * which shifts the bar in the page and reports the position to the state. A change of tags mounts
 * a new list and puts the bar back in view. Taps on tags and instruments return to the same state
 * object, whose signals then redraw what depends on them.
 */
import './PageGridTemasV3.css'
import { useCallback, useLayoutEffect, useMemo, useRef } from 'preact/hooks'
import { isLowBudgetPerf, isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import { urlAsset } from '../foundation/urlAsset'
import { BancoSom } from '../sound/BancoSom'
import { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import { Strings } from '../texts/Strings'
import type { Sanfona } from '../themes/Sanfona'
import { TagGridHolder } from '../themes/TagGridHolder'
import { ChaveEstado } from '../ui/ChaveEstado'
import { type ControleRolagem, FadingEdgeScrollView } from '../ui/FadingEdgeScrollView'
import { Icone } from '../ui/icones/Icone'
import { ListaVirtual } from '../ui/ListaVirtual'
import { rolagemGuardada } from '../ui/PageTab'
import { useToque } from '../ui/toque'
import { calcGrade } from './calcGrade'
import { ItemGridDialogTemasWidgetV3 } from './ItemGridDialogTemasV3'
import type { PageGridTemasStateV3 } from './PageGridTemasStateV3'

/** For a host that really publishes an instrument every week. */
const IS_NOVOS_TODA_SEMANA = import.meta.env?.VITE_NOVOS_TODA_SEMANA === '1'

/** Null stands for new instruments to come; a row of null is the room under the tags. */
type Linha = readonly (Sanfona | null)[] | null

/** The gallery: tags above a grid of instruments. The tags leave with the grid and come back as soon as it turns. */
export function PageGridTemasV3({ state }: { state: PageGridTemasStateV3 }) {
  const cabecalho = useRef<HTMLDivElement>(null)
  // One object for the life of the component, changed without a redraw. `pixels` is the last
  // position within the list's bounds, and `oculto` is how much of the tag bar is pushed out of
  // view, from 0 to its full height.
  const rolagem = useRef({ pixels: 0, oculto: 0 }).current
  const { width } = state.tela.gerenciadorLayout.getSizeDialogGrandeV2()
  // `rolarGridFocarSanfona` computes its offset from the same width and function. Measuring
  // differently here would make it scroll to the wrong row.
  const { colunas, vaoColunas, vaoLinhas, margem, alturaLinha } = calcGrade(width)
  // The hint line adds 14, so the bar is 64 or 54 high with it and 50 or 40 without.
  const alturaCabecalho = (isTela7Mais() ? 50 : 40) + (state.exibirDica ? 14 : 0)
  // Reads a computed signal, so the gallery redraws when the tags, the instruments or a forced
  // relisting change the list.
  const sanfonas = state.getListaSanfonasOrdenadasGridUI()
  // Seven instruments in three columns give the leading null and rows of 3, 3 and 1. With the
  // weekly announcement on, its null joins the items first and the last row holds 2. An empty list
  // without it leaves just the leading row.
  const linhas = useMemo(() => {
    const todas: Linha[] = [null]
    const itens = IS_NOVOS_TODA_SEMANA ? [...sanfonas, null] : sanfonas
    for (let i = 0; i < itens.length; i += colunas) todas.push(itens.slice(i, i + colunas))
    return todas
  }, [sanfonas, colunas])
  // The leading null gets the height of the bar and the other rows that of a grid row. Without
  // this difference the first tiles would lie under the tags.
  const alturaItem = useCallback((linha: Linha) => (linha ? alturaLinha : alturaCabecalho), [alturaLinha, alturaCabecalho])
  // The leading null is returned as it is and draws nothing. The measures used inside must stay in
  // the dependencies, or rows would keep the old columns and gaps after a change of size.
  const construir = useCallback(
    (linha: Linha) =>
      linha && (
        <div
          class="galeria__linha"
          style={{ gridTemplateColumns: `repeat(${colunas}, 1fr)`, columnGap: vaoColunas, padding: `0 ${margem}px ${vaoLinhas}px` }}
        >
          {linha.map(sanfona =>
            sanfona ? (
              <Item key={sanfona.id} state={state} sanfona={sanfona} />
            ) : (
              <ItemGridDialogTemasWidgetV3 key="" sanfona={null} onTap={anunciarAvisos} />
            ),
          )}
        </div>
      ),
    [state, colunas, vaoColunas, vaoLinhas, margem],
  )

  // Straight into the page: nothing is drawn anew while a finger scrolls.
  const mostrarCabecalho = () => {
    if (!cabecalho.current) return
    cabecalho.current.style.translate = `0 ${-rolagem.oculto}px`
    cabecalho.current.classList.toggle('galeria__cabecalho--sobre', rolagem.pixels > 0)
  }
  const mover = (pixels: number) => {
    // A list that bounces at its end doesn't turn.
    const maximo = state.kGrade.currentState?.extensaoMaxima ?? 0
    // Keeps the position between 0 and the end of the list: -20 during a bounce at the top counts
    // as 0. Before the grid exists the maximum is 0.
    const atual = Math.min(Math.max(0, pixels), maximo)
    // The bar moves by as much as the list did. With a height of 50, 30 hidden and a move from 100
    // to 110, 40 are hidden; going back to 95 leaves 25. So it returns on the first turn upwards,
    // wherever the list stands.
    rolagem.oculto = Math.max(0, Math.min(alturaCabecalho, atual, rolagem.oculto + atual - rolagem.pixels))
    // Must follow the line above, which still needs the previous position.
    rolagem.pixels = atual
    mostrarCabecalho()
    // The state gets the position as reported, without the limits, and stores it after a short
    // pause in the scrolling.
    state.onRolou(pixels)
  }
  // Joined into one text so that it compares by content. It is the key of the list below, so other
  // tags mount a new one.
  const tags = state.vnTagsSelecionadas.value.map(t => t.id).join()
  // Another list begins at its top, with the tags in view.
  const primeiras = useRef(tags).current
  // A layout effect runs before the browser paints, so the new list isn't seen with the bar still
  // shifted for the old one.
  useLayoutEffect(() => {
    Object.assign(rolagem, { pixels: 0, oculto: 0 })
    mostrarCabecalho()
  }, [tags, rolagem])

  return (
    <div class="galeria">
      <ListaVirtual
        key={tags}
        class="galeria__grade"
        itens={linhas}
        alturaItem={alturaItem}
        getChave={getChave}
        construir={construir}
        chave={state.kGrade}
        pixelsInicial={tags === primeiras ? state.pixelsInicial : 0}
        onScroll={mover}
        forcarSkip
      />
      <div ref={cabecalho} class="galeria__cabecalho" style={{ height: alturaCabecalho, '--margem': `${margem}px` }}>
        <BarraTags state={state} />
        {state.exibirDica && <p class="galeria__dica">{Strings.msgCadaSanfonaSomDiferenteDialogSanfonas}</p>}
      </div>
    </div>
  )
}

/**
 * Speaks up just where notifications are already granted, and doesn't ask for them. `?.` covers
 * platforms without `Notification`. The tile isn't freed, so taps in the next ten seconds don't
 * repeat the toast.
 */
function anunciarAvisos(): void {
  if (globalThis.Notification?.permission === 'granted')
    UtilA.exibirToast2(Strings.msgFiqueLigadoProxAtualizacoesDialogTemas, 2000, 'system-update')
}

/**
 * Rows go by their position, as the leading one has no id to offer.
 */
const getChave = (_: Linha, indice: number) => indice

/**
 * Reads `vnIdAtual` here, so a change of look redraws the tiles without rebuilding the rows. The
 * tile's state is passed on so that `handleTapSanfona` can free it when no change took place.
 */
function Item({ state, sanfona }: { state: PageGridTemasStateV3; sanfona: Sanfona }) {
  return (
    <ItemGridDialogTemasWidgetV3
      sanfona={sanfona}
      isAtual={state.vnIdAtual.value === sanfona.id}
      onTap={tile => void state.handleTapSanfona(sanfona, tile)}
    />
  )
}

function BarraTags({ state }: { state: PageGridTemasStateV3 }) {
  const kTags = useRef(new ChaveEstado<ControleRolagem>('tags')).current
  const { pixelsInicial, guardar } = rolagemGuardada('galeria/tags')
  // Depends on the lasting key alone, so the stored position is restored once per mount and a
  // redraw doesn't pull the bar back from where the player left it.
  useLayoutEffect(() => kTags.currentState?.jumpTo(pixelsInicial), [kTags])
  return (
    <FadingEdgeScrollView horizontal semBarra chave={kTags} forcarSkip={isLowBudgetPerf()} onScroll={c => guardar(c.pixels)}>
      <div class="galeria__tags">
        {state.tela.gerenciadorTema.getTodasTagsAtuais().map(tag => (
          <Tag key={tag.id} tag={tag} isSelecionada={state.isTagsSelecionadasContains(tag)} onTap={() => state.tocarTag(tag)} />
        ))}
      </div>
    </FadingEdgeScrollView>
  )
}

/**
 * `aria-pressed` tells assistive technology what the extra class shows to the eye.
 */
function Tag({ tag, isSelecionada, onTap }: { tag: TagGridHolder; isSelecionada: boolean; onTap: () => void }) {
  const toque = useToque({ onTap })
  return (
    <button
      type="button"
      class={`kit-toque galeria__tag${isSelecionada ? ' galeria__tag--atual' : ''}`}
      aria-pressed={isSelecionada}
      {...toque}
    >
      <IconeTag tag={tag} />
      {tag.titulo}
    </button>
  )
}

/**
 * Chooses among three: the most-downloaded tag is known by its id, a tag without a category gets
 * the sort icon, and the others show the default thumbnail of their category. The id is tested
 * first, so that tag keeps its heart whether or not it has a category.
 */
function IconeTag({ tag }: { tag: TagGridHolder }) {
  if (tag.id === TagGridHolder.TAG_SANFONAS_MAIS_BAIXADAS.id)
    return (
      <span class="galeria__coracao">
        <Icone nome="heart-outline" tamanho={18} />
        <Icone nome="arrow-down" tamanho={8} />
      </span>
    )
  if (!tag.cat) return <Icone nome="sort" tamanho={16} />
  const thumb = CategoriaInstrumentoBancoSom.getThumbDefault(tag.cat)
  return (
    <img src={urlAsset(BancoSom.getPathThumbCompactoImgSeAssetStatic(thumb, { usarFlavorAtual: true }))} alt="" width={18} height={18} />
  )
}
