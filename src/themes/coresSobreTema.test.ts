import { beforeAll, expect, it } from 'vitest'
import { ResourceManager } from '../foundation/ResourceManager'
import { BotaoPCSkin } from '../skins/BotaoPCSkin'
import { DisplayLCDPianoSkin } from '../skins/DisplayLCDPianoSkin'
import { TipoFormaBotaoPC } from '../skins/formas/TipoFormaBotaoPC'
import { calcCorTextosSobreTema, getCorBordaBannerPCByTema, inferirCorPredominanteTema } from './coresSobreTema'
import type { Sanfona } from './Sanfona'
import { Temas } from './Temas'

beforeAll(() => ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 }))

function tema(id: string | null, corCorpo: number) {
  const t = Temas.EMPTY.clonar({ isPredefinido: id !== null })
  t.bgBaixariaSkin.cor = corCorpo
  t.sanfonaRef = id === null ? null : ({ id } as Sanfona)
  t.displayLCDPianoSkin = new DisplayLCDPianoSkin({ cor: 0xffaabbcc, corTxts: 0xffeeeeee, nivelIntensidadeBrilho: 0 })
  t.btnPCSkin = new BotaoPCSkin({ tipoForma: TipoFormaBotaoPC.FORMA_1, cor: 0xff808080, corMarca: 0xff112233 })
  return t
}

it.each([
  ["a player's dark theme", null, 0xff101010, 0xffe6e6e6, 0xff676767],
  ["a player's light theme", null, 0xffffffff, 0xff191919, 0xff676767],
  ['the electric piano', 'electric_piano_def_1', 0xff101010, 0xffaabbcc, 0xffaabbcc],
  ['an instrument with hand-picked colours', 'b7', 0xff101010, 0xff232323, 0xffeeeeee],
  ['its name in capitals', 'B7', 0xff101010, 0xffe6e6e6, 0xff676767],
  ['one that takes the marks', 'm8', 0xff101010, 0xff112233, 0xff676767],
])('texts and border over %s', (_, id, corCorpo, texto, borda) => {
  const t = tema(id, corCorpo)
  expect([calcCorTextosSobreTema(t)[0], getCorBordaBannerPCByTema(t)]).toEqual([texto, borda])
})

it('a theme without panel buttons has colours all the same', () => {
  const t = tema(null, 0xff101010)
  t.btnPCSkin = null
  expect(calcCorTextosSobreTema(t)).toEqual([0xffe6e6e6, 0xffcfcfcf, 0xff818181, 0xffe040fb])
})

it('a gradient is seen as its middle colour, a round one as its inner colour', () => {
  const t = tema(null, 0)
  const comum = { colors: [1, 2, 3, 4, 5], stops: null, tileMode: 'clamp' } as const
  t.bgBaixariaSkin.gradient = { ...comum, tipo: 'LinearGradient', begin: { x: 0, y: 0 }, end: { x: 0, y: 1 } }
  expect(inferirCorPredominanteTema(t)).toBe(3)
  t.bgBaixariaSkin.gradient = { ...comum, tipo: 'RadialGradient', center: { x: 0, y: 0 }, radius: 1 }
  expect(inferirCorPredominanteTema(t)).toBe(1)
})
