import type { VNode } from 'preact'
import { useLayoutEffect, useRef } from 'preact/hooks'
import './CamadaDialogos.css'
import './estilosEmPixels'
import { type EntradaSobreposicao, type Sobreposicao, sobreposicaoPrincipal } from './Sobreposicao'

/** The overlay root. It stands beside the main screen, never inside it, and lets every touch through that no entry wants. */
export function CamadaDialogos({ sobreposicao = sobreposicaoPrincipal }: { sobreposicao?: Sobreposicao }) {
  // Handing back the same node tells the renderer that an entry is untouched when another one comes or goes.
  const nos = useRef(new Map<EntradaSobreposicao, VNode>()).current
  const entradas = sobreposicao.vnEntradas.value
  for (const entrada of nos.keys()) if (!entradas.includes(entrada)) nos.delete(entrada)
  return (
    <div class="camada-dialogos">
      {entradas.map(entrada => {
        let no = nos.get(entrada)
        if (!no) {
          no = <VistaEntrada key={entrada.id} entrada={entrada} />
          nos.set(entrada, no)
        }
        return no
      })}
    </div>
  )
}

function VistaEntrada({ entrada }: { entrada: EntradaSobreposicao }) {
  useLayoutEffect(() => {
    entrada.vnMontada.value = true
    return () => {
      entrada.vnMontada.value = false
    }
  }, [entrada])
  return <div class="camada-dialogos__entrada">{entrada.construir()}</div>
}
