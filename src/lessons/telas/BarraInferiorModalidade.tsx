/*
 * Draws the bar under a lesson list: buttons to the other kinds, the count of stars and the
 * difficulty button. The state supplies the current kind and the stars, and the preferences supply
 * the level. Taps lead out of the bar, to the learning dialog, to a tip about the stars or to the
 * difficulty dialog. The bar itself stores nothing.
 */
import { formatar } from '../../texts/formatar'
import { Strings } from '../../texts/Strings'
import { DialogTipPerfState } from '../../ui/DialogTipPerf'
import { IconHolder } from '../../ui/IconHolder'
import { Icone } from '../../ui/icones/Icone'
import { RippleClicavelWrapperWidget } from '../../ui/RippleClicavelWrapper'
import { registroDialogs } from '../../ui/servicosDialogs'
import { TextoEstilizadoHolder } from '../../ui/TextoEstilizadoHolder'
import { TipoLadoDialog } from '../../ui/TipoLadoDialog'
import { TipoDificuldade } from '../motor/TipoDificuldade'
import { TipoModalidadeGlobal } from '../motor/TipoModalidadeGlobal'
import { BtnDificuldadeWidget } from './BtnDificuldade'
import { BtnEstiloLicoesWidget } from './BtnEstiloLicoes'
import { DialogDificuldadeState } from './DialogDificuldade'
import { IcnModalidade } from './IcnModalidade'
import { KEY_DIALOG_MODO_APRENDIZAGEM } from './keysDialogsLicoes'
import { ORDEM_MODALIDADES } from './ordemModalidades'
import { useTelas } from './ServicosTelas'
import type { TelaGrupoExecucoesState } from './TelaGrupoExecucoesState'

/** The ways to the other kinds of lesson, the stars earned here, and how hard it is. */
export function BarraInferiorModalidade({ state }: { state: TelaGrupoExecucoesState }) {
  // The current kind is filtered out of the navigation, which otherwise follows ORDEM_MODALIDADES.
  // Its buttons look the learning dialog up at the moment of the tap, and the tap does nothing if
  // that dialog isn't registered.
  const { modalidade, licoes } = state
  const servicos = useTelas()
  // Earned first, possible second. The difficulty button reads the level with .value, which
  // redraws the bar when the level changes; the tap on the stars uses peek(), since it needs the
  // level only at that moment.
  const [conseguidas, possiveis] = state.getEstrelas()
  return (
    <footer class="barra-modalidade">
      <nav class="barra-modalidade__outras">
        {ORDEM_MODALIDADES.filter(tipo => tipo !== modalidade.tipoGlobal).map(tipo => (
          <BtnEstiloLicoesWidget
            key={tipo}
            tit={TipoModalidadeGlobal.getNomeUI(tipo).toUpperCase()}
            fontSize={13}
            height={34}
            isLinhaUnica
            widthWrapContent
            forcarIcnsJuntosAoTit
            paddingTile={{ left: 4, right: 13 }}
            icnsEsq={[
              new IconHolder(null, {
                widget: (
                  <span class="barra-modalidade__icone">
                    <IcnModalidade tipo={tipo} tamanho={17} />
                  </span>
                ),
              }),
            ]}
            onTap={() => registroDialogs().getDialog(KEY_DIALOG_MODO_APRENDIZAGEM)?.abrirModalidadeGlobal(tipo)}
          />
        ))}
      </nav>
      <RippleClicavelWrapperWidget
        class="barra-modalidade__estrelas"
        borderRadius={14}
        rotulo={`${conseguidas} / ${possiveis} ⭐`}
        onTap={ancora => explicarEstrelas(conseguidas, TipoDificuldade.getNomeUI(licoes.preferencias.vnDificuldade.peek()), ancora)}
      >
        <Icone nome="star" tamanho={20} cor={0xffffc107} />
        {conseguidas} / {possiveis}
      </RippleClicavelWrapperWidget>
      <BtnDificuldadeWidget
        dificuldade={licoes.preferencias.vnDificuldade.value}
        modalidade={modalidade}
        width={116}
        onTap={ancora => DialogDificuldadeState.exibir(servicos, modalidade, ancora)}
      />
    </footer>
  )
}

/**
 * Shows a tip anchored to the star counter. Without stars it is one fixed message; from the first
 * star on it is a text with the count and the level, followed by small figures.
 */
function explicarEstrelas(conseguidas: number, dificuldade: string, ancora: { elemento: Element | null }): void {
  // Both branches share the anchor, width and side, and also the id below, so they are the same
  // tip with different contents.
  const opcoes = { widgetAncora: ancora, largura: 300, ladoAncoradoDialog: TipoLadoDialog.BAIXO }
  const id = 'tip_num_estrelas_atuais'
  if (conseguidas === 0) {
    DialogTipPerfState.exibir(id, Strings.msgZeroEstrelasConseguidasDialogModoAprendizado, opcoes)
    return
  }
  // The order of the arguments has to match the places in the translated string: the count, then
  // the level in capitals.
  const texto = formatar(Strings.msgMaisQueUmaEstrelasConseguidasDialogModoAprendizado2, conseguidas, dificuldade.toUpperCase())
  // The tags can be parsed only after the count and level are filled in, because parsing splits
  // the text into styled pieces. Each figure is then added as a piece of its own.
  const txtEstilizado = [
    ...TextoEstilizadoHolder.parseTextoComTagsMirvaneV2(texto),
    ...['👏', '👏', '⭐'].map(figura => new TextoEstilizadoHolder(figura)),
  ]
  // The message travels in txtEstilizado here, unlike the zero case, which passes plain text as
  // the second argument.
  DialogTipPerfState.exibir(id, '', { ...opcoes, txtEstilizado })
}
