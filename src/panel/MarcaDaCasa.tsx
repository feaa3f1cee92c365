import './MarcaDaCasa.css'
import { useContext } from 'preact/hooks'
import { corParaCss } from '../foundation/cores'
import { Strings } from '../texts/Strings'
import { PintorPainelContext } from './PintorPainelContext'

/** The instrument's name, inlaid in the middle of the plate. It gives way where the buttons need the room. */
export function MarcaDaCasa({ largura, altura }: { largura: number; altura: number }) {
  const { corMarca } = useContext(PintorPainelContext).value
  const style = { flexBasis: largura, height: altura, fontSize: Math.min(altura * 0.36, 26), '--marca': corParaCss(corMarca) }
  return (
    <div class="marca-da-casa" style={style}>
      <span>{Strings.nomeAppAtual}</span>
    </div>
  )
}
