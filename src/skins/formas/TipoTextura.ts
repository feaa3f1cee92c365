import type { CatApp } from '../../foundation/CatApp'
import type { ImageHolder } from '../../foundation/ImageHolder'
import type { LWHB } from '../../foundation/LWHB'
import type { CatTipoTextura } from './CatTipoTextura'
import { type OpcoesPosicaoBadge, posicaoBadge, posicaoBadgeLegado } from './posicaoBadges'
import { imagensDeChaves, TipoTexturaComCustom } from './TipoTexturaComCustom'
import { type LinhaTextura, type NomeTextura, tabelaTexturas, texturasOferecidas } from './tabelaTexturas'

class Textura extends TipoTexturaComCustom {
  constructor(
    name: string,
    readonly cat: CatTipoTextura = 'NORMAL',
    imagens: readonly ImageHolder[] | null = null,
    apps: readonly CatApp[] | null = null,
  ) {
    super(name, imagens, apps)
  }

  protected override getImagensFixas(): readonly ImageHolder[] {
    const linha: LinhaTextura | undefined = Object.hasOwn(tabelaTexturas, this.name) ? tabelaTexturas[this.name as NomeTextura] : undefined
    return linha ? imagensDeChaves(linha[1]) : []
  }

  /** The textures that the editor offers. */
  static get todas(): readonly TipoTextura[] {
    return todas
  }
  /** Every texture that a stored record may name. */
  static get predefinidas(): readonly TipoTextura[] {
    return predefinidas
  }

  static getAllByCat(cat: CatTipoTextura, { filtrarCatApp }: { filtrarCatApp?: CatApp } = {}): TipoTextura[] {
    return todas.filter(t => t.cat === cat && (!filtrarCatApp || t.lCatApp?.includes(filtrarCatApp)))
  }

  /** Where a badge of this drawing sits on the body. */
  static getLWHBFormaBadgeStatic(textura: TipoTextura, isPreview: boolean, opcoes?: OpcoesPosicaoBadge): LWHB {
    return posicaoBadge(textura.name, isPreview, opcoes)
  }
  static getLWHBFormaBadgeStatic_OLD_LEGADO_COMPAT_BADGESMEXMALHA(textura: TipoTextura, isPreview: boolean): LWHB {
    return posicaoBadgeLegado(textura.name, isPreview)
  }

  static lerFromJson(valor: unknown): TipoTextura | null {
    return TipoTexturaComCustom.lerTipoTexturaFromJsonV2(valor, predefinidas, (nome, imagens) => new Textura(nome, 'NORMAL', imagens))
  }
}

const constantes = Object.fromEntries(
  Object.entries<LinhaTextura>(tabelaTexturas).map(([nome, [cat, , app]]) => [nome, new Textura(nome, cat, null, app ? [app] : null)]),
) as { readonly [K in NomeTextura]: Textura }

/** Looks of one design that no stored record names. */
const SO_NO_CODIGO: readonly NomeTextura[] = ['BG_CORPO_SKARVO', 'BADGE_LAT_SKARVO_1', 'BADGE_BOTTOM_SKARVO_1']

const todas = texturasOferecidas.map(nome => constantes[nome])
const predefinidas = Object.values(constantes).filter(t => !SO_NO_CODIGO.includes(t.name as NomeTextura))

/** A surface: wood, celluloid, metal …, the drawing of a badge or of the bellows, or a player's own picture. */
export type TipoTextura = Textura
export const TipoTextura = Object.assign(Textura, constantes)
