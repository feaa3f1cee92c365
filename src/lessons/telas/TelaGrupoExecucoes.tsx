/*
 * Lays out the stages of one modality: tabs on top for scales and chords, the list in the middle
 * and a bar below. Choices go to the shared state object, whose signals are read here while
 * rendering, so a new choice redraws the page. Songs get a list of their own; the other modalities
 * share ListaGrupos, which decides where its horizontal list opens.
 */
import './TelaGrupoExecucoes.css'
import { TIPOS_ESCALA, TipoEscala } from '../../accompaniment/escalas/TipoEscala'
import { TipoAcordeLicoes } from '../../accompaniment/TipoAcordeLicoes'
import { getNomeTipoAcorde } from '../conteudo/acordes/nomesAcordes'
import { TabsPillsDialogMAWidget } from './AbasLicoes'
import { BarraInferiorModalidade } from './BarraInferiorModalidade'
import { ColunaFormatos } from './ColunaFormatos'
import { GrupoExecucoesWidget } from './GrupoExecucoes'
import { ListaHorizontal } from './ListaHorizontal'
import { ListaMusicas } from './ListaMusicas'
import { getLarguraItemGrupo } from './medidasGrupos'
import type { TelaGrupoExecucoesState } from './TelaGrupoExecucoesState'

/** Modalities whose list has shown once since the start that it scrolls. */
const jaApresentadas = new Set<string>()
/** Where each list was left. */
const posicoes = new Map<string, number>()

/** The stages of one modality, with what chooses among them. */
export function TelaGrupoExecucoesWidget({ state }: { state: TelaGrupoExecucoesState }) {
  const { modalidade } = state
  const { isEscalas, isAcordes, isMusicas } = modalidade
  return (
    <div class={`tela-grupos${isEscalas || isAcordes ? ' tela-grupos--com-abas' : ''}`}>
      {isEscalas && (
        <TabsPillsDialogMAWidget
          valores={TIPOS_ESCALA}
          selecionado={state.vnTipoEscala.value}
          getNome={tipo => TipoEscala.getNomeUI(tipo).toUpperCase()}
          onMudou={tipo => state.escolherTipoEscala(tipo)}
        />
      )}
      {isAcordes && (
        <TabsPillsDialogMAWidget
          valores={TipoAcordeLicoes.values}
          selecionado={state.vnTipoAcorde.value}
          getNome={tipo => getNomeTipoAcorde(tipo, { toUpperCase: true })}
          onMudou={tipo => state.escolherTipoAcorde(tipo)}
        />
      )}
      <div class="tela-grupos__conteudo">
        {isEscalas && <ColunaFormatos state={state} />}
        {isMusicas ? <ListaMusicas state={state} /> : <ListaGrupos key={state.filtro} state={state} />}
      </div>
      <BarraInferiorModalidade state={state} />
    </div>
  )
}

/**
 * The parent uses filtro as the key, so another tab or scale shape mounts a fresh list, which
 * works out its starting offset anew.
 */
function ListaGrupos({ state }: { state: TelaGrupoExecucoesState }) {
  const { modalidade } = state
  const grupos = state.vnGrupos.value
  // One width serves all groups, measured by the number of stages in the first. An empty list
  // counts as 0 stages.
  const extensao = getLarguraItemGrupo(modalidade, grupos[0]?.lExecucoes.length ?? 0)
  const cabeca = state.getCabeca()
  // The key holds the kind and the filter but not the single modality, so modalities of one kind
  // share a remembered offset.
  const chavePosicao = `${modalidade.tipoGlobal} ${state.filtro}`
  // This has to be read before the next line adds the name, or it would be false from the first
  // time on.
  const isApresentar = !modalidade.isExerciciosAgilidade && !jaApresentadas.has(modalidade.name)
  jaApresentadas.add(modalidade.name)
  return (
    <ListaHorizontal
      itens={grupos}
      extensao={extensao}
      recuo={20}
      getChave={grupo => grupo.numero}
      isApresentar={isApresentar}
      chavePosicao={cabeca?.id}
      getPixelsInicial={largura => {
        // The remembered offset counts only without a head; otherwise the list opens at the stage
        // to go on with.
        if (!cabeca) return posicoes.get(chavePosicao) ?? 0
        const { numero } = state.licoes.repositorios.get(modalidade).getGrupoDaExecucao(cabeca)
        // Centres the head's group. With groups 200 wide, a list 800 wide and group 5, this is 800
        // - 400 + 100 = 500: the group's middle at 900 then lies 400 from the left edge. The first
        // groups can give a negative number.
        return (numero - 1) * extensao - largura / 2 + extensao / 2
      }}
      onScroll={pixels => posicoes.set(chavePosicao, pixels)}
      construir={(grupo, altura) => <GrupoExecucoesWidget grupo={grupo} altura={altura} />}
    />
  )
}
