import type { TabelaDeTextos } from '../LinhaTexto'

/** Mixer and audio effects. */
export const efeitos = {
  // Mixer and effects
  labelEfeitos: { en: 'Audio Effects', pt: 'Efeitos de Áudio', es: 'Efectos de Audio', hi: 'ऑडियो इफ़ेक्ट', bn: 'অডিও ইফেক্ট' },
  labelVolumes: { en: 'Volumes', pt: 'Volumes', es: 'Volúmenes', hi: 'वॉल्यूम', bn: 'ভলিউম' },
  labelTeclasUsoGeral: { en: 'Keys', pt: 'Teclas', es: 'Teclas', hi: 'कुंजियाँ', bn: 'কী' },
  labelSessaoTeclasDialogTemas: '{labelTeclasUsoGeral}',
  labelInstrumentosSigla: { en: 'INSTR.', pt: 'INSTR.', es: 'INSTR.', hi: 'वाद्य', bn: 'বাদ্য' },
  labelReverb: { en: 'Reverb', pt: 'Reverb', es: 'Reverb', hi: 'रिवर्ब', bn: 'রিভার্ব' },
  labelDelay: { en: 'Echo', pt: 'Eco', es: 'Eco', hi: 'इको', bn: 'ইকো' },
  labelDelayTime: { en: 'Delay Time', pt: 'Tempo do Eco', es: 'Tiempo del Eco', hi: 'इको का समय', bn: 'ইকোর সময়' },
  labelIntensidadeLevel: { en: 'Level', pt: 'Nível', es: 'Nivel', hi: 'स्तर', bn: 'মাত্রা' },
  labelDistortion: { en: 'Distortion', pt: 'Distorção', es: 'Distorsión', hi: 'डिस्टॉर्शन', bn: 'ডিস্টরশন' },
  labelEqualizador: { en: 'Equalizer', pt: 'Equalizador', es: 'Ecualizador', hi: 'इक्वलाइज़र', bn: 'ইকুয়ালাইজার' },
  labelAtivo: { en: 'Active', pt: 'Ativo', es: 'Activo', hi: 'चालू', bn: 'চালু' },
  msgEfeitoInativoAtivePrimeiroDialogMixer: {
    en: 'The %s is not active. Activate it first',
    pt: 'O efeito %s não está ativo. Ative-o primeiro',
    es: 'El efecto %s no está activo. Actívalo primero',
    hi: '%s चालू नहीं है। पहले उसे चालू करें',
    bn: '%s চালু নেই। আগে চালু করুন',
  },
  labelCustom: { en: 'Custom', pt: 'Personalizado', es: 'Personalizado', hi: 'अपना', bn: 'নিজস্ব' },
  btnResetEqDialogMixer: { en: 'Reset', hi: 'रीसेट', bn: 'রিসেট' },
  labelEsq1Letra: { en: 'L', pt: 'E', es: 'I' },
  labelDir1Letra: { en: 'R', pt: 'D', es: 'D' },
  labelBalanco3Letras: { en: 'Pan', pt: 'Pan', es: 'Pan', hi: 'पैन', bn: 'প্যান' },
} satisfies TabelaDeTextos
