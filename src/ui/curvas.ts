/** How an animation's progress becomes movement. Pure arithmetic; `css` gives the same curve to the browser's animations. */
export abstract class Curva {
  /** Progress 0 … 1. The ends stay the ends. */
  transform(t: number): number {
    return t === 0 || t === 1 ? t : this.transformInternal(t)
  }

  abstract transformInternal(t: number): number

  get css(): string {
    const pontos = Array.from({ length: 33 }, (_, i) => Number(this.transform(i / 32).toFixed(4)))
    return `linear(${pontos.join(', ')})`
  }
}

/** The curve of two control points, as CSS has it. */
export class CurvaCubica extends Curva {
  constructor(
    readonly x1: number,
    readonly y1: number,
    readonly x2: number,
    readonly y2: number,
  ) {
    super()
  }

  transformInternal(t: number): number {
    let inicio = 0
    let fim = 1
    let meio = t
    // Twenty halvings are finer than a pixel on any screen.
    for (let i = 0; i < 20; i++) {
      meio = (inicio + fim) / 2
      if (bezier(this.x1, this.x2, meio) < t) inicio = meio
      else fim = meio
    }
    return bezier(this.y1, this.y2, meio)
  }

  override get css(): string {
    return `cubic-bezier(${this.x1}, ${this.y1}, ${this.x2}, ${this.y2})`
  }
}

function bezier(a: number, b: number, m: number): number {
  return 3 * a * (1 - m) * (1 - m) * m + 3 * b * (1 - m) * m * m + m * m * m
}

class CurvaLinear extends Curva {
  transformInternal(t: number): number {
    return t
  }

  override get css(): string {
    return 'linear'
  }
}

export const Curvas = {
  linear: new CurvaLinear(),
  ease: new CurvaCubica(0.25, 0.1, 0.25, 1),
  easeIn: new CurvaCubica(0.42, 0, 1, 1),
  easeOut: new CurvaCubica(0, 0, 0.58, 1),
  easeInOut: new CurvaCubica(0.42, 0, 0.58, 1),
  easeInCubic: new CurvaCubica(0.55, 0.055, 0.675, 0.19),
  easeOutCubic: new CurvaCubica(0.215, 0.61, 0.355, 1),
  easeInOutCubic: new CurvaCubica(0.645, 0.045, 0.355, 1),
  easeInQuart: new CurvaCubica(0.895, 0.03, 0.685, 0.22),
  easeOutQuart: new CurvaCubica(0.165, 0.84, 0.44, 1),
  easeInOutQuart: new CurvaCubica(0.77, 0, 0.175, 1),
  easeInQuint: new CurvaCubica(0.755, 0.05, 0.855, 0.06),
  easeOutQuint: new CurvaCubica(0.23, 1, 0.32, 1),
  easeOutBack: new CurvaCubica(0.175, 0.885, 0.32, 1.275),
  fastOutSlowIn: new CurvaCubica(0.4, 0, 0.2, 1),
} as const

/** Stands still for a fraction of the time, then runs the inner curve in the rest. */
export class DelayOnStartCurve extends Curva {
  constructor(
    readonly delay: number,
    readonly curva: Curva,
  ) {
    super()
  }

  transformInternal(t: number): number {
    return t < this.delay ? 0 : this.curva.transform((t - this.delay) / (1 - this.delay))
  }
}

/** Joins a leading delay and the real animation into one animation of the total time. */
export class DelayOnStartCurveDelayInfo {
  readonly duracaoTotal: number
  readonly porcDelay: number

  constructor(
    readonly duracaoAnimReal: number,
    readonly duracaoDelayOnStart: number,
  ) {
    this.duracaoTotal = duracaoAnimReal + duracaoDelayOnStart
    this.porcDelay = this.duracaoTotal === 0 ? 0 : duracaoDelayOnStart / this.duracaoTotal
  }

  toString(): string {
    return `DelayOnStartCurveDelayInfo{duracaoAnimReal: ${this.duracaoAnimReal}, duracaoDelayOnStart: ${this.duracaoDelayOnStart}, duracaoTotal: ${this.duracaoTotal}, porcDelay: ${this.porcDelay}}`
  }
}

/** Shoots past the goal until the split point, then settles. */
export class StartOvershootCurve extends Curva {
  constructor(
    readonly overshoot: number,
    readonly split: number,
    readonly expoente = 1,
  ) {
    super()
  }

  transformInternal(t: number): number {
    const { overshoot: o, split: s } = this
    const u = Math.min(1, Math.max(0, t))
    if (u <= s) return Curvas.easeOutCubic.transform(u / s) * (1 + o)
    return 1 + o - o * Curvas.easeOut.transform(((u - s) / (1 - s)) ** this.expoente)
  }
}
