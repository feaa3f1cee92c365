import type { TabelaDeTextos } from '../LinhaTexto'

/** Arpeggiator. */
export const arpejador = {
  // Dialog
  labelArpejador: { en: 'Arpeggiator', pt: 'Arpejador', es: 'Arpegiador', hi: 'आर्पेजिएटर', bn: 'আর্পেজিয়েটর' },
  labelExecutarRun: { en: 'Run', pt: 'Executar', es: 'Ejecutar', hi: 'चलाएँ' },
  ordemDasNotasArpejador: { en: 'Note Order', pt: 'Ordem das Notas', es: 'Orden de las Notas', hi: 'सुरों का क्रम', bn: 'নোটের ক্রম' },
  labelVelocidadeDasNotas: { en: 'Note Rate', pt: 'Ritmo das Notas', es: 'Ritmo de las Notas', hi: 'सुरों की लय' },
  bpmAtualArpejador: {
    en: '(Current BPM: %s)',
    pt: '(BPM atual: %s)',
    es: '(BPM actual: %s)',
    hi: '(मौजूदा BPM: %s)',
    bn: '(বর্তমান BPM: %s)',
  },
  intervaloDeOitava: { en: 'Octave Range', pt: 'Intervalo de Oitavas', es: 'Rango de Octavas', hi: 'सप्तकों की सीमा' },
  realcarNotasPressArpejador: {
    en: 'Highlight notes pressed by the Arpeggiator',
    pt: 'Realçar notas pressionadas pelo Arpejador',
    es: 'Resaltar las notas que presiona el Arpegiador',
    hi: 'आर्पेजिएटर से दबे सुर चमकाएँ',
    bn: 'আর্পেজিয়েটরের বাজানো নোট উজ্জ্বল করুন',
  },
  travarNotasArpejador: { en: 'Lock Notes', pt: 'Travar Notas', es: 'Fijar Notas', hi: 'सुर लॉक करें', bn: 'নোট লক করুন' },
  descricaoDialogArpejador: {
    en: 'The Arpeggiator automatically plays chord notes in sequence. Enable the “Lock Notes” option to hold the current sequence',
    pt: 'O Arpejador toca automaticamente as notas do acorde em sequência. Ative a opção “Travar Notas” para manter a sequência atual',
    es: 'El Arpegiador toca automáticamente las notas del acorde en secuencia. Activa la opción “Fijar Notas” para mantener la secuencia actual',
    hi: 'आर्पेजिएटर कॉर्ड के सुर अपने आप एक के बाद एक बजाता है। मौजूदा क्रम बनाए रखने के लिए “सुर लॉक करें” चालू करें',
    bn: 'আর্পেজিয়েটর কর্ডের নোট নিজে থেকেই একের পর এক বাজায়। বর্তমান ক্রম ধরে রাখতে “নোট লক করুন” চালু করুন',
  },
  tipOrdemArpejador: {
    en: 'Choose if the arpeggio starts on the low notes and goes to the high notes, random order, and more',
    pt: 'Escolha se o arpejo começa nas notas graves e vai para as agudas, em ordem aleatória e mais',
    es: 'Elige si el arpegio empieza en las notas graves y va hacia las agudas, en orden aleatorio y más',
    hi: 'चुनें कि आर्पेजियो नीचे के सुरों से ऊपर जाए, बेतरतीब बजे या किसी और क्रम में',
    bn: 'আর্পেজিও নিচু নোট থেকে উঁচু নোটে যাবে, এলোমেলো হবে নাকি অন্য কোনো ক্রমে, তা বেছে নিন',
  },
  tipVelocidadeArpejador: {
    en: 'Speed depends on the musical note value and is based on the currently configured BPM in the app, giving you more control over the rhythmic division',
    pt: 'A velocidade depende do valor da figura musical e se baseia no BPM atual do app, dando mais controle sobre a divisão rítmica',
    es: 'La velocidad depende del valor de la figura musical y se basa en el BPM actual de la app, lo que da más control sobre la división rítmica',
    hi: 'गति सुर की लंबाई पर निर्भर है और ऐप के मौजूदा BPM से चलती है, जिससे लय के बँटवारे पर आपका पूरा नियंत्रण रहता है',
    bn: 'গতি নোটের মানের ওপর নির্ভর করে এবং অ্যাপের বর্তমান BPM অনুযায়ী চলে, তাই ছন্দের ভাগ আপনার নিয়ন্ত্রণে থাকে',
  },
  tipIntervaloArpejador: {
    en: 'The number of keys the Arpeggiator will play in one-octave intervals',
    pt: 'O número de teclas que o Arpejador tocará em intervalos de uma oitava',
    es: 'El número de teclas que el Arpegiador tocará en intervalos de una octava',
    hi: 'एक-एक सप्तक की दूरी पर आर्पेजिएटर कितनी कुंजियाँ बजाए',
    bn: 'এক অক্টেভ দূরত্বে আর্পেজিয়েটর কতগুলো কী বাজাবে',
  },
  tipRealcarNotasArpejador: {
    en: 'Enable to see exactly which notes the Arpeggiator will trigger during a sequence',
    pt: 'Ative para ver exatamente quais notas o Arpejador tocará durante a sequência',
    es: 'Activa para ver exactamente qué notas tocará el Arpegiador durante la secuencia',
    hi: 'चालू करें और देखें कि आर्पेजिएटर क्रम में कौन से सुर बजाता है',
    bn: 'চালু করলে দেখতে পাবেন ক্রমে আর্পেজিয়েটর ঠিক কোন নোটগুলো বাজাচ্ছে',
  },
  tipTravarNotasArpejador: {
    en: 'Enable to keep the keys held down in the current sequence, and as you press new keys, a new sequence will be formed',
    pt: 'Ative para manter as teclas da sequência atual pressionadas; ao pressionar novas teclas, uma nova sequência será formada',
    es: 'Activa para mantener presionadas las teclas de la secuencia actual; al presionar nuevas teclas se formará una nueva secuencia',
    hi: 'चालू करें तो मौजूदा क्रम की कुंजियाँ दबी रहेंगी; नई कुंजियाँ दबाने पर नया क्रम बनेगा',
    bn: 'চালু করলে বর্তমান ক্রমের কীগুলো চাপা থাকবে; নতুন কী চাপলে নতুন ক্রম তৈরি হবে',
  },

  // Orders
  ordemCimaArpejador: { en: 'Up', pt: 'Subindo', es: 'Subiendo', hi: 'ऊपर', bn: 'ওপরে' },
  ordemBaixoArpejador: { en: 'Down', pt: 'Descendo', es: 'Bajando', hi: 'नीचे', bn: 'নিচে' },
  ordemCimaBaixoArpejador: { en: 'Up and Down', pt: 'Subindo e Descendo', es: 'Subiendo y Bajando', hi: 'ऊपर और नीचे', bn: 'ওপরে ও নিচে' },
  ordemAleatoriaArpejador: { en: 'Random', pt: 'Aleatória', es: 'Aleatorio', hi: 'बेतरतीब', bn: 'এলোমেলো' },
  ordemComoTocadasArpejador: { en: 'As Played', pt: 'Como Tocadas', es: 'Como se Tocan', hi: 'जैसे बजाए', bn: 'যেমন বাজানো' },

  // Note figures
  figuraMusicalSeminima: { en: '1/4 note', pt: 'Semínima', es: 'Negra' },
  figuraMusicalColcheia: { en: '1/8 note', pt: 'Colcheia', es: 'Corchea' },
  figuraMusicalSemicolcheia: { en: '1/16 note', pt: 'Semicolcheia', es: 'Semicorchea' },
  figuraMusicalFusa: { en: '1/32 note', pt: 'Fusa', es: 'Fusa' },
  figuraMusicalSemiminimaPontuada: { en: '1/4 dotted', pt: 'Semínima pontuada', es: 'Negra con puntillo' },
  figuraMusicalcolcheiaPontuada: { en: '1/8 dotted', pt: 'Colcheia pontuada', es: 'Corchea con puntillo' },
  figuraMusicalsemicolcheiaPontuada: { en: '1/16 dotted', pt: 'Semicolcheia pontuada', es: 'Semicorchea con puntillo' },
  figuraMusicalfusaPontuada: { en: '1/32 dotted', pt: 'Fusa pontuada', es: 'Fusa con puntillo' },
  figuraMusicaltercinaSemiminima: { en: '1/4 triplet', pt: 'Tercina de semínima', es: 'Tresillo de negra' },
  figuraMusicaltercinaColcheia: { en: '1/8 triplet', pt: 'Tercina de colcheia', es: 'Tresillo de corchea' },
  figuraMusicaltercinaSemicolcheia: { en: '1/16 triplet', pt: 'Tercina de semicolcheia', es: 'Tresillo de semicorchea' },
} satisfies TabelaDeTextos
