/*
 * Draws the navigation column of the settings dialog: a row for each entry of PAGINAS_AJUSTES,
 * then optional rows for the legal texts, the social channels and the version. The chosen page is
 * kept in the dialog state, not here; a tap on a page row hands its indice to state.setPage, and
 * the row whose indice equals vnPage is shown pressed. Rows that lead out of the settings call a
 * command or UtilA instead and leave the page as it is. A command or link that is absent takes its
 * row with it.
 */
import { AppInfo } from '../foundation/AppInfo'
import { configuracao } from '../foundation/configuracao'
import { isTela7Mais } from '../foundation/dispositivo'
import { TipoQualRedeSocial } from '../foundation/TipoQualRedeSocial'
import { UtilA } from '../foundation/UtilA'
import { Strings } from '../texts/Strings'
import { DividerDialogTile } from '../ui/DividersDialog'
import { IconButtonVK } from '../ui/IconButtonVK'
import { IconHolder } from '../ui/IconHolder'
import type { NomeIcone } from '../ui/icones/desenhos'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { DialogConfigGeraisState } from './DialogConfigGeraisState'
import { PAGINA_CREDITOS, PAGINAS_AJUSTES } from './paginasAjustes'

/** The way to every page, and out to everything that belongs to the instrument but isn't a setting. */
export function MenuAjustes({ state }: { state: DialogConfigGeraisState }) {
  const atual = state.vnPage.value
  const { abrirFeedback } = state.servicos.comandos.value
  const { linkPoliticaPrivacidade, linkTemosDeUso } = AppInfo.atual
  // A page without its own getTituloMenu is labelled by getTitulo, because the destructuring
  // default fills in for undefined. The divider and the feedback row are tied to PAGINA_CREDITOS,
  // so they stay directly above the credits wherever that page stands in the list.
  return (
    <nav class="ajustes__menu" aria-label={Strings.rotuloMenuAjustes}>
      {PAGINAS_AJUSTES.map(({ indice, getTitulo, getTituloMenu = getTitulo, icone }) => (
        <>
          {indice === PAGINA_CREDITOS && <Divisor />}
          {indice === PAGINA_CREDITOS && abrirFeedback && (
            <ItemMenu tit={Strings.labelFaleConosco} icone="feedback" onTap={() => abrirFeedback()} />
          )}
          <ItemMenu key={indice} tit={getTituloMenu()} icone={icone} isAtual={indice === atual} onTap={() => state.setPage(indice)} />
        </>
      ))}
      {linkPoliticaPrivacidade && (
        <ItemMenu tit={Strings.labelPoliticaPrivacidade} icone="shield-exclamation" onTap={() => UtilA.abrirPoliticaPrivacidade()} />
      )}
      {linkTemosDeUso && <ItemMenu tit={Strings.labelTermosUso} icone="list" onTap={() => UtilA.abrirTermosUso()} />}
      <Canais />
      <small class="ajustes__versao">v: {configuracao.version}</small>
    </nav>
  )
}

const Divisor = () => <DividerDialogTile indent={8} endIndent={8} />

interface ItemMenuProps {
  tit: string
  icone: NomeIcone
  /**
   * Left out by rows that open something outside the settings, so these are not shown as the
   * current page.
   */
  isAtual?: boolean
  onTap: () => void
}

function ItemMenu({ tit, icone, isAtual, onTap }: ItemMenuProps) {
  const isTablet = isTela7Mais()
  return (
    <ListTileVKWidget
      tit={tit}
      fontSize={isTablet ? 16 : 14}
      titFontHeight={1.15}
      height={isTablet ? 50 : 42}
      borderRaidus={12}
      isPressed={isAtual}
      icnsEsq={[new IconHolder(icone, { icnSize: isTablet ? 24 : 20, icnSizeContainer: { width: isTablet ? 44 : 34, height: 36 } })]}
      paddingIcnToTit={4}
      onTapTile={onTap}
    />
  )
}

/** Channels that really exist. */
function Canais() {
  const info = AppInfo.atual
  const redes = TipoQualRedeSocial.values.filter(rede => info.getLinkRedeSocial(rede))
  // Without a single link the heading would stand over an empty strip, so nothing at all is drawn.
  if (redes.length === 0) return null
  return (
    <>
      <h3>{Strings.nossosCanais}</h3>
      <div class="ajustes__canais">
        {redes.map(rede => (
          <IconButtonVK
            key={rede.name}
            holder={new IconHolder(rede.icone, { rotulo: rede.nomeUI, onPressed: () => info.abrirLinkRedeSocial(rede) })}
          />
        ))}
      </div>
    </>
  )
}
