import type { Cor, Tamanho } from './estilos'

/** What a burst can be told; whatever is absent takes its default. */
export interface OpcoesConfete {
  blastDirectionality?: 'explosive' | 'directional'
  /** Radians; used when the burst has one direction. */
  blastDirection?: number
  displayTarget?: boolean
  shouldLoop?: boolean
  /** Chance of a further burst in each sixtieth of a second. */
  emissionFrequency?: number
  maxBlastForce?: number
  minBlastForce?: number
  numberOfParticles?: number
  gravity?: number
  particleDrag?: number
  minimumSize?: Tamanho
  maximumSize?: Tamanho
}

const CONFETE_PADRAO = {
  blastDirectionality: 'explosive',
  blastDirection: Math.PI,
  displayTarget: false,
  shouldLoop: false,
  emissionFrequency: 0,
  maxBlastForce: 5,
  minBlastForce: 1,
  numberOfParticles: 30,
  gravity: 0.06,
  particleDrag: 0.3,
  minimumSize: { width: 6, height: 3.2 },
  maximumSize: { width: 8, height: 4 },
} as const satisfies Required<OpcoesConfete>

const CORES: readonly Cor[] = [0xfff44336, 0xffff9800, 0xffffeb3b, 0xff4caf50, 0xff2196f3, 0xff9c27b0, 0xffe91e63]
/** Steps of a sixtieth of a second: the burst looks the same on every screen. */
const PASSO = 1 / 60

export interface Confete {
  x: number
  y: number
  vx: number
  vy: number
  giro: number
  vGiro: number
  tombo: number
  largura: number
  altura: number
  cor: Cor
}

/** The particles of one burst, without a screen. Distances in pixels from the place of the burst. */
export class EmissorConfete {
  readonly confetes: Confete[] = []
  private readonly o: Required<OpcoesConfete>
  private resto = 0
  private idade = 0

  constructor(
    opcoes: OpcoesConfete,
    /** New pieces come for this long, in seconds. */
    private readonly duracao: number,
    private readonly sorteio: () => number = Math.random,
  ) {
    this.o = { ...CONFETE_PADRAO, ...opcoes }
    this.estourar()
  }

  avancar(segundos: number): void {
    this.resto += Math.min(segundos, 0.1)
    while (this.resto >= PASSO) {
      this.resto -= PASSO
      this.idade += PASSO
      if (this.idade < this.duracao && this.sorteio() < this.o.emissionFrequency) this.estourar()
      const freio = 1 - this.o.particleDrag * 0.1
      for (const c of this.confetes) {
        c.vx *= freio
        c.vy = c.vy * freio + this.o.gravity * 1.6
        c.x += c.vx
        c.y += c.vy
        c.giro += c.vGiro
        c.tombo += c.vGiro * 1.7
      }
    }
    if (this.o.shouldLoop && this.idade >= this.duracao) {
      this.idade = 0
      this.estourar()
    }
  }

  private entre(de: number, ate: number): number {
    return de + (ate - de) * this.sorteio()
  }

  private estourar(): void {
    const { o } = this
    for (let i = 0; i < o.numberOfParticles; i++) {
      const angulo = o.blastDirectionality === 'explosive' ? this.entre(0, 2 * Math.PI) : o.blastDirection + this.entre(-0.25, 0.25)
      const forca = this.entre(o.minBlastForce, o.maxBlastForce) * 1.8
      const tamanho = this.sorteio()
      this.confetes.push({
        x: 0,
        y: 0,
        vx: Math.cos(angulo) * forca,
        vy: Math.sin(angulo) * forca,
        giro: this.entre(0, 2 * Math.PI),
        vGiro: this.entre(-0.2, 0.2),
        tombo: this.entre(0, 2 * Math.PI),
        largura: o.minimumSize.width + (o.maximumSize.width - o.minimumSize.width) * tamanho,
        altura: o.minimumSize.height + (o.maximumSize.height - o.minimumSize.height) * tamanho,
        cor: CORES[Math.floor(this.sorteio() * CORES.length)] ?? 0xffffffff,
      })
    }
  }
}
