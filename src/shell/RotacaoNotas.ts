/*
 * Keeps the chosen turning mode and the current orientation as signals for the views. Choosing a
 * mode saves it and starts or stops listening to the sensor, whose readings are translated into
 * the smaller set of orientations used on the keys. Reading the saved mode doesn't apply it; that
 * takes a separate call to definir.
 */
import { signal } from '@preact/signals'
import { DeviceOrientationUtil } from '../foundation/DeviceOrientationUtil'
import type { OrientacaoDispositivo as OrientacaoSensor } from '../foundation/dispositivo'
import { GerenciadorPreferences } from '../foundation/GerenciadorPreferences'
import type { Parar } from '../foundation/unidades'
import { type OrientacaoDispositivo, TIPOS_ROTACAO_NOTAS, type TipoRotacaoNotas } from '../keyboard/TipoRotacaoNotas'

const KEY = 'KEY_ROTACIONAR_NOTAS'

/**
 * Both landscape directions share one value, so turning from one to the other doesn't change the
 * signal.
 */
const ORIENTACOES: Readonly<Record<OrientacaoSensor, OrientacaoDispositivo>> = {
  portraitUp: 'RETRATO',
  portraitDown: 'RETRATO_INVERTIDO',
  landscapeLeft: 'PAISAGEM',
  landscapeRight: 'PAISAGEM',
}

/** How the names on the keys are turned. Only the automatic choice listens to the device. */
export class RotacaoNotas {
  readonly vnTipo = signal<TipoRotacaoNotas>('DESLIGADO')
  readonly vnOrientacao = signal<OrientacaoDispositivo>('PAISAGEM')
  private pararSensor: Parar | null = null

  constructor(private readonly ouvirSensor: typeof DeviceOrientationUtil.ouvir = DeviceOrientationUtil.ouvir) {}

  static lerPref(): TipoRotacaoNotas {
    const salva = GerenciadorPreferences.prefs?.getString(KEY)
    // A missing or unknown saved text counts as DESLIGADO.
    return TIPOS_ROTACAO_NOTAS.find(t => t === salva) ?? 'DESLIGADO'
  }

  definir(tipo: TipoRotacaoNotas): void {
    if (tipo === this.vnTipo.peek()) return
    this.vnTipo.value = tipo
    void GerenciadorPreferences.prefs?.setString(KEY, tipo)
    this.ativarGiroscopio(tipo === 'AUTOMATICO')
  }

  private ativarGiroscopio(isAtivar: boolean): void {
    // A non-null stop function means that the sensor is being heard; when that already matches the
    // request, nothing is done, which keeps it to one subscription.
    if (isAtivar === (this.pararSensor !== null)) return
    this.pararSensor?.()
    this.pararSensor = isAtivar
      ? this.ouvirSensor(orientacao => {
          this.vnOrientacao.value = ORIENTACOES[orientacao]
        })
      : null
    // Without this the last sensor reading would go on turning the names after the automatic mode
    // is left.
    if (!isAtivar) this.vnOrientacao.value = 'PAISAGEM'
  }

  dispose(): void {
    this.pararSensor?.()
    this.pararSensor = null
  }
}
