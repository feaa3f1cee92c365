import type { TabelaDeTextos } from '../LinhaTexto'

/** The control panel. */
export const painel = {
  // Buttons, as the list of more options names them
  titDialogAudioMixer: {
    en: 'Effects and Volumes',
    pt: 'Efeitos e Volumes',
    es: 'Efectos y Volúmenes',
    hi: 'इफ़ेक्ट और वॉल्यूम',
    bn: 'ইফেক্ট ও ভলিউম',
  },
  btnLoopsTxtAjustesLayout: {
    en: 'Sizes, Positions and Layout',
    pt: 'Tamanhos, Posições e Layout',
    es: 'Tamaños, Posiciones y Diseño',
    hi: 'आकार, जगह और लेआउट',
  },
  txtBtnHelpMaisOpcoes: { en: 'User guide', pt: 'Guia do usuário', es: 'Guía de uso', hi: 'उपयोग गाइड' },
  titDialogTemas: '{labelGaleriaDeSanfonas}',
  labelMetronomo: { en: 'Metronome', pt: 'Metrônomo', es: 'Metrónomo', hi: 'मेट्रोनोम' },
  btnLoopsTxtDialogMaisOpcoes: { en: 'Loops', pt: 'Loops', es: 'Loops', hi: 'लूप्स', bn: 'লুপ' },
  labelModoAprendizagem: { en: 'Learning Mode', pt: 'Modo Aprendizagem', es: 'Modo Aprendizaje', hi: 'सीखने का मोड', bn: 'শেখার মোড' },
  btnPCModoAprendizagem: { en: 'LEARN', pt: 'APRENDER', es: 'APRENDER', hi: 'सीखें', bn: 'শিখুন' },
  txtBtnNotasSobreTeclasDialogMaisOpcoes: { en: 'Notes on the keys', pt: 'Notas nas teclas', es: 'Notas en las teclas', hi: 'कुंजियों पर सुर' },
  btnAfinacaoDBADialogMaisOpcoesPC: { en: 'Keys', pt: 'Afinações', es: 'Afinaciones' },
  sistemaNotasTecladoChromaticTxtMaisOpces: {
    en: 'Keyboard notes system',
    pt: 'Sistema de notas do teclado',
    es: 'Sistema de notas del teclado',
  },
  btnNovaVersaoDisponivel: {
    en: 'New Version Available!',
    pt: 'Nova Versão Disponível!',
    es: '¡Nueva Versión Disponible!',
    hi: 'नया वर्शन उपलब्ध है!',
    bn: 'নতুন ভার্সন এসেছে!',
  },
  btnNovaVersaoDisponivelBaixandoAtualizacao: {
    en: 'Downloading update...',
    pt: 'Baixando atualização...',
    es: 'Descargando actualización...',
    hi: 'अपडेट डाउनलोड हो रहा है...',
    bn: 'আপডেট ডাউনলোড হচ্ছে...',
  },

  // Why a button is disabled just now
  msgNaoPodeDuranteReproducaoGravacao: {
    en: 'While playing a recording, it is not possible to change %s',
    pt: 'Durante a reprodução de uma gravação não é possível mudar %s',
    es: 'Durante la reproducción de una grabación no es posible cambiar %s',
  },
  msgNaoPodeDuranteEstaGravando: {
    en: 'While a recording, it is not possible to change %s',
    pt: 'Durante uma gravação não é possível mudar %s',
    es: 'Durante una grabación no es posible cambiar %s',
  },
  labelArtigoOs: { en: 'the', pt: 'os', es: 'los' },
  labelArtigoA: { en: 'the', pt: 'a', es: 'la' },
  labelAfinacao: { en: 'Key', pt: 'Afinação', es: 'Afinación' },
  msgToastAutoBassNaoFuncionaComFreeBass: {
    en: 'The Automatic Basses only work with the "Stradella" system (notes and chords). Disable the Free Bass system on: Settings -> {titDialogConfigGeraisPageSistemaBaixaria} -> STRADELLA',
    pt: 'Os Baixos Automáticos só funcionam com o sistema "Stradella" (notas e acordes). Desative o sistema Free Bass em: Configurações -> {titDialogConfigGeraisPageSistemaBaixaria} -> STRADELLA',
    es: 'Los Bajos Automáticos solo funcionan con el sistema "Stradella" (notas y acordes). Desactiva el sistema Free Bass en: Ajustes -> {titDialogConfigGeraisPageSistemaBaixaria} -> STRADELLA',
  },
  toastPareGravacaoEntrarModoAprendizagem: {
    en: 'Stop recording to enter Learning Mode',
    pt: 'Pare a gravação para entrar no Modo Aprendizagem',
    es: 'Detén la grabación para entrar al Modo Aprendizaje',
    hi: 'सीखने के मोड में जाने के लिए रिकॉर्डिंग रोकें',
    bn: 'শেখার মোডে যেতে রেকর্ডিং বন্ধ করুন',
  },
  msgOpcoesTecladoIndisponiveis: {
    en: 'In "Chords Mode" %s . To use, activate a mode that displays a keyboard',
    pt: 'No "Modo Acordes" %s. Para usar, ative um modo que exiba um teclado',
    es: 'En el "Modo Acordes" %s. Para usar, activa un modo que muestre un teclado',
    hi: '"कॉर्ड मोड" में %s बंद रहता है। इस्तेमाल करने के लिए कीबोर्ड दिखाने वाला मोड चालू करें',
    bn: '"কর্ড মোডে" %s বন্ধ থাকে। ব্যবহার করতে কীবোর্ড দেখায় এমন মোড চালু করুন',
  },
  msgOpcoesTecladoIndisponiveis_Arpejador: {
    en: 'the "Arpeggiator" is disabled',
    pt: 'o "Arpejador" fica desativado',
    es: 'el "Arpegiador" está desactivado',
    hi: '"आर्पेजिएटर"',
    bn: '"আর্পেজিয়েটর"',
  },
  msgOpcoesTecladoIndisponiveis_OpcoesDeToque: {
    en: 'the "Touch Options" of the keyboard are disabled',
    pt: 'as "Opções de Toque" do teclado ficam desativadas',
    es: 'las "Opciones de Toque" del teclado están desactivadas',
    hi: '"टच विकल्प"',
    bn: '"টাচ অপশন"',
  },
  msgOpcoesTecladoIndisponiveis_ModoEscalas: {
    en: 'the "Scales Mode" is disabled',
    pt: 'o "Modo Escalas" fica desativado',
    es: 'el "Modo Escalas" está desactivado',
    hi: '"स्केल मोड"',
    bn: '"স্কেল মোড"',
  },
} satisfies TabelaDeTextos
