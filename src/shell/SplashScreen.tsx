import { batch, signal } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { AppInfo } from '../foundation/AppInfo'
import { onEndOfFrame } from '../foundation/agendamento'
import { isLowBudgetPerf, isTela7Mais } from '../foundation/dispositivo'
import type { Milissegundos } from '../foundation/unidades'
import { Images } from '../texts/Images'
import { Strings } from '../texts/Strings'
import { CircularProgressIndicatorVK } from '../ui/CircularProgressIndicatorVK'
import { ImagemDeHolder } from '../ui/ImagemDeHolder'
import { LogoPianoZefraSplashScreenWidget } from './LogoPianoZefraSplashScreen'
import './SplashScreen.css'

const DURACAO_SAIDA: Milissegundos = 1300
const DURACAO_SAIDA_BOAS_VINDAS: Milissegundos = 800
/** Tips and news wait until the player has seen the instrument. */
const ESPERA_DEPOIS: Milissegundos = 3000

export interface ServicosSplash {
  /** The exit has ended: nothing of the splash is to be seen. */
  removerSplashScreen(): void
  /** The instrument behind the splash; null when there is nothing to see of it yet. */
  fotografar(): HTMLCanvasElement | null
  /** Runs a little later, unless the welcome screen shows. */
  aposSaida?(): void
}

/** The picture that covers the screen while the instrument gets ready. */
export class SplashScreenState {
  readonly vnIsExibindoConteudo = signal(false)
  readonly vnIsSaindo = signal(false)
  /** The keys below it can be played. */
  readonly vnIsTocavel = signal(false)
  readonly vnIsSaidaParaBoasVindas = signal(false)
  readonly vnFoto = signal<HTMLCanvasElement | null>(null)

  constructor(private readonly servicos: ServicosSplash) {}

  get duracaoSaida(): Milissegundos {
    return this.vnIsSaidaParaBoasVindas.value ? DURACAO_SAIDA_BOAS_VINDAS : DURACAO_SAIDA
  }

  async abrir(): Promise<void> {
    await onEndOfFrame({ numFrames: 4 })
    this.vnIsExibindoConteudo.value = true
  }

  liberarToques(): void {
    this.vnIsTocavel.value = true
  }

  /** Lets the instrument come forward, or just fades when the welcome screen follows. The keys can be played from now on. */
  animarSair(isTelaBoasVindas: boolean): void {
    if (this.vnIsSaindo.peek()) return
    batch(() => {
      if (!isTelaBoasVindas) this.vnFoto.value = this.servicos.fotografar()
      this.vnIsSaidaParaBoasVindas.value = isTelaBoasVindas
      this.vnIsSaindo.value = true
      this.vnIsTocavel.value = true
    })
    setTimeout(() => this.servicos.removerSplashScreen(), this.duracaoSaida)
    if (!isTelaBoasVindas) setTimeout(() => this.servicos.aposSaida?.(), ESPERA_DEPOIS)
  }
}

export function SplashScreenWidget({ state }: { state: SplashScreenState }) {
  useLayoutEffect(() => void state.abrir(), [state])
  const isSaindo = state.vnIsSaindo.value
  const classes = {
    aberta: state.vnIsExibindoConteudo.value,
    saindo: isSaindo,
    tocavel: state.vnIsTocavel.value,
    'boas-vindas': state.vnIsSaidaParaBoasVindas.value,
    grande: isTela7Mais(),
    'com-efeitos': !isLowBudgetPerf(),
  }
  const ligadas = Object.entries(classes).flatMap(([nome, isLigada]) => (isLigada ? ` abertura--${nome}` : ''))
  return (
    <div class={`abertura${ligadas.join('')}`} style={{ '--duracao': `${state.duracaoSaida}ms` }}>
      {state.vnFoto.value && <Foto canvas={state.vnFoto.value} />}
      <div class="abertura__conteudo">
        <ImagemDeHolder class="abertura__fundo" ih={Images.windowBackgroundSplashcreen} />
        <div class="abertura__grupo">
          <div class="abertura__logo">
            <LogoPianoZefraSplashScreenWidget />
          </div>
          <div class="abertura__icone">
            <ImagemDeHolder ih={AppInfo.atual.ihIcnAppPequeno} />
          </div>
          <div class="abertura__girando">
            <CircularProgressIndicatorVK tamanho={36} strokeWidth={4} />
          </div>
          <div class="abertura__texto">{Strings.labelGeralCarregando}...</div>
        </div>
      </div>
    </div>
  )
}

function Foto({ canvas }: { canvas: HTMLCanvasElement }) {
  const lugar = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => lugar.current?.replaceChildren(canvas), [canvas])
  return <div ref={lugar} class="abertura__instrumento" />
}
