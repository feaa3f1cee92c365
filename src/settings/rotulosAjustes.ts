/*
 * Holds the few texts of the settings in five languages and gives out the one for the user's
 * language. The accepted names are taken from the table itself, so a misspelt one doesn't compile.
 */
import { ResourceManager } from '../foundation/ResourceManager'

/** Words that only the settings need. */
const ROTULOS = {
  menu: { EN: 'Settings pages', PT: 'Páginas das configurações', ES: 'Páginas de ajustes', HI: 'सेटिंग्स के पेज', BN: 'সেটিংসের পাতা' },
  creditos: { EN: 'Credits', PT: 'Créditos', ES: 'Créditos', HI: 'आभार', BN: 'কৃতজ্ঞতা' },
  creditosFalha: {
    EN: 'The credits could not be loaded. Check your internet connection',
    PT: 'Não foi possível carregar os créditos. Verifique sua conexão com a internet',
    ES: 'No se pudieron cargar los créditos. Revisa tu conexión a internet',
    HI: 'आभार सूची लोड नहीं हो सकी। अपना इंटरनेट कनेक्शन जाँचें',
    BN: 'কৃতজ্ঞতার তালিকা লোড করা যায়নি। ইন্টারনেট সংযোগ দেখে নিন',
  },
  soComPressao: {
    EN: 'Needs a pen or a screen that senses pressure',
    PT: 'Precisa de caneta ou tela que sinta a pressão',
    ES: 'Necesita un lápiz o una pantalla que sienta la presión',
    HI: 'दबाव पहचानने वाला पेन या स्क्रीन चाहिए',
    BN: 'চাপ বোঝে এমন কলম বা স্ক্রিন দরকার',
  },
} as const

export function rotuloAjustes(nome: keyof typeof ROTULOS): string {
  // The language is looked up at each call. Every entry needs a text for each code that userLang
  // can take, or the result would be undefined.
  return ROTULOS[nome][ResourceManager.userLang]
}
