import { LoggerStackTrace } from './LoggerStackTrace'
import { getSpaces, msParaTexto } from './textos'
import type { Milissegundos } from './unidades'

/** The debug log. A message is a function, so that a line which nobody wants costs nothing. */
export function logd(mensagem: () => string, { forcarLogar = false }: { forcarLogar?: boolean } = {}): true {
  if (!forcarLogar) return true
  let texto: string
  try {
    texto = mensagem()
  } catch (erro) {
    console.log(erro)
    console.log(erro instanceof Error ? erro.stack : undefined)
    texto = 'DEU EXCEPTION'
  }
  log(texto, new Error().stack ?? '')
  return true
}

/** One line: who logs, in a column of fixed width, then the message. The stack's second frame is the one that is named. */
export function log(mensagem: string, stack: string): void {
  console.log(formatarLinha(mensagem, stack))
}

export function formatarLinha(mensagem: string, stack: string): string {
  let lugar = ''
  let metodo = ''
  try {
    const { callerFunctionName, callerLineNumber } = LoggerStackTrace.from(stack)
    const [classe = '', nome] = callerFunctionName.split('.')
    lugar = `${classe}(${callerLineNumber})`
    if (nome !== undefined) metodo = `.${nome}()`
  } catch {
    // Traces without positions still give a line.
  }
  const fim = `${metodo} | `
  return `f:0   ${lugar}${getSpaces(50 - lugar.length - fim.length)}${fim}${mensagem}`
}

/** Measures one step. */
export class Stopwatch {
  private readonly inicio = performance.now()

  get elapsedMilliseconds(): Milissegundos {
    return performance.now() - this.inicio
  }
}

export function iniciarBenchStateless(): Stopwatch {
  return new Stopwatch()
}

export function finalizarBenchStateless(
  rotulo: string,
  sw: Stopwatch | null,
  { forcarLogar = false, usarMetodoPrintProfile = false }: { forcarLogar?: boolean; usarMetodoPrintProfile?: boolean } = {},
): string {
  const texto = sw
    ? `${rotulo}, tempo gasto: ${msParaTexto(Math.round(sw.elapsedMilliseconds * 1000) / 1000)}`
    : `${rotulo}, tempo gasto: SW É NULL`
  if (forcarLogar && usarMetodoPrintProfile) logd(() => texto, { forcarLogar })
  return texto
}
