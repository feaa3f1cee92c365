import type { Ponto } from '../foundation/geometria'
import { ContainerLoadSound } from '../sound/ContainerLoadSound'
import { RegiaoRegistro } from '../sound/RegiaoRegistro'
import { Registro } from '../sound/Registro'
import type { SomDoTeclado } from './AmbienteTeclado'
import type { BotaoState } from './BotaoState'

/** Bytes before the audio of a sample file. */
const PREFIXO_XAUD = 23

/** The buttons without those whose note and region an earlier one has already. */
export function semNotasRepetidas(botoes: readonly BotaoState[]): BotaoState[] {
  const vistas = new Set<string>()
  return botoes.filter(({ widget }) => {
    const chave = `${widget.getNotaHolder().soundKey}_${widget.regiaoRegistro}`
    return !vistas.has(chave) && vistas.add(chave)
  })
}

/** The buttons from the nearest to the farthest. */
export function porDistancia(botoes: readonly BotaoState[], foco: Ponto, posicao: (botao: BotaoState) => Ponto): BotaoState[] {
  return botoes
    .map(botao => {
      const { x, y } = posicao(botao)
      return { botao, distancia: Math.hypot(x - foco.x, y - foco.y) }
    })
    .sort((a, b) => a.distancia - b.distancia)
    .map(({ botao }) => botao)
}

/**
 * One request for each sample that the buttons need. Buttons beyond the sampled range sound from its edge,
 * so they ask for that sample, and every file is asked for once.
 */
export function montarListaContainersCarregar(soundBank: SomDoTeclado, botoes: readonly BotaoState[]): ContainerLoadSound[] {
  const pedidos = new Map<string, ContainerLoadSound>()
  for (const { widget } of botoes) {
    const { regiaoRegistro } = widget
    const soundBankId = soundBank.mapIdsSoundBank.get(regiaoRegistro)
    const registro = soundBank.mapRegistrosAtuais.peek().get(regiaoRegistro)
    const nota = widget.getNotaHolder().soundKey
    if (soundBankId === undefined || !registro || nota === -1) continue
    const isFreeBass = regiaoRegistro === 'BAIXOS_FREEBASS'
    let soundKey = nota
    if (RegiaoRegistro.isTeclado(regiaoRegistro) || isFreeBass) {
      const [min, max] = soundBank.getRangeSoundKeysMinMaxSynth(registro)
      soundKey = Math.min(max, Math.max(min, nota))
    }
    const chave = `${soundBankId}|${soundKey}`
    if (pedidos.has(chave)) continue
    const path = Registro.getCaminhoHelper(registro, `${soundKey}.xaud`, isFreeBass)
    const isAssets = registro.isPreInstalado(isFreeBass)
    pedidos.set(chave, new ContainerLoadSound(path, soundKey, soundBankId, isAssets, registro.isCriarRegiaoLoop(), PREFIXO_XAUD))
  }
  return [...pedidos.values()]
}
