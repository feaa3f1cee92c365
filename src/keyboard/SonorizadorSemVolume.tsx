import { Strings } from '../texts/Strings'
import { IconHolder } from '../ui/IconHolder'
import { Icone } from '../ui/icones/Icone'
import { ListTileVKWidget } from '../ui/ListTileVK'
import type { AreaNaTela } from './PosicaoTecladoPiano'
import type { SonorizadorMixin } from './SonorizadorMixin'
import './SonorizadorSemVolume.css'

const VERMELHO = 0xffff5252

interface Propriedades {
  sonorizadorAlvo: SonorizadorMixin
  /** The part of the screen that the silent surface owns. */
  area: AreaNaTela
}

/** Tells why a muted surface plays nothing, and offers its volume back. The keys below still hear every touch. */
export function SonorizadorSemVolumeWidget({ sonorizadorAlvo, area }: Propriedades) {
  const { left, top, width, height } = area
  return (
    <div class="sonorizador-sem-volume" style={{ left: `${left}px`, top: `${top}px`, width: `${width}px`, height: `${height}px` }}>
      <div>
        <span class="aviso">
          <Icone nome="volume-off" cor={VERMELHO} />
          {Strings.msgSemVolume}
        </span>
        <div class="restaurar">
          <ListTileVKWidget
            tit={Strings.labelRestaurar}
            height={35}
            width={140}
            fontSize={16}
            setAparenciaRoundedBtn
            forcarIcnsJuntosAoTit
            icnsDir={[new IconHolder('volume-up', { icnSize: 20, icnSizeContainer: { width: 30, height: 30 } })]}
            onTapTile={() => sonorizadorAlvo.restaurarVolume()}
          />
        </div>
      </div>
    </div>
  )
}
