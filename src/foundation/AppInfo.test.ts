/*
 * Checks the table of editions against the texts and images it names, and the fallback for a
 * network that has no link. The bindings are set once for the whole run, since the records read
 * texts and images through them.
 */
import { beforeAll, expect, it, vi } from 'vitest'
import { Images } from '../texts/Images'
import { Strings } from '../texts/Strings'
import { AppInfo } from './AppInfo'
import { ligar } from './Ligacoes'
import { ResourceManager } from './ResourceManager'
import { TipoQualRedeSocial } from './TipoQualRedeSocial'

/**
 * Each entry is the full argument list of one toast call.
 */
const toasts: unknown[][] = []

beforeAll(() => {
  ResourceManager.inicializar({ locale: 'pt-BR', largura: 844, altura: 390 })
  ligar({ textos: () => Strings, imagens: () => Images, exibirToast: (...args) => void toasts.push(args) })
})

it('every edition has its texts and pictures', () => {
  for (const app of AppInfo.todosApps) {
    for (const texto of [app.nomeUI, app.descAnuncioInternoBannerPC, app.descAnuncioInternoFullscreen]) expect(texto).toMatch(/\S/)
    expect(app.ihIcnAppPequeno.path).toContain('images/')
    expect(AppInfo.get(app.appIdAndroid)).toBe(app)
    expect(AppInfo.getByFlavorId(app.flavorId)).toBe(app)
    // The same folder for each record, because it belongs to the running edition.
    expect(app.getPathFlavorAssets).toBe('assets_flavor_piano_zefra')
  }
  // Follows the order of TipoVKApp, which also picks each record's row of texts and images.
  expect(AppInfo.todosApps.map(a => a.isAccordions)).toEqual([true, true, true, false, false])
  expect(() => AppInfo.getByFlavorId('piano')).toThrow('APP NAO ENCONTRADO, flavorId: piano, flavorIdCurrent: pianoZefra')
})

it('a network without a channel is announced, not opened', () => {
  // Stands in for the browser's window opener, so that the last check can prove that no page was
  // opened.
  const abrir = vi.fn()
  vi.stubGlobal('open', abrir)
  AppInfo.aiChromaticAc.abrirLinkRedeSocial(TipoQualRedeSocial.INSTAGRAM)
  expect(toasts).toEqual([[`${Strings.emBreveNossoCanal}Instagram...`, 1300, 'instagram', {}]])
  expect(abrir).not.toHaveBeenCalled()
})
