import { signal } from '@preact/signals'
import { corParaCss } from '../../foundation/cores'
import type { Cor } from '../../foundation/unidades'
import type { NomeIcone } from './desenhos'

type Desenhos = typeof import('./desenhos')

const vnDesenhos = signal<Desenhos | null>(null)
let pedido: Promise<void> | null = null

/** Fetches the drawings, once. The first icon does it by itself; who knows that icons are coming can do it earlier. */
export function carregarDesenhos(): Promise<void> {
  pedido ??= import('./desenhos').then(
    desenhos => {
      vnDesenhos.value = desenhos
    },
    erro => {
      // The next icon tries again.
      pedido = null
      console.error('The icons could not be loaded', erro)
    },
  )
  return pedido
}

export interface IconeProps {
  nome: NomeIcone
  tamanho?: number
  cor?: Cor
  /** What a screen reader says; without it the icon is decoration. */
  rotulo?: string
  /** An outline behind the drawing. */
  contorno?: { cor: Cor; largura: number } | null
  class?: string
}

export function Icone({ nome, tamanho = 24, cor = 0xffe6e6e6, rotulo, contorno, class: classe }: IconeProps) {
  const desenhos = vnDesenhos.value
  if (!desenhos) void carregarDesenhos()
  const cheio = desenhos && nome in desenhos.CHEIOS ? desenhos.CHEIOS[nome as keyof Desenhos['CHEIOS']] : null
  const traco = desenhos && !cheio ? desenhos.TRACOS[nome as keyof Desenhos['TRACOS']] : null
  const tinta = corParaCss(cor)
  const d = cheio ?? traco ?? ''
  return (
    // biome-ignore lint/a11y/noSvgWithoutTitle: an icon has its name in aria-label, or is decoration
    <svg
      class={classe}
      width={tamanho}
      height={tamanho}
      viewBox="0 0 24 24"
      fill="none"
      stroke-linecap="round"
      stroke-linejoin="round"
      style={{ display: 'block', flex: 'none' }}
      {...(rotulo ? { role: 'img', 'aria-label': rotulo } : { 'aria-hidden': true })}
    >
      {contorno && <path d={d} stroke={corParaCss(contorno.cor)} stroke-width={(cheio ? 0 : 2) + (contorno.largura * 48) / tamanho} />}
      <path d={d} {...(cheio ? { fill: tinta } : { stroke: tinta, 'stroke-width': 2 })} />
    </svg>
  )
}
