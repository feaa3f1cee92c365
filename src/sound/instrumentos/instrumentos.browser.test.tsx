/*
 * Runs the instrument dialogs in a real browser against a real audio manager, sound bank and
 * keyboard, with a sine tone in place of recorded samples. Each test starts from empty preferences
 * and a newly built instrument, then works through visible texts and roles and checks both the
 * screen and the audio state. Calling ligarInstrumento again within a test stands for a new start
 * of the program: the module variables are replaced, but prefs stays the same. The network is
 * replaced only in the download test.
 */
import { signal } from '@preact/signals'
import { zipSync } from 'fflate'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { FirestoreUtils } from '../../foundation/FirestoreUtils'
import { GerenciadorPreferences } from '../../foundation/GerenciadorPreferences'
import { ligar } from '../../foundation/Ligacoes'
import { criarAmbienteTeclado } from '../../keyboard/AmbienteTeclado'
import { TecladoPianoState } from '../../keyboard/TecladoPianoState'
import { ArmazemPreferencias } from '../../platform/ArmazemPreferencias'
import { arquivosUsuario } from '../../platform/ArquivosUsuario'
import { seno, wav } from '../../platform/sampler/apoioTestes'
import { SoundPlayerVK } from '../../platform/sampler/SoundPlayerVK'
import { montarDialogos } from '../../shell/montarDialogos'
import { Strings } from '../../texts/Strings'
import { BancoSom } from '../BancoSom'
import { GerenciadorAudio } from '../GerenciadorAudio'
import type { RegiaoRegistro } from '../RegiaoRegistro'
import { DialogInstrumentosGeraisPianoKorvelState } from './DialogInstrumentosGeraisPianoKorvel'
import { PASTA_PRESETS } from './presetsInstrumentos'

FirestoreUtils.setIsJaAtualizouBancoNestaNessao('bancos_de_som_3')

let desmontar: () => void
let audio: GerenciadorAudio
let player: SoundPlayerVK
let teclado: TecladoPianoState
let prefs: ArmazemPreferencias

/** An instrument that plays sine tones, with its dialogs. */
async function ligarInstrumento(): Promise<void> {
  // Must come first, as what is built below may read the saved preferences.
  await GerenciadorPreferences.inicializarAsync(prefs)
  const contexto = new OfflineAudioContext(2, 48_000, 48_000)
  const tom = wav([seno(440, 0.2)], 48_000, 23)
  // Every path yields the same tone, so sample files needn't exist or hold real audio. Each read
  // gets its own copy, because decoding with decodeAudioData detaches the buffer it is given.
  player = new SoundPlayerVK('teste', 30, 'TESTE', false, false, { contexto, lerArquivo: async () => tom.slice(0) })
  // The keyboard is fetched through a function because it is created a few lines later and itself
  // needs this audio manager.
  audio = new GerenciadorAudio({ getTeclado: () => teclado })
  await audio.soundBank.inicializar(30, 128, 2, player)
  const sax = { id: 'sax_alto_1', mapNomes: { EN: 'Alto Sax 1' }, numDownloads: 4, date: 4, tipoBancoSom: 'CROMATICO', cat: 'SAXOFONE' }
  audio.soundBank.addReg('sax_alto_1', BancoSom.fromMap({ ...sax, isGlobal: true }), false, false)
  teclado = new TecladoPianoState(criarAmbienteTeclado({ soundBank: audio.soundBank, gerenciadorAudio: audio }))
  teclado.vnPosY.value = 124
  // Holds just the parts of the main screen that these tests touch, hence the cast to never when
  // it is handed over. With pc null, the gallery and mixer buttons aren't drawn.
  const tela = {
    gerenciadorAudio: audio,
    gerenciadorLayout: {
      vnModoPlay: signal('MODO_1_ROW_TECLAS'),
      regiaoRegistroDialogInstrumentos: 'TECLADO',
      getRegiaoToqueOutsidePlateOuVessa: () => ({ left: 0, top: 0, height: 124 }),
      // Any region but TECLADO is looked up among the secondary layers and gives null when absent,
      // which is what disables the volume slider.
      getSonorizadorTecladoByRegiao: (regiao: RegiaoRegistro) =>
        regiao === 'TECLADO' ? teclado : (teclado.mCamadasSonorizadoresSecundarios.peek().get(regiao)?.sonorizador ?? null),
    },
    getTecladoNullable: teclado,
    getTecladoPianoSecundarioNullable: null,
    pc: null,
  }
  ligar({ instance: () => tela as never, textos: () => Strings })
}

beforeEach(async () => {
  // The store has to exist before ligarInstrumento, which loads the preferences from it.
  prefs = ArmazemPreferencias.emMemoria()
  ;({ desmontar } = montarDialogos())
  await ligarInstrumento()
})
afterEach(async () => {
  vi.restoreAllMocks()
  desmontar()
  // User files aren't renewed by beforeEach as the preferences are, so presets and sounds left by
  // one test would otherwise be found by the next.
  await arquivosUsuario.excluirPasta(PASTA_PRESETS)
  await arquivosUsuario.excluirPasta('/sounds')
})

const abrir = async () => {
  DialogInstrumentosGeraisPianoKorvelState.exibir(document.body, true, 'TECLADO')
  await expect.element(page.getByText('General Instruments')).toBeVisible()
}
const tocar = (texto: string) => page.getByText(texto, { exact: true }).first().click()
const botao = (nome: string | RegExp) => page.getByRole('button', { name: nome })
const emUso = (regiao: RegiaoRegistro = 'TECLADO') => audio.soundBank.mapRegistrosAtuais.value.get(regiao)?.id ?? null
/**
 * Presses or releases the first visible key; with no visible key it does nothing.
 */
const apertar = (isPressed: boolean) => teclado.getBotoesVisiveis()[0]?.setIsPressedState(isPressed, 1)

test('of three quick taps the last one sounds, is lit, and is there again after a new start', async () => {
  await abrir()
  for (const [familia, nome] of [
    ['Electric Pianos', 'Electric Piano 1'],
    ['Acoustic Pianos', 'Grand Piano 1'],
    ['Pads Synth', 'Fantasia Pad 1'],
  ] as const) {
    await tocar(familia)
    // Waits for the click only, not for the sound to load, so the next choice can arrive while the
    // earlier one is still loading.
    await tocar(nome)
  }
  await expect.element(botao('Fantasia Pad 1')).toHaveAttribute('aria-pressed', 'true')
  expect(emUso()).toBe('fantasia_pad_1')
  await vi.waitFor(() => expect(audio.soundBank.getUltimoRegistroSalvoPrefs('TECLADO')).toBe('fantasia_pad_1'))
  // The player may keep only the last choice; a slower earlier load that left its samples behind
  // would add a second key here.
  await vi.waitFor(() => expect([...player.soundMaps.keys()]).toEqual(['Fantasia Pad 1_TECLADO']))
})

test('a second instrument sounds with the first until it is taken away, also after a new start', async () => {
  await abrir()
  await page.getByRole('tab').nth(1).click()
  const interruptor = page.getByRole('switch')
  await interruptor.click()
  await vi.waitFor(() => expect(audio.soundBank.getUltimoRegistroSalvoPrefs('TECLADO_CAMADA_2')).toBe('fantasia_pad_1'))
  // Turns the completion callback into a promise, so that the key is pressed only after the
  // samples of the visible keys are loaded.
  await new Promise(pronto => teclado.carregarBotoesVisiveis({ onFimCarregamentoCompleto: pronto }))
  apertar(true)
  // One key gives two voices, one for each instrument.
  expect(player.numVozesSoando).toBe(2)
  apertar(false)

  // Same preferences, new audio objects: the layer can come back only from what was saved.
  await ligarInstrumento()
  await audio.escolha.restaurarCamadaSom('TECLADO_CAMADA_2')
  expect(emUso('TECLADO_CAMADA_2')).toBe('fantasia_pad_1')
  await audio.escolha.removerCamadaSom('TECLADO_CAMADA_2')
  expect([emUso('TECLADO_CAMADA_2'), teclado.temCamadaSom2Ou3Ativada()]).toEqual([null, false])
  // A further start shows that the removal was saved too, and not just applied in memory.
  await ligarInstrumento()
  await audio.escolha.restaurarCamadaSom('TECLADO_CAMADA_2')
  expect(emUso('TECLADO_CAMADA_2')).toBe(null)
})

test('switching the second instrument off and on at once leaves it on', async () => {
  const registro = audio.getRegistroDefaultCamadaSom2('TECLADO')
  await audio.handleOnTapInstrumentoPianoKorvel(true, registro, 'TECLADO_CAMADA_2')
  // Deliberately not awaited: the next call has to overlap with the removal. Awaiting it would
  // test two separate steps instead.
  void audio.escolha.removerCamadaSom('TECLADO_CAMADA_2')
  expect(await audio.handleOnTapInstrumentoPianoKorvel(true, registro, 'TECLADO_CAMADA_2')).toBe(true)
  expect([emUso('TECLADO_CAMADA_2'), teclado.temCamadaSom2Ou3Ativada()]).toEqual(['fantasia_pad_1', true])
})

test('a missing instrument is fetched under the eyes of the player, who can end it, try again and then play it', async () => {
  const amostra = new Uint8Array([1, 2, 3])
  // Builds 6.xaud to 46.xaud. They are zipped into sax_alto_1.mp3, which is itself an entry of the
  // outer zip, so the program has to unpack twice.
  const samples = Object.fromEntries(Array.from({ length: 41 }, (_, i) => [`${6 + i}.xaud`, amostra]))
  const pacote = zipSync({ 'sax_alto_1.mp3': zipSync(samples) })
  let enviar!: ReadableStreamDefaultController<Uint8Array>
  const pedidos = vi.spyOn(globalThis, 'fetch').mockImplementation(async (_, init) => {
    const corpo = new ReadableStream<Uint8Array>({
      start(controle) {
        // Kept outside so that the test decides when bytes arrive. Each request replaces it, so
        // enviar belongs to the latest one; use it only after the request count has risen.
        enviar = controle
        // A hand-made stream knows nothing of the abort signal, so it is made to fail with the
        // signal's reason, as a real fetch body does.
        init?.signal?.addEventListener('abort', () => controle.error(init.signal?.reason))
      },
    })
    return new Response(corpo, { headers: { 'content-length': String(pacote.length) } })
  })
  await abrir()
  await tocar('Brass')
  await tocar('Alto Sax 1')
  await vi.waitFor(() => expect(pedidos).toHaveBeenCalledTimes(1))
  // Half of the bytes show as 45%, not 50%, so the bar doesn't stand for downloaded bytes alone.
  enviar.enqueue(pacote.slice(0, pacote.length / 2))
  await expect.element(page.getByText('45%')).toBeVisible()
  await botao('Cancel').click()
  await expect.element(page.getByText('45%')).not.toBeInTheDocument()
  expect(emUso()).toBe('grand_piano_1')

  await new Promise(pronto => setTimeout(pronto, 1000))
  await tocar('Alto Sax 1')
  await vi.waitFor(() => expect(pedidos).toHaveBeenCalledTimes(2))
  // Breaks the second download midway; the retry then makes a third request, which is sent whole
  // and closed to mark its end.
  enviar.error(new Error('gone'))
  await botao('Try again').click()
  await vi.waitFor(() => expect(pedidos).toHaveBeenCalledTimes(3))
  enviar.enqueue(pacote)
  enviar.close()
  await vi.waitFor(() => expect(emUso()).toBe('sax_alto_1'), { timeout: 10_000 })
})

test('a preset keeps the name that the player gave it, and brings the instruments back', async () => {
  // Mixes path parts, markup, quotes, a percent sign and the dollar sign that also introduces the
  // bank ids in a file name.
  const nome = '../A/B $5 <b>"100%"</b>'
  await audio.handleOnTapInstrumentoPianoKorvel(true, audio.getRegistroDefaultCamadaSom2('TECLADO'), 'TECLADO_CAMADA_2')
  await abrir()
  await tocar('PRESETS')
  await tocar('Save current')
  await page.getByRole('textbox').fill(nome)
  // The name isn't matched exactly, so "Save current" can match as well; the last match is the
  // dialog's button.
  await botao('Save').last().click()
  await expect.element(page.getByText(nome, { exact: true })).toBeVisible()
  // Only the typed dollar sign is escaped, as %24, which keeps it apart from the one before bs-.
  // The slashes stay part of the name and create no folders.
  expect((await arquivosUsuario.listar(PASTA_PRESETS)).map(a => a.nome)).toEqual([
    '../A/B %245 <b>"100%"</b>$bs-grand_piano_1)fantasia_pad_1',
  ])

  // Both regions are moved away from the preset first, so the final check can pass only if the tap
  // restores them.
  await audio.escolha.removerCamadaSom('TECLADO_CAMADA_2')
  await audio.handleOnTapInstrumentoPianoKorvel(true, audio.soundBank.mapRegistros.value.get('electric_piano_1') as never, 'TECLADO')
  await tocar(nome)
  await vi.waitFor(() => expect([emUso(), emUso('TECLADO_CAMADA_2')]).toEqual(['grand_piano_1', 'fantasia_pad_1']))
})
