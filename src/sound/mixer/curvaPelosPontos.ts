/**
 * A smooth path through heights that stand one unit apart, the first at 0.5, level at both ends.
 * It never swings beyond its points: a flat stretch stays flat.
 */
export function curvaPelosPontos(alturas: readonly number[]): string {
  const altura = (i: number) => alturas[Math.min(alturas.length - 1, Math.max(0, i))] ?? 0
  // Monotone slopes: none where the direction turns, else the harmonic mean of both sides.
  const inclinacao = (i: number) => {
    const antes = altura(i) - altura(i - 1)
    const depois = altura(i + 1) - altura(i)
    return antes * depois <= 0 ? 0 : (2 * antes * depois) / (antes + depois)
  }
  const n = (v: number) => Number(v.toFixed(4))
  let d = `M0 ${n(altura(0))}H0.5`
  for (let i = 0; i < alturas.length - 1; i++) {
    const x = i + 0.5
    const [de, ate] = [altura(i) + inclinacao(i) / 3, altura(i + 1) - inclinacao(i + 1) / 3]
    d += `C${n(x + 1 / 3)} ${n(de)} ${n(x + 2 / 3)} ${n(ate)} ${x + 1} ${n(altura(i + 1))}`
  }
  return `${d}H${alturas.length}`
}
