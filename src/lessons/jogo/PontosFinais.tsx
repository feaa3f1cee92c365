import './PontosFinais.css'
import { useEffect, useRef } from 'preact/hooks'
import type { SonsInterface } from '../../sound/SonsInterface'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'

const SOM_FINAL = 101015
const ESPERA_SOM = 600

/** Half a laurel wreath: leaves along a bent twig. */
function Louro() {
  return (
    <svg viewBox="0 0 50 50" class="pontos-finais__louro" aria-hidden="true">
      <path d="M40 47C22 44 12 32 13 8" />
      {[0, 1, 2, 3, 4, 5].map(i => {
        const t = i / 5
        const x = 32 - 20 * Math.sin((t * Math.PI) / 2)
        const y = 45 - 34 * t
        const graus = -70 + 70 * t
        return (
          <g key={i} transform={`translate(${x} ${y}) rotate(${graus})`}>
            <path class="folha" d="M0 0C-8 -2 -10 -8 -8 -13C-3 -11 0 -6 0 0Z" />
            <path class="folha" d="M0 0C6 -3 8 -8 6 -13C1 -11 -1 -6 0 0Z" />
          </g>
        )
      })}
    </svg>
  )
}

/** The points of a run that was played to its end, for the three seconds before its results. */
export function PontosFinais({ licoes, sons }: { licoes: GerenciadorLicoes; sons: SonsInterface }) {
  // The score is handed over while the announcement still shows.
  const pontos = useRef(0)
  pontos.current = licoes.placar.vnClassificacaoAtual.value?.valores.numPontos ?? pontos.current
  useEffect(() => {
    const timer = setTimeout(
      () =>
        sons.carregarSonsTeclaClassificacaoPosGameplayLicoes().then(
          () => sons.playSoundFX(SOM_FINAL),
          erro => console.warn('The end of the run is silent', erro),
        ),
      ESPERA_SOM,
    )
    return () => clearTimeout(timer)
  }, [sons])
  return (
    <div class="pontos-finais">
      <div class="pontos-finais__linha">
        <Louro />
        <b>{pontos.current}</b>
        <Louro />
      </div>
    </div>
  )
}
