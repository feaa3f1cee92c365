/**
 * Holds two values of independent types, both open to reassignment.
 */
export class Pair<A, B> {
  constructor(
    public a: A,
    public b: B,
  ) {}

  toString(): string {
    return `Pair{a: ${this.a}, b: ${this.b}}`
  }
}
