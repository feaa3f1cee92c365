import type { TabelaDeTextos } from '../LinhaTexto'

/** Which keyboards share the screen. */
export const modosPlay = {
  titDialogModosPlay: { en: 'Keyboard Modes', pt: 'Modos do Teclado', es: 'Modos del Teclado', hi: 'कीबोर्ड मोड', bn: 'কীবোর্ড মোড' },
  labelModos: { en: 'Modes', pt: 'Modos', es: 'Modos', hi: 'मोड', bn: 'মোড' },
  modoPlaySomenteTeclado: '{labelTecladoUsoGeral|capitalizado}',
  modoPlaySomenteAcordes: '{labelAcordes|capitalizado}',
  modoPlay2TecladosCimaBaixo: {
    en: '2 Keyboards - top / bottom',
    pt: '2 Teclados - cima / baixo',
    es: '2 Teclados - arriba / abajo',
    hi: '2 कीबोर्ड - ऊपर / नीचे',
    bn: '২টি কীবোর্ড - ওপরে / নিচে',
  },
  modoPlaySideBySide: {
    en: 'Split Keyboard \n Chords / Notes',
    pt: 'Teclado Dividido \n Acordes / Notas',
    es: 'Teclado Dividido \n Acordes / Notas',
    hi: 'बँटा हुआ कीबोर्ड \n कॉर्ड / सुर',
    bn: 'ভাগ করা কীবোর্ড \n কর্ড / নোট',
  },
  modoPlayAcordesCimaTecladoBaixo: {
    en: 'Chords on top \n Keyboard on bottom',
    pt: 'Acordes em cima \n Teclado embaixo',
    es: 'Acordes arriba \n Teclado abajo',
    hi: 'कॉर्ड ऊपर \n कीबोर्ड नीचे',
    bn: 'কর্ড ওপরে \n কীবোর্ড নিচে',
  },
  modoPlayAcordesBaixoTecladoCima: {
    en: 'Keyboard on top \n Chords on bottom',
    pt: 'Teclado em cima \n Acordes embaixo',
    es: 'Teclado arriba \n Acordes abajo',
    hi: 'कीबोर्ड ऊपर \n कॉर्ड नीचे',
    bn: 'কীবোর্ড ওপরে \n কর্ড নিচে',
  },
} satisfies TabelaDeTextos
