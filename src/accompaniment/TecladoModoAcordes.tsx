/*
 * Shows the chord keyboard: the row of keys with its lights, the two menus and, while editing, the
 * editor and the tile that adds a chord. One TecladoModoAcordesState per mounted panel supplies
 * everything through signals, and the components write back only through it. A layout effect
 * connects that state to the piano keyboard and disconnects it on unmount. The row attaches the
 * finger handling to its own element and keeps that element's measured place current while it
 * moves. Removed chords live on in a local list until their animation has ended.
 */
import './TecladoModoAcordes.css'
import { useLayoutEffect, useRef, useState } from 'preact/hooks'
import { DedosTeclado } from '../keyboard/DedosTeclado'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { Icone } from '../ui/icones/Icone'
import { papelBotao, useToque } from '../ui/toque'
import type { AcordeTeclaDinamicaHolder } from './AcordeTeclaDinamicaHolder'
import { EdicaoAcordes } from './EdicaoAcordes'
import { LugaresMenus, MenuDireito, MenuEsquerdo } from './MenusModoAcordes'
import type { ItemPoolGlowAcordeHolder } from './PoolGlowAcordes'
import { TeclaDinamicaModoAcordeWidget } from './TeclaDinamicaModoAcorde'
import { MAX_ACORDES, PORC_EDICAO, TecladoModoAcordesState } from './TecladoModoAcordesState'
import { getNumCelulas } from './vozesAcorde'

/** While the keys move to another place the fingers' place is measured anew. */
const MS_MOVIMENTO = 700

/** The chord keyboard, in place of the keys of the piano keyboard that it plays on. */
export function TecladoModoAcordesWidget({ teclado }: { teclado: TecladoPianoState }) {
  // The initialiser runs once per mount. Building the state anew on a render would drop the
  // selection and read the preferences again.
  const [state] = useState(() => new TecladoModoAcordesState(teclado))
  const [lugares] = useState(() => new LugaresMenus())
  // The function that iniciar returns becomes the effect's cleanup, so unmounting ends chords that
  // still sound.
  useLayoutEffect(() => state.iniciar(), [state])
  const { left, top, width, height, larguraMenu, margemMenu, isDuasFileiras, isTablet } = state.medidas.value
  const isEditando = state.vnIsEditando.value
  const classes = ['teclado-piano', 'teclado-acordes']
  if (isDuasFileiras && !isTablet) classes.push('teclado-acordes--baixo')
  // Menus are 60 wide on phones and at most 92 on tablets, so just tablets with enough room get
  // past 75.
  if (larguraMenu > 75) classes.push('teclado-acordes--grande')
  return (
    <section
      class={classes.join(' ')}
      style={{
        left,
        top: `${top}px`,
        width: `${width}px`,
        height: `${height}px`,
        '--larg-menu': `${larguraMenu}px`,
        '--margem-menu': `${margemMenu}px`,
      }}
    >
      <AreaTeclas state={state} />
      {isEditando && <EdicaoAcordes state={state} />}
      {isEditando && state.vnAcordes.value.length < MAX_ACORDES && <Adicionar state={state} />}
      <MenuEsquerdo state={state} lugares={lugares} />
      <MenuDireito state={state} lugares={lugares} />
    </section>
  )
}

interface Saida {
  readonly acorde: AcordeTeclaDinamicaHolder
  /**
   * Place in the row at the moment of removal, so that the key shrinks where it stood.
   */
  readonly indice: number
}

function AreaTeclas({ state }: { state: TecladoModoAcordesState }) {
  const elemento = useRef<HTMLDivElement>(null)
  const dedos = useRef<DedosTeclado | null>(null)
  /** Keys that were taken away and still shrink. */
  const [saidas, setSaidas] = useState<readonly Saida[]>([])
  const { height, larguraTecla, isCompacto, width, top } = state.medidas.value
  const acordes = state.vnAcordes.value
  const isEditando = state.vnIsEditando.value
  const selecionada = state.vnIdxAcordeEditando.value
  /** The tile that adds a key stands in the row. */
  const espacoAdicionar = acordes.length < MAX_ACORDES ? larguraTecla : 0

  // This effect has to stand before the one that measures: effects run in order, and the first
  // measurement needs dedos.current.
  useLayoutEffect(() => {
    if (!elemento.current) return
    dedos.current = new DedosTeclado(elemento.current, state.teclado)
    return dedos.current.iniciar()
  }, [state])
  // One measurement is not enough, since the row is still on its way when the effect runs. It is
  // repeated on every frame until the time is up; the dependencies are the values that move or
  // resize the row. The cleanup cancels the pending frame, so that two loops don't run side by
  // side.
  useLayoutEffect(() => {
    const fim = performance.now() + MS_MOVIMENTO
    let quadro = 0
    const medir = () => {
      dedos.current?.medir()
      if (performance.now() < fim) quadro = requestAnimationFrame(medir)
    }
    medir()
    return () => cancelAnimationFrame(quadro)
  }, [acordes.length, isEditando, height, larguraTecla, width, top])

  const remover = (indice: number) => {
    // Read before the removal, because afterwards the index belongs to the next chord.
    const acorde = state.acordes[indice]
    state.removerAcorde(indice)
    // The state refuses to remove the last chord. A chord that is still in the row must not be
    // drawn a second time as a leaving one.
    if (acorde && !state.acordes.includes(acorde)) setSaidas(antes => [...antes, { acorde, indice }])
  }
  // Draws a key for the row or for a leaving chord. Leaving ones are passed index -1, which
  // switches off editing and selection, so they can't be selected or removed again.
  const tecla = (acorde: AcordeTeclaDinamicaHolder, i: number) => (
    <TeclaDinamicaModoAcordeWidget
      key={acorde.id}
      acorde={acorde}
      largura={larguraTecla}
      altura={height}
      numCelulas={getNumCelulas(isCompacto)}
      isEditando={isEditando && i >= 0}
      isSelecionada={isEditando && i === selecionada}
      onSelecionar={() => {
        state.vnIdxAcordeEditando.value = i
      }}
      onRemover={() => remover(i)}
    />
  )
  const vistas = acordes.map(tecla)
  // Leaving keys are put back among the others: when key 3 of eight goes, seven remain and the
  // shrinking one is inserted at 3. The minimum covers a row that has become shorter than the
  // remembered index.
  for (const { acorde, indice } of saidas)
    vistas.splice(
      Math.min(indice, vistas.length),
      0,
      <div
        key={acorde.id}
        class="tecla-acorde--saindo"
        style={{ '--largura': `${larguraTecla}px` }}
        onAnimationEnd={() => setSaidas(antes => antes.filter(s => s.acorde !== acorde))}
      >
        {tecla(acorde, -1)}
      </div>,
    )
  // While editing, the row moves down by 60 percent of its height and left by half the tile's
  // width, so that keys and tile are centred together: a height of 200 and a tile of 80 give 120
  // down and 40 left. A light's key contains its coordinates, so a light that changes cell becomes
  // a new element and starts its animation afresh.
  return (
    <div
      ref={elemento}
      class={`teclado-acordes__teclas${isEditando ? ' teclado-acordes__teclas--editando' : ''}`}
      style={{ height, transform: isEditando ? `translate(${-espacoAdicionar / 2}px, ${height * PORC_EDICAO}px)` : 'none' }}
    >
      {vistas}
      {state.glow.vnPoolGlow.value.map((luz, i) => !luz.isLivre && <Luz key={`${i}|${luz.coordenadas.join()}`} luz={luz} state={state} />)}
    </div>
  )
}

/** Light under a fingertip. */
function Luz({ luz, state }: { luz: ItemPoolGlowAcordeHolder; state: TecladoModoAcordesState }) {
  const { height, larguraTecla, isCompacto } = state.medidas.value
  // The key comes first, then the cell within it.
  const [tecla, celula] = luz.coordenadas
  const alturaCelula = height / getNumCelulas(isCompacto)
  const cor = `${state.teclado.isModoArpejadorAtivo ? ' luz-acorde--arpejador' : ''}${celula === 0 ? ' luz-acorde--nome' : ''}`
  // The light reaches 20 pixels past its cell above and below: cell 2 with a height of 50 gives a
  // top of 80 and a height of 90. Only the end of the fading animation frees the place in the
  // pool; the end of any other animation is ignored.
  return (
    <span
      class={`luz-acorde${cor}${luz.isFadingOut ? ' luz-acorde--apagando' : ''}`}
      style={{ left: tecla * larguraTecla, top: alturaCelula * celula - 20, width: larguraTecla, height: alturaCelula + 40 }}
      onAnimationEnd={() => luz.isFadingOut && state.glow.onApagou(luz.idAtual)}
    />
  )
}

function Adicionar({ state }: { state: TecladoModoAcordesState }) {
  const { width, height, larguraTecla } = state.medidas.value
  const toque = useToque({ onTap: () => state.addItemAcorde() })
  // Right end of a centred row that has been moved left by half a key, plus a gap of 4. With a
  // width of 800 and seven keys of 80 that is 400 + 240 + 4 = 644, and the tile ends at 716.
  const left = width / 2 + ((state.vnAcordes.value.length - 1) * larguraTecla) / 2 + 4
  return (
    <div
      class="kit-toque adicionar-acorde"
      style={{ left, width: larguraTecla - 8, height: height * (1 - PORC_EDICAO) - 10 }}
      {...papelBotao('+')}
      {...toque}
    >
      <Icone nome="add" tamanho={30} />
    </div>
  )
}
