import { Strings } from '../texts/Strings'

/** The opening picture, which stands in the page before any code runs. */
export const telaAbertura = {
  /** Touches go through from now on: the keys can be played while the picture fades. */
  fechar(): void {
    const abertura = document.getElementById('abertura')
    if (!abertura) return
    abertura.classList.add('saindo')
    setTimeout(() => abertura.remove(), 500)
  },

  /** Says that the start failed and offers to try again. */
  falhar(): void {
    const abertura = document.getElementById('abertura')
    if (!abertura) return
    const botao = document.createElement('button')
    botao.textContent = '↻'
    botao.setAttribute('aria-label', 'Reload')
    botao.onclick = () => location.reload()
    abertura.replaceChildren(mensagemFalha(), botao)
    abertura.classList.add('falhou')
  },
}

function mensagemFalha(): HTMLElement {
  const mensagem = document.createElement('p')
  mensagem.textContent = 'The instrument could not start.'
  try {
    mensagem.textContent = Strings.msgErroGenerica
  } catch {
    // The texts themselves may be what is missing.
  }
  return mensagem
}
