/**
 * Gives a dialog that has just opened the focus: its field marked `data-foco`, or else the box itself, for the first button must
 * not look chosen. Whatever inside already has the focus keeps it.
 */
export function focarDialog(caixa: HTMLElement | null): void {
  if (!caixa || caixa.contains(document.activeElement)) return
  const alvo = caixa.querySelector<HTMLElement>('[data-foco]') ?? caixa
  alvo.focus({ preventScroll: true })
}
