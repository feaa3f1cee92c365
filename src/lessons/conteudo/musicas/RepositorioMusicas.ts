/*
 * Builds the song catalogue from the JSON table. Each row that is recorded and meant for the
 * player's region becomes a group with a single stage, and its popularity number may be moved back
 * on the way. All rows are turned into groups at construction, but no MIDI file is read then.
 */
import { isIndiaAsia } from '../../../foundation/dispositivo'
import { Strings } from '../../../texts/Strings'
import { GrupoExecucoesAprender } from '../../motor/GrupoExecucoesAprender'
import { TipoModalidadeAprender } from '../../motor/TipoModalidadeAprender'
import { AbstractRepositorioExecucoesAprender } from '../AbstractRepositorioExecucoesAprender'
import { EtapaMusicaAprender } from './EtapaMusicaAprender'
import { isTipoAutor } from './TipoAutorMusicaAprender'
import tabela from './tabelaMusicas.json'

/** From this number on songs are for India and its neighbours; there they come first. */
const PRIMEIRA_INDIANA = 101
/**
 * Added to the popularity number of the other songs when the Indian ones are offered, so 3 becomes
 * 23 and ranks behind them. A negative number is left as it is and stays in front.
 */
const NUM_INDIANAS = 20

interface LinhaMusica {
  readonly numero: number
  /** The key of a title that has translations. */
  readonly chave?: string
  readonly titulo?: string
  readonly asset: string
  readonly autor: string
  readonly popularidade: number
  readonly cc: string
  readonly ppq?: number
  readonly oitava?: number
  readonly transposicao?: number
  /** Songs that nobody has written down yet are not offered. */
  readonly gravada?: boolean
}

/** One song. */
export class MusicaGrupo extends GrupoExecucoesAprender<EtapaMusicaAprender> {
  constructor(numero: number, musica: EtapaMusicaAprender) {
    super(numero, TipoModalidadeAprender.MUSICAS, [musica])
  }
  get nome(): string {
    return this.lExecucoes[0]?.getNomeUI() ?? ''
  }
}

export class RepositorioMusicas extends AbstractRepositorioExecucoesAprender<MusicaGrupo> {
  constructor(isComIndianas = isIndiaAsia()) {
    const linhas: readonly LinhaMusica[] = tabela
    const isIndiana = ({ numero }: LinhaMusica) => numero >= PRIMEIRA_INDIANA
    super(
      1,
      linhas
        .filter(linha => linha.gravada && (isComIndianas || !isIndiana(linha)))
        .map(linha => criarGrupo(linha, isComIndianas && !isIndiana(linha) && linha.popularidade >= 0 ? NUM_INDIANAS : 0)),
    )
  }
}

function criarGrupo({ numero, chave, titulo = '', asset, autor, popularidade, cc, ...tons }: LinhaMusica, recuo: number): MusicaGrupo {
  // One unknown author in the table stops the whole repository from being built, not just this
  // song.
  if (!isTipoAutor(autor)) throw new Error(`${asset} has an unknown author: ${autor}`)
  const musica = new EtapaMusicaAprender({
    // A function, so the title is looked up at each call; a translation key wins over the fixed
    // title.
    nome: () => (chave ? Strings[chave as keyof typeof Strings] : titulo),
    fonte: { tipo: 'CATALOGO', asset },
    tipoAutor: autor,
    popularidade: popularidade + recuo,
    cc,
    customPPQVel: tons.ppq,
    addOitava: tons.oitava,
    transposicao: tons.transposicao,
  })
  return new MusicaGrupo(numero, musica)
}
