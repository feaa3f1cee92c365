/*
 * Checks each accordion's design by passing it through the app's own classes: montarTema builds
 * the theme document, Tema reads it back, and the tests compare the result, its contrasts and its
 * sound pack. The cases come from lists awaited while the module loads, but the map of accordions
 * is filled only in beforeAll, so it can be read within a test and not while the cases are being
 * listed.
 */
import { beforeAll, describe, expect, it } from 'vitest'
import { ResourceManager } from '../../src/foundation/ResourceManager'
import { luminancia } from '../../src/skins/luminancia'
import { coresDisplay } from '../../src/skins/pintarDisplay'
import { CategoriaInstrumentoBancoSom } from '../../src/sound/CategoriaInstrumentoBancoSom'
import { Sanfona } from '../../src/themes/Sanfona'
import { Tema } from '../../src/themes/Tema'
import { vnMapSanfonas } from '../../src/themes/vnMapSanfonas'
import { lerReceitas } from './bancos.mjs'
import { montarCatalogos } from './catalogos.mjs'
import { idPacoteSanfonas, lerSanfonas, nomesEmLinguas } from './sanfonas.mjs'
import { montarTema } from './temas.mjs'

const sanfonas = await lerSanfonas()
const { sanfonas_2: catalogo } = await montarCatalogos()
/**
 * Sorted so that the lighter comes first, whatever the order of the arguments. Luminances of 1 and
 * 0 give 1.05 / 0.05 = 21, equal ones give 1.
 */
const contraste = (a, b) => {
  const [clara, escura] = [luminancia(a), luminancia(b)].sort((x, y) => y - x)
  return (clara + 0.05) / (escura + 0.05)
}

beforeAll(() => {
  ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
  vnMapSanfonas.value = new Map(Object.entries(catalogo.mapObjetos).map(([id, item]) => [id, Sanfona.fromMap(item)]))
})

describe.each(sanfonas.map(s => [s.id, s]))('%s', (id, { nomes, desenho, voz }) => {
  const criar = texto => Tema.createFromJsonStr(vnMapSanfonas.value.get(id), texto)
  const documento = JSON.stringify(montarTema(desenho, nomesEmLinguas(nomes)))

  it('is drawn as it was designed', () => {
    // The instrument works out by itself how wide its parts are.
    const semMedidas = json => JSON.parse(JSON.stringify(json, (chave, valor) => (/^(lwhb|mapLarg)/.test(chave) ? undefined : valor)))
    // The app's answer may hold further fields, but what the document states has to come back
    // unchanged.
    expect(semMedidas(criar(documento).toJson())).toMatchObject(semMedidas(JSON.parse(documento)))
  })

  it('can be read at arm’s length', () => {
    const { btnPCSkin, displayLCDPianoSkin } = criar(documento)
    expect(contraste(btnPCSkin.corMarca, btnPCSkin.cor), 'marks on the buttons').toBeGreaterThan(4.5)
    const { fundo, texto } = coresDisplay(displayLCDPianoSkin)
    expect(contraste(texto, fundo), 'texts on the display').toBeGreaterThan(4.5)
  })

  it('lies in the pack in which it is looked for, with the icon of its kind', () => {
    const sanfona = vnMapSanfonas.value.get(id)
    expect(sanfona.getIdPosfixoAssetPackGrupo()).toBe(idPacoteSanfonas(voz.grupo))
    expect(sanfona.getBancoSom().id).toBe(voz.id)
    expect(voz.miniatura).toBe(CategoriaInstrumentoBancoSom.getThumbDefault(voz.categoria))
  })
})

it('no voice takes the place of another sound', async () => {
  // A Set keeps equal ids once, so a single repeated id makes it smaller than the list.
  const ids = [...(await lerReceitas()), ...sanfonas.map(({ voz }) => voz)].map(({ id }) => id)
  expect(new Set(ids).size).toBe(ids.length)
})
