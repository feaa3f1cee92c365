import type { TabelaDeTextos } from '../LinhaTexto'

/** Fetching packs and missing items. */
export const downloads = {
  // Items that a recording or a song needs
  titDialogBaixandoItensNecessarios: {
    en: 'Downloading required items',
    pt: 'Baixando itens necessários',
    es: 'Descargando elementos necesarios',
    hi: 'ज़रूरी चीज़ें डाउनलोड हो रही हैं',
    bn: 'প্রয়োজনীয় জিনিস ডাউনলোড হচ্ছে',
  },
  mstNaoFoiPossivelBaixarTodosItensGravacao: {
    en: 'Unable to download all required items. Check your internet connection',
    pt: 'Não foi possível baixar todos os itens necessários. Verifique sua conexão com a internet',
    es: 'No fue posible descargar todos los elementos necesarios. Revisa tu conexión a internet',
  },

  // Downloading
  labelTentarNovamente: { en: 'Try again', pt: 'Tentar novamente', es: 'Reintentar', hi: 'फिर कोशिश करें', bn: 'আবার চেষ্টা করুন' },
  ocorreuErroAoBaixarItens: {
    en: 'An error occurred while downloading items',
    pt: 'Ocorreu um erro ao baixar os itens',
    es: 'Ocurrió un error al descargar los elementos',
    hi: 'डाउनलोड करते समय गड़बड़ी हुई',
    bn: 'ডাউনলোড করার সময় সমস্যা হয়েছে',
  },
  downloadCancelado: {
    en: 'Download cancelled',
    pt: 'Download cancelado',
    es: 'Descarga cancelada',
    hi: 'डाउनलोड रद्द हुआ',
    bn: 'ডাউনলোড বাতিল হয়েছে',
  },
  msgAlgunsDownloadsPodemTerFalhado: {
    en: 'Some downloads may have failed',
    pt: 'Alguns downloads podem ter falhado',
    es: 'Es posible que algunas descargas hayan fallado',
    hi: 'हो सकता है कुछ डाउनलोड पूरे न हुए हों',
    bn: 'কিছু ডাউনলোড ব্যর্থ হয়ে থাকতে পারে',
  },
} satisfies TabelaDeTextos
