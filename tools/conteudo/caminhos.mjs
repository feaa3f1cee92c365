/*
 * Fixes the absolute folders of the content tools from this module's own location, whatever the
 * working directory is.
 */
import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

export const RAIZ = fileURLToPath(new URL('../../', import.meta.url))
export const PUBLICO = join(RAIZ, 'public')
export const EDICAO = 'assets_flavor_piano_zefra'
export const PASTA_BANCOS = join(PUBLICO, EDICAO, 'sounds/bancos_de_som/cromaticos')
export const CACHE = join(RAIZ, '.cache/conteudo')
