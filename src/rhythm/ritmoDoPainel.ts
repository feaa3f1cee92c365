import { computed } from '@preact/signals'
import type { RitmoDoPainel } from '../panel/comandosPainel'
import { getNumTemposBeatBar } from './EngineRitmosPlayEstilos'
import type { GerenciadorLoops } from './GerenciadorLoops'
import { RepositorioDescritorEstilosAudio } from './RepositorioDescritorEstilosAudio'

/** The display counts bars in groups of so many. */
const GRUPO = 4

/** The rhythm loops as panel and display show them. */
export function criarRitmoDoPainel(loops: GerenciadorLoops): RitmoDoPainel {
  const { looperRitmos, engineRitmosEstilos: engine, vnLoopAtual } = loops
  const { vnIsExecutando } = looperRitmos
  return {
    vnIsExecutando,
    vnNomeLoop: computed(() => vnLoopAtual.value.getNomeUI()),
    vnTemVirada: computed(() => RepositorioDescritorEstilosAudio.getEstiloDescriptor(vnLoopAtual.value.id) !== null),
    vnEstadoVirada: computed(() => {
      if (!vnIsExecutando.value) return 'DESLIGADO'
      if (looperRitmos.vnIsViradaPedida.value || engine.vnVirada.value === 'AGUARDANDO') return 'LIGADO_MEIA_VOLTAGEM'
      return engine.vnVirada.value === 'SOANDO' ? 'LIGADO' : 'DESLIGADO'
    }),
    vnBeat: engine.vnBeat,
    vnNumTemposBeatBar: computed(() => getNumTemposBeatBar(vnLoopAtual.value)),
    vnCompasso: computed(() => (engine.vnVirada.value === 'SOANDO' ? -1 : (engine.vnContagemCompassos.value % GRUPO) + 1)),
    // A stopped loop stays ready: the next start answers at once.
    alternar: () => void loops.onAcaoLongPressBtnLoopsPC({ executarVibracao: false, descarregarSeForParar: false }),
    agendarVirada: () => engine.agendarFill(),
  }
}
