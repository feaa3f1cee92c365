/** A golden line that thins out to both sides of an arrow. */
export function DividerComSeta({ largura = 130, altura = 6 }: { largura?: number; altura?: number }) {
  return (
    <svg class="divider-com-seta" width={largura} height={altura} viewBox={`0 0 ${largura} ${altura}`} aria-hidden="true">
      <path
        d={`M0 0.5 L${largura / 2} 0 L${largura} 0.5 L${largura / 2 + altura} 1.4 L${largura / 2} ${altura} L${largura / 2 - altura} 1.4Z`}
        fill="#d0ae53"
      />
    </svg>
  )
}
