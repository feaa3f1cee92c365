import type { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import { Strings } from '../texts/Strings'

/** A chip above the theme gallery: it filters by a family of instruments, or lists all of them in an order of its own. */
export class TagGridHolder {
  constructor(
    readonly id: string,
    readonly titulo: string,
    readonly cat: CategoriaInstrumentoBancoSom | null = null,
  ) {}

  private static maisBaixadas: TagGridHolder | null = null
  private static porInstrumento: TagGridHolder | null = null

  static get TAG_SANFONAS_MAIS_BAIXADAS(): TagGridHolder {
    return (TagGridHolder.maisBaixadas ??= new TagGridHolder('TAG_SANFONAS_MAIS_BAIXADAS', Strings.tagMaisBaixados))
  }
  static get TAG_TODAS_POR_INSTRUMENTO(): TagGridHolder {
    return (TagGridHolder.porInstrumento ??= new TagGridHolder('TAG_TODAS_POR_INSTRUMENTO', Strings.tagTodosPorInstrumento))
  }
}
