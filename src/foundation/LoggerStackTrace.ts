interface Quadro {
  funcao: string
  arquivo: string
  linha: number
  coluna: number
}

/** "    at Class.method (http://host/File.ts:12:7)" or "method@http://host/File.ts:12:7", as browsers write a frame. */
function lerQuadro(texto: string): Quadro {
  const lugar = /([^/\\\s(]+?)(?:\?[^:\s]*)?:(\d+):(\d+)\)?\s*$/.exec(texto)
  if (!lugar) throw new SyntaxError(`A frame without a position: ${texto}`)
  const funcao = /^\s*at (?:async |new )?([^\s(]+) \(/.exec(texto) ?? /^([^@\s]+)@/.exec(texto)
  return { funcao: funcao?.[1] ?? '', arquivo: lugar[1] ?? '', linha: Number(lugar[2]), coluna: Number(lugar[3]) }
}

/** Who logged a line: the function that took the trace and the one that called it. */
export class LoggerStackTrace {
  private constructor(
    readonly functionName: string,
    readonly callerFunctionName: string,
    readonly fileName: string,
    readonly lineNumber: number,
    readonly columnNumber: number,
    readonly callerLineNumber: number,
  ) {}

  /** Fails when the frames carry no positions. */
  static from(stack: string): LoggerStackTrace {
    const linhas = stack.split('\n').filter(l => /:\d+:\d+/.test(l))
    const quadro = lerQuadro(linhas[0] ?? '')
    const chamador = lerQuadro(linhas[1] ?? linhas[0] ?? '')
    return new LoggerStackTrace(
      quadro.funcao,
      linhas[1] ? chamador.funcao : '',
      quadro.arquivo,
      quadro.linha,
      quadro.coluna,
      chamador.linha,
    )
  }

  toString(): string {
    return `LoggerStackTrace(functionName: ${this.functionName}, callerFunctionName: ${this.callerFunctionName}, fileName: ${this.fileName}, lineNumber: ${this.lineNumber}, columnNumber: ${this.columnNumber}, callerLineNumber: ${this.callerLineNumber})/`
  }
}
