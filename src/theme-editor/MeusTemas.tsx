/*
 * Puts two small buttons at the left of the gallery's title row. One opens the list of saved looks
 * and passes the picked theme to `vestirTemaProprio`; the other hands a copy of the current theme
 * to the save dialog. Both are drawn by `Botao`, which leaves out the words on narrow screens.
 */
import { isTela7Mais } from '../foundation/dispositivo'
import { vnTamanhoTela } from '../foundation/vnTamanhoTela'
import { Strings } from '../texts/Strings'
import { ChaveEstado } from '../ui/ChaveEstado'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { type ListTileVKState, ListTileVKWidget } from '../ui/ListTileVK'
import { DialogAbrirTemaPerfState } from './DialogAbrirTemaPerf'
import { DialogSalvarSanfonaState } from './DialogSalvarSanfona'
import type { TelaGaleria } from './TelaGaleria'
import { vestirTemaProprio } from './trocarSanfona'

/**
 * Serves both as the key of the open button and as the anchor of the dialog, so it has to be the
 * same object in both places.
 */
const kBtnAbrirTema = new ChaveEstado<ListTileVKState>('kBtnAbrirTema')

/** The player's own looks: keep the current one under a name, put on one of those. */
export function MeusTemas({ tela, altura }: { tela: TelaGaleria; altura: number }) {
  const abrir = () => DialogAbrirTemaPerfState.exibir(kBtnAbrirTema, tema => void vestirTemaProprio(tela, tema))
  // The save dialog writes the chosen name into the theme it receives. Without the copy, saving
  // would rename the look in use. The copy is also marked as the player's own.
  const salvar = () => DialogSalvarSanfonaState.exibir(tela.gerenciadorTema.temaAtual.clonar({ isPredefinido: false }))
  return (
    <div
      style={{ position: 'absolute', top: 0, left: isTela7Mais() ? 34 : 20, height: altura, display: 'flex', alignItems: 'center', gap: 8 }}
    >
      <Botao chave={kBtnAbrirTema} tit={Strings.labelAbrir} icone="folder-open" onTap={abrir} />
      <Botao tit={Strings.labelSalvar} icone="save" onTap={salvar} />
    </div>
  )
}

/** Below this the words would run into the title. */
const LARGURA_COM_PALAVRAS = 520

function Botao(props: { chave?: ChaveEstado<ListTileVKState>; tit: string; icone: NomeIcone; onTap: () => void }) {
  // Reading the signal redraws the button when the screen size changes. At a width of 520 the
  // words show; at 519 just the icon is left, with narrower padding on the right, while `rotulo`
  // still carries the text.
  const isComPalavra = vnTamanhoTela.value.largura >= LARGURA_COM_PALAVRAS
  return (
    <ListTileVKWidget
      chave={props.chave}
      tit={isComPalavra ? props.tit : ''}
      rotulo={props.tit}
      setAparenciaRoundedBtn
      borderRaidusAparenciaRounded={14}
      height={28}
      fontSize={13}
      fontWeight={600}
      widthWrapContent
      forcarIcnsJuntosAoTit
      paddingTile={{ left: 4, right: isComPalavra ? 12 : 4 }}
      icnsEsq={[new IconHolder(props.icone, { icnSize: 16, icnSizeContainer: { width: 26, height: 26 } })]}
      onTapTile={props.onTap}
    />
  )
}
