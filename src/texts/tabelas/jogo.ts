import type { TabelaDeTextos } from '../LinhaTexto'

/** A lesson being played. */
export const jogo = {
  // Get-ready screen
  labelPreparese: { en: 'Get ready', pt: 'Prepare-se', es: 'Prepárate', hi: 'तैयार हो जाएँ', bn: 'তৈরি হোন' },
  labelSkip: { en: 'Skip', pt: 'Pular', es: 'Saltar', hi: 'छोड़ें', bn: 'এড়িয়ে যান' },
  labelModulo: { en: 'Module', pt: 'Módulo', es: 'Módulo', hi: 'मॉड्यूल', bn: 'মডিউল' },
  labelVariacao: { en: 'Variation', pt: 'Variação', es: 'Variación', hi: 'प्रकार', bn: 'ভ্যারিয়েশন' },

  // Pause screen
  labelPausarTelaPreparacao: { en: 'PAUSE', pt: 'PAUSA', es: 'PAUSA', hi: 'विराम', bn: 'বিরতি' },
  labelReiniciar: { en: 'Restart', pt: 'Reiniciar', es: 'Reiniciar', hi: 'फिर से शुरू', bn: 'আবার শুরু' },
  labelAPartirDeTelaPause: { en: 'FROM:', pt: 'DESDE:', es: 'DESDE:', hi: 'यहाँ से:', bn: 'এখান থেকে:' },
  labelDesistirTelaPauseGameplay: { en: 'EXIT', pt: 'SAIR', es: 'SALIR', hi: 'बाहर', bn: 'বেরোন' },

  // Falling notes: words and buttons
  labelPerfeitoGameplay: { en: 'PERFECT', pt: 'PERFEITO', es: 'PERFECTO', hi: 'बिल्कुल सही', bn: 'নিখুঁত' },
  labelBomGameplay: { en: 'GOOD', pt: 'BOM', es: 'BIEN', hi: 'अच्छा', bn: 'ভালো' },
  labelCedoDemaisGameplay: { en: 'TOO EARLY', pt: 'CEDO DEMAIS', es: 'MUY PRONTO', hi: 'बहुत जल्दी', bn: 'খুব আগে' },
  labelTardeDemaisGameplay: { en: 'TOO LATE', pt: 'TARDE DEMAIS', es: 'MUY TARDE', hi: 'बहुत देर', bn: 'খুব দেরি' },
  labelTempoCertoSoltouFinalCaudaGameplay: { en: 'RIGHT TIME', pt: 'TEMPO CERTO', es: 'A TIEMPO', hi: 'सही समय', bn: 'ঠিক সময়' },
  labelErrouGameplay: { en: 'MISSED', pt: 'ERROU', es: 'FALLASTE', hi: 'चूक गए', bn: 'মিস' },
  multiplicadorGameplayX2Bom: { en: 'x2 GOOD!', pt: 'x2 BOM!', es: 'x2 ¡BIEN!', hi: 'x2 अच्छा!', bn: 'x2 ভালো!' },
  multiplicadorGameplayX3Otimo: { en: 'x3 GREAT!', pt: 'x3 ÓTIMO!', es: 'x3 ¡GENIAL!', hi: 'x3 बढ़िया!', bn: 'x3 দারুণ!' },
  multiplicadorGameplayX4Perfeito: { en: 'x4 PERFECT!', pt: 'x4 PERFEITO!', es: 'x4 ¡PERFECTO!', hi: 'x4 बिल्कुल सही!', bn: 'x4 নিখুঁত!' },
  multiplicadorGameplayX5Excelente: { en: 'x5 EXCELLENT!', pt: 'x5 EXCELENTE!', es: 'x5 ¡EXCELENTE!', hi: 'x5 शानदार!', bn: 'x5 অসাধারণ!' },
  btnDEMOPainelNotasLicoes: { en: 'DEMO', pt: 'DEMO', es: 'DEMO', hi: 'डेमो', bn: 'ডেমো' },
  labelSize: { en: 'Size', pt: 'Tam', es: 'Tam', hi: 'आकार', bn: 'আকার' },
  btnGamePlayEscalaIncorreta: {
    en: 'Incorrect\nscale?',
    pt: 'Escala\nincorreta?',
    es: '¿Escala\nincorrecta?',
    hi: 'स्केल\nग़लत है?',
    bn: 'স্কেল\nভুল?',
  },
  txtHintFeedbackEscalaIncorreta: {
    en: '(Optional): Tell more about the incorrect scale or fingering',
    pt: '(Opcional): Conte mais sobre a escala ou o dedilhado incorreto',
    es: '(Opcional): Cuéntanos más sobre la escala o la digitación incorrecta',
    hi: '(वैकल्पिक): ग़लत स्केल या उंगलियों के क्रम के बारे में और बताएँ',
    bn: '(ঐচ্ছিক): ভুল স্কেল বা আঙুলের ক্রম নিয়ে আরও বলুন',
  },
  textHitFeedbackLicoes: {
    en: 'Questions or errors about Exercises, Scales, fingerings?',
    pt: 'Dúvidas ou erros nos Exercícios, Escalas, dedilhados?',
    es: '¿Dudas o errores en los Ejercicios, Escalas, digitaciones?',
    hi: 'अभ्यास, स्केल या उंगलियों के क्रम में कोई सवाल या ग़लती?',
    bn: 'অনুশীলন, স্কেল বা আঙুলের ক্রম নিয়ে প্রশ্ন বা ভুল?',
  },

  // Falling notes: help tips
  tip1GameplayModoAprendizado: {
    en: 'Try to press the key as soon as the falling note reaches the touch line. At this point, you will earn the maximum score',
    pt: 'Tente pressionar a tecla assim que a nota cadente chegar à linha de toque. Nesse momento, você ganhará a pontuação máxima',
    es: 'Intenta presionar la tecla en cuanto la nota que cae llegue a la línea de toque. En ese momento ganarás la puntuación máxima',
    hi: 'गिरता हुआ सुर जैसे ही टच रेखा पर पहुँचे, कुंजी दबाएँ। उसी पल सबसे ज़्यादा अंक मिलते हैं',
    bn: 'পড়ন্ত নোট টাচ লাইনে পৌঁছানোমাত্র কী চাপার চেষ্টা করুন। ঠিক তখনই সবচেয়ে বেশি পয়েন্ট পাবেন',
  },
  tip2GameplayModoAprendizado2: {
    en: "Press the key using the correct finger! This way, you will improve your agility with the exercises! Each finger is represented by a number, as shown in the image. In the center of the note's circle is the finger you should use. In the example beside, you should use the %s (number 2)",
    pt: 'Pressione a tecla com o dedo correto! Assim você melhora sua agilidade com os exercícios! Cada dedo é representado por um número, como mostra a imagem. No centro do círculo da nota está o dedo que você deve usar. No exemplo ao lado, use o %s (número 2)',
    es: '¡Presiona la tecla con el dedo correcto! ¡Así mejorarás tu agilidad con los ejercicios! Cada dedo se representa con un número, como muestra la imagen. En el centro del círculo de la nota está el dedo que debes usar. En el ejemplo de al lado, usa el %s (número 2)',
    hi: 'कुंजी को सही उंगली से दबाएँ! इससे अभ्यास में आपकी फुर्ती बढ़ेगी! हर उंगली का एक नंबर है, जैसा चित्र में दिखाया गया है। सुर के गोले के बीच में वह उंगली लिखी है जिसका इस्तेमाल करना है। यहाँ के उदाहरण में %s (नंबर 2) का इस्तेमाल करें',
    bn: 'সঠিক আঙুল দিয়ে কী চাপুন! এতে অনুশীলনে আপনার দ্রুততা বাড়বে! ছবিতে দেখানো মতো প্রতিটি আঙুলের একটি নম্বর আছে। নোটের বৃত্তের মাঝে লেখা থাকে কোন আঙুল ব্যবহার করবেন। পাশের উদাহরণে %s (নম্বর ২) ব্যবহার করুন',
    FLAVOR_DIATONIC_AC: {
      en: 'Play the buttons using the correct fingers! The finger number you should use is shown in the center of the note circle. The blue note means the bellows are opening, and the red note means the bellows are closing',
      pt: 'Toque os botões com os dedos corretos! O número do dedo que você deve usar aparece no centro do círculo da nota. A nota azul significa fole abrindo, e a nota vermelha significa fole fechando',
      es: '¡Toca los botones con los dedos correctos! El número del dedo que debes usar aparece en el centro del círculo de la nota. La nota azul significa fuelle abriendo, y la nota roja significa fuelle cerrando',
    },
  },
  dedoIndicador: { en: 'index finger', pt: 'dedo indicador', es: 'dedo índice', hi: 'तर्जनी उंगली', bn: 'তর্জনী' },
  tip3GameplayModoAprendizado: {
    en: 'You need to complete all 3 speeds to pass this Stage. The metronome is your friend, listen to it and try to stay on the correct timing',
    pt: 'Você precisa completar as 3 velocidades para passar desta Etapa. O metrônomo é seu amigo: ouça-o e tente ficar no tempo certo',
    es: 'Debes completar las 3 velocidades para pasar esta Etapa. El metrónomo es tu amigo: escúchalo e intenta mantenerte a tiempo',
    hi: 'यह चरण पार करने के लिए तीनों गतियाँ पूरी करें। मेट्रोनोम आपका दोस्त है, उसे सुनें और सही लय में रहें',
    bn: 'এই ধাপ পার হতে ৩টি গতিই শেষ করতে হবে। মেট্রোনোম আপনার বন্ধু, শুনুন এবং ঠিক তালে থাকার চেষ্টা করুন',
  },
  tip4GameplayModoAprendizado: {
    en: '▶ Watch the demonstration of this exercise in a didactic way',
    pt: '▶ Veja a demonstração deste exercício de forma didática',
    es: '▶ Mira la demostración de este ejercicio de forma didáctica',
    hi: '▶ इस अभ्यास का आसान डेमो देखें',
    bn: '▶ এই অনুশীলনের সহজ ডেমো দেখুন',
  },

  // Results
  notasCertasClassificacao: { en: 'NOTES HIT', pt: 'NOTAS CERTAS', es: 'NOTAS ACERTADAS', hi: 'सही सुर', bn: 'সঠিক নোট' },
  notasCertasComPrecisaoClassificacao: { en: 'ACCURATE HITS', pt: 'NOTAS PRECISAS', es: 'NOTAS PRECISAS', hi: 'सटीक सुर', bn: 'নিখুঁত নোট' },
  notasCertasEmSequenciaETempoClassificacao: {
    en: 'STREAK ACCURACY + HOLD TIME',
    pt: 'PRECISÃO NA SEQUÊNCIA + TEMPO SEGURADO',
    es: 'PRECISIÓN EN RACHA + TIEMPO SOSTENIDO',
    hi: 'लगातार सटीकता + दबाए रखने का समय',
    bn: 'টানা নির্ভুলতা + ধরে রাখার সময়',
  },
  melhorDoQueUsuariosClassificacao: {
    en: 'Your score: %s',
    pt: 'Sua pontuação: %s',
    es: 'Tu puntuación: %s',
    hi: 'आपका स्कोर: %s',
    bn: 'আপনার স্কোর: %s',
  },
  btnTocarNovamente: { en: 'PLAY AGAIN', pt: 'TOCAR DE NOVO', es: 'TOCAR DE NUEVO', hi: 'फिर से बजाएँ', bn: 'আবার বাজান' },
  titDialogRateAposGameplayLicoes: { en: 'Excellent learning!', pt: 'Excelente aprendizado!', es: '¡Excelente aprendizaje!' },
} satisfies TabelaDeTextos
