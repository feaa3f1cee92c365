/*
 * Gives the spoken name of a wordless panel part in the user's language. The keys of the constant
 * table are the only part names the lookup accepts, so a mistyped one fails when compiling.
 */
import { ResourceManager } from '../foundation/ResourceManager'

/** What a screen reader calls the panel's parts that show no word of their own. */
const ROTULOS = {
  apresentacao: { EN: 'Presentation Mode', PT: 'Modo Apresentação', ES: 'Modo Presentación', HI: 'प्रस्तुति मोड', BN: 'উপস্থাপনা মোড' },
  aumentarTeclas: { EN: 'Larger keys', PT: 'Aumentar teclas', ES: 'Agrandar teclas', HI: 'कुंजियाँ बड़ी करें', BN: 'কী বড় করুন' },
  diminuirTeclas: { EN: 'Smaller keys', PT: 'Diminuir teclas', ES: 'Achicar teclas', HI: 'कुंजियाँ छोटी करें', BN: 'কী ছোট করুন' },
  gravar: { EN: 'Record', PT: 'Gravar', ES: 'Grabar', HI: 'रिकॉर्ड करें', BN: 'রেকর্ড করুন' },
  maisOpcoes: { EN: 'More options', PT: 'Mais opções', ES: 'Más opciones', HI: 'और विकल्प', BN: 'আরও অপশন' },
  painel: { EN: 'Control panel', PT: 'Painel de controle', ES: 'Panel de control', HI: 'कंट्रोल पैनल', BN: 'কন্ট্রোল প্যানেল' },
  pedal: { EN: 'Sustain pedal', PT: 'Pedal de sustain', ES: 'Pedal de sustain', HI: 'सस्टेन पेडल', BN: 'সাসটেইন পেডাল' },
  tocar: { EN: 'Play', PT: 'Tocar', ES: 'Reproducir', HI: 'चलाएँ', BN: 'চালান' },
} as const

/**
 * The language is read at each call, so a text the caller has kept does not follow a later change.
 * With 'PT' set, 'gravar' gives 'Gravar'.
 */
export function rotuloPainel(nome: keyof typeof ROTULOS): string {
  return ROTULOS[nome][ResourceManager.userLang]
}
