/*
 * Turns the play mode and the map of current instruments into one tappable field per keyboard.
 * celulasInstrumentos decides which keyboards appear and in what order; the widget draws each
 * through the common field of the display and opens the instrument list for the region tapped. A
 * single field shows names and its own caption, while two fields share a caption and show a number
 * or arrow instead.
 */
import { useContext } from 'preact/hooks'
import { isTela7Mais } from '../foundation/dispositivo'
import type { Cor } from '../foundation/unidades'
import { urlAsset } from '../foundation/urlAsset'
import { luminancia } from '../skins/luminancia'
import type { RegiaoRegistro } from '../sound/RegiaoRegistro'
import type { Registro } from '../sound/Registro'
import { TipoModoPlay } from '../sound/TipoModoPlay'
import { Strings } from '../texts/Strings'
import type { ChaveEstado } from '../ui/ChaveEstado'
import { ItemLCDBaseWidget, type ItemLCDState, TopoLCD } from './ItemLCDBase'
import type { PainelCentral2State } from './PainelCentral2State'
import { PintorPainelContext } from './PintorPainelContext'

/**
 * What one field needs to know: the region that a tap opens, and up to two instruments to show.
 */
interface Celula {
  readonly regiao: RegiaoRegistro
  readonly registro: Registro | null
  /** The second instrument that sounds with it. */
  readonly camada: Registro | null
}

/** One cell for each keyboard in play, in the order in which they stand on the screen. */
export function celulasInstrumentos(modo: TipoModoPlay, atuais: ReadonlyMap<RegiaoRegistro, Registro>): Celula[] {
  // A region without an entry in the map becomes null, so the field still appears and can be
  // tapped to choose an instrument.
  const celula = (regiao: RegiaoRegistro, camada: RegiaoRegistro): Celula => ({
    regiao,
    registro: atuais.get(regiao) ?? null,
    camada: atuais.get(camada) ?? null,
  })
  const primario = celula('TECLADO', 'TECLADO_CAMADA_2')
  // The mode decides, not the map: an instrument still stored for the secondary keyboard is
  // ignored while only one row is in play.
  if (!TipoModoPlay.isModo2RowsQualquer(modo)) return [primario]
  const secundario = celula('TECLADO_SECUNDARIO', 'TECLADO_SECUNDARIO_CAMADA_2')
  // Side by side the secondary keyboard stands on the left and so comes first. The position
  // matters below: it gives the number shown in the field, and the first cell receives the
  // display's key.
  return TipoModoPlay.isSideBySide(modo) ? [secundario, primario] : [primario, secundario]
}

/** The first letter large, the rest small, whatever the catalogue wrote. */
function capitalizar(nome: string): string {
  // "GRAND PIANO" becomes "Grand piano"; an empty name stays empty.
  return nome.charAt(0).toUpperCase() + nome.slice(1).toLowerCase()
}

interface Propriedades {
  painel: PainelCentral2State
  chave: ChaveEstado<ItemLCDState>
  corCentro: Cor
  corTopo: Cor
}

/** The instruments in the display. A tap lists what else could sound there. */
export function ItemLCDInstrumentoWidget({ painel, chave, corCentro, corTopo }: Propriedades) {
  const { layout, mapRegistrosAtuais } = painel.ambiente
  const modo = layout.vnModoPlay.value
  const celulas = celulasInstrumentos(modo, mapRegistrosAtuais.value)
  // With two fields there is no room for names. They then live on only in the label for screen
  // readers.
  const isVarias = celulas.length > 1
  return (
    <>
      {celulas.map((c, i) => {
        // Leaves out whichever of the two is missing. With a layer the label reads "Piano +
        // Strings" and a single field shows the names on two lines; with neither, the list is
        // empty.
        const nomes = [c.registro, c.camada].flatMap(r => (r ? [capitalizar(r.nomeUI)] : []))
        // Only the first cell takes the key, since one key can stand for just one field. A tap
        // hands over its own item as anchor, so the list still opens at the field that was
        // touched.
        return (
          <ItemLCDBaseWidget
            key={c.regiao}
            chave={i === 0 ? chave : null}
            txtTopo={isVarias ? null : Strings.labelInstrumentosUpper}
            isExibirSetaDropdown
            corTopo={corTopo}
            corCentro={corCentro}
            rotulo={`${Strings.labelInstrumentosUpper}: ${nomes.join(' + ')}`}
            onTap={item =>
              painel.abrirInstrumentos({ ancora: item, regiao: c.regiao, focarBancoSomIdInicial: c.registro?.bancoSom.id ?? null })
            }
          >
            <span class="lcd__instrumento">
              <Miniaturas registros={[c.registro, c.camada]} />
              {isVarias ? (
                <span class="lcd__valor lcd__valor--lugar">
                  {TipoModoPlay.isSideBySide(modo) ? i + 1 : c.regiao === 'TECLADO' ? '↓' : '↑'}
                </span>
              ) : (
                <span class={`lcd__valor${c.camada ? ' lcd__valor--duplo' : ''}`}>{nomes.join('\n')}</span>
              )}
            </span>
          </ItemLCDBaseWidget>
        )
      })}
      {isVarias && (
        <span class="lcd__topo-comum">
          <TopoLCD texto={Strings.labelInstrumentosUpper} cor={corTopo} isExibirSeta />
        </span>
      )}
    </>
  )
}

function Miniaturas({ registros }: { registros: readonly (Registro | null)[] }) {
  // The drawings are white; a bright display needs dark ones.
  const isClaro = luminancia(useContext(PintorPainelContext).value.corTextoDisplay) < 0.3
  // Drops missing instruments as well as those without a thumbnail. The context is read before the
  // early return below, because hooks must run in the same order on every drawing.
  const presentes = registros.filter(r => !!r?.bancoSom.idThumb)
  if (presentes.length === 0) return null
  const lado = isTela7Mais() ? 28 : 19
  return (
    <span
      class={`lcd__miniaturas${presentes.length > 1 ? ' lcd__miniaturas--duas' : ''}`}
      style={{ width: lado, height: lado, filter: isClaro ? 'brightness(0) opacity(0.8)' : undefined }}
    >
      {presentes.map((r, i) => (
        <img
          key={i}
          src={urlAsset(r?.bancoSom.getPathThumbCompactoImgSeAsset() ?? '')}
          alt=""
          draggable={false}
          onError={e => {
            // The name alone says enough.
            if (e.currentTarget.parentElement) e.currentTarget.parentElement.style.display = 'none'
          }}
        />
      ))}
    </span>
  )
}
