import { Dimens } from '../foundation/Dimens'
import { isTela7Mais, isTela10Mais, isTelaCelular } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Tamanho } from '../foundation/geometria'
import type { Milissegundos } from '../foundation/unidades'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { animarQuadros } from '../ui/animarQuadros'
import { Curvas } from '../ui/curvas'

/** Room that large dialogs leave round them. */
const MARGEM_GRANDE = 58

/** Gallery, feedback, updates, settings: the whole screen of a phone, most of a tablet's. */
export function getSizeDialogGrandeV2(): Tamanho {
  const { largura, altura } = vnTamanhoTela.value
  if (isTela10Mais()) return { width: 0.85 * largura - MARGEM_GRANDE, height: 0.93 * altura - MARGEM_GRANDE }
  if (isTela7Mais()) return { width: largura - MARGEM_GRANDE, height: altura - MARGEM_GRANDE }
  return { width: largura, height: altura }
}

export function getSizeDialogDefault({ customLargura }: { customLargura?: number } = {}): Tamanho {
  const { altura } = vnTamanhoTela.value
  return { width: customLargura ?? Dimens.larguraDialogDefault, height: isTelaCelular() ? altura : isTela10Mais() ? 592 : 537 }
}

const ROLAGEM_PADRAO = 800
const MS_ROLAGEM: Milissegundos = 900

/** Shows once, by scrolling back from further down, that a list goes on. */
export function animarEfeitoListaSubindoPriAbertura(
  key: string,
  lista: { scrollTop: number } | null,
  { customJump = ROLAGEM_PADRAO }: { customJump?: number } = {},
): void {
  const { prefs } = GerenciadorPreferences
  if (!lista || prefs?.containsKey(key)) return
  lista.scrollTop = customJump
  let ultima = lista.scrollTop
  let isDoJogador = false
  animarQuadros(MS_ROLAGEM, Curvas.easeOutQuint, progresso => {
    // Who scrolls already needs no hint, and shouldn't have the list pulled from under the finger.
    isDoJogador ||= Math.abs(lista.scrollTop - ultima) > 2
    if (isDoJogador) return
    lista.scrollTop = customJump * (1 - progresso)
    ultima = lista.scrollTop
  })
  void prefs?.setBool(key, true)
}
