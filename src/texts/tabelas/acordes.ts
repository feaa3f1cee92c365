import type { TabelaDeTextos } from '../LinhaTexto'

/** Chord keyboard. */
export const acordes = {
  // Chord keyboard
  titEdicaoAcordesModoAcordes: { en: 'Chord Editing', pt: 'Edição de Acordes', es: 'Edición de Acordes', hi: 'कॉर्ड एडिट', bn: 'কর্ড এডিট' },
  escolhaOAcorde: { en: 'CHOOSE THE CHORD', pt: 'ESCOLHA O ACORDE', es: 'ELIGE EL ACORDE', hi: 'कॉर्ड चुनें', bn: 'কর্ড বেছে নিন' },
  labelFinalizar: { en: 'FINISH', pt: 'FINALIZAR', es: 'FINALIZAR', hi: 'पूरा करें', bn: 'শেষ করুন' },
  acordesAoArrastar: { en: 'CHORDS\nON DRAG', pt: 'ACORDE AO\nARRASTAR', es: 'ACORDE AL\nARRASTRAR', hi: 'खींचने\nपर कॉर्ड', bn: 'টানলে\nকর্ড' },
  agudosParaGravesModoAcordes: { en: 'HIGH /\nLOW', pt: 'AGUDOS /\nGRAVES', es: 'AGUDOS /\nGRAVES', hi: 'ऊँचे /\nनीचे', bn: 'উঁচু /\nনিচু' },
  gravesParaAgudosModoAcordes: { en: 'LOW /\nHIGH', pt: 'GRAVES /\nAGUDOS', es: 'GRAVES /\nAGUDOS', hi: 'नीचे /\nऊँचे', bn: 'নিচু /\nউঁচু' },
  labelVelocidadeAbreviado: { en: 'Speed', pt: 'Veloc.', es: 'Veloc.', hi: 'गति', bn: 'গতি' },
  msgENecessarioManterAoMenos1Acorde: {
    en: 'At least 1 chord must be kept',
    pt: 'É preciso manter pelo menos 1 acorde',
    es: 'Se debe mantener al menos 1 acorde',
    hi: 'कम से कम 1 कॉर्ड रखना ज़रूरी है',
  },
  titDialogSalvarAcordesModoAcordesPiano: {
    en: 'Save Chords',
    pt: 'Salvar Acordes',
    es: 'Guardar Acordes',
    hi: 'कॉर्ड सहेजें',
    bn: 'কর্ড সেভ করুন',
  },
  titDialogPreRateAposSalvarAcordesModoAcordesPiano: {
    en: 'Wow! You saved %s chords!',
    pt: 'Uau! Você salvou %s acordes!',
    es: '¡Guau! ¡Guardaste %s acordes!',
    hi: 'वाह! आपने %s कॉर्ड सहेजे!',
  },
  titDialogAbrirSeqAcordesModoAcordes: { en: 'My Chords', pt: 'Meus Acordes', es: 'Mis Acordes', hi: 'मेरे कॉर्ड', bn: 'আমার কর্ড' },
  tipLabelDialogAbrirAcordesModoAcordesPianVazia: {
    en: 'No chords saved yet',
    pt: 'Nenhum acorde salvo ainda',
    es: 'Aún no hay acordes guardados',
  },
  tip1_1ModoAcordes: { en: 'Finalize the edit here', pt: 'Finalize a edição aqui', es: 'Finaliza la edición aquí', hi: 'एडिट यहाँ पूरा करें' },
  tip1_2ModoAcordes: {
    en: 'Change the Chords by tapping here',
    pt: 'Mude os Acordes tocando aqui',
    es: 'Cambia los Acordes tocando aquí',
    hi: 'कॉर्ड बदलने के लिए यहाँ टैप करें',
  },
  tip2ModoAcordes: {
    en: 'Save and Load your Chords. You can create a chord list for each song, for example',
    pt: 'Salve e Carregue seus Acordes. Você pode criar uma lista de acordes para cada música, por exemplo',
    es: 'Guarda y Carga tus Acordes. Puedes crear una lista de acordes para cada canción, por ejemplo',
    hi: 'अपने कॉर्ड सहेजें और लोड करें। जैसे, आप हर गाने के लिए कॉर्ड की अलग सूची बना सकते हैं',
  },
  tip3ModoAcordes: {
    en: 'Adjust the speed at which the Chord notes will be played',
    pt: 'Ajuste a velocidade em que as notas do Acorde serão tocadas',
    es: 'Ajusta la velocidad a la que sonarán las notas del Acorde',
    hi: 'कॉर्ड के सुर कितनी तेज़ी से बजें, यह यहाँ तय करें',
  },
  tip4ModoAcordes: {
    en: 'Choose the direction in which the Chord notes will be played: Low to High, or High to Low (slow down speed to notice the difference)',
    pt: 'Escolha a direção em que as notas do Acorde serão tocadas: Graves para Agudos ou Agudos para Graves (diminua a velocidade para notar a diferença)',
    es: 'Elige la dirección en que sonarán las notas del Acorde: de Graves a Agudos o de Agudos a Graves (baja la velocidad para notar la diferencia)',
    hi: 'कॉर्ड के सुर किस दिशा में बजें, चुनें: नीचे से ऊपर या ऊपर से नीचे (फ़र्क सुनने के लिए गति कम करें)',
  },
  tip5ModoAcordes: {
    en: 'When dragging your finger across the keys, choose whether to play the full chord again, or just a single note',
    pt: 'Ao arrastar o dedo pelas teclas, escolha entre tocar o acorde completo novamente ou apenas uma nota',
    es: 'Al arrastrar el dedo por las teclas, elige entre tocar el acorde completo otra vez o solo una nota',
    hi: 'कुंजियों पर उंगली खींचते समय, चुनें कि पूरा कॉर्ड फिर से बजे या केवल एक सुर',
    bn: 'কীর ওপর আঙুল টানার সময় পুরো কর্ড আবার বাজবে নাকি শুধু একটি নোট, তা বেছে নিন',
  },
} satisfies TabelaDeTextos
