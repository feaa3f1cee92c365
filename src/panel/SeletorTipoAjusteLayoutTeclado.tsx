/*
 * Shows the current choice on a button and opens a list dialog anchored to it. A pick in that list
 * updates the local state, which redraws the button, and saves the preference. The same button is
 * used in both layouts, with sizes that depend on isLinha.
 */
import { useRef, useState } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import { Strings } from '../texts/Strings'
import type { Ancora } from '../ui/Ancora'
import { DialogGenericaListaOpcoesV2State } from '../ui/DialogGenericaListaOpcoesV2'
import { IconHolder } from '../ui/IconHolder'
import { ListTileVKWidget } from '../ui/ListTileVK'
import { TipoLadoDialog } from '../ui/TipoLadoDialog'
import {
  TIPOS_AJUSTES_LAYOUT_TECLADO_ABRIR_MUSICA as TIPOS,
  TipoAjustesLayoutTecladoAbrirMusica as Tipo,
} from './TipoAjustesLayoutTecladoAbrirMusica'

const ID_LISTA = 'KEY_DIALOG_ESCOLHER_OPCOES_LISTA_AJUSTES_LAYOUT_MUSICA_MIDI'

function icone(tipo: Tipo): IconHolder {
  // The lookup has no fallback, so a member added to TIPOS needs an icon name here too.
  const nome = { AUTO: 'magic', AJUSTAR_A_MUSICA: 'move-horizontal', MOSTRAR_FULL_TECLADO: 'zoom-out-map', NENHUM: 'close' } as const
  return new IconHolder(nome[tipo])
}

/** Chooses how the keys are sized when a song opens: as a line of its own, or as a small tile. */
export function SeletorTipoAjusteLayoutTecladoWidget({ isLinha }: { isLinha: boolean }) {
  // The preference is read once, on mount. From then on this state decides what is shown, so a
  // value saved elsewhere appears only after a new mount.
  const [atual, setAtual] = useState(() => Tipo.lerPref())
  const ancora = useRef<HTMLDivElement>(null)

  const abrir = () => {
    const grande = isTela7Mais()
    // Read at the tap and not during rendering, since the ref is filled only once the element is
    // mounted.
    const alvo: Ancora = { elemento: ancora.current }
    DialogGenericaListaOpcoesV2State.exibir(
      TIPOS.map(Tipo.getNomeUI),
      ID_LISTA,
      TipoLadoDialog.DIR,
      indice => {
        // Names, icons and the initial selection all come from TIPOS in the same order, so the
        // dialog's index fits it directly: 2 means MOSTRAR_FULL_TECLADO. An index outside the list
        // falls back to AUTO.
        const tipo = TIPOS[indice] ?? 'AUTO'
        setAtual(tipo)
        Tipo.salvarPref(tipo)
      },
      { width: 280, height: -1 },
      alvo,
      {
        titulo: Strings.titDialogAjusteLayoutTeclado,
        padding: grande ? { left: 10, top: 6, right: 10, bottom: 8 } : { left: 6, top: 6, right: 6, bottom: 4 },
        txtsInternosPadding: { left: 10, right: 10 },
        icnsEsq: TIPOS.map(icone),
        idxSelecionadoInicial: TIPOS.indexOf(atual),
        setSelecionarAoTocar: true,
      },
    )
  }

  // Only one of the two layouts below is rendered at a time, so the ref has a single holder. The
  // line variant shows the choice's icon inside the button; the tile leaves it out and shrinks
  // height and font.
  const botao = (
    <div ref={ancora} style={{ marginLeft: '8px' }}>
      <ListTileVKWidget
        tit={Tipo.getNomeUI(atual)}
        setAparenciaRoundedBtn
        widthWrapContent
        height={isLinha ? 34 : 19}
        fontSize={isLinha ? 16 : 10}
        titMaxLines={1}
        paddingTile={isLinha ? 0 : { left: 8 }}
        icnsEsq={isLinha ? [icone(atual)] : []}
        icnsDir={[new IconHolder('arrow-drop-down', { icnColor: 0xffb4b4b4, icnSizeContainer: { width: 24, height: isLinha ? 20 : 17 } })]}
        rotulo={`${Strings.tamTeclasAbrev}: ${Tipo.getNomeUI(atual)}`}
        onTapTile={abrir}
      />
    </div>
  )
  if (isLinha)
    return (
      <ListTileVKWidget
        tit={`${Strings.tamTeclasAbrev}:`}
        height={34}
        widthWrapContent
        icnsDir={[new IconHolder(null, { widget: botao })]}
      />
    )
  return (
    <ListTileVKWidget
      tit={Strings.tamTeclasAbrev}
      width={126}
      height={34}
      fontSize={12}
      icnsEsq={[new IconHolder('zoom-in')]}
      titCrossAxisAlignment="center"
      widgetAbaixoTitulo={botao}
    />
  )
}
