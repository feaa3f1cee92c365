import type { TabelaDeTextos } from '../LinhaTexto'

/** Texture families and the standard theme. */
export const texturas = {
  labelTagTexturaPerolado: { en: 'pearly', pt: 'Perolado', es: 'Perlado' },
  labelTagTexturaMetallic: { en: 'Metallic', pt: 'Metálico', es: 'Metálico' },
  labelTagTexturaMadeira: { en: 'woods', pt: 'Madeira', es: 'Madera' },
  labelTagTexturaMalha: { en: 'Mesh', pt: 'Malha', es: 'Malla' },
  labelTagTexturaSued: { en: 'Sued', pt: 'Camurça', es: 'Gamuza' },
  labelTagTexturaListras: { en: 'Lines', pt: 'Listras', es: 'Líneas' },
  labelTagTexturaLeather: { en: 'Leather', pt: 'Couro', es: 'Cuero' },
  labelTagTexturaCamuflagem: { en: 'Camouflage', pt: 'Camuflagem', es: 'Camuflaje' },
  labelTagTexturaCarbonFiber: { en: 'Carbon Fib', pt: 'Fib. Carbono', es: 'Fib. Carbono' },
  labelTagTexturaGlitter: { en: 'glitter', pt: 'Glitter', es: 'Brillos' },
  defaultBrancoNovo: { en: 'Default White', pt: 'Branco Padrão', es: 'Blanco Estándar' },
} satisfies TabelaDeTextos
