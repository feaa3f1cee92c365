import type { SoundPlayerVK } from '../platform/sampler/SoundPlayerVK'

const OUTROS = 'outros_fx'
const CONTAGEM = 'contagem_regressiva'
const CAMERA = 101011
const LICOES: readonly (readonly [soundKey: number, arquivo: string])[] = [
  [101012, 'tela_classificacao_aplausos'],
  [101013, 'collect_star_1'],
  [101014, 'collect_star_2'],
  [101015, 'collect_star_3'],
]
const BAQUETA = 9999

/** The few sounds that belong to no instrument: the camera, the lessons' results, the count-in. Each loads when it is first wanted. */
export class SonsInterface {
  constructor(private readonly getPlayer: () => SoundPlayerVK) {}

  /** Silent for what isn't loaded. */
  playSoundFX(soundKey: number): void {
    this.tocar(OUTROS, soundKey, 1)
  }

  async carregarSonsTeclaClassificacaoPosGameplayLicoes(): Promise<void> {
    await Promise.all(LICOES.map(([soundKey, arquivo]) => this.carregar(OUTROS, soundKey, `assets/sounds/outros/${arquivo}.m4a`)))
  }

  carregarSomCameraShooter(): Promise<void> {
    return this.carregar(OUTROS, CAMERA, 'assets/sounds/outros/camera_shutter.m4a')
  }

  playSomCameraShutter(): void {
    this.tocar(OUTROS, CAMERA, 0.6)
  }

  /** The metronome's drumstick counts. */
  carregarSomContagemRegressiva(): Promise<void> {
    return this.carregar(CONTAGEM, BAQUETA, 'assets/sounds/metronomo/baqueta_hi.xaud', 23)
  }

  playSomContagemRegressiva(): void {
    this.tocar(CONTAGEM, BAQUETA, 0.8)
  }

  /** Done when the sound is there, whoever asked for it first. */
  private async carregar(grupo: string, soundKey: number, arquivo: string, offsetFile = 0): Promise<void> {
    const player = this.getPlayer()
    if (player.soundMaps.get(grupo)?.has(soundKey)) await player.aguardarCarga(grupo, soundKey)
    else await player.load(soundKey, grupo, arquivo, true, false, { offsetFile })
  }

  private tocar(grupo: string, soundKey: number, volume: number): void {
    this.getPlayer().play(grupo, soundKey, volume, volume, volume)
  }
}
