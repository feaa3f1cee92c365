/*
 * Draws the splash logo as two word images stacked with two light spans, with the movement itself
 * left to the stylesheet; a larger variant class is added when isTela7Mais() holds at render.
 */
import { isTela7Mais } from '../foundation/dispositivo'
import type { ImageHolder } from '../foundation/ImageHolder'
import { Images } from '../texts/Images'
import { ImagemDeHolder, useUrlImagem } from '../ui/ImagemDeHolder'
import './LogoPianoZefraSplashScreen.css'

/** The product's name in two words; light runs over the first, then the second is written. */
export function LogoPianoZefraSplashScreenWidget() {
  return (
    <div class={`logo-abertura${isTela7Mais() ? ' logo-abertura--grande' : ''}`}>
      <span class="logo-abertura__luz logo-abertura__luz--fria" />
      <span class="logo-abertura__luz logo-abertura__luz--quente" />
      <Palavra nome="piano" ih={Images.logoSomentePiano} />
      <Palavra nome="zefra" ih={Images.logoSomenteZEFRA} />
    </div>
  )
}

function Palavra({ nome, ih }: { nome: 'piano' | 'zefra'; ih: ImageHolder }) {
  // The same image is used twice: drawn as the word, and handed to the stylesheet as --forma so
  // the shine span can take the word's shape.
  const url = useUrlImagem(ih)
  return (
    <span class={`logo-abertura__palavra logo-abertura__palavra--${nome}`}>
      <ImagemDeHolder ih={ih} />
      <span class="logo-abertura__brilho" style={{ '--forma': `url("${url}")` }} />
    </span>
  )
}
