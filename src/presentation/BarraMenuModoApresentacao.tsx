/*
 * Builds the stage's corner menu and ties its buttons to the dialogs, the rhythm and the panel. A
 * tapped button passes itself on as the anchor of what it opens, and some buttons are also filed
 * by name in `painel.botoes`. The stage's own dialogs are imported on demand, while instruments,
 * rhythms and gallery go through `pc`; where that is absent, those taps do nothing. Signals read
 * with `value` while rendering keep the bar up to date, and `peek` in the handlers reads the state
 * of the moment without subscribing.
 */
import './BarraMenuModoApresentacao.css'
import { corParaCss, lightenV2 } from '../foundation/cores'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Tamanho } from '../foundation/geometria'
import { UtilA } from '../foundation/UtilA'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import type { RitmoDoPainel } from '../panel/comandosPainel'
import { MarcaPC } from '../panel/MarcaPC'
import type { NomeMarca } from '../panel/marcas/marcas'
import { BtnInstrumentosAtuaisWidget } from '../sound/instrumentos/BtnInstrumentosAtuais'
import { Strings } from '../texts/Strings'
import { Icone } from '../ui/icones/Icone'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { BarraBotoesCornerRetratilWidget, getFatorBotoes } from './BarraBotoesCornerRetratil'
import { BotaoPalco } from './BotaoPalco'
import type { GerenciadorModoApresentacaoNotasSubindo } from './GerenciadorModoApresentacaoNotasSubindo'
import { KEY_DIALOG_CONFIGURACOES, KEY_DIALOG_TEMAS } from './keysDialogsApresentacao'
import { KEY_DIALOG_EXIBIR_NOTAS } from './nomes/keyDialogExibirNotas'

const CLARA = 0xffe6e6e6
const APAGADA = 0xffb4b4b4
const LED = { DESLIGADO: '#7d7d7d', LIGADO: '#69f0ae', LIGADO_MEIA_VOLTAGEM: '#ffab40' } as const

/** Room for a dialog that opens below a button of the bar. */
function calcTamanhoDialog(ancora: Element | null, largura = 350): Tamanho {
  const tela = vnTamanhoTela.peek()
  const topo = ancora?.getBoundingClientRect().top
  // Counts the room from the button's top edge down to the bottom of the screen. On a phone, a
  // button at 60 on a screen 800 high gives 300, the cap; on one 320 high it gives 260. Without an
  // anchor the height is 250.
  const height = topo === undefined ? 250 : Math.min(tela.altura - topo, isTela7Mais() ? 500 : 300)
  return { width: Math.min(largura, tela.largura), height }
}

/** What a player needs on stage without leaving it. */
export function BarraMenuModoApresentacaoWidget({ gerenciador }: { gerenciador: GerenciadorModoApresentacaoNotasSubindo }) {
  const { tela, painel } = gerenciador
  const { gerenciadorDialogs: dialogs, gerenciadorLayout: layout, pc } = tela
  const k = getFatorBotoes()
  // Makes a ref callback: Preact calls it with the element when the button appears and with null
  // when it goes, so the map doesn't hold on to removed buttons. Each rendering makes a new
  // callback, so the entry is deleted and set again, and ends up in place.
  const guardar = (nome: string) => (botao: HTMLElement | null) => {
    if (botao) painel.botoes.set(nome, botao)
    else painel.botoes.delete(nome)
  }
  // Sizes are given for a phone and scaled here: 22 becomes 28.6 on a tablet.
  const marca = (nome: NomeMarca, cor = CLARA, tamanho = 22) => (
    <MarcaPC nome={nome} cor={cor} style={{ width: tamanho * k, height: tamanho * k }} />
  )
  // `carregar` imports the dialog's module and answers with the function that shows it, so loading
  // and showing stay two steps. A failure in between, such as an import that doesn't arrive, ends
  // in the console and a toast, and the bar goes on working.
  const abrir = (key: string, carregar: () => Promise<() => void>) => {
    dialogs.abrirSobDemanda(key, carregar).catch(erro => {
      console.error(`${key} could not be loaded`, erro)
      UtilA.exibirToast2(Strings.msgErroGenerica, 3000, 'error-outline')
    })
  }
  const abrirNotas = (botao: HTMLElement) =>
    abrir(KEY_DIALOG_EXIBIR_NOTAS, async () => {
      const { exibirDialogExibirNotas } = await import('./nomes/DialogExibirNotas')
      const opcoes = { customStateAncora: botao, customTipoLadoDialog: TipoLadoDialog.CIMA }
      // Answers with a function instead of showing the dialog right away; the button is captured,
      // so the dialog is anchored to the one that was tapped, however long the import took.
      return () => exibirDialogExibirNotas({ dialogs, layout, teclado: tela.getTeclado, getAncora: () => botao }, opcoes)
    })
  const abrirTemas = (botao: HTMLElement) =>
    abrir(KEY_DIALOG_TEMAS, async () => {
      const { DialogTemasModoApresentacaoState } = await import('./DialogTemasModoApresentacao')
      return () => DialogTemasModoApresentacaoState.exibir(gerenciador, botao)
    })
  const abrirConfiguracoes = (botao: HTMLElement) =>
    abrir(KEY_DIALOG_CONFIGURACOES, async () => {
      const { DialogConfiguracoesModoApresentacaoState } = await import('./DialogConfiguracoesModoApresentacao')
      return () => DialogConfiguracoesModoApresentacaoState.exibir(gerenciador, botao)
    })
  const girar = async () => {
    // Asks for the opposite of the present direction. The answer may be false, and then a toast
    // tells the player instead of the tap passing without effect.
    if (!(await gerenciador.setRotacao(!gerenciador.vnIsHorizontal.peek())))
      UtilA.exibirToast2(Strings.rotuloGireAparelho, 3000, 'screen-rotation')
  }
  // Read with `value`, so the MIDI and rhythm buttons come and go as the panel's commands change.
  const comandos = pc?.ambiente.comandos.value
  // Needs both the command and at least one connected device; a missing MIDI manager counts as
  // none. The result may be undefined or false, and either is filtered out of the row below, so an
  // absent button takes up no index and leaves no gap in the staggered unfolding.
  const temMidi = comandos?.abrirMidi && (tela.gerenciadorMidi?.vnDevicesConectados.value.size ?? 0) > 0
  return (
    <BarraBotoesCornerRetratilWidget
      vnIsExpandido={painel.vnIsBarraExpandida}
      rotulo={Strings.rotuloMenuPalco}
      horizontais={[
        <BotaoPalco key="notas" rotulo={Strings.btnExibirNotasPainelAjustes} onTap={abrirNotas}>
          {marca('icnExibirNotasPC')}
        </BotaoPalco>,
        <BotaoPalco key="temas" refBotao={guardar('temas')} rotulo={Strings.labelTemas} onTap={abrirTemas}>
          <IconeTema gerenciador={gerenciador} />
        </BotaoPalco>,
        <BotaoPalco key="rotacao" refBotao={guardar('rotacao')} rotulo={Strings.rotuloGirarPalco} onTap={() => void girar()}>
          <Icone nome="screen-rotation" tamanho={22 * k} />
        </BotaoPalco>,
        <BotaoPalco key="config" refBotao={guardar('config')} rotulo={Strings.labelConfiguracoes} onTap={abrirConfiguracoes}>
          <Icone nome="settings" tamanho={22 * k} />
        </BotaoPalco>,
        temMidi && (
          <BotaoPalco key="midi" rotulo="MIDI" onTap={() => comandos.abrirMidi?.()}>
            <Icone nome="midi-port" tamanho={21 * k} />
          </BotaoPalco>
        ),
        comandos?.ritmo && comandos.abrirLoops && (
          <GrupoRitmo key="ritmo" gerenciador={gerenciador} ritmo={comandos.ritmo} guardar={guardar} />
        ),
      ].filter(item => !!item)}
      verticais={[
        <BotaoPalco
          key="instrumento"
          rotulo={Strings.labelInstrumentos}
          onTap={botao => pc?.abrirInstrumentos({ ancora: { elemento: botao }, regiao: 'TECLADO', focarBancoSomIdInicial: null })}
        >
          <BtnInstrumentosAtuaisWidget soundBank={tela.gerenciadorAudio.soundBank} lado={30 * k} />
        </BotaoPalco>,
        <BotaoPalco
          key="galeria"
          refBotao={guardar('galeria')}
          rotulo={Strings.rotuloPianos}
          onTap={() => {
            // Playback that is running gets the play tap before the gallery opens. The state is
            // checked at the moment of the tap, and in any other state, or without a transport,
            // the play tap is left out.
            if (pc?.ambiente.comandos.peek().transporte?.getReprodutorAtual().estado === 'REPRODUZINDO') pc.onTapPlay()
            pc?.onTapGaleriaSanfonas()
          }}
        >
          {marca('icnTemasPC', CLARA, 24)}
        </BotaoPalco>,
      ]}
    />
  )
}

/** A small note in the colours of now. */
function IconeTema({ gerenciador }: { gerenciador: GerenciadorModoApresentacaoNotasSubindo }) {
  // Subscribes here and not in the bar, so a new theme can redraw this icon alone.
  const cor = gerenciador.vnTemaRealcesModoApresentacao.value.descritorTeclaBranca.getCorBase
  // The shapes are drawn in a box of 26 by 26 units, so the 33.8 px of a tablet scale them without
  // a change to their numbers.
  const lado = 26 * getFatorBotoes()
  const tinta = corParaCss(cor)
  return (
    <svg width={lado} height={lado} viewBox="0 0 26 26" fill="none" aria-hidden="true">
      <defs>
        <linearGradient id="cauda-icone-tema" x1="0" y1="0" x2="0" y2="1">
          <stop offset="0" stop-color={tinta} />
          <stop offset="1" stop-color={tinta} stop-opacity="0.08" />
        </linearGradient>
      </defs>
      <path d="M9.5 9h7v14a3.5 3 0 0 1-7 0z" fill="url(#cauda-icone-tema)" />
      <circle cx="13" cy="9" r="7.6" stroke={tinta} stroke-opacity="0.55" stroke-width="1.8" />
      <circle cx="13" cy="9" r="4.4" fill={corParaCss(lightenV2(cor, 0.15))} />
    </svg>
  )
}

interface PropsRitmo {
  gerenciador: GerenciadorModoApresentacaoNotasSubindo
  ritmo: RitmoDoPainel
  /**
   * Handed down from the bar so that the rhythm button lands in the same map as the others.
   */
  guardar: (nome: string) => (botao: HTMLElement | null) => void
}

/** Fill, rhythms, and while one plays its end. */
function GrupoRitmo({ gerenciador, ritmo, guardar }: PropsRitmo) {
  const { pc } = gerenciador.tela
  // Decides three things at once: whether a fill can be refused, the drum's colour, and whether
  // the stop button can be seen and reached.
  const isTocando = ritmo.vnIsExecutando.value
  const k = getFatorBotoes()
  const pedirVirada = () => {
    // Only a rhythm that is playing and has no fill is turned away with a toast. While nothing
    // plays, the tap goes on to the panel even if the rhythm has no fill.
    if (isTocando && !ritmo.vnTemVirada.peek()) UtilA.exibirToast2(Strings.msgToastEsteLoopNaoTemVirada, 1300, 'error-outline')
    else pc?.onTapViradaRitmosPianoZefra()
  }
  const abrirLoops = (botao: HTMLElement) => {
    // Measured at the tap, so the button's present place and the present screen size count. The
    // width is 480 on a tablet and 400 on a phone, or the screen's own where that is narrower.
    const { width, height } = calcTamanhoDialog(botao, isTela7Mais() ? 480 : 400)
    pc?.onTapLoopsComParams({
      btnAncoraCustom: { elemento: botao },
      customTipoLadoDialog: TipoLadoDialog.CIMA,
      customSizeDialog: { width, height: height + 8 },
      customExibirSessaoInstrumentosRecomendados: false,
    })
  }
  // Shared by the long press on the drum and by the stop button. The latter is inert while nothing
  // plays, so from there it can only be reached during a rhythm.
  const alternar = () => pc?.onTapAcaoBtnStartStopRitmosPianoKorvel()
  return (
    <div class="grupo-ritmo">
      <BotaoPalco class="grupo-ritmo__virada" rotulo={Strings.labelViradaFill} onTap={pedirVirada}>
        <i style={{ background: LED[ritmo.vnEstadoVirada.value] }} />
        <span>{Strings.labelViradaFill.toUpperCase()}</span>
      </BotaoPalco>
      <BotaoPalco refBotao={guardar('loops')} rotulo={Strings.rotuloRitmos} onTap={abrirLoops} onLongPress={alternar}>
        <Icone nome="drum" tamanho={22 * k} cor={isTocando ? 0xffffffff : APAGADA} />
      </BotaoPalco>
      <div class={`grupo-ritmo__parar${isTocando ? ' grupo-ritmo__parar--visivel' : ''}`} inert={!isTocando}>
        <BotaoPalco rotulo={Strings.rotuloPararRitmo} onTap={alternar}>
          <Icone nome="stop-circle" tamanho={24 * k} cor={0xffff5449} />
        </BotaoPalco>
      </div>
    </div>
  )
}
