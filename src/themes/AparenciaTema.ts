import { cacheImagens } from '../foundation/MeuCustomImageCache'
import type { PintorPainel } from '../panel/PintorPainel'
import type { VestidoPainel } from '../panel/PintorPainelSkin'
import { TipoFormaBotao } from '../skins/formas/TipoFormaBotao'
import { carregarImagensSkin, listarImagens } from '../skins/imagensSkin'
import { PintorTeclaSkin } from '../skins/PintorTeclaSkin'
import { RealceComplexoBotao } from '../skins/RealceComplexoBotao'
import type { Skin } from '../skins/Skin'
import { TeclaBrancaSkin } from '../skins/TeclaBrancaSkin'
import { TeclaPretaSkin } from '../skins/TeclaPretaSkin'
import type { PecasPintadas } from './PecasPintadas'
import { PintorLados } from './PintorLados'
import { PintorPainelEmCache } from './PintorPainelEmCache'
import { PintorTeclaEmCache } from './PintorTeclaEmCache'
import type { Tema } from './Tema'
import type { TemaCoresRealces } from './TemaCoresRealces'

export type CriarPintorPainel = (vestido: VestidoPainel) => PintorPainel

/** One theme as the instrument wears it: the painters of keyboard and panel over their painted parts. */
export class AparenciaTema {
  readonly teclado: PintorTeclaEmCache
  readonly painel: PintorPainelEmCache
  readonly lados: PintorLados
  /** Every picture was there when the parts were painted. */
  isGuardavel = false

  constructor(
    readonly tema: Tema,
    readonly realces: TemaCoresRealces,
    readonly pecas: PecasPintadas,
    private readonly criarPintorPainel: CriarPintorPainel,
    private readonly isModoApresentacao = false,
  ) {
    const { bgBaixariaSkin, bgTecladoSkin: corpo, btnPCSkin, displayLCDPianoSkin } = tema
    const painel = criarPintorPainel({ btnPCSkin, displayLCDPianoSkin, bgBaixariaSkin, ladoEsqSkin: corpo.ladoEsqSkin })
    const { descritorTeclaBranca, descritorTeclaPreta } = realces
    const teclado = new PintorTeclaSkin({
      teclaBranca: tema.teclaBrancaSkin ?? new TeclaBrancaSkin({ tipoForma: TipoFormaBotao.TB_MEDIA_PLANA }),
      teclaPreta: tema.teclaPretaSkin ?? new TeclaPretaSkin({ tipoForma: TipoFormaBotao.TP_TD, cor: 0xff000000 }),
      corpo,
      realceBranca: new RealceComplexoBotao(() => descritorTeclaBranca),
      realcePreta: new RealceComplexoBotao(() => descritorTeclaPreta),
      margemPlate: painel.margemPlate,
    })
    const cores = `${descritorTeclaBranca.corBase}/${descritorTeclaPreta.corBase}`
    this.teclado = new PintorTeclaEmCache(teclado, pecas, cores, isModoApresentacao ? '_ma' : '')
    this.painel = new PintorPainelEmCache(painel, pecas)
    this.lados = new PintorLados(tema, pecas)
  }

  /** The same theme, painted anew: other highlight colours, or parts that had to wait for their pictures. */
  renovar(realces = this.realces, isModoApresentacao = this.isModoApresentacao): AparenciaTema {
    const nova = new AparenciaTema(this.tema, realces, this.pecas, this.criarPintorPainel, isModoApresentacao)
    nova.isGuardavel = this.isGuardavel
    return nova
  }

  async carregarImagens(): Promise<void> {
    const skins = skinsDoInstrumento(this.tema)
    await carregarImagensSkin(skins)
    this.pecas.isComImagens = true
    // A part that lacks a picture may be shown for now; the next start must try again.
    this.isGuardavel = skins.flatMap(listarImagens).every(ih => cacheImagens.obter(ih) !== null)
  }

  /** Paints, piece by piece, whatever the other look shows now. */
  *prepararComo(antiga: AparenciaTema): Generator<void> {
    yield* this.teclado.prepararComo(antiga.teclado)
    yield* this.painel.prepararComo(antiga.painel)
    yield* this.lados.prepararComo(antiga.lados)
  }
}

/** The skins that this edition draws. */
function skinsDoInstrumento(tema: Tema): Skin[] {
  const { teclaBrancaSkin, teclaPretaSkin, bgBaixariaSkin, bgTecladoSkin, btnPCSkin, displayLCDPianoSkin } = tema
  return [teclaBrancaSkin, teclaPretaSkin, bgBaixariaSkin, bgTecladoSkin, btnPCSkin, displayLCDPianoSkin].filter(s => s !== null)
}
