/*
 * Draws the transport box and, while something plays or is paused, the small player inside it. The
 * state comes from the signals of TransporteGravacao and its player; taps on the two main buttons
 * go to the panel, which decides what they do. Speed and repeat act on the transport and the
 * player directly. Times aren't signals, so useTempo polls them with an interval that runs only
 * while the time does.
 */
import './BtnsPlayRecBarraTop.css'
import type { ReadonlySignal } from '@preact/signals'
import type { ComponentChildren } from 'preact'
import { useEffect, useState } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import { getElapsedTimeEmStr } from '../foundation/textos'
import type { Microssegundos, Milissegundos } from '../foundation/unidades'
import { MarcaPC } from '../panel/MarcaPC'
import { Strings } from '../texts/Strings'
import type { Ancora } from '../ui/Ancora'
import type { NomeIcone } from '../ui/icones/desenhos'
import { Icone } from '../ui/icones/Icone'
import { RippleClicavelWrapperWidget } from '../ui/RippleClicavelWrapper'
import type { ReprodutorSons } from './ReprodutorSons'
import type { TransporteGravacao } from './TransporteGravacao'

/**
 * About 21 reads a second keep the progress bar smooth. The recording clock shows whole seconds,
 * so four reads a second are enough for it.
 */
const PASSO_PROGRESSO: Milissegundos = 48
const PASSO_RELOGIO: Milissegundos = 250
const ALTURA_COLUNA = 63
const ALTURA_LINHA = 30
const CLARO = 0xffe6e6e6
const MEDIO = 0xffb4b4b4

export interface PropsTransporte {
  transporte: TransporteGravacao
  /** The same as the panel's own play and record buttons do. */
  painel: { onTapPlay(): void; onTapRec(): void }
  /** Lower edge of the plate: the box is centred on it. */
  vnBasePlate: ReadonlySignal<number>
  /** A picture of the instrument shows no transport. */
  vnIsOculto: ReadonlySignal<boolean>
}

/** Play and record at the right edge of the instrument. While something plays, the box opens into a small player. */
export function BtnsPlayRecBarraTopWidget({ transporte, painel, vnBasePlate, vnIsOculto }: PropsTransporte) {
  const estado = transporte.vnEstadoReprodutor.value
  const isGravando = transporte.vnIsGravando.value
  const isParado = estado === 'PARADO'
  if (vnIsOculto.value) return null
  // Half the box's height is taken off so that its middle lies on the edge. With the edge at 200,
  // the closed box starts at 200 − 31.5 = 168.5 and the open one at 200 − 15 = 185. The heights
  // are constants, not measured, so a change of the box's size has to be made here too.
  const top = vnBasePlate.value - (isParado ? ALTURA_COLUNA : ALTURA_LINHA) / 2
  // Recording comes first, whatever the player's state is. Otherwise the stopped and the paused
  // player share the play icon and differ only in the label: songs or continue.
  const play: readonly [NomeIcone, string] = isGravando
    ? ['stop', Strings.rotuloPararGravacao]
    : estado === 'REPRODUZINDO'
      ? ['pause', Strings.rotuloPausar]
      : ['play', isParado ? Strings.rotuloMusicas : Strings.rotuloContinuar]
  // The second button calls onTapRec both as record and as stop, so the panel has to tell the
  // cases apart by the state.
  return (
    <div class={`transporte${isParado ? '' : ' transporte--aberto'}`} style={{ top }}>
      <Botao rotulo={play[1]} onTap={() => painel.onTapPlay()}>
        <Icone nome={play[0]} tamanho={24} cor={CLARO} />
      </Botao>
      <i class="transporte__risco" />
      {isParado ? (
        <Botao
          rotulo={isGravando ? Strings.rotuloPararGravacao : Strings.rotuloGravar}
          isAceso={isGravando}
          onTap={() => painel.onTapRec()}
        >
          <MarcaPC nome="icnRecPC" cor={0xffff302c} class="transporte__rec" />
          {isGravando && <RelogioGravacao getTempo={() => transporte.servicos.gravacao.gravadorSons.tempoDecorrido} />}
        </Botao>
      ) : (
        <Botao rotulo={Strings.rotuloParar} onTap={() => painel.onTapRec()}>
          <Icone nome="stop" tamanho={24} cor={CLARO} />
        </Botao>
      )}
      {!isParado && <Reprodutor transporte={transporte} isPausado={estado === 'PAUSADO'} />}
    </div>
  )
}

function Botao(props: { rotulo: string; isAceso?: boolean; onTap: (ancora: Ancora) => void; children: ComponentChildren }) {
  return (
    <RippleClicavelWrapperWidget
      class={`transporte__botao${props.isAceso ? ' transporte__botao--aceso' : ''}`}
      borderRadius={6}
      rotulo={props.rotulo}
      onTap={props.onTap}
    >
      {props.children}
    </RippleClicavelWrapperWidget>
  )
}

/** Whole seconds since the recording began. */
function RelogioGravacao({ getTempo }: { getTempo: () => Microssegundos }) {
  // This clock is mounted only while a recording runs, which is why isCorrendo can be a constant
  // true.
  return <span class="transporte__relogio">{getElapsedTimeEmStr(useTempo(getTempo, PASSO_RELOGIO, true))}</span>
}

function Reprodutor({ transporte, isPausado }: { transporte: TransporteGravacao; isPausado: boolean }) {
  const { vnLoop, vnVelocidade } = transporte.reprodutor
  const isLoop = vnLoop.value
  return (
    <div class="transporte__reprodutor">
      <i class="transporte__risco" />
      <Progresso reprodutor={transporte.reprodutor} isPausado={isPausado} />
      <i class="transporte__risco" />
      <Botao rotulo={Strings.rotuloVelocidade} onTap={ancora => transporte.alternarVelocidade(ancora)}>
        <b>{Number(vnVelocidade.value.toFixed(2))}X</b>
      </Botao>
      <Botao
        rotulo={Strings.rotuloRepetir}
        onTap={() => {
          // Writing the player's own signal is all that is needed here; the icon's colour and the
          // small 1 follow from it.
          vnLoop.value = !isLoop
        }}
      >
        <Icone nome="loop" tamanho={19} cor={isLoop ? CLARO : MEDIO} />
        {isLoop && <b class="transporte__um">1</b>}
      </Botao>
    </div>
  )
}

function Progresso({ reprodutor, isPausado }: { reprodutor: ReprodutorSons; isPausado: boolean }) {
  // A pause stops the interval, and the effect reads the position once more, so the display stays
  // at the point of the pause.
  const posicao = useTempo(() => reprodutor.getElapsedTimeUs(), PASSO_PROGRESSO, !isPausado)
  // The lower bound of 1 keeps a total of 0, or a negative one, from being divided by, and the
  // upper bound keeps the bar inside its frame. At 30 s of 120 s the part is 30,000,000 /
  // 120,000,000 = 0.25.
  const parte = Math.min(1, posicao / Math.max(1, reprodutor.duracaoTotalUs))
  return (
    <div class={`transporte__progresso${isPausado ? ' transporte__progresso--pausado' : ''}`}>
      <i style={{ transform: `scaleX(${parte})` }} />
      <span style={{ fontSize: isTela7Mais() ? 22 : 18 }}>{getElapsedTimeEmStr(posicao)}</span>
      {isPausado && <small>{Strings.txtPausadoDialogCronometroReproducao}</small>}
    </div>
  )
}

/** A time that is looked at again and again while it runs. */
function useTempo(getTempo: () => Microssegundos, passo: Milissegundos, isCorrendo: boolean): Microssegundos {
  // The function itself is handed over, so Preact calls it for the first render only.
  const [tempo, setTempo] = useState(getTempo)
  useEffect(() => {
    // Reads at once when the clock starts or stops, instead of showing an old time until the first
    // tick.
    setTempo(getTempo())
    if (!isCorrendo) return
    const relogio = setInterval(() => setTempo(getTempo()), passo)
    // Only isCorrendo restarts the effect. The interval keeps the getTempo and passo of the render
    // that started it, so getTempo must read from an object that outlives single renders.
    return () => clearInterval(relogio)
  }, [isCorrendo])
  return tempo
}
