/**
 * Picks one of three graphics levels, from a stored name or from the device's performance class.
 */
const NIVEIS_GRAFICOS = ['BAIXO', 'MEDIO', 'ULTRA'] as const

/** How much light the stage spends. */
export type TipoNivelGraficosModoApresentacao = (typeof NIVEIS_GRAFICOS)[number]

export const TipoNivelGraficosModoApresentacao = {
  getByDevicePerformanceClass(classe: number): TipoNivelGraficosModoApresentacao {
    // Classes 1 and 2 share ULTRA; a number other than 0, 1 and 2, such as -1, gives BAIXO.
    if (classe === 2 || classe === 1) return 'ULTRA'
    return classe === 0 ? 'MEDIO' : 'BAIXO'
  },
  fromString(nome: string | null | undefined, classe: number): TipoNivelGraficosModoApresentacao {
    // A missing or unknown name leaves the choice to the device's class.
    return NIVEIS_GRAFICOS.find(n => n === nome) ?? TipoNivelGraficosModoApresentacao.getByDevicePerformanceClass(classe)
  },
}
