import type { TabelaDeTextos } from '../LinhaTexto'

/** News about new content. */
export const notificacoes = {
  // Channels
  channelNameNovasSanfonas: {
    en: 'New {Accordions1}',
    pt: 'Novos {Accordions1}',
    es: 'Nuevos {Accordions1}',
    COMMON_ACCORDIONS: { pt: 'Novas {Accordions1}' },
  },
  channelDescNovasSanfonas: {
    en: "Every week there's a new {accordion}! Notify me when a new is available",
    pt: 'Toda semana tem {accordion} novo! Avise-me quando houver um novo disponível',
    es: '¡Cada semana hay un {accordion} nuevo! Avísame cuando haya uno nuevo disponible',
    COMMON_ACCORDIONS: { pt: 'Toda semana tem {accordion} nova! Avise-me quando houver uma nova disponível' },
  },
  channelNameNovosRegistros: { en: 'New Sound {Registers}', pt: 'Novos {Registers} de Som', es: 'Nuevos {Registers} de Sonido' },
  channelDescNovosRegistros: {
    en: 'Notify me when a new {Register} (sound) is available',
    pt: 'Avise-me quando um novo {Register} (som) estiver disponível',
    es: 'Avísame cuando haya un nuevo {Register} (sonido) disponible',
  },
  channelNameNovosLoops: { en: 'New Loops', pt: 'Novos Loops', es: 'Nuevos Loops' },
  channelDescNovosLoops: {
    en: 'Notify me when a new percussion Loop is available',
    pt: 'Avise-me quando um novo Loop de percussão estiver disponível',
    es: 'Avísame cuando haya un nuevo Loop de percusión disponible',
  },
  channelNameNovosEstilosAutobass: { en: 'New AutoBass Style', pt: 'Novo Estilo de AutoBass', es: 'Nuevo Estilo de AutoBass' },
  channelDescNovosEstilosAutobass: {
    en: 'Notify me when a new autobass style is available',
    pt: 'Avise-me quando um novo estilo de autobass estiver disponível',
    es: 'Avísame cuando haya un nuevo estilo de autobass disponible',
  },

  // Asking for permission
  saibaQuandoWidgetPermNotif: { en: 'Know when:', pt: 'Saiba quando houver:', es: 'Entérate cuando haya:' },
  voceEstaSabendoQuandoWidgetPermNotif: { en: 'You know when:', pt: 'Você fica sabendo quando há:', es: 'Te enteras cuando hay:' },
  novasSanfonasWidgetPermNotif: {
    en: '  - New {Accordions1} available',
    pt: '  - Novos {Accordions1} disponíveis',
    es: '  - Nuevos {Accordions1} disponibles',
    COMMON_ACCORDIONS: { pt: '  - Novas {Accordions1} disponíveis' },
  },
  novosRegistrosWidgetPermNotif: {
    en: '  - New Sound {Registers}',
    pt: '  - Novos {Registers} de Som',
    es: '  - Nuevos {Registers} de sonido',
  },
  novosLoopsEEstilosWidgetPermNotif: { en: '  - New Loops and Styles', pt: '  - Novos Loops e Estilos', es: '  - Nuevos Loops y Estilos' },
} satisfies TabelaDeTextos
