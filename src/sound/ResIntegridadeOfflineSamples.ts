/** What a look at a register's files has found. */
export class ResIntegridadeOfflineSamples {
  constructor(
    readonly numProcessados: number,
    readonly numErrosNaoExiste: number,
    readonly numErrosLenghtEmpty: number,
  ) {}

  /**
   * One missing file or one empty file is enough. A look that processed nothing (0, 0, 0) has no
   * errors either, so false doesn't prove that files were seen.
   */
  temErros(): boolean {
    return this.numErrosNaoExiste >= 1 || this.numErrosLenghtEmpty >= 1
  }

  toString(): string {
    const { numProcessados, numErrosNaoExiste, numErrosLenghtEmpty } = this
    return `{numProcessados: ${numProcessados}, numErrosNaoExiste: ${numErrosNaoExiste}, numErrosLenghtEmpty: ${numErrosLenghtEmpty}, temErros(): ${this.temErros()}`
  }
}
