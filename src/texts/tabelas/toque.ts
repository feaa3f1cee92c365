import type { TabelaDeTextos } from '../LinhaTexto'

/** Key touch options: hold, one key at a time, regions of a key. */
export const toque = {
  // Dialog
  titDialogPlayModes2: {
    en: 'Play Modes',
    pt: 'Modos de Tocar',
    es: 'Modos de Tocar',
    hi: 'बजाने के मोड',
    FLAVOR_PIANO_ZEFRA: {
      en: 'Key Touch Options',
      pt: 'Opções de Toque',
      es: 'Opciones de Toque',
      hi: 'कुंजी टच विकल्प',
      bn: 'কী টাচের বিকল্প',
    },
  },
  holdModeDialogPlayModes: { en: 'Hold mode', pt: 'Modo Hold', es: 'Modo Hold', hi: 'होल्ड मोड' },
  holdModeDialogPlayModesHelp: {
    en: 'Tap the key and it will automatically stay pressed (if Chord mode is active, all keys in the chord will stay pressed)',
    pt: 'Toque na tecla e ela ficará pressionada automaticamente (se o modo Acordes estiver ativo, todas as teclas do acorde ficarão pressionadas)',
    es: 'Toca la tecla y quedará presionada automáticamente (si el modo Acordes está activo, todas las teclas del acorde quedarán presionadas)',
    hi: 'कुंजी पर टैप करें और वह अपने आप दबी रहेगी (कॉर्ड मोड चालू हो तो कॉर्ड की सभी कुंजियाँ दबी रहेंगी)',
  },
  modoMonofonicoModeDialogPlayModes: {
    en: '1-key only mode   \n(monophonic)',
    pt: 'Modo só 1 tecla   \n(monofônico)',
    es: 'Modo de solo 1 tecla   \n(monofónico)',
    hi: 'सिर्फ़ 1 कुंजी मोड   \n(मोनोफ़ोनिक)',
  },
  labelDesligadoCompact: { en: 'Off', pt: 'Desligado', es: 'Apagado', hi: 'बंद', bn: 'বন্ধ' },
  modoMonofonicoModeDialogPlayModesStopFade: { en: 'STOPPING\nFADE', pt: 'PARANDO\nFADE', es: 'CORTANDO\nFADE', hi: 'फ़ेड\nरोककर' },
  modoMonofonicoModeDialogPlayModesPermitirFade: { en: 'ALLOWING\nFADE', pt: 'PERMITINDO\nFADE', es: 'DEJANDO\nFADE', hi: 'फ़ेड\nहोने दें' },
  modoMonofonicoModeDialogPlayModesHelp: {
    en: 'Only 1 key can be pressed at a time (usually used with "{holdModeDialogPlayModes}" activated, for comfort when playing melodies)',
    pt: 'Apenas 1 tecla pode ser pressionada por vez. Em "{modoMonofonicoModeDialogPlayModesStopFade|umaLinha}" o som anterior para na hora; em "{modoMonofonicoModeDialogPlayModesPermitirFade|umaLinha}" ele some aos poucos (normalmente usado com "{holdModeDialogPlayModes}" ativado, para tocar melodias com mais conforto)',
    es: 'Solo se puede presionar 1 tecla a la vez (normalmente se usa con "{holdModeDialogPlayModes}" activado, para tocar melodías con más comodidad)',
    hi: 'एक बार में केवल 1 कुंजी दबाई जा सकती है (धुन आराम से बजाने के लिए इसे अक्सर "{holdModeDialogPlayModes}" के साथ इस्तेमाल किया जाता है)',
  },
  modoRegioesNotasSessaoDialogPlayModes: {
    en: 'Regions with Notes mode',
    pt: 'Modo Regiões com Notas',
    es: 'Modo Regiones con Notas',
    hi: 'सुरों के हिस्से वाला मोड',
  },
  labelDuetos: { en: 'Dyads', pt: 'Duetos', es: 'Intervalos', hi: 'दो सुर' },
  modoRegioesNotasSessaoDialogPlayModesDuetosHelp: {
    en: 'Select two-note intervals so that part of the key is used to play them',
    pt: 'Selecione intervalos de duas notas para que parte da tecla seja usada para tocá-los',
    es: 'Selecciona intervalos de dos notas para que parte de la tecla se use para tocarlos',
    hi: 'दो सुरों के अंतराल चुनें ताकि कुंजी का एक हिस्सा उन्हें बजाने के काम आए',
  },
  btnAddTonicaOitavaAcimaModoAcordes: { en: '+ ROOT\nOCTAVE', pt: '+ TÔNICA\nOITAVA', es: '+ TÓNICA\nOCTAVA', hi: '+ मूल सुर\nसप्तक' },
  modoRegioesNotasSessaoDialogPlayModesAcordesHelp: {
    en: 'Select chords so that part of the key is used to play them. The "{btnAddTonicaOitavaAcimaModoAcordes|umaLinha}" option will repeat the root of the chord one octave higher for all chords',
    pt: 'Selecione acordes para que parte da tecla seja usada para tocá-los. A opção "{btnAddTonicaOitavaAcimaModoAcordes|umaLinha}" repete a tônica uma oitava acima em todos os acordes',
    es: 'Selecciona acordes para que parte de la tecla se use para tocarlos. La opción "{btnAddTonicaOitavaAcimaModoAcordes|umaLinha}" repite la tónica una octava más arriba en todos los acordes',
    hi: 'कॉर्ड चुनें ताकि कुंजी का एक हिस्सा उन्हें बजाने के काम आए। "{btnAddTonicaOitavaAcimaModoAcordes|umaLinha}" विकल्प हर कॉर्ड का मूल सुर एक सप्तक ऊपर दोहराता है',
  },
  btnPlayModeLabelHoldAtivo: { en: 'HOLD', pt: 'HOLD', es: 'HOLD', hi: 'होल्ड' },
  btnPlayModeLabelMonofonicoAtivo: { en: 'ONE - T', pt: 'UMA - T', es: 'UNA - T', hi: 'एक - T' },

  // Chords and intervals of a key region, long and compact
  tipoAcordeSingleNota: { en: 'Note', pt: 'Nota', es: 'Nota' },
  tipoAcordeSetimaUI: { en: 'Major 7th', pt: 'Sétima Maior', es: 'Séptima Mayor' },
  tipoAcordeSetimaUICompact: { en: '7th', pt: '7ª', es: '7ª' },
  tipoAcordeSetimaMenorUI: { en: 'Minor 7th', pt: 'Sétima Menor', es: 'Séptima Menor' },
  tipoAcordeSetimaMenorUICompact: { en: 'min 7th', pt: '7ª men', es: '7ª men' },
  tipoAcordeSuspended2: { en: 'Suspended 2nd', pt: 'Segunda Suspensa', es: 'Segunda Suspendida' },
  tipoAcordeSuspended2Compact: { en: 'Sus2', pt: 'Sus2', es: 'Sus2' },
  tipoAcordeSuspended4: { en: 'Suspended 4th', pt: 'Quarta Suspensa', es: 'Cuarta Suspendida' },
  tipoAcordeSuspended4Compact: { en: 'Sus4', pt: 'Sus4', es: 'Sus4' },
  tipoAcordeDiminished: { en: 'Diminished', pt: 'Diminuto', es: 'Disminuido' },
  tipoAcordeDiminishedCompact: { en: 'Dim', pt: 'Dim', es: 'Dim' },
  tipoAcordeAugmented: { en: 'Augmented', pt: 'Aumentado', es: 'Aumentado' },
  tipoAcordeAugmentedCompact: { en: 'Aug', pt: 'Aum', es: 'Aum' },
  tipoAcordeMenorSetimaMenor: { en: 'Min 7m', pt: 'Men 7m', es: 'Men 7m' },
  tipoIntervaloTercaModoDueto: { en: 'Third', pt: 'Terça', es: 'Tercera' },
  tipoIntervaloQuintaModoDueto: { en: 'Fifth', pt: 'Quinta', es: 'Quinta' },
  tipoIntervaloSextaModoDueto: { en: 'Sixth', pt: 'Sexta', es: 'Sexta' },
} satisfies TabelaDeTextos
