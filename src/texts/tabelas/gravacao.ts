import type { TabelaDeTextos } from '../LinhaTexto'

/** Recordings and their playback. */
export const gravacao = {
  // Playback bar
  txtPausadoDialogCronometroReproducao: { en: 'PAUSED', pt: 'PAUSADO', es: 'EN PAUSA' },
  titDialogPreRateAposMusicaBG: {
    en: 'Practice with background music whenever you want! 🎵',
    pt: 'Pratique com música de fundo sempre que quiser! 🎵',
    es: '¡Practica con música de fondo cuando quieras! 🎵',
    hi: 'जब चाहें बैकग्राउंड संगीत के साथ अभ्यास करें! 🎵',
  },

  // Opening and saving recordings
  abrirMusicas: { en: 'Open Music', pt: 'Abrir Música', es: 'Abrir Música', hi: 'संगीत खोलें', bn: 'গান খুলুন' },
  titDialogAbrirGravacao: { en: 'My Recordings', pt: 'Minhas Gravações', es: 'Mis Grabaciones', hi: 'मेरी रिकॉर्डिंग', bn: 'আমার রেকর্ডিং' },
  btnAbrirAudioArmazenamento2: {
    en: 'Open MIDI or Audio',
    pt: 'Abrir MIDI ou Áudio',
    es: 'Abrir MIDI o Audio',
    hi: 'MIDI या ऑडियो खोलें',
    bn: 'MIDI বা অডিও খুলুন',
  },
  titDialogSalvarGravacao: {
    en: 'Save Recording',
    pt: 'Salvar Gravação',
    es: 'Guardar Grabación',
    hi: 'रिकॉर्डिंग सहेजें',
    bn: 'রেকর্ডিং সেভ করুন',
  },
  msgToastGravacaoFoiSalva: {
    en: 'Recording has been saved',
    pt: 'A gravação foi salva',
    es: 'La grabación se guardó',
    hi: 'रिकॉर्डिंग सहेज ली गई',
    bn: 'রেকর্ডিং সেভ হয়েছে',
  },
  titDialogPreRateAposSalvarGrav: {
    en: "Wow! You've recorded %s times!",
    pt: 'Uau! Você já gravou %s vezes!',
    es: '¡Guau! ¡Ya grabaste %s veces!',
    hi: 'वाह! आप %s बार रिकॉर्ड कर चुके हैं!',
  },

  // Exported video
  labelPorAnimAberturaExpVideo: { en: 'By:', pt: 'Por:', es: 'Por:' },
  labelDownloadForFreeLogoApp: { en: 'DOWNLOAD FOR FREE', pt: 'BAIXE GRÁTIS', es: 'DESCARGA GRATIS' },
} satisfies TabelaDeTextos
