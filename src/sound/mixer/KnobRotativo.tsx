import './KnobRotativo.css'
import { useEffect } from 'preact/hooks'
import { corParaCss } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'
import type { KnobController } from './KnobController'

const VARREDURA = 270
const MARCAS = 24
/** Every fourth mark is a major one. */
const MAIOR = 4

/** The marks around the cap, from lower left to lower right, as one path for each look. */
function marcas(escolher: (i: number) => boolean, comprimento: number): string {
  let d = ''
  for (let i = 0; i <= MARCAS; i++) {
    if (!escolher(i)) continue
    const angulo = ((i / MARCAS - 0.5) * VARREDURA * Math.PI) / 180
    const [x, y] = [Math.sin(angulo), -Math.cos(angulo)]
    const r = 20 - comprimento
    d += `M${(20 + 20 * x).toFixed(2)} ${(20 + 20 * y).toFixed(2)}L${(20 + r * x).toFixed(2)} ${(20 + r * y).toFixed(2)}`
  }
  return d
}

const isMaior = (i: number) => i % MAIOR === 0
const MAIORES = marcas(isMaior, 4)
/** Minor marks, unlit and lit, for every number of lit ones. */
const MENORES = Array.from({ length: MARCAS + 1 }, (_, acesas) => ({
  acesas: marcas(i => !isMaior(i) && i <= acesas, 2.5),
  apagadas: marcas(i => !isMaior(i) && i > acesas, 2.5),
}))

interface Propriedades {
  controller: KnobController
  corPonteiro: Cor
  rotulo: string
}

/** A turned metal cap in a ring of marks, lit up to its value. */
export function KnobRotativoWidget({ controller, corPonteiro, rotulo }: Propriedades) {
  const { arrasto, min, max } = controller
  useEffect(() => () => arrasto.dispose(), [arrasto])
  const { fracao, valor } = controller
  const menores = MENORES[Math.floor(fracao * MARCAS + 1e-6)]
  return (
    <div
      class="knob"
      role="slider"
      tabIndex={0}
      aria-label={rotulo}
      aria-valuemin={min}
      aria-valuemax={max}
      aria-valuenow={Math.round(valor * 100) / 100}
      onPointerDown={arrasto.onPointerDown}
      onKeyDown={arrasto.onKeyDown}
      onKeyUp={arrasto.onKeyUp}
      onBlur={arrasto.onBlur}
    >
      <svg viewBox="0 0 40 40" aria-hidden="true">
        <path d={menores?.apagadas} stroke="#525252" />
        <path d={menores?.acesas} stroke="#e6e6e6" />
        <path d={MAIORES} stroke="#e6e6e6" />
      </svg>
      <span class="knob__capa" style={{ '--cor-ponteiro': corParaCss(corPonteiro) }}>
        <i style={{ transform: `rotate(${(fracao - 0.5) * VARREDURA}deg)` }} />
      </span>
    </div>
  )
}
