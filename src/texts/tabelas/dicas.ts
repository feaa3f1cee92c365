import type { TabelaDeTextos } from '../LinhaTexto'

/** Tips that point at a control, each shown once. */
export const dicas = {
  // At the control panel
  txtTipBtnModoAprendizagem: {
    en: 'Learn Songs, Scales, and practice Agility Exercises! Progress through the levels gradually and earn rewards while having fun! 🎮🎵',
    pt: 'Aprenda Músicas, Escalas e pratique Exercícios de Agilidade! Avance pelos níveis aos poucos e ganhe recompensas enquanto se diverte! 🎮🎵',
    es: '¡Aprende Canciones, Escalas y practica Ejercicios de Agilidad! ¡Avanza por los niveles poco a poco y gana recompensas mientras te diviertes! 🎮🎵',
    hi: 'गाने और स्केल सीखें और फुर्ती के अभ्यास करें! धीरे-धीरे आगे बढ़ें और मज़े-मज़े में इनाम पाएँ! 🎮🎵',
    bn: 'গান ও স্কেল শিখুন এবং দ্রুততার অনুশীলন করুন! ধীরে ধীরে এগিয়ে যান আর মজা করতে করতে পুরস্কার জিতুন! 🎮🎵',
  },
  txtTipBtnLoops2: {
    en: '🥁 Play Loops with rhythms of Waltz, Cumbia, Norteño and more',
    pt: '🥁 Toque Loops com ritmos de Forró, Xote, Vanerão e mais',
    es: '🥁 Toca Loops con ritmos de Cumbia, Vallenato, Norteño y más',
    FLAVOR_HARMONIUM: {
      en: 'Play Loops with rhythms of Bhajan, Bhangra, Qwwalli and more',
      pt: 'Toque Loops com ritmos de Bhajan, Bhangra, Qawwali e mais',
      es: 'Toca Loops con ritmos de Bhajan, Bhangra, Qawwali y más',
      hi: 'भजन, भांगड़ा, क़व्वाली और दूसरी तालों के लूप बजाएँ',
    },
    FLAVOR_PIANO_ZEFRA: {
      en: '🥁 Play Loops with rhythms of Rock, Ballad, Folk and more',
      pt: '🥁 Toque Loops com ritmos de Gospel, Sertanejo, MPB e mais',
      es: '🥁 Toca Loops con ritmos de Balada, Bolero, Salsa y más',
      hi: '🥁 रॉक, बैलेड, भजन और दूसरी तालों के लूप बजाएँ',
    },
  },
  txtTipBtnLoopsVirada2: {
    en: 'Drum fills! 🥁 Tap the "FILL" button to play a drum fill in the correct timing, just like an arranger keyboard!',
    pt: 'Viradas de bateria! 🥁 Toque no botão "VIRADA" para tocar uma virada no tempo certo, como em um teclado arranjador!',
    es: '¡Rellenos de batería! 🥁 Toca el botón "FILL" para tocar un relleno en el tiempo justo, ¡como en un teclado arreglador!',
    hi: 'ड्रम फ़िल! 🥁 "{labelViradaFill}" बटन पर टैप करें और अरेंजर कीबोर्ड की तरह सही समय पर ड्रम फ़िल बजाएँ!',
    bn: 'ড্রাম ফিল! 🥁 "{labelViradaFill}" বোতামে ট্যাপ করুন আর অ্যারেঞ্জার কীবোর্ডের মতো ঠিক সময়ে ড্রাম ফিল বাজান!',
  },
  txtTipBtnRegistros3: {
    en: '🎹🎷 {instrumentoCurrent} {Registers}. It is also possible to use piano, saxophone and other sounds',
    pt: '🎹🎷 {Registers} da {instrumentoCurrent}. Também é possivel usar sons de piano, saxofone e outros',
    es: '🎹🎷 {Registers} del {instrumentoCurrent}. También es posible usar sonidos de piano, saxofón y otros',
    FLAVOR_HARMONIUM: { hi: '🎹🎷 हारमोनियम के स्टॉप्स। पियानो, सैक्सोफ़ोन और दूसरी आवाज़ें भी चुनी जा सकती हैं' },
    FLAVOR_PIANO_ZEFRA: {
      en: 'Choose the instrument here. Sounds of Pianos, Strings, Guitars, Brass, and much more. It is also possible to combine 2 instruments at the same time! 🎹 + 🎷',
      pt: 'Escolha o instrumento aqui. Sons de Pianos, Cordas, Violões, Metais e muito mais. Também é possível combinar 2 instrumentos ao mesmo tempo! 🎹 + 🎷',
      es: 'Elige el instrumento aquí. Sonidos de Pianos, Cuerdas, Guitarras, Metales y mucho más. ¡También es posible combinar 2 instrumentos al mismo tiempo! 🎹 + 🎷',
      hi: 'वाद्य यहाँ चुनें। पियानो, स्ट्रिंग्स, गिटार, ब्रास और बहुत कुछ। एक साथ 2 वाद्य भी मिलाए जा सकते हैं! 🎹 + 🎷',
      bn: 'এখানে বাদ্যযন্ত্র বেছে নিন। পিয়ানো, স্ট্রিংস, গিটার, ব্রাস এবং আরও অনেক কিছু। একসঙ্গে ২টি বাদ্যযন্ত্রও মেলানো যায়! 🎹 + 🎷',
    },
  },
  txtTipBtnTemas: {
    en: '🎹🎵 Choose {umInstrumento} with a different sound in the {instrumentoCurrent} Gallery!',
    pt: '🎹🎵 Escolha uma {instrumentoCurrent} com um som diferente na Galeria de {Accordions1}!',
    es: '🎹🎵 ¡Elige un {instrumentoCurrent} con un sonido diferente en la Galería de {Accordions1}!',
    FLAVOR_HARMONIUM: { hi: '🎹🎵 हारमोनियम गैलरी में अलग आवाज़ वाला हारमोनियम चुनें!' },
    FLAVOR_PIANO_ZEFRA: {
      pt: '🎹 Escolha um {instrumentoCurrent} com um som diferente na Galeria de {instrumentoCurrentPlural1}!',
      hi: '🎹🎵 पियानो गैलरी में अलग आवाज़ वाला पियानो चुनें!',
      bn: '🎹🎵 পিয়ানো গ্যালারি থেকে আলাদা সুরের একটি পিয়ানো বেছে নিন!',
    },
  },
  txtTipMoverTecladoEBaixos2: {
    en: '↔ Drag to show more keys and basses',
    pt: '↔ Arraste para mostrar mais teclas e baixos',
    es: '↔ Arrastra para mostrar más teclas y bajos',
    FLAVOR_HARMONIUM: {
      en: '↔ Drag to show more keys, and up/down to increase the height',
      pt: '↔ Arraste para mostrar mais teclas, e para cima/baixo para aumentar a altura',
      es: '↔ Arrastra para mostrar más teclas, y arriba/abajo para aumentar la altura',
      hi: '↔ और कुंजियाँ देखने के लिए खींचें, ऊँचाई बढ़ाने के लिए ऊपर/नीचे खींचें',
    },
    FLAVOR_PIANO_ZEFRA: {
      en: '↔ Drag to show more keys',
      pt: '↔ Arraste para mostrar mais teclas',
      es: '↔ Arrastra para mostrar más teclas',
      hi: '↔ और कुंजियाँ देखने के लिए खींचें',
      bn: '↔ আরও কী দেখতে টেনে সরান',
    },
  },
  txtTipBtnTamTeclas: {
    en: '📏 Increase or decrease the size of the keys. Drag sideways for fine adjustment',
    pt: '📏 Aumente ou diminua o tamanho das teclas. Arraste para os lados para um ajuste fino',
    es: '📏 Aumenta o reduce el tamaño de las teclas. Arrastra hacia los lados para un ajuste fino',
    hi: '📏 कुंजियों का आकार घटाएँ या बढ़ाएँ। बारीक बदलाव के लिए दाएँ-बाएँ खींचें',
    FLAVOR_DIATONIC_AC: {
      en: '📏 Increase or decrease the size of the buttons',
      pt: '📏 Aumente ou diminua o tamanho dos botões',
      es: '📏 Aumenta o reduce el tamaño de los botones',
    },
  },
  txtTipBtnExibirNotas: {
    en: '🔠 Show notes on keys',
    pt: '🔠 Mostre as notas nas teclas',
    es: '🔠 Muestra las notas en las teclas',
    hi: '🔠 कुंजियों पर सुर दिखाएँ',
    FLAVOR_DIATONIC_AC: { en: '🔠 Show notes on buttons', pt: '🔠 Mostre as notas nos botões', es: '🔠 Muestra las notas en los botones' },
  },
  txtTipBtnAjustesLayout: {
    FLAVOR_PIANO_ZEFRA: {
      en: '• Enable tapping next to black keys\n• Adjust the height and width of black keys',
      pt: '• Ative o toque ao lado das teclas pretas\n• Ajuste a altura e a largura das teclas pretas',
      es: '• Activa el toque junto a las teclas negras\n• Ajusta el alto y el ancho de las teclas negras',
      hi: '• काली कुंजियों के बगल में टैप करना चालू करें\n• काली कुंजियों की ऊँचाई और चौड़ाई बदलें',
    },
    FLAVOR_HARMONIUM: {
      en: '• Enable tapping next to black keys\n• Adjust the height and width of black keys',
      pt: '• Ative o toque ao lado das teclas pretas\n• Ajuste a altura e a largura das teclas pretas',
      es: '• Activa el toque junto a las teclas negras\n• Ajusta el alto y el ancho de las teclas negras',
      hi: '• काली कुंजियों के बगल में टैप करना चालू करें\n• काली कुंजियों की ऊँचाई और चौड़ाई बदलें',
    },
    FLAVOR_PIANO_AC: {
      en: '• Keys size, basses inclination, etc.\n• Adjust the layout to get more space.',
      pt: '• Tamanho das teclas, inclinação dos baixos, etc.\n• Ajuste o layout para ganhar mais espaço.',
      es: '• Tamaño de las teclas, inclinación de los bajos, etc.\n• Ajusta el diseño para ganar más espacio.',
    },
    FLAVOR_CHROMATIC_AC: {
      en: '• Number of button rows on the keyboard\n• Keys size, basses inclination, and more.\n• Adjust the layout to get more space.',
      pt: '• Número de fileiras de botões do teclado\n• Tamanho das teclas, inclinação dos baixos e mais.\n• Ajuste o layout para ganhar mais espaço.',
      es: '• Número de hileras de botones del teclado\n• Tamaño de las teclas, inclinación de los bajos y más.\n• Ajusta el diseño para ganar más espacio.',
    },
    FLAVOR_DIATONIC_AC: {
      en: '📐Advanced layout adjustments, distances between buttons, etc.',
      pt: '📐Ajustes avançados de layout, distâncias entre os botões, etc.',
      es: '📐Ajustes avanzados de diseño, distancias entre los botones, etc.',
    },
  },
  txtTipBtnMixer: {
    en: '🎛🎚 Equalizer, Reverb and Echo effects. Adjust the volume and balance of keys, loops and metronome individually',
    pt: '🎛🎚 Efeitos de Equalizador, Reverb e Eco. Ajuste o volume e o balanço das teclas, loops e metrônomo individualmente',
    es: '🎛🎚 Efectos de Ecualizador, Reverb y Eco. Ajusta el volumen y el balance de las teclas, loops y metrónomo por separado',
    hi: '🎛🎚 इक्वलाइज़र, रिवर्ब और इको इफ़ेक्ट। कुंजियों, लूप्स और मेट्रोनोम का वॉल्यूम और बैलेंस अलग-अलग बदलें',
  },
  txtTipBtnPedalPianoZefra: {
    en: 'Sustain Pedal: Tap and hold to keep the keys sounding longer. Or drag down ⬇ to lock the pedal active',
    pt: 'Pedal de Sustain: Toque e segure para manter as teclas soando por mais tempo. Ou arraste para baixo ⬇ para travar o pedal ativo',
    es: 'Pedal de Sustain: Mantén presionado para que las teclas suenen más tiempo. O arrastra hacia abajo ⬇ para fijar el pedal activo',
    hi: 'सस्टेन पेडल: सुरों को देर तक गूँजने देने के लिए दबाकर रखें। या पेडल को लॉक करने के लिए नीचे खींचें ⬇',
    bn: 'সাসটেইন পেডাল: সুর বেশিক্ষণ বাজাতে চেপে ধরে রাখুন। অথবা পেডাল লক করতে নিচে টানুন ⬇',
  },
  txtTipBtnPlayModes1: {
    en: 'Play chords with just 1 finger, dyads, keep a key pressed automatically, among other functions that facilitate and help learning',
    pt: 'Toque acordes com apenas 1 dedo, duetos, mantenha uma tecla pressionada automaticamente, entre outras funções que facilitam e ajudam no aprendizado',
    es: 'Toca acordes con solo 1 dedo, intervalos, mantén una tecla presionada automáticamente, entre otras funciones que facilitan y ayudan al aprendizaje',
    hi: 'सिर्फ़ 1 उंगली से कॉर्ड बजाएँ, दो सुर साथ बजाएँ, कुंजी को अपने आप दबाए रखें, और सीखने को आसान बनाने वाले दूसरे फ़ीचर',
    bn: 'মাত্র ১ আঙুলে কর্ড, দুই নোট একসঙ্গে, কী নিজে থেকেই চেপে রাখা এবং শেখা সহজ করার আরও অনেক সুবিধা',
    FLAVOR_HARMONIUM: {
      en: 'Automatically hold down a key, monophonic mode, chords with just 1 finger, among other functions that facilitate and help learning',
      hi: 'कुंजी को अपने आप दबाए रखें, एक-सुर मोड, सिर्फ़ 1 उंगली से कॉर्ड, और सीखने को आसान बनाने वाले दूसरे फ़ीचर',
    },
  },
  txtTipBtnMetronomo: {
    en: '⏱ Use the Metronome to help with your studies!',
    pt: '⏱ Use o Metrônomo para ajudar nos seus estudos!',
    es: '⏱ ¡Usa el Metrónomo para ayudarte en tus estudios!',
  },
  txtTipDialogAutobass: {
    en: 'Let the app play the basses for you! Just choose a musical style and say which chords you want',
    pt: 'Deixe o app tocar os baixos para você! Basta escolher um estilo musical e dizer quais acordes você quer',
    es: '¡Deja que la app toque los bajos por ti! Solo elige un estilo musical y di qué acordes quieres',
  },
  txtTipBtnAfinacoesDBA: {
    en: '🎼 Choose your preferred Key here (G/C/F, A/D, F/Bb/Eb, etc...)',
    pt: '🎼 Escolha aqui sua Afinação preferida (G/C/F, A/D, F/Bb/Eb, etc...)',
    es: '🎼 Elige aquí tu Afinación preferida (G/C/F, A/D, F/Bb/Eb, etc...)',
  },

  // In dialogs and over the plate
  txtTipMonteSeuAcordeonTemas1: {
    en: 'Create {umInstrumento} your way! Choose keys, colors and textures',
    pt: 'Crie {umInstrumento} do seu jeito! Escolha teclas, cores e texturas',
    es: '¡Crea {umInstrumento} a tu manera! Elige teclas, colores y texturas',
    hi: 'अपनी पसंद का {instrumentoCurrent} बनाएँ! कुंजियाँ, रंग और टेक्सचर चुनें',
    bn: 'নিজের মতো করে {umInstrumento} বানান! কী, রং ও টেক্সচার বেছে নিন',
    COMMON_ACCORDIONS: {
      en: 'Create {umInstrumento} your way! Choose keys, basses, bellows, colors and textures',
      pt: 'Crie {umInstrumento} do seu jeito! Escolha teclas, baixos, fole, cores e texturas',
      es: '¡Crea {umInstrumento} a tu manera! Elige teclas, bajos, fuelle, colores y texturas',
      hi: 'अपनी पसंद का {instrumentoCurrent} बनाएँ! कुंजियाँ, बेस, धौंकनी, रंग और टेक्सचर चुनें',
      bn: 'নিজের মতো করে {umInstrumento} বানান! কী, বেস, বেলো, রং ও টেক্সচার বেছে নিন',
    },
  },
  txtTipHomeDialogModoAprendizagem: {
    en: 'Choose one of the modes: Exercises, Scales, Chords or Songs. Enter and play the stages to practice and have fun 🎮🎵',
    pt: 'Escolha um dos modos: Exercícios, Escalas, Acordes ou Músicas. Entre e jogue as etapas para praticar e se divertir 🎮🎵',
    es: 'Elige uno de los modos: Ejercicios, Escalas, Acordes o Canciones. Entra y juega las etapas para practicar y divertirte 🎮🎵',
    hi: 'एक मोड चुनें: अभ्यास, स्केल, कॉर्ड या गाने। चरण खेलें, अभ्यास करें और मज़े लें 🎮🎵',
    bn: 'একটি মোড বেছে নিন: অনুশীলন, স্কেল, কর্ড বা গান। ধাপগুলো খেলুন, অনুশীলন করুন আর মজা নিন 🎮🎵',
  },
  txtTipMusicasMIDIDialogModoAprendizagem: {
    en: 'Learn ANY song using a MIDI file from your device!',
    pt: 'Aprenda QUALQUER música usando um arquivo MIDI do seu dispositivo!',
    es: '¡Aprende CUALQUIER canción usando un archivo MIDI de tu dispositivo!',
    hi: 'अपने डिवाइस की MIDI फ़ाइल से कोई भी गाना सीखें!',
    bn: 'আপনার ডিভাইসের MIDI ফাইল দিয়ে যেকোনো গান শিখুন!',
  },
  tipDialogMidi: {
    en: 'When plugging in a MIDI device, it will appear here! tap to connect',
    pt: 'Ao plugar um dispositivo MIDI, ele aparecerá aqui! Toque para conectar',
    es: 'Al enchufar un dispositivo MIDI, ¡aparecerá aquí! Toca para conectar',
    hi: 'MIDI डिवाइस लगाने पर वह यहाँ दिखेगा! जोड़ने के लिए टैप करें',
    bn: 'MIDI ডিভাইস লাগালে তা এখানে দেখাবে! যুক্ত করতে ট্যাপ করুন',
  },
  txtTipDialogBarraReproducaoAudioBG: {
    en: 'Play the song slower or faster. Drag to fast forward or rewind. Hide the player to save space!',
    pt: 'Toque a música mais devagar ou mais rápido. Arraste para avançar ou retroceder. Oculte o player para ganhar espaço!',
    es: 'Toca la canción más lenta o más rápida. Arrastra para avanzar o retroceder. ¡Oculta el reproductor para ganar espacio!',
  },
  tipFecharDialogTocandoPlate_1: {
    en: 'Tap this area to close the window',
    pt: 'Toque nesta área para fechar a janela',
    es: 'Toca esta área para cerrar la ventana',
    hi: 'विंडो बंद करने के लिए यहाँ टैप करें',
    bn: 'উইন্ডো বন্ধ করতে এখানে ট্যাপ করুন',
  },
  tipFecharDialogTocandoPlate_2: {
    en: 'or tap the keyboard to see the changes',
    pt: 'ou toque no teclado para ver as mudanças',
    es: 'o toca el teclado para ver los cambios',
    hi: 'या बदलाव देखने के लिए कीबोर्ड बजाएँ',
    bn: 'অথবা বদল দেখতে কীবোর্ড বাজান',
  },

  // Register box and moving gestures
  txtTipCaixaRegistros: {
    en: '🎹🎷 Traditional {accordion} sounds or orchestral sounds (piano, sax, etc). Create your combination, like a real {accordion}',
    pt: '🎹🎷 Sons tradicionais de {accordion} ou sons orquestrais (piano, sax, etc). Crie sua combinação, como em {umInstrumento|minusculas} real',
    es: '🎹🎷 Sonidos tradicionales de {accordion} o sonidos orquestales (piano, saxo, etc). Crea tu combinación, como en un {accordion} real',
    FLAVOR_HARMONIUM: { hi: '🎹🎷 हारमोनियम की पारंपरिक आवाज़ें या ऑर्केस्ट्रा की आवाज़ें (पियानो, सैक्सोफ़ोन आदि)। असली हारमोनियम की तरह अपना मेल बनाएँ' },
  },
  txtTipFecgarCaixaRegistros1: {
    en: 'Close the {Registers} Box in ',
    pt: 'Feche a Caixa de {Registers} em ',
    es: 'Cierra la Caja de {Registers} en ',
    FLAVOR_HARMONIUM: { en: 'Close the Vessa in ', hi: 'वेसा यहाँ से बंद करें ' },
  },
  txtTipFecgarCaixaRegistros2: {
    en: ' or swipe up or down on any {Register} (shortcut)',
    pt: ' ou deslize para cima ou para baixo em qualquer {Register} (atalho)',
    es: ' o desliza hacia arriba o hacia abajo en cualquier {Register} (atajo)',
    FLAVOR_HARMONIUM: { hi: ' या किसी भी {Register} पर ऊपर या नीचे स्वाइप करें (शॉर्टकट)' },
  },
  txtTipGestos2E3DedosMover1: {
    en: 'Slide over the {registers_2}:\n• 2 fingers to move the Keyboard\n• 3 fingers to move the Basses',
    pt: 'Deslize sobre os {registers_2}:\n• 2 dedos para mover o Teclado\n• 3 dedos para mover os Baixos',
    es: 'Desliza sobre los {registers_2}:\n• 2 dedos para mover el Teclado\n• 3 dedos para mover los Bajos',
    FLAVOR_HARMONIUM: {
      en: 'Slide over the Vessa with 2 fingers to move the Keyboard',
      pt: 'Deslize sobre a Vessa com 2 dedos para mover o Teclado',
      es: 'Desliza sobre la Vessa con 2 dedos para mover el Teclado',
    },
    FLAVOR_PIANO_ZEFRA: {
      en: 'Slide with 2 fingers to move the Keyboard',
      pt: 'Deslize com 2 dedos para mover o Teclado',
      es: 'Desliza con 2 dedos para mover el Teclado',
      hi: 'कीबोर्ड खिसकाने के लिए 2 उंगलियों से स्लाइड करें',
      bn: 'কীবোর্ড সরাতে ২ আঙুলে স্লাইড করুন',
    },
  },
} satisfies TabelaDeTextos
