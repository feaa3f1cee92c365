/*
 * Looks up a button's label in a fixed table, first by the button's key and then by the user's
 * language.
 */
import { ResourceManager } from '../foundation/ResourceManager'

/** What a screen reader calls the buttons beside the keys. */
const ROTULOS = {
  continuar: { EN: 'Resume', PT: 'Continuar', ES: 'Reanudar', HI: 'फिर चलाएँ', BN: 'আবার চালান' },
  gravar: { EN: 'Record', PT: 'Gravar', ES: 'Grabar', HI: 'रिकॉर्ड करें', BN: 'রেকর্ড করুন' },
  musicas: {
    EN: 'Songs and recordings',
    PT: 'Músicas e gravações',
    ES: 'Canciones y grabaciones',
    HI: 'गाने और रिकॉर्डिंग',
    BN: 'গান ও রেকর্ডিং',
  },
  parar: { EN: 'Stop', PT: 'Parar', ES: 'Detener', HI: 'रोकें', BN: 'থামান' },
  pararGravacao: { EN: 'Stop recording', PT: 'Parar gravação', ES: 'Detener grabación', HI: 'रिकॉर्डिंग रोकें', BN: 'রেকর্ডিং থামান' },
  pausar: { EN: 'Pause', PT: 'Pausar', ES: 'Pausar', HI: 'विराम', BN: 'বিরতি' },
  repetir: { EN: 'Repeat', PT: 'Repetir', ES: 'Repetir', HI: 'दोहराएँ', BN: 'পুনরাবৃত্তি' },
  velocidade: { EN: 'Speed', PT: 'Velocidade', ES: 'Velocidad', HI: 'गति', BN: 'গতি' },
} as const

/**
 * The parameter's type comes from the table, so a key without a row doesn't compile.
 */
export function rotuloTransporte(nome: keyof typeof ROTULOS): string {
  // The language is read anew at each call; a label fetched earlier stays in the old one until it
  // is asked for again.
  return ROTULOS[nome][ResourceManager.userLang]
}
