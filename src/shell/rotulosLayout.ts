/*
 * Keeps these labels in five languages and picks one by the user's language.
 */
import { ResourceManager } from '../foundation/ResourceManager'

/** What a screen reader calls the controls that move the keys and show no word. */
const ROTULOS = {
  baixarOitava: { EN: 'One octave lower', PT: 'Uma oitava abaixo', ES: 'Una octava más grave', HI: 'एक सप्तक नीचे', BN: 'এক সপ্তক নিচে' },
  subirOitava: { EN: 'One octave higher', PT: 'Uma oitava acima', ES: 'Una octava más aguda', HI: 'एक सप्तक ऊपर', BN: 'এক সপ্তক উপরে' },
  mover: { EN: 'Move the keyboard', PT: 'Mover o teclado', ES: 'Mover el teclado', HI: 'कीबोर्ड खिसकाएँ', BN: 'কীবোর্ড সরান' },
  dividir: {
    EN: 'Divide the screen between the keyboards',
    PT: 'Dividir a tela entre os teclados',
    ES: 'Dividir la pantalla entre los teclados',
    HI: 'स्क्रीन को कीबोर्डों में बाँटें',
    BN: 'কীবোর্ডগুলির মধ্যে স্ক্রিন ভাগ করুন',
  },
} as const

/**
 * The parameter's type comes from the table, so a misspelt name doesn't compile.
 */
export function rotuloLayout(nome: keyof typeof ROTULOS): string {
  // With the language PT, 'mover' gives 'Mover o teclado'. The language is read at each call, so
  // nothing is cached.
  return ROTULOS[nome][ResourceManager.userLang]
}
