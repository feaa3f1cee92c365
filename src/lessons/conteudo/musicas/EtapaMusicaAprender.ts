import { toUpperCaseIf } from '../../../foundation/textos'
import { ArquivoSom, FAIXAS } from '../../../recording/ArquivoSom'
import { converterMidiFileToArquivoSom } from '../../../recording/converterMidiFileToArquivoSom'
import { lerMidi } from '../../../recording/lerMidi'
import type { ContextoRenderizacao } from '../../motor/ContextoRenderizacao'
import { ExecucaoAprender, type IcnCirculoEtapa, type OpcoesGerarArquivoSom } from '../../motor/ExecucaoAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import type { TipoVelocidadeExecucao } from '../../motor/TipoVelocidadeExecucao'
import type { TipoAutorMusicaAprender } from './TipoAutorMusicaAprender'

/** A song is the second stage of its group, although there is no first. */
const NUMERO = 2
/** What a song container has before its MIDI file. */
const PREFIXO = 23

/** A song of the catalogue, or one that the player opened: a recording or a MIDI file, read by whoever opened it. */
export type FonteMusica =
  { readonly tipo: 'CATALOGO'; readonly asset: string } | { readonly tipo: 'ABERTA'; readonly carregar: () => Promise<ArquivoSom> }

export interface DadosMusica {
  readonly nome: () => string
  readonly fonte: FonteMusica
  readonly tipoAutor: TipoAutorMusicaAprender
  /** The most popular song has the lowest number. */
  readonly popularidade: number
  /** Country code, or "worldWide". */
  readonly cc: string
  /** Ticks a second. */
  readonly customPPQVel?: number
  /** Octaves. */
  readonly addOitava?: number
  /** Semitones. */
  readonly transposicao?: number
}

/** A whole song. Its speed is its own. */
export class EtapaMusicaAprender extends ExecucaoAprender {
  constructor(readonly dados: DadosMusica) {
    const { fonte } = dados
    const isCatalogo = fonte.tipo === 'CATALOGO'
    const id = EtapaMusicaAprender.gerarId(isCatalogo ? fonte.asset : `aberta/${dados.nome()}`)
    super(id, NUMERO, 1, isCatalogo ? 'DEPENDE_ENCADEAMENTO' : 'SEMPRE_LIBERADO', true)
  }

  /** From a name that no language changes. Songs that the player opened have a folder before theirs: they never pass for one of ours. */
  static gerarId(musica: string): string {
    return `etapa_${NUMERO};musica_${musica}_TOCADA_COMPLETA`
  }
  static genKeyPrefTransposicaoAtual(id: string): string {
    return `PREFIX_KEY_PREF_TRANSPOSICAO_MUSICA_DBA_${id}`
  }

  getModalidade(): TipoModalidadeAprender {
    return TipoModalidadeAprender.MUSICAS
  }

  get isCatalogo(): boolean {
    return this.dados.fonte.tipo === 'CATALOGO'
  }

  async gerarArquivoSom(
    _velocidade: TipoVelocidadeExecucao,
    contexto: Pick<ContextoRenderizacao, 'lerAsset'>,
    { transposicaoPosteriori = 0 }: OpcoesGerarArquivoSom = {},
  ): Promise<ArquivoSom> {
    const { fonte, customPPQVel, addOitava = 0, transposicao = 0 } = this.dados
    if (fonte.tipo === 'ABERTA') {
      const arquivo = await fonte.carregar()
      return new ArquivoSom(
        arquivo.header,
        arquivo.tracks.filter(t => t.trackId !== FAIXAS.loop && t.trackId !== FAIXAS.metronomo),
      )
    }
    const container = await contexto.lerAsset(EtapaMusicaAprender.getAsset(fonte.asset))
    return converterMidiFileToArquivoSom(lerMidi(container.subarray(PREFIXO)), addOitava * 12 + transposicao + transposicaoPosteriori, {
      PPQ: customPPQVel,
      addNumDedoByVelocity: true,
      customName: this.dados.nome(),
    })
  }

  static getAsset(asset: string): string {
    return `assets/sounds/musicas_licoes/${asset}.xaud`
  }

  getNomeUI({ toUpperCase = false }: { toUpperCase?: boolean } = {}): string {
    return toUpperCaseIf(this.dados.nome(), toUpperCase)
  }
  getDescricaoCurta(_comEtapa: boolean, opcoes: { toUpperCase?: boolean } = {}): string {
    return this.getNomeUI(opcoes)
  }
  getIcnCirculo(): IcnCirculoEtapa {
    return { tipo: 'AUTOR' }
  }
}
