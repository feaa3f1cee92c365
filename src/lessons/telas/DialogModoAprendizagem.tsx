/*
 * Opens the full-screen lesson dialog and draws its two kinds of page under a shared header: the
 * chooser of modalities and the stage list of one modality. The state object owns the page number
 * and the list state; the widgets read them through signals and send taps back to it, which draws
 * the page anew. The header changes with the modality, offering a MIDI file and a song request for
 * songs, and modules or hands for the rest. The instrument is hidden while the dialog covers it.
 */
import './DialogModoAprendizagem.css'
import { isTela7Mais } from '../../foundation/dispositivo'
import { Strings } from '../../texts/Strings'
import { AutoSizeText } from '../../ui/AutoSizeText'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { IconHolder } from '../../ui/IconHolder'
import type { NomeIcone } from '../../ui/icones/desenhos'
import { Icone } from '../../ui/icones/Icone'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { registroDialogs } from '../../ui/servicosDialogs'
import { TipoModalidadeAprender } from '../motor/TipoModalidadeAprender'
import { abrirMidiComoLicao } from './abrirMidiComoLicao'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { DialogModoAprendizagemState, PAGINA_ESCOLHA } from './DialogModoAprendizagemState'
import { getDicaInicial, getDicasModalidade } from './dicasPaginas'
import { emTelaCheia } from './emTelaCheia'
import { exibirDicas } from './exibirDicas'
import { IcnModalidade } from './IcnModalidade'
import { KEY_DIALOG_MODO_APRENDIZAGEM as KEY } from './keysDialogsLicoes'
import { ProvedorTelas, type ServicosTelas } from './ServicosTelas'
import { TelaEscolherModalidadeWidget } from './TelaEscolherModalidade'
import { TelaGrupoExecucoesWidget } from './TelaGrupoExecucoes'

/**
 * Without a page number it opens at the chooser.
 */
export function exibirDialogModoAprendizagem(servicos: ServicosTelas, idxPageInicial = PAGINA_ESCOLHA): void {
  const aberta = registroDialogs().getDialog(KEY)
  if (aberta) {
    // An open dialog is reused and only turned to the page, so there is one state per key. Asking
    // for the page that already shows changes nothing.
    aberta.setPage(idxPageInicial)
    return
  }
  void registroDialogs().exibirDialog(true, KEY, {
    isToggleSeEstadoIgual: false,
    getWidgetBuilder: construirDialog(DialogModoAprendizagemWidget, () => new DialogModoAprendizagemState(servicos, idxPageInicial)),
  })
}

function DialogModoAprendizagemWidget({ state }: { state: DialogModoAprendizagemState }) {
  // Null at the chooser, so this one value decides which of the two pages is drawn. Reading it
  // here also subscribes the widget to page changes.
  const telaGrupos = state.vnTelaGrupos.value
  // The instrument goes out of sight only when the opening animation has ended, since it can still
  // be seen until then. The page number is the key of the page element: two modalities use the
  // same list component, and without a new key Preact would keep its elements and local state from
  // the page before.
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={Strings.titTelaEscolherTipoModoAprender1}
      {...emTelaCheia()}
      bloquearToquesAnimAbertura
      onFimAnimAbertura={() => state.servicos.setInstrumentoVisivel(false)}
      onFechar={() => state.servicos.setInstrumentoVisivel(true)}
      onBtnVoltar={() => state.voltar()}
    >
      <ProvedorTelas value={state.servicos}>
        <div class={`modo-aprender${isTela7Mais() ? ' modo-aprender--grande' : ''}`}>
          <Cabecalho state={state} />
          <div class="modo-aprender__pagina" key={state.vnIdxPage.value}>
            {telaGrupos ? (
              <TelaGrupoExecucoesWidget state={telaGrupos} />
            ) : (
              <TelaEscolherModalidadeWidget onEscolheu={modalidade => state.setPageByTipoModalidade(modalidade)} />
            )}
          </div>
        </div>
      </ProvedorTelas>
    </DialogAncoradaWidget>
  )
}

function Cabecalho({ state }: { state: DialogModoAprendizagemState }) {
  // The getter reads the page signal, so the header is drawn again with each change of page.
  const { modalidade, servicos } = state
  // May be undefined, and then the settings button is left out.
  const abrirConfigs = servicos.getAbrirConfigGerais()
  // The chooser has a single tip, a modality its own set, which gets the dialog's element to work
  // with. On the songs page the MIDI button stands where the question mark would be, so this isn't
  // reachable there.
  const explicar = () => exibirDicas(modalidade ? getDicasModalidade(modalidade, state.elemento) : [getDicaInicial()])
  // The settings button leaves the lessons first and opens the settings once that has finished. It
  // shows at the chooser only; inside a modality that corner holds the song request or the module
  // buttons. Exercise titles may take two lines, the others shrink to fit one.
  return (
    <header class="modo-aprender__cabecalho">
      <div class="modo-aprender__esq">
        <BotaoRedondo icone="arrow-back" nome={Strings.rotuloVoltar} onTap={() => state.voltar()} />
        {modalidade?.isMusicas ? (
          <span class="modo-aprender__midi">
            <BtnEstiloLicoesWidget
              tit={Strings.abrirMIDI.toUpperCase()}
              isLinhaUnica
              fontSize={14}
              height={34}
              widthWrapContent
              btnFillColor={0xff1c66ab}
              btnBorderColor={0x55ffffff}
              forcarIcnsJuntosAoTit
              paddingTile={{ left: 4, right: 14 }}
              icnsEsq={[new IconHolder('audio-file', { icnSize: 19, icnSizeContainer: { width: 30, height: 30 } })]}
              msTimerEvitarDuploClique={800}
              onTap={() => void abrirMidiComoLicao(servicos.licoes)}
            />
          </span>
        ) : (
          <BotaoRedondo icone="question-mark" nome={Strings.titDialogHelpDificuldade} onTap={explicar} />
        )}
      </div>
      <div class="titulo-licoes">
        <h2>
          <AutoSizeText
            style={{ color: 0xffe6e6e6, fontSize: isTela7Mais() ? 26 : 20, fontWeight: 700 }}
            minFontSize={11}
            maxLines={modalidade?.isExerciciosAgilidade ? 2 : 1}
            textAlign="center"
          >
            {modalidade && <IcnModalidade tipo={modalidade.tipoGlobal} tamanho={22} cor={0xffd0ae53} />}
            {modalidade ? modalidade.getTitTelaExecucaoAprender() : Strings.titTelaEscolherTipoModoAprender1}
          </AutoSizeText>
        </h2>
      </div>
      <div class="modo-aprender__dir">
        {!modalidade && abrirConfigs && (
          <BotaoRedondo
            icone="settings"
            nome={Strings.labelConfiguracoes}
            onTap={() => void servicos.licoes.onTapBtnSairModoAprendizagem().then(abrirConfigs)}
          />
        )}
        {modalidade?.isMusicas && <PedirMusica servicos={servicos} />}
        {modalidade && !modalidade.isMusicas && <Modulos modalidade={modalidade} state={state} />}
      </div>
    </header>
  )
}

/** The other modules of the exercises, or the other hand. */
function Modulos({ modalidade, state }: { modalidade: TipoModalidadeAprender; state: DialogModoAprendizagemState }) {
  const { isExerciciosAgilidade, tipoGlobal } = modalidade
  // All modalities of the same kind, the open one included. Exercises keep this order, hands are
  // turned round: a lookup that gives 1, 2 is drawn as 2, 1.
  const modulos = TipoModalidadeAprender.getAllByTipoGlobal(tipoGlobal)
  return (
    <div class="modo-aprender__modulos">
      {(isExerciciosAgilidade ? modulos : modulos.reverse()).map(modulo => {
        // Compares by identity, so the lookup by page and the lookup by kind must hand out the
        // same objects; equal copies would leave no button selected.
        const isAtual = modulo === modalidade
        // Holds for the hands only. For exercises, number 2 is simply the second module, and
        // neither the hand's name nor its icon is used.
        const isEsquerda = modulo.modulo === 2
        const mao = isEsquerda ? Strings.maoEsquerda : Strings.maoDireita
        // The label of a hand breaks at its first space, so two words stand on two lines in a
        // narrow button. Tapping the selected button stays on the page, but still saves it as the
        // last one used.
        return (
          <BtnEstiloLicoesWidget
            key={modulo.name}
            tit={(isExerciciosAgilidade ? `${Strings.labelModuloAbreviado} ${modulo.modulo}` : mao.replace(' ', '\n')).toUpperCase()}
            isSelecionado={isAtual}
            height={34}
            fontSize={isExerciciosAgilidade ? 14 : 11.5}
            titFontHeight={0.95}
            titLetterSpacing={0.4}
            widthWrapContent
            forcarIcnsJuntosAoTit
            paddingTile={isExerciciosAgilidade ? { left: 11, right: 11 } : { left: 6, right: 12 }}
            icnsEsq={isExerciciosAgilidade ? [] : [iconeMao(isEsquerda, isAtual)]}
            onTap={() => state.setPageByTipoModalidade(modulo)}
          />
        )
      })}
    </div>
  )
}

/** Red for the left hand, blue for the right one. */
function iconeMao(isEsquerda: boolean, isAtual: boolean): IconHolder {
  // The selected button gets the darker shade of each colour, the others the lighter one. The same
  // drawing serves both hands and is mirrored for the left.
  return new IconHolder('back-hand', {
    icnSize: 20,
    icnSizeContainer: { width: 26, height: 30 },
    icnColor: isAtual ? (isEsquerda ? 0xff8f1d12 : 0xff0d3f7a) : isEsquerda ? 0xffdf7468 : 0xff6fb2ee,
    flipHorizontal: isEsquerda,
  })
}

function PedirMusica({ servicos }: { servicos: ServicosTelas }) {
  const abrir = servicos.getAbrirFeedback()
  // With no feedback form to open there is nothing behind the link, so it isn't drawn.
  if (!abrir) return null
  return (
    <button type="button" class="modo-aprender__pedir" onClick={abrir}>
      <u>{Strings.labelSolicitarMusica}</u>
      <Icone nome="feedback" tamanho={16} cor={0xffa9afb6} />
    </button>
  )
}

/**
 * The button shows an icon and no text, so the name is passed on as its label.
 */
function BotaoRedondo({ icone, nome, onTap }: { icone: NomeIcone; nome: string; onTap: () => void }) {
  return (
    <ListTileVKWidget
      rotulo={nome}
      width={38}
      height={38}
      setAparenciaRoundedBtn
      icnsEsq={[new IconHolder(icone, { icnSize: 22, icnSizeContainer: { width: 36, height: 36 } })]}
      onTapTile={onTap}
    />
  )
}
