/*
 * Gives the shell a function that opens the lessons, and registers the mode that plays a recording
 * as a game. Both go through one shared loading promise, so the modules are imported on first use
 * and a single manager serves both.
 */
import { vnModosAbrirMusica } from '../../recording/modosAbrirMusica'
import type { AccordionScreenNewState } from '../../shell/AccordionScreenNewState'
import type { GerenciadorLicoes } from '../motor/GerenciadorLicoes'

/** The way in. Lessons and their screens are fetched when somebody first wants to learn, or to play a recording as a game. */
export function criarAbrirLicoes(tela: AccordionScreenNewState): (idxPageInicial?: number) => void {
  let pedido: Promise<GerenciadorLicoes> | null = null
  const carregar = () => {
    // Calls made while loading, or after it, get the same promise. The catch below only clears it
    // for a new attempt; callers still see the rejection and report it.
    pedido ??= montarLicoes(tela)
    pedido.catch(() => {
      // The next wish tries again.
      pedido = null
    })
    return pedido
  }
  const falhou = (erro: unknown) => console.error('The lessons could not be loaded', erro)
  vnModosAbrirMusica.value = {
    ...vnModosAbrirMusica.peek(),
    MODO_APRENDIZAGEM: (item, ppq, ajuste) => void carregar().then(licoes => licoes.jogarGravacao(item, ppq, ajuste), falhou),
  }
  return idxPageInicial => void carregar().then(licoes => licoes.exibirDialogModoAprendizadoInicial({ idxPageInicial }), falhou)
}

async function montarLicoes(tela: AccordionScreenNewState): Promise<GerenciadorLicoes> {
  const [{ criarLicoes }, { montarJogo }, { montarTelasLicoes }] = await Promise.all([
    import('../motor/criarLicoes'),
    import('../jogo/montarJogo'),
    import('./montarTelasLicoes'),
  ])
  // The manager has to exist before its screens, because both builders take it; they are attached
  // right after.
  const licoes = criarLicoes(tela, { pararTudoQueToca: () => pararTudoQueToca(tela) })
  licoes.telas = { ...montarJogo(tela, licoes), ...montarTelasLicoes(tela, licoes) }
  return licoes
}

function pararTudoQueToca(tela: AccordionScreenNewState): void {
  const ritmo = tela.pc?.ambiente.comandos.peek().ritmo
  // alternar is called only while the rhythm is running.
  if (ritmo?.vnIsExecutando.peek()) ritmo.alternar(null)
  void tela.gerenciadorMetronomo.iniciarMetronomo(false)
  tela.reproducaoGravacoes?.parar()
}
