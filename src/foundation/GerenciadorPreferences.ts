import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { ContadorPrefs } from './ContadorPrefs'

const PRIMEIRA_VEZ = 'KEY_IS_PRIMEIRA_VEZ_ABRIU_APP'
const TS_PRIMEIRA_VEZ = 'KEY_TS_PRIMEIRA_VEZ_ABRIU_APP'
const BOAS_VINDAS = 'KEY_IS_RUN_TELA_BOAS_VINDAS'

let prefs: ArmazemPreferencias | null = null
let primeiraVez = false
let boasVindas = false
let runs: ContadorPrefs | null = null

/** Owner of the settings store. Until it is open, readers get their defaults and writers do nothing. */
export const GerenciadorPreferences = {
  get prefs(): ArmazemPreferencias | null {
    return prefs
  },

  /** This run is the first on this device. */
  get isPrimeiraVezAbriuApp(): boolean {
    return primeiraVez
  },

  /** The welcome screen still has to run. */
  get isRunTelaBoasVindas(): boolean {
    return boasVindas
  },

  get numRuns(): ContadorPrefs {
    return (runs ??= new ContadorPrefs('NUM_RUNS'))
  },

  /** Opens the store and notes that the app has started once more. */
  async inicializarAsync(armazem?: ArmazemPreferencias): Promise<void> {
    prefs = armazem ?? (await ArmazemPreferencias.abrir())
    primeiraVez = prefs.getBool(PRIMEIRA_VEZ) ?? true
    if (!prefs.containsKey(TS_PRIMEIRA_VEZ)) void prefs.setInt(TS_PRIMEIRA_VEZ, Date.now())
    boasVindas = prefs.getBool(BOAS_VINDAS) ?? true
    void GerenciadorPreferences.numRuns.incrementar()
    if (primeiraVez) void prefs.setBool(PRIMEIRA_VEZ, false)
  },

  gerarIdSalvarFavoritoComPrefix(id: string, prefix: string): string {
    return `FAV_${prefix}${id}`
  },

  lerFavPref(id: string, prefix: string): boolean {
    return prefs?.getBool(GerenciadorPreferences.gerarIdSalvarFavoritoComPrefix(id, prefix)) ?? false
  },

  salvarFavPref(id: string, flag: boolean, prefix: string): void {
    void prefs?.setBool(GerenciadorPreferences.gerarIdSalvarFavoritoComPrefix(id, prefix), flag)
  },
}
