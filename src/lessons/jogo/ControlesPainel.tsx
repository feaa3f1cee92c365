/*
 * Draws the button panel of a running lesson and connects each button to the lesson, the screen or
 * a dialog. The kind of lesson decides which buttons appear: the demonstration for all but songs,
 * chord options for chords, key size and settings for songs. Buttons that open something stop the
 * notes in one of two ways: either the game is held under the key of the dialog, or it is paused
 * outright before the opening. All sizes given here are multiplied by k, so the panel scales as a
 * whole.
 */
import './ControlesPainel.css'
import type { ComponentChildren } from 'preact'
import { MarcaPC } from '../../panel/MarcaPC'
import type { NomeMarca } from '../../panel/marcas/marcas'
import { KEY_DIALOG_EXIBIR_NOTAS } from '../../presentation/nomes/keyDialogExibirNotas'
import { BtnInstrumentosAtuaisWidget } from '../../sound/instrumentos/BtnInstrumentosAtuais'
import { KEY_DIALOG_INSTRUMENTOS } from '../../sound/instrumentos/keyDialogInstrumentos'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import type { NomeIcone } from '../../ui/icones/desenhos'
import { Icone } from '../../ui/icones/Icone'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { DialogConfiguracoesModoAprendizadoState } from '../telas/DialogConfiguracoesModoAprendizado'
import { abrirOpcoesAcordes, KEY_DIALOG_OPCOES_ACORDES } from './abrirOpcoesAcordes'
import { exibirDicasDoJogo } from './dicasDoJogo'
import type { JogoNaTela } from './JogoNaTela'

const CLARA = 0xffe6e6e6

interface BotaoProps {
  /**
   * Serves as both the accessible label and the tooltip, since the buttons show only a picture.
   */
  nome: string
  /**
   * Receives the button element itself, which the handlers pass on as the anchor of the dialog
   * they open. It comes from currentTarget because the click may land on the icon inside.
   */
  onTap: (botao: HTMLElement) => void
  children: ComponentChildren
  class?: string
}

function Botao({ nome, onTap, children, class: classe = '' }: BotaoProps) {
  return (
    <button type="button" class={`controle-jogo ${classe}`} aria-label={nome} title={nome} onClick={e => onTap(e.currentTarget)}>
      {children}
    </button>
  )
}

/** The buttons of a running lesson. Those that open something hold the notes meanwhile. */
export function ControlesPainel({ jogo, k }: { jogo: JogoNaTela; k: number }) {
  const { licoes, tela, teclado } = jogo
  const { gerenciadorDialogs: dialogs, gerenciadorLayout: layout } = tela
  // Undefined while there is no current exercise; the demonstration, chord and song buttons are
  // then all left out.
  const modalidade = licoes.vnExecucaoAtual.value?.getModalidade()
  // Chooses the name, the icon and the action of the first button together, so that within one
  // render they can't contradict each other.
  const isTocando = licoes.vnIsGamePlayAtivo.value
  // A screen without a MIDI manager counts as zero devices, which hides the MIDI button.
  const temMidi = (tela.gerenciadorMidi?.vnDevicesConectados.value.size ?? 0) > 0
  const temFeedback = tela.pc?.temComando('abrirFeedback') ?? false
  // The size is for k = 1: an icon of 22 becomes 33 at k = 1.5.
  const icone = (nome: NomeIcone, tamanho = 22) => <Icone nome={nome} tamanho={tamanho * k} />
  const marca = (nome: NomeMarca, tamanho = 22) => <MarcaPC nome={nome} cor={CLARA} style={{ width: tamanho * k, height: tamanho * k }} />

  const abrirNotas = (botao: HTMLElement) => {
    dialogs
      .abrirSobDemanda(KEY_DIALOG_EXIBIR_NOTAS, async () => {
        // The dialog's code is loaded on demand rather than with the panel. The function returned
        // below does the showing, so nothing in it runs before the import has finished; a failed
        // import ends in the catch and leaves the game unpaused.
        const { exibirDialogExibirNotas } = await import('../../presentation/nomes/DialogExibirNotas')
        return () => {
          const opcoes = { customStateAncora: botao, customTipoLadoDialog: TipoLadoDialog.CIMA }
          exibirDialogExibirNotas({ dialogs, layout, teclado, getAncora: () => botao }, opcoes)
          // Comes after the call that shows the dialog, and inside the callback, because a hold
          // asked for at the click would precede a dialog that is still loading. The next two
          // handlers keep the same order.
          jogo.pausarGameplayEnquantoDialogForVisivel(KEY_DIALOG_EXIBIR_NOTAS)
        }
      })
      .catch(erro => console.error('The note names could not be loaded', erro))
  }
  const abrirInstrumentos = (botao: HTMLElement) => {
    tela.pc?.abrirInstrumentos({ ancora: { elemento: botao }, regiao: 'TECLADO', focarBancoSomIdInicial: null })
    jogo.pausarGameplayEnquantoDialogForVisivel(KEY_DIALOG_INSTRUMENTOS)
  }
  const abrirOpcoes = (botao: HTMLElement) => {
    abrirOpcoesAcordes(jogo, botao)
    jogo.pausarGameplayEnquantoDialogForVisivel(KEY_DIALOG_OPCOES_ACORDES)
  }
  const abrirConfiguracoes = (botao: HTMLElement) => {
    // Pauses directly instead of holding the game under a dialog key, and asks for less than the
    // full pause screen. Nothing in this handler resumes the game.
    licoes.pausarGamePlay({ isTelaPauseFull: false })
    DialogConfiguracoesModoAprendizadoState.exibir(licoes, botao)
  }
  // Wraps an action into a tap handler that pauses first and opens afterwards. It does not resume:
  // the game goes on only when something else asks for it, such as the play button of this panel.
  const abrirComPausa = (abrir: () => void) => () => {
    licoes.pausarGamePlay()
    abrir()
  }

  // The CSS variable hands the scale to the stylesheet: 40px at k = 1, 60px at k = 1.5.
  return (
    <nav class="controles-jogo" style={{ '--g': `${40 * k}px` }}>
      <div class="controles-jogo__linha">
        <Botao
          nome={isTocando ? Strings.labelPausarTelaPreparacao : Strings.labelContinuarResumir}
          onTap={() => (isTocando ? licoes.pausarGamePlay() : licoes.resumirGamePlay())}
        >
          {icone(isTocando ? 'pause' : 'play', 26)}
        </Botao>
        {modalidade && !modalidade.isMusicas && (
          <span class="controles-jogo__demo">
            <ListTileVKWidget
              chave={jogo.kBtnDemo}
              tit={Strings.btnDEMOPainelNotasLicoes}
              icnsEsq={[new IconHolder('school', { icnSize: 16 * k, icnSizeContainer: { width: 23 * k, height: 28 * k } })]}
              height={28 * k}
              fontSize={13 * k}
              fontWeight={700}
              setAparenciaRoundedBtn
              btnBorderColor={0xffb5873d}
              paddingIcnToTit={0}
              paddingTile={{ left: 4, right: 10 }}
              widthWrapContent
              usarScaleAnimAoInvesDeRipple
              msTimerEvitarDuploClique={2000}
              onTapTile={() => void licoes.exibirDemonstracaoNoJogo()}
            />
          </span>
        )}
        {modalidade?.isAcordes && (
          <Botao nome={Strings.labelConfiguracoes} onTap={abrirOpcoes}>
            {icone('build', 20)}
          </Botao>
        )}
        <Botao nome={Strings.btnExibirNotasPainelAjustes} onTap={abrirNotas}>
          {marca('icnExibirNotasPC')}
        </Botao>
        {modalidade?.isMusicas && <TamanhoTeclas jogo={jogo} />}
        {temFeedback && (
          <Botao nome={Strings.titDialogFeedback} onTap={abrirComPausa(() => tela.pc?.onTapFeedback())}>
            {marca('icnFeedbackPC', 20)}
          </Botao>
        )}
        <Botao nome={Strings.rotuloAjuda} onTap={() => exibirDicasDoJogo(jogo)}>
          {icone('help', 21)}
        </Botao>
        {modalidade?.isMusicas && (
          <Botao nome={Strings.labelConfiguracoes} onTap={abrirConfiguracoes}>
            {icone('settings', 21)}
          </Botao>
        )}
        {temMidi && (
          <Botao nome="MIDI" onTap={abrirComPausa(() => tela.pc?.ambiente.comandos.peek().abrirMidi?.())}>
            {icone('midi-port', 21)}
          </Botao>
        )}
      </div>
      <div class="controles-jogo__linha">
        <Botao nome={Strings.labelInstrumentos} onTap={abrirInstrumentos}>
          <BtnInstrumentosAtuaisWidget soundBank={tela.gerenciadorAudio.soundBank} lado={30 * k} />
        </Botao>
        <Botao nome={Strings.labelTemas} onTap={abrirComPausa(() => tela.pc?.onTapGaleriaSanfonas())}>
          {marca('icnTemasPC')}
        </Botao>
      </div>
    </nav>
  )
}

/** Smaller and bigger keys, for songs; the notes follow. */
function TamanhoTeclas({ jogo }: { jogo: JogoNaTela }) {
  // The flag is the direction: false makes the keys smaller, true bigger. These marks get no size
  // from k, unlike those of the panel.
  return (
    <span class="controle-tamanho">
      <small>{Strings.labelSize.toUpperCase()}</small>
      <Botao nome={Strings.rotuloDiminuirTeclas} onTap={() => jogo.onTapTamTeclas(false)}>
        <MarcaPC nome="icnMinusBtnAumentarTam" cor={CLARA} />
      </Botao>
      <Botao nome={Strings.rotuloAumentarTeclas} onTap={() => jogo.onTapTamTeclas(true)}>
        <MarcaPC nome="icnPlusBtnAumentarTam" cor={CLARA} />
      </Botao>
    </span>
  )
}
