/*
 * Runs real changes of instrument and the real list of the gallery against a small fake screen.
 * `leituras` decides how long each look takes to read or that it fails; `vestido`, `toasts` and
 * the sound bank tell afterwards what came of it. These are rebuilt or emptied before each test,
 * while the three instruments are shared by all.
 */
import { type Signal, signal } from '@preact/signals'
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ligar } from '../foundation/Ligacoes'
import { ResourceManager } from '../foundation/ResourceManager'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import { BancoSom } from '../sound/BancoSom'
import type { CategoriaInstrumentoBancoSom } from '../sound/CategoriaInstrumentoBancoSom'
import type { Registro } from '../sound/Registro'
import { SoundBank } from '../sound/SoundBank'
import { Sanfona } from '../themes/Sanfona'
import type { Tema } from '../themes/Tema'
import { type TemaAchado, Temas } from '../themes/Temas'
import { definirRegistroDialogs } from '../ui/servicosDialogs'
import { ItemGridDialogTemasStateV3 } from './ItemGridDialogTemasV3'
import { PageGridTemasStateV3 } from './PageGridTemasStateV3'
import type { TelaGaleria } from './TelaGaleria'
import { executarTrocarSanfona } from './trocarSanfona'

const sanfona = (id: string, cat: CategoriaInstrumentoBancoSom, numDownloads: number) => {
  const campos = { id, mapNomes: new Map([['EN', id]]) as never, date: 1, numDownloads }
  const banco = new BancoSom({ ...campos, id: `som_${id}`, tipoBancoSom: 'CROMATICO', cat, isGlobal: true })
  const nova = new Sanfona({ ...campos, tags: [], bancosSomRegistros: [banco] })
  // Answers yes without a disk, since no files lie behind these instruments.
  nova.checarIntegridadeDisco = async () => true
  return nova
}
/**
 * Violino and viola share a family, so a list filtered by family still has an order to check.
 */
const [sax, violino, viola] = [sanfona('sax', 'SAXOFONE', 3), sanfona('violino', 'VIOLINO', 2), sanfona('viola', 'VIOLINO', 1)]

const toasts: string[] = []
/** How long the look of each instrument takes to read; none: it can't be read. */
let leituras: Record<string, number | null>
let soundBank: SoundBank
let vestido: string[]
let tela: TelaGaleria

beforeAll(() => {
  ResourceManager.inicializar({ locale: 'en', largura: 844, altura: 390 })
  ligar({ exibirToast: texto => toasts.push(texto) })
  definirRegistroDialogs({ isExibindoDialog: () => false } as never)
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  // An instrument without an entry reads at once and well. Null sets the second value, the
  // fallback flag, which the change treats as a look that can't be used.
  vi.spyOn(Temas, 'getTema').mockImplementation(async ({ id }): Promise<TemaAchado> => {
    const ms = leituras[id]
    await new Promise(pronto => setTimeout(pronto, ms ?? 0))
    return [{ nome: id } as Tema, ms === null]
  })
})

beforeEach(async () => {
  await GerenciadorPreferences.inicializarAsync(ArmazemPreferencias.emMemoria())
  toasts.length = 0
  leituras = {}
  vestido = []
  soundBank = new SoundBank({} as never)
  // Puts the register on at once and ignores the regions, so the sound can be read back as soon as
  // the change ends.
  soundBank.trocarRegistro = async (registro: Registro) => {
    ;(soundBank.mapRegistrosAtuais as Signal<unknown>).value = new Map([['TECLADO', registro]])
    return true
  }
  tela = {
    gerenciadorTema: {
      vnMapSanfonas: signal(new Map([sax, violino, viola].map(s => [s.id, s]))),
      // Differs on purpose from the order by download counts, which would be sax, violino, viola.
      gerarListaSanfonasMaisBaixadas: () => [violino, sax, viola],
      // Notes the look but calls none of the callbacks it is given. The sound therefore arrives
      // only through the branch that doesn't wait for the look, the one for devices that aren't
      // weak.
      onTapTemaEscolhido: async (tema: Tema) => void vestido.push(tema.nome),
    },
    gerenciadorAudio: { soundBank },
    vnIsAccordionScreenVisivel: signal(true),
  } as never
})

const som = () => soundBank.mapRegistrosAtuais.peek().get('TECLADO')?.id
const exclusivos = () => [...soundBank.mapRegistros.peek().values()].filter(r => r.isRegistroExclusivoSanfona).map(r => r.id)

describe('changing the instrument', () => {
  it('ends with the last of several wishes, in look and sound, however long each look takes to read', async () => {
    leituras = { sax: 40, violino: 5, viola: 15 }
    // All three wishes are counted before the first look is read. Violino is back after 5 ms, but
    // the newest wish is already viola's, so it gives up, as sax does after 40 ms.
    const trocadas = await Promise.all([sax, violino, viola].map(s => executarTrocarSanfona(tela, s)))
    expect([trocadas, vestido, som()]).toEqual([[false, false, true], ['viola'], 'som_viola'])
  })

  it('leaves everything as it was when the look is damaged, and lets the player tap again at once', async () => {
    await executarTrocarSanfona(tela, sax)
    leituras = { viola: null }
    const tile = new ItemGridDialogTemasStateV3()
    const pagina = new PageGridTemasStateV3(tela, false)
    const tocar = () => new Promise<void>(fim => tile.tocar(t => void pagina.handleTapSanfona(viola, t).then(fim)))
    await tocar()
    // The look is read before the sound is registered, so a failure leaves both untouched.
    expect([vestido, som(), toasts]).toEqual([['sax'], 'som_sax', ['Error when trying to load piano']])
    leituras = {}
    await tocar()
    // After a change that worked the tile goes on ignoring taps; after the failed one it had to
    // accept this second tap.
    expect([vestido, som(), tile.ignorandoToques]).toEqual([['sax', 'viola'], 'som_viola', true])
  })

  it('keeps the sound when the player wants that, but never one that belongs to the instrument before', async () => {
    const semSom = { customForcarIsDeveTrocarParaRegExclusivo: false }
    // The last argument is false here and true for an instrument's own voice, so this sound may
    // outlive any change.
    soundBank.addReg('orgao', sanfona('orgao', 'GRAND_PIANO', 1).getBancoSom(), false, false)
    await soundBank.trocarRegistro(soundBank.mapRegistros.peek().get('orgao') as Registro, [], [])
    await executarTrocarSanfona(tela, sax, semSom)
    expect(som()).toBe('orgao')
    await executarTrocarSanfona(tela, violino)
    await executarTrocarSanfona(tela, viola, semSom)
    // The sound before was violino's own, which overrides the wish to keep it.
    expect(som()).toBe('som_viola')
    await executarTrocarSanfona(tela, sax)
    // Viola's register was still playing when sax was registered, so it stays; violino's no longer
    // played and was dropped.
    expect([som(), exclusivos()]).toEqual(['som_sax', ['som_viola', 'som_sax']])
  })
})

it('lists by tag: one at a time, families by downloads, the most downloaded in their own order', () => {
  const pagina = new PageGridTemasStateV3(tela, false)
  const ids = () => pagina.getListaSanfonasOrdenadasGridUI().map(s => s.id)
  expect(ids()).toEqual(['violino', 'sax', 'viola'])
  const tag = (titulo: string) => ({ id: titulo, titulo, cat: null })
  pagina.tocarTag(tag('Strings'))
  expect(ids()).toEqual(['viola', 'violino'])
  pagina.tocarTag(tag('Brass'))
  expect(ids()).toEqual(['sax'])
  // A second tap on the chosen tag takes it off again.
  pagina.tocarTag(tag('Brass'))
  expect(ids()).toEqual(['violino', 'sax', 'viola'])
})
