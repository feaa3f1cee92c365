import type { TabelaDeTextos } from '../LinhaTexto'

/** Bass board, registers and tunings of the accordion editions. */
export const baixaria = {
  // Bass systems and registers
  titDialogConfigGeraisPageSistemaBaixaria: { en: 'Bass System', pt: 'Sistema de Baixos', es: 'Sistema de Bajos' },
  sistemaBaixariaConfig: '{titDialogConfigGeraisPageSistemaBaixaria}',
  nomeUIStradellaDialogEscolher: {
    en: 'Stradella (Notes and Chords)',
    pt: 'Stradella (Notas e Acordes)',
    es: 'Stradella (Notas y Acordes)',
  },
  descSistemaBaixariaConfig: {
    en: 'The bass system changes the layout of the bass sounds. While in the Stradella system the bass is divided between notes and chords, in the Free bass system there are only notes, allowing the execution of complex melodies as well as on the keyboard.',
    pt: 'O sistema de baixos muda a disposição dos sons dos baixos. No sistema Stradella os baixos são divididos entre notas e acordes; no sistema Free bass há apenas notas, permitindo executar melodias complexas como no teclado.',
    es: 'El sistema de bajos cambia la disposición de los sonidos de los bajos. En el sistema Stradella los bajos se dividen entre notas y acordes; en el sistema Free bass solo hay notas, lo que permite ejecutar melodías complejas como en el teclado.',
  },
  titDialogTipoFreeBass: { en: 'Choose the Free Bass System', pt: 'Escolha o Sistema Free Bass', es: 'Elige el Sistema Free Bass' },
  descDialogTipoFreeBass: {
    en: 'In this system, all buttons play a single note, allowing you to play melodies and create chords just like on the keyboard.',
    pt: 'Neste sistema, todos os botões tocam uma única nota, permitindo tocar melodias e montar acordes como no teclado.',
    es: 'En este sistema, todos los botones tocan una sola nota, lo que permite tocar melodías y formar acordes como en el teclado.',
  },
  titDialogCarregandoMudandoSistemaBaixaria: { en: 'Changing System', pt: 'Mudando Sistema', es: 'Cambiando Sistema' },
  titDialogEscolherRegiaoBaixos: {
    en: 'Use "%s" in ALL\nbasses or...',
    pt: 'Usar "%s" em TODOS\nos baixos ou...',
    es: 'Usar "%s" en TODOS\nlos bajos o...',
  },
  labelTodos: { en: 'All', pt: 'Todos', es: 'Todos', hi: 'सभी', bn: 'সব' },
  escolhaSistemaChromaticTBV: { en: 'Choose keyboard system', pt: 'Escolha o sistema do teclado', es: 'Elige el sistema del teclado' },

  // Tuning of the diatonic button accordion
  titDialogEscolherAfinacaoDBA: { en: 'Choose the Key', pt: 'Escolha a Afinação', es: 'Elige la Afinación' },
  labelTitTabFileiraDialogEscolherAfinacaoDBA: { en: '%s Row%s', pt: '%s Fileira%s', es: '%s Hilera%s' },
  labelAcidentes: { en: 'Accidentals', pt: 'Acidentes', es: 'Alteraciones' },
  labelDosTonosDBA: { en: 'Two Keys', pt: 'Dois Tons', es: 'Dos Tonos' },
  btnSolicitarAfinacao: {
    en: "Didn't find the key you're looking for?",
    pt: 'Não encontrou a afinação que procura?',
    es: '¿No encontraste la afinación que buscas?',
  },
  textHitFeedbackASolicitarAfinacao: {
    en: 'Which key would you like to request?',
    pt: 'Qual afinação você gostaria de solicitar?',
    es: '¿Qué afinación te gustaría solicitar?',
  },
} satisfies TabelaDeTextos
