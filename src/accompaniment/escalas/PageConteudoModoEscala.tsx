/*
 * Lays out the scale wheel, the tonality wheel and the button to the lessons for one keyboard.
 * When either wheel reports a row, its callback adds the other wheel's current row and passes both
 * to the page state, which changes the keyboard. The starting rows flow the other way, from the
 * state to the wheels, once per mounting.
 */
import './PageConteudoModoEscala.css'
import { useRef } from 'preact/hooks'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { ListWheelSelecionarAcordesWidget } from '../ListWheelSelecionarAcordes'
import { type PageConteudoModoEscalaState, TONALIDADES } from './PageConteudoModoEscalaState'
import { TIPOS_ESCALA, TipoEscala } from './TipoEscala'

/**
 * Colours are written as 0xAARRGGBB, so the leading `ff` makes them opaque.
 */
const VERMELHO = 0xffe10000
const AZUL = 0xff2196f3
/** Scales have long names, tonalities short ones. */
const LARGURA_RODA_ESCALA = 205
const LARGURA_RODA_TONALIDADE = 115
const ALTURA_RODA = 100

/**
 * Row 0 is the entry for no scale; it alone stands out in red.
 */
const CORES_ESCALA = new Map([[0, [VERMELHO]]])

/**
 * The state comes from outside and outlives a rendering, as it holds the references through which
 * the wheels are found again.
 */
interface Propriedades {
  state: PageConteudoModoEscalaState
  onAprender: () => void
}

/** Chooses one keyboard's scale with two wheels; the keys follow each row that passes. */
export function PageConteudoModoEscala({ state, onAprender }: Propriedades) {
  // The wheels keep their place from here on; only opening the page puts them on the keyboard's scale.
  const inicio = useRef({ escala: state.linhaEscala, tonalidade: state.linhaTonalidade }).current
  // One map per wheel, kept in a ref so that the same object is passed at each rendering. Sharing
  // one would mix up the two wheels, as both number their rows from 0.
  const colunas = useRef({ escala: new Map<number, number>(), tonalidade: new Map<number, number>() }).current
  // Asks a wheel for its row at the moment of the call. A wheel that isn't mounted yet answers 0:
  // no scale, or the first tonality. Reading with `peek` keeps the page from rendering again for
  // each row that passes.
  const linhaDe = (roda: 'kListWheelEditEscala' | 'kListWheelEditNotaAcorde') => state[roda].currentState?.vnLinhaSel.peek() ?? 0
  // The entry for no scale shifts the others by one: `TIPOS_ESCALA[0]` sits in row 1. The page
  // state counts rows in the same way, so another entry at the top would have to change there too.
  const escalas = [Strings.labelNenhuma.toUpperCase(), ...TIPOS_ESCALA.map(TipoEscala.getNomeUI)]
  return (
    <div class="pagina-escala">
      <div class="pagina-escala__rodas">
        <span class="pagina-escala__moldura" />
        <section ref={state.lugarRodaEscala}>
          <h3>{Strings.labelEscalaMusical}:</h3>
          <ListWheelSelecionarAcordesWidget
            chave={state.kListWheelEditEscala}
            rotulo={Strings.labelEscalaMusical}
            linhas={escalas.map(nome => [nome])}
            cores={CORES_ESCALA}
            largura={LARGURA_RODA_ESCALA}
            altura={ALTURA_RODA}
            linhaInicial={inicio.escala}
            mapColunaSel={colunas.escala}
            onSelecionado={linha => state.onEscalaNotaChanged(linha, linhaDe('kListWheelEditNotaAcorde'))}
          />
        </section>
        <section>
          <h3>{Strings.labelTonalidadeMusical}:</h3>
          <ListWheelSelecionarAcordesWidget
            chave={state.kListWheelEditNotaAcorde}
            rotulo={Strings.labelTonalidadeMusical}
            linhas={TONALIDADES.map(nome => [nome])}
            largura={LARGURA_RODA_TONALIDADE}
            altura={ALTURA_RODA}
            linhaInicial={inicio.tonalidade}
            mapColunaSel={colunas.tonalidade}
            onSelecionado={linha => state.onEscalaNotaChanged(linhaDe('kListWheelEditEscala'), linha)}
          />
        </section>
      </div>
      <p style={{ fontSize: isTela7Mais() ? 14 : 13 }}>{Strings.descDialogModoEscalaPiano}</p>
      <ListTileVKWidget
        chave={state.kBtnAprender}
        tit={Strings.btnAprenderEscalas}
        icnsDir={[new IconHolder('open-book', { icnSize: 20, icnSizeContainer: { width: 32, height: 24 } })]}
        setAparenciaRoundedBtn
        isPressed
        btnFillColorPressed={AZUL}
        fontSize={16}
        fontWeight={700}
        height={35}
        widthWrapContent
        paddingTile={{ left: 20, right: 12 }}
        onTapTile={onAprender}
      />
    </div>
  )
}
