/*
 * Builds the state of the main screen for tests out of the real keyboard and layout classes, with
 * a bank that takes notes in place of one that plays. The bank keeps its instruments in memory and
 * reads and writes the last one used through the same preferences as the screen. A test gets back
 * all the parts, so it can drive the layout or the keyboard and then ask the bank what happened.
 */
import { Dimens } from '../foundation/Dimens'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import { ResourceManager } from '../foundation/ResourceManager'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { criarAmbienteTeclado } from '../keyboard/AmbienteTeclado'
import { SomAnotado } from '../keyboard/ajudaTestes'
import { TecladoPianoState } from '../keyboard/TecladoPianoState'
import { ArmazemPreferencias } from '../platform/ArmazemPreferencias'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import { AccordionScreenNewState } from './AccordionScreenNewState'
import { AjusteLayout } from './AjusteLayout'
import { GerenciadorDialogs } from './GerenciadorDialogs'
import { GerenciadorLayout } from './GerenciadorLayout'
import { SobreposicoesLayout } from './SobreposicoesLayout'

/** A sound bank that remembers what is loaded where. Only tests use it. */
export class BancoAnotado extends SomAnotado {
  /**
   * Reads `registros` when `peek` is called, since that field is filled only further down.
   */
  readonly mapRegistros = { peek: () => this.registros }
  readonly descarregados: string[] = []
  /** Banks that the device hasn't got. */
  readonly ausentes = new Set<string>()
  private readonly registros = new Map(
    ['grand_piano_1', 'electric_piano_1', 'fantasia_pad_1'].map(id => {
      // `ausentes` is consulted at each check, so a test may add an id after the bank was built.
      const bancoSom = { id, checarIntegridadeDisco: async () => !this.ausentes.has(id) }
      return [id, { ...this.registro, id, nomeUI: id, bancoSom } as unknown as Registro]
    }),
  )

  constructor() {
    super([])
    // Stands here and not in the parent's constructor, because the functions it calls are fields
    // that exist only once `super` has returned.
    this.setRegistroAtualByRegiao(this.getRegistroDefault(), 'TECLADO')
  }

  getRegistroDefault = (): Registro => this.registros.get('grand_piano_1') as Registro
  getUltimoRegistroSalvoPrefs = (regiao: RegiaoRegistro): string | null =>
    GerenciadorPreferences.prefs?.getString(`KEY_PREF_ULT_REG_${regiao}`) ?? null
  salvarUltimoRegistroUsadoRegiao = (registro: Registro, regiao: RegiaoRegistro): void => {
    // The write isn't awaited, as callers expect no promise.
    void GerenciadorPreferences.prefs?.setString(`KEY_PREF_ULT_REG_${regiao}`, registro.id)
  }
  /**
   * Nothing is unloaded, the ids are only noted down in the order of the calls.
   */
  override descarregarSamples = async (ids: readonly string[]): Promise<void> => {
    this.descarregados.push(...ids)
  }
  override setRegistroAtualByRegiao = (registro: Registro | null, regiao: RegiaoRegistro): void => {
    // A signal tells its listeners only about a new value, so the map is copied and replaced,
    // never changed in place.
    const atuais = new Map(this.mapRegistrosAtuais.peek())
    if (registro) {
      atuais.set(regiao, registro)
      // For example `grand_piano_1_TECLADO`: the same instrument gets a different id in each
      // region.
      this.mapIdsSoundBank.set(regiao, `${registro.id}_${regiao}`)
    } else {
      atuais.delete(regiao)
      this.mapIdsSoundBank.delete(regiao)
    }
    this.mapRegistrosAtuais.value = atuais
  }

  /** Id of the instrument that a region plays. */
  em(regiao: RegiaoRegistro): string | null {
    return this.mapRegistrosAtuais.peek().get(regiao)?.id ?? null
  }
}

/** The main screen's state with keyboard and layout manager, without sound. Settings survive as long as the store does. */
export async function criarTelaDeTeste({ largura = 844, altura = 390, prefs = ArmazemPreferencias.emMemoria() } = {}) {
  // Once initialised it keeps its first size. The signal below takes the size of each call.
  if (!ResourceManager.isInicializado) ResourceManager.inicializar({ locale: 'en', largura, altura })
  // The shorter side decides: 844 by 390 gives class 1, 800 by 600 gives class 4.
  vnTamanhoTela.value = { largura, altura, classe: Math.min(largura, altura) >= 600 ? 4 : 1 }
  await GerenciadorPreferences.inicializarAsync(prefs)
  const banco = new BancoAnotado()
  const tela = new AccordionScreenNewState()
  // A function and not a value, because the layout manager is built before the keyboard that it
  // asks for.
  const getTeclado = () => tela.teclado
  tela.gerenciadorDialogs = new GerenciadorDialogs()
  const layout = (tela.gerenciadorLayout = new GerenciadorLayout({
    sobreposicoes: new SobreposicoesLayout({ dialogs: tela.gerenciadorDialogs }),
    getTopPC: () => tela.pc?.vnTopPC.value ?? Dimens.alturaPCC,
    getTeclado,
    getSoundBank: () => banco as unknown as ReturnType<ConstructorParameters<typeof GerenciadorLayout>[0]['getSoundBank']>,
  }))
  tela.ajusteLayout = new AjusteLayout({
    getPlate: () => tela.getBaixariaNullable,
    getTeclado,
    calcPosXTecladoDefault: l => layout.calcPosXTecladoDefault(l),
  })
  const teclado = (tela.teclado = new TecladoPianoState(criarAmbienteTeclado({ soundBank: banco, gerenciadorLayout: layout })))
  // Comes last, as the starting place depends on the width of the finished keyboard.
  teclado.posicionarLayout(layout.calcPosXTecladoDefault(teclado.getLargura()))
  return { tela, layout, teclado, banco, prefs }
}
