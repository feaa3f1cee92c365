/*
 * Answers what the device is from two sources. The size questions read the window's shortest side
 * afresh on each call and need no set-up. The performance class and the country are module state,
 * settled by inicializarDesempenho and inicializarPais and kept until those run again. Before that
 * the class is -1, so the performance questions answer false, and the country is null, so
 * getCurrentCountryCode falls back to the language or to "us".
 */
import { onEndOfFrame } from './agendamento'
import { GerenciadorPreferences } from './GerenciadorPreferences'
import { ResourceManager } from './ResourceManager'
import type { Milissegundos } from './unidades'
import { vnClasseTela } from './vnTamanhoTela'

/**
 * What the device is: how large, how fast, where. A browser tells no inches, so the window's shortest side decides the class.
 * Inside a view these answers follow a resize.
 */

function lado(): number {
  // The value is thrown away: the read itself subscribes a calling view to the screen class.
  void vnClasseTela.value
  return ResourceManager.userSwDp
}

/**
 * The "Mais" questions have only a lower bound and overlap: a side of 720 is isTela7Mais and
 * isTela10Mais, but no longer isTela7.
 */
export const isTela7Mais = (): boolean => lado() >= 600
export const isTela10Mais = (): boolean => lado() >= 720
export const isTela7 = (): boolean => isTela7Mais() && !isTela10Mais()
export const isTela10 = isTela10Mais
export const isTelaCelular = (): boolean => !isTela7Mais()
const isTelaCelular4_7Mais = (): boolean => lado() >= 375
/**
 * The option matters only for a side of exactly 392.7.
 */
export const isTelaCelular6Mais = ({ usarMaiorIgual = true }: { usarMaiorIgual?: boolean } = {}): boolean =>
  usarMaiorIgual ? lado() >= 392.7 : lado() > 392.7
export const isTelaCelular6_3Mais = (): boolean => lado() >= 410.7
export const isTelaCelular6Menos = (): boolean => isTelaCelular() && !isTelaCelular6Mais()
export const isTelaCelular6_3Menos = (): boolean => !isTelaCelular6_3Mais()

/**
 * Goes from the largest size down, because each test has only a lower bound; in the reverse order
 * a tablet would match a phone's bucket. A side of 400 fails 720, 600 and 410.7 and gives
 * "tela6-6.3".
 */
export function getBucketTelaDesc(): string {
  if (isTela10Mais()) return 'tela10+'
  if (isTela7Mais()) return 'tela7-10'
  if (isTelaCelular6_3Mais()) return 'tela6.3-7'
  if (isTelaCelular6Mais()) return 'tela6-6.3'
  return isTelaCelular4_7Mais() ? 'tela4.7-6' : 'tela<4.7'
}

/** A cut-out at the left or right edge. By default only asked for a system that this is not. */
export function temNotch({ checarApenasIOS = true }: { checarApenasIOS?: boolean } = {}): boolean {
  if (checarApenasIOS || typeof document === 'undefined') return false
  const sonda = document.createElement('div')
  // env() can't be read from a script, so a hidden probe turns it into a computed padding; fixed
  // position keeps it out of the page's layout.
  sonda.style.cssText = 'position:fixed;visibility:hidden;padding:0 env(safe-area-inset-right,0px) 0 env(safe-area-inset-left,0px)'
  document.body.append(sonda)
  // Copied out before the probe is removed, because a computed style is live and has no values for
  // a detached element.
  const { paddingLeft, paddingRight } = getComputedStyle(sonda)
  sonda.remove()
  return Number.parseFloat(paddingLeft) > 0 || Number.parseFloat(paddingRight) > 0
}

/** 0 low, 1 average, 2 high. */
export type ClasseDesempenho = 0 | 1 | 2

/**
 * -1 until inicializarDesempenho has run; it matches none of the three classes.
 */
let classe: ClasseDesempenho | -1 = -1

export const isLowBudgetPerf = (): boolean => classe === 0
export const isAverageBudgetPerf = (): boolean => classe === 1
export const isHighBudgetPerf = (): boolean => classe === 2
export const isAverageBudgetPerfOuMenos = (): boolean => classe === 0 || classe === 1
/**
 * Needs the country as well as the class: without a known country it is false even on the slowest
 * device.
 */
export const isUltraLowBudgetPerf = (): boolean => classe === 0 && isIndiaAsia()
export const getClasseDesempenho = (): ClasseDesempenho | -1 => classe

/** Settles the performance class: the setting when there is one, else a measurement of a few milliseconds. */
export function inicializarDesempenho(): void {
  // Any stored value but 0, 1 or 2 counts as no choice and leads to the measurement, as do
  // preferences that are not there yet.
  const escolhida = GerenciadorPreferences.prefs?.getInt('devicePerformanceClass')
  classe = escolhida === 0 || escolhida === 1 || escolhida === 2 ? escolhida : getDevicePerformanceClass().classe
}

function getDevicePerformanceClass(): { classe: ClasseDesempenho; descricao: string } {
  // A browser that doesn't tell counts as 4 cores and 4 GB. The assumed cores rule out class 2;
  // the assumed memory does not.
  const nucleos = (typeof navigator !== 'undefined' && navigator.hardwareConcurrency) || 4
  const memoria = (typeof navigator !== 'undefined' && (navigator as { deviceMemory?: number }).deviceMemory) || 4
  const ms = medirProcessador()
  return { classe: classificar(nucleos, memoria, ms), descricao: `${nucleos} cores, ${memoria} GB, ${ms.toFixed(2)} ms` }
}

/**
 * One weak value is enough for 0, while 2 needs all three to be good. With 8 cores and 8 GB, 1 ms
 * gives 2, 3 ms gives 1 and 7 ms gives 0. Exactly 6 ms is still average, and exactly 2 ms is not
 * yet high.
 */
export function classificar(nucleos: number, memoriaGB: number, ms: Milissegundos): ClasseDesempenho {
  if (nucleos <= 2 || memoriaGB <= 1 || ms > 6) return 0
  return nucleos >= 6 && memoriaGB >= 4 && ms < 2 ? 2 : 1
}

/** The best of four runs of the same arithmetic: about 1 ms on a present-day laptop. */
function medirProcessador(): Milissegundos {
  const dados = new Float32Array(4096)
  let melhor = Number.POSITIVE_INFINITY
  for (let volta = 0; volta < 4; volta++) {
    const inicio = performance.now()
    for (let passo = 0; passo < 100; passo++)
      for (let i = 1; i < dados.length; i++) dados[i] = (dados[i - 1] as number) * 0.5 + (dados[i] as number) * 0.25 + passo
    // The minimum counts, since interruptions and warming up only make a run longer.
    melhor = Math.min(melhor, performance.now() - inicio)
  }
  return melhor
}

export type OrientacaoDispositivo = 'portraitUp' | 'portraitDown' | 'landscapeLeft' | 'landscapeRight'

/**
 * Resolves even when the lock is missing or refused, so callers learn the outcome from the window,
 * as aguardarOrientacao does.
 */
async function travar(orientacao: 'portrait' | 'landscape'): Promise<void> {
  const tela = screen.orientation as ScreenOrientation & { lock?: (o: string) => Promise<void> }
  // Only a full-screen or installed app on a phone may turn the screen; elsewhere the player turns the device.
  await tela.lock?.(orientacao).catch(() => undefined)
}

export const forcarTelaPortrait = (): Promise<void> => travar('portrait')
export const forcarTelaLandscape = (): Promise<void> => travar('landscape')

/** Waits until the window has the orientation, or the time is over. */
export async function aguardarOrientacao(isLandscape: boolean, maximo: Milissegundos): Promise<void> {
  // The end looks the same whether the window turned or the time ran out. A square window fits
  // neither orientation and waits the full time; a maximum of 0 returns without looking.
  const fim = performance.now() + maximo
  while (performance.now() < fim) {
    const { innerWidth: l, innerHeight: a } = window
    if (isLandscape ? l > a : l < a) return
    await onEndOfFrame()
  }
}

/**
 * Retired country codes and their successors. The keys are upper case, so paisDoLocale raises the
 * case before the lookup and lowers it afterwards.
 */
const ANTIGOS: Readonly<Record<string, string>> = { BU: 'MM', DD: 'DE', FX: 'FR', TP: 'TL', YD: 'YE', ZR: 'CD' }
const ASIA = ['in', 'pk', 'bd', 'bn', 'np', 'af', 'bt', 'lk', 'az', 'tr']
const LATINOS = 'ar bo cl co ec py pe uy ve bz cr sv gt hn ni pa cu do mx'.split(' ')

const lPaisesLatinosComBrasil: readonly string[] = ['br', ...LATINOS]

/** The lower-case country of a locale such as "pt-BR"; null when it names none. */
export function paisDoLocale(locale: string): string | null {
  // The first part is the language and is skipped; then the first part of two letters wins.
  // "zh-Hant-TW" gives "tw", while "pt" and "es-419" give null.
  const pais = locale
    .split(/[-_]/)
    .slice(1)
    .find(parte => /^[a-z]{2}$/i.test(parte))
    ?.toUpperCase()
  return pais ? (ANTIGOS[pais] ?? pais).toLowerCase() : null
}

let pais: string | null = null

/**
 * A locale without a country sets null again, even if one was known before.
 */
export function inicializarPais(locale: string): void {
  pais = paisDoLocale(locale)
}

export const getPais = (): string | null => pais

export function getCurrentCountryCode({
  usarLangComoCountryCodeDefault = true,
}: {
  usarLangComoCountryCodeDefault?: boolean
} = {}): string {
  // A known country beats the language. Without one, PT gives "br" and ES gives "mx", but no
  // language gives "in", so isIndia needs a real country.
  if (pais) return pais
  if (!usarLangComoCountryCodeDefault) return 'us'
  return { PT: 'br', ES: 'mx', EN: 'us', HI: 'us', BN: 'us' }[ResourceManager.userLang]
}

/**
 * With this option an unknown country counts as "us" whatever the language, so isEua is then true
 * for a Portuguese player too.
 */
const semLingua = { usarLangComoCountryCodeDefault: false }
export const isBrasil = (): boolean => getCurrentCountryCode() === 'br'
export const isMexico = (): boolean => getCurrentCountryCode() === 'mx'
export const isIndia = (): boolean => getCurrentCountryCode() === 'in'
export const isColombia = (): boolean => getCurrentCountryCode(semLingua) === 'co'
export const isArgentina = (): boolean => getCurrentCountryCode(semLingua) === 'ar'
export const isEua = (): boolean => getCurrentCountryCode(semLingua) === 'us'
/**
 * Asks the country alone, with no fallback to the language: an unknown country is false.
 */
export const isPaisLatino = (semBrasil: boolean): boolean => pais !== null && (semBrasil ? LATINOS : lPaisesLatinosComBrasil).includes(pais)
export const isIndiaAsia = (): boolean => pais !== null && ASIA.includes(pais)

export const isLangEN = (): boolean => ResourceManager.userLang === 'EN'
export const isLangES = (): boolean => ResourceManager.userLang === 'ES'
export const isLangPT = (): boolean => ResourceManager.userLang === 'PT'
