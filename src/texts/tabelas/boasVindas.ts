import type { TabelaDeTextos } from '../LinhaTexto'

/** First start: welcome screen and opening demonstration. */
export const boasVindas = {
  // Opening demonstration: its stop button; full-screen text input
  btnPararDemo1: { en: 'STOP', pt: 'PARAR', es: 'PARAR' },
  btnPararDemo2: { en: 'DEMONSTRATION', pt: 'DEMONSTRAÇÃO', es: 'DEMOSTRACIÓN' },
  labelConcluido: { en: 'Done', pt: 'Concluído', es: 'Listo', hi: 'हो गया' },

  // Welcome screen: one sentence in five parts, with a button inside
  bemVindoTBV1: { en: 'Welcome!', pt: 'Bem-vindo!', es: '¡Bienvenido!', hi: 'स्वागत है!', bn: 'স্বাগতম!' },
  escolhaSuaPriSanfonaTBV: {
    en: 'Choose your first {instrumentoCurrent}',
    pt: 'Escolha sua primeira {instrumentoCurrent}',
    es: 'Elige tu primer {instrumentoCurrent}',
    FLAVOR_HARMONIUM: { hi: 'अपना पहला हारमोनियम चुनें', bn: 'আপনার প্রথম হারমোনিয়াম বেছে নিন' },
    FLAVOR_PIANO_ZEFRA: {
      en: 'Choose your first {instrumentoCurrent}',
      pt: 'Escolha seu primeiro {instrumentoCurrent}',
      es: 'Elige tu primer {instrumentoCurrent}',
      hi: 'अपना पहला पियानो चुनें',
      bn: 'আপনার প্রথম পিয়ানো বেছে নিন',
    },
  },
  escolhaAfinacaoDBATBV: { en: 'Choose the key', pt: 'Escolha a afinação', es: 'Elige la afinación' },
  labelOuvir: { en: 'Listen', pt: 'Ouvir', es: 'Escuchar', hi: 'सुनें', bn: 'শুনুন' },
  txtCadaSanfonaSomDiferenteTBV_1: {
    en: 'Each {accordion} has a different ',
    pt: 'Cada {accordion} tem um ',
    es: 'Cada {accordion} tiene un ',
    FLAVOR_HARMONIUM: { hi: 'हर {instrumentoCurrent} की आवाज़ अलग है!' },
    FLAVOR_PIANO_ZEFRA: { hi: 'हर {instrumentoCurrent} की आवाज़ अलग है!' },
  },
  txtCadaSanfonaSomDiferenteTBV_2: { en: 'SOUND!', pt: 'SOM', es: 'SONIDO', FLAVOR_HARMONIUM: { hi: '' }, FLAVOR_PIANO_ZEFRA: { hi: '' } },
  txtCadaSanfonaSomDiferenteTBV_3: { en: ' Tap on ', pt: ' diferente! Toque em ', es: ' diferente! Toca en ', hi: ' सुनने के लिए ' },
  txtCadaSanfonaSomDiferenteTBV_4: { en: ' to listen', pt: ' para ouvir', es: ' para escuchar', hi: ' पर टैप करें' },
  msgDescubraMaisNaGaleiraSanfonasTBV_1: {
    en: 'More than 100 {Accordions1} in the ',
    pt: 'Mais de 100 {Accordions1} na ',
    es: 'Más de 100 {Accordions1} en la ',
    hi: '100 से ज़्यादा {instrumentoCurrent} यहाँ: ',
    bn: '১০০-র বেশি {instrumentoCurrent} এখানে: ',
  },

  // Opening demonstration
  txtTipHoraTocarTecladoDemo: {
    en: 'Time to play some music :)',
    pt: 'Hora de tocar uma música :)',
    es: 'Hora de tocar un poco de música :)',
  },
  msgErroAoIniciar: { en: 'Could not start', pt: 'Não foi possível iniciar', es: 'No se pudo iniciar' },
} satisfies TabelaDeTextos
