import { signal } from '@preact/signals'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import type { ExecucaoAprender } from './ExecucaoAprender'
import { TipoDificuldade } from './TipoDificuldade'
import { TipoModalidadeAprender } from './TipoModalidadeAprender'
import type { TipoModalidadeGlobal } from './TipoModalidadeGlobal'

const KEY_DIFICULDADE = 'KEY_PREF_DIFICULDADE_ATUAL_MODO_APRENDIZADO'
const KEY_NOTAS_CIRCULOS = 'KEY_PREF_EXIBIR_NOTAS_CIRCULOS_MODO_APRENDIZADO'
const KEY_MOSTRAR_DEMO = 'KEY_PREF_MOSTRAR_DEMO_ABERTURA_MODOAPRENDIZAGEM'
const KEY_ADD_TONICA = 'KEY_PREF_ADD_TONICA_NO_FINAL_ACORDES_LICOES'
const PREFIXO_TAB = 'KEY_PREFIXO_ULT_TIPO_SELECIONADO_TAB_MODO_APRENDIZADO'
const PREFIXO_JA_TOCOU = 'KEY_PREF_JA_TOCOU_MUSICA_'
/** Songs have a single module. */
const KEYS_ULT_MODULO: Partial<Record<TipoModalidadeGlobal, string>> = {
  ESCALAS: 'KEY_PREF_ULT_MODULO_ESCALAS_ACESSADO',
  EXERCICIOS_AGILIDADE: 'KEY_PREF_ULT_MODULO_EXERCICIOS_ACESSADO',
  ACORDES: 'KEY_PREF_ULT_MODULO_ACORDES_ACESSADO',
}

/** What the player has chosen in the lessons, and where they were last. */
export class PreferenciasLicoes {
  readonly vnDificuldade = signal(TipoDificuldade.fromValorSalvar(GerenciadorPreferences.prefs?.getInt(KEY_DIFICULDADE) ?? 0))
  /** Falling notes of songs carry their names. */
  readonly vnIsExibindoNotasNosCirculos = signal(GerenciadorPreferences.prefs?.getBool(KEY_NOTAS_CIRCULOS) ?? false)
  /** Chords end on their root, an octave higher. */
  readonly vnIsAddTonicaFinalAcordes = signal(GerenciadorPreferences.prefs?.getBool(KEY_ADD_TONICA) ?? false)

  setDificuldade(dificuldade: TipoDificuldade): void {
    this.vnDificuldade.value = dificuldade
    void GerenciadorPreferences.prefs?.setInt(KEY_DIFICULDADE, TipoDificuldade.getValorSalvar(dificuldade))
  }
  setExibindoNotasNosCirculos(exibir: boolean): void {
    this.vnIsExibindoNotasNosCirculos.value = exibir
    void GerenciadorPreferences.prefs?.setBool(KEY_NOTAS_CIRCULOS, exibir)
  }
  setAddTonicaAoFinalAcordes(adicionar: boolean): void {
    this.vnIsAddTonicaFinalAcordes.value = adicionar
    void GerenciadorPreferences.prefs?.setBool(KEY_ADD_TONICA, adicionar)
  }

  /** Whether a stage is demonstrated before it is played for the first time. */
  isMostrarDemoNaAbertura(): boolean {
    return GerenciadorPreferences.prefs?.getBool(KEY_MOSTRAR_DEMO) ?? true
  }

  getUltModuloAcessado(tipoGlobal: TipoModalidadeGlobal): TipoModalidadeAprender {
    const modulos = TipoModalidadeAprender.getAllByTipoGlobal(tipoGlobal)
    const key = KEYS_ULT_MODULO[tipoGlobal]
    const salvo = key && GerenciadorPreferences.prefs?.getString(key)
    return modulos.find(m => m.name === salvo) ?? (modulos[0] as TipoModalidadeAprender)
  }
  saveUltModuloAcessado({ tipoGlobal, name }: TipoModalidadeAprender): void {
    const key = KEYS_ULT_MODULO[tipoGlobal]
    if (key) void GerenciadorPreferences.prefs?.setString(key, name)
  }

  /** The last filter tab of a kind of choice is kept under the kind's name, as "TipoEscala". */
  gerarKeyPrefEnumTipoTab(nomeTipo: string): string {
    return `${PREFIXO_TAB}_${nomeTipo}`
  }

  isJaTocouMusicaPrefs({ id }: ExecucaoAprender): boolean {
    return GerenciadorPreferences.prefs?.getBool(PREFIXO_JA_TOCOU + id) === true
  }
  setJaTocouMusicaPrefs({ id }: ExecucaoAprender): void {
    void GerenciadorPreferences.prefs?.setBool(PREFIXO_JA_TOCOU + id, true)
  }
}
