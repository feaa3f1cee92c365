import type { TabelaDeTextos } from '../LinhaTexto'

/** The keyboard surface. */
export const teclado = {
  // Sides, rows and rotations
  labelTecladoUsoGeral: { en: 'KEYBOARD', pt: 'TECLADO', es: 'TECLADO', hi: 'कीबोर्ड', bn: 'কীবোর্ড' },
  labelCimaTop: { en: 'Top', pt: 'Cima', es: 'Arriba', hi: 'ऊपर', bn: 'ওপরে' },
  labelBaixoBottom: { en: 'Bottom', pt: 'Baixo', es: 'Abajo', hi: 'नीचे', bn: 'নিচে' },
  labelEsquerdo: { en: 'Left', pt: 'Esquerdo', es: 'Izquierdo', hi: 'बायाँ', bn: 'বাঁ' },
  labelDireito: { en: 'Right', pt: 'Direito', es: 'Derecho', hi: 'दायाँ', bn: 'ডান' },
  labelEsq: { en: 'Left', pt: 'Esq', es: 'Izq', hi: 'बाएँ', bn: 'বাঁ' },
  labelDir: { en: 'Right', pt: 'Dir', es: 'Der', hi: 'दाएँ', bn: 'ডান' },
  labelCima: { en: 'Up', pt: 'Cima', es: 'Arriba', hi: 'ऊपर', bn: 'ওপরে' },
  labelAuto: { en: 'Auto', pt: 'Auto', es: 'Auto', hi: 'ऑटो', bn: 'অটো' },
  labelGiroscopioCompat: { en: 'Gyro', pt: 'Giro', es: 'Giro', hi: 'जायरो', bn: 'জাইরো' },

  // Muted keyboard, general error
  msgSemVolume: { en: 'Muted', pt: 'Sem volume', es: 'Silenciado' },
  msgErroGenerica: {
    en: 'A problem has been detected',
    pt: 'Um problema foi detectado',
    es: 'Se detectó un problema',
    hi: 'कोई समस्या आई है',
  },
} satisfies TabelaDeTextos
