import { edicaoDoBuild } from '../edicaoDoBuild'
import { resolverTextos } from '../resolverTextos'

/** A build puts the finished texts here (tools/textos). */
export const textos = resolverTextos(edicaoDoBuild(), 'HI')
