import type { Milissegundos } from './unidades'

/** What the browser tells of the device, for feedback only: nothing is decided by it. */
export const deviceData = new Map<string, string | number | boolean>()

/** When start-up had gathered these data; 0 before. */
export let tsInicializacao: Milissegundos = 0

interface DicasUserAgent {
  platform?: string
  mobile?: boolean
  getHighEntropyValues?(chaves: string[]): Promise<{ model?: string; platformVersion?: string; architecture?: string }>
}

export async function inicializarDadosDispositivo(): Promise<void> {
  const dicas = (navigator as { userAgentData?: DicasUserAgent }).userAgentData
  const mais = await dicas?.getHighEntropyValues?.(['model', 'platformVersion', 'architecture']).catch(() => undefined)
  const dados = {
    'version.release': mais?.platformVersion,
    hardware: mais?.architecture,
    model: mais?.model,
    product: dicas?.platform,
    display: navigator.userAgent,
    isPhysicalDevice: true,
  }
  for (const [chave, valor] of Object.entries(dados)) if (valor) deviceData.set(chave, valor)
  tsInicializacao = Date.now()
}
