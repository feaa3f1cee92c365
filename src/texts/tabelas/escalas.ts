import type { TabelaDeTextos } from '../LinhaTexto'

/** Scales: names, formats and the scale mode. */
export const escalas = {
  // Scale mode
  titDialogModoEscala: { en: 'Scale Mode', pt: 'Modo Escala', es: 'Modo Escala', hi: 'स्केल मोड', bn: 'স্কেল মোড' },
  labelNenhuma: { en: 'None', pt: 'Nenhuma', es: 'Ninguna', hi: 'कोई नहीं', bn: 'কোনোটি নয়' },
  labelTonalidadeMusical: { en: 'Tonality', pt: 'Tonalidade', es: 'Tonalidad', hi: 'मूल सुर', bn: 'মূল সুর' },
  descDialogModoEscalaPiano: {
    en: 'Only the notes of the selected Scale will be active on the keyboard. If you want to learn the Scales, tap the button:',
    pt: 'Somente as notas da Escala selecionada ficarão ativas no teclado. Se quiser aprender as Escalas, toque no botão:',
    es: 'Solo las notas de la Escala seleccionada estarán activas en el teclado. Si quieres aprender las Escalas, toca el botón:',
    hi: 'कीबोर्ड पर केवल चुने हुए स्केल के सुर चालू रहेंगे। स्केल सीखना चाहें तो यह बटन दबाएँ:',
  },
  btnAprenderEscalas: { en: 'Learn Scales', pt: 'Aprender Escalas', es: 'Aprender Escalas', hi: 'स्केल सीखें', bn: 'স্কেল শিখুন' },
  tip1ModoEscalasPiano: {
    en: 'Start by selecting the desired scale and key',
    pt: 'Comece selecionando a escala e o tom desejados',
    es: 'Empieza seleccionando la escala y el tono deseados',
    hi: 'सबसे पहले अपना स्केल और मूल सुर चुनें',
  },
  tip2ModoEscalasPiano: {
    en: 'Only the notes of the scale will remain active, allowing you to clearly see the scale notes',
    pt: 'Somente as notas da escala ficarão ativas, para você ver claramente as notas da escala',
    es: 'Solo las notas de la escala quedarán activas, para que las veas con claridad',
    hi: 'केवल स्केल के सुर चालू रहेंगे, जिससे वे साफ़ दिखेंगे',
  },
  tip3ModoEscalasPiano: {
    en: 'If you want, you can also learn all scales in Learning Mode!',
    pt: 'Se quiser, você também pode aprender todas as escalas no Modo Aprendizagem!',
    es: 'Si quieres, ¡también puedes aprender todas las escalas en el Modo Aprendizaje!',
    hi: 'चाहें तो सीखने के मोड में सभी स्केल भी सीख सकते हैं!',
  },

  // Scale options of the lessons
  optAddTonicaAoFinalAcordes2: {
    en: 'Add a repetition of the root at the end (octavate)',
    pt: 'Adicionar uma repetição da tônica no final (oitavar)',
    es: 'Agregar una repetición de la tónica al final (octavar)',
    hi: 'अंत में मूल सुर दोहराएँ (octavate)',
    bn: 'শেষে মূল সুর আবার যোগ করুন (octavate)',
  },
  tipDialogOpcoesAcordesAddTonicaFinal: {
    en: 'It will repeat the root one octave higher (octave-doubled chord)',
    pt: 'Repetirá a tônica uma oitava acima (acorde oitavado)',
    es: 'Repetirá la tónica una octava más arriba (acorde octavado)',
    hi: 'मूल सुर एक सप्तक ऊपर दोहराया जाएगा (octave-doubled chord)',
    bn: 'মূল সুর এক অক্টেভ ওপরে আবার বাজবে (octave-doubled chord)',
  },

  // The word for a major chord or scale
  escalaMaiorNatual: { en: 'Major', pt: 'Maior', es: 'Mayor' },
  tipoAcordeMaiorUI: '{escalaMaiorNatual}',
  tipoAcordeMaiorUICompact: '{escalaMaiorNatual}',

  // Scale types
  escalaMenorNatural: { en: 'Minor', pt: 'Menor', es: 'Menor' },
  tipoAcordeMenorUI: '{escalaMenorNatural}',
  tipoAcordeMenorUICompact: '{escalaMenorNatural}',
  escalaMenorHarmonica: { en: 'Harmonic Minor', pt: 'Menor Harmônica', es: 'Menor Armónica' },
  escalaPentatonicaMaior: { en: 'Major Pentatonic', pt: 'Pentatônica Maior', es: 'Pentatónica Mayor' },
  escalaPentatonicaMenor: { en: 'Minor Pentatonic', pt: 'Pentatônica Menor', es: 'Pentatónica Menor' },
  escalaCromatica: { en: 'Chromatic', pt: 'Cromática', es: 'Cromática' },
  escalaBluesMaior: { en: 'Major Blues', pt: 'Blues Maior', es: 'Blues Mayor' },
  escalaBluesMenor: { en: 'Minor Blues', pt: 'Blues Menor', es: 'Blues Menor' },
  escalaMenorMelodica: { en: 'Melodic Minor', pt: 'Menor Melódica', es: 'Menor Melódica' },

  // Scale formats
  tipoFormatoEscalaSencilla: { en: 'Single Note', pt: 'Nota Única', es: 'Nota Única', hi: 'एक सुर', bn: 'একক নোট' },
  tipoFormatoEscalaTercas: { en: 'Thirds', pt: 'Terças', es: 'Terceras', hi: 'तीसरे सुर', bn: 'তৃতীয়' },
  tipoFormatoEscalaSextas: { en: 'Sixths', pt: 'Sextas', es: 'Sextas', hi: 'छठे सुर', bn: 'ষষ্ঠ' },
  tipoFormatoEscalaAdendoMaiorAcendente: {
    en: 'Ascending Major',
    pt: 'Maior Ascendente',
    es: 'Mayor Ascendente',
    hi: 'आरोही मेजर',
    bn: 'আরোহী মেজর',
  },
  tipoFormatoEscalaAdendoMenorAcendente: {
    en: 'Ascending Minor',
    pt: 'Menor Ascendente',
    es: 'Menor Ascendente',
    hi: 'आरोही माइनर',
    bn: 'আরোহী মাইনর',
  },
  tipoFormatoEscalaAdendoMenor: { en: 'Minor', pt: 'Menor', es: 'Menor', hi: 'माइनर', bn: 'মাইনর' },
} satisfies TabelaDeTextos
