/*
 * Walks through the instrument's elements and repaints each from its computed style and its place
 * on the screen. For every element the surface comes first, then its picture or drawing, then its
 * children and texts, so later ones cover earlier ones. Opacity and clipping live in the canvas
 * state, which is saved before an element and restored after it, so they reach its descendants and
 * nobody else.
 */
import { densidadeTela } from '../foundation/densidadeTela'
import type { Contexto2D } from '../foundation/Pintura'

/** The instrument as it stands on the screen, in one picture. Null when there is nothing to see of it. */
export function fotografarInstrumento(raiz: ParentNode = document): HTMLCanvasElement | null {
  const instrumento = raiz.querySelector('.instrumento')
  const foto = document.createElement('canvas')
  const densidade = densidadeTela(2)
  foto.width = Math.round(window.innerWidth * densidade)
  foto.height = Math.round(window.innerHeight * densidade)
  const ctx = foto.getContext('2d')
  if (!instrumento || !ctx) return null
  // From here on everything is measured in CSS pixels. At a density of 2, a window of 844 by 390
  // becomes a picture of 1688 by 780.
  ctx.scale(densidade, densidade)
  pintarElemento(ctx, instrumento)
  return foto
}

/**
 * A page can't photograph itself, so this paints what its elements show: canvases, pictures, drawings, plain surfaces and texts,
 * one over the other as they follow each other. Shadows and filters are left out.
 */
export function pintarElemento(ctx: Contexto2D, elemento: Element): void {
  const estilo = getComputedStyle(elemento)
  const r = elemento.getBoundingClientRect()
  // Leaves out the whole branch. `visibility` is treated differently below, because a child of a
  // hidden element may be visible again.
  if (estilo.display === 'none' || Number(estilo.opacity) === 0) return
  ctx.save()
  // Multiplied and not set, so opacities nest: 0.5 within 0.5 paints at 0.25.
  ctx.globalAlpha *= Number(estilo.opacity)
  if (estilo.visibility === 'visible') {
    pintarSuperficie(ctx, estilo, r)
    if (elemento instanceof HTMLCanvasElement || elemento instanceof HTMLImageElement) pintarFigura(ctx, elemento, r)
    if (elemento instanceof SVGGeometryElement) pintarDesenho(ctx, elemento, estilo)
  }
  // Clips only after the element's own surface is painted, so just the children are cut off at its
  // edges.
  if (estilo.overflow !== 'visible' && r.width > 0) {
    ctx.beginPath()
    ctx.rect(r.left, r.top, r.width, r.height)
    ctx.clip()
  }
  for (const filho of elemento.childNodes)
    if (filho instanceof Element) pintarElemento(ctx, filho)
    else if (filho instanceof Text && estilo.visibility === 'visible') pintarTexto(ctx, filho, estilo)
  ctx.restore()
}

function pintarSuperficie(ctx: Contexto2D, estilo: CSSStyleDeclaration, r: DOMRect): void {
  // A box without content draws an arrow with its borders.
  const isComConteudo = r.height > 0 && Number.parseFloat(estilo.width) > 0
  const [esquerda, direita] = [estilo.borderLeftWidth, estilo.borderRightWidth].map(Number.parseFloat) as [number, number]
  if (isComConteudo && esquerda + direita > 0) {
    // One colour serves both sides, the left one's if there is a left border.
    ctx.fillStyle = esquerda > 0 ? estilo.borderLeftColor : estilo.borderRightColor
    ctx.fillRect(r.left, r.top, esquerda, r.height)
    ctx.fillRect(r.right - direita, r.top, direita, r.height)
  }
  // A fully transparent background is reported in exactly this form.
  if (r.width === 0 || estilo.backgroundColor === 'rgba(0, 0, 0, 0)') return
  ctx.fillStyle = estilo.backgroundColor
  ctx.beginPath()
  // The top left radius is used for all four corners.
  ctx.roundRect(r.left, r.top, r.width, r.height, Number.parseFloat(estilo.borderTopLeftRadius) || 0)
  ctx.fill()
}

function pintarFigura(ctx: Contexto2D, figura: HTMLCanvasElement | HTMLImageElement, r: DOMRect): void {
  // `drawImage` throws for a canvas without width and for a broken picture, so these are sorted
  // out first.
  const isVazia = figura instanceof HTMLImageElement ? !figura.complete || figura.naturalWidth === 0 : figura.width === 0
  if (!isVazia && r.right > 0 && r.left < window.innerWidth) ctx.drawImage(figura, r.left, r.top, r.width, r.height)
}

function pintarDesenho(ctx: Contexto2D, forma: SVGGeometryElement, estilo: CSSStyleDeclaration): void {
  // Leads from the drawing's own units to the screen. A view box of 10 units shown 20 pixels wide
  // gives a factor of 2.
  const m = forma.getScreenCTM()
  const d = forma.getAttribute('d')
  if (!m || !d) return
  const caminho = new Path2D(d)
  ctx.save()
  // Added to the current matrix and not put in its place, so the picture's density still counts.
  ctx.transform(m.a, m.b, m.c, m.d, m.e, m.f)
  if (estilo.fill !== 'none') {
    ctx.fillStyle = estilo.fill
    ctx.fill(caminho)
  }
  if (estilo.stroke !== 'none') {
    ctx.strokeStyle = estilo.stroke
    // In the drawing's units, as the matrix enlarges the line together with the shape.
    ctx.lineWidth = Number.parseFloat(estilo.strokeWidth) || 1
    ctx.lineCap = 'round'
    ctx.lineJoin = 'round'
    ctx.stroke(caminho)
  }
  ctx.restore()
}

function pintarTexto(ctx: Contexto2D, no: Text, estilo: CSSStyleDeclaration): void {
  const { fontStyle, fontWeight, fontSize, fontFamily, letterSpacing, textTransform } = estilo
  const faixa = document.createRange()
  // Word by word: a line may break between any two.
  for (const { 0: palavra, index } of no.data.matchAll(/\S+/g)) {
    // The range encloses just this word, so its rectangle tells where the browser has put it,
    // whatever the line breaks and alignment.
    faixa.setStart(no, index)
    faixa.setEnd(no, index + palavra.length)
    const r = faixa.getBoundingClientRect()
    // No width means that the word isn't laid out, so there is nothing to paint.
    if (r.width === 0) continue
    ctx.font = `${fontStyle} ${fontWeight} ${fontSize} ${fontFamily}`
    ctx.letterSpacing = letterSpacing === 'normal' ? '0px' : letterSpacing
    ctx.textBaseline = 'middle'
    ctx.fillStyle = estilo.backgroundClip === 'text' ? metal(ctx, estilo.backgroundImage, r) : estilo.color
    // The measured width is passed as a limit: should the canvas set the word wider than the page
    // did, it is squeezed and doesn't run into the next one.
    ctx.fillText(textTransform === 'uppercase' ? palavra.toUpperCase() : palavra, r.left, r.top + r.height / 2, r.width)
  }
}

/** Letters cut out of a gradient that runs down. */
function metal(ctx: Contexto2D, imagem: string, r: DOMRect): CanvasGradient {
  const gradiente = ctx.createLinearGradient(0, r.top, 0, r.bottom)
  // Finds each `rgb` or `rgba` colour and the percentage after it, if there is one.
  const cores = [...imagem.matchAll(/(rgba?\([^)]*\))(?:\s+([\d.]+)%)?/g)]
  // A colour without a percentage is placed by its number: three of them lie at 0, 0.5 and 1. The
  // lower limit of 1 avoids dividing by zero for a single colour.
  for (const [i, [, cor = '', lugar]] of cores.entries())
    gradiente.addColorStop(lugar ? Number(lugar) / 100 : i / Math.max(1, cores.length - 1), cor)
  return gradiente
}
