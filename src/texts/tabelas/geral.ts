import type { TabelaDeTextos } from '../LinhaTexto'

/** Texts that several rooms share. */
export const geral = {
  // Read on many screens
  labelGeralCarregando: { en: 'Loading', pt: 'Carregando', es: 'Cargando', hi: 'लोड हो रहा है', bn: 'লোড হচ্ছে' },
  labelConfiguracoes: { en: 'Settings', pt: 'Configurações', es: 'Ajustes', hi: 'सेटिंग्स' },
  labelRestaurar: { en: 'Restore', pt: 'Restaurar', es: 'Restaurar', hi: 'रीसेट करें' },
  btnRestuararTudoDalogAjustes: { en: 'Restore All', pt: 'Restaurar Tudo', es: 'Restaurar Todo', hi: 'सब रीसेट करें', bn: 'সব রিসেট করুন' },
  labelIniciar: { en: 'START', pt: 'INICIAR', es: 'INICIAR', hi: 'शुरू', bn: 'শুরু' },
  labelVolume: { en: 'Volume', pt: 'Volume', es: 'Volumen', hi: 'वॉल्यूम' },
  labelLoops1: { en: 'Loops', hi: 'लूप्स', bn: 'লুপ' },
  labelAcordes: { en: 'Chords', pt: 'Acordes', es: 'Acordes', hi: 'कॉर्ड', bn: 'কর্ড' },
  labelNotas: { en: 'Notes', pt: 'Notas', es: 'Notas', hi: 'सुर', bn: 'নোট' },
  labelEscalaMusical: { en: 'Scale', pt: 'Escala', es: 'Escala', hi: 'स्केल', bn: 'স্কেল' },
  maoEsquerda: { en: 'Left Hand', pt: 'Mão Esquerda', es: 'Mano Izquierda', hi: 'बायाँ हाथ', bn: 'বাঁ হাত' },
  maoDireita: { en: 'Right Hand', pt: 'Mão Direita', es: 'Mano Derecha', hi: 'दायाँ हाथ', bn: 'ডান হাত' },
  msgErroAoAbrirArquivoGenerico: { en: 'Error opening file', pt: 'Erro ao abrir arquivo', es: 'Error al abrir el archivo' },
  msgErroFormatoNaoSuportado: { en: 'Format not supported', pt: 'Formato não suportado', es: 'Formato no compatible' },
  titDialogPreRateAposSalvar: {
    en: 'Saved successfully!',
    pt: 'Salvo com sucesso!',
    es: '¡Guardado con éxito!',
    hi: 'सहेज लिया गया!',
    bn: 'সেভ হয়েছে!',
  },

  // Catalogues, channels, closing card of a video
  msgErroAoFetchBancoFirestore: {
    en: 'Error loading %s from the internet',
    pt: 'Erro ao carregar %s da internet',
    es: 'Error al cargar %s de internet',
  },
  labelRegistros: '{Registers}',
  emBreveNossoCanal: { en: 'Soon our channel on ', pt: 'Em breve nosso canal no ', es: 'Pronto nuestro canal en ' },
  nomeAppAcordeonSplashScreen: {
    en: 'ACCORDION',
    pt: 'SANFONA',
    es: 'ACORDEÓN',
    FLAVOR_HARMONIUM: { en: 'HARMONIUM', pt: 'HARMÔNIO', es: 'ARMONIO', hi: 'हारमोनियम' },
    FLAVOR_PIANO_ZEFRA: 'PIANO',
  },
} satisfies TabelaDeTextos
