/*
 * Finds a text size at which note names fit across a key, then draws a single name centred on the
 * origin, with or without a box behind it. The style and the note decide the colours, weight and
 * box, while the measurements of the key set the limits for both steps. Drawing doesn't measure
 * the text again, so the size passed in has to suit the same measurements. The context comes back
 * rotated and with its font, alignment and colours changed, so the caller has to restore it
 * between names.
 */
import { comAlfa, corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { NotaHolder } from './NotaHolder'
import type { Pincel } from './PintorTecla'
import type { TipoEstiloLabelExibirNotas } from './TipoEstiloLabelExibirNotas'

/** The box of a name at scale 1. */
const LARGURA = 40
const ALTURA = 32
const RAIO = 6
const TAMANHO_MIN = 4
const PASSO = 2

// biome-ignore format: one colour an octave
const FUNDO_POR_OITAVA: readonly Cor[] = [0xffd4d4d2, 0xffd1b2b0, 0xffffbea2, 0xfff5eeae, 0xffb8fcb6, 0xff81dfda, 0xff95b6f1, 0xffe8bee6, 0xffe8bee6, 0xffd4d4d2]
// biome-ignore format: one colour an octave
const TEXTO_POR_OITAVA: readonly Cor[] = [0xff9debc4, 0xff9debc4, 0xffebc29d, 0xffeb9dcf, 0xff9dbbeb, 0xff9ddaeb, 0xffdaeb9a, 0xffdfa6df, 0xffdac3da, 0xffd4d4d2]

interface Aparencia {
  cor: Cor
  peso: number
  fundo?: Cor
  borda?: Cor
}

function aparencia(estilo: TipoEstiloLabelExibirNotas, nota: NotaHolder, cor: Cor): Aparencia {
  // An octave outside the table takes the entry at index 1.
  const porOitava = (cores: readonly Cor[]) => cores[nota.oitava] ?? cores[1] ?? cor
  switch (estilo) {
    case 'ROUND_RECT_MONO_SOMENTE_DO':
      return nota.idxNotaNormalizada === 0
        ? { cor: comAlfa(0xffffffff, 210), peso: 600, fundo: 0xa19f9f9f, borda: 0xa1ececec }
        : { cor: comAlfa(cor, 160), peso: 600 }
    case 'ROUND_RECT_COLORIDO_POR_OITAVA':
      return { cor: 0x9e000000, peso: 500, fundo: porOitava(FUNDO_POR_OITAVA) }
    case 'SOMENTE_TEXTO_COLORIDO_PRI_NOTA':
      return { cor: porOitava(TEXTO_POR_OITAVA), peso: 500 }
    case 'SOMENTE_TEXTO_MONO':
      return { cor: comAlfa(cor, 210), peso: 500 }
  }
}

/**
 * Has to agree with the styles for which `aparencia` reads an octave table.
 */
export function temCorPorOitava(estilo: TipoEstiloLabelExibirNotas): boolean {
  return estilo === 'ROUND_RECT_COLORIDO_POR_OITAVA' || estilo === 'SOMENTE_TEXTO_COLORIDO_PRI_NOTA'
}

export interface MedidasRotulo {
  readonly fontFamily: string
  /** The player's text size. */
  readonly escala: number
  /** Room across the key. */
  readonly larguraTecla: number
  /** Degrees, clockwise. */
  readonly angulo: number
}

export const fonteDoNome = (peso: number, tamanho: number, familia: string): string =>
  `${peso} ${tamanho}px "${familia}", "FonteGeralReserva", sans-serif`

/** The largest size, in steps, at which the longest of the names still fits across a key. */
export function tamanhoQueCabe(ctx: Pincel, nomes: readonly string[], tamFonte: number, medidas: MedidasRotulo): number {
  const { fontFamily, escala, larguraTecla, angulo } = medidas
  const inicial = tamFonte * escala
  // At a quarter turn the name runs along the key, so its height, not its length, has to fit
  // across. Other angles count as upright.
  const isDeitado = Math.abs(angulo) === 90
  const folga = Math.max(1, larguraTecla - 3)
  const largura = isDeitado ? LARGURA * escala : Math.min(LARGURA * escala, folga)
  const altura = isDeitado ? Math.min(ALTURA * escala, folga) : ALTURA * escala
  // Measured at 100 px in the heaviest weight that `aparencia` gives; dividing by 100 yields the
  // width for each pixel of text size.
  ctx.font = fonteDoNome(600, 100, fontFamily)
  const maior = Math.max(1, ...nomes.map(nome => ctx.measureText(nome).width)) / 100
  // At scale 1, an upright name on a key 30 wide has 27 to fill; if it measures 160 at 100 px, the
  // limit is 27 / 1.6 = 16.875, which is stepped down to 16.
  const limite = Math.min(largura / maior, altura / 1.15)
  if (limite >= inicial) return inicial
  return Math.max(TAMANHO_MIN, Math.floor(limite / PASSO) * PASSO)
}

/** Draws one name with its middle at the origin. */
export function pintarRotulo(
  ctx: Pincel,
  texto: string,
  nota: NotaHolder,
  { estilo, cor, tamanho, medidas }: { estilo: TipoEstiloLabelExibirNotas; cor: Cor; tamanho: number; medidas: MedidasRotulo },
): void {
  const { escala, fontFamily, larguraTecla, angulo } = medidas
  const a = aparencia(estilo, nota, cor)
  ctx.rotate((angulo * Math.PI) / 180)
  if (a.fundo !== undefined) {
    const isDeitado = Math.abs(angulo) === 90
    const largura = Math.min(LARGURA * escala, isDeitado ? LARGURA * escala : larguraTecla - 3)
    // An upright box on a key 33 wide is 30 by 24 at scale 1; lying, it is 40 by 30.
    const altura = Math.min(ALTURA * escala, largura * 0.8, isDeitado ? larguraTecla - 3 : Number.POSITIVE_INFINITY)
    ctx.beginPath()
    ctx.roundRect(-largura / 2, -altura / 2, largura, altura, Math.min(RAIO, altura * 0.25))
    ctx.fillStyle = corParaCss(a.fundo)
    ctx.fill()
    if (a.borda !== undefined) {
      ctx.strokeStyle = corParaCss(a.borda)
      ctx.lineWidth = Math.min(1.6, largura * 0.05)
      ctx.stroke()
    }
  }
  ctx.fillStyle = corParaCss(a.cor)
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  const [primeira = '', segunda] = texto.split('\n')
  ctx.font = fonteDoNome(a.peso, tamanho, fontFamily)
  // A second line lifts the first: at size 20 they sit at −4 and +10, the second in 12 px.
  ctx.fillText(primeira, 0, segunda ? -tamanho * 0.2 : tamanho * 0.04)
  if (segunda) {
    ctx.font = fonteDoNome(a.peso, tamanho * 0.6, fontFamily)
    ctx.fillText(segunda, 0, tamanho * 0.5)
  }
}
