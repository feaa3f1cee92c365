import type { TabelaDeTextos } from '../LinhaTexto'

/** How each edition presents itself. */
export const edicoes = {
  nomeAppPianoAc: { en: 'Piano Accordion', pt: 'Sanfona de Teclas', es: 'Acordeón de Teclas' },
  nomeAppChromaticAc: { en: 'Chromatic Accordion', pt: 'Sanfona Cromática', es: 'Acordeón Cromático' },
  nomeAppDBA: { en: 'Melodeon', pt: 'Sanfona Diatônica', es: 'Acordeón Diatónico' },
  nomeAppHarmonium: 'Harmonium',
  labelDescBannerPCLayoutNormalPianoAc: {
    en: 'Download the Most Realistic Accordion app',
    pt: 'Baixe a Sanfona Mais Realista',
    es: 'Descarga el Acordeón Más Realista',
    hi: 'सबसे असली अकॉर्डियन ऐप डाउनलोड करें',
    bn: 'সবচেয়ে বাস্তব অ্যাকর্ডিয়ন অ্যাপ ডাউনলোড করুন',
  },
  labelDescBannerPCLayoutNormalChromaticAc: {
    en: 'Download the best Chromatic Accordion app',
    pt: 'Baixe o melhor app de Sanfona Cromática',
    es: 'Descarga la mejor app de Acordeón Cromático',
    hi: 'सबसे अच्छा क्रोमैटिक अकॉर्डियन ऐप डाउनलोड करें',
    bn: 'সেরা ক্রোমাটিক অ্যাকর্ডিয়ন অ্যাপ ডাউনলোড করুন',
  },
  labelDescBannerPCLayoutNormalDBA: {
    en: 'Download the best Melodeon app',
    pt: 'Baixe o melhor app de Sanfona Diatônica',
    es: 'Descarga la mejor app de Acordeón Diatónico',
    hi: 'सबसे अच्छा मेलोडियन ऐप डाउनलोड करें',
    bn: 'সেরা মেলোডিয়ন অ্যাপ ডাউনলোড করুন',
  },
  labelDescBannerPCLayoutNormalHarmonium: {
    en: 'Download the best Harmonium app',
    pt: 'Baixe o melhor app de Harmônio',
    es: 'Descarga la mejor app de Armonio',
    hi: 'सबसे अच्छा हारमोनियम ऐप डाउनलोड करें',
    bn: 'সেরা হারমোনিয়াম অ্যাপ ডাউনলোড করুন',
  },
  labelDescBannerPCLayoutNormalPianoZefra: {
    en: 'Download the best Piano app',
    pt: 'Baixe o melhor app de Piano',
    es: 'Descarga la mejor app de Piano',
    hi: 'सबसे अच्छा पियानो ऐप डाउनलोड करें',
    bn: 'সেরা পিয়ানো অ্যাপ ডাউনলোড করুন',
  },
  descAnuncioInternoFullscreenPianoAc: {
    en: 'Download your new pocket Accordion!',
    pt: 'Baixe sua nova Sanfona de bolso!',
    es: '¡Descarga tu nuevo Acordeón de bolsillo!',
    hi: 'अपना नया पॉकेट अकॉर्डियन डाउनलोड करें!',
    bn: 'আপনার নতুন পকেট অ্যাকর্ডিয়ন ডাউনলোড করুন!',
  },
  descAnuncioInternoFullscreenChromatic: {
    en: 'Download your new Chromatic accordion!',
    pt: 'Baixe sua nova Sanfona Cromática!',
    es: '¡Descarga tu nuevo Acordeón Cromático!',
    hi: 'अपना नया क्रोमैटिक अकॉर्डियन डाउनलोड करें!',
    bn: 'আপনার নতুন ক্রোমাটিক অ্যাকর্ডিয়ন ডাউনলোড করুন!',
  },
  descAnuncioInternoFullscreenDBA: {
    en: 'Enjoy your new accordion!',
    pt: 'Curta sua nova sanfona!',
    es: '¡Disfruta tu nuevo acordeón!',
    hi: 'अपने नए अकॉर्डियन का आनंद लें!',
    bn: 'আপনার নতুন অ্যাকর্ডিয়ন উপভোগ করুন!',
  },
  descAnuncioInternoFullscreenHarmonium: {
    en: 'Enjoy your new Harmonium!',
    pt: 'Curta seu novo Harmônio!',
    es: '¡Disfruta tu nuevo Armonio!',
    hi: 'अपने नए हारमोनियम का आनंद लें!',
    bn: 'আপনার নতুন হারমোনিয়াম উপভোগ করুন!',
  },
  descAnuncioInternoFullscreenPianoZefra: {
    en: 'Download your new pocket Piano!',
    pt: 'Baixe seu novo Piano de bolso!',
    es: '¡Descarga tu nuevo Piano de bolsillo!',
    hi: 'अपना नया पॉकेट पियानो डाउनलोड करें!',
    bn: 'আপনার নতুন পকেট পিয়ানো ডাউনলোড করুন!',
  },
} satisfies TabelaDeTextos
