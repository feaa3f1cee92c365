/**
 * Address of a packaged file. Names hold "#", "$", ")" and spaces, so every segment is encoded; a raw "#" would cut the request short.
 * The path begins with an asset folder: "assets_flavor_piano_zefra/images/…".
 */
export function urlAsset(caminho: string): string {
  const base = import.meta.env?.BASE_URL ?? '/'
  const limpo = caminho.startsWith('/') ? caminho.slice(1) : caminho
  return base + limpo.split('/').map(encodeURIComponent).join('/')
}
