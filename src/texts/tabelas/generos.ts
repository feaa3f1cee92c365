import type { TabelaDeTextos } from '../LinhaTexto'

/** Genres of the rhythm loops. */
export const generos = {
  // Two categories
  categoriaForroModerno: 'Forró Moderno',
  categoriaSertanejoUniversitario: 'Sertanejo Universitário',

  // Genres
  generoNordestino: 'Nordestinos',
  generoGaucho: 'Gaúchos',
  generoSertanejo: 'Sertanejos',
  generoLatino: 'Latinos',
  generoClassico: { en: 'Classics', pt: 'Clássicos', es: 'Clásicos' },
  generoAmericaNorte: { en: 'North America', pt: 'América do Norte', es: 'Norteamérica' },
  generoEuropa: { en: 'Europe', pt: 'Europa', es: 'Europa' },
  generoIndia: 'India',
  generoBrasil: { en: 'Brazil', pt: 'Brasil', es: 'Brasil' },
  generoMPB: 'MPB',
} satisfies TabelaDeTextos
