import './BolinhasCompasso.css'
import type { ReadonlySignal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'

const MARGEM = 3
const DIAMETRO = 30
const DIAMETRO_SUBDIVISAO = DIAMETRO * 0.8
const ALTURA_LINHA = DIAMETRO + 2 * MARGEM
/** A row of the dialog's width that is as high as one line. */
const PROPORCAO = 10.5

export interface BolinhaCompasso {
  readonly x: number
  readonly y: number
  readonly raio: number
}

/** Where the balls lie, and the room that they take. A bar too long for one line breaks at a beat, so that its balls stay larger. */
function dispor(tempo: number, subdivisao: number): { bolinhas: BolinhaCompasso[]; largura: number; altura: number } {
  const larguraTempo = ALTURA_LINHA + (subdivisao - 1) * (DIAMETRO_SUBDIVISAO + 2 * MARGEM)
  const escala = (linhas: number) => Math.min(1 / linhas, (PROPORCAO * ALTURA_LINHA) / (Math.ceil(tempo / linhas) * larguraTempo))
  const linhas = [1, 2, 3].reduce((melhor, n) => (escala(n) > escala(melhor) ? n : melhor))
  const porLinha = Math.ceil(tempo / linhas)
  const bolinhas = Array.from({ length: tempo * subdivisao }, (_, n) => {
    const [batida, clique] = [Math.floor(n / subdivisao), n % subdivisao]
    const naLinha = clique === 0 ? ALTURA_LINHA / 2 : ALTURA_LINHA + (clique - 0.5) * (DIAMETRO_SUBDIVISAO + 2 * MARGEM)
    return {
      x: (batida % porLinha) * larguraTempo + naLinha,
      y: (Math.floor(batida / porLinha) + 0.5) * ALTURA_LINHA,
      raio: (clique === 0 ? DIAMETRO : DIAMETRO_SUBDIVISAO) / 2,
    }
  })
  return { bolinhas, largura: porLinha * larguraTempo, altura: Math.ceil(tempo / porLinha) * ALTURA_LINHA }
}

interface Propriedades {
  tempo: number
  subdivisao: number
  vnClique: ReadonlySignal<number>
}

/** The bar at a glance: a ball a click, and the one that sounds is lit. Only the balls that change are touched. */
export function BolinhasCompasso({ tempo, subdivisao, vnClique }: Propriedades) {
  const desenho = useRef<SVGSVGElement>(null)
  const { bolinhas, largura, altura } = dispor(tempo, subdivisao)

  useLayoutEffect(() => {
    let acesa: Element | undefined
    return vnClique.subscribe(n => {
      acesa?.classList.remove('bolinha--atual')
      acesa = desenho.current?.children[n]
      acesa?.classList.add('bolinha--atual')
    })
  }, [vnClique, tempo, subdivisao])

  return (
    <svg ref={desenho} class="bolinhas-compasso" viewBox={`0 0 ${largura} ${altura}`} aria-hidden="true">
      {bolinhas.map(({ x, y, raio }, n) => (
        <circle key={n} class={n === 0 ? 'bolinha bolinha--primeira' : 'bolinha'} cx={x} cy={y} r={raio - 1.5} />
      ))}
    </svg>
  )
}
