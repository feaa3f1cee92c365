import type { TabelaDeTextos } from '../LinhaTexto'

/** Note names on the keys. */
export const notas = {
  btnExibirNotasPainelAjustes: { en: 'Show Notes', pt: 'Exibir Notas', es: 'Mostrar Notas', hi: 'सुर दिखाएँ' },
  labelNotacaoDialogAjustes: { en: 'Notation', pt: 'Notação', es: 'Notación', hi: 'सुर लेखन', bn: 'স্বরলিপি' },
  labelAparencia: { en: 'Appearance', pt: 'Aparência', es: 'Apariencia', hi: 'रूप', bn: 'চেহারা' },
  labelExibirOitavasNovo: { en: 'Show octaves', pt: 'Exibir oitavas', es: 'Mostrar octavas', hi: 'सप्तक दिखाएँ' },
  tileNotasApenasInicioOitava: {
    en: 'Only first note of the octave',
    pt: 'Só a primeira nota da oitava',
    es: 'Solo la primera nota de la octava',
    hi: 'सप्तक का केवल पहला सुर',
  },
  exibirBaloesConfig: {
    en: 'Show balloons with pressed notes',
    pt: 'Exibir balões com as notas pressionadas',
    es: 'Mostrar globos con las notas presionadas',
    hi: 'दबाए सुरों के गुब्बारे दिखाएँ',
  },
  tileTamanhoDasNotas: { en: 'Text size', pt: 'Tamanho do texto', es: 'Tamaño del texto', hi: 'अक्षरों का आकार' },
  tileExibirNotasTeclasPretas: {
    en: 'Show notes on the black keys',
    pt: 'Exibir notas nas teclas pretas',
    es: 'Mostrar notas en las teclas negras',
    hi: 'काली कुंजियों पर भी सुर दिखाएँ',
    bn: 'কালো কীতেও নোট দেখান',
  },
  rotacionarNotasManualmente: { en: 'Rotate notes', pt: 'Rotacionar notas', es: 'Rotar notas', hi: 'सुर घुमाएँ', bn: 'নোট ঘোরান' },
  rotacionarNotasManualmenteTip: {
    en: 'Useful to view the notes more comfortably when you rotate your phone, or when recording a video for social media. If you want them to rotate automatically using the gyroscope, tap AUTO',
    pt: 'Útil para ver as notas com mais conforto ao girar o celular ou ao gravar um vídeo para as redes sociais. Se quiser que elas girem automaticamente pelo giroscópio, toque em AUTO',
    es: 'Útil para ver las notas con más comodidad al girar el celular o al grabar un video para las redes sociales. Si quieres que giren automáticamente con el giroscopio, toca AUTO',
    hi: 'फ़ोन घुमाने पर या सोशल मीडिया के लिए वीडियो बनाते समय सुर आराम से पढ़ने के लिए। जायरोस्कोप से अपने आप घुमाने के लिए ऑटो पर टैप करें',
    bn: 'ফোন ঘোরালে বা সোশ্যাল মিডিয়ার জন্য ভিডিও করার সময় নোট আরামে পড়তে কাজে লাগে। জাইরোস্কোপ দিয়ে নিজে থেকে ঘোরাতে অটো ট্যাপ করুন',
  },
} satisfies TabelaDeTextos
