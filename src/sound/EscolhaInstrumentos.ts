import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { ArquivoPresetInstrumento } from './ArquivoPresetInstrumento'
import type { BancoSom } from './BancoSom'
import type { GerenciadorAudio } from './GerenciadorAudio'
import { RegiaoRegistro } from './RegiaoRegistro'
import type { Registro } from './Registro'
import type { ServicosSom } from './ServicosSom'

const KEY_JA_ATIVOU_CAMADA = 'KEY_PREF_JA_ATIVOU_SWITCH_INSTRUMENTO_CAMADA_2'

export function gerarKeyPrefInstrumento2aCamadaAtivo(regiao: RegiaoRegistro): string {
  return `KEY_PREF_INSTRUMENTO_2A_CAMADA_ATIVO_${regiao}`
}

/** Brings the instruments that the player wants to the regions, with everything that this takes. Of quick wishes the last one holds. */
export class EscolhaInstrumentos {
  /** The newest wish of each region. What an older one has fetched comes too late. */
  private readonly desejos = new Map<RegiaoRegistro, number>()
  private ultimoDesejo = 0
  /** A layer that is being taken away; a new one waits for it. */
  private readonly remocoes = new Map<RegiaoRegistro, Promise<void>>()
  private isPrimeiraCamadaNestaVez = false

  constructor(
    private readonly audio: GerenciadorAudio,
    private readonly servicos: ServicosSom,
  ) {}

  /**
   * The player taps an instrument. A missing bank is fetched first, under a dialog that says so; a missing sound layer is made.
   * Of quick taps on one region the last one holds. Answers whether the instrument plays in the end.
   */
  async tocar(
    isDisponivel: boolean,
    registro: Registro,
    regiao: RegiaoRegistro,
    { onPosTap }: { onPosTap?: () => void } = {},
  ): Promise<boolean> {
    const isAtual = this.desejar([regiao])
    if (!isDisponivel && !(await this.garantirBancos([registro], () => isAtual(regiao)))) return false
    return this.tocarNaRegiao(registro, regiao, isAtual, onPosTap)
  }

  private async tocarNaRegiao(
    registro: Registro,
    regiao: RegiaoRegistro,
    isAtual: (regiao: RegiaoRegistro) => boolean,
    onPosTap?: () => void,
  ): Promise<boolean> {
    if (RegiaoRegistro.isCamada(regiao)) await this.remocoes.get(regiao)
    if (!isAtual(regiao)) return false
    if (RegiaoRegistro.isCamada(regiao)) {
      await this.getTecladoDe(regiao)?.setCamadaSom(regiao)
      this.lembrarCamada(regiao, true)
    }
    const chegou = new Promise<boolean>(onFim => {
      const isNova = this.audio.tapTrocarRegistro_tudoJaGarantido(registro, () => {}, true, { regiao, onFim })
      if (isNova) this.servicos.onTrocouRegistro(registro.id, 'trocou de registro')
    })
    onPosTap?.()
    return chegou
  }

  /** Notes what the player wants of these regions now. The answer tells whether that is still a region's newest wish. */
  private desejar(regioes: readonly RegiaoRegistro[]): (regiao: RegiaoRegistro) => boolean {
    const desejo = ++this.ultimoDesejo
    for (const regiao of regioes) this.desejos.set(regiao, desejo)
    return regiao => this.desejos.get(regiao) === desejo
  }

  /** True when every bank is on the device, if need be after a download. */
  private async garantirBancos(registros: readonly Registro[], isDesejado: () => boolean): Promise<boolean> {
    const bancos: BancoSom[] = []
    for (const r of registros)
      if (!r.isRegistroExclusivoSanfona && !r.isPreInstalado(r.isFreeBass) && !(await r.bancoSom.checarIntegridadeDisco()))
        bancos.push(r.bancoSom)
    if (bancos.length === 0) return true
    if (!isDesejado()) return false
    try {
      const { DialogDownloadItensState } = await import('./DialogDownloadItens')
      return await DialogDownloadItensState.baixar(bancos)
    } catch (erro) {
      console.error('The download could not be shown', erro)
      this.audio.soundBank.avisarFalhaRede(bancos.map(b => b.getNomeUI()).join(', '))
      return false
    }
  }

  /** Takes the instrument that sounds together with a keyboard's own away again. */
  removerCamadaSom(regiao: RegiaoRegistro): Promise<void> {
    this.desejar([regiao])
    this.lembrarCamada(regiao, false)
    const remocao = this.getTecladoDe(regiao)?.removerCamadaSom(regiao) ?? Promise.resolve()
    this.remocoes.set(regiao, remocao)
    return remocao
  }

  /** At the start: the second instrument of the last time, if its bank is on the device. */
  async restaurarCamadaSom(regiao: RegiaoRegistro): Promise<void> {
    if (GerenciadorPreferences.prefs?.getBool(gerarKeyPrefInstrumento2aCamadaAtivo(regiao)) !== true) return
    const { soundBank } = this.audio
    if (!this.getTecladoDe(regiao) || soundBank.mapRegistrosAtuais.peek().has(regiao)) return
    // The last time may have ended before the first choice was loaded and noted.
    const registro =
      soundBank.mapRegistros.peek().get(soundBank.getUltimoRegistroSalvoPrefs(regiao) ?? '') ?? soundBank.getRegistroDefault(regiao)
    const isAtual = this.desejar([regiao])
    if (await registro.bancoSom.checarIntegridadeDisco()) await this.tocarNaRegiao(registro, regiao, isAtual)
  }

  /** Counts the use of a second instrument: from the second time on it is a useful action, and so is ending the first. */
  computarUsoCamadaSom(isLigando: boolean): void {
    const { prefs } = GerenciadorPreferences
    const isPrimeira = prefs?.getBool(KEY_JA_ATIVOU_CAMADA) !== true
    if (isLigando && isPrimeira) {
      void prefs?.setBool(KEY_JA_ATIVOU_CAMADA, true)
      this.isPrimeiraCamadaNestaVez = true
    } else if (isLigando || this.isPrimeiraCamadaNestaVez) this.servicos.onAcaoUtil()
  }

  /** The player has done something worth while. */
  computarAcaoUtil(): void {
    this.servicos.onAcaoUtil()
  }

  private lembrarCamada(regiao: RegiaoRegistro, isAtiva: boolean): void {
    void GerenciadorPreferences.prefs?.setBool(gerarKeyPrefInstrumento2aCamadaAtivo(regiao), isAtiva)
  }

  /**
   * Makes the regions play what a preset lists. Banks that are missing are fetched first, all together; when
   * that fails nothing changes. Layers that the preset doesn't list go away.
   */
  async aplicarPreset({ lPresets }: ArquivoPresetInstrumento): Promise<boolean> {
    const { mapRegistros, mapRegistrosAtuais } = this.audio.soundBank
    const escolhas = lPresets.flatMap(({ regiao, idBancoSom }) => {
      const registro = mapRegistros.peek().get(idBancoSom)
      return registro && this.getTecladoDe(regiao) ? [{ regiao, registro }] : []
    })
    const camadas = [...mapRegistrosAtuais.peek().keys()].filter(RegiaoRegistro.isCamada)
    const sobrando = camadas.filter(regiao => !lPresets.some(p => p.regiao === regiao))
    const isAtual = this.desejar([...escolhas.map(e => e.regiao), ...sobrando])
    if (
      !(await this.garantirBancos(
        escolhas.map(e => e.registro),
        () => escolhas.some(e => isAtual(e.regiao)),
      ))
    )
      return false
    await Promise.all(sobrando.filter(isAtual).map(regiao => this.removerCamadaSom(regiao)))
    const mudam = escolhas.filter(({ regiao, registro }) => mapRegistrosAtuais.peek().get(regiao)?.id !== registro.id)
    const chegaram = await Promise.all(mudam.map(({ regiao, registro }) => this.tocarNaRegiao(registro, regiao, isAtual)))
    return chegaram.every(Boolean)
  }

  private getTecladoDe(regiao: RegiaoRegistro) {
    return RegiaoRegistro.isTecladoSecundario(regiao) ? this.servicos.getTecladoSecundario() : this.servicos.getTeclado()
  }
}
