/*
 * Holds the sound and look settings of a playing surface, filled once from the stored preferences
 * when it is built. Damaged or out-of-range numbers are brought into range or replaced on the way
 * in, but the setters take values unchecked. What the drawing depends on sits in signals, so views
 * that read the getters follow changes; pan, sustain, vibration and balloons are plain fields that
 * redraw nothing.
 */
import { type Signal, signal } from '@preact/signals'
import { ColorsRes } from '../foundation/ColorsRes'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { limitar } from '../foundation/limitar'
import type { Cor, Milissegundos } from '../foundation/unidades'
import type { PreferencesHolder } from './PreferencesHolder'
import type { TipoBotao } from './TipoBotao'
import { TipoNotacao } from './TipoNotacao'
import { TIPOS_VIBRACAO, type TipoVibracao } from './TipoVibracao'

const SUSTAIN_LINEAR_MAX: Milissegundos = 5000
const ESCALAS_FONTE = [0.75, 1, 1.4, 1.75]
/**
 * NaN must be caught before limiting, since comparisons with it are all false.
 */
const finitoOu = (v: number, padrao: number) => (Number.isFinite(v) ? v : padrao)

/**
 * How a surface sounds and looks, as the player has set it. The drawn surface follows by itself.
 * Setting something here only keeps it for now; whoever lets the player choose also saves the preference.
 */
export abstract class AjustesSonorizador {
  readonly vnExibirNotas: Signal<boolean>
  readonly volume: Signal<number>

  /** −1 is left, 1 is right. */
  pan: number
  /** Release fade in milliseconds; −1 uses the register's own. */
  sustain: Milissegundos
  tipoVibracao: TipoVibracao

  /** Luminance of each kind's skin; it decides between dark and light names. */
  readonly vnLuminanceSkinPorTipo = signal<ReadonlyMap<TipoBotao, number>>(new Map())

  private readonly vnExibirOitavaNotas: Signal<boolean>
  private readonly vnRealcarBotoesPress: Signal<boolean>
  private readonly vnCorRealce: Signal<Cor>
  private readonly vnTipoNotacao: Signal<TipoNotacao>
  private readonly vnIdxFontScale: Signal<number>
  private exibirBaloes: boolean

  constructor(readonly preferencesHolder: PreferencesHolder) {
    const ph = preferencesHolder
    this.vnExibirNotas = signal(ph.prefExibirNotas.load())
    this.vnExibirOitavaNotas = signal(ph.prefExibirOitavaNotas.load())
    this.vnRealcarBotoesPress = signal(ph.prefRealcarBotoesPress.load())
    this.exibirBaloes = ph.prefExibirBaloes.load()
    // A stored 9000 becomes 5000, and 0 stays 0. Anything negative or not finite ends below 0 and
    // takes the default from restoreDefault.
    const sustain = limitar(finitoOu(ph.prefSustain.load(), -1), -2, SUSTAIN_LINEAR_MAX)
    this.sustain = sustain < 0 ? ph.prefSustain.restoreDefault() : sustain
    // The preference is an index into the list; one that points outside it means no vibration.
    this.tipoVibracao = TIPOS_VIBRACAO[ph.prefTipoVibracao.load()] ?? 'DESLIGADO'
    // A keyboard that was muted comes back audible.
    const volume = limitar(finitoOu(ph.prefVolume.load(), ph.prefVolume.defaultValue), 0, 1)
    // The check comes after limiting, so a stored −0.3 becomes 0 and takes the default too.
    this.volume = signal(volume === 0 ? ph.prefVolume.defaultValue : volume)
    this.pan = limitar(finitoOu(ph.prefPan.load(), 0), -1, 1)
    this.vnTipoNotacao = signal(TipoNotacao.parseFromPrefs(ph.prefTipoNotacao.load()))
    // Turns a signed 32-bit number into the unsigned form that Cor promises: −16777216 becomes
    // 4278190080, which is 0xFF000000.
    this.vnCorRealce = signal(ph.prefCorRealce.load() >>> 0)
    // Without loaded preferences or a stored value the index is 1, which stands for scale 1.
    this.vnIdxFontScale = signal(GerenciadorPreferences.prefs?.getInt('KEY_PREF_FONT_SCALE_TEXT_EXIBIR_NOTAS') ?? 1)
  }

  get exibirOitavaNotas(): boolean {
    return this.vnExibirOitavaNotas.value
  }
  set exibirOitavaNotas(exibir: boolean) {
    this.vnExibirOitavaNotas.value = exibir
  }
  get realcarBotoesPress(): boolean {
    return this.vnRealcarBotoesPress.value
  }
  set realcarBotoesPress(realcar: boolean) {
    this.vnRealcarBotoesPress.value = realcar
  }
  get corRealce(): Cor {
    return this.vnCorRealce.value
  }
  set corRealce(cor: Cor) {
    this.vnCorRealce.value = cor
  }
  get tipoNotacao(): TipoNotacao {
    return this.vnTipoNotacao.value
  }
  set tipoNotacao(notacao: TipoNotacao) {
    this.vnTipoNotacao.value = notacao
  }
  get idxFontScaleExibirNotas(): number {
    return this.vnIdxFontScale.value
  }
  set idxFontScaleExibirNotas(idx: number) {
    this.vnIdxFontScale.value = idx
  }
  get exibirBaloesBotoesPress(): boolean {
    return this.exibirBaloes
  }
  set exibirBaloesBotoesPress(exibir: boolean) {
    this.exibirBaloes = exibir
  }

  temVibracao(): boolean {
    return this.tipoVibracao !== 'DESLIGADO'
  }

  getFontScaleTextoExibirNotas(): number {
    // An index outside the four scales gives normal size instead of undefined.
    return ESCALAS_FONTE[this.idxFontScaleExibirNotas] ?? 1
  }

  getCorTxtExibirNotas(tipo: TipoBotao): Cor {
    // A kind whose luminance isn't known yet counts as 0 and gets corTextoExibirNotasClaro, as
    // does exactly 0.2. The map has to be replaced, not changed in place, for the signal to notify
    // its readers.
    const luminance = this.vnLuminanceSkinPorTipo.value.get(tipo) ?? 0
    return luminance > 0.2 ? ColorsRes.corTextoExibirNotasEscuro : ColorsRes.corTextoExibirNotasClaro
  }

  /** Shows or hides the names and keeps the choice. */
  setExibirNotas(exibir: boolean): void {
    // The signal changes first, so the names react at once; the save isn't awaited.
    this.vnExibirNotas.value = exibir
    void this.preferencesHolder.prefExibirNotas.save(exibir)
  }
}
