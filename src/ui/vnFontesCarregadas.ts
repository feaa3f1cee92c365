import { signal } from '@preact/signals'

/** Counts the faces that have arrived. Whoever measures text reads it, and so measures again with the real letters. */
export const vnFontesCarregadas = signal(0)

if (typeof document !== 'undefined' && document.fonts)
  document.fonts.addEventListener('loadingdone', () => {
    vnFontesCarregadas.value++
  })
