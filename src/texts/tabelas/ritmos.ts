import type { TabelaDeTextos } from '../LinhaTexto'

/** Rhythm loops. */
export const ritmos = {
  // Loop browser and rhythm controls
  titDialogLoops: {
    en: 'Rhythm Loops',
    pt: 'Loops de Ritmos',
    es: 'Loops de Ritmos',
    hi: 'ताल लूप्स',
    bn: 'রিদম লুপ',
    FLAVOR_PIANO_ZEFRA: { en: 'Rhythms', pt: 'Ritmos', es: 'Ritmos', hi: 'ताल', bn: 'রিদম' },
  },
  labelInstrumentosRecomendadosRitmoAtual: {
    en: 'RECOMMENDED INSTRUMENTS FOR THE CURRENT RHYTHM',
    pt: 'INSTRUMENTOS RECOMENDADOS PARA O RITMO ATUAL',
    es: 'INSTRUMENTOS RECOMENDADOS PARA EL RITMO ACTUAL',
    hi: 'मौजूदा ताल के लिए सुझाए गए वाद्य',
    bn: 'এই রিদমের জন্য প্রস্তাবিত বাদ্যযন্ত্র',
  },
  labelNumTemposTileEstiloDAB: { en: 'beats', pt: 'tempos', es: 'tiempos', hi: 'मात्राएँ', bn: 'মাত্রা' },
  labelRitmos: { en: 'Rhythms', pt: 'Ritmos', es: 'Ritmos', hi: 'ताल', bn: 'রিদম' },
  btnStartStopLoop1: { en: 'START\nSTOP', hi: 'शुरू\nबंद', bn: 'শুরু\nবন্ধ' },
  labelViradaFill: { en: 'Fill', pt: 'Virada', es: 'Fill', hi: 'फ़िल', bn: 'ফিল' },

  // More rhythm options
  titDialogMaisOpcoesRitmos: {
    en: 'More Rhythm Options',
    pt: 'Mais Opções de Ritmos',
    es: 'Más Opciones de Ritmos',
    hi: 'ताल के और विकल्प',
    bn: 'রিদমের আরও অপশন',
  },
  titOpcaoCarregarBPMOriginalLoop: {
    en: 'Apply the rhythm’s original BPM whenever it’s loaded',
    pt: 'Aplicar o BPM original do ritmo sempre que ele for carregado',
    es: 'Aplicar el BPM original del ritmo cada vez que se cargue',
    hi: 'ताल लोड होने पर हर बार उसका मूल BPM लगाएँ',
    bn: 'রিদম লোড হলেই তার মূল BPM প্রয়োগ করুন',
  },
  titBtnIniciarMetronomoAuto: {
    en: 'Start Metronome with Rhythm',
    pt: 'Iniciar Metrônomo junto com o Ritmo',
    es: 'Iniciar Metrónomo con el Ritmo',
    hi: 'ताल के साथ मेट्रोनोम शुरू करें',
    bn: 'রিদমের সঙ্গে মেট্রোনোম শুরু করুন',
  },
  titBtnViradaAutomaticaACadaXCompassos: {
    en: 'Automatic Fill every X Bars:',
    pt: 'Virada Automática a cada X Compassos:',
    es: 'Fill Automático cada X Compases:',
    hi: 'हर X आवर्तन पर अपने आप फ़िल:',
    bn: 'প্রতি X বারে স্বয়ংক্রিয় ফিল:',
  },
  labelDesligadoUltraCompact: { en: 'Off', pt: 'Desl', es: 'Apag', hi: 'बंद', bn: 'বন্ধ' },
} satisfies TabelaDeTextos
