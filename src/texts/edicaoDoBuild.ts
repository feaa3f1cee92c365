import { configuracao } from '../foundation/configuracao'
import { TipoVKApp } from '../foundation/TipoVKApp'

/** The edition that this build is; texts and images are chosen for it alone. */
export function edicaoDoBuild(packageName: string = configuracao.packageName): TipoVKApp {
  const nome = configuracao.edicaoPorId[packageName]
  const edicao = TipoVKApp.values.find(t => t.name === nome)
  if (!edicao) throw new Error(`No edition has the application id ${packageName}`)
  return edicao
}
