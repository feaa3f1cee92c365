/*
 * Lays a dark veil over the keys on a coarse canvas, with a stretched light in the theme's colours
 * for each group of held keys. montar binds the state to a canvas and rebuilds the lights when the
 * keyboard's measures change, while onTeclaChanged reacts to single keys. Both lead to recalcular,
 * which turns held keys into lights, and to agendar, which requests the frame where desenhar moves
 * the fades and paints.
 */
import { effect } from '@preact/signals'
import { useLayoutEffect, useRef } from 'preact/hooks'
import { comAlfa, corParaCss, mixListaCores } from '../foundation/cores'
import type { Cor, Milissegundos, Parar } from '../foundation/unidades'
import type { BotaoState } from '../keyboard/BotaoState'
import type { TecladoPianoState } from '../keyboard/TecladoPianoState'
import type { TemaCoresRealces } from '../themes/TemaCoresRealces'
import { calcDiametroLuz, calcularSegmentos, type SegmentoLuzHolder } from './segmentosLuz'

/** Light is soft: one drawn pixel serves so many on the screen. */
const GROSSURA = 4
/**
 * Alpha 98 of 255. The middle of a full light has only 32, so a held key gets brighter as well as
 * coloured.
 */
const VEU: Cor = 0x62000000
/** Enough to colour white keys, too little to turn black ones grey. */
const ALFA_LUZ = 32
const FADE: Milissegundos = 100

/** What a light shows just now; a key that stays in it keeps it lit while the others change. */
interface Luz extends SegmentoLuzHolder {
  /**
   * 0 looks like the veil, 1 is the full colour of the light.
   */
  fade: number
  readonly cor: Cor
  isOcultando: boolean
}

/** Dims the keys and lets coloured light fall on those that are held. It draws only while a light changes. */
export class IluminadorTeclasState {
  private ctx: CanvasRenderingContext2D | null = null
  private luzes: readonly Luz[] = []
  /**
   * Id of the requested frame, 0 when none is waiting.
   */
  private quadro = 0
  private ultimo: Milissegundos = 0

  constructor(
    private readonly teclado: TecladoPianoState,
    private readonly getAcesas: () => ReadonlySet<BotaoState>,
    private readonly getTema: () => TemaCoresRealces,
  ) {}

  montar(canvas: HTMLCanvasElement): Parar {
    this.ctx = canvas.getContext('2d')
    const parar = effect(() => {
      const { largura } = this.teclado.ambiente.vnTamanhoTela.value
      // Setting a canvas size wipes it, so the recalcular below is also what gets it painted
      // again.
      canvas.width = Math.max(1, Math.ceil(largura / GROSSURA))
      canvas.height = Math.max(1, Math.ceil(this.teclado.alturaTeclado / GROSSURA))
      // Neither value is used; reading them lets the effect follow the signals behind them, so the
      // lights move along with the keys.
      void this.teclado.deltaXSonorizador
      void this.teclado.geometria.value
      this.recalcular(true)
    })
    return () => {
      parar()
      cancelAnimationFrame(this.quadro)
      // Without this reset agendar would believe a frame is still waiting and request none after
      // the next montar.
      this.quadro = 0
      this.ctx = null
      this.luzes = []
    }
  }

  onTeclaChanged(botao: BotaoState, isPressed: boolean): void {
    // The set behind getAcesas must already contain the change, as recalcular reads the held keys
    // from there.
    if (!this.ctx) return
    // Only a light with a single key fades out. A key released from a shared light reshapes that
    // light at once.
    const sozinha = isPressed ? null : this.luzes.find(l => l.teclas.length === 1 && l.teclas[0]?.botao === botao)
    if (sozinha) {
      // It goes out where it hangs; then the others spread.
      sozinha.isOcultando = true
      this.agendar()
    } else this.recalcular(!isPressed)
  }

  soltarTodos(): void {
    this.luzes = []
    this.agendar()
  }

  /** @param isAcesa the lights stand at once; new ones fade in otherwise */
  private recalcular(isAcesa: boolean): void {
    const { teclado } = this
    const { largura } = teclado.ambiente.vnTamanhoTela.peek()
    const teclas = [...this.getAcesas()].map(botao => {
      // Position and width come from the keyboard that the key belongs to, which need not be the
      // one held here.
      const dono = botao.widget.sonorizador as TecladoPianoState
      const isPreta = botao.widget.tipoBotao === 'TECLA_PRETA'
      return { botao, x: dono.getXTecla(botao), largura: isPreta ? dono.getLarguraTeclaPretaSemSombra() : dono.larguraTeclaBranca }
    })
    const antes = this.luzes
    const { descritorTeclaBranca, descritorTeclaPreta } = this.getTema()
    const corDe = (botao: BotaoState) => (botao.widget.tipoBotao === 'TECLA_PRETA' ? descritorTeclaPreta : descritorTeclaBranca).getCorBase
    this.luzes = calcularSegmentos(teclas, calcDiametroLuz(teclado.larguraTeclaBranca), largura).map(segmento => {
      // A light that shares a key with one already lit starts at 1: when E joins the light of a
      // held C, the common light doesn't dip to dark. Lights on their way out don't count, and end
      // with this rebuild.
      const isConhecida = antes.some(l => !l.isOcultando && l.teclas.some(t => segmento.teclas.some(s => s.botao === t.botao)))
      return {
        ...segmento,
        cor: comAlfa(mixListaCores(segmento.teclas.map(t => corDe(t.botao))), ALFA_LUZ),
        fade: isAcesa || isConhecida ? 1 : 0,
        isOcultando: false,
      }
    })
    this.agendar()
  }

  private agendar(): void {
    // However many keys change before the next frame, one request serves them all.
    this.quadro ||= requestAnimationFrame(this.desenhar)
  }

  private readonly desenhar = (agora: Milissegundos): void => {
    this.quadro = 0
    const passo = Math.min(1, Math.max(0, (agora - this.ultimo) / FADE))
    // A frame 16 ms after the last moves a fade by 0.16. After a rest of 100 ms or more passo is
    // 1, which would finish the fade in one jump, so it counts as a single 16 ms frame.
    const avanco = passo === 1 ? 0.16 : passo
    this.ultimo = agora
    let isMudando = false
    let isApagada = false
    for (const luz of this.luzes) {
      luz.fade = luz.isOcultando ? Math.max(0, luz.fade - avanco) : Math.min(1, luz.fade + avanco)
      isMudando ||= luz.isOcultando ? luz.fade > 0 : luz.fade < 1
      isApagada ||= luz.isOcultando && luz.fade === 0
    }
    // Waits until the loop is over because it replaces the list, now built from the keys still
    // held.
    if (isApagada) this.recalcular(true)
    this.pintar()
    if (isMudando) this.agendar()
  }

  private pintar(): void {
    const { ctx, luzes } = this
    if (!ctx) return
    const { width, height } = ctx.canvas
    // pintarLuz leaves its own scaling behind, which would shift the clearing of the next frame.
    ctx.setTransform(1, 0, 0, 1, 0, 0)
    ctx.clearRect(0, 0, width, height)
    if (luzes.length === 0) {
      ctx.fillStyle = corParaCss(VEU)
      ctx.fillRect(0, 0, width, height)
      return
    }
    const altura = this.teclado.alturaTeclado
    const diametro = calcDiametroLuz(this.teclado.larguraTeclaBranca)
    for (const luz of luzes) this.pintarLuz(ctx, luz, altura, diametro)
  }

  private pintarLuz(ctx: CanvasRenderingContext2D, luz: Luz, altura: number, diametro: number): void {
    const { teclas, left, largura, posLuz, fade } = luz
    const ultima = teclas.at(-1)
    const primeira = teclas[0]
    if (!ultima || !primeira || largura <= 0) return
    const n = teclas.length
    // Keys at x 0 and 80 with a diameter of 120 give a radius of 100. At a height of 160 the light
    // reaches 200 down, so k is 2.
    const raio = (ultima.x - primeira.x + diametro) / 2
    const alcance = altura + 40 * (n - 1)
    // An ellipse that hangs from the keys' far end: a round light, stretched.
    const k = alcance / raio
    ctx.setTransform(1 / GROSSURA, 0, 0, k / GROSSURA, (left + posLuz) / GROSSURA, 0)
    const gradiente = ctx.createRadialGradient(0, 0, 0, 0, 0, raio)
    const dentro = corParaCss(misturar(VEU, luz.cor, fade))
    gradiente.addColorStop(0, dentro)
    // More keys widen the even middle: 0.3 for one, 0.5 for three, and 0.95 from eight on, which
    // leaves room for the soft edge.
    gradiente.addColorStop(Math.min(0.95, 0.3 + 0.1 * (n - 1)), dentro)
    gradiente.addColorStop(1, corParaCss(VEU))
    ctx.fillStyle = gradiente
    // Drawn in stretched units, so the height is divided by k: 80 units become 160 on screen. The
    // strip starts at the segment's left edge and ends with its width.
    ctx.fillRect(-posLuz, 0, largura, altura / k)
  }
}

function misturar(a: Cor, b: Cor, t: number): Cor {
  const canal = (n: number) => Math.round(((a >>> n) & 255) + (((b >>> n) & 255) - ((a >>> n) & 255)) * t)
  // Alpha blends like the colours: 98 to 32 at half way gives 65. Shifting by 24 can turn the
  // number negative, and >>> 0 makes it unsigned again.
  return ((canal(24) << 24) | (canal(16) << 16) | (canal(8) << 8) | canal(0)) >>> 0
}

/** Lies over the keys, and lets every finger through. */
export function IluminadorTeclasWidget({ state, top, height }: { state: IluminadorTeclasState; top: number; height: number }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  // The cleanup from montar goes back to the hook, so a change of state or the removal of the
  // widget stops the effect and the waiting frame.
  useLayoutEffect(() => (canvas.current ? state.montar(canvas.current) : undefined), [state])
  return (
    <div class="iluminador" style={{ top, height }}>
      <canvas ref={canvas} />
    </div>
  )
}
