/*
 * Holds the skins of one instrument's look and moves them between stored JSON and memory. A stored
 * text is parsed, each part is read by its own skin class, and the result is tied to its
 * instrument, whose category may then change the shape of the black keys. Missing required parts
 * make reading fail, while some optional parts get a default. Skins can be changed in place, so
 * whoever wants a variant takes a copy first. Reading needs the map of instruments to be filled
 * beforehand.
 */
import { enumFromString, type ObjetoJson, resolveFromJson, unique } from '../foundation/colecoes'
import type { ImageHolder } from '../foundation/ImageHolder'
import { type MapNomes, mapNomesFromJson, mapNomesToJson } from '../foundation/mapNomes'
import { finalizarBenchStateless, iniciarBenchStateless, logd } from '../foundation/registro'
import type { Cor } from '../foundation/unidades'
import type { TipoBotao } from '../keyboard/TipoBotao'
import { BaixoNormalSkin } from '../skins/BaixoNormalSkin'
import { BgBaixariaSkin } from '../skins/BgBaixariaSkin'
import { BgTecladoSkin } from '../skins/BgTecladoSkin'
import { BotaoPCSkin } from '../skins/BotaoPCSkin'
import type { BotaoSkin } from '../skins/BotaoSkin'
import { exigir, lerFlag, lerInteiro, lerTexto } from '../skins/codecsSkin'
import { DisplayLCDPianoSkin } from '../skins/DisplayLCDPianoSkin'
import { FoleSkin } from '../skins/FoleSkin'
import { TipoFormaBotao } from '../skins/formas/TipoFormaBotao'
import { TipoTextura } from '../skins/formas/TipoTextura'
import { Skin } from '../skins/Skin'
import { TeclaBrancaSkin } from '../skins/TeclaBrancaSkin'
import { TeclaPretaSkin } from '../skins/TeclaPretaSkin'
import type { Sanfona } from './Sanfona'
import { TEMA_DEFAULT_SE_ERRO } from './sanfonasEmbutidas'
import { TagCatTema } from './TagCatTema'
import { TipoPadraoDesenhoTecladoDBA } from './TipoPadraoDesenhoTecladoDBA'
import { vnMapSanfonas } from './vnMapSanfonas'

/**
 * The two backgrounds, the three bass skins and the name must be given. For the rest the
 * constructor has a default or stores null.
 */
export interface CamposTema {
  versao?: number
  nome: string
  mapNomes?: MapNomes | null
  sanfonaRef?: Sanfona | null
  teclaBrancaSkin?: TeclaBrancaSkin | null
  teclaPretaSkin?: TeclaPretaSkin | null
  baixoNormalSkin: BaixoNormalSkin
  baixoDoSkin: BaixoNormalSkin
  baixoLabMiSkin: BaixoNormalSkin
  bgBaixariaSkin: BgBaixariaSkin
  bgTecladoSkin: BgTecladoSkin
  parafusoSkin?: Skin | null
  pinoSkin?: Skin | null
  foleSkin?: FoleSkin | null
  displayLCDPianoSkin?: DisplayLCDPianoSkin | null
  btnPCSkin?: BotaoPCSkin | null
  tags?: readonly TagCatTema[]
  isPredefinido?: boolean
  tipoPadraoDesenhoTecladoDBA?: TipoPadraoDesenhoTecladoDBA
}

/**
 * What a skin class must offer as a value, so that one helper can read any part by its class.
 */
interface ClasseSkin<T> {
  // biome-ignore lint/suspicious/noExplicitAny: every record has fields of its own
  new (campos: any): T
  /**
   * The helper passes this on as a bare function, so an implementation should not count on "this"
   * being its class.
   */
  fromJson(json: ObjetoJson): T
}

/** Screws and pins were once stored in this grey, which stood for "as they are". */
const CINZA_ANTIGO: Cor = 0xff818181
/**
 * Under modulation each channel is multiplied, so white leaves a texture's own colours as they
 * are.
 */
const BRANCO: Cor = 0xffffffff

/** The complete look of the instrument: one skin for every drawn part. */
export class Tema {
  readonly versao: number
  nome: string
  readonly mapNomes: MapNomes | null
  /** The saved instrument that it belongs to. */
  sanfonaRef: Sanfona | null
  /**
   * The skins are replaceable and changeable in place. A theme that shares one with another would
   * change along with it, which is why clonar copies them.
   */
  teclaBrancaSkin: TeclaBrancaSkin | null
  teclaPretaSkin: TeclaPretaSkin | null
  baixoNormalSkin: BaixoNormalSkin
  baixoDoSkin: BaixoNormalSkin
  baixoLabMiSkin: BaixoNormalSkin
  bgBaixariaSkin: BgBaixariaSkin
  bgTecladoSkin: BgTecladoSkin
  parafusoSkin: Skin | null
  pinoSkin: Skin | null
  foleSkin: FoleSkin | null
  displayLCDPianoSkin: DisplayLCDPianoSkin | null
  btnPCSkin: BotaoPCSkin | null
  readonly tags: readonly TagCatTema[]
  /** It came with a saved instrument; false once a player has made it. */
  isPredefinido: boolean
  readonly tipoPadraoDesenhoTecladoDBA: TipoPadraoDesenhoTecladoDBA

  /**
   * Null and undefined both lead to the default. Skins are stored as they are given, without a
   * copy, so the caller hands them over.
   */
  constructor(c: CamposTema) {
    this.versao = c.versao ?? 1
    this.nome = c.nome
    this.mapNomes = c.mapNomes ?? null
    this.sanfonaRef = c.sanfonaRef ?? null
    this.teclaBrancaSkin = c.teclaBrancaSkin ?? null
    this.teclaPretaSkin = c.teclaPretaSkin ?? null
    this.baixoNormalSkin = c.baixoNormalSkin
    this.baixoDoSkin = c.baixoDoSkin
    this.baixoLabMiSkin = c.baixoLabMiSkin
    this.bgBaixariaSkin = c.bgBaixariaSkin
    this.bgTecladoSkin = c.bgTecladoSkin
    this.parafusoSkin = c.parafusoSkin ?? null
    this.pinoSkin = c.pinoSkin ?? null
    this.foleSkin = c.foleSkin ?? null
    this.displayLCDPianoSkin = c.displayLCDPianoSkin ?? null
    this.btnPCSkin = c.btnPCSkin ?? null
    this.tags = c.tags ?? []
    this.isPredefinido = c.isPredefinido ?? true
    this.tipoPadraoDesenhoTecladoDBA = c.tipoPadraoDesenhoTecladoDBA ?? 'TODAS_IGUAIS'
  }

  /** Strict: a theme comes from outside, and half a theme is none. */
  static fromJson(json: ObjetoJson): Tema {
    // Gives null for a part that cannot be resolved; the caller decides whether that is an error,
    // a default or simply no part.
    const ler = <T extends object>(chave: string, classe: ClasseSkin<T>) => resolveFromJson(classe, json[chave], classe.fromJson)
    // All three bass skins are required, and the field's name goes along for the error.
    const baixo = (chave: string) => exigir(ler(chave, BaixoNormalSkin), chave)
    // A document without an id is looked up under the default instrument, which must then be in
    // the map. The lookup uses peek, so reading a theme inside an effect does not subscribe that
    // effect to the map.
    const id = lerTexto(json.id) ?? TEMA_DEFAULT_SE_ERRO
    // Key skins that are missing stay null, while screws, pins, display, panel buttons and bellows
    // get their default look. A missing pattern becomes undefined here and 'TODAS_IGUAIS' in the
    // constructor; an unknown one is refused.
    return new Tema({
      versao: exigir(lerInteiro(json.versao), 'versao'),
      nome: exigir(lerTexto(json.nome), 'nome'),
      sanfonaRef: exigir(vnMapSanfonas.peek().get(id), `instrument ${id}`),
      mapNomes: mapNomesFromJson(json),
      bgBaixariaSkin: exigir(ler('bgBaixariaSkin', BgBaixariaSkin), 'bgBaixariaSkin'),
      teclaBrancaSkin: ler('teclaBrancaSkin', TeclaBrancaSkin),
      teclaPretaSkin: ler('teclaPretaSkin', TeclaPretaSkin),
      baixoNormalSkin: baixo('baixoNormalSkin'),
      baixoDoSkin: baixo('baixoDoSkin'),
      baixoLabMiSkin: baixo('baixoLabMiSkin'),
      bgTecladoSkin: exigir(ler('bgTecladoSkin', BgTecladoSkin), 'bgTecladoSkin'),
      parafusoSkin: lerParafusoOuPino(json.parafusoSkin) ?? Tema.criarSkinParafusoPinosDefault(true),
      pinoSkin: lerParafusoOuPino(json.pinoSkin) ?? Tema.criarSkinParafusoPinosDefault(false),
      displayLCDPianoSkin: ler('displayLCDPianoSkin', DisplayLCDPianoSkin) ?? DisplayLCDPianoSkin.criarLcdSkinDefault(),
      btnPCSkin: ler('btnPCSkin', BotaoPCSkin) ?? BotaoPCSkin.criarSkinDefault(),
      tipoPadraoDesenhoTecladoDBA: enumFromString(TipoPadraoDesenhoTecladoDBA.values, lerTexto(json.tipoPadraoDesenhoTeclado)) ?? undefined,
      tags: lerTags(json.tags),
      isPredefinido: lerFlag(json.isPredefinido) ?? true,
      foleSkin: ler('foleSkin', FoleSkin) ?? FoleSkin.criarFoleSkinDefault(),
    })
  }

  toJson(): Record<string, unknown> {
    // Some absent parts are written as null, others are left out, because spreading null adds no
    // field. Tags are written as text within the JSON, the form that lerTags expects: '["LISO"]'
    // and not a list. Changing the order of the fields changes the saved text.
    return {
      versao: this.versao,
      nome: this.nome,
      ...(this.sanfonaRef && { sanfonaRef: this.sanfonaRef.id }),
      isPredefinido: this.isPredefinido,
      ...(this.mapNomes && { mapNomes: mapNomesToJson(this.mapNomes) }),
      bgBaixariaSkin: this.bgBaixariaSkin.toJson(),
      bgTecladoSkin: this.bgTecladoSkin.toJson(),
      teclaBrancaSkin: this.teclaBrancaSkin?.toJson() ?? null,
      teclaPretaSkin: this.teclaPretaSkin?.toJson() ?? null,
      baixoNormalSkin: this.baixoNormalSkin.toJson(),
      baixoDoSkin: this.baixoDoSkin.toJson(),
      baixoLabMiSkin: this.baixoLabMiSkin.toJson(),
      // Button keyboards have no keys of their own in any theme.
      teclaBotoneiraBrancaSkin: null,
      teclaBotoneiraPretaSkin: null,
      teclaBotoneiraCMarcadaSkin: null,
      parafusoSkin: this.parafusoSkin?.toJson() ?? null,
      pinoSkin: this.pinoSkin?.toJson() ?? null,
      foleSkin: this.foleSkin?.toJson() ?? null,
      displayLCDPianoSkin: this.displayLCDPianoSkin?.toJson() ?? null,
      ...(this.btnPCSkin && { btnPCSkin: this.btnPCSkin.toJson() }),
      tags: JSON.stringify(this.tags),
    }
  }

  /** Reads a stored theme for its instrument. Fails when the text is no theme. */
  static createFromJsonStr(sanfona: Sanfona | null, texto: string): Tema {
    const relogio = iniciarBenchStateless()
    const json: unknown = JSON.parse(texto)
    // typeof also says "object" for null and for lists, so both are ruled out by name.
    if (typeof json !== 'object' || json === null || Array.isArray(json)) throw new TypeError('A theme must be an object')
    const tema = Tema.fromJson(json as ObjetoJson)
    // Replaces the instrument that fromJson found by the document's id. It has to happen before
    // the correction, which takes the category from here; with null the correction does nothing.
    tema.sanfonaRef = sanfona
    tema.tratarCorrigirSkinsPianoZefra()
    // The message is built inside a function, which leaves it to logd whether to call it.
    logd(() => finalizarBenchStateless('Tempo gasto para decodificar json do tema', relogio))
    return tema
  }

  /** Themes that come with a piano have a piano's black keys; only those of accordions and harmoniums keep their own shape. */
  private tratarCorrigirSkinsPianoZefra(): void {
    // A theme made by a player keeps the shape that was chosen, and a theme without black keys has
    // nothing to correct.
    if (!this.sanfonaRef || !this.isPredefinido || !this.teclaPretaSkin) return
    // Throws when the instrument has no sound bank, and reading the theme then fails with it.
    const { cat } = this.sanfonaRef.getBancoSom()
    const isComPalhetas =
      this.sanfonaRef.categoriaSuperior.name === 'ACCORDIONS' || cat === 'HARMONIUM_INDIANO_GERAL' || cat === 'HARMONIUM_INDIAN'
    // An ELECTRICPIANO theme stored with TP_FORMA2 ends up with TP_TD, while HARMONIUM_INDIAN
    // keeps TP_FORMA2. The skin is replaced by a changed copy and the one that was read stays
    // untouched.
    if (!isComPalhetas) this.teclaPretaSkin = this.teclaPretaSkin.clonar({ tipoForma: TipoFormaBotao.TP_TD })
  }

  /** A copy whose skins belong to it alone. */
  clonar({
    isPredefinido = true,
    tipoPadraoDesenhoTecladoDBA = this.tipoPadraoDesenhoTecladoDBA,
  }: Pick<CamposTema, 'isPredefinido' | 'tipoPadraoDesenhoTecladoDBA'> = {}): Tema {
    // Version and tags are not carried over, so the copy starts with version 1 and no tags. Names
    // and instrument are shared with the original. isPredefinido comes from the argument or is
    // true, whatever this theme says.
    return new Tema({
      nome: this.nome,
      mapNomes: this.mapNomes,
      sanfonaRef: this.sanfonaRef,
      teclaBrancaSkin: this.teclaBrancaSkin?.clonar(),
      teclaPretaSkin: this.teclaPretaSkin?.clonar(),
      baixoNormalSkin: this.baixoNormalSkin.clonar(),
      baixoDoSkin: this.baixoDoSkin.clonar(),
      baixoLabMiSkin: this.baixoLabMiSkin.clonar(),
      bgBaixariaSkin: this.bgBaixariaSkin.clonar(),
      bgTecladoSkin: this.bgTecladoSkin.clonar(),
      parafusoSkin: this.parafusoSkin?.clonarSkin(),
      pinoSkin: this.pinoSkin?.clonarSkin(),
      foleSkin: this.foleSkin?.clonar(),
      displayLCDPianoSkin: this.displayLCDPianoSkin?.clonar(),
      btnPCSkin: this.btnPCSkin?.clonar(),
      isPredefinido,
      tipoPadraoDesenhoTecladoDBA,
    })
  }

  /**
   * Hands out the theme's own skin and not a copy, so changing the result changes the theme. Null
   * means that the theme has no skin for this button.
   */
  getBotaoSkin(tipo: TipoBotao): BotaoSkin | null {
    switch (tipo) {
      case 'TECLA_BRANCA':
        return this.teclaBrancaSkin
      case 'TECLA_PRETA':
        return this.teclaPretaSkin
      case 'BAIXO_NORMAL':
        return this.baixoNormalSkin
      case 'BAIXO_DO':
        return this.baixoDoSkin
      // Both kinds of bass share one skin, so a change to one shows on the other.
      case 'BAIXO_LAB':
      case 'BAIXO_MI':
        return this.baixoLabMiSkin
      case 'TECLA_BOTONEIRA_BRANCA':
      case 'TECLA_BOTONEIRA_PRETA':
        throw new Error('TECLA DBA AINDA NÃO IMPLEMENTADA')
      default:
        return null
    }
  }

  /** What must be decoded before the theme can be painted, each picture once. */
  getTodasTexturasEImagensIsGerandoTema(): ImageHolder[] {
    // A part that is null adds nothing. Pictures are compared by path, so a texture used by both
    // the white and the black keys appears once in the list.
    const partes = [this.teclaBrancaSkin, this.teclaPretaSkin, this.bgBaixariaSkin, this.bgTecladoSkin, this.parafusoSkin]
    return unique(
      partes.flatMap(p => p?.getTodasImagens() ?? []),
      ih => ih.path,
    )
  }

  /**
   * With the default colour the texture shows unchanged; another colour tints it by modulation, in
   * line with how stored screws and pins are read.
   */
  static criarSkinParafusoPinosDefault(isParafuso: boolean, { cor = BRANCO }: { cor?: Cor } = {}): Skin {
    return new Skin({
      blendMode: 'modulate',
      boxFit: 'fill',
      textura: isParafuso ? TipoTextura.PARAFUSO_1 : TipoTextura.PINO_1,
      cor,
      usarColorFilterTint: false,
      repeat: 'repeat',
    })
  }

  toString(): string {
    const { nome, mapNomes, sanfonaRef, bgBaixariaSkin, teclaBrancaSkin, teclaPretaSkin, baixoNormalSkin, baixoDoSkin } = this
    // Fixed nulls: no theme has skins for button keys, yet they are printed with the others.
    const botoneira = { teclaBotoneiraSkin: null, teclaBotoneiraPretaSkin: null, teclaBotoneiraCMarcadaSkin: null }
    const { parafusoSkin, pinoSkin, foleSkin, tags } = this
    const campos = { nome, mapNomes, sanfonaRef, bgBaixariaSkin, teclaBrancaSkin, teclaPretaSkin, baixoNormalSkin, baixoDoSkin }
    // The order of the spreads is the order in the text. Each value is turned into text by its own
    // toString.
    const todos = Object.entries({ ...campos, ...botoneira, parafusoSkin, pinoSkin, foleSkin, tags })
    return `Tema{versao: ${this.versao}${todos.map(([campo, valor]) => `, ${campo}: ${valor}`).join('')}}`
  }
}

/** They are tinted by modulation alone, whatever the record says. */
function lerParafusoOuPino(valor: unknown): Skin | null {
  const skin = resolveFromJson(Skin, valor, Skin.fromJson)
  // Null lets fromJson put the default screw or pin in its place.
  if (!skin) return null
  skin.blendMode = 'modulate'
  skin.usarColorFilterTint = false
  // Compares the whole value: 0xff818181 becomes white, 0xff818182 is taken as a chosen colour and
  // stays.
  if (skin.cor === CINZA_ANTIGO) skin.cor = BRANCO
  return skin
}

/** A list inside a text, as it has always been stored. */
function lerTags(valor: unknown): TagCatTema[] {
  // The field must be a text that holds a list, such as '["LISO","VINTAGE"]'. A real list is
  // refused, and '[]' gives no tags.
  const lista: unknown = JSON.parse(exigir(lerTexto(valor), 'tags'))
  if (!Array.isArray(lista)) throw new TypeError('"tags" must hold a list')
  // One unknown tag makes the whole theme fail; it is not skipped.
  return lista.map(tag => exigir(enumFromString(TagCatTema.values, lerTexto(tag)), 'tag'))
}
