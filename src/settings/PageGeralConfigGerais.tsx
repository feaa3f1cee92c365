/*
 * Draws the general page: two colour buttons for pressed keys, the vibration choice, the switch
 * for exclusive registers, a row to see the tips again and the restore button. The values live in
 * one PageGeralConfigGeraisState per mounted page, and the colour buttons each get one of its two
 * colour signals. A chosen colour shows on its button at once but reaches the theme after a short
 * wait, so leaving the page has to apply whatever is still waiting. Vibration is passed around by
 * index, which ties the order of the labels to TIPOS_VIBRACAO.
 */
import type { Signal } from '@preact/signals'
import { useEffect, useState } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { Dimens } from '../foundation/Dimens'
import { isTela7Mais } from '../foundation/dispositivo'
import { UtilA } from '../foundation/UtilA'
import type { Cor } from '../foundation/unidades'
import { TIPOS_VIBRACAO } from '../keyboard/TipoVibracao'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { DialogColorPickerState } from '../ui/cores/DialogColorPicker'
import { DividerDialogTile } from '../ui/DividersDialog'
import { COR_CLARA, COR_SECUNDARIA } from '../ui/estilos'
import { IconHolder } from '../ui/IconHolder'
import { Icone } from '../ui/icones/Icone'
import { ListTileRadioGroupBlurredWidget } from '../ui/ListTileRadioGroupBlurred'
import { type ListTileVKState, ListTileVKWidget } from '../ui/ListTileVK'
import { TextoEstilizadoHolder } from '../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import { BtnRestaurar } from './BtnRestaurar'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { PageGeralConfigGeraisState } from './PageGeralConfigGeraisState'
import { TileInterruptor } from './TileInterruptor'

export function PageGeralConfigGeraisWidget({ dialog }: { dialog: DialogConfigGeraisState }) {
  const { servicos } = dialog
  // Made once per mount; another instance would start with no colour waiting and would lose track
  // of the timer of the first.
  const [state] = useState(() => new PageGeralConfigGeraisState(servicos))
  // The inner function is the cleanup and runs on unmount: a colour picked less than 120 ms before
  // the page closes is applied right away instead of being left to the timer.
  useEffect(() => () => state.aplicarCores(), [state])
  const isTablet = isTela7Mais()
  // The order must match TIPOS_VIBRACAO, because the index of a button picks the type and the
  // index of the type picks the initial button. 'PULSAR' has index 1, as does its label here.
  const textosVibracao = [
    Strings.vibrarAoPressionarDesligadoConfig,
    Strings.vibrarAoPressionarPulsarConfig,
    Strings.vibrarAoPressionarContinuoConfig,
  ]
  const restaurar = () => {
    UtilA.exibirToast2(Strings.msgConfiguracoesRestauradasSucessoDialogConfigGerais, 3000, 'settings-restore', {})
    state.restaurar()
  }
  // The vibration group is drawn only where the browser offers navigator.vibrate; elsewhere the
  // choice would have no effect to feel.
  return (
    <>
      <ListTileVKWidget
        tit={`${Strings.realcarTeclasAoPressionar} ${Strings.somenteParaOInstrumentoAtual1}`}
        fontSize={isTablet ? 17 : 15}
        height={isTablet ? 80 : 72}
        icnsEsq={[new IconHolder('brightness')]}
        paddingIcnToTit={5}
        addDividerBottom
        dividerBottomPaddingLeft={0}
        dividerBottomPaddingRight={0}
        widgetAbaixoTitulo={
          <div class="ajustes__cores">
            <BtnRealceWidget tit={Strings.btnSelCorTeclaBranca} vnCor={state.corRealce} state={state} />
            <BtnRealceWidget tit={Strings.btnSelCorTeclaPreta} vnCor={state.corTP} state={state} />
          </div>
        }
      />
      {'vibrate' in navigator && (
        <div class="ajustes__grupo">
          <ListTileRadioGroupBlurredWidget
            chave={state.kVibracao}
            tit={Strings.vibrarTeclasEBaixosEmGeralConfig}
            tamFonteTit={isTablet ? 17 : 15}
            icnEsq="vibration"
            btns={textosVibracao.map((tit, i) => ({
              tit,
              onTap: () => {
                // The fallback covers an index beyond the end of TIPOS_VIBRACAO, which can arise
                // only if there are more labels than types.
                state.setESaveTipoVibracao(TIPOS_VIBRACAO[i] ?? 'DESLIGADO')
                return i
              },
            }))}
            initialIndex={TIPOS_VIBRACAO.indexOf(state.tipoVibracao)}
            larguraBtns={isTablet ? 150 : 108}
            alturaBtns={34}
            height={isTablet ? 90 : 82}
          />
          <DividerDialogTile indent={0} endIndent={0} />
        </div>
      )}
      <TileInterruptor
        chave={state.kRegistroExclusivo}
        pref={state.prefRegistroExclusivo}
        tit={Strings.usarRegExclAoTrocarSanfona2}
        desc={Strings.usarRegExclAoTrocarSanfonaDesc}
        icone="piano"
      />
      {servicos.comandos.value.dicas && (
        <ListTileVKWidget
          tit={Strings.reverDicasDeUsoConfig}
          fontSize={isTablet ? 17 : 15}
          height={54}
          icnsEsq={[new IconHolder('help')]}
          paddingIcnToTit={5}
          onTapTile={() => dialog.reverDicas()}
        />
      )}
      <BtnRestaurar onTap={restaurar} />
    </>
  )
}

interface BtnRealceProps {
  tit: string
  /**
   * The signal itself and not its value, so that the button can both follow the colour and hand
   * the signal to setCor as the one to change.
   */
  vnCor: Signal<Cor | null>
  state: PageGeralConfigGeraisState
}

/** Shows the colour of pressed keys, or a cross for none, and lets the player choose another. */
function BtnRealceWidget({ tit, vnCor, state }: BtnRealceProps) {
  const isTablet = isTela7Mais()
  // Reading the signal while rendering redraws the button with each new colour, so the swatch
  // keeps pace while the picker is in use.
  const cor = vnCor.value
  // Each button keeps a key of its own across renders and passes it to the colour picker. Both
  // keys carry the same name, but they are separate objects.
  const [kTile] = useState(() => new ChaveEstado<ListTileVKState>('kBtnRealce'))
  // The swatch isn't one of the named icons, so the holder gets null for a name and a widget in
  // its place: a cross for null, otherwise a span filled with the colour.
  return (
    <ListTileVKWidget
      chave={kTile}
      titEstilizado={[new TextoEstilizadoHolder(tit)]}
      rotulo={tit}
      titColor={state.isRealceLigado ? COR_CLARA : COR_SECUNDARIA}
      titFontHeight={1.2}
      titTextAlign="center"
      fontSize={isTablet ? 15 : 13}
      setAparenciaRoundedBtn
      width={isTablet ? 190 : 160}
      height={isTablet ? 50 : 42}
      paddingTile={{ left: 10, right: 8 }}
      icnsDir={[
        new IconHolder(null, {
          widget:
            cor === null ? (
              <Icone nome="close" tamanho={26} cor={0xfff44336} />
            ) : (
              <span class="ajustes__cor" style={{ backgroundColor: corParaCss(cor) }} />
            ),
        }),
      ]}
      onTapTile={() => {
        // With highlighting off a new colour would not be seen, so a tap explains this and opens
        // no picker. The colour already chosen stays.
        if (!state.isRealceLigado) {
          UtilA.exibirToast2(Strings.msgHabiliteRealceAntesCorDialogConfigGerais, 3000, 'info', {})
          return
        }
        // The picker may also return no colour, which setCor takes as null. Each choice goes to
        // the signal of this button alone, so the other kind of key keeps its colour.
        DialogColorPickerState.exibir(
          kTile,
          TipoLadoDialog.ESQ,
          nova => state.setCor(vnCor, nova),
          { width: Dimens.largDialogColorPickerMarcaBaixos, height: isTablet ? 330 : 288 },
          isTablet ? null : 130,
          { corInicial: cor, exibirBtnNenhum: true },
        )
      }}
    />
  )
}
