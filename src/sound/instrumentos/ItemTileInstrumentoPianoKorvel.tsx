/*
 * Draws one row of an instrument list and plays its sound in the list's region on a tap. The row
 * takes its title from the sound bank or, when a saved instrument is passed, from that instrument,
 * which also brings a tint, a caption and, if it comes from the assets, a picture at the side.
 * Whether the row is lit follows from the shared map of current sounds, so the tap handler sets no
 * state here.
 */
import { corParaCss } from '../../foundation/cores'
import { Dimens } from '../../foundation/Dimens'
import type { Cor } from '../../foundation/unidades'
import { urlAsset } from '../../foundation/urlAsset'
import { Strings } from '../../texts/Strings'
import { IconHolder } from '../../ui/IconHolder'
import { ListTileVKWidget } from '../../ui/ListTileVK'
import { SeloNovoWidget } from '../../ui/SeloNovo'
import type { RegiaoRegistro } from '../RegiaoRegistro'
import type { Registro } from '../Registro'
import type { SanfonaComSons } from './contextoInstrumentos'
import { telaPrincipal } from './instrumentosDaTela'
import { ThumbBancoSom } from './ThumbBancoSom'
import { tocarInstrumento } from './tocarInstrumento'

export interface ItemTileInstrumentoProps {
  registro: Registro
  regiao: RegiaoRegistro
  /** Given for a sound that belongs to the saved instrument in use. */
  sanfonaExclusiva?: SanfonaComSons | null
  addDividerBottom: boolean
}

/**
 * Keeps the 24 colour bits and sets the alpha byte to 10 of 255, a faint tint: 0xff2196f3 becomes
 * 0x0a2196f3.
 */
const comAlfa10 = (cor: Cor) => ((10 << 24) | (cor & 0xffffff)) >>> 0

/** One instrument of a list, lit while it plays in the list's region. */
export function ItemTileInstrumentoPianoKorvelWidget({ registro, regiao, sanfonaExclusiva, addDividerBottom }: ItemTileInstrumentoProps) {
  const { bancoSom } = registro
  // Reading the signal while rendering redraws the row when the map is replaced. Ids are compared,
  // so another object for the same sound still lights it; a region with no sound lights none.
  const isTocando = telaPrincipal().gerenciadorAudio.soundBank.mapRegistrosAtuais.value.get(regiao)?.id === registro.id
  const cor = sanfonaExclusiva?.corRepresentativa ?? null
  return (
    <div class="tile-instrumento">
      <ListTileVKWidget
        tit={(sanfonaExclusiva ?? bancoSom).getNomeUI()}
        height={Dimens.alturaTileDialogListaInstrumetosPianoKorvel}
        titMaxLines={2}
        titFontHeight={1.1}
        isPressed={isTocando}
        paddingTile={{ left: 10 }}
        tileFillColor={cor === null ? null : comAlfa10(cor)}
        addDividerBottom={addDividerBottom}
        icnsEsq={[new IconHolder(null, { widget: <Figura registro={registro} /> })]}
        icnsDir={sanfonaExclusiva ? [] : [new IconHolder(null, { widget: <SeloNovoWidget id={bancoSom.id} isCompacto isInline /> })]}
        widgetAbaixoTitulo={sanfonaExclusiva && <i class="tile-instrumento__exclusivo">{Strings.exclusivoDoPianoAtual}</i>}
        onTapTile={() => void tocarInstrumento(registro, regiao)}
      />
      {sanfonaExclusiva?.isAssets && (
        <span class="tile-instrumento__sanfona">
          <img src={urlAsset(sanfonaExclusiva.getFullPathThumbAsset())} alt="" draggable={false} />
          <i style={{ background: `linear-gradient(90deg, ${corParaCss(isTocando ? 0xff474b4f : 0xff191e23)}, transparent)` }} />
        </span>
      )}
    </div>
  )
}

function Figura({ registro }: { registro: Registro }) {
  return (
    <span class="tile-instrumento__figura">
      <ThumbBancoSom banco={registro.bancoSom} tamanho={30} />
    </span>
  )
}
