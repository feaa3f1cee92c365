import type { TabelaDeTextos } from '../LinhaTexto'

/** What the instrument is called: one word changes a hundred sentences, so that an edition needs no tables of its own. */
export const instrumento = {
  // The instrument itself, as each edition names it
  instrumentoCurrent: {
    COMMON_ACCORDIONS: { en: 'Accordion', pt: 'Sanfona', es: 'Acordeón', hi: 'अकॉर्डियन', bn: 'অ্যাকর্ডিয়ন' },
    FLAVOR_HARMONIUM: { en: 'Harmonium', pt: 'Harmônio', es: 'Armonio', hi: 'हारमोनियम', bn: 'হারমোনিয়াম' },
    FLAVOR_PIANO_ZEFRA: { en: 'Piano', pt: 'Piano', es: 'Piano', hi: 'पियानो', bn: 'পিয়ানো' },
  },
  instrumentoCurrentPlural1: {
    COMMON_ACCORDIONS: { en: 'Accordions', pt: 'Sanfonas', es: 'Acordeones', hi: 'अकॉर्डियन', bn: 'অ্যাকর্ডিয়ন' },
    FLAVOR_HARMONIUM: { en: 'Harmoniums', pt: 'Harmônios', es: 'Armonios', hi: 'हारमोनियम', bn: 'হারমোনিয়াম' },
    FLAVOR_PIANO_ZEFRA: { en: 'Piano', pt: 'Pianos', es: 'Pianos', hi: 'पियानो', bn: 'পিয়ানো' },
  },
  Accordions1: {
    COMMON_ACCORDIONS: { en: 'Accordions', pt: 'Sanfonas', es: 'Acordeones' },
    FLAVOR_HARMONIUM: { en: 'Harmoniums', pt: 'Harmônios', es: 'Armonios', hi: 'हारमोनियम', bn: 'হারমোনিয়াম' },
    FLAVOR_PIANO_ZEFRA: { en: 'Pianos', pt: 'Pianos', es: 'Pianos', hi: '{labelPiano|minusculas}', bn: '{labelPiano|minusculas}' },
  },
  accordions: {
    COMMON_ACCORDIONS: { en: 'accordions', pt: 'sanfonas', es: 'acordeones' },
    FLAVOR_HARMONIUM: { en: 'harmoniums', pt: 'harmônios', es: 'armonios', hi: 'हारमोनियम' },
    FLAVOR_PIANO_ZEFRA: { en: 'pianos', pt: 'pianos', es: 'pianos', hi: '{labelPiano|minusculas}', bn: '{labelPiano|minusculas}' },
  },
  accordion: '{instrumentoCurrent|minusculas}',
  sanfoninha: { en: '{instrumentoCurrent|minusculas}', COMMON_ACCORDIONS: { pt: 'sanfoninha' }, FLAVOR_PIANO_ZEFRA: { pt: 'pianinho' } },
  umInstrumento: {
    es: 'un {instrumentoCurrent}',
    hi: 'एक {instrumentoCurrent}',
    bn: 'একটি {instrumentoCurrent}',
    COMMON_ACCORDIONS: { en: 'an {instrumentoCurrent}', pt: 'uma {instrumentoCurrent}' },
    FLAVOR_HARMONIUM: { en: 'a {instrumentoCurrent}', pt: 'um {instrumentoCurrent}' },
    FLAVOR_PIANO_ZEFRA: { en: 'a {instrumentoCurrent}', pt: 'um {instrumentoCurrent}' },
  },
  Acordeonista: {
    COMMON_ACCORDIONS: { en: 'Accordionist', pt: 'Sanfoneiro', es: 'Acordeonista', hi: 'अकॉर्डियन वादक', bn: 'অ্যাকর্ডিয়ন বাদক' },
    FLAVOR_HARMONIUM: { en: 'Harmonium Player', pt: 'Harmonista', es: 'Armonista', hi: 'हारमोनियम वादक', bn: 'হারমোনিয়াম বাদক' },
    FLAVOR_PIANO_ZEFRA: { en: 'Pianist', pt: 'Pianista', es: 'Pianista', hi: 'पियानोवादक', bn: 'পিয়ানোবাদক' },
  },
  Register: {
    COMMON_ACCORDIONS: { en: 'Register', pt: 'Registro', es: 'Registro' },
    FLAVOR_HARMONIUM: { en: 'Stop', pt: 'Stop', es: 'Stop', hi: 'स्टॉप' },
    FLAVOR_PIANO_ZEFRA: '{labelInstrumento}',
  },
  register: {
    COMMON_ACCORDIONS: { en: 'register', pt: 'registro', es: 'registro' },
    FLAVOR_HARMONIUM: 'Stop',
    FLAVOR_PIANO_ZEFRA: '{labelInstrumento}',
  },
  Registers: {
    COMMON_ACCORDIONS: { en: 'Registers', pt: 'Registros', es: 'Registros' },
    FLAVOR_HARMONIUM: { en: 'Stops', pt: 'Stops', es: 'Stops', hi: 'स्टॉप्स', bn: 'স্টপ' },
    FLAVOR_PIANO_ZEFRA: '{labelInstrumentos}',
  },
  registers_2: {
    COMMON_ACCORDIONS: { en: 'registers', pt: 'registros', es: 'registros' },
    FLAVOR_HARMONIUM: 'Stops',
    FLAVOR_PIANO_ZEFRA: '{labelInstrumentos}',
  },

  // Plain words that the edition words are built from
  labelPiano: { en: 'Piano', pt: 'Piano', es: 'Piano', hi: 'पियानो', bn: 'পিয়ানো' },
  labelInstrumento: { en: 'Instrument', pt: 'Instrumento', es: 'Instrumento', hi: 'वाद्य', bn: 'বাদ্যযন্ত্র' },
  labelInstrumentos: { en: 'Instruments', pt: 'Instrumentos', es: 'Instrumentos', hi: 'वाद्य', bn: 'বাদ্যযন্ত্র' },
  labelSeuFeminino: { en: 'your', pt: 'sua', es: 'tu', hi: 'आपका', bn: 'আপনার' },
  labelSeuMasculino: { en: 'your', pt: 'seu', es: 'tu', hi: 'आपका', bn: 'আপনার' },
  nomeAppAtual: 'Piano Zefra',
  labelGaleriaDeSanfonas: {
    en: '{instrumentoCurrentPlural1} Gallery',
    pt: 'Galeria de {instrumentoCurrentPlural1}',
    es: 'Galería de {instrumentoCurrentPlural1}',
    hi: '{instrumentoCurrentPlural1} गैलरी',
    bn: '{instrumentoCurrentPlural1} গ্যালারি',
  },

  // Small words that other texts are built from
  labelArtigoO: { en: 'the', pt: 'o', es: 'el' },
  labelSeuFlavor: {
    FLAVOR_PIANO_ZEFRA: '{labelSeuMasculino}',
    FLAVOR_HARMONIUM: '{labelSeuMasculino}',
    COMMON_ACCORDIONS: { en: '{labelSeuMasculino}', pt: '{labelSeuFeminino}' },
  },
} satisfies TabelaDeTextos
