import type { TabelaDeTextos } from '../LinhaTexto'

/** Showing the instrument to others. */
export const compartilhar = {
  // Sharing a picture of the instrument
  txtShareApp: {
    en: '#BrivoloAccordion Playing the accordion with {nomeAppAtual} Brivolo app',
    pt: '#BrivoloAccordion Tocando sanfona com o app {nomeAppAtual} Brivolo',
    es: '#BrivoloAccordion Tocando el acordeón con la app {nomeAppAtual} Brivolo',
    FLAVOR_HARMONIUM: {
      en: '#HarmoniumTerun Playing the harmonium with {nomeAppAtual} app',
      pt: '#HarmoniumTerun Tocando harmônio com o app {nomeAppAtual}',
      es: '#HarmoniumTerun Tocando el armonio con la app {nomeAppAtual}',
      hi: '#HarmoniumTerun फ़ोन पर हारमोनियम बजाने का मज़ा। - {nomeAppAtual}',
      bn: '#HarmoniumTerun {nomeAppAtual} অ্যাপ দিয়ে {instrumentoCurrent} বাজাচ্ছি',
    },
    FLAVOR_PIANO_ZEFRA: {
      en: '#PianoZefra Playing the {instrumentoCurrent} with {nomeAppAtual} app',
      pt: '#PianoZefra Tocando {instrumentoCurrent} com o app {nomeAppAtual}',
      es: '#PianoZefra Tocando el {instrumentoCurrent} con la app {nomeAppAtual}',
      hi: '#PianoZefra फ़ोन पर {instrumentoCurrent} बजाने का मज़ा। - {nomeAppAtual}',
      bn: '#PianoZefra {nomeAppAtual} অ্যাপ দিয়ে {instrumentoCurrent} বাজাচ্ছি',
    },
  },
  mstToastObgShare: {
    en: 'Thank you for showing our little {accordion} to the world! 🤗',
    pt: 'Obrigado por mostrar {labelSeuFlavor} {sanfoninha} ao mundo! 🤗',
    es: '¡Gracias por mostrar nuestro pequeño {accordion} al mundo! 🤗',
    hi: 'हमारे छोटे से {instrumentoCurrent} को दुनिया को दिखाने के लिए धन्यवाद! 🤗',
  },

  // Share dialog
  titDialogShareApp2: {
    en: 'Show your little {instrumentoCurrent} to your friends! ✨',
    pt: 'Mostre {labelSeuFlavor} {sanfoninha|capitalizado} para seus amigos! ✨',
    es: '¡Muestra tu pequeño {sanfoninha|capitalizado} a tus amigos! ✨',
    hi: 'अपने दोस्तों को अपना छोटा सा {instrumentoCurrent} दिखाएँ!',
    bn: 'বন্ধুদের আপনার ছোট্ট {instrumentoCurrent} দেখান!',
  },
} satisfies TabelaDeTextos
