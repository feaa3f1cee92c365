/** Opens an address outside the app. Only the web, mail and telephone: an address from a catalogue can't run a script here. */
export function abrirLinkWeb(url: string): void {
  const endereco = new URL(url, location.href)
  if (!['http:', 'https:', 'mailto:', 'tel:'].includes(endereco.protocol))
    throw new TypeError(`This address is not opened: ${endereco.protocol}`)
  window.open(endereco.href, '_blank', 'noopener,noreferrer')
}
