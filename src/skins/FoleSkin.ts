/*
 * Builds the bellows out of a fold count and separate skins for its parts. The constructor takes
 * the parts first and the fields of Skin second. Loading fills missing parts from the small
 * factories of the class, except that the drawing may stay null and the fold count must be there.
 * Saving and copying then walk the parts one by one.
 */
import type { ObjetoJson } from '../foundation/colecoes'
import { resolveFromJson } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import { exigir, lerInteiro } from './codecsSkin'
import { FoleDesenhoSkin } from './FoleDesenhoSkin'
import { TipoTextura } from './formas/TipoTextura'
import { type CamposSkin, lerCamposSkin, Skin } from './Skin'

/**
 * Each entry is required, so a caller has to decide on every part; just the drawing and the
 * cardboard may be null.
 */
export interface PartesFoleSkin {
  numDobras: number
  foleDesenhoSkin: FoleDesenhoSkin | null
  meiaCanaCimaSkin: Skin
  meiaCanaBaixoSkin: Skin
  cantoneiraEsqSkin: Skin
  cantoneiraDirSkin: Skin
  percalinaSkin: Skin
  papelaoSkin: Skin | null
}

/** The bellows of an accordion: its folds, mouldings, corner guards, cloth and cardboard. */
export class FoleSkin extends Skin {
  numDobras: number
  foleDesenhoSkin: FoleDesenhoSkin | null
  meiaCanaCimaSkin: Skin
  meiaCanaBaixoSkin: Skin
  cantoneiraEsqSkin: Skin
  cantoneiraDirSkin: Skin
  percalinaSkin: Skin
  papelaoSkin: Skin | null

  /**
   * The default applies when campos is left out as a whole. An object passed in replaces it, so a
   * boxFit missing there is not set to 'none' here.
   */
  constructor(partes: PartesFoleSkin, campos: CamposSkin = { boxFit: 'none' }) {
    super(campos)
    this.numDobras = partes.numDobras
    this.foleDesenhoSkin = partes.foleDesenhoSkin
    this.meiaCanaCimaSkin = partes.meiaCanaCimaSkin
    this.meiaCanaBaixoSkin = partes.meiaCanaBaixoSkin
    this.cantoneiraEsqSkin = partes.cantoneiraEsqSkin
    this.cantoneiraDirSkin = partes.cantoneiraDirSkin
    this.percalinaSkin = partes.percalinaSkin
    this.papelaoSkin = partes.papelaoSkin
  }

  static criarPercalinaSkinDefault(): Skin {
    return new Skin({ textura: TipoTextura.FOLE_PERCALINA_1, cor: 0xff505050, blendMode: 'multiply', boxFit: 'contain', repeat: 'repeatX' })
  }
  static criarCantoneiraSkinDefault(): Skin {
    return new Skin({ textura: TipoTextura.FOLE_CANTONEIRA_1, cor: 0xffffffff, blendMode: 'modulate', boxFit: 'fill' })
  }
  static criarMeiaCanaSkinDefault(): Skin {
    return new Skin({ textura: TipoTextura.FOLE_MEIACANA_1, cor: 0xff0a0a0a, blendMode: 'modulate', boxFit: 'fill' })
  }
  static criarPapelaoSkinDefault(): Skin {
    return new Skin({ cor: 0xff505050, blendMode: 'color', boxFit: 'none', repeat: 'repeatX', scale: 1.5 })
  }
  /**
   * The two mouldings and the two corner guards come from separate calls, so each is an object of
   * its own and can be changed without touching its twin. The default has no cardboard, though
   * fromJson makes one when it reads none.
   */
  static criarFoleSkinDefault(): FoleSkin {
    return new FoleSkin({
      numDobras: 9,
      foleDesenhoSkin: FoleDesenhoSkin.criarFoleDesenhoSkinDefault(),
      meiaCanaCimaSkin: FoleSkin.criarMeiaCanaSkinDefault(),
      meiaCanaBaixoSkin: FoleSkin.criarMeiaCanaSkinDefault(),
      cantoneiraEsqSkin: FoleSkin.criarCantoneiraSkinDefault(),
      cantoneiraDirSkin: FoleSkin.criarCantoneiraSkinDefault(),
      percalinaSkin: FoleSkin.criarPercalinaSkinDefault(),
      papelaoSkin: null,
    })
  }

  static override fromJson(json: ObjetoJson): FoleSkin {
    // criar runs just when nothing was read. The factories are passed as bare functions, which
    // works because they use no `this`.
    const parte = (valor: unknown, criar: () => Skin) => resolveFromJson(Skin, valor, Skin.fromJson) ?? criar()
    return new FoleSkin(
      {
        numDobras: exigir(lerInteiro(json.numDobras), 'numDobras'),
        foleDesenhoSkin: resolveFromJson(FoleDesenhoSkin, json.foleDesenhoSkin, FoleDesenhoSkin.fromJson),
        meiaCanaCimaSkin: parte(json.meiaCanaCimaSkin, FoleSkin.criarMeiaCanaSkinDefault),
        meiaCanaBaixoSkin: parte(json.meiaCanaBaixoSkin, FoleSkin.criarMeiaCanaSkinDefault),
        cantoneiraEsqSkin: parte(json.cantoneiraEsqSkin, FoleSkin.criarCantoneiraSkinDefault),
        cantoneiraDirSkin: parte(json.cantoneiraDirSkin, FoleSkin.criarCantoneiraSkinDefault),
        percalinaSkin: parte(json.percalinaSkin, FoleSkin.criarPercalinaSkinDefault),
        papelaoSkin: parte(json.papelaoSkin, FoleSkin.criarPapelaoSkinDefault),
      },
      lerCamposSkin(json),
    )
  }

  override toJson(): Record<string, unknown> {
    // An absent drawing or cardboard is written as null, so both keys stay in the output.
    return {
      ...super.toJson(),
      numDobras: this.numDobras,
      foleDesenhoSkin: this.foleDesenhoSkin?.toJson() ?? null,
      meiaCanaCimaSkin: this.meiaCanaCimaSkin.toJson(),
      meiaCanaBaixoSkin: this.meiaCanaBaixoSkin.toJson(),
      cantoneiraEsqSkin: this.cantoneiraEsqSkin.toJson(),
      cantoneiraDirSkin: this.cantoneiraDirSkin.toJson(),
      percalinaSkin: this.percalinaSkin.toJson(),
      papelaoSkin: this.papelaoSkin?.toJson() ?? null,
    }
  }

  clonar(): FoleSkin {
    // campos is not passed, so the copy's base fields come from the constructor's default, {
    // boxFit: 'none' }, whatever the original carried. The drawing goes through its own clonar,
    // which also drops its gradient.
    return new FoleSkin({
      numDobras: this.numDobras,
      foleDesenhoSkin: this.foleDesenhoSkin?.clonar() ?? null,
      meiaCanaCimaSkin: this.meiaCanaCimaSkin.clonarSkin(),
      meiaCanaBaixoSkin: this.meiaCanaBaixoSkin.clonarSkin(),
      cantoneiraEsqSkin: this.cantoneiraEsqSkin.clonarSkin(),
      cantoneiraDirSkin: this.cantoneiraDirSkin.clonarSkin(),
      percalinaSkin: this.percalinaSkin.clonarSkin(),
      papelaoSkin: this.papelaoSkin?.clonarSkin() ?? null,
    })
  }

  override getTodasImagens(): ImageHolder[] {
    // The drawing is handled apart from these: it gives the images of its texture alone, and a
    // missing drawing or texture adds nothing.
    const partes = [this.meiaCanaCimaSkin, this.meiaCanaBaixoSkin, this.cantoneiraEsqSkin, this.cantoneiraDirSkin, this.percalinaSkin]
    return [...super.getTodasImagens(), ...partes.flatMap(p => p.getTodasImagens()), ...(this.foleDesenhoSkin?.textura?.lIh ?? [])]
  }
}
