/*
 * Shows the name of the current rhythm and, while it plays, one mark per beat with the position in
 * the bar. The name is shortened in two stages: encurtarNomeRitmo cuts the text itself, then the
 * value is split so that the layout can clip the words and still keep a final number.
 */
import { comAlfa, corParaCss } from '../foundation/cores'
import type { Cor } from '../foundation/unidades'
import { Strings } from '../texts/Strings'
import type { ChaveEstado } from '../ui/ChaveEstado'
import type { RitmoDoPainel } from './comandosPainel'
import { ItemLCDBaseWidget, type ItemLCDState } from './ItemLCDBase'
import type { PainelCentral2State } from './PainelCentral2State'

/**
 * The longest name, in characters, that is left as it is; 19 itself still passes.
 */
const LONGO = 19

/** A long name loses what stands behind its first number; a number at its end always stays. */
export function encurtarNomeRitmo(nome: string): string {
  // The digit at the end is tested first, so a numbered name stays whole whatever its length.
  if (/\d$/.test(nome) || nome.length <= LONGO) return nome
  // "Samba 2 with a long tail" has 24 characters and is cut to "Samba 2". Without any digit the
  // pattern finds nothing and the full name is kept.
  return (/^\D*\d/.exec(nome)?.[0] ?? nome).trim()
}

interface Propriedades {
  painel: PainelCentral2State
  chave: ChaveEstado<ItemLCDState>
  corCentro: Cor
  corTopo: Cor
}

/** The rhythm in the display: its name, and its beats while it plays. */
export function ItemLCDRitmoWidget({ painel, chave, corCentro, corTopo }: Propriedades) {
  // There may be no rhythm at all. The field then shows a dash, counts as stopped and can still be
  // tapped.
  const { ritmo } = painel.ambiente.comandos.value
  const isTocando = ritmo?.vnIsExecutando.value ?? false
  const nome = ritmo ? encurtarNomeRitmo(ritmo.vnNomeLoop.value) : '–'
  return (
    <ItemLCDBaseWidget
      chave={chave}
      txtTopo={Strings.labelRitmos.toUpperCase()}
      isExibirSetaDropdown
      corTopo={corTopo}
      corCentro={isTocando ? corCentro : comAlfa(corCentro, 200)}
      rotulo={`${Strings.labelRitmos}: ${nome}`}
      onTap={item => painel.onTapLoopsComParams({ btnAncoraCustom: item })}
    >
      <span class="lcd__ritmo">
        <ValorComNumeroFinal texto={nome} />
        <span class={`lcd__batidas${isTocando ? ' lcd__batidas--tocando' : ''}`}>
          {ritmo && isTocando && <Batidas ritmo={ritmo} cor={corCentro} />}
        </span>
      </span>
    </ItemLCDBaseWidget>
  )
}

/** Where the name doesn't fit, it is cut before the number at its end. */
function ValorComNumeroFinal({ texto }: { texto: string }) {
  // The space goes along with the number: "Samba 12" splits into "Samba" and " 12". Without a
  // final number this part is empty and the slice below keeps the whole text.
  const numero = /\s*\d+$/.exec(texto)?.[0] ?? ''
  return (
    <span class="lcd__valor lcd__valor--partido">
      <span>{texto.slice(0, texto.length - numero.length)}</span>
      {numero}
    </span>
  )
}

function Batidas({ ritmo, cor }: { ritmo: RitmoDoPainel; cor: Cor }) {
  const atual = ritmo.vnBeat.value
  // On the first beat the other marks are brighter, 200 instead of 100, so the start of each bar
  // stands out. Beats count from 1 but the index from 0: on beat 3 the mark with index 2 is lit.
  const apagada = corParaCss(comAlfa(cor, atual === 1 ? 200 : 100))
  return (
    <>
      {Array.from({ length: ritmo.vnNumTemposBeatBar.value }, (_, i) => (
        <i key={i} style={{ backgroundColor: i + 1 === atual ? corParaCss(cor) : apagada }} />
      ))}
      <b>{`${ritmo.vnCompasso.value}/${atual}`}</b>
    </>
  )
}
