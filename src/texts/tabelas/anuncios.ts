import type { TabelaDeTextos } from '../LinhaTexto'

/** Promotion. */
export const anuncios = {
  // Loading
  labelCarregandoAnuncio: { en: 'Loading Ad', pt: 'Carregando Anúncio', es: 'Cargando Anuncio' },
  msgTimoutDialogCarregandoAnuncio: {
    en: 'The ad could not be loaded, please try again in a moment',
    pt: 'O anúncio não pôde ser carregado, tente novamente em instantes',
    es: 'No se pudo cargar el anuncio, inténtalo de nuevo en un momento',
  },

  // Own full-screen promotion
  btnTemporizarRewardInXSegundos: { en: 'Reward in %s seconds', pt: 'Recompensa em %s segundos', es: 'Recompensa en %s segundos' },
  btnTemporizarRewardGranted: { en: 'Reward granted', pt: 'Recompensa concedida', es: 'Recompensa obtenida' },
  titDialogFecharAdInterno: {
    en: 'Close Ad?',
    pt: 'Fechar Anúncio?',
    es: '¿Cerrar Anuncio?',
    hi: 'विज्ञापन बंद करें?',
    bn: 'বিজ্ঞাপন বন্ধ করবেন?',
  },
  msgDialogFecharAdInterno: {
    en: 'You will lose your reward',
    pt: 'Você perderá sua recompensa',
    es: 'Perderás tu recompensa',
    hi: 'आपका इनाम चला जाएगा',
    bn: 'আপনি পুরস্কার হারাবেন',
  },
  labelFechar: { en: 'Close', pt: 'Fechar', es: 'Cerrar', hi: 'बंद करें', bn: 'বন্ধ করুন' },
  labelContinuarResumir: { en: 'Resume', pt: 'Continuar', es: 'Continuar', hi: 'जारी रखें', bn: 'চালিয়ে যান' },
  junteSeAComunidadeNoDiscord: {
    en: 'Join our community on Discord!',
    pt: 'Junte-se à nossa comunidade no Discord!',
    es: '¡Únete a nuestra comunidad en Discord!',
    hi: 'Discord पर हमारी कम्युनिटी से जुड़ें!',
    bn: 'Discord-এ আমাদের কমিউনিটিতে যোগ দিন!',
  },
  labelEntrarNaComunidade: {
    en: 'Join the Community',
    pt: 'Entrar na Comunidade',
    es: 'Entrar a la Comunidad',
    hi: 'कम्युनिटी से जुड़ें',
    bn: 'কমিউনিটিতে যোগ দিন',
  },
  labelInstalar: { en: 'Install', pt: 'Instalar', es: 'Instalar', hi: 'इंस्टॉल', bn: 'ইনস্টল' },

  // Own banners
  descAnuncioBannerAdaptiveInternoHarmonium: {
    en: 'The Most Realistic Harmonium!',
    pt: 'O Harmônio Mais Realista!',
    es: '¡El Armonio Más Realista!',
    hi: 'सबसे असली हारमोनियम!',
    bn: 'সবচেয়ে বাস্তব হারমোনিয়াম!',
  },
} satisfies TabelaDeTextos
