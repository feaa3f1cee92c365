import { isLowBudgetPerf } from '../foundation/dispositivo'
import { FirestoreUtils } from '../foundation/FirestoreUtils'
import { ligacaoOuNada } from '../foundation/Ligacoes'
import type { Milissegundos } from '../foundation/unidades'
import { RegiaoRegistro } from './RegiaoRegistro'
import type { Registro } from './Registro'
import type { ServicosSom, TecladoSom } from './ServicosSom'
import type { SoundBank } from './SoundBank'

export interface OpcoesTroca {
  customTxtDialogCarregando?: string | null
  exibirDialogCarregando?: boolean
  /** The first keys can be played. */
  onFimTroca?: () => void
}

/** What played in a region before anybody began to change it. */
interface Anterior {
  readonly registro: Registro | null
  readonly idBanco: string | null
}

const LIMITE_CARREGANDO: Milissegundos = 10_000
const ESPERA_NOVA_TENTATIVA: Milissegundos = 3000

/**
 * Changes the instrument of regions. The old samples stay until the new ones are there, so a failure costs nothing.
 * Each region follows its newest wish; what an older one still loads is dropped.
 */
export class TrocaRegistro {
  private geracao = 0
  /** Regions that are changing, with the newest wish of each. */
  private readonly vigentes = new Map<RegiaoRegistro, number>()
  private readonly anteriores = new Map<RegiaoRegistro, Anterior>()

  constructor(
    private readonly banco: SoundBank,
    private readonly servicos: ServicosSom,
  ) {}

  isTrocando(regiao: RegiaoRegistro): boolean {
    return this.vigentes.has(regiao)
  }

  /** The region has no instrument any more: what is on its way to it comes too late. */
  abandonar(regiao: RegiaoRegistro): void {
    if (!this.vigentes.delete(regiao)) return
    this.geracao++
    const idBanco = this.anteriores.get(regiao)?.idBanco ?? null
    this.anteriores.delete(regiao)
    void this.soltarBancos([idBanco])
  }

  async trocar(
    registro: Registro,
    descarregar: readonly RegiaoRegistro[],
    setar: readonly RegiaoRegistro[],
    opcoes: OpcoesTroca,
    isNovaTentativa = false,
  ): Promise<boolean> {
    if (!registro.isRegistroExclusivoSanfona) FirestoreUtils.setJaExibiuSeloNovo(registro.bancoSom.id)
    const geracao = ++this.geracao
    const regioes = [...new Set([...descarregar, ...setar])]
    const abandonados: string[] = []
    for (const regiao of regioes) {
      const idBanco = this.banco.mapIdsSoundBank.get(regiao) ?? null
      if (!this.vigentes.has(regiao))
        this.anteriores.set(regiao, { registro: this.banco.mapRegistrosAtuais.peek().get(regiao) ?? null, idBanco })
      else if (idBanco !== null) abandonados.push(idBanco)
      this.vigentes.set(regiao, geracao)
    }
    for (const regiao of setar) this.banco.setRegistroAtualByRegiao(registro, regiao)
    await this.soltarBancos(abandonados)
    const isVigente = () => regioes.every(regiao => this.vigentes.get(regiao) === geracao)
    const chegou = isVigente() && (await this.carregar(setar, opcoes, isVigente))
    if (!isVigente()) return false
    if (chegou) {
      await this.confirmar(registro, regioes, setar)
      // The rest follows in peace, so that no key is silent when the keyboard is scrolled.
      if (!isLowBudgetPerf()) this.getTeclado(setar[0])?.carregarTodosBotoes()
      return true
    }
    await this.voltar(registro, regioes, setar)
    if (isNovaTentativa) this.banco.avisarFalhaRede(registro.nomeUI)
    else {
      this.avisarErro()
      void this.tentarDeNovo(registro, descarregar, setar)
    }
    return false
  }

  /** Loads what can be played first. False as soon as one sample failed. */
  private carregar(setar: readonly RegiaoRegistro[], opcoes: OpcoesTroca, isVigente: () => boolean): Promise<boolean> {
    const { customTxtDialogCarregando = null, exibirDialogCarregando = true, onFimTroca } = opcoes
    const teclado = this.getTeclado(setar[0])
    if (!teclado) {
      onFimTroca?.()
      return Promise.resolve(true)
    }
    const esconder = exibirDialogCarregando ? this.servicos.exibirCarregando(customTxtDialogCarregando, LIMITE_CARREGANDO) : null
    const { isModoArpejadorAtivo, isRegioesAcordesToqueAtivo, vnModoTeclado } = teclado
    const precisaDeTodos = isModoArpejadorAtivo || isRegioesAcordesToqueAtivo || vnModoTeclado.peek() === 'MODO_ACORDES'
    return new Promise(responder =>
      teclado.carregarBotoes(precisaDeTodos ? teclado.getTodosBotoesOrdemCarregar() : teclado.getBotoesVisiveis(), false, {
        ordenamentoEmPontoFocal: true,
        numSamplesCallbackEarly: isLowBudgetPerf() ? 17 : 12,
        onFimCarregamentoEarly: numFalhas => {
          esconder?.()
          if (numFalhas > 0) responder(false)
          else if (isVigente()) {
            onFimTroca?.()
            if (this.servicos.isMidiConectado()) teclado.carregarTodosBotoes()
            this.servicos.carregarBotoesReprodutorAtual()
          }
        },
        onFimCarregamentoCompleto: numFalhas => {
          esconder?.()
          responder(numFalhas === 0)
        },
      }),
    )
  }

  private getTeclado(regiao: RegiaoRegistro | undefined): TecladoSom | null {
    if (!regiao || !RegiaoRegistro.isTeclado(regiao)) return null
    return RegiaoRegistro.isTecladoSecundario(regiao) ? this.servicos.getTecladoSecundario() : this.servicos.getTeclado()
  }

  private async confirmar(registro: Registro, regioes: readonly RegiaoRegistro[], setar: readonly RegiaoRegistro[]): Promise<void> {
    const [primeira] = setar
    if (primeira) this.banco.salvarUltimoRegistroUsadoRegiao(registro, primeira)
    const antigos = regioes.map(regiao => this.anteriores.get(regiao)?.idBanco ?? null)
    this.encerrar(regioes)
    await this.soltarBancos(antigos)
  }

  /** Gives each region its own old instrument back. One that had none keeps the new one, as far as it has come. */
  private async voltar(registro: Registro, regioes: readonly RegiaoRegistro[], setar: readonly RegiaoRegistro[]): Promise<void> {
    const novos = setar.map(regiao => this.banco.gerarIdSoundBank(registro, regiao))
    for (const regiao of setar) {
      const anterior = this.anteriores.get(regiao)?.registro
      if (anterior) this.banco.setRegistroAtualByRegiao(anterior, regiao)
    }
    this.encerrar(regioes)
    await this.soltarBancos(novos)
  }

  private encerrar(regioes: readonly RegiaoRegistro[]): void {
    for (const regiao of regioes) {
      this.vigentes.delete(regiao)
      this.anteriores.delete(regiao)
    }
  }

  /** Lets go of banks that no region plays or may have to go back to. */
  private async soltarBancos(ids: readonly (string | null)[]): Promise<void> {
    const emUso = new Set([...this.banco.mapIdsSoundBank.values(), ...[...this.anteriores.values()].map(a => a.idBanco)])
    await this.banco.descarregarSamples([...new Set(ids)].filter((id): id is string => id !== null && !emUso.has(id)))
  }

  private async tentarDeNovo(registro: Registro, descarregar: readonly RegiaoRegistro[], setar: readonly RegiaoRegistro[]): Promise<void> {
    const { geracao } = this
    if (registro.isPreInstalado(registro.isFreeBass)) await new Promise(pronto => setTimeout(pronto, ESPERA_NOVA_TENTATIVA))
    else if (!(await new Promise<boolean>(fim => void registro.bancoSom.baixar(fim, () => {})))) {
      this.banco.avisarFalhaRede(registro.nomeUI)
      return
    }
    // The player has chosen something else meanwhile.
    if (geracao === this.geracao) await this.trocar(registro, descarregar, setar, { exibirDialogCarregando: false }, true)
  }

  private avisarErro(): void {
    const texto = ligacaoOuNada('textos')?.().msgErroAoTrocarRegistro
    if (texto) ligacaoOuNada('exibirToast')?.(texto, 5000, 'error-outline', {})
  }
}
