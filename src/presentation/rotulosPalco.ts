/*
 * Keeps the stage's labels in five languages and hands out the one that fits the user's language.
 */
import { ResourceManager } from '../foundation/ResourceManager'

/** What the stage's buttons are called. */
const ROTULOS = {
  ajuda: { EN: 'Help', PT: 'Ajuda', ES: 'Ayuda', HI: 'मदद', BN: 'সাহায্য' },
  cor: { EN: 'Choose a colour', PT: 'Escolher a cor', ES: 'Elegir el color', HI: 'रंग चुनें', BN: 'রং বেছে নিন' },
  gireAparelho: {
    EN: 'Turn your device: the stage turns with it',
    PT: 'Gire o aparelho: o palco gira junto',
    ES: 'Gira el dispositivo: el escenario gira también',
    HI: 'अपना डिवाइस घुमाएँ: मंच भी साथ घूमेगा',
    BN: 'ডিভাইস ঘোরান: মঞ্চও সঙ্গে ঘুরবে',
  },
  girar: { EN: 'Turn the stage', PT: 'Girar o palco', ES: 'Girar el escenario', HI: 'मंच घुमाएँ', BN: 'মঞ্চ ঘোরান' },
  menu: { EN: 'Stage buttons', PT: 'Botões do palco', ES: 'Botones del escenario', HI: 'मंच के बटन', BN: 'মঞ্চের বোতাম' },
  pararRitmo: { EN: 'Stop the rhythm', PT: 'Parar o ritmo', ES: 'Detener el ritmo', HI: 'ताल रोकें', BN: 'রিদম থামান' },
  pianos: { EN: 'Pianos', PT: 'Pianos', ES: 'Pianos', HI: 'पियानो', BN: 'পিয়ানো' },
  ritmos: { EN: 'Rhythms', PT: 'Ritmos', ES: 'Ritmos', HI: 'ताल', BN: 'রিদম' },
  sair: {
    EN: 'Leave the stage',
    PT: 'Sair do palco',
    ES: 'Salir del escenario',
    HI: 'मंच से बाहर जाएँ',
    BN: 'মঞ্চ থেকে বেরোন',
  },
} as const

/**
 * The accepted names come from the table's own keys, so a new label needs only a new entry, and a
 * misspelt name fails when types are checked.
 */
export function rotuloPalco(nome: keyof typeof ROTULOS): string {
  // The language is read at each call, so a text fetched earlier doesn't follow a later change.
  // With EN, 'ajuda' gives 'Help'.
  return ROTULOS[nome][ResourceManager.userLang]
}
