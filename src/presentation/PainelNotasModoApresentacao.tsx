/*
 * Lays out the stage from the top of the screen down to the keys, and mounts it only while the
 * manager's mode signal is true. The key lighting comes first, then a section with the background
 * that takes pinches and wheel turns, the canvas of the notes, the optional history of names, the
 * menu bar and the help and close buttons. Colours, direction and open state are read from
 * signals, so a change renders again. The canvas is the exception: the panel gets it on mount and
 * draws on it through its own painter.
 */
import './PainelNotasModoApresentacao.css'
import { useCallback, useLayoutEffect, useRef } from 'preact/hooks'
import { comAlfa, corParaCss } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import { PinchTamTecladoDetector } from '../keyboard/PinchTamTecladoDetector'
import { Strings } from '../texts/Strings'
import { BotaoFecharDialog } from '../ui/BotaoFecharDialog'
import { Icone } from '../ui/icones/Icone'
import { PureHorizontalQueue } from '../ui/PureHorizontalQueue'
import { ItemRetratil } from './BarraBotoesCornerRetratil'
import { BarraMenuModoApresentacaoWidget } from './BarraMenuModoApresentacao'
import { BotaoPalco } from './BotaoPalco'
import type { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { IluminadorTeclasWidget } from './IluminadorTeclas'
import { ouvirRoda } from './ouvirRoda'
import { SOBRA_LUZ } from './palco/PintorPalco'

/**
 * One grey for the help and close icons, so that the two match.
 */
const APAGADA = 0xffb4b4b4

/** The stage over the keys, while somebody stands on it. */
export function PainelNotasModoApresentacaoWidget({ gerenciador }: { gerenciador: GerenciadorModoApresentacaoNotasSubindo }) {
  // When the signal turns false, Palco unmounts and its layout effects clean up: the wheel is no
  // longer listened to and the painter is closed.
  return gerenciador.vnModoApresentacaoAtivo.value ? <Palco gerenciador={gerenciador} /> : null
}

function Palco({ gerenciador }: { gerenciador: GerenciadorModoApresentacaoNotasSubindo }) {
  const { painel, tela } = gerenciador
  const teclado = tela.getTeclado
  const { altura } = painel
  // The white keys' base colour tints the stage. CSS gets it twice, with alpha 34 for the stronger
  // light and 12 for the faint one.
  const cor = gerenciador.vnTemaRealcesModoApresentacao.value.descritorTeclaBranca.getCorBase
  const isHorizontal = gerenciador.vnIsHorizontal.value
  const fundo = useRef<HTMLElement>(null)
  // Keeps its identity while the primary keyboard is the same, so the wheel listener is not
  // attached again on each render. The secondary keyboard is looked up at the time of the call, so
  // one that opens later is found without a render, and a missing one is filtered out.
  const getTeclados = useCallback(() => [teclado, teclado.vnTecladoSecundario.peek()].filter(t => !!t), [teclado])
  useLayoutEffect(() => (fundo.current ? ouvirRoda(fundo.current, getTeclados) : undefined), [getTeclados])
  return (
    <>
      <IluminadorTeclasWidget state={painel.iluminador} top={altura} height={teclado.alturaTeclado} />
      <section
        ref={fundo}
        class={`palco${painel.vnIsAnimandoEntrada.value ? ' palco--entrada' : ''}${isHorizontal ? '' : ' palco--em-pe'}`}
        style={{ height: altura, '--luz': corParaCss(comAlfa(cor, 34)), '--luz-fraca': corParaCss(comAlfa(cor, 12)) }}
        aria-label={Strings.labelMagicMode}
      >
        <PinchTamTecladoDetector class="palco__fundo" getTeclados={getTeclados}>
          <span class="palco__marca" style={{ fontSize: isTela7Mais() ? 65 : 40 }}>
            {Strings.nomeAppAtual}
          </span>
        </PinchTamTecladoDetector>
        <TelaNotas gerenciador={gerenciador} />
        {gerenciador.vnIsExibindoHistoricoNotasPressed.value && (
          <div class="palco__historico">
            <PureHorizontalQueue
              chave={painel.kHistoricoNotas}
              construir={(i, nota: string) => <b class={i === 0 ? 'palco__nota palco__nota--nova' : 'palco__nota'}>{nota}</b>}
            />
          </div>
        )}
        <BarraMenuModoApresentacaoWidget gerenciador={gerenciador} />
        <div class="palco__ajuda">
          <ItemRetratil indice={0} isExpandido={painel.vnIsBarraExpandida.value} isHorizontal={isHorizontal}>
            <BotaoPalco rotulo={Strings.rotuloAjuda} onTap={() => painel.onTapHelp()}>
              <Icone nome="help" tamanho={23.8} cor={APAGADA} />
            </BotaoPalco>
          </ItemRetratil>
        </div>
        <div class="palco__fechar" ref={e => void (e ? painel.botoes.set('fechar', e) : painel.botoes.delete('fechar'))}>
          <BotaoFecharDialog
            tamanho={34}
            delayFadeIn={300}
            corBtn={0}
            corIcn={APAGADA}
            rotulo={Strings.rotuloSairPalco}
            onTap={() => void gerenciador.sairModoApresentacaoUsandoAnimacoes()}
          />
        </div>
      </section>
    </>
  )
}

/** Given to its painter once, for as long as it stands. */
function TelaNotas({ gerenciador }: { gerenciador: GerenciadorModoApresentacaoNotasSubindo }) {
  const canvas = useRef<HTMLCanvasElement>(null)
  // The manager is the only dependency, so renders of the stage leave canvas and painter alone.
  // What montar returns becomes the cleanup.
  useLayoutEffect(() => (canvas.current ? gerenciador.painel.montar(canvas.current) : undefined), [gerenciador])
  // The canvas is SOBRA_LUZ pixels taller than the stage, so its height is not the stage's height;
  // the painter is told that one in the 'cena' message.
  return <canvas ref={canvas} class="palco__notas" style={{ height: `calc(100% + ${SOBRA_LUZ}px)` }} />
}
