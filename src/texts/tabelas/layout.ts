import type { TabelaDeTextos } from '../LinhaTexto'

/** Sizes and places of keyboards and basses. */
export const layout = {
  // Layout settings
  titDialogAjustesLayout: { en: 'Layout Settings', pt: 'Ajustes de Layout', es: 'Ajustes de Diseño', hi: 'लेआउट सेटिंग्स' },
  sessaoAjustesTecladoDialogAjustes: { en: 'Keyboard Settings', pt: 'Ajustes do Teclado', es: 'Ajustes del Teclado', hi: 'कीबोर्ड सेटिंग्स' },
  larguraTeclaPretaPainelAjustes: {
    en: 'Width Black Keys',
    pt: 'Largura das Teclas Pretas',
    es: 'Ancho de Teclas Negras',
    hi: 'काली कुंजियों की चौड़ाई',
  },
  alturaTeclaPretaPainelAjustes: {
    en: 'Height Black Keys',
    pt: 'Altura das Teclas Pretas',
    es: 'Alto de Teclas Negras',
    hi: 'काली कुंजियों की ऊँचाई',
  },
  areaDeToqueTeclaPretaPainelAjustesBaixos1: {
    en: 'Allow touching the white keys NEXT TO the black keys',
    pt: 'Permitir tocar as teclas brancas AO LADO das pretas',
    es: 'Permitir tocar las teclas blancas AL LADO de las negras',
    hi: 'काली कुंजियों के बगल में सफ़ेद कुंजियाँ छूने दें',
    bn: 'কালো কীর পাশে সাদা কী ছোঁয়া যাবে',
  },
  numeroDeBaixosDalogAjustes: { en: 'Amount of Basses', pt: 'Quantidade de Baixos', es: 'Cantidad de Bajos' },
  exibirLinhasContrabaixosDialogAjustes: {
    en: 'Show Thirds Line (Counterbasses)',
    pt: 'Exibir Linha das Terças (Contrabaixos)',
    es: 'Mostrar Línea de Terceras (Contrabajos)',
  },
  helpExibirLinhasContrabaixosDialogAjustes: {
    en: "Hide or show bass thirds line (counterbasses). It's the basses line closest to the keyboard. Hide to gain more space",
    pt: 'Oculte ou exiba a linha das terças dos baixos (contrabaixos). É a linha de baixos mais próxima do teclado. Oculte para ganhar mais espaço',
    es: 'Oculta o muestra la línea de terceras de los bajos (contrabajos). Es la línea de bajos más cercana al teclado. Ocúltala para ganar más espacio',
  },
  disposicaoBaixosDialogAjustes: { en: 'Basses Arrangement', pt: 'Disposição dos Baixos', es: 'Disposición de los Bajos' },
  itemRadioDisposicaoBaixosTodoEspaco: { en: 'USE ALL THE SPACE', pt: 'USAR TODO O ESPAÇO', es: 'USAR TODO EL ESPACIO' },
  itemRadioDisposicaoBaixosRespeitarBaixaria: {
    en: 'HIDE BASSES IN BACKGROUND DESIGN',
    pt: 'OCULTAR BAIXOS SOBRE O DESENHO DE FUNDO',
    es: 'OCULTAR BAJOS SOBRE EL DIBUJO DE FONDO',
  },
  itemRadioDisposicaoBaixosRespeitarEOcultar: {
    en: 'HIDE ENTIRE COLUMN BASSES',
    pt: 'OCULTAR A COLUNA INTEIRA DE BAIXOS',
    es: 'OCULTAR LA COLUMNA ENTERA DE BAJOS',
  },
  helpDisposicaoBaixosDialogAjustes: {
    en: 'Hide or not the basses according to the background design of the basses. Check the "{itemRadioDisposicaoBaixosTodoEspaco}" option if you want to show as many basses as possible',
    pt: 'Oculte ou não os baixos de acordo com o desenho de fundo da baixaria. Marque a opção "{itemRadioDisposicaoBaixosTodoEspaco}" para mostrar o máximo de baixos possível',
    es: 'Oculta o no los bajos según el dibujo de fondo de los bajos. Marca la opción "{itemRadioDisposicaoBaixosTodoEspaco}" para mostrar tantos bajos como sea posible',
  },
  distVertPainelAjustesBaixos: { en: 'Vertical Distance', pt: 'Distância Vertical', es: 'Distancia Vertical' },
  distHorzPainelAjustesBaixos: { en: 'Horizontal Distance', pt: 'Distância Horizontal', es: 'Distancia Horizontal' },
  inclinacaoPainelAjustesBaixos: { en: 'Inclination', pt: 'Inclinação', es: 'Inclinación' },

  // Keyboard size when a song is opened
  tamTeclasAbrev: { en: 'KEY SIZE', pt: 'TAM. TECLAS', es: 'TAM. TECLAS', hi: 'कुंजी आकार', bn: 'কীর আকার' },
  titDialogAjusteLayoutTeclado: {
    en: 'Keyboard Size',
    pt: 'Tamanho do Teclado',
    es: 'Tamaño del Teclado',
    hi: 'कीबोर्ड का आकार',
    bn: 'কীবোর্ডের আকার',
  },
  labelAutomatico: { en: 'Automatic', pt: 'Automático', es: 'Automático', hi: 'अपने आप', bn: 'স্বয়ংক্রিয়' },
  ajustarAMusica: { en: 'Fit to music', pt: 'Ajustar à música', es: 'Ajustar a la música', hi: 'गाने के अनुसार', bn: 'গান অনুযায়ী' },
  mostrarTodasTeclas: {
    en: 'Show full keyboard',
    pt: 'Mostrar todo o teclado',
    es: 'Mostrar todo el teclado',
    hi: 'पूरा कीबोर्ड दिखाएँ',
    bn: 'পুরো কীবোর্ড দেখান',
  },
  labelNenhum: { en: 'None', pt: 'Nenhum', es: 'Ninguno', hi: 'कोई नहीं', bn: 'কোনোটি নয়' },
  nenhum: '{labelNenhum}',

  // Moving and sizing the keyboards
  msgArrasteTamTeclas: {
    en: 'Drag sideways to adjust key size more precisely',
    pt: 'Arraste para os lados para ajustar o tamanho das teclas com mais precisão',
    es: 'Arrastra hacia los lados para ajustar el tamaño de las teclas con más precisión',
    hi: 'कुंजियों का आकार बारीकी से बदलने के लिए दाएँ-बाएँ खींचें',
    bn: 'কীর আকার আরও নিখুঁতভাবে ঠিক করতে পাশে টানুন',
  },
  labelBaixosUsoGeral: { en: 'BASSES', pt: 'BAIXOS', es: 'BAJOS' },
  msgNaoPodeMudarSistemaBaixosEnqGrav: {
    en: 'While recording, it is not possible to change the bass system. Stop recording and try again',
    pt: 'Durante a gravação não é possível mudar o sistema dos baixos. Pare a gravação e tente novamente',
    es: 'Durante la grabación no es posible cambiar el sistema de bajos. Detén la grabación e inténtalo de nuevo',
  },
} satisfies TabelaDeTextos
