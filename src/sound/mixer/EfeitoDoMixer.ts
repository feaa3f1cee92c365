/*
 * Reads and changes one audio effect of the keyboards' sampler on behalf of the mixer. The effect
 * record is looked up in the player's map at every access and not kept here. While it is absent,
 * reads give fallback values and writes do nothing. Changes from a knob, a preset or the on/off
 * switch write into the record and end in enviar, which passes it to the player and stores it if
 * asked.
 */
import { UtilA } from '../../foundation/UtilA'
import type { AudioFXHolder, IdEfeito } from '../../platform/sampler/AudioFXHolder'
import type { ValorParamFX } from '../../platform/sampler/AudioFXParamInfo'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import type { PresetInfo } from '../PresetInfo'
import type { Fase } from './Fase'
import type { ServicosMixer } from './ServicosMixer'

function getNomeUIAudioFx(id: IdEfeito): string {
  return { REVERB: Strings.labelReverb, DELAY: Strings.labelDelay, DISTORTION: Strings.labelDistortion, EQ: Strings.labelEqualizador }[id]
}

/** One effect of the keyboards. A change sounds at once, also while the effect is off; then a toast says why nothing is heard. */
export class EfeitoDoMixer {
  constructor(
    private readonly audio: ServicosMixer['audio'],
    readonly id: IdEfeito,
  ) {}

  private get efeito(): AudioFXHolder | undefined {
    return this.audio.soundBank.soundPlayerVK.mapAudioFX.get(this.id)
  }

  get nomeUI(): string {
    return getNomeUIAudioFx(this.id)
  }

  get isAtivo(): boolean {
    return this.efeito?.isAtivo ?? false
  }

  getMinMax(param: string): readonly [min: number, max: number] {
    const info = this.efeito?.params.get(param)
    return [info?.min ?? 0, info?.max ?? 100]
  }

  /**
   * A number is clamped to the parameter's range: 130 in a range of 0 to 100 reads as 100. A
   * missing or textual value gives padrao, which is not clamped.
   */
  getNumero(param: string, padrao: number): number {
    const valor = this.efeito?.params.get(param)?.value
    const [min, max] = this.getMinMax(param)
    return typeof valor === 'number' ? Math.min(max, Math.max(min, valor)) : padrao
  }

  getTexto(param: string): string | null {
    const valor = this.efeito?.params.get(param)?.value
    return typeof valor === 'string' ? valor : null
  }

  /** A knob turns. */
  onKnob(param: string, fase: Fase, valor: number): void {
    // The hint appears once per drag, at its start. The moves in between are sent to the player,
    // but storing waits for the finger to lift.
    if (fase === true) this.avisarSeInativo()
    this.mudar(param, valor, fase === false)
  }

  escolherPreset({ idPreset }: PresetInfo): void {
    this.avisarSeInativo()
    this.mudar('preset', idPreset, true)
  }

  setAtivo(isAtivo: boolean): void {
    const { efeito } = this
    if (!efeito) return
    efeito.isAtivo = isAtivo
    this.enviar(efeito, true)
    if (isAtivo) UtilA.exibirToast2(`${this.nomeUI} ${Strings.labelAtivo.toLowerCase()}`, 1200, null, { ignorarToques: true })
  }

  private mudar(nome: string, valor: ValorParamFX, isSalvar: boolean): void {
    const { efeito } = this
    const param = efeito?.params.get(nome)
    // A parameter that this effect doesn't have is dropped here, with nothing sent or stored.
    if (!efeito || !param) return
    param.value = valor
    this.enviar(efeito, isSalvar)
  }

  private enviar(efeito: AudioFXHolder, isSalvar: boolean): void {
    const { audio } = this
    // A refusal by the player is logged and goes no further. Storing doesn't wait for the answer,
    // so the settings are kept even if the player fails to take them.
    audio.soundBank.soundPlayerVK.setAudioFXParams(efeito).catch(erro => console.error(`${efeito.id} did not take its settings`, erro))
    if (isSalvar) audio.salvarPrefsAudioFx(efeito)
  }

  private avisarSeInativo(): void {
    // isAtivo is also false when the effect is missing, so its presence is checked separately.
    if (this.efeito && !this.isAtivo)
      UtilA.exibirToast2(formatar(Strings.msgEfeitoInativoAtivePrimeiroDialogMixer, this.nomeUI), 2000, 'info', { ignorarToques: true })
  }
}
