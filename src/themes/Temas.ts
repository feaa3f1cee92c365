import { buscarAsset } from '../foundation/buscarAsset'
import { ResourceManager } from '../foundation/ResourceManager'
import { abrirArquivosUsuario } from '../platform/abrirArquivosUsuario'
import { BaixoMarcaSkin } from '../skins/BaixoMarcaSkin'
import { BaixoNormalSkin } from '../skins/BaixoNormalSkin'
import { BgBaixariaInnerSkin } from '../skins/BgBaixariaInnerSkin'
import { BgBaixariaSkin } from '../skins/BgBaixariaSkin'
import { BgTecladoBottomSkin } from '../skins/BgTecladoBottomSkin'
import { BgTecladoLadoSkin } from '../skins/BgTecladoLadoSkin'
import { BgTecladoSkin } from '../skins/BgTecladoSkin'
import { BgBaixariaFormaInnerTipoTextura } from '../skins/formas/BgBaixariaFormaInnerTipoTextura'
import { BgBaixariaFormaOuterTipoTextura } from '../skins/formas/BgBaixariaFormaOuterTipoTextura'
import { BottomTecladoTipoTextura } from '../skins/formas/BottomTecladoTipoTextura'
import { LadoTecladoTipoTextura } from '../skins/formas/LadoTecladoTipoTextura'
import { TipoFormaBotao } from '../skins/formas/TipoFormaBotao'
import { TipoTextura } from '../skins/formas/TipoTextura'
import { TeclaBrancaSkin } from '../skins/TeclaBrancaSkin'
import { TeclaPretaSkin } from '../skins/TeclaPretaSkin'
import { StringsTemas } from '../texts/StringsTemas'
import type { Sanfona } from './Sanfona'
import { TEMA_DEFAULT_SE_ERRO } from './sanfonasEmbutidas'
import { Tema } from './Tema'
import { vnMapSanfonas } from './vnMapSanfonas'

/** A theme, and whether another one had to stand in for the wanted one. */
export type TemaAchado = readonly [tema: Tema, usedFallBack: boolean]

let vazio: Tema | null = null
let branca: Tema | null = null

/** Finds and reads the themes of saved instruments. */
export const Temas = {
  getPathSanfonaPredef(id: string): string {
    return `${ResourceManager.flavor.dirAssets.path}/temas_predefinidos/${id}.json`
  },

  /** A theme of the player's files that can't be read or makes no sense gives way to the default one. A packaged one must be right. */
  async getTema(sanfona: Sanfona): Promise<TemaAchado> {
    if (sanfona.isAssets) {
      const arquivo = await buscarAsset(Temas.getPathSanfonaPredef(sanfona.id))
      return [Tema.createFromJsonStr(sanfona, await arquivo.text()), false]
    }
    try {
      const arquivos = await abrirArquivosUsuario()
      const texto = new TextDecoder().decode(await arquivos.lerCaminho(sanfona.getFilePathJsonTema()))
      return [Tema.createFromJsonStr(sanfona, texto), false]
    } catch (erro) {
      console.warn(`The theme of ${sanfona.id} cannot be used`, erro)
      const [tema] = await Temas.getTemaById(TEMA_DEFAULT_SE_ERRO)
      return [tema, true]
    }
  },

  async getTemaById(id: string): Promise<TemaAchado> {
    const sanfonas = vnMapSanfonas.peek()
    const sanfona = sanfonas.get(id)
    if (sanfona) return Temas.getTema(sanfona)
    const padrao = sanfonas.get(TEMA_DEFAULT_SE_ERRO)
    if (!padrao) throw new Error('No instrument is known')
    const [tema] = await Temas.getTema(padrao)
    return [tema, true]
  },

  /** Stands in until the real theme is there; the editor starts from it too. */
  get EMPTY(): Tema {
    if (!vazio) {
      const baixo = new BaixoNormalSkin({ tipoForma: TipoFormaBotao.BAIXO_SALIENTE })
      vazio = new Tema({
        nome: 'EMPTY',
        baixoNormalSkin: baixo,
        baixoDoSkin: baixo.clonar(),
        baixoLabMiSkin: baixo.clonar(),
        bgBaixariaSkin: new BgBaixariaSkin({ tipoFormaOuter: BgBaixariaFormaOuterTipoTextura.REDONDA_1 }),
        bgTecladoSkin: new BgTecladoSkin({ bottomSkin: new BgTecladoBottomSkin({ tipoForma: BottomTecladoTipoTextura.DEFAULT_1 }) }),
      })
    }
    return vazio
  },

  /** The white instrument that the editor's preview begins with. */
  get defautBranca(): Tema {
    branca ??= criarBranca()
    return branca
  },
}

function criarBranca(): Tema {
  const corpo = 0xff1e1e1e
  const baixo = (cor: number, marcaSkin: BaixoMarcaSkin | null = null) =>
    new BaixoNormalSkin({ tipoForma: TipoFormaBotao.BAIXO_SALIENTE, cor, marcaSkin })
  const lado = () => new BgTecladoLadoSkin({ tipoForma: LadoTecladoTipoTextura.RETOFORA_RETODENTRO, isExibirSombraTop: true, cor: corpo })
  return new Tema({
    nome: StringsTemas.defaultBrancoNovo,
    teclaBrancaSkin: new TeclaBrancaSkin({ tipoForma: TipoFormaBotao.TB_MEDIA_PLANA, cor: 0xffc6c6c6 }),
    teclaPretaSkin: new TeclaPretaSkin({ tipoForma: TipoFormaBotao.TP_TD, cor: 0xff000000, scaleColorFilterTint: 1.7 }),
    baixoNormalSkin: baixo(0xff000000),
    baixoDoSkin: baixo(0xff000000, BaixoMarcaSkin.diamante1.clonar({ cor: 0xfffff8bd })),
    baixoLabMiSkin: baixo(0xff000000, BaixoMarcaSkin.relevogrande.clonar({ cor: 0xff000000 })),
    bgBaixariaSkin: new BgBaixariaSkin({
      tipoFormaOuter: BgBaixariaFormaOuterTipoTextura.REDONDA_1,
      cor: corpo,
      exibirBordaOuterBottom: true,
      bgBaixariaInnerSkin: new BgBaixariaInnerSkin({
        tipoForma: BgBaixariaFormaInnerTipoTextura.REDONDA_1,
        boxFit: 'fill',
        cor: 0xff343434,
        textura: TipoTextura.MADEIRA_1,
        repeat: 'repeat',
        alignment: { x: -1, y: 0 },
      }),
    }),
    bgTecladoSkin: new BgTecladoSkin({
      cor: corpo,
      ladoEsqSkin: lado(),
      ladoDirSkin: lado(),
      bottomSkin: new BgTecladoBottomSkin({ tipoForma: BottomTecladoTipoTextura.DEFAULT_1 }),
    }),
    tags: ['LISO'],
  })
}
