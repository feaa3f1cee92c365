import type { TabelaDeTextos } from '../LinhaTexto'

/** Metronome. */
export const metronomo = {
  // Dialog
  titDialogMetronomo: '{labelMetronomo}',
  labelSessaoCompassoDAB: { en: 'Time Signature:', pt: 'Compasso:', es: 'Compás:', hi: 'ताल:', bn: 'তাল:' },
  titListTileTempo: { en: 'Tempo', pt: 'Tempos', es: 'Tiempos', hi: 'मात्राएँ', bn: 'মাত্রা' },
  descListTileTempo: {
    en: 'Beats per bar',
    pt: 'Batidas por compasso',
    es: 'Pulsos por compás',
    hi: 'हर आवर्तन में मात्राएँ',
    bn: 'প্রতি বারে মাত্রা',
  },
  titListTileSubdivisao: { en: 'Subdivision', pt: 'Subdivisão', es: 'Subdivisión', hi: 'उपविभाजन', bn: 'উপবিভাগ' },
  descListTileSubdivisao: {
    en: 'Clicks per beat',
    pt: 'Cliques por tempo',
    es: 'Clics por tiempo',
    hi: 'हर मात्रा पर क्लिक',
    bn: 'প্রতি মাত্রায় ক্লিক',
  },
  titPageEfeitoSonoroDialogMetronomo: {
    en: 'Sound Effect',
    pt: 'Efeito Sonoro',
    es: 'Efecto de Sonido',
    hi: 'साउंड इफ़ेक्ट',
    bn: 'সাউন্ড ইফেক্ট',
  },
  tileVolumeDialogMetronomo: {
    en: 'Metronome Level',
    pt: 'Volume do Metrônomo',
    es: 'Nivel del Metrónomo',
    hi: 'मेट्रोनोम वॉल्यूम',
    bn: 'মেট্রোনোমের ভলিউম',
  },

  // Sound effects
  efeitoMetrBlocoSonoro1: { en: 'WoodBlock 1', pt: 'Bloco Sonoro 1', es: 'Caja China 1' },
  efeitoMetrBlocoSonoro2: { en: 'WoodBlock 2', pt: 'Bloco Sonoro 2', es: 'Caja China 2' },
  efeitoMetrBaqueta: { en: 'Drumstick', pt: 'Baqueta', es: 'Baqueta' },
  efeitoMetrChimbal: { en: 'Hi-hat', pt: 'Chimbal', es: 'Hi-hat' },
  efeitoMetrChocalho: { en: 'Rattle', pt: 'Chocalho', es: 'Sonajero' },
  efeitoMetrClassico: { en: 'Classic', pt: 'Clássico', es: 'Clásico' },
  efeitoMetrDrumkit1: { en: 'Drumkit 1', pt: 'Bateria 1', es: 'Batería 1' },
  efeitoMetrDrumkit2: { en: 'Drumkit 2', pt: 'Bateria 2', es: 'Batería 2' },
  efeitoMetrEletronico: { en: 'Electronic', pt: 'Eletrônico', es: 'Electrónico' },
  efeitoMetrMadeira: { en: 'Wood', pt: 'Madeira', es: 'Madera' },
  efeitoMetrPalmas: { en: 'Clap', pt: 'Palmas', es: 'Palmas' },
  efeitoMetrSino1: { en: 'Bell 1', pt: 'Sino 1', es: 'Campana 1' },
  efeitoMetrSino2: { en: 'Bell 2', pt: 'Sino 2', es: 'Campana 2' },
  efeitoMetrTom: { en: 'Tone', pt: 'Tom', es: 'Tono' },
  efeitoMetrSilencioso: { en: 'Mutted (visual only)', pt: 'Silencioso (apenas visual)', es: 'Silencioso (solo visual)' },
  labelTom: '{efeitoMetrTom}',
} satisfies TabelaDeTextos
