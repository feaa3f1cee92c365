import { onEndOfFrame } from '../foundation/agendamento'
import { isLowBudgetPerf } from '../foundation/dispositivo'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import { Preference } from '../foundation/Preference'
import { UtilA } from '../foundation/UtilA'
import { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import { Strings } from '../texts/Strings'
import type { Sanfona } from '../themes/Sanfona'
import type { Tema } from '../themes/Tema'
import { Temas } from '../themes/Temas'
import { registrarSomDaSanfona } from './registrarSomDaSanfona'
import type { TelaGaleria } from './TelaGaleria'

export interface OpcoesTrocarSanfona {
  /** Whether the instrument brings its sound along; by default as the player has set it. */
  customForcarIsDeveTrocarParaRegExclusivo?: boolean
  exibirAnimRodo?: boolean
  exibirDialogCarregando?: boolean
  forcarReconstruirCacheDiscoTema?: boolean
  logarAnalytics?: boolean
  onFimAnimRodo?: () => void
  onFinalizado?: () => void
}

const prefTrocarSom = new Preference('KEY_APLICAR_REG_EXCLUSIVO_TROCAR_SANFONA', true)

/** Reading a look may take longer than reading the next one; only the newest wish is fulfilled. */
let ultimoDesejo = 0

/** Puts a saved instrument on the screen and under the fingers: its look and its sound. False when something else came of it. */
export async function executarTrocarSanfona(tela: TelaGaleria, sanfona: Sanfona, opcoes: OpcoesTrocarSanfona = {}): Promise<boolean> {
  const desejo = ++ultimoDesejo
  const isAtual = () => desejo === ultimoDesejo
  const { exibirAnimRodo = true, exibirDialogCarregando = true, forcarReconstruirCacheDiscoTema = false, logarAnalytics = true } = opcoes
  await mostrarInstrumento(tela)
  const tema = await lerTema(sanfona)
  if (!tema || !isAtual()) {
    opcoes.onFimAnimRodo?.()
    opcoes.onFinalizado?.()
    return false
  }
  FirestoreUtils.setJaExibiuSeloNovo(sanfona.id)

  const { soundBank } = tela.gerenciadorAudio
  const registro = registrarSomDaSanfona(soundBank, sanfona)
  const isTrocarSom = isDeveTrocarSom(tela, registro, opcoes)
  // Weak devices do one thing after the other.
  const isEmSequencia = isLowBudgetPerf()
  let isSomPronto = !isTrocarSom || !isEmSequencia
  const trocarSom = async () => {
    const regioes = registro.isTeclado
      ? RegiaoRegistro.getTodasRegioesDoTeclado()
      : RegiaoRegistro.getTodasRegioesDosBaixos(registro.isFreeBass)
    await soundBank
      .trocarRegistro(registro, regioes, regioes, { exibirDialogCarregando: false })
      .catch(erro => console.error(`The sound of ${sanfona.id} could not be put on`, erro))
    isSomPronto = true
  }
  if (isTrocarSom && !isEmSequencia) void trocarSom()
  await tela.gerenciadorTema.onTapTemaEscolhido(tema, {
    exibirAnimRodo,
    exibirDialogCarregando,
    forcarReconstruirCacheDiscoTema,
    logarAnalytics,
    onAplicacaoTemaSomenteUIFinalizado: () => {
      if (isTrocarSom && isEmSequencia && isAtual()) void trocarSom()
    },
    onPostergarFinalizacao: () => !isSomPronto && isAtual(),
    onFimAnimRodo: opcoes.onFimAnimRodo,
    onFinalizado: opcoes.onFinalizado,
  })
  return isAtual()
}

/** Puts a look of the player's own on the instrument. The sound stays as it is. */
export async function vestirTemaProprio(tela: TelaGaleria, tema: Tema): Promise<void> {
  ultimoDesejo++
  await mostrarInstrumento(tela)
  await tela.gerenciadorTema.onTapTemaEscolhido(tema, { exibirAnimRodo: !isLowBudgetPerf() })
}

/** The gallery of a phone hides the instrument; the change must be seen, and photographs what was there before. */
async function mostrarInstrumento(tela: TelaGaleria): Promise<void> {
  if (tela.vnIsAccordionScreenVisivel.peek()) return
  tela.setVisibilityAccordionScreen(true)
  await onEndOfFrame()
}

/** Null when it can't be used: then the instrument stays as it is. */
async function lerTema(sanfona: Sanfona): Promise<Tema | null> {
  try {
    const [tema, usedFallBack] = await Temas.getTema(sanfona)
    if (!usedFallBack) return tema
  } catch (erro) {
    console.warn(`The look of ${sanfona.id} could not be read`, erro)
  }
  UtilA.exibirToast2(Strings.msgErroCarregarTema, 3000, 'error-outline')
  return null
}

function isDeveTrocarSom({ gerenciadorAudio: { soundBank } }: TelaGaleria, registro: Registro, opcoes: OpcoesTrocarSanfona): boolean {
  if (opcoes.customForcarIsDeveTrocarParaRegExclusivo ?? prefTrocarSom.load()) return true
  // A sound that belongs to the instrument before can't stay without it.
  return registro.isTeclado && soundBank.mapRegistrosAtuais.peek().get('TECLADO')?.isRegistroExclusivoSanfona === true
}
