/*
 * Edits the selected chord with two wheels, one for its root and one for its kind. Turning a
 * wheel, or tapping an alternative in its middle row, calls editarAcorde with just the part that
 * changed. In the other direction, a newly selected chord moves both wheels without reporting
 * back, so showing a chord never edits it.
 */
import { useLayoutEffect, useRef } from 'preact/hooks'
import { NotaUtil } from '../keyboard/NotaUtil'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { Icone } from '../ui/icones/Icone'
import { ListWheelSelecionarAcordesWidget } from './ListWheelSelecionarAcordes'
import type { ListWheelSelecionarAcordesState } from './ListWheelSelecionarAcordesState'
import { PORC_EDICAO, TecladoModoAcordesState } from './TecladoModoAcordesState'
import { TipoAcordeLicoes } from './TipoAcordeLicoes'

/**
 * Row numbers are used as indexes into NOMES_SUSTENIDOS too, so both lists must keep the same
 * order.
 */
const RAIZES = TecladoModoAcordesState.getMatrizNotasValsParaWheel()
/** Below this height there is no room for a title. */
const ALTURA_COM_TITULO = 110

/** Two wheels over the lowered keys: root and kind of the selected chord. */
export function EdicaoAcordes({ state }: { state: TecladoModoAcordesState }) {
  const kNota = useRef(new ChaveEstado<ListWheelSelecionarAcordesState>('kListWheelEditNotaAcorde')).current
  const kTipo = useRef(new ChaveEstado<ListWheelSelecionarAcordesState>('kListWheelEditVariacaoAcorde')).current
  // The wheels write the chosen column of each row into these maps, so they have to outlive a
  // render.
  const colunasNota = useRef(new Map<number, number>()).current
  const colunasTipo = useRef(new Map<number, number>()).current
  const indice = state.vnIdxAcordeEditando.value
  const acorde = state.vnAcordes.value[indice]
  // The root is looked up by its sharp name even if the chord is shown with a flat; usarBemol only
  // picks the column, 1 for the flat.
  const linhaNota = acorde ? (NotaUtil.NOMES_SUSTENIDOS as readonly string[]).indexOf(acorde.notaTonalidade) : 0
  const linhaTipo = acorde ? TipoAcordeLicoes.values.indexOf(acorde.tipoAcorde) : 0
  // Before the wheel has a state, setPosicao can't be called, so the flat's column is put into the
  // map for the first drawing. Later the wheel itself keeps the map.
  if (acorde?.usarBemol && !kNota.currentState) colunasNota.set(linhaNota, 1)

  // Another key is selected, or another chord has come under the selection.
  useLayoutEffect(() => {
    // With no chord under the selection the wheels stay where they are.
    if (!acorde) return
    kNota.currentState?.setPosicao(linhaNota, acorde.usarBemol ? 1 : 0)
    kTipo.currentState?.setPosicao(linhaTipo, 0)
  }, [acorde?.id])

  const altura = state.medidas.value.height * PORC_EDICAO
  const isComTitulo = altura >= ALTURA_COM_TITULO
  // The title takes 30 of the height and the wheels stop at 140. A height of 100 has no title and
  // leaves 100, 150 leaves 120, and 200 gives 140 instead of 170.
  const alturaRodas = Math.min(140, altura - (isComTitulo ? 30 : 0))
  return (
    <div class="edicao-acordes" style={{ height: altura }}>
      {isComTitulo && <h2>{Strings.titEdicaoAcordesModoAcordes}</h2>}
      <div class="edicao-acordes__rodas" style={{ height: alturaRodas }}>
        <b>{Strings.escolhaOAcorde}</b>
        <Icone nome="arrow-right" tamanho={22} />
        <div class="edicao-acordes__escolha">
          <span class="edicao-acordes__moldura" />
          <ListWheelSelecionarAcordesWidget
            chave={kNota}
            rotulo={Strings.escolhaOAcorde}
            linhas={RAIZES}
            largura={100}
            altura={alturaRodas}
            linhaInicial={linhaNota}
            mapColunaSel={colunasNota}
            onSelecionado={(linha, coluna) =>
              state.editarAcorde({ notaTonalidade: NotaUtil.NOMES_SUSTENIDOS[linha] ?? 'C', usarBemol: coluna === 1 })
            }
          />
          <ListWheelSelecionarAcordesWidget
            chave={kTipo}
            rotulo={Strings.labelAcorde}
            linhas={TipoAcordeLicoes.values.map(t => [t.regiao.toUIString({ isCompact: true })])}
            largura={100}
            altura={alturaRodas}
            linhaInicial={linhaTipo}
            mapColunaSel={colunasTipo}
            onSelecionado={linha => state.editarAcorde({ tipoAcorde: TipoAcordeLicoes.values[linha] ?? TipoAcordeLicoes.MAIOR })}
          />
        </div>
      </div>
    </div>
  )
}
