/*
 * Checks the saved state of the app across restarts: first-run flags, run counter, typed settings,
 * the ten-time limit and favourites. Each test gets an empty in-memory store, and `abrirApp` loads
 * the modules afresh and opens them on it. Calling it twice within a test therefore acts as a
 * restart: variables held by the modules are lost, while what was stored remains.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'

let armazem: ArmazemPreferencias

/** The app starts once more, on a device that remembers. */
async function abrirApp() {
  vi.resetModules()
  // These must be dynamic imports made after the reset; static ones would keep the module state of
  // the previous start.
  const [{ GerenciadorPreferences }, { ContadorPrefs }, { Preference }, { computarIsFirstInstall }] = await Promise.all([
    import('./GerenciadorPreferences'),
    import('./ContadorPrefs'),
    import('./Preference'),
    import('./UtilA'),
  ])
  await GerenciadorPreferences.inicializarAsync(armazem)
  return { GerenciadorPreferences, ContadorPrefs, Preference, computarIsFirstInstall }
}

beforeEach(() => {
  armazem = ArmazemPreferencias.emMemoria()
})

describe('first runs', () => {
  it('notes the first start once, and counts every one', async () => {
    const { GerenciadorPreferences: primeira } = await abrirApp()
    expect([primeira.isPrimeiraVezAbriuApp, primeira.isRunTelaBoasVindas, primeira.numRuns.getVal()]).toEqual([true, true, 1])
    const quando = armazem.getInt('KEY_TS_PRIMEIRA_VEZ_ABRIU_APP')
    expect(quando).toBeGreaterThan(0)
    // Start-up only reads this flag, so the test clears it by hand; the first-start flag is
    // cleared by `inicializarAsync` itself.
    await armazem.setBool('KEY_IS_RUN_TELA_BOAS_VINDAS', false)
    const { GerenciadorPreferences: segunda } = await abrirApp()
    expect([segunda.isPrimeiraVezAbriuApp, segunda.isRunTelaBoasVindas, segunda.numRuns.getVal()]).toEqual([false, false, 2])
    expect(armazem.getInt('KEY_TS_PRIMEIRA_VEZ_ABRIU_APP')).toBe(quando)
  })

  it('knows whether the build that runs was the first one', async () => {
    const { computarIsFirstInstall } = await abrirApp()
    // Going back to '80' counts as the first build again, and the assertion below shows that this
    // does not overwrite the stored '81'.
    expect(['80', '80', '81', '81', '80'].map(computarIsFirstInstall)).toEqual([true, true, false, false, true])
    expect(armazem.getString('KEY_PREF_ULT_BUILD_NUMBER_USADA')).toBe('81')
  })
})

describe('settings', () => {
  it('load, save, restore and delete', async () => {
    const { Preference } = await abrirApp()
    const pref = new Preference('K', 5)
    expect([pref.load(), pref.exists()]).toEqual([5, false])
    // Not awaited on purpose: the new value must be readable at once, before the write's promise
    // settles.
    void pref.save(7)
    expect([pref.load(), pref.exists()]).toEqual([7, true])
    // A fraction must survive even though the default is a whole number.
    void pref.save(0.25)
    expect(pref.load()).toBe(0.25)
    expect([pref.restoreDefault(), pref.load()]).toEqual([5, 5])
    await pref.delete()
    expect([pref.load(), pref.exists()]).toEqual([5, false])
  })

  it('gives the default for a value of another kind and keeps out what the validator refuses', async () => {
    const { Preference } = await abrirApp()
    void new Preference('K', 'texto').save('x')
    const numero = new Preference('K', 3, v => v < 10)
    expect(numero.load()).toBe(3)
    // 11 fails `v < 10`, so the 'x' already stored under the same key must remain.
    void numero.save(11)
    expect(new Preference('K', 'texto').load()).toBe('x')
  })

  it('works without a store', async () => {
    // `inicializarAsync` is not called here, so `prefs` stays null.
    vi.resetModules()
    const { Preference } = await import('./Preference')
    const { ContadorPrefs } = await import('./ContadorPrefs')
    const pref = new Preference('K', true)
    await pref.save(false)
    expect([pref.load(), pref.exists(), new ContadorPrefs('C').getVal()]).toEqual([true, false, 0])
  })

  it('lets the gallery through ten times', async () => {
    const { ContadorPrefs } = await abrirApp()
    const respostas = Array.from({ length: 12 }, () => ContadorPrefs.checkContadorMenorQue())
    expect(respostas.filter(Boolean)).toHaveLength(10)
    expect(respostas.at(-1)).toBe(false)
  })

  it('keeps the favourites of each kind apart', async () => {
    const { GerenciadorPreferences } = await abrirApp()
    GerenciadorPreferences.salvarFavPref('N', true, 'GRAV_')
    expect([armazem.getBool('FAV_GRAV_N'), GerenciadorPreferences.lerFavPref('N', 'TEMASV_')]).toEqual([true, false])
  })
})
