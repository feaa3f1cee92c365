import type { TabelaDeTextos } from '../LinhaTexto'

/** Short texts of single dialogs and notices. */
export const fixos = {
  // Key regions
  maximoDeRegioesAtingido: {
    en: 'Maximum of 4 regions reached',
    pt: 'Máximo de 4 regiões atingido',
    es: 'Máximo de 4 regiones alcanzado',
    hi: 'ज़्यादा से ज़्यादा 4 हिस्से हो सकते हैं',
    bn: 'সর্বোচ্চ ৪টি অংশ রাখা যায়',
  },

  // Instrument tile
  exclusivoDoPianoAtual: {
    en: 'Only in the current Piano',
    pt: 'Exclusivo do Piano atual',
    es: 'Exclusivo del Piano actual',
    hi: 'केवल मौजूदा पियानो में',
    bn: 'শুধু বর্তমান পিয়ানোতে',
  },

  // Opening a song or recording
  escolhaOModo: { en: 'Choose the Mode', pt: 'Escolha o Modo', es: 'Elige el Modo', hi: 'मोड चुनें', bn: 'মোড বেছে নিন' },

  // Channels of a MIDI song
  nenhumCanalEncontrado: {
    en: 'No channel found',
    pt: 'Nenhum channel encontrado',
    es: 'No se encontró ningún canal',
    hi: 'कोई चैनल नहीं मिला',
    bn: 'কোনো চ্যানেল পাওয়া যায়নি',
  },
  tecladoNaoPodeSerBateria: {
    en: 'The keyboard cannot play the drums/percussion track',
    pt: 'Não é possivel atribuir o teclado à pista de bateria/percussão',
    es: 'No es posible asignar el teclado a la pista de batería/percusión',
    hi: 'कीबोर्ड को ड्रम/परकशन ट्रैक नहीं दिया जा सकता',
    bn: 'কীবোর্ডে ড্রাম/পারকাশন ট্র্যাক দেওয়া যায় না',
  },

  // Accessory bass controller
  tipTransposicaoBaixo: {
    en: 'For more range downwards (e.g. Bb, Eb), use a negative transposition. For more range upwards (C#, G#), use a positive one',
    pt: 'Se quiser mais range pra baixo (ex: Bb, Eb), é transposição negativa. Se quiser range pra cima (C#, G#), é transposição positiva',
    es: 'Si quieres más rango hacia abajo (ej: Bb, Eb), usa transposición negativa. Si quieres rango hacia arriba (C#, G#), usa transposición positiva',
  },

  // Chord keyboard
  btnOpcoesModoAcordes: { en: 'OPTIONS', pt: 'OPÇÕES', es: 'OPCIONES', hi: 'विकल्प', bn: 'অপশন' },
  opcoesDesativadasPeloArpejador: {
    en: 'While the "Arpeggiator Mode" is active, these options are disabled (the Arpeggiator controls speed and direction)',
    pt: 'Enquanto o "Modo Arpejador" estiver ativo, essas opções estão desativadas (pois o Arpejador irá controlar a velocidade e direção)',
    es: 'Mientras el "Modo Arpegiador" esté activo, estas opciones están desactivadas (el Arpegiador controla la velocidad y la dirección)',
    hi: 'जब तक "आर्पेजिएटर मोड" चालू है, ये विकल्प बंद रहेंगे (गति और दिशा आर्पेजिएटर तय करता है)',
    bn: '"আর্পেজিয়েটর মোড" চালু থাকা পর্যন্ত এই অপশনগুলো বন্ধ থাকে (গতি ও দিক আর্পেজিয়েটর ঠিক করে)',
  },

  // Lists of the arpeggiator
  titListaDirecao: { en: 'Direction', pt: 'Direção', es: 'Dirección', hi: 'दिशा', bn: 'দিক' },
  titListaFiguraDeNota: { en: 'Note Value', pt: 'Figura de Nota', es: 'Figura de Nota', hi: 'सुर की लंबाई', bn: 'নোটের মান' },

  // Presentation mode: size of the keys
  tamanhoDasTeclas: { en: 'Key size', pt: 'Tamanho das teclas', es: 'Tamaño de las teclas', hi: 'कुंजियों का आकार', bn: 'কীর আকার' },
  btnAjustarATela: { en: 'FIT TO SCREEN', pt: 'AJUSTAR A TELA', es: 'AJUSTAR A PANTALLA', hi: 'स्क्रीन में बिठाएँ', bn: 'স্ক্রিনে মানানসই' },
  btnTodasAsTeclas: { en: 'ALL THE KEYS', pt: 'TODAS AS TECLAS', es: 'TODAS LAS TECLAS', hi: 'सभी कुंजियाँ', bn: 'সব কী' },
  nenhumaMusicaParaAjustarTeclado: {
    en: 'No song is playing that the keyboard could fit',
    pt: 'Não há nenhuma música sendo reproduzida para ajustar o teclado',
    es: 'No se está reproduciendo ninguna canción para ajustar el teclado',
    hi: 'कीबोर्ड को फ़िट करने के लिए अभी कोई गाना नहीं बज रहा',
    bn: 'কীবোর্ড মানানসই করার মতো কোনো গান এখন বাজছে না',
  },

  // Saving
  msgNomeJaExiste: {
    en: '"%s" already exists. Do you want to replace it?',
    pt: '"%s" já existe. Quer trocar pelo novo?',
    es: '"%s" ya existe. ¿Quieres reemplazarlo?',
    hi: '"%s" पहले से मौजूद है। क्या इसे बदलना है?',
    bn: '"%s" আগে থেকেই আছে। এটি বদলাতে চান?',
  },
  btnSubstituirArquivo: { en: 'Replace', pt: 'Trocar', es: 'Cambiar', hi: 'बदलें', bn: 'বদলান' },
  msgDigiteUmNome: {
    en: 'Type a name first',
    pt: 'Digite um nome primeiro',
    es: 'Escribe un nombre primero',
    hi: 'पहले नाम लिखें',
    bn: 'আগে একটি নাম লিখুন',
  },
  msgErroAoSalvar: {
    en: 'It could not be saved. Please try again',
    pt: 'Não foi possível salvar. Tente novamente',
    es: 'No se pudo guardar. Inténtalo de nuevo',
    hi: 'सेव नहीं हो सका। फिर कोशिश करें',
    bn: 'সেভ করা যায়নি। আবার চেষ্টা করুন',
  },
  msgSemEspacoParaSalvar: {
    en: 'There is no space left on this device. Delete something and try again',
    pt: 'Não há mais espaço neste aparelho. Apague algo e tente novamente',
    es: 'No queda espacio en este dispositivo. Borra algo e inténtalo de nuevo',
    hi: 'इस डिवाइस में जगह नहीं बची। कुछ हटाकर फिर कोशिश करें',
    bn: 'এই ডিভাইসে আর জায়গা নেই। কিছু মুছে আবার চেষ্টা করুন',
  },

  // Lists of the arpeggiator
  titListaDirecaoArpejador: { en: 'Direction', pt: 'Direção', es: 'Dirección', hi: 'दिशा', bn: 'দিক' },
  titListaFiguraArpejador: { en: 'Note Value', pt: 'Figura de Nota', es: 'Figura de Nota', hi: 'सुर का मान', bn: 'নোটের মান' },

  // Panel button without a function behind it
  funcaoForaDestaVersao: {
    en: 'This function is not part of this version',
    pt: 'Esta função não faz parte desta versão',
    es: 'Esta función no forma parte de esta versión',
    hi: 'यह सुविधा इस वर्शन में नहीं है',
    bn: 'এই সুবিধাটি এই সংস্করণে নেই',
  },
} satisfies TabelaDeTextos
