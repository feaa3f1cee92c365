/*
 * Renders a titled row of tiles that scrolls sideways, one for each register the caller passes in.
 * The caller chooses the registers and the region; a tap plays the register in that region, and
 * the tile whose id matches the region's current register shows as pressed.
 */
import './BarraInstrumentosRecomendados.css'
import { Strings } from '../../texts/Strings'
import { FadingEdgeScrollView } from '../../ui/FadingEdgeScrollView'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import type { RegiaoRegistro } from '../RegiaoRegistro'
import type { Registro } from '../Registro'
import { vnRecomendacaoRitmo } from './contextoInstrumentos'
import { telaPrincipal } from './instrumentosDaTela'
import { ThumbBancoSom } from './ThumbBancoSom'
import { tocarInstrumento } from './tocarInstrumento'

export interface BarraInstrumentosRecomendadosProps {
  regiao: RegiaoRegistro
  lRegistros: readonly Registro[]
  /** By default the title names the current rhythm. */
  titulo?: string | null
  /**
   * Null or absent means 11.
   */
  tamFonteTitulo?: number | null
  espacoTituloLista: number
  alturaLista: number
}

/** Small buttons for the instruments that suit the current rhythm. */
export function BarraInstrumentosRecomendadosWidget(props: BarraInstrumentosRecomendadosProps) {
  const { regiao, lRegistros, espacoTituloLista, alturaLista } = props
  // Undefined when the region has no register; then no id matches and no tile looks pressed.
  const atual = telaPrincipal().gerenciadorAudio.soundBank.mapRegistrosAtuais.value.get(regiao)
  // Only null or undefined brings in the default, so an empty string stays as an empty title. A
  // nomeLoop of 'Samba' ends the default title in 'SAMBA'; without a recommendation that part is
  // blank.
  const titulo = props.titulo ?? `✨  ${Strings.recomendadosRitmoAtual} ${(vnRecomendacaoRitmo.value?.nomeLoop ?? '').toUpperCase()}`
  // The title also serves as the section's accessible label. Tile width depends on the length of
  // the name: 'Grand Piano' has 11 characters and gets 116, while a name of 10 or fewer gets 96.
  return (
    <section class="recomendados" aria-label={titulo}>
      <h3 class="recomendados__titulo" style={{ fontSize: props.tamFonteTitulo ?? 11, marginBottom: espacoTituloLista }}>
        {titulo}
      </h3>
      <FadingEdgeScrollView horizontal semBarra style={{ height: alturaLista }}>
        <div class="recomendados__fila" style={{ height: alturaLista }}>
          {lRegistros.map(registro => (
            <ListTileVKWidget
              key={registro.id}
              tit={registro.bancoSom.getNomeUI()}
              width={registro.bancoSom.getNomeUI().length > 10 ? 116 : 96}
              height={40}
              fontSize={12}
              titFontHeight={1.05}
              titMaxLines={2}
              titTextOverflow="ellipsis"
              titTextAlign="center"
              setAparenciaRoundedBtn
              borderRaidusAparenciaRounded={ListTileVKWidget.borderRadiusBtnAparenciaPequena}
              paddingTile={{ left: 6, right: 6 }}
              paddingIcnToTit={0}
              icnsEsq={[new IconHolder(null, { widget: <ThumbBancoSom banco={registro.bancoSom} tamanho={26} /> })]}
              isPressed={registro.id === atual?.id}
              onTapTile={() => void tocarInstrumento(registro, regiao)}
            />
          ))}
        </div>
      </FadingEdgeScrollView>
    </section>
  )
}
