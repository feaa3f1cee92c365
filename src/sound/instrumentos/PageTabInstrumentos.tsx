/*
 * Lays out one page for choosing a region's instrument, with two scrolling columns and, below
 * them, the suggestions of the current rhythm. A single PageTabInstrumentosState is shared by the
 * parts: a tap on a family changes its category signal, and the right column redraws from that.
 * When the page serves the second instrument, a switch above and a volume row below are added, and
 * everything under the switch is blocked while that instrument is off. The sounds themselves are
 * read from the audio manager of telaPrincipal, so changes made elsewhere show here too.
 */
import './PageTabInstrumentos.css'
import { useLayoutEffect, useState } from 'preact/hooks'
import { Dimens } from '../../foundation/Dimens'
import { isTela7Mais, isTelaCelular6_3Mais } from '../../foundation/dispositivo'
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { DialogTipPerfState } from '../../ui/DialogTipPerf'
import { DividerHorizontalDialogAncoradaWidget, DividerVerticalDialogAncoradaWidget } from '../../ui/DividersDialog'
import { FadingEdgeScrollView } from '../../ui/FadingEdgeScrollView'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { ListTileVKHelpBtnWidget } from '../../ui/ListTileVKHelpBtn'
import { ListTileVKIcnBtnWidget } from '../../ui/ListTileVKIcnBtn'
import { MeuSliderWidget } from '../../ui/MeuSlider'
import { ScrollbarStyleVK } from '../../ui/ScrollbarStyleVK'
import { layoutDialogs, registroDialogs } from '../../ui/servicosDialogs'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import type { CategoriaSuperiorInstrumentos } from '../CategoriaSuperiorInstrumentos'
import { BarraInstrumentosRecomendadosWidget } from './BarraInstrumentosRecomendados'
import { vnRecomendacaoRitmo, vnSanfonaAtual } from './contextoInstrumentos'
import { ItemTileInstrumentoPianoKorvelWidget } from './ItemTileInstrumentoPianoKorvel'
import { getTecladoDaRegiao, telaPrincipal } from './instrumentosDaTela'
import { KEY_DIALOG_INSTRUMENTOS } from './keyDialogInstrumentos'
import { DURACAO_GUARDA_SWITCH, type OpcoesPageTabInstrumentos, PageTabInstrumentosState } from './PageTabInstrumentosState'

/** Chooses the instrument of a region: families on the left, what they hold on the right. */
export function PageTabInstrumentosWidget(props: OpcoesPageTabInstrumentos) {
  // The initialiser runs once per mount, so later changes of the props don't reach the state.
  // Showing another region needs a new mount, for example through a different key.
  const [state] = useState(() => new PageTabInstrumentosState(telaPrincipal().gerenciadorAudio, props))
  // A layout effect runs when the rows are in the DOM but before the browser paints, so the
  // initial jumps of iniciar aren't seen. It answers with the function that stops its signal
  // effect, which Preact calls on unmount.
  useLayoutEffect(() => state.iniciar(), [state])
  // Makes the body inert and closes the veil over it. The switch stands outside that body, since
  // otherwise nothing could turn the instrument on again.
  const isAtivo = state.vnIsConteudoAtivo.value
  return (
    <div class="instrumentos">
      {state.isInstrumento2aCamada && <SwitchCamada state={state} isAtivo={isAtivo} />}
      <div class="instrumentos__corpo" inert={!isAtivo}>
        <div class="instrumentos__colunas">
          <Categorias state={state} />
          <DividerVerticalDialogAncoradaWidget margin={{ top: 0, bottom: 0 }} />
          <Registros state={state} />
        </div>
        {state.isInstrumento2aCamada && <Volume state={state} isAtivo={isAtivo} />}
        <Recomendados state={state} />
        {state.isInstrumento2aCamada && <div class={`instrumentos__veu${isAtivo ? '' : ' instrumentos__veu--fechado'}`} />}
      </div>
    </div>
  )
}

/**
 * A flip goes to alternarCamada, which changes vnIsConteudoAtivo at once, waits for the audio work
 * and then sets the switch to what the region really holds. If no instrument arrived, it falls
 * back to off. That correction reaches the tile through kTileSwitchAtivar2Camada, so the key must
 * stay on this tile.
 */
function SwitchCamada({ state, isAtivo }: { state: PageTabInstrumentosState; isAtivo: boolean }) {
  const explicar = ListTileVKHelpBtnWidget.toIconHolder((_, botao) => {
    // Read when the help is opened, not at render, so the tip fits the layout of that moment:
    // below the button when vertical, else to its right. With no layout known it counts as
    // horizontal.
    const isVertical = layoutDialogs()?.isVertical ?? false
    DialogTipPerfState.exibir('tip_help_camada_2', Strings.tip2Instrumento, {
      kWidgetAncora: botao,
      largura: 320,
      ladoAncoradoDialog: isVertical ? TipoLadoDialog.BAIXO : TipoLadoDialog.DIR,
      deltaAddPos: isVertical ? { x: -3, y: 0 } : { x: 10, y: 0 },
    })
  })
  return (
    <ListTileVKWidget
      chave={state.kTileSwitchAtivar2Camada}
      tit={Strings.labelAtivar2oInstrumentSimult}
      height={Dimens.alturaTileDialogListaInstrumetosPianoKorvel}
      fontSize={isTela7Mais() ? 16 : 14}
      fontWeight={isAtivo ? 700 : 400}
      titMaxLines={2}
      titFontHeight={1.1}
      paddingTile={{ left: 10 }}
      addSwitch
      initialSwitchValue={isAtivo}
      onSwitchChanged={isLigar => void state.alternarCamada(isLigar)}
      msTimerEvitarDuploClique={DURACAO_GUARDA_SWITCH}
      icnsDir={[explicar]}
      addDividerBottom
      dividerBottomPaddingLeft={0}
      dividerBottomPaddingRight={0}
    />
  )
}

/**
 * Grey marks a family without any registered sound; it can still be chosen, and then the right
 * column has no instrument rows. Each scroll position is stored outside the state object, so the
 * next page opened starts from there.
 */
function Categorias({ state }: { state: PageTabInstrumentosState }) {
  const { lCategoriasSuperioresSorted, vnCategoria, vnCategoriasComRegistros } = state
  return (
    <FadingEdgeScrollView
      class="instrumentos__categorias"
      chave={state.controllerEsq}
      forcarSkip
      onScroll={controle => state.guardarPosicaoCategorias(controle.pixels)}
    >
      {lCategoriasSuperioresSorted.map((categoria, i) => (
        <ListTileVKWidget
          key={categoria.name}
          tit={categoria.getNomeUI()}
          titColor={vnCategoriasComRegistros.value.has(categoria) ? null : 0xff8a8f94}
          height={Dimens.alturaTileDialogListaInstrumetosPianoKorvel}
          fontSize={isTela7Mais() ? 16 : 14}
          titMaxLines={2}
          titFontHeight={1.1}
          paddingTile={{ left: 10, right: 4 }}
          isPressed={categoria === vnCategoria.value}
          addDividerBottom={i < lCategoriasSuperioresSorted.length - 1}
          dividerBottomPaddingLeft={10}
          dividerBottomPaddingRight={8}
          onTapTile={() => state.selecionarCategoria(categoria)}
        />
      ))}
    </FadingEdgeScrollView>
  )
}

function Registros({ state }: { state: PageTabInstrumentosState }) {
  // isComFade is a plain field, so changing it redraws nothing by itself. selecionarCategoria sets
  // it together with this signal, whose change causes the redraw; the first list therefore appears
  // without the fade.
  const categoria = state.vnCategoria.value
  // focarTileInstrumento finds a row by its index in this same list times the fixed tile height:
  // index 3 starts at three heights. Rows must therefore keep this order and height, with nothing
  // above them, or the wrong place is scrolled into view. The gallery button can follow because it
  // comes last.
  const lista = state.calcTodosRegsLista(categoria)
  const temGaleria = telaPrincipal().pc?.temComando('abrirGaleria') ?? false
  return (
    <div
      // A new family starts at its top.
      key={categoria.name}
      class={`instrumentos__registros${state.isComFade ? ' instrumentos__registros--surge' : ''}`}
      style={{ display: 'flex' }}
    >
      <ScrollbarStyleVK chave={state.controllerDir} style={{ flex: 1 }}>
        {lista.map((registro, i) => (
          <ItemTileInstrumentoPianoKorvelWidget
            key={registro.id}
            registro={registro}
            regiao={state.regiaoAlvo}
            sanfonaExclusiva={registro.isRegistroExclusivoSanfona ? vnSanfonaAtual.value : null}
            addDividerBottom={i < lista.length - 1}
          />
        ))}
        {temGaleria && <BotaoGaleria categoria={categoria} />}
      </ScrollbarStyleVK>
    </div>
  )
}

function BotaoGaleria({ categoria }: { categoria: CategoriaSuperiorInstrumentos }) {
  // Only the first word of the family goes into the label, so "Electric Pianos" gives "Electric".
  const [palavra = ''] = categoria.getNomeUI().split(' ')
  return (
    <div class="instrumentos__galeria">
      <ListTileVKWidget
        tit={formatar(Strings.btnVerMaisInstrumentosNaGaleria, palavra)}
        setAparenciaRoundedBtn
        btnFillColor={0xff2196f3}
        height={30}
        fontSize={isTelaCelular6_3Mais() ? 14 : 12}
        fontWeight={700}
        forcarIcnsJuntosAoTit
        widthWrapContent
        paddingTile={{ left: 12, right: 4 }}
        icnsDir={[new IconHolder('palette', { icnSize: 18, icnSizeContainer: { width: 28, height: 28 } })]}
        onTapTile={() => telaPrincipal().pc?.onTapGaleriaSanfonas(categoria)}
      />
    </div>
  )
}

/** How loud the second instrument is beside the first. */
function Volume({ state, isAtivo }: { state: PageTabInstrumentosState; isAtivo: boolean }) {
  const { pc, gerenciadorLayout } = telaPrincipal()
  const { regiao } = state.opcoes
  // Null while the switch is off, and also while the region has no layer to control; the slider is
  // disabled in both cases.
  const camada = isAtivo ? gerenciadorLayout.getSonorizadorTecladoByRegiao(state.regiaoAlvo) : null
  // Read, so that the row follows a layer that comes or goes.
  getTecladoDaRegiao(regiao)?.mCamadasSonorizadoresSecundarios.value
  // Without a layer the disabled slider shows the volume of the region's main keyboard: if that is
  // 0.7, the thumb stands at 0.7. With neither, it stands at 0.
  const superficie = camada ?? gerenciadorLayout.getSonorizadorTecladoByRegiao(regiao)
  const cor = isAtivo ? 0xffe6e6e6 : 0xffb4b4b4
  const temMixer = pc?.temComando('abrirMixer') ?? false
  return (
    <div class="instrumentos__volume">
      <span>{Strings.labelVolume.toUpperCase()}</span>
      <MeuSliderWidget
        value={superficie?.volume.value ?? 0}
        min={0}
        max={1}
        enabled={camada !== null}
        corThumb={cor}
        corTrackActive={cor}
        rotulo={Strings.labelVolume}
        onChanged={volume => {
          // Moving the thumb changes the live layer at every step, including notes that are
          // already active, while the preference is saved only when the drag ends.
          if (!camada) return
          camada.volume.value = volume
          camada.setVolumeBotoesAtivos()
        }}
        onChangeEnd={volume => void camada?.preferencesHolder.prefVolume.save(volume)}
      />
      {temMixer && (
        <ListTileVKIcnBtnWidget
          icnHolder={new IconHolder('mixer', { icnSize: 22, rotulo: Strings.labelEfeitos })}
          width={35}
          height={35}
          borderRadius={18}
          onTap={() => {
            // Hides the instrument dialog first; the call isn't awaited, so the mixer opens
            // without waiting for it to finish.
            void registroDialogs().exibirDialog(false, KEY_DIALOG_INSTRUMENTOS)
            pc?.onTapAudioMixer()
          }}
        />
      )}
    </div>
  )
}

function Recomendados({ state }: { state: PageTabInstrumentosState }) {
  const recomendacao = vnRecomendacaoRitmo.value
  if (!recomendacao) return null
  const { soundBank } = telaPrincipal().gerenciadorAudio
  // The ids are resolved into a Set because several can end at the same default sound. Of three
  // ids with two unknown, both unknown ones give that default, and the bar gets two entries
  // instead of a repeated one.
  const registros = soundBank.mapRegistros.value
  // A bank that the catalogue lacks gives its place to the region's usual one.
  const lRegistros = new Set(recomendacao.idsBancos.map(id => registros.get(id) ?? soundBank.getRegistroDefault(state.regiaoAlvo)))
  return (
    <>
      <div style={{ height: 4 }} />
      <DividerHorizontalDialogAncoradaWidget margin={0} />
      <div style={{ height: state.isInstrumento2aCamada ? 4 : 8 }} />
      <BarraInstrumentosRecomendadosWidget
        regiao={state.regiaoAlvo}
        lRegistros={[...lRegistros]}
        espacoTituloLista={state.isInstrumento2aCamada ? 2 : 4}
        alturaLista={42}
      />
    </>
  )
}
