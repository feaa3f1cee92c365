/*
 * Shows the result of a finished exercise as a full-screen dialog, with stars, a ring with the
 * points, and bars for the parts of the grade. The dialog's state holds the classification and one
 * progress signal. The stars and points on one side and the bars on the other read that same
 * signal, so they advance together. The buttons call the state to play again, go on to the next
 * piece or return to the list.
 */
import './DialogClassificacaoPosExecucao.css'
import './DialogModoAprendizagem.css'
import { isTela7Mais } from '../../foundation/dispositivo'
import { countDigits, porcToStr } from '../../foundation/textos'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { AnimatedFlipCounter } from '../../ui/AnimatedFlipCounter'
import { AutoSizeText } from '../../ui/AutoSizeText'
import { CircularProgressIndicatorVK } from '../../ui/CircularProgressIndicatorVK'
import { construirDialog } from '../../ui/construirDialog'
import { DialogAncoradaWidget } from '../../ui/DialogAncorada'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { registroDialogs } from '../../ui/servicosDialogs'
import type { ClassificacaoExecucao } from '../motor/ClassificacaoExecucao'
import type { ExecucaoAprender } from '../motor/ExecucaoAprender'
import { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { DialogClassificacaoPosExecucaoState, PASSOS } from './DialogClassificacaoPosExecucaoState'
import { EstrelaClassificacao } from './EstrelaClassificacao'
import { emTelaCheia } from './emTelaCheia'
import { IcnModalidade } from './IcnModalidade'
import { ItemBarraProgressoComposicaoWidget } from './ItemBarraProgressoComposicao'
import { KEY_DIALOG_CLASSIFICACAO as KEY } from './keysDialogsLicoes'
import type { ServicosTelas } from './ServicosTelas'

export function exibirDialogClassificacao(servicos: ServicosTelas, classificacao: ClassificacaoExecucao, execucao: ExecucaoAprender): void {
  // The promise is dropped on purpose with void, so the caller goes on at once and gets no word of
  // the dialog's end. The state is made inside a factory, which leaves its creation to the
  // dialog's builder.
  void registroDialogs().exibirDialog(true, KEY, {
    keyDialogBelow: 'KEY_DIALOG_RATE',
    isToggleSeEstadoIgual: false,
    getWidgetBuilder: construirDialog(
      DialogClassificacaoPosExecucaoWidget,
      () => new DialogClassificacaoPosExecucaoState(servicos, classificacao, execucao),
    ),
  })
}

/**
 * The frame of the dialog. It doesn't read the progress signal itself; Nota and Composicao do, so
 * a step of the animation needn't redraw the header and buttons. The back button and the home
 * button both go through abrirLista, so either way out ends in the same place.
 */
function DialogClassificacaoPosExecucaoWidget({ state }: { state: DialogClassificacaoPosExecucaoState }) {
  const { execucao } = state
  const { tipoGlobal } = execucao.getModalidade()
  // One factor for the sizes that grow on larger screens: a button 40 high becomes 56. It is also
  // handed to the stylesheet as --s, so a size changed here may need its counterpart there. The
  // home button keeps fixed sizes.
  const s = isTela7Mais() ? 1.4 : 1
  // "Next" plus the singular name of the kind. isPlural: false is needed because getNomeUI gives
  // the plural by default. The capitals come later, at the button.
  const proxima = `${TipoModalidadeGlobal.getLabelProximoProxima(tipoGlobal)} ${TipoModalidadeGlobal.getNomeUI(tipoGlobal, { isPlural: false })}`
  // Icon and container scale by the same factor as the footer buttons, so they keep their
  // proportions inside them.
  const icone = (nome: 'refresh' | 'double-arrow') =>
    new IconHolder(nome, { icnSize: 20 * s, icnSizeContainer: { width: 30 * s, height: 34 * s } })
  return (
    <DialogAncoradaWidget
      chave={state.kDialogAncorada}
      keyDialog={KEY}
      rotulo={execucao.getNomeUI()}
      {...emTelaCheia()}
      corBgOutside={0x98000000}
      onBtnVoltar={() => state.abrirLista()}
    >
      <div class="resultado-licao" style={{ '--s': s }}>
        <div class="resultado-licao__raios" />
        <header>
          <ListTileVKWidget
            rotulo={Strings.titTelaEscolherTipoModoAprender1}
            width={42}
            height={42}
            setAparenciaRoundedBtn
            icnsEsq={[new IconHolder('home', { icnSize: 26, icnSizeContainer: { width: 40, height: 40 } })]}
            onTapTile={() => state.abrirLista()}
          />
          <div class="titulo-licoes">
            <h2>
              <AutoSizeText
                style={{ color: 0xffe6e6e6, fontSize: 18 * s, fontWeight: 700 }}
                minFontSize={11}
                maxLines={1}
                textAlign="center"
              >
                <IcnModalidade tipo={tipoGlobal} tamanho={20} cor={0xffd0ae53} />
                {execucao.getNomeUI({ toUpperCase: true })}
              </AutoSizeText>
            </h2>
          </div>
        </header>
        <div class="resultado-licao__corpo">
          <Nota state={state} s={s} />
          <Composicao state={state} />
        </div>
        <footer>
          <BtnEstiloLicoesWidget
            tit={Strings.btnTocarNovamente}
            isLinhaUnica
            height={40 * s}
            fontSize={16 * s}
            widthWrapContent
            forcarIcnsJuntosAoTit
            paddingTile={{ left: 8, right: 20 }}
            icnsEsq={[icone('refresh')]}
            onTap={() => state.tocarNovamente()}
          />
          <BtnEstiloLicoesWidget
            tit={proxima.toUpperCase()}
            isSelecionado
            isLinhaUnica
            height={40 * s}
            fontSize={16 * s}
            widthWrapContent
            forcarIcnsJuntosAoTit
            paddingTile={{ left: 22, right: 8 }}
            icnsDir={[icone('double-arrow')]}
            onTap={() => state.tocarProxima()}
          />
        </footer>
      </div>
    </DialogAncoradaWidget>
  )
}

/** Stars and points. */
function Nota({ state, s }: { state: DialogClassificacaoPosExecucaoState; s: number }) {
  // Multiplies the grade and the points, so the ring and the counter climb to their final values
  // as it reaches 1. With a nota of 0.8, a progress of 0.5 fills the ring to 0.4; 1235 points show
  // as 618, rounded from 617.5.
  const progresso = state.vnProgressoPassos.value
  // A star needs both conditions: its place must be below numEstrelas and the progress must have
  // reached its step. With 2 stars the third stays dark even at the end. The type size follows the
  // final points, not the number being shown, so it doesn't change during the count: 9999 gets 27
  // and 10000 gets 22, before scaling. The ring's label reuses the closing sentence with its %s,
  // and a colon before it, cut out.
  const { nota, numEstrelas, numPontos } = state.classificacao
  return (
    <div class="resultado-licao__nota">
      <div class="resultado-licao__estrelas" role="img" aria-label={`${numEstrelas}/3`}>
        {PASSOS.map((passo, i) => (
          <EstrelaClassificacao key={passo} isAcesa={i < numEstrelas && progresso >= passo} tamanho={56 * s} />
        ))}
      </div>
      <div class="resultado-licao__anel">
        <CircularProgressIndicatorVK
          value={nota * progresso}
          tamanho={90 * s}
          strokeWidth={4}
          backgroundStrokeWidth={2}
          backgroundColor={0xff2a3136}
          color={0xffd0ae53}
          rotulo={Strings.melhorDoQueUsuariosClassificacao.replace(/:?\s*%s/, '')}
        />
        <span>
          <AnimatedFlipCounter
            value={Math.round(progresso * numPontos)}
            duration={700}
            textStyle={{
              color: 0xffd0ae53,
              fontSize: (countDigits(numPontos) > 4 ? 22 : 27) * s,
              fontWeight: 700,
              letterSpacing: 1,
              height: 1,
            }}
          />
        </span>
      </div>
    </div>
  )
}

/** What the grade is made of. */
function Composicao({ state }: { state: DialogClassificacaoPosExecucaoState }) {
  // Scales the three bars. The closing sentence waits for exactly 1, so the signal has to end on
  // that value and not just near it; until then its paragraph is present without text or class.
  const progresso = state.vnProgressoPassos.value
  const { classificacao } = state
  // The third bar stands for two measures, the longest run of right notes and the notes held as
  // they should be, with equal weight: 0.6 and 0.9 give 0.75. This mean serves the bar alone; the
  // closing sentence takes its percentage from classificacao.nota.
  const sequenciaETempo = (classificacao.getPorcNumMaiorSequenciaNotasCertas() + classificacao.getPorcNotasMantidasPressionadasCertas()) / 2
  return (
    <div class="resultado-licao__barras">
      <ItemBarraProgressoComposicaoWidget
        rotulo={Strings.notasCertasClassificacao}
        value={progresso * classificacao.getPorcNotasCertasTotais()}
      />
      <ItemBarraProgressoComposicaoWidget
        rotulo={Strings.notasCertasComPrecisaoClassificacao}
        value={progresso * classificacao.getPorcNotasCertasPrecisaoAlta()}
      />
      <ItemBarraProgressoComposicaoWidget
        rotulo={Strings.notasCertasEmSequenciaETempoClassificacao}
        value={progresso * sequenciaETempo}
        fontSize={13}
      />
      <p class={progresso === 1 ? 'resultado-licao__frase' : undefined}>
        {progresso === 1 && formatar(Strings.melhorDoQueUsuariosClassificacao, porcToStr(classificacao.nota))}
      </p>
    </div>
  )
}
