/** Where a scroll view stands between its ends. */
export type EstadoRolagem = 'notScrollable' | 'scrollableAtStart' | 'scrollableAtEnd' | 'scrollableInTheMiddle'

export function calcEstadoRolagem(pixels: number, extensaoMaxima: number): EstadoRolagem {
  // Zoomed pages scroll in fractions of a pixel.
  const noInicio = pixels <= 0.5
  const noFim = pixels >= extensaoMaxima - 0.5
  if (noInicio) return noFim ? 'notScrollable' : 'scrollableAtStart'
  return noFim ? 'scrollableAtEnd' : 'scrollableInTheMiddle'
}
