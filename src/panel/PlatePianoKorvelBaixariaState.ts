import { signal } from '@preact/signals'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Tamanho } from '../foundation/geometria'
import { Preference } from '../foundation/Preference'
import type { SuperficieSom } from '../sound/ServicosSom'
import { VisibilitySizedBox } from '../ui/VisibilitySizedBox'
import type { AmbientePainel } from './AmbientePainel'
import { TIPOS_SISTEMA_BAIXARIA, type TipoSistemaBaixaria } from './TipoSistemaBaixaria'

/** From this longest side on, a tablet's plate leaves room for the larger middle. */
const LADO_TABLET_ALTO = 1070

/** The top strip of the instrument. It stands where other editions have their bass board, and answers for it: a surface without a single button that sounds. */
export class PlatePianoKorvelBaixariaState extends VisibilitySizedBox implements SuperficieSom {
  /** Top of the plate on the screen. */
  readonly vnPosY = signal(0)
  readonly tipoSistema = signal<TipoSistemaBaixaria>('STRADELLA')
  readonly volume = signal(0.5)
  readonly prefTipoSistema = new Preference('KEY_TIPO_SISTEMA_BAIXARIA', 0)

  constructor(readonly ambiente: AmbientePainel) {
    super()
    this.tipoSistema.value = TIPOS_SISTEMA_BAIXARIA[this.prefTipoSistema.load()] ?? 'STRADELLA'
  }

  getY(): number {
    return this.vnPosY.value
  }

  getAlturaBaixaria(): number {
    return Dimens.alturaPCC
  }

  /** Height of plate and panel together. */
  getAlturaPlateEPC(): number {
    return this.getAlturaBaixaria() + Dimens.alturaPCC
  }

  /** Distance between each edge of the screen and the plate. */
  get marginExternaLeftRight(): number {
    return this.ambiente.vnPintor.value.margemPlate
  }

  getLarguraBoundsTelaBaixaria(): number {
    return this.ambiente.vnTamanhoTela.value.largura - 2 * this.marginExternaLeftRight
  }

  /** The middle of the plate, between its two groups of buttons. */
  static getSizeContainer({ largura, altura }: { largura: number; altura: number }): Tamanho {
    const isAlto = isTela7Mais() && Math.max(largura, altura) > LADO_TABLET_ALTO
    return isAlto ? { width: 472, height: 100 } : { width: 324, height: 50 }
  }

  posicionarLayout(y: number): void {
    this.vnPosY.value = y
  }

  // Nothing on the plate sounds.
  setVolumeBotoesAtivos(): void {}
  pararTodosBotoes(): void {}
}
