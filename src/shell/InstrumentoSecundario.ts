import type { ReadonlySignal } from '@preact/signals'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import type { SoundBank } from '../sound/SoundBank'
import { TipoModoPlay } from '../sound/TipoModoPlay'

/** What the second keyboard plays when nobody has chosen: the first of these that the main one doesn't play. */
const ESCOLHA_PADRAO = ['grand_piano_1', 'electric_piano_1', 'fantasia_pad_1']
const REGIAO: RegiaoRegistro = 'TECLADO_SECUNDARIO'
const CAMADA: RegiaoRegistro = 'TECLADO_SECUNDARIO_CAMADA_2'

export type BancoDoSecundario = Pick<
  SoundBank,
  | 'mapRegistros'
  | 'mapRegistrosAtuais'
  | 'mapIdsSoundBank'
  | 'getUltimoRegistroSalvoPrefs'
  | 'getRegistroDefault'
  | 'setRegistroAtualByRegiao'
  | 'salvarUltimoRegistroUsadoRegiao'
  | 'descarregarSamples'
>

/**
 * Gives the second keyboard its instrument while there is one, and lets go of it afterwards. Each run looks at the play mode
 * as it is then, and runs follow one another: after quick changes the last one holds.
 */
export class InstrumentoSecundario {
  private fila: Promise<void> = Promise.resolve()

  constructor(
    private readonly vnModoPlay: ReadonlySignal<TipoModoPlay>,
    private readonly getTeclado: () => TecladoPianoState | null,
    private readonly getBanco: () => BancoDoSecundario | null,
  ) {}

  /** Done when the instrument is chosen; its samples arrive after that. */
  acertar(): Promise<void> {
    this.fila = this.fila.then(() => this.acertarAgora()).catch(erro => console.error('The second keyboard has no instrument', erro))
    return this.fila
  }

  private async acertarAgora(): Promise<void> {
    const banco = this.getBanco()
    if (!banco) return
    if (!TipoModoPlay.isModo2RowsQualquer(this.vnModoPlay.peek())) return this.soltar(banco)
    const escolhido = banco.mapRegistrosAtuais.peek().get(REGIAO) ?? (await this.escolher(banco))
    const teclado = this.getTeclado()?.vnTecladoSecundario.peek()
    // The player may have gone back to one keyboard while the bank was looked up; the next run takes care of that.
    if (!escolhido || !teclado) return
    if (banco.mapRegistrosAtuais.peek().get(REGIAO) !== escolhido) banco.setRegistroAtualByRegiao(escolhido, REGIAO)
    if (banco.mapRegistrosAtuais.peek().has(CAMADA)) teclado.setCamadaSom(CAMADA)
    this.carregar(banco, teclado, escolhido)
  }

  /** The last one used here, else one that differs from the main keyboard's. A bank that isn't on the device can't play. */
  private async escolher(banco: BancoDoSecundario): Promise<Registro | null> {
    const principal = banco.mapRegistrosAtuais.peek().get('TECLADO')
    if (!principal) return null
    const registros = banco.mapRegistros.peek()
    const idPadrao = ESCOLHA_PADRAO.find(id => id !== principal.bancoSom.id)
    const registro = registros.get(banco.getUltimoRegistroSalvoPrefs(REGIAO) ?? '') ?? registros.get(idPadrao ?? '') ?? principal
    if (!(await registro.bancoSom.checarIntegridadeDisco())) return banco.getRegistroDefault(REGIAO)
    banco.salvarUltimoRegistroUsadoRegiao(registro, REGIAO)
    return registro
  }

  private carregar(banco: BancoDoSecundario, teclado: TecladoPianoState, registro: Registro): void {
    const isAtual = () => banco.mapRegistrosAtuais.peek().get(REGIAO) === registro
    const onFimCarregamentoCompleto = (numFalhas: number) => {
      if (!isAtual()) return
      const padrao = banco.getRegistroDefault(REGIAO)
      if (numFalhas === 0) teclado.carregarTodosBotoes({ ordenamentoEmPontoFocal: true })
      else if (padrao !== registro) {
        banco.setRegistroAtualByRegiao(padrao, REGIAO)
        teclado.carregarTodosBotoes({ ordenamentoEmPontoFocal: true })
      }
    }
    teclado.carregarBotoesVisiveis({ ordenamentoEmPontoFocal: true, onFimCarregamentoCompleto })
  }

  private async soltar(banco: BancoDoSecundario): Promise<void> {
    for (const regiao of [REGIAO, CAMADA]) {
      const idBanco = banco.mapIdsSoundBank.get(regiao)
      if (idBanco === undefined) continue
      banco.setRegistroAtualByRegiao(null, regiao)
      await banco.descarregarSamples([idBanco])
    }
  }
}
