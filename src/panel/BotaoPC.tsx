/*
 * Shows a panel button from the signals in its BotaoPCAttrs and turns fingers into calls on them.
 * BotaoPCWidget lays a painted face under a mark with optional children, and hands its
 * BotaoPCState to the handlers in opcoes, so that they can anchor to the button or animate it. A
 * press puts the face down, and a tap releases it and then runs the action. Only the start of a
 * press is barred for a disabled button; the tap itself still reaches executar, which chooses
 * between acting and explaining.
 */
import '../ui/kit.css'
import './BotaoPC.css'
import { signal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { useContext } from 'preact/hooks'
import { alfaDe, comAlfa, corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import type { Ancora } from '../ui/Ancora'
import { tremer } from '../ui/animacoes'
import type { GlowOutsideMixin } from '../ui/GlowOutsideMixin'
import { seguirPonteiro, useToque } from '../ui/toque'
import { useEstado } from '../ui/useEstado'
import type { BotaoPCAttrs } from './BotaoPCAttrs'
import { CanvasPintado } from './CanvasPintado'
import { MarcaPC } from './MarcaPC'
import { type PreenchimentoFace, SANGRIA } from './PintorPainel'
import { PintorPainelContext } from './PintorPainelContext'

/** Marks and labels of a button that takes no touches. */
export const COR_MARCA_DESABILITADA: Cor = 0x66abaeb3

/** Light around a mark must leave the mark readable. */
const ALFA_BRILHO_MAX = 90
/**
 * Takes the weaker of the colour's own alpha and the limit, so a glow that is already fainter
 * isn't strengthened.
 */
const brilhoSuave = (cor: Cor): Cor => comAlfa(cor, Math.min(alfaDe(cor), ALFA_BRILHO_MAX))

/** A panel button while it is on screen. */
export class BotaoPCState implements Ancora, GlowOutsideMixin {
  /**
   * Set by the widget's ref, and null while the button isn't mounted.
   */
  elemento: HTMLElement | null = null
  /**
   * Second source of the outer glow: the widget glows when either this or attrs.vnIsGlowOutside
   * holds.
   */
  readonly vnBrilhoDaTip = signal(false)

  constructor(readonly botaoPCAttrs: BotaoPCAttrs) {}

  setIsExibindoGlowOutside(exibindo: boolean): void {
    this.vnBrilhoDaTip.value = exibindo
  }

  /** Swells and shakes the button once, to draw the eye to it. */
  animarPulsarShakeOneShot(): void {
    const { elemento } = this
    if (!elemento) return
    // Both animations start together; the swell is over after 250 ms, while the shake is given
    // 500.
    elemento.animate({ scale: [1, 1.3, 1] }, { duration: 250, easing: 'ease-out' })
    tremer(elemento, { duracao: 500, amplitude: Math.PI / 20 })
  }

  /**
   * An arrow field, so that it keeps its `this` when useToque gets it as a bare function.
   */
  readonly onLongPress = (e: PointerEvent): void => {
    const { opcoes, vnIsTouchEnabled } = this.botaoPCAttrs
    if (vnIsTouchEnabled.peek()) {
      opcoes.onLongPress?.(this)
      this.botaoPCAttrs.setEstadoUI(true)
    }
    // Serves both lifting and cancelling, and doesn't ask whether touches are enabled: a button
    // that gets disabled during the hold still comes up.
    const fim = () => {
      opcoes.onLongPressUp?.(this)
      this.botaoPCAttrs.setEstadoUI(false)
    }
    seguirPonteiro(e.pointerId, { soltar: fim, cancelar: fim })
  }
}

export interface BotaoPCWidgetProps {
  botaoPCAttrs: BotaoPCAttrs
  /** Drawn in place of the mark. */
  children?: ComponentChildren
  preenchimento?: PreenchimentoFace
  /** Shows the button without taking touches: its owner does. */
  isSomenteFace?: boolean
  altura?: number
}

/** A panel button: its face, its mark, and what fingers, keyboard and screen readers do with it. */
export function BotaoPCWidget({ botaoPCAttrs: attrs, children, preenchimento, isSomenteFace = false, altura }: BotaoPCWidgetProps) {
  const state = useEstado(() => new BotaoPCState(attrs), attrs.key)
  const { opcoes } = attrs
  const toque = useToque(
    isSomenteFace
      ? {}
      : {
          onTapDown: () => {
            // peek is enough in the handlers: they need the value of this moment and nothing has
            // to render again.
            if (!attrs.vnIsTouchEnabled.peek()) return
            opcoes.onTapDown?.(state)
            attrs.setEstadoUI(true)
          },
          onTap: () => {
            // For a button with a dialog, soltar raises the face and lowers it again until the
            // dialog shows; executar then opens that dialog.
            attrs.soltar()
            attrs.executar(state)
          },
          onTapCancel: () => {
            if (!attrs.vnIsTouchEnabled.peek()) return
            attrs.setEstadoUI(false)
            opcoes.onTapCancel?.(state)
          },
          onLongPress: opcoes.onLongPress ? state.onLongPress : null,
        },
  )
  const { width, height } = attrs.size
  const h = altura ?? height
  // Reading `.value` while rendering subscribes the widget, so the glow class follows both
  // signals.
  const brilho = attrs.vnIsGlowOutside.value || state.vnBrilhoDaTip.value
  const conteudo = (
    <>
      <FaceBotaoPC attrs={attrs} largura={width} altura={h} preenchimento={preenchimento ?? 'TEMA'} />
      <ConteudoBotaoPC attrs={attrs} largura={width} altura={h}>
        {children}
      </ConteudoBotaoPC>
    </>
  )
  const classe = `botao-pc kit-toque${brilho ? ' botao-pc--brilha' : ''}`
  const ref = (e: HTMLElement | null) => {
    state.elemento = e
  }
  if (isSomenteFace)
    return (
      <span ref={ref} class={classe} style={{ width, height: h }}>
        {conteudo}
      </span>
    )
  // Marked with aria-disabled, not disabled: a natively disabled button can swallow the tap that
  // onTapQuandoDesabilitado needs.
  return (
    <button
      ref={ref}
      type="button"
      class={classe}
      style={{ width, height: h }}
      aria-label={attrs.rotulo}
      aria-disabled={!attrs.vnIsTouchEnabled.value}
      {...toque}
    >
      {conteudo}
    </button>
  )
}

function FaceBotaoPC(props: { attrs: BotaoPCAttrs; largura: number; altura: number; preenchimento: PreenchimentoFace }) {
  const { attrs, largura, altura, preenchimento } = props
  const vnPintor = useContext(PintorPainelContext)
  // Painter and pressed state are read inside pintar, when the canvas is drawn, and not by this
  // component's own render.
  return (
    <CanvasPintado
      largura={largura}
      altura={altura}
      sangria={SANGRIA}
      pintar={ctx =>
        vnPintor.value.faceBotao(ctx, largura, altura, { tipo: attrs.tipo, isPressed: attrs.vnIsBgPressed.value, preenchimento })
      }
    />
  )
}

function ConteudoBotaoPC(props: { attrs: BotaoPCAttrs; largura: number; altura: number; children?: ComponentChildren }) {
  const { attrs, largura, altura, children } = props
  const { corMarca } = useContext(PintorPainelContext).value
  const marca = attrs.vnMarca.value
  const isPressed = attrs.vnIsBgPressed.value
  const isAcesa = attrs.vnIsMarcaOn.value
  const isHabilitado = attrs.vnIsTouchEnabled.value
  const isEspelhada = attrs.vnIsMarcaFlipH.value
  const corAcesa = marca?.isCorLigadaDaSkin ? corMarca : marca?.corLigada
  // Disabled wins over lit, and lit over unlit. Image and light follow only isAcesa, so a disabled
  // button that is on keeps its lit image in the grey.
  const cor = !isHabilitado ? COR_MARCA_DESABILITADA : isAcesa ? corAcesa : (marca?.corDesligada ?? corMarca)
  // Spreads the free space by alignment: −1 puts the mark at the start, 0 in the middle, 1 at the
  // end. With v = 50, escala 0.4 and a = 0.2 the size is 20 and the start 50 × 0.6 × 1.2 / 2 = 18,
  // against 15 when centred.
  const lado = (v: number, a: number) => ({ tamanho: v * (marca?.escala ?? 1), inicio: (v * (1 - (marca?.escala ?? 1)) * (1 + a)) / 2 })
  const x = lado(largura, marca?.alinhamento.x ?? 0)
  const y = lado(altura, marca?.alinhamento.y ?? 0)
  return (
    <span class={`botao-pc__conteudo${isPressed ? ' botao-pc__conteudo--pressionado' : ''}`}>
      {marca && (
        <>
          <span
            class="botao-pc__luz"
            style={{
              opacity: isAcesa ? 1 : 0,
              background: `radial-gradient(closest-side, ${corParaCss(brilhoSuave(marca.corGlow))}, transparent)`,
            }}
          />
          <MarcaPC
            class={`botao-pc__marca${isAcesa ? ' botao-pc__marca--acesa' : ''}`}
            nome={(!isAcesa && marca.imagemDesligada) || marca.imagem}
            cor={cor ?? corMarca}
            style={{ left: x.inicio, top: y.inicio, width: x.tamanho, height: y.tamanho, scale: isEspelhada ? '-1 1' : undefined }}
          />
        </>
      )}
      {children}
      {attrs.opcoes.vnIsExibirBolinhaNews?.value && <span class="botao-pc__novidade" />}
    </span>
  )
}
