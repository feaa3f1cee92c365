import type { TabelaDeTextos } from '../LinhaTexto'

/** Automatic basses of the accordion editions. */
export const baixosAutomaticos = {
  // Titles and styles
  titDialogAutoBass: { en: 'Automatic Basses', pt: 'Baixos Automáticos', es: 'Bajos Automáticos' },
  baixosAutomaticos: '{titDialogAutoBass}',
  btnModo1ToqueSmartbass: { en: 'Mode 1 Touch Bass', pt: 'Modo Baixo de 1 Toque', es: 'Modo Bajo de 1 Toque' },
  descricaoDialogAutoBass: {
    en: 'Just hold down a bass and the style (rhythm) will be played on that chord.',
    pt: 'Basta segurar um baixo e o estilo (ritmo) será tocado naquele acorde.',
    es: 'Solo mantén presionado un bajo y el estilo (ritmo) sonará en ese acorde.',
  },
  btnCriarSeqAutoDialogAutoBass: {
    en: 'Automatic Chord Sequence',
    pt: 'Sequência Automática de Acordes',
    es: 'Secuencia Automática de Acordes',
  },
  titPageEstilosDialogAutoBass: { en: 'My Styles', pt: 'Meus Estilos', es: 'Mis Estilos' },
  msgToastBaixeOEstiloAntesPreview: {
    en: 'Please tap on the style to download it',
    pt: 'Toque no estilo para baixá-lo',
    es: 'Toca el estilo para descargarlo',
  },
  labelEstilo: { en: 'Style', pt: 'Estilo', es: 'Estilo' },

  // Building a chord sequence
  titPageCriarSeqAutoDialogAutoBass: { en: 'Create Sequence', pt: 'Criar Sequência', es: 'Crear Secuencia' },
  btnAcordeMaiorDialogAutoBass: '{escalaMaiorNatual}',
  btnAcordeMenorDialogAutoBass: { en: 'minor', pt: 'menor', es: 'menor' },
  btnAcordeSetimaDialogAutoBass: '7',
  btnAcordeSetimaDiminutaDialogAutoBass: '7 dim',
  labelSequenciaMontadaDialogAutoBass: {
    en: 'Sequence editing. Tap to adjust reps',
    pt: 'Edição da sequência. Toque para ajustar as repetições',
    es: 'Edición de la secuencia. Toca para ajustar las repeticiones',
  },
  labelTipAddAcordeDialogAutoBass: {
    en: 'Add chords by tapping the buttons',
    pt: 'Adicione acordes tocando nos botões',
    es: 'Agrega acordes tocando los botones',
  },
  btnPararGeralDialog: { en: 'STOP', pt: 'PARAR', es: 'PARAR', hi: 'रोकें', bn: 'থামান' },
  btnIniciarSeqAutoBassPreparar: { en: 'PREPARE...', pt: 'PREPARE...', es: 'PREPÁRATE...' },
  avisoAdicionePeloMenosUmAcordeComecarDialogAutoBass: {
    en: 'Add at least one chord to start',
    pt: 'Adicione pelo menos um acorde para começar',
    es: 'Agrega al menos un acorde para empezar',
  },
  avisoAdicionePeloMenosUmAcordeSalvarDialogAutoBass: {
    en: 'Add at least one chord to your sequence in order to save',
    pt: 'Adicione pelo menos um acorde à sua sequência para poder salvar',
    es: 'Agrega al menos un acorde a tu secuencia para poder guardar',
  },

  // One chord of the sequence
  labelRepeticoesAcordeDialogAutoBass: { en: 'Repetitions: ', pt: 'Repetições:', es: 'Repeticiones:' },
  toastAjudaRepeticoesDialogAutoBass: {
    en: 'The number of repetitions indicates how many bars ("how many times") the chord will be played. The value of ½x, for example, indicates that the chord will only play half a bar',
    pt: 'O número de repetições indica quantos compassos ("quantas vezes") o acorde será tocado. O valor ½x, por exemplo, indica que o acorde tocará apenas meio compasso',
    es: 'El número de repeticiones indica cuántos compases ("cuántas veces") sonará el acorde. El valor ½x, por ejemplo, indica que el acorde sonará solo medio compás',
  },

  // Saving and opening sequences
  titDialogSalvarSequencia: { en: 'Save Sequence', pt: 'Salvar Sequência', es: 'Guardar Secuencia' },
  msgToastSequenciaAcordesFoiSalvo: { en: 'Sequence has been saved', pt: 'A sequência foi salva', es: 'La secuencia se guardó' },
  titDialogPreRateAposSalvarSeq: {
    en: 'Wow! You saved %s sequences!',
    pt: 'Uau! Você salvou %s sequências!',
    es: '¡Guau! ¡Guardaste %s secuencias!',
  },
  titDialogAbrirSeq: { en: 'Open Sequence', pt: 'Abrir Sequência', es: 'Abrir Secuencia' },
  tipLabelDialogAbrirSequenciasVazia: {
    en: 'No sequences saved yet',
    pt: 'Nenhuma sequência salva ainda',
    es: 'Aún no hay secuencias guardadas',
  },

  // The kind of a style in a download
  labelEstiloAutoBass: { en: 'AutoBass Style', pt: 'Estilo de AutoBass', es: 'Estilo de AutoBass' },
  labelCatEstiloAutoBass: '{labelEstilo}',
} satisfies TabelaDeTextos
