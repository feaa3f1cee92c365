import type { TabelaDeTextos } from '../LinhaTexto'

/** Instruments, their presets and what goes wrong with them. */
export const som = {
  // Switching registers
  msgErroAoTrocarRegistro: {
    en: 'There was an error loading the {register}, starting a new download...',
    pt: 'Houve um erro ao carregar o {register}, iniciando um novo download...',
    es: 'Hubo un error al cargar el {register}, iniciando una nueva descarga...',
  },
  msgToastRegTecladoJaAtivoDialogRegistros: {
    en: 'This {register} is already active ',
    pt: 'Este {register} já está ativo',
    es: 'Este {register} ya está activo',
  },
  msgToastRegBaixosJaAtivoTodasRegioesDialogRegistros: {
    en: 'This {register} is already active in all bass regions',
    pt: 'Este {register} já está ativo em todas as regiões dos baixos',
    es: 'Este {register} ya está activo en todas las regiones de los bajos',
  },

  // Instrument chooser
  titDialogInstrumentosGeraisPianoKorvel: {
    en: 'General Instruments',
    pt: 'Instrumentos Gerais',
    es: 'Instrumentos Generales',
    hi: 'सभी वाद्य',
    bn: 'সব বাদ্যযন্ত্র',
  },
  labelTabPrincipal: { en: 'MAIN', pt: 'PRINCIPAL', es: 'PRINCIPAL', hi: 'मुख्य', bn: 'প্রধান' },
  labelTab2oInstrumento: { en: '2ND INSTRUMENT', pt: '2º INSTRUMENTO', es: '2º INSTRUMENTO', hi: 'दूसरा वाद्य', bn: '২য় বাদ্যযন্ত্র' },
  labelAtivar2oInstrumentSimult: {
    en: 'Activate simultaneous 2nd Instrument',
    pt: 'Ativar 2º Instrumento simultâneo',
    es: 'Activar 2º Instrumento simultáneo',
    hi: 'साथ में दूसरा वाद्य चालू करें',
    bn: 'একসঙ্গে ২য় বাদ্যযন্ত্র চালু করুন',
  },
  tip2Instrumento: {
    en: 'Enable to allow playing a second instrument at the same time. You can adjust the volume and other settings for each instrument independently in the Volumes and Effects options 🎚',
    pt: 'Ative para tocar um segundo instrumento ao mesmo tempo. Você pode ajustar o volume e outras configurações de cada instrumento separadamente nas opções de Volumes e Efeitos 🎚',
    es: 'Activa para tocar un segundo instrumento al mismo tiempo. Puedes ajustar el volumen y otros ajustes de cada instrumento por separado en las opciones de Volúmenes y Efectos 🎚',
    hi: 'एक साथ दूसरा वाद्य बजाने के लिए चालू करें। वॉल्यूम और इफ़ेक्ट विकल्पों में आप हर वाद्य का वॉल्यूम और बाकी सेटिंग्स अलग-अलग बदल सकते हैं 🎚',
    bn: 'একই সময়ে দ্বিতীয় বাদ্যযন্ত্র বাজাতে চালু করুন। ভলিউম ও ইফেক্ট অপশনে প্রতিটি বাদ্যযন্ত্রের ভলিউম ও অন্য সেটিংস আলাদাভাবে বদলাতে পারবেন 🎚',
  },
  btnVerMaisInstrumentosNaGaleria: {
    en: 'See more %s in the Gallery',
    pt: 'Ver mais %s na Galeria',
    es: 'Ver más %s en la Galería',
    hi: 'गैलरी में और %s देखें',
    bn: 'গ্যালারিতে আরও %s দেখুন',
  },
  recomendadosRitmoAtual: {
    en: 'RECOMMENDED FOR THE CURRENT RHYTHM:',
    pt: 'RECOMENDADOS PARA O RITMO ATUAL:',
    es: 'RECOMENDADOS PARA EL RITMO ACTUAL:',
    hi: 'मौजूदा ताल के लिए सुझाव:',
    bn: 'এই রিদমের জন্য প্রস্তাবিত:',
  },
  labelPresetsAbreviado: { en: 'Presets', pt: 'Presets', es: 'Presets', hi: 'प्रीसेट', bn: 'প্রিসেট' },
  labelInstrumentosUpper: { en: 'INSTRUMENTS', pt: 'INSTRUMENTOS', es: 'INSTRUMENTOS', hi: 'वाद्य', bn: 'বাদ্যযন্ত্র' },
  labelGeralSanfona: '{instrumentoCurrent}',

  // Instrument presets
  titDialogAbrirPresetsInstrumentos2: { en: 'My Presets', pt: 'Meus Presets', es: 'Mis Presets', hi: 'मेरे प्रीसेट', bn: 'আমার প্রিসেট' },
  btnSalvarAtual: { en: 'Save current', pt: 'Salvar atual', es: 'Guardar actual', hi: 'मौजूदा सहेजें', bn: 'এটি সেভ করুন' },
  tipLabelDialogAbrirPresetsInstrumentosVazia: {
    en: 'No instrument Presets saved yet',
    pt: 'Nenhum Preset de instrumentos salvo ainda',
    es: 'Aún no hay Presets de instrumentos guardados',
    hi: 'अभी तक कोई वाद्य प्रीसेट सहेजा नहीं गया',
    bn: 'এখনও কোনো প্রিসেট সেভ করা হয়নি',
  },
  tipHelpPresetInstrumentos: {
    en: 'Save the selected instruments, volumes, and effects so you can load them easily whenever you want. TIP: Usually a song/style requires a specific instrument. Save the preset you configured and load it when you play the song.',
    pt: 'Salve os instrumentos, volumes e efeitos selecionados para carregá-los facilmente quando quiser. DICA: Normalmente uma música/estilo pede um instrumento específico. Salve o preset que você configurou e carregue-o quando for tocar a música.',
    es: 'Guarda los instrumentos, volúmenes y efectos seleccionados para cargarlos fácilmente cuando quieras. CONSEJO: Normalmente una canción/estilo pide un instrumento específico. Guarda el preset que configuraste y cárgalo cuando toques la canción.',
    hi: 'चुने हुए वाद्य, वॉल्यूम और इफ़ेक्ट सहेजें ताकि जब चाहें आसानी से लोड कर सकें। सुझाव: अक्सर हर गाने/शैली के लिए एक ख़ास वाद्य चाहिए होता है। अपना बनाया प्रीसेट सहेजें और वह गाना बजाते समय लोड करें।',
    bn: 'বাছাই করা বাদ্যযন্ত্র, ভলিউম ও ইফেক্ট সেভ করুন, যাতে যখন খুশি সহজে লোড করতে পারেন। টিপ: সাধারণত প্রতিটি গান/স্টাইলের জন্য আলাদা বাদ্যযন্ত্র লাগে। আপনার প্রিসেট সেভ করুন এবং গানটি বাজানোর সময় লোড করুন।',
  },
  msgToastItemSalvoGenerico: {
    en: 'The item has been saved',
    pt: 'O item foi salvo',
    es: 'El elemento se guardó',
    hi: 'आइटम सहेज लिया गया',
  },
} satisfies TabelaDeTextos
